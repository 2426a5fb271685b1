using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Ground laid in tiles. Its corner points lie on whole units of the node, grass is everywhere, and
/// patches put other materials over it. Which tile meets which is worked out here, so content only says what lies where.
/// </summary>
public sealed class GroundView : Behaviour
{
    private const int ChunkSize = 8;

    /// <summary>Tiles across and up.</summary>
    public int Width = 16, Height = 16;

    /// <summary>Where the lower left corner lies, on whole units of the node.</summary>
    public Vector2 Corner;

    public List<GroundPatch> Patches = [];
    public List<GroundLitter> Litter = [];

    private GroundLayers? layers;

    /// <summary>What lies on top at a place in the world: empty where there is only grass, null beyond the edges.</summary>
    public string? MaterialAt(Vector2 world)
    {
        var at = (world - Node.Position) / Node.Scale - Corner;
        return layers != null && at.X >= 0 && at.Y >= 0 && at.X < Width && at.Y < Height ? layers.TopAt(at) : null;
    }

    protected internal override void OnDestroy() => layers?.Depths.Unload();

    protected internal override void OnWake()
    {
        layers = new GroundLayers(Width, Height, [.. Patches.Select(p => p.Moved(-Corner))]);
        for (int y = 0; y < Height; y += ChunkSize)
            for (int x = 0; x < Width; x += ChunkSize)
                Lay(layers, new(x, y, Math.Min(ChunkSize, Width - x), Math.Min(ChunkSize, Height - y)));
    }

    /// <summary>What lies there is worked out when a camera first comes near.</summary>
    private void Lay(GroundLayers layers, Rect area)
    {
        var tiles = Node.Add<GroundTiles>();
        (tiles.Corner, tiles.Layers, tiles.Area) = (Corner, layers, area);
        if (Litter.Count == 0) return;
        var decals = Node.Add<GroundDecals>();
        (decals.Corner, decals.Layers, decals.Litter, decals.Area) = (Corner, layers, Litter, area);
    }
}
