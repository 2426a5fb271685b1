
/*
 * Rolls one drop table many times and cuts amounts into stacks, using a small balance written out
 * in the test. The table is built so that each entry tests one rule: fixed amount, own chance,
 * random range, exclusion or choice within a group. Results come back in table order with the
 * group's pick last, and the assertions rely on that.
 */
namespace Hollowmere.Tests;

public sealed class DropRollTests : IDisposable
{
    /// <summary>
    /// Tiny stands-alone balance that GameBalance.me answers from while the test runs. The weights
    /// of the chance group are 1, 3 and 0.
    /// </summary>
    private readonly Balance balance = new("""
        items_data: { nail: { stack_count: 10 } }
        objs_data:
          chest:
            drop_items:
              - nail 3
              - { id: never, value: 1, self_chance: "0.001" }
              - { id: always, value: 1, self_chance: "2" }
              - { id: some, value: 1, min_value: "2.5", max_value: "3.5" }
              - { id: few, value: 1, min_value: "-3", max_value: "1" }
              - { id: "skin:2", value: 1 }
              - { id: skin, value: 1 }
              - { id: red, value: 1, chance_group: 1, common_chance: "1" }
              - { id: blue, value: 1, chance_group: 2, common_chance: "3" }
              - { id: grey, value: 1, chance_group: 2, common_chance: "0" }
        """);

    public void Dispose() => balance.Dispose();

    [Fact]
    public void Each_roll_keeps_to_chances_ranges_and_the_group()
    {
        var table = GameBalance.me.GetData<ObjectDefinition>("chest")!.drop_items;
        var blue = 0;
        for (var i = 0; i < 2000; i++)
        {
            // Excluding skin:1 removes both skin entries, the one with another quality and the one
            // with none.
            var drops = ResModificator.ProcessItemsListBeforeDrop(table, null, null, exclude_item: new Item("skin:1"));
            // The last item is the group's pick and varies, so it is checked separately below.
            // "never" is absent because its chance of 0.001 is too small to win.
            Assert.Equal(["nail", "always", "some", "few"], drops.SkipLast(1).Select(item => item.id));
            Assert.Equal(3, drops[0].value);
            // Bounds of 2.5 and 3.5 may round outwards to 2 and 4.
            Assert.InRange(drops[2].value, 2, 4);
            // The range starts at -3, but an amount below zero is raised to 0 and the item stays
            // in the list.
            Assert.InRange(drops[3].value, 0, 1);
            Assert.Contains(drops[^1].id, new[] { "red", "blue" });
            if (drops[^1].id == "blue") blue++;
        }
        // A weight of 3 out of 4 makes 1500 of 2000 expected. The standard deviation is about 19,
        // so a margin of 150 won't fail by chance.
        Assert.InRange(blue, 1350, 1650);
        // Rolling must work on copies: the table entry still has its value of 1 after 2000 rolls.
        Assert.Equal(1, table[3].value);
    }

    [Fact]
    public void Amounts_are_cut_into_stacks()
    {
        var res = new GameRes("nail", 25);
        res.Set("unknown", 5);
        // 25 nails in stacks of 10 need three cells. The unknown item has no definition and adds
        // none.
        Assert.Equal(3, ResTools.UsedInventoryCellCount(res));
        Assert.Equal([10f, 10, 5], ResTools.ToUnstackedAtomList(res).Select(atom => atom.value));
        Assert.Equal(5, Assert.Single(ResTools.ListOfResAtomsUntilFullStack(res)).value);
        Assert.Equal("nail 25, unknown 5", ResTools.ParseResForCraft(res.ToString()));
    }
}
