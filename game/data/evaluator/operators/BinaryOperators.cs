/*
 * Connects the spellings of infix operators with the binary nodes they become. The sealed classes
 * only supply a precedence, a node type and tags; BinaryOperator does the work for them. Both its
 * methods ignore the previous token, since these operators have no second meaning as a sign. The
 * inherited capture methods claim just the operator's own token.
 */
namespace Hollowmere;

/// <summary>An operator that always stands between two operands.</summary>
public abstract class BinaryOperator(OperatorPrecedence precedence, BinaryExpressionType type, params string[] tags)
    : OperatorBase(tags)
{
    /// <summary>
    /// Expects two entries, left then right. A null among them goes into the node unchecked and
    /// throws only when that node is evaluated.
    /// </summary>
    public override IExpression BuildExpression(Token? previousToken, IExpression?[] expressions) =>
        new BinaryExpression(type, expressions[0], expressions[1]);

    public override int GetPrecedence(Token? previousToken) => (int)precedence;
}

public sealed class OrOperator() : BinaryOperator(OperatorPrecedence.Or, BinaryExpressionType.Or, "||", "or");

public sealed class AndOperator() : BinaryOperator(OperatorPrecedence.And, BinaryExpressionType.And, "&&", "and");

/// <summary>
/// Both spellings compare; a single = does not assign.
/// </summary>
public sealed class EqualOperator() : BinaryOperator(OperatorPrecedence.Equal, BinaryExpressionType.Equal, "=", "==");

public sealed class NotEqualOperator()
    : BinaryOperator(OperatorPrecedence.NotEqual, BinaryExpressionType.NotEqual, "!=", "<>");

public sealed class LessThanOperator()
    : BinaryOperator(OperatorPrecedence.LessThan, BinaryExpressionType.LessThan, "<");

public sealed class GreaterThanOperator()
    : BinaryOperator(OperatorPrecedence.GreaterThan, BinaryExpressionType.GreaterThan, ">");

public sealed class LessThanOrEqualOperator()
    : BinaryOperator(OperatorPrecedence.LessThanOrEqual, BinaryExpressionType.LessThanOrEqual, "<=");

public sealed class GreaterThanOrEqualOperator()
    : BinaryOperator(OperatorPrecedence.GreaterThanOrEqual, BinaryExpressionType.GreaterThanOrEqual, ">=");

public sealed class BitwiseOrOperator()
    : BinaryOperator(OperatorPrecedence.BitwiseOr, BinaryExpressionType.BitwiseOr, "|");

public sealed class BitwiseXOrOperator()
    : BinaryOperator(OperatorPrecedence.BitwiseXOr, BinaryExpressionType.BitwiseXOr, "^");

public sealed class BitwiseAndOperator()
    : BinaryOperator(OperatorPrecedence.BitwiseAnd, BinaryExpressionType.BitwiseAnd, "&");

/// <summary>
/// Both shifts share one level, so neither binds tighter than the other.
/// </summary>
public sealed class LeftShiftOperator() : BinaryOperator(OperatorPrecedence.Shift, BinaryExpressionType.LeftShift, "<<");

public sealed class RightShiftOperator()
    : BinaryOperator(OperatorPrecedence.Shift, BinaryExpressionType.RightShift, ">>");

public sealed class MultiplyOperator()
    : BinaryOperator(OperatorPrecedence.Multiply, BinaryExpressionType.Multiply, "*", "\u00d7");

/// <summary>
/// Modulus binds tighter than Multiply and looser than Divide, so 2 * 7 % 4 is 2 * 3 = 6, not 14 %
/// 4 = 2.
/// </summary>
public sealed class ModulusOperator()
    : BinaryOperator(OperatorPrecedence.Modulus, BinaryExpressionType.Modulus, "%", "mod");

public sealed class DivideOperator()
    : BinaryOperator(OperatorPrecedence.Divide, BinaryExpressionType.Divide, "/", "\u00f7");

/// <summary>
/// Binds tighter than the arithmetic operators: a ?? 1 + 2 means (a ?? 1) + 2.
/// </summary>
public sealed class NullCoalescingOperator()
    : BinaryOperator(OperatorPrecedence.NullCoalescing, BinaryExpressionType.NullCoalescing, "??");
