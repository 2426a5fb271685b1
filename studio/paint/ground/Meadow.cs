using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;
using static Hollowmere.Studio.Paint.TileNoise;

namespace Hollowmere.Studio.Paint;

/// <summary>Grass, painted as one large piece whose opposite sides meet, and cut into tiles.</summary>
static class Meadow
{
    public const int Across = 12, Down = 8;
    const int Width = Across * Tile, Height = Down * Tile;

    public static void List(Album album)
    {
        var whole = new Lazy<Sprite>(Paint);
        for (int i = 0; i < Across * Down; i++)
        {
            int x = i % Across * Tile, y = i / Across * Tile;
            album.Add($"ground_grass_15_{i}", () => new Sprite(Tile, Tile).Draw(whole.Value, -x, -y));
        }
    }

    /// <summary>Calm turf: shade and light lie in broad patches with ragged edges of tufts.</summary>
    static Sprite Paint()
    {
        var p = new Picture(Width, Height, 0, 0, 7);
        p.Fill(Rect(0, 0, Width, Height), Grass, 3);
        var spots = Enumerable.Range(0, Width * Height / 42).Select(_ => (X: p.R(0, Width), Y: p.R(0, Height))).OrderBy(s => s.Y).ToArray();
        foreach (var (x, y) in spots)
        {
            float light = Soft(x / 72, y / 48, 1, 8, 8) * .7f + Soft(x / 24, y / 16, 2, 24, 24) * .3f;
            if (light < .38f) Tuft(p, x, y, 2);
            else if (light > .64f) Tuft(p, x, y, 4);
            else if (p.Chance(.05f)) Tuft(p, x, y, p.Chance(.5f) ? 2 : 4);
        }
        return p.Bake(outline: false, inner: false);
    }

    static void Tuft(Picture p, float x, float y, float tone)
    {
        float wide = p.R(3, 6.5f);
        var blades = Enumerable.Range(0, 3).Select(_ => (At: p.R(-.8f, .8f) * wide, Lean: p.R(-1, 1.5f), High: p.R(2.5f, 5))).ToArray();
        foreach (float dx in (float[])[0, Width, -Width])
        {
            foreach (float dy in (float[])[0, Height, -Height])
            {
                if (x + dx is < -9 or > Width + 9 || y + dy is < -9 or > Height + 9) continue;
                p.Push(x + dx, y + dy);
                p.Fill(Oval(0, 0, wide, 1.5f), Grass, tone);
                foreach (var (at, lean, high) in blades) p.Fill(Poly(at - 1.4f, 0, at + 1.4f, 0, at + lean, -high), Grass, tone);
                p.Pop();
            }
        }
    }
}
