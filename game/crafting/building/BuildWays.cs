using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The ways through a zone and its surroundings. Whatever the keeper can walk to before he builds, he can walk to afterwards:
/// doors, desks, beds, the places where people and carts stop, and the roads that lead away. What is only marked yet
/// counts as if it were finished.
/// </summary>
public sealed class BuildWays
{
    private const float SURROUNDINGS = 3 * SnorvConsts.GRID_SIZE;

    /// <summary>So near one has to come to a thing.</summary>
    private const float ARMS_LENGTH = 0.6f * SnorvConsts.GRID_SIZE;

    private readonly List<Rect> _goals = [];
    private readonly Queue<int> _next = [];
    private readonly List<Collider> _people = [];
    private ObstacleGrid _planned = new(Vector2.Zero, 1, 1, 1);
    private ObstacleGrid? _vacated, _others;
    private bool[] _reached = [], _reached_before = [];
    private int _left, _low, _start;
    private Vector2 _asked_place;
    private string _asked_id = "";
    private bool _answer;

    private static ObstacleGrid world => AStarTools.world_ground;

    /// <summary>Remembers what can be reached now from where the builder stands.</summary>
    public void Look(Rect zone, Vector2 builder, WorldGameObject? ignore = null)
    {
        _asked_id = "";
        Measure(zone.Grow(SURROUNDINGS));
        foreach (var wgo in WorldMap.objs)
            if (wgo != null && wgo != ignore && IsMarked(wgo) && _planned.Area.Contains(wgo.pos)) Draw(wgo, _planned);
        FindVacated(ignore);
        _start = FindWayOut(builder);
        Walk(null);
        FindGoals(ignore);
        _goals.RemoveAll(goal => !IsReached(goal));
        _reached_before = [.. _reached];
    }

    /// <summary>
    /// Something would stand between the keeper and where he could go until now, or around somebody else. Asked again for
    /// the same place, it only looks where people are by now.
    /// </summary>
    public bool WouldBeShutBy(WorldGameObject thing)
    {
        if (_start < 0) return false;
        if (_asked_id == thing.obj_id && _asked_place == thing.pos) return _answer || IsSomebodyShutIn();
        (_asked_id, _asked_place) = (thing.obj_id, thing.pos);
        var built = NewGround();
        Draw(thing, built);
        Walk(built);
        return (_answer = _goals.Exists(goal => !IsReached(goal))) || IsSomebodyShutIn();
    }

    /// <summary>Once it stands there, the keeper comes to it: behind a wall it would be lost.</summary>
    public bool CanReachWhatWasAskedFor(Rect area) => _start < 0 || IsReached(area.Grow(ARMS_LENGTH));

    /// <summary>Close enough to sit down.</summary>
    public bool CanReachSeat(Vector2 place) => _start < 0 || IsReached(Rect.Around(place, new Vector2(ARMS_LENGTH)));

    private bool IsSomebodyShutIn()
    {
        Physics.OverlapBox(_planned.Area.Center, _planned.Area.Size, _people, SnorvConsts.CHAR_MASK, triggers: false);
        foreach (var somebody in _people)
        {
            if (somebody.Body is null) continue;
            var place = somebody.Node.Position;
            if (IsReached(Around(place), _reached_before) && !IsReached(Around(place), _reached)) return true;
        }
        return false;
    }

    /// <summary>An older game may have let him build himself in. What stands around him can then be taken down without a desk.</summary>
    public void FreeTheKeeper(WorldZone zone)
    {
        if (!IsShutIn(zone)) return;
        var around = zone.GetZoneWGOs().FindAll(wgo => wgo != null && wgo is { is_removed: false, is_removing: false } && wgo.CanBeTakenDown() && IsReached(wgo.GetTotalBounds().Grow(ARMS_LENGTH)));
        if (around.Count == 0) return;
        foreach (var wgo in around) wgo.MarkForRemoval();
        MainGame.me.player.Say("built_in");
    }

    /// <summary>He comes neither to the zone's desk nor away.</summary>
    public bool IsShutIn(WorldZone zone)
    {
        if (FindDesk(zone) is not { } desk) return false;
        Measure(zone.GetBounds().Grow(SURROUNDINGS));
        _start = FindWayOut(MainGame.me.player.pos);
        if (_start < 0) return false;
        Walk(null);
        _goals.Clear();
        AddEdges();
        return !IsReached(Rect.Around(desk.pos, new Vector2(2 * SnorvConsts.GRID_SIZE))) && !_goals.Exists(IsReached);
    }

    /// <summary>At which one builds there.</summary>
    public static WorldGameObject? FindDesk(WorldZone zone) =>
        WorldMap.objs.Find(wgo => wgo != null && wgo.obj_def is { interaction_type: ObjectDefinition.InteractionType.Builder } kind && kind.zone_id == zone.id);

    private static bool IsMarked(WorldGameObject wgo) => wgo.obj_id.EndsWith(ObjectDefinition.SITE, StringComparison.Ordinal) && wgo.obj_def is { } kind && Finished(wgo, kind) != "";

    private static string Finished(WorldGameObject wgo, ObjectDefinition kind) => kind.after_hp_0.GetValue(wgo, MainGame.me.player);

    /// <summary>As it will stand there in the end.</summary>
    private static void Draw(WorldGameObject thing, ObstacleGrid ground)
    {
        var look = IsMarked(thing) ? WorldGameObject.FindThing(Finished(thing, thing.obj_def!)) : thing.FindLook();
        if (look is not null) SleepingObstacles.AddColliders(look.Node, ground, thing.Node.World);
    }

    private void Measure(Rect area)
    {
        (_left, _low) = (Column(area.X), Row(area.Y));
        var (columns, rows) = (Column(area.Right) - _left + 1, Row(area.Top) - _low + 1);
        _planned = new(world.Corner + new Vector2(_left, _low) * world.CellSize, world.CellSize, columns, rows) { Radius = world.Radius };
        if (_reached.Length != columns * rows) _reached = new bool[columns * rows];
    }

    private static int Column(float x) => Math.Clamp((int)((x - world.Corner.X) / world.CellSize), 0, world.Columns - 1);
    private static int Row(float y) => Math.Clamp((int)((y - world.Corner.Y) / world.CellSize), 0, world.Rows - 1);

    /// <summary>
    /// Between a desk and a wall this ground is too coarse to see how he got there. Of all cells that his feet find from
    /// there, this is the one that leads farthest; none when he builds from afar.
    /// </summary>
    private int FindWayOut(Vector2 place)
    {
        AStarTools.RefreshPlayerGraph(place - new Vector2(AStarTools.REACH), place + new Vector2(AStarTools.REACH));
        var ground = AStarTools.players_ground;
        var seen = new HashSet<(int, int)>();
        var steps = new Queue<(int, int)>();
        var (best, most) = (-1, 0);
        Array.Clear(_reached);
        using (var feet = new PathGround(ground))
            if (feet.NearestFree(place, ARMS_LENGTH) is >= 0 and var first) Tread((first % ground.Columns, first / ground.Columns));
        while (steps.TryDequeue(out var step))
        {
            var (x, y) = step;
            if (CellAt(ground.Center(x, y)) is >= 0 and var cell && Spread(cell, null) is var count && count > most) (best, most) = (cell, count);
            Tread((x - 1, y));
            Tread((x + 1, y));
            Tread((x, y - 1));
            Tread((x, y + 1));
        }
        return best;

        void Tread((int X, int Y) to)
        {
            if (to.X >= 0 && to.X < ground.Columns && to.Y >= 0 && to.Y < ground.Rows && !ground[to.X, to.Y] && seen.Add(to)) steps.Enqueue(to);
        }
    }

    private int CellAt(Vector2 place)
    {
        var cell = (place - _planned.Corner) / _planned.CellSize;
        return _planned.Area.Contains(place) ? Math.Min((int)cell.Y, _planned.Rows - 1) * _planned.Columns + Math.Min((int)cell.X, _planned.Columns - 1) : -1;
    }

    private bool IsFree(int cell, ObstacleGrid? built)
    {
        var (x, y) = (cell % _planned.Columns, cell / _planned.Columns);
        var is_vacated = built is not null && _vacated is { } old && old[x, y] && !_others![x, y];
        return (is_vacated || !world[_left + x, _low + y]) && !_planned[x, y] && built?[x, y] != true;
    }

    private ObstacleGrid NewGround() => new(_planned.Corner, _planned.CellSize, _planned.Columns, _planned.Rows) { Radius = _planned.Radius };

    /// <summary>What is moved leaves its old place free, as far as nothing else reaches into it.</summary>
    private void FindVacated(WorldGameObject? moved)
    {
        (_vacated, _others) = (null, null);
        if (moved == null) return;
        (_vacated, _others) = (NewGround(), NewGround());
        SleepingObstacles.AddColliders(moved.Node, _vacated, null);
        var near = new List<Collider>();
        var area = moved.GetTotalBounds().Grow(SnorvConsts.GRID_SIZE);
        Physics.OverlapBox(area.Center, area.Size, near, SnorvConsts.WALLS_MASK, triggers: false);
        foreach (var collider in near) if (collider.Body is null && collider.Node.GetAbove<WorldGameObject>() != moved) _others.Add(collider);
    }

    private void Walk(ObstacleGrid? built)
    {
        Array.Clear(_reached);
        Spread(_start, built);
    }

    /// <returns>How many cells are new.</returns>
    private int Spread(int from, ObstacleGrid? built)
    {
        var count = 0;
        Step(from, built);
        while (_next.TryDequeue(out var cell))
        {
            count++;
            var x = cell % _planned.Columns;
            if (x > 0) Step(cell - 1, built);
            if (x < _planned.Columns - 1) Step(cell + 1, built);
            Step(cell - _planned.Columns, built);
            Step(cell + _planned.Columns, built);
        }
        return count;
    }

    private void Step(int cell, ObstacleGrid? built)
    {
        if (cell < 0 || cell >= _reached.Length || _reached[cell] || !IsFree(cell, built)) return;
        _reached[cell] = true;
        _next.Enqueue(cell);
    }

    private void FindGoals(WorldGameObject? ignore)
    {
        _goals.Clear();
        AddEdges();
        foreach (var door in MainGame.me.world_root.GetAllBelow<Doorway>()) AddGoal(Around(door.doorstep));
        foreach (var point in MainGame.me.world_root.GetAllBelow<GDPoint>()) AddGoal(Around(point.Node.Position));
        foreach (var wgo in WorldMap.objs)
            if (wgo != null && wgo != ignore && wgo.obj_def?.IsCharacter() == false && _planned.Area.Contains(wgo.pos) && !FloatingWorldGameObject.IsFloating(wgo))
                AddGoal(wgo.GetTotalBounds().Grow(ARMS_LENGTH / 2));
    }

    /// <summary>The roads lead away over them.</summary>
    private void AddEdges()
    {
        var (area, cell) = (_planned.Area, _planned.CellSize);
        _goals.Add(new(area.X, area.Y, area.Width, cell));
        _goals.Add(new(area.X, area.Top - cell, area.Width, cell));
        _goals.Add(new(area.X, area.Y, cell, area.Height));
        _goals.Add(new(area.Right - cell, area.Y, cell, area.Height));
    }

    private static Rect Around(Vector2 place) => Rect.Around(place, new Vector2(2 * ARMS_LENGTH));

    private void AddGoal(Rect goal)
    {
        if (_planned.Area.Contains(goal.Center)) _goals.Add(goal);
    }

    private bool IsReached(Rect goal) => IsReached(goal, _reached);

    private bool IsReached(Rect goal, bool[] reached)
    {
        var (corner, size) = (_planned.Corner, _planned.CellSize);
        var (right, top) = (Math.Min(_planned.Columns - 1, (int)((goal.Right - corner.X) / size - 0.5f)), Math.Min(_planned.Rows - 1, (int)((goal.Top - corner.Y) / size - 0.5f)));
        for (var y = Math.Max(0, (int)MathF.Ceiling((goal.Y - corner.Y) / size - 0.5f)); y <= top; y++)
            for (var x = Math.Max(0, (int)MathF.Ceiling((goal.X - corner.X) / size - 0.5f)); x <= right; x++)
                if (reached[y * _planned.Columns + x]) return true;
        return false;
    }
}
