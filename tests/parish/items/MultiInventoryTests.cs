/*
 * Checks MultiInventory, which treats several inventories as one store: removal order, quality
 * groups, all-or-nothing lists, lookups and moves between stores. Tests wrap boxes from With into
 * a store, act on it, and read the boxes back by count or through their data. The order of the
 * inventories matters throughout, as it decides which box gives, receives or is found first.
 */
using static Hollowmere.MultiInventory.DestinationType;

namespace Hollowmere.Tests;

public sealed class MultiInventoryTests : IDisposable
{
    private readonly Balance balance = new("""
        items_data:
          wood: { stack_count: 20 }
          berries: { stack_count: 10, has_durability: true }
          axe: { type: Axe, stack_count: 1 }
          bag: { type: Bag, stack_count: 1, bag_type: Universal, bag_size_x: 2, bag_size_y: 2 }
          "gem:a": { stack_count: 9 }
          "gem:b": { stack_count: 9 }
          "gem:c": { stack_count: 9 }
        """);

    public void Dispose() => balance.Dispose();

    /// <summary>
    /// Fills the list directly, with nine places and no merging, so two stacks of one id can stand
    /// side by side.
    /// </summary>
    private static Inventory With(params (string id, int count)[] contents) =>
        new(new Item("box", 1) { inventory_size = 9, inventory = [.. contents.Select(entry => new Item(entry.id, entry.count))] });

    /// <summary>
    /// One count per inventory in store order, which shows where units lie and not just how many
    /// there are.
    /// </summary>
    private static int[] Counts(MultiInventory store, string id) => [.. store.all.Select(inventory => inventory.data.GetTotalCount(id))];

    [Theory]
    [InlineData(AllFromLast, 1, 0)]
    [InlineData(AllFromFirst, 0, 1)]
    public void Removal_walks_in_its_order(MultiInventory.DestinationType destination, int first, int last)
    {
        var store = new MultiInventory(With(("wood", 2)), With(("wood", 4)));
        // Five of six units are asked. From the last box come 4 and then 1 of the first; from the
        // first box come 2 and then 3 of the last.
        Assert.True(store.RemoveItem("wood", 5, destination));
        Assert.Equal([first, last], Counts(store, "wood"));
        // One unit is left and the removal still fails, so the second argument does not stand in
        // for the item's value of 5.
        Assert.False(store.RemoveItem(new Item("wood", 5), 1, destination));
    }

    [Fact]
    public void A_group_gives_its_first_qualities_first()
    {
        var store = new MultiInventory(With(("gem:a", 1), ("gem:c", 3)), With(("gem:c", 4)));
        var gems = new Item("gem", 5) { multiquality_items = ["gem:a", "gem:b", "gem:c"] };
        var removed = new List<Item>();
        // The group's order decides before the boxes' order: the single gem:a goes first although
        // it lies in the first box, gem:b has none, and the missing 4 gem:c come from the last
        // box.
        Assert.True(store.RemoveItems([gems], AllFromLast, [""], removed));
        // The removed list keeps an entry of value 0 for the quality that gave nothing, so code
        // reading it must allow for zero.
        Assert.Equal(["Item(id = gem:a, value = 1)", "Item(id = gem:b, value = 0)", "Item(id = gem:c, value = 4)"], removed.Select(item => item.ToString()));
        Assert.Equal([3, 0], Counts(store, "gem:c"));

        // What a cancelled craft took can be given back, the quality that gave nothing included.
        Assert.True(store.AddItems(removed, allow_bags: true));
        Assert.Equal([1, 0], Counts(store, "gem:a"));
        Assert.Equal([7, 0], Counts(store, "gem:c"));
    }

    [Fact]
    public void A_group_may_have_one_quality_only()
    {
        var gem = new Item("gem") { multiquality_items = ["gem:a"] };
        // A group with a single quality works like any other, also when the first box is empty and
        // the second must supply it.
        Assert.True(new MultiInventory(With(("gem:a", 1))).RemoveItems([gem]));
        Assert.True(new MultiInventory(With(), With(("gem:a", 1))).RemoveItems([gem]));
    }

    [Fact]
    public void A_list_with_something_unknown_is_refused_as_a_whole()
    {
        var store = new MultiInventory(With());
        // The wood would fit by itself, but the unknown id must stop the call before anything is
        // added.
        Assert.False(store.AddItems([new("wood", 1), new("nonsense", 1)]));
        Assert.Empty(store.all[0].data.inventory);
    }

    [Theory]
    [InlineData(5, 1, true)]
    [InlineData(4, 1, false)]
    [InlineData(9, 2, false)]
    [InlineData(10, 2, true)]
    public void Ingredients_of_one_quality_must_be_there_together(int count, int multiplier, bool is_enough)
    {
        // One unit lies apart in the second box, so both boxes must be added up. The needs are 2 +
        // 3 = 5 times the multiplier: 9 units fail for 10, though they would cover either need
        // alone.
        var store = new MultiInventory(With(("gem:a", count - 1)), With(("gem:a", 1)));
        List<Item> needs = [new("gem", 2), new("gem", 3)];
        // The list of chosen ids runs parallel to the needs, one for each. The next check names
        // the quality in the needs themselves and passes no list.
        Assert.Equal(is_enough, store.IsEnoughItems(needs, AllFromFirst, ["gem:a", "gem:a"], multiplier));
        Assert.Equal(is_enough, store.IsEnoughItems([new("gem:a", 2), new("gem:a", 3)], AllFromFirst, null, multiplier));
    }

    [Fact]
    public void A_bag_among_several_is_not_counted_twice()
    {
        var bag = new Item("bag") { inventory = [new("wood", 3)] };
        Assert.Equal(3, new MultiInventory(new Inventory(bag)).GetTotalCount("wood"));
        // An inventory whose data is a bag counts when it stands alone but is passed over beside
        // others: 2 and not 5.
        Assert.Equal(2, new MultiInventory(With(("wood", 2)), new Inventory(bag)).GetTotalCount("wood"));
    }

    [Fact]
    public void One_of_several_unstackable_things_moves_alone()
    {
        var (from, to) = (new MultiInventory(With()), new MultiInventory(With()));
        // Three axes in one stack go beyond stack_count 1, so the stack is put into the list past
        // AddItem. Moving one must split it, 2 and 1, instead of carrying the stack over.
        from.all[0].data.inventory.Add(new Item("axe", 3));
        Assert.True(from.MoveItemTo(to, from.all[0].data.inventory[0], 1));
        Assert.Equal((2, 1), (from.GetTotalCount("axe"), to.GetTotalCount("axe")));
    }

    [Fact]
    public void Moving_keeps_the_very_thing_and_its_condition()
    {
        var from = new MultiInventory(With(("axe", 1), ("axe", 1), ("berries", 5), ("berries", 5)));
        var to = new MultiInventory(With());
        var (axe, berries) = (from.all[0].data.inventory[0], from.all[0].data.inventory[2]);
        (axe.durability, berries.durability) = (0.5f, 0.25f);

        // Both boxes hold a second item with the same id but full durability, so a move that
        // searched by id could bring the wrong one. Splitting the berries leaves 0.25 on the 2
        // moved and on the 3 that stay.
        Assert.True(from.MoveItemTo(to, axe));
        Assert.True(from.MoveItemTo(to.all[0].data, berries, 2));
        Assert.Equal([0.5f, 0.25f], to.all[0].data.inventory.Select(item => item.durability));
        Assert.Equal([1f, 0.25f, 1f], from.all[0].data.inventory.Select(item => item.durability));
    }

    [Fact]
    public void A_bag_does_not_go_into_itself()
    {
        var home = With(("bag", 1));
        var bag = home.data.inventory[0];
        // The destination is the bag being moved. Accepting it would take the bag out of the box
        // and leave it reachable only from within itself.
        Assert.False(new MultiInventory(home).MoveItemTo(new MultiInventory(new Inventory(bag)), bag));
        Assert.Same(bag, Assert.Single(home.data.inventory));
    }

    [Fact]
    public void The_last_found_is_the_last_of_all()
    {
        var store = new MultiInventory(With(("wood", 1)), With(("wood", 2), ("wood", 3)));
        store.all[1].data.inventory[0].durability = 0.5f;
        // The enum values come in ascending order, and each picks another stack: the first of the
        // first box, the one worn to 0.5, and the last of the last box. Reordering the enum breaks
        // this list.
        Assert.Equal([1, 2, 3], Enum.GetValues<Item.ItemFindLogics>().Select(logics => store.GetItem("wood", logics)!.value));
        // Without inventories a lookup gives null and an addition false. The two calls together
        // must leave exactly one message.
        Assert.Null(new MultiInventory().GetItem("wood"));
        Assert.False(new MultiInventory().AddItem("wood", 1));
        Assert.Equal("empty MultiInventories", Assert.Single(balance.Messages));
    }

    [Fact]
    public void An_inventory_is_inserted_only_before_the_last()
    {
        var (a, b, c, d) = (With(), With(), With(), With());
        var store = new MultiInventory(a, b);
        // With two inventories, index 1 is the last position, so c is appended behind b. With
        // three it lies before the last, so d is inserted there and pushes b and c back.
        store.AddInventory(c, 1);
        store.AddInventory(d, 1);
        Assert.Equal([a, d, b, c], store.all);
    }
}
