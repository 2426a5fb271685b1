namespace Hollowmere;

/// <summary>Seam: the remnant of the game for two.</summary>
public static partial class CustomNetworkManager
{
    public static bool is_running;
}

public static partial class WorldMap
{
    // Seam: leads the workers back to their workbenches.
    public static void DeserializeAllLinkedWorkers()
    {
    }
}
