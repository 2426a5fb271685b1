namespace Hollowmere.Tests.Exploration;

/// <summary>Leaves out deeds, many at once and then one by one, as long as the same fault still comes.</summary>
internal static class Shrinking
{
    public static List<string> Shorten(List<string> deeds, Func<List<string>, bool> still_fails)
    {
        for (var size = (deeds.Count + 1) / 2; size > 0; size = size == 1 ? 0 : (size + 1) / 2)
            for (var from = deeds.Count - size; from > -size; from -= size)
            {
                var start = Math.Max(0, from);
                List<string> fewer = [.. deeds[..start], .. deeds[Math.Min(deeds.Count, from + size)..]];
                if (fewer.Count < deeds.Count && still_fails(fewer)) deeds = fewer;
            }
        return deeds;
    }
}
