using System.Text.RegularExpressions;

namespace Hollowmere;

// An id without a definition can stand for all the qualities of a thing: "beer" for "beer:1", "beer:2" and "beer:3".
public partial class Item
{
    private const string ADD_BUFF = """AddBuff\("(.+?)"\)""";

    /// <summary>Finds the qualities. Returns a report when there are none, else nothing.</summary>
    public string InitMultiqualityItems()
    {
        if (id is MONEY_ID or "r" or "g" or "b") return "";
        if (GameBalance.me.GetDataOrNull<ItemDefinition>(id) is { } own_definition)
        {
            own_definition.not_used = false;
            return "";
        }
        // The balance is loaded more than once, and a quality listed twice would be counted twice.
        multiquality_items.Clear();
        foreach (var quality in GameBalance.me.items_data)
        {
            if (!quality.id.StartsWith(id + ":", StringComparison.Ordinal)) continue;
            quality.not_used = false;
            multiquality_items.Add(quality.id);
        }
        return is_multiquality ? "" : $"Not found multiquality items for group \"{id}\"";
    }

    /// <summary>What all qualities have in common, and the range of their effects.</summary>
    public string GetMultiqualityItemDescription()
    {
        if (!is_multiquality) return "";
        var key = id + "d";
        var text = NQL.L(key);
        text = text == "" || text == key ? "" : LocalizedLabel.ColorizeTags(text, LocalizedLabel.TextColor.SpeechBubble) + "\n";

        var qualities = multiquality_items.Select(GameBalance.me.GetDataOrNull<ItemDefinition>).OfType<ItemDefinition>().ToList();
        if (qualities.Count == 0) return text;
        var effects = GameRes.ToFormattedString(qualities.ConvertAll(GetUseEffects));
        var first = qualities[0];
        if (!first.can_be_used) return first.is_tool && effects != "" ? text.ConcatWithSeparator(NQL.L("tool_energy_spend", effects), "\n") : text;

        effects = JoinTexts(effects, GetBuffText(first));
        return effects == "" ? text : text.ConcatWithSeparator($"{NQL.L("item_effect_on_use")} {effects}", "\n");
    }

    private static GameRes? GetUseEffects(ItemDefinition quality) =>
        quality.on_use_expressions.Select(GameRes.ParseSmartExpression).Aggregate(quality.params_on_use, (sum, effects) => sum + effects);

    private static string GetBuffText(ItemDefinition quality)
    {
        var text = "";
        foreach (var expression in quality.on_use_expressions)
        {
            var buff_id = Regex.Match(expression.GetRawExpressionString(), ADD_BUFF).Groups[1].Value;
            if (buff_id == "" || GameBalance.me.GetDataOrNull<BuffDefinition>(buff_id) is null) continue;
            var description = NQL.Describe(buff_id);
            text = $"[c][C16000]{NQL.L(buff_id)}[-][/c]" + (description == "" ? "" : $" ({description})");
        }
        return text;
    }
}
