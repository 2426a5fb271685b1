/*
 * Compiles by precedence climbing. The public CompileExpression splits the text with Tokenise,
 * compares the bracket counts and hands a queue to the private overload, which consumes tokens and
 * calls itself for right-hand operands and groups. Functions go through CompileFunction, which
 * compiles each parameter with the same overload; other operands go to CompileLiteral.
 * Registrations must come before compiling, because tokens are cut and functions bound by what is
 * registered then.
 */
namespace Hollowmere;

/// <summary>
/// Turns expression texts into trees. Holds the operators and functions that a text may use;
/// otherwise it has no state, so many expressions can share one parser.
/// </summary>
public sealed partial class ExpressionParser
{
    /// <summary>What the operator after a finished operation sees in front of it: the end of an operand.</summary>
    private static readonly Token endOfOperation = new(")", -1);

    /// <summary>
    /// Order matters: the tokeniser takes the first name that fits, so with Max registered before
    /// MaxOf the text MaxOf(1) is cut after Max.
    /// </summary>
    private readonly OrderedDictionary<string, ExpressionFunction> _registeredFunctions;
    private readonly OrderedDictionary<string, IOperator> _registeredOperators;
    private readonly StringComparer _stringComparer;
    private readonly StringComparison _comparison;

    public ExpressionParser(CalcwrightOptions options)
    {
        Options = options;
        var ignoreCase = options.HasFlag(CalcwrightOptions.IgnoreCase);
        _stringComparer = ignoreCase ? StringComparer.OrdinalIgnoreCase : StringComparer.Ordinal;
        _comparison = ignoreCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;
        _registeredFunctions = new(_stringComparer);
        _registeredOperators = new(_stringComparer);
        foreach (var op in BuiltInOperators.All)
            RegisterOperator(op);
        foreach (var function in BuiltInFunctions.All)
            RegisterFunction(function);
    }

    public CalcwrightOptions Options { get; }

    public void RegisterOperator(IOperator op)
    {
        // Add throws on a tag already taken, so two operators can't share one.
        foreach (var tag in op.Tags)
            _registeredOperators.Add(tag, op);
    }

    public void RegisterFunction(IFunction function) => RegisterFunction(function.Name, function.Evaluate);

    public void RegisterFunction(string functionName, ExpressionFunction function)
    {
        // A taken name isn't replaced. To swap a function, call UnregisterFunction first; the new
        // one then goes to the end of the search order.
        if (!_registeredFunctions.TryAdd(functionName, function))
            throw new FunctionNameAlreadyRegisteredException(functionName);
    }

    /// <summary>
    /// Trees compiled earlier keep the function they were bound to.
    /// </summary>
    public void UnregisterFunction(string name) => _registeredFunctions.Remove(name);

    /// <param name="variables">Receives the names of the variables that the text refers to.</param>
    public IExpression CompileExpression(string expression, List<string> variables)
    {
        var tokens = Tokenise(expression) ?? throw new CalcwrightException("An Expression cannot be empty.");
        // Compares totals, not positions. A bracket inside quotes belongs to its text token and
        // isn't counted.
        var open = tokens.Count(token => token.CurrentToken == "(");
        var close = tokens.Count(token => token.CurrentToken == ")");
        if (open > close)
            throw new ArgumentException($"There aren't enough ')' symbols. Expected {open} but there is only {close}");
        if (open < close)
            throw new ArgumentException($"There are too many ')' symbols. Expected {open} but there is {close}");
        return CompileExpression(new Queue<Token>(tokens), (int)OperatorPrecedence.Minimum, variables, false)!;
    }

    /// <summary>Compiles up to the first operator that binds no tighter than the given level.</summary>
    private IExpression? CompileExpression(
        Queue<Token> tokens, int minimumPrecedence, List<string> variables, bool isWithinFunction)
    {
        IExpression? leftHandSide = null;
        Token? previousToken = null;
        // Only peeks, because an operator that binds too loosely must stay in the queue for the
        // caller.
        while (tokens.TryPeek(out var token))
        {
            if (_registeredOperators.TryGetValue(token.CurrentToken, out var op))
            {
                var precedence = op.GetPrecedence(previousToken);
                // Equal precedence also stops, which makes operators group to the left: in 10 - 4
                // - 3 the call for the first right-hand side returns 4 at the second minus, giving
                // (10 - 4) - 3.
                if (precedence <= minimumPrecedence && !IsRepeatedSign(leftHandSide, precedence, minimumPrecedence))
                    return leftHandSide;
                tokens.Dequeue();
                var captives = op.GetCaptiveTokens(previousToken, token, tokens);
                var isGroup = captives.Length > 1;
                // A group is compiled from a queue of its own at level 0; otherwise the right-hand
                // side is read from the shared queue.
                var rightHandSide = isGroup
                    ? CompileExpression(new Queue<Token>(op.GetInnerCaptiveTokens(captives)), 0, variables, isWithinFunction)
                    : CompileExpression(tokens, precedence, variables, isWithinFunction);
                // The left side is null when the operator comes first, as in -5.
                leftHandSide = op.BuildExpression(previousToken, [leftHandSide, rightHandSide]);
                previousToken = isGroup ? captives[^1] : endOfOperation;
                continue;
            }

            var shape = ShapeOf(token.CurrentToken);
            if (shape == TokenShape.Separator && !isWithinFunction)
                throw new CalcwrightException($"Unexpected token '{token.CurrentToken}'");
            if (shape < TokenShape.Separator && leftHandSide != null)
                throw SecondOperand(token, isWithinFunction);
            tokens.Dequeue();
            if (shape == TokenShape.Function)
                leftHandSide = CompileFunction(token.CurrentToken, tokens, variables);
            else if (shape != TokenShape.Separator)
                leftHandSide = CompileLiteral(token.CurrentToken, shape, variables);
            previousToken = token;
        }
        return leftHandSide;
    }

    // «- -2»: the second sign binds no tighter than the first, yet belongs to its operand.
    private static bool IsRepeatedSign(IExpression? leftHandSide, int precedence, int minimumPrecedence) =>
        leftHandSide == null && precedence == (int)OperatorPrecedence.Sign && precedence == minimumPrecedence;

    /// <summary>
    /// For 1 2 the message names token 2 at index 2; in Max(1 2) the same gap is taken for a
    /// forgotten comma.
    /// </summary>
    private static Exception SecondOperand(Token token, bool isWithinFunction) => isWithinFunction
        ? new MissingTokenException("Missing token, expecting ','.", ',')
        : new CalcwrightException($"Unexpected token '{token.CurrentToken}' at index {token.StartIndex}");

    /// <summary>Reads the bracketed parameters of a function; without a bracket the next token is the only one.</summary>
    private FunctionExpression CompileFunction(string name, Queue<Token> tokens, List<string> variables)
    {
        // For Max(1, 2) the outer brackets are dropped; the comma at depth 1 compiles the queue
        // holding 1 and that comma, and the closing bracket, back at depth 0, compiles 2. Commas
        // of nested calls lie deeper and stay in their parameter.
        var parameters = new List<IExpression>();
        var captives = new Queue<Token>();
        var depth = 0;
        while (tokens.TryDequeue(out var token))
        {
            depth += DepthChange(token);
            var isOuterBracket = (depth == 1 && token.CurrentToken == "(") || (depth == 0 && token.CurrentToken == ")");
            if (!isOuterBracket)
                captives.Enqueue(token);

            // Empty brackets leave nothing queued, so they add no parameter.
            var isLast = depth == 0 && captives.Count > 0;
            if (isLast || (depth == 1 && token.CurrentToken == ParameterSeparator))
            {
                parameters.Add(CompileExpression(captives, 0, variables, true)!);
                captives.Clear();
            }
            if (depth <= 0)
                break;
        }
        return new FunctionExpression(name, _registeredFunctions[name], [.. parameters]);
    }

    internal static int DepthChange(Token token) => token.CurrentToken switch
    {
        "(" => 1,
        ")" => -1,
        _ => 0,
    };
}
