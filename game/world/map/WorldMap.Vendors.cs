/*
 * Keeps the vendors found among the registered objects and lets each of them close its day. The
 * list is derived from objs and can be rebuilt from it whenever needed.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public static partial class WorldMap
{
    private static readonly List<Vendor> _vendors = [];

    public static void FillVendorsList()
    {
        _vendors.Clear();
        foreach (var wgo in objs) if (wgo != null && wgo.vendor is { } vendor) _vendors.Add(vendor);
    }

    public static void AddVendor(Vendor new_vendor)
    {
        // Filling from objs already brings in a new vendor whose object is registered; adding it
        // as well would list it twice.
        if (_vendors.Count == 0) FillVendorsList();
        else _vendors.Add(new_vendor);
    }

    /// <summary>At the end of the day.</summary>
    public static void VendorsTradeWithBank()
    {
        FillVendorsList();
        Log.Info($"Started vendors level up. Total vendors count: {_vendors.Count}");
        foreach (var vendor in _vendors) vendor.OnEndOfDay();
    }
}
