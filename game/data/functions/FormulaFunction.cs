namespace Hollowmere;

/// <summary>Something that formulas can call: its name, what it takes, and what it does.</summary>
public sealed record FormulaFunction(string name, ExpressionFunction call, params Parameter[] parameters)
{
    /// <summary>The last parameter may be repeated.</summary>
    public bool takes_more { get; init; }

    public Parameter? ParameterAt(int index) => index < parameters.Length ? parameters[index] : takes_more ? parameters[^1] : null;

    /// <summary>Reads what it is given and does nothing: the answer is as good as any.</summary>
    internal Value Try(IExpression[] arguments, IDictionary<string, Value>? variables)
    {
        if (arguments.Length != parameters.Length && !(takes_more && arguments.Length > parameters.Length))
            throw new ParameterCountMismatchException($"{name} takes {parameters.Length} argument(s), not {arguments.Length}");
        for (var i = 0; i < arguments.Length; i++) ParameterAt(i)!.Try(arguments[i], variables);
        return 1;
    }
}
