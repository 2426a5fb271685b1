/*
 * Draws a text letter by letter, four times in the outline's colour, shifted by one pixel, and
 * then once on top in its own colour. Draw and Measure share one static Layout, so both must set
 * it from text and font before they read it. A new font or text calls Changed, which has the
 * bounds measured again.
 */
using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>A short text in the world, centred on its node: a letter's pixel is a pixel of the sprites around it.</summary>
public sealed class TextView : Visual
{
    private const float Pixel = 1 / 48f;
    private static readonly TextLayout Layout = new();
    private static readonly (int X, int Y)[] Around = [(-1, 0), (1, 0), (0, -1), (0, 1)];

    private string text = "";

    [Content] public BitmapFont? Font { get; set { field = value; Changed(); } }
    [Content] public string Text { get => text; set { if (text != value) { text = value; Changed(); } } }

    public Color Color = Color.White;
    public Color Outline = Color.Black;

    internal override void Draw(SpriteBatch batch)
    {
        if (Font is null || text.Length == 0) return;
        batch.Shader = batch.Usual;
        Layout.Set(text, new(Font));
        foreach (var (x, y) in Around) Print(batch, x, y, Outline);
        Print(batch, 0, 0, Color);
    }

    protected override Rect Measure(in Matrix3x2 world)
    {
        if (Font is null) return new Rect(0, 0, 0, 0).Transform(world);
        Layout.Set(text, new(Font));
        // Two pixels more leave room for the outline, one on either side.
        return Rect.Around(default, new Vector2(Layout.Width + 2, Layout.Height + 2) * Pixel).Transform(world);
    }

    private void Print(SpriteBatch batch, int shiftX, int shiftY, Color color)
    {
        // The layout counts downward and the world upward: in a text 10 high, a letter 8 high at Y
        // 0 spans from -3 to 5.
        int left = shiftX - Layout.Width / 2, top = shiftY + Layout.Height / 2;
        foreach (var letter in Layout.Letters)
        {
            var area = new Rect(left + letter.X, top - letter.Y - letter.Height, letter.Width, letter.Height);
            batch.DrawPicture(letter.Borrowed ?? Font!.Texture, letter.Source, Matrix3x2.CreateScale(Pixel) * Node.World, area, color);
        }
    }
}
