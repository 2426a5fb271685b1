using System.Numerics;
using nkast.Aether.Physics2D.Collision;

namespace Hollowmere.Engine;

/// <summary>Where a ray or a moving disc meets a collider: how far along the way, and which way the surface looks.</summary>
public readonly record struct CastHit(Collider Collider, Vector2 Point, Vector2 Normal, float Distance);

// Queries test the exact shapes. The caller keeps the list, which is emptied first and may be used again and again.
// "layers" has one bit a layer. What overlaps comes in the order of its creation, what a cast meets by distance.
public static partial class Physics
{
    public const int AllLayers = -1;

    private static readonly List<Collider> Found = [];
    private static readonly Vector2[] OnePoint = new Vector2[1];
    private static readonly Vector2[] FourPoints = new Vector2[4];
    private static readonly Comparison<Collider> ByCreation = static (a, b) => a.Id.CompareTo(b.Id);
    private static readonly Comparison<CastHit> ByDistance = static (a, b) =>
        a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : a.Collider.Id.CompareTo(b.Collider.Id);
    private static readonly BroadPhaseQueryCallback Collect = CollectProxy;
    private static List<Collider> collecting = Found;
    private static int search;

    public static int OverlapPoint(Vector2 point, List<Collider> hits, int layers = AllLayers, bool triggers = true) =>
        OverlapCircle(point, 0, hits, layers, triggers);

    public static int OverlapCircle(Vector2 center, float radius, List<Collider> hits, int layers = AllLayers, bool triggers = true)
    {
        OnePoint[0] = center;
        return Overlapping(new(OnePoint, radius), hits, layers, triggers);
    }

    /// <summary>A box of a full size around its centre, turned by some degrees.</summary>
    public static int OverlapBox(Vector2 center, Vector2 size, List<Collider> hits, int layers = AllLayers, bool triggers = true, float rotation = 0)
    {
        var (sin, cos) = MathF.SinCos(rotation * (MathF.PI / 180));
        var right = new Vector2(cos, sin) * size.X / 2;
        var up = new Vector2(-sin, cos) * size.Y / 2;
        (FourPoints[0], FourPoints[1], FourPoints[2], FourPoints[3]) = (center - right - up, center + right - up, center + right + up, center - right + up);
        return Overlapping(new(FourPoints, 0), hits, layers, triggers);
    }

    public static int LineCast(Vector2 from, Vector2 to, List<CastHit> hits, int layers = AllLayers, bool triggers = true) =>
        CircleCast(from, to, 0, hits, layers, triggers);

    /// <summary>What a disc touches on its way, each collider once. One that it begins in has distance 0.</summary>
    public static int CircleCast(Vector2 from, Vector2 to, float radius, List<CastHit> hits, int layers = AllLayers, bool triggers = true)
    {
        hits.Clear();
        Search(Rect.Between(Vector2.Min(from, to), Vector2.Max(from, to)).Grow(radius), Found);
        foreach (var collider in Found)
        {
            if (!Wanted(collider, layers, triggers) || !collider.Cast(from, to - from, radius, out float share, out var normal)) continue;
            hits.Add(new(collider, from + (to - from) * share - normal * radius, normal, share * Vector2.Distance(from, to)));
        }
        Found.Clear();
        hits.Sort(ByDistance);
        return hits.Count;
    }

    /// <summary>Adds all colliders whose surroundings reach into a rectangle, each once and in no order.</summary>
    internal static void Search(in Rect area, List<Collider> found)
    {
        TakeChanges();
        search++;
        collecting = found;
        var bounds = new AABB(area.Min.ToTiles(), area.Max.ToTiles());
        world.ContactManager.BroadPhase.Query(Collect, ref bounds);
    }

    private static bool CollectProxy(int proxy)
    {
        var collider = (Collider)world.ContactManager.BroadPhase.GetProxy(proxy).Fixture.Tag;
        if (collider.Mark != search) collecting.Add(collider);
        collider.Mark = search;
        return true;
    }

    private static int Overlapping(in Piece area, List<Collider> hits, int layers, bool triggers)
    {
        hits.Clear();
        Search(area.Bounds, Found);
        foreach (var collider in Found) if (Wanted(collider, layers, triggers) && collider.Overlaps(area)) hits.Add(collider);
        Found.Clear();
        hits.Sort(ByCreation);
        return hits.Count;
    }

    private static bool Wanted(Collider collider, int layers, bool triggers) =>
        (layers >> collider.Node.Layer & 1) != 0 && (triggers || !collider.IsTrigger);
}
