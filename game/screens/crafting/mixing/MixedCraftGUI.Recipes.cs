using Hollowmere.Engine;

namespace Hollowmere;

// A mixture is named after its station and what lies in its slots. Where there is none, it becomes a sludge that is named
// after what would have been right in its place: whoever can read its colour knows more than before.
public sealed partial class MixedCraftGUI
{
    private const int FIELDS = 4;
    private const string NOTHING = "_";

    public string GetCraftDefinitionId(bool for_empty)
    {
        var things = _current_preset!.GetSelectedItems().ConvertAll(static item => item.IsEmpty() ? "" : item.id);
        var fields = for_empty ? NameSludge(things) : things;
        return $"mix:{craftery_wgo!.obj_id}:{string.Join(':', fields)}{new string(':', Math.Max(0, FIELDS - fields.Count))}";
    }

    private CraftDefinition? FindCraft() => Find(GetCraftDefinitionId(for_empty: false)) ?? Find(GetCraftDefinitionId(for_empty: true));

    private CraftDefinition? Find(string id) => crafts.Find(craft => craft.id == id);

    /// <summary>Of all mixtures that have one of these things in its place, any gives the colour.</summary>
    private static List<string> NameSludge(List<string> things)
    {
        var fields = things.ConvertAll(static _ => NOTHING);
        var alike = GameBalance.me.craft_data.FindAll(craft => craft.craft_type == CraftDefinition.CraftType.MixedCraft && craft.needs.Count == things.Count && FindRight(craft, things) >= 0);
        if (alike.Count == 0)
        {
            Log.Warning($"Not found any proper alchemy ingridient for set {{{string.Join(", ", things.Select(static id => $"\"{id}\""))}}}");
            return fields;
        }
        var chosen = alike[Chance.Range(0, alike.Count)];
        Log.Info($"Selected alchemy goo craft: {chosen.id}");
        var right = FindRight(chosen, things);
        var missing = chosen.needs.Where((_, place) => place != right).Select(static need => ItemDefinition.GetGooFromAlchemyIngridient(need.id)).Take(fields.Count).ToList();
        for (var i = 0; i < missing.Count; i++) fields[i] = missing[i];
        return fields;
    }

    /// <summary>The first place at which the mixture asks for just this thing; -1 without any.</summary>
    private static int FindRight(CraftDefinition craft, List<string> things)
    {
        for (var place = 0; place < things.Count; place++) if (craft.needs[place].id == things[place]) return place;
        return -1;
    }

    /// <summary>A powder first, then a fluid, then an essence, and nothing twice. Sludge fits anywhere.</summary>
    private InventoryWidget.ItemFilterResult FilterByAlchemy(Item item)
    {
        if (item.definition is not { } definition) return InventoryWidget.ItemFilterResult.Hide;
        var fits = definition.alch_type == ItemDefinition.AlchemyType.Universal || (int)definition.alch_type == _current_preset!.items.IndexOf(_current_item_gui!) + 1;
        return fits && !_current_preset!.items.Exists(cell => cell.item?.id == item.id) ? InventoryWidget.ItemFilterResult.Active : InventoryWidget.ItemFilterResult.Inactive;
    }
}
