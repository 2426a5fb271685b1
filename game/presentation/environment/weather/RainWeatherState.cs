using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>For a while it rains at least so hard.</summary>
public sealed class RainWeatherState : WeatherState
{
    public RainControllerComponent? rain;

    protected override void OnAmountChanged(float amount) => rain.Alive()?.SetLeast(amount);
}
