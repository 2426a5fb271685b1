/*
 * Computes totals, averages and extremes over the parameters of a call, at least one of which is
 * required. Most of these functions first flatten the parameters with AllValues, while Sum and the
 * extremes reduce each sequence to one value and then combine the results. The arithmetic and the
 * choice between two values come from Numbers, so its rules on kinds and nulls apply here too.
 */
namespace Hollowmere;

/// <summary>Works on any number of values and on the elements of sequences among them.</summary>
public abstract class AggregateFunction(string name) : FunctionBase(name, AnyCount, 1)
{
    protected static Value OrZero(Value value) => value.IsNull ? 0 : value;

    /// <summary>
    /// Flattens one level only: a sequence inside a sequence stays a single value. A text is spread
    /// into its characters, so Count("abc") is 3.
    /// </summary>
    protected static List<Value> AllValues(Arguments arguments)
    {
        var values = new List<Value>();
        for (var i = 0; i < arguments.Count; i++)
        {
            // Kept in a local because each read of the indexer evaluates the parameter again.
            var value = arguments[i];
            if (value.IsSequence)
                values.AddRange(value.Elements());
            else
                values.Add(value);
        }
        return values;
    }
}

public sealed class CountFunction() : AggregateFunction("Count")
{
    protected override Value Evaluate(Arguments arguments) => AllValues(arguments).Count;
}

public sealed class SumFunction() : AggregateFunction("Sum")
{
    /// <summary>
    /// Nulls count as 0, so Sum(1, null, 2) is 3. The total starts as an int and takes a wider kind
    /// once a value needs it: 1 and 2.5 give the double 3.5.
    /// </summary>
    protected override Value Evaluate(Arguments arguments)
    {
        Value total = 0;
        for (var i = 0; i < arguments.Count; i++)
        {
            var value = arguments[i];
            if (value.IsSequence)
                value = value.Elements().Aggregate((Value)0, (sum, element) => Numbers.Add(OrZero(sum), OrZero(element)));
            total = Numbers.Add(OrZero(total), OrZero(value));
        }
        return total;
    }
}

/// <summary>A null among the values makes the whole average 0.</summary>
public abstract class MeanFunctionBase(string name) : AggregateFunction(name)
{
    protected override Value Evaluate(Arguments arguments)
    {
        var values = AllValues(arguments);
        // Converting to double before dividing keeps the fraction: 1 and 2 give 3.0 / 2 = 1.5. An
        // empty sequence gives 0.0 / 0, which is NaN.
        return values.Aggregate((Value)0, Numbers.Add).ToDouble() / values.Count;
    }
}

public sealed class AverageFunction() : MeanFunctionBase("Average");

public sealed class MeanFunction() : MeanFunctionBase("Mean");

public sealed class MedianFunction() : AggregateFunction("Median")
{
    protected override Value Evaluate(Arguments arguments)
    {
        var sorted = AllValues(arguments).Select(value => value.ToDecimal()).Order().ToArray();
        // Reachable although one parameter is required, since that parameter may be an empty
        // sequence.
        if (sorted.Length == 0)
            throw new ArgumentException("Median() needs at least one value.");
        // The two indexes meet for an odd count and enclose the middle for an even one: 1 and 1
        // for three values, 1 and 2 for four.
        return (sorted[(sorted.Length - 1) / 2] + sorted[sorted.Length / 2]) / 2;
    }
}

/// <summary>The value that occurs most often; the first one wins a tie.</summary>
public sealed class ModeFunction() : AggregateFunction("Mode")
{
    /// <summary>
    /// Grouping uses Value.Equals, so the int 1 and the decimal 1 are counted apart. With no values
    /// MaxBy returns null, and the result is null.
    /// </summary>
    protected override Value Evaluate(Arguments arguments) =>
        AllValues(arguments).GroupBy(value => value).MaxBy(group => group.Count())?.Key ?? default;
}

/// <summary>Keeps the kind of the first value; any null makes the result null.</summary>
public abstract class ExtremeFunction(string name, Func<Value, Value, Value> choose) : AggregateFunction(name)
{
    /// <summary>
    /// The running result goes first into choose, which keeps its kind: Max(1, 2.6) is the int 3.
    /// The loop ends at a null, and the parameters after it aren't evaluated.
    /// </summary>
    protected override Value Evaluate(Arguments arguments)
    {
        var result = Reduce(arguments[0]);
        for (var i = 1; i < arguments.Count && !result.IsNull; i++)
            result = choose(result, Reduce(arguments[i]));
        return result;
    }

    private Value Reduce(Value value)
    {
        if (!value.IsSequence)
            return value;
        var elements = value.Elements();
        // Aggregate without a seed throws on an empty sequence, so that case becomes null here.
        return elements.Length == 0 ? default : elements.Aggregate(choose);
    }
}

public sealed class MaxFunction() : ExtremeFunction("Max", Numbers.Max);

public sealed class MinFunction() : ExtremeFunction("Min", Numbers.Min);
