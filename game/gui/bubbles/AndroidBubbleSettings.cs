using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>Seam: the sizes of speech bubbles.</summary>
public static class AndroidBubbleSettings
{
    private const string KEY = "kestrune.ui.bubble-size.v1";

    private static readonly int[] _percents = [75, 100, 125, 150, 200];

    public static int Count => _percents.Length;
    public static int Current => Settings.Get(KEY, 1);

    public static string DisplayName(int step) => $"{_percents[step]}%";

    public static void Set(int step) => Settings.Set(KEY, Math.Clamp(step, 0, Count - 1));
}
