using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A buff that works on the player.</summary>
public partial class PlayerBuff
{
    private const int SECONDS_IN_DAY = 450;
    private const int SECONDS_IN_HOUR = 3600;

    public string buff_id = "";

    /// <summary>Game time in days at which it ends.</summary>
    public float end_time;

    /// <summary>Seconds gathered towards the next tick.</summary>
    [Content] internal float _tick_time;

    public BuffDefinition? definition => GameBalance.me.GetDataOrNull<BuffDefinition>(buff_id);

    /// <summary>What is left, for example "7:30", or with hours "1:00:05".</summary>
    public string GetTimerText()
    {
        var left = (end_time - MainGame.game_time) * SECONDS_IN_DAY;
        if (left < 0) return "0:00";
        var seconds = (int)MathF.Floor(left);
        return seconds < SECONDS_IN_HOUR ? $"{seconds / 60}:{seconds % 60:00}" : $"{seconds / SECONDS_IN_HOUR}:{seconds / 60 % 60:00}:{seconds % 60:00}";
    }
}
