/*
 * Nodes that make, filter, test and use up lists of world objects, and that do one thing to each
 * member. The latter derive from ListNode, whose DoWithAll takes the list, the work and the texts
 * to log, and walks a copy. Filtering builds a new list and leaves its input as it was, whereas
 * the Pop nodes shorten the very list they are given, so others holding that list see it shrink.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Does the same with everybody of a list. Whoever is gone by now is left out.</summary>
public abstract class ListNode : MyFlowNode
{
    /// <summary>
    /// The list is read on entry, not when the ports are registered. A null text means silence:
    /// error is for a missing list, gone for a missing member, logged once for each such place. An
    /// empty list is no error.
    /// </summary>
    protected void DoWithAll(ValueInput<List<WorldGameObject>> targets, Action<WorldGameObject> work, string? error, string? gone = null) => Do(() =>
    {
        if (targets.Value is not { } list)
        {
            if (error != null) Log.Error(error);
            return;
        }
        // The copy lets the work add to or remove from the list; changing a List while foreach
        // walks it would throw.
        foreach (var target in list.ToArray())
        {
            if (target != null) work(target);
            else if (gone != null) Log.Error(gone);
        }
    });
}

public sealed class Flow_CreateWGOsList : MyFlowNode
{
    protected override void RegisterPorts()
    {
        List<WorldGameObject>? list = null;
        Out("list", () => list);
        // Each entry makes a fresh list, so one handed out earlier is not emptied. Before the
        // first entry the output is null.
        Do(() => list = []);
    }
}

/// <summary>Those of a kind, or with a tag, or with both. Without either it finds nobody.</summary>
public sealed class Flow_FilterWGOsList : MyFlowNode
{
    private List<WorldGameObject> filtered_wgos = [];

    protected override void RegisterPorts()
    {
        var list = In<List<WorldGameObject>>("WGOs List");
        var (obj_id, custom_tag) = (In<string>("Obj ID", "wgo_name"), In<string>("Custom Tag", "custom_tag").Naming(Target.Tag));
        Out("WGOs List", () => filtered_wgos);
        Do(() =>
        {
            var (id, tag) = (obj_id.Value ?? "", custom_tag.Value ?? "");
            // An empty criterion lets everybody through, so both must hold only when both are
            // given: id "a" with tag "" keeps each "a", whatever its tag. The case of two empty
            // ones is caught first, since otherwise the whole list would pass. A null list gives
            // an empty result.
            filtered_wgos = id == "" && tag == "" ? [] : [.. (list.Value ?? []).Where(wgo => wgo != null && (id == "" || wgo.obj_id == id) && (tag == "" || wgo.custom_tag == tag))];
        });
    }
}

public sealed class Flow_ChangeWGOsList : ListNode
{
    protected override void RegisterPorts()
    {
        var (list, id) = (In<List<WorldGameObject>>("WGOs List"), In<string>("obj_id").Naming(Target.Object));
        DoWithAll(list, wgo =>
        {
            if (string.IsNullOrEmpty(id)) return;
            wgo.ReplaceWithObject(id);
            wgo.Redraw();
        }, null, "Null WGO found!");
    }
}

public sealed class Flow_SetWGOsListParam : ListNode
{
    protected override void RegisterPorts()
    {
        var list = In<List<WorldGameObject>>("WGOs List");
        var (name, value, redraw) = (In<string>("Param name"), In<float>("Value"), In<bool>("Need redraw"));
        DoWithAll(list, wgo =>
        {
            // An empty name skips only the parameter; a wanted redraw still takes place.
            if (!string.IsNullOrEmpty(name)) wgo.SetParam(name, value);
            if (redraw) wgo.Redraw();
        }, "WGOs list is null!");
    }
}

public sealed class Flow_SetWGOsListState : ListNode
{
    protected override void RegisterPorts()
    {
        var (list, state) = (In<List<WorldGameObject>>("WGOs List"), In<bool>("State"));
        DoWithAll(list, wgo => wgo.SwitchByStory(state), "FollowWGO error: WGOs List is null");
    }
}

public sealed class Flow_AddScriptToWGOsList : ListNode
{
    protected override void RegisterPorts()
    {
        var (list, script) = (In<List<WorldGameObject>>("WGOs List"), In<string>("Script").Naming(Target.Script));
        DoWithAll(list, wgo => wgo.AttachFlowScript(script.Value ?? ""), "WGO is null");
    }
}

public sealed class Flow_DestroyWGOsListIfNotNull : ListNode
{
    /// <summary>
    /// With null as the error text, a missing list is passed over in silence, as the node's name
    /// promises.
    /// </summary>
    protected override void RegisterPorts() => DoWithAll(In<List<WorldGameObject>>("WGOs List"), static wgo => wgo.DestroyMe(), null);
}

public sealed class Flow_IsWGOsListNotNull : MyFlowNode
{
    protected override void RegisterPorts()
    {
        List<WorldGameObject>? last = null;
        var list = In<List<WorldGameObject>>("WGO List");
        var (some, none) = (Exit("WGOs List Is Not NULL"), Exit("WGOs List Is NULL"));
        Out("WGO List", () => last);
        Enter(() =>
        {
            // The output keeps the last list that was not null, even when the NULL exit fires. An
            // empty list counts as not null.
            last = list.Value ?? last;
            (list.Value is null ? none : some).Fire();
        });
    }
}

/// <summary>Draws a member each time it is asked. The list is then without him.</summary>
public abstract class PopNode<T>(string result) : MyFlowNode where T : class
{
    protected override void RegisterPorts()
    {
        var list = In<List<T>>("List");
        // The draw happens when the output is read, not on an entry. Two reads take two members,
        // so a graph that needs the same one twice has to store it.
        Out(result, () =>
        {
            if (list.Value is not { Count: > 0 } left) return null;
            // The number serves as an index, so it has to lie between 0 and Count - 1; with one
            // member left only 0 will do.
            var at = Chance.Range(0, left.Count);
            var drawn = left[at];
            // Removes by place and not by value, so if somebody is in the list twice, only the
            // drawn entry goes.
            left.RemoveAt(at);
            return drawn;
        });
    }
}

public sealed class Flow_PopRandomWGOFromList() : PopNode<WorldGameObject>("WGO");

public sealed class Flow_PopRandomGOFromList() : PopNode<Node>("GameObject");
