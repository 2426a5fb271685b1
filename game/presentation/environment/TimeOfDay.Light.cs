using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// What the hour does to the picture.
public static partial class TimeOfDay
{
    private const float EPSILON = 0.001f;
    private const float MIDDAY = 0.5f;

    /// <summary>A flame is never quite lost in the sun.</summary>
    private const float LEAST_LAMPS = 0.2f;

    /// <summary>Added to all daylight.</summary>
    private static readonly Color WARMING_LIGHT = new(0.09671455f, 0.06246148f, 0, 1);

    /// <summary>What remains of the colour in a full shadow.</summary>
    private static readonly Color FULL_SHADOW = new(0.62f, 0.70f, 0.84f);

    /// <summary>How much a closed sky takes from the colours, and from the brightness of a full day.</summary>
    private const float OVERCAST_GREY = 0.4f;
    private const float OVERCAST_DARK = 0.16f;

    private static readonly DayLook _plain = new();

    public static Color light_sprites_color { get; private set; } = Color.White;
    public static float shadow_alpha_k { get; private set; } = 1;
    public static float light_intensity_k { get; private set; } = 1;
    public static float global_shadows_alpha { get; private set; } = 1;

    /// <summary>Light and colours follow the clock, unless the place in which the player is has its own.</summary>
    public static void Update()
    {
        if (EnvironmentEngine.me is not { } engine || !MainGame.game_started) return;
        var (preset, look) = (EnvironmentEngine.cur_preset, Resources.Load<DayLook>("environment/day") ?? _plain);
        var t = preset is { force_static_time: true } ? preset.static_time_value : GetTimeK();

        light_sprites_color = (preset is { light_sprites_override: true } ? preset.light_sprites : look.light_sprites).At(t);
        shadow_alpha_k = preset is { force_shadows_alpha: true } ? preset.shadows_alpha : look.shadow_alpha.At(t);
        light_intensity_k = preset is { force_light_intensity: true } ? preset.light_intensity : look.light_intensity.At(t);
        global_shadows_alpha = preset is { force_global_shadows_alpha: true } ? preset.global_shadows_alpha : 1;
        if (MainGame.grain_fx_component.Alive() is { } grain) grain.Intensity = look.grain_intensity.At(preset is { force_light_intensity: true } ? MIDDAY : t);

        LightTheWorld(look, preset, t, engine.cloudiness);
        if (engine.lut_effect_timeofday.Alive() is { } effect) (effect.Amount, effect.From, effect.To) = CalculateLutBlend(t, look.lut_times, look.lut_textures);
    }

    /// <summary>Clouds take the sun's colour and shadows away, so that bad weather and the hour make one light.</summary>
    private static void LightTheWorld(DayLook look, EnvironmentPreset? preset, float t, float cloudiness)
    {
        var (right, left) = preset is { ambient_light_override: true } ? (preset.ambient_grd.At(t), preset.ambient_grd.At(t)) : (look.ambient_grd.At(t), look.afterglow.At(t));
        (right, left) = (Warm(right), Warm(left));
        var middle = Overcast(Color.Lerp(left, right, 0.5f));
        Daylight.Ambient = Color.Lerp(right, middle, cloudiness);
        Daylight.Afterglow = Color.Lerp(left, middle, cloudiness);
        Daylight.Lamps = Math.Clamp(light_intensity_k, LEAST_LAMPS, 1);
        Daylight.ShadowSlant = new Vector2(look.shadow_x.At(t), look.shadow_y.At(t));
        Daylight.ShadowColor = Color.Lerp(Color.White, FULL_SHADOW, shadow_alpha_k * global_shadows_alpha * (1 - (0.6f * cloudiness)));
        Daylight.Clouds = preset is null ? (1 - Daylight.SeenOfLamps) * (1 - cloudiness) : 0;
    }

    private static Color Overcast(Color light)
    {
        var grey = (light.R * 0.3f) + (light.G * 0.59f) + (light.B * 0.11f);
        return Color.Lerp(light, new(grey * 0.96f, grey, grey * 1.08f), OVERCAST_GREY) * (1 - (OVERCAST_DARK * grey));
    }

    private static Color Warm(Color light) => new(light.R + WARMING_LIGHT.R, light.G + WARMING_LIGHT.G, light.B + WARMING_LIGHT.B);

    /// <summary>Between which two of the day's colour tables the hour lies. The table after the last is the first.</summary>
    public static (float Blend, Texture? From, Texture? To) CalculateLutBlend(float t, List<float> times, List<Texture> textures)
    {
        Texture? from = null, to = null;
        for (var i = 0; i < times.Count; i++)
        {
            var last = i == times.Count - 1;
            var (begin, end) = (times[i], last ? 1 : times[i + 1]);
            (from, to) = (textures[i], textures[last ? 0 : i + 1]);
            if (MathF.Abs(end - begin) < EPSILON || t < begin - EPSILON || t >= end) continue;
            return (MathF.Abs(t - begin) < EPSILON ? 0 : (t - begin) / (end - begin), from, to);
        }
        return (times.Count == 0 ? 0 : 1, from, to);
    }
}
