/*
 * Works out squared distances to line segments, so a limit compared with them must be squared too.
 */
using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>Straight lines between two points.</summary>
internal static class Segments
{
    public static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    public static float DistanceSquared(Vector2 point, Vector2 a, Vector2 b)
    {
        var side = b - a;
        float length = side.LengthSquared();
        // A segment without length counts as point a, which avoids 0 / 0.
        float t = length == 0 ? 0 : Math.Clamp(Vector2.Dot(point - a, side) / length, 0, 1);
        return Vector2.DistanceSquared(point, a + side * t);
    }

    public static float DistanceSquared(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        // They cross if each parts the other's ends; mere touching gives 0 here and falls to the
        // end points below.
        if (Cross(b - a, c - a) * Cross(b - a, d - a) < 0 && Cross(d - c, a - c) * Cross(d - c, b - c) < 0) return 0;
        return MathF.Min(
            MathF.Min(DistanceSquared(a, c, d), DistanceSquared(b, c, d)),
            MathF.Min(DistanceSquared(c, a, b), DistanceSquared(d, a, b)));
    }
}
