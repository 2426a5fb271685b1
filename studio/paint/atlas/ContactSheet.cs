/*
 * Paints the matching sprites of the albums in the catalogue and lays them out in rows. Positions
 * are collected first, because the height of the sheet is known only after the last row; then the
 * sprites are drawn with their names beneath.
 */
namespace Hollowmere.Studio.Paint;

/// <summary>All sprites with their names on one picture, to look at them.</summary>
public static class ContactSheet
{
    private const uint Paper = 0xff6f6d78, Text = 0xfffffae0;
    private const int Width = 720, Gap = 6;

    public static void Save(string file, string pattern, int scale)
    {
        var placed = new List<(string Name, Sprite Sprite, int X, int Y)>();
        int x = Gap, y = Gap, row = 0;
        foreach (var (name, sprite) in Catalogue.Albums.SelectMany(album => album.Paint(pattern)))
        {
            int width = Math.Max(sprite.Width, SmallFont.Regular.Width(name)) + Gap;
            // Starts a new row below the tallest entry of the last one, whose height includes 12
            // for the name.
            if (x + width > Width) (x, y, row) = (Gap, y + row + Gap, 0);
            placed.Add((name, sprite, x, y));
            x += width;
            row = Math.Max(row, sprite.Height + 12);
        }
        var sheet = new Sprite(Width, y + row + Gap).Box(0, 0, Width, y + row + Gap, Paper);
        foreach (var s in placed) sheet.Draw(s.Sprite, s.X + s.Sprite.X, s.Y + s.Sprite.Y).Write(SmallFont.Regular, s.Name, s.X, s.Y + s.Sprite.Height + 2, Text);
        sheet.Save(file, scale);
    }
}
