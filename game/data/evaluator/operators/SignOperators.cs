/*
 * Handles operators that can stand before a single operand. For plus and minus, IsUnary judges by
 * the previous token, and both the precedence and the node depend on it, so both methods must be
 * given the same token.
 */
namespace Hollowmere;

/// <summary>Plus and minus: a sign at the start of an operand, else a sum or a difference.</summary>
public abstract class SignOperator(UnaryExpressionType sign, BinaryExpressionType type, params string[] tags)
    : OperatorBase(tags)
{
    public override IExpression BuildExpression(Token? previousToken, IExpression?[] expressions) =>
        IsUnary(previousToken)
            ? new UnaryExpression(sign, expressions[0] ?? expressions[1])
            : new BinaryExpression(type, expressions[0], expressions[1]);

    public override int GetPrecedence(Token? previousToken) =>
        (int)(IsUnary(previousToken) ? OperatorPrecedence.Sign : OperatorPrecedence.Sum);

    /// <summary>
    /// In 3 * -2 the minus follows an operator and is a sign; in 3 - 2 it follows an operand and
    /// subtracts.
    /// </summary>
    private static bool IsUnary(Token? previousToken) =>
        previousToken is null or { CurrentToken: "" or "(" }
        || ExpressionParser.IsArithmeticOperator(previousToken.CurrentToken);
}

public sealed class PlusOperator() : SignOperator(UnaryExpressionType.Plus, BinaryExpressionType.Add, "+");

public sealed class SubtractOperator()
    : SignOperator(UnaryExpressionType.Minus, BinaryExpressionType.Subtract, "-", "\u2212");

public sealed class NotOperator() : OperatorBase("!", "not")
{
    public override IExpression BuildExpression(Token? previousToken, IExpression?[] expressions) =>
        new UnaryExpression(UnaryExpressionType.Not, expressions[0] ?? expressions[1]);

    /// <summary>
    /// Lies above the comparisons and below arithmetic, so !a = b negates only a.
    /// </summary>
    public override int GetPrecedence(Token? previousToken) => (int)OperatorPrecedence.Not;
}
