/*
 * Lays out labels and compares their size, the quads they draw and the places where lines break.
 * MakeLabel comes from the base fixture, as does Font, and Shapes holds a quad for each drawn sign
 * or icon, while spaces draw none. The width sums below rest on the fixture's font, so a change to
 * its signs changes the expected numbers. The LineBreaks tests need no label and ask the rules
 * directly.
 */
namespace Hollowmere.Engine.Tests;

public sealed class TextTests : InterfaceFixture
{
    /// <summary>
    /// A sign takes 6 units, a space 4, the last sign drops its 1 unit of gap, and a line is 10
    /// high. So "ab cd" is 4 * 6 + 4 - 1 = 27, and "a\nb\n" has three lines, the last of them
    /// empty.
    /// </summary>
    [Theory]
    [InlineData("abc", 0, 17, 10)]
    [InlineData("ab cd", 0, 27, 10)]
    [InlineData("ab cd", 20, 11, 20)]               // breaks at the gap, which then takes no room
    [InlineData("ab cd ef", 28, 27, 20)]
    [InlineData("abcdef", 20, 17, 20)]              // a word wider than the line is torn
    [InlineData("a\nb\n", 0, 5, 30)]
    [InlineData("[ff0000]ab[-] [c][00ff0080]c[-][/c]", 0, 21, 10)]
    [InlineData("[!] [zz0000]", 0, 69, 10)]         // no marks, so they are text
    public void A_text_is_measured_before_it_is_drawn(string text, int wrap, float width, float height)
    {
        var label = MakeLabel("", Overflow.ResizeFreely);
        label.OverflowWidth = wrap;
        Assert.Equal(new(width, height), label.Measure(text));
        label.Text = text;
        Assert.Equal((width, height), (label.Width, label.Height));
    }

    [Fact]
    public void A_text_that_does_not_fit_follows_its_labels_rule()
    {
        Assert.Equal(30, MakeLabel("aaa aaa aaa", Overflow.ResizeHeight, 20, 5).Height);
        Assert.Equal(4, MakeLabel("aa aa aa aa", Overflow.Clamp, 12, 20).Shapes.Length);       // two lines of four
        // Ten signs would need 59 units. The label keeps its 40, and its quads shrink to fit
        // between -20 and 20 around the middle.
        var shrunk = MakeLabel("aaaaaaaaaa", Overflow.Shrink, 40, 10);
        Assert.Equal((40, 10), (shrunk.Width, shrunk.Height));
        foreach (var quad in shrunk.Shapes) Assert.InRange(quad.D.X, -20, 20);
    }

    [Fact]
    public void Balanced_lines_leave_no_word_alone()
    {
        var label = MakeLabel("aa aa aa aa", Overflow.ResizeFreely);
        label.OverflowWidth = 50;
        // Three words take 6 * 6 + 2 * 4 - 1 = 43, which leaves the fourth alone. Balanced, two
        // and two take 27 each without costing another line.
        Assert.Equal((43, 20), (label.Width, label.Height));
        label.Balanced = true;
        Assert.Equal((27, 20), (label.Width, label.Height));
    }

    /// <summary>
    /// The question is whether a line may end between the two signs. A closing bracket, a small
    /// kana or a repeat mark may not begin a line, and an opening bracket may not end one.
    /// </summary>
    [Theory]
    [InlineData("漢字", true)]
    [InlineData("字」", false)]
    [InlineData("「字", false)]
    [InlineData("もっ", false)]
    [InlineData("人々", false)]
    [InlineData("了！", false)]
    [InlineData("板3", true)]
    [InlineData("3枚", false)]
    [InlineData("第3", false)]
    [InlineData("묘지", false)]             // Korean breaks at spaces
    [InlineData("ab", false)]
    public void Lines_without_spaces_end_where_a_reader_expects_it(string signs, bool mayBreak) => Assert.Equal(mayBreak, LineBreaks.MayBreak(signs[0], signs[1]));

    /// <summary>
    /// The number is the index of the space in question. In "it's me" the "s" after the apostrophe
    /// is no single-letter word, and one Korean syllable may end a line.
    /// </summary>
    [Theory]
    [InlineData("он шёл", 2, true)]
    [InlineData("шёл — домой", 3, false)]
    [InlineData("шёл — домой", 5, true)]
    [InlineData("шёл в лес", 3, true)]
    [InlineData("шёл в лес", 5, false)]
    [InlineData("Z domu", 1, false)]
    [InlineData("it's me", 4, true)]
    [InlineData("내 손", 1, true)]
    [InlineData("Là, il y a", 6, false)]
    public void No_line_begins_with_a_dash_or_ends_with_a_single_letter(string text, int space, bool mayBreak) => Assert.Equal(mayBreak, LineBreaks.MayBreakAt(text, space));

    /// <summary>All signs of the test's font are as wide.</summary>
    [Theory]
    [InlineData("四日のうちにオズウィンに届ける", 10, "四日のうちに|オズウィンに届ける")]
    [InlineData("墓守はお客を待つ", 6, "墓守はお客を|待つ")]
    [InlineData("墓守はお客を待つ", 4, "墓守はお|客を待つ")]            // not when that costs a line
    [InlineData("你有一把很好的铲子", 5, "你有一把很|好的铲子")]           // Chinese fills its lines
    public void Japanese_phrases_stay_whole_where_there_is_room(string text, int signs, string lines)
    {
        foreach (char c in text) Font.Add(c, new(new(0, 0, 5, 7), 0, 1, 6));
        // These texts have no spaces, so quad i belongs to sign i, and a change of its height
        // marks a new line.
        var rows = MakeLabel(text, Overflow.ResizeHeight, signs * 6).Shapes.ToArray().Select(static quad => quad.A.Y).ToList();
        Assert.Equal(lines, string.Concat(text.Select((c, i) => i > 0 && rows[i] != rows[i - 1] ? $"|{c}" : $"{c}")));
    }

    [Fact]
    public void Colours_tint_or_replace_the_labels_own()
    {
        var label = MakeLabel("a[808080]b[c]c[/c][-]d");
        label.Color = new(1, 0, 0);
        // Red sits in the lowest byte, and the mask drops the alpha. A plain mark multiplies the
        // label's red, giving 0x80, while inside [c] the mark's grey stands as written.
        var colors = label.Shapes.ToArray().Select(q => q.Color.Packed & 0xffffff);
        Assert.Equal([0x0000ffu, 0x000080u, 0x808080u, 0x0000ffu], colors);
    }

    [Fact]
    public void Tokens_of_the_icon_table_become_icons_and_key_names_get_caps()
    {
        var heart = new Sprite("heart", Texture.White, new(0, 0, 9, 9), default, default);
        InlineIcons.Current = new() { KeyCap = heart };
        // "(a)" is not in this table and stays three signs, while "[E]" draws a cap and a letter.
        var label = MakeLabel("(a)[E] x");
        Assert.Equal(6, label.Shapes.Length);   // ( a ) cap E x
        Assert.Equal(7, MakeLabel("[E][c]x").Measure("[E]").Y - 3);
    }

    [Fact]
    public void Letters_stand_on_whole_units_whatever_the_alignment()
    {
        foreach (var alignment in Enum.GetValues<TextAlignment>())
        {
            // Odd sizes put the edges of a centred box on halves, such as -20.5, so unrounded
            // letters would show up here.
            var label = MakeLabel("aaa aa a aaa", Overflow.Clamp, 41, 33);
            label.Alignment = alignment;
            foreach (var quad in label.Shapes) Assert.Equal(quad.A, new(MathF.Round(quad.A.X), MathF.Round(quad.A.Y)));
        }
    }
}
