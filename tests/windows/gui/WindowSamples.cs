/*
 * Supplies pairs of a window type and an action that opens that window, for tests that go through
 * the windows of the game. Building the list prepares the world: stations, a chest, people and
 * water are placed and the keeper gets bread and a rod. The windows themselves open when a caller
 * runs the actions. The actions therefore rely on the objects and items placed during the listing,
 * and on the same game still being loaded.
 */
namespace Hollowmere.Tests;

/// <summary>Opens each window of the game with as much in it as there can be.</summary>
public abstract class WindowSamples : KeeperFixture
{
    protected static GUIElements Gui => GUIElements.me;

    /// <summary>
    /// The spreads run the iterators to their end at once, so by the time this returns all objects
    /// are placed, while no action has been run yet.
    /// </summary>
    protected static IEnumerable<(Type Window, Action Open)> Samples() => [.. Menus(), .. Pages(), .. Stations(), .. Belongings(), .. Stories()];

    private static IEnumerable<(Type, Action)> Menus() =>
    [
        (typeof(MainMenuGUI), static () => Gui.main_menu.Open(false)),
        (typeof(InGameMenuGUI), static () => Gui.ingame_menu.Open()),
        (typeof(OptionsMenuGUI), static () => Gui.options.Open()),
        (typeof(ControlsWindowGUI), static () => Gui.controls.Open()),
        (typeof(LiveStreamingGUI), static () => Gui.live_streaming.Open()),
        (typeof(SaveSlotsMenuGUI), static () => Gui.saves.Open()),
        (typeof(TutorialWindowsGUI), static () => Gui.tutorial_windows_gui.Open()),
        (typeof(CreditsGUI), static () => Gui.credits.Open()),
        (typeof(DialogGUI), static () => Gui.dialog.OpenYesNo("exit_menu_confirm_txt", null)),
    ];

    /// <summary>
    /// The first four are tabs of the one game window; the type named is that of the tab, not of
    /// the window that holds it. The tech dialog needs at least one tech in the balance.
    /// </summary>
    private static IEnumerable<(Type, Action)> Pages() =>
    [
        (typeof(InventoryGUI), static () => Gui.game_gui!.OpenAtTab(GameGUI.TabType.Inventory)),
        (typeof(TechTreeGUI), static () => Gui.game_gui!.OpenAtTab(GameGUI.TabType.Techs)),
        (typeof(NPCsListGUI), static () => Gui.game_gui!.OpenAtTab(GameGUI.TabType.NPCs)),
        (typeof(MapGUI), static () => Gui.game_gui!.OpenAtTab(GameGUI.TabType.Map)),
        (typeof(TechUnlockDialogGUI), static () => Gui.tech_dialog.Open(GameBalance.me.techs_data[0])),
        (typeof(GlobalCraftControlGUI), static () => Gui.global_craft_control_gui!.Open("yard")),
    ];

    /// <summary>Whatever the balance says opens for something, and what its crafts ask for.</summary>
    private static IEnumerable<(Type, Action)> Stations()
    {
        var x = 0;
        // Keeps the first station for each window name, so a window opened by many stations is
        // sampled once. PrayCraftGUI is left out.
        var named = GameBalance.me.objs_data.Where(static station => station.window is not ("" or "PrayCraftGUI")).DistinctBy(static station => station.window).ToList();
        // The window is looked up by its name in the balance, so that name must be a class in the
        // Hollowmere namespace; otherwise the type here is null.
        foreach (var station in named) yield return (typeof(GUIElements).Assembly.GetType($"Hollowmere.{station.window}")!, OpenStation(station.id));
        // These come in addition to whatever the balance names, so a window type can occur twice
        // in the samples.
        yield return (typeof(CraftGUI), OpenStation("working_table"));
        yield return (typeof(MixedCraftGUI), OpenStation("mf_alchemy_craft_01"));
        yield return (typeof(ResourceBasedCraftGUI), OpenStation("study_bench"));
        yield return (typeof(SoulContainerGUI), Open("soul_container", static shelf => Gui.soul_container_gui!.Open(shelf)));
        yield return (typeof(PorterStationGUI), Open("porter_station", static yard => Gui.porter_station!.Open(yard)));
        yield return (typeof(GraveGUI), Open("grave_ground", static grave => Gui.grave.Open(grave)));
        yield return (typeof(BuildsGUI), Open("mf_wood_builddesk", static desk => MainGame.me.OpenBuildObjectGUI(desk)));

        Action OpenStation(string id) => Open(id, static wgo => Gui.OpenCraftGUI(wgo));

        // Places the object as soon as the pair is listed and returns an action that opens the
        // window for just that object. The counter is shared by all calls, so the objects stand at
        // 0, 3, 6 and so on along one row at 4 and do not overlap by position.
        Action Open(string id, Action<WorldGameObject> open)
        {
            var wgo = Place(id, x++ * 3, 4);
            return () => open(wgo);
        }
    }

    private static IEnumerable<(Type, Action)> Belongings()
    {
        // The bread is needed further down, where the toolbar window looks it up in the inventory
        // and takes it to be there.
        Keeper.AddToInventory("bread", 3);
        // Worn beforehand so that the fishing window opens for a keeper who has a rod.
        Wear("fishing_rod_1");
        var water = Place(GameBalance.me.reservoirs_data[0].id, 6, -3);
        // This row lies at -3, away from the stations at 4: chest at 0, chapman at 3, water at 6.
        // The barman takes 9.
        var (chest, chapman) = (Place("mf_box_stuff", 0, -3), Place("npc_chapman", 3, -3));
        // Lambdas that are not static hold on to an object placed above; the static ones find what
        // they need through Gui or Keeper when they run.
        return
        [
            (typeof(ChestGUI), () => Gui.chest!.Open(chest)),
            (typeof(VendorGUI), () => Gui.vendor.Open(chapman)),
            (typeof(FishingGUI), () => Gui.fishing!.Open(water)),
            (typeof(ItemCountGUI), static () => Gui.item_count.Open("nails", 1, 60, null)),
            (typeof(EquipToToolbarGUI), static () => Gui.equip_to_toolbar.Open(Keeper.GetItemById("bread")!, true)),
            (typeof(CraftResourcesSelectGUI), static () => Gui.resource_picker.Open(Keeper, static (_, _) => InventoryWidget.ItemFilterResult.Active, null)),
        ];
    }

    private static IEnumerable<(Type, Action)> Stories()
    {
        var barman = Place("npc_tavern_barman", 9, -3);
        // Several windows are opened with null for their callbacks, since the samples are about
        // what is shown and not about what follows. PerspectiveTextGUI is searched for below Gui,
        // having no member used here.
        return
        [
            (typeof(PrayReportGUI), static () => Gui.pray_report!.Open(new PrayLogics.PrayResult())),
            (typeof(TavernEventReportGUI), () => Gui.tavern_event_report!.OpenPlayersTavernEventResult(barman, GameBalance.me.GetData<TavernEventDefinition>("event_wake"))),
            (typeof(BuildModeGUI), static () => Gui.build_mode_gui.Open()),
            (typeof(CornerTalkGUI), static () => Gui.corner_talk.Say("hello", null, "", default)),
            (typeof(IllustrationsGUI), static () => Gui.illustrations_gui.Open(true)),
            (typeof(DungeonWindowGUI), static () => Gui.dungeon_window.Open()),
            (typeof(TimeMachineGUI), static () => Gui.time_machine_gui!.Open()),
            (typeof(SleepGUI), static () => Gui.sleep_gui.Open(null, null, null, null, even_rested: true)),
            (typeof(WaitingGUI), static () => Gui.waiting_gui.Open(null, null)),
            (typeof(TutorialGUI), static () => Gui.tutorial.Open("tut_1")),
            (typeof(TextWindowGUI), static () => Gui.text_window.Open("tut_1_d", null)),
            (typeof(CinematicTextGUI), static () => Gui.cinematic_text.Open("tut_1_d", null)),
            (typeof(PerspectiveTextGUI), static () => Gui.Find<PerspectiveTextGUI>()!.OpenSlidingText(null)),
        ];
    }
}
