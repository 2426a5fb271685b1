/*
 * Base of the timers: holds the callback, the end time and the clean-up. A subclass creates itself
 * through Make, sets its end with Arm, and calls OnComplete from its own OnUpdate when it is due.
 * OnComplete runs the callback and then Stop, which destroys the node.
 */
using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Runs something once, later. It lives on a node of its own, which goes with it.</summary>
public abstract class OneShotTimer : Behaviour
{
    protected VoidDelegate? _delegate;
    /// <summary>
    /// Counted on the subclass's own clock, so it must be compared with the same clock that Arm's
    /// argument came from.
    /// </summary>
    protected double _end_time;

    /// <summary>
    /// True from the start, because a conditional NQTimer never goes through Arm.
    /// </summary>
    private bool _active = true;

    public delegate void VoidDelegate();

    public void Stop()
    {
        // Lets a callback stop its own timer: the Stop that follows in OnComplete then does
        // nothing.
        if (!_active) return;
        _active = false;
        Enabled = false;
        Node.Destroy();
    }

    /// <summary>Also a callback that fails has had its turn.</summary>
    public void OnComplete()
    {
        if (!_active) return;
        try
        {
            _delegate?.Invoke();
        }
        catch (Exception error)
        {
            Log.Error($"FATAL ERROR: Exception while OnComplete {GetType().Name}: {error}");
        }
        Stop();
    }

    protected static T? Make<T>(string name, float seconds, VoidDelegate? dlgt) where T : OneShotTimer, new()
    {
        if (dlgt != null) return Node.Create($"{name} {seconds.ToString(CultureInfo.InvariantCulture)} s.").Add<T>();
        Log.Error("Trying to add timer with void delegate!");
        return null;
    }

    protected static void StopAll<T>() where T : OneShotTimer
    {
        foreach (var timer in Scenes.FindAll<T>()) timer.Stop();
    }

    protected static void CompleteAll<T>() where T : OneShotTimer
    {
        foreach (var timer in Scenes.FindAll<T>()) timer.OnComplete();
    }

    protected void Arm(double end_time, VoidDelegate dlgt) => (_end_time, _delegate, _active) = (end_time, dlgt, true);
}
