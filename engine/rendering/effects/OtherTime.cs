using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>Shows the picture as another time: framed, blurred towards its edges, or worn like an old recording.</summary>
public sealed class OtherTime : ImageEffect
{
    /// <summary>The frame: 1 is round and 0 straight; how far the picture reaches (0 is no frame at all), and how softly it ends.</summary>
    public float Round, Reach, Softness = 0.2f;

    /// <summary>Art pixels at the edge, and how much stays clear in the middle.</summary>
    public float Blur, Clear = 0.5f;

    public float Flaws;

    public OtherTime() => Shader = Engine.Shader.Named("remember");

    protected internal override bool Prepare(ShaderValues values)
    {
        values.Set("mask", new Vector2(Round, Reach));
        values.Set("softness", Softness);
        values.Set("blur", Blur);
        values.Set("hole", Clear);
        values.Set("flaws", Flaws);
        return true;
    }
}
