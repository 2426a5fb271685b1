using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Something that the weather turns up and down: rain, fog.</summary>
public abstract class AbstractControllerComponent : Behaviour
{
    /// <summary>From 0 upwards.</summary>
    public abstract void Set(float a);
}
