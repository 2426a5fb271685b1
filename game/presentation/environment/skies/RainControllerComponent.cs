namespace Hollowmere;

/// <summary>Lets it rain over the whole picture.</summary>
public sealed class RainControllerComponent : SkyControllerComponent<RainFx>;

/// <summary>Falling drops, and the rings that they leave where the ground is flat.</summary>
public sealed class RainFx : SkyFx
{
    public RainFx() => Shader = Engine.Shader.Named("fall_rain");
}
