using System.Runtime.CompilerServices;

namespace Hollowmere;

/// <summary>Gets its parameters unevaluated and decides itself which to evaluate, when and how often.</summary>
public delegate Value ExpressionFunction(IExpression[] parameters, IDictionary<string, Value>? variables);

public sealed class FunctionExpression(string name, ExpressionFunction function, IExpression[] parameters) : IExpression
{
    public string Name { get; } = name;

    public Value Evaluate(IDictionary<string, Value>? variables)
    {
        RuntimeHelpers.EnsureSufficientExecutionStack();
        return function(parameters, variables);
    }
}
