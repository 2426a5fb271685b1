using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Puts things into a chest and takes them out.</summary>
internal static class Chest
{
    private const int ENOUGH_ROOM = 5, ROOM_TO_BUILD = 4, SPARE_TOOLS = 2;
    private const string BOX = "mf_box_stuff", BAR = "bar_served", OFFAL = "intestine";

    /// <summary>What he says to look into the barman's pockets.</summary>
    public const string LARDER = "sheaf_food";

    /// <summary>The yard's own first: there the stations find it.</summary>
    private static readonly string[] places = ["mf_wood", "dizezoviv", "garden", "home"];

    public static void Take(WorldGameObject chest, string id)
    {
        Open(chest);
        Move(GUIElements.me.chest!.chest_panel.Node, id);
        Close();
    }

    public static void Put(WorldGameObject chest, params ReadOnlySpan<string> things)
    {
        Open(chest);
        foreach (var id in things) Move(GUIElements.me.chest!.player_panel.Node, id);
        Close();
    }

    /// <summary>Whatever he has of it goes over the bar, and people are asked in for the evening.</summary>
    public static void Serve(params ReadOnlySpan<string> things)
    {
        Hands.Use(Senses.FindOne(BAR));
        Headless.Until(static () => MultiAnswerGUI.HasVisibleChoices, 6);
        Attention.GetFree(LARDER);
        if (!Headless.Until(static () => GUIElements.me.chest is { is_shown: true }, 1)) throw new Cannot("the barman keeps his pockets shut");
        Headless.Seconds(0.4f);
        foreach (var id in things) Move(GUIElements.me.chest!.player_panel.Node, id);
        Close();
        Hands.Use(Senses.FindOne(BAR));
        Headless.Until(static () => MultiAnswerGUI.HasVisibleChoices, 6);
        Attention.GetFree("sheaf_evening", "event_songs", "event_yarns", "event_wake");
    }

    /// <summary>Everything that he doesn't carry about for a reason goes into the chest of the yard.</summary>
    public static void PutAway(params ReadOnlySpan<string> kept)
    {
        if (FreePockets > ENOUGH_ROOM) throw new Cannot("");
        Pantry.DiscardBroken();
        if (Senses.Has(OFFAL) > 0) Pantry.Discard(OFFAL);          // it doesn't stack, and would fill every chest
        var things = new List<string>();
        foreach (var item in Senses.Keeper.data.inventory)
            if (item.definition is { player_cant_throw_out: false } kind && !kept.Contains(item.id) && things.Count(id => id == item.id) < (kind.is_tool ? Senses.Has(item.id) - SPARE_TOOLS : 1)) things.Add(item.id);
        if (things.Count == 0) throw new Cannot("his pockets are full of what he needs");
        if (FindRoom() is null) MakeRoom(things);
        Open(FindRoom() ?? throw new Cannot("there is no chest"));
        foreach (var id in things) Move(GUIElements.me.chest!.player_panel.Node, id);
        Close();
    }

    /// <summary>All chests are full. The planks for another one need a pocket too, so what is cheapest goes first.</summary>
    private static void MakeRoom(List<string> things)
    {
        var cheapest = things.Select(Senses.Keeper.GetItemById).Where(static item => item?.definition is { base_price: > 0, is_tool: false }).OrderBy(static item => item!.definition!.base_price * item.value);
        foreach (var id in cheapest.Select(static item => item!.id).ToList()) if (FreePockets < ROOM_TO_BUILD) Pantry.Discard(id);
        try { Builder.Put(BOX); }
        catch (Cannot why) { Log.Info(why.Message); }
    }

    private static WorldGameObject? FindRoom() =>
        Senses.Find(static wgo => wgo.obj_id == BOX && places.Contains(wgo.GetMyWorldZoneId()) && wgo.data.inventory.Count(static item => !item.IsEmpty()) < wgo.data.inventory_size - ENOUGH_ROOM)
            .MinBy(static wgo => Array.IndexOf(places, wgo.GetMyWorldZoneId()));

    private static int FreePockets => Senses.Keeper.data.inventory_size - Senses.Keeper.data.inventory.Count(static item => !item.IsEmpty());

    private static void Open(WorldGameObject chest)
    {
        Hands.Use(chest);
        if (Senses.Carried != "")                       // somebody lay before it
        {
            Sexton.PutDown();
            Hands.Use(chest);
        }
        if (!Headless.Until(static () => GUIElements.me.chest is { is_shown: true }, 1)) throw new Cannot($"{chest.obj_id} doesn't open");
        Headless.Seconds(0.4f);
    }

    private static void Move(Node side, string id)
    {
        if (side.GetAllBelow<BaseItemCellGUI>().Find(cell => cell.item_id == id && cell.Node.Active) is not { gamepad_item: { } item }) return;
        Fingers.Choose(item);
        Headless.Seconds(0.4f);
        if (GUIElements.me.item_count.is_shown) Fingers.Tap(Key.Return);
        Headless.Seconds(0.3f);
    }

    private static void Close()
    {
        for (var i = 0; i < 5 && !BaseGUI.all_guis_closed; i++) Fingers.Tap(Key.Escape);
        Attention.GetFree();
    }
}
