using Hollowmere.Engine;

namespace Fishing;

/// <summary>How a rod handles (content/data/MiniGames/Fishing, by the rod's id). Heights are shares of a hundred.</summary>
[Shared]
public sealed class FishingRodPreset
{
    /// <summary>The height of the zone that holds the fish.</summary>
    public int rect_size = 30;

    public float gravity = 0.8f;

    /// <summary>Lifts the zone while the key is held.</summary>
    public float force = 0.1f;

    /// <summary>Lifts it at once when the key goes down.</summary>
    public float impulse = 1;

    public float mass = 1;
}
