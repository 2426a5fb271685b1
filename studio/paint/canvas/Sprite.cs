using SkiaSharp;

namespace Hollowmere.Studio.Paint;

/// <summary>Widths of the edges that keep their size when a sprite is stretched.</summary>
public readonly record struct Border(int Left, int Top, int Right, int Bottom);

/// <summary>A finished picture on the art grid, colours as 0xAARRGGBB (0 = empty). (X, Y) is where it stands.</summary>
public sealed class Sprite(int width, int height, int x = 0, int y = 0)
{
    private readonly uint[] pixels = new uint[width * height];

    public ReadOnlySpan<uint> Pixels => pixels;
    public int Width => width;
    public int Height => height;
    public int X => x;
    public int Y => y;
    public Border? Border { get; init; }

    /// <summary>As a frame: the edges keep their size when it is stretched.</summary>
    public Sprite Bordered(int sides, int? topAndBottom = null)
    {
        var copy = new Sprite(width, height, x, y) { Border = new(sides, topAndBottom ?? sides, sides, topAndBottom ?? sides) };
        pixels.CopyTo(copy.pixels, 0);
        return copy;
    }

    /// <summary>Reading outside gives empty pixels, writing outside does nothing.</summary>
    public uint this[int column, int row]
    {
        get => Inside(column, row) ? pixels[row * width + column] : 0;
        set { if (Inside(column, row)) pixels[row * width + column] = value; }
    }
    private bool Inside(int column, int row) => column >= 0 && row >= 0 && column < width && row < height;

    public Sprite Box(int left, int top, int w, int h, uint colour)
    {
        for (int j = 0; j < h; j++)
            for (int i = 0; i < w; i++)
                this[left + i, top + j] = colour;
        return this;
    }

    /// <summary>Draw another sprite so that it stands at (left, top).</summary>
    public Sprite Draw(Sprite other, int left, int top)
    {
        for (int j = 0; j < other.Height; j++)
            for (int i = 0; i < other.Width; i++)
                if (other[i, j] != 0) this[left - other.X + i, top - other.Y + j] = other[i, j];
        return this;
    }

    /// <summary>A quarter turn to the right, about the middle of a square.</summary>
    public Sprite Turned()
    {
        var copy = new Sprite(height, width, height - 1 - y, x);
        for (int j = 0; j < height; j++)
            for (int i = 0; i < width; i++)
                copy[height - 1 - j, i] = this[i, j];
        return copy;
    }
    public Sprite Mirrored() => Copy(0, 0, width, height, mirror: true);
    public Sprite Cut(int left, int top, int w, int h) => Copy(left, top, w, h, mirror: false);

    /// <summary>All that is solid in it stays bright in the dark from now on.</summary>
    public Sprite Glowing()
    {
        for (int j = 0; j < height; j++)
            for (int i = 0; i < width; i++)
                if (this[i, j] >> 24 == 255) this[i, j] = Palette.Shining | this[i, j] & 0xffffff;
        return this;
    }

    /// <summary>Without its empty margins.</summary>
    public Sprite Trimmed()
    {
        int left = width, top = height, right = 0, bottom = 0;
        for (int j = 0; j < height; j++)
        {
            for (int i = 0; i < width; i++)
            {
                if (this[i, j] == 0) continue;
                (left, right) = (Math.Min(left, i), Math.Max(right, i + 1));
                (top, bottom) = (Math.Min(top, j), Math.Max(bottom, j + 1));
            }
        }
        return right == 0 ? Cut(0, 0, 1, 1) : Cut(left, top, right - left, bottom - top);
    }

    private Sprite Copy(int left, int top, int w, int h, bool mirror)
    {
        var copy = new Sprite(w, h, mirror ? w - 1 - x : x - left, y - top) { Border = Border };
        for (int j = 0; j < h; j++)
            for (int i = 0; i < w; i++)
                copy[mirror ? w - 1 - i : i, j] = this[left + i, top + j];
        return copy;
    }

    public void Save(string file, int scale = 1)
    {
        using var bitmap = new SKBitmap(width * scale, height * scale, SKColorType.Bgra8888, SKAlphaType.Unpremul);
        for (int j = 0; j < bitmap.Height; j++)
            for (int i = 0; i < bitmap.Width; i++)
                bitmap.SetPixel(i, j, new SKColor(this[i / scale, j / scale]));
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var stream = File.Create(file);
        png.SaveTo(stream);
    }
}
