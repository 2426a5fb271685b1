using Hollowmere;

namespace Fishing;

/// <summary>One fight with a fish. Time goes in steps of its own, so that it is as hard on any machine.</summary>
public sealed class FishLogic
{
    /// <summary>What every call of the fight's calculations lasts.</summary>
    public const float STEP = 1 / 60f;

    public const float SCALE = 100;
    public const float OFFSET = 5;

    private const string FISH_PULL_MLTPLR_BUFF = "buff_pulling_fish_mltplr";
    private const float NO_BUFF = 0.01f;

    private readonly FishPreset _preset;
    private float _fish_pos = OFFSET;
    private float _progress;
    private float _fail_time;

    public FishLogic(FishPreset preset)
    {
        _preset = preset;
        _preset.Restart();
    }

    public readonly record struct Result(float progress, float fish_pos, bool fail, bool success);

    /// <summary>One step further, with the zone that the rod holds.</summary>
    public Result CalculateFishPos(float pos, float rod_zone_size)
    {
        var in_zone = pos <= _fish_pos && _fish_pos <= pos + rod_zone_size;
        _fish_pos = SCALE * _preset.CalculateFishPos(STEP, true);
        var rate = in_zone ? _preset.progress_k_in_zone : -_preset.progress_k_out_of_zone / GetPatience();
        _progress = Math.Clamp(_progress + (rate * STEP), 0, 1);
        _fail_time = _progress.EqualsTo(0) ? _fail_time + STEP : 0;
        return new(_progress, _fish_pos, _fail_time >= _preset.zero_progress_fail_time, _progress >= 1);
    }

    private static float GetPatience()
    {
        var buff = MainGame.me.player?.data.GetParam(FISH_PULL_MLTPLR_BUFF) ?? 0;
        return Math.Abs(buff) > NO_BUFF ? buff : 1;
    }
}
