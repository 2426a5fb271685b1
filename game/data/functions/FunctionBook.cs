namespace Hollowmere;

/// <summary>All functions that formulas can call.</summary>
public static class FunctionBook
{
    /// <summary>The formula being evaluated: its object and items are what the functions work on.</summary>
    internal static SmartExpression? current;

    private static readonly Lazy<Dictionary<string, FormulaFunction>> _functions = new(static () => Collect().ToDictionary(static function => function.name));
    private static readonly Lazy<ExpressionParser> _parser = new(static () => CreateParser(static function => function.call));
    private static readonly Lazy<ExpressionParser> _trial_parser = new(static () =>
    {
        var parser = CreateParser(static function => function.Try);
        parser.UnregisterFunction("If3");
        parser.RegisterFunction("If3", TryBothWays);
        return parser;
    });

    /// <summary>One parser serves every formula. The first evaluation makes it, not the first text read.</summary>
    internal static ExpressionParser parser => _parser.Value;

    /// <summary>Its functions only read what they are given.</summary>
    internal static ExpressionParser trial_parser => _trial_parser.Value;

    public static FormulaFunction? Find(string name) => _functions.Value.GetValueOrDefault(name);

    private static IEnumerable<FormulaFunction> Collect() =>
        typeof(FormulaFunctions).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(FormulaFunctions)) && !type.IsAbstract)
            .SelectMany(static type => ((FormulaFunctions)Activator.CreateInstance(type)!).all);

    /// <summary>The parser takes the first name that fits, so one that begins another stands after it.</summary>
    private static ExpressionParser CreateParser(Func<FormulaFunction, ExpressionFunction> call)
    {
        var parser = new ExpressionParser(CalcwrightOptions.None);
        foreach (var function in _functions.Value.Values.OrderByDescending(static function => function.name.Length)) parser.RegisterFunction(function.name, call(function));
        return parser;
    }

    private static Value TryBothWays(IExpression[] a, IDictionary<string, Value>? v)
    {
        if (a.Length != 3) throw new ParameterCountMismatchException($"If3 takes 3 argument(s), not {a.Length}");
        var (condition, yes, no) = (a[0].EvaluateAsBoolean(v), a[1].Evaluate(v), a[2].Evaluate(v));
        return condition ? yes : no;
    }
}
