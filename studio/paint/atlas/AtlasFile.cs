using System.Text;

namespace Hollowmere.Studio.Paint;

/// <summary>Writes an album as one picture with a list of its sprites beside it.</summary>
public static class AtlasFile
{
    public static int Write(Album album, string folder)
    {
        var sprites = album.Paint();
        var (width, height, places) = Packer.Pack([.. sprites.Select(s => (s.Sprite.Width, s.Sprite.Height))]);
        var sheet = new Sprite(width, height);
        var list = new StringBuilder($"atlas: {album.Name}\nsprites:\n");
        foreach (var ((name, sprite), (x, y)) in sprites.Zip(places))
        {
            Place(sheet, sprite, x, y);
            string rect = $"[{x}, {y}, {sprite.Width}, {sprite.Height}, {sprite.X}, {sprite.Y}]";
            list.Append(sprite.Border is { } b
                ? $"  {name}: {{ rect: {rect}, border: [{b.Left}, {b.Top}, {b.Right}, {b.Bottom}] }}\n"
                : $"  {name}: {rect}\n");
        }
        sheet.Save(Path.Combine(folder, album.Name + ".png"));
        File.WriteAllText(Path.Combine(folder, album.Name + ".yaml"), list.ToString());
        return sprites.Length;
    }

    /// <summary>Edge pixels are repeated once around the sprite, so that a scaled picture never takes in the neighbour.</summary>
    private static void Place(Sprite sheet, Sprite sprite, int x, int y)
    {
        for (int j = -1; j <= sprite.Height; j++)
            for (int i = -1; i <= sprite.Width; i++)
                sheet[x + i, y + j] = sprite[Math.Clamp(i, 0, sprite.Width - 1), Math.Clamp(j, 0, sprite.Height - 1)];
    }
}
