using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Keeps a table's item sharp: at its own size, on tenths of a unit.</summary>
public sealed class PerfectTableItem : Behaviour
{
    public Node tf => Node;

    protected override void OnUpdate()
    {
        var at = Node.LocalPosition;
        Node.LocalPosition3 = new(MathF.Round(at.X * 10) / 10, MathF.Round(at.Y * 10) / 10, 0);
        Node.LocalScale = Vector2.One;
    }
}
