using Hollowmere.Engine;

namespace Hollowmere;

public static class ProjectTools
{
    /// <summary>The program's own version, as the project file gives it.</summary>
    public static string ApplicationVersion { get; } = typeof(ProjectTools).Assembly.GetName().Version?.ToString(2) ?? "";

    /// <summary>A random number for when no order is needed.</summary>
    public static int GenerateIntId() => Chance.Range(int.MinValue, int.MaxValue);
}
