namespace Hollowmere.Engine;

/// <summary>What a routine waits for: <c>yield return Wait.Seconds(2);</c></summary>
public readonly struct Wait
{
    internal enum Kinds : byte { Frame, GameTime, RealTime, EndOfFrame, Condition, Routine }

    internal readonly Kinds Kind;
    internal readonly float Duration;
    internal readonly object? What;

    private Wait(Kinds kind, float duration = 0, object? what = null) => (Kind, Duration, What) = (kind, duration, what);

    public static Wait NextFrame => default;
    public static Wait EndOfFrame => new(Kinds.EndOfFrame);

    /// <summary>Seconds of game time, which stands still at scale 0.</summary>
    public static Wait Seconds(float seconds) => new(Kinds.GameTime, seconds);

    /// <summary>Seconds whatever the time scale.</summary>
    public static Wait RealSeconds(float seconds) => new(Kinds.RealTime, seconds);

    public static Wait Until(Func<bool> condition) => new(Kinds.Condition, what: condition);
    public static Wait For(Routine routine) => new(Kinds.Routine, what: routine);
}
