namespace Hollowmere;

/// <summary>Decides how an operator binds, which tokens it claims and which node it becomes.</summary>
public interface IOperator
{
    string[] Tags { get; }

    /// <param name="expressions">The left-hand side so far and the right-hand side just compiled; either may be null.</param>
    IExpression? BuildExpression(Token? previousToken, IExpression?[] expressions);

    /// <summary>The operator's own token, with all that it takes from the queue.</summary>
    Token[] GetCaptiveTokens(Token? previousToken, Token token, Queue<Token> remainingTokens);

    /// <summary>What of the captive tokens is to be compiled as the right-hand side.</summary>
    Token[] GetInnerCaptiveTokens(Token[] allCaptiveTokens);

    int GetPrecedence(Token? previousToken);
}

public abstract class OperatorBase(params string[] tags) : IOperator
{
    public string[] Tags { get; } = tags;

    public abstract IExpression? BuildExpression(Token? previousToken, IExpression?[] expressions);

    public virtual Token[] GetCaptiveTokens(Token? previousToken, Token token, Queue<Token> remainingTokens) => [token];

    public virtual Token[] GetInnerCaptiveTokens(Token[] allCaptiveTokens) => [];

    public abstract int GetPrecedence(Token? previousToken);
}
