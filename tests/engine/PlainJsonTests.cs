/*
 * Pins down the text PlainJson writes for a Record and what it makes of incomplete, surplus or
 * wrong input.
 */
using System.Text.Json;

namespace Hollowmere.Engine.Tests;

public class PlainJsonTests
{
    private enum Colour { Red, Green = 5 }

    private sealed class Part { public int N = 1; }

    private sealed class Record
    {
        public string? Text;
        [Content] private int _hidden = 4;
        public Colour Colour = Colour.Green;
        [Runtime] public int Passing = 9;
        public List<Part> Inner = [new(), new() { N = 2 }];
        public float[] Parts = [0.5f];
        public bool Yes = true;

        public int Hidden => _hidden;
    }

    [Fact]
    public void Fields_come_in_declared_order_and_back()
    {
        string text = PlainJson.Write(new Record());
        // A null string is written as an empty one and an enum as its number. The private field is
        // there for its [Content]; the [Runtime] field and the property are left out.
        Assert.Equal("""{"Text":"","_hidden":4,"Colour":5,"Inner":[{"N":1},{"N":2}],"Parts":[0.5],"Yes":true}""", text);
        Assert.Equal(text, PlainJson.Write(PlainJson.Read<Record>(text)!));
    }

    [Fact]
    public void Missing_keys_keep_the_defaults_and_unknown_ones_are_ignored()
    {
        // Passing stays 9 although the text names it, and a null leaves Inner its default list of
        // two.
        var record = PlainJson.Read<Record>("""{ "_hidden": 8, "what": {}, "Passing": 1, "Inner": null }""")!;
        Assert.Equal((8, Colour.Green, 9, 2), (record.Hidden, record.Colour, record.Passing, record.Inner.Count));
    }

    /// <summary>
    /// In turn: a text cut short, a number for a string, a number beyond the 2147483647 of an int,
    /// and a number for a list.
    /// </summary>
    [Theory]
    [InlineData("{")]
    [InlineData("""{ "Text": 3 }""")]
    [InlineData("""{ "_hidden": 99999999999 }""")]
    [InlineData("""{ "Inner": 1 }""")]
    public void A_wrong_text_is_refused(string text) => Assert.ThrowsAny<JsonException>(() => PlainJson.Read<Record>(text));
}
