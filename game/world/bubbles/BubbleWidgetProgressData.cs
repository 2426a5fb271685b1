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
