/*
 * Looks up which crafts concern an item and what alchemy can make of it. Sermon and survey crafts
 * are found by an id built from a prefix and the item's id. GetItemDetails calls MakeDetails and
 * keeps the result until ResetLanguageCache; for an item without an alchemy type this walks all
 * crafts in FindDecomposes. The id of a goo is made from text alone, without a lookup.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// What the crafts say about an item.
public sealed partial class ItemDefinition
{
    /// <summary>The craft of a sermon.</summary>
    public CraftDefinition? linked_craft
    {
        get
        {
            // Only a craft with an id is taken from the field; after a miss the next read searches
            // again.
            if (_linked_craft is { id: not "" }) return _linked_craft;
            _linked_craft = GameBalance.me.GetData<CraftDefinition>($"pray:{id}");
            if (_linked_craft == null) Log.Error($"Craft for sermon not found: {id}");
            return _linked_craft;
        }
    }

    /// <summary>
    /// The base name goes before the item's own id: "book:2" tries "surv:book" and then
    /// "surv:book:2".
    /// </summary>
    public CraftDefinition? GetSurveyCraft() =>
        GameBalance.me.GetDataOrNull<CraftDefinition>($"surv:{GetNameWithoutQualitySuffix()}")
        ?? GameBalance.me.GetDataOrNull<CraftDefinition>($"surv:{id}");

    private ItemDetails MakeDetails()
    {
        var details = new ItemDetails { crafts_in = GameBalance.me.GetItemCraftsIn(id) };
        if (alch_type == AlchemyType.None) details.alchemy = new ItemDetailsAlchemy { decomposes = FindDecomposes() };
        return details;
    }

    private List<AlchemyType> FindDecomposes()
    {
        var found = new List<AlchemyType>();
        foreach (var craft in GameBalance.me.craft_data)
        {
            if (craft.craft_type != CraftDefinition.CraftType.AlchemyDecompose) continue;
            // The counts are tested first, since needs[0] and output[0] would throw on an empty
            // list.
            if (craft.needs.Count == 0 || craft.output.Count == 0 || !IsMeantBy(craft.needs[0].id)) continue;
            var product = GameBalance.me.GetDataOrNull<ItemDefinition>(craft.output[0].id);
            if (product is { alch_type: not AlchemyType.None } && !found.Contains(product.alch_type))
                found.Add(product.alch_type);
        }
        return found;
    }

    /// <summary>A craft that needs "herb" takes "herb:2" as well.</summary>
    private bool IsMeantBy(string needed_id) => needed_id == id || (id.Contains(':') && id.Contains(needed_id));

    /// <summary>The id of the goo that an alchemy ingredient turns into.</summary>
    public static string GetGooFromAlchemyIngridient(string? ingridient)
    {
        const int number_at = 8;
        if (string.IsNullOrEmpty(ingridient)) return "";
        // Drops all up to the last colon, so "a:powder_ash" becomes "powder_ash" and ends as
        // "goo_ash".
        var id = ingridient[(ingridient.LastIndexOf(':') + 1)..];
        if (!id.StartsWith("alchemy_"))
        {
            var kind = id.StartsWith("powder_") ? "powder_" : id.StartsWith("drop_") ? "drop_" : null;
            return "goo_" + (kind == null ? id : id.Replace(kind, ""));
        }
        // Keeps the read at index 8 inside the text; "alchemy_1" has nine characters and is
        // refused.
        if (id.Length < number_at + 2)
        {
            Log.Error($"Wrong alchemy ingridient: {id}");
            return "";
        }
        if (id[number_at] is < '1' or > '3')
        {
            Log.Error($"Wrong alchemy ingridient number: {id}[{number_at}]={id[number_at]}");
            return "";
        }
        // "alchemy_2_salt" loses "alchemy_2_" and gives "goo_salt".
        return "goo_" + id.Replace($"alchemy_{id[number_at]}_", "");
    }
}
