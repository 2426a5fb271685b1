/*
 * Paints the stones, crosses, boards and statues for graves. List names each one and gives the
 * delegate that paints it; Carved makes all that are cut from an outline, while Plank, Statue and
 * WoodCross build theirs from single shapes. All stand with their foot near y = 0 and grow towards
 * negative y, with x = 0 in the middle. Grass comes last, over the foot.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What stands at the head of a grave.</summary>
internal static class Headstones
{
    private enum Cut { Round, Gothic, Shouldered, Cross }

    /// <summary>
    /// Each cut needs an entry, or Carved fails on the lookup. The paths begin and end at y = 0 and
    /// are centred on x = 0, which the leaning and the carving count on.
    /// </summary>
    private static readonly Dictionary<Cut, string> outlines = new()
    {
        [Cut.Round] = "M-10 0 L-10 -20 Q-10 -30 0 -30 Q10 -30 10 -20 L10 0Z",
        [Cut.Gothic] = "M-9 0 L-9 -21 Q-8 -29 0 -36 Q8 -29 9 -21 L9 0Z",
        [Cut.Shouldered] = "M-11 0 L-11 -18 L-8 -18 Q-8 -25 0 -25 Q8 -25 8 -18 L11 -18 L11 0Z",
        [Cut.Cross] = "M-3.5 0 L-3.5 -19 L-11 -19 L-11 -26 L-3.5 -26 L-3.5 -36 L3.5 -36 L3.5 -26 L11 -26 L11 -19 L3.5 -19 L3.5 0Z",
    };

    public static void List(Album album)
    {
        album.Add("grave_stone_round", () => Carved(Cut.Round, 1));
        album.Add("grave_stone_gothic", () => Carved(Cut.Gothic, 4));
        album.Add("grave_stone_shouldered", () => Carved(Cut.Shouldered, 5));
        album.Add("grave_stone_cross", () => Carved(Cut.Cross, 2));
        // Same cut and seed as the shouldered stone above, so only the lean sets them apart.
        album.Add("grave_stone_old_1", () => Carved(Cut.Shouldered, 5, -6));
        album.Add("grave_stone_old_2", () => Carved(Cut.Round, 9, 5, Earth));
        album.Add("grave_cross_wood", () => WoodCross(3, 4));
        album.Add("grave_stone_marble", () => Carved(Cut.Gothic, 6, 0, Bone));
        album.Add("grave_cross_marble", () => Carved(Cut.Cross, 7, 0, Bone));
        album.Add("grave_plank", Plank);
        album.Add("grave_angel", () => Statue(Stone));
        album.Add("grave_angel_marble", () => Statue(Bone));
    }

    private static Sprite Carved(Cut cut, int seed, float lean = 0, Ramp? rock = null)
    {
        var p = new Picture(48, 62, 24, 56, seed);
        // A default parameter must be a constant, which a ramp is not, so null stands for Stone.
        rock ??= Stone;
        var front = Svg(outlines[cut]);
        // All up to the last Pop leans and grows together: the tallest outline, 36 high, becomes
        // 43.2 and still fits above the origin at 56.
        p.Push(0, 0, lean, 1.2f, 1.2f);
        p.Push(2.6f, -1.6f);                     // thickness on the shaded side
        // The same outline, shifted right and up and in a lower shade, goes down first, so that
        // only its rim shows beside the front.
        p.Fill(front, rock, 2.2f);
        p.Pop();
        p.Part().Fill(front, rock, 3.9f, 2.4f, 0, 1);
        p.Clip(front);
        p.Push(.6f, .8f);                        // worn, lit edge
        p.Touch(front, .7f, 1.6f);
        p.Pop();
        for (int i = 0; i < 5; i++) p.Touch(p.Blob(p.R(-9, 9), p.R(-30, -3), p.R(1.5f, 3), p.R(1, 2)), p.Chance(.5f) ? .8f : -.8f);
        Carving(p, cut);
        // Four Pops answer three Pushes and the Clip. These last two end the clip and then the
        // lean, so the grass stands level and may reach past the stone.
        p.Pop();
        p.Pop();
        p.Fill(p.Blob(-7, -1, 5, 3), Grass, 3, 2);
        p.Tufts(-11, 12, 1, 7, Grass, 3, 6);
        return p.Bake();
    }

    /// <summary>
    /// Works in the coordinates of the outlines, within the lean and the clip of Carved. The cross
    /// gets a ring at -22.5, the middle of its arms from -26 to -19; the others get a small cross
    /// and two lines, set 3 higher on the taller gothic stone.
    /// </summary>
    private static void Carving(Picture p, Cut cut)
    {
        if (cut == Cut.Cross)
        {
            p.Touch(Oval(0, -22.5f, 5, 5), -1, 1.2f);
            return;
        }
        float y = cut == Cut.Gothic ? -22 : -19;
        p.Touch(-1.4f, 1.6f, 0, y - 5, 0, y + 3);
        p.Touch(-1.4f, 1.6f, -3, y - 2, 3, y - 2);
        p.Touch(-1.2f, 1, -6, y + 7.5f, 5, y + 7.5f);
        p.Touch(-1.2f, 1, -5, y + 10.5f, 3, y + 10.5f);
    }

    /// <summary>The poorest mark: a name burnt into a board.</summary>
    private static Sprite Plank()
    {
        var p = new Picture(36, 44, 18, 38, 5);
        // The post reaches up to -14 and the board down to -13, so they overlap and no gap shows.
        p.Rod(Wood, 3, 1.8f, 3, 0, 1, 0, -14);
        p.Part().Planks(Svg("M-9 -13 L-9 -26 Q0 -30 9 -26 L9 -13Z"), Wood, 3.6f, 2, false);
        p.Touch(-1.6f, 1.2f, -5, -22, 5, -22);
        p.Touch(-1.6f, 1.2f, -5, -18.5f, 3, -18.5f);
        p.Tufts(-5, 6, 1, 4, Grass, 3, 5);
        return p.Bake();
    }

    /// <summary>A mourning angel on a plinth.</summary>
    private static Sprite Statue(Ramp ramp)
    {
        var p = new Picture(56, 80, 28, 72, 5);
        p.Fill(Rect(-11, -12, 22, 13, 1), ramp, 3.6f, 2.4f);
        p.Part().Fill(Rect(-13, -16, 26, 5, 1), ramp, 4.6f, 3);
        // One wing is drawn on the right, and a width scale of -1 mirrors it to the left. Both
        // come before the gown and head, which therefore lie over them.
        foreach (int side in (int[])[-1, 1])
        {
            p.Push(0, 0, 0, side);
            p.Part().Form("M3 -44 Q12 -60 18 -52 Q20 -38 13 -24 Q8 -28 4 -36Z", ramp, 3, 2);
            p.Touch(Svg("M6 -42 Q12 -40 16 -46 M6 -37 Q11 -34 15 -38"), -1, 1);
            p.Pop();
        }
        p.Part().Form("M-6 -43 Q0 -47 6 -43 L7 -30 L10 -16 L-10 -16 L-7 -30Z", ramp, 3.2f, 2.6f);
        p.Touch(-1, 1, -3, -28, -4, -17);
        p.Touch(-1, 1, 3, -28, 4, -17);
        p.Part().Ball(0, -34, 5, 2.6f, ramp, 4.4f, 3);
        p.Part().Ball(0, -48.5f, 5, 5.4f, ramp, 4.6f, 2.4f);
        // The eyes are one wide and placed by their left edge, so -2 and 1 lie evenly about the
        // middle.
        p.Dot(-2, -47, 1, 1, ramp, 1);
        p.Dot(1, -47, 1, 1, ramp, 1);
        p.Tufts(-13, 14, 2, 6, Grass, 3, 5);
        return p.Bake();
    }

    private static Sprite WoodCross(int seed, float lean)
    {
        var p = new Picture(44, 58, 22, 52, seed);
        p.Push(0, 0, lean, 1.2f, 1.2f);
        p.Part().Planks(Rect(-2.5f, -34, 5, 35, 1), Wood, 3.6f, 1);
        p.Part().Planks(Rect(-10, -27, 20, 5, 1), Wood, 4, 1, false);
        // The two lashings run between opposite corners of the crossing, whose arm spans -27 to
        // -22; move them along with the arm.
        p.Line(Bone, 3, 1.2f, -3, -27, 3, -22);
        p.Line(Bone, 4, 1.2f, 3, -27, -3, -22);
        p.Pop();
        p.Tufts(-5, 6, 1, 4, Grass, 3, 5);
        return p.Bake();
    }
}
