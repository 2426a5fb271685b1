using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Places on whole pixels of the screen.
public static partial class ExtentionTools
{
    /// <summary>Rounds a point as one camera shows it, and says where another camera has that pixel.</summary>
    public static Vector3 ReturnRoundedPos(
        Vector3 position, Camera world_cam, Camera obj_cam, bool zero_z = false, float pixel_k = 1)
    {
        var pixel = world_cam.ToScreen(new Vector2(position.X, position.Y)).Round(pixel_k);
        return new Vector3(obj_cam.ToWorld(pixel), zero_z ? 0 : position.Z);
    }

    public static void RoundCamPos(this Node tf, Camera cam, Vector3 offset = default, float pixel_k = 1)
    {
        tf.LocalPosition3 = offset;
        tf.Position3 = ReturnRoundedPos(tf.Position3, cam, cam, false, pixel_k);
    }

    /// <summary>Puts an interface element over a point of the world.</summary>
    public static void SetGUIPosToWorldPos(
        this Node tf, Vector3 position, Camera world_cam, Camera gui_cam, Vector2 shift = default) =>
        tf.Position3 = ReturnRoundedPos(position, world_cam, gui_cam, true) + new Vector3(shift, 0);

    /// <summary>To whole multiples of a step, halves to the even one.</summary>
    public static Vector2 Round(this Vector2 vec, float value) =>
        value.EqualsTo(0) ? vec : new Vector2(Round(vec.X, value), Round(vec.Y, value));

    public static Vector3 Round(this Vector3 vec, float value = 1) =>
        value.EqualsTo(0) ? vec : new Vector3(Round(vec.X, value), Round(vec.Y, value), Round(vec.Z, value));

    private static float Round(float component, float value) => MathF.Round(component / value) * value;

    /// <summary>Whether a point lies inside a polygon; on the edge either answer will do.</summary>
    public static bool PolygonContainsPoint(IReadOnlyList<Vector2> polygon, Vector2 point)
    {
        var inside = false;
        for (var i = 0; i < polygon.Count; i++)
        {
            var a = polygon[i];
            var b = polygon[i == 0 ? polygon.Count - 1 : i - 1];
            if (point.Y < b.Y != point.Y < a.Y && point.X - a.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y))
                inside = !inside;
        }
        return inside;
    }
}
