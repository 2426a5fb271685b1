/*
 * Brings characters into the world, moves them to and from the stock, and tells whether somebody
 * waits there. The work starts when a node's entry fires: the inputs are read, the character and
 * the point are looked up, and an exit fires even when a lookup has failed, so the story goes on.
 * StockNode lends its subclasses FindStock, which turns a tag into a point, and Place, which moves
 * an object and brings its chunk up to date. Spawning is the one job that ends later, in a timer.
 */
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Makes somebody at a place. Where he looks shows a moment later, when he has his look.</summary>
public sealed class Flow_SpawnNPC : MyFlowNode
{
    private const float SETTLING_TIME = 0.1f;

    protected override void RegisterPorts()
    {
        // Captured by the output and by the entry, so the port gives what the latest run made:
        // null before the first run and after a failed one.
        WorldGameObject? made = null;
        var (point, id, custom_tag) = (In<Node>("Point"), In<string>("Object id").Naming(Target.Object), In<string>("Custom tag"));
        var (to_wgo, direction, vector) = (In<WorldGameObject>("Direction to WGO"), In<Direction>("Direction Enum"), In<Vector2>("Direction Vector2"));
        var (state, skin, is_copy) = (In<CharAnimState>("Animation State"), In<string>("Skin id"), In<bool>(" Is it a copy?"));
        var next = Exit();
        Out("WGO", () => made);
        Enter(() =>
        {
            // Without a usable point nothing is spawned, and made is set back to null instead of
            // keeping the object of an earlier run.
            made = point.Value.Alive() is { } place ? GS.Spawn(id, place, custom_tag) : null;
            if (made == null) Log.Error($"Couldn't spawn: {id.Value} at {point.Value?.Name ?? "nowhere"}");
            else Prepare(made);
            next.Fire();
        });

        void Prepare(WorldGameObject npc)
        {
            // The components are started first; only then is the character's enabled flag read.
            npc.components.StartComponents();
            if (!npc.components.character.enabled)
            {
                Log.Error("Character Component is null!");
                // Gives up the preparation only: the object stays in made and next still fires,
                // but skin, copy mark, look and pose are left out.
                return;
            }
            if (!string.IsNullOrEmpty(skin.Value)) npc.ApplySkin(skin);
            if (is_copy) npc.SetParam("it_is_a_copy", 1);
            // The story may be over before he has settled.
            var (towards, side, way, pose) = (to_wgo.Value, direction.Value, vector.Value, state.HasValue() ? state.Value : CharAnimState.Idle);
            // The callback uses the values copied just above, so an input that changes during the
            // wait has no effect on it. A state that was not given has already become Idle.
            NQTimer.AddTimer(SETTLING_TIME, () =>
            {
                // The captured reference does not change, so this asks whether the character was
                // destroyed during the wait.
                if (npc == null) return;
                var character = npc.components.character;
                // One look at most is taken, in the order object, enum, vector. With a living
                // object and Direction.Left both given, only the object counts; with none of the
                // three he keeps his facing and just takes the pose.
                if (towards.Alive() is { } other) character.LookAt(other);
                else if (side != Direction.None) character.LookAt(side);
                else if (way != Vector2.Zero) character.LookAt(way);
                character.SetAnimationState(pose);
            });
        }
    }
}

/// <summary>The stock: a walled-in point at which those wait whom no story needs just now.</summary>
public abstract class StockNode : MyFlowNode
{
    /// <summary>
    /// An empty or null tag stands for the common stock, WorldMap.STOCK. The result may be null, so
    /// callers test it before they move anybody.
    /// </summary>
    protected static GDPoint? FindStock(string? gd_tag) => WorldMap.GetGDPointByGDTag(string.IsNullOrEmpty(gd_tag) ? WorldMap.STOCK : gd_tag);

    /// <summary>
    /// The position is set before the chunk is recalculated, so that the chunk is worked out from
    /// the new place and not from the old one.
    /// </summary>
    protected static void Place(WorldGameObject wgo, GDPoint point)
    {
        wgo.Node.Position = point.Node.Position;
        wgo.chunk.RecalculateChunk();
    }
}

public sealed class Flow_RemoveNPCToStock : StockNode
{
    public bool is_with_puff_fx = true;

    protected override void RegisterPorts()
    {
        var (target, gd_tag) = (In<WorldGameObject>("WGO"), In<string>("GD Point Tag").Naming(Target.Place));
        var next = Exit();
        Enter(() =>
        {
            if (WGOParamOrSelf(target) is not { } npc)
            {
                Log.Error("WGO is null!");
                next.Fire();
                return;
            }
            // Made before the move, so the puff belongs to the place he leaves; BringTo makes it
            // after the move, at the place where he arrives.
            if (is_with_puff_fx) PuffFX.Create(npc);
            var point = FindStock(gd_tag);
            // A point that is missing must not stop the story.
            if (point is null) Log.Error($"Can't find GD point: {gd_tag.Value}");
            else
            {
                Log.Info($"Teleporting {npc.obj_id} to GD point: {point.Node.Name}");
                Place(npc, point);
            }
            next.Fire();
            // What hangs on the exit may have destroyed him, so he is tested again before he is
            // told of his arrival.
            if (npc != null) npc.OnCameToGDPoint(point);
        });
    }
}

public sealed class Flow_SpawnNPCFromStock : StockNode
{
    protected override void RegisterPorts()
    {
        WorldGameObject? out_o = null;
        var (obj_id, custom_tag, gd_tag) = (In<string>("WGO ID", "obj_id").Naming(Target.Object), In<string>("WGO tag", "custom_tag"), In<string>("GD Point Tag", "gd_point"));
        var next = Exit();
        Out("WGO", () => out_o);
        Enter(() =>
        {
            if (Find(obj_id, custom_tag) is { } npc)
            {
                // Set only when somebody was found, so after a failed search the port still gives
                // whoever was found last. It is set before the point is looked up: with no point
                // he is given out, but neither moved nor switched on.
                out_o = npc;
                // The tag is used as it stands, with no fallback to the stock as in FindStock, and
                // disabled points are to be skipped.
                if (WorldMap.GetGDPointByGDTag(gd_tag, log_if_null: true, skip_disabled: true) is { } point) BringTo(npc, point);
                else Log.Error($"Can't find GD point: {gd_tag.Value}");
            }
            next.Fire();
        });
    }

    /// <summary>
    /// The tag wins over the id: when both are filled, the id is not used. With both empty it logs
    /// and gives null before any search.
    /// </summary>
    private static WorldGameObject? Find(string? obj_id, string? custom_tag)
    {
        if (string.IsNullOrEmpty(custom_tag) && string.IsNullOrEmpty(obj_id))
        {
            Log.Error("Tag and name are null!");
            return null;
        }
        // The id can be taken as filled here, because the test above has already sent away the
        // case where both are empty.
        var npc = string.IsNullOrEmpty(custom_tag) ? WorldMap.GetWorldGameObjectByObjId(obj_id!) : WorldMap.GetWorldGameObjectByCustomTag(custom_tag);
        if (npc == null) Log.Error("WGO is null!");
        return npc.Alive();
    }

    /// <summary>
    /// He is moved before he is switched on, so somebody who was inactive does not come alive at
    /// his old place. The arrival is told only after both.
    /// </summary>
    private static void BringTo(WorldGameObject npc, GDPoint point)
    {
        Place(npc, point);
        npc.Node.SetActive(true);
        npc.OnCameToGDPoint(point);
        PuffFX.Create(npc);
        Log.Info($"Teleporting, output name = {npc.Node.Name}, obj_id = {npc.obj_id}");
    }
}

public sealed class Flow_IsWGOInStock : StockNode
{
    /// <summary>
    /// Compared with a squared distance, so the real reach is its square root, about 0.00001.
    /// </summary>
    private const float NEAR = 9.99999944e-11f;

    protected override void RegisterPorts()
    {
        var (target, gd_tag) = (In<WorldGameObject>("WGO"), In<string>("GD Point Tag").Naming(Target.Place));
        var (yes, no) = (Exit("Yes"), Exit("No"));
        Enter(() =>
        {
            // The three conditions run from left to right, so the distance is measured only when
            // both character and point exist. If either is missing the answer is No, as for
            // somebody who stands elsewhere.
            var is_there = WGOParamOrSelf(target) is { } npc && FindStock(gd_tag) is { } point && Vector2.DistanceSquared(npc.pos, point.Node.Position) < NEAR;
            (is_there ? yes : no).Fire();
        });
    }
}
