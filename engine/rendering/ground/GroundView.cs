using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Ground laid in tiles. Its corner points lie on whole units of the node, from (0, 0) up; grass is everywhere, and
/// patches put other materials over it. Which tile meets which is worked out here, so content only says what lies where.
/// </summary>
public sealed class GroundView : Behaviour
{
    private const int ChunkSize = 8;

    /// <summary>Tiles across and up.</summary>
    public int Width = 16, Height = 16;

    public List<GroundPatch> Patches = [];
    public List<GroundLitter> Litter = [];

    protected internal override void OnWake()
    {
        var layers = new GroundLayers(Width, Height, Patches);
        for (int y = 0; y < Height; y += ChunkSize)
            for (int x = 0; x < Width; x += ChunkSize)
                Lay(layers, x, y, Math.Min(x + ChunkSize, Width), Math.Min(y + ChunkSize, Height));
    }

    private void Lay(GroundLayers layers, int left, int low, int right, int top)
    {
        layers.Lay(Node.Add<GroundChunk>(), left, low, right, top);
        if (Litter.Count == 0) return;
        var strewn = Node.Add<GroundChunk>();
        strewn.Order = 1;                   // over the next chunk's tiles, too
        foreach (var litter in Litter) litter.Strew(strewn, layers, left, low, right, top);
    }
}

/// <summary>A material over a part of the ground: along a line of some width, or in a box.</summary>
public sealed class GroundPatch
{
    /// <summary>As in the tiles' names: "path" is drawn with ground_path_....</summary>
    public string Material = "";

    public List<Vector2> Line = [];
    public float Wide = 1;
    public Rect Box;

    public bool Covers(Vector2 point)
    {
        if (Box.Width > 0 && point.X >= Box.X && point.Y >= Box.Y && point.X <= Box.Right && point.Y <= Box.Top) return true;
        for (int i = 0; i < Line.Count; i++)
            if (Distance(point, Line[Math.Max(i - 1, 0)], Line[i]) <= Wide / 2) return true;
        return false;
    }

    private static float Distance(Vector2 point, Vector2 from, Vector2 to)
    {
        var way = to - from;
        float along = way == default ? 0 : Math.Clamp(Vector2.Dot(point - from, way) / way.LengthSquared(), 0, 1);
        return Vector2.Distance(point, from + way * along);
    }
}
