/*
 * Paints the objects that a figure holds, both as sprites of their own and as part of a larger
 * picture. List registers a painter under a "held_" name for the things in carried; it goes
 * through Alone, which has Draw put the thing at a small picture's origin and bakes it. The rod
 * goes through Angling, which adds line and float to the baked sprite. Draw is the common path: it
 * moves the origin to the given spot, draws one thing around (0, 0) and restores the origin.
 * Things outside carried, such as the ladle, get no sprite here.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Small things in front of a chest, drawn around (0, 0), where the hands are.</summary>
internal static class Things
{
    /// <summary>What scenes put into somebody's hands.</summary>
    private static readonly Thing[] carried = [Thing.Bowl, Thing.Lantern, Thing.Candle, Thing.Baby, Thing.Sack, Thing.Tally, Thing.Spoon, Thing.Ring, Thing.Mug, Thing.Book, Thing.Loaf, Thing.Crate, Thing.Net, Thing.Coffin, Thing.Rod];

    public static void List(Album album)
    {
        // The name comes from the enum member, so renaming Thing.Bowl would rename the sprite
        // held_bowl as well. The foreach variable is new in each round, so a painter that runs
        // later still has its own thing.
        foreach (var thing in carried) album.Add("held_" + thing.ToString().ToLowerInvariant(), () => thing == Thing.Rod ? Angling() : Alone(new Picture(48, 48, 24, 24), thing));
    }

    private static Sprite Alone(Picture p, Thing thing)
    {
        // default is the spot (0, 0), so the thing lands on the origin that the caller chose: 24,
        // 30 for the rod and 24, 24 for the others.
        Draw(p, thing, default, 0);
        return p.Bake();
    }

    /// <summary>The line is too thin for an outline.</summary>
    private static Sprite Angling()
    {
        // Both are pixels of the baked sprite, not units around the hands. Draw ends the rod at x
        // 27, y -7, and the origin here is 24, 30, which gives column 51 and row 23; so the line
        // starts at row 24 and hangs 62 rows down to the float. Whoever moves the rod's end in
        // Draw has to move these numbers too.
        const int tip = 51, water = 86;
        var rod = Alone(new Picture(64, 96, 24, 30), Thing.Rod);
        // The boxes go on after the baking and so get no outline. The float covers rows 86 to 88,
        // and the ripple at row 90 is nine wide, columns 47 to 55, with the line in its middle.
        return rod.Box(tip, 24, 1, water - 24, Bone[4]).Box(tip - 1, water, 3, 2, Red[3]).Box(tip - 1, water + 2, 3, 1, Bone[5]).Box(tip - 4, water + 4, 9, 1, Water[4]);
    }

    /// <summary>
    /// Draws one thing with its holding point at the given spot, turned by degrees. The origin is
    /// left as it was found, so a caller can go on drawing. A Thing without a case draws nothing.
    /// </summary>
    public static void Draw(Picture p, Thing thing, Spot at, float turn)
    {
        // The Pop after the switch undoes this Push, so a case must not return early, and one that
        // pushes again, such as Baby, has to pop for itself.
        p.Push(at.X, at.Y, turn);
        p.Part();
        switch (thing)
        {
            case Thing.Bowl:
                p.Form("M-6 -2 L6 -2 Q5.4 4 2 4.6 L-2 4.6 Q-5.4 4 -6 -2Z", Wood, 3.4f, 1.4f);
                p.Fill(Oval(0, -2, 6, 2), Wood, 4.6f);
                p.Fill(Oval(0, -2, 4.6f, 1.2f), Gold, 2.6f);
                break;
            case Thing.Lantern:
                p.Line("M-3 -6 Q0 -11 3 -6", Metal, 2, 1.2f);
                p.Fill(Rect(-4, -6, 8, 2.4f, 1), Metal, 3.4f, 2);
                p.Fill(Rect(-3, -4, 6, 7), Flame, 4.6f, 3.4f);
                p.Fill(Rect(-4, 3, 8, 2, 1), Metal, 2.6f, 1.6f);
                break;
            case Thing.Candle:
                p.Fill(Rect(-1.6f, -6, 3.2f, 8), Bone, 4.8f, 3);
                p.Fill("M0 -13 Q3 -8.6 0 -6 Q-3 -8.6 0 -13Z", Flame, 3.4f, 4.8f, 0, 1);
                p.Fill(Oval(0, 2.4f, 4, 1.4f), Metal, 3.4f);
                break;
            case Thing.Baby:
                p.Push(0, 0, -24);
                p.Form("M-9 0 Q-9 -5 -3 -5 L6 -4 Q10 -2 9 1 Q6 5 -2 5 Q-8 5 -9 0Z", Bone, 3.7f, 2);
                p.Touch(-1, 1, 0, -4, 2, 4);
                p.Part().Ball(-6, -1, 3.6f, 3.6f, Skin, 4.4f, 3);
                p.Dot(-7, -1, 1, 1, Wood, 0); p.Dot(-5, -1, 1, 1, Wood, 0);
                p.Pop();
                break;
            case Thing.Sack:
                p.Form("M-7 5 Q-9 -3 -3 -6 L3 -6 Q9 -3 7 5 Q0 7 -7 5Z", Earth, 3.7f, 2);
                p.Line(Wood, 2, 1.4f, -3, -6, 3, -6);
                break;
            case Thing.Tally: p.Fill(Rect(-1.6f, -7, 3.2f, 11, 1), Wood, 5, 3.6f); foreach (int y in (int[])[-5, -3, -1]) p.Dot(0, y, 1, 1, Wood, 1); break;
            case Thing.Spoon: p.Line(Gold, 4, 1.4f, 0, 3, 0, -4); p.Fill(Oval(0, -6, 2.2f, 3), Gold, 5, 3.4f); break;
            case Thing.Ring: p.Line(Oval(0, -2, 2.4f, 2.4f), Gold, 4.6f, 1.4f); p.Dot(0, -5, 1, 1, Gold, 5); break;
            case Thing.Slate: p.Fill(Rect(-7, -3, 13, 8, 1), Wood, 2.4f); p.Fill(Rect(-6, -3.4f, 11, 7), Bone, 4.8f); p.Touch(-1.4f, .9f, -4, -1, 3, -1); p.Touch(-1.4f, .9f, -4, 1.4f, 1, 1.4f); break;
            case Thing.Mug:
                p.Line("M3 -3 Q7 -3 6 0 Q6 2 3 2", Wood, 2.6f, 1.4f);
                p.Fill(Rect(-4, -4, 8, 8, 1), Wood, 4.2f, 2.4f);
                p.Fill(Rect(-4, -1, 8, 1.2f), Metal, 3.4f);
                p.Fill("M-4.6 -4 Q-4 -7 -1 -6 Q2 -8 4.6 -4Z", Bone, 5);
                break;
            case Thing.Ladle: p.Rod(Wood, 4.2f, 3, 1.8f, 0, 4, 0, -10); p.Fill(Oval(0, -12, 3.6f, 3), Wood, 4.4f, 2.4f); break;
            case Thing.Book: p.Fill(Rect(-7, -4, 14, 9, 1), Red, 2.6f); p.Fill("M-6 -4 Q-3 -6 0 -4 Q3 -6 6 -4 L6 3 Q3 2 0 4 Q-3 2 -6 3Z", Bone, 4.8f); p.Touch(-1.4f, 1, 0, -4, 0, 4); break;
            case Thing.Loaf: p.Form("M-7 1 Q-6 -5 0 -5 Q7 -5 7 1 Q0 4 -7 1Z", Gold, 3, 2); foreach (int x in (int[])[-3, 0, 3]) p.Touch(1.2f, 1, x, -3, x + 1, 0); break;
            case Thing.Crate:
                p.Planks(Rect(-9, -8, 18, 13, 1), Wood, 3.4f, 3, false);
                p.Part().Fill(Rect(-10, -9, 20, 3, 1), Wood, 4.4f, 3.4f);
                // The numbers are left edges; adding 2 puts the fruits at -6, 0 and 6, evenly over
                // a lid that runs from -10 to 10. The middle one is red.
                foreach (int x in (int[])[-8, -2, 4]) p.Part().Ball(x + 2, -10, 3.2f, 2.8f, x == -2 ? Red : Green, 4, 2.2f);
                break;
            case Thing.Coffin:
                p.Form("M-8 -1 L-4 -4.4 L8 -2.6 L8 2.6 L-4 4.4 L-8 1Z", Wood, 4.4f, 2.4f);
                p.Touch(-1.6f, 1, -5, 0, 5, 0);
                p.Touch(-1.6f, 1, -2, -2.4f, -2, 2.4f);
                break;
            case Thing.Rod:                                  // low, so that one can talk over it
                p.Rod(Wood, 4.2f, 2.6f, 2.2f, -7, 5, 5, -1);
                p.Line("M4 -.5 Q16 -7 27 -7", Wood, 3.8f, 1.4f);
                break;
            case Thing.Apron:                                // folded twice, strings inside
                p.Form("M-7 -4 L6 -5 L7 4 L-7 5Z", Bone, 4.2f, 1.6f);
                p.Touch(-1.4f, 1, -7, -1, 7, -1.6f);
                p.Touch(-1.4f, 1, -7, 2, 7, 1.4f);
                break;
            // x takes -6, -2, 2 and 6. Each round draws two threads between x - 4 and x that slant
            // opposite ways and cross, and neighbouring rounds share their ends, so the mesh runs
            // on without a gap.
            case Thing.Net: p.Form("M-8 -2 Q0 -5 8 -2 L6 9 Q0 13 -6 9Z", Earth, 3.4f, 1.6f); for (int x = -6; x < 9; x += 4) { p.Touch(-1.2f, .9f, x, -3, x - 4, 10); p.Touch(-1.2f, .9f, x - 4, -3, x, 10); } break;
            case Thing.Boathook: p.Rod(Wood, 4.2f, 2.8f, 2.2f, 0, 20, 0, -28); p.Line("M0 -28 L0 -34 M0 -30 Q5 -30 4 -26", Metal, 3.6f, 1.8f); break;
            case Thing.Hammer: HandTools.Draw(p, Tool.Hammer); break;
            // HandTools draws in the frame pushed above, so spot and turn hold for tools as well.
            // The same tool is Spade in one enum and Shovel in the other.
            case Thing.Spade: HandTools.Draw(p, Tool.Shovel); break;
        }
        p.Pop();
    }
}
