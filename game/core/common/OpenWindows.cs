namespace Hollowmere;

/// <summary>Whether the player looks at the world or at a window. Whoever lives below the windows only asks.</summary>
public static class OpenWindows
{
    /// <summary>The windows' own stack.</summary>
    internal static IReadOnlyCollection<object> stack = [];

    public static bool none => stack.Count == 0;
}
