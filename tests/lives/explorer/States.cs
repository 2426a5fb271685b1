/*
 * Puts the game into a named situation, so that something else can happen in the middle of it. The
 * table leads from a name to an action that taps keys, opens windows or moves the keeper; Enter
 * runs it and lets a little time pass. Actions that depend on goods, params or low energy set
 * these first and only then use the thing or open its window. Where the world has no desk, trader
 * or person for it, Cannot is thrown, which Round logs before it goes on to the next deed.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests.Exploration;

/// <summary>What he can be in the middle of when something else happens.</summary>
internal static class States
{
    /// <summary>What the ladder of a floor does.</summary>
    public const string WAY_OUT = "climb_out";

    /// <summary>
    /// Whims joins each key into a string that it later splits at "; ", so no key may contain that.
    /// The actions run on Enter and not when the table is built, so they find the world as it is
    /// then.
    /// </summary>
    private static readonly Dictionary<string, Action> known = new()
    {
        ["pausing"] = static () => Open(Key.Escape),
        ["asked_to_quit"] = static () => { Open(Key.Escape); Press("exit"); },
        ["reading_options"] = static () => { Open(Key.Escape); Press("options"); },
        ["in_his_pockets"] = static () => Open(Key.I),
        ["at_the_map"] = static () => Open(Key.M),
        ["learning"] = static () => Open(Key.T),
        ["at_it"] = static () => { Thing.StandBefore(Thing.It); Fingers.Tap(Key.E); Headless.Seconds(0.4f); },
        ["working"] = static () => { Thing.StandBefore(Thing.It); Deeds.Rest(); Input.Hold(Key.F); Headless.Seconds(1); },
        ["at_a_desk"] = static () => MainGame.me.OpenBuildObjectGUI(Desk),
        ["building"] = static () => Choose(static plan => plan is { build_type: ObjectCraftDefinition.BuildType.Put, out_obj: not "" }),
        ["taking_down"] = static () => Choose(static plan => plan.id == CraftDefinition.REMOVE),
        ["moving"] = static () => Choose(static plan => plan.id == BuildModeLogics.MOVE_STRUCTURE),
        ["carrying"] = static () => Senses.Body.SetOverheadItem(MainGame.me.save.GenerateBody(1, 3)),
        ["fishing"] = static () =>
        {
            Senses.Keeper.SetParam("tut_shown_tut_fish", 1);
            Senses.Keeper.AddToInventory("fishing_rod_1", 1);
            UseNearest("pond_mill");
            // The 0.4 seconds in UseNearest pass whether or not the window has come, so this waits
            // for the window itself.
            Headless.Until(static () => GUIElements.me.fishing.is_shown, 3);
        },
        ["preaching"] = Preach,
        ["sleeping"] = static () => { Senses.Keeper.energy = 5; UseNearest("bed"); Headless.Until(static () => GUIElements.me.sleep_gui.is_shown, 3); },
        ["talking"] = static () => UseNearest(Senses.Find(static wgo => wgo.obj_def is { interaction_type: ObjectDefinition.InteractionType.RunScript } kind && kind.IsNPC()).FirstOrDefault()?.obj_id ?? throw new Cannot("nobody is there")),
        ["trading"] = Trade,
        ["below"] = GoBelow,
        ["climbing_out"] = static () => { GoBelow(); GS.RunFlowScript(WAY_OUT); },
        ["in_a_door"] = static () =>
        {
            // Squared distances put the doors in the same order as real ones, which is enough to
            // find the nearest.
            var door = MainGame.me.world_root!.GetAllBelow<Doorway>().MinBy(static door => System.Numerics.Vector2.DistanceSquared(door.doorstep, Senses.Keeper.pos))!;
            Senses.Keeper.Node.Position = door.Node.Position;
            Headless.Frames(5);
        },
    };

    /// <summary>
    /// Whims pairs each of these names with each of its moments, so one more key above brings new
    /// ideas there by itself.
    /// </summary>
    public static IEnumerable<string> All => known.Keys;

    /// <summary>
    /// A name that is not in the table throws KeyNotFoundException, not the Cannot that Round takes
    /// for a deed he can't do.
    /// </summary>
    public static void Enter(string state)
    {
        known[state]();
        // Comes on top of the waits inside the action: "asked_to_quit" takes 0.4 for Escape, 0.4
        // for the button and 0.3 here, 1.1 seconds in all.
        Headless.Seconds(0.3f);
    }

    private static void GoBelow()
    {
        // Null means that he was not sent down, so waiting for the arrival would be no use.
        if (MainGame.me.TeleportToDungeonLevel(2) is null) throw new Cannot("he is on his way home");
        Headless.Seconds(0.5f);
    }

    /// <summary>
    /// Searches again at each reading, so whoever needs the same desk twice must keep it, as Choose
    /// does.
    /// </summary>
    private static WorldGameObject Desk => Senses.Find(Parish.IsOpen).FirstOrDefault() ?? throw new Cannot("there is no desk");

    private static void Open(Key key)
    {
        Fingers.Tap(key);
        Headless.Seconds(0.4f);
    }

    private static void Press(string button)
    {
        Fingers.Choose(Controls.Named(button));
        Headless.Seconds(0.4f);
    }

    /// <summary>
    /// The plan is asked twice: of the recipes, to learn what to give him, and of the cells in the
    /// window, to find what to press.
    /// </summary>
    private static void Choose(Predicate<ObjectCraftDefinition> plan)
    {
        var desk = Desk;
        // Given before the window opens, because the cell is taken only if can_craft is true. If
        // no recipe fits, nothing is given and the window decides.
        foreach (var need in GameBalance.me.craft_obj_data.Find(craft => craft.builder_ids.Contains(desk.obj_id) && plan(craft))?.needs ?? []) Senses.Keeper.AddToInventory(new Item(need));
        MainGame.me.OpenBuildObjectGUI(desk);
        if (GUIElements.me.builds.items.FirstOrDefault(item => item.can_craft && plan(item.definition!)) is not { } cell) throw new Cannot("nothing to build");
        Fingers.Choose(cell.Get<GamepadNavigationItem>()!);
    }

    /// <summary>It is his hour, and the benches are his.</summary>
    private static void Preach()
    {
        foreach (var (name, value) in ((string, float)[])[("quiet_ground", 1), ("sermons_given", 1), ("prayed_this_week", 0)]) Senses.Keeper.SetParam(name, value);
        Senses.Keeper.AddToInventory("sermon_bread", 1);
        UseNearest("church_pulpit");
        // UseNearest does not tell whether anything opened, so the window is checked before its
        // parts are used.
        if (BaseGUI.active_gui is not ResourceBasedCraftGUI book) throw new Cannot("the pulpit is shut");
        Fingers.Put("sermon_bread", book.main_ingredient.gamepad_item!);
        Fingers.Choose(book.craft_button.navigation_item!);
    }

    /// <summary>One of his things lies on the scales.</summary>
    private static void Trade()
    {
        // The trader comes first, since the ware is picked by what this one would buy.
        var (window, trader) = (GUIElements.me.vendor, Senses.Find(static wgo => wgo.vendor is not null).FirstOrDefault() ?? throw new Cannot("nobody trades"));
        var ware = GameBalance.me.items_data.Find(kind => trader.vendor!.CanBuyItem(new Item(kind.id, 1), true)) ?? throw new Cannot("he buys nothing");
        Senses.Keeper.AddToInventory(ware.id, 3);
        window.Open(trader);
        // The cell must be active and have an item for the gamepad. If there is none, the window
        // just stays open with nothing put on the scales.
        if (window.player_panel.Node.GetAllBelow<BaseItemCellGUI>().Find(cell => cell.item_id == ware.id && cell.Node.Active) is { gamepad_item: { } item }) Fingers.Choose(item, Key.X);
    }

    private static void UseNearest(string id)
    {
        Thing.StandBefore(Senses.FindOne(id));
        Fingers.Tap(Key.E);
        Headless.Seconds(0.4f);
    }
}
