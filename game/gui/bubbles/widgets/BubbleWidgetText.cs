/*
 * Fills the label found by Init with a line of text: look first, then the font correction, then
 * the words.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public sealed class BubbleWidgetText : BubbleWidget<BubbleWidgetTextData>
{
    private Label _label = null!;

    public override void Init()
    {
        _label = Get<Label>()!;
        base.Init();
    }

    protected override void Draw(BubbleWidgetTextData line)
    {
        _label.Alignment = line.alignment;
        // The line's own font and spacing count only when its style is None.
        if (line.style != UITextStyles.TextStyle.None) UITextStyles.Set(_label, line.style);
        else (_label.Font, _label.FontSize, _label.SpacingY) = (line.font, 0, line.line_spacing);
        NQL.EnsureRestyledLabelHasCorrectFont(_label);
        _label.Text = line.text;
    }
}
