using System.Numerics;
using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>The mouse's cursor over the window: the system's, or a sprite of the program's own.</summary>
public static class MouseCursor
{
    private static SpriteBatch? batch;

    public static bool Visible { get; set { if (field == value) return; field = value; Refresh(); } } = true;

    /// <summary>Replaces the system's cursor; its pivot is the point that clicks.</summary>
    public static Sprite? Sprite { get; set { field = value; Refresh(); } }

    private static void Refresh()
    {
        if (!Window.IsOpen) return;
        if (Visible && Sprite is null) Raylib.ShowCursor(); else Raylib.HideCursor();
    }

    /// <summary>Over everything else, in pixels as large as those of the interface.</summary>
    internal static void Draw()
    {
        if (!Visible || Sprite is not { } sprite) return;
        batch ??= new();
        batch.Begin(Matrix3x2.CreateScale(2f / Screen.Width, 2f / Screen.Height) * Matrix3x2.CreateTranslation(-1, -1));
        float pixel = InterfaceRoot.UnitPixels;
        var corner = Input.Pointer + new Vector2(-sprite.Pivot.X, sprite.Pivot.Y - sprite.Height) * pixel;
        batch.DrawPicture(sprite.Texture, sprite.Source, Matrix3x2.Identity, new(corner.X, corner.Y, sprite.Width * pixel, sprite.Height * pixel), Paint.Plain);
        batch.End();
    }
}
