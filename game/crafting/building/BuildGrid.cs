using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The cells of the zone in which the player builds, three to a tile: which belong to it and which are taken. They are
/// counted once from the outlines of what stands there, asleep or awake; asking for one is then a look into a table.
/// BuildGrid.Picture.cs shows them on the ground. Cell (x, y) lies around the world point (32x, 32y).
/// </summary>
public sealed partial class BuildGrid : Behaviour
{
    public const int BUILD_GRID_SIZE = SnorvConsts.GRID_SIZE / BUILD_GRID_DIVIDER;
    public const int BUILD_GRID_DIVIDER = 3;

    public enum Cell : byte
    {
        Outside,
        Free,
        Busy,
        /// <summary>Free, and to stay so.</summary>
        Doorstep,
    }

    /// <summary>In cells to each side.</summary>
    private const int DOORSTEP = 2;

    /// <summary>Where the keeper stands while he builds.</summary>
    internal static readonly Vector2 BEFORE_A_DESK = new(0, -0.9f * SnorvConsts.GRID_SIZE);

    private int _left, _low, _columns, _rows;
    private Cell[] _cells = [];

    public BuildWays ways { get; } = new();

    /// <summary>Of the part that is shown.</summary>
    public BuildingSubZoneConfiguration current_sub_zone_configuration { get; private set; } = BuildingSubZoneConfiguration.Usual;

    /// <summary>In the world, half a cell around the outer points.</summary>
    private Rect area => new((_left - 0.5f) * BUILD_GRID_SIZE, (_low - 0.5f) * BUILD_GRID_SIZE, _columns * BUILD_GRID_SIZE, _rows * BUILD_GRID_SIZE);

    public static BuildGrid me => MainGame.me.build_grid.Alive() ?? (MainGame.me.build_grid = Node.Create("build grid", MainGame.me.world_root).Add<BuildGrid>());

    /// <summary>The cell around a point. Between two cells always the same side: rounding to even, a pointer there would go none and two in turn.</summary>
    public static Vector2 Snap(Vector2 point) => new Vector2(MathF.Floor(point.X / BUILD_GRID_SIZE + 0.5f), MathF.Floor(point.Y / BUILD_GRID_SIZE + 0.5f)) * BUILD_GRID_SIZE;

    /// <summary>Looks at the zone anew, or only at a part of it. What is being moved does not stand in its own way.</summary>
    /// <param name="builder">Where he would stand who builds; usually that is where the keeper stands.</param>
    public void Show(WorldZone zone, WorldGameObject? ignore = null, WorldSubZone? part = null, Vector2? builder = null)
    {
        current_sub_zone_configuration = part?.buildingSubZoneConfiguration ?? BuildingSubZoneConfiguration.Usual;
        Measure(zone, part);
        BuildObstacles.Find(area, ignore, Block);
        foreach (var door in MainGame.me.world_root.GetAllBelow<Doorway>()) KeepClear(door.doorstep);
        foreach (var desk in WorldMap.objs)
            if (desk != null && desk.obj_def is { interaction_type: ObjectDefinition.InteractionType.Builder }) KeepClear(desk.pos + BEFORE_A_DESK);
        AStarTools.UpdateAstarBounds(area);
        ways.Look(area, builder ?? MainGame.me.player.pos, ignore);
        FindTotems(zone);
        Paint();
        Node.SetActive(true);
    }

    public void Hide() => Node.SetActive(false);

    public Cell At(Vector2 point)
    {
        var (x, y) = ((int)MathF.Round(point.X / BUILD_GRID_SIZE) - _left, (int)MathF.Round(point.Y / BUILD_GRID_SIZE) - _low);
        return x >= 0 && x < _columns && y >= 0 && y < _rows ? _cells[y * _columns + x] : Cell.Outside;
    }

    /// <summary>How many more of a kind find room in a zone. It is tried out, so ask seldom, and not while somebody builds.</summary>
    public int CountRoom(WorldZone zone, string obj_id, int most)
    {
        Show(zone, builder: BuildWays.FindDesk(zone)?.pos + BEFORE_A_DESK);
        var floating = FloatingWorldGameObject.Create(obj_id, zone.GetBounds().Center);
        var count = 0;
        for (var y = _low; y < _low + _rows && count < most; y++)
            for (var x = _left; x < _left + _columns && count < most; x++)
            {
                floating.MoveTo(new Vector2(x, y) * BUILD_GRID_SIZE);
                if (!floating.can_be_built) continue;
                count++;
                foreach (var place in floating.GetCells()) Take(place);
            }
        FloatingWorldGameObject.StopCurrentFloating();
        Hide();
        return count;
    }

    public bool IsCellBusy(Vector2 point) => At(point) is Cell.Busy or Cell.Doorstep;

    /// <summary>What has a plot of its own takes that; everything else what it stands on.</summary>
    public static bool SkipCollider(Collider collider, bool owner_has_plot) => collider.Node.Layer switch
    {
        SnorvConsts.BUILD_COLLIDERS_LAYER => false,
        SnorvConsts.DEFAULT_LAYER or SnorvConsts.CHAR_LAYER => owner_has_plot,
        _ => true,
    };

    private void Measure(WorldZone zone, WorldSubZone? part)
    {
        var bounds = zone.GetBounds();
        (_left, _low) = ((int)MathF.Floor(bounds.X / BUILD_GRID_SIZE), (int)MathF.Floor(bounds.Y / BUILD_GRID_SIZE));
        _columns = (int)MathF.Ceiling(bounds.Right / BUILD_GRID_SIZE) - _left + 1;
        _rows = (int)MathF.Ceiling(bounds.Top / BUILD_GRID_SIZE) - _low + 1;
        if (_cells.Length != _columns * _rows) _cells = new Cell[_columns * _rows];
        for (var y = 0; y < _rows; y++)
            for (var x = 0; x < _columns; x++)
            {
                var place = new Vector2(_left + x, _low + y) * BUILD_GRID_SIZE;
                _cells[y * _columns + x] = zone.Contains(place) && part?.Contains(place) != false ? Cell.Free : Cell.Outside;
            }
    }

    private void Block(Collider collider)
    {
        var bounds = collider.Bounds;
        // An aisle is kept free, though nothing stands there.
        var kind = collider.Node.Layer == SnorvConsts.BUILD_COLLIDERS_LAYER && collider.Node.GetAbove<WorldGameObject>() is null ? Cell.Doorstep : Cell.Busy;
        var (right, top) = (Math.Min(_columns - 1, Last(bounds.Right) - _left), Math.Min(_rows - 1, Last(bounds.Top) - _low));
        for (var y = Math.Max(0, First(bounds.Y) - _low); y <= top; y++)
            for (var x = Math.Max(0, First(bounds.X) - _left); x <= right; x++)
            {
                ref var cell = ref _cells[y * _columns + x];
                if ((cell == Cell.Free || (cell == Cell.Doorstep && kind == Cell.Busy)) && collider.OverlapsBox(TestBox(_left + x, _low + y))) cell = kind;
            }
    }

    private void Take(Vector2 place) =>
        _cells[((int)MathF.Round(place.Y / BUILD_GRID_SIZE) - _low) * _columns + (int)MathF.Round(place.X / BUILD_GRID_SIZE) - _left] = Cell.Busy;

    /// <summary>Nobody walls himself in, or out.</summary>
    private void KeepClear(Vector2 doorstep)
    {
        for (var y = -DOORSTEP; y <= DOORSTEP; y++)
            for (var x = -DOORSTEP; x <= DOORSTEP; x++)
            {
                var (column, row) = ((int)MathF.Round(doorstep.X / BUILD_GRID_SIZE) - _left + x, (int)MathF.Round(doorstep.Y / BUILD_GRID_SIZE) - _low + y);
                if (column < 0 || column >= _columns || row < 0 || row >= _rows) continue;
                ref var cell = ref _cells[row * _columns + column];
                if (cell == Cell.Free) cell = Cell.Doorstep;
            }
    }

    /// <summary>A neighbour that only touches a cell leaves it free.</summary>
    public static Rect TestBox(int x, int y) => Rect.Around(new Vector2(x, y) * BUILD_GRID_SIZE, new Vector2(BUILD_GRID_SIZE * 0.9f));

    private static int First(float edge) => (int)MathF.Floor(edge / BUILD_GRID_SIZE);
    private static int Last(float edge) => (int)MathF.Ceiling(edge / BUILD_GRID_SIZE);
}
