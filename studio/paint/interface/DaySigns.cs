/*
 * Paints two medals for each day, one dull and one lit, and a golden disc as the glow. List walks
 * through Beasts, whose order gives the numbers 1 to 6 in the names. Medal lays three discs, large
 * to small, and then the beast over them, dot by dot.
 */
using static Hollowmere.Studio.Paint.Palette;

namespace Hollowmere.Studio.Paint;

/// <summary>The six beasts of the church window, one for each day, in the order of the faults they stand for. They light up one by one.</summary>
internal static class DaySigns
{
    private const int Size = 15;

    private static readonly (Ramp Ramp, string[] Beast)[] Beasts =
    [
        (Grass, ["  ###  # #", " #   #  ##", " # # #  ##", " #  ## ###", "  ####### ", "######### "]),                               // snail
        (Gold, ["    #    ", "##  #  ##", "### # ###", " ####### ", "   ###   ", "   ###   ", "    #    "]),                      // hornet
        (Slate, ["      ## ", "     ####", "    ###  ", "   ####  ", "  ####   ", " ### #   ", "##       "]),                     // magpie
        (Water, ["      ## ", "      ###", "      #  ", "#    ##  ", " ####### ", "  #####  ", "   # #   "]),                     // goose
        (Red, ["##     ##", " ##   ## ", "  #####  ", "## ### ##", "   ###   ", "   ###   ", "    #    "]),                       // goat
        (Plum, ["  # # #  ", "# # # # #", " ####### ", "# ##### #", "  #####  ", "   ###   ", "    ##   "]),                      // peacock
    ];

    public static void List(Album album)
    {
        for (int i = 0; i < Beasts.Length; i++)
        {
            // Locals of the loop body, so that each function keeps its own beast; through i it
            // could read a counter that has moved on.
            var (ramp, beast) = Beasts[i];
            album.Add($"day_sign_{i + 1}", () => Medal(beast, Wood[2], Wood[3], Slate[1], Bone[3]));
            album.Add($"day_sign_{i + 1}_lit", () => Medal(beast, Gold[3], Gold[5], ramp[2], Bone[5]));
        }
        album.Add("day_glow", () => Disc(new Sprite(19, 19, 9, 9), 9, Gold[5]));
    }

    private static Sprite Medal(string[] beast, uint rim, uint shine, uint ground, uint ink)
    {
        var s = Disc(Disc(Disc(new Sprite(Size, Size, Size / 2, Size / 2), 7, Wood[0]), 6, rim), 5, ground).Box(5, 1, 5, 1, shine);
        // The first row sets the width for all. A height of 7 gives top 4; the snail's 6 gives 5,
        // as the odd row left over goes above.
        int left = (Size - beast[0].Length) / 2, top = (Size - beast.Length + 1) / 2;
        for (int y = 0; y < beast.Length; y++)
            for (int x = 0; x < beast[y].Length; x++)
                if (beast[y][x] == '#') s[left + x, top + y] = ink;
        return s;
    }

    /// <summary>
    /// Adding the radius to its square rounds the shape: at radius 7 the top row has 5 pixels
    /// instead of 1. The sprite must be square, with room for the radius around its middle.
    /// </summary>
    private static Sprite Disc(Sprite s, int radius, uint color)
    {
        int middle = s.Width / 2;
        for (int y = -radius; y <= radius; y++)
            for (int x = -radius; x <= radius; x++)
                if (x * x + y * y <= radius * radius + radius) s[middle + x, middle + y] = color;
        return s;
    }
}
