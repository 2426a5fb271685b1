using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>What one finger or mouse button is doing.</summary>
public sealed class Press(int id)
{
    /// <summary>A finger's number, or <see cref="Pointer.LeftButton"/>, <see cref="Pointer.RightButton"/>, <see cref="Pointer.MiddleButton"/>.</summary>
    public int Id { get; } = id;

    /// <summary>On the screen, in pixels from the lower left corner.</summary>
    public Vector2 Position { get; internal set; }
    public Vector2 Start { get; internal set; }
    public bool IsDown { get; internal set; }

    /// <summary>What lay under it when it went down.</summary>
    public Node? Target { get; internal set; }

    internal int SeenIn;
    internal Control? Dragged;
    internal bool Moved;
    internal double LastClick = double.MinValue;
}
