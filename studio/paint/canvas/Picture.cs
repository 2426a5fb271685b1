using SkiaSharp;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>
/// A sprite being drawn as smooth vector art, 8 times finer than the art grid.
/// A fine pixel holds no colour but what it IS: red = tone, green = ramp, blue = part.
/// So reducing never mixes materials and every result is a palette colour.
/// </summary>
public sealed partial class Picture
{
    private const int Fine = 8;
    private const int PlacedFlag = 128;                  // in blue: a placed pixel (eye, rivet) that clean-up must not touch
    private const int LastPart = 127;

    private readonly SKBitmap bitmap;
    private readonly SKCanvas canvas;
    private readonly Random random;
    private readonly int width, height, originX, originY;
    private int part = 1;

    [ThreadStatic] private static float? reduction;

    /// <summary>(x, y) is where the sprite stands; all drawing is relative to that point, up is negative.</summary>
    public Picture(int width, int height, int x, int y, int seed = 1)
    {
        float scale = reduction ?? 1;
        (this.width, this.height) = ((int)MathF.Ceiling(width * scale), (int)MathF.Ceiling(height * scale));
        (originX, originY) = ((int)(x * scale), (int)(y * scale));
        bitmap = new SKBitmap(this.width * Fine, this.height * Fine, SKColorType.Rgba8888, SKAlphaType.Premul);
        canvas = new SKCanvas(bitmap);
        canvas.Scale(Fine * scale);
        canvas.Translate(x, y);
        random = new Random(seed);
    }

    /// <summary>Lets a painter paint smaller than he knows: his shapes shrink, outlines and pixels stay whole.</summary>
    public static Sprite Reduced(float scale, Func<Sprite> paint)
    {
        reduction = scale;
        try
        {
            return paint();
        }
        finally
        {
            reduction = null;
        }
    }

    /// <summary>A chance value between a and b, the same at every repaint.</summary>
    public float R(float a, float b) => a + (b - a) * random.NextSingle();
    public bool Chance(float odds) => random.NextSingle() < odds;

    /// <summary>Start a new part: where it overlaps earlier parts an inner line is drawn.</summary>
    public Picture Part()
    {
        part = Math.Min(part + 1, LastPart);
        return this;
    }

    public void Push(float x, float y, float rotation = 0, float scaleX = 1, float scaleY = 1)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(rotation);
        canvas.Scale(scaleX, scaleY);
    }
    public void Clip(SKPath area)
    {
        canvas.Save();
        canvas.ClipPath(area);
        GC.KeepAlive(area);
    }
    public void Pop() => canvas.Restore();

    /// <summary>A wobbly oval: clods, bushes, pebbles.</summary>
    public SKPath Blob(float x, float y, float rx, float ry, float rough = .15f, int corners = 9)
    {
        var points = new SKPoint[corners];
        for (int i = 0; i < corners; i++)
        {
            float angle = i * MathF.Tau / corners, k = 1 + R(-rough, rough);
            points[i] = new(x + MathF.Cos(angle) * rx * k, y + MathF.Sin(angle) * ry * k);
        }
        return Smooth(points);
    }

    /// <summary>Fill with tone a at the upper left running to b at the lower right (dx, dy turn the light).</summary>
    public void Fill(SKPath path, Ramp ramp, float a, float? b = null, float dx = .5f, float dy = 1)
    {
        using var pen = Pen();
        if (b is { } end && end != a)
        {
            var box = path.TightBounds;
            float reach = (MathF.Abs(dx) * box.Width + MathF.Abs(dy) * box.Height) / (dx * dx + dy * dy) / 2;
            using var gradient = SKShader.CreateLinearGradient(
                new(box.MidX - dx * reach, box.MidY - dy * reach), new(box.MidX + dx * reach, box.MidY + dy * reach),
                [Ink(ramp, a), Ink(ramp, end)], SKShaderTileMode.Clamp);
            pen.Shader = gradient;
        }
        else pen.Color = Ink(ramp, a);
        Draw(path, pen);
    }
    public void Fill(string svg, Ramp ramp, float a, float? b = null, float dx = .5f, float dy = 1) => Fill(Svg(svg), ramp, a, b, dx, dy);

    /// <summary>Fill as a round body, lit from the upper left.</summary>
    public void Round(SKPath path, Ramp ramp, float a, float b)
    {
        using var pen = Pen();
        var box = path.TightBounds;
        var squash = SKMatrix.CreateScale(1, box.Height / MathF.Max(box.Width, .1f), box.MidX, box.MidY);
        using var gradient = SKShader.CreateRadialGradient(
            new(box.MidX - box.Width * .22f, box.MidY - box.Width * .25f), box.Width * .82f,
            [Ink(ramp, a), Ink(ramp, b)], [.1f, 1], SKShaderTileMode.Clamp, squash);
        pen.Shader = gradient;
        Draw(path, pen);
    }
    public void Round(string svg, Ramp ramp, float a, float b) => Round(Svg(svg), ramp, a, b);
    public void Ball(float x, float y, float rx, float ry, Ramp ramp, float a, float b) => Round(Oval(x, y, rx, ry), ramp, a, b);

    /// <summary>Fill with three flat tones whose borders repeat the outline: a lit rim to the upper left, a shaded one to the lower right.</summary>
    public void Form(SKPath path, Ramp ramp, float middle, float rim)
    {
        Clip(path);
        Fill(path, ramp, middle + 1);
        Push(rim * .8f, rim * .7f);
        Fill(path, ramp, middle);
        Pop();
        using var lit = new SKPath(path);
        lit.Transform(SKMatrix.CreateTranslation(-rim * 1.1f, -rim * .8f));
        using var shade = path.Op(lit, SKPathOp.Difference);
        GC.KeepAlive(path);
        Fill(shade, ramp, middle - 1);
        Pop();
    }
    public void Form(string svg, Ramp ramp, float middle, float rim) => Form(Svg(svg), ramp, middle, rim);

    public void Line(Ramp ramp, float tone, float width, params float[] xy) => Line(Open(xy), ramp, tone, width);
    public void Line(string svg, Ramp ramp, float tone, float width) => Line(Svg(svg), ramp, tone, width);
    public void Line(SKPath path, Ramp ramp, float tone, float width)
    {
        using var pen = Pen(width);
        pen.Color = Ink(ramp, tone);
        Draw(path, pen);
    }

    /// <summary>A round rod: arm, leg, pole. Lit along its upper-left side.</summary>
    public void Rod(Ramp ramp, float a, float b, float width, params float[] xy)
    {
        Line(ramp, b, width, xy);
        Push(-width * .2f, -width * .12f);
        Line(ramp, a, width * .55f, xy);
        Pop();
    }

    /// <summary>Lighten (+) or darken (-) what is already there by some steps; nothing new appears on empty ground.</summary>
    public void Touch(SKPath path, float steps, float width = 0)
    {
        using var pen = Pen(width);
        pen.Color = new((byte)(MathF.Abs(steps) * ToneStep), 0, 0);
        pen.BlendMode = steps > 0 ? SKBlendMode.Plus : SKBlendMode.Difference;
        Draw(path, pen);
    }
    public void Touch(float steps, float width, params float[] xy) => Touch(Open(xy), steps, width);

    /// <summary>Whole art pixels, kept exactly.</summary>
    public void Dot(int x, int y, int w, int h, Ramp ramp, float tone)
    {
        using var pen = Pen();
        pen.Color = Ink(ramp, tone, placed: true);
        canvas.DrawRect(x, y, w, h, pen);
    }

    // Skia works on bare memory: without KeepAlive a collection could free an outline while it is being drawn.
    private void Draw(SKPath path, SKPaint pen)
    {
        canvas.DrawPath(path, pen);
        GC.KeepAlive(path);
    }

    // A tone is stored as 60 + 30 * step, which leaves room to lighten and darken.
    private const int ToneStep = 30, ToneZero = 60;
    private static float Tone(int stored) => (stored - ToneZero) / (float)ToneStep;
    private SKColor Ink(Ramp ramp, float tone, bool placed = false) =>
        new((byte)Math.Clamp(ToneZero + ToneStep * tone, 0, 255), (byte)(ramp.Id * 8), (byte)(part | (placed ? PlacedFlag : 0)));

    private static SKPaint Pen(float width = 0) => new()
    {
        IsAntialias = false,
        IsStroke = width > 0,
        StrokeWidth = width,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    };
}
