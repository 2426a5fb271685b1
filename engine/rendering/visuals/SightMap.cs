/*
 * Sorts visuals into a sparse grid of squares in sixteen sizes, so that a search looks into few
 * places. Place files a visual under the cell that holds its middle; Find goes through the levels
 * in use and tests the bounds of what lies in cells near the area. Emptied cells leave the
 * dictionary and wait on a stack for their next use. The bounds themselves stay in the visual,
 * whose LastBounds must be up to date when Find reads them.
 */
using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Finds the visuals in a rectangle without asking the others. Each lies in one cell, of a level whose cells are at
/// least as large as itself; so it reaches out of its cell by half a cell at most.
/// </summary>
internal sealed class SightMap
{
    private const float SmallestCell = 256;
    private const int Levels = 16;

    private readonly Dictionary<SightCell.Address, SightCell> cells = [];
    private readonly Stack<SightCell> spare = new();
    private readonly int[] cellsOfLevel = new int[Levels];

    public void Place(Visual visual, in Rect bounds)
    {
        var address = AddressOf(bounds);
        // A move inside one cell needs no work here, since Pick reads the new bounds from the
        // visual.
        if (visual.Cell?.At == address) return;
        Remove(visual);
        if (!cells.TryGetValue(address, out var cell))
        {
            if (spare.TryPop(out cell)) cell.At = address; else cell = new(address);
            cells[address] = cell;
            cellsOfLevel[address.Level]++;
        }
        cell.Add(visual);
    }

    public void Remove(Visual visual)
    {
        if (visual.Cell is not { } cell) return;
        cell.Remove(visual);
        if (cell.Count > 0) return;
        cells.Remove(cell.At);
        cellsOfLevel[cell.At.Level]--;
        spare.Push(cell);
    }

    public void Find(in Rect area, List<Visual> found)
    {
        for (int level = 0; level < Levels; level++)
        {
            if (cellsOfLevel[level] == 0) continue;
            float size = SmallestCell * (1 << level);
            // Half a cell more on both sides reaches visuals that stick out of their cells: at
            // level 0, x from 300 to 500 gives 0.67 to 2.45, so columns 0 to 2.
            var (from, to) = (area.Min / size - new Vector2(0.5f), area.Max / size + new Vector2(0.5f));
            // A view wider than all that is there: walk what is there.
            if ((to.X - from.X) * (to.Y - from.Y) > cellsOfLevel[level] * 4f) FindByWalking(level, area, found);
            else FindByPlace(level, Whole(from), Whole(to), area, found);
        }
    }

    private void FindByPlace(int level, (int X, int Y) from, (int X, int Y) to, in Rect area, List<Visual> found)
    {
        for (int y = from.Y; y <= to.Y; y++)
            for (int x = from.X; x <= to.X; x++)
                if (cells.TryGetValue(new(level, x, y), out var cell)) Pick(cell, area, found);
    }

    private void FindByWalking(int level, in Rect area, List<Visual> found)
    {
        foreach (var cell in cells.Values) if (cell.At.Level == level) Pick(cell, area, found);
    }

    private static void Pick(SightCell cell, in Rect area, List<Visual> found)
    {
        for (int i = 0; i < cell.Count; i++) if (cell.Items[i].LastBounds.Overlaps(area)) found.Add(cell.Items[i]);
    }

    private static SightCell.Address AddressOf(in Rect bounds)
    {
        float largest = MathF.Max(bounds.Width, bounds.Height);
        // Something 600 wide passes 256 and 512 and stops at 1024, which is level 2.
        int level = 0;
        while (level < Levels - 1 && SmallestCell * (1 << level) < largest) level++;
        var (x, y) = Whole(bounds.Center / (SmallestCell * (1 << level)));
        return new(level, x, y);
    }

    /// <summary>
    /// Floor comes before the cast, which alone would put both -0.3 and 0.3 into cell 0.
    /// </summary>
    private static (int X, int Y) Whole(Vector2 v) => ((int)MathF.Floor(v.X), (int)MathF.Floor(v.Y));
}
