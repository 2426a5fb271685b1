using System.Numerics;
using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>Works out the tiles of a ground: grass first, then each material in the order of its first patch.</summary>
internal sealed class GroundLayers
{
    private const int MeadowAcross = 12, MeadowDown = 8;        // the grass is one large picture cut into tiles
    private const float Ragged = 0.25f;                         // how far free edges stray from their line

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
    public string TopAt(Vector2 place) => materials.FindLast(m => m.Covers(place))?.Name ?? "";

    public void Lay(GroundTiles tiles, int left, int low, int right, int top)
    {
        for (int y = low; y < top; y++)
            for (int x = left; x < right; x++) Lay(tiles, x, y);
    }

    private void Lay(GroundTiles tiles, int x, int y)
    {
        if (!materials.Exists(m => m.Mask(x, y) == 15))
            Put(tiles, $"ground_grass_15_{x % MeadowAcross + MeadowAcross * (MeadowDown - 1 - y % MeadowDown)}", x, y);
        for (int i = 0; i < materials.Count; i++)
        {
            var material = materials[i];
            if (material.Mask(x, y) is > 0 and var mask) Put(tiles, Variant(material.Name, mask, x, y), x, y);
            float middle = material.DepthAt(new(x + 0.5f, y + 0.5f)), corner = MathF.Sqrt(0.5f) + Ragged;
            if (!material.Flows || middle < -corner) continue;
            Put(tiles, Variant(material.Name, 15, x, y), x, y, DepthsOf(i, x, y));
        }
    }

    private static void Put(GroundTiles tiles, string name, int x, int y, Rect? depths = null)
    {
        if (Sprites.Get(name) is not { } sprite) Log.Error($"{tiles.Node.Path}: there is no ground tile \"{name}\".");
        else tiles.Add(sprite, x, y, depths);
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

    /// <summary>One of the pictures there are for a mask, the same for the same place.</summary>
    private static string Variant(string name, int mask, int x, int y)
    {
        int count = 1;
        while (Sprites.Get($"ground_{name}_{mask}_{count}") != null) count++;
        uint mixed = (uint)(x * 374761393 + y * 668265263);
        mixed = (mixed ^ mixed >> 13) * 1274126177;
        return $"ground_{name}_{mask}_{(mixed ^ mixed >> 16) % (uint)count}";
    }
}
