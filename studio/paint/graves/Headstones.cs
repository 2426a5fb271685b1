using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What stands at the head of a grave.</summary>
static class Headstones
{
    enum Cut { Round, Gothic, Shouldered, Cross }

    static readonly Dictionary<Cut, string> outlines = new()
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
        album.Add("grave_stone_old_1", () => Carved(Cut.Shouldered, 5, -6));
        album.Add("grave_stone_old_2", () => Carved(Cut.Round, 9, 5, Earth));
        album.Add("grave_cross_wood", () => WoodCross(3, 4));
    }

    static Sprite Carved(Cut cut, int seed, float lean = 0, Ramp? rock = null)
    {
        var p = new Picture(48, 62, 24, 56, seed);
        rock ??= Stone;
        var front = Svg(outlines[cut]);
        p.Push(0, 0, lean, 1.2f, 1.2f);
        p.Push(2.6f, -1.6f);                     // thickness on the shaded side
        p.Fill(front, rock, 2.2f);
        p.Pop();
        p.Part().Fill(front, rock, 3.9f, 2.4f, 0, 1);
        p.Clip(front);
        p.Push(.6f, .8f);                        // worn, lit edge
        p.Touch(front, .7f, 1.6f);
        p.Pop();
        for (int i = 0; i < 5; i++) p.Touch(p.Blob(p.R(-9, 9), p.R(-30, -3), p.R(1.5f, 3), p.R(1, 2)), p.Chance(.5f) ? .8f : -.8f);
        Carving(p, cut);
        p.Pop();
        p.Pop();
        p.Fill(p.Blob(-7, -1, 5, 3), Grass, 3, 2);
        p.Tufts(-11, 12, 1, 7, Grass, 3, 6);
        return p.Bake();
    }

    static void Carving(Picture p, Cut cut)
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

    static Sprite WoodCross(int seed, float lean)
    {
        var p = new Picture(44, 58, 22, 52, seed);
        p.Push(0, 0, lean, 1.2f, 1.2f);
        p.Part().Planks(Rect(-2.5f, -34, 5, 35, 1), Wood, 3.6f, 1);
        p.Part().Planks(Rect(-10, -27, 20, 5, 1), Wood, 4, 1, false);
        p.Line(Bone, 3, 1.2f, -3, -27, 3, -22);
        p.Line(Bone, 4, 1.2f, 3, -27, -3, -22);
        p.Pop();
        p.Tufts(-5, 6, 1, 4, Grass, 3, 5);
        return p.Bake();
    }
}
