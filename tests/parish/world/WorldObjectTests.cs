/*
 * Checks how a world object behaves: what it drops, what it turns into, which events wait for it,
 * what fits into it and which way its user looks. Each test spawns objects from the fixture's
 * definitions, calls them directly and compares their state. DroppedWood reads the shared drop
 * list, and Pass drives the update calls by hand for the allocation test.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class WorldObjectTests : ObjectsFixture
{
    /// <summary>
    /// Adds up the value of each drop without looking at its id, so it means wood only while a test
    /// drops nothing else.
    /// </summary>
    private static int DroppedWood => DropsList.me.drops.Sum(static drop => drop.res.value);

    [Fact]
    public void A_felled_tree_leaves_its_wood_and_a_stump_in_its_place()
    {
        var tree = Spawn("tree", 96, 192);
        var (number, place) = (tree.unique_id, tree.pos);
        // The tree's variations are numbered 1, 2 and 4, so index 2 is number 4, and the stump
        // must keep that number.
        tree.SetVariationByIndex(2);
        tree.DoPreZeroHPActivity();
        Assert.Equal(("stump", number, place, 4, 3), (tree.obj_id, tree.unique_id, tree.pos, tree.variation, tree.GetParamInt("stage")));
        Assert.Equal(2, DroppedWood);
        Assert.Same(tree, WorldMap.GetWorldGameObjectByObjId("stump"));
        Assert.Single(tree.Node.GetAllBelow<WorldObjectPart>(inactiveToo: true));

        tree.DoPreZeroHPActivity();                 // nothing comes after a stump
        Headless.Frames(1);
        // The variable is not reassigned, so it is the class's own == that reports a destroyed
        // object as null. Assert.Null looks at the reference and would not see it.
        Assert.True(tree == null);
        Assert.Equal(3, DroppedWood);
        Assert.Null(WorldMap.GetWorldGameObjectByObjId("stump", ignore_not_found_error: true));
        Assert.Empty(Messages);
    }

    [Fact]
    public void Many_small_coins_pay_for_what_they_add_up_to()
    {
        var buyer = Spawn("chest");
        // A gap of 0.00001 is forgiven as rounding, while the 0.01 asked for in the second check
        // is not.
        buyer.SetParam("money", 19.99999f);
        Assert.True(buyer.IsEnough(SmartRes.Parse("money 20")));
        Assert.False(buyer.IsEnough(SmartRes.Parse("money 20.01")));
    }

    [Fact]
    public void A_broken_chest_drops_its_contents_once()
    {
        var chest = Spawn("chest");
        chest.AddToInventory("wood", 7);
        // Both calls end the chest's life, and the second must not drop the contents again: 7
        // wood, not 14.
        chest.DoPreZeroHPActivity();
        chest.DestroyMe();
        Assert.Equal(7, DroppedWood);
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(0, true)]           // whoever sleeps is woken for it
    public void A_waiting_event_comes_once_and_leaves_the_queue(float delay, bool asleep)
    {
        var tree = Spawn("tree");
        tree.Node.SetActive(!asleep);
        tree.FireEvent("grow", delay);
        Assert.True(tree.ContainsSerializedEvent("grow") && tree.chunk.active_now_because_of_events);
        tree.Node.SetActive(true);
        // The step goes 0.2 past the delay, so the event is surely due: 2.2 for a delay of 2, and
        // 0.2 for none.
        tree.UpdateDelayedEvents(delay + 0.2f);
        Assert.False(tree.ContainsSerializedEvent("grow") || tree.chunk.active_now_because_of_events);
    }

    [Fact]
    public void An_event_that_falls_due_on_a_sleeper_waits_for_the_next_frame()
    {
        var tree = Spawn("tree");
        tree.FireEvent("grow", 1);
        tree.Node.SetActive(false);
        tree.UpdateDelayedEvents(5);                // once went round for ever
        Assert.True(tree.ContainsSerializedEvent("grow"));
    }

    [Fact]
    public void Looks_turn_round_and_round()
    {
        var tree = Spawn("tree");
        var seen = new List<int> { tree.variation };
        // The Add stands in the loop's last part and so runs after each turn. From 1 the looks go
        // 2, 4 and round to 1, then backwards round to 4 and on to 2, which leaves the middle node
        // shown.
        for (var i = 0; i < 3; i++, seen.Add(tree.variation)) tree.NextVariationRadiobutton();
        for (var i = 0; i < 2; i++, seen.Add(tree.variation)) tree.PrevVariationRadiobutton();
        Assert.Equal([1, 2, 4, 1, 4, 2], seen);
        Assert.Equal([false, true, false], tree.GetWOP()!.variations.Select(node => node.ActiveSelf));
    }

    [Fact]
    public void A_trough_takes_water_up_to_its_limit_also_from_buckets()
    {
        var trough = Spawn("trough");
        var stack = new List<Item> { new("water", 14), new("wood", 1) };
        // The trough holds 10 water, so 4 of the 14 come back, and the wood is refused whole.
        trough.TryPutToInventory(stack, out var left);
        Assert.Equal((10, 4, 1), (trough.data.GetTotalCount("water"), left[0].value, left[1].value));
        Assert.False(trough.CanInsertItem(new("water", 1)) || trough.CanInsertItem(new("bucket", 1)));

        trough.data.RemoveItem("water", 5);
        // A bucket is poured out, not stored: 5 water and its 4 make 9. Another would make 13,
        // above the limit of 10, so it is refused.
        Assert.True(trough.CanInsertItem(new("bucket", 1)) && trough.AddToInventory("bucket", 1));
        Assert.Equal((9, 0), (trough.data.GetTotalCount("water"), trough.data.GetTotalCount("bucket")));
        Assert.False(trough.CanInsertItem(new("bucket", 1)));
    }

    [Fact]
    public void A_house_that_becomes_a_villager_gets_a_body_and_loses_it_again()
    {
        var wgo = Spawn("chest");
        Assert.Null(wgo.components.kick.body);
        wgo.SetObject("villager");
        Assert.Equal(60, wgo.components.kick.body!.Mass);
        Assert.Equal((ComponentsManager.CHAR_LAYER, true, false), (wgo.Node.Layer, wgo.components.character.enabled, wgo.components.craft.enabled));
        wgo.SetObject("chest");
        Headless.Frames(1);
        Assert.Null(wgo.components.kick.body);
    }

    [Fact]
    public void Work_empties_the_far_stores_before_the_pockets()
    {
        foreach (var bag in new[] { "bag_a", "bag_b" }) Player.data.inventory.Add(new Item(bag) { inventory = [new Item("wood")] });
        var all = Spawn("chest").GetMultiInventory(include_toolbelt: true).all;
        // The bag added last is emptied first. The player's inventory is recognised by reference
        // and given a fixed name for the comparison.
        Assert.Equal(["chest", "bag_b", "bag_a", "player", "empty"], all.Select(inventory => inventory.data == Player.data ? "player" : inventory.data.id));
    }

    [Theory]
    [InlineData("x", 0, 4, 1, 5)]
    [InlineData("quality_k", 1, 2, 1.5f, 3)]
    public void Totems_add_to_amounts_and_multiply_factors(string name, float usual, float own, float totem, float expected)
    {
        var tree = Spawn("tree");
        tree.data.SetParam(name, own);
        tree.totem_effect.Set(name, totem);
        // The plain parameter is a sum, 4 + 1 = 5, and the factor a product, 2 * 1.5 = 3. The
        // usual value has no part in either, since the object has its own.
        Assert.Equal(expected, tree.GetParam(name, usual));
    }

    [Theory]
    [InlineData(0, 1, 1, Direction.Down)]
    [InlineData(-1, 0.2f, 1, Direction.Right)]
    [InlineData(-1, 0.2f, -1, Direction.Left)]       // mirrored, it stands on the other side
    public void Whoever_works_at_an_object_looks_at_it(float x, float y, float mirror, Direction expected)
    {
        var tree = Spawn("tree");
        var place = Node.Create("dock", tree.GetWOP()!.Node);
        place.LocalPosition = new(x, y);
        var dock = place.Add<DockPoint>();
        dock.StartDocks(tree);
        // The mirror is set after StartDocks, so the direction has to come from where the dock
        // stands now. At (-1, 0.2) the sideways distance is the larger one and decides: right, or
        // left once mirrored.
        tree.Node.LocalScale = new(mirror, 1);
        Assert.Equal(expected, dock.GetActionDir());
    }

    [Fact]
    public void Standing_objects_make_no_garbage()
    {
        for (var i = 0; i < 300; i++) Spawn(i % 2 == 0 ? "tree" : "villager", i * 96);
        Headless.Seconds(1);
        // This first round takes up what is allocated once, so that the measured second round must
        // come to exactly 0 bytes on this thread.
        Pass();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Pass();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static void Pass()
    {
        for (var frame = 0; frame < 60; frame++)
        {
            foreach (var wgo in CustomUpdateManager.wgos)
            {
                wgo.CustomUpdate();
                wgo.CustomFixedUpdate();
                wgo.CustomLateUpdate();
            }
        }
    }
}
