using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Drifting fog. Each pixel knows where its thing stands, so one pass over the picture lays the banks between things: thick
/// at their feet, thin at their tops.
/// </summary>
public sealed class Fog : SkyControllerComponent<FogFx>;

public sealed class FogFx : SkyFx
{
    private const float WHILE_BUILDING = 0.2f;
    private const float CLEARING = 2;

    private float _share = 1;

    public FogFx() => Shader = Engine.Shader.Named("drift_fog");

    protected override bool Prepare(ShaderValues values)
    {
        if (MainGame.me.player is { } keeper) values.Set("keeper", keeper.pos);
        return base.Prepare(values);
    }

    /// <summary>It lifts while the player builds, who has to see the cells on the ground.</summary>
    protected override float shown
    {
        get
        {
            var step = CLEARING * Time.UnscaledDelta;
            _share = MainGame.me.build_mode_logics.IsBuilding() ? MathF.Max(WHILE_BUILDING, _share - step) : MathF.Min(1, _share + step);
            return amount * _share * EffectShares.Fog;
        }
    }
}
