using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Which cells of a part of the world are blocked for a disc that stands on their centres: the ground of path searches.
/// Each collider draws its own outline into the cells, so the cost follows what stands there and not the number of cells.
/// After a change, refresh the surroundings; what is switched off then counts as gone.
/// </summary>
public sealed class ObstacleGrid
{
    private Cells cells;
    private Cells? spare;

    /// <summary>All cells are free until the first refresh.</summary>
    public ObstacleGrid(Vector2 corner, float cellSize, int columns, int rows)
    {
        (Corner, CellSize, Columns, Rows) = (corner, cellSize, columns, rows);
        cells = new(columns * rows);
    }

    /// <summary>The lower left corner of the first cell; rows go up.</summary>
    public Vector2 Corner { get; }

    public float CellSize { get; }
    public int Columns { get; }
    public int Rows { get; }
    public Rect Area => new(Corner.X, Corner.Y, Columns * CellSize, Rows * CellSize);

    /// <summary>The radius of who wants to stand there.</summary>
    public float Radius { get; set; }

    /// <summary>One bit for each layer that blocks.</summary>
    public int Layers { get; set; } = Physics.AllLayers;

    /// <summary>Whom a body carries, such as people and pushed carts, doesn't block unless asked for.</summary>
    public bool BodiesToo { get; set; }

    public bool this[int column, int row] => cells.Blocked[row * Columns + column];

    public Vector2 Center(int column, int row) => Corner + new Vector2(column + 0.5f, row + 0.5f) * CellSize;

    /// <summary>The cells, row by row, for a search on another thread: they stay as they are until it has left them.</summary>
    internal Cells Share()
    {
        cells.Enter();
        return cells;
    }

    public void Refresh() => Refresh(Area);

    /// <summary>Looks again at all cells whose answer can depend on what is in an area.</summary>
    public void Refresh(in Rect area)
    {
        var reach = area.Grow(Radius);
        int left = First(reach.X - Corner.X), right = Last(reach.Right - Corner.X, Columns);
        int bottom = First(reach.Y - Corner.Y), top = Last(reach.Top - Corner.Y, Rows);
        if (left > right || bottom > top) return;
        LeaveToReaders();
        for (int row = bottom; row <= top; row++) cells.Blocked.AsSpan(row * Columns + left, right - left + 1).Clear();

        var found = Lists<Collider>.Rent();
        Physics.Search(Rect.Between(Center(left, bottom), Center(right, top)).Grow(Radius), found);
        foreach (var collider in found)
            if ((Layers >> collider.Node.Layer & 1) != 0 && !collider.IsTrigger && (BodiesToo || collider.Body is null))
                foreach (var piece in collider.CurrentPieces()) Draw(piece, left, right, bottom, top);
        Lists<Collider>.Return(found);
    }

    /// <summary>Blocks what a collider covers that is switched off, or that of a template as if it stood in some place.</summary>
    public void Add(Collider collider, Matrix3x2? place = null)
    {
        LeaveToReaders();
        foreach (var piece in collider.PiecesAt(place is { } at ? collider.Node.World * at : collider.Node.World)) Draw(piece, 0, Columns - 1, 0, Rows - 1);
    }

    /// <summary>Whoever reads the cells keeps them, and the grid goes on in others.</summary>
    private void LeaveToReaders()
    {
        if (!cells.AreRead) return;
        var free = spare is { AreRead: false } ? spare : new Cells(Columns * Rows);
        cells.Blocked.CopyTo(free.Blocked, 0);
        (cells, spare) = (free, cells);
    }

    private void Draw(in Piece piece, int left, int right, int bottom, int top)
    {
        var bounds = piece.Bounds.Grow(Radius);
        bottom = Math.Max(bottom, First(bounds.Y - Corner.Y));
        top = Math.Min(top, Last(bounds.Top - Corner.Y, Rows));
        for (int row = bottom; row <= top; row++)
        {
            if (!piece.Across(Corner.Y + (row + 0.5f) * CellSize, Radius, out float from, out float to)) continue;
            int first = Math.Max(left, First(from - Corner.X)), last = Math.Min(right, Last(to - Corner.X, Columns));
            if (first <= last) cells.Blocked.AsSpan(row * Columns + first, last - first + 1).Fill(true);
        }
    }

    /// <summary>The first cell whose centre isn't before a place, and the last whose centre isn't behind it.</summary>
    private int First(float place) => (int)Math.Max(0, MathF.Ceiling(place / CellSize - 0.5f));

    private int Last(float place, int count) => (int)Math.Min(count - 1, MathF.Floor(place / CellSize - 0.5f));

    internal sealed class Cells(int count)
    {
        private int readers;

        public readonly bool[] Blocked = new bool[count];

        public bool AreRead => Volatile.Read(ref readers) > 0;

        public void Enter() => Interlocked.Increment(ref readers);
        public void Leave() => Interlocked.Decrement(ref readers);
    }
}
