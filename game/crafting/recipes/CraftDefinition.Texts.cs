/*
 * Builds the name, description and cost lines that windows show for a recipe. GetNameNonLocalized
 * yields a text key, which GetDescription turns into prose, adding the zone quality for things to
 * be built. GetSpendTxt joins strength, time, fire and tools into one marked-up string, with red
 * for what the player or station lacks. Costs are evaluated against the given station, so the same
 * recipe may read differently at another one.
 */
using System.Globalization;

namespace Hollowmere;

// What the windows say about a recipe.
public partial class CraftDefinition
{
    [Names(Target.Item)] private const string FIRE = "fire";
    private const float SMALLEST_QUALITY = 1e-5f;

    /// <summary>
    /// Filled by the first call that finds no custom name. Later changes to the id, output or built
    /// object don't reach it.
    /// </summary>
    private string? _cached_name;

    public string GetNameNonLocalized() => custom_name != "" ? custom_name : _cached_name ??= FindName();

    public string GetDescription()
    {
        // A recipe named after its first product, or one that crates an item, borrows the text of
        // that product.
        if (output.Count > 0 && (is_item_crating_craft || GetNameNonLocalized() == output[0].id)) return DescribeItem(output[0]);
        var text = NQL.Describe(GetNameNonLocalized());
        if (this is not ObjectCraftDefinition { build_type: ObjectCraftDefinition.BuildType.Put } build || id == REMOVE) return text;
        var quality = GetShownQuality(build.out_obj);
        return quality is null ? text : text.ConcatWithSeparator("(*)" + quality.Value.ToString(CultureInfo.InvariantCulture), ", ");
    }

    /// <summary>What the craft costs besides its ingredients, a line each.</summary>
    public string GetSpendTxt(WorldGameObject wgo, int multiplier = 1)
    {
        var text = GetStrengthText(wgo);
        // Only stations that work by themselves show a time, and one that rounds to zero is left
        // out. 125 seconds read 2:05.
        if (is_auto && craft_time.has_expression && (int)MathF.Round(craft_time.EvaluateFloat(wgo)) is not 0 and var seconds)
        {
            var time = TimeSpan.FromSeconds(seconds);
            text = text.ConcatWithSeparator($"[c](time)[/c]{time.Minutes}:{time.Seconds:00}");
        }
        foreach (var fuel in needs_from_wgo)
        {
            if (fuel.id != FIRE) continue;
            // The multiplier scales the fire alone; strength and time are given for a single
            // piece.
            var amount = fuel.value * multiplier;
            text = text.ConcatWithSeparator(wgo.data.IsEnoughItems(fuel, "", 0, multiplier) ? $"[c](fire2)[/c]{amount}" : $"[c](fire2)[ff1111]{amount}[-][/c]");
        }
        return text + GetToolsText(wgo);
    }

    private static string DescribeItem(Item item) => item.is_multiquality ? item.GetMultiqualityItemDescription() : NQL.Describe(item.id);

    private string FindName()
    {
        if (this is ObjectCraftDefinition { out_obj: not "" } build) return build.out_obj;
        var parts = id.Split(':');
        // An id of three or more parts is named by its third, so "a:b:c" gives "c". One of two
        // parts is looked up whole as an item. Ids without a colon and the alchemy mixes take the
        // name of their first real product. The id itself is the last resort.
        if (parts.Length > 1 && !id.StartsWith("mix:mf_alchemy", StringComparison.Ordinal)) return parts.Length > 2 ? parts[2] : GameBalance.me.GetDataOrNull<ItemDefinition>(id)?.GetItemName(localized: false) ?? id;
        return GetFirstRealOutput()?.definition?.GetItemName(localized: false) ?? id;
    }

    /// <summary>Energy of the player, or gratitude for orders from afar.</summary>
    private string GetStrengthText(WorldGameObject wgo)
    {
        var is_afar = CraftComponent.is_ordered_from_afar;
        var expression = is_afar ? gratitude_points_craft_cost : energy;
        if (!expression.has_expression) return "";
        var cost = (int)MathF.Round(expression.EvaluateFloat(wgo));
        if (cost == 0) return "";
        var tool_factor = GetToolFactor(wgo);
        // A cost of 10 with a tool factor of 0.8 is shown as 8. Factors within about 0.01 of 1
        // leave the cost alone.
        if (!tool_factor.EqualsTo(1, 0.01f)) cost = (int)MathF.Round(tool_factor * cost);
        if (!is_afar) return $"[c](en)[/c]{cost}";
        var player = MainGame.me.player;
        return player.gratitude_points < expression.EvaluateFloat(player) ? $"(gratitude_points)[c][ff1111]{cost}[/c]" : $"[c](gratitude_points)[/c]{cost}";
    }

    /// <summary>The best of the tools on the belt decides.</summary>
    private static float GetToolFactor(WorldGameObject wgo)
    {
        var factor = 1f;
        var player = MainGame.me.player;
        foreach (var type in wgo.obj_def?.tool_actions.action_tools ?? [])
        {
            // Starting from 1 and taking the minimum means that a tool can only make work cheaper,
            // and that tools don't add up: 0.8 and 0.6 give 0.6.
            if (type != ItemDefinition.ItemType.Hand && player.GetEquippedTool(type)?.definition is { tool_energy_k.has_expression: true } tool)
                factor = Math.Min(factor, tool.tool_energy_k.EvaluateFloat(wgo, player));
        }
        return factor;
    }

    /// <summary>Where bare hands do, only the tools he has are worth a word.</summary>
    private static string GetToolsText(WorldGameObject wgo)
    {
        var text = "";
        if (wgo.obj_def?.tool_actions is not { } actions) return text;
        var hands_do = actions.action_tools.Contains(ItemDefinition.ItemType.Hand);
        for (var i = 0; i < actions.action_tools.Count; i++)
        {
            // The index also reads action_k below, so both lists must keep the same order and
            // action_k must be no shorter.
            var type = actions.action_tools[i];
            if (type == ItemDefinition.ItemType.Hand || (hands_do && MainGame.me.player.GetEquippedTool(type) is null)) continue;
            var name = type.ToString().ToLowerInvariant();
            // Rounded down twice: a factor of 0.456 becomes 45, and an efficiency of 1.5 makes
            // that 67%. A tool he lacks gets a red sign without a number.
            text += MainGame.me.player.GetEquippedTool(type)?.definition is { } tool
                ? $"\n[c]({name}_s)[/c]\n{(int)MathF.Floor(MathF.Floor(actions.action_k[i] * 100) * tool.efficiency)}%"
                : $"\n[c][ff1111]({name}_s)[-][/c]";
        }
        return text;
    }

    /// <summary>What a building is worth to its zone. A building site stands for what will be there.</summary>
    private static float? GetShownQuality(string obj_id)
    {
        if (!IsShown(GameBalance.me.GetDataOrNull<ObjectDefinition>(obj_id), out var quality)) return null;
        // The site must itself be shown, or the method has already returned null. Its suffix is
        // cut off to find the finished object, and the site's own quality remains if that one
        // isn't shown.
        if (obj_id.EndsWith(ObjectDefinition.SITE, StringComparison.Ordinal) && IsShown(GameBalance.me.GetDataOrNull<ObjectDefinition>(obj_id[..^ObjectDefinition.SITE.Length]), out var finished)) return finished;
        return quality;
    }

    /// <summary>What depends on the standing object, such as whether it is lit, can't be told before it is built.</summary>
    private static bool IsShown(ObjectDefinition? definition, out float quality)
    {
        quality = 0;
        // Must come before the evaluation below, which is given no object to ask.
        if (definition is null || definition.quality.AsksItsObject) return false;
        quality = definition.quality.EvaluateFloat();
        // A grave whose quality is practically zero shows nothing, while the Shown type displays
        // even a zero.
        return definition.quality_type switch
        {
            ObjectDefinition.QualityType.Shown => true,
            ObjectDefinition.QualityType.Grave => Math.Abs(quality) >= SMALLEST_QUALITY,
            _ => false,
        };
    }
}
