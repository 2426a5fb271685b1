using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A spot beside an object where somebody stands to work at it, facing a direction.</summary>
public partial class DockPoint : Behaviour, IComparable<DockPoint>
{
    private const float DROP_OFFSET_FORWARD = 19.2f;
    private const float DROP_OFFSET_RIGHT = 24;
    private const float EPS = 0.002f;
    private const int REACHABILITY_MASK = SnorvConsts.WALLS_MASK;

    private static readonly List<Collider> _found = [];

    /// <summary>Where the worker looks; towards the object unless a look says otherwise.</summary>
    public Direction action_dir;

    public bool can_place_worker = true;

    private WorldGameObject? _parent_wgo;
    private float _dist_to_target = float.MaxValue;

    public WorldGameObject? parent_wgo => _parent_wgo.Alive() ?? (_parent_wgo = Node.GetAbove<WorldGameObject>());
    public CraftComponent? craft => parent_wgo?.components.craft;
    public Node tf => Node;

    /// <summary>Who is on the way here or works here.</summary>
    public BaseCharacterComponent? target { get; private set; }

    public bool is_busy => target is not null;
    public bool shouldnt_be_used { get; private set; }

    /// <summary>What the last <see cref="CheckIfReached"/> found: where to go or to turn.</summary>
    public Vector2 reach_dir { get; private set; }
    public bool reached { get; private set; }
    public bool just_rotate { get; private set; }

    public void StartDocks(WorldGameObject parent)
    {
        _parent_wgo = parent;
        shouldnt_be_used = false;
        if (action_dir == Direction.None) ReFindActionDir();
    }

    public void ReFindActionDir()
    {
        var owner = parent_wgo?.Node ?? Node.GetAbove<WorldObjectPart>()?.Node;
        action_dir = Node.DirTo(owner, SnorvConsts.GRID_SIZE).ToDirection();
    }

    /// <summary>In a mirrored object left is right.</summary>
    public Direction GetActionDir() =>
        Node.Scale.X < 0 && action_dir is Direction.Left or Direction.Right ? action_dir.Opposite() : action_dir;

    /// <summary>Something else than the dock's own object stands in the way.</summary>
    public bool IsUnreachable(float player_radius)
    {
        _found.Clear();
        Physics.OverlapCircle(Node.Position, player_radius, _found, REACHABILITY_MASK, triggers: false);
        foreach (var collider in _found) if (collider.Node.GetAbove<WorldGameObject>() is not { } owner || owner != parent_wgo) return true;
        return false;
    }

    public void SetTarget(BaseCharacterComponent? target)
    {
        this.target = target;
        _dist_to_target = float.MaxValue;
        if (target is not null) CalcDistToTarget(target);
    }

    /// <summary>From half a tile before the character, in world units.</summary>
    public float CalcDistToTarget(BaseCharacterComponent? target = null)
    {
        target ??= this.target;
        if (target is null)
        {
            Log.Error("null target");
            return 0;
        }
        var hands = target.tf.Position + target.direction * SnorvConsts.GRID_SIZE_HALF;
        return _dist_to_target = Vector2.Distance(Node.Position, hands);
    }

    public void CheckIfReached()
    {
        reached = just_rotate = false;
        var way = target!.tf.Position.DirTo(Node.Position, SnorvConsts.GRID_SIZE);
        _dist_to_target = way.Length();
        var is_here = _dist_to_target.EqualsTo(0, EPS);
        if (!is_here && _dist_to_target >= target.step)
        {
            reach_dir = Vector2.Normalize(way);
            return;
        }
        reached = is_here && target.direction.ToDirection() == GetActionDir();
        if (reached) return;
        reach_dir = GetActionDir().ToVec();
        just_rotate = true;
    }

    /// <summary>Sends the character away who has chosen this dock.</summary>
    public void Reset(bool shouldnt_be_used)
    {
        this.shouldnt_be_used = shouldnt_be_used;
        target?.ResetDockPoints();
    }

    /// <summary>Beside the worker, on the side of the right hand.</summary>
    public Vector3 GetDropPos()
    {
        var ahead = GetActionDir();
        return new(Node.Position + ahead.ToVec() * DROP_OFFSET_FORWARD + ahead.ClockwiseDir().ToVec() * DROP_OFFSET_RIGHT, 0);
    }

    public int CompareTo(DockPoint? other) =>
        other is null || _dist_to_target.EqualsTo(other._dist_to_target) ? 0 : _dist_to_target.CompareTo(other._dist_to_target);
}
