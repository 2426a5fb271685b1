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
    private const float NEAREST_THUNDER = 0.4f;
    private const float FARTHEST_THUNDER = 2.6f;

    private float _until_far_sound = SOONEST;
    private bool _has_flashed;

    private void UpdateFarSounds(float dt)
    {
        if (data?.state == State.Inside || (_until_far_sound -= dt) > 0) return;
        if (!_has_flashed && ShownOf(SmartWeatherState.WeatherType.Rain) > STORMY)
        {
            Flash();
            (_has_flashed, _until_far_sound) = (true, Chance.Range(NEAREST_THUNDER, FARTHEST_THUNDER));
            return;
        }
        Sounds.PlaySound(_has_flashed ? "thunder" : TimeOfDay.is_night ? "owl" : "sheep");
        (_has_flashed, _until_far_sound) = (false, Chance.Range(SOONEST, LATEST));
    }

    private void Flash()
    {
        foreach (var state in _states)
        {
            if (state.type == WeatherState.WeatherType.Rain) state.Set(WeatherState.SetMethod.Fade);
            else state.DoFadeOut(LIGHTNING);
        }
    }
}
