/*
 * Feeds small YAML files to the balance reader and checks both the records it builds and the
 * errors it reports. Each test writes its files first and then asks GameBalance.me, which reads
 * them on first use. That balance is shared by the whole process, so it is unloaded before and
 * after each test.
 */
namespace Hollowmere.Tests;

public sealed class BalanceReaderTests : IDisposable
{
    private readonly ContentFolder _content = new();

    /// <summary>
    /// Drops any balance left by earlier tests, which would otherwise answer in place of the files
    /// written here.
    /// </summary>
    public BalanceReaderTests() => GameBalance.Unload();

    public void Dispose()
    {
        GameBalance.Unload();
        _content.Dispose();
    }

    /// <summary>
    /// May return null despite the !, and one test relies on that.
    /// </summary>
    private ItemDefinition Item(string id) => GameBalance.me.GetDataOrNull<ItemDefinition>(id)!;

    [Fact]
    public void A_record_can_be_like_one_further_down_or_in_another_file()
    {
        // The spade gets its type through two steps, shovel and then tool, which stands in the
        // other file; its own price of 3 wins over the tool's 1. Snake and tail refer to each
        // other.
        _content.Write("data/game_data/a.yaml", "items_data:\n  spade: { like: shovel, base_price: 3 }\n  shovel: { like: tool }\n  snake: { like: tail }\n  tail: { like: snake, base_price: 2 }");
        _content.Write("data/game_data/b.yaml", "items_data:\n  tool: { pattern: true, type: Shovel, base_price: 1, product_types: [tools] }\n  ghost: { like: nobody, base_price: 5 }");
        Assert.Equal((ItemDefinition.ItemType.Shovel, 3f), (Item("spade").type, Item("spade").base_price));
        Assert.Equal(["tools"], Item("spade").product_types);
        // A record marked as a pattern lends its values but isn't an item itself.
        Assert.Null(Item("tool"));
        // Neither a circle nor a missing model costs a record its own values: the snake still gets
        // 2 from the tail.
        Assert.Equal((2f, 5f), (Item("snake").base_price, Item("ghost").base_price));
        Assert.Contains(_content.Errors, error => error.Contains("b.yaml:3:") && error.Contains("nobody"));
        Assert.Contains(_content.Errors, error => error.Contains("a.yaml:5:") && error.Contains("like this record itself"));
    }

    /// <summary>Broken lines, where they are reported, and that everything around them is there.</summary>
    [Theory]
    [InlineData("  axe: { type: }", 3, "axe")]
    [InlineData("  axe: { type: Axe", 4, null)]
    [InlineData("  saw: { base_price: 9 }", 3, null)]
    [InlineData("  axe: { product_types: [a, , b] }", 3, null)]
    [InlineData("  axe:\n    base_price: 2\n    base_price: 3", 5, null)]
    [InlineData("  axe: { product_types: , needs: , base_price: many }", 3, "axe")]
    public void A_mistake_costs_only_itself(string broken, int line, string? stays)
    {
        _content.Write("data/game_data/a.yaml", $"items_data:\n  saw: {{ base_price: 4 }}\n{broken}\n  last: {{ base_price: 7 }}\nperks_data:\n  calm: {{ icon: i_calm }}");
        _content.Write("data/game_data/b.yaml", "items_data: { other: { base_price: 1 } }");
        // For the second "saw", the first record stands, so its price is 4 and not 9.
        Assert.Equal((4f, 7f, 1f), (Item("saw").base_price, Item("last").base_price, Item("other").base_price));
        Assert.NotNull(GameBalance.me.GetDataOrNull<PerkDefinition>("calm"));
        Assert.True(_content.Errors.Exists(error => error.Contains($"a.yaml:{line}:")), string.Join("\n", _content.Errors));
        // Where the record itself survives, its list must exist even if the value was left empty.
        if (stays != null) Assert.NotNull(Item(stays).product_types);
    }
}
