using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The texts that ship with the game.</summary>
public sealed class LanguagesTests : IDisposable
{
    private readonly NQL? before = NQL.cur_lng;

    public void Dispose() => NQL.cur_lng = before;

    private static NQL Load(string code)
    {
        NQL.LoadLanguageResource(code);
        return NQL.cur_lng!;
    }

    [Fact]
    public void Every_English_text_has_a_German_one()
    {
        var english = Load("en");
        Assert.Empty(english.txt_ids.Except(Load("de").txt_ids));
    }

    [Theory]
    [InlineData("de")]
    [InlineData("fr")]
    [InlineData("ja")]
    public void Translations_keep_the_places_of_values_and_know_no_other_texts(string code)
    {
        var english = Load("en").dict;
        var other = Load(code);
        Assert.Empty(other.txt_ids.Except(english.Keys));
        Assert.All(other.txt_ids, id => Assert.Equal(english[id].Count(c => c == '%'), other.dict[id].Count(c => c == '%')));
    }

    [Theory]
    [InlineData("ja")]
    [InlineData("zh_cn")]
    [InlineData("ko")]
    public void Eastern_fonts_have_every_character_that_is_used(string code)
    {
        var font = Resources.Load<BitmapFont>(NQL.CUSTOM_FONTS[code].filename)!;
        Assert.Empty(string.Concat(Load(code).txts).Where(c => c > ' ' && !font.Has(c)).Distinct());
    }

    [Fact]
    public void A_missing_language_is_English_and_a_missing_text_too()
    {
        Assert.Equal(Load("en").dict["body_d"], Load("xx").dict["body_d"]);
        Load("ja");
        Assert.Equal(Load("en").dict["body_d"], Load("ja").dict["body_d"]);
    }
}
