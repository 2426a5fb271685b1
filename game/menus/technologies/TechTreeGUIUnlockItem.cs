/*
 * Fills one row with a picture and whichever optional labels and quality icon it has, or hides it
 * when there is nothing to show. Unlocks are first turned into plain data, so that the same
 * drawing also serves things that are no unlock and bring no tooltip.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One thing that a technology brings, or a thing in a list.</summary>
public sealed class TechTreeGUIUnlockItem : Behaviour
{
    public Picture spr = null!;
    public Picture? item_quality;
    public Label? label_name;
    public Label? label_description;
    public SimpleUITable? texts;
    public int largest_icon = 24;

    public void Draw(TechUnlock? unlock, bool init_tooltip) => Draw(unlock?.GetData(), init_tooltip ? unlock : null);

    public void Draw(TechUnlock.TechUnlockData? data, TechUnlock? tooltip_source)
    {
        Node.SetActive(data is not null);
        if (data is null) return;
        spr.Sprite = data.sprite;
        IconFit.within(spr, largest_icon);
        if (item_quality != null)
        {
            item_quality.Sprite = data.quality_icon;
            item_quality.FitSprite();
            item_quality.Node.SetActive(data.quality_icon is not null);
        }
        if (label_name != null) label_name.Text = data.name;
        if (label_description != null)
        {
            label_description.Text = data.description;
            label_description.Node.SetActive(data.description != "");
        }
        texts?.Reposition();
        if (Get<Tooltip>() is not { } tooltip) return;
        // Rows are reused, so the old tooltip is emptied even when no source is given to fill it
        // again.
        tooltip.ClearData();
        tooltip_source?.GetTooltip(tooltip);
    }
}
