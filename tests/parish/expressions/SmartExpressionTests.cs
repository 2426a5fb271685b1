/*
 * Tests the game's formula texts: their shorthand for player and object parameters, their soft
 * failure and their effects. The constructor places a fresh player in the static MainGame.me and
 * listens to the log, and Dispose undoes both. SmartExpression doesn't throw on a bad text but
 * logs an error and answers with a default, so most tests check the collected errors along with
 * the result. State changes are read back from the player or from the items passed in.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class SmartExpressionTests : IDisposable
{
    private readonly WorldGameObject player = new();
    private readonly List<string> errors = [];

    public SmartExpressionTests()
    {
        // Has to be set before a text with $ is evaluated, since those parameters are read from
        // and written to this player.
        MainGame.me = new MainGame { player = player };
        Log.Written += Listen;
    }

    public void Dispose()
    {
        Log.Written -= Listen;
        // The field is static, so a player left here would leak into whichever test runs next.
        MainGame.me = null!;
    }

    private void Listen(string text, LogLevel level, string? stack)
    {
        if (level == LogLevel.Error) errors.Add(text);
    }

    /// <summary>
    /// ParseExpression returns null for an empty text, so callers of this helper must pass at least
    /// one character.
    /// </summary>
    private static SmartExpression Parse(string text) => SmartExpression.ParseExpression(text)!;

    /// <summary>
    /// $ stands for the player and @ for the object at hand. An assignment turns into a call that
    /// takes the name as text, so that the parameter can be written, while a comparison keeps its
    /// sign and reads the value. $x == 3 must therefore not be taken for $x = 3. Quotes escaped as
    /// XML entities are restored before parsing.
    /// </summary>
    [Theory]
    [InlineData("$hp += 5", "AddPpar(\"hp\", 5)")]
    [InlineData("$energy -= $tired * 2", "DecPpar(\"energy\", Ppar(\"tired\") * 2)")]
    [InlineData("$x *= 2", "MultiplyPpar(\"x\", 2)")]
    [InlineData("$x /= 2", "DividePpar(\"x\", 2)")]
    [InlineData("$x = 3", "SetPpar(\"x\", 3)")]
    [InlineData("$x == 3", "Ppar(\"x\") == 3")]
    [InlineData("$x >= 3", "Ppar(\"x\") >= 3")]
    [InlineData("@quality > 2", "WGOpar(\"quality\") > 2")]
    [InlineData("Max(&quot;b1&quot;)", "Max(\"b1\")")]
    public void Rewrites_the_shorthand(string text, string expected) => Assert.Equal(expected, Parse(text).GetRawExpressionString());

    /// <summary>The first registered name that fits is taken, so a shorter one may not stand before a longer one.</summary>
    [Theory]
    [InlineData("PlayerHasFreeHands()")]
    [InlineData("PlayerHasOverheadItem(\"body\")")]
    [InlineData("Pockets(\"eel\")")]
    [InlineData("AddBuffLen(\"buff\", 2)")]
    public void Functions_are_found_by_their_whole_names(string text) => Assert.Null(Parse(text).FindMistake(player, []));

    /// <summary>
    /// Plain numbers follow .NET number styles: (3) and 3- both mean -3, and 1,000 has a thousands
    /// separator. A negative number or zero is false as a condition, and null counts as 0.
    /// </summary>
    [Theory]
    [InlineData("5", 5, true)]
    [InlineData(" 2.5 ", 2.5, true)]
    [InlineData("1,000", 1000, true)]
    [InlineData("(3)", -3, false)]
    [InlineData("3-", -3, false)]
    [InlineData("1e2", 100, true)]
    [InlineData("0", 0, false)]
    [InlineData("7 / 2", 3.5, true)]
    [InlineData("1 > 2", 0, false)]
    [InlineData("null", 0, false)]
    public void Yields_numbers_and_conditions(string text, float number, bool condition)
    {
        Assert.Equal(number, Parse(text).EvaluateFloat());
        Assert.Equal(condition, Parse(text).EvaluateBoolean());
        Assert.Empty(errors);
    }

    /// <summary>
    /// A text that can't be evaluated yields 1 and true, so a broken condition lets things happen
    /// and does not block them.
    /// </summary>
    [Theory]
    [InlineData("ppar(\"x\")")]
    [InlineData("(1 + 2")]
    [InlineData("  ")]
    [InlineData("Ppar()")]
    public void Failures_are_logged_and_count_softly(string text)
    {
        Assert.Equal(1, Parse(text).EvaluateFloat());
        Assert.True(Parse(text).EvaluateBoolean());
        Parse(text).Evaluate();
        // Each of the three evaluations logs its own error, though every one parses the text
        // afresh.
        Assert.Equal(3, errors.Count);
        // The option (?s) lets the dot match line breaks, as the message may have several lines
        // before the text itself.
        Assert.All(errors, error => Assert.Matches($"(?s)^Error in expression: .*\n{System.Text.RegularExpressions.Regex.Escape(text)}$", error));
    }

    [Fact]
    public void An_empty_text_holds_and_has_a_default()
    {
        var expression = new SmartExpression { default_value = 0.5f };
        // The default applies to the number only. As a condition an empty expression holds, as a
        // chance it fails.
        Assert.Equal(0.5f, expression.EvaluateFloat());
        Assert.True(expression.EvaluateBoolean());
        Assert.Null(SmartExpression.ParseExpression(""));
        Assert.False(new SmartExpression().EvaluateChance());
    }

    [Fact]
    public void Reads_and_changes_the_player()
    {
        player.SetParam("x", 4);
        Parse("$x += 2").Evaluate();
        Parse("$x *= 3").Evaluate();
        // (4 + 2) * 3 = 18.
        Assert.Equal(18, player.GetParam("x"));
        // Dividing by zero leaves the parameter as it was.
        Parse("$x /= 0").Evaluate();
        Assert.Equal(18, player.GetParam("x"));
        // An assignment also yields the value it assigned.
        Assert.Equal(7, Parse("$x = 7").EvaluateFloat());
        // Ife compares with a tolerance: a difference of 0.0009 still counts as equal, 0.001 no
        // longer does.
        Assert.Equal(1, Parse("Ife(1, 1.0009)").EvaluateFloat());
        Assert.Equal(0, Parse("Ife(1, 1.001)").EvaluateFloat());
        // x is 7 by now, so the condition counts as 1, and 1 + 2 = 3.
        Assert.Equal(3, Parse("Ifn($x > 2) + 2").EvaluateFloat());
    }

    [Theory]
    [InlineData("1 / 0")]
    [InlineData("0 / 0")]
    [InlineData("Sqrt(0 - 1)")]
    public void What_is_no_finite_number_is_neither_a_result_nor_stored(string text)
    {
        // Any value but 0 or 1 serves here, so that a store that went through would show.
        player.SetParam("hp", 40);
        Assert.Equal(1, Parse(text).EvaluateFloat());
        Parse($"$hp = {text}").Evaluate();
        Parse($"$hp -= {text}").Evaluate();
        Assert.Equal(40, player.GetParam("hp"));
        // One error from the plain evaluation and one from each of the two refused stores.
        Assert.Equal(3, errors.Count);
    }

    [Fact]
    public void Reads_the_object_of_the_evaluation()
    {
        var grave = new WorldGameObject();
        grave.SetParam("quality", 3);
        var expression = Parse("@quality * 2");
        Assert.Equal(6, expression.EvaluateFloat(grave));
        Assert.Equal(0, expression.EvaluateFloat());
        Assert.Equal("WGO is null while evaluating expression: WGOpar(\"quality\") * 2", Assert.Single(errors));
    }

    [Fact]
    public void Acts_on_items()
    {
        List<Item> items = [new("bread", 1), new("beer", 1), new("bread", 1)];
        Parse("SetItemPar(\"bread\", \"stale\", 2)").Evaluate(items);
        // Both loaves are changed and the beer is left alone. Reading the value back below gives
        // 2, that of one loaf and not the sum of both.
        Assert.Equal([2, 0, 2], items.Select(item => item.GetParam("stale")));
        Parse("$crumbs = GetItemPar(\"bread\", \"stale\")").Evaluate(items);
        Assert.Equal(2, player.GetParam("crumbs"));
    }

    [Fact]
    public void Chances_below_one_in_a_hundred_never_win()
    {
        // Taken at face value, 0.009 would win about 18 times in 2000 draws, so a run without a
        // win shows that it is cut off.
        Assert.DoesNotContain(true, Enumerable.Range(0, 2000).Select(_ => Parse("0.009").EvaluateChance()));
        Assert.DoesNotContain(false, Enumerable.Range(0, 2000).Select(_ => Parse("1.1").EvaluateChance()));
    }
}
