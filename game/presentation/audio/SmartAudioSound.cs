using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A loop that belongs to a place, the weather or an hour. It glides in and out, and there is never more than one of it.</summary>
public sealed class SmartAudioSound
{
    public enum TimeLimitation
    {
        AllDayLong = 0,
        OnlyAtNight = 1,
        OnlyAtDay = 2,
    }

    private const string NO_GROUP = "[None]";
    private const float INAUDIBLE = 0.001f;

    public string id = "";
    public string sound_group = NO_GROUP;
    public TimeLimitation time_limitation;

    /// <summary>Of its full strength a second.</summary>
    public float fade_speed = 0.3f;
    public float fade_out_speed_k = 2;

    private float _cur_weight;
    private float _target_weight;
    private float _volume = 1;
    private Playing _playing;

    /// <summary>It is lively by day, or by night.</summary>
    private float time_factor => time_limitation switch
    {
        TimeLimitation.OnlyAtNight => MathF.Abs(TimeOfDay.time_of_day),
        TimeLimitation.OnlyAtDay => 1 - MathF.Abs(TimeOfDay.time_of_day),
        _ => 1,
    };

    public void GlideTo(float weight) => _target_weight = weight;

    public void SetVolume(float volume)
    {
        _volume = volume;
        OnWeightChanged();
    }

    public void Silence()
    {
        _target_weight = _cur_weight = 0;
        OnWeightChanged();
    }

    public void CustomUpdate(float dt)
    {
        var (step, way) = (fade_speed * dt, _target_weight - _cur_weight);
        if (way < 0) step *= fade_out_speed_k;
        _cur_weight = MathF.Abs(way) <= step ? _target_weight : _cur_weight + MathF.CopySign(step, way);
        OnWeightChanged();
    }

    private void OnWeightChanged()
    {
        if (sound_group == NO_GROUP) return;
        var volume = time_factor * _cur_weight * _volume;
        if (volume > INAUDIBLE && !_playing.IsPlaying) _playing = Audio.Play(sound_group, volume: 0);
        else if (volume <= INAUDIBLE && _cur_weight == 0) _playing.Stop();
        _playing.Volume = volume;
    }
}
