using System.Globalization;
using System.Linq.Expressions;
using System.Reflection;

namespace Hollowmere.Engine;

/// <summary>
/// Calls a public method at a moment of an animation: of all behaviours on the animator's node that have it, or else on
/// the nearest node above. The method takes the argument as text, number or truth value, or nothing.
/// </summary>
public sealed class AnimationEvent
{
    public float Frame;
    public string Call = "";
    public string With = "";

    private readonly Dictionary<Type, Action<Behaviour>?> calls = [];
    private bool missed;

    internal void Run(Node from)
    {
        for (var node = from; node is not null; node = node.Parent) if (RunOn(node)) return;
        if (!missed) Log.Error($"{from}: the animation calls \"{Call}\", but nobody there or above has such a method.");
        missed = true;
    }

    private bool RunOn(Node node)
    {
        bool found = false;
        foreach (var behaviour in node.Behaviours)
        {
            var type = behaviour.GetType();
            if (!calls.TryGetValue(type, out var call)) calls[type] = call = Compile(type);
            if (call is null) continue;
            found = true;
            Guard.Run(behaviour, call);
        }
        return found;
    }

    private Action<Behaviour>? Compile(Type type)
    {
        var method = type.GetMethods(BindingFlags.Instance | BindingFlags.Public).FirstOrDefault(m => m.Name == Call && m.GetParameters().Length < 2);
        if (method is null) return null;
        var target = Expression.Parameter(typeof(Behaviour));
        var arguments = method.GetParameters().Select(p => Expression.Constant(Convert.ChangeType(With, p.ParameterType, CultureInfo.InvariantCulture), p.ParameterType));
        return Expression.Lambda<Action<Behaviour>>(Expression.Call(Expression.Convert(target, type), method, arguments), target).Compile();
    }
}
