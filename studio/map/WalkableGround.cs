/*
 * Finds out which ground can be walked on by filling a grid of cells from the start. The
 * constructor does all the work in a fixed order: first the colliders of the place and of its
 * objects' templates go into the grid, then Flood marks what it reaches. Afterwards Reaches only
 * looks up the marks.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Map;

/// <summary>Where the player can walk to from where a game begins, with everything in its place.</summary>
public sealed class WalkableGround
{
    private const float Tile = 96, Cell = 0.1f, PlayerRadius = 0.16f;

    private readonly ObstacleGrid grid;
    private readonly bool[] reached;

    /// <param name="area">In tiles; whoever reaches its edge has left the world.</param>
    public WalkableGround(Node place, Rect area, Vector2 start)
    {
        Area = area;
        // The grid counts in units of 96 to the tile, so a cell is 9.6 wide and the player's
        // radius 15.36; an area 40 tiles wide has about 400 columns.
        grid = new(area.Min * Tile, Cell * Tile, (int)(area.Width / Cell), (int)(area.Height / Cell)) { Radius = PlayerRadius * Tile };
        Block(place, Matrix3x2.CreateScale(Tile));
        foreach (var thing in place.GetAllBelow<WorldGameObject>(inactiveToo: true))
            if (Resources.Load("objects/" + thing.obj_id) is Node look) Block(look, thing.Node.World * Matrix3x2.CreateScale(Tile));
        reached = new bool[grid.Columns * grid.Rows];
        Flood((int)((start.X - area.X) / Cell), (int)((start.Y - area.Y) / Cell));
    }

    public Rect Area { get; }

    /// <summary>Some way leads out of the area.</summary>
    public Vector2? Leak { get; private set; }

    /// <summary>Whether one can come this close to a place.</summary>
    public bool Reaches(Vector2 place, float near = 0)
    {
        // Looks through a square, not a circle: a near of 0.35 gives 3 steps and so 7 by 7 cells,
        // cut off at the grid's edges.
        int steps = (int)(near / Cell), x = (int)((place.X - Area.X) / Cell), y = (int)((place.Y - Area.Y) / Cell);
        for (int row = Math.Max(0, y - steps); row <= Math.Min(grid.Rows - 1, y + steps); row++)
            for (int column = Math.Max(0, x - steps); column <= Math.Min(grid.Columns - 1, x + steps); column++)
                if (reached[row * grid.Columns + column]) return true;
        return false;
    }

    private void Block(Node node, Matrix3x2 place)
    {
        foreach (var collider in node.GetAllBelow<Collider>(inactiveToo: true))
            if (!collider.IsTrigger && (SnorvConsts.WALLS_MASK >> collider.Node.Layer & 1) != 0) grid.Add(collider, place);
    }

    private void Flood(int column, int row)
    {
        // A stack of its own, as recursion over so many cells could overflow the call stack. Cells
        // may be pushed several times; the mark is checked when they are taken off.
        var open = new Stack<(int Column, int Row)>([(column, row)]);
        while (open.TryPop(out var at))
        {
            if (at.Column < 0 || at.Row < 0 || at.Column >= grid.Columns || at.Row >= grid.Rows)
            {
                // Keeps the first way out, in tiles, and goes on filling the rest.
                Leak ??= Area.Min + new Vector2(at.Column, at.Row) * Cell;
                continue;
            }
            ref bool known = ref reached[at.Row * grid.Columns + at.Column];
            if (known || grid[at.Column, at.Row]) continue;
            known = true;
            open.Push((at.Column - 1, at.Row));
            open.Push((at.Column + 1, at.Row));
            open.Push((at.Column, at.Row - 1));
            open.Push((at.Column, at.Row + 1));
        }
    }
}
