namespace Hollowmere.Engine;

/// <summary>Picks the word whose number is nearest to a parameter: "left" for an angle of 170, "carry_" for a load of 0.1.</summary>
public sealed class Choice
{
    public string By = "";

    /// <summary>The numbers are degrees, so 350 is near to 0.</summary>
    public bool Angle;

    public Dictionary<string, float> Values = [];

    internal string[] Words { get; private set; } = [];

    private float[] numbers = [];
    private int parameter;

    internal void Link(StateMachine machine)
    {
        parameter = machine.Find(By);
        if (parameter < 0) throw new InvalidDataException($"a choice is made by \"{By}\", which is no parameter");
        (Words, numbers) = ([.. Values.Keys], [.. Values.Values]);
    }

    internal int Pick(float[] values)
    {
        int best = 0;
        for (int i = 1; i < numbers.Length; i++) if (Distance(i, values[parameter]) < Distance(best, values[parameter])) best = i;
        return best;
    }

    private float Distance(int i, float value) => MathF.Abs(Angle ? MathF.IEEERemainder(value - numbers[i], 360) : value - numbers[i]);
}
