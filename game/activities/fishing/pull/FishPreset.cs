using Hollowmere.Engine;

namespace Fishing;

/// <summary>How a fish fights (content/data/MiniGames/Fishing): it swims on the sum of three waves.</summary>
[Shared]
public sealed class FishPreset
{
    public enum BehaviourType
    {
        Default = 0,
        FastDown = 1,
        FastUp = 2,
    }

    /// <summary>Seconds to strike once it has bitten.</summary>
    public float catch_time = 0.8f;

    /// <summary>What a second in the zone gains, and what one outside costs. At 1 the fish is landed.</summary>
    public float progress_k_in_zone = 3;
    public float progress_k_out_of_zone = 1.5f;

    /// <summary>Seconds with nothing gained after which it is off.</summary>
    public float zero_progress_fail_time = 1;

    public BehaviourType behaviour_type;
    public float drop_k = 1;
    public float frequency = 1;
    public float amplitude = 1;
    public float amp_offset_x, amp_offset_y;
    public float amp_freq = 1, amp_mod;
    public float amp_offset_2_x, amp_offset_2_y;
    public float amp_freq_2 = 1, amp_mod_2;
    public float inspector_period = 1, inspector_shift;

    /// <summary>The widest swing so far, by which the waves are brought to the scale.</summary>
    [Runtime] public float max_amp = 1;

    [Runtime] private float _t, _ta, _tb;

    /// <summary>Every fight is as hard as the first: nothing stays of the one before.</summary>
    public void Restart()
    {
        InitTimeCalculation(0);
        max_amp = 1;
    }

    public void InitTimeCalculation(float shift) => _t = _ta = _tb = shift;

    /// <summary>Where the fish is now: from 0 to 1, or the bare wave.</summary>
    public float CalculateFishPos(float delta_time, bool normalize)
    {
        _t += frequency * delta_time;
        _ta += amp_freq * delta_time * frequency;
        _tb += amp_freq_2 * delta_time * frequency;
        var wave = (MathF.Sin(_t) * amplitude)
            + amp_offset_y + (amp_mod * MathF.Sin(_ta + amp_offset_x))
            + amp_offset_2_y + (amp_mod_2 * MathF.Sin(_tb + amp_offset_2_x));
        max_amp = Math.Max(max_amp, Math.Abs(wave));
        return normalize ? ((wave / max_amp) + 1) * 0.5f : wave;
    }
}
