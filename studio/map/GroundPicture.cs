/*
 * Colours a bitmap by finding, for each pixel, the uppermost material at that place and averaging
 * a small square of its tile. Paint makes one Material of each name among the patches, with grass
 * at the bottom as the fallback. Rows are painted in parallel: they only read the materials, and
 * each writes its own stretch of the colour array, which goes to the canvas at the end.
 */
using System.Numerics;
using Hollowmere.Engine;
using SkiaSharp;

namespace Hollowmere.Studio.Map;

/// <summary>The ground from above: at each pixel the uppermost material, taken from its full tiles.</summary>
internal static class GroundPicture
{
    private const int Tile = 48;

    /// <summary>Where a material lies, and its colour at a place, averaged over a few art pixels.</summary>
    private sealed class Material(string name, List<GroundPatch> patches)
    {
        private readonly Sprite[] tiles = [.. Enumerable.Range(0, 96).Select(i => Sprites.Get($"ground_{name}_15_{i}")).OfType<Sprite>()];
        private readonly (GroundPatch Patch, Rect Area)[] patches = [.. patches.Select(p => (p, Around(p)))];

        /// <summary>
        /// A first, cheap test for Covers, which then asks the patch itself.
        /// </summary>
        private static Rect Around(GroundPatch patch) => patch.Flows ? patch.FlowingArea : patch.Box.Grow(0.5f);

        public bool Covers(Vector2 place)
        {
            foreach (var (patch, area) in patches)
                if (area.Contains(place) && (patch.Flows ? patch.Depth(place) > 0 : patch.InBox(new(MathF.Round(place.X), MathF.Round(place.Y))))) return true;
            return false;
        }

        public SKColor At(Vector2 place, int step)
        {
            int x = (int)MathF.Floor(place.X), y = (int)MathF.Floor(place.Y);
            // A full set of 96 repeats as a block of 12 by 8, its rows counted from the top: cell
            // (-1, 0) takes 11 + 12 * 7 = 95. The added 12 and 8 keep negative cells in range.
            // Other sets are scattered by a fixed sum.
            var tile = tiles.Length == 96 ? tiles[(x % 12 + 12) % 12 + 12 * (7 - (y % 8 + 8) % 8)] : tiles[((x * 7 + y * 13) % tiles.Length + tiles.Length) % tiles.Length];
            var pixels = Atlas.Pixels(tile.Texture.Path);
            // Keeps the square inside the tile, lest a neighbour in the atlas bleed in: with step
            // 4, column 47 becomes 44.
            int left = Math.Min((int)((place.X - x) * Tile), Tile - step), top = Math.Clamp(Tile - 1 - (int)((place.Y - y) * Tile), 0, Tile - step);
            int red = 0, green = 0, blue = 0;
            for (int i = 0; i < step * step; i++)
            {
                var colour = pixels.GetPixel((int)tile.Source.X + left + i % step, (int)tile.Source.Y + top + i / step);
                (red, green, blue) = (red + colour.Red, green + colour.Green, blue + colour.Blue);
            }
            return new((byte)(red / step / step), (byte)(green / step / step), (byte)(blue / step / step));
        }
    }

    public static void Paint(SKBitmap canvas, GroundView ground, Rect shown, float pixelsPerTile)
    {
        // At 24 pixels per tile, 2 art pixels each way make one.
        int step = Math.Clamp((int)(Tile / pixelsPerTile), 1, 4);
        Material[] materials = [new("grass", []), .. ground.Patches.GroupBy(p => p.Material).Select(g => new Material(g.Key, [.. g]))];
        materials[0].At(default, 1);                    // reads the atlas before the others need it
        var laid = new Rect(ground.Corner.X, ground.Corner.Y, ground.Width, ground.Height);
        var colours = new SKColor[canvas.Width * canvas.Height];
        Parallel.For(0, canvas.Height, row =>
        {
            for (int column = 0; column < canvas.Width; column++)
            {
                var place = new Vector2(shown.X + (column + 0.5f) / pixelsPerTile, shown.Top - (row + 0.5f) / pixelsPerTile);
                if (!laid.Contains(place)) continue;
                // Later materials lie above earlier ones, in the order in which their first
                // patches come.
                var top = Array.FindLast(materials, m => m.Covers(place)) ?? materials[0];
                colours[row * canvas.Width + column] = top.At(place, step);
            }
        });
        canvas.Pixels = colours;
    }
}
