using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Something that exists in both games of two.</summary>
public abstract class CustomNetworkComponent : Behaviour
{
    /// <summary>This game decides what it does.</summary>
    public bool is_locally_controlled = true;
}
