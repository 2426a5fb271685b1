/*
 * Turns vectors into the four directions and back, and measures distances, offsets and angles.
 * Left and right lie on X, down and up on Y, and Y grows upwards; the Vector3 distances ignore Z.
 * The methods keep no state, and several build on one another: ToVec3 on ToVec, Opposite on two
 * clockwise turns, DistTo on DistSqrTo.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Directions and distances in the plane of the world. Only the four real directions have a vector.</summary>
public static class VecTools
{
    public static Direction ToDirection(this Vector2 v)
    {
        // Must come first: a zero vector would otherwise fall through to the last line and count
        // as Up.
        if (v.Length().EqualsTo(0)) return Direction.None;
        // The longer axis wins and a tie goes to the vertical one, so (3, -2) is Right but (2, -2)
        // is Down.
        if (Math.Abs(v.X) > Math.Abs(v.Y)) return v.X < 0 ? Direction.Left : Direction.Right;
        return v.Y < 0 ? Direction.Down : Direction.Up;
    }

    public static Vector2 ToVec(this Direction dir) => dir switch
    {
        Direction.Right => new Vector2(1, 0),
        Direction.Up => new Vector2(0, 1),
        Direction.Left => new Vector2(-1, 0),
        Direction.Down => new Vector2(0, -1),
        _ => Vector2.Zero,
    };

    public static Vector3 ToVec3(this Direction dir) => new(dir.ToVec(), 0);

    /// <summary>The angles in degrees that turn something pointing up.</summary>
    public static Vector3 ToRotaionVector(this Direction dir) => new(0, 0, dir switch
    {
        Direction.Right => -90,
        Direction.Left => 90,
        Direction.Down => 180,
        _ => 0,
    });

    public static Direction ClockwiseDir(this Direction dir) => dir switch
    {
        Direction.Right => Direction.Down,
        Direction.Up => Direction.Right,
        Direction.Left => Direction.Up,
        Direction.Down => Direction.Left,
        _ => Direction.None,
    };

    /// <summary>
    /// Right turns to Down and then to Left; None stays None.
    /// </summary>
    public static Direction Opposite(this Direction dir) => dir.ClockwiseDir().ClockwiseDir();

    /// <summary>
    /// Both differences are divided by scale before squaring, so the result is in squared scale
    /// units: 96 apart at scale 96 gives 1, not 96.
    /// </summary>
    public static float DistSqrTo(this Vector3 from, Vector3 to, float scale = 1)
    {
        var x = (from.X - to.X) / scale;
        var y = (from.Y - to.Y) / scale;
        return x * x + y * y;
    }

    public static float DistTo(this Vector3 from, Vector3 to) => MathF.Sqrt(from.DistSqrTo(to));

    public static float GridDistTo(this Vector2 from, Vector2 to, float grid_size) => Vector2.Distance(from, to) / grid_size;

    /// <summary>How far a place lies from the straight way between two others.</summary>
    public static float DistToWay(this Vector2 place, Vector2 from, Vector2 to)
    {
        var (way, there) = (to - from, place - from);
        // The clamp keeps the nearest point between the two ends: from (0, 0) to (10, 0), the
        // place (13, 4) gets share 1 and distance 5. The lower bound of 1 avoids dividing zero by
        // zero when both ends coincide.
        var share = Math.Clamp(Vector2.Dot(there, way) / Math.Max(way.LengthSquared(), 1), 0, 1);
        return Vector2.Distance(there, way * share);
    }

    /// <summary>Nothing when either object is missing.</summary>
    public static Vector2 DirTo(this Node? from, Node? to, float grid_size) =>
        from == null || to == null ? Vector2.Zero : from.Position.DirTo(to.Position, grid_size);

    public static Vector2 DirTo(this Vector2 from, Vector2 to, float grid_size) => (to - from) / grid_size;

    /// <summary>
    /// The length is 1, or 0 when the draw falls too near the middle to be normalized.
    /// </summary>
    public static Vector2 GetRandomNormalizedVec2()
    {
        var v = new Vector2(Chance.Range(-1f, 1f), Chance.Range(-1f, 1f));
        return v.Length() > 1e-5f ? Vector2.Normalize(v) : Vector2.Zero;
    }

    public static Vector3 GetRandomNormalizedVec3()
    {
        var v = new Vector3(Chance.Range(-1f, 1f), Chance.Range(-1f, 1f), Chance.Range(-1f, 1f));
        return v.Length() > 1e-5f ? Vector3.Normalize(v) : Vector3.Zero;
    }

    /// <summary>
    /// In radians, counterclockwise from the right: (0, 1) gives about 1.57.
    /// </summary>
    public static float Atan2(this Vector2 v) => MathF.Atan2(v.Y, v.X);
}
