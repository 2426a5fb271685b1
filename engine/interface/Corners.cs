/*
 * Holds a quad's four corners in screen pixels, with a texture point and a colour for each. The
 * painter makes one from a widget's quad, asks LieIn whether the clip touches it, and either draws
 * it whole or takes upright pieces of it through Part, whose corners are faded by the clip's
 * softness.
 */
using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>A quad on its way to the screen.</summary>
internal readonly struct Corners
{
    private readonly Vector2 a, b, c, d, uvA, uvB, uvC, uvD;
    private readonly Color colorA, colorB, colorC, colorD;

    public Corners(in Quad quad, in Matrix3x2 place, Color color)
    {
        (a, b, c, d) = (Vector2.Transform(quad.A, place), Vector2.Transform(quad.B, place), Vector2.Transform(quad.C, place), Vector2.Transform(quad.D, place));
        (uvA, uvB, uvC, uvD) = (quad.UvA, quad.UvB, quad.UvC, quad.UvD);
        colorA = colorB = colorC = colorD = color;
    }

    /// <summary>
    /// The corners run from lower left over upper left and upper right to lower right. They are set
    /// first, since the texture points and fades are worked out from them. All four fades start
    /// from colorA, so the whole must be of one colour.
    /// </summary>
    private Corners(in Corners whole, in Rect part, in Clip clip)
    {
        (a, b, c, d) = (part.Min, new(part.X, part.Top), part.Max, new(part.Right, part.Y));
        (uvA, uvB, uvC, uvD) = (whole.UvAt(a), whole.UvAt(b), whole.UvAt(c), whole.UvAt(d));
        (colorA, colorB, colorC, colorD) = (Fade(whole.colorA, a, clip), Fade(whole.colorA, b, clip), Fade(whole.colorA, c, clip), Fade(whole.colorA, d, clip));
    }

    public Rect Bounds => Rect.Between(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));

    public bool LieIn(in Rect area)
    {
        var bounds = Bounds;
        return bounds.X >= area.X && bounds.Y >= area.Y && bounds.Right <= area.Right && bounds.Top <= area.Top;
    }

    public Corners Part(in Rect part, in Clip clip) => new(this, part, clip);

    public void Draw(SpriteBatch batch, Texture texture) => batch.DrawQuad(texture,
        new(a, uvA, colorA.Packed, default), new(b, uvB, colorB.Packed, default), new(c, uvC, colorC.Packed, default), new(d, uvD, colorD.Packed, default));

    /// <summary>For an upright quad: the texture's point at a place within it.</summary>
    private Vector2 UvAt(Vector2 place)
    {
        // The share of the way from a to d, and from a to b: between 10 and 30, a place at 15
        // gives 0.25. The quad needs some width and height, or this divides by zero.
        float x = (place.X - a.X) / (d.X - a.X), y = (place.Y - a.Y) / (b.Y - a.Y);
        return uvA + (uvD - uvA) * x + (uvB - uvA) * y;
    }

    private static Color Fade(Color color, Vector2 at, in Clip clip)
    {
        // The distance to the nearer edge over the softness: 4 pixels inside with a softness of 10
        // gives 0.4. Without softness nothing fades, and the division is avoided.
        float x = clip.Softness.X <= 0 ? 1 : MathF.Min(at.X - clip.Area.X, clip.Area.Right - at.X) / clip.Softness.X;
        float y = clip.Softness.Y <= 0 ? 1 : MathF.Min(at.Y - clip.Area.Y, clip.Area.Top - at.Y) / clip.Softness.Y;
        return color with { A = color.A * Math.Clamp(x, 0, 1) * Math.Clamp(y, 0, 1) };
    }
}
