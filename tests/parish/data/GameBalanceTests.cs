/*
 * Checks how the balance is looked up, linked and calculated with, mostly on one small set of
 * records. The test runner makes a new instance for each test, so each starts with a freshly
 * loaded balance and disposes of it afterwards. Loading also links records to each other, such as
 * recipes to stations, objects to groups and base names to their qualities, and several tests
 * check these links. Lookup errors are collected in balance.Messages and not thrown.
 */
namespace Hollowmere.Tests;

public sealed class GameBalanceTests : IDisposable
{
    /// <summary>
    /// Some references lead nowhere: the group "unknown", the station "nowhere" and the output
    /// "a:b". Several tests depend on how these are handled, so change them with care.
    /// </summary>
    private readonly Balance balance = new("""
        items_data:
          "beer:1": { quality: 1, quality_type: Stars }
          "beer:2": { quality: 2, quality_type: Stars }
          axe: { type: Axe, efficiency: 1.25 }
          nails: {}
          ghost: {}
          "a:b:c": {}
          goo_red: { alch_type: Fluid }
          herb: {}
        objs_data:
          bench: { _object_groups: [stations], res: { speed: 3, damage_2: 7 }, drop_items: [nails 4, axe] }
          oven: { _object_groups: [stations, unknown] }
        object_groups:
          stations: {}
        craft_data:
          nails: { craft_in: [bench, oven], output: [nails 4] }
          "pray:hope": { craft_in: [grave_ground], output: [axe] }
          ghost: { craft_in: [nowhere], output: [ghost] }
          a: { craft_in: [oven], output: ["a:b"] }
          "fix:axe": { craft_in: [bench], craft_type: Fixing, hidden: true, output: [axe] }
          soup: { craft_in: [oven], needs: [beer 2] }
          boil: { craft_in: [oven], craft_type: AlchemyDecompose, needs: [herb], output: [goo_red] }
        product_types_data:
          food: { sort_weight: 5 }
          tools: { sort_weight: 9 }
        grade_levels:
          trust: { _values: [0, 100, 300] }
        """, """
        !NQL
        texts: { beer: Beer }
        """);

    public void Dispose() => balance.Dispose();

    private static ItemDefinition Item(string id) => GameBalance.me.GetData<ItemDefinition>(id)!;

    [Fact]
    public void Finds_records_of_exactly_their_type()
    {
        Assert.Equal(4, GameBalance.me.GetData<ObjectDefinition>("bench")!.drop_items[0].value);
        // There is "beer:1" and "beer:2" but no plain "beer"; a base name alone isn't a record.
        Assert.Null(GameBalance.me.GetDataOrNull<ItemDefinition>("beer"));
        Assert.Null(GameBalance.me.GetDataOrNull<ItemDefinition>(null));
        // GetDataOrNull stays silent about a missing or null id, whereas GetData below reports it.
        Assert.Empty(balance.Messages);
        Assert.Null(GameBalance.me.GetData<ItemDefinition>("beer"));
        Assert.Equal("No data for object [Hollowmere.ItemDefinition] with id = \"beer\"", Assert.Single(balance.Messages));
        // A type that the balance doesn't hold is reported even by GetDataOrNull.
        Assert.Null(GameBalance.me.GetDataOrNull<GraveRequirement>("x"));
        Assert.Equal("Unknown type at GetData: Hollowmere.GraveRequirement", balance.Messages[^1]);
    }

    [Fact]
    public void Refuses_the_same_id_twice()
    {
        // The result is an error text, empty on success. AddDataUniversal gives null for something
        // that isn't a balance record, here a string.
        Assert.Equal("Can't add: same id already exist: axe", GameBalance.me.AddData(new ItemDefinition { id = "axe" }));
        Assert.Equal("", GameBalance.me.AddDataUniversal(new ItemDefinition { id = "new" }));
        Assert.Null(GameBalance.me.AddDataUniversal("axe"));
    }

    [Fact]
    public void Knows_where_things_are_made()
    {
        Assert.Equal(["nails", "fix:axe"], GameBalance.me.GetCraftsForObject("bench").Select(craft => craft.id));
        Assert.Empty(GameBalance.me.GetCraftsForObject("well"));
        Assert.Equal(["bench", "oven"], GameBalance.me.GetItemCraftsIn("nails").Select(obj => obj.id));
        // Two recipes put out an axe, but one is a hidden repair and the other belongs to a place
        // with no object record, so neither counts.
        Assert.Empty(GameBalance.me.GetItemCraftsIn("axe"));
        Assert.Empty(GameBalance.me.GetItemCraftsIn("ghost"));
        // No recipe names "a:b:c" itself. It is found by the output "a:b", the id without its last
        // part.
        Assert.Equal(["oven"], GameBalance.me.GetItemCraftsIn("a:b:c").Select(obj => obj.id));
        Assert.Equal("fix:axe", GameBalance.me.GetFixCraftForItem("axe")!.id);
        // The herb has no alchemy values of its own: "boil" turns it into goo_red, and the Fluid
        // type is taken from there.
        Assert.Equal([ItemDefinition.AlchemyType.Fluid], Item("herb").GetItemDetails().alchemy!.decomposes);
        Assert.Null(Item("goo_red").GetItemDetails().alchemy);
    }

    [Fact]
    public void Links_groups()
    {
        Assert.Equal(["bench", "oven"], GameBalance.me.GetData<ObjectGroupDefinition>("stations")!.objects.Select(obj => obj.id));
        var oven = GameBalance.me.GetData<ObjectDefinition>("oven")!;
        Assert.True(oven.HasObjectGroupWithID("stations"));
        // An unknown group leaves null in its place, so code that walks object_groups must expect
        // it.
        Assert.Null(oven.object_groups[1]);
        // Damage(2) reads the entry damage_2 from the object's res.
        Assert.Equal(7, GameBalance.me.GetData<ObjectDefinition>("bench")!.Damage(2));
    }

    [Fact]
    public void Knows_qualities_and_tools()
    {
        Assert.Equal(["beer:1", "beer:2"], GameBalance.me.GetItemsOfBaseName("beer"));
        Assert.Equal(125, GameBalance.me.GetToolEfficiencyPercent(Item("axe")));
        Assert.Equal(0, GameBalance.me.GetToolEfficiencyPercent(Item("nails")));
        // The quality is cut off before the text is looked up, so both beers share one name.
        // Without a text, as for nails, the id is shown.
        Assert.Equal("Beer", Item("beer:2").GetItemName());
        Assert.Equal("beer", Item("beer:2").GetItemName(localized: false));
        Assert.Equal("nails", Item("nails").GetItemName());
        Assert.Equal("item_star_2", Item("beer:2").GetQualityIconName());
        Assert.Null(Item("nails").GetQualityIconName());
    }

    [Fact]
    public void Loading_again_changes_nothing()
    {
        // Links must be rebuilt and not added to, or each list here would hold its entries twice.
        GameBalance.LoadGameBalance();
        Assert.Equal(["beer:1", "beer:2"], GameBalance.me.GetData<CraftDefinition>("soup")!.needs[0].multiquality_items);
        Assert.Equal(["nails", "fix:axe"], GameBalance.me.GetCraftsForObject("bench").Select(craft => craft.id));
    }

    [Fact]
    public void Prices_rise_when_stocks_fall()
    {
        var item = new ItemDefinition { base_price = 2, base_count = 9 };
        // Results fit base_price * sqrt(base_count / count): 2 * sqrt(9 / 1) = 6 and 2 * sqrt(9 /
        // 36) = 1. An empty stock is priced like a stock of one, which avoids dividing by zero.
        Assert.Equal([6, 6, 2, 1], new[] { 0, 1, 9, 36 }.Select(count => item.GetPrice(count)));
        // The second argument takes the place of base_count: 2 * sqrt(16 / 1) = 8.
        Assert.Equal(8, item.GetPrice(1, 16));
        Assert.Equal(2, new ItemDefinition { base_price = 2, base_count = 9, is_static_cost = true }.GetPrice(1));
    }

    /// <summary>
    /// A capital letter is accepted, a number may follow the word, and an unknown word gives 0
    /// instead of failing.
    /// </summary>
    [Theory]
    [InlineData("Rare", 9)]
    [InlineData("legendary 2", 152)]
    [InlineData("mythic", 0)]
    public void Reads_product_tiers(string text, int tier) => Assert.Equal(tier, ItemDefinition.GetProductTier(text));

    [Fact]
    public void Sorts_product_types_by_weight()
    {
        string[] types = ["unknown", "food", "tools"];
        Array.Sort(types, ItemDefinition.CompareProductTypes);
        // Heaviest first, 9 before 5; a type without a record comes last.
        Assert.Equal(["tools", "food", "unknown"], types);
    }

    /// <summary>
    /// A prefix up to the colon is dropped, and "alchemy_2_red" or "powder_ash" keeps its last
    /// part. Other ids are used whole. Level 4, a missing last part and null give an empty name.
    /// </summary>
    [Theory]
    [InlineData("alchemy_2_red", "goo_red")]
    [InlineData("herbs:alchemy_1_x", "goo_x")]
    [InlineData("powder_ash", "goo_ash")]
    [InlineData("mandrake", "goo_mandrake")]
    [InlineData("alchemy_4_x", "")]
    [InlineData("alchemy_1", "")]
    [InlineData(null, "")]
    public void Names_the_goo_of_an_ingredient(string? ingredient, string goo) =>
        Assert.Equal(goo, ItemDefinition.GetGooFromAlchemyIngridient(ingredient));

    [Fact]
    public void Turns_amounts_into_levels()
    {
        var trust = GameBalance.me.GetLevelGradeById("trust")!;
        // The level is the number of thresholds reached, but at most one less than there are: 99
        // reaches one, 100 reaches two, and 300 reaches all three yet stays at 2.
        Assert.Equal([0, 1, 1, 2, 2, 2], new[] { -1, 0, 99, 100, 300, 1000 }.Select(trust.GetLevel));
        // Beyond the last threshold the distance is no longer positive: 300 - 1000 = -700.
        Assert.Equal([100, 1, 0, -700], new[] { 0, 99, 300, 1000 }.Select(trust.GetValueToNextLevel));
        // Without thresholds the same limit gives level -1, so callers can't use the result as an
        // index unchecked.
        Assert.Equal((-1, 0), (new LevelGrades().GetLevel(5), new LevelGrades().GetValueOfLevel(3)));
    }
}
