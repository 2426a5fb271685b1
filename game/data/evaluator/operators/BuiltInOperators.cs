/*
 * Gathers one shared instance of each listed operator. They can serve many expressions because
 * whatever varies, such as the previous token, comes in as an argument. Position in the array says
 * nothing about binding, which GetPrecedence decides.
 */
namespace Hollowmere;

internal static class BuiltInOperators
{
    public static readonly IOperator[] All =
    [
        new PlusOperator(),
        new SubtractOperator(),
        new BitwiseAndOperator(),
        new BitwiseOrOperator(),
        new BitwiseXOrOperator(),
        new LeftShiftOperator(),
        new RightShiftOperator(),
        new NullCoalescingOperator(),
        new ParenthesisCloseOperator(),
        new ParenthesisOpenOperator(),
        new AndOperator(),
        new NotOperator(),
        new OrOperator(),
        new DivideOperator(),
        new ModulusOperator(),
        new MultiplyOperator(),
        new EqualOperator(),
        new GreaterThanOperator(),
        new GreaterThanOrEqualOperator(),
        new LessThanOperator(),
        new LessThanOrEqualOperator(),
        new NotEqualOperator(),
    ];
}
