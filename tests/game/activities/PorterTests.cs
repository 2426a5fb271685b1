/*
 * Sends a zombie porter from the quarry with eight stones, saves and reloads on his way, and
 * checks that they all reach the pile at home. Stones counts the world's stones, including those
 * in workers' packs, before, during and after the trip, so a loss or a doubling in the save shows
 * up.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The quarry's porter on his real way.</summary>
public sealed class PorterTests : KeeperFixture
{
    /// <summary>Packs are no bags, so nobody else counts them.</summary>
    private static int Stones() => CountEverywhere("stone") + WorldMap.objs.Where(static wgo => wgo.IsWorker()).Sum(static wgo => wgo.worker!.GetBackpack()!.inventory.Sum(static item => item.value));

    /// <summary>
    /// Makes a worker with a body and puts him into the stock, because the station takes its porter
    /// from there by the overhead item.
    /// </summary>
    private static WorldGameObject Raise()
    {
        var wgo = Place("npc_worker", 2, 0);
        MainGame.me.save.workers.CreateNewWorker(wgo, "worker_zombie", new Item("body"));
        WorldMap.RemoveZombieWorkerToStock(wgo);
        return wgo;
    }

    [Fact]
    public void He_carries_stones_home_over_a_save()
    {
        var station = WorldMap.objs.Find(static wgo => wgo.obj_id == "porter_station" && wgo.GetMyWorldZone()?.id == "quarry")!;
        var store = WorldMap.objs.Find(static wgo => wgo.obj_id == "mf_stones_1" && wgo.GetMyWorldZone()?.id == "quarry")!;
        // Emptied so that the eight stones counted there at the end are the ones he brought.
        foreach (var pile in WorldMap.objs.FindAll(static wgo => wgo.obj_id == "mf_stones_1" && wgo.GetMyWorldZone()?.id == "mf_wood")) pile.data.inventory.Clear();
        var home = Place("mf_stones_1", 0, 0);
        home.Node.Position = new Vector2(10.5f, 10.6f) * SnorvConsts.GRID_SIZE;
        // The pile was moved through its node, so its zone must be worked out anew; the sums below
        // find it by that zone.
        home.RecalculateZoneBelonging();
        store.data.AddItem("stone", 8);
        var all = Stones();
        // An empty answer means that nothing stood in the way.
        Assert.Equal("", WorldMap.SpawnZombieWorkerFromStock(station, Raise().worker!.GetOverheadItem(), out var porter, out var done));
        Assert.True(done);
        Assert.True(Headless.Until(() => station.porter_station!.state == PorterStation.PorterState.GoingToDestination, 5));
        Headless.Seconds(8);
        SaveLeaveAndReturn();
        Assert.Equal(all, Stones());
        // Loading builds the world anew, so the store has to be looked up again.
        store = WorldMap.objs.Find(static wgo => wgo.obj_id == "mf_stones_1" && wgo.GetMyWorldZone()?.id == "quarry")!;
        // Both conditions are needed: while he walks, the quarry may be empty with stones still in
        // his pack.
        Assert.True(Headless.Until(() => store.data.GetTotalCount("stone") == 0 && WorldMap.objs.Where(static wgo => wgo.obj_id == "mf_stones_1" && wgo.GetMyWorldZone()?.id == "mf_wood").Sum(static wgo => wgo.data.GetTotalCount("stone")) == 8, 500));
        Assert.Equal(all, Stones());
        Assert.Empty(Errors);
    }
}
