using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Below a <see cref="SmartTransparentCamera"/>: sees only what stands before its character, for a shader to thin out.</summary>
public sealed class SmartTransparentCamera2 : NQShaderEffect
{
    private const float NEAREST = -2000;

    public SmartTransparentCamera? camera_1;
    public float range = 1;

    protected override void OnUpdate()
    {
        if (camera_1.Alive()?.Get<Camera>() is not { } first || Get<Camera>() is not { } own) return;
        own.HalfHeight = first.HalfHeight;
        own.Depths = (NEAREST, -camera_1!.z_shift);
    }

    protected override void SetValues(ShaderValues mat) => mat.Set("_Range", range);
}
