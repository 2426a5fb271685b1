/*
 * Sends a porter from the quarry to the yard in a running world without a window, and checks where
 * the goods are after his trips. Raise makes a worker and moves him to the stock; SendPorter puts
 * him at the quarry's station and returns once he is walking with his load. Goods must therefore
 * lie in the quarry before SendPorter is called. The tests then let time pass, or call the
 * station's arrival method themselves, and count stones in the piles, in the world as a whole or
 * among the drops.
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
    /// The worker is created first and moved to the stock second, because
    /// SpawnZombieWorkerFromStock takes him from there. Callers still read his overhead item from
    /// the object returned here.
    /// </summary>
    private static WorldGameObject Raise()
    {
        var wgo = Place("npc_worker", 2, 0);
        MainGame.me.save.workers.CreateNewWorker(wgo, "worker_zombie", new Item("body"));
        WorldMap.RemoveZombieWorkerToStock(wgo);
        return wgo;
    }

    /// <summary>
    /// The id alone would not do, since the yard has piles of the same kind. The first match in the
    /// zone is taken.
    /// </summary>
    private static WorldGameObject Quarry(string obj_id) => WorldMap.objs.Find(wgo => wgo.obj_id == obj_id && wgo.GetMyWorldZone()?.id == "quarry")!;

    private static IEnumerable<WorldGameObject> PilesIn(string zone_id) => WorldMap.objs.Where(wgo => wgo.obj_id == "mf_stones_1" && wgo.GetMyWorldZone()?.id == zone_id);

    /// <summary>
    /// Counts only what lies in piles of this one kind. Stones on a worker's back, on the ground or
    /// in other stores are left out, so a load that is under way lowers this sum while Stones()
    /// keeps it.
    /// </summary>
    private static int StonesIn(string zone_id) => PilesIn(zone_id).Sum(static pile => pile.data.GetTotalCount("stone"));

    /// <summary>
    /// The tile is in grid units, and the piles stand a tenth of a tile apart: three from x = 10.5
    /// come to 10.5, 10.6 and 10.7.
    /// </summary>
    private static void AddPiles(Vector2 tile, int count, string kind = "mf_stones_1")
    {
        for (var i = 0; i < count; i++)
        {
            var pile = Place(kind, 0, 0);
            pile.Node.Position = (tile + new Vector2(i * 0.1f, 0)) * SnorvConsts.GRID_SIZE;
            // The pile was moved by hand after Place, so its zone has to be worked out again.
            // PilesIn and Quarry choose by zone and might otherwise miss it.
            pile.RecalculateZoneBelonging();
        }
    }

    private static WorldGameObject SendPorter()
    {
        var station = Quarry("porter_station");
        Assert.Equal("", WorldMap.SpawnZombieWorkerFromStock(station, Raise().worker!.GetOverheadItem(), out _, out var done));
        Assert.True(done);
        // Being on the way means that he has loaded already, so callers may look at what is left
        // in the quarry at once.
        Assert.True(Headless.Until(() => station.porter_station!.state == PorterStation.PorterState.GoingToDestination, 5));
        return station;
    }

    /// <summary>He takes two at a time; HOLLOWMERE_STONES lets him go on for longer.</summary>
    [Fact]
    public void He_carries_stones_home_over_a_save()
    {
        var stones = Asked.For("HOLLOWMERE_STONES", 8);
        // The yard starts without stones in its piles, so that the count at the end can be
        // compared with exactly what was laid in the quarry. This happens before the total is
        // taken.
        foreach (var pile in PilesIn("mf_wood")) pile.data.inventory.Clear();
        // Room grows with the number of stones, in whole eighths: 8 stones give two more piles in
        // the yard and one in the quarry, 20 give three and two.
        AddPiles(new(10.5f, 10.6f), 1 + (stones / 8));
        AddPiles(Quarry("mf_stones_1").pos / SnorvConsts.GRID_SIZE, stones / 8);
        WorldZone.GetZoneByID("quarry")!.PutToAllPossibleInventoriesSmart([.. Enumerable.Range(0, stones).Select(static _ => new Item("stone", 1))], out var left);
        Assert.Empty(left);
        var all = Stones();
        SendPorter();
        // After eight seconds he should still be on the road, so the save has to keep his load as
        // well. Stones() counts backpacks for that reason.
        Headless.Seconds(8);
        SaveLeaveAndReturn();
        Assert.Equal(all, Stones());
        // Both sums search the world anew at each check, which matters because it has been loaded
        // again. At two stones a trip, 65 seconds a stone allow 130 for each round: 520 for the
        // default of 8.
        Assert.True(Headless.Until(() => StonesIn("quarry") == 0 && StonesIn("mf_wood") == stones, 65 * stones));
        Assert.Equal(all, Stones());
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_finds_no_place_at_home_does_not_keep_the_rest_in_the_quarry()
    {
        // The yard gets a place for ore but no new one for stone, so the two loads meet different
        // luck there.
        AddPiles(new(10.5f, 10.6f), 1, "mf_ore_1_complete");
        var (quarry, yard) = (WorldZone.GetZoneByID("quarry")!, WorldZone.GetZoneByID("mf_wood")!);
        Give("stone", 9);
        SendPorter();
        Give("stone", 9);                                   // others go on while he is away
        Give("ore_metal", 2);
        Assert.True(Headless.Until(() => yard.GetZoneWGOs().Sum(static store => store.data.GetTotalCount("ore_metal")) == 2, 400));
        // More rounds could be made in this time. Were he to fetch stones again, more than the
        // first two would lie on the ground.
        Headless.Seconds(200);
        Assert.Equal(2, Drops.Count(static drop => drop.res.id == "stone"));        // those that he had in vain

        // Single items are handed out, and what finds no room is let go, so a call does not
        // promise that the whole count has arrived.
        void Give(string id, int count) => quarry.PutToAllPossibleInventoriesSmart([.. Enumerable.Range(0, count).Select(_ => new Item(id, 1))], out var _);
    }

    /// <summary>Rocks lie before the yard. That is no trouble to somebody who sets out in it.</summary>
    [Fact]
    public void The_porter_of_the_yard_takes_the_short_way_out()
    {
        // Without the rocks the test would pass and show nothing.
        Assert.Contains(WorldMap.objs, static wgo => wgo.obj_id == "steep_yellow_blockage");
        var station = Place("porter_station", 0, 0);
        var door = WorldMap.GetGDPointByGDTag("mf_wood_d")!.Node.Position;
        station.Node.Position = door;
        // The station has been moved to the door, and must belong to the yard before goods and
        // porter are given to it.
        station.RecalculateZoneBelonging();
        WorldZone.GetZoneByID("mf_wood")!.PutToAllPossibleInventoriesSmart([new Item("stick", 2)], out var left);
        Assert.Empty(left);
        WorldMap.SpawnZombieWorkerFromStock(station, Raise().worker!.GetOverheadItem(), out _, out _);
        Assert.True(Headless.Until(() => station.porter_station!.state == PorterStation.PorterState.GoingToDestination, 5));
        // He is looked at as soon as he sets out. Within two tiles of the door means that he did
        // not begin somewhere behind the rocks.
        Assert.True(Vector2.Distance(station.linked_worker!.pos, door) < 2 * SnorvConsts.GRID_SIZE);
    }

    [Fact]
    public void A_post_and_a_chest_can_be_built_in_the_garden_and_its_wheat_comes_to_the_cellar()
    {
        MainGame.me.save.UnlockTech("tech_second_shift");
        Keeper.SetParam("tut_build_wndw_not_shown", 0);
        Keeper.AddToInventory([new Item("wooden_plank", 10), new Item("rope", 2), new Item("stick", 4)]);
        var porter = Raise().worker!.GetOverheadItem();
        Keeper.TeleportToGDPoint("garden_d");
        Headless.Seconds(1);
        var garden = WorldZone.GetZoneByID("garden")!;
        foreach (var id in (string[])["porter_station", "mf_box_stuff"]) Builder.Put(id);
        // The wheat lies ready before the porter comes, so that only the missing way can keep him
        // from taking it.
        garden.GetZoneWGOs().Single(static wgo => wgo.obj_id == "mf_box_stuff").data.AddItem("wheat", 5);
        WorldMap.SpawnZombieWorkerFromStock(garden.GetZoneWGOs().Single(static wgo => wgo.obj_id == "porter_station"), porter, out _, out _);
        Headless.Seconds(3);
        Assert.Equal(5, garden.GetZoneWGOs().Sum(static store => store.data.GetTotalCount("wheat")));       // there is no way into the cellar of a ruin
        // Nobody sends him again after this. The waiting porter has to notice by himself that the
        // cellar can be reached.
        Keeper.SetParam("halt_owned", 1);
        Assert.True(Headless.Until(static () => WorldMap.GetWorldGameObjectByObjId("tavern_cellar_rack")!.data.GetTotalCount("wheat") == 5, 200));
    }

    [Fact]
    public void What_he_may_no_longer_carry_comes_back()
    {
        Quarry("mf_stones_1").data.AddItem("stone", 2);
        var station = SendPorter();
        Assert.Equal(0, StonesIn("quarry"));
        var window = GUIElements.me.porter_station!;
        window.Open(station);
        Assert.True(MainGame.paused);
        var cell = window.inventory_widget.items.First(static cell => cell.item?.id == "stone");
        // Each press turns the choice round, and the cell shows it by its value: 2 for what stays,
        // 1 for what he may carry. Three presses end with the stone forbidden.
        foreach (var is_left in (bool[])[true, false, true])            // he may change his mind
        {
            cell.OnPressed(true);
            Assert.Equal(is_left ? 2 : 1, cell.item!.value);
        }
        window.OnClosePressed();
        Assert.False(MainGame.paused);
        // His arrival is called directly instead of waiting for the walk. He puts the two stones
        // back and, with nothing else allowed, waits.
        station.porter_station!.OnCameToSource();
        Assert.Equal((2, PorterStation.PorterState.Waiting), (StonesIn("quarry"), station.porter_station.state));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_stands_before_a_porter_relieves_him_once_he_is_back()
    {
        Quarry("mf_stones_1").data.AddItem("stone", 2);
        var station = SendPorter();
        var porter = station.linked_worker!;
        Headless.Seconds(1);
        // He is still on his way, so this must leave him at his post.
        porter.Interact(Keeper, true);
        Assert.True(station.has_linked_worker);
        // With stone forbidden he does not set out again on arrival, and the second attempt finds
        // him waiting.
        station.porter_station!.blacklist.Add("stone");
        porter.components.character.StopMovement();
        station.porter_station.OnCameToSource();
        porter.Interact(Keeper, true);
        Assert.Equal((true, false), (Keeper.components.character.GetOverheadItem()?.is_worker, station.has_linked_worker));
        Assert.Empty(Errors);
    }

    /// <summary>A post that nobody works at is in no state.</summary>
    [Fact]
    public void A_picture_of_what_the_porter_does_needs_a_porter()
    {
        var picture = new SmartDrawerAtom { condition = SmartDrawerAtom.SmartDrawingCondition.PorterStationStateIsNot, int_value = (int)PorterStation.PorterState.GoingToSource };
        // An empty post would pass a plain comparison, as it is not going to its source either.
        // The condition must fail all the same.
        Assert.False(picture.HoldsFor(Quarry("porter_station")));
        Quarry("mf_stones_1").data.AddItem("stone", 2);
        Assert.True(picture.HoldsFor(SendPorter()));
    }

    [Fact]
    public void Who_loses_his_station_puts_everything_down()
    {
        Quarry("mf_stones_1").data.AddItem("stone", 2);
        var all = Stones();
        var station = SendPorter();
        var porter = station.linked_worker!;
        station.components.craft.StartRemovalCraft(GameBalance.me.GetData<ObjectCraftDefinition>("r:porter_station")!);
        // No time has passed since the removal began, so the link is cut at its start and not when
        // the work is done.
        Assert.False(station.has_linked_worker);
        Assert.Equal(all, Stones());
        Assert.Empty(porter.worker!.GetBackpack()!.inventory);
        // He himself lies on the ground too, once, and is known by his own id.
        Assert.Single(Drops, drop => drop.res.worker_unique_id == porter.worker_unique_id);
        Assert.Empty(Errors);
    }
}
