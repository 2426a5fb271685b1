/*
 * Puts a guest on the autopsy table if none lies there, cuts out the wanted parts one at a time,
 * and takes the body up again. TakeOut returns only when he carries something, which callers may
 * build on.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Takes parts out of a guest before he is buried.</summary>
internal static class Mortuary
{
    private static AutopsyGUI Window => GUIElements.me.autopsy!;

    public static void TakeOut(params ReadOnlySpan<string> parts)
    {
        var table = Senses.FindOne("autopsi_table");
        if (table.GetBodyFromInventory() is null)
        {
            Sexton.TakeGuest();
            Hands.PutInto(table);
        }
        var inside = table.GetBodyFromInventory()!.inventory;
        // One entry for each matching item, so a part found twice is cut twice. The list is made
        // before the first cut, because cutting changes the inventory it is drawn from.
        foreach (var part in parts.ToArray().SelectMany(part => inside.Where(one => Fingers.IsSort(one.id, part)).Select(_ => part)).ToList())        // the stout have two
        {
            // The craft is named without the quality: "x:2" is looked up as "ex:autopsi_table:x".
            // Only a craft that exists and isn't known skips the part.
            if (GameBalance.me.GetDataOrNull<CraftDefinition>("ex:autopsi_table:" + part.Split(':')[0]) is { } way && !Senses.Knows(way)) continue;
            Open(table);
            if (Window._inventory_widget.Node.GetAllBelow<BaseItemCellGUI>().Find(cell => Fingers.IsSort(cell.item_id, part)) is not { gamepad_item: { } item }) continue;
            Fingers.Choose(item);
            Headless.Seconds(0.5f);
            Fingers.Tap(Key.Return);                    // yes, out with it
            Headless.Seconds(0.3f);
            if (Window.is_shown) Fingers.Tap(Key.Escape);
        }
        Open(table);
        Fingers.Choose(Window.remove_body_button.Get<GamepadNavigationItem>() ?? throw new Cannot("the table keeps its guest"));
        Headless.Seconds(0.3f);
        Attention.GetFree();
        if (Senses.Carried == "") throw new Cannot("the guest stays on the table");
    }

    private static void Open(WorldGameObject table)
    {
        // A cut that was begun is worked off before the window is opened again.
        if (table.components.craft.is_crafting) Hands.Work(table, () => !table.components.craft.is_crafting);
        Hands.Use(table);
        if (!Headless.Until(static () => Window.is_shown, 1)) throw new Cannot("the table doesn't open");
    }
}
