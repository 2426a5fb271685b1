/*
 * Paints the crow and the goose from a few filled paths and dots, and puts both into the album as
 * functions that paint when they are called.
 */
using static Hollowmere.Studio.Paint.Palette;

namespace Hollowmere.Studio.Paint;

static class Animals
{
    public static void List(Album album)
    {
        album.Add("crow_idle_0", () => { var p = new Picture(22, 18, 11, 15); Crow(p); return p.Bake(); });
        album.Add("goose_idle_0", Goose);
    }

    /// <summary>
    /// Takes the picture from its caller and doesn't bake it, so the bird can be painted into any
    /// picture.
    /// </summary>
    public static void Crow(Picture p)
    {
        p.Fill("M-8 -1 L-4 -5 Q-2 -10 3 -10 Q7 -10 7 -7 L10 -6 L7 -5 Q5 0 -1 -1 Z", Slate, 1.6f, .6f);
        p.Dot(5, -8, 1, 1, Bone, 5);
        p.Dot(7, -6, 2, 1, Gold, 2);
        p.Touch(1, 1, -4, -4, 2, -6);
        p.Dot(0, -1, 1, 2, Wood, 1);
        p.Dot(2, -1, 1, 2, Wood, 1);
    }

    /// <summary>
    /// Legs and feet come first, so the body lies over them; wing, beak and eye follow on top.
    /// </summary>
    static Sprite Goose()
    {
        var p = new Picture(36, 36, 18, 32);
        p.Dot(-2, -4, 1, 4, Red, 3);
        p.Dot(3, -4, 1, 4, Red, 3);
        p.Dot(-2, -1, 3, 1, Red, 3);
        p.Dot(3, -1, 3, 1, Red, 3);
        p.Fill("M-13 -13 Q-7 -14 -2 -15 Q4 -15 5 -19 Q5 -26 9 -26 Q12 -26 12 -22 Q10 -19 10 -14 Q10 -4 1 -4 Q-8 -4 -13 -13Z", Bone, 5.2f, 4);
        p.Part().Fill("M-10 -12 Q-2 -15 4 -11 Q2 -6 -3 -7 Q-7 -8 -10 -12Z", Bone, 4.8f, 3.6f);
        p.Part().Fill("M11.5 -24 L16 -22 L11 -21Z", Red, 4, 3);
        p.Dot(9, -24, 1, 2, Wood, 0);
        return p.Bake();
    }
}
