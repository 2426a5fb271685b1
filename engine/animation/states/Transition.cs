using System.Globalization;

namespace Hollowmere.Engine;

/// <summary>
/// The way to another state. "when" lists what must be true, separated by commas: "busy, not tired, speed > 2, kind = 3".
/// A trigger counts once. Without "when" it is taken when the state has played through.
/// </summary>
public sealed class Transition
{
    public string To = "";
    public string When = "";

    /// <summary>How much of the state must have played: 1 is once through, 0.5 half of it.</summary>
    public float? After;

    /// <summary>From any state: may also start the same state anew.</summary>
    public bool Again;

    internal AnimationState Target { get; private set; } = null!;

    private readonly record struct Condition(int Parameter, bool Trigger, string Sign, float Value);

    private Condition[] conditions = [];

    internal void Link(StateMachine machine, string from)
    {
        Target = machine.GetState(To, from);
        conditions = [.. When.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(text => Parse(text, machine, from))];
    }

    /// <summary>Whether it is open now. If so, the triggers that opened it are used up.</summary>
    internal bool Take(float[] values, double progress)
    {
        if (progress < (After ?? (conditions.Length == 0 ? 1 : 0))) return false;
        foreach (var condition in conditions) if (!Holds(condition, values[condition.Parameter])) return false;
        foreach (var condition in conditions) if (condition.Trigger) values[condition.Parameter] = 0;
        return true;
    }

    private static bool Holds(in Condition condition, float value) => condition.Sign switch
    {
        "=" => value == condition.Value,
        "!=" => value != condition.Value,
        ">" => value > condition.Value,
        "<" => value < condition.Value,
        ">=" => value >= condition.Value,
        _ => value <= condition.Value,
    };

    private static Condition Parse(string text, StateMachine machine, string from)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var (name, sign, value) = words switch
        {
            [var single] => (single, "!=", "0"),
            ["not", var single] => (single, "=", "0"),
            [var left, "=" or "!=" or ">" or "<" or ">=" or "<=", var right] => (left, words[1], right),
            _ => throw Wrong(),
        };
        int parameter = machine.Find(name);
        if (parameter < 0 || !float.TryParse(value, CultureInfo.InvariantCulture, out float number)) throw Wrong();
        return new(parameter, machine.Parameters[parameter].Type == ParameterType.Trigger, sign, number);

        InvalidDataException Wrong() => new($"the way from \"{from}\" has a condition \"{text}\" that makes no sense");
    }
}
