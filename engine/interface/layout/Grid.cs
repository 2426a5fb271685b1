using System.Numerics;

namespace Hollowmere.Engine;

public enum GridFlow { Rows, Columns }

/// <summary>
/// Puts the active children into equal cells, beginning at the node. It does so when asked and when it is switched on;
/// <see cref="Arrangement.RepositionLater"/> asks for the next late update, when everybody has changed what he wanted to change.
/// </summary>
public sealed class Grid : Arrangement
{
    public Vector2 Cell = new(32, 32);
    public GridFlow Flow;

    /// <summary>Cells in a row (or column); 0 for no end.</summary>
    public int Limit;

    /// <summary>The point of the whole grid that stands on the node.</summary>
    public Pivot Pivot = Pivot.TopLeft;

    protected override void Arrange(List<Node> children)
    {
        int limit = Limit > 0 ? Limit : Math.Max(1, children.Count);
        int across = Math.Min(limit, children.Count), down = (children.Count + limit - 1) / limit;
        if (Flow == GridFlow.Columns) (across, down) = (down, across);
        // The pivot counts from the first cell's middle to the last one's.
        var corner = new Vector2(-(across - 1) * Cell.X * ((int)Pivot % 3) / 2, (down - 1) * Cell.Y * ((int)Pivot / 3) / 2);
        corner = new(MathF.Floor(corner.X), MathF.Floor(corner.Y));
        for (int i = 0; i < children.Count; i++)
        {
            var (column, row) = Flow == GridFlow.Rows ? (i % limit, i / limit) : (i / limit, i % limit);
            children[i].LocalPosition = corner + new Vector2(column * Cell.X, -row * Cell.Y);
        }
    }
}
