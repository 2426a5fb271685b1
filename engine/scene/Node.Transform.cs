using System.Numerics;

namespace Hollowmere.Engine;

// Where a node is. y points up; rotation is in degrees, counter-clockwise; depth is the z of drawing order.
public sealed partial class Node
{
    private Vector2 localPosition;
    private Vector2 localScale = Vector2.One;
    private float localRotation;
    private float localDepth;

    // World values are computed on demand. A stale node has only stale nodes below it, so a move stops early.
    private bool stale = true;
    private Matrix3x2 world;
    private float worldDepth;

    public Vector2 LocalPosition { get => localPosition; set { if (localPosition != value) { localPosition = value; Moved(); } } }
    public Vector2 LocalScale { get => localScale; set { if (localScale != value) { localScale = value; Moved(); } } }
    public float LocalRotation { get => localRotation; set { if (localRotation != value) { localRotation = value; Moved(); } } }

    /// <summary>Follows from where the node stands (<see cref="Standing"/>), and that may be no number.</summary>
    public float LocalDepth { get => localDepth; set { if (!localDepth.Equals(value)) { localDepth = value; Moved(); } } }

    /// <summary>From local points to world points.</summary>
    public ref readonly Matrix3x2 World { get { Refresh(); return ref world; } }

    public Vector2 Position
    {
        get { Refresh(); return world.Translation; }
        set => LocalPosition = parent is null ? value : parent.ToLocal(value);
    }

    public float Depth
    {
        get { Refresh(); return worldDepth; }
        set => LocalDepth = parent is null ? value : value - parent.Depth;
    }

    /// <summary>Position and depth together.</summary>
    public Vector3 Position3
    {
        get => new(Position, Depth);
        set { Position = new(value.X, value.Y); Depth = value.Z; }
    }

    public Vector3 LocalPosition3
    {
        get => new(localPosition, localDepth);
        set { LocalPosition = new(value.X, value.Y); LocalDepth = value.Z; }
    }

    public float Rotation
    {
        get => parent is null ? localRotation : parent.Rotation + localRotation;
        set => LocalRotation = parent is null ? value : value - parent.Rotation;
    }

    /// <summary>The product of all scales up to the root.</summary>
    public Vector2 Scale => parent is null ? localScale : parent.Scale * localScale;

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);

    public Vector2 ToLocal(Vector2 point) =>
        Matrix3x2.Invert(World, out var inverse) ? Vector2.Transform(point, inverse) : Vector2.Zero;

    /// <summary>From local points to those of a node above, untouched by where that one is.</summary>
    internal Matrix3x2 Within(Node above) =>
        ReferenceEquals(this, above) || parent is null ? Matrix3x2.Identity : Local() * parent.Within(above);

    private void Refresh()
    {
        if (!stale) return;
        stale = false;
        world = Local();
        worldDepth = localDepth;
        if (parent is null) return;
        world *= parent.World;
        worldDepth += parent.Depth;
    }

    private Matrix3x2 Local()
    {
        if (localRotation == 0) return new(localScale.X, 0, 0, localScale.Y, localPosition.X, localPosition.Y);
        var (sin, cos) = MathF.SinCos(localRotation * (MathF.PI / 180));
        return new(cos * localScale.X, sin * localScale.X, -sin * localScale.Y, cos * localScale.Y, localPosition.X, localPosition.Y);
    }

    private void Moved()
    {
        if (stale) return;
        stale = true;
        TellMoved();
        for (int i = 0; i < ChildCount; i++) children![i].Moved();
    }

    private void TellMoved()
    {
        for (int i = 0; i < behaviours.Length; i++) if (behaviours[i].Kind.Watches(Hook.Moved)) Guard.Run(behaviours[i], static b => b.OnMoved());
    }
}
