namespace Hollowmere;

/// <summary>Seam: a designer's script.</summary>
public partial class FlowGraph;

/// <summary>Seam: runs all scripts.</summary>
public static partial class FlowScriptEngine
{
    public static void Init()
    {
    }
}

/// <summary>Seam: what scripts can do to the whole game.</summary>
public static partial class GS
{
    public static void SetPlayerEnable(bool player_enabled, bool affect_cinematic)
    {
    }
}
