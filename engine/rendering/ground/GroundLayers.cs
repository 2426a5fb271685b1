using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Works out the tiles of a ground. Each corner point has its materials; a tile takes, for each material, the picture that
/// fits the corners that have it: 1 upper left, 2 upper right, 4 lower right, 8 lower left.
/// </summary>
internal sealed class GroundLayers
{
    private const int MeadowAcross = 12, MeadowDown = 8;        // the grass is one large picture cut into tiles

    private readonly List<(string Name, bool[,] Points)> materials = [];

    public GroundLayers(int width, int height, List<GroundPatch> patches)
    {
        foreach (var patch in patches)
        {
            if (materials.Find(m => m.Name == patch.Material).Points is not { } points)
                materials.Add((patch.Material, points = new bool[width + 1, height + 1]));
            for (int y = 0; y <= height; y++)
                for (int x = 0; x <= width; x++) points[x, y] |= patch.Covers(new(x, y));
        }
    }

    /// <summary>The uppermost material at a place; empty where there is grass.</summary>
    public string TopAt(Vector2 place)
    {
        int x = (int)MathF.Round(place.X), y = (int)MathF.Round(place.Y);
        return materials.FindLast(m => m.Points[x, y]).Name ?? "";
    }

    public void Lay(GroundChunk chunk, int left, int low, int right, int top)
    {
        for (int y = low; y < top; y++)
            for (int x = left; x < right; x++)
            {
                if (!materials.Exists(m => Mask(m.Points, x, y) == 15)) Put(chunk, $"ground_grass_15_{x % MeadowAcross + MeadowAcross * (MeadowDown - 1 - y % MeadowDown)}", x, y);
                foreach (var (name, points) in materials)
                    if (Mask(points, x, y) is > 0 and var mask) Put(chunk, $"ground_{name}_{mask}_{Variant(name, mask, x, y)}", x, y);
            }
    }

    private static void Put(GroundChunk chunk, string name, int x, int y)
    {
        if (Sprites.Get(name) is not { } sprite) Log.Error($"{chunk.Node.Path}: there is no ground tile \"{name}\".");
        else chunk.Add(sprite, new(x, y + 1));          // tiles hang from their upper left corner
    }

    private static int Mask(bool[,] points, int x, int y) =>
        (points[x, y + 1] ? 1 : 0) | (points[x + 1, y + 1] ? 2 : 0) | (points[x + 1, y] ? 4 : 0) | (points[x, y] ? 8 : 0);

    /// <summary>One of the pictures there are for a mask, the same for the same place.</summary>
    private static int Variant(string name, int mask, int x, int y)
    {
        int count = 1;
        while (Sprites.Get($"ground_{name}_{mask}_{count}") != null) count++;
        uint mixed = (uint)(x * 374761393 + y * 668265263);
        mixed = (mixed ^ mixed >> 13) * 1274126177;
        return (int)((mixed ^ mixed >> 16) % (uint)count);
    }
}
