/*
 * Hands the state's strength to a controller and evaluates it at once, without waiting for the
 * controller's own update.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Drives whatever a controller can.</summary>
public sealed class SmartControllerWeatherState : WeatherState
{
    public SmartController? controller;

    protected override void OnAmountChanged(float amount)
    {
        if (controller.Alive() is not { } effects) return;
        effects.value = amount;
        effects.Evaluate();
    }
}
