using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// What the graves of the Seventh Row ask for, and who waits for the keeper where.
internal static partial class GameFunctions
{
    /// <summary>GraveIsWorthy("row_osier", "bones_osier", 1, 1): they lie there, under a marker and within a fence that are good enough.</summary>
    private static Value GraveIsWorthy(IExpression[] a, IDictionary<string, Value>? v)
    {
        var grave = WorldMap.GetWorldGameObjectByCustomTag(a[0].EvaluateAsString(v), true);
        if (grave == null || !HoldsItem(grave, a[1].EvaluateAsString(v))) return false;
        return BestOf(grave, ItemDefinition.ItemType.GraveStone) >= a[2].EvaluateAsFloat(v) && BestOf(grave, ItemDefinition.ItemType.GraveFence) >= a[3].EvaluateAsFloat(v);
    }

    private static float BestOf(WorldGameObject grave, ItemDefinition.ItemType type)
    {
        var best = 0f;
        foreach (var item in grave.data.inventory)
            if (item.definition is { } kind && kind.type == type) best = MathF.Max(best, kind.quality);
        return best;
    }

    /// <summary>IsBuried("body_tobit"): whoever that is lies in one of the graves.</summary>
    private static Value IsBuried(IExpression[] a, IDictionary<string, Value>? v)
    {
        var id = a[0].EvaluateAsString(v);
        return WorldMap.GetWorldGameObjectsByObjId("grave_ground").Exists(grave => HoldsItem(grave, id));
    }

    /// <summary>PlayerIsNear("forge_2", 4): within so many tiles of a marked place.</summary>
    private static Value PlayerIsNear(IExpression[] a, IDictionary<string, Value>? v)
    {
        if (WorldMap.GetGDPointByGDTag(a[0].EvaluateAsString(v), log_if_null: false) is not { } point) return false;
        var reach = a[1].EvaluateAsFloat(v) * SnorvConsts.GRID_SIZE;
        return Vector2.DistanceSquared(point.Node.Position, player.Node.Position) <= reach * reach;
    }
}
