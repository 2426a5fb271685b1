/*
 * Covers a grid of cells greedily with squares. FillRectWithSquares scans for the first free cell,
 * FindSide picks a side by asking IsFree, and Take marks the cells in the shared map so that the
 * scan skips them. With sides 2 and 1, a 3 by 2 rectangle gives one square of 2 and two of 1.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public static partial class NQCommon
{
    /// <summary>Tiles a rectangle of cells with squares of the given sides, the largest that fits first, column by column.</summary>
    public static List<Rect> FillRectWithSquares(IEnumerable<int> available_squares, IntVector2 rect)
    {
        var squares = new List<Rect>();
        var taken = new bool[rect.x, rect.y];
        // FindSide returns the first side that fits, so this order makes it the largest.
        int[] sides = [.. available_squares.OrderDescending()];
        for (var x = 0; x < rect.x; x++)
        {
            for (var y = 0; y < rect.y; y++)
            {
                if (taken[x, y]) continue;
                var side = FindSide(sides, taken, x, y);
                Take(taken, x, y, side);
                squares.Add(new Rect(x, y, side, side));
            }
        }
        return squares;
    }

    private static int FindSide(int[] sides, bool[,] taken, int x, int y)
    {
        foreach (var side in sides)
        {
            if (IsFree(taken, x, y, side)) return side;
        }
        var (width, height) = (taken.GetLength(0), taken.GetLength(1));
        Log.Warning("FillRectWithSquares() couldn't fill rectangle correctly! (Maybe you don't have 1x1 square?)\n"
            + $"Didn't fill square at ({x}, {y}) of square {width}x{height}");
        // Nothing fits, so the smallest side is used anyway, or 0 when there are no sides.
        return sides.LastOrDefault();
    }

    private static bool IsFree(bool[,] taken, int x, int y, int side)
    {
        // The bounds come first, since the loops below index the map unchecked.
        if (x + side > taken.GetLength(0) || y + side > taken.GetLength(1)) return false;
        for (var i = x; i < x + side; i++)
        {
            for (var j = y; j < y + side; j++)
            {
                if (taken[i, j]) return false;
            }
        }
        return true;
    }

    private static void Take(bool[,] taken, int x, int y, int side)
    {
        for (var i = x; i < x + side; i++)
        {
            for (var j = y; j < y + side; j++)
            {
                // Reached only with the fallback side, which may stick out of the map; marking
                // stops at the first cell outside.
                if (i >= taken.GetLength(0) || j >= taken.GetLength(1))
                {
                    Log.Error($"Map is out of range: {i}, {j}");
                    return;
                }
                taken[i, j] = true;
            }
        }
    }
}
