using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The day that no number counts. It has no date, and other errands wait for the next morning.</summary>
public static class SeventhDay
{
    public static bool is_on => MainGame.me.player.Alive() is { } keeper && keeper.GetParamInt("seventh_day_runs") == 1 && keeper.GetParamInt("credits_seen") == 0;
}
