using System.Numerics;

namespace Hollowmere.Engine;

[Flags]
public enum Flip : byte { None = 0, X = 1, Y = 2 }

/// <summary>How one sprite is drawn: its tint (with alpha), mirroring, and four values of its own for the shader.</summary>
public readonly record struct Paint(Color Tint, Flip Flip = Flip.None, Vector4 Values = default)
{
    public static readonly Paint Plain = new(Color.White);

    public static implicit operator Paint(Color tint) => new(tint);
}
