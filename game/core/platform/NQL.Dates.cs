using System.Globalization;

namespace Hollowmere;

public sealed partial class NQL
{
    /// <summary>Short month names stand in the texts, so that no machine needs the data of all countries.</summary>
    public static string Date(DateTime time) =>
        L("date", time.Day, L("months").Split(' ').ElementAtOrDefault(time.Month - 1) ?? $"{time.Month}", time.Year);

    public static string DateAndTime(DateTime time) => L("date_time", Date(time), time.ToString("HH:mm", CultureInfo.InvariantCulture));
}
