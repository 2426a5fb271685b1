using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// What formulas can ask of the game and do to it. A family of functions is a part of this class.
/// The parser takes the first name that fits, so a name that begins another one stands after it.
/// </summary>
internal static partial class GameFunctions
{
    /// <summary>The expression being evaluated: its object and items are what the functions work on.</summary>
    internal static SmartExpression? current;

    private static ExpressionParser? parser;

    /// <summary>One parser with the game's functions serves every expression. The first evaluation makes it, not the first text read.</summary>
    internal static ExpressionParser Parser => parser ??= CreateParser();

    private static WorldGameObject player => SmartExpression.player;

    internal static ExpressionParser CreateParser(bool is_trial = false)
    {
        var parser = new ExpressionParser(CalcwrightOptions.None);
        foreach (var (name, function) in ParameterFunctions.Concat(ProgressFunctions).Concat(ItemFunctions))
            parser.RegisterFunction(name, function);
        foreach (var (name, function) in WorldFunctions) parser.RegisterFunction(name, is_trial ? OnlyRead : function);
        return parser;
    }

    /// <summary>Evaluates the arguments and nothing more.</summary>
    private static Value OnlyRead(IExpression[] a, IDictionary<string, Value>? v)
    {
        foreach (var argument in a) argument.Evaluate(v);
        return 1;
    }

    private static WorldGameObject? FindObject()
    {
        if (current!._wgo == null) Log.Error($"WGO is null while evaluating expression: {current}");
        return current._wgo;
    }
}
