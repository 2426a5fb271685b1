using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

// What an unlock tells whoever points at it.
public sealed partial class TechUnlock
{
    private static readonly string[] _points = ["r", "g", "b", "v"];

    public void GetTooltip(Tooltip? tooltip)
    {
        if (tooltip == null) return;
        var data = GetData();
        Add(data.name, UITextStyles.TextStyle.HintTitle);
        tooltip!.AddData(new BubbleWidgetBlankSeparatorData());
        if (type != TechUnlockType.Craft)
        {
            Add(data.description, UITextStyles.TextStyle.TinyDescription);
            return;
        }
        if (GameBalance.me.GetDataOrNull<CraftDefinition>(id)?.output.Find(static item => !_points.Contains(item.id)) is not { } product) return;
        var definition = product.definition ?? GameBalance.me.GetDataOrNull<ItemDefinition>(product.id + ":1");
        var sermons = FindSermons(product);
        if (sermons.Count > 0) AddSermon(product.id, sermons);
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
            var quality = NQL.L("preach_params", "(cross)" + Range(crafts.Select(static craft => craft.needs_quality)));
            Add(quality + LocalizedLabel.ColorizeTags(NQL.L(name + "_d"), LocalizedLabel.TextColor.SpeechBubble), UITextStyles.TextStyle.TinyDescription);
            Add(NQL.L("preach_params_2"), UITextStyles.TextStyle.HintTitle);
            var rewards = Range(crafts.Select(static craft => (float)craft.output.Where(static item => item.id == "faith").Sum(static item => item.value)));
            var text = NQL.L("sermon_money_k", $"+{Range(crafts.Select(static craft => craft.k_money))}%") + "\n" + NQL.L("sermon_faith_k", $"+{Range(crafts.Select(static craft => craft.k_faith))}%");
            Add(rewards == "" ? text : $"{text}\n{NQL.L("faith")} (x{rewards})", UITextStyles.TextStyle.TinyDescription);
        }
    }

    /// <summary>The sermons behind a product with several qualities.</summary>
    private static List<CraftDefinition> FindSermons(Item product)
    {
        var kinds = product.multiquality_items.ConvertAll(GameBalance.me.GetDataOrNull<ItemDefinition>);
        return kinds.TrueForAll(static kind => kind is { type: ItemDefinition.ItemType.Preach }) ? [.. kinds.Select(static kind => kind!.linked_craft).OfType<CraftDefinition>()] : [];
    }

    /// <summary>"1-3", or one number where all are the same.</summary>
    private static string Range(IEnumerable<float> values)
    {
        var (least, most) = (values.Min(), values.Max());
        return least < most ? string.Create(CultureInfo.InvariantCulture, $"{least}-{most}") : most > 0 ? most.ToString(CultureInfo.InvariantCulture) : "";
    }
}
