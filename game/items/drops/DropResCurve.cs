using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One way to hop: how high over the time of the bounce, and how hard the drop is kicked meanwhile.</summary>
[Shared]
public sealed class DropResCurve
{
    public Curve curve = new();
    public float duration_factor = 1;
}
