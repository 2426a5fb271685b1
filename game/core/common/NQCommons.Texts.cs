using System.Diagnostics;
using System.Net;

namespace Hollowmere;

public static partial class NQCommons
{
    /// <summary>1 to 10 in Roman numerals, with 8 as IIX; other numbers stay as they are.</summary>
    public static string GetRomeNumber(int n, string one_char = "I") => n switch
    {
        >= 1 and <= 3 => Repeat(one_char, n),
        4 => one_char + "V",
        >= 5 and <= 7 => "V" + Repeat(one_char, n - 5),
        8 or 9 => Repeat(one_char, 10 - n) + "X",
        10 => "X",
        _ => n.ToString(),
    };

    private static string Repeat(string text, int times) => string.Concat(Enumerable.Repeat(text, times));

    /// <summary>Groups of three digits, between apostrophes.</summary>
    public static string FormatNumber(int n) => n switch
    {
        < 1000 => n.ToString(),
        < 1_000_000 => $"'{n:### ###}'",
        _ => $"'{n:### ### ###}'",
    };

    /// <summary>To one decimal place.</summary>
    public static float RoundFloatXX(float a) => MathF.Round(a * 10) / 10;

    public static bool IsStringOnlyNumbers(string s) => s != "" && s.All(char.IsAsciiDigit);

    /// <summary>As many brackets open as close, in whatever order.</summary>
    public static bool BracketValidator(string s) => s.Count(c => c == '(') == s.Count(c => c == ')');

    /// <summary>Joins words that were broken at the end of a line.</summary>
    public static string RemoveLineDashes(string s) => s.Replace("- ", "").Replace("-\n", "");

    public static string ListToString<T>(List<T> list) => $"[List of <{typeof(T).FullName}>: {string.Join(", ", list)}]";

    public static string MyEscape(string a) => WebUtility.UrlEncode(a).Replace("+", "%20");

    public static void SendEmail(string addr, string subject, string body)
    {
        var url = $"mailto:{addr}?subject={MyEscape(subject)}&body={MyEscape(body)}";
        Process.Start(new ProcessStartInfo(url) { UseShellExecute = true })?.Dispose();
    }
}
