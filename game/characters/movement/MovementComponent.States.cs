using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// From one way of moving to the next, and who is told when one ends.
public abstract partial class MovementComponent
{
    private MovementState state;
    private Action? on_complete;
    private Action? on_failed;
    private string event_on_complete = "";
    private bool _telling_replaced;

    public void ChangeMovementState(MovementState new_state, bool reset_callbacks = false, bool force_state_change = false)
    {
        if (wgo.is_player) Log.Info($"ChangeMovementState from = {state} ==> {new_state}");
        if (new_state == state && !force_state_change) return;
        if (!started) StartComponent();
        pauses = false;
        walked_dist = 0;
        _stuck_counter = 0;
        last_steps.Clear();
        // Before he stops: who has left a seat would sit down on the road.
        if (state is MovementState.Following or MovementState.GoTo or MovementState.GoToVector or MovementState.AnimCurve) idle_animation = 0;
        if (new_state == MovementState.None)
        {
            if (movement_dir != Vector2.Zero) SetMovementDir(Vector2.Zero);
            stopped = true;
        }
        LeaveState();
        if (reset_callbacks) ForgetCallbacks();
        state = new_state;
        wgo.chunk.active_now_because_of_movement = new_state != MovementState.None;      // also where nobody sees it
        if (wgo.obj_def is { } definition && definition.IsNPC()) wgo.RedrawBubble();
    }

    /// <summary>Lets somebody who stands about walk on along the path he has.</summary>
    public void Unstuck() => state = MovementState.GoTo;

    private void LeaveState()
    {
        switch (state)
        {
            case MovementState.None:
                cur_astar_path = null;
                break;
            case MovementState.Following:
                Integrate(Vector2.Zero, 0);
                target = null;
                astar_following = false;
                ForgetWay();
                StopCinematic();
                break;
            case MovementState.GoTo:
                astar.Clear();
                EndErrand();
                break;
            case MovementState.GoToVector:
                goto_vector_dist = -1;
                break;
            case MovementState.AnimCurve:
                LeaveCurve();
                break;
        }
    }

    /// <summary>What was changed for this one walk goes back, however it ends.</summary>
    private void EndErrand()
    {
        RestoreSpeedAfterWalking();
        if (wgo.is_player) player_controlled_by_script = false;
        StopCinematic();
    }

    private void ForgetCallbacks()
    {
        on_complete = on_failed = null;
        event_on_complete = "";
    }

    /// <summary>Somebody else sends the object elsewhere: who had sent it before hears that it won't come.</summary>
    private void TellReplaced(Action? by)
    {
        if (_telling_replaced || on_failed is not { } replaced || replaced == by) return;
        ForgetCallbacks();
        _telling_replaced = true;
        try { replaced(); }
        finally { _telling_replaced = false; }
    }

    /// <summary>Whether the movement that somebody began, with this word for its failure, is still going on.</summary>
    public bool WouldTell(Action? of_failure) => on_failed == of_failure;

    /// <summary>Stands first and tells then, so that whoever is told may start the next movement.</summary>
    private void Arrive(bool at_once = false)
    {
        ChangeMovementState(MovementState.None);
        if (at_once) StopImmediate();
        Complete();
    }

    private void Complete()
    {
        if (wgo.is_player)
        {
            Log.Info("Movement.OnComplete");
            player_controlled_by_script = false;
        }
        var (told, happened, point_tag) = (on_complete, event_on_complete, _target_gd_point_tag);
        ForgetCallbacks();
        _target_gd_point_tag = "";
        if (point_tag != "" && WorldMap.GetGDPointByGDTag(point_tag, log_if_null: true, skip_disabled: true) is { } point)
        {
            if (point.idle_animation != 0) wgo.Node.Position = point.Node.Position;         // the way ends beside a stool, the sitter on it
            wgo.OnCameToGDPoint(point);
        }
        if (wgo.obj_def is { } definition && definition.IsNPC()) wgo.RedrawBubble();
        told?.Invoke();
        if (happened != "") wgo.FireEvent(happened, 0);
    }
}
