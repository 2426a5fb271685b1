using Hollowmere.Engine;

namespace Hollowmere;

// What is heard from far away now and then: thunder in heavy rain, an owl by night, a flock by day.
public sealed partial class EnvironmentEngine
{
    private const float STORMY = 0.6f;
    private const float SOONEST = 14;
    private const float LATEST = 48;

    private float _until_far_sound = SOONEST;

    private void UpdateFarSounds(float dt)
    {
        if (data?.state == State.Inside || (_until_far_sound -= dt) > 0) return;
        _until_far_sound = Chance.Range(SOONEST, LATEST);
        Sounds.PlaySound(ShownOf(SmartWeatherState.WeatherType.Rain) > STORMY ? "thunder" : TimeOfDay.is_night ? "owl" : "sheep");
    }
}
