using System.Numerics;
using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>Works out the tiles of a ground: grass first, then each material in the order of its first patch.</summary>
internal sealed class GroundLayers
{
    private const int Across = 12, Down = 8;                    // some full tiles are cut from one large picture of this size
    private const float Ragged = 0.25f, SoftlyRagged = 0.95f;    // how far free edges stray from their line

    private readonly Dictionary<(string Material, int Mask), Sprite[]> sprites = [];
    private readonly List<GroundMaterial> materials;
    private readonly int height;

    public GroundLayers(int width, int height, List<GroundPatch> patches)
    {
        this.height = height;
        materials = [.. patches.GroupBy(p => p.Material).Select(g => new GroundMaterial(g.Key, width, height, [.. g]))];
        Depths = Texture.Generated("ground", width * GroundMaterial.Fineness + 1, (height * GroundMaterial.Fineness + 1) * Math.Max(materials.Count, 1), DrawDepths);
    }

    /// <summary>How deep each place lies within each material, one material above the other: 128 is the edge.</summary>
    public Texture Depths { get; }

    /// <summary>The uppermost material at a place; empty where there is grass.</summary>
    public string TopAt(Vector2 place)
    {
        for (int i = materials.Count - 1; i >= 0; i--) if (materials[i].Covers(place)) return materials[i].Name;
        return "";
    }

    public void Lay(GroundTiles tiles)
    {
        for (int y = (int)tiles.Area.Y; y < tiles.Area.Top; y++)
            for (int x = (int)tiles.Area.X; x < tiles.Area.Right; x++) Lay(tiles, x, y);
    }

    private void Lay(GroundTiles tiles, int x, int y)
    {
        var tile = new Rect(x, y, 1, 1);
        if (!IsHidden(x, y, tile)) Put(tiles, "grass", 15, x, y);
        for (int i = 0; i < materials.Count; i++)
        {
            var material = materials[i];
            if (!material.IsNear(tile)) continue;
            if (material.Mask(x, y) is > 0 and var mask) Put(tiles, material.Name, mask, x, y);
            float middle = material.DepthAt(new(x + 0.5f, y + 0.5f)), corner = MathF.Sqrt(0.5f) + (material.Soft ? SoftlyRagged : Ragged);
            if (!material.Flows || middle < -corner) continue;
            Put(tiles, material.Name, 15, x, y, DepthsOf(i, x, y), material.Soft);
        }
    }

    /// <summary>No grass can be seen below a whole tile of something else.</summary>
    private bool IsHidden(int x, int y, in Rect tile)
    {
        foreach (var material in materials) if (material.IsNear(tile) && material.Mask(x, y) == 15) return true;
        return false;
    }

    private void Put(GroundTiles tiles, string material, int mask, int x, int y, Rect? depths = null, bool soft = false)
    {
        var all = Variants(material, mask);
        if (all.Length > 0) tiles.Add(all[all.Length == Across * Down ? x % Across + Across * (Down - 1 - y % Down) : Mix(x, y) % all.Length], x, y, depths, soft);
    }

    /// <summary>The pictures there are for a mask, looked up once.</summary>
    private Sprite[] Variants(string material, int mask)
    {
        if (sprites.TryGetValue((material, mask), out var known)) return known;
        var found = new List<Sprite>();
        while (Sprites.Get($"ground_{material}_{mask}_{found.Count}") is { } sprite) found.Add(sprite);
        if (found.Count == 0) Log.Error($"There is no ground tile \"ground_{material}_{mask}_0\".");
        return sprites[(material, mask)] = [.. found];
    }

    /// <summary>A tile's part of the depths texture, y up, from 0 to 1.</summary>
    private Rect DepthsOf(int material, int x, int y)
    {
        const int fineness = GroundMaterial.Fineness;
        int rows = height * fineness + 1;
        return new((x * fineness + 0.5f) / Depths.Width, (material * rows + y * fineness + 0.5f) / Depths.Height,
            (float)fineness / Depths.Width, (float)fineness / Depths.Height);
    }

    private unsafe uint DrawDepths()
    {
        int across = Depths.Width, rows = height * GroundMaterial.Fineness + 1;
        var pixels = new byte[across * Depths.Height];
        for (int m = 0; m < materials.Count; m++)
            for (int y = 0; materials[m].Flows && y < rows; y++)
                for (int x = 0; x < across; x++)
                    pixels[(m * rows + y) * across + x] = (byte)(128 + materials[m].DepthAt(x, y) / GroundMaterial.Reach * 127);
        fixed (byte* start = pixels) return Rlgl.LoadTexture(start, across, Depths.Height, PixelFormat.UncompressedGrayscale, 1);
    }

    /// <summary>A chance number, the same for the same place.</summary>
    private static int Mix(int x, int y)
    {
        uint mixed = (uint)(x * 374761393 + y * 668265263);
        mixed = (mixed ^ mixed >> 13) * 1274126177;
        return (int)((mixed ^ mixed >> 16) & int.MaxValue);
    }
}
