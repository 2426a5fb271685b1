using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: a region of the world with a quality of its own.</summary>
public partial class WorldZone
{
    public static void InitZonesSystem()
    {
    }

    public static void RecalculateAllZones()
    {
    }

    public static WorldZone? GetZoneByID(string id, bool null_is_error = true) => null;

    public float GetTotalQuality() => 0;
}
