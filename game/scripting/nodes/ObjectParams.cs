/*
 * Reads and changes what an object carries: its numbers, its custom tag, its interaction events
 * and its scripts. Some nodes find their object through WGOParamOrSelf, others accept only a
 * living object from the port itself. Answers are kept in locals of RegisterPorts, which an entry
 * fills and an output port reads when asked. CompareNode shares one comparison among its
 * subclasses, which must call RegisterExits while their ports are registered and Compare only
 * afterwards. Numbers can also travel as a whole set, from Flow_GetCopyOfWGOParams to
 * Flow_SetGameResToWGO.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

public sealed class Flow_SetWGOParam : MyFlowNode
{
    protected override void RegisterPorts()
    {
        WorldGameObject? found = null;
        var target = In<WorldGameObject>("WGO");
        var (name, value) = (In<string>("Param name"), In<float>("Value"));
        var next = Exit();
        Out("WGO", () => found);
        Enter(() =>
        {
            // Overwritten on each run, with null too, so the port does not go on giving an object
            // from an earlier run.
            found = WGOParamOrSelf(target);
            // An empty name or a missing object skips the write only; next fires in both cases.
            if (!string.IsNullOrEmpty(name)) found?.SetParam(name, value);
            next.Fire();
        });
    }
}

public sealed class Flow_AddWGOParam : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var target = In<WorldGameObject>("WGO");
        var (name, value) = (In<string>("Param name"), In<float>("Value"));
        Do(() =>
        {
            // Both an empty name and a missing object end here without a change and without a
            // message from this node.
            if (!string.IsNullOrEmpty(name)) WGOParamOrSelf(target)?.AddToParams(name, value);
        });
    }
}

public sealed class Flow_GetWGOParam : FunctionNode<float>
{
    protected override void RegisterPorts()
    {
        var (param, wgo) = (In<string>("param"), In<WorldGameObject>("wgo"));
        Give(() =>
        {
            // Only the port is asked, with no turn to the script's own object. A missing object
            // gives 0, which the reader cannot tell from a param that is 0.
            if (wgo.Value.Alive() is { } found) return found.GetParam(param);
            Log.Error("WGO is null");
            return 0;
        });
    }
}

/// <summary>Compares a number: first whether it is equal, then which is greater.</summary>
public abstract class CompareNode : MyFlowNode
{
    /// <summary>
    /// The four exits are null until RegisterExits has run.
    /// </summary>
    private FlowOutput _same = null!;
    private FlowOutput _other = null!;
    private FlowOutput _more = null!;
    private FlowOutput _less = null!;

    /// <summary>
    /// To be called once from the subclass's RegisterPorts, before any entry can reach Compare,
    /// which fires these exits without testing them.
    /// </summary>
    protected void RegisterExits() => (_same, _other, _more, _less) = (Exit("=="), Exit("!="), Exit(">"), Exit("<"));

    protected void Compare(float value, float with)
    {
        // Equality is left to EqualsTo and settled first, so a pair that it accepts never reaches
        // the ">" and "<" exits.
        if (value.EqualsTo(with))
        {
            _same.Fire();
            return;
        }
        // Different numbers fire two exits in this order: 5 against 3 fires "!=" and then ">", 3
        // against 5 fires "!=" and then "<".
        _other.Fire();
        (value > with ? _more : _less).Fire();
    }
}

public sealed class Flow_ParamCompare : CompareNode
{
    protected override void RegisterPorts()
    {
        WorldGameObject? found = null;
        var target = In<WorldGameObject>("WGO");
        var (param, value) = (In<string>("param"), In<float>("value"));
        RegisterExits();
        Out("WGO", () => found);
        Enter(() =>
        {
            found = WGOParamOrSelf(target);
            // A missing object is compared as 0: against 0 it fires "==", against 5 it fires "!="
            // and then "<".
            Compare(found?.GetParam(param) ?? 0, value);                // nobody has nothing
        });
    }
}

public sealed class Flow_ParamFlag : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (target, param) = (In<WorldGameObject>("WGO"), In<string>("param"));
        var (no, yes) = (Exit("== 0"), Exit("<color=green>✔</color>", ">= 1"));
        Enter(() =>
        {
            // A missing object counts as 0 and so takes the "== 0" exit.
            var n = WGOParamOrSelf(target)?.GetParamInt(param) ?? 0;
            // A number below zero fires neither exit, and the flow ends here: 0 goes to no, 3 goes
            // to yes, -1 goes nowhere.
            if (n >= 0) (n == 0 ? no : yes).Fire();
        });
    }
}

public sealed class Flow_SetCustomTag : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (target, custom_tag) = (In<WorldGameObject>("WGO"), In<string>("custom_tag"));
        // A null input is stored as an empty string, so this node does not put null into
        // custom_tag.
        DoWith(target, found => found.custom_tag = custom_tag.Value ?? "", "Flow_SetCustomTag error: WGO is null");
    }
}

public sealed class Flow_GetCustomTag : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var custom_tag = "";
        var target = In<WorldGameObject>("WGO");
        Out("Custom tag", () => custom_tag);
        DoWith(target, found => custom_tag = found.custom_tag, "FollowWGO error: WGO is null");
    }
}

public sealed class Flow_GetWGOObjId : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var id = "";
        var next = Exit();
        var target = In<WorldGameObject>("WGO");
        Out("value", () => id);
        Enter(() =>
        {
            // With no object id is left alone, so the port goes on giving the id of the last
            // object found, while next fires all the same.
            if (WGOParamOrSelf(target) is { } found) id = found.obj_id;
            else Log.Error("Flow_GetWGOObjId: WGO is null");
            next.Fire();
        });
    }
}

public sealed class Flow_GetCurWGO : MyPureFunctionNode<WorldGameObject?>
{
    protected override WorldGameObject? Invoke() => wgo;
}

public sealed class Flow_GetCurrentWGO : MyFlowNode
{
    protected override void RegisterPorts()
    {
        WorldGameObject? current = null;
        Out("Current WGO", () => current);
        var next = Exit();
        Enter(() =>
        {
            // Remembered at the moment the entry fires, whereas Flow_GetCurWGO reads wgo anew at
            // each request.
            current = wgo;
            if (current == null) Log.Error("FollowWGO error: WGO is null");
            next.Fire();
        });
    }
}

public sealed class Flow_IsWGONotNull : MyFlowNode
{
    protected override void RegisterPorts()
    {
        WorldGameObject? found = null;
        var target = In<WorldGameObject>("WGO");
        var (some, none) = (Exit("WGO Is Not NULL"), Exit("WGO Is NULL"));
        Out("WGO", () => found);
        Enter(() =>
        {
            var given = target.Value.Alive();
            // The port keeps the last living object, but the exit goes by what was given this
            // time. After one run with an object and one with nobody, "WGO Is NULL" fires and the
            // port still gives the first object.
            found = given ?? found;
            (given is null ? none : some).Fire();
        });
    }
}

/// <summary>Keeps a value as it is now.</summary>
public sealed class Flow_StoreObject : MyFlowNode
{
    protected override void RegisterPorts()
    {
        object? stored = null;
        var source = In<object>("Object");
        Out("out Object", () => stored);
        // For a class type only the reference is kept: the port holds on to the same object when
        // the input changes, but changes inside that object show through.
        Do(() => stored = source.Value);
    }
}

public sealed class Flow_AddScriptToWGO : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (target, script) = (In<WorldGameObject>("WGO"), In<string>("Script").Naming(Target.Script));
        var next = Exit();
        Enter(() =>
        {
            if (target.Value.Alive() is { } found)
            {
                // Must stay ahead of AttachFlowScript, so that the chunk already carries the flag
                // when the script is attached.
                if (!found.Node.Active) found.chunk.active_now_because_of_movement = true;          // it would only begin when he is seen
                found.AttachFlowScript(script.Value ?? "");
            }
            else Log.Error("WGO is null");
            next.Fire();
        });
    }
}

public sealed class Flow_AddInteractionEvent : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (target, event_id) = (In<WorldGameObject>("WGO"), In<string>("Event"));
        DoWith(target, found => found.AddInteractionEvent(event_id), "Flow_AddInteractionEvent: WGO is null");
    }
}

public sealed class Flow_RemoveInteractionEvent : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (target, event_id) = (In<WorldGameObject>("WGO"), In<string>("Event"));
        DoWith(target, found =>
        {
            found.custom_interaction_events.Remove(event_id);
            // Comes after the removal, so that the bubble is drawn without the event that has just
            // gone.
            found.RedrawBubble();
        });
    }
}

/// <summary>The object's numbers as they are now.</summary>
public sealed class Flow_GetCopyOfWGOParams : MyFlowNode
{
    protected override void RegisterPorts()
    {
        GameRes? copy = null;
        var target = In<WorldGameObject>("WGO");
        Out("GameRes", () => copy);
        // The clone keeps the port from handing out the object's own set. With no living object
        // the earlier copy stays, because the null falls back to copy.
        Do(() => copy = target.Value.Alive()?.data.GetParams().Clone() ?? copy);
    }
}

/// <summary>Gives an object the named numbers of another one. Its life, its work, its purse and its wear stay its own.</summary>
public sealed class Flow_SetGameResToWGO : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (target, res) = (In<WorldGameObject>("WGO"), In<GameRes>("GameRes"));
        Do(() =>
        {
            // Both the object and the numbers are needed; if either is missing, nothing is written
            // and nothing is logged here.
            if (target.Value.Alive() is not { } found || res.Value is not { } numbers) return;
            // Atoms whose type is fixed are passed over, and the rest are set and not added: an
            // atom of 3 over a 5 leaves 3. Numbers that the list does not name stay as they were.
            foreach (var atom in numbers.ToAtomList()) if (!GameRes.IsFixed(atom.type)) found.data.SetParam(atom.type, atom.value);
        });
    }
}
