using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Describes a scene that a story adds to the world for a while.</summary>
public sealed class SubsceneLoadDependencies : Behaviour
{
    /// <summary>Its objects and points hang below this.</summary>
    public Node? subworld;

    /// <summary>Where its walls change the ways of the walkers.</summary>
    public BoxCollider? a_star_rescan_collider;

    /// <summary>Where the camera flies.</summary>
    public Node? camera_pos;
}
