/*
 * Sets the clock to an hour of the next day and then does the work of the day's end. The day is
 * counted first, so the subscribers of day_ended, the quests, the weather and the vendors, called
 * in that order, find the new number. Last, the quality of the measured zones is compared with
 * what the player's parameters hold.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// What happens at midnight.
public sealed partial class EnvironmentEngine
{
    /// <summary>The zones whose worth is noted every night.</summary>
    private static readonly string[] _measured_zones = ["dizezoviv", "church"];

    /// <summary>The next day has just begun.</summary>
    public static event Action? day_ended;

    /// <summary>It is this hour of the next day.</summary>
    public void BeginNextDay(float time_k)
    {
        TimeOfDay.SetTimeK(time_k);
        TimeOfDay.Update();
        OnEndOfDay();
    }

    private static void OnEndOfDay()
    {
        var save = MainGame.me.save;
        save.day++;
        day_ended?.Invoke();
        save.quests.CheckKeyQuests("end_of_day");
        SmartWeatherEngine.me.UpdateWeather();
        WorldMap.VendorsTradeWithBank();
        foreach (var id in _measured_zones) MeasureZone(id);
        Stats.DesignEvent("Day");
    }

    private static void MeasureZone(string id)
    {
        if (WorldZone.GetZoneByID(id) is not { } zone)
        {
            Log.Error($"Not found zone by name {id}");
            return;
        }
        var (player, parameter) = (MainGame.me.player, id + "_qual");
        var quality = zone.GetTotalQuality();
        // With 12 stored and 9 found, a loss of 3 is reported, and 9 is stored for the next night.
        var change = quality - player.GetParam(parameter);
        if (change != 0) Stats.ResourceEvent(change > 0, id, MathF.Abs(change), "quality");
        player.SetParam(parameter, quality);
    }
}
