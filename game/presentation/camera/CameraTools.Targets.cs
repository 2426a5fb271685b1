/*
 * Decides whom the camera controller follows by editing its list of targets. A flight first stores
 * that list and raises a flag, then puts its own target in; flying back lowers the flag and
 * restores the list, or turns to the player when nothing was stored. The cinematic flight blends
 * influences instead of replacing the list. Callbacks come by timer, or at once when a plain
 * flight takes no time.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Whom the camera follows, and its flights to others and back.
public static partial class CameraTools
{
    /// <summary>So much that nobody else counts.</summary>
    private const float DOMINATING = 10000;

    private const float FLIGHT = 0.7f;
    private const float FLIGHT_IS_OVER = 1;

    private static List<CameraTarget> _stored_camera_targets = [];
    private static bool _camera_flyed_to_target;

    public static void AddToCameraTargets(Node transform, bool remove_others = true, float duration = FLIGHT)
    {
        if (cam_ctrl is not { } controller) return;
        if (remove_others) controller.targets.Clear();
        // Below 0.01 s the camera's place is set outright, without waiting for the controller to
        // bring it there.
        if (Math.Abs(duration) < NO_TIME) MoveToPos(transform.Position);
        var target = new CameraTarget(transform) { influence_h = DOMINATING, influence_v = DOMINATING };
        controller.AddCameraTarget(target, remove_others ? 0 : duration);
    }

    public static void RemoveFromCameraTargets(Node transform, float duration = FLIGHT) => cam_ctrl?.RemoveCameraTarget(transform, duration);

    public static void StoreCameraTargets()
    {
        // A copy, because AddToCameraTargets empties the controller's own list. The CameraTarget
        // objects in it stay shared, so changes to their influence show here too.
        _stored_camera_targets = [.. cam_ctrl?.targets ?? []];
        Log.Info($"Store camera targets: Count = {_stored_camera_targets.Count}");
    }

    /// <summary>With nothing stored, back to the player.</summary>
    public static void RestoreCameraTargets(float duration = FLIGHT)
    {
        if (cam_ctrl is not { } controller) return;
        if (_stored_camera_targets.Count > 0)
        {
            controller.targets = _stored_camera_targets;
            // A cinematic flight may have taken this shared target's influence down to 0; without
            // the reset it would come back counting for nothing.
            controller.targets[0].influence_h = controller.targets[0].influence_v = 1;
        }
        else if (MainGame.me.player.Alive() is { } player) AddToCameraTargets(player.Node, true, duration);
        // A new list, not Clear: the controller may now own the old one, and clearing would leave
        // it without targets.
        _stored_camera_targets = [];
        Log.Info($"Restore camera targets.Count = {controller.targets.Count}");
    }

    public static void CameraFlyTo(Node target, NQCommons.VoidDelegate? on_finished = null, float duration = FLIGHT, bool close = false)
    {
        nearness?.ComeTo(close, duration < NO_TIME);
        // Only the first of several flights stores the targets, so flying back leads to whatever
        // was followed before them all.
        if (_camera_flyed_to_target) Log.Info("Camera change target object second time!");
        else LeaveTargets();
        AddToCameraTargets(target, true, duration);
        // The second counts from the call, so after a usual flight of 0.7 s some 0.3 s remain.
        if (Math.Abs(duration) < NO_TIME) on_finished?.Invoke();
        else CallAfter(FLIGHT_IS_OVER, on_finished);
    }

    public static void CameraFlyBack(NQCommons.VoidDelegate? on_finished = null, float duration = FLIGHT)
    {
        nearness?.ComeTo(false, duration < NO_TIME);
        if (_camera_flyed_to_target)
        {
            _camera_flyed_to_target = false;
            RestoreCameraTargets(duration);
        }
        else Log.Error("Call CameraFlyBack when camera not changed target!");
        if (duration >= NO_TIME)
        {
            CallAfter(FLIGHT_IS_OVER, on_finished);
            return;
        }
        if (MainGame.me.player.Alive() is { } player) MoveToPos(player.pos);
        on_finished?.Invoke();
    }

    /// <summary>Back to the player, if it was elsewhere.</summary>
    public static void ReturnCamera()
    {
        if (_camera_flyed_to_target) CameraFlyBack();
    }

    /// <summary>Melts from what it follows now to another object.</summary>
    public static void CameraCinematicFly(Node transform, NQCommons.VoidDelegate? on_finished, float duration = FLIGHT)
    {
        if (!_camera_flyed_to_target) LeaveTargets();
        if (cam_ctrl is { } controller)
        {
            var next = new CameraTarget(transform) { influence_h = 0, influence_v = 0 };
            if (controller.targets.Count > 0)
            {
                var first = controller.targets[0];
                // Down from 10000 it would outweigh the newcomer, who reaches only 1, for nearly
                // the whole blend. From 1 the two trade places evenly.
                first.influence_h = first.influence_v = 1;
                controller.ChangeInfluence(first, 0, 0, duration, remove_if_zero: true);
            }
            controller.targets.Add(next);
            controller.ChangeInfluence(next, 1, 1, duration);
        }
        // Unlike CameraFlyTo, this wait grows with the flight: 0.7 s gives 1.7 s.
        CallAfter(duration + FLIGHT_IS_OVER, on_finished);
    }

    private static void LeaveTargets()
    {
        _camera_flyed_to_target = true;
        StoreCameraTargets();
    }

    private static void CallAfter(float seconds, NQCommons.VoidDelegate? action)
    {
        if (action is not null) NQTimer.AddTimer(seconds, () => action());
    }
}
