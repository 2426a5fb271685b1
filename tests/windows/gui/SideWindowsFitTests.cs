/*
 * Opens the windows of porter stations, refugee camp and inn, filled with long names and large
 * figures, and lets WindowFit examine each state for texts that lack room. The world is prepared
 * once: scripts run, refugees arrive, technologies are unlocked and a porter is sent out. The
 * function given to WindowFit.Everywhere then opens, fills, inspects and hides one window after
 * another, so what it changes must allow a further pass.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The windows of porters, camp and inn, with as much in them as there can be.</summary>
public sealed class SideWindowsFitTests : KeeperFixture
{
    [Fact]
    public void Every_text_has_its_room()
    {
        var gui = GUIElements.me;
        // The scripts need the engine switched on, and the three seconds after them give them time
        // to run.
        FlowScriptEngine.SetEnabled(true);
        GS.RunFlowScript("camp_first");
        GS.RunFlowScript("halt_opens");
        Headless.Seconds(3);
        // Brings in refugees until none is waiting. The loop ends only because each spawn shortens
        // the list.
        while (MainGame.me.save.refugees_camp_data.refugee_to_spawn_ordered_list.Count > 0)
            RefugeesCampEngine.SpawnNextRefugeeAtTransform(WorldMap.GetGDPointByGDTag("refugees_camp_d")!.Node, "gd_refugee_camp_wp_home_1");
        foreach (var technology in GameBalance.me.techs_data) MainGame.me.save.UnlockTech(technology.id);
        var (box, pallet) = (WorldMap.GetWorldGameObjectByCustomTag("tavern_cashbox")!, WorldMap.GetWorldGameObjectByObjId("merrin_pallet")!);
        var inn = MainGame.me.save.players_tavern_engine;
        var barman = Place("npc_tavern_barman", 2, 2);
        var stations = WorldMap.objs.FindAll(static wgo => wgo.obj_id == "porter_station");
        // Only the first station gets a porter, so the others show the window as it looks without
        // one.
        var porter = SendPorterTo(stations[0]);
        WindowFit.Everywhere(gui, look =>
        {
            foreach (var station in stations)
            {
                gui.porter_station!.Open(station);
                // Checks both ways: the text begins with the porter's name at the first station
                // and must not do so at the others.
                Assert.Equal(station == stations[0], gui.porter_station.body_panel.txt_body!.Text.StartsWith(NQL.NameAlone(porter.name), StringComparison.Ordinal));
                look(gui.porter_station);
                gui.porter_station.Hide(false);
            }
            var board = gui.Find<CampBoardGUI>()!;
            board.Open(RefugeesCampEngine.camp_storage!);
            look(board);
            board.Hide(false);
            // Both are noted while plans are still open: the ids to mark as done, and the text to
            // compare with once the desk has nothing left to build.
            var (plans, promise) = (MainGame.me.FindPlans("refugee_builddesk").ConvertAll(static plan => plan.id), board.field!.Text);
            MainGame.me.save.completed_one_time_crafts.AddRange(plans);         // until the next guests come the desk is empty
            board.Open(RefugeesCampEngine.camp_storage!);
            Assert.NotEqual(promise, board.field.Text);
            look(board);
            board.Hide(false);
            // Opens the plans again, since the desk is inspected further down and a later pass
            // needs them too.
            MainGame.me.save.completed_one_time_crafts.RemoveAll(plans.Contains);

            // The cashbox keeps its sales under names without a colon: an id like cup_beer:3
            // becomes cup_beer_3.
            foreach (var drink in inn.ITEMS_SELLING_IN_TAVERN) box.SetParam(drink.Replace(':', '_'), 88);
            box.data.money = 1234.56f;
            box.SetParam("reputation", 2.5f);
            gui.pray_report!.OpenTavernCashbox(box);
            look(gui.pray_report);
            gui.pray_report.Hide(false);

            foreach (var counter in (string[])["silver_crates_sold", "gold_crates_sold", "goods_crates_sold", "total_crates_sold", "total_money"]) pallet.SetParam(counter, 88);
            gui.pray_report.OpenMerchantTraidingResult(pallet);
            look(gui.pray_report);
            gui.pray_report.Hide(false);

            foreach (var evening in (string[])["event_wake", "event_yarns", "event_songs"])
            {
                // Food is added before each evening, so no report depends on what the one before
                // left over.
                foreach (var food in (string[])["bread", "fish_pie", "pumpkin_tart:3", "cup_beer:3", "cup_mead:2", "bottle_red_vine:1"]) barman.data.AddItem(food, 10);
                gui.tavern_event_report!.OpenPlayersTavernEventResult(barman, GameBalance.me.GetData<TavernEventDefinition>(evening));
                look(gui.tavern_event_report);
                gui.tavern_event_report.Hide(false);
            }
            foreach (var desk in (string[])["refugee_builddesk", "players_tavern_builddesk", "players_tavern_cellar_builddesk"])
            {
                MainGame.me.OpenBuildObjectGUI(WorldMap.GetWorldGameObjectByObjId(desk)!);
                foreach (var item in gui.builds!.items)
                {
                    // Describing an item changes the text beside the list, so the window is
                    // inspected once per item and not just once per desk.
                    gui.builds.Describe(item);
                    look(gui.builds);
                }
                gui.builds.Hide(false);
            }
            // Covers branches 4 and 5, both included, and opens the window afresh for each.
            for (var branch = 4; branch <= 5; branch++)
            {
                gui.game_gui!.OpenAtTab(GameGUI.TabType.Techs);
                gui.tech_tree.SelectTechBranch(branch);
                look(gui.tech_tree);
                gui.game_gui.Hide(false);
            }
        });
        Assert.Empty(Errors);
    }

    /// <summary>Whoever has the longest name.</summary>
    private static Worker SendPorterTo(WorldGameObject station)
    {
        // Measures the name as shown, not the id, because its length on screen is what counts.
        var name = GameBalance.me.guests_data.MaxBy(static guest => NQL.NameAlone(guest.id).Length)!.id;
        var labourer = Place("npc_worker", 2, 0);
        // The body carries the guest's id as its sub_name, and the worker gets its name from
        // there. He is made at a temporary labourer, put into stock, and sent from stock to the
        // station, so these three calls must keep their order.
        MainGame.me.save.workers.CreateNewWorker(labourer, "worker_zombie", new Item("body") { sub_name = name });
        WorldMap.RemoveZombieWorkerToStock(labourer);
        WorldMap.SpawnZombieWorkerFromStock(station, labourer.worker!.GetOverheadItem(), out _, out _);
        return labourer.worker;
    }
}
