using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Puts a thing onto the grid while it is being placed.</summary>
public class SnapToGridComponent : Behaviour
{
    private const float LEAST_MOVE = 0.001f;

    /// <summary>The grid step is the pixel size divided by this.</summary>
    public int grid_divider = 1;

    /// <summary>Moves a ground sprite before or behind its neighbours, in hundredths of a depth.</summary>
    public int fine_tune_z;

    protected virtual float GetPixelSize() => 1;

    public void DoRound()
    {
        var rounded = Node.LocalPosition.RoundTo(GetPixelSize() / grid_divider);
        if (Vector2.Distance(rounded, Node.LocalPosition) > LEAST_MOVE) Node.LocalPosition = rounded;
    }
}
