/*
 * Works on objects picked by kind and coordinates, and deals damage to a single object. The
 * lookups go through WorldMap.FindWGOs, whose result may be null or empty, so callers match its
 * shape before they use it. Flow_DestroyWGOOrStages looks for the named kind first and turns to
 * its later stages only when that fails. Flow_DoDamageToWGO needs no place: it takes its victim
 * from a port.
 */
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

public sealed class Flow_FindWGOByCoord : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (obj_id, custom_tag, place) = (In<string>("Obj ID", "obj_id").Naming(Target.Object), In<string>("Custom tag", "custom_tag").Naming(Target.Tag), In<Vector2>("Coords"));
        Out("WGO", () =>
        {
            // The pattern fails for null and for an empty list alike, so both end in the error
            // below. Of several matches only the first is given.
            if (WorldMap.FindWGOs([obj_id.Value ?? ""], place, custom_tag) is [var found, ..]) return found;
            Log.Error("Flow_FindWGO: wgos is null");
            return null;
        });
    }
}

public sealed class Flow_DoesWGOOnCoordsExist : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var found = false;
        Out("Is Found", () => found);
        var (obj_id, x, y) = (In<string>("WGO obj_id"), In<float>("'X' coordinate"), In<float>("'Y' coordinate"));
        var (next, yes, no) = (Exit(), Exit("True"), Exit("False"));
        Enter(() =>
        {
            // Stored before the exits fire, so nodes behind them can already read "Is Found".
            found = WorldMap.DoesWGOOnCoordsExist(obj_id.Value ?? "", new(x, y));
            (found ? yes : no).Fire();
            // Fires on every run, after "True" or "False", so what hangs here comes last.
            next.Fire();
        });
    }
}

/// <summary>Removes what stands at a place, or what it has become: the stump of a tree, the bush of a berry.</summary>
public sealed class Flow_DestroyWGOOrStages : MyFlowNode
{
    protected override void RegisterPorts()
    {
        ValueInput<string> id = null!;
        ValueInput<Vector2> place = null!;
        // The inputs are created one line further down. The lambda captures the variables and not
        // their values, so they are read only when the node runs, and by then they are filled.
        Do(() => Destroy(id.Value ?? "", place));
        (id, place) = (In<string>("obj id"), In<Vector2>("world position"));
    }

    private static void Destroy(string id, Vector2 place)
    {
        // A match of the kind itself ends the work: its first object is destroyed and no stage is
        // looked for.
        if (WorldMap.FindWGOs([id], place) is [var found, ..])
        {
            Log.Info($"Destroy WGO with ID {found.obj_id} at coords {place}");
            found.DestroyMe();
            return;
        }
        if (WorldMap.FindWGOs(WorldGameObjectExtensions.GetStagesOfWGO(id), place) is not { } stages)
        {
            Log.Error($"Not found stages for {id} at coords {place}");
            return;
        }
        // Everything found among the stages goes, whereas an exact match removes just one object.
        foreach (var stage in stages)
        {
            Log.Info($"Destroy stage {stage.obj_id} for WGO {id} at coords {place}");
            stage.DestroyMe();
        }
    }
}

/// <summary>Hurts an object, or the player when none is named.</summary>
public sealed class Flow_DoDamageToWGO : MyFlowNode
{
    private const float DOWN = -90;

    protected override void RegisterPorts()
    {
        var (target, damage, from) = (In<WorldGameObject>("WGO"), In<float>("damage"), In<Direction>("damaged from"));
        Do(() =>
        {
            // Tested before a victim is chosen, so the player is not hurt by a bad number either:
            // 0.5 is refused, 1 goes through.
            if (damage < 1)
            {
                Log.Error("Wrong damage!");
                return;
            }
            var hurt = target.Value.Alive() ?? MainGame.me.player;
            // The dead, and those whose hp component is switched off, are passed over without a
            // message.
            if (hurt.is_dead || !hurt.components.hp.enabled) return;
            hurt.components.hp.DecHP(damage);
            // The loss of hp may have destroyed the object, so it is tested again before its
            // character is told from which side the blow came.
            if (hurt != null && hurt.components.character is { enabled: true } character) character.OnWasDamaged(AngleOf(from));
        });
    }

    /// <summary>
    /// Degrees, counted from the right: Up gives 90 and Left 180. Down has no case of its own and
    /// shares -90 with every other value.
    /// </summary>
    private static float AngleOf(Direction from) => from switch { Direction.Right => 0, Direction.Up => 90, Direction.Left => 180, _ => DOWN };
}
