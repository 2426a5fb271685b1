using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The minute in which something should happen for the first time, beside the one in which it does.</summary>
internal sealed class Milestones(Dictionary<string, float> meant)
{
    private const float A_MINUTE = 60;

    private readonly Dictionary<string, double> _played = [];

    /// <summary>Real ones since the title, with the story on the road and the nights.</summary>
    public static double Minute => Time.UnscaledNow / A_MINUTE;

    public void Reach(string what) => _played.TryAdd(what, Minute);

    public string Table =>
        "Minute  meant  played\n" + string.Join('\n', meant.Select(one => string.Create(CultureInfo.InvariantCulture,
            $"{one.Key,-28} {one.Value,5:0} {(_played.TryGetValue(one.Key, out var minute) ? $"{minute:0.0} ({minute / one.Value - 1:+0 %;-0 %})" : "never"),14}")));
}
