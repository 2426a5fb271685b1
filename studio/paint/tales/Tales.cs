using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Large pictures that tell what nobody in Hollowmere talks about.</summary>
internal static class Tales
{
    private const int Width = 440, Height = 240;

    public static void List(Album album)
    {
        album.Add("tale_gate_at_night", GateAtNight);
        album.Add("tale_river_gone", RiverGone);
        album.Add("tale_two_halves", TwoHalves);
        album.Add("tale_seventh_row", SeventhRow);
        album.Add("tale_road_in", RoadIn);
        album.Add("tale_fenns_five", () => Fenns(small: false));
        album.Add("tale_fenns_six", () => Fenns(small: true));
    }

    /// <summary>Forty-two knocked. One sees their backs, and the gate.</summary>
    private static Sprite GateAtNight()
    {
        var p = new Picture(Width, Height, 0, 0, 7);
        p.Fill(Rect(0, 0, Width, 150), Slate, .2f, 1.4f, 0, 1);
        for (int i = 0; i < 50; i++) p.Dot((int)p.R(4, Width - 6), (int)p.R(4, 60), 1, 1, Bone, p.R(2, 4.6f));
        p.Ball(372, 34, 15, 15, Bone, 5, 4);
        p.Fill(Oval(366, 30, 12, 13), Slate, .4f);
        // the wall, and not a window in it
        p.Part().Masonry(Rect(-4, 62, 160, 110), Slate, 1.5f, 11, .4f);
        p.Masonry(Rect(284, 62, 160, 110), Slate, 1.5f, 11, .4f);
        foreach (int x in (int[])[128, 268]) { p.Part().Masonry(Rect(x, 34, 44, 140), Slate, 2, 11, .35f); p.Part().Fill(Rect(x - 4, 28, 52, 8, 1), Slate, 2.8f, 2); for (int i = 0; i < 4; i++) p.Fill(Rect(x - 3 + i * 13.4f, 19, 8, 10, 1), Slate, 2.4f, 1.6f); }
        for (int x = 0; x < Width; x += 22) if (x is < 120 or > 312) p.Part().Fill(Rect(x, 54, 13, 10, 1), Slate, 2.2f, 1.4f);
        var arch = Svg("M172 172 L172 92 Q172 56 220 56 Q268 56 268 92 L268 172Z");
        p.Part().Planks(arch, Wood, 1.7f, 9);
        p.Line(arch, Wood, .6f, 2.4f);
        foreach (int y in (int[])[96, 144]) p.Part().Fill(Rect(174, y, 92, 5, 1), Metal, 1.6f, 1);
        p.Part().Fill(Rect(218, 60, 4, 112), Coal, .2f);
        // snow, trodden as far as the gate and no farther
        p.Part().Fill("M-4 170 Q120 162 220 168 Q320 162 444 171 L444 244 L-4 244Z", Metal, 4, 3, 0, 1);
        p.Fill("M176 168 Q220 172 264 168 Q330 200 380 244 L66 244 Q116 200 176 168Z", Slate, 3.4f, 2.6f, 0, 1);
        for (int i = 0; i < 70; i++) p.Fill(Oval(p.R(110, 330), p.R(176, 238), 3, 1.2f), Slate, 2);
        var s = p.Bake(outline: false);
        var (crowd, all) = (new Random(42), Parish.People);
        string[] who = ["marjory", "ned", "tamsin", "rafe", "rudd", "goodwife", "farmer", "child", "hal", "piper", "col", "maid", "sister_1", "drover", "annis"];
        for (int row = 0; row < 4; row++)
            for (int i = 0; i < 7 + row; i++)
            {
                int x = 220 + (int)((i - (6 + row) / 2f) * (30 + row * 3)) + crowd.Next(-5, 6), y = 184 + row * 17 + crowd.Next(-3, 4);
                s.Draw(Darker(Body.Paint(all[who[(i * 4 + row * 7) % who.Length]], Direction.Up, Pose.Idle[0]), row), x, y);
                if ((i + row * 2) % 5 == 1) Lamp(s, x + 13, y - 18);
            }
        for (int i = 0; i < 260; i++) s.Box(crowd.Next(Width), crowd.Next(Height), 1 + crowd.Next(2), 1, Bone[4 + crowd.Next(2)]);
        return s;
    }

    private static Sprite Darker(Sprite from, int row)
    {
        var s = new Sprite(from.Width, from.Height, from.X, from.Y);
        for (int y = 0; y < from.Height; y++) for (int x = 0; x < from.Width; x++) if (from[x, y] != 0) s[x, y] = Mix(from[x, y], Slate[0], .62f - row * .07f);
        return s;
    }

    /// <summary>A lantern, and as much of the night as it can push back.</summary>
    private static void Lamp(Sprite s, int x, int y)
    {
        for (int j = -22; j <= 22; j++)
            for (int i = -22; i <= 22; i++)
                if (i * i + j * j is var far && far < 484 && s[x + i, y + j] is var under and not 0) s[x + i, y + j] = Mix(under, Gold[3], far < 60 ? .5f : far < 200 ? .3f : .14f);
        s.Box(x - 2, y - 3, 5, 7, Wood[1]).Box(x - 1, y - 2, 3, 5, Gold[5]);
    }

    /// <summary>It left in one night, and took the ferry's purpose with it.</summary>
    private static Sprite RiverGone()
    {
        var p = new Picture(Width, Height, 0, 0, 11);
        p.Fill(Rect(0, 0, Width, 110), Clay, 2.6f, 5, 0, 1);
        foreach (var (x, y, w) in ((float, float, float)[])[(70, 30, 60), (250, 20, 80), (350, 48, 50), (160, 56, 44)]) p.Fill(p.Blob(x, y, w, 5, .4f), Red, 4.4f);
        p.Ball(306, 76, 17, 17, Gold, 5, 4.4f);
        p.Part().Fill("M-4 96 Q60 76 130 90 Q210 70 290 88 Q370 72 444 92 L444 130 L-4 130Z", Plum, 1.8f, 1.2f, 0, 1);
        p.Part().Fill("M-4 112 Q120 98 220 106 Q330 98 444 110 L444 244 L-4 244Z", Grass, 3, 2, 0, 1);
        // the bed, cracked already, with what a river drops when it is in a hurry
        p.Part().Fill("M196 106 Q240 112 214 126 Q150 148 170 176 Q190 210 120 244 L400 244 Q372 200 318 172 Q290 150 306 126 Q316 112 262 105Z", Earth, 4, 2.8f, 0, 1);
        for (int i = 0; i < 46; i++) { float x = p.R(180, 350), y = p.R(126, 236); p.Touch(-1.2f, 1, x, y, x + p.R(-9, 9), y + p.R(2, 7), x + p.R(-4, 14), y + p.R(5, 12)); }
        for (int i = 0; i < 22; i++) p.Ball(p.R(190, 350), p.R(140, 232), p.R(2, 5), p.R(1.4f, 3), Stone, 4, 2.4f);
        p.Part().Fill(Oval(262, 214, 26, 4), Water, 4.4f, 3);
        // two landing stages that look at each other
        foreach (int side in (int[])[-1, 1]) { for (int i = 0; i < 3; i++) p.Part().Rod(Wood, 3, 1.8f, 4, 260 + side * (78 + i * 16), 168 + i * 2, 260 + side * (78 + i * 16), 192); p.Part().Planks(Rect(side < 0 ? 134 : 330, 160, 56, 8, 1), Wood, 3.8f, 2, false); }
        // the ferry, which leans on nothing
        p.Push(252, 190, -9);
        p.Part().Form("M-58 -20 L56 -20 Q50 2 34 4 L-40 4 Q-54 0 -58 -20Z", Wood, 3, 3);
        p.Planks(Rect(-60, -24, 120, 6, 2), Wood, 4.2f, 1, false);
        p.Line(Red, 3.4f, 2.4f, -54, -12, 50, -12);
        p.Part().Rod(Wood, 3.8f, 2.4f, 3, 4, -22, 4, -66);
        p.Part().Form("M6 -64 Q34 -52 30 -30 L6 -32Z", Bone, 4, 2);
        p.Pop();
        p.Part().Tufts(0, 130, 238, 20, Grass, 2.4f, 9);
        p.Tufts(390, 440, 238, 10, Grass, 2.4f, 9);
        var s = p.Bake(outline: false);
        foreach (var (who, x, y) in ((string, int, int)[])[("crane", 76, 206), ("perkin", 104, 212), ("ned", 44, 214), ("annis", 128, 222)]) s.Draw(Body.Paint(Parish.People[who], Direction.Up, Pose.Idle[0]), x, y);
        return s;
    }

    /// <summary>It agrees.</summary>
    private static Sprite TwoHalves()
    {
        var p = new Picture(Width, Height, 0, 0, 5);
        p.Planks(Rect(-2, -2, Width + 4, Height + 4), Wood, 2.2f, 6, false);
        for (int i = 0; i < 16; i++) p.Touch(Oval(p.R(10, 430), p.R(10, 230), p.R(14, 40), 3), -.6f, 1);
        p.Fill(Oval(220, 122, 190, 96), Wood, 3.2f, 2.4f);
        for (int i = 0; i < 7; i++) p.Touch(-1, 1.4f, 30, 12 + i * 36, 410, 10 + i * 36);
        foreach (int side in (int[])[-1, 1])
        {
            float y = 122 + side * 17;
            // a sleeve, a hand, half a stick
            p.Push(220, y, 0, side, side);
            p.Part().Form("M-70 0 Q-68 -13 -60 -14 L128 -14 L132 -8 L128 14 L104 14 L98 8 L92 14 L60 14 L54 8 L48 14 L4 14 L-2 8 L-8 14 L-40 14 L-46 8 L-52 14 L-66 14Z", Wood, 4.4f, 4);
            for (int i = 0; i < 5; i++) p.Touch(-.8f, 1, -50 + i * 34, -8 + i % 2 * 5, -26 + i * 34, -8 + i % 2 * 5);
            p.Part().Form("M-226 -34 L-112 -20 Q-104 0 -112 24 L-226 42Z", side < 0 ? Red : Slate, 3, 5);
            p.Part().Form("M-116 -16 Q-96 -24 -70 -18 Q-54 -16 -52 -8 Q-60 -4 -74 -4 Q-58 2 -60 10 Q-72 14 -84 10 Q-92 20 -114 18Z", Skin, 4, 3);
            foreach (int k in (int[])[-9, 1]) p.Touch(-1.2f, 1.2f, -78, k, -62, k + 2);
            p.Pop();
        }
        // what was cut across both can only be read when they lie together
        foreach (var (x, lean) in ((int, int)[])[(176, 3), (188, -4), (204, 5), (212, 0), (230, -5), (244, 2), (252, 6), (266, -2)]) p.Line(Coal, .8f, 2, x, 112 - x % 5, x + lean, 132 + x % 4);
        p.Part().Fill(Rect(396, 20, 12, 28, 1), Bone, 4.8f, 3);
        p.Fill("M402 -2 Q411 11 402 20 Q393 11 402 -2Z", Flame, 3.4f, 4.8f, 0, 1);
        return p.Bake(outline: false);
    }

    /// <summary>Seven lanterns, and it snows a little. The names of those who made it rise over the row.</summary>
    private static Sprite SeventhRow()
    {
        const int wide = 640, tall = 360, ground = 262;
        var p = new Picture(wide, tall, 0, 0, 3);
        p.Fill(Rect(0, 0, wide, ground + 20), Slate, .1f, 1.5f, 0, 1);
        for (int x = -20; x < wide; x += 38) p.Fill(Oval(x, 85 + (x * 7 % 9), 46, 4 + (x * 3 % 5)), Slate, x % 4 == 0 ? .4f : 1);      // the sky ends in cloud, not in a line
        for (int i = 0; i < 110; i++) p.Dot((int)p.R(2, wide - 4), (int)p.R(2, 170), 1, 1, Bone, p.R(1.4f, 4));
        // woods, the church with all seven lights, and the wall between
        for (float x = -10; x < wide; x += 26) p.Part().Fill(p.Blob(x, ground - 38 - (x % 78 * .2f), 25, p.R(26, 44), .25f), Coal, .9f, .3f);
        p.Part().Masonry(Rect(60, 150, 128, 100), Slate, 1.3f, 10, .3f);
        p.Part().Fill(Poly(48, 152, 124, 92, 200, 152), Slate, .9f, .5f);
        p.Part().Masonry(Rect(188, 104, 44, 146), Slate, 1.5f, 10, .3f);
        p.Part().Fill(Poly(182, 106, 210, 50, 238, 106), Slate, 1, .5f);
        Ramp[] glass = [Water, Orange, Gold, Green, Plum, Gold, Red];
        for (int i = 0; i < 7; i++)
        {
            float high = 26 - (MathF.Abs(i - 3) * 4);
            p.Fill(Arch(82 + (i * 12), 222, 9, high), glass[i], 4.6f, 3.4f);
        }
        p.Part().Fill(Rect(-2, ground - 18, wide + 4, 9), Slate, 2.1f, 1.3f);
        // the ground, and what has fallen on it
        p.Part().Fill($"M-4 {ground - 8} Q160 {ground - 16} 320 {ground - 9} Q480 {ground - 16} 644 {ground - 8} L644 364 L-4 364Z", Slate, 2.6f, 1.2f, 0, 1);
        for (int i = 0; i < 240; i++) p.Fill(Oval(p.R(0, wide), p.R(ground, tall), p.R(2, 9), 1), Slate, p.R(2.4f, 4));
        for (int x = 8; x < wide; x += 15) p.Part().Rod(Metal, 1.7f, .8f, 2, x, ground - 2, x, ground + 20);
        p.Part().Rod(Metal, 2, 1, 2, -2, ground + 3, wide + 2, ground + 3);
        for (int i = 0; i < 7; i++)
        {
            float x = 92 + (i * 76), y = 318 - (i % 2 * 5);
            foreach (var (ring, warm, tone) in ((int, Ramp, float)[])[(44, Plum, 1), (33, Plum, 2), (22, Clay, 2.6f), (12, Orange, 2.4f)]) p.Fill(Oval(x + 23, y + 1, ring, ring * .3f), warm, tone);
            p.Part().Masonry(Arch(x, y + 1, 30, 42), Stone, 3.4f - (i % 3 * .3f), 40, .2f);
            for (int line = 0; line < 4; line++) p.Touch(-1.1f, 1, x - 8, y - 26 + (line * 5), x + 8 - (line % 2 * 4), y - 26 + (line * 5));
            p.Fill(Oval(x, y - 41, 13, 2.4f), Metal, 5);
            p.Part().Fill(Rect(x + 19, y - 12, 9, 12, 1), Flame, 4.8f, 3);
            p.Fill(Poly(x + 17, y - 12, x + 23.5f, y - 19, x + 30, y - 12), Metal, 1.4f);
        }
        for (int i = 0; i < 190; i++) p.Dot((int)p.R(0, wide), (int)p.R(0, tall), 1 + (i % 2), 1 + (i % 2), Bone, 5);
        return p.Bake(outline: false);
    }

    /// <summary>A cart, two people and a church that is much too quiet.</summary>
    private static Sprite RoadIn()
    {
        var p = new Picture(Width, Height, 0, 0, 9);
        p.Fill(Rect(0, 0, Width, 160), Slate, .3f, 2.2f, 0, 1);
        for (int x = -20; x < Width; x += 34) p.Fill(Oval(x, 72 + (x * 7 % 11), 40, 4), Slate, x % 4 == 0 ? .6f : 1.8f);
        for (int i = 0; i < 60; i++) p.Dot((int)p.R(2, Width - 4), (int)p.R(2, 90), 1, 1, Bone, p.R(1.6f, 4.4f));
        p.Ball(86, 40, 12, 12, Bone, 5, 4.2f);
        for (float x = -6; x < Width; x += 24) p.Part().Fill(p.Blob(x, 132 - (x % 66 * .2f), 22, p.R(24, 38), .25f), Coal, 1, .3f);
        p.Part().Fill("M-4 146 Q120 138 220 144 Q330 136 444 146 L444 244 L-4 244Z", Grass, 1.6f, .8f, 0, 1);
        // the church, and not a light in it
        p.Part().Masonry(Rect(286, 84, 74, 62), Slate, 1.4f, 9, .3f);
        p.Part().Fill(Poly(278, 86, 323, 52, 368, 86), Slate, .8f, .4f);
        p.Part().Masonry(Rect(360, 60, 28, 86), Slate, 1.6f, 9, .3f);
        p.Part().Fill(Poly(355, 62, 374, 26, 393, 62), Slate, .9f, .4f);
        foreach (int x in (int[])[302, 322, 342]) p.Fill(Arch(x, 126, 9, 24), Coal, .4f);
        for (int x = 232; x < Width; x += 19) p.Part().Fill(Arch(x, 158 + (x % 5), 10, 15), Slate, 2.3f, 1.4f);
        p.Part().Fill("M-4 196 Q110 178 210 180 Q290 180 336 150 L352 150 Q318 190 230 200 Q120 208 -4 232Z", Earth, 2.2f, 1.2f, 0, 1);
        for (int i = 0; i < 40; i++) { float x = p.R(0, 250); p.Touch(-1, 1, x, 206 - (x * .05f) + p.R(-8, 12), x + p.R(6, 22), 205 - (x * .05f) + p.R(-8, 12)); }
        var s = p.Bake(outline: false);
        s.Draw(Darker(Catalogue.Paint("cart_coffin"), 3), 148, 200);
        s.Draw(Darker(Body.Paint(Parish.People["carter"], Direction.Right, Pose.Walk[1]), 3), 214, 202);
        s.Draw(Darker(Body.Paint(Cast.Player, Direction.Right, Pose.Walk[0]), 3), 84, 210);
        Lamp(s, 196, 180);
        return s;
    }

    /// <summary>Charcoal on the back of a passenger list, by somebody of seven who doesn't speak.</summary>
    private static Sprite Fenns(bool small)
    {
        var p = new Picture(Width, Height, 0, 0, 12);
        p.Planks(Rect(-2, -2, Width + 4, Height + 4), Wood, 2, 7, false);
        p.Push(220, 120, -1.5f);
        p.Fill(Rect(-182, -92, 372, 190), Wood, .8f);
        p.Part().Fill("M-186 -96 L184 -94 L186 60 L172 94 L-184 96 Q-188 20 -186 -96Z", Bone, 4.6f, 3.6f, 0, 1);
        for (int y = -84; y < 90; y += 13) p.Touch(-.35f, 1, -176, y, 176, y + 1);
        void Stroke(params float[] xy) => p.Line(Coal, 1, 2.6f, xy);
        void Head(float x, float y, float r) { p.Line(Oval(x, y, r, r * 1.1f), Coal, 1, 2.4f); p.Dot((int)(x - r * .4f), (int)y - 1, 2, 2, Coal, .6f); p.Dot((int)(x + r * .3f), (int)y - 1, 2, 2, Coal, .6f); p.Line(Coal, 1, 1.4f, x - r * .4f, y + r * .4f, x, y + r * .65f, x + r * .4f, y + r * .35f); }
        void Skirt(float x, float top, float foot) => Stroke(x, top, x - 15, foot, x + 15, foot - 2, x, top);
        // Ambrose and Maud lean on each other
        Head(-146, -16, 12); Stroke(-146, -3, -144, 34, -154, 66); Stroke(-144, 34, -136, 65); Stroke(-145, 8, -124, 20);
        Head(-108, -8, 11); Skirt(-108, 4, 62); Stroke(-108, 14, -126, 21);
        // Cecily and her stick
        Head(-58, -14, 12); Skirt(-58, -1, 64); Stroke(-58, 12, -36, 22); Stroke(-37, 14, -33, 66);
        // Hugh, whose arms are the longest thing about him
        Head(28, -52, 13); Stroke(28, -38, 30, 22, 18, 66); Stroke(30, 22, 42, 66); Stroke(-4, 40, 12, -2, 29, -24, 62, 4, 74, 38);
        // Ellen
        Head(128, -32, 13); Skirt(128, -18, 65); Stroke(128, -4, 104, 30); Stroke(128, -4, 152, 20);
        p.Line(Coal, 1, 2, 116, -40, 120, -50, 130, -52, 141, -44, 146, -22);
        if (small)
        {
            Head(84, 24, 10);
            Stroke(84, 35, 84, 52, 77, 66); Stroke(84, 52, 91, 66); Stroke(74, 38, 84, 42, 98, 32);
            p.Fill("M68 17 Q84 22 101 16 L92 13 L90 2 L78 3 L77 14Z", Coal, 1.4f, .6f);          // she gives it a hat
        }
        for (int i = 0; i < 26; i++) p.Touch(p.Blob(p.R(-170, 170), p.R(-80, 84), p.R(4, 13), p.R(1, 3)), -.35f);
        p.Pop();
        p.Part().Rod(Coal, 2.4f, .8f, 6, 372, 214, 408, 198);
        return p.Bake(outline: false);
    }
}
