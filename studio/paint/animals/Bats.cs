/*
 * Paints the bat's four frames of flight from one value of time. The wings go first, so that ears
 * and body cover their roots.
 */
using static Hollowmere.Studio.Paint.Creatures;
using static Hollowmere.Studio.Paint.Palette;

namespace Hollowmere.Studio.Paint;

/// <summary>What flies about at night.</summary>
internal static class Bats
{
    public static void List(Album album) => album.Creature("bat", "fly", 4, Draw);

    private static void Draw(Picture p, float time)
    {
        float flap = Wave(time, .25f) * 8;
        p.Push(0, -24 - flap * .2f);
        // Up is negative, so a positive flap lifts the body by a fifth of it, while the wingtips
        // rise by all of it on top.
        foreach (int side in (int[])[-1, 1])
        {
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
}
