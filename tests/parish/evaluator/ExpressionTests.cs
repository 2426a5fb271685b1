/*
 * Covers how an Expression is used from code: variables, registered functions, options, the
 * callback form and the cost of repeated evaluation. Variables are handed over with each Evaluate
 * call, while functions belong to the expression or to a parser it was given. Several tests depend
 * on the order of registering and evaluating, since the text is compiled at its first evaluation
 * unless caching is off.
 */
namespace Hollowmere.Tests;

public class ExpressionTests
{
    [Fact]
    public void Reads_variables()
    {
        // A variable may hold another expression, which is evaluated with the same variables:
        // [formula] is 2 + 1 = 3, and doubled it gives 6.
        var variables = new Dictionary<string, Value> { ["x"] = 2, ["formula"] = Value.From(new Expression("[x] + 1")) };
        Assert.Equal(3, new Expression("[x] + 1").Evaluate(variables).ToInt());
        Assert.Equal(6, new Expression("[formula] * 2").Evaluate(variables).ToInt());
        Assert.Equal(2, new Expression("[X]", CalcwrightOptions.IgnoreCase).Evaluate(variables).ToInt());
        Assert.Throws<CalcwrightException>(() => new Expression("[X]").Evaluate(variables));
        // A name used twice is listed once, in the order of first appearance.
        Assert.Equal(["a", "b"], new Expression("[a] + [b] * [a]").ReferencedVariables);
    }

    [Fact]
    public void Formulas_that_refer_to_each_other_end_in_an_error()
    {
        // Each formula needs the other, so evaluation would never reach a number. It has to stop
        // with an exception that can be caught, before the stack overflows.
        var variables = new Dictionary<string, Value>
        {
            ["hen"] = Value.From(new Expression("[egg] + 1")),
            ["egg"] = Value.From(new Expression("[hen] + 1")),
        };
        Assert.Throws<CalcwrightException>(() => new Expression("[hen]").Evaluate(variables));
    }

    [Fact]
    public void Functions_are_bound_when_the_text_is_compiled()
    {
        var kept = new Expression("Dig(2) + 1");
        // Registering after construction is early enough, because the constructor has not yet
        // looked up Dig. The function evaluates its own parameter: 2 * 10, and 1 is added to make
        // 21.
        kept.RegisterFunction("Dig", (parameters, variables) => parameters[0].EvaluateAsInt(variables) * 10);
        Assert.Equal(21, kept.Evaluate().ToInt());

        // A built-in name can't be replaced by registering it again.
        var error = Assert.Throws<FunctionNameAlreadyRegisteredException>(() => kept.RegisterFunction("Max", (_, _) => 0));
        Assert.Equal("Max", error.Name);
    }

    [Fact]
    public void Without_cache_new_functions_count()
    {
        var parser = new ExpressionParser(CalcwrightOptions.NoCache);
        // The parser is shared with the expression, so functions added to it afterwards are found.
        var expression = new Expression("Graves()", parser);
        parser.RegisterFunction("Graves", (_, _) => 1);
        Assert.Equal(1, expression.Evaluate().ToInt());
        // A taken name has to be unregistered before it can be registered anew. With NoCache the
        // same expression then answers 2, where a kept compilation could go on calling the first
        // function.
        parser.UnregisterFunction("Graves");
        parser.RegisterFunction("Graves", (_, _) => 2);
        Assert.Equal(2, expression.Evaluate().ToInt());
    }

    [Fact]
    public void Names_match_in_any_case_on_request()
    {
        // Both the function name and the word operator are in odd case. Max gives 3 and 1 * 3
        // gives 3, so the condition is true.
        Assert.Equal(3, new Expression("mAX(1, 3) AND 1 * 3", CalcwrightOptions.IgnoreCase).Evaluate().ToBoolean() ? 3 : 0);
        Assert.Throws<CalcwrightException>(() => new Expression("max(1, 3)").Evaluate());
    }

    [Fact]
    public void Asynchronous_evaluation_reports_result_or_message()
    {
        Assert.Equal((null, 3), Await("1 + 2"));
        Assert.Equal(("Unrecognised token 'x'", null), Await("x"));
        // The missing callback is reported to the caller at once, as there would be nobody to tell
        // later.
        Assert.Throws<ArgumentNullException>("callback", () => new Expression("1").EvaluateAsync(null!));
    }

    private static (string? Message, object? Result) Await(string expression)
    {
        // SetResult throws when called a second time, so the callback may come only once.
        var finished = new TaskCompletionSource<(string?, object?)>();
        new Expression(expression).EvaluateAsync((message, result) => finished.SetResult((message, result.ToObject())));
        // The time limit turns a callback that never comes into a failure, not a hanging test run.
        return finished.Task.WaitAsync(TimeSpan.FromMinutes(1)).GetAwaiter().GetResult();
    }

    [Fact]
    public void Evaluating_plain_numbers_allocates_nothing()
    {
        var expression = new Expression("Faith() > 10 and Faith() * 2 + Gold() / 4 - 0.5 >= 3");
        expression.RegisterFunction("Faith", (_, _) => 12.5f);
        expression.RegisterFunction("Gold", (_, _) => 40);
        // 12.5 > 10 holds, and 25 + 10 - 0.5 = 34.5 is at least 3. This first evaluation also has
        // to come before the measurement, because compiling allocates.
        Assert.True(expression.Evaluate().ToBoolean());

        // Counted for this thread alone, so other tests running at the same time don't disturb it.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 1000; i++)
            expression.Evaluate();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
