/*
 * Paints a person's head and shoulders by enlarging the ordinary figure and pushing it down until
 * the rest falls below the frame. Near then adds fine lines over the face.
 */
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Head and shoulders, twice as large, with the lines that only show near by.</summary>
internal static class Portrait
{
    public static Sprite Paint(Look who)
    {
        // For tib, .76 gives 2.32, which times .76 is 1.76 against a grown person's 2.
        float size = 2 / who.Size * MathF.Min(1, .5f + who.Size / 2);         // children are a little smaller
        var p = new Picture(56, 62, 28, 62);
        p.Push(0, 0, 0, size, size);
        // Wild hair and pointed hats stand taller, so they are pushed down further to stay in the
        // frame.
        p.Push(0, 19 + (who.Cut == Hair.Wild && who.Hat == Hat.None ? 3 : who.Hat == Hat.Pointed ? 5 : 0));
        // At y -12 both hands end up below the lower edge.
        new Actor(p, who, new(new(-10, -12), new(10, -12))).Facing(back: false);
        p.Push(0, -1);
        Near(p, who);
        p.Pop();
        p.Pop();
        p.Pop();
        return p.Bake();
    }

    public static Sprite Dolly()
    {
        var p = new Picture(56, 62, 28, 62, 5);
        p.Push(0, 0, 0, 1.6f, 1.6f);
        p.Push(0, 17);
        Taverns.Dolly(p);
        // The pushes can stay open, as the picture is not used after this.
        return p.Bake();
    }

    private static void Near(Picture p, Look who)
    {
        if (who.Mood == Mood.Hollow) return;
        p.Touch(-.9f, .5f, -.6f, -31.2f, .8f, -31);                      // under the nose
        if (who.Has(Mark.Wrinkles))
        {
            foreach (int side in (int[])[-1, 1])
            {
                p.Touch(-1, .5f, side * 5.9f, -34.2f, side * 7, -35.2f);
                p.Touch(-1, .5f, side * 5.9f, -33.2f, side * 7, -33);
                p.Touch(-.9f, .5f, side * 2.6f, -31.6f, side * 3.4f, -29.6f);
            }
        }
        if (who.Mood != Mood.Stern && who.Hat is not (Hat.Helmet or Hat.Kerchief))
            foreach (int side in (int[])[-1, 1]) p.Touch(-1.6f, .6f, side * 2, -36.6f, side * 4.4f, -36.9f);
        // A shine on the bare crown, which a hat would hide.
        if (who.Cut == Hair.Bald && who.Hat == Hat.None) p.Touch(Oval(-3, -40, 2.2f, 1), 1);
    }
}
