/*
 * Paints the animals, each by a method that gets a canvas and a moment of its movement, and names
 * their sprites in List. The animals look to the right, their feet near y = 0 and up being
 * negative; what is drawn later covers what came before, so tails and legs mostly come first. For
 * donkey, rat and pig, a walk of -1 means standing still, and the other number then moves the head
 * or nose; when they walk, that number is 0. The cat has a method for each pose, which share
 * CatHead.
 */
using static Hollowmere.Studio.Paint.Creatures;
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

internal static class Beasts
{
    public static void List(Album album)
    {
        album.Creature("donkey", "idle", 2, (p, t) => Donkey(p, -1, t * 2));
        album.Creature("donkey", "walk", 4, (p, t) => Donkey(p, t, 0));
        album.Creature("donkey_cart", "idle", 1, (p, _) => Cart(p, 0));
        album.Creature("donkey_cart", "walk", 4, (p, t) => Cart(p, t));
        album.Creature("cat", "idle", 2, Sitting);
        album.Creature("cat", "walk", 4, Cat);
        album.Creature("cat", "sleep", 2, Sleeping);
        album.Creature("rat", "idle", 2, (p, t) => Rat(p, -1, t, Earth));
        album.Creature("rat", "walk", 4, (p, t) => Rat(p, t, 0, Earth));
        // The racers are rats with a bib. The two dukes have the same coat and differ only in the
        // colour of the bib.
        foreach (var (racer, coat, bib) in ((string, Ramp, Ramp)[])[("brian", Bone, Gold), ("duke", Stone, Red), ("other_duke", Stone, Water), ("mildred", Orange, Green)])
        {
            album.Creature(racer, "idle", 2, (p, t) => Rat(p, -1, t, coat, bib));
            album.Creature(racer, "walk", 4, (p, t) => Rat(p, t, 0, coat, bib));
        }
        album.Creature("pig", "idle", 2, (p, t) => Pig(p, -1, t));
        album.Creature("pig", "walk", 4, (p, t) => Pig(p, t, 0));
    }

    private static void Donkey(Picture p, float walk, float dip)
    {
        Legs(p, Stone, 2.6f, 9, -17, 19, 4.4f, walk, 5);
        // The legs are drawn before this, so the feet stay on the ground while body and head bob.
        // The negated absolute value lets the body rise above its resting height but not sink
        // below it.
        p.Push(0, walk < 0 ? 0 : -MathF.Abs(Wave(walk)));
        p.Part().Rod(Stone, 2.6f, 1.4f, 2.4f, -23, -31, -27, -20);
        p.Fill(Oval(-27, -18, 2, 3.6f), Coal, 2);
        p.Part().Form("M-24 -28 Q-23 -36 -12 -35 Q2 -37 14 -34 Q19 -28 15 -19 Q4 -14 -10 -16 Q-22 -15 -24 -28Z", Stone, 3, 4);
        // Nested in the body's shift, so the head bobs along and dips on its own besides. Each of
        // the two pushes needs its Pop at the end.
        p.Push(14, -32, dip * 2);
        p.Part().Form("M-5 4 Q-4 -10 4 -17 L12 -15 Q10 -5 3 6Z", Stone, 3, 2.6f);
        p.Line(Coal, 2.4f, 2.6f, -5, -1, -1, -11, 3, -18);
        p.Part().Fill("M3 -16 Q0 -27 4 -30 Q8 -26 7 -17Z", Stone, 3.6f, 2.2f);
        p.Part().Fill("M7 -16 Q7 -27 12 -28 Q13 -22 10 -15Z", Stone, 4, 2.6f);
        p.Part().Form("M3 -18 Q10 -21 14 -15 L21 -7 Q22 -2 17 -2 Q12 -4 6 -7 Q1 -12 3 -18Z", Stone, 3.4f, 2);
        p.Fill("M16 -11 L21 -7 Q22 -2 17 -2 L13 -4Z", Bone, 4.2f, 3.2f);
        p.Dot(19, -6, 1, 1, Wood, 0);
        Eye(p, 11, -14);
        p.Line(Wood, 2, 1.4f, 14, -14, 11, -5);
        p.Pop();
        p.Pop();
    }

    /// <summary>A cart for one coffin, to be drawn behind the donkey.</summary>
    private static void Cart(Picture p, float turn)
    {
        p.Rod(Wood, 3.6f, 2, 3, 24, -20, 58, -24);
        p.Part().Planks(Rect(-42, -32, 70, 14), Wood, 2.4f, 2, false);
        p.Part().Planks(Rect(-42, -26, 70, 11), Wood, 3.6f, 2, false);
        foreach (int x in (int[])[-42, -9, 25]) p.Part().Fill(Rect(x, -34, 4, 20), Wood, 4, 2.6f);
        p.Part().Fill(Oval(-8, -12, 13, 13), Wood, 1);
        p.Part();
        for (int i = 0; i < 4; i++)
        {
            // Each line runs through the hub from rim to rim, so four of them make eight spokes 45
            // degrees apart. A turn of 1 moves every spoke to the place of the next, and the wheel
            // looks as it did at 0, which lets the walk repeat without a jump.
            float angle = i * MathF.PI / 4 + turn * MathF.PI / 4, dx = MathF.Cos(angle) * 10, dy = MathF.Sin(angle) * 10;
            p.Line(Wood, 3.6f, 2, -8 - dx, -12 - dy, -8 + dx, -12 + dy);
        }
        p.Line(Oval(-8, -12, 11, 11), Wood, 2.8f, 3.4f);
        p.Ball(-8, -12, 3, 3, Metal, 4, 2);
    }

    /// <summary>
    /// Places the head by its middle. Asleep, one dark dash stands for the closed eyes.
    /// </summary>
    private static void CatHead(Picture p, float x, float y, bool asleep = false)
    {
        p.Push(x, y);
        foreach (int ear in (int[])[-3, 2]) p.Part().Fill($"M{ear - 2} -3 L{ear} -8 L{ear + 3} -3Z", Coal, 3.4f, 2);
        p.Part().Round(Oval(0, 0, 5.4f, 4.8f), Coal, 4.4f, 2);
        if (asleep) p.Dot(1, 0, 2, 1, Coal, 0);
        else { p.Dot(-1, -1, 1, 2, Gold, 4); p.Dot(3, -1, 1, 2, Gold, 4); }
        p.Dot(1, 2, 1, 1, Plum, 4);
        p.Pop();
    }

    private static void Sitting(Picture p, float time)
    {
        // Only the tail moves: its tip goes from (-12, -7) at time 0 to (-14, -8.5) at time 0.5.
        p.Line($"M-5 -2 Q-12 -1 {-12 - time * 4} {-7 - time * 3}", Coal, 3, 2.6f);
        p.Part().Form("M-7 0 Q-8 -10 -1 -13 Q5 -13 5 -5 L5 0Z", Coal, 2.6f, 2);
        p.Part().Fill(Rect(1, -7, 3, 7, 1), Coal, 3.4f, 2.2f);
        CatHead(p, 2, -15);
    }

    private static void Cat(Picture p, float time)
    {
        Legs(p, Coal, 2.8f, 5, -8, 7, 2.2f, time, 3);
        p.Part().Line($"M-10 -9 Q-16 -11 {-15 + Wave(time)} -19", Coal, 3, 2.4f);
        p.Part().Form("M-11 -8 Q-10 -13 -2 -12 Q6 -13 8 -9 Q7 -4 0 -5 Q-8 -3 -11 -8Z", Coal, 2.6f, 2);
        CatHead(p, 9, -13);
    }

    private static void Sleeping(Picture p, float time)
    {
        // The back rises with the breath, at time 0.5 from -9 to -10 in the middle, while the head
        // stays where it is.
        p.Form($"M-11 0 Q-12 {-8 - time * 2} -2 {-9 - time * 2} Q8 {-8 - time} 9 -2 Q6 2 -4 1Z", Coal, 2.6f, 2.4f);
        CatHead(p, 6, -3, asleep: true);
        p.Part().Line("M-10 -1 Q-2 3 5 1", Coal, 3.4f, 2.4f);
    }

    private static void Rat(Picture p, float walk, float sniff, Ramp coat, Ramp? bib = null)
    {
        // The tail swings only in walking; without the test, Wave would be asked for the -1 that
        // stands for standing still.
        p.Line($"M-7 -3 Q-13 {-2 + (walk < 0 ? 0 : Wave(walk) * 2)} -17 -5", Plum, 4, 1.3f);
        Legs(p, Plum, 3.6f, 3, -4, 2.6f, 1.3f, walk, 2);
        // Under a bib the coat gets 3.6 instead of 2.4, and the bib is then laid over its front
        // part.
        p.Part().Form("M-9 -3 Q-8 -9 0 -8 Q7 -8 10 -3 Q5 0 -4 -1Z", coat, bib is null ? 2.4f : 3.6f, 2);
        if (bib != null) p.Part().Form("M-6 -2 Q-7 -9 -1 -9 L2 -9 Q1 -5 2 -1Z", bib, 4, 2.4f);
        p.Part().Ball(4, -8, 2, 2, Plum, 4.4f, 3);
        p.Dot(7, -5, 1, 1, Wood, 0);
        // The cast cuts towards zero, so the nose moves by whole pixels: a sniff of 0.4 still
        // gives -4, one of 0.5 gives -5.
        p.Dot(10, (int)(-4 - sniff * 2), 1, 1, Plum, 4);
    }

    private static void Pig(Picture p, float walk, float dip)
    {
        Legs(p, Skin, 3, 8, -12, 8, 3.6f, walk, 3);
        p.Part().Line("M-16 -15 Q-20 -18 -18 -14", Skin, 3, 1.5f);
        p.Part().Form("M-16 -13 Q-14 -22 0 -22 Q12 -22 15 -13 Q12 -5 0 -5 Q-14 -5 -16 -13Z", Skin, 3.6f, 3);
        // A positive dip lowers the head, at 0.5 by one pixel; the body behind it does not bob as
        // the donkey's does.
        p.Push(12, -15 + dip * 2);
        p.Part().Round(Oval(2, 0, 7, 6.6f), Skin, 4.6f, 2.8f);
        p.Part().Fill("M-2 -5 L0 -10 L4 -5Z", Skin, 3.4f, 2.4f);
        p.Part().Fill(Oval(8.5f, 1.5f, 2.4f, 3), Skin, 4);
        p.Dot(8, 1, 1, 1, Skin, 1);
        p.Dot(3, -2, 1, 2, Wood, 0);
        p.Pop();
    }
}
