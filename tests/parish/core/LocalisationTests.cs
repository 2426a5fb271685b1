/*
 * Checks text lookup by id, through aliases, and with values put in, on a small language built by
 * hand. The constructor makes it the static current language and Dispose restores the former one.
 */
namespace Hollowmere.Tests;

public class LocalisationTests : IDisposable
{
    private readonly NQL? before = NQL.cur_lng;

    public LocalisationTests()
    {
        // Aliases pair up by index: older leads to old, then to target and its text, while a and b
        // lead to each other.
        var language = new NQL { txt_ids = ["hi", "two", "target"], txts = ["It’s%1&#xA;here", "%1 and %2", "found"], aliases_1 = ["old", "older", "lost", "a", "b"], aliases_2 = ["target", "old", "nowhere", "b", "a"] };
        language.InitHashDictionary();
        NQL.cur_lng = language;
    }

    public void Dispose() => NQL.cur_lng = before;

    [Theory]
    [InlineData("unknown", "unknown")]
    [InlineData("hi", "It's%1\nhere")]
    [InlineData("older", "found")]
    [InlineData("lost", "nowhere")]
    [InlineData(null, "")]
    public void Looks_texts_up(string? id, string text) => Assert.Equal(text, NQL.L(id));

    [Fact]
    public void A_circle_of_aliases_ends() => Assert.Contains(NQL.L("a"), new[] { "a", "b" });

    [Fact]
    public void Values_go_in_one_after_the_other()
    {
        Assert.Equal("1.5 and 2", NQL.L("two", 1.5f, "2"));
        // Values go in by turns, so the %2 brought in by the first value is itself replaced by the
        // second.
        Assert.Equal("x2 and 2", NQL.L("two", "x%2", 2));
    }
}
