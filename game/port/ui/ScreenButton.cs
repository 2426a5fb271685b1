using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>A button that lies at a place of the screen, given in pixels: a picture with another one for a finger on it, and a caption if the picture doesn't say enough.</summary>
internal sealed class ScreenButton : Hollowmere.Engine.Control
{
    private const string Plank = "ui_card", Key = "ui_key", Pressed = "_pressed", CaptionLook = "windows/texts/outlined";

    private Picture frame = null!;
    private Picture? glyph;
    private float glyphPart;
    private Label label = null!;
    private Sprite? normal, pressed;
    private bool plain;

    public Action? Clicked;
    public Action<bool>? Touched;
    public Action<Vector2>? Dragged;

    public bool Down { get; private set; }

    public string Caption { get => label.Text; set => label.Text = value; }

    /// <summary>Below a node of the interface. Without a picture of its own it is a plank.</summary>
    public static ScreenButton Make(string name, Node parent, Texture? atlas = null, ControlArt art = default)
    {
        var node = Node.Create(name, parent);
        var frame = node.Add<Picture>();
        var made = node.Add<ScreenButton>();
        made.frame = frame;
        made.label = WriteOn(node, "");
        made.label.Depth = 1;
        made.plain = atlas is null;
        if (atlas is not null) (made.normal, made.pressed) = (ControlArt.Cut(atlas, art.Piece(false)), ControlArt.Cut(atlas, art.Piece(true)));
        frame.Style = atlas is null ? PictureStyle.Framed : PictureStyle.Simple;
        frame.Sprite = made.normal;
        made.HidesCaption = atlas is not null;
        return made;
    }

    /// <summary>The picture carries the sign.</summary>
    public bool HidesCaption { set => label.Node.SetActive(!value); }

    public static Label WriteOn(Node parent, string text)
    {
        var label = Resources.Load<Node>(CaptionLook)!.Copy(parent, active: true).Get<Label>()!;
        (label.Alignment, label.Overflow, label.Text) = (TextAlignment.Center, Overflow.Shrink, text);
        NQL.EnsureLabelHasCorrectFont(label, false);
        return label;
    }

    public void Place(Rect pixels)
    {
        Place(frame, pixels);
        if (plain) ShowPlank();
        label.Resize(frame.Width, Math.Min(frame.Height, 24));
        glyph?.Resize((int)MathF.Round(frame.Width * glyphPart), (int)MathF.Round(frame.Height * glyphPart));
    }

    /// <summary>On whole units of the interface.</summary>
    public static void Place(Widget widget, Rect pixels)
    {
        var size = pixels.Size / InterfaceRoot.UnitPixels;
        widget.Resize(Math.Max(1, (int)MathF.Round(size.X)), Math.Max(1, (int)MathF.Round(size.Y)));
        if (widget.Node.GetAbove<InterfaceRoot>() is { } root) widget.Node.Position = root.FromScreen(pixels.Center);
    }

    /// <summary>A frame, and in its middle a sign that is a part as large.</summary>
    public void Show(Sprite around, Sprite sign, float part)
    {
        (plain, normal, pressed, frame.Sprite, frame.Style, HidesCaption) = (false, around, around, around, PictureStyle.Simple, true);
        glyph = Node.Create("glyph", Node).Add<Picture>();
        (glyph.Sprite, glyphPart) = (sign, part);
    }

    public void Fade(float alpha, Color? tint = null)
    {
        frame.Color = (tint ?? Color.White).WithAlpha(alpha);
        label.Color = label.Color.WithAlpha(alpha);
    }

    protected override void OnPress(bool down)
    {
        Down = down;
        frame.Sprite = down ? pressed : normal;
        Touched?.Invoke(down);
    }

    protected override void OnClick() => Clicked?.Invoke();

    protected override bool OnDragStart() => Dragged is not null;

    protected override void OnDrag(Vector2 by) => Dragged?.Invoke(Press.Position);

    protected override void OnDisable()
    {
        Down = false;
        frame.Sprite = normal;
    }

    /// <summary>Where there is no room for its nails, it is a key.</summary>
    private void ShowPlank()
    {
        string look = frame.Width > 2 * frame.Height ? Plank : Key;
        (normal, pressed) = (Sprites.Get(look), Sprites.Get(look + Pressed));
        frame.Sprite = Down ? pressed : normal;
    }
}
