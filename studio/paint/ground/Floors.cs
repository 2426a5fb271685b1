/*
 * Computes the colour of single pixels for floors of slabs and boards. The joints of each course
 * are laid out once, when the class is initialised; Slab and Boards look up the piece under a
 * pixel with Find and shade it by a hash of course and piece. Courses and noise close on
 * themselves at the size of an Expanse, so its opposite sides meet.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.TileNoise;

namespace Hollowmere.Studio.Paint;

/// <summary>Laid floors, course by course: slabs and boards are as long as they came, and worn where most people walk.</summary>
internal static class Floors
{
    /// <summary>
    /// Both must divide Expanse.Height, or the last pixels would fall in a course that Lay has not
    /// made.
    /// </summary>
    private const int SlabHigh = 12, BoardHigh = 8;

    private static readonly int[][] slabs = Lay(SlabHigh, 13, 27, 1);
    private static readonly int[][] boards = Lay(BoardHigh, 34, 96, 2);

    public static uint Flags(int x, int y) => Slab(x, y, 3);
    public static uint Crypt(int x, int y) => Slab(x, y, 2);

    private static uint Slab(int x, int y, int tone)
    {
        int row = y / SlabHigh, inRow = y % SlabHigh;
        var (slab, inSlab) = Find(slabs[row], x);
        if (inRow == 0 || inSlab == 0) return Stone[tone - 2];
        float own = Hash(row, slab, 3), worn = Expanse.Patches(x, y) * .65f + Soft(x / 8f, y / 6f, 5, Expanse.Width / 8, Expanse.Height / 6) * .35f;
        int shade = own < .2f ? -1 : own > .88f ? 1 : 0;
        if (inRow == 1 && inSlab > 1 && own > .35f) shade++;
        if (worn > .62f) shade++;
        else if (worn < .32f) shade--;
        // The clamp keeps a slab clear of the joint tone: with tone 2, joints are 0 and slabs 1 to
        // 3.
        return Stone[tone + Math.Clamp(shade, -1, 1)];
    }

    public static uint Boards(int x, int y)
    {
        int row = y / BoardHigh, inRow = y % BoardHigh;
        var (board, inBoard) = Find(boards[row], x);
        // Reads as column 2 and either row 2 or row 6.
        bool nail = inBoard is 2 && inRow is 2 or 6;
        if (inRow == 0 || inBoard == 0 || nail) return Wood[1];
        float grain = Soft(x / 12f, y / 2f, 9, Expanse.Width / 12, Expanse.Height / 2), own = Hash(row, board, 4);
        return Wood[(own > .68f ? 3 : 2) + (grain > .82f ? 1 : 0) - (grain < .1f ? 1 : 0)];
    }

    /// <summary>Where the joints of each course lie, from left to right.</summary>
    private static int[][] Lay(int high, int shortest, int longest, int seed) => [.. Enumerable.Range(0, Expanse.Height / high).Select(row =>
    {
        var joints = new List<int>();
        int begin = (int)(Hash(row, 0, seed) * Expanse.Width);
        // Stopping at Width - shortest keeps the closing piece from being too short, though it may
        // exceed longest.
        for (int x = 0; x <= Expanse.Width - shortest; x += shortest + (int)(Hash(row, joints.Count, seed + 10) * (longest - shortest))) joints.Add((begin + x) % Expanse.Width);
        // The modulo breaks the order, and Find needs it ascending.
        return joints.Order().ToArray();
    })];

    /// <summary>Which piece of a course x lies on, and how far from its left joint.</summary>
    private static (int Piece, int Distance) Find(int[] joints, int x)
    {
        // Left of the first joint lies the last piece, come round: with the last joint at 560, x 5
        // is 21 pixels into it.
        int piece = Array.FindLastIndex(joints, joint => joint <= x);
        return piece >= 0 ? (piece, x - joints[piece]) : (joints.Length - 1, x + Expanse.Width - joints[^1]);
    }
}
