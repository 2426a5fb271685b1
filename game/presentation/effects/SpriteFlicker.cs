/*
 * Moves the sprite's alpha in a straight line from the value that Leave took down to the step's
 * own: from 0.2 to 1, t = 0.5 gives 0.6.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A glow or a beam of light that swells and pales.</summary>
public sealed class SpriteFlicker : Flicker<SpriteFlickerStep>
{
    private SpriteView? _spr;
    private float _a0;

    protected override void OnStart()
    {
        _spr = Get<SpriteView>();
        if (_spr is null) Enabled = false;
        else base.OnStart();
    }

    protected override void Leave() => _a0 = _spr!.Alpha;

    protected override void Show(SpriteFlickerStep step, float t) => _spr!.Alpha = _a0 + ((step.a - _a0) * t);
}

public sealed class SpriteFlickerStep : FlickerStep
{
    public float a = 1;
}
