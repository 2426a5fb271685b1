using System.Reflection;

namespace Hollowmere.Engine;

/// <summary>
/// Something to do when the player acts: in content "ChestWindow.Close", a method without arguments of the nearest
/// behaviour of that class above; in code any action. Methods of behaviours survive the copying of a template and
/// then call the copy.
/// </summary>
public sealed class Call
{
    public string Class = "";
    public string Method = "";
    public Behaviour? Target;

    private Action? action;

    public Call() { }

    public Call(Action action)
    {
        this.action = action;
        if (action.Target is Behaviour behaviour && action.GetInvocationList().Length == 1) (Target, Method) = (behaviour, action.Method.Name);
    }

    public static implicit operator Call(Action action) => new(action);

    internal static void Register() => ContentText.Read(Parse);

    public static Call Parse(string text)
    {
        int dot = text.LastIndexOf('.');
        if (dot < 0) throw new FormatException($"\"{text}\" needs the form Class.Method");
        return new() { Class = text[..dot], Method = text[(dot + 1)..] };
    }

    public void Run(Node from) => (action ??= Find(from))?.Invoke();

    private Action? Find(Node from)
    {
        var target = Target.Alive() ?? FindAbove(from);
        if (target is not null)
            for (var type = target.GetType(); type is not null; type = type.BaseType)
                if (type.GetMethod(Method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []) is { } method)
                    return method.ReturnType == typeof(void) ? method.CreateDelegate<Action>(target) : () => method.Invoke(target, null);
        Log.Error($"{from}: nobody above can do \"{Class}.{Method}\".");
        return static () => { };
    }

    private Behaviour? FindAbove(Node? node)
    {
        for (; node is not null; node = node.Parent)
            foreach (var behaviour in node.Behaviours)
                for (var type = behaviour.GetType(); type is not null; type = type.BaseType)
                    if (type.Name == Class) return behaviour;
        return null;
    }
}

public static class Calls
{
    public static void Add(this List<Call> calls, Action action) => calls.Add(new Call(action));

    /// <summary>Replaces whatever was to be done.</summary>
    public static void Set(this List<Call> calls, Action action)
    {
        calls.Clear();
        calls.Add(new Call(action));
    }

    /// <summary>Runs them in their order; one may change the list.</summary>
    public static void Run(this List<Call> calls, Node from)
    {
        for (int i = 0; i < calls.Count; i++) calls[i].Run(from);
    }
}
