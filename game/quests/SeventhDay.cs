using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The day that no number counts. It has no date, and other errands wait for the next morning.</summary>
public static class SeventhDay
{
    /// <summary>Its number in the plans of people's days: it comes after the six.</summary>
    public const int WEEKDAY = 6;

    /// <summary>Nobody trades, complains or asks for anything. Everybody has something to say.</summary>
    public const string TALK = "talk_toadday";

    public static bool is_on => MainGame.me.player.Alive() is { } keeper && keeper.GetParamInt("seventh_day_runs") == 1 && keeper.GetParamInt("credits_seen") == 0;
}
