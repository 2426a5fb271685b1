using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Lets the <see cref="ChunkManager"/> switch its node on near the camera and off far from it. One on the top node of a
/// thing is enough: what hangs below goes with it. The worker thread only reads and writes the plain fields here.
/// </summary>
public sealed partial class ChunkedGameObject : Behaviour
{
    private static readonly List<OptimizedCollider2D> _light_colliders = [];
    private static readonly List<Collider> _colliders = [];

    /// <summary>Where the thing is, and how far it reaches, in chunks.</summary>
    [Runtime] public int chunk_x, chunk_y;
    [Runtime] public int chunk_x_min, chunk_x_max, chunk_y_min, chunk_y_max;

    /// <summary>What the last pass of the worker wants.</summary>
    [Runtime] public bool obj_visible = true;

    /// <summary>For what flies away: out of sight is out of the world.</summary>
    public bool destroy_instead_of_turnong_off;

    /// <summary>Belongs to a level of the dungeon, which goes as a whole.</summary>
    public bool is_temp;

    [Runtime] public bool pending_to_remove;

    /// <summary>Its place in the manager's list; -1 outside of it.</summary>
    internal int Index = NOWHERE;

    /// <summary>The manager is to forget it.</summary>
    internal bool Leaving;

    /// <summary>Waits for its new chunk.</summary>
    internal bool Moved;

    internal const int NOWHERE = -1;
    internal const int WAITING = -2;

    private const float PATH_MARGIN = SnorvConsts.GRID_SIZE / 12f;

    private bool _obj_really_visible = true;
    private bool _optimized_inited;

    /// <summary>Off only because nobody is near.</summary>
    public bool is_asleep => !_obj_really_visible && !Node.ActiveSelf;

    protected override void OnStart() => Enter();

    /// <summary>Takes part from now on. Things that never woke need this call.</summary>
    public void Enter()
    {
        RecalculateChunk();
        ChunkManager.OnAddNewObject(this);
    }

    protected override void OnEnable() => ChunkManager.InitCollidersLater(this);

    protected override void OnMoved() => ChunkManager.OnMoved(this);

    protected override void OnDestroy() => ChunkManager.OnDestroyObject(this);

    /// <summary>Things that the worker has not looked at yet sleep until it does.</summary>
    internal void SleepUntilSeen()
    {
        if (!can_go_inactive) return;
        Node.SetActive(false);
        obj_visible = _obj_really_visible = false;
    }

    public void ResetAtTheBeginning() => obj_visible = _obj_really_visible = Node.ActiveSelf;

    /// <summary>After the object came from a save: only busy ones are on at once.</summary>
    public void OnJustSpawnedWGO()
    {
        obj_visible = _obj_really_visible = !can_go_inactive;
        if (!can_go_inactive && Get<WorldGameObject>() is not { is_switched_off: true }) Node.SetActive(true);
        Enter();
    }

    /// <summary>Does what the worker wants.</summary>
    public void UpdateVisibility()
    {
        if (Leaving || pending_to_remove) return;
        if (!obj_visible && !can_go_inactive) obj_visible = true;       // became busy while the worker was looking
        if (_obj_really_visible == obj_visible) return;
        _obj_really_visible = obj_visible;
        if (obj_visible) Show();
        else Hide();
    }

    private void Show()
    {
        if (Get<WorldGameObject>() is { is_switched_off: true }) return;
        Node.SetActive(true);
        if (_optimized_inited) return;
        _optimized_inited = true;
        RescanAStar();
    }

    private void Hide()
    {
        Get<WorldGameObject>()?.PreDisable();
        Node.SetActive(false);
        if (!destroy_instead_of_turnong_off) return;
        ChunkManager.OnDestroyObject(this);
        if (Get<ProjectileObject>() is { } projectile) projectile.OnOutOfScreen();
        else Log.Error("Found object, that can not destroy from chunk manager (because need instructions here)!");
    }

    /// <summary>Makes the light-weight colliders real.</summary>
    public void LateEnable()
    {
        Node.GetAllBelow(_light_colliders, inactiveToo: true);
        foreach (var collider in _light_colliders) collider.Init();
        _light_colliders.Clear();
    }

    /// <summary>Tells the walkers that something solid stands here.</summary>
    public void RescanAStar()
    {
        LateEnable();
        Node.GetAllBelow(_colliders);
        Rect? solid = null;
        foreach (var collider in _colliders)
            if (collider.Node.Layer == SnorvConsts.DEFAULT_LAYER && collider.Running) solid = solid?.Union(collider.Bounds) ?? collider.Bounds;
        _colliders.Clear();
        if (solid is { } bounds) ChunkManager.RecalcAStarBounds(bounds.Grow(PATH_MARGIN));
    }
}
