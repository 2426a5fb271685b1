namespace Hollowmere;

/// <summary>Something good or bad that the player has for a while.</summary>
public sealed partial class BuffDefinition : BalanceBaseObject
{
    public enum BuffOverlayType
    {
        Set,
        Add,
    }

    public bool is_hidden;

    /// <summary>Added to the player's parameters while the buff lasts.</summary>
    public GameRes res = new();

    /// <summary>Minutes of play.</summary>
    public SmartExpression length = new();
    public bool do_not_show_timer;

    /// <summary>Seconds between ticks; 0 means none.</summary>
    public float tick_period;
    public SmartExpression se_start = new();
    public SmartExpression se_finish = new();
    public SmartExpression se_tick = new();
    [Names(Target.Sprite)] public string custom_icon = "";

    /// <summary>The buff comes by itself to a player who has this much.</summary>
    public GameRes condition_player_res = new();
    public float craft_q;
    public BuffOverlayType overlay_type;

    internal bool comes_by_itself => !condition_player_res.IsEmpty();
}
