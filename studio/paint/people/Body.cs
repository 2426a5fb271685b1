/*
 * Turns a Look and a Pose into one finished sprite, for walking, working with tools, rolling and
 * falling. Paint sets up the picture, chooses Facing or Side and bakes. Both views paint legs
 * first, then the upper body inside a shift made of Bob and Kneel, so the feet keep to the ground
 * while the rest hops. Whether arms and tool come before or after coat and head is decided from
 * the grip and from HandsOverHead.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Paints a person in any pose: seen from the front, from behind, or from the right; the left is the right mirrored.</summary>
public sealed class Body(Picture p, Look look, Pose pose)
{
    /// <summary>
    /// In the side view -1 is the far limb, so it has to come first to be covered.
    /// </summary>
    private static readonly int[] bothSides = [-1, 1];

    public static Sprite Paint(Look look, Direction direction, Pose pose)
    {
        var p = new Picture(92, 92, 46, 76);
        p.Push(0, 0, 0, look.Size, look.Size);
        if (pose.Turn != 0)
        {
            // a body that lies rests on the ground, one that rolls turns about its middle
            p.Push(0, pose.Kneel > 3 ? -16 : -12 * MathF.Abs(pose.Turn) / 90, pose.Turn);
            // Brings a point above the feet onto the pivot. While rolling both shifts grow with
            // the angle, so the turn starts without a jump: 45 degrees gives -6 and 10, 90 gives
            // -12 and 20. With Kneel above 3 they are fixed.
            p.Push(0, pose.Kneel > 3 ? 24 : 20 * MathF.Abs(pose.Turn) / 90);
        }
        var body = new Body(p, look, pose);
        if (direction is Direction.Down or Direction.Up) body.Facing(back: direction == Direction.Up);
        else body.Side();
        var sprite = p.Bake();
        return direction == Direction.Left ? sprite.Mirrored() : sprite;
    }

    /// <summary>
    /// Paints from back to front, so the order of the calls is what hides one thing behind another.
    /// </summary>
    public void Facing(bool back)
    {
        foreach (int side in bothSides)
        {
            // Leaves the loop at once: a legless pose has neither leg nor shoe.
            if (pose.Legless) break;
            p.Part().Rod(look.Legs, 3, 2, 5, side * 3.7f, -9 + pose.Kneel, side * 3.9f, -4);
            p.Fill(Rect(side * 4 - 3.5f, -5, 7, 5, 2.4f), Wood, 2.6f, .8f);
        }

        // Bob and Kneel move everything from here on, but not the feet painted above.
        p.Push(0, pose.Bob - 1 + pose.Kneel);
        if (pose.Held is { Grip.InFront: false } behind) HandTools.Draw(p, behind.Tool, behind.Grip, pose.Make);
        if (ArmsBehind(back)) FacingArms(back);
        FacingCoat(back);
        if (!ArmsBehind(back) && !pose.HandsOverHead) FacingArms(back);
        Marks.Body(p, look, back);
        Heads.Facing(p, look, back);
        Marks.Face(p, look, back);
        if (pose.HandsOverHead) FacingArms(back);
        // A tool in front covers the hands that the arms have already painted, so one hand is
        // painted again on top, at the grip.
        if (pose.Held is { Grip.InFront: true } held)
        {
            HandTools.Draw(p, held.Tool, held.Grip, pose.Make);
            Hand(held.Grip.X, held.Grip.Y);
        }
        p.Pop();
    }

    /// <summary>
    /// True only from behind, for a tool on the far side that isn't swung overhead; then the body
    /// hides the arms. With empty hands the pattern fails and the answer is false.
    /// </summary>
    private bool ArmsBehind(bool back) => back && pose.Held is { Grip: { InFront: false, Overhead: false } };

    private void FacingCoat(bool back)
    {
        // Moves both lower corners the same way while the shoulders stay: a Hem of 1 brings a
        // skirt's corners from 11.5 and -11.5 to 12.3 and -10.7.
        float sway = pose.Hem * .8f;
        var coat = look.Skirt
            ? Svg($"M-6 -27 Q0 -30 6 -27 L7 -18 Q11 -10 {11.5f + sway} -3.5 Q{sway} 0 {-11.5f + sway} -3.5 Q-11 -10 -7 -18Z")
            : Svg($"M-7 -27 Q0 -30 7 -27 L8 -17 L{9.5f + sway} -7.5 Q{sway} -4.5 {-9.5f + sway} -7.5 L-8 -17Z");
        p.Push(0, 0, 0, look.Girth);
        p.Part().Form(coat, look.Coat, 3, 3.4f);
        // Keeps apron, folds and belt inside the coat; it takes a pop of its own besides that of
        // the girth.
        p.Clip(coat);
        if (look.Apron is { } apron && !back)
        {
            p.Form("M-5 -19 L5 -19 L6.5 -5 Q0 -3 -6.5 -5Z", apron, 3.6f, 2);
            p.Touch(-1, 1, -1.5f, -14, -2, -6);
        }
        else if (!back)
        {
            p.Touch(-1, 1, .5f, -24, .5f, -5);
            p.Touch(-1, 1, -5, -12, -6, -6);
            p.Touch(-1, 1, 6, -12, 7, -6);
        }
        else p.Touch(-1, 1, .5f, -15, .5f, -5);
        if (!look.Skirt)
        {
            p.Line(Wood, 2, 2, -10, -17, 10, -17);
            if (!back) p.Dot(-1, -18, 2, 2, Gold, 4);
        }
        p.Pop();
        p.Pop();
    }

    private void FacingArms(bool back)
    {
        foreach (int side in bothSides)
        {
            // The arms swing against each other, and the other way round from behind. Facing us
            // with a Stride of 1 and girth 1, the left hand goes to (-8.5, -10.5) and the right to
            // (10, -14.5).
            float shoulder = side * 7.6f * look.Girth, swing = side * pose.Stride * (back ? 1 : -1);
            // A held tool comes before raised arms, and these before the swing. Both hands go to
            // the grip; overhead they part by 2.5 to either side.
            var (x, y) = pose.Held is { } held ? (held.Grip.X + (held.Grip.Overhead ? side * 2.5f : 0), held.Grip.Y)
                : pose.ArmsUp ? (side * 9.5f, -46 - pose.Bob)            // what they hold doesn't hop
                : (side * (10 - MathF.Max(swing, 0) * 1.5f) * look.Girth, -12.5f + swing * 2);
            Arm(shoulder, -24, x, y, side < 0 ? 0 : -1, elbow: pose.ArmsUp ? side * 4 : pose.HandsOverHead ? side * 7 : pose.Held == null ? 0 : side * 2);
        }
    }

    private void Side()
    {
        if (pose.Held is { Grip.InFront: false } behind) HandTools.Draw(p, behind.Tool, behind.Grip, pose.Make);
        // Far leg first and darker, then the near one.
        foreach (int near in bothSides) if (!pose.Legless) SideLeg(near, near < 0 ? -.8f : 0);

        p.Push(0, pose.Bob - 1 + pose.Kneel);
        SideArm(-1);
        SideCoat();
        Marks.SideBody(p, look);
        if (!pose.HandsOverHead) SideArm(1);
        p.Push(pose.Legless ? 1 : 0, 0);         // who walks leans forward
        Heads.Side(p, look);
        Marks.SideFace(p, look);
        p.Pop();
        if (pose.HandsOverHead) SideArm(1);
        if (pose.Held is { Grip.InFront: true } held)
        {
            HandTools.Draw(p, held.Tool, held.Grip, pose.Make);
            Hand(held.Grip.X, held.Grip.Y);
        }
        p.Pop();
    }

    private void SideLeg(int near, float shade)
    {
        // Near and far foot part evenly: a Stride of 1 puts them at 5.5 and -5.5. Only a foot
        // behind -2 is lifted, by 1.
        float x = near * pose.Stride * 5.5f, lift = x < -2 ? -1 : 0, knee = x * .4f + 1;       // the heel of the leg behind is leaving the ground
        // On the knees, both legs fold back alike. The lift was worked out before and still
        // follows the stride.
        if (pose.Kneel > 5) (x, knee) = (-5, 4);
        p.Part().Rod(look.Legs, 3 + shade, 2 + shade, 5, 0, -10 + pose.Kneel, knee, -7 + lift * .4f, x * .8f, -4 + lift);
        // Turns the shoe about its own middle: heel up behind, toe up ahead, flat in between.
        p.Push(x, -2.5f + lift, x < -2 ? 12 : x > 2 ? -8 : 0);
        p.Fill(Rect(-3, -2.5f, 8, 5, 2.3f), Wood, 2.8f + shade, 1);
        p.Pop();
    }

    private void SideArm(int near)
    {
        // The opposite sign to that of the leg, so the arm swings against the leg of the same
        // side.
        float x = -near * pose.Stride * 6, shade = near < 0 ? -1.4f : 0;
        if (pose.Held is { } held) Arm(near < 0 ? 2 : -.5f, -24, held.Grip.X, held.Grip.Y, shade, held.Grip.Overhead ? near * -4 : 1.5f);
        else if (pose.ArmsUp) Arm(near < 0 ? 3 : -.5f, -24, near < 0 ? 7 : -4, -46 - pose.Bob, shade, near * -3);
        else if (near > 0 || pose.Stride != 0) Arm(-.5f, -24, -.5f + x, -13 - MathF.Abs(x) * .3f, shade, x > 0 ? -1 : 0);
    }

    private void SideCoat()
    {
        float sway = -pose.Hem * .9f;
        var coat = look.Skirt
            ? Svg($"M-5 -27 Q0 -30 5 -27 L5 -18 Q8 -10 {8.5f + sway} -3.5 Q0 0 {-9.5f + sway} -3.5 Q-9 -10 -6 -18Z")
            : Svg($"M-5.5 -27 Q0 -30 5 -27 L6 -17 L{7 + sway} -7.5 Q0 -4.5 {-8 + sway} -7.5 L-6.5 -17Z");
        Coats.Side(p, look, coat);
    }

    private void Arm(float shoulderX, float shoulderY, float handX, float handY, float shade, float elbow)
    {
        // The elbow is the middle between shoulder and hand, pushed sideways by the caller and 2
        // down when something is held. No length is kept, so a far hand stretches the arm.
        float midX = (shoulderX + handX) / 2 + elbow, midY = (shoulderY + handY) / 2 + (pose.Held == null ? 0 : 2);
        float wristX = float.Lerp(midX, handX, .55f), wristY = float.Lerp(midY, handY, .55f);
        p.Part();
        // Before the sleeve, so that the cuff covers the edge of the hand.
        Hand(handX, handY, shade);
        p.Rod(look.Coat, 4 + shade, 3 + shade, 5, shoulderX, shoulderY, midX, midY, wristX, wristY);
    }

    private void Hand(float x, float y, float shade = 0) => p.Ball(x, y, 2.4f, 2.4f, look.Skin, 4 + shade * .5f, 2.5f + shade * .5f);
}
