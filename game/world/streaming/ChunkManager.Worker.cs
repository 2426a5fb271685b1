using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// The worker thread. It touches only plain fields; while it looks, the main thread leaves the lists alone.
public sealed partial class ChunkManager
{
    /// <summary>Written by the worker, read by the main thread between the passes.</summary>
    private static readonly List<ChunkedGameObject> _changed_objs = [];

    private static Thread? _thread;
    private static AutoResetEvent? _scan_requested;
    private static volatile bool _stop_thread;
    private static volatile bool _thread_calculating;
    private static bool _scan_needed;
    private static int _camera_chunk_x, _camera_chunk_y;

    /// <summary>Something may have to be switched.</summary>
    public static void RequestScan() => _scan_needed = true;

    public static void StartWorker()
    {
        _stop_thread = false;
        _thread_calculating = false;
        _scan_needed = true;
        _scan_requested = new AutoResetEvent(false);
        _thread = new Thread(Work) { IsBackground = true, Name = "chunks" };
        _thread.Start();
    }

    /// <summary>Waits for a pass in progress.</summary>
    public static void StopWorker()
    {
        if (_thread is null) return;
        _stop_thread = true;
        _scan_requested!.Set();
        _thread.Join();
        _thread = null;
        _thread_calculating = false;
        _scan_requested.Dispose();
    }

    private static void StartPass(Vector2 camera)
    {
        var (x, y) = (ChunkOf(camera.X), ChunkOf(camera.Y));
        if (!_scan_needed && x == _camera_chunk_x && y == _camera_chunk_y) return;
        _scan_needed = false;
        (_camera_chunk_x, _camera_chunk_y) = (x, y);
        if (!FrameLoop.KeepsPace)
        {
            LookAtAll();
            return;
        }
        _thread_calculating = true;
        _scan_requested!.Set();
    }

    private static void Work()
    {
        while (true)
        {
            _scan_requested!.WaitOne();
            if (_stop_thread) return;
            LookAtAll();
            _thread_calculating = false;
        }
    }

    private static void LookAtAll()
    {
        foreach (var go in _objs) Look(go);
    }

    /// <summary>What was destroyed before it ever woke tells nobody; it is found here.</summary>
    private static void Look(ChunkedGameObject go)
    {
        if (go.IsDestroyed) _changed_objs.Add(go);
        else if (go.can_go_inactive && IsInView(go) is var visible && visible != go.obj_visible)
        {
            go.obj_visible = visible;
            _changed_objs.Add(go);
        }
    }

    private static bool IsInView(ChunkedGameObject go) =>
        go.chunk_x_max - _camera_chunk_x > -visible_chunk_radius_x && go.chunk_x_min - _camera_chunk_x < visible_chunk_radius_x &&
        go.chunk_y_max - _camera_chunk_y > -visible_chunk_radius_y && go.chunk_y_min - _camera_chunk_y < visible_chunk_radius_y;
}
