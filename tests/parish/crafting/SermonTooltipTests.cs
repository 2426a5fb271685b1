/*
 * Checks the texts that tell a player what a sermon asks and brings, using a small balance written
 * in each test instead of the real one. A fresh game comes first, then the balance, then the
 * tooltip or description built from it. Expected texts go through NQL.L and FormatMoney too, so
 * they don't depend on the wording of the translations.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class SermonTooltipTests
{
    [Fact]
    public void A_sermon_of_several_qualities_tells_what_it_brings_at_least_and_at_most()
    {
        FreshGame.Begin();
        using var balance = new Balance("""
            items_data:
              "hope:1": { type: Preach, quality: 1, quality_type: Stars }
              "hope:2": { type: Preach, quality: 2, quality_type: Stars }
            craft_data:
              hope: { output: [hope] }
              "pray:hope:1": { craft_type: PrayCraft, needs: ["hope:1"], needs_quality: 4, k_money: 0.25, output: [faith 3, money 50] }
              "pray:hope:2": { craft_type: PrayCraft, needs: ["hope:2"], needs_quality: 9, k_money: 0.5, output: [faith 3, money 200] }
            """);
        var tooltip = Node.Create("unlock").Add<Tooltip>();
        // The unlock names the plain recipe "hope", while the numbers come from the two
        // "pray:hope" recipes, one per quality.
        new TechUnlock("hope", TechUnlock.TechUnlockType.Craft).GetTooltip(tooltip);
        var lines = tooltip.data.data_list.OfType<BubbleWidgetTextData>().Select(static line => line.text).ToList();
        Assert.Contains(NQL.L("preach_params", "(cross)4-9"), lines);
        // Equal values are written once, as with faith (x3); different ones become a range. Money
        // 50 and 200 show as 0.5 to 2, k_money 0.25 and 0.5 as 25-50%.
        Assert.Equal($"{NQL.L("sermon_money_k", "+25-50%")}\n{NQL.L("faith")} (x3), {Trading.FormatMoney(0.5f)}-{Trading.FormatMoney(2)}", lines[^1]);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(4, true)]
    public void Only_a_sermon_that_asks_something_of_the_church_says_so(int worth, bool isAsked)
    {
        FreshGame.Begin();
        // With two dollar signs, single braces remain YAML and double ones insert the number.
        using var balance = new Balance($$"""
            items_data: { hope: { type: Preach } }
            craft_data: { "pray:hope": { craft_type: PrayCraft, needs: [hope], needs_quality: {{worth}} } }
            """);
        var description = GameBalance.me.GetData<ItemDefinition>("hope")!.GetItemDescription();
        Assert.Equal(isAsked, description.Contains(NQL.L("preach_params", $"(cross){worth}")));
    }
}
