/*
 * Checks how widgets, tables and grids work out places and sizes, by building small trees with the
 * fixture's helpers, running frames and comparing areas. Tied sides and a newly made grid are laid
 * out by a frame, while the table is asked directly through Reposition. The last test measures
 * that a settled interface allocates nothing.
 */
using System.Numerics;

namespace Hollowmere.Engine.Tests;

public sealed class LayoutTests : InterfaceFixture
{
    [Fact]
    public void Tied_sides_follow_their_box_in_the_same_frame()
    {
        var frame = Make<Widget>("frame", new(10, 0), 100, 60);
        var inside = Make<Widget>("inside", default, 5, 5, frame.Node);
        (inside.Left, inside.Right, inside.Bottom, inside.Top) = (new(0, 4), new(1, -4), new(0, 4), new(1, -4));
        var beside = Make<Widget>("beside", default, 20, 20);
        beside.Left = new(1, 3, inside.Node);
        Headless.Frames(1);
        // A side is a share of the box plus an offset: 100 wide gives 4 to 96, thus 92, and 60
        // high gives 52.
        Assert.Equal((92, 52), (inside.Width, inside.Height));
        // The frame spans -40 to 60, so the inner right side is at 56, and 3 more make 59.
        Assert.Equal(59, beside.AreaIn(Root).X, 2);
        frame.Width = 201;
        frame.Node.LocalPosition = new(0, 50);
        Headless.Frames(1);
        Assert.Equal(193, inside.Width);
        // An odd width of 201 runs from -100 to 101; the inner right side is at 97, plus 3.
        Assert.Equal(100, beside.AreaIn(Root).X, 2);
        Assert.Equal(20, beside.Width);
    }

    [Theory]
    [InlineData(Pivot.TopLeft, 0, -7)]
    [InlineData(Pivot.Center, -2, -3)]
    [InlineData(Pivot.BottomRight, -5, 0)]
    public void An_area_lies_on_whole_units_around_its_pivot(Pivot pivot, float x, float y)
    {
        var widget = Make<Widget>("w", default, 5, 7);
        widget.Pivot = pivot;
        Assert.Equal(new(x, y, 5, 7), widget.Area);
        // Moving the pivot shifts the node instead of the area, which is why the area is compared
        // in the root's space from here on.
        widget.MovePivot(Pivot.Top);
        Assert.Equal(x, widget.AreaIn(Root).X, 3);
        Assert.Equal(y, widget.AreaIn(Root).Y, 3);
    }

    [Fact]
    public void Tables_give_each_column_and_row_the_room_it_needs()
    {
        var table = Node.Create("table", Root).Add<Table>();
        table.Columns = 2;
        table.Padding = new(2, 3);
        int[] widths = [10, 20, 30, 5, 8];
        var children = widths.Select(w => Make<Widget>("c", new(99, 99), w, w, table.Node)).ToArray();
        children[3].Node.SetActive(false);
        table.Reposition();
        // The inactive fourth child takes no cell, so the fifth moves up into its place. Columns
        // are then 30 and 20 wide, rows 20 and 30 high: the second row begins at -(3 + 20 + 3) =
        // -26, and its child of 30 reaches down to -56.
        Assert.Equal([new(2, -13), new(34, -23), new(2, -56), new(34, -34)],
            new[] { 0, 1, 2, 4 }.Select(i => Round(children[i].AreaIn(table.Node).Min)));
        Assert.Equal(new(2 + 30 + 2 + 20 + 2, 3 + 20 + 3 + 30 + 3), table.Size);
    }

    [Fact]
    public void A_grid_fills_rows_of_equal_cells()
    {
        var grid = Node.Create("grid", Root).Add<Grid>();
        (grid.Limit, grid.Cell, grid.Pivot) = (3, new(10, 20), Pivot.Top);
        for (int i = 0; i < 5; i++) Node.Create("c" + i, grid.Node);
        Headless.Frames(1);                         // being switched on asks for it
        Assert.Equal([new(-10, 0), new(0, 0), new(10, 0), new(-10, -20), new(0, -20)], grid.Node.Children.Select(c => c.LocalPosition));
    }

    [Fact]
    public void An_interface_at_rest_costs_no_layout_and_no_garbage()
    {
        var frame = Make<Widget>("frame");
        for (int i = 0; i < 50; i++)
        {
            var label = Make<Label>("label", new(i, 0), 50, 20, frame.Node);
            (label.Font, label.Text, label.Left) = (Font, "steady", new(0, i));
        }
        // These frames let layout settle before the allocation count is read.
        Headless.Frames(5);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Headless.Frames(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static Vector2 Round(Vector2 v) => new(MathF.Round(v.X), MathF.Round(v.Y));
}
