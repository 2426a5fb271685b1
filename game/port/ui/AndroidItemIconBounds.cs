using System.Globalization;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>
/// Which part of an item's icon is painted. The studio writes the list together with the icons: their cell in the atlas and
/// the painted part of it, each as x, y, width and height, in pixels from the atlas's lower left corner.
/// </summary>
public static class AndroidItemIconBounds
{
    public const string Atlas = "icons", ResourceName = "Kestrune/ItemIconBounds";

    private const int Numbers = 8;

    private static Dictionary<Rect, Rect>? regions;

    /// <summary>From the icon's own lower left corner. False for sprites that are no item icons.</summary>
    public static bool TryGetVisiblePixels(Sprite sprite, out Rect visible)
    {
        var source = sprite.Source;
        visible = new(0, 0, sprite.Width, sprite.Height);
        if (Path.GetFileNameWithoutExtension(sprite.Texture.Path.AsSpan()) is not Atlas) return false;
        regions ??= Parse(Resources.Load<string>(ResourceName) ?? "", sprite.Texture.Width, sprite.Texture.Height);
        var cell = new Rect(source.X, sprite.Texture.Height - source.Top, source.Width, source.Height);
        if (!regions.TryGetValue(cell, out var painted)) return false;
        visible = painted with { X = painted.X - cell.X, Y = painted.Y - cell.Y };
        return true;
    }

    /// <summary>A line that is wrong is left out and told once.</summary>
    public static Dictionary<Rect, Rect> Parse(string data, int width, int height)
    {
        var found = new Dictionary<Rect, Rect>();
        var atlas = new Rect(0, 0, width, height);
        foreach (string line in data.Split('\n').Select(static line => line.TrimEnd('\r')))
        {
            if (line is "" or ['#', ..]) continue;
            if (Read(line) is not [var cell, var painted]) Log.Error($"{ResourceName}: Invalid QH1 item atlas rectangle. ({line})");
            else if (painted.Width < 1 || painted.Height < 1 || cell.Intersect(painted) != painted || atlas.Intersect(cell) != cell)
                Log.Error($"{ResourceName}: QH1 item atlas rectangle is out of bounds. ({line})");
            else if (!found.TryAdd(cell, painted)) Log.Error($"{ResourceName}: this cell was there before. ({line})");
        }
        return found;
    }

    private static Rect[]? Read(string line)
    {
        string[] cells = line.Split(',');
        int[] n = new int[Numbers];
        if (cells.Length != Numbers) return null;
        for (int i = 0; i < Numbers; i++) if (!int.TryParse(cells[i], NumberStyles.Integer, CultureInfo.InvariantCulture, out n[i])) return null;
        return [new(n[0], n[1], n[2], n[3]), new(n[4], n[5], n[6], n[7])];
    }
}
