namespace Hollowmere;

/// <summary>What a character is doing, as its animation knows it.</summary>
public enum CharAnimState
{
    Walking = -1,
    Idle = 0,
    Tool = 1,
    Attack = 2,
    Jump = 3,
    Fishing = 4,
    Dying = 5,
    ThrowBody = 6,
    Disabled = 999,
}
