using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A picture stretched between two points of a window: a rope, a beam.</summary>
public sealed class SpriteLine : Behaviour
{
    [Runtime] public Vector2 pos1, pos2;

    private Picture? _spr;

    private Picture spr => _spr.Alive() ?? (_spr = Get<Picture>()!);

    public int width { set => spr.Width = value; }

    /// <summary>Both in the units of the box around it.</summary>
    public void Draw(Vector2 from, Vector2 to)
    {
        (pos1, pos2) = (from, to);
        Node.LocalRotation = (pos1 - pos2).Atan2() * (180 / MathF.PI) + 90;
        spr.Height = (int)Vector2.Distance(pos1, pos2);
        Node.LocalPosition = (pos1 + pos2) / 2;
    }

    public void SetDepth(int d) => spr.Depth = d;

    public void SetColor(Color c) => spr.Color = c;
}
