/*
 * Paints the table of cells into one texture that covers the area of the grid. Paint fits the
 * texture to the table and draws every cell; RedrawTotemRadius draws only those that the floating
 * totem reached before or reaches now. Both go through PaintCell, which picks a colour for each
 * pixel and lets Tint lay the reach of the totems over it. Show has to measure the cells and call
 * FindTotems before Paint, since the picture is made from both.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// The cells as they are seen: chalk lines on free ground, dull red where something stands, a line around the zone,
// and blue as far as totems reach.
public sealed partial class BuildGrid
{
    /// <summary>Art pixels of a cell.</summary>
    private const int PIXELS = BUILD_GRID_SIZE / 2;

    /// <summary>
    /// Every fourth diagonal of pixels in a taken cell is drawn darker or lighter than its ground,
    /// as a stripe.
    /// </summary>
    private const int HATCH = 4;

    private static readonly Color _chalk = new(1, 0.96f, 0.82f, 0.17f);
    private static readonly Color _tile_line = new(1, 0.96f, 0.82f, 0.34f);
    private static readonly Color _border = new(1, 0.96f, 0.82f, 0.75f);
    private static readonly Color _free = new(1, 0.96f, 0.82f, 0.05f);
    private static readonly Color _busy = new(0.62f, 0.16f, 0.14f, 0.2f);
    private static readonly Color _busy_hatch = new(0.72f, 0.2f, 0.17f, 0.38f);
    private static readonly Color _reach = new(0.25f, 0.55f, 1, 0.3f);
    private static readonly Color _reach_rim = new(0.62f, 0.84f, 1, 0.8f);

    /// <summary>The first is the one that floats, the others stand in the zone.</summary>
    private readonly List<Reach> _totems = [default];
    private PaintedPicture? _picture;
    private SpriteView? _view;

    /// <summary>Tints what the floating thing will reach from where it is, if it is a totem.</summary>
    /// <returns>Whether that is something else than before.</returns>
    public bool RedrawTotemRadius(WorldGameObject? floating)
    {
        // Reaches compare by value, and their middle is snapped to a cell, so moving within one
        // cell repaints nothing.
        var (before, now) = (_totems[0], Reach.Of(floating));
        if (now == before) return false;
        // Stored before painting, because PaintCell reads the list. Cells of the old reach are
        // painted too, to lose their blue.
        _totems[0] = now;
        for (var y = 0; y < _rows; y++)
            for (var x = 0; x < _columns; x++)
                if (before.Covers(_left + x, _low + y) || now.Covers(_left + x, _low + y)) PaintCell(x, y);
        return true;
    }

    private void FindTotems(WorldZone zone)
    {
        _totems.Clear();
        // Keeps the first place for the floating thing; a default reach has radius 0 and covers
        // nothing.
        _totems.Add(default);
        foreach (var wgo in zone.GetZoneWGOs()) if (Reach.Of(wgo) is { Radius: > 0 } reach) _totems.Add(reach);
    }

    private void Paint()
    {
        var (width, height) = (_columns * PIXELS, _rows * PIXELS);
        // A texture of the right size is painted over; only another number of columns or rows
        // calls for a new one.
        if (_picture is null || (_picture.Texture.Width, _picture.Texture.Height) != (width, height))
        {
            _picture?.Unload();
            _picture = new("build grid", width, height);
            _view ??= Node.Add<SpriteView>();
            (_view.Sprite, _view.Layer) = (_picture.Sprite, SortingLayer.Named("on_ground_3"));
        }
        (Node.Position, Node.Depth) = (area.Center, current_sub_zone_configuration.z_build_grid_sorting);
        for (var y = 0; y < _rows; y++) for (var x = 0; x < _columns; x++) PaintCell(x, y);
    }

    private void PaintCell(int x, int y)
    {
        var cell = _cells[y * _columns + x];
        // An edge is a border where the neighbour on that side lies outside the zone.
        var (left, low) = (IsBorder(cell, x - 1, y), IsBorder(cell, x, y - 1));
        var (right, top) = (IsBorder(cell, x + 1, y), IsBorder(cell, x, y + 1));
        var (column, row) = (_left + x, _low + y);
        var is_reached = cell != Cell.Outside && IsReachedByTotem(column, row);
        // A tile begins half a cell before each third point.
        var (tile_x, tile_y) = (IsTileStart(column), IsTileStart(row));
        for (var py = 0; py < PIXELS; py++)
            for (var px = 0; px < PIXELS; px++)
            {
                Color color;
                // The first match wins, so the zone's border is drawn over hatching, and hatching
                // over the tile lines.
                if (cell == Cell.Outside) color = Color.Clear;
                else if ((left && px == 0) || (right && px == PIXELS - 1) || (low && py == 0) || (top && py == PIXELS - 1)) color = _border;
                else if (cell is Cell.Busy or Cell.Doorstep) color = (px + py) % HATCH == 0 ? _busy_hatch : _busy;
                else if ((px == 0 && tile_x) || (py == 0 && tile_y)) color = _tile_line;
                else if (px == 0 || py == 0) color = _chalk;
                else color = _free;
                if (is_reached) color = Tint(color, column, row, px, py);
                // Cells count upwards, the rows of the picture downwards. With 10 rows of 16
                // pixels the lowest line of cell row 0 lands in 159, the highest of row 9 in 0.
                _picture![x * PIXELS + px, (_rows - y) * PIXELS - 1 - py] = color;
            }
    }

    public bool IsReachedByTotem(int column, int row)
    {
        foreach (var reach in _totems) if (reach.Covers(column, row)) return true;
        return false;
    }

    /// <summary>Each totem draws its rim, and where two reach it is the bluer.</summary>
    private Color Tint(Color color, int column, int row, int px, int py)
    {
        foreach (var reach in _totems)
        {
            if (!reach.Covers(column, row)) continue;
            // Only pixels at the edge of a cell look at a neighbour. An inner pixel asks about its
            // own cell, which is covered, and so is never rim.
            var is_rim = !reach.Covers(column + Outwards(px), row) || !reach.Covers(column, row + Outwards(py));
            color = Over(is_rim ? _reach_rim : _reach, color);
        }
        return color;

        static int Outwards(int pixel) => pixel == 0 ? -1 : pixel == PIXELS - 1 ? 1 : 0;
    }

    /// <summary>
    /// Lays one see-through colour on another. A reach of 0.3 over free ground of 0.05 gives alpha
    /// 0.3 + 0.05 * 0.7 = 0.335, and the mix leans 0.3 / 0.335, about 0.9, to the blue. The top
    /// must not be fully clear, or two clear colours would divide by zero.
    /// </summary>
    private static Color Over(Color top, Color below)
    {
        var alpha = top.A + below.A * (1 - top.A);
        return Color.Lerp(below, top, top.A / alpha).WithAlpha(alpha);
    }

    /// <summary>
    /// Holds below zero as well: -3 begins a tile, -2 and -1 do not.
    /// </summary>
    private static bool IsTileStart(int coordinate) => ((coordinate % BUILD_GRID_DIVIDER) + BUILD_GRID_DIVIDER) % BUILD_GRID_DIVIDER == 0;

    /// <summary>
    /// Beyond the table counts as outside, and is tested before the table is read.
    /// </summary>
    private bool IsBorder(Cell cell, int x, int y) =>
        cell != Cell.Outside && (x < 0 || y < 0 || x >= _columns || y >= _rows || _cells[y * _columns + x] == Cell.Outside);

    /// <summary>Of a totem, in cells. Other things have none.</summary>
    private readonly record struct Reach(Vector2 Middle, float Radius)
    {
        public static Reach Of(WorldGameObject? wgo) =>
            wgo.Alive() is { is_removed: false, obj_def: { } kind } totem && kind.IsTotem() ? new(Snap(totem.pos) / BUILD_GRID_SIZE, kind.totem_radius) : default;

        /// <summary>
        /// Measured between the middles of cells, the radius included: radius 2 covers a cell two
        /// to the side, but not one two over and one up, as 5 is more than 4.
        /// </summary>
        public bool Covers(int column, int row) => Radius > 0 && Vector2.DistanceSquared(new(column, row), Middle) <= Radius * Radius;
    }
}
