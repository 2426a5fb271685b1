using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Weather that is seen over the whole picture, in one pass of a shader.</summary>
public abstract class SkyFx : ImageEffect
{
    private const float INVISIBLE = 0.01f;

    [Runtime] public float amount;

    /// <summary>What is seen of it.</summary>
    protected virtual float shown => amount;

    protected override bool Prepare(ShaderValues values)
    {
        var seen = shown;
        values.Set("amount", seen);
        return seen > INVISIBLE;
    }
}

/// <summary>
/// Puts such weather before the world's camera, where it waits until there is any. It lies over the colours of the hour:
/// under them, fog would be grainy.
/// </summary>
public abstract class SkyControllerComponent<TFx> : AbstractControllerComponent where TFx : SkyFx, new()
{
    private TFx? _fx;
    private float _least;

    /// <summary>It never gets weaker than this, however little is set.</summary>
    public void SetLeast(float amount) => _least = amount;

    public override void Set(float amount)
    {
        amount = MathF.Max(amount, _least);
        if (_fx == null && EnvironmentEngine.me is not { lut_effect_timeofday: not null }) return;
        _fx ??= MainGame.me.Node.Add<TFx>();
        _fx.Enabled = amount > 0;
        _fx.amount = amount;
    }
}
