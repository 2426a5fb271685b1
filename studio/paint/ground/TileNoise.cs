namespace Hollowmere.Studio.Paint;

/// <summary>
/// Chance patterns for ground tiles. Near the edges they are the same in every tile, and left meets right, top meets bottom;
/// towards the middle each variant goes its own way. So any tile fits beside any other.
/// </summary>
public sealed class TileNoise(int variant)
{
    public const int Tile = 48;
    private const int Seam = 12;                         // how far from the edge a variant is quite free

    /// <summary>Soft hills between 0 and 1, with the given number of hills along each side of a tile.</summary>
    public float this[float x, float y, int across, int down, int seed = 0] =>
        float.Lerp(
            Soft(x / Tile * across, y / Tile * down, seed, across, down),
            Soft(x / Tile * across, y / Tile * down, seed + 100 * (variant + 1), across, down),
            Freedom(x, y));

    public float this[float x, float y, int cells] => this[x, y, cells, cells];

    /// <summary>Like the hills, but level (0.5) at the edges of the tile: for patches that must not repeat from tile to tile.</summary>
    public float Patches(float x, float y, int across, int down, int seed = 0)
    {
        float broad = Soft(x / Tile * across, y / Tile * down, seed + 100 * (variant + 1), across, down);
        float ragged = Soft(x / Tile * across * 4, y / Tile * down * 4, seed + 100 * (variant + 1) + 1, across * 4, down * 4);
        return .5f + (broad * .75f + ragged * .25f - .5f) * Math.Clamp(FromEdge(x, y) / 4, 0, 1);
    }

    /// <summary>0 at the edges of a tile, 1 in its middle.</summary>
    private static float Freedom(float x, float y) => Math.Clamp((FromEdge(x, y) - 1) / Seam, 0, 1);
    private static float FromEdge(float x, float y) => MathF.Min(MathF.Min(x, Tile - 1 - x), MathF.Min(y, Tile - 1 - y));

    /// <summary>Value noise that repeats after the given number of cells.</summary>
    public static float Soft(float x, float y, int seed, int across, int down)
    {
        int i = (int)MathF.Floor(x), j = (int)MathF.Floor(y);
        float u = x - i, v = y - j;
        (u, v) = (u * u * (3 - 2 * u), v * v * (3 - 2 * v));
        return float.Lerp(float.Lerp(At(i, j), At(i + 1, j), u), float.Lerp(At(i, j + 1), At(i + 1, j + 1), u), v);

        float At(int a, int b) => Hash((a % across + across) % across, (b % down + down) % down, seed);
    }

    public static float Hash(int a, int b, int c)
    {
        uint h = (uint)(a * 374761393 + b * 668265263 + c * 1442695041);
        h = (h ^ h >> 13) * 1274126177;
        h = (h ^ h >> 15) * 2246822519;
        return (h ^ h >> 16) / (float)uint.MaxValue;
    }
}
