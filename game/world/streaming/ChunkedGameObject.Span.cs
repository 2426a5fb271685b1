/*
 * Turns the sprites and lit lamps of an object into a span of chunks. Init unites their boxes
 * through Measure and keeps the result relative to the node; RecalculateChunk adds it to the
 * node's present chunk. Reading bounds measures on demand, but RecalculateChunk doesn't and works
 * with whatever _bounds holds.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// How much room the thing takes: its pictures and the reach of its lamps, in chunks.
public sealed partial class ChunkedGameObject
{
    private static readonly List<Visual> _visuals = [];

    private Rect _bounds;
    private bool _inited;

    /// <summary>Around the node's place.</summary>
    public Rect bounds
    {
        get
        {
            Init(false);
            return _bounds;
        }
    }

    /// <summary>Measures once, and again after the object became something else.</summary>
    public void Init(bool init_after_change_wgo)
    {
        if (_inited && !init_after_change_wgo) return;
        _inited = true;
        var all = Rect.Around(Node.Position, SnorvConsts.GRID_SIZE_VECTOR2);
        Measure(Node, Matrix3x2.Identity, ref all);
        if (Get<WorldGameObject>() is { is_player: false } wgo)
        {
            // What has never been near is not drawn yet, but must not pop up once it is.
            if (wgo.GetWOP() == null && wgo.FindLook() is { } look) Measure(look.Node, Node.World, ref all);
            always_active |= wgo.obj_def?.always_active == true;
        }
        var at = Node.Position;
        // Kept as a distance from the node, so a move needs no new measuring: a left edge at 90
        // with the node at 100 is stored as -10.
        _bounds = all with { X = all.X - at.X, Y = all.Y - at.Y };
        RecalculateChunk();
    }

    private static void Measure(Node node, in Matrix3x2 to_world, ref Rect all)
    {
        node.GetAllBelow(_visuals, inactiveToo: true);
        foreach (var visual in _visuals)
        {
            // Sprites count even while switched off, lamps only while lit. Rect.Around takes a
            // full width, so a lamp of range 3 adds a square of 6.
            if (visual is SpriteView) all = all.Union(visual.Bounds.Transform(to_world));
            else if (visual is PointLight { Enabled: true, Node.ActiveSelf: true } lamp)
                all = all.Union(Rect.Around(Vector2.Transform(lamp.Node.Position, to_world), new Vector2(lamp.Range * 2)));
        }
        _visuals.Clear();
    }

    public void RecalculateChunk()
    {
        GetChunk(Node, out chunk_x, out chunk_y);
        var (left, low) = (chunk_x + Span(_bounds.X), chunk_y + Span(_bounds.Y));
        var (right, high) = (chunk_x + Span(_bounds.Right), chunk_y + Span(_bounds.Top));
        // chunk_x and chunk_y are already new here; a scan is asked for only when the span
        // differs.
        if ((left, low, right, high) == (chunk_x_min, chunk_y_min, chunk_x_max, chunk_y_max)) return;
        (chunk_x_min, chunk_y_min, chunk_x_max, chunk_y_max) = (left, low, right, high);
        ChunkManager.RequestScan();
    }

    public static void GetChunk(Node node, out int x, out int y) =>
        (x, y) = (ChunkManager.ChunkOf(node.Position.X), ChunkManager.ChunkOf(node.Position.Y));

    /// <summary>
    /// Rounds towards the greater number: an edge at 1.2 chunks gives 2, one at -1.2 gives -1.
    /// </summary>
    private static int Span(float edge) => (int)MathF.Ceiling(edge / ChunkManager.CHUNK_SIZE);
}
