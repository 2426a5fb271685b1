/*
 * Builds strings for display: colours as hex, colour tags around a text, and joined lists.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public static partial class ExtentionTools
{
    /// <summary>RRGGBB, or RRGGBBAA.</summary>
    public static string ToHex(this Color color, bool alpha = false)
    {
        var text = Byte(color.R) + Byte(color.G) + Byte(color.B);
        return alpha ? text + Byte(color.A) : text;

        // Clamping keeps two digits per channel: 1.2 would otherwise give 306, or "132". 0.5 gives
        // 127.5, rounded to 128, or "80".
        static string Byte(float channel) => ((int)MathF.Round(Math.Clamp(channel, 0, 1) * 255)).ToString("X2");
    }

    public static string ColorizeText(this string text, Color color) => $"[c][{color.ToHex()}]{text}[-][/c]";

    /// <summary>
    /// Only an empty left side drops the separator, so joining "", "a", "", "b" gives "a,,b".
    /// </summary>
    public static string ConcatWithSeparator(this string? s, string ss, string separator = "\n") =>
        string.IsNullOrEmpty(s) ? ss : s + separator + ss;

    /// <summary>Leading elements without a text add no separator.</summary>
    public static string JoinToString<T>(this List<T>? list, string separator = ",") =>
        list?.Aggregate("", (text, element) => text.ConcatWithSeparator(element?.ToString() ?? "", separator)) ?? "";
}
