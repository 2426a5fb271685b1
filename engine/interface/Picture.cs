using System.Numerics;

namespace Hollowmere.Engine;

public enum PictureStyle
{
    Simple,
    /// <summary>The sprite's borders keep their size, the rest stretches.</summary>
    Sliced,
    Tiled,
    /// <summary>Shows only a part, by <see cref="Picture.FillAmount"/>.</summary>
    Filled,
    /// <summary>Like sliced, but what lies between the borders repeats: for frames with a grain.</summary>
    Framed,
}

public enum FillWay { Horizontal, Vertical, Radial90, Radial180, Radial360 }

/// <summary>A sprite as a part of the interface.</summary>
public class Picture : Widget, IShowSprite
{
    private Sprite? sprite;
    private PictureStyle style;
    private float fillAmount = 1;

    [Content]
    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (sprite == value) return;
            bool seen = IsVisible;
            sprite = value;
            Refresh();
            if (IsVisible != seen) InterfaceTree.Changed();
        }
    }
    [Content] public PictureStyle Style { get => style; set { style = value; Refresh(); } }
    [Content] public float FillAmount { get => fillAmount; set { value = Math.Clamp(value, 0, 1); if (fillAmount != value) { fillAmount = value; Refresh(); } } }

    public FillWay FillWay;

    /// <summary>Fills from the right, the top, or counter-clockwise.</summary>
    public bool FillInverted;
    public Flip Flip;

    /// <summary>Replaces the sprite's own borders: left, top, right, bottom.</summary>
    public Vector4? Border;

    /// <summary>Units a pixel of the borders and tiles.</summary>
    public float PixelSize = 1;

    /// <summary>An area of one colour instead of a sprite.</summary>
    public bool Plain;

    internal override bool IsVisible => sprite != null || Plain;

    /// <summary>Takes the sprite's own size.</summary>
    public void FitSprite()
    {
        if (sprite != null) Resize((int)sprite.Width, (int)sprite.Height);
    }

    /// <summary>The same, but made smaller when there is not enough room.</summary>
    public void FitSprite(int widest, int highest)
    {
        FitSprite();
        if (sprite == null || (Width <= widest && Height <= highest)) return;
        float scale = MathF.Min(widest / (float)Width, highest / (float)Height);
        Resize((int)(Width * scale), (int)(Height * scale));
    }

    internal override void Fill(Quads to)
    {
        var area = Area;
        var tint = Color.WithAlpha(1);
        if (sprite is null || area.Width <= 0 || area.Height <= 0)
        {
            if (Plain) to.Add(Texture.White, new(0, 0, 1, 1), area, tint);
            return;
        }
        switch (style)
        {
            case PictureStyle.Sliced: PictureShapes.Slice(to, sprite, area, Border ?? sprite.Border, PixelSize, tint, repeat: false); break;
            case PictureStyle.Framed: PictureShapes.Slice(to, sprite, area, Border ?? sprite.Border, PixelSize, tint, repeat: true); break;
            case PictureStyle.Tiled: PictureShapes.Tile(to, sprite, new(0, 0, sprite.Width, sprite.Height), area, PixelSize, tint); break;
            case PictureStyle.Filled: PictureShapes.FillPart(to, sprite, area, Border ?? sprite.Border, PixelSize, FillWay, fillAmount, FillInverted, tint); break;
            default: to.Add(sprite.Texture, sprite.Source, area, tint); break;
        }
        if (Flip != Flip.None) PictureShapes.Mirror(to.All, area, Flip);
    }
}
