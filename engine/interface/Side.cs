namespace Hollowmere.Engine;

internal enum SideOf { X, Y }

/// <summary>
/// Where a side of a box is tied to: a part of the way across the target (0 left or bottom, 1 right or top) and an
/// offset in units. In content: <c>left: [0, 4]</c>, or <c>[0, 4, window/frame]</c> with a target of its own.
/// </summary>
public sealed class Side
{
    public float Relative;
    public int Offset;

    /// <summary>The node that it follows; the box around it when there is none.</summary>
    public Node? Target;

    public Side() { }
    public Side(float relative, int offset, Node? target = null) => (Relative, Offset, Target) = (relative, offset, target);

    /// <summary>The side's place in the units of a node, on a whole unit; null when what it follows is gone.</summary>
    internal float? Find(Box owner, SideOf axis, Node space)
    {
        var target = Target is null ? owner.Outer : Target.Alive()?.Get<Box>();
        while (Target is null && target is { HasArea: false }) target = target.Outer;
        Rect area;
        if (target is { HasArea: true }) area = target.AreaIn(space);
        else if (Target.Alive() is { } node) area = Rect.Around(space.ToLocal(node.Position), default);
        else return null;
        float at = axis == SideOf.X ? area.X + area.Width * Relative : area.Y + area.Height * Relative;
        // Sums of many places carry tiny errors that must not tip a half over.
        return MathF.Floor(at + 0.501f) + Offset;
    }
}
