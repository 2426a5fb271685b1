using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Turns a drop table into the items of one occasion.</summary>
public static class ResModificator
{
    /// <summary>
    /// Each entry drops by its own chance, and of those with a chance group exactly one by weight, whatever the groups'
    /// numbers are. The table stays as it is.
    /// </summary>
    public static List<Item> ProcessItemsListBeforeDrop(List<Item> items, WorldGameObject? wgo, WorldGameObject? character, Item? exclude_item = null)
    {
        var result = new List<Item>();
        foreach (var item in items)
        {
            if (item.chance_group == Item.NO_GROUP && item.self_chance?.EvaluateChance(wgo, character) != false) result.Add(new Item(item));
        }
        if (PickFromGroup(items, wgo, character) is { } picked) result.Add(new Item(picked));
        if (exclude_item is not null) result.RemoveAll(item => BaseId(item.id).SequenceEqual(BaseId(exclude_item.id)));
        foreach (var item in result) RollCount(item, wgo, character);
        return result;
    }

    private static Item? PickFromGroup(List<Item> items, WorldGameObject? wgo, WorldGameObject? character)
    {
        var candidates = new List<(Item item, float sum)>();
        var sum = 0f;
        foreach (var item in items)
        {
            if (item.chance_group == Item.NO_GROUP) continue;
            var weight = item.common_chance?.EvaluateFloat(wgo, character) ?? 0;
            if (weight > 0) candidates.Add((item, sum += weight));
        }
        var roll = Chance.Range(0f, sum);
        return candidates.Find(candidate => roll <= candidate.sum).item;
    }

    /// <summary>How many of an entry there can be; the highest is never below the lowest.</summary>
    public static (int lowest, int highest) GetCountRange(Item item, WorldGameObject? wgo, WorldGameObject? character)
    {
        if (item.min_value is not { has_expression: true }) return (item.value, item.value);
        var lowest = Math.Max(0, (int)MathF.Round(item.min_value.EvaluateFloat(wgo, character)));
        var highest = (int)MathF.Round(item.max_value?.EvaluateFloat(wgo, character) ?? 0);
        return (lowest, Math.Max(lowest, highest));
    }

    private static void RollCount(Item item, WorldGameObject? wgo, WorldGameObject? character)
    {
        var (lowest, highest) = GetCountRange(item, wgo, character);
        item.value = highest > lowest ? Chance.Range(lowest, highest + 1) : lowest;
    }

    private static ReadOnlySpan<char> BaseId(string id) => id.IndexOf(':') is >= 0 and var colon ? id.AsSpan(0, colon) : id;
}
