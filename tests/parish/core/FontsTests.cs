/*
 * Checks how labels change font with the language and get their own look back. MakeLabel gives a
 * label known values, Speak sets the static language and then applies it to the labels passed in,
 * and the tests read the label after each change. Dispose puts the earlier language back, since
 * other tests read the same static field.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class FontsTests : IDisposable
{
    private readonly NQL? before = NQL.cur_lng;

    public FontsTests() => FrameLoop.Reset();

    public void Dispose() => NQL.cur_lng = before;

    private static Label MakeLabel(string name, bool keeps_font = false)
    {
        var label = Node.Create(name).Add<Label>();
        (label.Font, label.SpacingY, label.EffectColor) = (Resources.Load<BitmapFont>("ui_fonts/header"), 3, Color.Black);
        label.Top = new(1, -4);
        if (keeps_font) label.Node.Add<StaticFontLabel>();
        return label;
    }

    private static void Speak(string code, params Label[] labels)
    {
        NQL.cur_lng = new() { id = code };
        foreach (var label in labels) NQL.EnsureLabelHasCorrectFont(label, true);
    }

    [Fact]
    public void A_label_takes_the_language_s_font_and_gets_its_own_back()
    {
        var label = MakeLabel("text");
        var settings = label.Node.Add<CustomFontSettings>();
        // These values replace the label's own only while a language font is in use; the anchor's
        // -2 stands for the offset, not for the relative part.
        settings.pars =
        [
            new() { param = CustomFontSettings.CustomParameter.EffectColor, color = Color.White }, new() { param = CustomFontSettings.CustomParameter.TopAnchor, v = -2 },
            new() { param = CustomFontSettings.CustomParameter.LineSpacing, v = 4 },
        ];
        Speak("ja", label);
        Assert.Equal(("ui_fonts/ch_jp_12", 12, 4, Color.White, -2), (label.Font!.Name, label.FontSize, label.SpacingY, label.EffectColor, label.Top!.Offset));
        Speak("ko", label);
        Assert.Equal(("ui_fonts/korean", 13), (label.Font.Name, label.FontSize));
        // German has no font of its own here, so everything changed for Japanese must return, down
        // to the font size of 0.
        Speak("de", label);
        Assert.Equal(("ui_fonts/header", 0, 3, Color.Black, -4), (label.Font.Name, label.FontSize, label.SpacingY, label.EffectColor, label.Top.Offset));
    }

    [Fact]
    public void A_marked_label_keeps_its_font_until_it_is_allowed_another()
    {
        var label = MakeLabel("version", keeps_font: true);
        Speak("ja", label);
        Assert.Equal("ui_fonts/header", label.Font!.Name);
        // Permission alone is not checked; the language is applied again before the font is
        // expected to change.
        NQL.AllowLocaleFont(label);
        Speak("ja", label);
        Assert.Equal("ui_fonts/ch_jp_12", label.Font.Name);
    }
}
