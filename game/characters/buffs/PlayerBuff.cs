using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A buff that works on the player.</summary>
public partial class PlayerBuff
{
    private const int SECONDS_IN_HOUR = 3600;
    private const int SECONDS_IN_MINUTE = 60;

    private static readonly string[] _shown_changes = ["hp", "energy", "money"];

    public string buff_id = "";

    /// <summary>Game time in days at which it ends.</summary>
    public float end_time;

    /// <summary>Seconds gathered towards the next tick.</summary>
    [Content] internal float _tick_time;

    public BuffDefinition? definition => GameBalance.me.GetDataOrNull<BuffDefinition>(buff_id);

    internal int seconds_left => Math.Max(0, (int)MathF.Floor(TimeOfDay.FromTimeKToSeconds(end_time - MainGame.game_time)));

    public static float MinutesToDays(float minutes) => TimeOfDay.FromSecondsToTimeK(minutes * SECONDS_IN_MINUTE);

    /// <summary>Lets the buff tick, and shows what that did to the player.</summary>
    public void CustomUpdate(float delta_time)
    {
        if (EnvironmentEngine.me.Alive() is { } environment && environment.IsTimeStopped()) return;
        _tick_time += delta_time;
        if (definition is not { } kind || kind.tick_period.EqualsTo(0) || _tick_time <= kind.tick_period) return;
        _tick_time -= kind.tick_period;
        var player = MainGame.me.player;
        var before = player.data.GetParams().Clone();
        kind.se_tick.Evaluate(null, player);
        var change = new GameRes();
        foreach (var name in _shown_changes) change.Set(name, player.data.GetParams().Get(name) - before.Get(name));
        if (!player.is_dead) EffectBubblesManager.ShowImmediately(player.bubble_pos, change);
    }

    /// <summary>What is left, for example "7:30", or with hours "1:00:05".</summary>
    public string GetTimerText()
    {
        var seconds = seconds_left;
        return seconds < SECONDS_IN_HOUR ? $"{seconds / 60}:{seconds % 60:00}" : $"{seconds / SECONDS_IN_HOUR}:{seconds / 60 % 60:00}:{seconds % 60:00}";
    }
}
