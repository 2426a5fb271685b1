namespace Hollowmere;

/// <summary>Conditions that must all hold. Whether it is a single one is decided at the first check.</summary>
public sealed class SmartConditionsList
{
    public List<SmartCondition> conditions = [];

    private bool _cached;
    private bool _single;
    private SmartCondition? _single_cnd;

    public bool CheckCondition()
    {
        if (!_cached)
        {
            _cached = true;
            _single = conditions.Count == 1;
            if (_single) _single_cnd = conditions[0];
        }
        if (_single) return _single_cnd!.CheckCondition();
        foreach (var condition in conditions) if (!condition.CheckCondition()) return false;
        return true;
    }
}
