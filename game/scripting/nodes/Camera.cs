/*
 * Nodes through which a story fades the screen, moves the camera, shakes it, draws the letterbox
 * and lays filters over the world, nearly all of it done by CameraTools. RegisterPorts declares
 * the ports once, and the lambda given to Enter or Do reads the inputs when the flow arrives.
 * Nodes with a finishing exit fire the plain one without waiting and the other when the effect is
 * over. What a story has done to the screen is noted in cfs.borrowed: the fade writes is_dark
 * there, the flights write has_camera, the filters has_filters. Flow_CameraFly reads is_dark back,
 * so a fade to dark has to come before a flight that should be instant.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>To a colour, back from it, or there and back.</summary>
public sealed class Flow_CameraFade : MyFlowNode
{
    public enum FadeType
    {
        InOut = 0,
        In = 1,
        Out = 2,
    }

    /// <summary>
    /// How long Begin waits before it looks at is_fading again.
    /// </summary>
    private const float LOOK_AGAIN = 0.1f;

    protected override void RegisterPorts()
    {
        var (time, immediate, color) = (In<float>("Time"), In<bool>("immediate"), In<Color>("Color fade"));
        var type = In<FadeType>("Fade type");
        var (next, middle, finished) = (Exit(), Exit("Middle"), Exit("On Finished"));
        Enter(Begin);

        void Begin()
        {
            // Two fades must not overlap, so Begin puts itself off until the running one is over.
            // Until then no exit fires, and the inputs are read only after the wait.
            if (CameraTools.is_fading)                      // he comes through a door just now
            {
                After(LOOK_AGAIN, Begin);
                return;
            }
            var back = time.Value;
            // Only the first half obeys "immediate". With Time 2 and InOut the screen is covered
            // at once, yet still takes 2 to clear.
            var first = immediate ? 0 : back;
            // With no colour given, null leaves the choice to CameraTools.
            Color? shade = color.HasValue() ? color.Value : null;
            // Finish settles the bubbles again, but the In case doesn't call it: after a fade to
            // dark they stay as set here until something else shows them.
            GUIElements.ChangeBubblesVisibility(false);
            // InOut counts as not dark, because it ends with the picture back.
            cfs?.borrowed.is_dark = type.Value == FadeType.In;
            switch (type.Value)
            {
                case FadeType.InOut:
                    CameraTools.Fade(() =>
                    {
                        // "Middle" fires before the way back begins, so whatever hangs on it
                        // directly happens while the screen is covered.
                        middle.Fire();
                        CameraTools.UnFade(Finish, back);
                    }, first, shade);
                    break;
                case FadeType.In:
                    // There is no callback for half way, so a timer does it: a fade of 2 fires
                    // "Middle" after 1, an immediate one after 0.
                    After(first / 2, middle.Fire);
                    CameraTools.Fade(finished.Fire, first, shade);
                    break;
                default:
                    After(first / 2, middle.Fire);
                    CameraTools.UnFade(Finish, first);
                    break;
            }
            next.Fire();
        }

        void Finish()
        {
            // Asked at the end and not at the start, since the player may have been enabled or
            // disabled during the fade.
            GUIElements.ChangeBubblesVisibility(GS.IsPlayerEnable());
            finished.Fire();
        }
    }
}

/// <summary>Sends the camera to something and, without a target, back again.</summary>
public sealed class Flow_CameraFly : MyFlowNode
{
    private const float FLIGHT = 0.7f;

    protected override void RegisterPorts()
    {
        var (target, instantly) = (In<Node>("Target GO"), In<bool>("Move instantly?"));
        var (next, finished) = (Exit(), Exit("On Finished"));
        Enter(() =>
        {
            var duration = instantly || cfs?.borrowed.is_dark == true ? 0 : FLIGHT;        // nobody sees it fly in the dark
            // True while the camera is away at a target, false once it is sent back.
            cfs?.borrowed.has_camera = target.HasValue();
            if (target.HasValue()) CameraTools.CameraFlyTo(target, finished.Fire, duration);
            else CameraTools.CameraFlyBack(finished.Fire, duration);
            next.Fire();
        });
    }
}

/// <summary>The same, slowly; the duration is remembered for the next time.</summary>
public sealed class Flow_CameraCinematicFly : MyFlowNode
{
    /// <summary>
    /// Belongs to this node alone, and holds until a duration other than 0 comes in.
    /// </summary>
    private float _duration = 0.7f;

    protected override void RegisterPorts()
    {
        var (target, duration) = (In<Node>("Target GO"), In<float>("Duration"));
        var (next, finished) = (Exit(), Exit("On Finished"));
        Enter(() =>
        {
            // Zero means "as last time": after 2, a run with 0 takes 2 again. The way back doesn't
            // use it.
            if (!duration.Value.EqualsTo(0)) _duration = duration;
            cfs?.borrowed.has_camera = target.HasValue();
            if (target.HasValue()) CameraTools.CameraCinematicFly(target, finished.Fire, _duration);
            else CameraTools.CameraFlyBack(finished.Fire);
            next.Fire();
        });
    }
}

public sealed class Flow_CameraLetterbox : MyFlowNode
{
    /// <summary>
    /// TweenLetterbox is given no callback, so "On Finished" goes by this timer. Whoever changes
    /// the length of the tween must change it too.
    /// </summary>
    private const float TIME = 1;

    protected override void RegisterPorts()
    {
        var show = In<bool>("Show");
        var (next, finished) = (Exit(), Exit("On Finished"));
        Enter(() =>
        {
            CameraTools.TweenLetterbox(show);
            After(TIME, finished.Fire);
            next.Fire();
        });
    }
}

/// <summary>The camera goes to somebody, stays and comes back.</summary>
public sealed class Flow_CameraCinematics : MyFlowNode
{
    private const float EASE_IN = 1;

    protected override void RegisterPorts()
    {
        var (target, hold) = (In<WorldGameObject>("WGO"), In<float>("Hold duration"));
        var (next, finished) = (Exit(), Exit("On Finished"));
        Enter(() =>
        {
            // Without anybody to show, "On Finished" fires at once, so a story that waits there
            // isn't left hanging.
            if (WGOParamOrSelf(target) is { } found) CameraTools.PlayCinematics(found, EASE_IN, hold, finished.Fire);
            else finished.Fire();
            next.Fire();
        });
    }
}

public sealed class Flow_AffectCinematic : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var show = In<bool>("Enable cinematic?");
        Do(() => GS.AffectCinematic(show));
    }
}

/// <summary>The ground trembles, the gamepad too, and something heavy is heard.</summary>
public sealed class Flow_CameraShake : MyFlowNode
{
    private const string HEAVY = "fall_boulder";

    /// <summary>
    /// Name of a ShakePreset under Shake/. It sets strength and length of the shake, while the two
    /// vibro fields concern only the gamepad.
    /// </summary>
    public string shake_preset = "shake_small";
    public float vibro_time = 0.5f;
    public float vibro_intensity = 1;

    protected override void RegisterPorts()
    {
        var mute = In<bool>("Mute sound?");
        var (now, finished) = (Exit("Immediate"), Exit("Finished"));
        Enter(() =>
        {
            SnorvInput.Vibrate(vibro_intensity, vibro_time);
            if (!mute) Sounds.PlaySound(HEAVY);
            // An unknown name gives a preset with its default values instead of stopping the
            // story.
            var preset = Resources.Load<ShakePreset>($"Shake/{shake_preset}") ?? new();
            CameraTools.Shake(preset.strength, preset.seconds);
            // "Finished" follows the length of the shake, not vibro_time: the gamepad may be still
            // before or after it.
            After(preset.seconds, finished.Fire);
            now.Fire();
        });
    }
}

/// <summary>Puts a filter over the world, or takes it away.</summary>
public abstract class FilterNode(CameraFilter filter) : MyFlowNode
{
    /// <summary>
    /// The derived nodes add nothing but the filter they hand to the constructor, so a change here
    /// reaches all of them.
    /// </summary>
    protected override void RegisterPorts()
    {
        var remove = In<bool>("Remove filter?");
        Do(() =>
        {
            cfs?.borrowed.has_filters = true;
            CameraTools.SetFilter(filter, !remove);
        });
    }
}

public sealed class Flow_AddCameraFilterSceneInThePast() : FilterNode(CameraFilter.SceneInThePast);

public sealed class Flow_CameraFilterTVWideScreen() : FilterNode(CameraFilter.TVWideScreen);

public sealed class Flow_CameraFilterVCRGlitch() : FilterNode(CameraFilter.VCRGlitch);
