/*
 * Plays the opening animation and then hands control to a callback. ShowIntro stores the callback,
 * activates the node and triggers the animator. The animation's last state or a skip key leads to
 * OnIntroAnimationFinished, which fades to black, deactivates the node and runs the callback.
 * Instance and callback are static, so there is room for one intro at a time.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The story before the first day: an animation in a scene of its own, with subtitles.</summary>
public sealed class Intro : Behaviour
{
    private const float APPEAR_TIME = 0.3f;
    private const float DISAPPEAR_TIME = 0.6f;

    /// <summary>From the right edge of the screen.</summary>
    private const int SKIP_MARGIN = 10;

    /// <summary>The click that began the game must not skip its story.</summary>
    private const double DEAF_TIME = 0.5;

    private static Intro? _me;
    private static Action? _on_finished;

    /// <summary>Set by a new game.</summary>
    public static bool need_show_first_intro;

    public TitleScreenCamera? intro_camera;
    public Label subtitle_text = null!;

    /// <summary>Says how to skip the story on the device in hand.</summary>
    public Label? skip_text;
    public Animator animator = null!;

    /// <summary>Who is on the road, with the camera; they never stand still.</summary>
    public Node travellers = null!;

    /// <summary>Units of the travellers' parent a second.</summary>
    public float walking_speed = 0.95f;

    private Vector2 _start;
    private double _shown_since;
    /// <summary>
    /// Set by the first request to finish and cleared when the node is enabled again, so a key
    /// press during the closing fade cannot start a second one.
    /// </summary>
    private bool _ending;

    protected override void OnWake()
    {
        Log.Info("Intro awake");
        _me = this;
        _start = travellers.LocalPosition;
        // Without a MainGame the scene runs on its own and stays visible; with one, the node waits
        // inactive for ShowIntro.
        if (MainGame.me == null) return;
        Log.Info("Loaded from the MainGame");
        Node.SetActive(false);
    }

    protected override void OnEnable()
    {
        // OnUpdate keeps moving the travellers, so a repeated showing has to start from the place
        // stored in OnWake.
        travellers.LocalPosition = _start;
        subtitle_text.Node.SetActive(false);
        (_shown_since, _ending) = (Time.UnscaledNow, false);
        ShowSkipText();
        if (skip_text != null) WidgetExtensions.ChangeAlpha(skip_text, 0, 1, APPEAR_TIME, delay: APPEAR_TIME * 2, apply_from_before_delay: true);      // after the loading screen
        // The event is static and outlives this showing, so OnDisable must remove the handler
        // again.
        SnorvInput.on_input_changed += ShowSkipText;
    }

    protected override void OnDisable() => SnorvInput.on_input_changed -= ShowSkipText;

    private void ShowSkipText()
    {
        if (skip_text == null) return;
        bool has_one_way = SnorvInput.gamepad_active || SnorvInput.touch_controls_active;
        skip_text.Text = has_one_way ? GameKeyTip.Get(GameKey.Select, "skip") : $"[{NQL.L("LeftClick")}] " + GameKeyTip.Get(GameKey.Back, "skip");
        NQL.EnsureLabelHasCorrectFont(skip_text, true);
        // Half the screen width is the right edge, divided by the parent's scale to get local
        // units. With a width of 640 and a scale of 2 that is 160, less the margin 150. The label
        // needs a parent.
        skip_text.Node.LocalPosition = skip_text.Node.LocalPosition with { X = MathF.Floor(InterfaceRoot.ScreenSize.X / 2 / skip_text.Node.Parent!.LocalScale.X) - SKIP_MARGIN };
    }

    protected override void OnUpdate()
    {
        travellers.LocalPosition += new Vector2(walking_speed * Time.Delta, 0);
        if (Time.UnscaledNow - _shown_since < DEAF_TIME) return;
        if (SnorvInput.GetKeyDown(GameKey.Back) || SnorvInput.GetKeyDown(GameKey.Select) || SnorvInput.GetKeyDown(GameKey.LeftClick)) OnIntroAnimationFinished();
    }

    public static void ShowIntro(Action? on_finished, bool no_words = false, bool stop_all_playlist = true)
    {
        if (!need_show_first_intro)
        {
            on_finished?.Invoke();
            return;
        }
        // An intro that has not woken yet has not registered itself, so it is searched for in the
        // scenes.
        if (_me == null) _me = Scenes.Find<Intro>(true);
        if (_me == null)
        {
            Log.Info("ShowIntro, me is null");
            // With no intro to play the callback still runs, so the caller's flow goes on.
            on_finished?.Invoke();
            return;
        }
        if (stop_all_playlist) SmartAudioEngine.StopAllPlaylists();
        _on_finished = on_finished;
        LoadingGUI.ShowBlackBackground(false, true);
        _me.Node.SetActive(true);
        _me.animator.SetTrigger(no_words ? "start_no_words" : "start");
        SmartAudioEngine.me?.TransitionToSnapshot("DisabledSoundFXLowPass", 0);
    }

    /// <summary>Called by the animation's last state.</summary>
    public static void OnIntroAnimationFinished()
    {
        Log.Info("OnIntroAnimationFinished");
        // Without a MainGame there is nobody to hand over to, so the animation's end and the skip
        // keys do nothing.
        if (MainGame.me == null || _me is not { IsDestroyed: false, _ending: false } intro) return;
        intro._ending = true;
        // The node goes off in the callback of the fade, when the black cover is opaque, so the
        // scene is not seen vanishing.
        LoadingGUI.ShowBlackBackground(true, true, () =>
        {
            intro.Node.SetActive(false);
            var on_finished = _on_finished;
            // Cleared before the call, so a callback that starts another intro does not have its
            // new callback wiped.
            _on_finished = null;
            on_finished?.Invoke();
        });
    }

    /// <summary>Called by the animation.</summary>
    public void ShowSubtitleText(string lng_id)
    {
        NQL.EnsureLabelHasCorrectFont(subtitle_text, true);
        subtitle_text.Text = NQL.L(lng_id);
        subtitle_text.Node.SetActive(true);
        WidgetExtensions.ChangeAlpha(subtitle_text, 0, 1, APPEAR_TIME, apply_from_before_delay: true);
    }

    /// <inheritdoc cref="ShowSubtitleText"/>
    public void SubtitleTextDisappear() => WidgetExtensions.ChangeAlpha(subtitle_text, subtitle_text.Alpha, 0, DISAPPEAR_TIME);
}
