/*
 * Runs a passing spell of weather as a small state machine: Off, FadeIn, On, FadeOut and Off
 * again. Set or the DoFade methods start a phase through Begin, and StateUpdate, which has to be
 * called with the elapsed time, counts it down, derives the amount from what is left and lets GoOn
 * pick the next phase. Subclasses receive the result through OnAmountChanged.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Weather of the moment, such as a cloudburst: it fades in, stays a little and fades out by itself, whatever the day's weather is.</summary>
public abstract class WeatherState : Behaviour
{
    public enum WeatherType
    {
        Rain = 0,
        Fog = 1,
        Wind = 2,
    }

    public enum State
    {
        Off = 0,
        FadeIn = 1,
        On = 2,
        FadeOut = 3,
    }

    public enum SetMethod
    {
        Fade = 0,
        ImmidiateOff = 1,
        ImmidiateOn = 2,
    }

    private const float FADE_IN_TIME = 10;
    private const float FADE_OUT_TIME = 10;
    private const float STAY_TIME = 10;

    public WeatherType type;

    private State _state;
    private float _time_left;
    private float _time_total = FADE_IN_TIME;
    private bool _outdoors = true;

    public float amount { get; private set; }

    /// <summary>Between 0 and 1.</summary>
    protected abstract void OnAmountChanged(float amount);

    public void SetWeatherAmount(float a)
    {
        // The raw amount is kept even indoors, so SetEnabled can send it again when he steps out.
        amount = a;
        OnAmountChanged(_outdoors ? Math.Clamp(a, 0, 1) : 0);
    }

    /// <summary>It goes on while the player is inside, but he doesn't see it.</summary>
    public void SetEnabled(bool enable)
    {
        _outdoors = enable;
        SetWeatherAmount(amount);
    }

    public void DoFadeIn(float time) => Begin(State.FadeIn, time);
    public void DoFadeOut(float time) => Begin(State.FadeOut, time);

    public void Set(SetMethod method)
    {
        if (method == SetMethod.Fade) ComeOrStay();
        else
        {
            // Off gets a time too, but StateUpdate returns before using it; On lasts its stay and
            // then fades out like any other.
            Begin(method == SetMethod.ImmidiateOn ? State.On : State.Off, STAY_TIME);
            SetWeatherAmount(method == SetMethod.ImmidiateOn ? 1 : 0);
        }
    }

    public void StateUpdate(float dt)
    {
        if (_state == State.Off) return;
        _time_left -= dt;
        // A fade of zero length counts as finished at once, instead of dividing by zero.
        var left = _time_total == 0 ? 0 : _time_left / _time_total;
        if (_state == State.FadeIn) SetWeatherAmount(1 - left);
        else if (_state == State.FadeOut) SetWeatherAmount(left);
        if (_time_left <= 0) GoOn();
    }

    /// <summary>What is leaving comes back from where it is.</summary>
    private void ComeOrStay()
    {
        // A spell that is still fading in is left alone, as it is coming anyway.
        if (_state == State.Off) DoFadeIn(FADE_IN_TIME);
        else if (_state == State.On) _time_left = STAY_TIME;
        else if (_state == State.FadeOut)
        {
            // With 4 of 10 left of the fade-out the amount is 0.4; the new fade-in gets 10 * 0.6 =
            // 6 left of 10, which gives 1 - 0.6 = 0.4 again, so nothing jumps.
            var left = _time_left / _time_total;
            DoFadeIn(FADE_IN_TIME);
            _time_left *= 1 - Math.Clamp(left, 0, 1);
        }
    }

    private void GoOn()
    {
        switch (_state)
        {
            case State.FadeIn:
                Begin(State.On, STAY_TIME);
                // The last step of a fade may overshoot, so the amount is set to exactly 1.
                SetWeatherAmount(1);
                break;
            case State.On:
                DoFadeOut(FADE_OUT_TIME);
                break;
            case State.FadeOut:
                _state = State.Off;
                SetWeatherAmount(0);
                break;
        }
    }

    /// <summary>
    /// The total stays as the divisor while the time left shrinks.
    /// </summary>
    private void Begin(State state, float time) => (_state, _time_left, _time_total) = (state, time, time);
}
