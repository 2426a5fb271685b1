using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// The cells as they are seen: chalk lines on free ground, dull red where something stands, and a line around the zone.
public sealed partial class BuildGrid
{
    /// <summary>Art pixels of a cell.</summary>
    private const int PIXELS = BUILD_GRID_SIZE / 2;

    private const int HATCH = 4;

    private static readonly Color _chalk = new(1, 0.96f, 0.82f, 0.17f);
    private static readonly Color _tile_line = new(1, 0.96f, 0.82f, 0.34f);
    private static readonly Color _border = new(1, 0.96f, 0.82f, 0.75f);
    private static readonly Color _free = new(1, 0.96f, 0.82f, 0.05f);
    private static readonly Color _busy = new(0.62f, 0.16f, 0.14f, 0.2f);
    private static readonly Color _busy_hatch = new(0.72f, 0.2f, 0.17f, 0.38f);
    private static readonly Color _totem = new(0.5f, 0.75f, 1, 0.2f);

    private PaintedPicture? _picture;
    private SpriteView? _view;
    private Vector2 _totem_place;
    private float _totem_reach;

    /// <summary>Tints what a totem will reach from there; 0 takes the tint away.</summary>
    public void RedrawTotemRadius(Vector2 place, float radius)
    {
        if ((place, radius * BUILD_GRID_SIZE) == (_totem_place, _totem_reach)) return;
        var before = (_totem_place, _totem_reach);
        (_totem_place, _totem_reach) = (place, radius * BUILD_GRID_SIZE);
        for (var y = 0; y < _rows; y++)
            for (var x = 0; x < _columns; x++)
                if (IsReached(x, y, before) != IsReached(x, y, (_totem_place, _totem_reach))) PaintCell(x, y);
    }

    private void Paint()
    {
        var (width, height) = (_columns * PIXELS, _rows * PIXELS);
        if (_picture is null || (_picture.Texture.Width, _picture.Texture.Height) != (width, height))
        {
            _picture?.Unload();
            _picture = new("build grid", width, height);
            _view ??= Node.Add<SpriteView>();
            (_view.Sprite, _view.Layer) = (_picture.Sprite, SortingLayer.Named("on_ground_3"));
        }
        _totem_reach = 0;
        (Node.Position, Node.Depth) = (area.Center, current_sub_zone_configuration.z_build_grid_sorting);
        for (var y = 0; y < _rows; y++) for (var x = 0; x < _columns; x++) PaintCell(x, y);
    }

    private void PaintCell(int x, int y)
    {
        var cell = _cells[y * _columns + x];
        var (left, low) = (IsBorder(cell, x - 1, y), IsBorder(cell, x, y - 1));
        var (right, top) = (IsBorder(cell, x + 1, y), IsBorder(cell, x, y + 1));
        var reached = IsReached(x, y, (_totem_place, _totem_reach));
        // A tile begins half a cell before each third point.
        var (tile_x, tile_y) = (IsTileStart(_left + x), IsTileStart(_low + y));
        for (var py = 0; py < PIXELS; py++)
            for (var px = 0; px < PIXELS; px++)
            {
                Color color;
                if (cell == Cell.Outside) color = Color.Clear;
                else if ((left && px == 0) || (right && px == PIXELS - 1) || (low && py == 0) || (top && py == PIXELS - 1)) color = _border;
                else if (cell is Cell.Busy or Cell.Doorstep) color = (px + py) % HATCH == 0 ? _busy_hatch : _busy;
                else if ((px == 0 && tile_x) || (py == 0 && tile_y)) color = _tile_line;
                else if (px == 0 || py == 0) color = _chalk;
                else color = reached ? _totem : _free;
                _picture![x * PIXELS + px, (_rows - y) * PIXELS - 1 - py] = color;
            }
    }

    private static bool IsTileStart(int coordinate) => ((coordinate % BUILD_GRID_DIVIDER) + BUILD_GRID_DIVIDER) % BUILD_GRID_DIVIDER == 0;

    private bool IsBorder(Cell cell, int x, int y) =>
        cell != Cell.Outside && (x < 0 || y < 0 || x >= _columns || y >= _rows || _cells[y * _columns + x] == Cell.Outside);

    private bool IsReached(int x, int y, (Vector2 Place, float Reach) totem) =>
        totem.Reach > 0 && Vector2.DistanceSquared(new Vector2(_left + x, _low + y) * BUILD_GRID_SIZE, totem.Place) <= totem.Reach * totem.Reach;
}
