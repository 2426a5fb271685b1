/*
 * Plays random operations against five containers and compares them with independent books: counts
 * for the units of each id, marks for the single things, and a freshness total of value times
 * durability. The test method draws an operation through Operate, which changes the containers and
 * enters the expected effect in the books; Check then compares the two after each step. Operate
 * also returns the change in freshness to expect, or null for ageing. The random draws come from
 * one seeded generator, so a failure message with seed and operation number leads back to the same
 * run.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>
/// Some 100,000 mixed operations over containers, bags and stores of several, beside a plain ledger of what there must
/// be: so many units of each id, as fresh as they were, and each single thing exactly once.
/// </summary>
public sealed class LedgerTests : IDisposable
{
    private const string Mark = "mark";

    private readonly Balance balance = new("""
        items_data:
          wood: { stack_count: 20, can_be_inserted_in_bag: [Universal] }
          stone: { stack_count: 7 }
          berries: { stack_count: 10, has_durability: true, durability_decrease: 0.01, dur_0_change: compost, can_be_inserted_in_bag: [Universal, Farming] }
          compost: { stack_count: 4, can_be_inserted_in_bag: [Farming] }
          "gem:1": { stack_count: 5, can_be_inserted_in_bag: [Universal] }
          "gem:2": { stack_count: 5, can_be_inserted_in_bag: [Universal] }
          pie: { stack_count: 6, drop_on_use: [wood 3], can_be_inserted_in_bag: [Universal] }
          axe: { type: Axe, stack_count: 1, has_durability: true, durability_decrease: 0.001, can_be_inserted_in_bag: [Universal] }
          small_bag: { type: Bag, stack_count: 1, bag_type: Universal, bag_size_x: 2, bag_size_y: 2 }
          farm_bag: { type: Bag, stack_count: 1, bag_type: Farming, bag_size_x: 3, bag_size_y: 1, can_be_inserted_in_bag: [Universal] }
        """);

    /// <summary>
    /// Check looks up these ids and no others, so a new item in the balance must be listed here
    /// before it is drawn or counted.
    /// </summary>
    private static readonly string[] ids = ["wood", "stone", "berries", "compost", "gem:1", "gem:2", "pie", "axe", "small_bag", "farm_bag"];

    /// <summary>
    /// Read before the constructor raises the level, so Dispose can put back the value that was
    /// there.
    /// </summary>
    private readonly LogLevel consoleLevel = Log.ConsoleLevel;
    private readonly Dictionary<string, int> counts = ids.ToDictionary(id => id, _ => 0);
    private readonly HashSet<int> marks = [];
    /// <summary>
    /// The sizes run 4, 7, 10, 13, 16, so the small containers soon refuse things while the large
    /// ones still take them.
    /// </summary>
    private readonly Item[] containers = [.. Enumerable.Range(0, 5).Select(i => new Item("container", 1) { inventory_size = 4 + 3 * i })];
    private int lastMark;
    private Random random = null!;

    public LedgerTests()
    {
        FreshGame.Begin();
        // One step above Error keeps messages of that level and below off the console during
        // thousands of refused operations.
        Log.ConsoleLevel = LogLevel.Error + 1;
        var player = Node.Create("player").Add<WorldGameObject>();
        (player.is_player, player.data) = (true, containers[0]);
        MainGame.me = new MainGame { player = player };
    }

    public void Dispose()
    {
        Log.ConsoleLevel = consoleLevel;
        // The player is reached through MainGame.me, so its node must go before the reference is
        // cleared.
        MainGame.me.player!.Node.DestroyNow();
        MainGame.me = null!;
        balance.Dispose();
    }

    [Theory]
    [InlineData(1)]
    [InlineData(20250612)]
    [InlineData(777)]
    public void Nothing_is_lost_doubled_or_renewed(int seed)
    {
        random = new Random(seed);
        for (var i = 0; i < 35_000; i++)
        {
            // Taken before the operation, so the difference afterwards belongs to this step alone.
            var freshness = Freshness();
            var (operation, change) = Operate();
            var place = $"seed {seed}, operation {i} ({operation})";
            Check(place);
            // Durability is a float, and splitting or merging stacks rounds it, hence a tolerance
            // of 0.01 instead of equality.
            if (change is { } expected) Assert.True(Math.Abs(Freshness() - freshness - expected) < 0.01, $"{place}: freshness {freshness} + {expected} became {Freshness()}");
        }
    }

    /// <summary>Does one thing and enters it in the ledger. Returns how much freshness it should have brought; null when it ages.</summary>
    private (string, double?) Operate() => random.Next(13) switch
    {
        0 or 1 or 2 => ("add", Add()),
        3 => ("add a list", AddList()),
        4 => ("remove", Remove()),
        5 => ("remove across", RemoveAcross()),
        6 or 7 => ("move", Move()),
        8 => ("move into a container", MoveIntoContainer()),
        9 => ("nest", Nest()),
        10 => ("use", Use()),
        11 => ("copy and sort", CopyAndSort()),
        _ => ("age", Age()),
    };

    private double Add()
    {
        var item = NewItem();
        // A refused item must leave nothing behind, so nothing is entered. After success the item
        // is still read for its count and contents, which means AddItem must not use up the object
        // it was given.
        if (!Any(containers).AddItem(item, random.Next(2) == 0)) return 0;
        Enter(item);
        return Freshness(item);
    }

    private double AddList()
    {
        List<Item> items = [.. Enumerable.Range(0, random.Next(1, 5)).Select(_ => NewItem())];
        var sum = items.Sum(Freshness);
        // A list goes in as a whole or not at all. Had a part of a refused list stayed, Check
        // would find more units than the books hold.
        if (!new MultiInventory(View(Any(containers))).AddItems(items, random.Next(2) == 0)) return 0;
        items.ForEach(Enter);
        return sum;
    }

    private double Remove()
    {
        var removed = new List<Item>();
        var id = Any(ids);
        var asked = random.Next(1, 12);
        var container = Any(containers);
        // The count of 0 leaves the amount to the item's value. A remainder is allowed only when
        // no unit of the id is left, bags included: asking 8 where 5 exist must empty the
        // container and return 3.
        var left = container.RemoveItemOrReturnLeftCount(new Item(id, asked), 0, null, removed);
        Assert.Equal(asked - left, removed.Sum(item => item.value));
        Assert.True(left == 0 || container.GetTotalCount(id) == 0);
        return Strike(removed);
    }

    private double RemoveAcross()
    {
        var removed = new List<Item>();
        // Asks for a group that either gem quality can meet, and for wood twice. The two amounts
        // of wood must be added up before anything is taken, or the second need could fail after
        // the first was removed.
        var gems = new Item("gem", random.Next(1, 8)) { multiquality_items = ["gem:1", "gem:2"] };
        List<Item> needs = [gems, new Item("wood", random.Next(1, 20)), new Item("wood", random.Next(1, 20))];
        var store = Store();
        var is_done = store.RemoveItems(needs, random.Next(2) == 0 ? MultiInventory.DestinationType.AllFromFirst : MultiInventory.DestinationType.AllFromLast, null, removed);
        // Either every unit asked for is in the removed list or none is. A partial removal fails
        // here, before the books are touched.
        Assert.Equal(is_done ? needs.Sum(need => need.value) : 0, removed.Sum(item => item.value));
        return Strike(removed);
    }

    private double Move()
    {
        var from = Store();
        // Source and destination are drawn separately and may share a container, so a stack can be
        // moved to where it already lies. The result is not read: moved or refused, the totals
        // must stay the same.
        if (from.all[0].data.GetItemWithID(Any(ids), (Item.ItemFindLogics)random.Next(3)) is { } item)
            from.MoveItemTo(Store(), item, random.Next(0, item.value + 1), random.Next(2) == 0, random.Next(2) == 0, random.Next(4) == 0);
        return 0;
    }

    private double MoveIntoContainer()
    {
        var from = Any(containers);
        if (from.GetItemWithID(Any(ids)) is not { } item) return 0;
        // The count is drawn without looking at the stack, so it may exceed what is there, such as
        // 4 of a single axe. The two branches cover a container as the destination and as the
        // source.
        if (random.Next(2) == 0) new MultiInventory(View(from)).MoveItemTo(Any(containers), item, random.Next(0, 5));
        else from.MoveItemTo(Store(), item, random.Next(0, 5));
        return 0;
    }

    /// <summary>Into a bag of the same container, or out of it; sometimes a bag into itself.</summary>
    private double Nest()
    {
        var container = Any(containers);
        if (container.GetItemOfType(ItemDefinition.ItemType.Bag, random.Next(2) == 0) is not { } bag || container.inventory.Count == 0) return 0;
        var (outside, inside) = (new MultiInventory(View(container)), new MultiInventory(View(bag)));
        // The spread copies the list into an array for Any. The checks for empty lists come before
        // it, since Any cannot pick from nothing.
        if (random.Next(2) == 0) outside.MoveItemTo(inside, Any([.. container.inventory]), random.Next(0, 3));
        else if (bag.inventory.Count > 0) inside.MoveItemTo(outside, Any([.. bag.inventory]));
        return 0;
    }

    /// <summary>A pie is gone when it is eaten, and leaves three pieces of wood on the ground.</summary>
    private double Use()
    {
        var pie = containers[0].GetItemWithID("pie");
        // Room for the wood is checked before eating, so a refusal to add the drops below is an
        // error and not a full container.
        if (pie is null || !containers[0].CanAddItem(new Item("wood", 3), true, true)) return 0;
        pie.UseItem();
        foreach (var drop in DropsList.me.drops) Assert.True(containers[0].AddItem(drop.res));
        DropsList.RemoveAllDropsFromTheScene();
        counts["wood"] += 3;
        var eaten = new List<Item>();
        // UseItem leaves the pie in its stack, so one unit is taken out here. The new wood has
        // durability 1 and brings 3, less the freshness of the pie: one at 0.4 gives 3 - 0.4 =
        // 2.6.
        containers[0].RemoveItemNoCheck(pie, 1, "", eaten);
        return 3 + Strike(eaten);
    }

    private double CopyAndSort()
    {
        var container = Any(containers);
        var copy = container.MakeInventoryCopy();
        // The comparison covers nested contents in order, with their durability. The copy is then
        // changed and spoiled; if it shared an item with the container, the freshness check after
        // this step would notice.
        Assert.Equal(Describe(container), Describe(copy));
        copy.AddItem("wood", 1);
        copy.inventory.ForEach(item => item.durability = 0);
        container.Sort();
        return 0;
    }

    /// <summary>Old berries turn to compost, which the ledger follows.</summary>
    private double? Age()
    {
        var container = Any(containers);
        var before = container.GetTotalCount("berries") + container.GetTotalCount("compost");
        container.AgeContents(random.Next(1, 20), 1);
        // Contents of bags age in a second pass. It works on lists inside the items, so the list
        // being walked does not change.
        container.inventory.ForEach(static item => item.AgeContents(5, 1));
        Assert.Equal(before, container.GetTotalCount("berries") + container.GetTotalCount("compost"));
        var berries = All().Where(item => item.id == "berries").Sum(item => item.value);
        // Berries missing from the containers must have become compost. With 12 in the books and 5
        // found, 7 move over. Null is returned because freshness falls with age and jumps back to
        // 1 on turning.
        counts["compost"] += counts["berries"] - berries;
        counts["berries"] = berries;
        return null;
    }

    private Item NewItem()
    {
        var item = new Item(Any(ids)) { durability = random.Next(1, 101) / 100f };
        // Up to 29 units may exceed a full stack, 4 for compost, so one addition can need several
        // places.
        item.value = item.definition!.stack_count == 1 ? 1 : random.Next(1, 30);
        // Marks begin at 1, not 0, because copying an item drops parameters of zero and the mark
        // would be lost with them.
        if (item.definition.stack_count == 1) item.SetParam(Mark, ++lastMark);
        if (item.is_bag && random.Next(3) == 0) item.AddItem("berries", random.Next(1, 5));
        return item;
    }

    /// <summary>
    /// Walks into bags, so a filled bag enters its berries too. Adding a mark that is already there
    /// returns false and fails.
    /// </summary>
    private void Enter(Item item)
    {
        counts[item.id] += item.value;
        if (item.HasParam(Mark)) Assert.True(marks.Add(item.GetParamInt(Mark)));
        item.inventory.ForEach(Enter);
    }

    /// <summary>Strikes removed items, with what is inside them, off the ledger.</summary>
    private double Strike(List<Item> removed)
    {
        // Computed for the whole list first, with contents included, so the result of the inner
        // Strike call is left unused; adding it would count bag contents twice.
        var freshness = removed.Sum(Freshness);
        foreach (var item in removed)
        {
            counts[item.id] -= item.value;
            if (item.HasParam(Mark)) Assert.True(marks.Remove(item.GetParamInt(Mark)));
            Strike(item.inventory);
        }
        return -freshness;
    }

    private void Check(string place)
    {
        var found = All().ToList();
        foreach (var id in ids)
        {
            var count = found.Where(item => item.id == id).Sum(item => item.value);
            Assert.True(counts[id] == count, $"{place}: {counts[id]} of {id} became {count}");
        }
        // The found marks stay a sorted list and not a set, so a doubled thing makes the sequence
        // longer than the books and fails just as a missing one does.
        var foundMarks = found.Where(item => item.HasParam(Mark)).Select(item => item.GetParamInt(Mark)).Order();
        Assert.True(marks.Order().SequenceEqual(foundMarks), $"{place}: the single things are not the same");
        Assert.True(found.TrueForAll(item => item.value > 0), $"{place}: an empty stack stayed");
        foreach (var container in containers) Assert.True(container.inventory.Count <= container.inventory_size, $"{place}: a container holds too much");
    }

    /// <summary>
    /// Adds up the top level only, since Freshness(Item) descends into the contents itself. Going
    /// through All would count whatever lies in a bag more than once.
    /// </summary>
    private double Freshness() => containers.SelectMany(container => container.inventory).Sum(Freshness);

    /// <summary>
    /// Value times durability survives merging: 5 units at 0.4 and 5 at 1 make 7, and so do 10 at
    /// the average of 0.7.
    /// </summary>
    private static double Freshness(Item item) => (double)item.value * item.durability + item.inventory.Sum(Freshness);

    private IEnumerable<Item> All() => containers.SelectMany(Inside);

    /// <summary>
    /// Yields each item before its contents at any depth, which gives Describe a fixed order to
    /// compare.
    /// </summary>
    private static IEnumerable<Item> Inside(Item container) => container.inventory.SelectMany(item => Inside(item).Prepend(item));

    private static string Describe(Item container) => string.Join(';', Inside(container).Select(item => $"{item}{item.durability}"));

    /// <summary>
    /// Takes one to three different containers in random order. The order matters, because removal
    /// walks from the first or the last of them.
    /// </summary>
    private MultiInventory Store() => new([.. containers.OrderBy(_ => random.Next()).Take(random.Next(1, 4)).Select(View)]);

    /// <summary>
    /// The view works on the container itself, so what is done through a store shows up in the
    /// books' next check.
    /// </summary>
    private static Inventory View(Item container) => new(container);

    private T Any<T>(T[] from) => from[random.Next(from.Length)];
}
