/*
 * Hands an Album the pictures of bodies, bones and organs, each as a name with an action that
 * paints on a Picture around the point 0,0, with y growing downwards. Short pictures stand in List
 * itself, while Skull, LongBone, Sitting and Shrouded hold those that are longer or shared. Inside
 * an action the order of calls is the order of layers: what comes later lies over what came
 * before. A Push turns or moves what follows it until the matching Pop.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>The guests of the graveyard and what is in them.</summary>
internal static class BodyIcons
{
    public static void List(Album album)
    {
        album.Icon("heard_afar", p =>
        {
            p.Round("M-4 -3 L4 -3 Q5 4 8 6 L-8 6 Q-5 4 -4 -3Z", Gold, 4, 2.4f);
            p.Part().Ball(0, 8, 2, 2, Gold, 3.4f, 2);
            // Side mirrors one curve to both flanks of the bell: its middle point lies at x -11
            // and at 11.
            foreach (int side in (int[])[-1, 1]) p.Line(Water, 5, 1.4f, side * 9, -6, side * 11, -1, side * 10, 4);
        });
        album.Sign("i_body", Shrouded);
        album.Sign("i_bones", p => { p.Push(0, 8, 0, .64f, .72f); Remains.Basket(p); });
        album.Icon("working_zombie_pseudoitem_1", Sitting);
        album.Icon("skull", p => Skull(p, Bone));
        // LongBone paints upright, so the slant of 45 degrees is given here.
        album.Icon("bone", p => { p.Push(0, 0, 45); LongBone(p); p.Pop(); });
        album.Icon("blood", p => { p.Round("M0 -11 Q7 -3 7.5 3 Q7 10 0 10 Q-7 10 -7.5 3 Q-7 -3 0 -11Z", Red, 3.6f, 1.4f); p.Dot(-4, 2, 2, 3, Red, 5); });
        album.Icon("flesh", p =>
        {
            p.Round("M-10 -3 Q-6 -10 2 -8 Q11 -6 10 2 Q7 9 -2 8 Q-11 6 -10 -3Z", Red, 4, 1.8f);
            p.Line("M-7 -2 Q-2 -6 6 -3 M-6 3 Q0 0 7 2", Red, 5, 1.4f);
        });
        album.Icon("fat", p => { p.Form(p.Blob(0, 1, 10, 7.5f, .12f), Gold, 4, 3); p.Touch(Svg("M-5 0 Q0 4 6 0"), -1, 1); p.Dot(-5, -3, 3, 2, Gold, 5); });
        // The loop runs x through -6, -2, 2 and 6, which makes four short creases; the limit of 8
        // is not reached.
        album.Icon("skin", p => { p.Form("M-10 -7 Q0 -10 10 -7 Q7 0 10 8 Q4 6 0 9 Q-5 6 -10 8 Q-7 0 -10 -7Z", Skin, 3.8f, 2.4f); for (int x = -6; x < 8; x += 4) p.Touch(-1.2f, 1, x, -5, x + 1, -3); });
        album.Icon("heart", p =>
        {
            p.Line("M1 -5 Q1 -11 6 -10", Red, 2.6f, 3);
            p.Line("M-2 -5 Q-4 -9 -2 -11", Slate, 3, 2.4f);
            p.Part().Round("M-8 0 Q-9 -7 -3 -7 Q0 -7 2 -5 Q9 -6 9 0 Q7 8 -1 11 Q-7 6 -8 0Z", Red, 3.8f, 1.6f);
            p.Touch(Svg("M2 -4 Q-1 2 2 8"), -1, 1.2f);
            p.Dot(-6, -4, 2, 2, Red, 5);
        });
        album.Icon("brain", p =>
        {
            p.Round("M-10 1 Q-11 -7 -4 -8 Q0 -10 4 -8 Q11 -7 10 1 Q9 7 3 7 Q0 9 -3 7 Q-9 7 -10 1Z", Plum, 5, 3);
            p.Touch(Svg("M0 -9 L0 8 M-7 -4 Q-3 -5 -3 -1 Q-7 0 -6 4 M7 -4 Q3 -5 3 -1 Q7 0 6 4 M-3 4 Q-1 3 -2 1"), -1.2f, 1.1f);
        });
        album.Icon("intestine", p =>
        {
            // The same path is drawn twice: first red and 4.6 wide, then plum and 2.4 wide on top.
            // That leaves a red rim of 1.1 on either side, so a change to one width changes the
            // rim.
            for (int pass = 0; pass < 2; pass++)
                p.Line("M-8 -7 Q8 -10 7 -5 Q6 -2 -5 -3 Q-10 -1 -7 2 Q-2 3 5 1 Q10 3 7 7 Q0 9 -8 8", pass == 0 ? Red : Plum, pass == 0 ? 2.4f : 4, pass == 0 ? 4.6f : 2.4f);
        });
        album.Icon("liver", p => { p.Round("M-10 -2 Q-8 -8 2 -7 Q11 -6 10 -1 Q8 3 3 3 Q-2 9 -7 7 Q-11 4 -10 -2Z", Clay, 3.8f, 1.6f); p.Dot(-6, -3, 3, 1, Clay, 5); });
        // The layers go from white to iris to pupil to glint; any other order would bury the
        // smaller ones.
        album.Icon("eye", p => { p.Ball(0, 0, 8.4f, 8.4f, Bone, 5, 3.4f); p.Part().Ball(1, 1, 4, 4, Water, 4.4f, 2.6f); p.Dot(0, 0, 3, 3, Wood, 0); p.Dot(0, 0, 1, 1, Bone, 5); });
        album.Icon("surgeon_mistake", p => { p.Form(p.Blob(0, 2, 10, 7, .3f), Red, 2.6f, 2); p.Part().Line(Bone, 4, 2, -7, 6, 5, -5); p.Part().Fill("M2 -8 L8 -10 L9 -4Z", Metal, 4.6f, 3); });
        album.Icon("unknown_body_part", p => { p.Form(p.Blob(0, 0, 9.5f, 9, .1f), Slate, 1.6f, 2.4f); p.Line("M-3 -3 Q-3 -6 0 -6 Q4 -6 3 -2 Q0 0 0 2", Bone, 4, 1.9f); p.Dot(-1, 5, 2, 2, Bone, 4); });
        album.Icon("soul", p =>
        {
            p.Fill("M0 -11 Q8 -8 7 0 Q7 6 10 10 Q5 9 3 11 Q0 8 -3 11 Q-5 8 -9 10 Q-7 5 -7 0 Q-8 -8 0 -11Z", Wisp, 4.4f, 2.4f);
            p.Dot(-4, -4, 2, 3, Wood, 0);
            p.Dot(2, -4, 2, 3, Wood, 0);
        });
    }

    /// <summary>
    /// Sockets, nose and teeth are low tones of the ramp passed in, not a fixed black, so a skull
    /// in another colour keeps matching shadows.
    /// </summary>
    public static void Skull(Picture p, Ramp bone)
    {
        p.Round("M-8.5 -1 Q-9 -10 0 -10 Q9 -10 8.5 -1 Q8 3 5 4 L5 9 L-5 9 L-5 4 Q-8 3 -8.5 -1Z", bone, 4.9f, 2.4f);
        foreach (float x in (float[])[-3.6f, 3.6f]) p.Ball(x, 0, 2.5f, 2.7f, bone, 0, .4f);
        p.Dot(0, 3, 1, 2, bone, 1);
        foreach (int x in (int[])[-3, 0, 3]) p.Dot(x, 7, 1, 2, bone, 1);
    }

    /// <summary>
    /// An upright shaft from y -7 to 7 with two knobs at each end, at x -2 and 2. The knobs come
    /// after the shaft and cover its ends.
    /// </summary>
    public static void LongBone(Picture p)
    {
        p.Fill(Rect(-2, -7, 4, 14), Bone, 4.8f, 3.4f, 1, 0);
        foreach (int y in (int[])[-8, 8]) foreach (int x in (int[])[-2, 2]) p.Ball(x, y, 2.8f, 2.8f, Bone, 5, 3.4f);
    }

    /// <summary>Somebody who waits for work, his hands on his knees.</summary>
    private static void Sitting(Picture p)
    {
        // Painted from back to front: coat, shirt, then knees, shoes and hands on each side, and
        // last the head with its hat. The knees must follow the shirt, or he would no longer seem
        // to sit behind them.
        p.Part().Form("M-8 9 Q-9 1 -4 -1 L4 -1 Q9 1 8 9Z", Red, 2.8f, 1.2f);
        p.Part().Fill("M-4 1 L4 1 L5 8 L-5 8Z", Bone, 4.4f, 3.2f);
        foreach (int side in (int[])[-1, 1])
        {
            p.Part().Form(Oval(side * 4.5f, 8, 3.2f, 3.4f), Wood, 2.6f, 1.4f);
            // Rect takes its left edge, so half the width of 5 is taken off: the shoes span -7.5
            // to -2.5 and 2.5 to 7.5.
            p.Part().Fill(Rect(side * 5 - 2.5f, 10, 5, 2.4f), Wood, 1.6f, 0.8f);
            p.Dot(side * 5 - 1, 6, 2, 2, Leaf, 3);
        }
        p.Part().Form(Oval(0, -4, 5, 4.6f), Leaf, 4, 2);
        p.Part().Fill("M-4.5 -7 Q-4 -12 0 -12 Q4 -12 4.5 -7Z", Wood, 3, 2);
        p.Part().Fill("M-8 -6.4 Q0 -9 8 -6.4 L8 -5.4 Q0 -7 -8 -5.4Z", Wood, 3.6f, 2.2f);
        p.Dot(-3, -4, 2, 2, Bone, 5);
        p.Dot(2, -4, 2, 2, Bone, 5);
        // The dark pupils go on after the pale eyes, which would otherwise hide them.
        p.Dot(-2, -3, 1, 1, Wood, 0);
        p.Dot(2, -3, 1, 1, Wood, 0);
    }

    /// <summary>Someone wrapped in linen and tied with rope.</summary>
    private static void Shrouded(Picture p)
    {
        // Body and ropes are drawn upright and tilted together; a rope drawn after the Pop would
        // lie level across a slanting body.
        p.Push(0, 0, 38);
        p.Form("M-4 -12 Q0 -14 4 -12 Q5 -8 4 -7 Q8 -5 7 0 L4 11 Q0 13 -4 11 L-7 0 Q-8 -5 -4 -7 Q-5 -8 -4 -12Z", Bone, 3.9f, 2);
        // The ropes shorten away from the middle, as the body narrows: at y 0 one runs from -7 to
        // 7, at y -7 from -4.2 to 4.2, at y 6 from -4.6 to 4.6. The right end hangs half a unit
        // lower.
        foreach (int y in (int[])[-7, 0, 6]) p.Line(Wood, 3, 1.4f, -7 + MathF.Abs(y) * .4f, y, 7 - MathF.Abs(y) * .4f, y + .5f);
        p.Pop();
    }
}
