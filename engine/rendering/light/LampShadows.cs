using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// The shadows that lamps throw: each thing has up to three, which turn and stretch as it moves past them. They are drawn
/// from the things' own outlines, so there is nothing to keep from frame to frame.
/// </summary>
internal sealed class LampShadows
{
    private const int Most = 3;

    /// <summary>What reaches less far is a glow and no lamp.</summary>
    private const float LeastRange = 140;

    /// <summary>So near, a thing carries the lamp itself.</summary>
    private const float OwnLamp = 42;

    /// <summary>The ground is seen aslant.</summary>
    private const float Aslant = 0.7f;

    private const float Faintest = 0.04f;

    private readonly record struct Lamp(PointLight Light, Vector2 Foot, float Range, float Intensity);

    private readonly List<Lamp> lamps = [];
    private readonly LampShadow[] nearest = new LampShadow[Most];

    public void Draw(SpriteBatch batch, SeenVisuals seen)
    {
        float dark = Daylight.SeenOfLamps;
        if (dark <= 0) return;
        FindLamps(seen.Lights);
        if (lamps.Count == 0) return;
        for (int i = 0; i < seen.Count; i++)
        {
            if (seen[i] is not SpriteView { Running: true, Shadow: > 0 } thing) continue;
            var shadows = nearest.AsSpan(0, FindNearest(thing));
            if (shadows.Length > 0) Daylight.LampShadows?.Move(thing, shadows);
            foreach (ref readonly var shadow in shadows) if (shadow.Strength > 0) thing.DrawShadow(batch, Lay(shadow), shadow.Strength * dark);
        }
    }

    private void FindLamps(List<PointLight> lights)
    {
        lamps.Clear();
        foreach (var light in lights)
            if (light.Running && light.Range >= LeastRange) lamps.Add(new(light, new(light.Node.Position.X, light.Foot), light.Range, MathF.Min(light.Intensity, 1)));
    }

    private int FindNearest(SpriteView thing)
    {
        var at = new Vector2(thing.Node.Position.X, thing.Foot);
        int count = 0, most = Math.Min(EffectShares.LampShadows, Most);
        foreach (var lamp in lamps)
        {
            float far = (at - lamp.Foot).LengthSquared();
            if (far > lamp.Range * lamp.Range || far < OwnLamp * OwnLamp) continue;
            float strength = MathF.Min(1.6f * (1 - far / (lamp.Range * lamp.Range)), 1) * lamp.Intensity;
            if (strength < Faintest) continue;
            int place = count;
            while (place > 0 && nearest[place - 1].Strength < strength) place--;
            if (place >= most) continue;
            count = Math.Min(count + 1, most);
            for (int k = count - 1; k > place; k--) nearest[k] = nearest[k - 1];
            nearest[place] = Throw(lamp, at - lamp.Foot, strength);
        }
        return count;
    }

    private static LampShadow Throw(in Lamp lamp, Vector2 way, float strength)
    {
        float far = way.Length();
        return new() { Lamp = lamp.Light, Foot = lamp.Foot, Far = far, Away = way / far, Length = MathF.Min(0.35f + far / 260, 1.2f), Strength = strength };
    }

    /// <summary>Turns an upright outline onto the ground.</summary>
    private static Matrix3x2 Lay(in LampShadow shadow)
    {
        var (away, length) = (shadow.Away, shadow.Length);
        return new(away.Y, -away.X * Aslant, away.X * length, away.Y * length * Aslant, 0, 0);
    }
}
