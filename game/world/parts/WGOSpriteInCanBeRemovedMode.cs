using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Remembers the order of a picture while its object is shown among what can be removed.</summary>
public sealed class WGOSpriteInCanBeRemovedMode : Behaviour
{
    public int sorting_order;
}
