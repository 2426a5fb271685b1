/*
 * Paints short animations, particle grains and a few fishing pictures. Frames registers one sprite
 * per step and gives its painter a time that starts at 0 and stays below 1; shapes are placed and
 * sized from that time alone, so no frame depends on the one before. Grain makes a tiny sprite
 * from a single path, and Puffs draws the ring of clouds that dust and smoke share.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Short-lived things: dust, sparks, ripples. Frames run from 0 on; single ones are grains for particles.</summary>
internal static class Effects
{
    public static void List(Album album)
    {
        Frames(album, "fx_dust", 4, (p, t) => Puffs(p, Earth, 4.4f, t, 5));
        // Puffs spreads but does not rise, so the origin is lifted by 10 * t around it and put
        // back afterwards.
        Frames(album, "fx_smoke", 4, (p, t) => { p.Push(0, -t * 10); Puffs(p, Stone, 4.2f, t, 4); p.Pop(); });
        Frames(album, "fx_splash", 4, (p, t) =>
        {
            p.Line(Oval(0, 0, 5 + t * 9, 2 + t * 3.4f), Water, 4.6f, 1.4f);
            // i * i sets the outer drops lower and bends the row into an arch: at t = .5 the
            // middle one is at -9.5 and the outermost at -5.5. The last frame, at .75, has the
            // ring without drops.
            for (int i = -2; i <= 2; i++) if (t < .7f) p.Fill(Oval(i * 3 * (1 + t), -5 - t * 9 + i * i, 1.6f - t, 2 - t), Water, 5);
        });
        Frames(album, "fx_ripple", 4, (p, t) => p.Line(Oval(0, 0, 3 + t * 11, 1.4f + t * 4), Water, 4 - t, 1.1f));
        // The added .125 centres the four frames on the arch of the sine: r is about 2.3, 5.5, 5.5
        // and 2.3, so the star swells and shrinks evenly and does not vanish at the start.
        Frames(album, "fx_sparkle", 4, (p, t) => { float r = 6 * MathF.Sin((t + .125f) * MathF.PI); p.Fill($"M0 {-r} L1 -1 L{r} 0 L1 1 L0 {r} L-1 1 L{-r} 0 L-1 -1Z", Flame, 5, 4); });
        Frames(album, "fx_slash", 4, (p, t) =>
        {
            // The blade turns through -70, -42.5, -15 and 12.5 degrees.
            p.Push(0, -16, -70 + t * 110);
            p.Fill($"M0 -24 Q20 -20 22 {4 + t * 6} Q15 {-12 + t * 4} 0 {-19 + t * 3}Z", Metal, 5, 4);
            p.Pop();
        });
        Frames(album, "fx_sleep", 3, (p, t) => p.Line($"M{t * 6} {-8 - t * 10} l5 0 l-5 6 l5 0", Bone, 5, 1.6f));
        Frames(album, "fx_soul", 4, (p, t) =>
        {
            // The sway goes 0, 2, 0, -2 and so closes when the frames repeat, while the height
            // climbs from -10 to -13.
            p.Push(MathF.Sin(t * MathF.Tau) * 2, -10 - t * 4);
            p.Fill("M0 -7 Q5 -4 4 2 Q2 8 0 10 Q-1 6 -4 3 Q-5 -4 0 -7Z", Wisp, 4.4f, 2);
            p.Dot(-2, -2, 1, 2, Wisp, 0);
            p.Dot(1, -2, 1, 2, Wisp, 0);
            p.Pop();
        });

        Grain(album, "chip_wood", Wood, "M-3 1 L1 -2 L3 0 L-1 2Z");
        Grain(album, "chip_stone", Stone, "M-2 1 L0 -2 L3 0 L1 2Z");
        Grain(album, "chip_earth", Earth, "M-2 1 L-1 -2 L2 -1 L2 2Z");
        Grain(album, "chip_leaf", Green, "M-3 0 Q0 -3 3 0 Q0 2 -3 0Z");
        Grain(album, "chip_blood", Red, "M0 -2 Q3 1 0 2 Q-3 1 0 -2Z");
        Grain(album, "spark", Flame, "M-1 -1 L1 -1 L1 1 L-1 1Z");
        album.Add("fish_shadow", () => { var p = new Picture(36, 16, 18, 8); p.Fill("M-12 0 Q-4 -6 6 -1 L13 -4 L12 4 L6 1 Q-4 5 -12 0Z", Water, 0); return p.Bake(outline: false); });
        album.Add("fishing_thread", () => new Sprite(2, 1, 0, 0).Box(0, 0, 2, 1, Bone[5]));
        // The Bone box covers the lower half of the red ball, which makes the float two-coloured.
        album.Add("fishing_float", () => { var p = new Picture(12, 16, 6, 12); p.Ball(0, 0, 3, 3, Red, 4, 2.4f); p.Fill(Rect(-3, 0, 6, 3), Bone, 4.6f); p.Line(Wood, 3, 1.2f, 0, -3, 0, -7); return p.Bake(); });
    }

    private static void Frames(Album album, string name, int frames, Action<Picture, float> draw)
    {
        for (int i = 0; i < frames; i++)
        {
            // Four frames give 0, .25, .5 and .75; without the cast, whole-number division would
            // make them all 0. time is declared inside the loop, so each painter keeps its own.
            float time = i / (float)frames;
            album.Add($"{name}_{i}", () => { var p = new Picture(64, 64, 32, 44); draw(p, time); return p.Bake(outline: false); });
        }
    }

    private static void Grain(Album album, string name, Ramp ramp, string shape) =>
        album.Add("grain_" + name, () => { var p = new Picture(8, 8, 4, 4); p.Fill(shape, ramp, 4.4f, 2.6f); return p.Bake(outline: false); });

    private static void Puffs(Picture p, Ramp ramp, float tone, float time, int n)
    {
        for (int i = 0; i < n; i++)
        {
            // The puffs stand evenly on a ring that is flattened to half its height. They move out
            // and shrink with time: at .75, far is 8.75 and size 1.76. size would reach 0 at 1.25,
            // which Frames does not get to.
            float angle = i * MathF.Tau / n, far = 2 + time * 9, size = 4.4f * (1 - time * .8f);
            p.Fill(Oval(MathF.Cos(angle) * far, -3 + MathF.Sin(angle) * far * .5f, size, size * .8f), ramp, tone - i % 2 * .8f);
        }
    }
}
