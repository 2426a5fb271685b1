using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.TileNoise;

namespace Hollowmere.Studio.Paint;

/// <summary>
/// The ground is laid in tiles of 48 pixels between the points of a grid; every grid point knows its materials.
/// First grass, then each other material in the order of its first patch: the mask of the tile's corners that have it
/// (1 upper left, 2 upper right, 4 lower right, 8 lower left) gives "ground_material_mask_v"; mask 0 draws nothing.
/// v is any below <see cref="EdgeVariants"/>, or <see cref="FullVariants"/> for mask 15. Where there are as many full
/// tiles as an <see cref="Expanse"/> has, they join to one large picture: v = x % 12 + 12 * (y % 8).
/// </summary>
public static class Ground
{
    public const int EdgeVariants = 2, FullVariants = 6;

    public static void List(Album album)
    {
        Expanse.Add(album, "grass", Grass, 3, Meadow.Paint);
        Add(album, "lush", Edge.Ragged, Lush, wide: true);
        Expanse.Add(album, "lush", Grass, 4, Soils.Clover);
        Add(album, "litter", Edge.Ragged, Litter, wide: true);
        Expanse.Add(album, "litter", Earth, 1, Soils.Litter);
        Add(album, "earth", Edge.Ragged, Soil, wide: true);
        Expanse.Add(album, "earth", Earth, 2, Soils.Clods);
        Add(album, "field", Edge.Soft, Field);
        Add(album, "sand", Edge.Soft, Sand);
        Add(album, "rubble", Edge.Ragged, Rubble, wide: true);
        Expanse.Add(album, "rubble", Earth, 3, Soils.Rubble);
        Add(album, "path", Edge.Ragged, Path, wide: true);
        Expanse.Add(album, "path", Earth, 3, Track.Paint);
        Add(album, "water", Edge.Soft, Water, wide: true);
        Expanse.Add(album, "water", Palette.Water, 2, Pond.Paint);
    }

    /// <summary>What people have laid, stone by stone or board by board.</summary>
    public static void ListLaid(Album album)
    {
        Lay(album, "cobble", Edge.Soft, Paving.At);
        Lay(album, "stone", Edge.Straight, Floors.Flags);
        Lay(album, "crypt", Edge.Straight, Floors.Crypt);
        Lay(album, "planks", Edge.Straight, Floors.Boards);
    }

    private static void Lay(Album album, string material, Edge edge, Func<int, int, uint> colourAt)
    {
        Add(album, material, edge, (_, x, y) => colourAt(x, y), wide: true);
        Expanse.Add(album, material, colourAt);
    }

    /// <param name="wide">The full tiles are cut from an expanse.</param>
    private static void Add(Album album, string material, Edge edge, Func<GroundTile, int, int, uint> surface, bool wide = false)
    {
        for (int mask = 1; mask <= (wide ? 14 : 15); mask++)
        {
            for (int variant = 0; variant < (mask == 15 ? FullVariants : EdgeVariants); variant++)
            {
                var tile = new GroundTile(mask, variant + 8 * mask, edge);
                album.Add($"ground_{material}_{mask}_{variant}", () => tile.Paint(surface));
            }
        }
    }

    private static uint Lush(GroundTile t, int x, int y)
    {
        float clover = t.Noise.Patches(x, y, 5, 8);
        return Grass[clover > .8f ? 5 : clover < .3f ? 3 : 4];
    }

    /// <summary>Forest floor under old trees.</summary>
    private static uint Litter(GroundTile t, int x, int y)
    {
        float leaf = Hash(x / 2, y, t.Variant);
        if (leaf < .035f) return Gold[2];
        if (leaf < .05f) return Red[2];
        return t.Noise.Patches(x, y, 4, 7) > .6f ? Earth[2] : Hash(x / 3, y, 1) < .1f ? Grass[2] : Earth[1];
    }

    private static uint Path(GroundTile t, int x, int y)
    {
        if (t.Blade(x, y) is { } blade) return blade;
        if (t.Under(x, y, 2)) return Earth[2];
        if (Pebble(t, x, y) is { } pebble) return pebble;
        float worn = t.Noise.Patches(x, y, 3, 6);
        return Earth[worn > .68f ? 4 : worn < .22f ? 2 : 3];
    }

    private static uint Soil(GroundTile t, int x, int y)
    {
        if (t.Blade(x, y) is { } blade) return blade;
        if (t.Under(x, y, 2)) return Earth[1];
        float clod = t.Noise.Patches(x, y, 6, 8);
        return Earth[clod > .72f ? 3 : clod < .26f ? 1 : 2];
    }

    /// <summary>Tilled soil in ridges.</summary>
    private static uint Field(GroundTile t, int x, int y)
    {
        if (t.Under(x, y, 1)) return Earth[1];
        float ridge = (y + t.Noise[x, y, 12, 6] * 2) % 8;
        return Earth[ridge < 1.6f ? 3 : ridge > 5.4f ? 1 : 2];
    }

    private static uint Sand(GroundTile t, int x, int y)
    {
        float wave = t.Noise.Patches(x, y, 3, 10);
        return t.Depth(x, y) < 2 ? Earth[3] : wave > .7f ? Earth[5] : Earth[4];
    }

    /// <summary>The floor of a quarry: ochre dust, grey chips.</summary>
    private static uint Rubble(GroundTile t, int x, int y)
    {
        if (t.Blade(x, y) is { } blade) return blade;
        if (t.Under(x, y, 2)) return Earth[2];
        if (Pebble(t, x, y) is { } pebble) return pebble;
        float chip = Hash(x / 3, y / 2, t.Variant);
        if (chip < .05f) return Stone[chip < .02f ? 4 : 3];
        float dust = t.Noise.Patches(x, y, 4, 9);
        return Earth[dust > .62f ? 4 : dust < .2f ? 2 : 3];
    }

    private static uint Water(GroundTile t, int x, int y)
    {
        if (t.Under(x, y, 1)) return Grass[1];
        if (t.Under(x, y, 5)) return Earth[t.Noise[x, y, 16, 16] > .6f ? 2 : 1];
        if (t.Under(x, y, 8)) return Palette.Water[1];
        if (t.Blade(x, y) is { } blade) return blade;
        float depth = t.Depth(x, y) + (t.Noise[x, y, 8] - .5f) * 3;
        if (depth < 1.5f) return Earth[2];
        if (depth < 3) return Palette.Water[4];
        float wave = t.Noise.Patches(x, y, 3, 14);
        return Palette.Water[wave > .82f ? 4 : wave > .70f ? 3 : wave < .2f ? 1 : 2];
    }

    /// <summary>Small stones trodden into the path: a lit upper half, a shadow below.</summary>
    private static uint? Pebble(GroundTile t, int x, int y)
    {
        for (int i = 0; i < 5; i++)
        {
            float px = 5 + Hash(i, 1, t.Variant) * 38, py = 5 + Hash(i, 2, t.Variant) * 38, size = 1.2f + Hash(i, 3, t.Variant) * 1.6f;
            if (t.Depth(px, py) < 4) continue;
            if (Near(0, size)) return Stone[y < py ? 4 : 3];
            if (Near(1, size + .4f)) return Earth[2];

            bool Near(float drop, float radius) => MathF.Pow((x - px) / radius, 2) + MathF.Pow((y - py - drop) / radius / .7f, 2) < 1;
        }
        return null;
    }
}
