using System.Numerics;
using System.Runtime.InteropServices;

namespace Hollowmere.Engine;

/// <summary>A corner of what is drawn, as the graphics card reads it: place, point in the texture (0 to 1, y down), tint and shader values.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly struct Corner(Vector2 place, Vector2 uv, uint tint, Vector4 values)
{
    public readonly Vector2 Place = place;
    public readonly Vector2 Uv = uv;
    public readonly uint Tint = tint;
    public readonly Vector4 Values = values;

    /// <summary>The corner at a part of the way to another one. All corners of a quad share tint and values.</summary>
    internal Corner Towards(in Corner other, float t) => new(Vector2.Lerp(Place, other.Place, t), Vector2.Lerp(Uv, other.Uv, t), Tint, Values);
}
