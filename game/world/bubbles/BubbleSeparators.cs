/*
 * Pairs three plain kinds of bubble line with the widgets that draw them: a thin line, a gap and a
 * dark heading. The type argument of each widget names the data class it accepts, and Draw carries
 * that data over to the widget's interface elements. The gap has nothing to carry over.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A thin line between texts.</summary>
public sealed class BubbleWidgetSeparatorData : BubbleWidgetData
{
    public TextAlignment alignment = TextAlignment.Center;

    public override void TrySetAlign(TextAlignment text_alignment) => alignment = text_alignment;
}

public sealed class BubbleWidgetSeparator : BubbleWidget<BubbleWidgetSeparatorData>
{
    /// <summary>
    /// The pivot follows the alignment, so Left pins the line by its left edge; an alignment
    /// outside the three leaves the pivot as it was.
    /// </summary>
    protected override void Draw(BubbleWidgetSeparatorData line) => ui_widget.Pivot = line.alignment switch
    {
        TextAlignment.Left => Pivot.Left,
        TextAlignment.Center => Pivot.Center,
        TextAlignment.Right => Pivot.Right,
        _ => ui_widget.Pivot,
    };
}

/// <summary>A gap, as high as its template.</summary>
public sealed class BubbleWidgetBlankSeparatorData : BubbleWidgetData;

public sealed class BubbleWidgetBlankSeparator : BubbleWidget<BubbleWidgetBlankSeparatorData>
{
    protected override void Draw(BubbleWidgetBlankSeparatorData line)
    {
    }
}

/// <summary>The heading of a part, on a dark ground.</summary>
public sealed class BubbleWidgetDarkHeaderData(string text) : BubbleWidgetData
{
    public readonly string text = text;
}

public sealed class BubbleWidgetDarkHeader : BubbleWidget<BubbleWidgetDarkHeaderData>
{
    public Label hdr_label = null!;

    protected override void Draw(BubbleWidgetDarkHeaderData line) => hdr_label.Text = line.text;
}
