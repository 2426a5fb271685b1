using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Plays a list of steps over and over and blends from each to the next. What a step changes is up to the kind.</summary>
public abstract class Flicker<TStep> : Behaviour where TStep : FlickerStep
{
    /// <summary>Ticks a second; the steps are measured in them.</summary>
    public int fps = 30;
    public List<TStep> steps = [];

    /// <summary>Seconds from one step to the next.</summary>
    public float trans_time;

    private int _cur_step, _cur_frame_counter, _cur_step_len;
    private float _dt, _trans_t0;
    private bool _is_first = true, _is_transing;

    /// <summary>Remembers where the blending begins.</summary>
    protected abstract void Leave();
    protected abstract void Show(TStep step, float t);

    protected override void OnStart() => GenerateStep();

    protected override void OnUpdate()
    {
        if (steps.Count == 0) return;
        if (_is_transing) Blend(Time.Delta);
        _dt += Time.UnscaledDelta;
        var tick = 1f / fps;
        if (_dt <= tick) return;
        _dt -= tick;
        if (++_cur_frame_counter < _cur_step_len) return;
        _cur_step = (_cur_step + 1) % steps.Count;
        GenerateStep();
    }

    private void GenerateStep()
    {
        if (steps.Count == 0) return;
        var step = steps[_cur_step];
        _cur_step_len = (step.len2 == 0 ? step.len : Chance.Range(step.len, step.len2)) + (int)MathF.Round(trans_time * fps);
        (_cur_frame_counter, _trans_t0) = (0, 0);
        if (_is_first) Show(step, 1);
        else Leave();
        (_is_transing, _is_first) = (!_is_first, false);
    }

    private void Blend(float dt)
    {
        _trans_t0 += dt;
        _is_transing = _trans_t0 < trans_time;
        Show(steps[_cur_step], _is_transing ? _trans_t0 / trans_time : 1);
    }
}

/// <summary>How long a step lasts: a fixed number of ticks, or a random one from the first up to the second.</summary>
public abstract class FlickerStep
{
    public int len;
    public int len2;
}
