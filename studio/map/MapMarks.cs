/*
 * Draws the marks of a map onto a canvas that the caller has already set to tiles with y up, as
 * MapPicture.Save does. The darkening comes first, so that colliders, points and their names lie
 * on top of it. Outlines come from the place's own tree, whereas WalkableGround also counts the
 * colliders of the objects' templates, so ground can be dark where no red is drawn.
 */
using Hollowmere.Engine;
using Hollowmere.Studio.Paint;
using SkiaSharp;

namespace Hollowmere.Studio.Map;

/// <summary>Colliders and marked points, drawn over a map.</summary>
internal static class MapMarks
{
    private static readonly SKColor Blocks = new(255, 40, 40, 130), Trigger = new(60, 120, 255, 40), Point = new(255, 255, 60);

    /// <summary>
    /// If this lies outside the area shown or on a blocked cell, the flood reaches nothing and the
    /// whole map is darkened.
    /// </summary>
    private static readonly System.Numerics.Vector2 Start = new(19.1f, 11.6f);

    public static void Draw(SKCanvas pen, Node place, Rect shown)
    {
        Tint(pen, new WalkableGround(place, shown, Start));
        foreach (var collider in place.GetAllBelow<Collider>(inactiveToo: true))
        {
            using var paint = new SKPaint { Color = collider.IsTrigger ? Trigger : Blocks };
            if (collider is PolygonCollider polygon) DrawOutline(pen, polygon, paint);
            else pen.DrawRect(new(collider.Bounds.X, collider.Bounds.Y, collider.Bounds.Right, collider.Bounds.Top), paint);
        }
        foreach (var point in place.GetAllBelow<GDPoint>(inactiveToo: true))
        {
            using var paint = new SKPaint { Color = Point };
            var at = point.Node.Position;
            pen.DrawRect(at.X - 0.15f, at.Y - 0.15f, 0.3f, 0.3f, paint);
            Write(pen, point.gd_tag, at.X + 0.2f, at.Y, Point);
        }
    }

    /// <summary>Darkens where nobody gets to.</summary>
    private static void Tint(SKCanvas pen, WalkableGround ground)
    {
        using var paint = new SKPaint { Color = new(40, 0, 60, 120) };
        // Asks once for each square of 0.2 tiles, at its middle, though the flood works in cells
        // of 0.1.
        for (float y = ground.Area.Y; y < ground.Area.Top; y += 0.2f)
            for (float x = ground.Area.X; x < ground.Area.Right; x += 0.2f)
                if (!ground.Reaches(new(x + 0.1f, y + 0.1f))) pen.DrawRect(x, y, 0.2f, 0.2f, paint);
    }

    private static void DrawOutline(SKCanvas pen, PolygonCollider polygon, SKPaint paint)
    {
        using var path = new SKPath();
        // The offset is added before ToWorld, so that it goes through the node's transform as the
        // points do.
        path.AddPoly([.. polygon.Points.Select(p => polygon.Node.ToWorld(p + polygon.Offset)).Select(p => new SKPoint(p.X, p.Y))]);
        pen.DrawPath(path, paint);
    }

    internal static void Write(SKCanvas pen, string text, float x, float y, SKColor colour)
    {
        var letters = new Paint.Sprite(SmallFont.Regular.Width(text) + 2, 12).Write(SmallFont.Regular, text, 0, 0, 0xffffff80);
        using var paint = new SKPaint { Color = colour };
        // The sprite serves only as a mask. Its rows run down while y runs up, hence the minus; 12
        // rows of 0.06 tiles reach from y + 0.36 to y - 0.36, which centres the text on y.
        for (int j = 0; j < letters.Height; j++)
            for (int i = 0; i < letters.Width; i++)
                if (letters[i, j] != 0) pen.DrawRect(x + i * 0.06f, y + 0.3f - j * 0.06f, 0.06f, 0.06f, paint);
    }
}
