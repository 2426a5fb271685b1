/*
 * Reads parameters of the player and the object and writes those of the player. The shorthand ends
 * up here: "$energy -= 5" becomes DecPpar("energy", 5), which computes the new value and hands it
 * to StoreLimited.
 */
namespace Hollowmere;

/// <summary>Named values of the player and of the formula's object.</summary>
internal sealed class ParameterFunctions : FormulaFunctions
{
    public override IEnumerable<FormulaFunction> all =>
    [
        Asks("WGOpar", text, static name => FindObject()?.GetParam(name) ?? 0f),
        Asks("Ppar", text, static name => player.GetParam(name)),
        Asks("Ife", number, number, static (a, b) => a.EqualsTo(b, 0.001f) ? 1f : 0f),
        Asks("Ifn", condition, static holds => holds ? 1f : 0f),
        Asks("SetPpar", text, number, SetPlayerParameter),
        Asks("AddPpar", text, number, static (name, amount) => StoreLimited(name, player.GetParam(name) + amount)),
        Asks("DecPpar", text, number, static (name, amount) => StoreLimited(name, player.GetParam(name) - amount)),
        Asks("MultiplyPpar", text, number, static (name, factor) => StoreLimited(name, player.GetParam(name) * factor)),
        Asks("DividePpar", text, number, static (name, divisor) => divisor.EqualsTo(0) ? player.GetParam(name) : StoreLimited(name, player.GetParam(name) / divisor)),
    ];

    /// <summary>
    /// Applies no limit for hp or energy, and answers with what the player reports after the
    /// change.
    /// </summary>
    private static Value SetPlayerParameter(string name, float value)
    {
        player.SetParam(name, Storable(value));
        return player.GetParam(name);
    }

    /// <summary>
    /// With energy at 3, taking 5 gives -2 and stores 0. Health is capped only from above. Storable
    /// comes after the limits, so infinite energy becomes the maximum, while NaN passes through
    /// them and throws before anything is stored.
    /// </summary>
    private static float StoreLimited(string name, float value)
    {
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
