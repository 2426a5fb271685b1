using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Drifting fog. Each pixel knows where its thing stands, so one pass over the picture lays the banks between things: thick
/// at their feet, thin at their tops.
/// </summary>
public sealed class Fog : AbstractControllerComponent
{
    private FogFx? _fx;

    public override void Set(float amount)
    {
        if (_fx == null && amount <= 0) return;
        _fx ??= MainGame.me.Node.Add<FogFx>();
        _fx.Enabled = amount > 0;
        _fx.amount = amount;
    }
}

public sealed class FogFx : ImageEffect
{
    [Runtime] public float amount;

    public FogFx() => Shader = Engine.Shader.Named("drift_fog");

    protected override bool Prepare(ShaderValues values)
    {
        values.Set("amount", amount);
        return amount > 0.01f;
    }
}
