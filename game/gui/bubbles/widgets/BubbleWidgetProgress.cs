/*
 * Draws a bubble's progress line: Draw sizes the widget to its back picture plus the offsets on
 * both sides, and UpdateWidget then polls the data's delegate, a negative value making the widget
 * transparent.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public sealed class BubbleWidgetProgress : BubbleWidget<BubbleWidgetProgressData>
{
    public ProgressBar progress_bar = null!;
    public Picture back = null!;

    public override void UpdateWidget()
    {
        if (data is null) return;
        var value = data.progress_delegate();
        progress_bar.Value = value;
        ui_widget.Alpha = value < 0 ? 0 : 1;
    }

    protected override void Draw(BubbleWidgetProgressData line)
    {
        ui_widget.Resize(back.Width + (2 * line.offset_x), back.Height + (2 * line.offset_y));
        UpdateWidget();
    }
}
