/*
 * Small nodes that make or change plain values: random numbers and texts, joined or trimmed
 * strings, a choice between two floats, a copied list, a resource. Those with a result output
 * compute when they are entered and keep the result in a local or a field, which the output reads;
 * until the first run it gives the starting value. The FunctionNode ones have no such step and
 * hand a function to Give.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

public sealed class Flow_RandomInt : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var random = 0;
        var (min, max) = (In<int>("min (inclusive)"), In<int>("max (exclusive)"));
        Out("random", () => random);
        var next = Exit();
        Enter(() =>
        {
            // The upper bound is left out: 3 and 5 give 3 or 4, while 3 and 3 leave nothing to
            // choose from. In that case random keeps its last value and next still fires.
            if (min < max) random = Chance.Range(min, max);
            else Log.Error($"Wrong random bounds: min = {min.Value}, max = {max.Value}");
            next.Fire();
        });
    }
}

public sealed class Flow_RandomFloat : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var random = 0f;
        var (min, max) = (In<float>("min"), In<float>("max"));
        Out("random", () => random);
        var next = Exit();
        Enter(() =>
        {
            // Equal bounds pass here, unlike for whole numbers. With min above max the run ends
            // without firing next.
            if (min > max)
            {
                Log.Error($"Wrong random bounds: min = {min.Value}, max = {max.Value}");
                return;
            }
            random = Chance.Range(min.Value, max.Value);
            next.Fire();
        });
    }
}

/// <summary>Any of the texts but one.</summary>
public sealed class Flow_GetRandomString : MyFlowNode
{
    public List<string> strings = [];

    private string random_string = "";

    protected override void RegisterPorts()
    {
        var exception = In<string>("exeption");
        var next = Exit("out");
        Out("random string", () => random_string);
        Enter(() =>
        {
            random_string = Pick(exception);
            next.Fire();
        });
    }

    private string Pick(string? exception)
    {
        if (strings.Count == 0) return "";
        // -1 means nothing to leave out: no exception was given, or it isn't in the list.
        var excluded = string.IsNullOrEmpty(exception) ? -1 : strings.IndexOf(exception);
        // A single text is returned even if it is the exception, as there is no other.
        if (excluded < 0 || strings.Count == 1) return strings[Chance.Range(0, strings.Count)];
        // Draws from one place fewer, then steps over the gap: with four texts and excluded 1, the
        // draws 0, 1 and 2 become 0, 2 and 3.
        var index = Chance.Range(0, strings.Count - 1);
        return strings[index >= excluded ? index + 1 : index];
    }
}

/// <summary>Many things come in pairs whose tags end in a and b.</summary>
public sealed class Flow_LastLetterAorB : MyFlowNode
{
    private bool last_letter_is_A;
    private string changed_str = "";

    protected override void RegisterPorts()
    {
        var tag = In<string>("Custom Tag");
        var (next, is_a, is_b) = (Exit(), Exit("Last Letter Is A"), Exit("Last Letter Is B"));
        Out("Last Letter Is A Bool", () => last_letter_is_A);
        Out("Changed out string", () => changed_str);
        Enter(() =>
        {
            // "_door_a__" becomes "door_a", so underscores at the end can't hide the last letter.
            changed_str = (tag.Value ?? "").Trim('_');
            // Everything else counts as B, an empty text too.
            last_letter_is_A = changed_str is [.., 'a' or 'A'];
            (last_letter_is_A ? is_a : is_b).Fire();
            next.Fire();
        });
    }
}

public sealed class Flow_AddToString : MyFlowNode
{
    private string sum = "";

    protected override void RegisterPorts()
    {
        var (first, second) = (In<string>("String 1"), In<string>("String 2"));
        Out("Sum", () => sum);
        // Joining treats null as empty, so sum is never null.
        Do(() => sum = first.Value + second.Value);
    }
}

public sealed class Flow_ConditionFloatValue : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var result = 0f;
        var condition = In<bool>("condition");
        var (if_true, if_false) = (In<float>("if true"), In<float>("if false"));
        Out("result", () => result);
        Do(() => result = condition ? if_true : if_false);
    }
}

public sealed class Flow_FromIListToList : MyFlowNode
{
    protected override void RegisterPorts()
    {
        List<string> list = [];
        var source = In<IReadOnlyList<string>>("IList");
        Out("List", () => list);
        Do(() =>
        {
            if (source.Value == null) Log.Error("Flow_FromIListToList error: IList is null!");
            // A new list each run: items added to the source later don't reach it, and null gives
            // an empty one.
            list = [.. source.Value ?? []];
        });
    }
}

/// <summary>A remark for those who draw graphs.</summary>
public sealed class Flow_DebugLogWGO : MyFlowNode
{
    protected override void RegisterPorts()
    {
        // Neither input is read; they only hold what is written into the graph.
        In<string>("Description");
        In<WorldGameObject>("WGO");
        Do(static () => { });
    }
}

public sealed class Flow_SmartRes : FunctionNode<SmartRes>
{
    protected override void RegisterPorts()
    {
        var res_type = In<SmartRes.ResType>("res_type");
        var (id, v) = (In<string>("id"), In<float>("v"));
        Give(() => Make(res_type, id, v));
    }

    private static SmartRes Make(SmartRes.ResType res_type, string id, float v)
    {
        // This only logs; the object is still made, with the empty id.
        if (string.IsNullOrEmpty(id) && res_type != SmartRes.ResType.Empty)
            Log.Error($"ERROR: SmartRes - {(res_type == SmartRes.ResType.Item ? "item" : "res")} id is empty, v = {v}");
        var made = new SmartRes { res_type = res_type };
        // Round takes halves to the even number: 2.5 gives 2 and 3.5 gives 4. The GameRes below
        // gets v unrounded.
        if (res_type == SmartRes.ResType.Item) made.item = new Item(id, (int)MathF.Round(v));
        if (res_type == SmartRes.ResType.GameRes) made.res = new GameResAtom(id, v);
        return made;
    }
}

public sealed class Flow_GetNullGameObject : FunctionNode<Node>
{
    /// <summary>
    /// A real null in spite of the type Node, so readers have to test for it.
    /// </summary>
    protected override void RegisterPorts() => Give(static () => null!);
}
