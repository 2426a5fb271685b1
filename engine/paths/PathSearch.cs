using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Finds the shortest way over a <see cref="PathGround"/>. It touches nothing else, so it can run beside the frame;
/// searches that meet wait for each other, since they share their notes.
/// </summary>
public static class PathSearch
{
    private const float Diagonal = 1.41421356f;

    /// <summary>Of two equally long ways the one that heads for the goal first costs far fewer looks.</summary>
    private const float Impatience = 1.001f;

    private static readonly Lock Gate = new();
    private static readonly PriorityQueue<int, float> Open = new();
    private static float[] costs = [];
    private static int[] previous = [];
    private static int[] seen = [];             // the search that has last come to a cell
    private static int search;

    /// <summary>
    /// The points of the way, no farther apart than a cell and with the start and the goal themselves at its ends. A goal
    /// that is blocked counts as reached from the nearest free place within some distance. Null when there is no way.
    /// </summary>
    public static List<Vector2>? Find(PathGround ground, Vector2 from, Vector2 to, float reach)
    {
        int start = ground.NearestFree(from, reach), goal = ground.NearestFree(to, reach);
        if (start < 0 || goal < 0) return null;
        lock (Gate)
        {
            int end = Search(ground, start, goal, to, reach);
            return end < 0 ? null : Draw(ground, Corners(ground, Cells(end, start)), from, to, straightToGoal: end == goal);
        }
    }

    /// <summary>The goal; when it is shut in, the nearest cell to it that can be reached, or -1.</summary>
    private static int Search(PathGround ground, int start, int goal, Vector2 to, float reach)
    {
        Prepare(ground.Count);
        var cells = ground.Blocked;
        int columns = ground.Columns, goalX = goal % columns, goalY = goal / columns, best = -1;
        float least = reach * reach;
        Note(start, start, 0);
        while (Open.TryDequeue(out int cell, out float estimate))
        {
            if (cell == goal) return goal;
            int x = cell % columns, y = cell / columns;
            float cost = costs[cell];
            if (estimate > cost + Ahead(x, y) + 0.01f) continue;        // a shorter way there was found since
            float distance = Vector2.DistanceSquared(ground.Center(cell), to);
            if (distance < least) (best, least) = (cell, distance);

            bool left = x > 0 && !cells[cell - 1], right = x < columns - 1 && !cells[cell + 1];
            bool down = y > 0 && !cells[cell - columns], up = y < ground.Rows - 1 && !cells[cell + columns];
            if (left) Visit(cell - 1, x - 1, y, 1);
            if (right) Visit(cell + 1, x + 1, y, 1);
            if (down) Visit(cell - columns, x, y - 1, 1);
            if (up) Visit(cell + columns, x, y + 1, 1);
            if (left && down && !cells[cell - columns - 1]) Visit(cell - columns - 1, x - 1, y - 1, Diagonal);
            if (right && down && !cells[cell - columns + 1]) Visit(cell - columns + 1, x + 1, y - 1, Diagonal);
            if (left && up && !cells[cell + columns - 1]) Visit(cell + columns - 1, x - 1, y + 1, Diagonal);
            if (right && up && !cells[cell + columns + 1]) Visit(cell + columns + 1, x + 1, y + 1, Diagonal);

            void Visit(int next, int nextX, int nextY, float step)
            {
                if (seen[next] == search && costs[next] <= cost + step) return;
                Note(next, cell, cost + step);
                Open.Enqueue(next, cost + step + Ahead(nextX, nextY));
            }
        }
        return best;

        float Ahead(int x, int y)
        {
            int dx = Math.Abs(x - goalX), dy = Math.Abs(y - goalY);
            return (Math.Max(dx, dy) + (Diagonal - 1) * Math.Min(dx, dy)) * Impatience;
        }
    }

    private static void Prepare(int count)
    {
        if (costs.Length < count) (costs, previous, seen) = (new float[count], new int[count], new int[count]);
        search++;
        Open.Clear();
    }

    private static void Note(int cell, int from, float cost)
    {
        if (cell == from) Open.Enqueue(cell, 0);
        (seen[cell], previous[cell], costs[cell]) = (search, from, cost);
    }

    private static List<int> Cells(int end, int start)
    {
        var cells = new List<int> { end };
        while (cells[^1] != start) cells.Add(previous[cells[^1]]);
        cells.Reverse();
        return cells;
    }

    /// <summary>Only where the way must bend: each corner is the last cell that can be seen from the one before.</summary>
    private static List<Vector2> Corners(PathGround ground, List<int> cells)
    {
        var corners = new List<Vector2> { ground.Center(cells[0]) };
        for (int i = 2; i < cells.Count; i++)
            if (!ground.Sees(corners[^1], ground.Center(cells[i]))) corners.Add(ground.Center(cells[i - 1]));
        if (cells.Count > 1) corners.Add(ground.Center(cells[^1]));
        return corners;
    }

    private static List<Vector2> Draw(PathGround ground, List<Vector2> corners, Vector2 from, Vector2 to, bool straightToGoal)
    {
        if (straightToGoal && ground.IsFree(to)) corners[^1] = to;
        if (corners.Count > 1 && ground.Sees(from, corners[1])) corners[0] = from;
        else corners.Insert(0, from);
        var way = new List<Vector2>();
        for (int i = 0; i + 1 < corners.Count; i++)
        {
            int parts = Math.Max(1, (int)MathF.Ceiling(Vector2.Distance(corners[i], corners[i + 1]) / ground.CellSize));
            for (int k = 0; k < parts; k++) way.Add(Vector2.Lerp(corners[i], corners[i + 1], k / (float)parts));
        }
        way.Add(corners[^1]);
        return way;
    }
}
