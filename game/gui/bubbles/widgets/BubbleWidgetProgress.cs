using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A bar that asks for its filling each frame; below 0 it hides.</summary>
public sealed class BubbleWidgetProgressData : BubbleWidgetData
{
    public readonly Func<float> progress_delegate;

    /// <summary>Room on each side of the bar.</summary>
    public readonly int offset_x;
    public readonly int offset_y;

    public BubbleWidgetProgressData(Func<float> progress_delegate, int offset_x = 0, int offset_y = 2)
    {
        (this.progress_delegate, this.offset_x, this.offset_y) = (progress_delegate, offset_x, offset_y);
        widget_id = WidgetID.Progress;
    }
}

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
