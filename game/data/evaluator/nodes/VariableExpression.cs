using System.Runtime.CompilerServices;

namespace Hollowmere;

public sealed class VariableExpression(string variableName) : IExpression
{
    public Value Evaluate(IDictionary<string, Value>? variables)
    {
        if (variables == null || !variables.TryGetValue(variableName, out var value))
            throw new ArgumentException($"The variable '{variableName}' has not been supplied.");
        if (value.Kind != ValueKind.Object || value.ToObject() is not Expression formula)
            return value;
        // Formulas that refer to each other end in an error, not in a dead process.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        return formula.EvaluateWithin(variables);
    }
}
