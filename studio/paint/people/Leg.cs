using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>
/// One leg of somebody who walks, standing on its sole. The game sets it down where the foot belongs and draws the body over
/// it, so the shin reaches up to where a coat hides it.
/// </summary>
public static class Leg
{
    /// <summary>Five while the foot is on the ground, from the heel that touches it first to the toes that leave it last, and three in the air.</summary>
    public const int Moments = 8;

    /// <summary>How far the foot is ahead of the hips, how far the toes point down, and how high the heel is.</summary>
    private static readonly (float Ahead, float Toes, float Heel)[] moments =
        [(7, -14, 0), (4, 0, 0), (0, 0, 0), (-4, 0, 0), (-7, 16, 1), (-6, 38, 2), (0, 20, 1), (6, -8, 0)];

    public static Sprite Paint(Look look, Direction direction, int moment)
    {
        var p = new Picture(48, 48, 24, 36);
        p.Push(0, 0, 0, look.Size, look.Size);
        var (ahead, toes, heel) = moments[moment];
        if (direction is Direction.Down or Direction.Up) Facing(p, look, heel);
        else Side(p, look, ahead, toes, heel);
        var sprite = p.Bake();
        return direction == Direction.Left ? sprite.Mirrored() : sprite;
    }

    private static void Facing(Picture p, Look look, float heel)
    {
        p.Rod(look.Legs, 3, 2, 5, 0, -17, 0, -4);
        p.Part().Fill(Rect(-3.5f, -5 - heel * .5f, 7, 5, 2.4f), Wood, 2.6f, .8f);
    }

    private static void Side(Picture p, Look look, float ahead, float toes, float heel)
    {
        p.Rod(look.Legs, 3, 2, 5, -ahead * .85f, -13, -ahead * .25f + 1, -7, 0, -4 - heel);
        p.Push(-1, -2.5f - heel, toes);
        p.Part().Fill(Rect(-2.5f, -2.5f, 8, 5, 2.3f), Wood, 2.8f, 1);
        p.Pop();
    }
}
