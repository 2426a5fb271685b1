/*
 * Checks Item both as a single thing and as a container against a small balance text: stacking,
 * bags, removal, slots, copying, the text form, rotting, use and display. xUnit makes a new
 * instance for each test case, so the constructor and Dispose bracket every case with a new
 * balance and player. Most container tests build a box with Container or BagWith, change it, and
 * compare it through Show, which prints the contents in place order. MainGame.me is static state
 * shared with the code under test, which is how effects such as energy and cooldowns reach the
 * player made here.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class ItemTests : IDisposable
{
    /// <summary>
    /// Expected values further down are computed from these numbers: a nail stack ends at 10 and a
    /// bag has 2 x 2 = 4 places. After changing an entry, recompute the tests that use its id. Beer
    /// has entries for beer:1 and beer:2 but none of its own, which makes the plain id a group of
    /// qualities.
    /// </summary>
    private readonly Balance balance = new("""
        items_data:
          wood: { stack_count: 20, can_be_inserted_in_bag: [Universal], quality: 0.5, product_weight: 5 }
          nail: { stack_count: 10, can_be_inserted_in_bag: [Universal] }
          log: { stack_count: 1, item_size: 2 }
          axe: { type: Axe, stack_count: 1, can_be_inserted_in_bag: [Universal] }
          bag: { type: Bag, stack_count: 1, bag_type: Universal, bag_size_x: 2, bag_size_y: 2 }
          large_bag: { type: Bag, stack_count: 1, bag_type: Universal, bag_size_x: 4, bag_size_y: 3 }
          berries: { stack_count: 5, has_durability: true, durability_decrease: 0.01, dur_0_change: compost }
          compost: { stack_count: 5 }
          jar: { stack_count: 1, has_durability: true, durability_decrease: 0.01, is_update_children_durability: true, durability_modificator_for_children: 0.5 }
          stone: { type: GraveStone, stack_count: 1, quality: 1 }
          corpse: { type: Body, stack_count: 1, has_durability: true }
          heart: { stack_count: 1, q_plus: 3, q_minus: 1, quality_multiplyer: 2, durability_modificator: 1 }
          rat: { type: Rat, stack_count: 1, rat_speed: 2, rat_obedience: 3 }
          cheese: { type: RatBuff, stack_count: 1, rat_speed_add: 1, rat_speed_multiply: 1.5, rat_obedience_multiply: 1 }
          bread: { stack_count: 5, can_be_used: true, cooldown: "10", params_on_use: { energy: 15 }, drop_on_use: [nail 2], on_use_expressions: ["$energy += 5", "$fed = 1"] }
          plank: { stack_count: 20 }
          "beer:1": { stack_count: 5, can_be_used: true, params_on_use: { energy: 2 }, on_use_expressions: ['AddBuff("tipsy")'] }
          "beer:2": { stack_count: 5, can_be_used: true, params_on_use: { energy: 2 }, on_use_expressions: ["$energy += 2"] }
        buffs_data:
          tipsy: {}
        craft_data:
          brew: { output: [beer 2] }
          "fix:axe": { craft_type: Fixing, needs: [plank 3], output: [axe] }
        world_zones_data:
          cellar: { zone_params: { dur_k_berries: 2 } }
        """);

    private readonly WorldGameObject player = Node.Create("player").Add<WorldGameObject>();

    public ItemTests()
    {
        // Field initializers have run by now, in their written order, so the definitions exist
        // before the player and both exist before the static game points at them.
        MainGame.me = new MainGame { player = player };
        player.is_player = true;
        player.data.inventory_size = 10;
    }

    public void Dispose()
    {
        // The node goes while the game and the definitions still stand. Clearing the static
        // reference afterwards keeps a later test from reaching a destroyed player.
        player.Node.DestroyNow();
        MainGame.me = null!;
        balance.Dispose();
    }

    /// <summary>
    /// Writes the list directly instead of calling AddItem, so nothing is merged or checked against
    /// size. That lets a test begin with states such as two part-filled stacks of one id.
    /// </summary>
    private static Item Container(int size, params (string id, int count)[] contents) => new("box", 1)
    {
        inventory_size = size,
        inventory = [.. contents.Select(entry => new Item(entry.id, entry.count))],
    };

    /// <summary>
    /// Recurses into items that hold something and prints them without their count: a bag with five
    /// nails reads bag(nail:5), while an empty one reads bag:1.
    /// </summary>
    private static string Show(Item container) => string.Join(' ', container.inventory.Select(item => item.inventory.Count > 0 ? $"{item.id}({Show(item)})" : $"{item.id}:{item.value}"));

    /// <summary>
    /// Puts the stack into the bag's own list, past the checks on bag type and places.
    /// </summary>
    private static Item BagWith(string id, int count, string bag = "bag")
    {
        var filled = new Item(bag);
        filled.inventory.Add(new Item(id, count));
        return filled;
    }

    [Fact]
    public void Stacks_fill_up_before_new_ones_begin()
    {
        // With 10 to a stack, 14 nails become 10 and 4. The next 9 put 6 into the second stack and
        // the last 3 into a new one.
        var box = Container(5);
        Assert.True(box.AddItem("nail", 14));
        Assert.True(box.AddItem("nail", 9));
        Assert.Equal("nail:10 nail:10 nail:3", Show(box));

        // An overfull stack is levelled by the next addition: 15 is cut to 10, and the 5 surplus
        // units travel with the new one to the last stack, 3 + 6 = 9.
        box.inventory[0].value = 15;
        Assert.True(box.AddItem("nail", 1));
        Assert.Equal("nail:10 nail:10 nail:9", Show(box));
    }

    [Fact]
    public void What_does_not_fit_changes_nothing()
    {
        // Both places are taken and the second stack has room for 2, so 3 nails are refused
        // without putting in the 2 that would fit. An id without a definition is refused as well.
        var box = Container(2, ("nail", 10), ("nail", 8));
        Assert.False(box.AddItem("nail", 3));
        Assert.False(box.AddItem("unknown", 1));
        Assert.Equal("nail:10 nail:8", Show(box));

        // The sole place is taken by the bag, so the nails can go nowhere but inside it. Whether
        // they fit thus depends on bags_allowed alone.
        var bags_only = Container(1);
        bags_only.inventory.Add(new Item("bag"));
        Assert.False(bags_only.AddItem(new Item("nail", 5), bags_allowed: false));
        Assert.True(bags_only.AddItem(new Item("nail", 5)));
    }

    [Fact]
    public void Bags_that_hold_the_id_come_before_free_places()
    {
        // The bag already holds nails, so it takes the 7 although four places outside are free: 5
        // top up its stack and 2 start another within it.
        var box = Container(5);
        box.inventory.Add(BagWith("nail", 5));
        box.AddItem("nail", 7);
        Assert.Equal("bag(nail:10 nail:2)", Show(box));

        var tools = Container(3);
        var bag = BagWith("axe", 1);
        // Two single nails, added to the list unmerged, leave one of the bag's four places free.
        // Of the two axes, one takes it and the other lands outside; the third axe finds the bag
        // full and goes outside too.
        bag.inventory.AddRange([new Item("nail"), new Item("nail")]);
        tools.inventory.Add(bag);
        tools.AddItem("axe", 2);
        Assert.Equal("bag(axe:1 nail:1 nail:1 axe:1) axe:1", Show(tools));
        tools.AddItem("axe", 1);
        Assert.Equal("bag(axe:1 nail:1 nail:1 axe:1) axe:1 axe:1", Show(tools));
    }

    [Fact]
    public void A_list_fits_only_with_all_its_units()
    {
        // The box has room for 2 more nails and one free place, which holds 20 wood at most. The
        // 21st unit of wood would need a third place, as would the second of two axes, since an
        // axe stack is 1.
        var box = Container(2, ("nail", 8));
        Assert.True(box.CanAddItems([new("nail", 2), new("wood", 20)], false));
        Assert.False(box.CanAddItems([new("nail", 2), new("wood", 21)], false));
        Assert.False(box.CanAddItems([new("axe", 2)], false));

        // The check reorders the caller's list even when it refuses: the log, with item_size 2,
        // moves to the front. Code that relies on the order of its list must keep a copy.
        List<Item> items = [new("nail"), new("log"), new("wood")];
        Assert.False(box.CanAddItems(items, true));
        Assert.Equal("log", items[0].id);
    }

    [Fact]
    public void Removal_takes_from_the_end()
    {
        var box = Container(5, ("nail", 10), ("nail", 7));
        // The last stack gives first, 7 - 5 = 2. The next 6 take those 2 and then 4 from the first
        // stack, which is why the removed list reads 2, 4 and the emptied stack is gone.
        box.RemoveItem("nail", 5);
        Assert.Equal("nail:10 nail:2", Show(box));
        var removed = new List<Item>();
        box.RemoveItemNoCheck(new Item("nail", 6), 0, "", removed);
        Assert.Equal("nail:6", Show(box));
        Assert.Equal([2, 4], removed.Select(item => item.value));
        // Six nails are left, so 7 are refused and a negative count is refused too. The variant
        // that returns the rest takes what is there and reports 7 - 6 = 1; its count of 0 stands
        // for the item's own value.
        Assert.False(box.RemoveItem("nail", 7));
        Assert.False(box.RemoveItem(new Item("nail"), -5));
        Assert.Equal(1, box.RemoveItemOrReturnLeftCount(new Item("nail", 7), 0));

        var axes = Container(3, ("axe", 1), ("axe", 1), ("axe", 1));
        // Given an item from the list, removal takes that very object and not the last axe with
        // the same id.
        var second = axes.inventory[1];
        axes.RemoveItem(second);
        Assert.DoesNotContain(second, axes.inventory);

        var preferred = Container(5, ("nail", 5));
        preferred.inventory.Add(BagWith("nail", 5));
        // The third argument names the bag to take from first, so the loose stack stays at 5 and
        // the bag drops to 2.
        preferred.RemoveItem("nail", 3, preferred.inventory[1]);
        Assert.Equal("nail:5 bag(nail:2)", Show(preferred));
    }

    [Fact]
    public void Counts_and_finds_in_bags_too()
    {
        var box = Container(5, ("wood", 3));
        // The bag goes in front, so its 4 worn units are both the first found and those with the
        // lowest durability, while the loose 3 are the last found. GetItemsCount differs from
        // GetTotalCount in that it leaves out the bag itself.
        box.inventory.Insert(0, BagWith("wood", 4));
        box.inventory[0].inventory[0].durability = 0.5f;
        Assert.Equal((7, 3, 7), (box.GetTotalCount("wood"), box.GetTotalCount("wood", false), box.GetItemsCount("wood")));
        Assert.Equal((1, 0), (box.GetTotalCount("bag"), box.GetItemsCount("bag")));
        Assert.Equal(4, box.GetItemWithID("wood")!.value);
        Assert.Equal(3, box.GetItemWithID("wood", Item.ItemFindLogics.LastFound)!.value);
        Assert.Equal(4, box.GetItemWithID("wood", Item.ItemFindLogics.WithLowestDurability)!.value);
        // Needs with the same id are added up: 4 + 4 = 8 is more than the 7 present, though either
        // need alone could be met.
        Assert.False(box.IsEnoughItems([new("wood", 4), new("wood", 4)]));

        // The state of a world object named like an item is no such item.
        var tree = new Item("wood", -1) { inventory = [new("wood", 2)] };
        Assert.Equal(2, tree.GetTotalCount("wood"));
    }

    [Fact]
    public void Counting_finding_and_ageing_leave_no_garbage()
    {
        var box = Container(9, ("wood", 3), ("berries", 5), ("axe", 1));
        box.inventory.Add(BagWith("wood", 4));
        var store = new MultiInventory(new Inventory(box), new Inventory(Container(3, ("wood", 1))));
        var need = new Item("wood", 2);
        player.SetParam("_cooldown_bread", 5);
        var bread = new Item("bread");
        // The first call lets one-time work, such as filling caches, allocate before the
        // measurement. After that a hundred rounds must not allocate a byte on this thread, so a
        // lambda that captures, a LINQ call or a boxed value in these methods fails the test.
        Look();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) Look();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        void Look()
        {
            _ = box.GetTotalCount("wood") + box.GetItemsCount("wood") + box.CanAddCount("wood", true, true) + store.GetTotalCount("wood");
            _ = box.IsEnoughItems(need) && store.IsEnoughItem(need) && box.CanAddItem(need, true, true);
            _ = box.GetItemWithID("axe", Item.ItemFindLogics.WithLowestDurability) ?? box.GetItemOfType(ItemDefinition.ItemType.Bag);
            // The berries lose 0.01 x 0.01 a round, about 0.01 over the 101 rounds, so they stay
            // far from turning into compost during the measurement.
            foreach (var item in box.inventory) item.UpdateDurability(0.01f);
            _ = bread.GetGrayedCooldownPercent();
        }
    }

    [Fact]
    public void Slots_keep_their_places()
    {
        var rack = Container(4);
        var axe = new Item("axe");
        // Setting place 2 fills places 0 and 1 with empty items. They must be separate objects, or
        // a change to one place would show in the other.
        Assert.True(rack.AddItemByIndex(axe, 2));
        Assert.Same(axe, rack.GetItemByIndex(2));
        Assert.NotSame(rack.GetItemByIndex(0), rack.GetItemByIndex(1));
        Assert.True(rack.AddItemByIndex(new Item("nail", 6), 0));
        // The second addition would make 11 nails in a stack of 10. The others fail because
        // another id holds the place and because the places of a rack of 4 end at index 3.
        Assert.False(rack.AddItemByIndex(new Item("nail", 5), 0));
        Assert.False(rack.AddItemByIndex(new Item("wood", 5), 0));
        Assert.False(rack.AddItemByIndex(new Item("wood", 5), 4));
        Assert.Equal("nail:6 empty:-1 axe:1", Show(rack));
        // Removal leaves an empty item behind instead of shortening the list, so the axe keeps
        // index 2. An index below zero gives null.
        Assert.True(rack.RemoveItemByIndex(0));
        Assert.True(rack.GetItemByIndex(0)!.IsEmpty());
        Assert.Null(rack.GetItemByIndex(-1));
    }

    [Fact]
    public void Tools_come_first_and_larger_stacks_before_smaller()
    {
        var box = Container(9, ("nail", 2), ("nail", 5), ("unknown", 9), ("wood", 1), ("axe", 1));
        box.Sort();
        // Wood, with its product_weight of 5, moves from fourth to first. Stacks of one id stand
        // larger first, 5 before 2, the axe follows the nails, and an id without a definition goes
        // last whatever its count.
        Assert.Equal("wood:1 nail:5 nail:2 axe:1 unknown:9", Show(box));
    }

    [Fact]
    public void A_copy_is_deep_and_leaves_the_belt_behind()
    {
        var bag = BagWith("nail", 5);
        (bag.hp, bag.drop_zone_id) = (3.7f, "cellar");
        bag.SetParam("zero", 0);
        bag.secondary_inventory.Add(new Item("axe"));
        var copy = new Item(bag);
        copy.inventory[0].value = 1;
        Assert.Equal(5, bag.inventory[0].value);
        // What a copy does not carry over exactly: hp loses its fraction, 3.7 to 3, a parameter of
        // 0 is dropped, and the drop zone and the secondary inventory start empty.
        Assert.Equal((3, false, "", 0), (copy.hp, copy.HasParam("zero"), copy.drop_zone_id, copy.secondary_inventory.Count));
        Assert.Equal(4, copy.inventory_size);
        // The size follows the new definition at once, 4 x 3 = 12 instead of 2 x 2 = 4.
        copy.SetItemID("large_bag");
        Assert.Equal(12, copy.inventory_size);
    }

    [Fact]
    public void The_text_form_nests_texts_in_texts()
    {
        var box = new Item("box", 1) { inventory_size = 5, inventory = [new("nail", 2)] };
        // Field names, their order and the spelling _simpified_float belong to the stored form,
        // since the test compares the whole text.
        var expression = """{"_expression":"","_simplified":false,"_simpified_float":0.0,"default_value":0.0}""";
        var nail = Text("nail", 2, "", "", 1, "");
        // Contents are escaped twice: the nail's text is a string within a list, and the list's
        // text is a string within the box. A quote in the nail therefore carries three
        // backslashes, one at the list's own level carries one. The size is kept as an ordinary
        // parameter.
        Assert.Equal(Text("box", 1, "\"inventory_size\"", "5.0", 0, $"""[\"{nail.Replace("\\", "\\\\").Replace("\"", "\\\\\\\"")}\"]"""), box.ToJSON());

        string Text(string id, int value, string names, string values, int depth, string data) =>
            $$"""{"id":"{{id}}","value":{{value}},"min_value":{{expression}},"max_value":{{expression}},"linked_id":-1,"self_chance":{{expression}},"common_chance":{{expression}},"chance_group":-1,"is_unique":false,"multiquality_items":[],"equipped_as":0,"drop_zone_id":"","worker_unique_id":-1,"_params":{"_res_type":[{{names}}],"_res_v":[{{values}}],"_hp":0.0,"_progress":0.0,"_money":0.0,"_durability":1.0},"_serialize_depth":{{depth}},"_serialized_data":"{{data}}","sub_name":""}""";
    }

    [Fact]
    public void The_text_form_keeps_four_levels()
    {
        var item = new Item("nail");
        // Wraps the nail in six boxes valued 0 to 5 from the inside out. Reading down four levels
        // from box 5 arrives at box 1, whose contents, box 0 and the nail, were not written.
        for (var depth = 0; depth < 6; depth++) item = new Item("box", depth) { inventory = [item], sub_name = "Gräf \"x\"" };
        var read = Item.FromJSON(item.ToJSON());
        Assert.Equal("Gräf \"x\"", read.sub_name);
        for (var depth = 0; depth < 4; depth++) read = Assert.Single(read.inventory);
        Assert.Empty(read.inventory);
        Assert.Equal(1, read.value);
        // Empty text, a bare number and fields of the wrong type all give an empty item instead of
        // an exception.
        Assert.All(["", "7", "{\"id\":3,\"_serialized_data\":\"[1]\",\"_params\":[]}"], text => Assert.True(Item.FromJSON(text).IsEmpty()));
    }

    [Fact]
    public void Bodies_and_graves_have_their_quality()
    {
        var corpse = new Item("corpse") { durability = 0.5f, inventory = [new("heart")] };
        corpse.SetParam("min_quality", 2);
        corpse.SetParam("max_quality", 6);
        // Quality runs from min_quality to max_quality with durability: 2 + 0.5 x (6 - 2) = 4.
        Assert.Equal(4, corpse.GetItemQuality());
        corpse.GetBodySkulls(out var red, out var white, out var shown);
        Assert.Equal((1, 3, 1), (red, white, shown));
        Assert.Equal("+(rskull), +(skull)(skull)(skull)", corpse.inventory[0].GetItemBodyModificators());
        // The quality is rounded to one decimal, halves to the even digit: 0.25 gives 0.2 and 0.75
        // gives 0.8.
        Assert.Equal([0.2f, 0.8f], new[] { 0.25f, 0.75f }.Select(durability => new Item("stone") { durability = durability }.GetItemQuality()));
        Assert.Equal(5, Container(5, ("wood", 10)).GetInventoryQuality());
        Assert.Equal(4, Container(5, ("heart", 1), ("heart", 1), ("wood", 1)).GetInventoryQualityMultiplier());

        // A minimum above the maximum gives 0 and a message instead of a value between the two.
        corpse.SetParam("min_quality", 7);
        Assert.Equal(0, corpse.GetItemQuality());
        Assert.Equal("Something wrong with body qualities: [corpse] = {7; 6}", balance.Messages[^1]);
    }

    [Fact]
    public void Things_rot_faster_or_slower_by_their_place()
    {
        var berries = new Item("berries", 5);
        // Ten units of time at 0.01 cost 0.1. In the cellar dur_k_berries doubles the loss, 0.9 -
        // 0.2 = 0.7. At zero the same object takes the new id, keeps its 5 units and is whole
        // again.
        berries.UpdateDurability(10);
        Assert.Equal(0.9f, berries.durability, 5);
        berries.drop_zone_id = "cellar";
        berries.UpdateDurability(10);
        Assert.Equal(0.7f, berries.durability, 5);
        berries.UpdateDurability(1000);
        Assert.Equal(("compost", 5, 1f), (berries.id, berries.value, berries.durability));

        var jar = new Item("jar") { inventory = [new("berries")] };
        // Ageing the jar ages its contents at half speed: 10 x 0.01 x 0.5 = 0.05.
        jar.UpdateDurability(10);
        Assert.Equal(0.95f, jar.inventory[0].durability, 5);
    }

    [Fact]
    public void What_has_rotted_needs_no_place_of_its_own()
    {
        var pockets = Container(5, ("compost", 2), ("berries", 2), ("wood", 3), ("berries", 5));
        // The first 2 rotted berries join the compost and free their place, 2 + 2 = 4. Of the next
        // 5, one fills that stack and the other 4 keep the place they had.
        pockets.AgeContents(1000, 1);
        Assert.Equal("compost:5 wood:3 compost:4", Show(pockets));
    }

    [Fact]
    public void Bread_feeds_once_in_a_while()
    {
        player.energy = 40;
        var bread = new Item("bread", 3);
        var effects = bread.UseItem();
        // Energy comes from two sources, 15 from params_on_use and 5 from the expression, so 40
        // becomes 60. The returned effects hold the sum of 20.
        Assert.Equal((60, 1, 2), (player.energy, player.GetParam("fed"), DropsList.me.drops.Sum(drop => drop.res.value)));
        Assert.Equal(20, effects.Get("energy"));
        // The first use started the cooldown, so this one returns no effects and leaves the energy
        // alone.
        Assert.True(bread.UseItem().IsEmpty());
        Assert.Equal(60, player.energy);

        // The time left is a parameter of the player, named after the item's id. 2.5 of 10 gives
        // 25 percent, and 10.5 is capped at 100.
        player.SetParam("_cooldown_bread", 2.5f);
        Assert.Equal(25, bread.GetGrayedCooldownPercent());
        player.SetParam("_cooldown_bread", 10.5f);
        Assert.Equal(100, bread.GetGrayedCooldownPercent());
    }

    [Fact]
    public void Rats_run_by_what_they_ate()
    {
        var rat = new Item("rat") { inventory = [new("cheese")] };
        rat.CalcRatParams();
        // The addition comes before the factor: (2 + 1) x 1.5 = 4.5. In the description the rat's
        // own value follows in brackets.
        Assert.Equal((4.5f, 3), (rat.GetParam(Item.RAT_SPEED), rat.GetParam(Item.RAT_OBEDIENCE)));
        Assert.Equal("Speed: 4.5 (2) (speed)\nObedience: 3 (3) (obedience)", rat.GetRatDescription(true));
    }

    [Theory]
    [InlineData(0.25f, 3)]
    [InlineData(1, 0)]
    public void Repair_costs_by_the_damage(float durability, int planks)
    {
        // Three planks times the missing 0.75 is 2.25, and a whole 3 are asked. An undamaged axe
        // still finds its craft, at a price of nothing.
        Assert.NotNull(new Item("axe") { durability = durability }.GetFixCraftAndPrice(out var price));
        Assert.Equal(planks, price.GetTotalCount("plank"));
    }

    /// <summary>
    /// One unit of money is a silver coin: 100 make a gold one, and a hundredth is bronze. Parts of
    /// zero are left out, the minus is written once in front, and a sum of zero is printed because
    /// print_zero asks for it.
    /// </summary>
    [Theory]
    [InlineData(1234.56f, "(gld)12 (slv)34 (brz)56")]
    [InlineData(-2.5f, "-(slv)2 (brz)50")]
    [InlineData(100, "(gld)1")]
    [InlineData(0, "(brz)0")]
    public void Money_is_shown_in_coins(float money, string text) => Assert.Equal(text, Trading.FormatMoney(money, print_zero: true));

    [Fact]
    public void A_group_describes_all_its_qualities()
    {
        var beer = GameBalance.me.GetData<CraftDefinition>("brew")!.output[0];
        Assert.Equal(["beer:1", "beer:2"], beer.multiquality_items);
        // Effects are merged across the qualities: beer:1 gives 2 energy, beer:2 gives 2 + 2 = 4,
        // shown as a range. The buff is listed though one quality alone brings it.
        Assert.Equal("item_effect_on_use [c][3897FF]+(en)2 .. +(en)4[-][/c], [c][C16000]tipsy[-][/c]", beer.GetMultiqualityItemDescription());
        Assert.Equal("Not found multiquality items for group \"wine\"", new Item("wine").InitMultiqualityItems());
        Assert.Equal("i_beer:1", new Item("beer").GetIcon());
    }

    [Fact]
    public void Counts_stand_behind_names()
    {
        // The value of a money item counts bronze, so 250 is 2 silver and 50 bronze. Faith shows
        // its count even at 1, where the axe shows none, and percentages stop at 100.
        Assert.Equal("(slv)2 (brz)50", new Item("money", 250).GetItemName());
        Assert.Equal(["axe", "axe (x3)", "faith (x1)"], new[] { new Item("axe"), new Item("axe", 3), new Item("faith") }.Select(item => item.GetItemName()));
        Assert.Equal(["100%", "12%"], new[] { 1.2f, 0.125f }.Select(Item.FloatNumberToPercentString));
    }
}
