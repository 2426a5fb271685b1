/*
 * Fills the head of a workstation's window from one data object. Draw writes the texts, then the
 * icon with its backing, then one copied cell for each item, and repositions the outer table last,
 * when the parts inside have been shown or hidden. Missing parts are skipped one by one, so the
 * same code serves differently built windows.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The top of a workstation's window: its picture, name, description and some of its contents. Every part may be missing.</summary>
public sealed class UniversalObjectInfoGUI : Behaviour
{
    private const string BACK = "craft_icon";

    public UITableOrGrid? table;
    public Label? text_header;
    public Label? text_descr;
    public Picture? spr_icon;
    public Picture? spr_icon_back;
    public UITableOrGrid? right_items;
    public BaseItemCellGUI? right_item_prefab;
    public Node? top_separator;

    public void Draw(UniversalObjectInfo data)
    {
        if (text_header != null) text_header.Text = data.header;
        if (text_descr != null)
        {
            text_descr.Text = data.descr;
            text_descr.Node.SetActive(data.descr != "");
            // The separator stands only where the header or the description is empty; with both
            // present it is hidden.
            if (top_separator != null) top_separator.SetActive(data.header == "" || data.descr == "");
        }
        DrawIcon(data);
        DrawItems(data.right_items);
        if (table != null) table.Reposition();
    }

    private void DrawIcon(UniversalObjectInfo data)
    {
        if (spr_icon == null) return;
        spr_icon.Sprite = EasySpritesCollection.GetSprite(data.icon, not_found_is_valid: true);
        IconFit.on_plate(spr_icon, spr_icon_back);
        // A colour that can't be parsed leaves the icon's present colour.
        if (Color.TryParse(data.icon_color, out var color)) spr_icon.Color = color;
        if (spr_icon_back == null) return;
        // The first match wins, and the ending picks the backing: an icon with "_b_wtw_" in its
        // name gets "craft_icon_wtw", one without a match plain "craft_icon".
        var kind = data.icon.Contains("_grn_") ? "_grn" : data.icon.Contains("_b_wtw_") ? "_wtw" : data.icon.Contains("_b_sls_") ? "_sls" : "";
        spr_icon_back.Sprite = EasySpritesCollection.GetSprite(BACK + kind);
    }

    private void DrawItems(Dictionary<string, int> items)
    {
        if (right_item_prefab == null || right_items == null) return;
        right_item_prefab.Node.SetActive(false);
        right_items.Node.SetActive(items.Count > 0);
        // The loop below still copies the template, so it has to outlive this clearing of the
        // earlier cells.
        right_items.DestroyChildren(right_item_prefab.Node);
        foreach (var (id, count) in items)
        {
            var cell = right_item_prefab.Node.Copy(right_item_prefab.Node.Parent, active: true).Get<BaseItemCellGUI>()!;
            cell.DrawItem(id, count, init_tooltip: false);
            if (cell.Get<GamepadNavigationItem>() is { } focusable) focusable.active = false;     // only to be looked at
            // Zero is written by hand, after DrawItem, so that an item with none in stock still
            // shows its number.
            if (count == 0 && cell.container.counter is { } counter) counter.Text = "0";
        }
        right_items.Reposition();
    }
}
