using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The state of the designers' timed rules in one game.</summary>
public partial class GameLogics
{
    [Content] private List<LogicData> _logics = [];

    /// <summary>Rules that are skipped.</summary>
    [Content] private List<string> _black_list = [];

    [Content] internal bool _initialized;
}
