/*
 * Finds out how large a text would print by writing it on a label of its own that has taken on the
 * target's style. Each calculator registers under its label's font in OnStart, and Calc picks the
 * one for the target's font, so a calculator must have started before its font can be measured.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Measures texts in the style of any label without touching that label. There is one for each font.</summary>
public sealed class LabelSizeCalculator : Behaviour
{
    private static readonly Dictionary<BitmapFont, LabelSizeCalculator> _calculators = [];

    private Label? label;
    private Label? _last_proceed_label;

    public static Vector2 Calc(Label target_label, string text)
    {
        // A label without a font, or with one that has no calculator, logs an error and measures
        // as zero.
        if (target_label.Font is { } font && _calculators.TryGetValue(font, out var calculator) && calculator != null) return calculator.Proceed(target_label, text);
        Log.Error($"No label size calculator for {target_label.Font?.Name}");
        return default;
    }

    public static void ApplyLanguageChange()
    {
        foreach (var calculator in _calculators.Values)
        {
            if (calculator.label != null) NQL.EnsureLabelHasCorrectFont(calculator.label, true);
        }
    }

    public Vector2 Proceed(Label target_label, string text)
    {
        if (label == null) return default;
        // The style is copied only when the target changes, so measuring many texts for one label
        // in a row copies it once.
        if (!ReferenceEquals(target_label, _last_proceed_label)) TakeStyle(target_label);
        NQL.EnsureLabelHasCorrectFont(label, true);
        label.Text = text;
        return label.PrintedSize;
    }

    protected override void OnStart()
    {
        label = Get<Label>();
        // The first calculator for a font keeps its place; a second one is logged and not
        // registered.
        if (label?.Font is not { } font) Log.Error("No font");
        else if (_calculators.TryGetValue(font, out var other) && other != null && other != this) Log.Error($"Label size calculator for {font.Name} already exists");
        else _calculators[font] = this;
    }

    private void TakeStyle(Label from)
    {
        _last_proceed_label = from;
        // Clamp holds while size and style are copied; the target's own overflow is set last.
        label!.Overflow = Overflow.Clamp;
        label.Resize(from.Width, from.Height);
        label.FontSize = from.FontSize;
        label.Alignment = from.Alignment;
        label.OverflowWidth = from.OverflowWidth;
        (label.SpacingX, label.SpacingY) = (from.SpacingX, from.SpacingY);
        label.Overflow = from.Overflow;
    }
}
