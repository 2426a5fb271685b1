using System.Numerics;
using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>
/// A picture that the game paints itself, pixel by pixel, such as the grid of a building site. It can be painted anew at
/// any time; the graphics card gets it when it is next drawn. Rows run down from the top, as in every sprite.
/// </summary>
public sealed class PaintedPicture
{
    private readonly uint[] pixels;
    private bool changed;

    /// <param name="pivot">The sprite's standing point, from its upper left corner; its middle when left out.</param>
    public PaintedPicture(string name, int width, int height, Vector2? pivot = null, float pixelsPerUnit = 48)
    {
        pixels = new uint[width * height];
        Texture = Texture.Generated(name, width, height, Upload);
        Texture.BeforeUse = Renew;
        Sprite = new(name, Texture, new(0, 0, width, height), pivot ?? new Vector2(width, height) / 2, default) { PixelsPerUnit = pixelsPerUnit };
    }

    public Texture Texture { get; }

    public Sprite Sprite { get; }

    public Color this[int x, int y]
    {
        set
        {
            pixels[y * Texture.Width + x] = value.Packed;
            changed = true;
        }
    }

    public void Fill(in Color color)
    {
        Array.Fill(pixels, color.Packed);
        changed = true;
    }

    /// <summary>Gives back the memory of the graphics card; drawing the picture takes it again.</summary>
    public void Unload() => Texture.Unload();

    private unsafe uint Upload()
    {
        changed = false;
        fixed (uint* start = pixels) return Rlgl.LoadTexture(start, Texture.Width, Texture.Height, PixelFormat.UncompressedR8G8B8A8, 1);
    }

    private unsafe void Renew(uint id)
    {
        if (!changed) return;
        changed = false;
        fixed (uint* start = pixels) Rlgl.UpdateTexture(id, 0, 0, Texture.Width, Texture.Height, PixelFormat.UncompressedR8G8B8A8, start);
    }
}
