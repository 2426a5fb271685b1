/*
 * Paints ten crops in four stages of growth, then a bed, mushrooms and wild herbs. List pairs a
 * crop's name with a Plant function and registers a closure for each stage; Bed later runs that
 * function three times in one Picture, moved sideways by Push and restored by Pop. The plant
 * functions therefore draw around their own foot at (0, 0) and neither create nor bake a picture.
 * Leaves is the shared fan of blades that several plants and the herbs are built from.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What grows in beds: three plants side by side, from sprout (0) to ripe (3); and mushrooms and herbs of the wood.</summary>
internal static class Crops
{
    /// <summary>
    /// Bed calls this for stages 1 to 3 only, with size .65, .85 and 1.05; stage 0 is drawn by
    /// Sprout. An implementation must leave Push and Pop balanced, or the next plant in the bed
    /// lands in the wrong place.
    /// </summary>
    private delegate void Plant(Picture p, int stage, float size);

    public static void List(Album album)
    {
        var crops = new Dictionary<string, Plant>
        {
            ["carrot"] = Carrot,
            ["cabbage"] = Cabbage,
            ["wheat"] = Wheat,
            ["onion"] = Onion,
            ["beet"] = Beet,
            ["hemp"] = Hemp,
            ["hop"] = Hop,
            ["grape"] = Grape,
            ["pumpkin"] = Pumpkin,
            ["lentils"] = Lentils,
        };
        foreach (var (name, plant) in crops)
        {
            for (int i = 0; i < 4; i++)
            {
                // The loop variable is shared by all closures of the loop, so each stage needs its
                // own copy. Without it a painter run after the loop would see 4.
                int stage = i;
                album.Add($"crop_{name}_{stage}", () => Bed(plant, stage));
            }
        }
        album.Add("garden_bed", GardenBed);
        // The offsets give the three colours different seeds, so that one is not simply another
        // recoloured.
        album.Add("mushroom_red", 2, seed => Mushrooms(seed, Red));
        album.Add("mushroom_brown", 2, seed => Mushrooms(seed + 3, Earth));
        album.Add("mushroom_blue", 2, seed => Mushrooms(seed + 6, Wisp));
        album.Add("herb_wild", 3, Herb);
    }

    private static Sprite Bed(Plant plant, int stage)
    {
        // The seed depends on the stage alone, so the three places in a bed are jittered alike for
        // all crops of one stage, and at stage 0 the pictures are the same whatever the crop.
        var p = new Picture(56, 52, 28, 44, 3 + stage);
        for (int i = -1; i <= 1; i++)
        {
            // Plants stand about 13 apart, and the middle one is 2 lower, which brings it nearer
            // to the viewer.
            p.Push(i * 13 + p.R(-1, 1), i == 0 ? 2 : 0);
            p.Part();
            if (stage == 0) Sprout(p);
            else plant(p, stage, .45f + stage * .2f);
            p.Pop();
        }
        return p.Bake();
    }

    private static void Sprout(Picture p)
    {
        p.Line(Grass, 3, 1.3f, 0, 0, 0, -3);
        p.Fill(Oval(-2, -4, 2.2f, 1.2f), Grass, 4);
        p.Fill(Oval(2, -4.4f, 2.2f, 1.2f), Grass, 3.4f);
    }

    /// <summary>
    /// Spreads n blades evenly from -lean to +lean degrees: five with a lean of 70 stand at -70,
    /// -35, 0, 35 and 70. The step divides by n - 1, so n must be at least 2.
    /// </summary>
    private static void Leaves(Picture p, int n, float length, float width, Ramp ramp, float lean = 70)
    {
        for (int i = 0; i < n; i++)
        {
            p.Push(0, 0, -lean + 2 * lean * i / (n - 1));
            p.Fill($"M0 0 Q{-width} {-length * .6f} 0 {-length} Q{width} {-length * .6f} 0 0Z", ramp, i % 2 == 0 ? 3 : 4, 2.4f);
            p.Pop();
        }
    }

    private static void Carrot(Picture p, int stage, float size)
    {
        if (stage == 3) p.Fill(Oval(0, 0, 3.4f, 2.6f), Orange, 4, 2.6f);
        // The bend lies at half the sideways reach of the tip but more than two thirds of its
        // height, so the leaves rise first and then droop outwards.
        for (int i = -2; i <= 2; i++) p.Line(Grass, i % 2 == 0 ? 4 : 2.6f, 1.4f, 0, -1, i * 2 * size, -10 * size, i * 4 * size, -14 * size);
    }
    private static void Cabbage(Picture p, int stage, float size)
    {
        Leaves(p, 5, 11 * size, 5 * size, Leaf, 85);
        if (stage > 1) p.Form(Oval(0, -4 * size, 6 * size, 5 * size), Grass, 3.4f, 1.6f);
        if (stage == 3) p.Touch(Svg("M-3 -7 Q0 -4 0 0 M3 -7 Q1 -4 1 -1"), -1, 1);
    }
    private static void Wheat(Picture p, int stage, float size)
    {
        var ramp = stage == 3 ? Gold : Grass;
        p.Fill(Rect(-5, -20 * size, 10, 20 * size), ramp, 1.8f);
        for (int i = -2; i <= 2; i++)
        {
            // Taking off i * i rounds the top of the sheaf: at stage 3 the middle stalk is 27.3
            // high and the outer ones 23.3.
            float x = i * 2.4f, high = 26 * size - i * i;
            // The remainder keeps its sign in C#, so i = -1 gives tone 4 and i = 1 gives tone 2,
            // while even stalks get 3: the left side is the lighter one.
            p.Line(ramp, 3 - i % 2, 1.2f, x, 0, x + i * .6f, -high);
            if (stage > 1) p.Line(ramp, 4.4f, 2.4f, x + i * .6f, -high, x + i * .8f, -high + 5);
        }
    }
    private static void Onion(Picture p, int stage, float size)
    {
        for (int i = -1; i <= 1; i++) p.Line(Grass, 3 + i, 1.8f, 0, -2, i * 3 * size, -18 * size);
        if (stage > 1) p.Ball(0, -1, 4.6f * size, 4 * size, stage == 3 ? Gold : Bone, 4.6f, 2.4f);
    }
    private static void Beet(Picture p, int stage, float size)
    {
        Leaves(p, 5, 17 * size, 3 * size, Grass, 50);
        p.Line(Red, 2.6f, 1.2f, 0, 0, 0, -10 * size);
        if (stage > 1) p.Ball(0, 0, 5 * size, 4 * size, Plum, 3, 1.4f);
    }
    private static void Hemp(Picture p, int stage, float size)
    {
        p.Line(Grass, 2, 1.6f, 0, 0, 0, -28 * size);
        // Leaf tiers grow with the stage, from three at stage 1 to five at stage 3, while their
        // spacing grows with size.
        for (int i = 1; i <= stage + 2; i++)
        {
            p.Push(0, -i * 6 * size);
            Leaves(p, 4, 9 * size, 1.8f, Leaf, 100);
            p.Pop();
        }
    }
    private static void Lentils(Picture p, int stage, float size)
    {
        p.Foliage(Grass, 1.6f, (-3, -6 * size, 5 * size), (4, -9 * size, 5 * size), (0, -15 * size, 5 * size));
        // The stage test in the loop condition keeps the pods away until stage 2; they turn from
        // Grass to Gold at stage 3.
        for (int i = 0; i < 6 && stage > 1; i++) p.Dot(i * 2 - 6, -4 - i % 3 * 4, 2, 1, stage == 3 ? Gold : Grass, 5);
    }
    private static void Hop(Picture p, int stage, float size)
    {
        // The pole has its full height of 34 at every stage, and only the foliage scales, so the
        // plant appears to climb it.
        p.Rod(Wood, 3.6f, 2, 2, 0, 0, 0, -34);
        p.Foliage(Leaf, 1.7f, (0, -8 * size, 5 * size), (1, -20 * size, 5 * size), (-1, -32 * size, 5 * size));
        for (int i = 0; i < 6 && stage == 3; i++) p.Dot(i % 2 * 5 - 3, -30 + i * 4, 2, 3, Grass, 5);
    }
    private static void Grape(Picture p, int stage, float size)
    {
        p.Rod(Wood, 3.6f, 2, 2, 0, 0, 0, -26);
        p.Foliage(Grass, 1.9f, (0, -20 * size, 6 * size), (-3, -12 * size, 4 * size), (3, -28 * size, 5 * size));
        // Random numbers are drawn only from stage 2 on, so changing the count of berries also
        // shifts the jitter of the plants painted after this one.
        for (int i = 0; i < 7 && stage > 1; i++) p.Dot((int)p.R(-5, 4), (int)p.R(-20, -8), 2, 2, stage == 3 ? Plum : Grass, 3.4f);
    }
    private static void Pumpkin(Picture p, int stage, float size)
    {
        Leaves(p, 5, 12 * size, 4 * size, Leaf, 80);
        // Stage 1 is leaves alone. From here on all measures hang on r, which is 5.44 at stage 2
        // and 6.72 at stage 3.
        if (stage < 2) return;
        float r = 6.4f * size;
        p.Part().Ball(0, -r * .6f, r, r * .8f, Orange, 4.4f, 2);
        p.Touch(Svg($"M0 {-r * 1.3f} Q{-r * .5f} {-r * .6f} 0 0 M0 {-r * 1.3f} Q{r * .6f} {-r * .6f} 0 0"), -1, 1);
        p.Dot(0, (int)(-r * 1.6f), 1, 2, Grass, 2);
    }

    /// <summary>Soil inside boards, for one planting.</summary>
    private static Sprite GardenBed()
    {
        var p = new Picture(64, 44, 32, 26, 4);
        p.Planks(Rect(-28, -15, 56, 30), Wood, 3.4f, 2, false);
        p.Fill(Rect(-28, 10, 56, 6), Wood, 2);
        p.Part().Fill(Rect(-25, -12, 50, 21), Earth, 1.8f);
        // Three furrows, at y -10, -4 and 2, all inside the soil, which ends at y 9.
        for (int y = -10; y < 8; y += 6) p.Touch(Rect(-25, y, 50, 2), .9f);
        p.Clods(18, -23, 23, -10, 7);
        return p.Bake();
    }

    private static Sprite Mushrooms(int seed, Ramp cap)
    {
        var p = new Picture(32, 28, 16, 22, seed);
        // The largest mushroom comes last and so stands in front. The stem reaches 7 sizes up and
        // the cap's rim lies at 6, so the cap, painted second, covers the joint.
        foreach (var (x, y, size) in ((float, float, float)[])[(-6, -1, .8f), (5, 0, .7f), (0, 1, 1.2f)])
        {
            p.Part().Fill(Rect(x - 1.6f * size, y - 7 * size, 3.2f * size, 7 * size, 1), Bone, 4.6f, 3);
            p.Part().Round($"M{x - 5 * size} {y - 6 * size} Q{x - 5 * size} {y - 13 * size} {x} {y - 13 * size} Q{x + 5 * size} {y - 13 * size} {x + 5 * size} {y - 6 * size} Q{x} {y - 4.6f * size} {x - 5 * size} {y - 6 * size}Z", cap, 4, 2);
            if (cap == Red) { p.Dot((int)(x - 2 * size), (int)(y - 10 * size), 1, 1, Bone, 5); p.Dot((int)(x + 1.5f * size), (int)(y - 8 * size), 1, 1, Bone, 5); }
        }
        p.Tufts(-9, 9, 2, 4, Grass, 3, 4);
        return p.Bake();
    }

    private static Sprite Herb(int seed)
    {
        var p = new Picture(32, 32, 16, 27, seed);
        // A sprig turns by up to 30 degrees and its outer leaves by 25 more, so a leaf can lean 55
        // degrees at most.
        for (int i = 0; i < 5; i++) { p.Push(p.R(-4, 4), 0, p.R(-30, 30)); Leaves(p, 3, p.R(10, 16), 2, seed == 2 ? Leaf : Grass, 25); p.Pop(); }
        p.Blossoms(5, -7, 7, -19, -9, seed switch { 1 => Plum, 2 => Gold, _ => Bone });
        return p.Bake(outline: false);
    }
}
