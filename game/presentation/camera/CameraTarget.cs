using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One of those whom the camera follows. It looks where all of them are on the average, by their influence.</summary>
public sealed class CameraTarget(Node transform)
{
    public readonly Node transform = transform;
    public float influence_h = 1;
    public float influence_v = 1;
    public Vector2 offset;
}
