using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The arrows that building shows where a worker can stand.</summary>
public sealed class DockPointMarker : Behaviour
{
    public Node? right;
    public Node? left;
    public Node? down;
    public Node? up;

    /// <summary>The arrow under a worker who looks in a direction: on the opposite side.</summary>
    public Node? GetMarker(Direction dir) => dir switch
    {
        Direction.Right => left,
        Direction.Up => down,
        Direction.Left => right,
        Direction.Down => up,
        _ => throw new ArgumentOutOfRangeException(nameof(dir)),
    };
}
