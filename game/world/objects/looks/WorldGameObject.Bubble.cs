using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

// What the object's bubble says: keys, progress, worth.
public partial class WorldGameObject
{
    private BubbleWidgetDataContainer? _bubble;
    private bool _collecting_bubble_data;
    private bool _shows_factor;

    /// <summary>The player wants to see what things are worth.</summary>
    [Runtime] public bool show_quality_hint;

    public BubbleWidgetDataContainer bubble => _bubble ??= new(this);

    /// <summary>Without a value, the hints for the keys stay as they are.</summary>
    public void RedrawBubble(bool? show_interaction_buttons = null)
    {
        _collecting_bubble_data = true;
        components.RefreshBubblesData(show_interaction_buttons);
        _collecting_bubble_data = false;
        ShowBubbleData();
    }

    public BubbleWidgetData? SetBubbleWidgetData(string text, BubbleWidgetData.WidgetID widget_id)
    {
        var line = text == "" ? null : new BubbleWidgetTextData(text, UITextStyles.TextStyle.InteractionHint);
        SetBubbleWidgetData(line, widget_id);
        return line;
    }

    public void SetBubbleWidgetData(BubbleWidgetData? wdata, BubbleWidgetData.WidgetID widget_id)
    {
        bubble.SetWidgetDataWithID(wdata, widget_id);
        if (!_collecting_bubble_data) ShowBubbleData();
    }

    /// <summary>What the key does to the fish now; an empty hint says nothing.</summary>
    public void DrawFishingPullBubble(string hint) =>
        SetBubbleWidgetData(hint == "" ? "" : GameKeyTip.Get(GameKey.Interaction, hint), BubbleWidgetData.WidgetID.Fishing);

    /// <param name="separate_k">For who builds: what totems give stands apart, and changes as he moves one.</param>
    public void SetQualityHint(bool show_quality, bool separate_k = false)
    {
        if (show_quality_hint == show_quality && !_shows_factor && !separate_k) return;
        (show_quality_hint, _shows_factor) = (show_quality, separate_k);
        RedrawBubble();
    }

    public BubbleWidgetData? GetQualityWidgetData()
    {
        if (!show_quality_hint || obj_def is not { quality_type: not ObjectDefinition.QualityType.Hidden } || GetMyWorldZone()?.definition is not { } zone) return null;
        var worth = quality;
        if (worth == 0) return null;                                // nothing to tell; a churchyard full of noughts hides the others
        var factor = _shows_factor && obj_def.quality_type != ObjectDefinition.QualityType.Grave ? quality_k : 1;      // no totem changes a grave
        worth /= factor;
        var icon = obj_def.has_overrode_quality_icon ? obj_def.overrode_quality_icon : zone.quality_icon;
        var text = icon + worth.ToString("0.#", CultureInfo.InvariantCulture);
        if (!factor.EqualsTo(1)) text += ("\n×" + factor.ToString("0.#", CultureInfo.InvariantCulture)).ColorizeText(IWindows.me?.factor_color ?? Color.White);
        if (_shows_factor && !totem_effect.IsEmpty()) text += DescribeTotems(zone.quality_icon);
        return new BubbleWidgetTextData(text, UITextStyles.TextStyle.QualityHint) { widget_id = BubbleWidgetData.WidgetID.Quality };
    }

    private string DescribeTotems(string quality_icon)
    {
        var effects = new GameRes(totem_effect);
        effects.Set("quality_k", 0);
        effects.RemoveZeroValues();
        var text = effects.IsEmpty() ? "" : effects.ToPrintableString().Replace("(quality)", quality_icon);
        return text == "" ? "" : "\n+" + text;
    }

    private void ShowBubbleData()
    {
        if (_bubble is { has_data: false } && IWindows.me?.HasBubble(this) != true) return;
        _bubble?.Redraw();
    }
}
