/*
 * Shows the ingredients of a recipe with "have/need" counts. DrawIngredients goes through the
 * cells in order and hands each the list of what earlier ones have claimed. DrawIngredient lets
 * DrawItem draw the cell first and then replaces its name and counter, so it must not be followed
 * by another DrawItem if the counts are to stay.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// What a recipe needs, with what the player has of it: "3/5".
public sealed partial class BaseItemCellGUI
{
    /// <summary>Lies under the count of an ingredient, and is as wide.</summary>
    public Widget? count_tag;

    [Names(Target.Item)] private const string GRATITUDE_AS_ITEM = "gratitude_as_item";
    private const string GRATITUDE_POINTS = "gratitude_points";

    /// <summary>Cells that need the same thing share what is there: the second shows what the first leaves.</summary>
    public static void DrawIngredients(IReadOnlyList<BaseItemCellGUI> ingredients, List<Item> items, MultiInventory? multi_inventory, List<string>? multiquality_ids = null, int amount = 1)
    {
        // With 4 in stock and two cells that need 3 and 2 of it, the first shows 4/3 and the
        // second 1/2.
        var used = new List<Item>();
        for (var i = 0; i < ingredients.Count; i++)
        {
            var cell = ingredients[i];
            // Cells beyond the recipe are hidden; items beyond the cells are not drawn.
            if (i >= items.Count)
            {
                cell.Node.SetActive(false);
                continue;
            }
            // A multiplied need goes into a new item, so the recipe keeps its own count: 2 for an
            // amount of 3 becomes 6. The list of qualities has to be carried over by hand.
            var item = amount > 1 ? new Item(items[i].id, amount * items[i].value) { multiquality_items = items[i].multiquality_items } : items[i];
            var quality = multiquality_ids is not null && i < multiquality_ids.Count ? multiquality_ids[i] : "";
            // No quality is chosen and several would do, so the stock of all is added up. The
            // first lends its picture, and its stars are hidden after the drawing, which would
            // show them.
            var is_group = quality == "" && item.multiquality_items is { Count: > 1 };
            if (is_group) quality = item.multiquality_items[0];
            cell.DrawIngredient(item, multi_inventory, multiquality_id: quality, used_items: used, item_is_a_group_of_multiquality: is_group);
            if (is_group) cell.DrawQualityIcon(force_disable: true);
            // Read after the drawing, because that sets item_id to the quality shown.
            used.Add(new Item(cell.item_id, item.value));
        }
    }

    public void DrawIngredient(Item? item, MultiInventory? multi_inventory, bool deactivate_colliders = false, bool init_tooltip = true, string multiquality_id = "",
        Item? additional_inventory = null, List<Item>? used_items = null, bool item_is_a_group_of_multiquality = false)
    {
        Node.SetActive(item is not null);
        if (item is null) return;
        // An inventory found in both places would be counted twice.
        if (additional_inventory is not null && multi_inventory?.all.Exists(inventory => ReferenceEquals(inventory.data, additional_inventory)) == true)
        {
            Log.Info("Additional inventory ignored: duplicate in multi_inventory");
            additional_inventory = null;
        }
        DrawItem(item, init_tooltip, multiquality_id);
        // Has to follow DrawItem, which sets the hit area by the interaction flag again.
        if (deactivate_colliders && container.collider is { } area) area.Enabled = false;
        if (item_name != null) item_name.Text = item.GetItemName();
        if (container.counter is not { IsDestroyed: false } counter) return;
        count_tag.Alive()?.Node.SetActive(item.value != 0);
        if (item.value == 0)
        {
            counter.Text = "";
            return;
        }
        // Gratitude is a number kept on the player, not a thing in a bag, so neither inventories
        // nor used items matter. For the rest, claims larger than the stock give 0, not less.
        var have = item.id == GRATITUDE_AS_ITEM ? MainGame.me.player.GetParamInt(GRATITUDE_POINTS)
            : Math.Max(0, Count(item_is_a_group_of_multiquality ? item.multiquality_items : [item_id], multi_inventory, additional_inventory) - CountUsed(used_items));
        counter.Text = $"{have}/{item.value}";
        // Having just as many as needed is enough: 3/3 passes, 2/3 doesn't.
        counter.Color = have < item.value ? colors.not_enough_res : colors.enough_res;
        // Measured after the text is set; a printed width of 17.6 gives 19.
        if (count_tag != null) count_tag.Width = (int)counter.PrintedSize.X + 2;
    }

    private static int Count(List<string> ids, MultiInventory? multi_inventory, Item? additional_inventory)
    {
        var count = 0;
        foreach (var id in ids) count += (multi_inventory?.GetTotalCount(id) ?? 0) + (additional_inventory?.GetItemsCount(id) ?? 0);
        return count;
    }

    /// <summary>
    /// Compares with the id the cell shows, so claims on another quality don't lessen this count.
    /// </summary>
    private int CountUsed(List<Item>? used_items)
    {
        var count = 0;
        foreach (var used in used_items ?? []) if (used.id == item_id) count += used.value;
        return count;
    }
}
