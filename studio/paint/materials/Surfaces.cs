/*
 * Extension methods that cover walls, roofs, heaps and crowns with many small strokes on a
 * caller's Picture. Masonry, Planks, Slates and Thatch clip to the given path, work across its
 * bounding box and undo the clip at the end; the others paint freely around given points. A higher
 * tone is lighter, and Touch shifts what is already there, so base fills must come before touches.
 * Random values come from the Picture, so the number and order of draws here also affect what the
 * caller paints next.
 */
using SkiaSharp;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>Painters for surfaces. Each fills a shape and follows its form; details stay one step from the base tone.</summary>
public static class Surfaces
{
    /// <summary>
    /// The area is first filled in the darker mortar tone, and stones one unit smaller than their
    /// cells let it show as joints. Course must be above zero, or the loops would not move on.
    /// </summary>
    public static void Masonry(this Picture p, SKPath area, Ramp ramp, float tone, float course, float wear = .55f, float mortar = .9f)
    {
        var box = area.TightBounds;
        p.Clip(area);
        p.Fill(area, ramp, tone - mortar);
        for (float y = box.Top; y < box.Bottom; y += course)
        {
            // Starting a random way left of the box shifts the upright joints from course to
            // course and still covers the left edge.
            for (float x = box.Left - p.R(0, course * 1.6f); x < box.Right;)
            {
                float width = course * p.R(1.2f, 2.3f);
                p.Fill(Rect(x, y, width - 1, course - 1, course * .2f), ramp, tone + p.R(-wear, wear));
                if (p.Chance(.3f)) p.Touch(.8f, 1, x + 1.5f, y + .5f, x + width - 3, y + .5f);
                x += width;
            }
        }
        p.Pop();
    }

    public static void Planks(this Picture p, SKPath area, Ramp ramp, float tone, int boards, bool upright = true)
    {
        var box = area.TightBounds;
        float length = upright ? box.Height : box.Width, size = (upright ? box.Width : box.Height) / boards;
        p.Clip(area);
        // paint lying boards as standing ones, turned
        if (upright) p.Push(box.Left, box.Top); else p.Push(box.Left, box.Bottom, -90);
        for (int i = 0; i < boards; i++)
        {
            float a = i * size, own = tone + p.R(-.45f, .45f);
            p.Fill(Rect(a, 0, size, length), ramp, own + .2f, own - .2f);
            // About one grain mark for 60 square units: a board of 6 by 40 gets four.
            for (int n = 0; n < size * length / 60; n++)
            {
                float x = a + p.R(1.5f, size - 1), y = p.R(0, length);
                p.Touch(-.7f, .9f, x, y, x + .3f, y + p.R(3, 9));
            }
            if (i > 0) p.Touch(-1.5f, 1, a + .5f, 0, a + .5f, length);
        }
        // Two Pops, one for the Push and one for the Clip.
        p.Pop();
        p.Pop();
    }

    public static void Slates(this Picture p, SKPath area, Ramp ramp, float tone, float row = 6, float size = 8)
    {
        var box = area.TightBounds;
        p.Clip(area);
        p.Fill(area, ramp, tone);
        int n = 0;
        // Runs one row past the bottom so the lower edge is covered; the clip cuts the excess.
        for (float y = box.Top; y < box.Bottom + row; y += row, n++)
        {
            // Every second row starts half a slate to the left, 4 for a size of 8, so joints fall
            // over the middle of the slates below.
            for (float x = box.Left - n % 2 * size / 2; x < box.Right; x += size)
            {
                float odd = p.Chance(.18f) ? p.R(-.9f, .9f) : 0;
                // Adds .25 at the top of the roof and takes about as much away at the bottom,
                // besides the odd slate that differs.
                p.Fill(Rect(x, y, size, row, 1), ramp, tone + .5f * (box.MidY - y) / box.Height + odd);
                p.Touch(-1, 1, x, y + row - .5f, x + size, y + row - .5f);
                if (p.Chance(.6f)) p.Touch(-1, 1, x + .5f, y + 1, x + .5f, y + row);
            }
        }
        p.Pop();
    }

    /// <summary>Straw laid in rows, ragged at each lower edge.</summary>
    public static void Thatch(this Picture p, SKPath area, Ramp ramp, float tone, float row = 9)
    {
        var box = area.TightBounds;
        p.Clip(area);
        p.Fill(area, ramp, tone + .5f, tone - .5f, 0);
        // Here y is the lower edge of a row, hence the start one row down and the extra row at the
        // end.
        for (float y = box.Top + row; y < box.Bottom + row; y += row)
        {
            for (float x = box.Left; x < box.Right; x += 1.6f)
            {
                float end = y + p.R(-1.5f, 1.5f);
                p.Touch(p.Chance(.5f) ? -.8f : .5f, 1, x, end - p.R(3, row), x + p.R(-.5f, .5f), end);
            }
            p.Touch(-1.1f, 1.2f, box.Left, y, box.Right, y);
        }
        p.Pop();
    }

    /// <summary>Tufts of moss or grass growing up from a base line.</summary>
    public static void Tufts(this Picture p, float x0, float x1, float y, int n, Ramp ramp, float tone = 3, float high = 5)
    {
        for (int i = 0; i < n; i++)
        {
            float x = p.R(x0, x1), h = high * p.R(.5f, 1);
            // Three blades to a tuft: the middle one has the full height, the outer two .7 of it,
            // and they lean apart.
            for (int blade = -1; blade < 2; blade++)
                p.Line(ramp, tone + p.R(-.7f, .9f), 1.1f, x + blade * 1.4f, y, x + blade * 2.4f, y - h * (blade == 0 ? 1 : .7f));
        }
    }

    /// <summary>Lumps on a heap of earth, stone or coal: each with a shadow below it.</summary>
    public static void Clods(this Picture p, int n, float x0, float x1, float y0, float y1, float size = 2.2f)
    {
        for (int i = 0; i < n; i++)
        {
            float x = p.R(x0, x1), y = p.R(y0, y1), z = p.R(size * .45f, size);
            // The shadow goes first, shifted right and down, so the lit lump covers all but its
            // rim.
            p.Touch(Oval(x + .5f, y + 1, z, z * .8f), -1);
            p.Touch(Oval(x, y, z, z * .7f), 1.2f);
        }
    }

    /// <summary>Foliage: each clump is a dark body covered with leaf dabs, dark ones first, lit ones last.</summary>
    public static void Foliage(this Picture p, Ramp ramp, float leaf, params (float X, float Y, float Radius)[] clumps)
    {
        // The extent of the whole crown, used to light it as one body. Min and Max throw on an
        // empty list, so at least one clump is needed.
        float top = clumps.Min(c => c.Y - c.Radius), bottom = clumps.Max(c => c.Y + c.Radius);
        // Dark bodies are finished for the whole crown before any leaf is laid, or a later body
        // would bury its neighbour's leaves.
        foreach (var (x, y, radius) in clumps) p.Fill(p.Blob(x, y, radius, radius * .9f, .08f, 12), ramp, 1);
        foreach (var (x, y, radius) in clumps)
        {
            var dabs = new List<(float Lit, float U, float V)>();
            // The count follows area over leaf size: radius 12 and leaf 2 give 93 dabs, and
            // halving the leaf gives about four times as many.
            for (int i = 0; i < (int)(radius * radius / leaf / leaf * 2.6f); i++)
            {
                // The square root spreads dabs evenly over the disc; without it they would crowd
                // at the centre.
                float angle = p.R(0, MathF.Tau), far = MathF.Sqrt(p.R(0, 1)), u = MathF.Cos(angle) * far, v = MathF.Sin(angle) * far;
                // Two lights are mixed: upper left within the clump, and height within the crown,
                // from 1 at the top to -1 at the bottom. A dab at the very top gets 2.35 + 1.2 +
                // .8 = 4.35 before jitter.
                float clump = -.45f * u - .8f * v, crown = 1 - 2 * (y + v * radius - top) / (bottom - top);
                dabs.Add((2.35f + 1.5f * clump + .8f * crown + p.R(-.35f, .35f), u, v));
            }
            foreach (var (lit, u, v) in dabs.OrderBy(d => d.Lit))
            {
                // The leaf's long axis points away from a spot half a radius above the centre, so
                // most leaves hang outwards and down. 57.3 turns radians into degrees.
                p.Push(x + u * radius, y + v * radius * .9f, 90 + MathF.Atan2(v + .5f, u) * 57.3f + p.R(-30, 30));
                p.Fill(Oval(0, 0, leaf * .55f, leaf), ramp, Math.Clamp(lit, 1, 4.6f));
                p.Pop();
            }
        }
    }

    /// <summary>Small blossoms of two by two pixels, each on its stalk.</summary>
    public static void Blossoms(this Picture p, int n, int x0, int x1, int y0, int y1, Ramp bloom)
    {
        for (int i = 0; i < n; i++)
        {
            int x = (int)p.R(x0, x1), y = (int)p.R(y0, y1);
            p.Dot(x, y + 2, 1, 2, Palette.Grass, 1);
            // The square goes down first; the darker and lighter corner pixels after it would
            // otherwise be covered.
            p.Dot(x, y, 2, 2, bloom, 4);
            p.Dot(x + 1, y + 1, 1, 1, bloom, 3);
            p.Dot(x, y, 1, 1, bloom, 5);
        }
    }
}
