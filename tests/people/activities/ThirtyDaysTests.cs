/*
 * Lets the camp, the inn and the porters live together for some days and checks that workers,
 * guests and things do not pile up. Open starts it all once, then each round of the loop calls
 * Fill and lets a day pass. Count is taken after the first day and after the last, and the two are
 * compared.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>
/// Camp, inn, labourers and porters at once, with a keeper who only fills and empties. HOLLOWMERE_DAYS lets it go on for
/// longer: thirty days take some minutes.
/// </summary>
public sealed class ThirtyDaysTests : KeeperFixture
{
    private const float FRAME = 1 / 20f;
    /// <summary>
    /// A day is cut into steps of a twentieth of a second; a part of a step at its end is dropped.
    /// </summary>
    private const int FRAMES_A_DAY = (int)(TimeOfDay.SECONDS_IN_DAY / FRAME);

    private static int Days => Asked.For("HOLLOWMERE_DAYS", 2);

    private static WorldGameObject Raise()
    {
        var wgo = Place("npc_worker", 2, 0);
        MainGame.me.save.workers.CreateNewWorker(wgo, "worker_zombie", new Item("body"));
        WorldMap.RemoveZombieWorkerToStock(wgo);
        return wgo;
    }

    private static void Open()
    {
        FlowScriptEngine.SetEnabled(true);
        EnvironmentEngine.me!.EnableTime(true);
        Keeper.SetParam("tut_shown_tut_tech", 1);           // a lesson stops the world, and nobody is here to read it
        GS.RunFlowScript("camp_first");
        GS.RunFlowScript("halt_opens");
        Headless.Seconds(3);
        // Runs until nobody is left on the list, so each call has to take one off it.
        while (MainGame.me.save.refugees_camp_data.refugee_to_spawn_ordered_list.Count > 0)
            RefugeesCampEngine.SpawnNextRefugeeAtTransform(WorldMap.GetGDPointByGDTag("refugees_camp_d")!.Node, "gd_refugee_camp_wp_home_1");
        Keeper.SetParam("camp_people", 11);
        Fill();
        GS.RunFlowScript("on_barman_placed");
        // FindAll gives a list of its own, and it must, because Raise places new objects in the
        // world while the loop runs.
        foreach (var post in WorldMap.objs.FindAll(static wgo => wgo.obj_id is "porter_station" or "zombie_sawmill_completed" or "zombie_mine_fence_left_front" or "mine_zombie_bench"))
            WorldMap.SpawnZombieWorkerFromStock(post, Raise().worker!.GetOverheadItem(), out _, out _);
        Headless.Seconds(3);
    }

    private static void Fill()
    {
        // Emptied before it is filled, so each day begins with the same amounts and leftovers
        // cannot add up.
        RefugeesCampEngine.camp_storage!.data.inventory.Clear();
        RefugeesCampEngine.camp_storage.data.AddItem("water", 40);
        RefugeesCampEngine.camp_storage.data.AddItem("camp_stew", 12);
        var rack = WorldMap.GetWorldGameObjectByCustomTag("tavern_cellar_rack")!;
        rack.data.inventory.Clear();
        rack.data.AddItem("cup_beer:1", 20);
        // The yard is cleared to keep room for what the porters bring. The keeper's own pockets
        // are left out of it.
        foreach (var store in WorldZone.GetZoneByID("mf_wood")!.GetMultiInventory(player_mi: MultiInventory.PlayerMultiInventory.ExcludePlayer) ?? []) store.data.inventory.Clear();
    }

    /// <summary>
    /// Inactive nodes are counted too, so things that are hidden but never removed show up as
    /// growth.
    /// </summary>
    private static (int Things, int Workers, int Guests, int Chairs, int Drops, int Nodes) Count() =>
    (
        WorldMap.objs.Count, WorldMap.objs.Count(static wgo => wgo.IsWorker()), MainGame.me.save.players_tavern_engine.visitors.Count,
        MainGame.me.save.players_tavern_engine.locks.Count(static place => place.is_locked), Drops.Count, MainGame.me.world!.Node.GetAllBelow<Behaviour>(inactiveToo: true).Count()
    );

    private static double MeasureFrame() => OwnTime.Of(static () => Headless.Frames(600, FRAME)) / 600;

    [Fact]
    public void Nothing_grows_but_happiness()
    {
        Log.ConsoleLevel = LogLevel.Warning;
        FlowScriptEngine.SetEnabled(true);
        // Measured before anybody is there, so that the difference gives the cost of the people
        // alone.
        var before = MeasureFrame();
        Open();
        var costs = MeasureFrame() - before;
        Headless.Frames(FRAMES_A_DAY, FRAME);
        // The first day has gone by before this count, so moving in does not look like growth.
        // With two days the loop runs once; with one, both counts describe the same day.
        var first = Count();
        for (var day = 1; day < Days; day++)
        {
            Fill();
            Headless.Frames(FRAMES_A_DAY, FRAME);
            Console.WriteLine($"day {day}: {Count()}, happiness {Keeper.GetParam(RefugeesCampEngine.CAMP_HAPPINESS_RES_NAME):0.00}, cashbox {WorldMap.GetWorldGameObjectByCustomTag("tavern_cashbox")!.data.money:0.00}");
        }
        var last = Count();
        Console.WriteLine($"a frame: {before:0.000} ms, and {costs:0.000} ms for them");
        Assert.Equal((first.Workers, 6, 6), (last.Workers, last.Guests, last.Chairs));
        // Things may come and go a little, so up to forty more are allowed over the whole time.
        Assert.InRange(last.Things, 0, first.Things + 40);
        Assert.True(Keeper.GetParam(RefugeesCampEngine.CAMP_HAPPINESS_RES_NAME) > 0.4f);
        Assert.Empty(Errors);
    }
}
