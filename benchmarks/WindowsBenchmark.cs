/*
 * Times how long the game's windows take to open in a freshly begun game. Run prepares the game,
 * then takes names with their actions from Windows, and Open measures each action twice before the
 * next is asked for. Because that sequence is lazy, stations are placed in the world between
 * measurements and not within them. The printing waits until everything is measured and sorted.
 */
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;
using Hollowmere.Tests.Common;

/// <summary>What a player waits when he opens a window for the first time, and for the second: the call and the frame after it. Slowest first.</summary>
internal static class WindowsBenchmark
{
    /// <summary>
    /// In milliseconds, about 16.7; the ".0" keeps the division from being cut down to 16.
    /// </summary>
    private const double LongestFrame = 1000 / 60.0;

    private static readonly string[] Stations =
    [
        "working_table", "anvil", "furnace", "autopsi_table", "corpse_bed_1", "mf_balsamation_1", "zombie_crafting_table", "study_bench", "alembic",
        "mf_alchemy_craft_01", "soul_workbench", "rat_cell",
    ];

    public static void Run()
    {
        Log.ConsoleLevel = LogLevel.Error;
        FrameLoop.Reset();
        NewGame.Begin();
        FlowScriptEngine.SetEnabled(false);
        foreach (var assembly in new[] { typeof(Node).Assembly, typeof(MainGame).Assembly }) CompileAhead.Compile(assembly);      // as the program does
        Headless.Seconds(20);
        // The parts of a tuple are worked out from left to right, so First really is the first
        // opening.
        var times = Windows().Select(window => (window.Name, First: Open(window.Action), Second: Open(window.Action))).OrderByDescending(static time => time.First).ToList();
        foreach (var (name, first, second) in times) Console.WriteLine($"{name,-30} {first,8:0.0} ms, then {second,6:0.0} ms{(first > LongestFrame ? "  more than a frame" : "")}");
        FrameLoop.Reset();
    }

    /// <summary>
    /// The time is taken before the window is closed, so neither the waiting nor the hiding counts.
    /// The loop ends only when no window is active: whatever is added to the list must give up its
    /// place on Hide(false).
    /// </summary>
    private static double Open(Action open)
    {
        var time = OwnTime.Of(() =>
        {
            open();
            Headless.Frames(1);
        });
        Headless.Seconds(1);
        while (BaseGUI.active_gui is { } window) window.Hide(false);
        Headless.Seconds(1);
        return time;
    }

    private static IEnumerable<(string Name, Action Action)> Windows()
    {
        var (gui, game) = (GUIElements.me, MainGame.me);
        foreach (var tab in Enum.GetValues<GameGUI.TabType>()) yield return ($"game window: {tab}", () => gui.game_gui!.OpenAtTab(tab));
        foreach (var id in Stations)
        {
            // Placed before the yield, so not measured; each round has its own variable, which its
            // action keeps.
            var station = Place(id);
            yield return (id, () => gui.OpenCraftGUI(station));
        }
        var chest = Place("mf_box_stuff");
        yield return ("chest", () => gui.chest!.Open(chest));
        var grave = WorldMap.GetWorldGameObjectByObjId("grave_ground")!;
        yield return ("grave", () => gui.grave.Open(grave));
        // The search for a vendor stands inside the action and so counts in both times, unlike the
        // search for the grave above.
        yield return ("vendor", () => gui.vendor.Open(WorldMap.objs.Find(static wgo => wgo.vendor != null)!));
        yield return ("technology", () => gui.tech_dialog.Open(GameBalance.me.techs_data[0]));
        yield return ("menu", gui.ingame_menu.Open);
        yield return ("options", gui.options.Open);
        yield return ("controls", gui.controls.Open);
        yield return ("saves", gui.saves.Open);
        yield return ("lessons", gui.tutorial_windows_gui.Open);
        yield return ("question", () => gui.dialog.OpenYesNo("exit_menu_confirm_txt", null));
        yield return ("count", () => gui.item_count.Open("wood", 1, 10, null));
        yield return ("orders from afar", gui.global_craft_control_gui!.Open);
        yield return ("clock", gui.time_machine_gui!.Open);
        yield return ("floors", gui.dungeon_window.Open);
        yield return ("sleep", () => gui.sleep_gui.Open(null, null, null, null, true));
    }

    /// <summary>
    /// Earlier things are not removed, so they gather to the right of the player. The second lets a
    /// new one run before its window is measured.
    /// </summary>
    private static WorldGameObject Place(string id)
    {
        var wgo = WorldMap.SpawnWGO(MainGame.me.world_root, id, new Vector3(MainGame.me.player!.pos + new Vector2(300, 0), 0));
        Headless.Seconds(1);
        return wgo;
    }
}
