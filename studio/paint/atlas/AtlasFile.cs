using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Hollowmere.Studio.Paint;

/// <summary>
/// Writes an album as one picture with a list of its sprites beside it. Sprites that look the same share their place; one
/// that is the mirror image of another has a rectangle that runs to the left.
/// </summary>
public static class AtlasFile
{
    /// <param name="parts">A file that tells which part of each place is painted.</param>
    public static int Write(Album album, string folder, string? parts = null)
    {
        var sprites = album.Paint();
        var (places, distinct) = Share([.. sprites.Select(s => s.Sprite)], album.MayMirror);
        var (width, height, corners) = Packer.Pack([.. distinct.Select(s => (s.Width, s.Height))]);
        var sheet = new Sprite(width, height);
        foreach (var (sprite, (x, y)) in distinct.Zip(corners)) Place(sheet, sprite, x, y);

        var list = new StringBuilder($"atlas: {album.Name}\nsprites:\n");
        foreach (var ((name, sprite), (place, mirrored)) in sprites.Zip(places))
        {
            var (x, y) = corners[place];
            string rect = mirrored
                ? $"[{x + sprite.Width}, {y}, {-sprite.Width}, {sprite.Height}, {sprite.X}, {sprite.Y}]"
                : $"[{x}, {y}, {sprite.Width}, {sprite.Height}, {sprite.X}, {sprite.Y}]";
            list.Append(sprite.Border is { } b
                ? $"  {name}: {{ rect: {rect}, border: [{b.Left}, {b.Top}, {b.Right}, {b.Bottom}] }}\n"
                : $"  {name}: {rect}\n");
        }
        PaletteFile.Save(sheet, Path.Combine(folder, album.Name + ".png"));
        File.WriteAllText(Path.Combine(folder, album.Name + ".yaml"), list.ToString());
        if (parts is not null) File.WriteAllLines(parts, distinct.Zip(corners, (sprite, corner) => TellPart(sprite, corner, height)).Prepend("# place in the atlas, painted part: x, y from below, width, height"));
        return sprites.Length;
    }

    private static string TellPart(Sprite sprite, (int X, int Y) corner, int height)
    {
        var painted = sprite.Trimmed();
        int x = corner.X + sprite.X - painted.X, y = corner.Y + sprite.Y - painted.Y;
        return $"{corner.X},{height - corner.Y - sprite.Height},{sprite.Width},{sprite.Height},{x},{height - y - painted.Height},{painted.Width},{painted.Height}";
    }

    /// <summary>For each sprite the number of the picture that it shows, and whether it shows it mirrored.</summary>
    private static ((int Place, bool Mirrored)[] Places, List<Sprite> Distinct) Share(Sprite[] sprites, bool mirror)
    {
        var known = new Dictionary<string, int>();
        var distinct = new List<Sprite>();
        var places = new (int, bool)[sprites.Length];
        for (int i = 0; i < sprites.Length; i++)
        {
            string key = Key(sprites[i]);
            if (known.TryGetValue(key, out int place)) places[i] = (place, false);
            else if (mirror && known.TryGetValue(Key(sprites[i].Mirrored()), out place)) places[i] = (place, true);
            else
            {
                known[key] = distinct.Count;
                places[i] = (distinct.Count, false);
                distinct.Add(sprites[i]);
            }
        }
        return (places, distinct);
    }

    private static string Key(Sprite sprite) => $"{sprite.Width}x{sprite.Height} {Convert.ToHexString(SHA256.HashData(MemoryMarshal.AsBytes(sprite.Pixels)))}";

    /// <summary>Edge pixels are repeated once around the sprite, so that a scaled picture never takes in the neighbour.</summary>
    private static void Place(Sprite sheet, Sprite sprite, int x, int y)
    {
        for (int j = -1; j <= sprite.Height; j++)
            for (int i = -1; i <= sprite.Width; i++)
                sheet[x + i, y + j] = sprite[Math.Clamp(i, 0, sprite.Width - 1), Math.Clamp(j, 0, sprite.Height - 1)];
    }
}
