namespace Hollowmere;

/// <summary>
/// One expression text, compiled into a tree on first use and evaluated any number of times.
/// Functions are bound when the text is compiled, so register them before the first evaluation.
/// </summary>
public sealed class Expression
{
    private readonly string _originalExpression;
    private readonly CalcwrightOptions _options;
    private readonly ExpressionParser _parser;
    private IExpression? _compiledExpression;
    private string[] _variables = [];

    public Expression(string expression, CalcwrightOptions options = CalcwrightOptions.None)
        : this(expression, new ExpressionParser(options))
    {
    }

    /// <summary>Shares a parser, and so its functions, with other expressions.</summary>
    public Expression(string expression, ExpressionParser parser)
    {
        _originalExpression = expression;
        _options = parser.Options;
        _parser = parser;
    }

    /// <summary>The names of the variables in the text, in order of first appearance.</summary>
    public string[] ReferencedVariables
    {
        get
        {
            CompileExpression();
            return _variables;
        }
    }

    public void RegisterFunction(string functionName, ExpressionFunction function) =>
        _parser.RegisterFunction(functionName, function);

    public void RegisterFunction(IFunction function) => _parser.RegisterFunction(function);

    /// <summary>Every failure arrives as a <see cref="CalcwrightException"/>.</summary>
    public Value Evaluate(IDictionary<string, Value>? variables = null)
    {
        try
        {
            return EvaluateWithin(variables);
        }
        catch (Exception error)
        {
            throw new CalcwrightException(error.Message, error);
        }
    }

    /// <summary>Evaluates as a part of another expression, which reports the failures.</summary>
    internal Value EvaluateWithin(IDictionary<string, Value>? variables)
    {
        var tree = CompileExpression();
        if (variables != null && (_options & CalcwrightOptions.IgnoreCase) != 0)
            variables = new Dictionary<string, Value>(variables, StringComparer.OrdinalIgnoreCase);
        return tree.Evaluate(variables);
    }

    /// <summary>Evaluates on a worker thread; the callback gets an error message or the result.</summary>
    public void EvaluateAsync(Action<string?, Value> callback, IDictionary<string, Value>? variables = null)
    {
        ArgumentNullException.ThrowIfNull(callback);
        ThreadPool.QueueUserWorkItem(_ =>
        {
            Value result;
            try
            {
                result = Evaluate(variables);
            }
            catch (CalcwrightException error)
            {
                callback(error.Message, default);
                return;
            }
            callback(null, result);
        });
    }

    private IExpression CompileExpression()
    {
        if (_compiledExpression != null && (_options & CalcwrightOptions.NoCache) == 0)
            return _compiledExpression;
        var variables = new List<string>();
        var tree = _parser.CompileExpression(_originalExpression, variables);
        _variables = [.. variables];
        return _compiledExpression = tree;
    }
}
