/*
 * Relays the begin and end of an animation to on_entered and on_exit. The end comes from a call of
 * OnExitedState or from the timer of AddWorkaroundTimer, which calls the same method; whichever is
 * first stops the timer. With destroy_after_on_exit set, the listener then destroys itself.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Waits on an object for the end of one animation and tells once. An animation that never comes is given up after a while.
/// </summary>
public sealed class StateAnimationListener : Behaviour
{
    private const float TIME_ONCE_BEGUN = 4;

    [Runtime] public Action? on_entered;
    [Runtime] public Action? on_exit;

    public bool destroy_after_on_exit = true;

    private bool destroyed;
    private NQTimer? _workaround_timer;

    public void AddWorkaroundTimer(float time, string error_message = "")
    {
        // A time of 0 sets no timer, so the wait has no limit.
        if (time.EqualsTo(0)) return;
        _workaround_timer = NQTimer.AddTimer(time, () =>
        {
            Log.Info(error_message);
            OnExitedState();
        });
    }

    public void OnEnteredState()
    {
        Log.Info($"OnEnteredState {Node.Name}");
        on_entered?.Invoke();
        _workaround_timer.Alive()?.AddTime(TIME_ONCE_BEGUN);
    }

    public void OnExitedState()
    {
        if (destroyed)
        {
            Log.Warning($"Already destroyed, skipping. Obj = {Node.Name}");
            return;
        }
        StopTimer();
        if (this == null)
        {
            Log.Info("OnExitedState gameObject is null");
            destroyed = true;
            return;
        }
        Log.Info($"OnExitedState {Node.Name}");
        // Set before on_exit runs, so a callback that leads back here returns at the top. Without
        // destroy_after_on_exit it stays false, and each later exit tells again.
        destroyed = destroy_after_on_exit;
        on_exit?.Invoke();
        if (destroy_after_on_exit) Destroy();
    }

    protected override void OnDestroy() => StopTimer();

    private void StopTimer()
    {
        _workaround_timer.Alive()?.Stop();
        _workaround_timer = null;
    }
}
