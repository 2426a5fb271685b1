using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The tip of a bubble; on a world object, the place where that object's bubbles hang.</summary>
public sealed class BubbleCornerPoint : Behaviour
{
    /// <summary>How the object's hints are aligned, when not as usual.</summary>
    public int bubble_custom_align = -1;

    /// <summary>From the tip to the bubble's node.</summary>
    [Runtime] public Vector2 shift;

    public void CalcShift(Node top_parent) => shift = top_parent.Position - Node.Position;
}
