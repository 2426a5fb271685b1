/*
 * Walks the visible widgets from back to front and sends their quads to the sprite batch. Each
 * widget's place goes through its root's projection into pixels, and its alpha and clip come from
 * InterfaceTree. A quad is then drawn whole, cut hard by the batch, or split into pieces that fade
 * towards the panel's edges.
 */
using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>Draws the interface over everything else, in screen pixels.</summary>
public static class InterfacePainter
{
    public static void Draw(SpriteBatch batch)
    {
        // Has to come before the loop, which reads the alphas and clips that this works out.
        InterfaceTree.Measure();
        batch.Begin(Matrix3x2.CreateScale(2f / Screen.Width, 2f / Screen.Height) * Matrix3x2.CreateTranslation(-1, -1));
        int layer = -1;
        var projection = Matrix3x2.Identity;
        foreach (var item in InterfaceTree.Drawn)
        {
            float alpha = InterfaceTree.AlphaAt(item.Place);
            if (alpha < 1 / 255f) continue;
            ref readonly var at = ref InterfaceTree.LayerAt(item.Layer);
            // Items are sorted by layer, so the projection, which inverts a matrix, is worked out
            // only when the layer changes.
            if (layer != item.Layer) (layer, projection) = (item.Layer, at.Root.Projection);
            Draw(batch, item.Thing, item.Thing.Node.World * projection, alpha, at.Clip);
        }
        batch.End();
    }

    private static void Draw(SpriteBatch batch, Widget widget, Matrix3x2 place, float alpha, in Clip clip)
    {
        bool straight = place.M12 == 0 && place.M21 == 0;
        if (straight) (place.M31, place.M32) = (MathF.Round(place.M31), MathF.Round(place.M32));
        // The margin of 32 pixels is for shapes that reach beyond their widget's area, such as a
        // label's shadow.
        if (clip.Cuts && !widget.Area.Transform(place).Grow(32).Overlaps(clip.Area)) return;
        foreach (ref readonly var quad in widget.Shapes)
        {
            var color = quad.Color * new Color(1, 1, 1, alpha);
            var corners = new Corners(quad, place, color);
            // Inside the clip and clear of its fading edges, a quad needs no cutting. The larger
            // softness counts on both axes: (8, 4) shrinks the area by 8. Turned quads can't be
            // split into upright pieces, so they are cut hard even by a soft clip.
            if (!clip.Cuts || corners.LieIn(clip.Area.Grow(-MathF.Max(clip.Softness.X, clip.Softness.Y)))) corners.Draw(batch, quad.Texture);
            else if (clip.Softness == default || !straight) DrawCut(batch, quad.Texture, corners, clip.Area);
            else DrawSoft(batch, quad.Texture, corners, clip);
        }
    }

    private static void DrawCut(SpriteBatch batch, Texture texture, in Corners corners, in Rect clip)
    {
        batch.PushClip(clip);
        corners.Draw(batch, texture);
        batch.PopClip();
    }

    /// <summary>Cuts the quad along the lines where the fading begins and gives each corner its alpha.</summary>
    private static void DrawSoft(SpriteBatch batch, Texture texture, in Corners corners, in Clip clip)
    {
        var (area, soft) = (clip.Area, clip.Softness);
        // An area from 0 to 100 with a softness of 10 is cut at 0, 10, 90 and 100. The fade bends
        // at these lines, so blending between corners is only right within one piece. A softness
        // of 0 leaves the outer pieces empty, and they are skipped.
        Span<float> xs = [area.X, area.X + soft.X, area.Right - soft.X, area.Right], ys = [area.Y, area.Y + soft.Y, area.Top - soft.Y, area.Top];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                var part = Rect.Between(new(xs[column], ys[row]), new(xs[column + 1], ys[row + 1])).Intersect(corners.Bounds);
                if (part.Width > 0 && part.Height > 0) corners.Part(part, clip).Draw(batch, texture);
            }
    }
}
