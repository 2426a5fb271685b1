/*
 * Makes things at a station through its window. Make finishes what is running, orders and waits
 * for the result, but expects the ingredients to be there. Order by id finds a free station and
 * has the ingredients brought, then returns without waiting. Both share the private Order, which
 * handles two kinds of window: a list of recipes, and one that asks for a single ingredient.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Orders something in the window of a workstation and works until it is made.</summary>
internal static class Workshop
{
    private static CraftGUI Window => GUIElements.me.craft!;

    public static void Make(CraftDefinition craft, WorldGameObject station)
    {
        // A station still at work is brought to its end first, so that the new order finds it
        // idle.
        Finish(station);
        Order(craft, station);
        Finish(station);
    }

    /// <summary>What goes on by itself for a day isn't waited for.</summary>
    public static void Order(string id)
    {
        var craft = GameBalance.me.GetData<CraftDefinition>(id)!;
        // The station must be idle and already hold what the recipe takes from the station itself;
        // that part isn't fetched here. The message lists the stations with their contents.
        var station = Senses.Find(wgo => craft.craft_in.Contains(wgo.obj_id) && !wgo.components.craft.is_crafting && craft.needs_from_wgo.TrueForAll(need => wgo.data.GetTotalCount(need.id) >= need.value)).FirstOrDefault() ?? throw new Cannot($"nobody is free for {id}: {string.Join(", ", Senses.Find(wgo => craft.craft_in.Contains(wgo.obj_id)).Select(static wgo => $"{wgo.obj_id} {wgo.components.craft.is_crafting} {string.Join(' ', wgo.data.inventory.Select(static item => $"{item.id} {item.value}"))}"))}");
        foreach (var need in Enumerable.Reverse(craft.needs)) Supplies.HaveAt(station, need);          // compost is made of what is to be planted
        Order(craft, station);
    }

    private static void Order(CraftDefinition craft, WorldGameObject station)
    {
        // His hands must be free before he uses the station.
        Sexton.PutDown();
        Hands.Use(station);
        // This kind of window has no list of recipes, so the first ingredient decides and the
        // order is complete.
        if (Headless.Until(static () => BaseGUI.active_gui is ResourceBasedCraftGUI, 0.5f))
        {
            Choose(craft.needs[0].id);
            return;
        }
        if (!Headless.Until(static () => Window.is_shown, 1)) throw new Cannot($"{station.obj_id} shows no recipes but {BaseGUI.active_gui?.window_type_name ?? "nothing"}");
        if (Window.list_items.Find(row => row.craft_definition.id == craft.id || row.current_craft?.id == craft.id) is not { } row) throw Close($"{station.obj_id} doesn't offer {craft.id}");
        // The row may be on another tab; he turns until it is visible, at most once for each tab.
        for (var i = 0; i < Window.tabs_ids.Count && !row.Node.Active; i++) Fingers.Tap(Key.E);
        if (!row.CanCraft()) throw Close($"something is missing for {craft.id}");
        Fingers.Choose(row.navigation_item);
        // A recipe whose output comes in several qualities may leave the window open after the
        // choice, and Return confirms it.
        if (Window.is_shown && craft.IsMultiqualityOutput()) Fingers.Tap(Key.Return);
        if (Window.is_shown) Fingers.Tap(Key.Escape);
        Attention.GetFree();
    }

    /// <summary>Where a thing decides what is done with it.</summary>
    public static void Choose(string id)
    {
        // The window must be open already; with any other one active the cast fails.
        var window = (ResourceBasedCraftGUI)BaseGUI.active_gui!;
        Fingers.Put(id, window.main_ingredient.gamepad_item!);
        Fingers.Choose(window.craft_button.navigation_item!);
        Headless.Seconds(1);
        Attention.GetFree();
    }

    private static void Finish(WorldGameObject station)
    {
        var work = station.components.craft;
        if (!work.is_crafting) return;
        // An automatic craft only needs waiting, any other one needs his hands.
        if (work.current_craft is { is_auto: true })
        {
            Headless.Until(() => !work.is_crafting, 60);
            Headless.Seconds(2);                        // what is done flies to him
        }
        else Hands.Work(station, () => !work.is_crafting);
    }

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers write "throw Close(...)" and
    /// the compiler knows that row is set on the lines after it.
    /// </summary>
    private static Cannot Close(string reason)
    {
        Fingers.Tap(Key.Escape);
        Attention.GetFree();
        return new Cannot(reason);
    }
}
