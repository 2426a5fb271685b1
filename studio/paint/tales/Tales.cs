/*
 * Paints eight large story pictures and registers them by name. Most are landscapes: a Vista gets
 * sky and ground, then figures and things from far to near, then pools of light. The other scenes
 * are table tops, painted by hand on one Picture with the help of Half and Family. Later calls
 * paint over earlier ones, so the order of a chain decides what stands in front, and Lit comes at
 * the end of all of them. Ground shapes run some pixels past the frame so that no edge shows.
 */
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
        album.Add("tale_coughed", Coughed);
        album.Add("tale_fenns_five", () => Fenns(small: false));
        album.Add("tale_fenns_six", () => Fenns(small: true));
    }

    /// <summary>Forty-two knocked. On one side of the gate there is a fire, and nobody at it.</summary>
    private static Sprite GateAtNight()
    {
        const int gate = 262;
        var view = new Vista(Width, Height, 7)
            .Ground("heath", "M-9 -9 H450 V250 H-9Z")
            .Ground("path", "M-9 128 Q120 118 220 130 Q330 120 450 126 V196 Q330 204 230 194 Q110 206 -9 194Z")
            .SnowOn(0, "M-9 140 Q120 128 240 138 L280 140 V198 Q120 206 -9 196Z", .62f)
            .Stand("townwall_run_2", gate, 96, snow: true);
        // Stand changes the view as well as returning it, so a loop may drop the result and go on
        // with the same view.
        foreach (var (tree, x, y) in ((string, int, int)[])[("tree_bare_2", 34, 92), ("tree_bare_1", 136, 66), ("tree_scots_2", 410, 74)]) view.Stand(tree, x, y, .9f, snow: true);
        view.Stand("threshold", gate + 5, 156).Stand("gatehouse", gate, 112, snow: true).Stand("barrel", 352, 104, snow: true).Stand("brazier_watch", 386, 124).Stand("stool", 418, 136);
        // seven to a row, and lanterns for every fifth
        var (who, all) = (new Random(42), Parish.People);
        // The seed is fixed, so the draws repeat from one painting to the next. Sorting by Y
        // paints those lower in the picture later, and so in front. It also reads the whole
        // sequence before the first figure is painted, which leaves the order of the draws alone.
        foreach (var (name, x, y, lamp) in Knocking(who).OrderBy(static one => one.Y))
        {
            // Whoever stands right of x 202 is close enough to face the gate; those farther back
            // still look to the right, along the road. The names must be keys of Parish.People.
            view.Stand(Body.Paint(all[name], x > gate - 60 ? Direction.Up : Direction.Right, Pose.Idle[0]), x, y, snow: true);
            if (lamp) view.Stand("held_lantern", x + 10, y - 17).Shine(x + 10, y - 18, 46, 34, .72f);
        }
        // The gate and the bastion come after the crowd and stand before it. The bastion's foot at
        // 318 is far below the frame's 240, so only its upper part can show.
        view.Stand("gate_shut", gate + 55, 208, snow: true).Stand("bastion", gate + 2, 318, snow: true);
        return view.Shine(386, 92, 120, 84, 1.05f).Shine(gate + 6, 52, 74, 62, .55f).Falls(230).Lit([.40f, .45f, .72f], [.44f, .49f, .76f]);
    }

    private static IEnumerable<(string Name, int X, int Y, bool Lamp)> Knocking(Random chance)
    {
        string[] who = ["marjory", "ned", "tamsin", "rafe", "rudd", "goodwife", "farmer", "child", "hal", "piper", "col", "maid", "sister_1", "drover", "annis"];
        // People stand in columns of five, 33 apart from right to left and 14 apart downwards, and
        // the last column has two. Steps of 4 through 15 names reach them all, and i / 7 shifts
        // the order a little. Number 8 takes entry (32 + 1) % 15 = 3, rafe, at x 238 to 257 and y
        // 185 to 191, and has a lamp since 8 % 6 = 2. Seven lamps come out in all.
        for (int i = 0; i < 42; i++) yield return (who[((i * 4) + (i / 7)) % who.Length], 290 - (i / 5 * 33) - chance.Next(0, 20), 146 + (i % 5 * 14) + chance.Next(-3, 4), i % 6 == 2);
    }

    /// <summary>It left in one night, and took the ferry's purpose with it.</summary>
    private static Sprite RiverGone()
    {
        const int horizon = 88;
        var view = new Vista(Width, Height, 11)
            .Sky(horizon, Plum[1], Plum[2], Clay[3], Red[3], Red[4], Gold[4])
            .Paint(static p =>
            {
                foreach (var (x, y, w) in ((float, float, float)[])[(64, 22, 70), (236, 14, 92), (356, 36, 66), (150, 44, 54), (420, 58, 40)])
                {
                    p.Fill(p.Blob(x, y, w, 5.4f, .45f), Plum, 3);
                    // The red strip is smaller and lies below the middle of its cloud, because the
                    // sun is low and lights it from underneath.
                    p.Fill(p.Blob(x - 4, y + 2.4f, w * .8f, 2.2f, .4f), Red, 5);
                }
                // The disc reaches down to 85, but the hills painted next rise to about 73 there
                // and hide its foot.
                p.Ball(306, 70, 15, 15, Flame, 5, 4);
                p.Fill("M-4 84 Q60 62 130 78 Q210 56 290 76 Q370 58 444 80 L444 100 L-4 100Z", Plum, 2.2f, 1.6f, 0, 1);
            }, outline: false)
            .Stand("windmill", 66, 84, .24f, .3f).Stand("house_village_2", 92, 88, .2f, .3f).Stand("house_village_4", 112, 87, .2f, .3f)
            .Ground("straw", $"M-9 {horizon} H450 V250 H-9Z", horizon);
        // 27 is odd, so x is even and odd by turns and the trees alternate with bushes. An even
        // step would leave only one of the two.
        for (int x = 8; x < Width; x += 27) view.Stand(x % 2 == 0 ? "tree_pollard_1" : "bush_1", x, horizon + 4 + (x % 5), .3f, .24f);
        // the bed, with what a river drops when it is in a hurry
        view.Ground("dust", "M200 88 Q240 98 214 114 Q142 140 166 170 Q186 206 112 250 L410 250 Q380 198 322 168 Q292 144 308 114 Q318 98 262 88Z", horizon).Paint(static p =>
        {
            // These are the two long sides of the dust shape above, the right one written in the
            // other direction. If the bed changes, both have to follow.
            foreach (string bank in (string[])["M200 88 Q240 98 214 114 Q142 140 166 170 Q186 206 112 250", "M262 88 Q318 98 308 114 Q292 144 322 168 Q380 198 410 250"]) p.Line(bank, Earth, 1.2f, 3);
            for (int i = 0; i < 60; i++)
            {
                // The spread grows with y as the bed does: 17 to either side of x 250 at y 124,
                // and 73 at y 236. That keeps the start of a crack inside the banks.
                float y = p.R(124, 236), wide = (y - 90) * .5f, x = 250 + p.R(-wide, wide);
                p.Line(Earth, 1.6f, .9f, x, y, x + p.R(-9, 9), y + p.R(2, 6), x + p.R(-14, 14), y + p.R(5, 11));
            }
            foreach (var (x, y, w) in ((float, float, float)[])[(268, 214, 34), (230, 154, 15), (340, 226, 12)]) { p.Part().Fill(Oval(x, y, w, w * .17f), Water, 4.6f, 2.6f); p.Line(Flame, 4, 1, x - (w * .4f), y - 1, x + (w * .3f), y - 1); }
            for (int i = 0; i < 26; i++) p.Part().Ball(p.R(176, 372), p.R(150, 234), p.R(2, 5), p.R(1.4f, 3), Stone, 4, 2);
        }, outline: false);
        view.Stand("tree_weeping_2", 404, 150, .82f).Stand("reeds_2", 138, 172).Stand("reeds_1", 164, 190).Stand("reeds_3", 370, 196);
        view.Paint(static p =>
        {
            // two landing stages that look at each other, and the ferry, which leans on nothing
            foreach (int side in (int[])[-1, 1])
            {
                // The stages mirror each other about x 256. Posts stand 80, 97 and 114 from it,
                // and the decks cover 74 to 132, which is where 124 and 330 come from. The posts
                // go first, so that the deck lies over their tops.
                for (int i = 0; i < 3; i++) p.Part().Rod(Wood, 3, 1.6f, 4, 256 + (side * (80 + (i * 17))), 158 + (i * 2), 256 + (side * (80 + (i * 17))), 192);
                p.Part().Planks(Rect(side < 0 ? 124 : 330, 152, 58, 9, 1), Wood, 3.8f, 2, false);
            }
            p.Fill(Oval(258, 194, 62, 6), Earth, 1.2f);
            // From here to Pop the ferry has its own tilted coordinates, so hull, mast, sail and
            // rope lean as one. The shadow was painted before and stays flat on the ground.
            p.Push(252, 190, -9);
            p.Part().Planks(Svg("M-62 -22 L60 -22 Q54 2 36 5 L-42 5 Q-58 0 -62 -22Z"), Wood, 3, 5);
            p.Part().Planks(Rect(-64, -27, 128, 6, 2), Wood, 4.4f, 1, false);
            p.Line(Red, 3.2f, 2.6f, -57, -14, 55, -14);
            p.Part().Fill(Rect(-50, -38, 26, 12, 1), Wood, 2.6f);
            p.Part().Rod(Wood, 4, 2.4f, 3, 4, -24, 4, -78);
            p.Part().Form("M6 -76 Q40 -60 34 -32 L6 -34Z", Bone, 4, 2);
            for (int i = 0; i < 4; i++) p.Touch(-.8f, 1, 8, -68 + (i * 9), 32, -60 + (i * 8));
            p.Line(Earth, 2, 1, 4, -76, -58, -26);
            p.Pop();
        });
        foreach (var (who, x, y) in ((string, int, int)[])[("ned", 38, 206), ("crane", 70, 200), ("perkin", 98, 208), ("annis", 122, 218)]) view.Stand(Body.Paint(Parish.People[who], Direction.Up, Pose.Idle[0]), x, y);
        view.Stand("hay_grass_1", 20, 238).Stand("tussock_2", 150, 236).Stand("hay_grass_3", 424, 238);
        return view.Shine(306, 76, 210, 120, .5f).Lit([1, .92f, .94f], [.70f, .58f, .74f]);
    }

    /// <summary>It agrees.</summary>
    private static Sprite TwoHalves() => new Vista(Width, Height, 5).Paint(static p =>
    {
        p.Planks(Rect(-2, -2, Width + 4, Height + 4), Wood, 2.8f, 6, false);
        for (int i = 0; i < 40; i++) { float x = p.R(0, 420), y = p.R(2, 238); p.Touch(p.Chance(.5f) ? -.8f : .6f, 1, x, y, x + p.R(14, 70), y + p.R(-1, 1)); }
        foreach (var (x, y) in ((float, float)[])[(66, 40), (352, 204), (150, 214)]) { p.Line(Oval(x, y, 9, 5), Wood, 1.6f, 1.4f); p.Line(Oval(x, y, 4, 2), Wood, 1.4f, 1.2f); }
        // the roll of that winter, a knife and what it cut off
        p.Push(92, 48, -7);
        // The dark sheet is the shadow. It lies 4 to the right and about 4 lower, so the paper
        // painted over it leaves a strip at those two sides.
        p.Fill(Rect(-62, -38, 132, 78), Coal, 1);
        p.Part().Form("M-66 -42 L64 -40 L66 36 L-64 38Z", Bone, 4, 3);
        for (int line = 0; line < 9; line++) for (int word = 0; word < 4; word++) p.Line(Earth, 2, 1, -56 + (word * 29), -33 + (line * 8), -56 + (word * 29) + 10 + ((line * 7) + (word * 5)) % 13, -33 + (line * 8));
        p.Line(Red, 2, 1.4f, -58, 24, 52, 23);
        p.Pop();
        p.Push(322, 40, 16);
        p.Fill("M-40 2 L36 3 L46 6 L-40 8Z", Coal, 1);
        p.Part().Form("M-42 -3 L4 -4 L4 4 L-42 4Z", Red, 2.4f, 1.4f);
        p.Part().Fill("M4 -4 L44 -2 Q38 4 4 4Z", Metal, 5, 3);
        p.Pop();
        for (int i = 0; i < 15; i++) { float x = p.R(270, 370), y = p.R(56, 76); p.Part().Line(Wood, 4.6f, 1.6f, x, y, x + p.R(2, 5), y - p.R(0, 3), x + p.R(5, 9), y); }
        foreach (var (x, y) in ((float, float)[])[(30, 204), (42, 212), (36, 198)]) { p.Part().Fill(Oval(x, y, 7, 4), Gold, 2, 1); p.Part().Fill(Oval(x, y - 2, 7, 4), Gold, 4.4f, 3); p.Touch(-1, 1, x - 3, y - 2, x + 3, y - 2); }
        // The halves lie with their smooth edges towards each other, at y 125 and 131, and the
        // notches outside. The cuts painted next start at 118 or higher and end at 138 or lower,
        // so they cross the gap and mark both sticks. Their x, 176 to 268, must stay where the
        // sticks overlap, between 150 and 290.
        foreach (int side in (int[])[-1, 1]) Half(p, 128 + (side * 17), side);
        // what was cut across both can only be read when they lie together
        foreach (var (x, lean) in ((int, int)[])[(176, 3), (188, -4), (204, 5), (212, 0), (230, -5), (244, 2), (252, 6), (266, -2)]) { p.Line(Coal, .8f, 2.4f, x, 118 - (x % 5), x + lean, 138 + (x % 4)); p.Touch(1.2f, 1, x + 2, 118 - (x % 5), x + lean + 2, 138 + (x % 4)); }
        p.Fill(Oval(404, 58, 17, 6), Coal, 1);
        p.Part().Form("M388 52 Q404 46 420 52 L416 60 Q404 64 392 60Z", Metal, 3, 2);
        p.Part().Form(Rect(397, 22, 14, 32, 2), Bone, 4, 2);
        p.Part().Form("M397 24 Q394 36 398 42 L400 24Z", Bone, 5, 1);
        p.Line(Coal, 1, 1.4f, 404, 22, 404, 16);
        p.Fill("M404 -4 Q414 11 404 20 Q394 11 404 -4Z", Flame, 3, 5, 0, 1);
    }).Shine(404, 14, 380, 250, 1.1f).Shine(220, 128, 200, 90, .28f).Lit([.62f, .5f, .6f], [.42f, .36f, .54f]);

    /// <summary>A sleeve, a hand, half a stick. The other one is the same, turned round.</summary>
    private static void Half(Picture p, float y, int side)
    {
        const string stick = "M-70 0 Q-68 -13 -60 -14 L128 -14 L132 -8 L128 14 L104 14 L98 8 L92 14 L60 14 L54 8 L48 14 L4 14 L-2 8 L-8 14 L-40 14 L-46 8 L-52 14 L-66 14Z";
        // A side of -1 flips both axes, which is half a turn. The shadow is moved by 3 before the
        // turn, in the picture's own direction, so it falls downwards for both halves; an offset
        // inside the turned space would throw one of them up.
        p.Push(220, y + 3, 0, side, side);
        p.Fill(stick, Coal, 1);
        p.Pop();
        p.Push(220, y, 0, side, side);
        p.Part().Form(stick, Wood, 4.2f, 3);
        for (int i = 0; i < 16; i++) { float x = p.R(-56, 100), grain = p.R(-10, 9); p.Touch(p.Chance(.6f) ? -.9f : .7f, 1, x, grain, x + p.R(8, 26), grain + p.R(-1, 1)); }
        var cloth = side < 0 ? Red : Slate;
        // The sleeve starts 226 from the middle at 220, at -6 or 446 in the picture, so both arms
        // come in from beyond the frame.
        p.Part().Form("M-226 -34 L-118 -21 Q-108 0 -118 25 L-226 42Z", cloth, 3, 5);
        foreach (var (fold, end) in ((float, float)[])[(-14, -10), (2, 4), (20, 15)]) p.Touch(-1.1f, 2, -214, fold * 1.3f, -150, fold, -128, end);
        p.Part().Form("M-124 -23 L-112 -21 Q-103 0 -112 25 L-124 27 Q-115 0 -124 -23Z", cloth, 4, 2);
        for (int i = 0; i < 6; i++) p.Dot(-113, -16 + (i * 7), 1, 2, Gold, 4);
        // The hand follows the stick and the cuff, so the fingers close over the wood.
        p.Part().Form("M-111 -16 Q-96 -25 -70 -19 Q-53 -17 -51 -9 Q-58 -3 -74 -4 Q-55 1 -58 10 Q-70 15 -84 11 Q-92 21 -111 18Z", Skin, 3.6f, 2.6f);
        foreach (int k in (int[])[-10, 1]) { p.Touch(-1.4f, 1.3f, -80, k, -60, k + 2); p.Fill(Oval(-56, k + 1, 3, 2), Skin, 5); }
        p.Touch(-1, 1, -104, 6, -92, 9);
        p.Pop();
    }

    /// <summary>Seven lanterns, and it snows a little. The names of those who made it rise over the row.</summary>
    private static Sprite SeventhRow()
    {
        const int wide = 640, tall = 360, ground = 226;
        var view = new Vista(wide, tall, 3).Sky(ground, Coal[1], Slate[1], Slate[1], Slate[2], Plum[2]).Stars(150, 150);
        // The remainders of i vary kind, height and size without chance. 34 trees at 20 pixels
        // reach x 660, past the right edge at 640.
        for (int i = 0; i < 34; i++) view.Stand(i % 3 == 0 ? "tree_oak_2" : i % 3 == 1 ? "tree_spruce_1" : "tree_pine_2", i * 20, ground + 4 - (i % 4), .46f + (i % 5 * .05f), .66f);
        view.Ground("grass", $"M-9 {ground} H650 V370 H-9Z", ground - 60).Ground("path", "M-9 338 Q160 326 330 340 Q480 350 650 334 V370 H-9Z").SnowOn(ground, "M0 0Z", .44f);
        // The lit front is a second layer on the same spot. Move one and the other must go with
        // it.
        view.Stand("church_front", 150, ground + 22, 1, .1f, snow: true).Stand("church_front_lit", 150, ground + 22);
        view.Stand("tree_bare_2", 22, 250, snow: true).Stand("tree_scots_3", 600, 262, snow: true).Stand("tree_bare_1", 470, 240, snow: true);
        for (int x = -30; x < wide; x += 120) view.Stand("grave_railing", x + 60, 262, snow: true);
        for (int i = 0; i < 7; i++)
        {
            // Seven graves from x 84 to 552, with the second, fourth and sixth 5 pixels higher so
            // the row looks uneven. The lantern and its glow are counted from the same x and y and
            // move along.
            int x = 84 + (i * 78), y = 304 - (i % 2 * 5);
            view.Stand("grave_stone_round", x, y, snow: true).Stand("grave_mound_turf", x, y + 1, snow: true).Stand("row_lantern", x + 25, y + 3).Shine(x + 25, y - 8, 66, 44, .95f);
        }
        return view.Shine(150, 190, 150, 90, .4f).Falls(330).Lit([.55f, .58f, .86f], [.46f, .50f, .80f]);
    }

    /// <summary>A cart, two people and a church that is much too quiet.</summary>
    private static Sprite RoadIn()
    {
        const int horizon = 116;
        var view = new Vista(Width, Height, 9).Sky(horizon, Coal[1], Slate[1], Slate[2], Slate[2], Slate[3]).Stars(90, 84).Paint(static p =>
        {
            p.Ball(92, 36, 13, 13, Flame, 5, 5);
            foreach (var (x, y) in ((float, float)[])[(88, 32), (96, 40), (91, 43)]) p.Fill(Oval(x, y, 3, 2), Bone, 4.4f);
            // Here the pale strip lies above the middle of the cloud, since the moon lights it
            // from over it. The first cloud also passes across the lower rim of the moon.
            foreach (var (x, y, w) in ((float, float, float)[])[(60, 50, 58), (204, 34, 66), (138, 66, 80), (300, 72, 60), (420, 22, 50)]) { p.Fill(p.Blob(x, y, w, 4.6f, .45f), Slate, 2); p.Fill(p.Blob(x - 5, y - 2, w * .7f, 1.6f, .4f), Slate, 4); }
        }, outline: false);
        for (int i = 0; i < 30; i++) view.Stand(i % 3 == 0 ? "tree_oak_1" : i % 3 == 1 ? "tree_spruce_2" : "tree_pine_3", i * 16, horizon + 5 - (i % 3), .34f + (i % 4 * .05f), .62f);
        view.Ground("grass", $"M-9 {horizon} H450 V250 H-9Z", horizon).Ground("path", "M-9 190 Q120 172 220 176 Q292 176 326 142 L350 142 Q322 190 232 206 Q120 212 -9 236Z", horizon);
        view.Stand("church_front", 336, 144, .78f).Stand("tree_oak_3", 424, 160, .72f).Stand("tree_bare_3", 236, 136, .6f);
        foreach (var (stone, x, y) in ((string, int, int)[])[("grave_cross_wood", 252, 152), ("grave_stone_old_1", 276, 150), ("grave_stone_round", 388, 168), ("grave_stone_old_2", 412, 182), ("grave_cross_wood", 372, 190), ("grave_stone_gothic", 344, 204), ("grave_stone_old_1", 392, 212), ("grave_mound_turf", 300, 156), ("grave_stone_round", 428, 206)]) view.Stand(stone, x, y, .72f);
        view.Stand("fence_wood_long", 40, 172, .8f).Stand("signpost", 262, 200, .9f).Stand("tussock_1", 130, 172).Stand("bush_2", 20, 178, .8f);
        view.Stand("cart_coffin", 142, 208).Stand(Body.Paint(Parish.People["carter"], Direction.Right, Pose.Idle[0]), 212, 208).Stand("held_lantern", 222, 190).Stand(Body.Paint(Cast.Player, Direction.Right, Pose.Idle[0]), 72, 214).Shine(100, 196, 90, 50, .3f);
        view.Stand("hay_grass_2", 40, 238).Stand("fern_1", 300, 238).Stand("tussock_3", 190, 236);
        return view.Shine(222, 188, 118, 74, 1.1f).Shine(92, 36, 90, 60, .16f).Lit([.62f, .66f, .92f], [.40f, .45f, .72f]);
    }

    /// <summary>Wat's cart on its way home, a little slower than it was. One of its passengers has sat up.</summary>
    private static Sprite Coughed()
    {
        const int w = 236, h = 104, horizon = 52;
        var view = new Vista(w, h, 31).Sky(horizon, Coal[1], Slate[1], Slate[2], Plum[2]).Stars(34, horizon - 12).Paint(static p =>
        {
            // Two arcs between the same points make the crescent: the outer one of radius 8.5 goes
            // the long way round, and one of 7.5 comes back and cuts out the hollow.
            p.Fill("M203 9 A8.5 8.5 0 1 1 195 20 A7.5 7.5 0 0 0 203 9Z", Bone, 5);
            p.Fill("M-4 56 Q30 36 74 48 Q120 34 170 46 Q210 38 242 52 L242 64 L-4 64Z", Slate, 1.3f, .8f, 0, 1);
        }, outline: false);
        view.Ground("heath", $"M-9 {horizon} H250 V110 H-9Z", horizon).Ground("path", "M-9 82 Q110 72 250 80 V98 Q110 92 -9 102Z", horizon);
        view.Stand("tree_bare_2", 22, 74, .5f).Stand("grave_cross_wood", 226, 72, .6f).Stand("signpost", 190, 76, .6f);
        // The passenger is placed before the cart, and his feet at 79 are above its foot at 92, so
        // the cart hides his legs and he seems to sit in it. He gets no shade, as he doesn't stand
        // on the ground.
        view.Stand(Body.Paint(Cast.Player, Direction.Right, Pose.Idle[0]), 98, 79, shade: false).Stand("cart_empty", 104, 92).Paint(static p =>
        {
            foreach (var (x, y, r) in ((float, float, float)[])[(116, 53, 2.2f), (122, 50, 3), (130, 46, 2)]) p.Fill(Oval(x, y, r, r * .8f), Bone, 5);
        }, outline: false).Stand(Body.Paint(Parish.People["carter"], Direction.Left, Pose.Idle[0]), 158, 96).Stand("held_lantern", 147, 80);
        return view.Shine(147, 76, 96, 58, 1.15f).Shine(106, 46, 44, 26, .45f).Lit([.62f, .66f, .95f], [.46f, .5f, .78f]);
    }

    /// <summary>Charcoal on the back of a passenger list, by somebody of seven who doesn't speak.</summary>
    private static Sprite Fenns(bool small) => new Vista(Width, Height, 12).Paint(p =>
    {
        p.Planks(Rect(-2, -2, Width + 4, Height + 4), Wood, 2.6f, 7, false);
        for (int i = 0; i < 40; i++) { float x = p.R(0, 420), y = p.R(2, 238); p.Touch(p.Chance(.5f) ? -.8f : .6f, 1, x, y, x + p.R(14, 70), y + p.R(-1, 1)); }
        // Up to the Pop below, 0, 0 is the middle of the sheet and everything is tilted with it.
        // Family draws in these coordinates too, so it must be called before that Pop.
        p.Push(220, 120, -1.5f);
        p.Fill(Rect(-182, -91, 374, 193), Coal, 1);
        p.Part().Form("M-186 -96 Q0 -99 184 -94 L186 60 L172 94 Q0 99 -184 96 Q-188 20 -186 -96Z", Bone, 4, 2);
        // the ferry's list shows through from the other side, and so do its folds
        for (int line = 0; line < 12; line++) for (int word = 0; word < 7; word++) { float x = -166 + (word * 48) + (line * 5 % 9); p.Touch(-.35f, 1.4f, x, -80 + (line * 14), x + 16 + ((line * 7) + (word * 11)) % 20, -80 + (line * 14)); }
        foreach (int fold in (int[])[-62, 62]) { p.Touch(-.6f, 1, fold, -96, fold + 1, 96); p.Touch(.8f, 1, fold + 1, -96, fold + 2, 96); }
        p.Touch(-.5f, 1, -186, 2, 186, 1);
        p.Touch(Oval(-140, -70, 17, 16), -.5f, 2.4f);                    // somebody has put a mug down on it
        for (int i = 0; i < 30; i++) p.Touch(p.Blob(p.R(-170, 170), p.R(-80, 84), p.R(4, 15), p.R(1, 4)), -.4f);
        Family(p, small);
        // The lower right corner of the paper was cut off in its outline, and this flap is what
        // was folded over. It follows the drawing, so no stroke can run across it.
        p.Part().Form("M186 60 L172 94 L168 66Z", Bone, 3, 1.4f);
        p.Pop();
        p.Fill("M372 219 L410 203 L414 208 L376 224Z", Coal, 1);
        p.Part().Rod(Coal, 3.4f, 1.6f, 6, 372, 214, 408, 198);
        for (int i = 0; i < 18; i++) p.Dot((int)p.R(350, 420), (int)p.R(206, 232), 1 + (i % 2), 1, Coal, 2);
        foreach (var (x, y) in ((float, float)[])[(24, 216), (38, 224)]) { p.Part().Ball(x, y, 6, 4.4f, Stone, 4.4f, 2); p.Touch(1, 1, x - 3, y - 1, x + 1, y - 2); }
    }).Shine(430, -10, 470, 300, .8f).Lit([.72f, .62f, .7f], [.5f, .45f, .6f]);

    /// <summary>
    /// Draws five people, and a sixth if small is set, in the sheet's coordinates with the feet
    /// near y 66. The place between x 74 and 104 is kept free in both versions, so the others don't
    /// move when the child is added.
    /// </summary>
    private static void Family(Picture p, bool small)
    {
        // After the line itself, a wider and weaker stroke 1.4 to the right and 1 lower smears it,
        // as charcoal does. xy is a row of x, y pairs.
        void Stroke(params float[] xy) { p.Line(Coal, 1, 2.6f, xy); p.Push(1.4f, 1); p.Touch(-.5f, 3.4f, xy); p.Pop(); }
        void Head(float x, float y, float r) { p.Line(Oval(x, y, r, r * 1.1f), Coal, 1, 2.4f); p.Dot((int)(x - r * .4f), (int)y - 1, 2, 2, Coal, .6f); p.Dot((int)(x + r * .3f), (int)y - 1, 2, 2, Coal, .6f); p.Line(Coal, 1, 1.4f, x - r * .4f, y + r * .4f, x, y + r * .65f, x + r * .4f, y + r * .35f); }
        // The outline returns to its first point to close the triangle, and the right corner is 2
        // higher, as by an unsure hand. Skirt(-108, 4, 62) goes from -108, 4 to -123, 62, to -93,
        // 60 and back.
        void Skirt(float x, float top, float foot) => Stroke(x, top, x - 15, foot, x + 15, foot - 2, x, top);
        // Ambrose and Maud lean on each other
        Head(-146, -16, 12); Stroke(-146, -3, -144, 34, -154, 66); Stroke(-144, 34, -136, 65); Stroke(-145, 8, -124, 20);
        // This arm ends at -126, 21, right beside the neighbour's at -124, 20, so the two seem to
        // hold hands. Move both figures together.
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
            // The child's left hand is at 74, 38, exactly where the long arm of the man beside it
            // ends, and the right one at 98, 32 comes near the woman's at 104, 30. If an arm of
            // these neighbours changes, this stroke has to follow.
            Stroke(84, 35, 84, 52, 77, 66); Stroke(84, 52, 91, 66); Stroke(74, 38, 84, 42, 98, 32);
            p.Fill("M68 17 Q84 22 101 16 L92 13 L90 2 L78 3 L77 14Z", Coal, 1.4f, .6f);          // she gives it a hat
        }
    }
}
