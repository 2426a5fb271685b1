namespace Hollowmere;

/// <summary>What a report of faults could tell. On the desktop nobody listens.</summary>
public static class Journal
{
    /// <summary>What was done, and how far it came.</summary>
    public static event Action<string, string>? marked;

    public static void Mark(string operation, string state) => marked?.Invoke(operation, state);
}
