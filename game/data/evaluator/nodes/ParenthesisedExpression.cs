/*
 * Passes evaluation on to the node inside a pair of parentheses; empty ones can be built but throw
 * once evaluated.
 */
using System.Runtime.CompilerServices;

namespace Hollowmere;

public sealed class ParenthesisedExpression(IExpression? innerExpression) : IExpression
{
    public Value Evaluate(IDictionary<string, Value>? variables)
    {
        if (innerExpression == null)
            throw new MissingParticipantException("Missing contents inside ().");
        RuntimeHelpers.EnsureSufficientExecutionStack();
        return innerExpression.Evaluate(variables);
    }
}
