/*
 * Builds the description of an item line by line, in a fixed order. GetItemDescription works out
 * the effects text first, then asks a helper for each line that suits the item, and its local Add
 * joins those that aren't empty. A helper returns "" when it has nothing to say. Rat lines are
 * chosen by the definition of real_item, so they are left out when that is null. GetTooltipData
 * shows the result under the item's name.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Hollowmere.Engine;

namespace Hollowmere;

// What a player reads about a kind of item: what it does in numbers, and then its description.
public sealed partial class ItemDefinition
{
    /// <summary>
    /// Rat bonuses closer than this to no effect aren't shown: less than 0.01 for a sum, less than
    /// 1 percent for a factor.
    /// </summary>
    private const float NOTICEABLE = 0.01f;

    /// <summary>
    /// The lazy group ends at the first quote that a bracket follows, so AddBuff("b_1") gives b_1.
    /// </summary>
    [GeneratedRegex("""AddBuff\("(.+?)"\)""")]
    private static partial Regex BuffCall { get; }

    public string GetItemDescription(Item? real_item = null)
    {
        var lines = "";
        var effects = GetEffectsText();
        // For a tool that can't be used, the effects are shown as the energy it spends; for a
        // usable item the same text goes into GetUseLine instead.
        if (!can_be_used && is_tool && effects != "") Add(NQL.L("tool_energy_spend", effects));
        if (type == ItemType.Preach) Add(GetSermonLine());
        if (q_hint != "" && (!show_q_hint.has_expression || show_q_hint.EvaluateBoolean())) Add(NQL.L(q_hint, GetQualityString(real_item)));
        if (is_tool) Add(GetToolLine());
        if (can_be_used) Add(GetUseLine(effects));
        if (real_item?.definition is { type: ItemType.Rat }) AddRat(real_item);
        if (real_item?.definition is { type: ItemType.RatBuff }) Add(GetRatBuffLine());
        if (armor > 0) Add(NQL.L("armor_hint", Write(armor)));
        Add(GetDescriptionText());
        return lines;

        void Add(string line)
        {
            if (line != "") lines = lines.ConcatWithSeparator(line);
        }

        void AddRat(Item rat)
        {
            Add(GetRatStatus(rat));
            Add(rat.GetRatDescription(false));
        }
    }

    /// <summary>The designers' text, or nothing. Items with stars can share that of their kind.</summary>
    private string GetDescriptionText()
    {
        var key = id + "_d";
        var text = NQL.L(key);
        // A text equal to its key counts as missing. "herb:2" looks for "herb:2_d" and then for
        // "herb_d".
        if (text == key && id.Contains(':'))
        {
            key = GetNameWithoutQualitySuffix() + "_d";
            text = NQL.L(key);
        }
        return text == key ? "" : LocalizedLabel.ColorizeTags(text, LocalizedLabel.TextColor.SpeechBubble);
    }

    private string GetEffectsText()
    {
        var expressions = new GameRes();
        foreach (var expression in on_use_expressions)
        {
            if (!expression.has_expression) continue;
            // Formulas are split into atoms and handed to the formatter apart from the fixed
            // amounts in params_on_use.
            foreach (var atom in GameRes.ParseSmartExpression(expression).ToAtomList()) expressions.Add(atom);
        }
        return params_on_use.ToFormattedString(true, expressions);
    }

    private string GetSermonLine()
    {
        // A sermon must have a craft, but one that needs no quality adds no line.
        if (linked_craft is { } craft) return craft.needs_quality > 0 ? NQL.L("preach_params", "(cross)" + Write(craft.needs_quality)) : "";
        Log.Error($"Sermon {id} has no preaching craft!");
        return "";
    }

    private string GetToolLine()
    {
        // A weapon shows its damage and no efficiency; zero or less gives no line.
        if (IsWeapon()) return parameters.GetInt("damage") is > 0 and var damage ? $"{damage} {NQL.L("damage")}" : "";
        return GameBalance.me.GetToolEfficiencyPercent(this) is > 0 and var percent ? NQL.L("tool_eff_hint", $"{percent}%") : "";
    }

    private string GetUseLine(string effects)
    {
        var buff = GetBuffText();
        var effect = buff == "" ? effects : effects.ConcatWithSeparator(buff, ", ");
        return effect == "" ? "" : $"{NQL.L("item_effect_on_use")} {effect}";
    }

    private string GetBuffText()
    {
        var text = "";
        foreach (var expression in on_use_expressions)
        {
            // The expression is searched as text and not run, so its buff can be named before the
            // item is used.
            if (BuffCall.Match(expression.GetRawExpressionString()) is not { Success: true } call) continue;
            if (GameBalance.me.GetData<BuffDefinition>(call.Groups[1].Value) is not { } buff) continue;
            var description = buff.GetDescriptionIfExists();
            text = $"[c][C16000]{buff.GetLocalizedName()}[-][/c]" + (description == "" ? "" : $" ({description})");
        }
        return text;
    }

    private static string GetRatStatus(Item rat)
    {
        foreach (var buff in rat.GetAllRatBuffs() ?? [])
        {
            // The test for a decrease above zero also guards the division below. The first buff
            // that passes ends the search.
            if (buff.definition is not { has_durability: true, durability_decrease: > 0 } kind) continue;
            // What is left, divided by the loss per second, is the time left, cut to whole
            // seconds; 125 of them read "2:05".
            var seconds = (int)(buff.durability / kind.durability_decrease);
            return NQL.Labelled(NQL.L("rat_status"), $"{kind.GetItemName()} ({seconds / 60}:{seconds % 60:00})");
        }
        return "";
    }

    private string GetRatBuffLine()
    {
        // Each piece ends in its own space and an empty one adds nothing, so they are joined
        // without separators.
        return Sum(rat_speed_add, "(speed)") + Sum(rat_obedience_add, "(obedience)") + Factor(rat_speed_multiply, "(speed)") + Factor(rat_obedience_multiply, "(obedience)");

        static string Sum(float value, string icon) => MathF.Abs(value) < NOTICEABLE ? "" : $"{Signed(value)}{icon} ";
        // 1.25 becomes "+25%" and 0.8 becomes "-20%"; rounding to one decimal removes the float
        // error of the subtraction.
        static string Factor(float value, string icon) => MathF.Abs(value - 1) < NOTICEABLE ? "" : $"{Signed(MathF.Round((value - 1) * 100, 1))}%{icon} ";
        static string Signed(float value) => (value > 0 ? "+" : "") + Write(value);
    }

    /// <summary>
    /// At most two decimals, with a point in any language: 1.5 gives "1.5" and 2 gives "2".
    /// </summary>
    private static string Write(float number) => number.ToString("0.##", CultureInfo.InvariantCulture);
}
