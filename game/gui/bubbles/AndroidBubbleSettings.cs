using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>How large the player of a phone wants bubbles: speech, replies, hints.</summary>
public static class AndroidBubbleSettings
{
    public const string Preference = "kestrune.ui.bubble-size.v1";

    private const int USUAL = 1;

    private static readonly int[] _percents = [75, 100, 125, 150, 200];

    private static int? _current;

    public static int Count => _percents.Length;
    public static int Current => _current ??= Clamp(Settings.Get(Preference, USUAL));
    public static float Scale => _percents[Current] / 100f;

    public static string DisplayName(int step) => $"{_percents[Clamp(step)]}%";

    public static void Set(int step)
    {
        if (Clamp(step) == Current) return;
        _current = Clamp(step);
        Settings.Set(Preference, Current);
        Settings.Flush();
    }

    /// <summary>Lets the next reader read the settings again.</summary>
    public static void Forget() => _current = null;

    private static int Clamp(int step) => Math.Clamp(step, 0, Count - 1);
}
