using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.TileNoise;

namespace Hollowmere.Studio.Paint;

/// <summary>How the edge of a ground material runs.</summary>
public enum Edge { Ragged, Soft, Straight }

/// <summary>
/// One tile of a material that covers some of its four corners (1 upper left, 2 upper right, 4 lower right, 8 lower left).
/// The border always crosses the tile's sides in their middle, so neighbours meet.
/// </summary>
public sealed class GroundTile(int mask, int variant, Edge edge)
{
    public int Variant => variant;
    public TileNoise Noise { get; } = new(variant);

    /// <summary>How many pixels (x, y) lies within the material; negative outside.</summary>
    public float Depth(float x, float y)
    {
        if (mask == 15) return Tile / 2;
        float u = Math.Clamp((x + .5f) / Tile, 0, 1), v = Math.Clamp((y + .5f) / Tile, 0, 1);
        if (edge == Edge.Straight) (u, v) = (MathF.Round(u), MathF.Round(v));
        float cover = float.Lerp(float.Lerp(Corner(1), Corner(2), u), float.Lerp(Corner(8), Corner(4), u), v);
        float wobble = edge == Edge.Straight ? 0 : (Noise.Patches(x, y, 4, 4) - .5f) * 22;
        if (edge == Edge.Ragged) wobble += (Noise[x, y, 16, 10, 7] - .5f) * 5;
        return (cover - .5f) * Tile + wobble;
    }
    private float Corner(int bit) => (mask & bit) != 0 ? 1 : 0;

    public bool Covers(float x, float y) => Depth(x, y) >= 0;

    /// <summary>The material ends within the given distance above (x, y): what lies there throws its shadow.</summary>
    public bool Under(int x, int y, int distance) => !Covers(x, y - distance);

    /// <summary>Grass that stands below the material and reaches up over its edge; null where there is none.</summary>
    public uint? Blade(int x, int y)
    {
        float height = Noise[x, 0, 24, 1, 3] * 8 - 2;
        for (int k = 1; k <= height && y + k < Tile; k++)
            if (!Covers(x, y + k)) return Grass[Hash(x, 5, 0) < .3f ? 2 : 3];
        return null;
    }

    public Sprite Paint(Func<GroundTile, int, int, uint> surface)
    {
        var sprite = new Sprite(Tile, Tile);
        for (int y = 0; y < Tile; y++)
            for (int x = 0; x < Tile; x++)
                if (Covers(x, y)) sprite[x, y] = surface(this, x, y);
        return sprite;
    }
}
