/*
 * Gives expressions access to named values of the player and to those of their object. The
 * functions that add, subtract, multiply or divide read the old value, compute a new one and pass
 * it to StoreLimited, which returns the value after limiting. SetPlayerParameter goes round those
 * limits and returns what the player then reports.
 */
namespace Hollowmere;

// Named values of the player and of the expression's object.
internal static partial class GameFunctions
{
    private static (string, ExpressionFunction)[] ParameterFunctions =>
    [
        ("WGOpar", (a, v) => FindObject() is { } wgo ? wgo.GetParam(a[0].EvaluateAsString(v)) : 0),
        ("Ppar", (a, v) => player.GetParam(a[0].EvaluateAsString(v))),
        ("Ife", (a, v) => a[0].EvaluateAsFloat(v).EqualsTo(a[1].EvaluateAsFloat(v), 0.001f) ? 1f : 0),
        ("Ifn", (a, v) => a[0].EvaluateAsBoolean(v) ? 1f : 0f),
        ("SetPpar", SetPlayerParameter),
        ("AddPpar", (a, v) => ChangePlayerParameter(a, v, (value, amount) => value + amount)),
        ("DecPpar", (a, v) => ChangePlayerParameter(a, v, (value, amount) => value - amount)),
        ("MultiplyPpar", (a, v) => ChangePlayerParameter(a, v, (value, factor) => value * factor)),
        ("DividePpar", DividePlayerParameter),
    ];

    private static Value SetPlayerParameter(IExpression[] a, IDictionary<string, Value>? v)
    {
        player.SetParam(a[0].EvaluateAsString(v), Storable(a[1].EvaluateAsFloat(v)));
        // The name is evaluated a second time here, so an expression used as a name runs twice.
        return player.GetParam(a[0].EvaluateAsString(v));
    }

    private static Value ChangePlayerParameter(
        IExpression[] a, IDictionary<string, Value>? v, Func<float, float, float> change)
    {
        var name = a[0].EvaluateAsString(v);
        // Read before the amount is evaluated: if that evaluation alters the same parameter, the
        // change still starts from the old value.
        var value = player.GetParam(name);
        return StoreLimited(name, change(value, a[1].EvaluateAsFloat(v)));
    }

    private static Value DividePlayerParameter(IExpression[] a, IDictionary<string, Value>? v)
    {
        var name = a[0].EvaluateAsString(v);
        var divisor = a[1].EvaluateAsFloat(v);
        var value = player.GetParam(name);
        // A divisor of practically zero leaves the parameter unwritten and returns its present
        // value.
        return divisor.EqualsTo(0) ? value : StoreLimited(name, value / divisor);
    }

    private static float StoreLimited(string name, float value)
    {
        // Health has only an upper limit here and may fall below zero. Energy is held at both
        // ends: with a maximum of 100, 120 becomes 100 and -5 becomes 0.
        value = name switch
        {
            "hp" => Math.Min(value, save.max_hp),
            "energy" => Math.Clamp(value, 0, save.max_energy),
            _ => value,
        };
        player.SetParam(name, Storable(value));
        return value;
    }
}
