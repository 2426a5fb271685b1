/*
 * Turns the text of an environment variable into a window size for trying out a phone's shape.
 * Window.Open reads Wanted and, when it isn't null, hands it to Choose with the display's size
 * instead of using the saved size and mode.
 */
using System.Globalization;

namespace Hollowmere.Engine;

/// <summary>"HOLLOWMERE_PHONE=2400x1080" makes a phone of that size of the window, for this run only.</summary>
public static class PhoneSize
{
    public const string Variable = "HOLLOWMERE_PHONE";

    private const int Smallest = 240;

    private static readonly (int Width, int Height) Usual = (2400, 1080);

    public static string? Wanted => Environment.GetEnvironmentVariable(Variable) is { Length: > 0 } text ? text : null;

    /// <summary>The wanted size, or one of the same shape that the display has room for.</summary>
    public static (int Width, int Height) Choose(string wanted, (int Width, int Height) display)
    {
        var size = Read(wanted);
        if (size is null) Log.Warning($"{Variable}={wanted} is no size such as {Usual.Width}x{Usual.Height}.");
        var (width, height) = size ?? Usual;
        // The tighter side decides, so the shape stays: 2400x1080 on a display of 1920x1080 gives
        // 0.8, and so 1920x864.
        float room = Math.Min((float)display.Width / width, (float)display.Height / height);
        if (room >= 1) return (width, height);
        if (size is not null) Log.Warning($"The display, {display.Width}x{display.Height}, has no room for a phone of {wanted}.");
        return ((int)(width * room), (int)(height * room));
    }

    private static (int, int)? Read(string text)
    {
        string[] sides = text.Split('x');
        return sides.Length == 2 && Side(sides[0]) is { } width && Side(sides[1]) is { } height ? (width, height) : null;
    }

    /// <summary>
    /// No sign, blank or separator passes, and a number too large for an int gives null like other
    /// bad text. The lower limit holds before shrinking, not after.
    /// </summary>
    private static int? Side(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int side) && side >= Smallest ? side : null;
}
