namespace Hollowmere;

/// <summary>Seam: the remnant of the game for two.</summary>
public static partial class CustomNetworkManager
{
    public static bool is_running;
}
