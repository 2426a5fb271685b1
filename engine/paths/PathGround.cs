using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>An <see cref="ObstacleGrid"/> as it is now, for searches beside the frame. Dispose it, and the grid can use its memory again.</summary>
public sealed class PathGround(ObstacleGrid grid) : IDisposable
{
    private readonly ObstacleGrid.Cells cells = grid.Share();

    public int Columns { get; } = grid.Columns;
    public int Rows { get; } = grid.Rows;
    public float CellSize { get; } = grid.CellSize;
    public Vector2 Corner { get; } = grid.Corner;
    public int Count => Columns * Rows;

    public ReadOnlySpan<bool> Blocked => cells.Blocked;

    /// <summary>Once, when nobody searches here any more.</summary>
    public void Dispose() => cells.Leave();

    public Vector2 Center(int cell) => Corner + new Vector2(cell % Columns + 0.5f, cell / Columns + 0.5f) * CellSize;

    public bool IsFree(Vector2 point) => CellAt(point) is var cell && cell >= 0 && !Blocked[cell];

    /// <summary>The free cell nearest to a place, no farther than some distance; -1 when there is none.</summary>
    public int NearestFree(Vector2 to, float reach)
    {
        var blocked = Blocked;
        var place = (to - Corner) / CellSize;
        int column = (int)MathF.Floor(place.X), row = (int)MathF.Floor(place.Y), best = -1;
        float least = reach * reach;
        // Ring by ring, until the next one is farther than what was found.
        for (int ring = 0; (ring - 1) * CellSize <= MathF.Sqrt(least); ring++)
            for (int y = row - ring; y <= row + ring; y++)
                for (int x = column - ring; x <= column + ring; x += y == row - ring || y == row + ring ? 1 : Math.Max(1, 2 * ring))
                {
                    if (x < 0 || y < 0 || x >= Columns || y >= Rows || blocked[y * Columns + x]) continue;
                    float distance = Vector2.DistanceSquared(Center(y * Columns + x), to);
                    if (distance < least) (best, least) = (y * Columns + x, distance);
                }
        return best;
    }

    /// <summary>Whether one can walk straight from place to place.</summary>
    public bool Sees(Vector2 from, Vector2 to)
    {
        var blocked = Blocked;
        Vector2 a = (from - Corner) / CellSize, b = (to - Corner) / CellSize, way = b - a;
        int x = (int)MathF.Floor(a.X), y = (int)MathF.Floor(a.Y), endX = (int)MathF.Floor(b.X), endY = (int)MathF.Floor(b.Y);
        int stepX = Math.Sign(way.X), stepY = Math.Sign(way.Y);
        float perX = way.X == 0 ? float.MaxValue : 1 / MathF.Abs(way.X), perY = way.Y == 0 ? float.MaxValue : 1 / MathF.Abs(way.Y);
        float nextX = way.X == 0 ? float.MaxValue : (stepX > 0 ? x + 1 - a.X : a.X - x) * perX;
        float nextY = way.Y == 0 ? float.MaxValue : (stepY > 0 ? y + 1 - a.Y : a.Y - y) * perY;
        for (int left = Math.Abs(endX - x) + Math.Abs(endY - y); ; left--)
        {
            if (x < 0 || y < 0 || x >= Columns || y >= Rows || blocked[y * Columns + x]) return false;
            if (left <= 0) return true;
            if (nextX < nextY) (x, nextX) = (x + stepX, nextX + perX);
            else (y, nextY) = (y + stepY, nextY + perY);
        }
    }

    private int CellAt(Vector2 point)
    {
        var place = (point - Corner) / CellSize;
        int x = (int)MathF.Floor(place.X), y = (int)MathF.Floor(place.Y);
        return x < 0 || y < 0 || x >= Columns || y >= Rows ? -1 : y * Columns + x;
    }
}
