/*
 * Moves the body by a displacement whose covered share is read from a curve. CurveMove stores the
 * displacement and listens to the animation or the timer; their callbacks bring the progress, and
 * UpdateCurve turns it into steps. When the animation or timer ends, OnCurveLoop moves what is
 * left and arrives. ChangeMovementState calls LeaveCurve on the way to another state, which stops
 * the listening.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Jumps, lunges and hops: some way whose progress follows a curve, in time with the object's animation or its timer.
public abstract partial class MovementComponent
{
    private Curve? _current_curve;
    private Vector2 _curve_delta;
    private Vector2 _prev_curve_pos;
    private float _curve_normalized_time;
    private int _curve_mvmnt_start_frame;
    private bool _curve_based_on_anim_timing;
    private bool _hears_progress;

    /// <summary>
    /// Moves some tiles in a direction, or by the direction itself when no distance is given. The caller starts the
    /// animation or the timer whose progress leads it.
    /// </summary>
    public MovementComponent CurveMove(
        Vector2 dir, Curve? curve, float dist = 0, Action? on_complete = null, bool based_on_anim_timing = true, string event_on_complete = "",
        bool force_state_change = false, bool is_dir_change = false)
    {
        TellReplaced(null);
        // Must come before the timing flag changes, since the flag tells which source to leave. A
        // curve that replaces a curve needs it too: ChangeMovementState then returns early, unless
        // forced, and LeaveCurve isn't run.
        HearProgress(false);
        ChangeMovementState(MovementState.AnimCurve, reset_callbacks: true, force_state_change);
        cur_astar_path = null;
        _current_curve = curve ?? FallbackCurve();
        // In tiles. Without a distance the direction's own length counts, so (2, 0) goes two tiles
        // where the curve reaches 1.
        _curve_delta = dist.EqualsTo(0) ? dir : Unit(dir) * dist;
        _prev_curve_pos = Vector2.Zero;
        _curve_normalized_time = 0;
        _curve_mvmnt_start_frame = Time.Frame;
        _curve_based_on_anim_timing = based_on_anim_timing;
        this.on_complete = on_complete;
        this.event_on_complete = event_on_complete;
        HearProgress(true);
        if (is_dir_change && !based_on_anim_timing) SetMovementDir(dir);
        stopped = false;
        UpdateBodyType();
        return this;
    }

    public MovementComponent CurveMoveTo(
        Node to, Curve? curve, float dist = 0, Action? on_complete = null, bool based_on_anim_timing = true) =>
        CurveMove(tf.DirTo(to, SnorvConsts.GRID_SIZE), curve, dist, on_complete, based_on_anim_timing);

    public MovementComponent CurveMoveTo(WorldGameObject to, Curve? curve, float dist = 0, Action? on_complete = null, bool based_on_anim_timing = true) =>
        CurveMoveTo(to.Node, curve, dist, on_complete, based_on_anim_timing);

    public void OnCurveUpdate(float normalized_time) => _curve_normalized_time = normalized_time;

    /// <summary>The animation has played through, or the time is up.</summary>
    public void OnCurveLoop()
    {
        // A loop reported in the starting frame would carry him the whole way at once; one that
        // comes after the state has changed would end another movement.
        if (Time.Frame == _curve_mvmnt_start_frame || state != MovementState.AnimCurve) return;
        _curve_normalized_time = 1;
        UpdateCurve();
        Arrive();
    }

    private void UpdateCurve()
    {
        // The curve gives the share of the whole way, so only the difference from the last step is
        // moved. With a displacement of 2 tiles, shares of 0.25 and then 0.5 reach 0.5 and 1, a
        // step of half a tile.
        var reached = _curve_delta * (_current_curve?.At(_curve_normalized_time) ?? _curve_normalized_time);
        MoveBody((reached - _prev_curve_pos) * SnorvConsts.GRID_SIZE);
        _prev_curve_pos = reached;
    }

    private void LeaveCurve()
    {
        HearProgress(false);
        _curve_normalized_time = 0;
        _curve_delta = _prev_curve_pos = Vector2.Zero;
    }

    private void HearProgress(bool yes)
    {
        if (yes == _hears_progress) return;
        _hears_progress = yes;
        if (_curve_based_on_anim_timing && yes) components.animated_behaviour.SetCallbacks(OnCurveUpdate, OnCurveLoop);
        else if (_curve_based_on_anim_timing) components.animated_behaviour.RemoveCallbacks(OnCurveUpdate, OnCurveLoop);
        else if (yes) components.timer.SetCallbacks(OnCurveUpdate, OnCurveLoop);
        else components.timer.RemoveCallbacks(OnCurveUpdate, OnCurveLoop);
    }

    /// <summary>
    /// Null when the linear curve can't be loaded either; UpdateCurve then takes the progress
    /// itself as the share.
    /// </summary>
    private Curve? FallbackCurve()
    {
        Log.Error($"Null curve, using linear for wgo {wgo.obj_id}");
        var linear = Resources.Load<MovementCurve>("Curves/linear");
        if (linear is null) Log.Error("Coudln't load curve");
        return linear?.curve;
    }
}
