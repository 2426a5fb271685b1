/*
 * Paints the large pictures for the bench windows: a mixing bench, a shelf of jars, and a cage
 * with a rat as a separate layer. List registers the methods with the album, and each creates its
 * own Picture, paints it from back to front and returns a baked sprite with a border. The three
 * full scenes begin with Wall, which covers the whole picture, and then Glow, so that the light
 * falls on the stones and not on the furniture. Coordinates start at the upper left corner, not in
 * the middle as with icons. Helpers such as Jar, Flask and Bottle are placed by the foot.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What one sees in the windows of benches: the mixing corner, jars of things that were somebody's, and a cage.</summary>
internal static class BenchPages
{
    /// <summary>
    /// Goes to Add directly, since these pictures have sizes of their own and no small copy for the
    /// ground.
    /// </summary>
    public static void List(Album album)
    {
        album.Add("bench_mixing", Mixing);
        album.Add("bench_organs", Organs);
        album.Add("cage", Cage);
        album.Add("cage_rat", Rat);
    }

    /// <summary>A corner with a burner, a mortar, and shelves of which every third bottle has a label.</summary>
    private static Sprite Mixing()
    {
        // The height of the bench is top, and what stands on the bench is measured from it. The
        // shelf and the bunches have fixed heights, so they stay where they are if top changes.
        const int w = 190, h = 146, top = 108;
        var p = new Picture(w, h, 0, 0, 9);
        Wall(p, w, h);
        Glow(p, 58, 84, 66, .26f);       // the burner's light

        p.Part().Planks(Rect(10, 40, 170, 5), Wood, 3.2f, 1, false);
        p.Fill(Rect(12, 45, 166, 3), Coal, 1);
        foreach (int x in (int[])[22, 94, 164]) p.Part().Fill(Rect(x, 45, 4, 8, 1), Wood, 2.4f);
        (float X, Ramp Ramp, float Size)[] bottles = [(24, Red, 1.1f), (42, Gold, .85f), (57, Leaf, 1.25f), (109, Plum, 1.15f), (126, Water, .9f), (158, Orange, 1.2f)];
        // A foot at y 40 is the upper edge of the shelf. A bottle is 23 high at size 1, so the
        // largest here, 1.25, reaches up to about y 11.
        foreach (var (x, ramp, size) in bottles) Bottle(p, x, 40, ramp, size);
        p.Part().Ball(82, 33, 8, 7, Bone, 4, 2.6f); p.Fill(Rect(78, 36, 9, 4, 1), Bone, 3.6f);                                         // keeps the recipes down
        foreach (int x in (int[])[79, 84]) p.Fill(Oval(x, 33, 1.7f, 1.9f), Coal, 0);
        // Each book is 4 higher and 1 narrower than the one beneath it, and only the middle one is
        // red.
        for (int i = 0; i < 3; i++) p.Part().Fill(Rect(136, 37 - (i * 4), 14 - i, 3.4f, 1), i == 1 ? Red : Slate, 3.2f);

        foreach (var (x, ramp) in ((int, Ramp)[])[(104, Leaf), (118, Plum), (146, Leaf)])                                             // bunches that dry
        {
            p.Part().Line(Earth, 3, 1, x, 48, x, 55);
            // The remainder keeps its sign, so the stalks beside the middle get tones 2.4 and 3.6
            // and the other three 3. The middle stalk hangs lowest, to y 69, and the outer ones
            // end at 67.
            for (int i = -2; i <= 2; i++) p.Line(Leaf, 3 + (i % 2 * .6f), 1.6f, x, 55, x + (i * 2.4f), 69 - Math.Abs(i));
            // The ramp in the list decides only whether a bunch has blossoms; its stalks are Leaf
            // either way.
            if (ramp == Plum) for (int i = -2; i <= 2; i++) p.Ball(x + (i * 2.4f), 69 - Math.Abs(i), 1.6f, 2.2f, Plum, 4, 3);
        }

        p.Part().Planks(Rect(-2, top, w + 4, 14), Wood, 3.8f, 2, false);
        p.Part().Fill(Rect(-2, top + 14, w + 4, h - top), Wood, 1.8f, .9f, 0, 1);
        foreach (int x in (int[])[14, 100])                                                                                           // one for papers, one for what moved
        {
            p.Part().Form(Rect(x, top + 18, 76, 15, 1), Wood, 2.4f, 1.4f);
            p.Ball(x + 38, top + 25, 2.6f, 2.6f, Gold, 4, 2.4f);
        }
        // Positive steps lighten what is already there, here the board around the burner; the
        // negative ones on the next line draw darker grain.
        p.Touch(Oval(58, top + 5, 52, 6), .7f);
        foreach (var (x, y, x2) in ((int, int, int)[])[(20, top + 4, 42), (92, top + 9, 128), (140, top + 4, 176)]) p.Touch(-.7f, 1, x, y, x2, y);

        // iron feet, a flame, and what is never to be shaken
        foreach (int x in (int[])[40, 74]) p.Part().Rod(Metal, 3, 1.6f, 2.2f, x, top + 6, x + (x < 57 ? 3 : -3), top - 22);
        p.Part().Fill(Rect(38, top - 24, 39, 3, 1), Metal, 3.2f);
        p.Part().Form(Rect(50, top - 4, 15, 9, 3), Clay, 3, 2);
        p.Part().Fill($"M57 {top - 20} Q66 {top - 10} 61 {top - 4} L53 {top - 4} Q49 {top - 11} 57 {top - 20}Z", Flame, 4.8f, 2.6f, 0, 1);
        // The foot at top - 24 is the upper edge of the iron plate, so plate and flask have to
        // move together.
        Flask(p, 57, top - 24, 19, Wisp);
        // The pipe ends at y 82. The bottle beneath it, 1.35 in size with its foot at 113, has its
        // cork at about the same height and is painted afterwards, over the pipe's end.
        p.Part().Line($"M59 {top - 70} Q74 {top - 78} 84 {top - 56} L90 {top - 26}", Metal, 4.2f, 2.4f);
        Bottle(p, 91, top + 5, Wisp, 1.35f);

        // mortar and pestle
        p.Part().Rod(Bone, 4.6f, 3, 5, 132, top - 14, 146, top - 38);
        p.Ball(147, top - 39, 4, 4, Bone, 5, 3);
        p.Part().Form($"M112 {top - 21} L150 {top - 21} Q150 {top - 1} 139 {top + 3} L141 {top + 8} L121 {top + 8} L123 {top + 3} Q112 {top - 1} 112 {top - 21}Z", Stone, 3.6f, 3);
        p.Part().Fill(Oval(131, top - 21, 19, 3.4f), Stone, 4.6f);
        p.Fill(Oval(131, top - 20.6f, 16, 2.2f), Leaf, 2);
        for (int i = 0; i < 5; i++) p.Part().Fill(p.Blob(160 + (i * 3), top + 6 - (i % 2 * 2), 2.4f, 1.4f), Leaf, 3.6f);
        p.Part().Form($"M4 {top + 8} L9 {top - 3} L25 {top - 4} L28 {top + 7}Z", Bone, 4, 1.4f);                                        // a recipe, with a ring where a cup stood
        for (int i = 0; i < 3; i++) p.Line(Earth, 2, .9f, 10 + (i % 2), top - 1 + (i * 3), 22, top - 1 + (i * 3));
        return p.Bake(outline: false).Bordered(2);
    }

    /// <summary>Everybody here has left something behind. One of them left a turnip.</summary>
    private static Sprite Organs()
    {
        const int w = 134, h = 88, shelf = 74;
        var p = new Picture(w, h, 0, 0, 4);
        Wall(p, w, h);
        Glow(p, 84, 50, 62, .2f);
        p.Part().Planks(Rect(-2, shelf, w + 4, 8), Wood, 3.8f, 1, false);
        p.Part().Fill(Rect(-2, shelf + 8, w + 4, 10), Coal, 1);
        // A jar is painted whole, fluid included, before its contents, which would otherwise
        // vanish behind the fluid.
        Jar(p, 22, shelf, 30, 44); p.Part().Round("M22 66 Q11 57 13 50 Q17 45 22 50 Q27 45 31 50 Q33 57 22 66Z", Red, 4.4f, 2);
        p.Part().Line("M22 49 Q22 44 26 43", Red, 3, 2.4f);
        Jar(p, 62, shelf, 40, 54);
        p.Part().Round(Oval(62, 52, 14, 10), Plum, 5, 3.2f);
        foreach (string fold in (string[])["M50 50 Q55 44 59 50 Q62 55 66 48", "M53 57 Q58 52 62 57 Q67 60 72 53", "M64 44 Q69 46 72 50"]) p.Line(fold, Plum, 2, 1.2f);
        p.Part().Line("M62 62 Q63 66 61 69", Plum, 3.4f, 2.4f);
        Jar(p, 106, shelf, 32, 40);
        p.Part().Round("M106 48 Q117 50 115 58 Q112 65 106 70 Q100 65 97 58 Q95 50 106 48Z", Bone, 5, 3.4f);
        p.Fill("M97 53 Q106 45 115 53 Q106 51 97 53Z", Plum, 3.4f);
        foreach (int lean in (int[])[-4, 0, 4]) p.Part().Line(Leaf, 4, 1.6f, 106, 48, 106 + lean, 41);
        // The middles, widths and heights repeat those of the three Jar calls and must be changed
        // with them. For 22, 30, 44 the left gleam stands at x 11 from y 42 to 62, the right at 33
        // from 46 to 54. A jar has to be more than 36 high, or the right gleam would turn upside
        // down.
        foreach (var (x, width, high) in ((int, int, int)[])[(22, 30, 44), (62, 40, 54), (106, 32, 40)])                                // glass lies over all of it
        {
            p.Touch(1, 1.8f, x - (width / 2) + 4, shelf - high + 12, x - (width / 2) + 4, shelf - 12);
            p.Touch(.8f, 1, x + (width / 2) - 4, shelf - high + 16, x + (width / 2) - 4, shelf - 20);
        }
        p.Part().Line(Metal, 4.6f, 2, 78, shelf + 3.4f, 92, shelf + 3.4f); p.Line(Wood, 2, 2.4f, 70, shelf + 3.4f, 78, shelf + 3.4f);
        p.Part().Fill(Rect(124, 62, 6, 12, 1), Bone, 4.6f, 3); p.Part().Fill("M127 51 Q131 57 127 61 Q123 57 127 51Z", Flame, 4.6f);
        return p.Bake(outline: false).Bordered(2);
    }

    /// <summary>
    /// Here x is the middle and foot the lower edge. With 22, 74, 30, 44 the lid covers y 30 to 37,
    /// the glass 37 to 74 and the fluid 43 to 72, which leaves air below the lid and 2 of glass
    /// beneath.
    /// </summary>
    private static void Jar(Picture p, float x, float foot, float w, float h)
    {
        p.Part().Fill(Rect(x - (w / 2), foot - h + 7, w, h - 7, 5), Water, 3.4f, 2);
        p.Fill(Rect(x - (w / 2) + 2, foot - h + 13, w - 4, h - 15, 4), Green, 2.6f, 1.8f, 0, 1);
        p.Part().Form(Rect(x - (w / 2) + 2, foot - h, w - 4, 7, 2), Wood, 3.4f, 1.6f);
        p.Touch(-1, 1, x - (w / 2) + 3, foot - h + 4.4f, x + (w / 2) - 3, foot - h + 4.4f);
    }

    /// <summary>
    /// Shared by Cage and Rat: the rat is laid over the cage without any offset only as long as
    /// both pictures have the same size and floor.
    /// </summary>
    private const int CageWidth = 126, CageHeight = 94, CageFloor = 76;

    /// <summary>Bars at the back, straw on the floor, and a wheel that somebody hoped would be used.</summary>
    private static Sprite Cage()
    {
        var p = new Picture(CageWidth, CageHeight, 0, 0, 6);
        Wall(p, CageWidth, CageHeight);
        Glow(p, 52, 52, 58, .2f);
        // Eleven bars, from x 6 to 116. They go behind everything but the wall.
        for (int x = 6; x < CageWidth; x += 11) p.Part().Rod(Metal, 3, 1.4f, 1.7f, x, 8, x, CageFloor);
        p.Part().Fill(Rect(0, 5, CageWidth, 4, 1), Metal, 3.2f, 2);
        p.Part().Line(Oval(100, 44, 17, 17), Wood, 3.4f, 3);
        // Each line crosses the hub, so four turns of 45 degrees make eight spokes. They reach 15
        // out, short of the rim at 17.
        for (int i = 0; i < 4; i++) { float a = i * MathF.PI / 4, c = MathF.Cos(a) * 15, s = MathF.Sin(a) * 15; p.Line(Wood, 2.4f, 1.2f, 100 - c, 44 - s, 100 + c, 44 + s); }
        p.Ball(100, 44, 2.4f, 2.4f, Gold, 4, 3);
        foreach (int side in (int[])[-1, 1]) p.Part().Rod(Wood, 3, 1.8f, 2.6f, 100, 46, 100 + (side * 11), CageFloor);
        // The floor starts 5 above CageFloor so that it covers the ends of the bars and of the
        // wheel's stand.
        p.Part().Planks(Rect(-2, CageFloor - 5, CageWidth + 4, 24), Wood, 2.6f, 2, false);
        Straw(p, 3, CageWidth - 3, CageFloor - 5, CageFloor + 12, 150);
        p.Part().Form($"M8 {CageFloor + 5} L28 {CageFloor + 5} L25 {CageFloor + 12} L11 {CageFloor + 12}Z", Clay, 3.4f, 1.6f);             // water, and half a biscuit
        p.Fill(Oval(18, CageFloor + 5.4f, 9, 1.8f), Water, 4.4f);
        p.Part().Round(Rect(104, CageFloor + 5, 11, 6, 2), Gold, 4, 2.4f);
        return p.Bake(outline: false).Bordered(2);
    }

    /// <summary>Lies over the cage. He has heard the straw too.</summary>
    private static Sprite Rat()
    {
        // The rat is measured from this line, 4 below CageFloor, so it moves with the floor.
        const int y = CageFloor + 4;
        var p = new Picture(CageWidth, CageHeight, 0, 0, 3);
        // No wall is painted here, so the cage can show around the rat. The tail goes first, then
        // the body, and the head over the body.
        p.Part().Line($"M72 {y - 5} Q88 {y + 2} 86 {y - 8} Q84 {y - 17} 93 {y - 16}", Skin, 3.4f, 2.4f);
        p.Part().Form($"M30 {y - 13} Q35 {y - 25} 48 {y - 25} Q72 {y - 30} 77 {y - 11} Q79 {y} 68 {y + 1} L38 {y + 1} Q32 {y - 2} 30 {y - 13}Z", Earth, 3, 4);
        p.Part().Form($"M22 {y - 9} Q28 {y - 22} 38 {y - 22} Q47 {y - 20} 45 {y - 10} Q41 {y - 4} 32 {y - 5} Q24 {y - 5} 22 {y - 9}Z", Earth, 3.4f, 2.4f);
        foreach (var (x, size) in ((float, float)[])[(43, 5), (35, 4.6f)]) { p.Part().Ball(x, y - 23, size, size, Earth, 3.6f, 2); p.Ball(x + .4f, y - 22.4f, size - 2, size - 1.8f, Skin, 4, 3); }
        p.Dot(31, y - 16, 2, 3, Coal, 0); p.Dot(31, y - 16, 1, 1, Bone, 5);
        p.Dot(21, y - 10, 2, 2, Red, 4);
        foreach (int lean in (int[])[-3, 0]) p.Line(Bone, 4, .9f, 25, y - 8, 16, y - 9 + lean);
        foreach (int x in (int[])[36, 41]) p.Part().Line(Skin, 4, 2, x, y - 1, x - 4, y + 1);
        p.Part().Line(Skin, 3.6f, 2.4f, 70, y, 61, y + 1);
        // These last blades lie in front of the feet, so the rat seems to stand in the straw and
        // not on it.
        Straw(p, 24, 84, y - 2, y + 4, 34);
        return p.Bake().Bordered(2);
    }

    /// <summary>
    /// Scatters blades with their roots between the given bounds. A tip may lie up to 7 to either
    /// side, and from 4 above the root to 1 below it, so straw can reach a little past the bounds.
    /// The tone varies as well, to keep the blades apart.
    /// </summary>
    private static void Straw(Picture p, float from, float to, float top, float bottom, int blades)
    {
        for (int i = 0; i < blades; i++)
        {
            float x = p.R(from, to), y = p.R(top, bottom), lean = p.R(-7, 7);
            p.Line(Gold, p.R(2.2f, 4.8f), 1.1f, x, y, x + lean, y - p.R(-1, 4));
        }
    }

    /// <summary>Many faint rings, which fall on each stone's own tone at another place.</summary>
    private static void Glow(Picture p, float x, float y, float reach, float steps)
    {
        // The rings shrink by .15 of the reach, from full size to a quarter, and lie over one
        // another, so the middle gets six steps and the rim one. With .26 that comes to 1.56 in
        // the middle. They are flatter than wide, by .8.
        for (int i = 0; i < 6; i++) p.Touch(p.Blob(x, y, reach * (1 - (i * .15f)), reach * .8f * (1 - (i * .15f)), .08f, 15), steps);
    }

    private static void Wall(Picture p, int w, int h)
    {
        // The dark ground has to come first; it shows wherever the masonry leaves it free, such as
        // the 1 unit along the edge.
        p.Fill(Rect(0, 0, w, h), Slate, 1);
        p.Masonry(Rect(1, 1, w - 2, h - 2), Slate, 1.7f, 12, .3f, 1);
    }

    /// <summary>
    /// Here r is the radius of the belly, which rests on foot. The neck goes first so that the
    /// belly covers its lower end.
    /// </summary>
    private static void Flask(Picture p, float x, float foot, float r, Ramp content)
    {
        p.Part().Fill(Rect(x - 4, foot - (r * 2) - 11, 8, 18), Metal, 4.2f, 3);
        p.Part().Round(Oval(x, foot - r, r, r), Metal, 4.4f, 2.6f);
        // The clip keeps the fluid 2 inside the glass. It has to be popped before the gleam and
        // the cork, which lie outside it.
        p.Clip(Oval(x, foot - r, r - 2, r - 2));
        p.Fill(Rect(x - r, foot - r - 1, r * 2, r + 2), content, 3, 1.4f, 0, 1);
        p.Fill(Oval(x, foot - r - 1, r, 2.2f), content, 4);
        p.Pop();
        // The bubbles have fixed offsets from the middle and are drawn without the clip. They fit
        // a radius of 19; a much smaller flask would let them out.
        foreach (var (dx, dy) in ((int, int)[])[(-6, 8), (2, 5), (6, 12), (-2, 13)]) p.Fill(Oval(x + dx, foot - r + dy - 2, 1.3f, 1.3f), content, 5);
        p.Line($"M{x - r + 5} {foot - r - 2} Q{x - r + 6} {foot - (r * 2) + 7} {x - 6} {foot - (r * 2) + 5}", Metal, 5, 1.8f);
        p.Part().Fill(Rect(x - 5.4f, foot - (r * 2) - 13, 11, 4, 1), Wood, 3.6f);
    }

    /// <summary>
    /// The foot becomes 0, 0 before the scaling, so a bottle of any size grows upwards from where
    /// it stands. At size 1 it is 14 wide and 23 high with its cork.
    /// </summary>
    private static void Bottle(Picture p, float x, float foot, Ramp content, float size)
    {
        p.Push(x, foot, 0, size, size);
        p.Part().Fill("M-2.4 -21 L2.4 -21 L2.4 -15 Q7 -13 7 -9 L7 0 L-7 0 L-7 -9 Q-7 -13 -2.4 -15Z", Metal, 3.2f, 2.2f);
        p.Fill("M-6 -9 L6 -9 L6 -1 L-6 -1Z", content, 3.8f, 2.2f);
        p.Line(Metal, 5, 1, -5, -11, -5, -3);
        p.Part().Fill(Rect(-2.8f, -23, 5.6f, 4, 1), Wood, 3.8f);
        p.Pop();
    }
}
