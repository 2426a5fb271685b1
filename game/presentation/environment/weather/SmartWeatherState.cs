using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>How much it rains, or how thick the fog is. What is seen and heard glides after the value.</summary>
public sealed partial class SmartWeatherState : Behaviour
{
    private const float NEAR = 0.01f;

    public SmartController? controller;
    public float speed = 0.25f;
    public float max = 5;
    public WeatherType type;

    /// <summary>What the weather lines want, what a story holds, and what nature alone would do.</summary>
    [Runtime] public float value;
    [Runtime] public float forced_value;
    [Runtime] public float nature_value;

    private float _cur_amount;
    private bool _enabled = true;
    private bool _previously_enabled = true;

    /// <summary>What is seen just now, from 0 to 1; nothing inside.</summary>
    public float shown => _enabled ? _cur_amount / max : 0;

    private string? sound => type switch
    {
        WeatherType.Rain => "rain_environment",
        WeatherType.Wind => "wind_environment",
        _ => null,
    };

    public void Glide(float dt)
    {
        value = MathF.Min(value, max);
        var switched = _enabled != _previously_enabled;
        _previously_enabled = _enabled;
        if (switched) _cur_amount = value;
        else if (MathF.Abs(value - _cur_amount) < NEAR) return;
        else _cur_amount = value > _cur_amount ? MathF.Min(_cur_amount + (speed * dt), value) : MathF.Max(_cur_amount - (speed * dt), value);
        Show();
    }

    public void SetValueImmediate(float v)
    {
        if (v == value && v == _cur_amount) return;
        value = _cur_amount = v;
        Show();
    }

    /// <summary>Weather is neither seen nor heard inside.</summary>
    public void SetEnabled(bool enable)
    {
        _enabled = enable;
        SwitchSound();
        Glide(0);
    }

    private void SwitchSound()
    {
        if (sound is not { } loop || SmartAudioEngine.me is not { } audio) return;
        if (!_enabled) audio.StopSoundWithFade(loop);
        else
        {
            audio.SetSoundVolume(loop, shown);          // a loop that nobody has turned down yet is at its loudest
            audio.PlaySoundWithFade(loop);
        }
    }

    public SerializedWeatherState Serialize() => new()
    {
        name = Node.Name,
        controller_value = controller.Alive()?.value ?? 0,
        value = value,
        forced_value = forced_value,
        nature_value = nature_value,
        cur_amount = _cur_amount,
        speed = speed,
        max = max,
        type = type,
        enabled = _enabled,
        previously_enabled = _previously_enabled,
    };

    public void Deserialize(SerializedWeatherState saved)
    {
        (value, forced_value, nature_value, _cur_amount) = (saved.value, saved.forced_value, saved.nature_value, saved.cur_amount);
        (speed, max, type) = (saved.speed, saved.max, saved.type);
        (_enabled, _previously_enabled) = (saved.enabled, saved.previously_enabled);
        Show();
    }

    private void Show()
    {
        if (controller.Alive() is { } effects)
        {
            effects.value = _enabled ? _cur_amount : 0;
            effects.Evaluate();
        }
        if (_enabled && sound is { } loop) SmartAudioEngine.me?.SetSoundVolume(loop, _cur_amount / max);
    }
}
