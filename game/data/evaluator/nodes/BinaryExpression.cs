/*
 * Evaluates an operation with two operands inside an expression tree. Evaluate runs the left
 * operand before the right, then picks a route: comparisons go to Compare, an addition that starts
 * with text joins strings, and the rest goes to Combine. When either side is a sequence,
 * CombineElements stands in between and calls Combine once per pair of elements. The node keeps no
 * state between evaluations, so its result depends only on its operands and the variables passed
 * in.
 */
using System.Runtime.CompilerServices;

namespace Hollowmere;

public enum BinaryExpressionType
{
    Unknown,
    And,
    Or,
    NotEqual,
    /// <summary>
    /// IsOrdering tests a range, so the four ordering members must stay adjacent, with
    /// LessThanOrEqual first and GreaterThan last. A member put between them would be treated as a
    /// comparison.
    /// </summary>
    LessThanOrEqual,
    GreaterThanOrEqual,
    LessThan,
    GreaterThan,
    Equal,
    Subtract,
    Add,
    Modulus,
    Divide,
    Multiply,
    BitwiseOr,
    BitwiseAnd,
    BitwiseXOr,
    LeftShift,
    RightShift,
    NullCoalescing,
}

/// <summary>
/// Either operand may be null at construction. The gap is reported only by Evaluate.
/// </summary>
public sealed class BinaryExpression(
    BinaryExpressionType expressionType, IExpression? leftHandSide, IExpression? rightHandSide) : IExpression
{
    public Value Evaluate(IDictionary<string, Value>? variables)
    {
        if (leftHandSide == null)
            throw new MissingParticipantException("The left hand side of the operation is missing.");
        if (rightHandSide == null)
            throw new MissingParticipantException("The right hand side of the operation is missing.");

        // Operands can nest deeply. This throws an exception that can be caught, where a real
        // stack overflow would end the process.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        var left = leftHandSide.Evaluate(variables);
        // An ordering with a null on the left is already decided, so the right operand is not
        // evaluated at all.
        if (left.IsNull && IsOrdering)
            return default;
        // For the other operators both sides are evaluated, even for And, Or and NullCoalescing,
        // so a right-hand side with effects runs whatever the left one gives.
        var right = rightHandSide.Evaluate(variables);

        if (IsOrdering || expressionType is BinaryExpressionType.Equal or BinaryExpressionType.NotEqual)
            return Compare(left, right);
        // Only the left operand decides on joining: text plus a number is text, while a number
        // plus text goes on to Numbers.Add. The test comes before the one for sequences, so text
        // plus a sequence is joined too.
        if (expressionType == BinaryExpressionType.Add && left.Kind == ValueKind.Text)
            return left.ToString() + right.ToString();
        return left.IsSequence || right.IsSequence ? CombineElements(left, right) : Combine(left, right);
    }

    private bool IsOrdering =>
        expressionType is >= BinaryExpressionType.LessThanOrEqual and <= BinaryExpressionType.GreaterThan;

    private Value Compare(Value left, Value right)
    {
        // Null equals only null. An ordering against null is neither true nor false but the
        // default value.
        if (left.IsNull || right.IsNull)
        {
            return expressionType switch
            {
                BinaryExpressionType.Equal => left.IsNull && right.IsNull,
                BinaryExpressionType.NotEqual => !(left.IsNull && right.IsNull),
                _ => default(Value),
            };
        }
        // The sign of order carries the result: negative puts left before right, zero makes them
        // equal.
        var order = Comparison.CompareUsingMostPreciseType(left, right);
        return expressionType switch
        {
            BinaryExpressionType.Equal => order == 0,
            BinaryExpressionType.NotEqual => order != 0,
            BinaryExpressionType.LessThan => order < 0,
            BinaryExpressionType.GreaterThan => order > 0,
            BinaryExpressionType.LessThanOrEqual => order <= 0,
            _ => order >= 0,
        };
    }

    /// <summary>Applies the operator element by element; a single value meets every element of the other side.</summary>
    private Value CombineElements(Value left, Value right)
    {
        // Equal lengths pair up, so [1, 2] + [10, 20] gives [11, 22]. A side without elements is
        // used whole against each element of the other, in its own position: 10 - [1, 2] gives [9,
        // 8]. Lengths such as 2 and 3 give the default value.
        var lefts = left.Elements();
        var rights = right.Elements();
        if (lefts.Length == rights.Length)
            return lefts.Zip(rights, Combine).ToArray();
        if (lefts.Length == 0)
            return rights.Select(element => Combine(left, element)).ToArray();
        return rights.Length == 0 ? lefts.Select(element => Combine(element, right)).ToArray() : default(Value);
    }

    /// <summary>
    /// Comparisons have been answered before this point; they and Unknown would fall through to the
    /// default value.
    /// </summary>
    private Value Combine(Value left, Value right) => expressionType switch
    {
        BinaryExpressionType.Add => Numbers.Add(left, right),
        BinaryExpressionType.Subtract => Numbers.Subtract(left, right),
        BinaryExpressionType.Multiply => Numbers.Multiply(left, right),
        BinaryExpressionType.Divide => Divide(left, right),
        BinaryExpressionType.Modulus => Numbers.Modulus(left, right),
        BinaryExpressionType.And => left.ToBoolean() && right.ToBoolean(),
        BinaryExpressionType.Or => left.ToBoolean() || right.ToBoolean(),
        BinaryExpressionType.BitwiseOr => Bits(left) | Bits(right),
        BinaryExpressionType.BitwiseAnd => Bits(left) & Bits(right),
        BinaryExpressionType.BitwiseXOr => Bits(left) ^ Bits(right),
        BinaryExpressionType.LeftShift => Bits(left) << Bits(right),
        BinaryExpressionType.RightShift => Bits(left) >> Bits(right),
        BinaryExpressionType.NullCoalescing => left.IsNull ? right : left,
        _ => default,
    };

    // Whole numbers divide as real ones, so 7 / 2 is 3.5.
    private static Value Divide(Value left, Value right) =>
        left.IsNull || right.IsNull || left.Kind.IsReal() || right.Kind.IsReal()
            ? Numbers.Divide(left, right)
            : Numbers.Divide(left.ToDouble(), right);

    /// <summary>
    /// Bit operands must lie within 0 to 65535; -1 or 65536 throws an OverflowException. The result
    /// is a full int and is not cut back, so 65535 &lt;&lt; 1 gives 131070.
    /// </summary>
    private static int Bits(Value value) => checked((ushort)value.ToInt());
}
