using System.Runtime.CompilerServices;
using Hollowmere.Engine;

namespace Hollowmere;

// Some languages need fonts of their own. A label takes one with the language and gets its first font back with another.
public sealed partial class NQL
{
    /// <summary>A bitmap font by name, with the size and the line spacing that it wants.</summary>
    public sealed record CustomFont(string filename, int size, int spacing_y);

    /// <summary>What a label was like before any change.</summary>
    private sealed class LabelCacheData(Label label)
    {
        public readonly BitmapFont? orig_bitmap_font = label.Font;
        public readonly int orig_spacing_y = label.SpacingY;
        public readonly Overflow orig_overflow_method = label.Overflow;
        public readonly int orig_font_size = label.FontSize;
        public bool font_can_be_changed = label.Get<StaticFontLabel>() is null or { AllowLocaleFont: true };

        /// <summary>None: the label's own font.</summary>
        public CustomFont? current_font_settings;
    }

    public static readonly Dictionary<string, CustomFont> CUSTOM_FONTS = new()
    {
        ["ja"] = new("ui_fonts/ch_jp_12", 12, 2),
        ["zh_cn"] = new("ui_fonts/ch_jp_12", 12, 2),
        ["ko"] = new("ui_fonts/korean", 13, 1),
    };

    private static readonly ConditionalWeakTable<Label, LabelCacheData> _labels_cache = [];

    private static CustomFont? current_font => cur_lng == null ? null : CUSTOM_FONTS.GetValueOrDefault(cur_lng.id);

    /// <summary>Labels that live as long as their window are remembered; those of quick copies need not be.</summary>
    public static void EnsureLabelHasCorrectFont(Label label, bool do_cache)
    {
        if (!_labels_cache.TryGetValue(label, out var data))
        {
            data = new(label);
            if (do_cache) _labels_cache.Add(label, data);
        }
        if (!data.font_can_be_changed || data.current_font_settings == current_font) return;
        data.current_font_settings = current_font;
        if (current_font is { } font) Change(label, font);
        else Restore(label, data);
    }

    /// <summary>Somebody has given the label another look, which has to have the language's font again.</summary>
    public static void EnsureRestyledLabelHasCorrectFont(Label label)
    {
        if (_labels_cache.TryGetValue(label, out var data)) data.current_font_settings = null;
        EnsureLabelHasCorrectFont(label, true);
    }

    public static void EnsureChildLabelsHasCorrectFont(Node obj, bool do_cache)
    {
        foreach (var label in obj.GetAllBelow<Label>(inactiveToo: true)) EnsureLabelHasCorrectFont(label, do_cache);
    }

    /// <summary>For widgets without a text; the settings beside a label go with that label.</summary>
    public static void ApplyCustomFontSettings(Node obj)
    {
        foreach (var settings in obj.GetAllBelow<CustomFontSettings>(inactiveToo: true))
        {
            if (settings.Get<Label>() != null) continue;
            if (current_font != null) settings.Apply();
            else settings.Restore();
        }
    }

    public static void AllowLocaleFont(Label label)
    {
        if (label.Get<StaticFontLabel>() is { } mark) mark.AllowLocaleFont = true;
        if (_labels_cache.TryGetValue(label, out var data)) data.font_can_be_changed = true;
    }

    private static void Change(Label label, CustomFont font)
    {
        label.FontSize = font.size;
        if (Resources.Load<BitmapFont>(font.filename) is not { } bitmap_font)
        {
            Log.Error($"Couldn't load a custom font: {font.filename}");
            return;
        }
        label.Font = bitmap_font;
        label.SpacingY = font.spacing_y;
        label.Get<CustomFontSettings>()?.Apply();
    }

    /// <summary>What was changed last goes back first: it has noted the look that the language's font had made.</summary>
    private static void Restore(Label label, LabelCacheData data)
    {
        label.Get<CustomFontSettings>()?.Restore();
        label.Font = data.orig_bitmap_font;
        label.SpacingY = data.orig_spacing_y;
        label.Overflow = data.orig_overflow_method;
        label.FontSize = data.orig_font_size;
    }
}
