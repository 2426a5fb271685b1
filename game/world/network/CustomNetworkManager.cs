namespace Hollowmere;

// What the world has to know of the game for two.
public sealed partial class CustomNetworkManager
{
    /// <summary>Switched on for this run.</summary>
    public static bool is_running { get; private set; }

    /// <summary>The keeper walks about in somebody else's world: there he has no story, and nothing of it is his to save.</summary>
    public static bool is_guest { get; set; }
}
