/*
 * Each timer is a behaviour on a node of its own: Add creates it, Init sets its end, and OnUpdate
 * calls OnComplete once the chosen clock reaches that end. OnComplete runs the callback and then
 * Stop, which destroys the node. _active lets a timer end only once, whichever way it is stopped.
 */
using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A smaller timer that can also count real time.</summary>
public sealed class EasyTimer : Behaviour
{
    public delegate void VoidDelegate();

    private double _end_time;
    private VoidDelegate? _delegate;
    private bool _active = true;
    private bool _depends_on_scale;

    /// <summary>
    /// Start and end must be read from the same clock, so both Init and OnUpdate go through here.
    /// </summary>
    private double now => _depends_on_scale ? Time.Now : Time.UnscaledNow;

    public static EasyTimer? Add(float seconds, VoidDelegate? dlgt, bool depends_on_scale = true)
    {
        if (dlgt == null)
        {
            Log.Error("Trying to add timer with void delegate!");
            return null;
        }
        var timer = Node.Create($"Easy timer {seconds.ToString(CultureInfo.InvariantCulture)} s.").Add<EasyTimer>();
        timer.Init(seconds, dlgt, depends_on_scale);
        return timer;
    }

    public static void StopAllTimers()
    {
        foreach (var timer in Scenes.FindAll<EasyTimer>()) timer.Stop();
    }

    public static void ForceAllTimersComplete()
    {
        foreach (var timer in Scenes.FindAll<EasyTimer>()) timer.OnComplete();
    }

    public void Init(float time, VoidDelegate dlgt, bool depends_on_scale)
    {
        _depends_on_scale = depends_on_scale;
        _delegate = dlgt;
        // Needs _depends_on_scale to be set already, since now picks its clock by it.
        _end_time = now + time;
        _active = true;
    }

    public void Stop()
    {
        // A callback may stop its own timer; the Stop that follows in OnComplete then does
        // nothing.
        if (!_active) return;
        _active = false;
        Enabled = false;
        Node.Destroy();
    }

    /// <summary>An error of the callback goes to the caller, but the timer never tries again.</summary>
    public void OnComplete()
    {
        if (!_active) return;
        try
        {
            _delegate?.Invoke();
        }
        finally
        {
            Stop();
        }
    }

    protected override void OnUpdate()
    {
        // A timer of 0 seconds ends on its first update, while NQTimer lets one pass.
        if (_active && now >= _end_time) OnComplete();
    }
}
