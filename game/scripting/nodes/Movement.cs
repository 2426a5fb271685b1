/*
 * Nodes that send characters to a place, let them follow somebody, stop them, turn them and slide
 * them along. Those that start a movement have two exits: the plain one fires as soon as the order
 * is given, "Came to dest" when the movement calls back. Failure leads to the same exit as
 * arrival, through GiveUp or the failure callback. Flow_GoTo also numbers its orders, so that the
 * end of an older one is not taken for the end of the newest. The flag player_controlled_by_script
 * is set during a slide of the player and has to be cleared afterwards.
 */
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>
/// Somebody is on his way. The story goes on at its end also when there was no way or nobody to walk it, or when somebody
/// else sent him elsewhere meanwhile: whoever waits for him may not wait for ever.
/// </summary>
public abstract class WalkNode : MyFlowNode
{
    /// <summary>
    /// Logs the reason and then fires the arrival exit, so that what waits behind it still runs.
    /// </summary>
    protected static void GiveUp(string why, FlowOutput came)
    {
        Log.Error(why);
        came.Fire();
    }
}

public sealed class Flow_GoTo : WalkNode
{
    private const float USUAL_SPEED = 1.2f;
    private const float LOOK_AGAIN = 1;

    protected override void RegisterPorts()
    {
        WorldGameObject? walker = null;
        // The number of the latest order given by this node, for each walker. A callback compares
        // its own number with it to learn whether it is out of date.
        var sent = new Dictionary<WorldGameObject, int>();
        var subject = In<WorldGameObject>("WGO");
        var target = In<Node>("target");
        var finished_event = In<string>("finished_event");
        var speed = In<float>("speed");
        var method = In<MovementComponent.GoToMethod>("method");
        var (next, came) = (Exit(), Exit("Came to dest"));
        Out("Current GDPoint", static () => "");
        Out("WGO", () => walker);
        Enter(() =>
        {
            walker = WGOParamOrSelf(subject);
            if (walker == null) GiveUp("WGO GoTo error: WGO #1 is null", came);
            else if (target.Value.Alive() is not { } place) GiveUp("GoTo: target is null", came);
            else if (!walker.components.character.enabled) GiveUp("Can't move a non-character WGO", came);
            else SetOut(walker, place);
            // Does not wait for the walk. After a GiveUp both exits fire, the arrival one first.
            next.Fire();
        });

        void SetOut(WorldGameObject who, Node place)
        {
            if (who == null || place == null) return;
            if (Borrowed.IsOnStage(who, cfs))
            {
                // While the walker is on stage no order is given; the same step is tried again
                // after the delay, as often as needed. Meanwhile the story has already gone on
                // through next.
                After(LOOK_AGAIN, () => SetOut(who, place));
                return;
            }
            // Counted up before the order goes out, because GoTo may call back at once. If a
            // walker under order 1 is sent again, the entry becomes 2; the end of order 1 then
            // finds 2 instead of 1 and stays silent, and only order 2 fires the exit.
            var time = sent[who] = sent.GetValueOrDefault(who) + 1;
            Send(who, place, method, finished_event, arrived =>
            {
                if (sent[who] != time) return;              // sent on by this very step
                // Another run may have put somebody else into walker meanwhile, so the one who
                // arrived is put back before the exit fires and the WGO port is read.
                walker = arrived;
                came.Fire();
            });
            // When the graph's own object is the player, the walker's speed is left alone.
            // Otherwise it is the port's value, or the usual one if the port has none.
            if (wgo is not { is_player: true }) who.components.character.SetSpeed(speed.HasValue() ? speed : USUAL_SPEED);
        }
    }

    private static void Send(WorldGameObject walker, Node place, MovementComponent.GoToMethod method, string? finished_event, Action<WorldGameObject> on_end)
    {
        walker.chunk.active_now_because_of_movement = true;          // until his legs rest
        // Null if the target is not a GDPoint. For a walk by the graph that is logged, but the
        // order still goes out.
        var point = place.Get<GDPoint>();
        if (method == MovementComponent.GoToMethod.GDGraph && point == null) Log.Error($"[{walker.obj_id}] Trying to walk by GDGraph, but target is not GDPoint: {place.Name}");
        (walker.cur_zone, walker.cur_gd_point) = ("", "");
        // Success and failure share one callback, so the caller learns that the walk is over, not
        // how it ended.
        walker.components.character.GoTo(place, on_complete: End, on_failed: End, goto_method: method, event_on_complete: finished_event ?? "", from_script: true, target_gd_point: point);

        void End() => on_end(walker);
    }
}

public sealed class Flow_FollowWGO : WalkNode
{
    private const float NEAR = 1.2f;

    protected override void RegisterPorts()
    {
        var (subject, followed) = (In<WorldGameObject>("WGO"), In<WorldGameObject>("WGO to follow"));
        var (next, came) = (Exit(), Exit("Came to dest"));
        Enter(() =>
        {
            if (WGOParamOrSelf(subject) is not { } follower) GiveUp("FollowWGO error: WGO #1 is null", came);
            else if (followed.Value.Alive() is not { } target) GiveUp("FollowWGO error: WGO #2 is null", came);
            else
            {
                // Both callbacks fire the same exit. Unlike in Flow_GoTo, next fires only if the
                // following has begun; after a GiveUp only the arrival exit does.
                follower.components.character.FollowTarget(target, NEAR, came.Fire, on_failed: came.Fire);
                next.Fire();
            }
        });
    }
}

public sealed class Flow_StopFollowWGO : MyFlowNode
{
    protected override void RegisterPorts() =>
        DoWith(In<WorldGameObject>("WGO"), static follower => follower.components.character.StopTargetFollowing(), "FollowWGO error: WGO #1 is null");
}

public sealed class Flow_StopAnyMovement : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (subject, is_player) = (In<WorldGameObject>("WGO"), In<bool>("is player"));
        Do(() =>
        {
            // The flag wins over the WGO input, which is then not read.
            var walker = is_player ? MainGame.me.player : WGOParamOrSelf(subject);
            if (walker == null) Log.Error("WGO is null!");
            else if (!walker.components.character.enabled) Log.Error("WGO is not character!");
            else
            {
                walker.components.character.StopMovement();
                // Slide sets this flag for the player and clears it in its end callback. Clearing
                // it here gives the control back without relying on that callback.
                if (walker.is_player) walker.components.character.player_controlled_by_script = false;
            }
        });
    }
}

/// <summary>Looks at the first of its inputs that says anything.</summary>
public sealed class Flow_SetCharacterDirection : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (subject, to_wgo) = (In<WorldGameObject>("WGO"), In<WorldGameObject>("Direction to WGO"));
        var (direction, vector) = (In<Direction>("Direction Enum"), In<Vector2>("Direction Vector2"));
        var to_node = In<Node>("Direction to GameObject");
        Do(() =>
        {
            // The pattern refuses a missing object and a disabled character alike. After that the
            // order of the tests is the order of rank: object, enum, vector, node. With both an
            // object and a vector given, the vector is ignored; with nothing given he keeps his
            // direction and nothing is logged.
            if (WGOParamOrSelf(subject)?.components.character is not { enabled: true } character) Log.Error("Character Component is null!");
            else if (to_wgo.Value.Alive() is { } other) character.LookAt(other);
            else if (direction != Direction.None) character.LookAt(direction.Value);
            else if (vector != Vector2.Zero) character.LookAt(vector.Value);
            else if (to_node.Value.Alive() is { } node) character.LookAt(node);
        });
    }
}

public sealed class Flow_GetDirection : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (subject, invert) = (In<WorldGameObject>("Char WGO"), In<bool>("invert"));
        Out("Direction", () =>
        {
            if (WGOParamOrSelf(subject)?.components.character is not { enabled: true } character) return Direction.None;
            // The vector is turned into the enum for the check. For the inverted answer the vector
            // itself is negated first and then converted.
            var direction = character.direction.ToDirection();
            if (direction == Direction.None) Log.Error("Wrong char direction!");
            return invert ? (-character.direction).ToDirection() : direction;
        });
    }
}

/// <summary>Slides along a straight line with an animation of its own.</summary>
public sealed class Flow_MoveWithCustomAnimation : WalkNode
{
    protected override void RegisterPorts()
    {
        var (subject, target) = (In<WorldGameObject>("WGO"), In<Node>("target"));
        var (anim, speed) = (In<string>("animation_trigger"), In<float>("speed"));
        var (next, came) = (Exit(), Exit("Came to dest"));
        Enter(() =>
        {
            if (WGOParamOrSelf(subject) is not { } mover) GiveUp("WGO GoTo error: WGO #1 is null", came);
            else if (target.Value.Alive() is not { } place) GiveUp("GoTo: target is null", came);
            else if (!mover.components.character.enabled) GiveUp("Can't move a non-character WGO", came);
            else Slide(mover, place, anim, speed > 0 ? speed : mover.GetParam("speed"), came.Fire);
            // Fires once the slide has begun, or after a GiveUp; the arrival has its own exit.
            next.Fire();
        });
    }

    private static void Slide(WorldGameObject mover, Node place, string? anim, float speed, Action on_end)
    {
        var character = mover.components.character;
        // The way in grid cells, not in world units, so speed counts in cells as well: 6 cells at
        // speed 2 give the timer 3.
        var tiles = Vector2.Distance(mover.pos, place.Position) / SnorvConsts.GRID_SIZE;
        // With no way to go or no speed there is no slide, and the end is reported at once. This
        // also keeps a speed of zero out of the division below.
        if (tiles.EqualsTo(0) || speed <= 0)
        {
            on_end();
            return;
        }
        mover.TriggerSmartAnimation(anim);
        mover.components.timer.Play(tiles / speed);
        // Only the player is marked as led by the script, and the callback below takes the mark
        // away before it reports the end, so the nodes behind the arrival exit find him free
        // again.
        if (mover.is_player) character.player_controlled_by_script = true;
        character.CurveMoveTo(place, null, tiles, () =>
        {
            if (mover.is_player) character.player_controlled_by_script = false;
            on_end();
        }, based_on_anim_timing: false);
    }
}
