using System.Reflection;

namespace Hollowmere.Engine;

/// <summary>The callbacks that a behaviour class can override.</summary>
[Flags]
internal enum Hook
{
    None = 0,
    Wake = 1,
    Enable = 2,
    Start = 4,
    FixedUpdate = 8,
    Update = 16,
    LateUpdate = 32,
    Disable = 64,
    Destroy = 128,
    Moved = 256,
}

/// <summary>Runs a behaviour's updates before (negative) or after (positive) the others'. The default is 0.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class UpdateOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}

/// <summary>What is known of a behaviour class: which callbacks it really has, so that the others are never called.</summary>
internal sealed class BehaviourKind
{
    private static readonly Dictionary<Type, BehaviourKind> Known = [];

    public readonly Hook Hooks;
    public readonly int Order;

    private readonly Type type;
    private Copier? copier;

    private BehaviourKind(Type type)
    {
        this.type = type;
        Order = type.GetCustomAttribute<UpdateOrderAttribute>()?.Order ?? 0;
        foreach (var hook in Enum.GetValues<Hook>())
            if (hook != Hook.None && Overrides(type, "On" + hook)) Hooks |= hook;
    }

    public bool Watches(Hook hook) => (Hooks & hook) != 0;

    /// <summary>Made when the first one is copied.</summary>
    public Copier Copier => copier ??= new(type);

    public static BehaviourKind Of(Type type)
    {
        lock (Known)
        {
            if (!Known.TryGetValue(type, out var kind)) Known[type] = kind = new(type);
            return kind;
        }
    }

    private static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Behaviour);
}
