using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>How far each achievement of this game has come.</summary>
public partial class AchievementsSystem
{
    [Content] private List<string> _completed_fully = [];

    /// <summary>Achievements that have counted at least one event, with their counts beside them.</summary>
    [Content] private List<string> _completed = [];

    [Content] private List<int> _completed_n = [];
}
