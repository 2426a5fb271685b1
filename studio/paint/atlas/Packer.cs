/*
 * Lays rectangles out in rows, for widths that double from 128 up to MaxSize. Pack sorts once and
 * lets Rows try each width until the result is no higher than wide; at the last width any height
 * up to MaxSize will do. Places are returned in the order of the input, not of the sorting.
 */
namespace Hollowmere.Studio.Paint;

/// <summary>Finds places for rectangles in one picture: tallest first, in rows.</summary>
public static class Packer
{
    public const int Padding = 2, MaxSize = 2048;

    public static (int Width, int Height, (int X, int Y)[] Places) Pack(IReadOnlyList<(int Width, int Height)> sizes)
    {
        int[] order = [.. Enumerable.Range(0, sizes.Count).OrderByDescending(i => sizes[i].Height).ThenByDescending(i => sizes[i].Width)];
        for (int width = 128; width <= MaxSize; width *= 2)
        {
            var (height, places) = Rows(sizes, order, width);
            if (height <= width || (width == MaxSize && height <= MaxSize)) return (width, height, places);
        }
        throw new InvalidOperationException($"The sprites do not fit into {MaxSize} x {MaxSize}; give some of them an atlas of their own.");
    }

    private static (int Height, (int X, int Y)[] Places) Rows(IReadOnlyList<(int Width, int Height)> sizes, int[] order, int width)
    {
        var places = new (int X, int Y)[sizes.Count];
        int x = Padding, y = Padding, row = 0;
        foreach (int i in order)
        {
            // A rectangle too wide for this sheet makes the height int.MaxValue, which Pack
            // refuses at every width.
            if (sizes[i].Width + 2 * Padding > width) return (int.MaxValue, places);
            if (x + sizes[i].Width + Padding > width) (x, y, row) = (Padding, y + row + Padding, 0);
            places[i] = (x, y);
            x += sizes[i].Width + Padding;
            row = Math.Max(row, sizes[i].Height);
        }
        return (y + row + Padding, places);
    }
}
