/*
 * Finds the controller on the world camera's node and keeps it for the other methods, which reach
 * cinematics, nearness and letterbox through it and add those components when first asked for. A
 * cinematic registers its target, plays, and on finishing clears its targets before calling back.
 * Most calls do nothing while there is no world camera.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Everything that the game does with the world's camera goes through here.</summary>
public static partial class CameraTools
{
    private const float NO_TIME = 0.01f;

    private static CameraController? _cam_ctrl;
    private static readonly List<Node> _cinematic_targets = [];

    /// <summary>
    /// A controller that is gone is looked up again; the result is null while the game or its world
    /// camera is missing.
    /// </summary>
    public static CameraController? cam_ctrl => _cam_ctrl.Alive() ?? Cache();
    public static CameraCinematics? cinematics => cam_ctrl?.Node.GetOrAdd<CameraCinematics>();
    public static CameraNearness? nearness => cam_ctrl?.Node.GetOrAdd<CameraNearness>();
    public static CameraLetterbox? letterbox => cam_ctrl?.Node.GetOrAdd<CameraLetterbox>();

    public static void ReCache() => Cache();

    /// <summary>A new game begins: whatever the last one had under way is over.</summary>
    public static void Init()
    {
        _camera_flyed_to_target = false;
        _stored_camera_targets = [];
        StopCinematics();
        // Asks for an existing letterbox only, so that none is made just to be closed.
        _cam_ctrl.Alive()?.Get<CameraLetterbox>()?.TweenTo(0, 0);
        // Must come before the veil is cleared, or a running fade would go on writing its own
        // alpha over it.
        _fade.Kill();
        nearness?.ComeTo(false, true);
        if (MainGame.me.world_cam.Alive() is { } camera) camera.Veil = Color.Clear;
    }

    public static void PlayCinematics(WorldGameObject obj, float ease_in_duration = 1, float hold_duration = 1, NQCommons.VoidDelegate? on_ended = null) =>
        PlayCinematics(obj.Node, ease_in_duration, hold_duration, on_ended);

    public static void PlayCinematics(Node tf, float ease_in_duration = 1, float hold_duration = 1, NQCommons.VoidDelegate? on_ended = null)
    {
        // Having no camera at all ends here too. The callback is still called, so a caller waiting
        // for the end goes on.
        if (cinematics is not { is_playing: false } player)
        {
            Log.Error("Cinematics already playing!");
            on_ended?.Invoke();
            return;
        }
        if (!_cinematic_targets.Contains(tf))
        {
            _cinematic_targets.Add(tf);
            player.AddCinematicTarget(tf, ease_in_duration, hold_duration);
        }
        // Stopping comes first, so the callback finds the old targets gone and may start another
        // cinematic.
        player.on_finished = () =>
        {
            StopCinematics();
            on_ended?.Invoke();
        };
        player.Play();
    }

    public static void StopCinematics()
    {
        if (_cam_ctrl.Alive()?.Get<CameraCinematics>() is { } player)
        {
            foreach (var target in _cinematic_targets) player.RemoveCinematicTarget(target);
            player.Stop();
        }
        // Cleared even without a player, or a node left here would be taken as already added next
        // time.
        _cinematic_targets.Clear();
    }

    public static void TweenLetterbox(bool show)
    {
        Log.Info($"Camera letterbox = {show}");
        // Once cinematics is found the controller exists, and the letterbox comes from that same
        // node.
        if (cinematics is { } player) letterbox!.TweenTo(show ? player.letterbox_amount : 0, player.letterbox_duration);
    }

    public static void MoveToPos(Vector2 pos)
    {
        if (cam_ctrl is { } controller) controller.place = pos;
    }

    public static void Shake(float strength, float seconds) => _cam_ctrl.Alive()?.Shake(strength, seconds);

    private static CameraController? Cache() => _cam_ctrl = MainGame.me.Alive()?.world_cam.Alive()?.Node.GetOrAdd<CameraController>();
}
