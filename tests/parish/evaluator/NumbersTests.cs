/*
 * Checks the arithmetic and comparison beneath the expression language by calling Numbers and
 * Comparison directly. Compute picks the operation for a sign, wraps both operands as Value and
 * unwraps the result, so the tables compare value and type together. Results differ from those of
 * whole expressions in places, such as division of whole numbers.
 */
namespace Hollowmere.Tests;

public class NumbersTests
{
    /// <summary>
    /// Whole numbers divide as whole numbers here, 7 / 2 being 3, and division by zero gives 0.
    /// Sums wrap within their type: 4000000000u twice is 8000000000, less 4294967296 makes
    /// 3705032704u. Two bytes add up as an int, so 200 + 100 is 300. With float and decimal the
    /// sign and the order decide the type: 1f - 0.5m is a double, 1m - 0.5f a decimal. The smallest
    /// int or long divided by -1 wraps to itself and doesn't throw.
    /// </summary>
    public static TheoryData<string, object?, object?, object?> Results => new()
    {
        { "+", 2, 0.5m, 2.5m },
        { "+", 0.1f, 0.2m, 0.3m },
        { "+", 1.5, 1f, 2.5 },
        { "+", 1, 1.5f, 2.5f },
        { "+", 1u, 1, 2L },
        { "+", 1ul, 1ul, 2ul },
        { "+", (byte)200, (byte)100, 300 },
        { "+", 4000000000u, 4000000000u, 3705032704u },
        { "+", double.NaN, true, double.NaN },
        { "+", '5', "1,000.5", 1005.5m },
        { "+", null, 1, null },
        { "+", DateTime.MinValue, 1, null },
        { "-", 1f, 0.5m, 0.5 },
        { "-", 1m, 0.5f, 0.5m },
        { "*", "2", 3, 6m },
        { "*", true, 2, null },
        { "/", 7, 2, 3 },
        { "/", 5, 0, 0 },
        { "/", int.MinValue, -1, int.MinValue },
        { "/", long.MinValue, -1L, long.MinValue },
        { "%", long.MinValue, -1L, 0L },
        { "%", -7.5, 2, -1.5 },
    };

    [Theory]
    [MemberData(nameof(Results))]
    public void Computes(string sign, object? a, object? b, object? expected) => Assert.Equal(expected, Compute(sign, a, b));

    /// <summary>
    /// ulong and int have no common type that holds both ranges, so they are refused, as in C#. A
    /// bool is refused with an int on either side, yet true * 2 in the table above has a result,
    /// null; the order of operands matters for *.
    /// </summary>
    [Theory]
    [InlineData("+", 1ul, 1, "ulong", "int")]
    [InlineData("*", 1, true, "int", "bool")]
    [InlineData("-", true, 1, "bool", "int")]
    public void Refuses_kinds(string sign, object a, object b, string left, string right) =>
        AssertRefused(sign, a, b, left, right);

    [Fact]
    public void Refuses_remainders_of_binary_and_decimal_numbers() => AssertRefused("%", 5.0, 2m, "double", "decimal");

    [Fact]
    public void Compares_in_the_stronger_kind()
    {
        // The double is turned into a long first, so 5.4 becomes 5 and the two are equal. Against
        // another float, 2.4f keeps its fraction.
        Assert.Equal(0, Compare(5L, 5.4));
        Assert.Equal(0, Compare(2, 2.4f));
        Assert.True(Compare(2f, 2.4f) < 0);
        Assert.True(Compare(2.5m, 2) > 0);
        // NaN sorts below numbers, as it does in double.CompareTo.
        Assert.True(Compare(double.NaN, 1.0) < 0);
        // An int beside a text that is no number still gets an order, while the double further
        // down throws for the same text.
        Assert.True(Compare(1, "abc") < 0);
        Assert.Equal(0, Compare(new DateTime(2020, 1, 1), "2020-01-01"));
        Assert.Throws<FormatException>(() => Compare(1.0, "abc"));
        Assert.Throws<ArgumentException>(() => Compare(new object(), new object()));
    }

    [Fact]
    public void Converts_halves_to_even()
    {
        // Halves go to the even neighbour: 2.5 down to 2, 3.5 up to 4.
        Assert.Equal(2, ((Value)2.5).ToInt());
        Assert.Equal(4, ((Value)3.5m).ToInt());
        Assert.Equal(0.1m, ((Value)0.1f).ToDecimal());
        Assert.Throws<OverflowException>(() => ((Value)double.NaN).ToInt());
        // A char is no truth value, though a text with spaces around "true" is accepted.
        Assert.Throws<InvalidCastException>(() => ((Value)'1').ToBoolean());
        Assert.True(((Value)" true ").ToBoolean());
    }

    private static void AssertRefused(string sign, object a, object b, string left, string right)
    {
        // The message names the operands in the order they were written, so swapped operands fail
        // here too.
        var error = Assert.Throws<InvalidOperationException>(() => Compute(sign, a, b));
        Assert.Equal($"Operator '{sign}' can't be applied to operands of types '{left}' and '{right}'", error.Message);
    }

    private static int Compare(object a, object b) =>
        Comparison.CompareUsingMostPreciseType(Value.From(a), Value.From(b));

    private static object? Compute(string sign, object? a, object? b)
    {
        // Any sign not listed falls through to the remainder, so a new operation needs its own
        // arm.
        Func<Value, Value, Value> operation = sign switch
        {
            "+" => Numbers.Add,
            "-" => Numbers.Subtract,
            "*" => Numbers.Multiply,
            "/" => Numbers.Divide,
            _ => Numbers.Modulus,
        };
        return operation(Value.From(a), Value.From(b)).ToObject();
    }
}
