/*
 * Paints a crow, a heron, a goose and a chicken facing right, with the ground near y 0 and y
 * growing downwards. List hands the album one painter per movement, called later with time 0 and
 * .5 for two frames, or 0, .25, .5 and .75 for four. Time becomes a turn, a shift or a number
 * inside an outline. Later shapes cover earlier ones, and every Push needs its Pop.
 */
using static Hollowmere.Studio.Paint.Creatures;
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

internal static class Birds
{
    public static void List(Album album)
    {
        album.Creature("crow", "idle", 2, (p, t) => { p.Push(0, 0, t * 8); Crow(p); p.Pop(); });
        // The inner Push takes back the shift of the outer one, so the crow turns about (0, -3),
        // just above its feet; the two frames turn it by 25 and 50.
        album.Creature("crow", "peck", 2, (p, t) => { p.Push(0, -3, 25 + t * 50); p.Push(0, 3); Crow(p); p.Pop(); p.Pop(); });
        album.Creature("crow", "fly", 4, Flying);
        album.Creature("heron", "idle", 2, (p, t) => Heron(p, t, looks: true));
        album.Creature("heron", "fish", 2, (p, t) => Heron(p, t, looks: false));
        album.Creature("goose", "idle", 2, (p, t) => Goose(p, -1, t * 2));
        album.Creature("goose", "walk", 4, (p, t) => Goose(p, t, 0));
        // Walk -1 means standing. In frame 1 t is .5, so the head rises by 1.5 and the bill opens;
        // frame 0 is at rest.
        album.Creature("goose", "honk", 2, (p, t) => Goose(p, -1, -3 * t, honk: t > 0));
        album.Creature("chicken", "idle", 2, (p, t) => Chicken(p, -1, t > 0));
        album.Creature("chicken", "walk", 4, (p, t) => Chicken(p, t, false));
    }

    /// <summary>Stands in the shallows as if it had been planted there.</summary>
    private static void Heron(Picture p, float time, bool looks)
    {
        foreach (int x in (int[])[-1, 3]) { p.Line(Gold, 2.4f, 1, x, 0, x, -9); p.Dot(x - 2, 0, 5, 1, Water, 4); }
        // The legs are already painted and stay planted. This lowers the body, whose underside
        // lies near y -15, by 7 to meet the leg tops at -9.
        p.Push(0, 7);
        p.Part().Form("M-15 -14 Q-10 -24 1 -27 Q9 -27 9 -21 Q6 -15 -2 -15 Q-9 -14 -15 -14Z", Slate, 4, 2.4f);
        p.Touch(-.9f, 1.2f, -12, -16, -4, -20, 3, -20);
        p.Push(6, -24, looks ? 0 : 6 + (time * 8));
        p.Part().Line(Bone, 4.4f, 3, 0, 0, 4, -5, 1, -9, 3, -13);
        p.Push(-1, 6);
        p.Part().Form("M0 -23 Q4 -27 8 -23 L9 -20 Q4 -18 0 -20Z", Bone, 5, 3.6f);
        p.Part().Fill("M8 -23 L19 -20 L8 -20Z", Gold, 4, 3);
        p.Line(Coal, 2, 1.2f, 4, -24, -5, -22);
        p.Dot(5, -23, 2, 1, Coal, 0);
        p.Pop();
        p.Pop();
        p.Pop();
    }

    public static void Crow(Picture p)
    {
        p.Fill("M-8 -1 L-4 -5 Q-2 -10 3 -10 Q7 -10 7 -7 L10 -6 L7 -5 Q5 0 -1 -1 Z", Slate, 1.6f, .6f);
        p.Dot(5, -8, 1, 1, Bone, 5);
        p.Dot(7, -6, 2, 1, Gold, 2);
        p.Touch(1, 1, -4, -4, 2, -6);
        p.Dot(0, -1, 1, 2, Wood, 1);
        p.Dot(2, -1, 1, 2, Wood, 1);
    }

    private static void Flying(Picture p, float time)
    {
        // Runs 10, 0, -10, 0 over the four frames. The shift below lifts the body by 1.5 at time
        // .25, halfway through the downstroke.
        float up = Wave(time, .25f) * 10;
        p.Push(0, -20 + Wave(time, .5f) * 1.5f);
        p.Fill($"M-2 0 Q1 {-up * .8f} -5 {-up - 2} Q-9 {-up * .6f} -7 1Z", Slate, .8f);
        p.Part().Fill("M-12 -1 L-5 -3 Q1 -5 6 -4 Q9 -4 9 -2 L12 -1 L8 0 Q2 3 -5 1Z", Slate, 1.8f, .8f);
        p.Dot(7, -3, 1, 1, Bone, 5);
        p.Dot(9, -1, 2, 1, Gold, 2);
        p.Part().Fill($"M3 -2 Q4 {-up} -2 {-up - 4} Q-7 {-up * .7f} -5 0Z", Slate, 2.6f, 1.2f);
        p.Pop();
    }

    private static void Goose(Picture p, float walk, float dip, bool honk = false)
    {
        foreach (int side in (int[])[0, 1])
        {
            // The feet swing half a cycle apart: at walk .25 they are at x 1 and -1. A foot is
            // lifted by one pixel while it swings forward, as side 0 is at walk 0.
            int x = (int)(-2 + side * 4 + (walk < 0 ? 0 : Wave(walk, side * .5f) * 3)), lift = walk >= 0 && Wave(walk, side * .5f + .25f) > .5f ? 1 : 0;
            p.Dot(x, -4, 1, 4 - lift, Red, 3);
            p.Dot(x, -1 - lift, 3, 1, Red, 3);
        }
        p.Push(0, walk < 0 ? 0 : -MathF.Abs(Wave(walk)));
        p.Fill($"M-13 -13 Q-7 -14 -2 -15 Q4 -15 5 {-19 + dip} Q5 {-26 + dip} 9 {-26 + dip} Q12 {-26 + dip} 12 {-22 + dip} Q10 {-19 + dip} 10 -14 Q10 -4 1 -4 Q-8 -4 -13 -13Z", Bone, 5.2f, 4);
        p.Part().Fill("M-10 -12 Q-2 -15 4 -11 Q2 -6 -3 -7 Q-7 -8 -10 -12Z", Bone, 4.8f, 3.6f);
        p.Part().Fill($"M11.5 {-24 + dip} L16 {-22 + dip - (honk ? 2 : 0)} L11 {-21 + dip}Z", Red, 4, 3);
        if (honk) p.Fill($"M11 {-21.5f + dip} L15 {-19 + dip} L10 {-20 + dip}Z", Red, 3, 2);
        p.Dot(9, (int)(-24 + dip), 1, 2, Wood, 0);
        p.Pop();
    }

    private static void Chicken(Picture p, float walk, bool peck)
    {
        foreach (int side in (int[])[0, 1]) p.Dot((int)(-1 + side * 3 + (walk < 0 ? 0 : Wave(walk, side * .5f) * 2)), -3, 1, 3, Gold, 3);
        p.Fill("M-9 -12 Q-11 -15 -7 -15 Q-3 -9 2 -10 Q8 -8 6 -4 Q2 -1 -3 -2 Q-8 -4 -9 -12Z", Clay, 4, 2.4f);
        p.Part().Fill(Oval(-1, -6, 3.6f, 2.4f), Clay, 4.6f, 3);
        // Eye, comb and beak hang from this point, so it must move together with the two head
        // outlines below.
        float x = peck ? 7 : 5, y = peck ? -5 : -13;
        p.Part().Round(peck ? "M2 -10 Q8 -10 9 -5 Q6 -3 4 -5Z" : "M2 -7 Q1 -15 5 -15 Q8 -14 7 -8Z", Clay, 4.6f, 3);
        p.Dot((int)x, (int)y, 1, 1, Wood, 0);
        p.Dot((int)x - 1, (int)y - 3, 3, 2, Red, 3);
        p.Dot((int)x + 3, (int)y + (peck ? 2 : 0), 2, 1, Gold, 4);
    }
}
