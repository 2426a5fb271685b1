namespace Hollowmere;

/// <summary>
/// Drifting fog. Each pixel knows where its thing stands, so one pass over the picture lays the banks between things: thick
/// at their feet, thin at their tops.
/// </summary>
public sealed class Fog : SkyControllerComponent<FogFx>;

public sealed class FogFx : SkyFx
{
    public FogFx() => Shader = Engine.Shader.Named("drift_fog");
}
