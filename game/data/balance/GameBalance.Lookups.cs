/*
 * Answers questions about recipes, qualities and tools from the indexes that CreateCaches fills,
 * or by a walk through the records where no index serves. Lists that come out of an index are the
 * stored ones, so a caller has to copy them before changing anything, as CraftComponent does.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public sealed partial class GameBalance
{
    private const int MAX_SUFFIXES = 12;

    /// <summary>Shared; nobody may add to it.</summary>
    public static readonly List<string> EMPTY_STRING_LIST = [];

    public LevelGrades? GetLevelGradeById(string id) => grade_levels.Find(grades => grades.grade_id == id);

    public GameRes GetObjectRes(string obj_id) => GetDataOrNull<ObjectDefinition>(obj_id)?.res ?? new GameRes();

    public List<CraftDefinition> GetCraftsForObject(string obj_id)
    {
        // The result of a miss is stored even when it is empty, so the walk isn't repeated for
        // that object.
        if (!_craft_obj_hash.TryGetValue(obj_id, out var crafts))
            _craft_obj_hash[obj_id] = crafts = craft_data.FindAll(craft => craft.craft_in.Contains(obj_id));
        return crafts;
    }

    public CraftDefinition? GetFixCraftForItem(string item_id) =>
        craft_data.Find(craft => craft.craft_type == CraftDefinition.CraftType.Fixing && MakesFirst(craft, item_id));

    public CraftDefinition? GetRemoveCraftForItem(string obj_id, string item_id)
    {
        var found = craft_data.Find(craft =>
            craft.craft_in.Contains(obj_id) && craft.set_out_wgo_params_on_start && MakesFirst(craft, item_id));
        if (found == null) Log.Info($"Couldn't find a removal craft for item: {item_id}");
        return found;
    }

    /// <summary>The ids of all qualities of an item.</summary>
    public List<string> GetItemsOfBaseName(string base_name) =>
        _items_basename_cache.GetValueOrDefault(base_name, EMPTY_STRING_LIST);

    /// <summary>
    /// At a reference of 1, an efficiency of 1.5 gives 150. Halves go to the even number, so 0.125
    /// gives 12.
    /// </summary>
    public int GetToolEfficiencyPercent(ItemDefinition tool_item) =>
        _tool_minimum_efficiency.TryGetValue(tool_item.type, out var reference)
            ? (int)MathF.Round(tool_item.efficiency * 100 / reference)
            : 0;

    /// <summary>The objects in which an item is made, or else its kind without the quality.</summary>
    public List<ObjectDefinition> GetItemCraftsIn(string item_id)
    {
        for (var cuts = 0; cuts <= MAX_SUFFIXES; cuts++)
        {
            // An entry ends the search even when its list is empty. Otherwise the suffix is cut
            // off and the shorter id tried; the limit ends the loop even if a cut leaves a colon.
            if (_craft_item_obj_hash.TryGetValue(item_id, out var objects)) return objects;
            if (!item_id.Contains(':')) break;
            item_id = ItemDefinition.StaticGetNameWithoutQualitySuffix(item_id);
        }
        return [];
    }

    /// <summary>
    /// A recipe that gives nails and then wood is found for nails, not for wood.
    /// </summary>
    private static bool MakesFirst(CraftDefinition craft, string item_id) =>
        craft.output.Count > 0 && craft.output[0].id == item_id;
}
