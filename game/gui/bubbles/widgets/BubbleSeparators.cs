/*
 * Draws the lines that part or head a bubble's contents: a separator, a blank one that keeps its
 * template's size, and a header that only takes its text.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public sealed class BubbleWidgetSeparator : BubbleWidget<BubbleWidgetSeparatorData>
{
    /// <summary>
    /// The pivot decides which edge of the separator stays at its position; an alignment not listed
    /// leaves the pivot as it was.
    /// </summary>
    protected override void Draw(BubbleWidgetSeparatorData line) => ui_widget.Pivot = line.alignment switch
    {
        TextAlignment.Left => Pivot.Left,
        TextAlignment.Center => Pivot.Center,
        TextAlignment.Right => Pivot.Right,
        _ => ui_widget.Pivot,
    };
}

public sealed class BubbleWidgetBlankSeparator : BubbleWidget<BubbleWidgetBlankSeparatorData>
{
    protected override void Draw(BubbleWidgetBlankSeparatorData line)
    {
    }
}

public sealed class BubbleWidgetDarkHeader : BubbleWidget<BubbleWidgetDarkHeaderData>
{
    public Label hdr_label = null!;

    protected override void Draw(BubbleWidgetDarkHeaderData line) => hdr_label.Text = line.text;
}
