using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Stands in the scene for an object that is only made when a game starts.</summary>
public abstract class SimplifiedObject : Behaviour
{
    /// <summary>Makes the full object. The second time there is nothing left to make.</summary>
    public abstract Node? Restore();
}
