namespace Hollowmere;

/// <summary>A function of the expression language as an object. It keeps no state, so all expressions share it.</summary>
public interface IFunction
{
    string Name { get; }

    Value Evaluate(IExpression[] parameters, IDictionary<string, Value>? variables);
}

/// <summary>Checks the number of parameters before the function runs.</summary>
/// <param name="expectedCount">The exact number, or -1 when only the minimum counts.</param>
public abstract class FunctionBase(string name, int expectedCount, int minimumCount = 0) : IFunction
{
    protected const int AnyCount = -1;

    public string Name { get; } = name;

    public Value Evaluate(IExpression[] parameters, IDictionary<string, Value>? variables)
    {
        ValidateParameterCount(parameters);
        return Evaluate(new Arguments(parameters, variables));
    }

    protected abstract Value Evaluate(Arguments arguments);

    private void ValidateParameterCount(IExpression[] parameters)
    {
        if (expectedCount != AnyCount && parameters.Length != expectedCount)
            throw new ParameterCountMismatchException($"{Name}() takes only {expectedCount} argument(s)");
        if (parameters.Length < minimumCount)
            throw new ParameterCountMismatchException($"{Name}() expects at least {minimumCount} argument(s)");
    }
}

/// <summary>The parameters of one call; reading one evaluates it.</summary>
public readonly struct Arguments(IExpression[] parameters, IDictionary<string, Value>? variables)
{
    public int Count => parameters.Length;

    public Value this[int index] => parameters[index].Evaluate(variables);
}
