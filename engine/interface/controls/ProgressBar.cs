namespace Hollowmere.Engine;

/// <summary>Shows a part from 0 to 1 by a picture: a filled one by its filling, any other by its width.</summary>
public class ProgressBar : Control
{
    private float value;
    private int fullWidth = -1;

    public Picture? Filling;
    public List<Call> Changed = [];

    /// <summary>0 lets it glide; else the value snaps to this many places.</summary>
    public int Steps;

    [Content]
    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (Steps > 1) value = MathF.Round(value * (Steps - 1)) / (Steps - 1);
            if (this.value == value) return;
            this.value = value;
            if (Node is null) return;
            Show();
            Changed.Run(Node);
        }
    }

    protected internal override void OnEnable() => Show();

    protected virtual void Show()
    {
        if (Filling == null) return;
        if (Filling.Style == PictureStyle.Filled) { Filling.FillAmount = value; return; }
        if (fullWidth < 0) fullWidth = Filling.Width;
        Filling.Width = (int)MathF.Round(fullWidth * value);
    }
}
