/*
 * Uses up or throws away things from the keeper's inventory by opening it with a key and choosing
 * the cell. Press opens the window and leaves it open; Use closes it directly, the discarding
 * methods through Confirm.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Eats what he has, and throws away what nobody needs.</summary>
internal static class Pantry
{
    public static void Eat()
    {
        // Food is whatever can be used and gives energy; the first found is eaten, not the best.
        var food = Senses.Keeper.data.inventory.FindAll(static item => item.definition is { can_be_used: true } kind && kind.params_on_use.Get("energy") > 0);
        if (food.Count == 0)
        {
            Bed.Sleep();                                // a nap does it too
            return;
        }
        Use(food[0].id);
    }

    /// <summary>Eats, drinks or puts on.</summary>
    public static void Use(string id)
    {
        Press(id, Key.Return);
        Close();
    }

    /// <summary>What is of no use only fills his pockets.</summary>
    public static void Discard(params ReadOnlySpan<string> useless)
    {
        var any = false;
        foreach (var id in useless)
            for (var left = int.MaxValue; Senses.Has(id) is > 0 and var count && count < left; left = count)
            {
                Press(id, Key.C);
                Confirm();
                any = true;
            }
        // Having had nothing to discard counts as a failed deed, so that the caller doesn't take
        // it for work done.
        if (!any) throw new Cannot("");
    }

    /// <summary>What has given up only takes room.</summary>
    public static void DiscardBroken()
    {
        // Three rounds at most, since a round may change nothing when no cell is found.
        for (var i = 0; i < 3 && Senses.Keeper.data.inventory.Exists(IsBroken); i++)
        {
            Fingers.Tap(Key.I);
            Headless.Seconds(0.5f);
            if (BaseGUI.active_gui?.Node.GetAllBelow<BaseItemCellGUI>().Find(static cell => cell.item is { } item && IsBroken(item)) is { gamepad_item: { } broken }) Fingers.Choose(broken, Key.C);
            Headless.Seconds(0.5f);
            Confirm();
        }
    }

    private static bool IsBroken(Item item) => item.definition is { is_tool: true } && item.durability_state == Item.DurabilityState.Broken;

    private static void Confirm()
    {
        Fingers.Tap(Key.UpArrow);
        Fingers.Tap(Key.LeftArrow);                     // "No" has the focus
        Fingers.Tap(Key.Return);
        Close();
    }

    /// <summary>
    /// If no cell shows the id, no key is pressed on an item and nothing is thrown; callers see it
    /// only by what they still have.
    /// </summary>
    private static void Press(string id, Key key)
    {
        Fingers.Tap(Key.I);
        Headless.Seconds(0.5f);
        if (BaseGUI.active_gui?.Node.GetAllBelow<BaseItemCellGUI>().Find(cell => cell.item_id == id) is { gamepad_item: { } item }) Fingers.Choose(item, key);
        Headless.Seconds(0.5f);
    }

    private static void Close()
    {
        for (var i = 0; i < 6 && !BaseGUI.all_guis_closed; i++) Fingers.Tap(Key.Escape);
    }
}
