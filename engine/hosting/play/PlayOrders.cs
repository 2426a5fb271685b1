namespace Hollowmere.Engine;

/// <summary>What a play script can ask of the game itself, beside keys and clicks: "order: story gate_meeting".</summary>
public static class PlayOrders
{
    private static readonly Dictionary<string, Action<string>> Known = [];

    /// <summary>A script plays, and nothing of the machine's own day may change what it meets.</summary>
    public static bool AreGiven => ScriptedPlay.FrameTime != null;

    /// <summary>How the log tells that somebody speaks, and that the player is asked.</summary>
    public static string Line { get; set; } = "";
    public static string Question { get; set; } = "";

    /// <summary>Puts away what has opened by itself while somebody walks, as a player would.</summary>
    public static Action ClearTheWay { get; set; } = static () => { };

    /// <summary>What lies over the world, for whoever has to find out why a script has failed.</summary>
    public static Func<string> OpenWindows { get; set; } = static () => "";

    public static void Teach(string word, Action<string> carryOut) => Known[word] = carryOut;

    internal static void CarryOut(string order)
    {
        var (word, rest) = order.IndexOf(' ') is > 0 and var space ? (order[..space], order[(space + 1)..]) : (order, "");
        if (Known.TryGetValue(word, out var carryOut)) carryOut(rest);
        else Log.Error($"Nobody knows the order \"{word}\".");
    }
}
