using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One cell that a thing would cover, or the one under the pointer.</summary>
public sealed class FlowGridCell : Behaviour
{
    private const int PIXELS = BuildGrid.BUILD_GRID_SIZE / 2;

    private static readonly Color _good = new(0.78f, 0.93f, 0.55f);
    private static readonly Color _bad = new(0.95f, 0.36f, 0.28f);

    private static PaintedPicture? _picture;

    private bool? _is_red;

    public static FlowGridCell Create(Node parent, Vector2 position)
    {
        var node = Node.Create("cell", parent);
        node.Position = position;
        var view = node.Add<SpriteView>();
        var look = BuildGrid.me.current_sub_zone_configuration;
        (view.Sprite, view.Order) = ((_picture ??= Draw()).Sprite, look.override_grid_cell_sorting_order ? look.grid_cell_sorting_order : 1);
        var cell = node.Add<FlowGridCell>();
        cell.SetRedColorState(false);
        return cell;
    }

    /// <summary>What is in the way is seen through the thing that shall stand there.</summary>
    public void SetRedColorState(bool red)
    {
        if (_is_red == red) return;
        _is_red = red;
        var view = Get<SpriteView>()!;
        (view.Tint, view.Layer) = red ? (_bad, SortingLayer.Named("over")) : (_good, SortingLayer.Named(BuildGrid.me.current_sub_zone_configuration.build_cell_sorting_layer));
    }

    /// <summary>A pane with a clearer rim and open corners.</summary>
    private static PaintedPicture Draw()
    {
        var picture = new PaintedPicture("build cell", PIXELS, PIXELS);
        for (var y = 0; y < PIXELS; y++)
            for (var x = 0; x < PIXELS; x++)
            {
                var (to_side, to_end) = (Math.Min(x, PIXELS - 1 - x), Math.Min(y, PIXELS - 1 - y));
                picture[x, y] = Color.White.WithAlpha(to_side + to_end == 0 ? 0 : Math.Min(to_side, to_end) == 0 ? 0.85f : 0.36f);
            }
        return picture;
    }
}
