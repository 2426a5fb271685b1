/*
 * Builds the indexes that spare later lookups a walk through the records: ids, qualities by base
 * name, reference efficiencies of tools, recipes by object and objects by product. LoadGameBalance
 * calls CreateCaches once the lists are read. Each index is emptied first, as loading the same
 * balance again runs all this a second time.
 */
namespace Hollowmere;

public sealed partial class GameBalance
{
    /// <summary>When set, the weakest tool of a type counts as 100 percent.</summary>
    public const bool NORMALIZE_TOOLS_EFFICIENCY_FOR_MINUMUM_100_PERCENT = false;

    [Names(Target.Object)] private const string GRAVE = "grave_ground";

    private readonly Dictionary<string, List<string>> _items_basename_cache = [];
    private readonly Dictionary<ItemDefinition.ItemType, float> _tool_minimum_efficiency = [];
    private readonly Dictionary<string, List<CraftDefinition>> _craft_obj_hash = [];
    private readonly Dictionary<string, List<ObjectDefinition>> _craft_item_obj_hash = [];

    private void CreateCaches()
    {
        // Both calls get their lists before anything is indexed, since the id cache stores
        // positions and knows only the records present by then.
        OrganGrades.AddTo(items_data);
        ThanksForWork.AddTo(craft_data);
        CreateIDsCache();
        CreateItemsBaseNameCache();
        CreateToolsCache();
        CreateCraftsCache();
        ObjectGroupDefinition.LinkObjectsToGroups();
        LinkQualities();
    }

    /// <summary>Recipes may ask for "beer" or give it, and mean any of its qualities.</summary>
    private void LinkQualities()
    {
        foreach (var craft in craft_data.Concat(craft_obj_data))
        {
            foreach (var item in craft.needs.Concat(craft.needs_from_wgo).Concat(craft.output)) item.InitMultiqualityItems();
        }
    }

    private void CreateItemsBaseNameCache()
    {
        _items_basename_cache.Clear();
        foreach (var item in items_data)
        {
            if (item.id.Contains(':')) ListIn(_items_basename_cache, item.GetNameWithoutQualitySuffix()).Add(item.id);
        }
    }

    private void CreateToolsCache()
    {
        _tool_minimum_efficiency.Clear();
        foreach (var items in items_data.Where(item => item.type != ItemDefinition.ItemType.None).GroupBy(item => item.type))
        {
            // With the constant false, the reference is 1 for each type in use. With true, a
            // weakest tool of 0.5 would make one of 1.5 count as 300 percent.
            _tool_minimum_efficiency[items.Key] =
                NORMALIZE_TOOLS_EFFICIENCY_FOR_MINUMUM_100_PERCENT ? items.Min(item => item.efficiency) : 1;
        }
    }

    private void CreateCraftsCache()
    {
        _craft_obj_hash.Clear();
        _craft_item_obj_hash.Clear();
        foreach (var craft in craft_data)
        {
            foreach (var obj_id in craft.craft_in)
            {
                // Hidden recipes are listed for their object too; only the index of products
                // leaves them out.
                ListIn(_craft_obj_hash, obj_id).Add(craft);
                if (obj_id != GRAVE && !craft.hidden && !craft.dont_show_in_hint) AddProducts(craft, obj_id);
            }
        }
    }

    /// <summary>A product that only an unknown object makes still gets its empty list.</summary>
    private void AddProducts(CraftDefinition craft, string obj_id)
    {
        foreach (var item in craft.output)
        {
            var objects = ListIn(_craft_item_obj_hash, item.id);
            var obj = GetData<ObjectDefinition>(obj_id);
            // Two recipes for one product at the same object would otherwise list the object
            // twice.
            if (obj != null && !objects.Contains(obj)) objects.Add(obj);
        }
    }

    private static List<T> ListIn<T>(Dictionary<string, List<T>> lists, string key)
    {
        // A missing list is created and stored, so what callers add lands in the index.
        if (!lists.TryGetValue(key, out var list)) lists[key] = list = [];
        return list;
    }
}
