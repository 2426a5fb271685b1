/*
 * Works through a list of simplified objects over several frames. ScanMap has to fill _objs before
 * PreWarm takes its count and enables the behaviour. OnUpdate then restores objects until the
 * frame's time is spent, and after the last one clears the list and disables itself. Stop drops
 * what is left and reports the work as finished.
 */
using System.Diagnostics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Turns the simplified objects of the world into full ones when a game starts, a part in each frame, so that the
/// loading bar moves.
/// </summary>
public sealed class GameAwakenerEngine : Behaviour
{
    private const int FRAME_MILLISECONDS = 200;

    private static readonly List<SimplifiedObject> _objs = [];
    private static int _prewarm_iterator;

    public static bool prewarm_finished { get; private set; } = true;
    public static int left_objects_to_prewarm => was_objects_to_prewarm - _prewarm_iterator;
    public static int was_objects_to_prewarm { get; private set; }

    public static GameAwakenerEngine me => SingletonGameObjects.FindOrCreate<GameAwakenerEngine>();

    /// <summary>
    /// Naming me in the text is what finds or creates the behaviour, so the line does more than
    /// log.
    /// </summary>
    public static void Init() => Log.Info($"GameAwakenerEngine.Init {me}");

    public static void ScanMap()
    {
        _objs.Clear();
        MainGame.me.world_root.Alive()?.GetAllBelow(_objs, inactiveToo: true);
    }

    public static void PreWarm()
    {
        was_objects_to_prewarm = _objs.Count;
        _prewarm_iterator = 0;
        prewarm_finished = false;
        me.Enabled = true;
    }

    public static void Stop()
    {
        _objs.Clear();
        (was_objects_to_prewarm, _prewarm_iterator, prewarm_finished) = (0, 0, true);
    }

    protected override void OnUpdate()
    {
        var start = Stopwatch.GetTimestamp();
        while (_prewarm_iterator < _objs.Count)
        {
            RestoreNext();
            // Checked after each object, so a frame gets at least one done. Without KeepsPace the
            // whole list is done in one frame.
            if (FrameLoop.KeepsPace && Stopwatch.GetElapsedTime(start).TotalMilliseconds > FRAME_MILLISECONDS) return;
        }
        _objs.Clear();
        prewarm_finished = true;
        Enabled = false;
    }

    /// <summary>A broken object costs itself, not the game.</summary>
    private static void RestoreNext()
    {
        // The iterator moves on before Restore runs, so an object that throws is not tried again.
        var simplified = _objs[_prewarm_iterator++];
        try
        {
            if (simplified != null) simplified.Restore();
        }
        catch (Exception error)
        {
            Log.Exception(error, simplified);
        }
    }
}
