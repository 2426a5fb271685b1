using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// What the player is about to place. It is only a look with the cells that it would cover; the thing itself comes into
/// being when it is placed, so nothing that floats is ever saved, counted or told of in stories.
/// </summary>
public sealed class FloatingWorldGameObject : Behaviour
{
    public enum Obstacle
    {
        None,
        Outside,
        Busy,
        Somebody,
        SomethingLies,
        ShutsAWay,
        OutOfReach,
    }

    private const int ABOVE_CELLS = 10;

    /// <summary>So much further it would rather go than stand out of a row.</summary>
    private const float OUT_OF_ROW = 16 * SnorvConsts.GRID_SIZE;

    /// <summary>And so much further than cover the picture of something else, or lie on a path.</summary>
    private const float OVER_ANOTHER = 6 * SnorvConsts.GRID_SIZE;

    private static readonly Color _good = new(1, 1, 1, 0.85f);
    private static readonly Color _bad = new(1, 0.55f, 0.48f, 0.85f);
    private static readonly List<Collider> _people = [], _things = [];

    private readonly List<FlowGridCell> _cells = [];
    private readonly List<Node> _docks = [];
    private readonly List<Vector2> _footprint = [];
    private Vector2 _center;
    private Vector2 _size;
    private bool _is_coloured;

    public static FloatingWorldGameObject? cur_floating { get; private set; }

    public WorldGameObject wobj { get; private set; } = null!;
    public Vector2 pos => Node.Position;
    private Rect area => Rect.Around(pos + _center, _size);

    /// <summary>Why it cannot stand here.</summary>
    public Obstacle obstacle { get; private set; }

    public bool can_be_built => obstacle == Obstacle.None;

    public static bool IsFloating(WorldGameObject wgo) => cur_floating.Alive()?.wobj == wgo;

    public static FloatingWorldGameObject Create(string obj_id, Vector2 place, int variation = 0)
    {
        StopCurrentFloating();
        var node = Prefabs.wgo_prefab!.Node.Copy(MainGame.me.world_root, active: false);
        node.Name = "floating";
        var floating = node.Add<FloatingWorldGameObject>();
        floating.Dress(obj_id, variation);
        cur_floating = floating;
        node.Position = BuildGrid.Snap(place);
        node.SetActive(true);
        floating.Measure();
        floating.MoveTo(place);
        return floating;
    }

    public static void StopCurrentFloating()
    {
        if (cur_floating.Alive() is { } floating) floating.Node.Remove();
        cur_floating = null;
        SnorvEngine.CancelCurrentItem();
    }

    /// <summary>The pointer holds its middle.</summary>
    public void MoveTo(Vector2 pointer) => PlaceAt(BuildGrid.Snap(pointer - _center));

    /// <summary>Where something stands already that is taken up.</summary>
    /// <returns>Where the pointer holds it now.</returns>
    public Vector2 StandAt(Vector2 place)
    {
        PlaceAt(BuildGrid.Snap(place));
        return pos + _center;
    }

    /// <summary>Into the nearest free place of an area, in the rows that a room has for its like. Where there is none, it stays at the place itself.</summary>
    /// <returns>Where the pointer holds it now.</returns>
    public Vector2 Settle(Vector2 place, Rect area)
    {
        var rows = FindRows(area);
        var (covers, blocks_a_path) = (FindCovering(area), FindBlocking());
        var places = new List<(float Price, Vector2 Place)>();
        for (var y = area.Y; y < area.Top; y += BuildGrid.BUILD_GRID_SIZE)
        {
            var price = rows.Count == 0 || rows.Contains(BuildGrid.Snap(new(0, y - _center.Y)).Y) ? 0 : OUT_OF_ROW * OUT_OF_ROW;
            for (var x = area.X; x < area.Right; x += BuildGrid.BUILD_GRID_SIZE)
                places.Add((price + (covers(new(x, y)) || blocks_a_path(new(x, y)) ? OVER_ANOTHER * OVER_ANOTHER : 0) + Vector2.DistanceSquared(place, new(x, y)), new(x, y)));
        }
        places.Sort(static (one, other) => one.Price.CompareTo(other.Price));
        foreach (var (_, free) in places)
        {
            MoveTo(free);
            if (can_be_built) return free;
        }
        MoveTo(place);
        return place;
    }

    /// <summary>Tells whether, held at a place, its picture would overlap that of something solid: a desk is taller than its cells.</summary>
    private Predicate<Vector2> FindCovering(Rect area)
    {
        if (wobj.wop?.Get<SpriteView>() is not { Layer.Flat: false } own) return static _ => false;
        var (middle, size) = (own.Bounds.Center - pos, own.Bounds.Size);
        var others = MainGame.me.world_root.GetAllBelow<SpriteView>()
            .FindAll(other => other != own && other is { Sprite: not null, Layer.Flat: false } && other.Get<Collider>() is not null && area.Overlaps(other.Bounds));
        return pointer => others.Exists(other => other.Bounds.Overlaps(Rect.Around(BuildGrid.Snap(pointer - _center) + middle, size)));
    }

    /// <summary>Tells whether, held at a place, it would stand on a path. Nothing forbids that, but nobody would advise it.</summary>
    private Predicate<Vector2> FindBlocking()
    {
        if (wobj.Node.GetBelow<SpriteView>() is not { Bounds: var look }) return static _ => false;
        var foot = new Rect(look.X - pos.X, look.Y - pos.Y, look.Width, Math.Min(look.Height, SnorvConsts.GRID_SIZE));
        Vector2[] edges = [new(foot.X, foot.Y), new(foot.Right, foot.Y), new(foot.X, foot.Top), new(foot.Right, foot.Top)];
        return pointer => Array.Exists(edges, edge => WorldMap.IsOnAPath(BuildGrid.Snap(pointer - _center) + edge));
    }

    /// <summary>Where the room's own things of this look stand: a pew half a pace out of its row is no pew. The next row before them and behind counts too.</summary>
    private List<float> FindRows(Rect area)
    {
        if (wobj.Node.GetBelow<SpriteView>() is not { Sprite: { } look } own) return [];
        var rows = new List<float>();
        foreach (var other in MainGame.me.world_root.GetAllBelow<SpriteView>())
        {
            if (!ReferenceEquals(other.Sprite, look) || !area.Contains(other.Node.Position) || other.Node.GetAbove<WorldGameObject>() is not null) continue;
            var row = BuildGrid.Snap(new(0, other.Node.Position.Y - own.Node.Position.Y + pos.Y)).Y;
            if (!rows.Contains(row)) rows.Add(row);
        }
        rows.Sort();
        if (rows.Count > 1) rows.AddRange([2 * rows[0] - rows[1], 2 * rows[^1] - rows[^2]]);
        return rows;
    }

    public void MoveByDir(Vector2 direction) => PlaceAt(pos + direction * BuildGrid.BUILD_GRID_SIZE);

    /// <summary>The places that it covers now.</summary>
    public IEnumerable<Vector2> GetCells() => _footprint.Select(offset => pos + offset);

    public bool IsObjectRotatable() => wobj.CanBeRotatedWhilePlacing();

    public void Rotate(bool right)
    {
        if (right) wobj.NextVariationRadiobutton();
        else wobj.PrevVariationRadiobutton();
        Measure();
        Check();
    }

    /// <summary>Asked in each frame, since people walk on while the player thinks.</summary>
    public void Check()
    {
        var before = can_be_built;
        obstacle = FindObstacle();
        if (can_be_built != before || !_is_coloured) wobj.SetBuildingColor(can_be_built ? _good : _bad);
        _is_coloured = true;
        for (var i = 0; i < _cells.Count; i++) _cells[i].SetRedColorState(BuildGrid.me.At(pos + _footprint[i]) != BuildGrid.Cell.Free || obstacle >= Obstacle.Somebody);
    }

    private void Dress(string obj_id, int variation)
    {
        wobj = Get<WorldGameObject>()!;
        wobj.Enabled = Get<ChunkedGameObject>()!.Enabled = false;
        wobj.obj_id = obj_id;
        wobj.obj_def = GameBalance.me.GetData<ObjectDefinition>(obj_id);
        wobj.RedrawPart(ref wobj.wop, obj_id, "objects/", 0);
        wobj.variation = variation;
        wobj.RedrawVariation();
        // It shows by its colour whether it may stand here, also while it covers the keeper.
        foreach (var pale in Node.GetAllBelow<CanGoTransparent>(inactiveToo: true)) pale.Enabled = false;
        // What lies on the ground must not lie under the cells.
        foreach (var view in Node.GetAllBelow<SpriteView>(inactiveToo: true))
        {
            if (view.Layer.Flat) (view.Layer, view.Order) = (SortingLayer.Named("on_ground_3"), view.Order + ABOVE_CELLS);
            else if (BuildGrid.me.current_sub_zone_configuration.sort_floating_over_everything) view.Layer = SortingLayer.Named("over everything");
        }
    }

    private void Measure()
    {
        foreach (var cell in _cells) cell.Node.Destroy();
        _cells.Clear();
        foreach (var collider in Node.GetAllBelow<Collider>(inactiveToo: true)) collider.Enabled = false;
        wobj.ReadBuildFootprint(_footprint);
        foreach (var offset in _footprint) _cells.Add(FlowGridCell.Create(Node, pos + offset));
        MarkDocks();
        if (_footprint.Count == 0) return;
        var (min, max) = (_footprint[0], _footprint[0]);
        foreach (var offset in _footprint) (min, max) = (Vector2.Min(min, offset), Vector2.Max(max, offset));
        (_center, _size) = ((min + max) / 2, max - min + new Vector2(BuildGrid.BUILD_GRID_SIZE));
    }

    /// <summary>An arrow wherever one will stand to work at it.</summary>
    private void MarkDocks()
    {
        _docks.ForEach(static arrow => arrow.Destroy());
        _docks.Clear();
        wobj.InitDockPoints();
        foreach (var dock in wobj.dock_points)
        {
            if (dock.GetActionDir() == Direction.None || MainGame.me.dock_point_marker?.GetMarker(dock.GetActionDir())?.Copy(Node) is not { } arrow) continue;
            arrow.Position = dock.Node.Position;
            _docks.Add(arrow);
        }
        _is_coloured = false;
    }

    private void PlaceAt(Vector2 place)
    {
        Node.Position = place;
        Check();
    }

    private Obstacle FindObstacle()
    {
        var found = Obstacle.None;
        foreach (var offset in _footprint)
        {
            var cell = BuildGrid.me.At(pos + offset);
            if (cell == BuildGrid.Cell.Outside) return Obstacle.Outside;
            if (cell == BuildGrid.Cell.Busy) found = Obstacle.Busy;
            else if (cell == BuildGrid.Cell.Doorstep && found == Obstacle.None) found = Obstacle.ShutsAWay;
        }
        if (found != Obstacle.None) return found;
        if (IsSomebodyHere()) return Obstacle.Somebody;
        if (LiesSomethingBigHere()) return Obstacle.SomethingLies;
        var ways = BuildGrid.me.ways;
        return ways.WouldBeShutBy(wobj) ? Obstacle.ShutsAWay : ways.CanReachWhatWasAskedFor(area) ? Obstacle.None : Obstacle.OutOfReach;
    }

    /// <summary>The ground that it lacks is bare: what is beside it needs that, as a grave does for who digs.</summary>
    public bool IsGroundOfANeighbour()
    {
        if (obstacle != Obstacle.Busy) return false;
        foreach (var offset in _footprint) if (BuildGrid.me.At(pos + offset) == BuildGrid.Cell.Busy && StandsAnythingAt(pos + offset)) return false;
        return true;
    }

    private static bool StandsAnythingAt(Vector2 cell)
    {
        Physics.OverlapBox(cell, new Vector2(BuildGrid.BUILD_GRID_SIZE * 0.9f), _things, SnorvConsts.WALLS_MASK);
        return _things.Exists(static thing => thing.Body is null && (!thing.IsTrigger || thing.Node.GetAbove<WorldGameObject>() is not null));
    }

    private bool IsSomebodyHere()
    {
        Physics.OverlapBox(pos + _center, _size, _people, SnorvConsts.CHAR_MASK, triggers: false);
        foreach (var collider in _people) if (collider.Body is not null) return true;
        return false;
    }

    /// <summary>A guest or a log would lie under it. What fits into a pocket can be reached there too.</summary>
    private bool LiesSomethingBigHere()
    {
        foreach (var drop in DropsList.me.drops)
            if (drop is { is_collected: false, is_big: true } && area.Contains(drop.Node.Position)) return true;
        return false;
    }
}
