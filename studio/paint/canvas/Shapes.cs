/*
 * Builds the SkiaSharp paths that Picture fills, strokes and clips with. Each method returns a new
 * path and keeps no state, so callers may transform or combine the result freely. Poly and Open
 * take flat x, y lists through Points; Arch writes path text for Svg to parse.
 */
using SkiaSharp;

namespace Hollowmere.Studio.Paint;

/// <summary>Outlines to fill. Coordinates are art pixels around the point where the sprite stands; up is negative.</summary>
public static class Shapes
{
    public static SKPath Svg(string path) => SKPath.ParseSvgPathData(path);

    public static SKPath Rect(float x, float y, float w, float h, float radius = 0)
    {
        var path = new SKPath();
        path.AddRoundRect(new SKRect(x, y, x + w, y + h), radius, radius);
        return path;
    }

    public static SKPath Oval(float x, float y, float rx, float ry)
    {
        var path = new SKPath();
        path.AddOval(new SKRect(x - rx, y - ry, x + rx, y + ry));
        return path;
    }

    public static SKPath Poly(params float[] xy)
    {
        var path = new SKPath();
        path.AddPoly(Points(xy));
        return path;
    }

    public static SKPath Open(params float[] xy)
    {
        var path = new SKPath();
        // Left open, or a stroked line would run back to its start.
        path.AddPoly(Points(xy), close: false);
        return path;
    }

    /// <summary>A pointed arch standing on (x, y).</summary>
    public static SKPath Arch(float x, float y, float w, float h)
    {
        // For w 20 and h 40 at (0, 0) the sides are straight up to -24, then curve to the tip at
        // -40, pulled by control points at -34.
        float left = x - w / 2, right = x + w / 2, spring = y - h * .6f, haunch = y - h * .85f;
        return Svg($"M{left} {y} L{left} {spring} Q{left} {haunch} {x} {y - h} Q{right} {haunch} {right} {spring} L{right} {y}Z");
    }

    /// <summary>A closed curve through all points.</summary>
    public static SKPath Smooth(params SKPoint[] points)
    {
        var path = new SKPath();
        int n = points.Length;
        path.MoveTo(points[0]);
        for (int i = 0; i < n; i++)
        {
            // Indices wrap round: with nine points, the last segment runs from 8 to 0 with 7 and 1
            // as neighbours. The direction at a point comes from the points on either side of it,
            // so adjoining segments meet without a corner. At least one point is needed.
            SKPoint a = points[(i + n - 1) % n], b = points[i], c = points[(i + 1) % n], d = points[(i + 2) % n];
            path.CubicTo(b.X + (c.X - a.X) / 6, b.Y + (c.Y - a.Y) / 6, c.X - (d.X - b.X) / 6, c.Y - (d.Y - b.Y) / 6, c.X, c.Y);
        }
        path.Close();
        return path;
    }

    /// <summary>
    /// An odd last number is dropped: five numbers give two points.
    /// </summary>
    private static SKPoint[] Points(float[] xy) => [.. Enumerable.Range(0, xy.Length / 2).Select(i => new SKPoint(xy[2 * i], xy[2 * i + 1]))];
}
