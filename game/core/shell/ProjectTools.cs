using Hollowmere.Engine;

namespace Hollowmere;

public static class ProjectTools
{
    /// <summary>A random number for when no order is needed.</summary>
    public static int GenerateIntId() => Chance.Range(int.MinValue, int.MaxValue);
}
