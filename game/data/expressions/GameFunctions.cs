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

    private static ExpressionParser CreateParser()
    {
        var parser = new ExpressionParser(CalcwrightOptions.None);
        foreach (var (name, function) in ParameterFunctions.Concat(ProgressFunctions).Concat(ItemFunctions).Concat(WorldFunctions))
            parser.RegisterFunction(name, function);
        return parser;
    }

    /// <summary>What is kept must be a number: one that isn't would spoil all that is ever reckoned with it.</summary>
    private static float Storable(float value) =>
        float.IsFinite(value) ? value : throw new NotFiniteNumberException("The result is no finite number and isn't stored.", value);

    private static WorldGameObject? FindObject()
    {
        if (current!._wgo == null) Log.Error($"WGO is null while evaluating expression: {current}");
        return current._wgo;
    }
}
