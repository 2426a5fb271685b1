using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A table of rising thresholds that turns an amount into a level.</summary>
public sealed class LevelGrades
{
    [Content] private List<int> _values = [];
    public string grade_id = "";

    public void AddLevel(int value) => _values.Add(value);

    /// <summary>The place of the first threshold above the amount, or of the last one.</summary>
    public int GetLevel(int value)
    {
        var level = _values.FindIndex(threshold => threshold > value);
        return level < 0 ? _values.Count - 1 : level;
    }

    public int GetValueOfLevel(int level)
    {
        level = Math.Min(level, _values.Count - 1);
        return level < 0 ? 0 : _values[level];
    }

    public int GetValueToNextLevel(int value) => GetValueOfLevel(GetLevel(value)) - value;
}
