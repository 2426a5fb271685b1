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

    private readonly record struct Lamp(Vector2 Foot, float Range, float Intensity);

    private readonly List<Lamp> lamps = [];
    private readonly (Lamp Lamp, float Strength)[] nearest = new (Lamp, float)[Most];

    public void Draw(SpriteBatch batch, SeenVisuals seen)
    {
        float dark = Daylight.SeenOfLamps;
        if (dark <= 0) return;
        FindLamps(seen.Lights);
        if (lamps.Count == 0) return;
        for (int i = 0; i < seen.Count; i++)
        {
            if (seen[i] is not SpriteView { Running: true, Shadow: > 0 } thing) continue;
            int count = FindNearest(thing);
            for (int n = 0; n < count; n++) thing.DrawShadow(batch, Lay(thing, nearest[n].Lamp), nearest[n].Strength * dark);
        }
    }

    private void FindLamps(List<PointLight> lights)
    {
        lamps.Clear();
        foreach (var light in lights)
            if (light.Running && light.Range >= LeastRange) lamps.Add(new(new(light.Node.Position.X, light.Foot), light.Range, MathF.Min(light.Intensity, 1)));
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
            nearest[place] = (lamp, strength);
        }
        return count;
    }

    /// <summary>Turns an upright outline onto the ground, away from the lamp.</summary>
    private static Matrix3x2 Lay(SpriteView thing, in Lamp lamp)
    {
        var away = new Vector2(thing.Node.Position.X, thing.Foot) - lamp.Foot;
        float far = away.Length();
        away /= far;
        float length = MathF.Min(0.35f + far / 260, 1.2f);
        return new(away.Y, -away.X * Aslant, away.X * length, away.Y * length * Aslant, 0, 0);
    }
}
