namespace Hollowmere.Studio.Sound;

/// <summary>What things are made of, for the ear: the building blocks of most effects.</summary>
public static class Materials
{
    /// <summary>A knock on wood; the pitch tells how big the piece is.</summary>
    public static Signal Wood(float hertz, float ring, Random chance, float hardness = 0.0015f) =>
        Signal.Knock(hardness).Ring(
            (chance.About(hertz, 0.04f), ring, 1), (chance.About(hertz * 1.72f, 0.05f), ring * 0.7f, 0.7f),
            (chance.About(hertz * 2.9f, 0.05f), ring * 0.45f, 0.5f), (chance.About(hertz * 4.6f, 0.06f), ring * 0.3f, 0.3f)).Normal();

    public static Signal Metal(float hertz, float ring, Random chance) =>
        (Signal.Knock(0.0004f) + Signal.Noise(0.002f, chance) * 0.1f).Ring(
            (chance.About(hertz, 0.02f), ring, 1), (chance.About(hertz * 1.51f, 0.03f), ring * 0.8f, 0.7f),
            (chance.About(hertz * 2.26f, 0.03f), ring * 0.6f, 0.6f), (chance.About(hertz * 2.87f, 0.03f), ring * 0.4f, 0.4f),
            (chance.About(hertz * 3.9f, 0.04f), ring * 0.3f, 0.25f)).Normal();

    public static Signal Stone(float hertz, Random chance) =>
        (Signal.Knock(0.0008f) + Signal.Noise(0.012f, chance).Decay(0.015f) * 0.6f).Ring(
            (chance.About(hertz, 0.08f), 0.05f, 1), (chance.About(hertz * 1.9f, 0.08f), 0.035f, 0.8f),
            (chance.About(hertz * 3.3f, 0.08f), 0.02f, 0.5f)).Normal();

    /// <summary>Something heavy and soft meets the ground.</summary>
    public static Signal Thud(float hertz, float seconds, Random chance) =>
        (Signal.Sine(seconds, t => hertz * (1 + 0.9f * MathF.Exp(-t * 40))).Decay(seconds)
         + Signal.Noise(seconds * 0.5f, chance).LowPass(hertz * 7).Decay(seconds * 0.35f) * 0.8f).Fade(0.002f, 0.03f).Normal();

    /// <summary>Leather, cloth, paper, grass: noise torn into uneven shreds. More rough, more torn.</summary>
    public static Signal Rustle(float seconds, float hertz, float roughness, Random chance)
    {
        var shreds = Signal.Noise(seconds, chance).LowPass(roughness).Normal();
        return Signal.Noise(seconds, chance).BandPass(hertz, 0.9f)
            .Times(t => MathF.Pow(MathF.Abs(shreds.At(t)), 1.5f)).Normal();
    }

    /// <summary>Many small sounds strewn over a time; density falls towards the end.</summary>
    public static Signal Scatter(float seconds, int count, Random chance, Func<Signal> piece)
    {
        var sum = Signal.Silence(seconds);
        for (int i = 0; i < count; i++)
        {
            float at = MathF.Pow(chance.NextSingle(), 1.6f) * seconds;
            sum = sum.Mix(piece(), at, chance.Between(0.25f, 1) * (1 - 0.7f * at / seconds));
        }
        return sum;
    }

    /// <summary>Air that something long cuts through.</summary>
    public static Signal Whoosh(float seconds, float low, float high, Random chance) =>
        Signal.Noise(seconds, chance)
            .BandPass(t => low + (high - low) * MathF.Pow(MathF.Sin(MathF.PI * t / seconds), 2), 1.8f).Swell(seconds * 0.45f).Normal();

    /// <summary>Wood that sticks and slips on its hinge.</summary>
    public static Signal Creak(float seconds, float from, float to, Random chance)
    {
        var slips = Signal.Silence(seconds);
        for (float at = 0f; at < seconds - 0.01f; at += chance.About(1 / float.Lerp(from, to, at / seconds), 0.12f))
            slips.Samples[Signal.Count(at)] = chance.Between(0.6f, 1);
        return slips.Ring((430, 0.03f, 1), (910, 0.025f, 0.9f), (1480, 0.02f, 0.6f), (2350, 0.012f, 0.3f))
            .Cut(seconds).Swell(seconds * 0.4f).Normal();
    }

    public static Signal Bubble(Random chance)
    {
        float hertz = chance.Between(380, 1300), ring = chance.Between(0.03f, 0.09f);
        return Signal.Sine(ring, t => hertz * (1 + 5 * t)).Decay(ring).Fade(0.002f, 0.005f);
    }

    /// <summary>The sound with the echo of a place around it, for one ear.</summary>
    public static Signal In(this Signal sound, Room room, float share, float tail)
    {
        var dry = sound.Padded(sound.Seconds + tail);
        return (dry + room.Echo(dry, dry).Left * share).Fade(0, Math.Min(0.5f, tail));
    }
}
