using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Numbers world objects and their components. The next number is kept in the save.</summary>
public static class UniqueID
{
    private static long _unique_id;

    /// <summary>A number not given before; never 0 or −1, which mean "none yet".</summary>
    public static long GetUniqueID()
    {
        do _unique_id++; while (_unique_id is -1 or 0);
        return _unique_id;
    }

    /// <summary>Numbers up to this one are taken.</summary>
    public static void SkipTo(long n) => _unique_id = Math.Max(_unique_id, n);

    public static void SetIterator(long n)
    {
        _unique_id = n;
        Log.Info($"Setting UniqueID = {n}");
    }
}
