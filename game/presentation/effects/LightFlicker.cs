/*
 * Blends the light's colour from the one that Leave took down towards that of the step given to
 * Show. Burn chooses between this and one averaged colour, used at the minimum graphics level; it
 * runs at the start and, on a phone, again at every change of the settings.
 */
using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere;

/// <summary>A flame is never still: the colour of the light beside it wanders. It burns steadily where pictures must be cheap.</summary>
public sealed class LightFlicker : Flicker<LightFlickerStep>
{
    private PointLight? _light;
    private Color _c0;

    protected override void OnStart()
    {
        _light = Get<PointLight>();
        if (_light is null)
        {
            Enabled = false;
            return;
        }
        if (HostProfile.IsPhone) AndroidGraphicsSettings.Changed += Burn;
        Burn();
    }

    /// <summary>
    /// The event is static and would otherwise go on calling Burn on a destroyed flicker.
    /// </summary>
    protected override void OnDestroy() => AndroidGraphicsSettings.Changed -= Burn;

    private void Burn()
    {
        if (AndroidGraphicsSettings.Current == AndroidGraphicsSettings.Level.Minimum) BurnSteadily(_light!);
        else
        {
            Enabled = true;
            base.OnStart();
        }
    }

    protected override void Leave() => _c0 = _light!.Color;

    protected override void Show(LightFlickerStep step, float t) => _light!.Color = Color.Lerp(_c0, step.c, t);

    /// <summary>With the colour that the flame has on average.</summary>
    private void BurnSteadily(PointLight light)
    {
        Enabled = false;
        var (sum, time) = (Color.Clear, 0f);
        foreach (var step in steps)
        {
            // A step weighs as much as it lasts: len 2 with len2 6 counts as 4, and a step of no
            // length still as 1.
            var length = MathF.Max(step.len2 == 0 ? step.len : (step.len + step.len2) / 2f, 1);
            time += length;
            sum = new(sum.R + (step.c.R * length), sum.G + (step.c.G * length), sum.B + (step.c.B * length), sum.A + (step.c.A * length));
        }
        if (time > 0) light.Color = sum * (1 / time);
    }
}

public sealed class LightFlickerStep : FlickerStep
{
    public Color c = Color.White;
}
