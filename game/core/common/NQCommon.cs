/*
 * Turns timestamps, durations, sizes and numbers into texts, and some of them back. The base 62
 * methods are a pair over one alphabet, and a text can be read back only with the alphabet that
 * wrote it.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>General helpers without state: dates, numbers and their texts.</summary>
public static partial class NQCommon
{
    /// <summary>
    /// A character's position is its digit value, so reordering would change the meaning of texts
    /// already written.
    /// </summary>
    public const string BASE_62 = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";

    /// <summary>Without the letters that look like digits.</summary>
    public const string BASE_READABLE = "0123456789ABCDEFGHJKLMNPQRSTUVWXYZ";

    private const int KILOBYTE = 1024;

    public static int GetNowTimestamp() => (int)DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    /// <summary>
    /// Follows the local clock, unlike the timestamp, which is in UTC.
    /// </summary>
    public static int GetYearDay() => DateTime.Now.DayOfYear;

    /// <summary>"31.12.1999" as seconds since 1970.</summary>
    public static int ConvertStringDateToTimestamp(string s)
    {
        if (s.Split('.') is not [var day, var month, var year])
        {
            Log.Error($"Unknown date format: {s}");
            // 0 is also the result for "01.01.1970". Three parts that aren't numbers or form no
            // real date throw instead.
            return 0;
        }
        var date = new DateTime(int.Parse(year), int.Parse(month), int.Parse(day), 0, 0, 0, DateTimeKind.Utc);
        return (int)(date - DateTime.UnixEpoch).TotalSeconds;
    }

    /// <summary>A blank before every group of three characters.</summary>
    public static string FormatInt(int i)
    {
        var text = i.ToString();
        // Working from the right keeps the remaining positions valid: 1234567 becomes "1234 567",
        // then "1 234 567".
        for (var at = text.Length - 3; at > 0; at -= 3) text = text.Insert(at, " ");
        return text;
    }

    /// <summary>The two greatest units that matter, or three for hours. A ":" as suffix makes a clock of two digits.</summary>
    public static string FormatTime(int seconds, string days_suffix, string hours_suffix, string min_suffix, string sec_suffix)
    {
        var time = TimeSpan.FromSeconds(seconds);
        // Each unit is padded according to the suffix before it. With ":" after hours and minutes
        // and no last suffix, 3725 gives "1:02:05" and 45 gives "00:45".
        var secs = time.Seconds.ToString(min_suffix == ":" ? "00" : "0");
        var minutes = time.Minutes.ToString(hours_suffix == ":" ? "00" : "0");
        // From one day up the seconds are dropped.
        if (time.Days > 0) return time.Days + days_suffix + time.Hours + hours_suffix + minutes;
        if (time.Hours > 0) return time.Hours + hours_suffix + minutes + min_suffix + secs + sec_suffix;
        if (time.Minutes > 0) return minutes + min_suffix + secs + sec_suffix;
        return (min_suffix == ":" ? "00:" : "") + secs + sec_suffix;
    }

    /// <summary>
    /// Whole units only, rounded down: 2047 bytes are "1 Kb".
    /// </summary>
    public static string MemoryToString(long mem) => mem switch
    {
        < KILOBYTE => $"{mem} b",
        < KILOBYTE * KILOBYTE => $"{mem / KILOBYTE} Kb",
        _ => $"{mem / (KILOBYTE * KILOBYTE)} Mb",
    };

    public static string ToAnyBase(int n, string chars)
    {
        var text = "";
        // The body runs at least once, so 0 gives the first character and not an empty text.
        // Digits come out lowest first and go in front: 62 in base 62 gives "0", then "10". A
        // negative number would index outside the alphabet.
        do
        {
            text = chars[n % chars.Length] + text;
            n /= chars.Length;
        }
        while (n > 0);
        return text;
    }

    /// <summary>
    /// Each step shifts the result by one digit: "10" in base 62 goes from 1 to 1 * 62 + 0 = 62.
    /// </summary>
    public static int FromAnyBase(string s, string chars) =>
        s.Aggregate(0, (result, digit) => result * chars.Length + chars.IndexOf(digit));

    public static string ToBase62(int n) => ToAnyBase(n, BASE_62);

    public static int FromBase62(string s) => FromAnyBase(s, BASE_62);

    /// <summary>
    /// Counts the digits at the end, not their value: "room12" gives 2.
    /// </summary>
    public static int CountTrailingNumbers(string s) => s.Reverse().TakeWhile(char.IsAsciiDigit).Count();

    public static bool ArrayContains(int[] ar, int item) => ar.Contains(item);
}
