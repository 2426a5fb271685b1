using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Keeps only what is near the camera switched on. A worker thread compares the chunks of all things with the camera's
/// (ChunkManager.Worker.cs); the main thread then switches those whose answer changed. While camera and things rest,
/// nobody works.
/// </summary>
public sealed partial class ChunkManager : Behaviour
{
    public const int CHUNK_SIZE = SnorvConsts.GRID_SIZE;

    private const float SCREEN_TO_CHUNK_KOEFF = 160;
    private const int LATE_ENABLE_FRAMES = 3;

    private static readonly List<ChunkedGameObject> _objs = [];
    private static readonly List<ChunkedGameObject> _objs_to_add = [];
    private static readonly List<ChunkedGameObject> _objs_to_remove = [];
    private static readonly List<ChunkedGameObject> _moved = [];
    private static readonly Queue<(ChunkedGameObject Thing, long Frame)> _just_enabled = new();

    private static ChunkManager? _me;
    private static bool _pending_temp_remove;
    private static Rect? _astar_recalc_bounds;

    public static int visible_chunk_radius_x { get; private set; } = 18;
    public static int visible_chunk_radius_y { get; private set; } = 12;

    /// <summary>How many things take part, and how many of them are on.</summary>
    public static int count => _objs.Count;
    public static int count_active => _objs.Count(static go => go.Node.Active);

    /// <summary>Halves go to the even chunk.</summary>
    public static int ChunkOf(float coordinate) => (int)MathF.Round(coordinate / CHUNK_SIZE);

    public static void Init()
    {
        StopWorker();
        _me = SingletonGameObjects.FindOrCreate<ChunkManager>();
        RecalculateResolution(-1, -1);
        StartWorker();
    }

    public static void RecalculateResolution(int w, int h)
    {
        if (_me == null) return;
        visible_chunk_radius_x = (int)MathF.Ceiling((w == -1 ? Screen.Width : w) / SCREEN_TO_CHUNK_KOEFF) + 1;
        visible_chunk_radius_y = (int)MathF.Ceiling((h == -1 ? Screen.Height : h) / SCREEN_TO_CHUNK_KOEFF) + 1;
        RequestScan();
    }

    public static void ClearChunksList()
    {
        StopWorker();
        foreach (var go in _objs) (go.Index, go.Leaving) = (ChunkedGameObject.NOWHERE, false);
        foreach (var go in _objs_to_add) (go.Index, go.Leaving) = (ChunkedGameObject.NOWHERE, false);
        _objs.Clear();
        _objs_to_add.Clear();
        _objs_to_remove.Clear();
        _changed_objs.Clear();
        if (_me != null) StartWorker();
    }

    /// <summary>Registers all things of the world. In a world that has not woken yet, they sleep until they are seen.</summary>
    public static void RescanAllObjects()
    {
        Log.Info("RescanAllObjects");
        if (_me == null) Init();
        ClearChunksList();
        var world = MainGame.me.world_root.Alive();
        var all = world?.GetAllBelow<ChunkedGameObject>(inactiveToo: true) ?? [];
        foreach (var go in all)
        {
            OnAddNewObject(go);
            if (go.Index == ChunkedGameObject.WAITING && !world!.Active) go.SleepUntilSeen();
        }
        Log.Info($"RescanAllObjects: added objects = {all.Count}");
    }

    /// <summary>A thing inside another that takes part is switched with it.</summary>
    public static void OnAddNewObject(ChunkedGameObject? go)
    {
        if (go == null || go.Node.Parent?.GetAbove<ChunkedGameObject>() != null) return;
        if (go.Leaving)
        {
            go.Leaving = false;                     // it only became something else
            go.Init(true);
        }
        if (go.Index != ChunkedGameObject.NOWHERE) return;
        go.Init(false);
        go.Index = ChunkedGameObject.WAITING;
        _objs_to_add.Add(go);
        RequestScan();
    }

    public static void OnDestroyObject(WorldGameObject wgo)
    {
        if (wgo.Get<ChunkedGameObject>() is { } go) OnDestroyObject(go);
    }

    /// <summary>From now on nobody switches the thing.</summary>
    public static void OnDestroyObject(ChunkedGameObject go)
    {
        if (go.is_temp) go.pending_to_remove = true;
        else if (!go.Leaving)
        {
            go.Leaving = true;
            _objs_to_remove.Add(go);
        }
    }

    /// <summary>The level of the dungeon is gone: forget its things together.</summary>
    public static void RemovePedingTempObjects() => _pending_temp_remove = true;

    /// <summary>Collects what changed for the walkers; once a frame they hear of it all.</summary>
    public static void RecalcAStarBounds(Rect bounds) => _astar_recalc_bounds = _astar_recalc_bounds?.Union(bounds) ?? bounds;

    internal static void OnMoved(ChunkedGameObject go)
    {
        if (go.Moved || _me is null) return;
        go.Moved = true;
        _moved.Add(go);
    }

    internal static void InitCollidersLater(ChunkedGameObject go)
    {
        if (_me is not null) _just_enabled.Enqueue((go, Time.Frame + LATE_ENABLE_FRAMES));
    }

    protected override void OnUpdate()
    {
        InitColliders();
        if (MainGame.me?.player == null) return;
        if (!MainGame.disable_all_game) FollowMoved();
        if (!_thread_calculating)
        {
            ApplyResults();
            ProcessRemove();
            ProcessAdd();
            StartPass(MainGame.me.Node.Position);
        }
        TellWalkers();
    }

    /// <summary>A quick worker is done by now, and its answers show in the same frame.</summary>
    protected override void OnLateUpdate()
    {
        if (!_thread_calculating) ApplyResults();
    }

    protected override void OnDestroy()
    {
        if (!ReferenceEquals(_me, this)) return;
        ClearChunksList();
        StopWorker();
        _me = null;
        _moved.Clear();
        _just_enabled.Clear();
    }

    private static void FollowMoved()
    {
        foreach (var go in _moved)
        {
            go.Moved = false;
            if (go != null) go.RecalculateChunk();
        }
        _moved.Clear();
    }

    private static void InitColliders()
    {
        while (_just_enabled.TryPeek(out var next) && next.Frame <= Time.Frame)
        {
            _just_enabled.Dequeue();
            if (next.Thing is { Running: true } go) go.LateEnable();
        }
    }

    private static void TellWalkers()
    {
        if (_astar_recalc_bounds is not { } bounds) return;
        _astar_recalc_bounds = null;
        AStarTools.UpdateAstarBounds(bounds);
    }

    private static void ProcessAdd()
    {
        foreach (var go in _objs_to_add)
        {
            if (go.Index != ChunkedGameObject.WAITING) continue;
            go.Index = _objs.Count;
            _objs.Add(go);
        }
        _objs_to_add.Clear();
    }

    private static void ProcessRemove()
    {
        foreach (var go in _objs_to_remove) if (go.Leaving) Forget(go);
        _objs_to_remove.Clear();
        if (!_pending_temp_remove) return;
        _pending_temp_remove = false;
        for (var i = _objs.Count - 1; i >= 0; i--) if (_objs[i] is { is_temp: true, pending_to_remove: true } go) Forget(go);
    }

    /// <summary>The last of the list takes the free place.</summary>
    private static void Forget(ChunkedGameObject go)
    {
        if (go.Index >= 0)
        {
            var last = _objs[^1];
            _objs[go.Index] = last;
            last.Index = go.Index;
            _objs.RemoveAt(_objs.Count - 1);
        }
        go.Index = ChunkedGameObject.NOWHERE;
        go.Leaving = false;
    }

    private static void ApplyResults()
    {
        foreach (var go in _changed_objs)
        {
            if (go.IsDestroyed) OnDestroyObject(go);
            else go.UpdateVisibility();
        }
        _changed_objs.Clear();
    }
}
