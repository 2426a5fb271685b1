/*
 * Runs small scripts through BromCode and flat conditions through BromLogicExpression, checking
 * the bags, callbacks and logged errors they leave. Each test instance collects error texts from
 * the static Log.Written event, so Dispose must unhook the same handler or later tests would keep
 * feeding this list.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class LineLanguageTests : IDisposable
{
    private readonly List<string> errors = [];

    public LineLanguageTests() => Log.Written += Listen;

    public void Dispose() => Log.Written -= Listen;

    private void Listen(string text, LogLevel level, string? stack)
    {
        if (level == LogLevel.Error) errors.Add(text);
    }

    [Fact]
    public void Statements_change_bags_and_call_functions()
    {
        var digger = new GameRes { hp = 1 };
        var grave = new GameRes { hp = 3 };
        var calls = new List<string>();
        // Tabs, repeated spaces, a blank line and both line endings are mixed in on purpose. "just
        // words" leaves neither a call nor an error.
        var code = new BromCode("\thp  +=   5\r\n\nx=3\nx *= 2\ngrave.hp -= 2\nnpc.talk(a, b)\nwait()\njust words\nx = y\ntomb.hp = 1");
        code.Run(digger, (obj, name, pars) => calls.Add($"{obj}|{name}|{string.Join("|", pars)}"), new() { ["grave"] = grave });

        // The digger's hp goes 1 + 5 = 6, x goes 3 * 2 = 6 and the grave's hp 3 - 2 = 1.
        Assert.Equal((6f, 6f, 1f), (digger.hp, digger.Get("x"), grave.hp));
        Assert.Equal(["npc|talk|a|b", "|wait|"], calls);
        Assert.Equal(["Syntax error in: x Equal y", "Object \"tomb\" not found!"], errors);
    }

    [Theory]
    [InlineData("a && b", false)]
    [InlineData("a || b", true)]
    [InlineData("b && b || a", true)]
    [InlineData("b a", true)]
    [InlineData("a & | b", false)]
    [InlineData("a &", true)]
    [InlineData("", true)]
    public void Conditions_read_from_left_to_right(string parts, bool expected)
    {
        // Each word becomes one part, operators included.
        var expression = new BromLogicExpression(parts.Split(' ').Select(part => new BromLogicExpressionPart { expr = part }));
        Assert.Equal(expected, expression.Evaluate(new GameRes("a", 1), new GameRes(), new GameRes()));
    }
}
