using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>A phone's own frame and cross, on the windows of the desktop.</summary>
public static class NativeDialogLayout
{
    public const string Frame = "NavBar_FrameBg", Cross = "X_Btn";

    /// <summary>A button under a finger.</summary>
    public static readonly Color Touched = new(0.73f, 0.7f, 0.63f);

    private const string Art = "Kestrune/NativeMobileUI/";
    private const int Above = 11;

    public static Sprite? Load(string name) => Sprites.Get(Art + name);

    public static void ApplyFrame(Picture? frame)
    {
        if (frame is null || Load(Frame) is not { } sprite) return;
        (frame.Sprite, frame.Style, frame.Border) = (sprite, PictureStyle.Framed, null);
    }

    /// <summary>Also those of pages that are still to be shown.</summary>
    public static void EnlargeCrosses(Node window)
    {
        foreach (var button in window.GetAllBelow<Button>(true)) if (button.Node.Name == Fingertip.Cross) ApplyClose(button.Get<Picture>());
    }

    /// <summary>As large as a fingertip. What hung in the window's corner now hangs over it, beside the window's name.</summary>
    public static void ApplyClose(Picture? close)
    {
        if (close is null || Load(Cross) is not { } sprite || close.Sprite == sprite) return;
        if (close is { Top: { } top, Right: { } right } && close.Node.Parent?.Get<Picture>() is not null) (top.Offset, right.Offset) = (Above, 0);
        close.Sprite = sprite;
        close.FitSprite();
        if (close.Get<Button>() is { } button) (button.NormalSprite, button.HoveredSprite, button.PressedSprite, button.PressedColor) = (sprite, sprite, sprite, Touched);
    }
}
