using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The root of the common library: callback types, the main camera's place and the wall clock.</summary>
public static partial class NQCommons
{
    public delegate void VoidDelegate();

    public delegate bool BoolDelegate();

    private static readonly DateTime date_origin = new(2000, 1, 1, 8, 0, 0, DateTimeKind.Utc);

    private static Camera? _main_camera;
    private static long initial_ticks;
    private static float _paused_time;
    private static float _pause_shift;

    /// <summary>The first camera that shows the world. A new one is looked for when it is gone.</summary>
    public static Node? main_camera_tf
    {
        get
        {
            if (_main_camera == null) _main_camera = Camera.Of(0);
            return _main_camera.Alive()?.Node;
        }
    }

    public static Vector3 main_camera_pos => main_camera_tf?.Position3 ?? Vector3.Zero;

    public static Vector2 main_camera_pos_v2 => main_camera_tf?.Position ?? Vector2.Zero;

    /// <summary>Seconds of the wall clock since the first call, without the time spent paused.</summary>
    public static float GetTicksInSeconds()
    {
        var now = DateTime.Now.Ticks;
        if (initial_ticks == 0) initial_ticks = now;
        return (float)((now - initial_ticks) / (double)TimeSpan.TicksPerSecond) - _pause_shift;
    }

    public static void OnApplicationPaused() => _paused_time = GetTicksInSeconds();

    public static void OnApplicationUnpaused() => _pause_shift += GetTicksInSeconds() - _paused_time;

    public static int GetDateTicksInSeconds() => (int)(DateTime.UtcNow - date_origin).TotalSeconds;

    /// <summary>The time in front of a log line.</summary>
    public static string GetTimeDebug() => FormattableString.Invariant($"<color=#006b70>[{Time.Now:f3}]</color> ");

    /// <summary>The screen's diagonal in inches.</summary>
    public static float GetDialonalSize()
    {
        const float unknown = 10;
        if (Screen.Dpi == 0) return unknown;
        var diagonal = new Vector2(Screen.Width, Screen.Height).Length() / Screen.Dpi;
        Log.Info(FormattableString.Invariant($"dpi = {Screen.Dpi}, diagonal = {diagonal}"));
        return diagonal;
    }
}
