/*
 * Passes design events on to subscribers and checks the amounts of money and resource reports.
 * DesignEvent raises the event at once, while the other reports end in Check, which stays silent
 * for a positive amount and logs a warning for the rest.
 */
using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Takes reports of what happens in a game. They go to whoever listens, mostly nobody; wrong amounts are logged.</summary>
public static class Stats
{
    public static event Action<string>? reported;

    public static void DesignEvent(string event_name, float value = 0) => reported?.Invoke(event_name);

    public static void PlayerAddMoney(float amount, string trader_name) => Check(amount, nameof(PlayerAddMoney), $"trader_name = {trader_name}");

    /// <summary>
    /// Spending is reported as a positive amount too; a loss given as -5 is warned about.
    /// </summary>
    public static void PlayerDecMoney(float amount, string trader_name) => Check(amount, nameof(PlayerDecMoney), $"trader_name = {trader_name}");

    public static void ResourceEvent(bool is_source, string resource_name, float amount, string item_type) =>
        Check(amount, nameof(ResourceEvent), $"resource_name = {resource_name}");

    private static void Check(float amount, string operation, string what)
    {
        // Written this way round, the test also lets NaN through to the warning, as no comparison
        // with NaN is true.
        if (amount > 0) return;
        Log.Warning($"{operation}: Stats error: can't send a zero or negative number, {what}, amount = {amount.ToString(CultureInfo.InvariantCulture)}");
    }
}
