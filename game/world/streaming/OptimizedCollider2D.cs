/*
 * Keeps the shape of a collider as plain data until Init turns it into a real one on the same
 * node. Init calls the subclass's OnInit, which gets its collider from AddCollider and then sets
 * the shape. ChunkedGameObject.LateEnable is what calls Init. local_bounds answers from the data
 * alone and needs no real collider.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Describes a collider that most things never need, since nobody comes near. The real one is made when the thing is
/// first shown. Sizes are in the node's units.
/// </summary>
public abstract class OptimizedCollider2D : Behaviour
{
    public bool is_trigger = true;
    public Vector2 offset;

    private bool _initialized;
    /// <summary>
    /// Filled on the first read and not reset, so later changes to the offset or shape don't show
    /// in it.
    /// </summary>
    private Rect? _local_bounds;

    /// <summary>Measured once.</summary>
    public Rect local_bounds => _local_bounds ??= CalculateLocalBounds();

    public void Init()
    {
        // LateEnable comes again with each path rescan; without this a second collider would be
        // added.
        if (_initialized) return;
        _initialized = true;
        OnInit();
    }

    /// <summary>Adds the real collider.</summary>
    protected abstract void OnInit();

    protected abstract Rect CalculateLocalBounds();

    protected T AddCollider<T>() where T : Collider, new()
    {
        var collider = Node.Add<T>();
        (collider.IsTrigger, collider.Offset) = (is_trigger, offset);
        return collider;
    }
}

public sealed class OptimizedBoxCollider2D : OptimizedCollider2D
{
    public Vector2 size = Vector2.One;

    protected override void OnInit() => AddCollider<BoxCollider>().Size = size;

    protected override Rect CalculateLocalBounds() => Rect.Around(offset, size);
}

public sealed class OptimizedCircleCollider2D : OptimizedCollider2D
{
    public float radius = 1;

    protected override void OnInit() => AddCollider<CircleCollider>().Radius = radius;

    protected override Rect CalculateLocalBounds() => Rect.Around(offset, new Vector2(radius * 2));
}

/// <summary>Marks a spot for queries.</summary>
public sealed class OptimizedPointCollider2D : OptimizedCollider2D
{
    private const float RADIUS = 0.01f;

    protected override void OnInit() => AddCollider<CircleCollider>().Radius = RADIUS;

    protected override Rect CalculateLocalBounds() => Rect.Around(offset, new Vector2(RADIUS));
}

public sealed class OptimizedPolygonCollider2D : OptimizedCollider2D
{
    public Vector2[] points = [];

    protected override void OnInit() => AddCollider<PolygonCollider>().Points = points;

    protected override Rect CalculateLocalBounds()
    {
        // Without points the box is empty, and points[0] below would throw.
        if (points.Length == 0) return default;
        // Starting from the first point rather than from zero keeps the origin out: points (2, 1)
        // and (4, 3) with offset (1, 0) give a box from (3, 1) to (5, 3).
        var (min, max) = (points[0], points[0]);
        foreach (var point in points) (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        return Rect.Between(min + offset, max + offset);
    }
}
