/*
 * Builds the tooltip of an unlock, line by line, into a tooltip that the caller has cleared. The
 * name comes first; then a craft with a real product shows that product's details, and anything
 * else just its description. Products whose qualities are all sermons get an extra block, in which
 * the figures of the crafts behind them are merged into ranges by Range.
 */
using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

// What an unlock tells whoever points at it.
public sealed partial class TechUnlock
{
    /// <summary>
    /// Outputs with these ids are passed over when the product of a recipe is sought.
    /// </summary>
    private static readonly string[] _points = ["r", "g", "b", "v"];

    public void GetTooltip(Tooltip? tooltip)
    {
        if (tooltip == null) return;
        var data = GetData();
        Add(data.name, UITextStyles.TextStyle.HintTitle);
        tooltip.AddData(new BubbleWidgetBlankSeparatorData());
        var recipe = type == TechUnlockType.Craft ? GameBalance.me.GetDataOrNull<CraftDefinition>(id) : null;
        // Reached without a recipe as well as with one that yields nothing but points.
        if (recipe?.output.Find(static item => !_points.Contains(item.id)) is not { } product)
        {
            Add(data.description, UITextStyles.TextStyle.TinyDescription);
            return;
        }
        // A product without a definition of its own borrows that of its first quality: for the id
        // "x" this looks up "x:1". If that is missing too, no further lines follow.
        var definition = product.definition ?? GameBalance.me.GetDataOrNull<ItemDefinition>(product.id + ":1");
        var sermons = FindSermons(product);
        if (sermons.Count > 0) AddSermon(product.id, sermons);
        // The first line of an ordinary product's tooltip is skipped, since the title has been
        // written above.
        var lines = sermons.Count > 0 ? definition?.GetTooltipDataCraftAt(product) : definition?.GetTooltipData(product).Skip(1);
        foreach (var line in lines ?? [])
        {
            line.TrySetAlign(TextAlignment.Left);
            tooltip.AddData(line);
        }

        void Add(string text, UITextStyles.TextStyle style)
        {
            if (text != "") tooltip.AddData(new BubbleWidgetTextData(text, style, TextAlignment.Left));
        }

        void AddSermon(string name, List<CraftDefinition> crafts)
        {
            var needed = Range(crafts, static craft => craft.needs_quality);
            Add(needed == "" ? "" : NQL.L("preach_params", "(cross)" + needed), UITextStyles.TextStyle.TinyDescription);
            Add(LocalizedLabel.ColorizeTags(NQL.Describe(name), LocalizedLabel.TextColor.SpeechBubble), UITextStyles.TextStyle.TinyDescription);
            if (DescribeRewards(crafts) is not { Length: > 0 } rewards) return;
            Add(NQL.L("preach_params_2"), UITextStyles.TextStyle.HintTitle);
            Add(rewards, UITextStyles.TextStyle.TinyDescription);
        }
    }

    /// <summary>The sermons behind a product with several qualities.</summary>
    private static List<CraftDefinition> FindSermons(Item product)
    {
        var kinds = product.multiquality_items.ConvertAll(GameBalance.me.GetDataOrNull<ItemDefinition>);
        // One quality of another type, or without a definition, rules out the whole product. A
        // product without qualities passes the test but yields an empty list, so it isn't treated
        // as a sermon either.
        return kinds.TrueForAll(static kind => kind is { type: ItemDefinition.ItemType.Preach }) ? [.. kinds.Select(static kind => kind!.linked_craft).OfType<CraftDefinition>()] : [];
    }

    /// <summary>What the sermons bring at least and at most. Factors are shares, money is counted in hundredths.</summary>
    private static string DescribeRewards(List<CraftDefinition> sermons)
    {
        var faith = Range(sermons, static craft => Reward(craft, "faith"));
        var money = Range(sermons, static craft => Reward(craft, "money") / 100f, static sum => Trading.FormatMoney(sum));
        var gifts = faith == "" ? money : $"{NQL.L("faith")} (x{faith}){(money == "" ? "" : ", ")}{money}";
        string[] lines = [Share("sermon_money_k", static craft => craft.k_money), Share("sermon_faith_k", static craft => craft.k_faith), gifts];
        return string.Join('\n', lines.Where(static line => line != ""));

        // A factor of 0.25 in one sermon and 0.5 in another gives "+25-50%"; if all round to 0 the
        // line is left out.
        string Share(string text, Func<CraftDefinition, float> k) => Range(sermons, craft => MathF.Round(k(craft) * 100)) is { Length: > 0 } percent ? NQL.L(text, $"+{percent}%") : "";

        // An output can hold several items of the same id, so their values are added up; none
        // gives 0.
        static int Reward(CraftDefinition craft, string id) => craft.output.Where(item => item.id == id).Sum(static item => item.value);
    }

    /// <summary>"1-3", or one number where all are the same; nothing where that is 0.</summary>
    private static string Range(List<CraftDefinition> sermons, Func<CraftDefinition, float> value, Func<float, string>? print = null)
    {
        // Min and Max throw on an empty list, so callers must make sure that there is at least one
        // sermon.
        var (least, most) = (sermons.Min(value), sermons.Max(value));
        print ??= static number => number.ToString(CultureInfo.InvariantCulture);
        // Values 0 and 3 give "0-3", 2 and 2 give "2", 0 and 0 give "". A lower end of 0 bypasses
        // print and stays a bare "0", even for money.
        return least < most ? $"{(least == 0 ? "0" : print(least))}-{print(most)}" : most > 0 ? print(most) : "";
    }
}
