using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>How far each achievement of this game has come.</summary>
public partial class AchievementsSystem : ISmartCustomSerialize
{
    [Content] private List<string> _completed_fully = [];

    /// <summary>Achievements that have counted at least one event, with their counts beside them.</summary>
    [Content] private List<string> _completed = [];

    [Content] private List<int> _completed_n = [];

    void ISmartCustomSerialize.OnSmartPostDeserialize() => SaveReader.CheckPair(_completed, _completed_n, "the achievements");

    /// <summary>Counts an event for every achievement that listens to it.</summary>
    public void CheckKeyQuests(string key, int increment = 1)
    {
        foreach (var achievement in GameBalance.me.achievements_data)
            if (achievement.start_key.Contains(key) && !_completed_fully.Contains(achievement.id) && achievement.IsSucceed()) Count(achievement, increment);
    }

    private void Count(AchievementDefinition achievement, int increment)
    {
        var place = _completed.IndexOf(achievement.id);
        if (place < 0)
        {
            place = _completed.Count;
            _completed.Add(achievement.id);
            _completed_n.Add(0);
        }
        _completed_n[place] += increment;
        if (_completed_n[place] < achievement.counter) return;
        _completed_fully.Add(achievement.id);
        PlatformSpecific.OnAchievementComplete(achievement);
    }
}
