using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Lets it rain over the whole picture.</summary>
public sealed class RainControllerComponent : AbstractControllerComponent
{
    private RainFx? _rain;

    public override void Set(float amount)
    {
        if (_rain == null && amount <= 0) return;
        _rain ??= MainGame.me.Node.Add<RainFx>();
        _rain.Enabled = amount > 0;
        _rain.fade = amount;
    }
}

/// <summary>Falling drops, and the rings that they leave where the ground is flat.</summary>
public sealed class RainFx : ImageEffect
{
    [Runtime] public float fade;

    public RainFx() => Shader = Engine.Shader.Named("fall_rain");

    protected override bool Prepare(ShaderValues values)
    {
        values.Set("amount", fade);
        return fade > 0.01f;
    }
}
