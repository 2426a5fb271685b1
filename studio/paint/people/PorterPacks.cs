/*
 * Adds twelve pictures of packs to an Album: three loads, each seen from four sides. List names
 * them and hands each load to Seen, which turns it into a size and lets one of the three painters
 * draw it; the left view is the right one mirrored.
 */
using static Hollowmere.Studio.Paint.Palette;

namespace Hollowmere.Studio.Paint;

/// <summary>Packs for labourers' backs: empty, half full and full. The number before the name is the one that a skin asks for.</summary>
public static class PorterPacks
{
    public static void List(Album album)
    {
        for (int i = 0; i < 3; i++)
        {
            // The lambdas would all share the loop's own variable and see its last value, 3, so
            // each turn keeps a copy.
            int load = i;
            album.Add($"{load + 1:000}_bkp_up", () => Seen(load, FromBehind));
            album.Add($"{load + 1:000}_bkp_down", () => Seen(load, FromBefore));
            album.Add($"{load + 1:000}_bkp_right", () => Seen(load, FromTheSide));
            album.Add($"{load + 1:000}_bkp_left", () => Seen(load, FromTheSide).Mirrored());
        }
    }

    private static Sprite Seen(int load, Action<Picture, float> paint)
    {
        var p = new Picture(92, 92, 46, 76);
        // The sizes are 4, 7.2 and 10.4, so the painters' test for more than 5 leaves the blanket
        // off the empty pack only.
        paint(p, 4 + load * 3.2f);
        return p.Bake();
    }

    private static void FromBehind(Picture p, float size)
    {
        p.Part().Form(Shapes.Rect(-7, -28 - size * .5f, 14, 11 + size, 4), Earth, 3.4f, 3);
        p.Line(Wood, 2, 1.6f, -7, -20, 7, -20);
        p.Touch(-1, 1.2f, 0, -26 - size * .4f, 0, -19);
        if (size > 5) p.Part().Rod(Wood, 4, 3, 4, -9, -29 - size * .5f, 9, -29 - size * .5f);      // a rolled blanket on top
    }

    private static void FromBefore(Picture p, float size)
    {
        p.Part().Form(Shapes.Rect(-9 - size * .2f, -28 - size * .6f, 18 + size * .4f, 12 + size, 5), Earth, 2.4f, 1);
        if (size > 5) p.Part().Rod(Wood, 4, 3, 4, -9, -30 - size * .5f, 9, -30 - size * .5f);
    }

    private static void FromTheSide(Picture p, float size)
    {
        p.Part().Form(Shapes.Rect(-7 - size, -27 - size * .4f, 4 + size, 10 + size, 3.4f), Earth, 3.2f, 3);
        p.Line(Wood, 2, 1.4f, -7 - size, -19, -4, -19);
        if (size > 5) p.Part().Ball(-6 - size * .5f, -29 - size * .5f, 3, 3, Wood, 4, 2);
    }
}
