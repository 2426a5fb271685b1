/*
 * Rates single items, bodies and whole containers from their definitions, parameters and
 * durability. A body's quality lies between its two quality parameters, and its durability decides
 * where. The inventory methods combine the entries, by sum for quality and by product for
 * multipliers. Skulls are counted separately, from the body and the parts directly inside it.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// How good an item, a body or the contents of a container are.
public partial class Item
{
    [Names(Target.Item)] private const string BODY = "body";
    private const string MIN_QUALITY = "min_quality";
    private const string MAX_QUALITY = "max_quality";
    private const float NO_MULTIPLIER = 0.001f;

    private bool is_body => id == BODY || definition is { type: ItemDefinition.ItemType.Body };

    /// <summary>
    /// Grave pieces are rounded to one decimal and ignore the count: quality 3 at durability 0.75
    /// gives 22.5, rounded to the even 22, so 2.2. Other goods count per unit.
    /// </summary>
    public float GetItemQuality()
    {
        if (IsEmpty() || definition is null) return 0;
        if (is_body) return GetParam(MIN_QUALITY) > GetParam(MAX_QUALITY) ? ReportBodyQualities(0) : GetBodyQuality();
        return definition.type is ItemDefinition.ItemType.GraveStone or ItemDefinition.ItemType.GraveFence or ItemDefinition.ItemType.GraveCover
            ? MathF.Round(definition.quality * 10 * durability) / 10
            : definition.quality * value;
    }

    /// <summary>
    /// The neutral result here is 1, since it is a factor. Equal bounds are reported and give 1,
    /// whereas GetItemQuality accepts them.
    /// </summary>
    public float GetItemQualityMultiplyer()
    {
        if (IsEmpty() || definition is null) return 1;
        if (!is_body) return definition.quality_multiplyer;
        return GetParam(MAX_QUALITY) > GetParam(MIN_QUALITY) ? GetBodyQuality() : ReportBodyQualities(1);
    }

    /// <summary>Of what lies inside; a body counts with what is inside it.</summary>
    public float GetInventoryQuality(string? ignore_item_id = null)
    {
        var quality = 0f;
        foreach (var entry in inventory)
        {
            if (entry?.definition is null || entry.id == ignore_item_id) continue;
            // A body's own quality is not added, just that of its contents; the ignored id applies
            // in there too.
            quality += entry.definition.type == ItemDefinition.ItemType.Body ? entry.GetInventoryQuality(ignore_item_id) : entry.GetItemQuality();
        }
        return quality;
    }

    public float GetInventoryQualityMultiplier()
    {
        if (inventory.Count == 0) return 0;
        var multiplier = 1f;
        foreach (var entry in inventory)
        {
            // A factor near zero is taken as none, or one such entry would wipe out the product:
            // 1.5, 0 and 2 give 3.
            if (entry?.definition is { } entry_definition && Math.Abs(entry_definition.quality_multiplyer) >= NO_MULTIPLIER) multiplier *= entry_definition.quality_multiplyer;
        }
        return multiplier;
    }

    public int GetRedSkullsValue() => IsEmpty() || definition is null ? 0 : definition.q_minus + GetParamInt(RED_SKULL_MOD_RES_NAME);
    public int GetWhiteSkullsValue() => IsEmpty() || definition is null ? 0 : definition.q_plus + GetParamInt(WHITE_SKULL_MOD_RES_NAME);

    /// <summary>The skulls of a body and its parts. A body in bad condition shows only some of its white ones.</summary>
    public void GetBodySkulls(out int negative, out int positive, out int positive_avaialble, bool dont_count_self = false)
    {
        negative = dont_count_self ? 0 : GetRedSkullsValue();
        positive = dont_count_self ? 0 : GetWhiteSkullsValue();
        foreach (var part in inventory)
        {
            negative += part?.GetRedSkullsValue() ?? 0;
            positive += part?.GetWhiteSkullsValue() ?? 0;
        }
        // Modifiers can make single values negative, so the limit comes after the sum: -1 and 3
        // give 2, -3 and 2 give 0.
        negative = Math.Max(0, negative);
        positive = Math.Max(0, positive);
        var condition = (int)MathF.Ceiling(durability * 100);
        // Multiplying before the integer division keeps the share from dropping to 0. At or below
        // the threshold it rounds down: 7 skulls at condition 50 would give 350 / 100 = 3.
        positive_avaialble = condition > SnorvConsts.BODY_DURABILITY_THAT_COUNTS_AS_100 ? positive : positive * condition / 100;
    }

    /// <summary>
    /// With bounds 2 and 10, durability 0.25 gives 2 + 8 * 0.25 = 4.
    /// </summary>
    private float GetBodyQuality() => GetParam(MIN_QUALITY) + ((GetParam(MAX_QUALITY) - GetParam(MIN_QUALITY)) * durability);

    private float ReportBodyQualities(float instead)
    {
        Log.Error(FormattableString.Invariant($"Something wrong with body qualities: [{id}] = {{{GetParam(MIN_QUALITY)}; {GetParam(MAX_QUALITY)}}}"));
        return instead;
    }
}
