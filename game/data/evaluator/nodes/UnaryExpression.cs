/*
 * Applies a sign or a negation to a single operand, which is evaluated first.
 */
using System.Runtime.CompilerServices;

namespace Hollowmere;

public enum UnaryExpressionType
{
    Minus,
    Not,
    Plus,
}

public sealed class UnaryExpression(UnaryExpressionType expressionType, IExpression? expression) : IExpression
{
    public Value Evaluate(IDictionary<string, Value>? variables)
    {
        if (expression == null)
            throw new NullReferenceException("The operand of the operation is missing.");
        RuntimeHelpers.EnsureSufficientExecutionStack();
        var value = expression.Evaluate(variables);
        // Signs are sums with zero, so minus 5 is computed as 0 - 5. Negation hands null back as
        // it is instead of making it true.
        return expressionType switch
        {
            UnaryExpressionType.Plus => Numbers.Add(0, value),
            UnaryExpressionType.Minus => Numbers.Subtract(0, value),
            _ => value.IsNull ? value : !value.ToBoolean(),
        };
    }
}
