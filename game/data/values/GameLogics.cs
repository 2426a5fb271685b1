using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The designers' timed rules in one game: every so many days something happens, if a condition holds.</summary>
public partial class GameLogics : ISmartCustomSerialize
{
    [Content] private List<LogicData> _logics = [];

    /// <summary>Rules that are skipped.</summary>
    [Content] private List<string> _black_list = [];

    /// <summary>Rules that the data no longer has. They keep their times in case it has them again.</summary>
    [Content] private List<LogicData> _dropped = [];

    [Content] internal bool _initialized;

    /// <summary>A loaded game may know rules that the data no longer has: it waits for <see cref="Init"/>.</summary>
    void ISmartCustomSerialize.OnSmartPostDeserialize() => _initialized = false;

    /// <summary>At each start of a game. Known rules keep their times, new ones get theirs, dropped ones wait aside.</summary>
    public void Init()
    {
        var known = _logics.Concat(_dropped).ToList();
        _logics = GameBalance.me.logics_data.ConvertAll(definition => known.Find(logic => logic.id == definition.id) ?? new LogicData(definition.id));
        _dropped = known.FindAll(logic => !_logics.Contains(logic));
        _initialized = true;
        foreach (var logic in _logics) logic.ResumeScripts();
    }

    /// <summary>Called in each frame; time must go on for anything to happen.</summary>
    public void Update()
    {
        if (!_initialized || !MainGame.game_started || MainGame.paused || EnvironmentEngine.me is { } engine && engine.IsTimeStopped()) return;
        for (var i = 0; i < _logics.Count; i++)
        {
            var logic = _logics[i];
            if (_black_list.Contains(logic.id)) continue;
            if (logic.definition is null)
            {
                Log.Error($"Logic definition not found for id = {logic.id}, removing logics");
                _logics.RemoveAt(i);
                return;
            }
            logic.Update();
        }
    }

    public LogicData? GetLogicByID(string id) => _logics.Find(logic => logic.id == id);

    /// <summary>False when it was there already.</summary>
    public bool AddToBlackList(string logic_id)
    {
        if (_black_list.Contains(logic_id)) return false;
        _black_list.Add(logic_id);
        return true;
    }

    public bool ForceExecute(string id) => ForceExecute(id, false);
    public bool ForceExecuteCond(string id) => ForceExecute(id, true);

    public bool ForceExecute(string id, bool check_condition)
    {
        if (check_condition && _black_list.Contains(id)) return false;
        if (GetLogicByID(id) is { } logic) return logic.ForceExecute(check_condition);
        Log.Error($"Force logic execute fail, no logic with id: {id}");
        return false;
    }
}
