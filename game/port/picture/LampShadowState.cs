namespace Kestrune.Port;

/// <summary>How a shadow is shown just now. The angle is in radians.</summary>
public struct LampShadowState
{
    public float Angle, Alpha, Length;

    /// <summary>It is on its way out, to come back on another side.</summary>
    public bool Fading;

    public int LastFrame;
    public bool Initialized;
}
