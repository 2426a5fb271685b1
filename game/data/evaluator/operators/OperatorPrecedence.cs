namespace Hollowmere;

/// <summary>How tightly operators bind. Every level stands alone: «!a + 1» negates the sum.</summary>
public enum OperatorPrecedence
{
    Minimum = 0,
    Or = 1,
    And = 2,
    Equal = 3,
    NotEqual = 4,
    LessThan = 5,
    GreaterThan = 6,
    LessThanOrEqual = 7,
    GreaterThanOrEqual = 8,
    Not = 9,
    BitwiseOr = 10,
    BitwiseXOr = 11,
    BitwiseAnd = 12,
    Shift = 13,
    Sum = 15,
    Multiply = 17,
    Modulus = 18,
    Divide = 19,
    NullCoalescing = 20,
    Sign = 21,
    ParenthesisOpen = 23,
    ParenthesisClose = 24,
}
