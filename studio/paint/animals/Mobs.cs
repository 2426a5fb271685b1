/*
 * Paints slugs in three colours, their spit, a bat and a spider. List registers the movements;
 * attack and death of a slug are its ordinary picture, moved and squashed by a Push around it. The
 * painters turn time into motion through Wave, which repeats after 1, so a loop closes without a
 * jump.
 */
using static Hollowmere.Studio.Paint.Creatures;
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What lives below the barrow.</summary>
internal static class Mobs
{
    public static void List(Album album)
    {
        foreach (var (name, ramp) in ((string, Ramp)[])[("slug", Leaf), ("slug_red", Red), ("slug_blue", Water)])
        {
            album.Creature(name, "idle", 2, (p, t) => Slug(p, ramp, t * .25f));
            album.Creature(name, "walk", 4, (p, t) => Slug(p, ramp, t));
            // The slug is held at time .25, its longest, while the Push throws it forward: at t =
            // 2/3 it is 6 further on, 1.2 as wide and .87 as high.
            album.Creature(name, "attack", 3, (p, t) => { p.Push(t * 9, 0, 0, 1 + t * .3f, 1 - t * .2f); Slug(p, ramp, .25f); p.Pop(); });
            album.Creature(name, "die", 4, (p, t) => { p.Push(0, 0, 0, 1 + t * .3f, 1 - t * .8f); Slug(p, ramp, 0); p.Pop(); });
        }
        album.Creature("bat", "fly", 4, Bat);
        album.Creature("spider", "walk", 4, Spider);
        album.Creature("spider", "idle", 2, (p, t) => Spider(p, t * .1f));
        album.Creature("slug_spit", "fly", 2, (p, t) => { p.Ball(0, -12, 4 + t, 3.6f - t, Green, 5, 2.6f); p.Fill(Oval(-7, -11, 1.6f, 1.3f), Green, 3); });
        album.Creature("slug_spit", "splash", 3, (p, t) =>
        {
            // Seven drops, .9 radians apart, go nearly once round. They fly from 3 out to 11 while
            // they shrink; t ends at 2/3, so their radii stay above 0.
            for (int i = 0; i < 7; i++) { float angle = i * .9f, far = 3 + t * 12; p.Fill(Oval(MathF.Cos(angle) * far, -10 + MathF.Sin(angle) * far * .7f, 2.4f - t * 2, 2 - t * 1.6f), Green, 4 - t); }
        });
    }

    private static void Slug(Picture p, Ramp ramp, float time)
    {
        // Width and height always add up to 2, so the slug flattens as it lengthens: 1.12 wide
        // goes with .88 high.
        float stretch = 1 + Wave(time) * .12f;
        p.Fill(Oval(-8, 0, 16, 2), ramp, 1);
        p.Push(0, 0, 0, stretch, 2 - stretch);
        p.Part().Form("M-17 0 Q-15 -5 -8 -7 Q-2 -15 6 -15 Q14 -14 14 -5 L14 0Z", ramp, 3, 3);
        foreach (var (x, y, r) in ((int, int, float)[])[(-4, -7, 1.8f), (1, -11, 1.4f), (-10, -3, 1.3f)]) p.Fill(Oval(x, y, r, r), ramp, 4.6f);
        foreach (int x in (int[])[6, 12]) p.Part().Rod(ramp, 4, 2.6f, 2, x, -12, x + 2, -19);
        p.Pop();
        // The eyes come after the Pop, so their places are stretched by hand and Eye then rounds
        // them down. At stretch 1.12 the first goes to (8, -18).
        foreach (int x in (int[])[7, 13]) Eye(p, (x + .6f) * stretch, -20 * (2 - stretch));
        p.Dot((int)(10 * stretch), -5, 4, 1, ramp, 0);
    }

    private static void Bat(Picture p, float time)
    {
        float flap = Wave(time, .25f) * 8;
        p.Push(0, -24 - flap * .2f);
        foreach (int side in (int[])[-1, 1])
        {
            // A horizontal scale of -1 mirrors the wing, so one outline serves both sides.
            p.Push(0, 0, 0, side);
            p.Part().Fill($"M2 -2 Q8 {-5 - flap} 17 {-3 - flap} Q15 {2 - flap * .5f} 12 {1 - flap * .4f} Q10 {5 - flap * .3f} 7 3 Q5 6 2 4Z", Plum, 2.4f, 1);
            p.Pop();
        }
        foreach (int x in (int[])[-3, 3]) p.Part().Fill($"M{x - 2} -4 L{x} -9 L{x + 2} -4Z", Coal, 3);
        p.Part().Ball(0, 0, 5, 5, Coal, 4, 1.8f);
        p.Dot(-3, -1, 2, 1, Flame, 2);
        p.Dot(1, -1, 2, 1, Flame, 2);
        p.Dot(-1, 2, 1, 1, Bone, 5);
        p.Dot(1, 2, 1, 1, Bone, 5);
        p.Pop();
    }

    private static void Spider(Picture p, float time)
    {
        for (int i = 0; i < 4; i++)
        {
            foreach (int side in (int[])[-1, 1])
            {
                // Each pair of legs is a quarter cycle from the next, and the two sides are half a
                // cycle apart. At time 0 only the second leg on the left and the fourth on the
                // right are up. Max keeps feet from sinking below the ground.
                float lift = MathF.Max(0, Wave(time, i * .25f + (side > 0 ? .5f : 0))) * 3, x = side * (8 + i * 3.4f);
                p.Line(Coal, 2.6f, 1.5f, side * 3, -7, x * .8f, -15 + i * 1.6f - lift, x + side * 2, -lift);
            }
        }
        p.Part().Ball(-7, -9, 8, 7, Coal, 4, 1.4f);
        p.Fill(Poly(-10, -12, -7, -9, -4, -12, -7, -14), Red, 3);
        p.Part().Ball(4, -7, 4.6f, 4.2f, Coal, 4.4f, 2);
        foreach (var (x, y) in ((int, int)[])[(4, -9), (6, -8), (3, -7), (6, -6)]) p.Dot(x, y, 1, 1, Flame, 1);
    }
}
