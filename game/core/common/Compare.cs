/*
 * Evaluates a comparison that is picked as data: the caller passes a CompareType with two
 * operands, and a switch per operand type maps it to an operator. For floats, 1 against 1.000001
 * is both Equal and Less, yet not MoreEqual, because the orderings ignore the tolerance.
 */
namespace Hollowmere;

/// <summary>A comparison that content chooses.</summary>
public static class Compare
{
    public enum CompareType
    {
        Equal,
        More,
        Less,
        MoreEqual,
        LessEqual,
        NotEqual,
    }

    /// <summary>Only equality is tolerant.</summary>
    public static bool Floats(CompareType comp, float v1, float v2) => comp switch
    {
        CompareType.Equal => v1.EqualsTo(v2),
        CompareType.More => v1 > v2,
        CompareType.Less => v1 < v2,
        CompareType.MoreEqual => v1 >= v2,
        CompareType.LessEqual => v1 <= v2,
        CompareType.NotEqual => !v1.EqualsTo(v2),
        _ => throw Unknown(comp),
    };

    public static bool Integers(CompareType comp, int v1, int v2) => comp switch
    {
        CompareType.Equal => v1 == v2,
        CompareType.More => v1 > v2,
        CompareType.Less => v1 < v2,
        CompareType.MoreEqual => v1 >= v2,
        CompareType.LessEqual => v1 <= v2,
        CompareType.NotEqual => v1 != v2,
        _ => throw Unknown(comp),
    };

    /// <summary>
    /// Returned, not thrown, so that each switch can throw it from its default arm.
    /// </summary>
    private static Exception Unknown(CompareType comp) => new ArgumentOutOfRangeException(null, $"Unknown compare type: {comp}");
}
