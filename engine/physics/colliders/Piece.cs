using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// A convex part of a collider: the points of its core, counter-clockwise, thickened by a radius.
/// One point makes a circle, two make a capsule. All exact tests of the physics are tests of pieces.
/// </summary>
internal readonly record struct Piece(Vector2[] Points, float Radius)
{
    public static Piece Circle(Vector2 center, float radius) => new([center], radius);

    public static Piece Box(Vector2 center, Vector2 size) => new(
        [center - size / 2, center + new Vector2(size.X, -size.Y) / 2, center + size / 2, center + new Vector2(-size.X, size.Y) / 2], 0);

    public Rect Bounds
    {
        get
        {
            Vector2 min = Points[0], max = min;
            foreach (var p in Points) (min, max) = (Vector2.Min(min, p), Vector2.Max(max, p));
            return Rect.Between(min, max).Grow(Radius);
        }
    }

    /// <summary>Whether two pieces share a point; touching is enough.</summary>
    public bool Overlaps(in Piece other)
    {
        if (Encloses(other.Points[0]) || other.Encloses(Points[0])) return true;
        float reach = Radius + other.Radius;
        for (int i = 0; i < Points.Length; i++)
            for (int k = 0; k < other.Points.Length; k++)
                if (Segments.DistanceSquared(Points[i], Next(i), other.Points[k], other.Next(k)) <= reach * reach) return true;
        return false;
    }

    public bool Contains(Vector2 point, float margin = 0)
    {
        if (Encloses(point)) return true;
        float reach = Radius + margin;
        for (int i = 0; i < Points.Length; i++)
            if (Segments.DistanceSquared(point, Points[i], Next(i)) <= reach * reach) return true;
        return false;
    }

    /// <summary>
    /// Where a disc that moves along a way first touches this piece, as a share of the way. A ray is a disc without
    /// size. One that begins inside hits at once.
    /// </summary>
    public bool Cast(Vector2 from, Vector2 way, float radius, out float share, out Vector2 normal)
    {
        (share, normal) = (float.MaxValue, Vector2.Zero);
        if (Contains(from, radius))
        {
            share = 0;
            normal = way == Vector2.Zero ? Vector2.Zero : -Vector2.Normalize(way);
            return true;
        }
        float reach = Radius + radius;
        for (int i = 0; i < Points.Length; i++)
        {
            if (reach > 0) CastAtCorner(Points[i], reach, from, way, ref share, ref normal);
            if (Points.Length > 1) CastAtSide(Points[i], Next(i), reach, from, way, ref share, ref normal);
        }
        return share <= 1;
    }

    /// <summary>Which part of a level line lies in this piece, thickened by a margin.</summary>
    public bool Across(float y, float margin, out float from, out float to)
    {
        (from, to) = (float.MaxValue, float.MinValue);
        float reach = Radius + margin;
        for (int i = 0; i < Points.Length; i++)
        {
            float up = y - Points[i].Y;
            if (MathF.Abs(up) <= reach)
            {
                float half = MathF.Sqrt(reach * reach - up * up);
                (from, to) = (MathF.Min(from, Points[i].X - half), MathF.Max(to, Points[i].X + half));
            }
            var side = Next(i) - Points[i];
            if (side.Y == 0) continue;          // the corners at its ends reach as far
            var outward = new Vector2(side.Y, -side.X) * (reach / side.Length());
            float share = (up - outward.Y) / side.Y;
            if (share is < 0 or > 1) continue;
            float x = Points[i].X + outward.X + side.X * share;
            (from, to) = (MathF.Min(from, x), MathF.Max(to, x));
        }
        return from <= to;
    }

    private Vector2 Next(int i) => Points[i + 1 < Points.Length ? i + 1 : 0];

    /// <summary>In the core itself, which needs three corners to have an inside.</summary>
    private bool Encloses(Vector2 point)
    {
        if (Points.Length < 3) return false;
        for (int i = 0; i < Points.Length; i++) if (Segments.Cross(Next(i) - Points[i], point - Points[i]) < 0) return false;
        return true;
    }

    private static void CastAtCorner(Vector2 corner, float reach, Vector2 from, Vector2 way, ref float share, ref Vector2 normal)
    {
        var offset = from - corner;
        float a = way.LengthSquared(), b = Vector2.Dot(offset, way), c = offset.LengthSquared() - reach * reach;
        float root = b * b - a * c;
        if (a == 0 || b >= 0 || root < 0) return;
        float t = (-b - MathF.Sqrt(root)) / a;
        if (t < 0 || t >= share) return;
        (share, normal) = (t, (offset + way * t) / reach);
    }

    private static void CastAtSide(Vector2 a, Vector2 b, float reach, Vector2 from, Vector2 way, ref float share, ref Vector2 normal)
    {
        var side = b - a;
        float length = side.Length();
        if (length == 0) return;
        side /= length;
        var outward = new Vector2(side.Y, -side.X);
        float speed = Vector2.Dot(way, outward);
        if (speed >= 0) return;
        float t = (reach - Vector2.Dot(from - a, outward)) / speed;
        if (t < 0 || t >= share) return;
        float along = Vector2.Dot(from + way * t - a, side);
        if (along >= 0 && along <= length) (share, normal) = (t, outward);
    }
}
