/*
 * Growth stages are grouped once, when the class is first used, into a table from an object id to
 * the ids of its whole group. FindStages builds the table from numbered names, and GetStagesOfWGO
 * only reads it. A spawner belongs to the groups of many plants, so asking for it gives a wider
 * answer than asking for one plant.
 */
namespace Hollowmere;

/// <summary>What a growing thing was before and will be later: whoever looks for it may meet any of these.</summary>
public static class WorldGameObjectExtensions
{
    [Names(Target.Object)] private const string TREE_SPAWNER = "tree_spawner";
    [Names(Target.Object)] private const string TREE_MICRO = "tree_micro";
    [Names(Target.Object)] private const string MUSHROOM_SPAWNER = "mushroom_spawner";
    [Names(Target.Object)] private const string FLOWER_SPAWNER = "flower_spawner";
    private const string STUMP = "_stump";
    private const string DONE = "_done";

    private static readonly string[] _trees = [.. Ids("tree_1_", 4), .. Ids("tree_2_", 6), .. Ids("tree_3_", 4)];
    private static readonly string[] _mushrooms = [.. Ids("mushroom_", 2)];
    private static readonly string[] _flowers = [.. Ids("flower_small_", 9)];
    /// <summary>
    /// Must stay below the three arrays: static fields are set from top to bottom, and FindStages
    /// reads them.
    /// </summary>
    private static readonly Dictionary<string, string[]> _stages = FindStages();

    /// <summary>
    /// Gives a copy, since several ids share one stored array. An id outside the table is its own
    /// only stage.
    /// </summary>
    public static string[] GetStagesOfWGO(string obj_id) => _stages.TryGetValue(obj_id, out var stages) ? [.. stages] : [obj_id];

    private static Dictionary<string, string[]> FindStages()
    {
        var all = new Dictionary<string, string[]>();
        // "tree_1_2" and "tree_1_2_stump" share one list: both of them, the spawner and the micro
        // tree, but no other tree.
        foreach (var tree in _trees) all[tree] = all[tree + STUMP] = [tree, tree + STUMP, TREE_SPAWNER, TREE_MICRO];
        all[TREE_SPAWNER] = all[TREE_MICRO] = [TREE_SPAWNER, TREE_MICRO, .. _trees.SelectMany(tree => new[] { tree, tree + STUMP })];
        foreach (var tree in Ids("tree_old_", 3)) all[tree] = all[tree + STUMP] = [tree, tree + STUMP];
        // Trees with bees form pairs of their own: "tree_3_1_bees" doesn't lead to "tree_3_1".
        foreach (var tree in Ids("tree_3_", 4)) all[tree + "_bees"] = all[tree + "_bees" + DONE] = [tree + "_bees", tree + "_bees" + DONE];
        foreach (var mushroom in _mushrooms) all[mushroom] = [mushroom, MUSHROOM_SPAWNER];
        all[MUSHROOM_SPAWNER] = [.. _mushrooms, MUSHROOM_SPAWNER];
        foreach (var flower in _flowers) all[flower] = [FLOWER_SPAWNER, flower];
        all[FLOWER_SPAWNER] = [FLOWER_SPAWNER, .. _flowers];
        return all;
    }

    private static IEnumerable<string> Ids(string start, int count) => Enumerable.Range(1, count).Select(i => start + i);
}
