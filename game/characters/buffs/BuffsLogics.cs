using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Gives buffs to the player, lets them work and takes them away when their time is over.</summary>
public static class BuffsLogics
{
    private const float GRANT_PERIOD = 1;

    /// <summary>Those of this frame: a script may add or remove any of them meanwhile.</summary>
    private static readonly List<PlayerBuff> _walked = [];

    private static float _time;

    /// <summary>Others are at work than before.</summary>
    public static event Action? changed;

    private static List<PlayerBuff> buffs => MainGame.me.save.buffs;

    /// <summary>The length is in minutes of play; without one the buff lasts as long as it usually does.</summary>
    public static void AddBuff(string buff_id, float? length = null)
    {
        Log.Info($"AddBuff: {buff_id}");
        if (GameBalance.me.GetDataOrNull<BuffDefinition>(buff_id) is not { } definition)
        {
            Log.Error($"BuffDefinition not found, id = {buff_id}");
            return;
        }
        var days = PlayerBuff.MinutesToDays(length ?? definition.length.EvaluateFloat());
        if (FindBuffByID(buff_id) is not { } active) Start(definition, days);
        else if (definition.overlay_type == BuffDefinition.BuffOverlayType.Add) active.end_time += days;
        else if (definition.overlay_type == BuffDefinition.BuffOverlayType.Set) active.end_time = MainGame.game_time + days;
        TellOfChange();
    }

    public static void RemoveBuff(string buff_id)
    {
        Log.Info($"RemoveBuff: {buff_id}");
        if (FindBuffByID(buff_id) is not { } active) return;
        buffs.Remove(active);
        if (active.definition is { } definition)
        {
            ChangeParams(definition, -1);
            definition.se_finish.Evaluate(null, MainGame.me.player);
        }
        TellOfChange();
    }

    public static PlayerBuff? FindBuffByID(string buff_id)
    {
        foreach (var buff in buffs) if (buff.buff_id == buff_id) return buff;
        return null;
    }

    public static void GiveBuffIfNotExists(BuffDefinition definition)
    {
        if (FindBuffByID(definition.id) is null) AddBuff(definition.id);
    }

    /// <summary>Each frame of the running game.</summary>
    public static void RecalculateBuffs()
    {
        if (buffs.Count == 0) return;
        _walked.Clear();
        _walked.AddRange(buffs);
        foreach (var buff in _walked)
        {
            if (buffs.Contains(buff)) buff.CustomUpdate(Time.Delta);
            if (buff.end_time <= MainGame.game_time && buffs.Contains(buff)) RemoveBuff(buff.buff_id);
        }
    }

    public static void UpdateEveryFrame()
    {
        _time += Time.Delta;
        if (_time <= GRANT_PERIOD) return;
        _time = 0;
        CheckBuffsGiveConditions();
    }

    /// <summary>Some buffs come by themselves to a player who has enough of something.</summary>
    public static void CheckBuffsGiveConditions()
    {
        if (!MainGame.game_started || MainGame.me.Alive()?.player.Alive() is not { } player) return;
        foreach (var definition in GameBalance.me.buffs_data)
            if (definition.comes_by_itself && player.IsEnough(definition.condition_player_res)) GiveBuffIfNotExists(definition);
    }

    private static void Start(BuffDefinition definition, float days)
    {
        buffs.Add(new PlayerBuff { buff_id = definition.id, end_time = MainGame.game_time + days });
        ChangeParams(definition, 1);
        definition.se_start.Evaluate(null, MainGame.me.player);
    }

    /// <summary>What is given must be taken back exactly, so no rule for wounds or full bars may cut it.</summary>
    private static void ChangeParams(BuffDefinition definition, int sign)
    {
        foreach (var atom in definition.res.ToAtomList()) MainGame.me.player.AddToParams(atom.type, sign * atom.value);
    }

    internal static void TellOfChange() => changed?.Invoke();
}
