/*
 * Finds, makes, measures, replaces and destroys objects of the world. The two find nodes have no
 * entry: they search inside the output port, so the world is asked at each request. The other
 * nodes act when entered, and those that create something keep going after a failure, which they
 * log. Destruction is either immediate or, in Flow_DestroyWGOIfNotNull, put off again and again
 * while the object is on stage for another story.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Looks for an object each time somebody asks: by its kind, or else by its tag.</summary>
public sealed class Flow_FindWGO : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (obj_id, custom_tag) = (In<string>("Obj ID", "obj_id").Naming(Target.Object), In<string>("Custom tag", "custom_tag").Naming(Target.Tag));
        var ignore = In<bool>("Ignore not found err", "ignore_error");
        Out("WGO", () =>
        {
            // The id is tried first, and its result is final: if it finds nothing, the tag is not
            // tried, even when it is filled.
            if (obj_id.HasValue()) return WorldMap.GetWorldGameObjectByObjId(obj_id, ignore);
            if (custom_tag.HasValue()) return WorldMap.GetWorldGameObjectByCustomTag(custom_tag, ignore);
            Log.Error("Flow_FindWGO: no input parameters set");
            return null;
        });
    }
}

public sealed class Flow_FindWGOsList : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (obj_id, custom_tag) = (In<string>("WGO obj ID", "wgo_obj_id").Naming(Target.Object), In<string>("Custom tag", "custom_tag").Naming(Target.Tag));
        Out("List<WGO>", () =>
        {
            if (obj_id.HasStored) return WorldMap.GetWorldGameObjectsByObjId(obj_id);
            // A null from the tag lookup becomes an empty list, so a reader can walk through it;
            // with neither input stored the port gives null instead.
            if (custom_tag.HasStored) return WorldMap.GetWorldGameObjectsByCustomTag(custom_tag, false) ?? [];
            Log.Error("Flow_FindWGOsList: no input parameters set");
            return null;
        });
    }
}

public sealed class Flow_IsWGOInRange : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (first, second) = (In<WorldGameObject>("WGO #1"), In<WorldGameObject>("WGO #2"));
        var range = In<float>("Range");
        var (next, near, far) = (Exit(), Exit("In range"), Exit("Out of range"));
        Enter(() =>
        {
            // The first object goes through WGOParamOrSelf, while the second must come from its
            // own port.
            var (from, to) = (WGOParamOrSelf(first), second.Value.Alive());
            // Only a missing second object is logged here, but if either is missing the answer is
            // "Out of range".
            if (to == null) Log.Error("Flow_IsWGOInRange: WGO #2 is not set");
            (from != null && to != null && from.IsInRange(to, range) ? near : far).Fire();
            // Each run fires two exits: first the answer, then this plain one, whatever the answer
            // was.
            next.Fire();
        });
    }
}

/// <summary>Makes an object at a point, as if it had walked there when asked so.</summary>
public sealed class Flow_SpawnWGO : MyFlowNode
{
    protected override void RegisterPorts()
    {
        WorldGameObject? made = null;
        var point = In<Node>("Point");
        var (id, custom_tag) = (In<string>("Object id").Naming(Target.Object), In<string>("Custom tag"));
        var came = In<bool>("Do OnCame to GDPoint");
        var next = Exit();
        Out("WGO", () => made);
        Enter(() =>
        {
            // Without a point made is not touched, so the port still gives the object of an
            // earlier run; Flow_SpawnNPC sets it back to null in that case.
            if (point.Value.Alive() is { } place)
            {
                made = GS.Spawn(id, place, custom_tag);
                // The arrival is told only when it was asked for and the node carries a GDPoint;
                // at any other node the object is made just the same.
                if (came && place.Get<GDPoint>() is { } gd_point) made.OnCameToGDPoint(gd_point);
            }
            else Log.Error($"Couldn't spawn: {id.Value} at nowhere");
            next.Fire();
        });
    }
}

public sealed class Flow_SpawnWSO : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (point, id) = (In<Node>("Point"), In<string>("WSO id"));
        var next = Exit();
        Enter(() =>
        {
            // The right side runs only when there is a place, so nothing is spawned without one. A
            // missing point and a failed spawn share the same message.
            if (point.Value.Alive() is not { } place || WorldMap.SpawnWSO(MainGame.me.world_root, id, place.Position) == null) Log.Error($"Couldn't spawn: {id.Value}");
            next.Fire();
        });
    }
}

public sealed class Flow_DestroyWGO : MyFlowNode
{
    protected override void RegisterPorts() => DoWith(In<WorldGameObject>("WGO"), static target => target.DestroyMe());
}

/// <summary>Whoever plays in another story's scene plays it to the end first.</summary>
public sealed class Flow_DestroyWGOIfNotNull : MyFlowNode
{
    /// <summary>
    /// The wait handed to After between two looks at the same object.
    /// </summary>
    private const float LOOK_AGAIN = 1;

    protected override void RegisterPorts()
    {
        var target = In<WorldGameObject>("WGO");
        var next = Exit();
        Enter(Destroy);

        void Destroy()
        {
            // Read anew at each look, so if the object disappears during the wait, the waiting
            // ends and next fires.
            var found = target.Value.Alive();
            if (found != null && Borrowed.IsOnStage(found, cfs))
            {
                // Destroy calls itself again later and returns without firing next, so the story
                // stands still here until the object has left the stage.
                After(LOOK_AGAIN, Destroy);
                return;
            }
            // Nobody to destroy is no failure: the step is skipped without a message.
            found?.DestroyMe();
            next.Fire();
        }
    }
}

public sealed class Flow_ChangeWGO : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (target, id) = (In<WorldGameObject>("WGO"), In<string>("obj_id").Naming(Target.Object));
        DoWith(target, found =>
        {
            // An empty id leaves the object as it is, with neither a replacement nor a redraw.
            if (string.IsNullOrEmpty(id)) return;
            found.ReplaceWithObject(id);
            found.Redraw();
        });
    }
}
