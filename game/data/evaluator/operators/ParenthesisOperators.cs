/*
 * Makes a parenthesised stretch of tokens into one operand. The opening operator takes tokens off
 * the queue up to its partner, offers those between for compiling, and wraps the compiled node.
 */
namespace Hollowmere;

/// <summary>Claims everything up to its closing partner and compiles it as one operand.</summary>
public sealed class ParenthesisOpenOperator() : OperatorBase("(")
{
    public override IExpression BuildExpression(Token? previousToken, IExpression?[] expressions) =>
        new ParenthesisedExpression(expressions[0] ?? expressions[1]);

    public override Token[] GetCaptiveTokens(Token? previousToken, Token token, Queue<Token> remainingTokens)
    {
        var captives = new List<Token> { token };
        // Depth starts at 1 for the parenthesis already taken. In ( 1 + ( 2 ) ) it goes to 2, back
        // to 1, and reaches 0 at the last token.
        for (var depth = 1; depth > 0 && remainingTokens.TryDequeue(out var next);)
        {
            depth += ExpressionParser.DepthChange(next);
            captives.Add(next);
        }
        return [.. captives];
    }

    /// <summary>
    /// Cuts off the outer pair; for () nothing remains.
    /// </summary>
    public override Token[] GetInnerCaptiveTokens(Token[] allCaptiveTokens) => allCaptiveTokens[1..^1];

    public override int GetPrecedence(Token? previousToken) => (int)OperatorPrecedence.ParenthesisOpen;
}

public sealed class ParenthesisCloseOperator() : OperatorBase(")")
{
    public override IExpression? BuildExpression(Token? previousToken, IExpression?[] expressions) =>
        expressions[0] ?? expressions[1];

    public override int GetPrecedence(Token? previousToken) => (int)OperatorPrecedence.ParenthesisClose;
}
