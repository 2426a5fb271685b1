using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>One line of a play script; it sets one of these. Points are fractions of the window from its lower left corner.</summary>
internal sealed class PlayStep
{
    /// <summary>Lets some seconds pass.</summary>
    public float Wait;

    /// <summary>Waits for a node of this name (or path) to be active. Too long a wait is an error.</summary>
    public string? Until;

    public Key Press, Hold, Release;
    public Vector2? Move, Click, RightClick;
    public string? Type;

    /// <summary>Pushes the gamepad's left stick and leaves it there.</summary>
    public Vector2? Stick;

    /// <summary>Keeps the picture as shots/name.png; a black one is an error.</summary>
    public string? Shot;

    /// <summary>A log line with this text must have come by now.</summary>
    public string? Expect;
}
