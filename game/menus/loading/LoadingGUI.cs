/*
 * Fades a loading screen in and out and moves its bar, through static calls to the instance that
 * Init registered. Show sets is_shown at once and runs its callback when the fade-in ends; Hide
 * waits a moment, fades out and then clears it. Progress goes to the Preloader's bar as well. The
 * black cover belongs to GUIElements and fades independently of the screen.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The loading screen with its bar, and the black cover that hides the world while it is being built.</summary>
public sealed class LoadingGUI : Behaviour, IGUIElement
{
    private const float HIDE_DELAY = 0.1f;

    private static LoadingGUI? _me;

    public float anim_time = 0.3f;
    public Node progress_bar_go = null!;
    public Picture progress_bar = null!;

    private Panel _panel = null!;
    private LocalizedLabel? _localized_label;
    private SceneLoad? _async;
    /// <summary>
    /// Holds what waits for the fade-in to end; null when nothing waits.
    /// </summary>
    private Action? _after_show;
    private bool _inited;

    public static LoadingGUI? me => _me.Alive();

    /// <summary>From the moment it is shown until it has faded out.</summary>
    public static bool is_shown { get; private set; }

    public void Init()
    {
        // Show may call this too, and a second run would switch off a screen that is in use.
        if (_inited) return;
        _inited = true;
        _panel = Get<Panel>()!;
        _localized_label = Node.GetBelow<LocalizedLabel>(true);
        _me = this;
        Node.SetActive(false);
    }

    /// <summary>When the screen is already there, only the callback is left to run.</summary>
    public static void Show(Action? on_anim_played = null)
    {
        Log.Info("Loading GUI: Show");
        if (me == null) Scenes.Find<LoadingGUI>(true)?.Init();
        if (is_shown || me == null)
        {
            Log.Warning(me == null ? "there is no loading gui" : "loading gui already shown");
            me?.RunAfterShow(on_anim_played);
            if (me == null) on_anim_played?.Invoke();
            return;
        }
        me.FadeIn(on_anim_played);
    }

    public static void ShowWithProgressBar()
    {
        Show();
        // Unlinks an earlier load, whose progress OnUpdate would otherwise write over the zero.
        // Show has to come first, because FadeIn switches the bar off.
        LinkAsyncProcess(null);
        ShowProgressBar();
    }

    public static void ShowProgressBar()
    {
        me?.progress_bar_go.SetActive(true);
        SetProgressBar(0);
    }

    public static void SetProgressBar(float progress)
    {
        Log.Info(FormattableString.Invariant($"Loading: SetProgressBar = {progress}"));
        Fill(progress);
    }

    /// <summary>
    /// Adds to the present fill, so 0.1 on a bar at 0.4 gives 0.5; without a screen it counts from
    /// 0.
    /// </summary>
    public static void IncreaseProgressBar(float amount) => SetProgressBar((me?.progress_bar.FillAmount ?? 0) + amount);

    /// <summary>The bar follows something that is being loaded; null leaves it to <see cref="SetProgressBar"/>.</summary>
    public static void LinkAsyncProcess(SceneLoad? async)
    {
        if (me != null) me._async = async;
    }

    public static void Hide(Action? on_anim_played = null)
    {
        Log.Info("Loading GUI: Hide");
        if (!is_shown)
        {
            Log.Warning("loading gui is not shown");
            return;
        }
        // Under the preloader no fade is played, and the callback runs at once.
        if (Preloader.is_shown)
        {
            HideImmediate();
            on_anim_played?.Invoke();
            return;
        }
        NQTimer.AddTimer(HIDE_DELAY, () => me?.FadeOut(on_anim_played));
    }

    public static void HideImmediate()
    {
        is_shown = false;
        me?.Node.SetActive(false);
    }

    public static void ShowBlackBackground(bool vis, bool animated, Action? on_shown = null)
    {
        if (GUIElements.me.Alive()?.black_background.Alive() is not { } cover)
        {
            on_shown?.Invoke();
            return;
        }
        Tweens.Kill(cover);
        cover.Node.SetActive(vis || animated);
        // Picks the alpha to start from. Animated, showing starts at 0 and hiding at 1, the
        // opposite of where each ends; at once, showing sets 1 and hiding sets 0.
        cover.Alpha = vis == animated ? 0 : 1;
        if (animated) WidgetExtensions.ChangeAlpha(cover, cover.Alpha, vis ? 1 : 0, me?.anim_time ?? 0, () =>
        {
            // A cover fading out must stay active until its alpha reaches 0, so it is switched off
            // here and not before.
            cover.Node.SetActive(vis);
            on_shown?.Invoke();
        });
        else on_shown?.Invoke();
    }

    /// <summary>
    /// The flag is static and would otherwise still say shown after the screen is gone.
    /// </summary>
    protected override void OnDestroy() => is_shown = false;

    protected override void OnUpdate()
    {
        if (_async != null && progress_bar_go.Active) Fill(_async.Progress);
    }

    private void FadeIn(Action? on_anim_played)
    {
        progress_bar_go.SetActive(false);
        is_shown = true;
        _localized_label?.Localize();
        Node.SetActive(true);
        _after_show = on_anim_played;
        WidgetExtensions.ChangeAlpha(_panel, 0, 1, anim_time, () =>
        {
            // The title screen goes once the panel covers it fully.
            TitleScreen.Hide();
            var after_show = _after_show;
            // Emptied before the call, so a Show made from inside the callback runs its action
            // directly and does not add it to a list already taken.
            _after_show = null;
            after_show?.Invoke();
        }, apply_from_before_delay: true);
    }

    private void RunAfterShow(Action? action)
    {
        // An action joins the waiting ones while the panel's fade runs and something is waiting;
        // otherwise it runs immediately.
        if (Tweens.IsRunning(_panel, WidgetExtensions.ALPHA_TWEEN) && _after_show != null) _after_show += action;
        else action?.Invoke();
    }

    /// <summary>
    /// Starts from the present alpha, so hiding a screen that is still fading in causes no jump.
    /// </summary>
    private void FadeOut(Action? on_anim_played) => WidgetExtensions.ChangeAlpha(_panel, _panel.Alpha, 0, anim_time, () =>
    {
        is_shown = false;
        on_anim_played?.Invoke();
        Node.SetActive(false);
    });

    private static void Fill(float progress)
    {
        if (me != null) me.progress_bar.FillAmount = progress;
        Preloader.SetProgressBar(progress);
    }
}
