using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The state of one timed rule.</summary>
public partial class LogicData
{
    public string id = "";

    /// <summary>Game time in days; 0 means never.</summary>
    [Content] internal float _next_execution_time;

    [Content] internal bool _started;
}
