/*
 * Enters the parish houses in the album; they differ in the values given to House. AddLit calls
 * the painter separately for the dark sprite and for its light, so each house has a fixed seed to
 * make the two fit.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>The houses of the parish.</summary>
internal static class Village
{
    public static void List(Album album)
    {
        album.AddLit("house_player", () => new House(112, 50, 46, Wall.Stone, Roof.Thatch) { Door = 18, Windows = [-30], Chimney = -36 }.Paint(2));
        // The sign takes up 9 to 28, between the door frame, which ends at 3, and the sill of the
        // window at 44.
        album.AddLit("house_tavern", () => new House(176, 58, 56, Wall.Timber, Roof.Tile) { Door = -10, Windows = [-66, -40, 44, 68], Chimney = 62, Gable = 40, Extra = p => Sign(p, 18, -44) }.Paint(4));
        album.AddLit("house_smithy", () => new House(120, 50, 44, Wall.Stone, Roof.Tile) { Door = -30, Windows = [28], Chimney = 40 }.Paint(5));
        // It has no window and no gable, so nothing shines and one sprite is enough.
        album.Add("house_barn", () => new House(130, 56, 56, Wall.Boards, Roof.Thatch) { Door = 0 }.Paint(6));
        album.AddLit("house_village_1", () => new House(104, 50, 48, Wall.Timber, Roof.Thatch) { Door = -20, Windows = [22], Chimney = 30 }.Paint(7));
        album.AddLit("house_village_2", () => new House(124, 52, 50, Wall.Timber, Roof.Tile) { Door = 26, Windows = [-40, -12], Gable = -20 }.Paint(8));
        album.AddLit("house_village_3", () => new House(110, 50, 44, Wall.Stone, Roof.Slate) { Door = -24, Windows = [8, 34], Chimney = -38 }.Paint(9));
    }

    /// <summary>
    /// (x, y) lies on the bracket, and the board hangs from 4 below it.
    /// </summary>
    private static void Sign(Picture p, float x, float y)
    {
        p.Part().Rod(Wood, 3, 1.6f, 2.4f, x - 9, y, x + 10, y);
        p.Line(Metal, 2, 1, x - 5, y, x - 5, y + 5);
        p.Line(Metal, 2, 1, x + 6, y, x + 6, y + 5);
        p.Part().Fill(Rect(x - 9, y + 4, 19, 14, 1), Wood, 3.8f, 2.6f);
        p.Fill(Rect(x - 3, y + 8, 6, 7, 1), Gold, 4, 3);
        p.Dot((int)x - 3, (int)y + 7, 6, 2, Bone, 5);
        p.Dot((int)x + 3, (int)y + 10, 2, 3, Gold, 3);
    }
}
