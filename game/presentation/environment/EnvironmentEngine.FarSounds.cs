using Hollowmere.Engine;

namespace Hollowmere;

// What is heard from far away now and then: thunder in heavy rain, an owl by night, a flock by day. Lightning and a
// cloudburst come with the thunder.
public sealed partial class EnvironmentEngine
{
    private const float STORMY = 0.6f;
    private const float SOONEST = 14;
    private const float LATEST = 48;
    private const float LIGHTNING = 0.9f;

    private float _until_far_sound = SOONEST;

    private void UpdateFarSounds(float dt)
    {
        if (data?.state == State.Inside || (_until_far_sound -= dt) > 0) return;
        _until_far_sound = Chance.Range(SOONEST, LATEST);
        var stormy = ShownOf(SmartWeatherState.WeatherType.Rain) > STORMY;
        Sounds.PlaySound(stormy ? "thunder" : TimeOfDay.is_night ? "owl" : "sheep");
        if (stormy) Thunder();
    }

    private void Thunder()
    {
        foreach (var state in _states)
        {
            if (state.type == WeatherState.WeatherType.Rain) state.Set(WeatherState.SetMethod.Fade);
            else state.DoFadeOut(LIGHTNING);
        }
    }
}
