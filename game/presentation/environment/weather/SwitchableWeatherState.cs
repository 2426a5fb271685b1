namespace Hollowmere;

/// <summary>Weather that stays until it is told to go.</summary>
public partial class SwitchableWeatherState : WeatherStateBase
{
    private const float NEVER = -1;

    public string preset_name = "";

    /// <summary>Its removal began before it had reached its full strength.</summary>
    public bool do_dec_now;

    /// <summary>-1 while nobody asked it to go.</summary>
    public float start_removing_time = NEVER;

    public float t_dec;

    public static List<SwitchableWeatherState> GetStatesFromPreset(float start_time, WeatherPreset preset) => [.. preset.preset_atoms.Select(atom => new SwitchableWeatherState
    {
        preset_name = preset.preset_name,
        t_start = start_time,
        t_atk = atom.t_atk,
        type = atom.type,
        value = atom.value,
        lut_texture_name = atom.lut_texture,
    })];

    /// <summary>Who is going already is not asked again: that would make old weather stay.</summary>
    public bool HasRemoveCommand() => do_dec_now || start_removing_time > 0;

    public bool IsOver(float now) => start_removing_time > 0 && now > start_removing_time + t_dec;

    public float StrengthAt(float now)
    {
        var growing = now < t_start + t_atk;
        if (start_removing_time > 0 && now >= start_removing_time && growing && !do_dec_now) LeaveFromHere(now);
        if (do_dec_now || (start_removing_time > 0 && now >= start_removing_time)) return t_dec <= 0 ? 0 : Math.Clamp(1 - ((now - start_removing_time) / t_dec), 0, 1);
        return growing ? Math.Clamp((now - t_start) / t_atk, 0, 1) : 1;
    }

    /// <summary>It never was at its full strength, so it needs less time to go.</summary>
    private void LeaveFromHere(float now)
    {
        do_dec_now = true;
        start_removing_time = now - (t_dec * (1 - ((now - t_start) / t_atk)));
    }

    /// <summary>It comes back from the strength that was left.</summary>
    public void ComeBack(float now)
    {
        var left = t_dec <= 0 ? 0 : Math.Clamp(1 - ((now - start_removing_time) / t_dec), 0, 1);
        (do_dec_now, start_removing_time, t_dec) = (false, NEVER, 0);
        t_start = now - (t_atk * left);
    }
}
