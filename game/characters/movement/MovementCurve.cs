using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>How a movement's progress grows over its time, from 0 to 1.</summary>
[Shared]
public sealed class MovementCurve
{
    public Curve curve = new();
}
