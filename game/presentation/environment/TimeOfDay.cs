namespace Hollowmere;

/// <summary>
/// The clock of the running day, and the questions that everybody asks it. The environment engine moves it; how the hours
/// look stands in TimeOfDay.Light.cs. K is the share of the day that has passed: 0 and 1 are midnight.
/// </summary>
public static partial class TimeOfDay
{
    public enum TimeOfDayEnum
    {
        Night = 0,
        Morning = 1,
        Day = 2,
        Evening = 3,
    }

    public const float NIGHT = 0;
    public const float MORNING = 0.15f;
    public const float DAYTIME = 0.35f;
    public const float EVENING = 0.7f;

    /// <summary>Of game time.</summary>
    public const float SECONDS_IN_DAY = 450;

    private const float NIGHT_ENDS = 0.25f;
    private const float NIGHT_BEGINS = 0.75f;

    /// <summary>-1 at the midnight that begins the day, 0 at midday, 1 at the midnight that ends it.</summary>
    public static float time_of_day;

    private static float prev_time_of_day;

    public static TimeOfDayEnum time_of_day_enum => GetTimeK() switch
    {
        < MORNING => TimeOfDayEnum.Night,
        < DAYTIME => TimeOfDayEnum.Morning,
        < EVENING => TimeOfDayEnum.Day,
        _ => TimeOfDayEnum.Evening,
    };

    /// <summary>It is dark: longer than the part of the day that is called night.</summary>
    public static bool is_night => GetTimeK() is > NIGHT_BEGINS or < NIGHT_ENDS;

    public static float GetTimeK() => (time_of_day + 1) / 2;

    public static void SetTimeK(float k)
    {
        time_of_day = (k * 2) - 1;
        EnvironmentEngine.SetTime(time_of_day);
    }

    public static float GetSecondsToTheMidnight() => FromTimeKToSeconds(1 - GetTimeK());

    public static float GetSecondsToTheMorning()
    {
        var k = GetTimeK();
        return FromTimeKToSeconds(k < MORNING ? MORNING - k : 1 - k + MORNING);
    }

    /// <summary>When it will be light again, in days.</summary>
    public static float GetNextMorning() => MathF.Floor(MainGame.game_time - NIGHT_ENDS) + 1 + NIGHT_ENDS;

    public static float FromTimeKToSeconds(float k) => k * SECONDS_IN_DAY;
    public static float FromSecondsToTimeK(float seconds) => seconds / SECONDS_IN_DAY;

    public static SerializedTimeOfDay ToSerialized() => new() { time_of_day = time_of_day, prev_time_of_day = prev_time_of_day };

    public static void FromSerialized(SerializedTimeOfDay? data)
    {
        if (data != null) (time_of_day, prev_time_of_day) = (data.time_of_day, data.prev_time_of_day);
    }
}
