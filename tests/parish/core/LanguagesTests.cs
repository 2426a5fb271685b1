/*
 * Checks the language files: every letter has a shape in the fonts used, and missing or faulty
 * texts fall back as intended. Load goes through the real loader, which leaves its result in the
 * static NQL.cur_lng; Dispose restores the earlier value. The later tests write small files
 * through a ContentFolder and load from those instead of the shipped texts.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The texts that ship with the game.</summary>
public sealed class LanguagesTests : IDisposable
{
    private static readonly string[] _sizes = ["header", "small_font_bold", "small_font", "tiny_font", "micro_font"];

    private readonly NQL? before = NQL.cur_lng;

    public void Dispose() => NQL.cur_lng = before;

    private static NQL Load(string code)
    {
        NQL.LoadLanguageResource(code);
        return NQL.cur_lng!;
    }

    public static TheoryData<string> Languages => [.. NQL.LANGUAGES];

    /// <summary>Every size that a label may fall back on has all letters; eastern labels have only one.</summary>
    [Theory]
    [MemberData(nameof(Languages))]
    public void Fonts_have_every_letter_of_a_language(string code)
    {
        // Spaces and line breaks have nothing to draw, so a font may lack them.
        var texts = string.Concat(Load(code).txts).Distinct().Where(static c => c is not (' ' or '\n' or '\u00a0')).ToArray();
        // A language with a font of its own is checked against that one file, any other against
        // all five sizes.
        string[] fonts = NQL.CUSTOM_FONTS.GetValueOrDefault(code) is { } own ? [own.filename] : [.. _sizes.Select(static size => "ui_fonts/" + size)];
        Assert.All(fonts, name => Assert.DoesNotContain(texts, c => !Resources.Load<BitmapFont>(name)!.Has(c)));
    }

    [Fact]
    public void What_is_missing_or_empty_appears_in_English()
    {
        // No language is called "xx", so its text must be the English one. This is compared before
        // the temporary content takes over.
        Assert.Equal(Load("en").dict["body_d"], Load("xx").dict["body_d"]);
        using var content = new ContentFolder();
        content.Write("texts/Locales/lng_en.yaml", "!NQL { texts: { spade: Spade, bier: Bier, bell: Bell } }");
        // French has an empty text for bier and none for bell; both come from English.
        content.Write("texts/Locales/lng_fr.yaml", "!NQL { texts: { spade: Pelle, bier: '' } }");
        Load("fr");
        Assert.Equal(("Pelle", "Bier", "Bell"), (NQL.L("spade"), NQL.L("bier"), NQL.L("bell")));
    }

    [Fact]
    public void A_text_written_twice_and_a_missing_file_are_told_and_cost_only_themselves()
    {
        using var content = new ContentFolder();
        content.Write("texts/Locales/lng_en.yaml", "!NQL { texts: { spade: Spade, bier: Bier } }");
        content.Write("texts/Locales/lng_en/church.yaml", "!NQL { texts: { bell: Bell } }");
        content.Write("texts/Locales/lng_fr.yaml", "!NQL\ntexts:\n  spade: Pelle\n  spade: { a: [spade] }\n  bier: spade");
        Load("fr");
        Assert.Equal(("Pelle", "spade", "Bell"), (NQL.L("spade"), NQL.L("bier"), NQL.L("bell")));
        // The order matters: first the repeated key, then the French counterpart of the English
        // church file, which does not exist.
        Assert.Collection(content.ErrorsAndWarnings, static line => Assert.Contains("lng_fr.yaml:4: \"spade\" stands here twice", line), static line => Assert.Contains("Locales/lng_fr/church", line));
    }
}
