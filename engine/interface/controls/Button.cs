namespace Hollowmere.Engine;

public enum ButtonState { Normal, Hovered, Pressed, Disabled }

/// <summary>
/// Something to click with the left button or a finger. Each of its four states can have a colour or a sprite,
/// shown by a widget (its own unless another is named).
/// </summary>
public class Button : Control
{
    private const float Faint = 0.45f;

    public Widget? Shows;

    /// <summary>What is written on it; faint while the button cannot be used.</summary>
    public Widget? Caption;

    public Color? NormalColor, HoveredColor, PressedColor, DisabledColor;
    public Sprite? NormalSprite, HoveredSprite, PressedSprite, DisabledSprite;
    public List<Call> Clicked = [];

    /// <summary>Seconds in which one colour becomes the next.</summary>
    public float FadeTime;

    private bool usable = true, over, down;
    private Tween fade;

    /// <summary>A button that cannot be used stays to be seen.</summary>
    [Content] public bool Usable { get => usable; set { usable = value; if (Running) Show(); } }

    public ButtonState State => !usable ? ButtonState.Disabled : down && over ? ButtonState.Pressed : over ? ButtonState.Hovered : ButtonState.Normal;

    protected internal override void OnWake()
    {
        base.OnWake();
        Shows ??= Get<Widget>();
        NormalColor ??= Shows?.Color;
        NormalSprite ??= (Shows as Picture)?.Sprite;
    }

    protected internal override void OnEnable() => Show();

    protected internal override void OnDisable() => (over, down) = (false, false);

    protected internal override void OnHover(bool isOver)
    {
        over = isOver;
        Show();
    }

    protected internal override void OnPress(bool isDown)
    {
        if (Press.Id is Pointer.RightButton or Pointer.MiddleButton) return;
        down = isDown;
        if (Press.Id >= 0) over = isDown;               // a finger hovers only while it presses
        Show();
    }

    protected internal override void OnClick()
    {
        if (usable && Press.Id is not (Pointer.RightButton or Pointer.MiddleButton)) Clicked.Run(Node);
    }

    /// <summary>Shows the present state.</summary>
    public void Show()
    {
        if (Caption is { } words) words.Alpha = usable ? 1 : Faint;
        if (Shows == null) return;
        var (color, sprite) = State switch
        {
            ButtonState.Hovered => (HoveredColor, HoveredSprite),
            ButtonState.Pressed => (PressedColor ?? HoveredColor, PressedSprite ?? HoveredSprite),
            ButtonState.Disabled => (DisabledColor, DisabledSprite),
            _ => (NormalColor, NormalSprite),
        };
        if ((color ?? NormalColor) is { } tint) Tint(Shows, tint);
        if (Shows is Picture picture) picture.Sprite = sprite ?? NormalSprite;
    }

    private void Tint(Widget widget, Color to)
    {
        fade.Kill();
        if (FadeTime <= 0) Paint(widget, to);
        else fade = Tween.Value(widget, widget.Color, to, FadeTime, Paint).Unscaled();

        static void Paint(Widget widget, Color tint) => widget.Color = tint.WithAlpha(widget.Alpha);
    }
}
