using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>A button in the atlas of controls: the left edge of its normal and of its pressed look, and the top of both.</summary>
public readonly record struct ControlArt(int Normal, int Pressed, int Top)
{
    public const int Width = 208, Height = 196;

    public Rect Piece(bool pressed) => new(pressed ? Pressed : Normal, Top, Width, Height);

    /// <summary>Controls have any size, so their textures are drawn smoothly. That lasts: it is nothing for an atlas that others draw from.</summary>
    internal static void Draw(Texture own, Rect piece, Rect area, Color tint)
    {
        own.Smooth();
        Overlay.Draw(own, piece, area, tint);
    }

    /// <summary>The same for a widget.</summary>
    internal static Sprite Cut(Texture own, Rect piece)
    {
        own.Smooth();
        return new("control", own, piece, piece.Size / 2, default);
    }

    /// <summary>Working and building have their buttons in an atlas of their own, if there is one.</summary>
    internal static Texture? AtlasOf(AndroidControlLayout.Control control) =>
        (control is AndroidControlLayout.Control.Work or AndroidControlLayout.Control.BuildOk ? Resources.Load<Texture>(AndroidGameplayControls.GlyphAtlas) : null)
        ?? Resources.Load<Texture>(AndroidGameplayControls.ActionAtlas);
}
