/*
 * Feeds expression texts to the evaluator and pins down values, result types and errors. Tables of
 * cases drive most of it: Results goes through Yields, which compares unwrapped values, while
 * Fails and Hostile_texts_end_in_an_error expect a CalcwrightException. The remaining tests cover
 * what a table of single values can't show, namely decimal scale, arrays and the depth that must
 * still evaluate. A case in these tables is a contract for formulas, so a change in precedence or
 * number type shows up here first.
 */
namespace Hollowmere.Tests;

public class EvaluationTests
{
    /// <summary>
    /// Unwrapping to a plain object keeps the type in the comparison: 8 / 2 * 2 has to be the
    /// double 8.0, and the int 8 would not pass.
    /// </summary>
    private static object? Evaluate(string expression) => new Expression(expression).Evaluate().ToObject();

    /// <summary>
    /// Precedence differs from C# in places. % binds tighter than *, so 2 * 8 % 3 is 2 * 2 = 4. ??
    /// binds tighter than +, so 1 + null ?? 2 is 1 + 2 = 3. ! binds looser than +, so !1 + 1
    /// negates 2 and gives false. Max answers in the type of its first argument: Max(1, 2.5) turns
    /// 2.5 into the int 2, halves going to even, while Max(2.5, 1) stays 2.5. A shift of an int
    /// uses the count modulo 32, so 1 &lt;&lt; 33 shifts by one. Count adds the characters of a
    /// text, 3 + 1 = 4 for 'abc' and 5.
    /// </summary>
    public static TheoryData<string, object?> Results => new()
    {
        // Precedence and grouping
        { "1 + 2 * 3", 7 },
        { "(1 + 2) * 3", 9 },
        { "10 - 2 - 3", 5 },
        { "2 * 8 % 3", 4 },
        { "8 % 3 * 2", 4 },
        { "8 / 2 * 2", 8.0 },
        { "1 == 2 < 3", true },
        { "true || false && false", true },
        { "!1 + 1", false },
        { "1 + null ?? 2", 3 },
        { "null ?? 2 + 1", 3 },
        { "3 ?? 5", 3 },
        { "2 (3)", 2 },
        // Signs
        { "-(3)", -3 },
        { "+5", 5 },
        { "- -2", 2 },
        { "2 - -2", 4 },
        { "2 * - - 3", 6 },
        { "2 \u2212 1", 1 },
        { "-2.5", -2.5m },
        // Literals
        { "3.0", 3 },
        { "3.50", 3.50m },
        { "5.", 5 },
        { "2147483648", 2147483648m },
        { "NaN", double.NaN },
        { "'it\\'s'", "it's" },
        { "'a\\nb\\d'", "a\nb\\d" },
        { "\"say \\\"aye\\\"\"", "say \\\"aye\\\"" },
        { "'(, [#'", "(, [#" },
        { "TRUE and False", false },
        { "Null", null },
        { "#2020-01-02#", new DateTime(2020, 1, 2) },
        // Whole numbers wrap, divide as real ones and survive a zero
        { "2147483647 + 1", int.MinValue },
        { "7 / 2", 3.5 },
        { "7.5 / 2", 3.75m },
        { "1 / 0", double.PositiveInfinity },
        { "-7 % 3", -1 },
        { "5 mod 0", 5 },
        { "2 \u00d7 3", 6 },
        { "6 \u00f7 3", 2.0 },
        // Comparisons
        { "1 == 1.0", true },
        { "'a' <> 'b'", true },
        { "null == null", true },
        { "null != 0", true },
        { "null < 1", null },
        { "1 > null", null },
        { "2 == true", true },
        { "10 < '9'", true },
        { "5.50 == '5.5'", false },
        // Logic and bits
        { "0 || 1", true },
        { "!null", null },
        { "not true", false },
        { "5 | 2", 7 },
        { "6 & 3", 2 },
        { "6 ^ 3", 5 },
        { "1 << 33", 2 },
        { "256 >> 4", 16 },
        // Texts
        { "'abc' + 1", "abc1" },
        { "'abc' + null", "abc" },
        { "'2' + 1", "21" },
        // Functions
        { "Max(Min(1, 2), 3)", 3 },
        { "Max(1, 2.5)", 2 },
        { "Max(2.5, 1)", 2.5m },
        { "Min(null, 1)", null },
        { "Abs 5", 5 },
        { "Abs(-2.5)", 2.5m },
        { "Abs('x')", null },
        { "Abs(-2147483647 - 1)", int.MinValue },
        { "Sign(-0.0)", 0 },
        { "Ceiling(2.1)", 3m },
        { "Floor(2.9)", 2.0 },
        { "Round(2.5, 0)", 2.0 },
        { "Round(0.125, 2)", 0.12 },
        { "Log10(1000)", 3.0 },
        { "Log(8, 2)", 3.0 },
        { "If3(1 > 0, 'yes', [missing])", "yes" },
        { "If3(null, 1, 2)", 2 },
        { "In(3, 1, 2, 3)", true },
        { "In(3, 1, 2)", false },
        { "In(2, 2, null)", true },
        { "Count('abc', 5)", 4 },
        { "Sum(1, 2.5)", 3.5m },
        { "Sum(null)", 0 },
        { "Average(1, 2)", 1.5 },
        { "Mean(1, null)", 0.0 },
        { "Median(3, 1, 2)", 2m },
        { "Median(4, 1, 2, 3)", 2.5m },
        { "Mode(1, 2, 2, 3)", 2 },
        { "Mode(1, 2)", 1 },
        { "Length(1.50)", 4 },
        { "PadLeft(7, 3, '0')", "007" },
        { "PadRight('a', 3, null)", "a  " },
        { "Substring('hello', 1.0, 3)", "ell" },
        { "Regex('abc', '^a.c$')", true },
        { "DaysBetween(#2020-01-01#, #2020-01-03#)", 2.0 },
        { "AddDays(#2020-01-01#, 1.5)", new DateTime(2020, 1, 2, 12, 0, 0) },
        { "AddMonths(#2020-01-31#, 1)", new DateTime(2020, 2, 29) },
        { "YearOf(null)", null },
        { "HourOf(#2020-01-01 13:30#)", 13 },
    };

    /// <summary>
    /// The expected object's type matters as well as its value, so write 3.5m for a decimal result
    /// and 3.5 for a double one.
    /// </summary>
    [Theory]
    [MemberData(nameof(Results))]
    public void Yields(string expression, object? expected) => Assert.Equal(expected, Evaluate(expression));

    /// <summary>
    /// Decimal equality ignores trailing zeros, 2.50m being equal to 2.5m, so a table entry could
    /// not catch a lost scale. The text form can.
    /// </summary>
    [Fact]
    public void Decimals_keep_their_scale() => Assert.Equal("2.50", new Expression("1.50 + 1").Evaluate().ToString());

    [Fact]
    public void Operators_work_element_by_element()
    {
        // A single value also counts as a sequence of one element. The text '2' is read as a
        // number here because it stands on the right; '2' + 1 in the table above joins to "21"
        // instead.
        Assert.Equal([3m], new Expression("1 + '2'").Evaluate().Elements().Select(element => element.ToDecimal()));

        // Arrays of two and three elements, so that both equal and unequal lengths can be paired.
        var numbers = new Dictionary<string, Value> { ["few"] = new Value[] { 1, 2 }, ["many"] = new Value[] { 1, 2, 3 } };
        // The single 2 is applied to each element: 1 * 2 and 2 * 2.
        Assert.Equal([2, 4], new Expression("[few] * 2").Evaluate(numbers).Elements().Select(element => element.ToInt()));
        Assert.Equal([2, 4], new Expression("[few] + [few]").Evaluate(numbers).Elements().Select(element => element.ToInt()));
        // Unequal lengths give null as a whole. Nothing is cut to the shorter array or padded to
        // the longer one.
        Assert.True(new Expression("[few] + [many]").Evaluate(numbers).IsNull);
        // Functions flatten their array arguments: (1 + 2) + (1 + 2 + 3) = 9.
        Assert.Equal(9, new Expression("Sum([few], [many])").Evaluate(numbers).ToInt());
        Assert.Equal(3, new Expression("Max([many])").Evaluate(numbers).ToInt());
    }

    /// <summary>
    /// The third value is the type of the inner exception, and a null message leaves the wording
    /// unchecked. In "color" the operator "or" is found inside the word, which leaves 'col' as the
    /// unknown token, while "truely" and "Nulls" are reported whole because a literal has to end
    /// where its word ends. 1 + true is refused although 2 == true may be compared.
    /// </summary>
    [Theory]
    [InlineData("", "An Expression cannot be empty.", typeof(CalcwrightException))]
    [InlineData("  ", "An Expression cannot be empty.", typeof(CalcwrightException))]
    [InlineData("1 2", "Unexpected token '2' at index 2", typeof(CalcwrightException))]
    [InlineData("1, 2", "Unexpected token ','", typeof(CalcwrightException))]
    [InlineData("Max(1 2)", "Missing token, expecting ','.", typeof(MissingTokenException))]
    [InlineData("(1 + 2", "There aren't enough ')' symbols. Expected 1 but there is only 0", typeof(ArgumentException))]
    [InlineData("1 + 2)", "There are too many ')' symbols. Expected 0 but there is 1", typeof(ArgumentException))]
    [InlineData("'abc", "Missing closing token '''", typeof(MissingTokenException))]
    [InlineData("[x", "Missing closing token ']'", typeof(MissingTokenException))]
    [InlineData("#2020-01-01", "Missing closing token '#'", typeof(MissingTokenException))]
    [InlineData("#yesterday#", "Unrecognised token 'yesterday'", typeof(UnrecognisedTokenException))]
    [InlineData("x + 1", "Unrecognised token 'x'", typeof(UnrecognisedTokenException))]
    [InlineData("color", "Unrecognised token 'col'", typeof(UnrecognisedTokenException))]
    [InlineData("truely", "Unrecognised token 'truely'", typeof(UnrecognisedTokenException))]
    [InlineData("Nulls", "Unrecognised token 'Nulls'", typeof(UnrecognisedTokenException))]
    [InlineData("()", "Missing contents inside ().", typeof(MissingParticipantException))]
    [InlineData("* 2", "The left hand side of the operation is missing.", typeof(MissingParticipantException))]
    [InlineData("1 +", "The right hand side of the operation is missing.", typeof(MissingParticipantException))]
    [InlineData("[x] + 1", "The variable 'x' has not been supplied.", typeof(ArgumentException))]
    [InlineData("Sin()", "Sin() takes only 1 argument(s)", typeof(ParameterCountMismatchException))]
    [InlineData("If3(true, 1)", "If3() takes only 3 argument(s)", typeof(ParameterCountMismatchException))]
    [InlineData("Max()", "Max() expects at least 1 argument(s)", typeof(ParameterCountMismatchException))]
    [InlineData("1 + true", "Operator '+' can't be applied to operands of types 'int' and 'bool'", typeof(InvalidOperationException))]
    [InlineData("-", null, typeof(NullReferenceException))]
    [InlineData("In(null, 1)", null, typeof(NullReferenceException))]
    [InlineData("-1 | 0", null, typeof(OverflowException))]
    [InlineData("5.5 % 0", null, typeof(DivideByZeroException))]
    [InlineData("1 + 'abc'", null, typeof(FormatException))]
    [InlineData("If3('x', 1, 2)", null, typeof(FormatException))]
    [InlineData("0 || 'True'", null, typeof(InvalidCastException))]
    [InlineData("Substring('hello', 1.5, 3)", null, typeof(InvalidCastException))]
    public void Fails(string expression, string? message, Type kind)
    {
        // Assert.Throws accepts the exact type only, so each failure has to arrive wrapped in
        // CalcwrightException, whatever was thrown inside.
        var error = Assert.Throws<CalcwrightException>(() => new Expression(expression).Evaluate());
        // Also an exact match: MissingTokenException would not pass for its base type. For an
        // empty expression the inner exception is itself a CalcwrightException.
        Assert.IsType(kind, error.InnerException);
        if (message != null)
            Assert.Equal(message, error.Message);
    }

    /// <summary>
    /// Very deep or very long texts: nested brackets, closed and unclosed, signs, nested calls, a
    /// long sum, one huge word and a row of variables. Recursion without a limit would overflow the
    /// stack on the nested ones, and .NET ends the process then, so no catch block could turn it
    /// into an error.
    /// </summary>
    public static TheoryData<string> HostileTexts => new()
    {
        new string('(', 100_000) + "1" + new string(')', 100_000),
        new string('(', 100_000),
        new string('-', 1_000_000) + "1",
        string.Concat(Enumerable.Repeat("Max(", 100_000)) + "1" + new string(')', 100_000),
        "1" + string.Concat(Enumerable.Repeat(" + 1", 250_000)),
        new string('z', 1_000_000),
        string.Concat(Enumerable.Repeat("[a] ", 250_000)),
    };

    /// <summary>
    /// Only the exception type is checked, because different limits may stop different texts.
    /// </summary>
    [Theory]
    [MemberData(nameof(HostileTexts))]
    public void Hostile_texts_end_in_an_error(string expression) =>
        Assert.Throws<CalcwrightException>(() => new Expression(expression).Evaluate());

    /// <summary>
    /// The lower bound to the test above: whatever limit refuses 100,000 levels has to let these
    /// through. Lowering it below 900 brackets or 900 additions breaks this test.
    /// </summary>
    [Fact]
    public void Deep_but_honest_texts_evaluate()
    {
        Assert.Equal(1, Evaluate(new string('(', 900) + "1" + new string(')', 900)));
        // One plus 900 further ones makes 901.
        Assert.Equal(901, Evaluate("1" + string.Concat(Enumerable.Repeat(" + 1", 900))));
        // 1800 signs are an even number, so they cancel out and leave 1.
        Assert.Equal(1, Evaluate(new string('-', 1800) + "1"));
    }
}
