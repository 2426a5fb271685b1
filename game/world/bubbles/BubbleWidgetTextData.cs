/*
 * Holds one text line of a bubble together with the way it is to look. The constructor decides
 * which of two ways applies: a named style with no font, or the style None with a font loaded from
 * the resources. Alignment can still be changed later through TrySetAlign, while the rest is fixed
 * once built.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A text, in a style of the interface or, with the style None, in a font of its own.</summary>
public sealed class BubbleWidgetTextData : BubbleWidgetData
{
    public enum Font { Header, MicroFont, SmallFont, SmallFontBold, TinyFont }

    public readonly string text;
    public readonly BitmapFont? font;
    public TextAlignment alignment;
    public readonly int line_spacing;
    public readonly UITextStyles.TextStyle style;

    public BubbleWidgetTextData(string text, UITextStyles.TextStyle style = UITextStyles.TextStyle.Usual, TextAlignment alignment = TextAlignment.Center) =>
        (this.text, this.style, this.alignment) = (text, style, alignment);

    public BubbleWidgetTextData(string text, Font font, TextAlignment alignment = TextAlignment.Center, int line_spacing = -4)
    {
        (this.text, this.alignment, this.line_spacing, style) = (text, alignment, line_spacing, UITextStyles.TextStyle.None);
        // The switch binds tighter than the plus, so TinyFont gives "ui_fonts/tiny_font";
        // SmallFont and undefined values take the last arm.
        this.font = Resources.Load<BitmapFont>("ui_fonts/" + font switch
        {
            Font.Header => "header",
            Font.MicroFont => "micro_font",
            Font.SmallFontBold => "small_font_bold",
            Font.TinyFont => "tiny_font",
            _ => "small_font",
        });
    }

    public override bool IsEmpty() => string.IsNullOrEmpty(text);

    public override void TrySetAlign(TextAlignment text_alignment) => alignment = text_alignment;
}
