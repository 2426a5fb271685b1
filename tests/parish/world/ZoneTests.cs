/*
 * Checks which zone an object belongs to, how a zone's quality is reckoned and written, how far
 * totems reach and how goods are shared among a zone's stores. The base constructor gets the
 * definitions first, then MakeZone builds the two zones, and InitZonesSystem runs once both exist.
 * Put makes an object and has it find its zone; after moving one, a test must call
 * RecalculateZoneBelonging itself.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class ZoneTests : WorldFixture
{
    private readonly WorldZone yard;
    private readonly WorldZone garden;

    public ZoneTests() : base("""
        world_zones_data:
          yard: { calc_method: Sum, quality_icon: "(skull)", string_format: "@ {0:0.#} of {$fame:0.0}, %garden" }
          garden: { calc_method: Average }
        items_data:
          wood: { stack_count: 20 }
          body: { item_size: 2, stack_count: 1 }
        objs_data:
          grave: { quality: 3, quality_multiplier: 1 }
          weed: { quality: -1, quality_multiplier: 1, ignore_counting_at_zone: true }
          statue: { totem_radius: 4, totem_params: { hope: 2 } }
          chest: { inventory_size: 2, open_in_multiinventory: true }
          rack: { inventory_size: 9, open_in_multiinventory: true, can_insert_items: [wood], can_insert_items_limit: 10 }
        """)
    {
        // The boxes are centred on their nodes, so the yard covers x from -5 to 5 and the garden
        // from 4 to 20. An object at 4.5 stands in both.
        yard = MakeZone("yard", new(0, 0), new(10, 10));
        garden = MakeZone("garden", new(12, 0), new(16, 10));          // overlaps the yard; the yard comes first
        WorldZone.InitZonesSystem();
    }

    private WorldZone MakeZone(string id, Vector2 at, Vector2 size)
    {
        var node = Node.Create(id, World);
        node.LocalPosition = at;
        var box = node.Add<BoxCollider>();
        (box.Size, box.IsTrigger) = (size, true);
        var zone = node.Add<WorldZone>();
        zone.id = id;
        return zone;
    }

    private WorldGameObject Put(string id, float x, float y = 0)
    {
        var wgo = Make(id, x, y);
        wgo.RecalculateZoneBelonging();
        return wgo;
    }

    [Fact]
    public void An_object_belongs_to_the_first_zone_it_stands_in_and_leaves_when_it_goes()
    {
        var grave = Put("grave", 4.5f);
        Assert.Equal([grave], yard.GetZoneWGOs());
        Assert.Empty(garden.GetZoneWGOs());
        foreach (var (x, in_yard, in_garden) in new[] { (9f, 0, 1), (100f, 0, 0), (0f, 1, 0) })
        {
            grave.Node.LocalPosition = new(x, 0);
            grave.RecalculateZoneBelonging();
            Assert.Equal((in_yard, in_garden), (yard.GetZoneWGOs().Count, garden.GetZoneWGOs().Count));
        }
        Assert.True(yard.IsPlayerInZone());
        Assert.DoesNotContain(Player, yard.GetZoneWGOs());
    }

    [Fact]
    public void Quality_is_a_sum_or_an_average_and_is_written_as_the_pattern_asks()
    {
        Player.SetParam("fame", 2.5f);
        foreach (var x in new[] { 0f, 1, 2 }) Put("grave", x);
        Put("weed", 3);
        Put("grave", 9);
        Put("weed", 10);
        // Three graves of 3 make 9, and the weed's -1 is left out.
        Assert.Equal(9, yard.GetTotalQuality());
        // In the garden the weed adds nothing to the sum but still counts as a member: 3 / 2 =
        // 1.5.
        Assert.Equal(1.5f, garden.GetTotalQuality());
        // The @ becomes the zone's icon, {$fame} the player's parameter and %garden the other
        // zone's quality.
        Assert.Equal("(skull) 9 of 2.5, 1.5", yard.GetQualityString());
    }

    [Fact]
    public void A_totem_reaches_sleeping_neighbours_too_until_it_is_gone()
    {
        var statue = Put("statue", 0);
        var (near, far) = (Put("grave", 1.5f), Put("grave", 4));
        near.Node.SetActive(false);
        WorldZone.RecalculateAllZones();
        Assert.Equal((2, 0), (near.GetParam("hope"), far.GetParam("hope")));

        statue.is_removed = true;
        // The flag alone changes nothing for the neighbours here; the zone is reckoned up again
        // and a frame runs before the grave is asked.
        yard.Recalculate();
        Headless.Frames(1);
        Assert.Equal(0, near.GetParam("hope"));
    }

    [Fact]
    public void Below_a_point_that_is_off_a_zone_does_not_exist_yet()
    {
        var point = Node.Create("later", World).Add<GDPoint>().Node;
        yard.Node.SetParent(point);
        Assert.Same(yard, WorldZone.GetZoneByID("yard"));
        point.SetActive(false);
        // The ordinary lookup treats the zone as absent while the point above it is off, but the
        // lookup for setup still finds it.
        Assert.Null(WorldZone.GetZoneByID("yard", null_is_error: false));
        Assert.Same(yard, WorldZone.GetRegisteredZoneForSetup("yard"));
    }

    [Fact]
    public void Things_go_where_their_kind_lies_and_nothing_is_lost()
    {
        var (empty, begun, rack) = (Put("chest", 0), Put("chest", 1), Put("rack", 2));
        begun.data.AddItem("wood", 15);
        rack.data.AddItem("wood", 4);
        // Of 75 wood the empty chest takes 40, the begun one 25 on top of its 15, and the rack 6
        // on top of its 4. That is 71, so 4 are left. The body stays too, as the chests are full
        // and the rack accepts wood alone.
        yard.PutToAllPossibleInventoriesSmart([new Item("wood", 75), new Item("body", 1)], out var left);
        // Two cells of 20 in each chest, and never more than the rack's 10.
        Assert.Equal((40, 40, 10), (empty.data.GetItemsCount("wood"), begun.data.GetItemsCount("wood"), rack.data.GetItemsCount("wood")));
        Assert.Equal([("wood", 4), ("body", 1)], left.Select(static item => (item.id, item.value)));
    }
}
