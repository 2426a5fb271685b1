/*
 * Turns a Look and a Moment into one finished sprite. Paint sets up the picture, chooses Facing or
 * Side and bakes the result; both views lay things down from back to front, so the order of calls
 * decides what covers what. Heights run upwards as negative y from the ground at 0, with the neck
 * at about -28. Sunk lowers the upper body for a posture, while legs and laps are painted outside
 * that shift and stay on the ground. Pushes and pops work on one stack in the picture, so they
 * must balance in each method but Paint.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Paints anybody in any moment of a gesture: facing us, from behind, or from the right; the left is the right mirrored.</summary>
public sealed class Actor(Picture p, Look look, Moment moment)
{
    private const float UpperArm = 6.4f, Forearm = 6.6f;
    /// <summary>
    /// The order matters in the side views: -1 is the far limb and must be painted first, so that
    /// the near one covers it. Facing us, -1 is the left of the picture.
    /// </summary>
    private static readonly int[] bothSides = [-1, 1];

    public static Sprite Paint(Look look, Direction direction, Moment moment)
    {
        var p = new Picture(96, 92, 48, 72);
        // Stays in force until the picture is baked, so everything below is measured for a person
        // of size 1.
        p.Push(0, 0, 0, look.Size, look.Size);
        var actor = new Actor(p, look, moment);
        // Who lies is painted from the front whatever the direction; only Left still mirrors the
        // finished sprite.
        if (moment.Posture == Posture.Lying)
        {
            // turned and mirrored, so that the light still comes from the upper left
            p.Push(0, -6, -90, -1, .92f);
            // Brings the middle of the body, some 22 above the feet, onto the point about which
            // the line above turns it.
            p.Push(0, 22);
            actor.Facing(back: false);
        }
        else if (direction is Direction.Down or Direction.Up) actor.Facing(back: direction == Direction.Up);
        else actor.Side();
        var sprite = p.Bake();
        return direction == Direction.Left ? sprite.Mirrored() : sprite;
    }

    /// <summary>
    /// The two hats form one pattern, so HatOff is needed for either. Other headgear stays on the
    /// head even when the moment asks for the hat to be off.
    /// </summary>
    private bool HoldsHat => moment.HatOff && look.Hat is Hat.Felt or Hat.Straw;
    /// <summary>
    /// For the head painters alone: the hat must vanish from the head while HatInHands still needs
    /// the real look to paint it.
    /// </summary>
    private Look Bare => HoldsHat ? look with { Hat = Hat.None } : look;
    /// <summary>
    /// How far the upper body moves down. Seated gives 5 - 1 = 4, and a breath of 1 makes it 5;
    /// standing gives -1, a little above the drawn height.
    /// </summary>
    private float Sunk => moment.Posture switch { Posture.Seated => 5, Posture.Kneeling => 8, _ => 0 } - 1 + moment.Breath;

    public void Facing(bool back)
    {
        // Legs come first and outside the Sunk shift, so the coat covers their tops and breathing
        // doesn't move the feet.
        if (moment.Posture is Posture.Standing or Posture.Lying)
            foreach (int side in bothSides)
            {
                p.Part().Rod(look.Legs, 3, 2, 5, side * 3.7f, -9, side * 3.9f, -4);
                Shoe(side * 4 - 3.5f, -5);
            }
        // From behind, the seated lap is farther away than the back, so it must be painted before
        // the coat; from the front it follows after the coat.
        if (moment.Posture == Posture.Seated && back) Lap(back);
        p.Push(0, Sunk);
        if (back) FacingArms(raised: false);
        if (moment.Held is { } behind && back) Things.Draw(p, behind.Thing, behind.At, behind.Turn);
        FacingCoat(back);
        Marks.Body(p, look, back);
        // Ends the shift so that the lap is placed from the ground; the same shift is pushed again
        // for hands and head.
        p.Pop();
        if (!back) Lap(back);
        p.Push(0, Sunk);
        if (!back) { HeldBehindHands(); HatInHands(0, -14.5f, 180); FacingArms(raised: false); }
        // Together with the next push this turns the head about the neck at -28 instead of about
        // the feet. Nod lowers it; with no nod and no tilt the two cancel out.
        p.Push(0, -28 + moment.Nod, moment.Tilt);
        p.Push(0, 28);
        // A glance aside puts the profile on a body that faces us. The head gets Bare, so a hat
        // held in the hands isn't painted twice.
        if (moment.Aside) Heads.Side(p, Bare);
        else Heads.Facing(p, Bare, back);
        if (moment.Aside) Marks.SideFace(p, look);
        else Marks.Face(p, look, back);
        // Must follow the face, because the lids are painted over the open eyes. The two places
        // are the left edges of the eyes.
        if (moment.Asleep && !back) foreach (int x in (int[])[-4, 2]) Lid(x);
        p.Pop();
        p.Pop();
        // Raised hands wait until the head is done and its tilt is popped, so they pass in front
        // of the face and don't turn with it.
        FacingArms(raised: true);
        p.Pop();
    }

    private void Lid(int x)
    {
        // Skin hides the eye, then a dark line one high, just below, shows it closed.
        p.Dot(x, -35, 2, 2, look.Skin, 4);
        p.Dot(x, -33, 2, 1, Wood, 1);
    }

    /// <summary>
    /// The point is the upper left corner, so callers take off half the width of 7, as in side * 4
    /// - 3.5, and use -5 to set the sole on the ground.
    /// </summary>
    private void Shoe(float x, float y) => p.Fill(Rect(x, y, 7, 5, 2.4f), look.Boots, 2.6f, .8f);

    /// <summary>What is held lies in front of the body and behind the hands; a tool in front of both.</summary>
    private void HeldBehindHands()
    {
        if (moment.Held is { } held) Things.Draw(p, held.Thing, held.At, held.Turn);
    }

    private void HatInHands(float x, float y, float turn)
    {
        if (!HoldsHat) return;
        p.Push(x, y, turn, .9f, .9f);
        // Hats are drawn for a head, with the brim near -38. Moving them down by 38 puts the brim
        // at the hands, and the push before it can turn the hat about that point: 180 lets the
        // crown hang down.
        p.Push(0, 38);
        Hats.Facing(p, look, back: false);
        p.Pop();
        p.Pop();
    }

    private void FacingCoat(bool back)
    {
        // Sitting and kneeling shorten the coat, since Lap paints what lies below.
        float hem = moment.Posture switch { Posture.Seated => -12, Posture.Kneeling => -9.5f, _ => look.Skirt ? -3.5f : -7.5f };
        // Width at the hem follows from its height: a standing skirt at -3.5 gets 11.5, a standing
        // coat at -7.5 gets 9.5, and the shortened ones at -9.5 and -12 get 8.8.
        float wide = look.Skirt && hem > -5 ? 11.5f : hem > -9 ? 9.5f : 8.8f;
        var coat = look.Skirt
            ? Svg($"M-6 {-27 - moment.Shrug} Q0 -30 6 {-27 - moment.Shrug} L7 -18 Q{wide - .5f} -12 {wide} {hem} Q0 {hem + 3} {-wide} {hem} Q{.5f - wide} -12 -7 -18Z")
            : Svg($"M-7 {-27 - moment.Shrug} Q0 -30 7 {-27 - moment.Shrug} L8 -17 L{wide} {hem} Q0 {hem + 3} {-wide} {hem} L-8 -17Z");
        // Widens the coat and all that is on it. The clip below adds a level of its own, hence two
        // pops at the end.
        p.Push(0, 0, 0, look.Girth);
        p.Part().Form(coat, look.Coat, 3, 3.4f);
        p.Clip(coat);
        if (look.Apron is { } apron && !back)
        {
            p.Form("M-5 -20 L5 -20 L6.5 -5 Q0 -3 -6.5 -5Z", apron, 3.6f, 2);
            p.Touch(-1, 1, -1.5f, -14, -2, -6);
        }
        else
        {
            p.Touch(-1, 1, .5f, -24, .5f, -5);
            if (!look.Skirt) { p.Touch(-1, 1, -5, -12, -6, -6); p.Touch(-1, 1, 6, -12, 7, -6); }
        }
        if (!look.Skirt)
        {
            // Drawn wider than the waist on purpose; the clip cuts the belt off at the edge of the
            // coat.
            p.Line(Wood, 2, 2, -10, -17, 10, -17);
            if (!back) p.Dot(-1, -18, 2, 2, Gold, 4);
        }
        p.Pop();
        p.Pop();
    }

    /// <summary>Knees come towards us, so they are the lightest place; the shins below lie in their shadow.</summary>
    private void Lap(bool back)
    {
        // No widening is pushed here, so girth is multiplied into the wide shapes by hand.
        float girth = look.Girth;
        if (moment.Posture == Posture.Seated)
        {
            if (look.Skirt)
            {
                // The shoes go first, so that the skirt hides their upper edge.
                foreach (int side in bothSides) Shoe(side * 4.2f - 3.5f, -4.6f);
                var skirt = Svg($"M{-7 * girth} -13 Q{-11 * girth} -12 {-10.5f * girth} -8 L{-9.4f * girth} -3 Q0 -1 {9.4f * girth} -3 L{10.5f * girth} -8 Q{11 * girth} -12 {7 * girth} -13Z");
                p.Part().Form(skirt, look.Coat, 3.4f, 2.4f);
                p.Clip(skirt);
                if (look.Apron is { } apron) p.Form("M-6 -14 L6 -14 L6.6 -4.5 Q0 -3 -6.6 -4.5Z", apron, 3.8f, 1.6f);
                // Darkens everything from just below the knees down, within the clip of the skirt.
                p.Touch(Rect(-14, -7.5f, 28, 8), -.9f);
                p.Touch(-.8f, 1, 0, -8, 0, -2);
                p.Pop();
                return;
            }
            foreach (int side in bothSides)
            {
                p.Part().Rod(look.Legs, 2.4f, 1.4f, 5, side * 4.6f, -8, side * 4.6f, -4);
                Shoe(side * 4.6f - 3.5f, -5);
                // The thigh comes after shin and shoe, since it points at us and hides the top of
                // the shin. Only its distance from the middle grows with girth, not its width of
                // 8.
                p.Part().Form(Rect(side * 4.6f * girth - 4, -13, 8, 6.6f, 3), look.Legs, 3.4f, 1.6f);
            }
        }
        else if (moment.Posture == Posture.Kneeling)
        {
            if (look.Skirt) p.Part().Form($"M-8 -6 Q{-13 * girth} -4 {-13 * girth} -.6 Q0 2 {13 * girth} -.6 Q{13 * girth} -4 8 -6Z", look.Coat, 3, 2);
            else if (!back) foreach (int side in bothSides) p.Part().Form(Rect(side * 5 - 4.4f, -6, 8.6f, 6.4f, 3), look.Legs, 3.2f, 1.6f);
            else foreach (int side in bothSides) { p.Part(); Shoe(side * 4.6f - 3.5f, -4); }
        }
    }

    private void FacingArms(bool raised)
    {
        foreach (int side in bothSides)
        {
            var hand = side < 0 ? moment.One : moment.Two;
            // Called twice, once for each value of raised, so that each hand is painted in just
            // one of the passes. A hand at -41 belongs to the raised pass, one at -13.5 to the
            // other.
            if (hand.Y < -28 != raised) continue;
            // Hands farther out than 7 move along with a wider body: at girth 1.2 a hand at 10
            // goes to 10 * 1.14 = 11.4. Those nearer the middle stay, because they meet or hold
            // something there.
            Arm(side * 7.6f * look.Girth, -24 - moment.Shrug, MathF.Abs(hand.X) > 7 ? hand.X * (1 + (look.Girth - 1) * .7f) : hand.X, hand.Y, side < 0 ? 0 : -.6f, side, side > 0);
        }
    }

    public void Side()
    {
        float sitting = moment.Posture == Posture.Seated ? -4 : moment.Posture == Posture.Kneeling ? -1 : 0;
        if (moment.Posture == Posture.Standing) foreach (int near in bothSides) SideLeg(near * 1.6f, near < 0 ? -.8f : 0);
        else if (moment.Posture == Posture.Kneeling)
        {
            p.Part().Rod(look.Legs, 2.6f, 1.6f, 5, 1, -3, -8, -2.6f);
            p.Push(-10, -3, 80); p.Part().Fill(Rect(-2.5f, -2, 7, 4.6f, 2), look.Boots, 2.6f, 1); p.Pop();
        }
        // The far arm goes beneath the coat, so it is painted before it. The shift ends before the
        // lap, as in Facing.
        p.Push(sitting, Sunk);
        SideArm(moment.One, 2, -1.4f);
        SideCoat();
        Marks.SideBody(p, look);
        p.Pop();
        if (moment.Posture == Posture.Seated) SideLap();
        if (moment.Posture == Posture.Kneeling && look.Skirt) p.Part().Form("M-6 -7 Q-13 -4 -13 -.4 L8 -.4 Q9 -5 5 -8Z", look.Coat, 3, 2);
        p.Push(sitting, Sunk);
        p.Push(0, -28 + moment.Nod, moment.Tilt);
        p.Push(0, 28);
        if (moment.Aside) Heads.Facing(p, Bare, back: false);
        else Heads.Side(p, Bare);
        if (moment.Aside) Marks.Face(p, look, back: false);
        else Marks.SideFace(p, look);
        // In profile one eye is seen, so one lid is enough.
        if (moment.Asleep) Lid(4);
        p.Pop();
        p.Pop();
        HeldBehindHands();
        HatInHands(5.5f, -15, 80);
        // The near arm comes last, over coat, head and whatever is held.
        SideArm(moment.Two, -.5f, 0);
        p.Pop();
    }

    /// <summary>
    /// Both legs start from the same hip at x = 0; only the foot moves by x. A negative shade
    /// darkens the far leg.
    /// </summary>
    private void SideLeg(float x, float shade)
    {
        p.Part().Rod(look.Legs, 3 + shade, 2 + shade, 5, 0, -10, x, -4);
        p.Fill(Rect(x - 3, -5, 8, 5, 2.3f), look.Boots, 2.8f + shade, 1);
    }

    private void SideLap()
    {
        if (look.Skirt)
        {
            p.Part().Fill(Rect(3, -5, 8, 5, 2.3f), look.Boots, 2.6f, 1);
            var skirt = Svg("M-10 -14 L4 -14.5 Q10.5 -14 10.5 -9 L10 -3 Q6 -1.5 2 -3 L1 -7 L-10 -6Z");
            p.Part().Form(skirt, look.Coat, 3.2f, 2.2f);
            if (look.Apron is { } apron) { p.Clip(skirt); p.Form("M0 -16 L12 -16 L12 -4 L5 -4 L4 -11 L0 -11Z", apron, 3.6f, 1.2f); p.Pop(); }
            return;
        }
        foreach (int near in bothSides)
        {
            // The far leg is darker and 1.6 further forward, so that a strip of it shows past the
            // near one.
            float shade = near < 0 ? -.9f : 0, x = near < 0 ? 1.6f : 0;
            p.Part().Rod(look.Legs, 3 + shade, 2 + shade, 5, 6 + x, -10, 6 + x, -4);
            p.Fill(Rect(3.4f + x, -5, 8, 5, 2.3f), look.Boots, 2.8f + shade, 1);
            // The thigh runs from hip to knee and covers the top of the shin, so it must follow
            // it.
            p.Part().Rod(look.Legs, 3.6f + shade, 2.2f + shade, 6.4f, -4, -10.4f, 5.6f + x, -10.8f);
        }
    }

    /// <summary>
    /// A shade of exactly 0 marks the near arm, which is the one that writes. Giving the near arm
    /// any other shade would take its quill away.
    /// </summary>
    private void SideArm(Spot hand, float shoulder, float shade) => Arm(shoulder, -24 - moment.Shrug, hand.X, hand.Y, shade, -1, shade == 0);

    private void SideCoat()
    {
        float hem = moment.Posture switch { Posture.Seated => -12, Posture.Kneeling => -9, _ => look.Skirt ? -3.5f : -7.5f };
        float front = look.Skirt && hem > -5 ? 8.5f : 7, behind = look.Skirt && hem > -5 ? 9.5f : 8;
        var coat = Svg($"M-5.5 {-27 - moment.Shrug} Q0 -30 5 {-27 - moment.Shrug} L6 -17 L{front} {hem} Q0 {hem + 3} {-behind} {hem} L-6.5 -17Z");
        Coats.Side(p, look, coat);
    }

    /// <summary>The elbow lies where an arm of that length must bend: outwards, and rather down than up.</summary>
    private void Arm(float x, float y, float handX, float handY, float shade, int outwards, bool writes)
    {
        // The floor of .1 keeps the divisions below defined when hand and shoulder fall together.
        float dx = handX - x, dy = handY - y, far = MathF.Max(MathF.Sqrt(dx * dx + dy * dy), .1f);
        // Takes the arm as two equal halves: half the distance is one leg of a right triangle,
        // bend the other. At a distance of 12 it is the root of 42.24 - 36, about 2.5; beyond 13
        // it is 0 and the arm is drawn straight, however far the hand.
        float bend = MathF.Sqrt(MathF.Max(UpperArm * Forearm - far * far / 4, 0)), nx = -dy / far, ny = dx / far;
        // Of the two sides on which the elbow could lie, takes the outer or lower one. From
        // shoulder (7.6, -24) to hand (10, -12.5) the direction flips, and the elbow comes to
        // about (11.5, -18.8).
        if (nx * outwards * .8f + ny < 0) (nx, ny) = (-nx, -ny);
        float elbowX = x + dx / 2 + nx * bend, elbowY = y + dy / 2 + ny * bend;
        // The sleeve stops short of the hand, leaving room for the ball of skin.
        float cuffX = float.Lerp(elbowX, handX, .62f), cuffY = float.Lerp(elbowY, handY, .62f);
        p.Part().Rod(look.Coat, 4 + shade, 3 + shade, 5, x, y, elbowX, elbowY, cuffX, cuffY);
        // Only the arm that doesn't write is darned, so one elbow has the patch.
        if (look.Darn is { } darn && !writes) p.Ball(elbowX, elbowY, 2, 2, darn, 4, 3);
        p.Ball(handX, handY, 2.4f, 2.4f, look.Skin, 4 + shade * .5f, 2.5f + shade * .5f);
        // Whatever follows is painted for the quill alone.
        if (!moment.Quill || !writes) return;
        p.Part().Line(Bone, 4.8f, 1.8f, handX + 1, handY - 1, handX + 4, handY - 8);
        p.Line(Bone, 3.4f, 1, handX, handY + 1, handX + 1, handY - 1);
    }
}
