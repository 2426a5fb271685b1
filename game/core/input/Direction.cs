namespace Hollowmere;

public enum Direction
{
    None,
    Right,
    Up,
    Left,
    Down,
    /// <summary>For drops: they fall where they are.</summary>
    IgnoreDirection,
    /// <summary>For drops: they fly to the player.</summary>
    ToPlayer,
}
