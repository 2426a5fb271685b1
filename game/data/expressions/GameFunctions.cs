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

    private static WorldGameObject player => SmartExpression.player;

    internal static ExpressionParser CreateParser()
    {
        var parser = new ExpressionParser(CalcwrightOptions.None);
        foreach (var (name, function) in ParameterFunctions.Concat(ItemFunctions)) parser.RegisterFunction(name, function);
        return parser;
    }

    private static WorldGameObject? FindObject()
    {
        if (current!._wgo == null) Log.Error($"WGO is null while evaluating expression: {current}");
        return current._wgo;
    }
}
