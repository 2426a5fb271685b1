using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Draws over the finished frame, for those who listen to <see cref="Host.Draw"/>: in pixels of the screen from its lower
/// left corner, like touches. Pieces of textures are counted from their upper left.
/// </summary>
public static class Overlay
{
    private static readonly Color Shade = Color.Black;
    private static readonly TextLayout Layout = new();
    private static SpriteBatch? batch;

    public static void Begin() =>
        (batch ??= new()).Begin(Matrix3x2.CreateScale(2f / Screen.Width, 2f / Screen.Height) * Matrix3x2.CreateTranslation(-1, -1));

    public static void End() => batch!.End();

    public static void Fill(Rect area, Color color) => batch!.Fill(area, Matrix3x2.Identity, color);

    public static void Draw(Texture texture, Rect piece, Rect area, Color tint) => batch!.DrawPicture(texture, piece, Matrix3x2.Identity, area, tint);

    /// <summary>A line of text, or several, around a point, with a dark edge that lets it be read over anything.</summary>
    public static void Write(string text, BitmapFont font, Vector2 middle, Color color) =>
        Write(text, new TextStyle(font, font.Size * InterfaceRoot.UnitPixels), middle, color);

    public static void Write(string text, in TextStyle style, Vector2 middle, Color color)
    {
        var (font, pixel) = (style.Font, style.Scale);
        Layout.Set(text, style);
        var corner = new Vector2(MathF.Round(middle.X - Layout.Width / 2f), MathF.Round(middle.Y + Layout.Height / 2f));
        var shade = Shade.WithAlpha(color.A);
        Write(font, corner + new Vector2(pixel, 0), shade);
        Write(font, corner - new Vector2(pixel, 0), shade);
        Write(font, corner + new Vector2(0, pixel), shade);
        Write(font, corner - new Vector2(0, pixel), shade);
        Write(font, corner, color);
    }

    private static void Write(BitmapFont font, Vector2 corner, Color color)
    {
        foreach (var letter in Layout.Letters)
            batch!.DrawPicture(letter.Icon?.Texture ?? letter.Borrowed ?? font.Texture, letter.Source, Matrix3x2.Identity,
                new(corner.X + letter.X, corner.Y - letter.Y - letter.Height, letter.Width, letter.Height), color);
    }
}
