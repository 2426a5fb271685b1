namespace Hollowmere;

/// <summary>Where somebody is at which hour. Places are marked points.</summary>
public sealed class DayPlan
{
    public sealed class Stay
    {
        /// <summary>A share of the day.</summary>
        public float from;
        [Names(Target.Place)] public string at = "";

        /// <summary>The outer side of the door that leads there.</summary>
        [Names(Target.Place)] public string door = "";
    }

    /// <summary>One after the other. The last one also holds for the hours before the first. Who has none lives as his stories want.</summary>
    public List<Stay> hours = [];

    /// <summary>The day of the week on which he watches over the churchyard. The rest of it is like any other: who looks for him finds him.</summary>
    public int watch = -1;

    /// <summary>Days of the week on which something is different; after the six comes the one that no number counts.</summary>
    public Dictionary<int, List<Stay>> on = [];

    /// <summary>Spends the day wherever a place of the village is free.</summary>
    public bool strolls;

    private static readonly List<Stay> _watch =
    [
        new() { from = 0.15f, at = "watch_bench" },
        new() { from = 0.35f, at = "watch_walk_1" },
        new() { from = 0.43f, at = "watch_walk_2" },
        new() { from = 0.52f, at = "watch_walk_3" },
    ];

    internal const float WATCH_ENDS = 0.6f;

    public bool IsFor(int day_of_week) => hours.Count > 0 || on.ContainsKey(day_of_week);

    public Stay Find(int day_of_week, float hour)
    {
        if (day_of_week == watch && hour < WATCH_ENDS) return Last(_watch, hour) ?? hours[^1];
        return (on.TryGetValue(day_of_week, out var special) ? Last(special, hour) : null) ?? Last(hours, hour) ?? (hours.Count > 0 ? hours[^1] : on[day_of_week][^1]);
    }

    /// <summary>A special day's list ends with an empty place: from then on the day is like any other.</summary>
    private static Stay? Last(List<Stay> stays, float hour)
    {
        Stay? found = null;
        foreach (var stay in stays) if (stay.from <= hour) found = stay;
        return found is { at: "" } ? null : found;
    }
}
