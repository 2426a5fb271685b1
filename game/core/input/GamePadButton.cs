namespace Hollowmere;

/// <summary>The controls of a gamepad, a bit each. Hints print the names.</summary>
[Flags]
public enum GamePadButton
{
    None = 0,
    B = 1,
    A = 2,
    X = 4,
    Y = 8,

    // The left stick as four buttons; only emulated presses use them.
    Left = 16,
    Right = 32,
    Up = 64,
    Down = 128,

    LB = 256,
    RB = 512,
    Back = 1024,
    Start = 2048,
    DUp = 4096,
    DDown = 8192,
    DLeft = 16384,
    DRight = 32768,
    LT = 65536,
    RT = 131072,
}
