using static Hollowmere.Studio.Paint.Shapes;
using static Hollowmere.Studio.Paint.TileNoise;

namespace Hollowmere.Studio.Paint;

/// <summary>
/// A wide piece of one material, painted as a large picture whose opposite sides meet, and cut into tiles that must be
/// laid in their order. So nothing in it keeps to the grid.
/// </summary>
internal static class Expanse
{
    public const int Across = 12, Down = 8;
    public const int Width = Across * Tile, Height = Down * Tile;

    private const int Margin = 12;                       // nothing painted in one go reaches farther

    public static void Add(Album album, string material, Ramp ramp, float tone, Action<Picture> paint) => Add(album, material, () =>
    {
        var p = new Picture(Width, Height, 0, 0, 7);
        p.Fill(Rect(0, 0, Width, Height), ramp, tone);
        paint(p);
        return p.Bake(outline: false, inner: false);
    });

    public static void Add(Album album, string material, Func<int, int, uint> colourAt) => Add(album, material, () =>
    {
        var whole = new Sprite(Width, Height);
        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
                whole[x, y] = colourAt(x, y);
        return whole;
    });

    private static void Add(Album album, string material, Func<Sprite> paint)
    {
        var whole = new Lazy<Sprite>(paint);
        for (int i = 0; i < Across * Down; i++)
        {
            int x = i % Across * Tile, y = i / Across * Tile;
            album.Add($"ground_{material}_15_{i}", () => new Sprite(Tile, Tile).Draw(whole.Value, -x, -y));
        }
    }

    /// <summary>Chance places, from the farthest to the nearest, one to so many pixels.</summary>
    public static IEnumerable<(float X, float Y)> Spots(Picture p, int pixels) =>
        Enumerable.Range(0, Width * Height / pixels).Select(_ => (X: p.R(0, Width), Y: p.R(0, Height))).OrderBy(s => s.Y).ToArray();

    /// <summary>Broad patches with smaller ones in them, between 0 and 1.</summary>
    public static float Patches(float x, float y) => Soft(x / 72, y / 48, 1, 8, 8) * .7f + Soft(x / 24, y / 16, 2, 24, 24) * .3f;

    /// <summary>Draws around (x, y); what reaches over one side comes in again at the other.</summary>
    public static void Put(Picture p, float x, float y, Action draw)
    {
        foreach (float dx in (float[])[0, Width, -Width])
        {
            foreach (float dy in (float[])[0, Height, -Height])
            {
                if (x + dx is < -Margin or > Width + Margin || y + dy is < -Margin or > Height + Margin) continue;
                p.Push(x + dx, y + dy);
                draw();
                p.Pop();
            }
        }
    }
}
