/*
 * Runs a small state machine, moved on by OnUpdate: each logo goes through FadeIn, ShowingLogo and
 * FadeOut, then ShowNextLogo takes the next one. After the last logo, FinishingCoroutine runs
 * whatever work is left, and Finish calls the delegate. The work is stepped only while a logo
 * stands uncovered or after all logos are gone. _time counts from the moment a state is entered.
 * The static animation calls reach the instance through _me, which OnStart sets.
 */
using System.Collections;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Shows logos one after the other, fading a cover over them. Some work can go on behind them meanwhile.</summary>
public sealed class TQPreloader : Behaviour
{
    public enum State
    {
        Paused = 0,
        FadeIn = 1,
        FadeOut = 2,
        ShowingLogo = 3,
        FinishingCoroutine = 4,
    }

    public delegate IEnumerator PreloaderCoroutine();

    private const float HURRIED_FADE = 0.1f;

    private static TQPreloader? _me;

    public bool autostart = true;
    public float fade_time = 0.35f;

    /// <summary>Covers the whole picture in front of the logos.</summary>
    public SpriteView fading_sprite = null!;

    public List<TQPreloaderLogo> logos = [];

    /// <summary>
    /// Starts at -1 because ShowNextLogo counts up before it looks; from logos.Count on, no logo is
    /// left.
    /// </summary>
    private int _cur_logo = -1;
    private State _state;
    private float _time;
    private Node? _cur_obj;
    private PreloaderCoroutine? _preloader_coroutine;
    /// <summary>
    /// Null while the work is set but not yet begun; StepWork creates it.
    /// </summary>
    private IEnumerator? _enumerator;
    private bool _is_animation_in_progress;
    private Action? _on_finished_logos;

    public void SetOnFinishedDelegate(Action on_finished) => _on_finished_logos = on_finished;

    /// <summary>Work that must end before the logos may.</summary>
    public void SetPreloaderCouroutine(PreloaderCoroutine coroutine)
    {
        _preloader_coroutine = coroutine;
        _enumerator = null;
    }

    public static void OnAnimationStarted() => SetAnimationInProgress(true, nameof(OnAnimationStarted));
    public static void OnAnimationStopped() => SetAnimationInProgress(false, nameof(OnAnimationStopped));

    public void StartAnimations()
    {
        _is_animation_in_progress = false;
        _cur_logo = -1;
        ShowNextLogo();
    }

    /// <summary>Goes past all logos: the picture only darkens, quickly, from as light as it is.</summary>
    public void Skip()
    {
        // Puts the index past the end, so that ShowNextLogo finds no further logo and OnUpdate
        // stops looking for key presses.
        _cur_logo = logos.Count;
        fade_time = HURRIED_FADE;
        Enter(State.FadeOut);
        // Starts the fade at the point that matches the present cover: with an alpha of 0.4 and a
        // fade of 0.1 seconds, _time is 0.04 and the picture darkens on from 0.4 without a jump.
        _time = fade_time * fading_sprite.Tint.A;
    }

    protected override void OnStart()
    {
        if (autostart) StartAnimations();
        _me = this;
    }

    protected override void OnUpdate()
    {
        if (_state == State.Paused) return;
        if (_cur_logo < logos.Count && Input.AnyPressed != Key.None) Skip();
        _time += Time.Delta;
        // Capped at exactly 1, which is why the comparisons with 1 below can be relied on to end a
        // fade.
        var faded = Math.Min(_time / fade_time, 1);
        switch (_state)
        {
            case State.FadeIn:
                Cover(1 - faded);
                if (faded == 1) Enter(State.ShowingLogo);
                break;
            case State.ShowingLogo:
                // One step of work for each frame, and none while the logo's animation runs.
                if (!_is_animation_in_progress) StepWork();
                if (_time >= logos[_cur_logo].time) Enter(State.FadeOut);
                break;
            case State.FadeOut:
                Cover(faded);
                if (faded == 1) ShowNextLogo();
                break;
            case State.FinishingCoroutine:
                StepWork();
                // StepWork clears the coroutine when it has ended, so null here means that the
                // work is done.
                if (_preloader_coroutine == null) Finish();
                break;
        }
    }

    private static void SetAnimationInProgress(bool value, string operation)
    {
        if (_me != null) _me._is_animation_in_progress = value;
        else Log.Error($"Calling a static TQPreloader.{operation}() method without previously running initialize.");
    }

    private void ShowNextLogo()
    {
        // By now the cover is fully dark, so the old logo goes unseen; on the first call there is
        // none.
        _cur_obj.Alive()?.Destroy();
        if (++_cur_logo < logos.Count)
        {
            _cur_obj = Show(logos[_cur_logo]);
            Enter(State.FadeIn);
        }
        else if (_preloader_coroutine != null) Enter(State.FinishingCoroutine);
        else Finish();
    }

    private Node Show(TQPreloaderLogo logo)
    {
        // A name that loads as a node is copied as a template; anything else is loaded again as a
        // sprite.
        var shown = Resources.Load(logo.obj) is Node template ? template.Copy(Node, active: true) : ShowSprite(logo.obj);
        shown.LocalScale = new(logo.scale);
        return shown;
    }

    private Node ShowSprite(string name)
    {
        var node = Node.Create("sprite", Node);
        var view = node.Add<SpriteView>();
        view.Sprite = Resources.Load<Sprite>(name);
        return node;
    }

    private void StepWork()
    {
        if (_preloader_coroutine == null) return;
        if (_enumerator == null)
        {
            // The first step only gets the enumerator; MoveNext is first called on the next one.
            // What the work yields is not looked at, so a yield only means "go on next frame".
            _enumerator = _preloader_coroutine();
            return;
        }
        if (_enumerator.MoveNext()) return;
        Log.Info("Finished preloader coroutine");
        (_preloader_coroutine, _enumerator) = (null, null);
    }

    private void Finish()
    {
        // Paused comes before the call, so that a delegate which starts the logos again does not
        // have its new state overwritten.
        _state = State.Paused;
        _on_finished_logos?.Invoke();
    }

    private void Enter(State state) => (_state, _time) = (state, 0);

    private void Cover(float alpha) => fading_sprite.Tint = fading_sprite.Tint.WithAlpha(alpha);
}
