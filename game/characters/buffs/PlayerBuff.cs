using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A buff that works on the player.</summary>
public partial class PlayerBuff
{
    public string buff_id = "";

    /// <summary>Game time in days at which it ends.</summary>
    public float end_time;

    /// <summary>Seconds gathered towards the next tick.</summary>
    [Content] internal float _tick_time;
}
