using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The outcome of a search: the cells or marker points it went through, and the points to walk along.</summary>
public sealed class PathResult
{
    /// <summary>Places the search itself went through; fewer or more than <see cref="points"/>.</summary>
    public List<Vector3> nodes = [];

    public List<Vector3> points = [];
}

/// <summary>Changes found paths to its taste. Those beside an object's <see cref="Seeker"/> run in ascending order.</summary>
public abstract class PathModifier : Behaviour
{
    public abstract int Order { get; }

    public abstract void Apply(PathResult path);
}

/// <summary>Where an object's paths come from.</summary>
public sealed class Seeker : Behaviour
{
    private static readonly Comparison<PathModifier> by_order = static (a, b) => a.Order.CompareTo(b.Order);

    public void RunModifiers(PathResult path)
    {
        var modifiers = Node.GetAllBelow<PathModifier>();
        modifiers.Sort(by_order);
        foreach (var modifier in modifiers) if (modifier.Enabled) modifier.Apply(path);
    }
}
