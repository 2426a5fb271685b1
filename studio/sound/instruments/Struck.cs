/*
 * Synthesises a bell and two drums by exciting resonances with a short knock or by bending a sine.
 * All three match the Player delegate yet ignore the length they are given, as a struck thing
 * rings for as long as it will; the drums ignore the pitch too.
 */
namespace Hollowmere.Studio.Sound;

/// <summary>Bronze and skins.</summary>
public static class Struck
{
    /// <summary>A cast bell: hum, prime, the minor third that makes it mournful, fifth, nominal and the brittle rest.</summary>
    public static Signal Bell(float hertz, float seconds, float strength, Random chance)
    {
        // Small bells die sooner: 5.5 s at 300 Hz, but half of that at 1200 Hz.
        float ring = 5.5f * MathF.Sqrt(300 / hertz);
        var clapper = Signal.Knock(0.0003f) + Signal.Noise(0.004f, chance).Decay(0.004f) * 0.1f;
        // Close pairs beat against each other: at 262 Hz, the factors 0.5 and 0.5015 lie 0.39 Hz
        // apart and throb about every 2.5 s.
        return clapper.Ring(
            (hertz * 0.5f, ring, 0.26f), (hertz * 0.5015f, ring, 0.16f),
            (hertz, ring * 0.7f, 0.55f), (hertz * 1.199f, ring * 0.5f, 0.5f), (hertz * 1.203f, ring * 0.45f, 0.25f),
            (hertz * 1.502f, ring * 0.3f, 0.25f), (hertz * 2.003f, ring * 0.5f, 0.9f),
            (hertz * 2.51f, ring * 0.2f, 0.3f), (hertz * 3.01f, ring * 0.25f, 0.6f),
            (hertz * 4.17f, ring * 0.1f, 0.3f), (hertz * 5.43f, ring * 0.08f, 0.26f),
            (hertz * 6.8f, ring * 0.06f, 0.2f), (hertz * 8.2f, ring * 0.05f, 0.16f), (hertz * 9.7f, ring * 0.035f, 0.12f))
            .Normal(0.32f * strength).Fade(0.001f, 0.5f);
    }

    /// <summary>A small drum beaten with one stick.</summary>
    public static Signal Tabor(float hertz, float seconds, float strength, Random chance)
    {
        var stick = Signal.Knock(0.004f) + Signal.Noise(0.02f, chance).Decay(0.03f) * 0.3f;
        var skin = stick.Ring((176, 0.28f, 1), (281, 0.18f, 0.5f), (377, 0.12f, 0.35f), (405, 0.1f, 0.25f), (620, 0.06f, 0.2f));
        var snare = Signal.Noise(0.12f, chance).BandPass(2800, 0.8f).Decay(0.11f) * 0.12f;
        // The skin is levelled before the snare joins, so their balance holds at any strength.
        return (skin.Normal(0.9f) + snare) * (0.4f * strength);
    }

    public static Signal Drum(float hertz, float seconds, float strength, Random chance)
    {
        // The pitch drops from 92 towards 58 Hz and is near 69 after 0.05 s, which gives the
        // thump.
        var skin = Signal.Sine(1.1f, t => 58 + 34 * MathF.Exp(-t * 22)).Decay(0.9f);
        var hand = Signal.Noise(0.05f, chance).LowPass(700).Decay(0.05f) * 0.5f;
        return (skin + hand).Fade(0.002f, 0.1f) * (0.6f * strength);
    }
}
