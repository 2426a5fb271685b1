/*
 * Registers the pale icons of souls and sins. List pairs names with callbacks, and the whole,
 * restless and healed souls all go through Soul, which differs only by ramp, number of faults and
 * size. The sins share one round setting and bring their own ramp and figure from a table.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What is left of people besides the body: pale, and never quite still.</summary>
internal static class SoulIcons
{
    public static void List(Album album)
    {
        album.Icon("sin_shard", p =>
        {
            p.Form("M-3 11 L-8 0 L-2 -11 L5 -7 L8 3 L2 10Z", Plum, 4, 2.2f);
            p.Part().Fill("M-2 -11 L0 2 L-3 11 L-8 0Z", Plum, 5);
            p.Line(Bone, 5, 1, -2, -9, 0, 1);
            p.Dot(4, -2, 2, 2, Bone, 5);
        });
        for (int i = 1; i <= 4; i++)
        {
            // A for loop has a single i for all its callbacks, and one that ran after the loop
            // would read 5. This copy belongs to one turn. The names need none, as they are built
            // at once.
            int faults = i;
            album.Icon($"soul_{i}", p => Soul(p, Wisp, faults));
            // The dark ball goes first and stays visible around a soul shrunk to 0.62.
            album.Icon($"restless_{i}", p => { p.Ball(0, 2, 9, 8, Coal, 2.4f, 1.4f); Soul(p, Wisp, faults, 0.62f); });
        }
        album.Icon("soul_healed", p => { Soul(p, Gold, 0); foreach (var (x, y) in ((int, int)[])[(-9, -6), (9, -4), (0, -12)]) p.Dot(x, y, 1, 1, Bone, 5); });
        foreach (var (fault, glass, beast) in ((string, Ramp, string)[])[("greed", Leaf, "M-7 4 Q-8 -3 0 -3 Q8 -3 7 4 Q0 8 -7 4Z"), ("sloth", Clay, "M-8 5 Q-6 2 -2 2 Q-4 -6 2 -6 Q8 -5 6 3 L8 5Z"), ("lust", Red, "M0 7 Q-9 0 -5 -5 Q-1 -7 0 -2 Q1 -7 5 -5 Q9 0 0 7Z"), ("pride", Water, "M0 7 L-7 -5 L-3 -2 L0 -7 L3 -2 L7 -5Z"), ("wrath", Gold, "M-2 8 L1 1 L-5 1 L3 -8 L1 -1 L7 -1Z"), ("envy", Plum, "M-8 0 Q0 -8 8 0 Q0 8 -8 0Z"), ("gluttony", Bone, "M-6 -5 L6 -5 Q6 5 0 6 Q-6 5 -6 -5Z")])
            album.Icon("sin_" + fault, p =>
            {
                p.Fill(Oval(0, 0, 11, 11), Coal, 1.6f);
                p.Part().Fill(Oval(0, 0, 9, 9), glass, 2.2f);
                p.Part().Form(beast, glass, 4.6f, 1.4f);
            });
    }

    /// <summary>A small flame with a face; each fault is a dark fleck in it.</summary>
    private static void Soul(Picture p, Ramp light, int faults, float size = 1)
    {
        p.Push(0, 0, 0, size, size);
        p.Form("M0 -11 Q3 -5 7 -2 Q10 5 5 9 Q0 12 -5 9 Q-10 5 -6 -2 Q-5 -5 -3 -6 Q-1 -8 0 -11Z", light, 4.4f, 2.4f);
        p.Dot(-3, 1, 1, 2, Coal, 0); p.Dot(2, 1, 1, 2, Coal, 0);
        p.Line(Coal, 1, 1, -1, 6, 1, 6);
        // Flecks step right by 2.7 and alternate in height: -4, -3, then -1.3, 5, then 1.4, -3,
        // then 4.1, 5. None are drawn for 0.
        for (int i = 0; i < faults; i++) p.Fill(Oval(-4 + i * 2.7f, -3 + i % 2 * 8, 1.4f, 1.4f), Plum, 1.6f);
        p.Pop();
    }
}
