/*
 * In each late update it glides its node towards the target, and hands the camera beside it that
 * same target, or null.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Keeps the world camera on one object.</summary>
public sealed class CameraFollower : Behaviour
{
    private const float SOFTNESS = 6;

    [Runtime] public Node? target;

    protected override void OnLateUpdate()
    {
        if (Node.Get<Camera>() is { } camera) camera.Steady = target;
        if (target == null) return;
        // For a resting target, frame length hardly matters: 1/60 s covers 1 - e^-0.1, about 9.5%
        // of the way.
        var share = 1 - MathF.Exp(-SOFTNESS * Time.Delta);
        Node.Position = Vector2.Lerp(Node.Position, target!.Position, share);
    }
}
