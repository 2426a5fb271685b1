using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>Puts the active children into rows and columns that are as high and wide as their widgets need.</summary>
public sealed class Table : Arrangement
{
    /// <summary>Children in a row; 0 puts all into one.</summary>
    public int Columns;
    public Vector2 Padding;

    /// <summary>The point of the whole table that stands on the node.</summary>
    public Pivot Pivot = Pivot.TopLeft;

    /// <summary>Where a child lies in its cell.</summary>
    public Pivot CellAlignment = Pivot.TopLeft;

    /// <summary>Gives the widget on the table's own node the table's size, so that a frame can be tied to it.</summary>
    public bool ResizeWidget;

    /// <summary>The size after the last arrangement.</summary>
    public Vector2 Size { get; private set; }

    protected override void Arrange(List<Node> children)
    {
        int columns = Columns > 0 ? Columns : Math.Max(1, children.Count), rows = (children.Count + columns - 1) / columns;
        Span<Rect> bounds = children.Count <= 64 ? stackalloc Rect[children.Count] : new Rect[children.Count];
        Span<float> widths = columns <= 64 ? stackalloc float[columns] : new float[columns];
        Span<float> heights = rows <= 64 ? stackalloc float[rows] : new float[rows];
        widths.Clear();
        heights.Clear();
        for (int i = 0; i < children.Count; i++)
        {
            bounds[i] = Bounds.Of(children[i], Node) ?? new(children[i].LocalPosition.X, children[i].LocalPosition.Y, 0, 0);
            widths[i % columns] = MathF.Max(widths[i % columns], bounds[i].Width);
            heights[i / columns] = MathF.Max(heights[i / columns], bounds[i].Height);
        }
        Size = new(Sum(widths) + Padding.X * (columns + 1), Sum(heights) + Padding.Y * (rows + 1));
        if (ResizeWidget) Get<Widget>()?.Resize((int)Size.X, (int)Size.Y);
        float left = -MathF.Floor(Size.X * ((int)Pivot % 3) / 2), y = MathF.Floor(Size.Y * ((int)Pivot / 3) / 2) - Padding.Y, x = 0;
        for (int i = 0; i < children.Count; i++)
        {
            var (column, row) = (i % columns, i / columns);
            if (column == 0) x = left + Padding.X;
            float freeX = widths[column] - bounds[i].Width, freeY = heights[row] - bounds[i].Height;
            var corner = new Vector2(x + MathF.Floor(freeX * ((int)CellAlignment % 3) / 2), y - MathF.Floor(freeY * ((int)CellAlignment / 3) / 2));
            children[i].LocalPosition += corner - new Vector2(bounds[i].X, bounds[i].Top);
            x += widths[column] + Padding.X;
            if (column == columns - 1) y -= heights[row] + Padding.Y;
        }
    }

    private static float Sum(Span<float> values)
    {
        float sum = 0;
        foreach (float value in values) sum += value;
        return sum;
    }
}
