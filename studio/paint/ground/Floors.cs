using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.TileNoise;

namespace Hollowmere.Studio.Paint;

/// <summary>Laid floors: their joints are the same in every tile, only the tones change.</summary>
internal static class Floors
{
    /// <summary>Where the joints of each course lie.</summary>
    private static readonly int[][] flagJoints = [[4, 24, 38], [12, 30, 46], [6, 20, 40], [14, 34, 47]];
    private static readonly int[][] boardJoints = [[20], [44], [8], [32], [14], [38]];

    public static uint Flags(GroundTile t, int x, int y) => Slabs(t, x, y, 3);
    public static uint Crypt(GroundTile t, int x, int y) => Slabs(t, x, y, 2);

    private static uint Slabs(GroundTile t, int x, int y, int tone)
    {
        int high = Tile / flagJoints.Length, row = y / high, inRow = y % high;
        var (slab, inSlab) = Find(flagJoints[row], x);
        if (inRow == 0 || inSlab == 0) return Stone[tone - 2];
        float own = Shade(t, row, slab, flagJoints[row]);
        int shade = own < .2f ? -1 : own > .86f ? 1 : 0;
        if (inRow == 1 && inSlab > 1 && own > .35f) shade++;
        float wear = t.Noise.Patches(x, y, 6, 8);
        if (wear > .76f) shade++;
        else if (wear < .2f) shade--;
        return Stone[tone + Math.Clamp(shade, -1, 1)];
    }

    public static uint Boards(GroundTile t, int x, int y)
    {
        int row = y / 8, inRow = y % 8;
        var (board, inBoard) = Find(boardJoints[row], x);
        bool joint = inRow == 0 || inBoard == 0, nail = inBoard is 2 or 46 && inRow is 2 or 6;
        if (joint || nail) return Wood[1];
        float grain = t.Noise[x, y, 4, 24, 9], own = Hash(row, board, 3);
        return Wood[(own > .7f ? 3 : 2) + (grain > .74f ? 1 : 0) - (grain < .14f ? 1 : 0)];
    }

    /// <summary>Which slab of a course x lies on, and how far from its left joint.</summary>
    private static (int Slab, int Distance) Find(int[] joints, int x)
    {
        int slab = Array.FindLastIndex(joints, joint => joint <= x);
        return slab >= 0 ? (slab, x - joints[slab]) : (joints.Length - 1, x + Tile - joints[^1]);
    }

    /// <summary>The slab that runs over the side of the tile must look the same in all.</summary>
    private static float Shade(GroundTile t, int row, int slab, int[] joints) => Hash(row, slab, slab == joints.Length - 1 ? 1 : t.Variant + 2);

    /// <summary>Round stones, set one by one; at the border only whole ones remain.</summary>
    public static uint Cobble(GroundTile t, int x, int y)
    {
        const int cells = 6, size = Tile / cells;
        float nearest = 99, second = 99;
        (int I, int J, float X, float Y) stone = default;
        for (int j = y / size - 1; j <= y / size + 1; j++)
        {
            for (int i = x / size - 1; i <= x / size + 1; i++)
            {
                int wi = (i + cells) % cells, wj = (j + cells) % cells;
                float sx = (i + .5f + (Hash(wi, wj, 1) - .5f) * .5f + wj % 2 * .4f) * size, sy = (j + .5f + (Hash(wi, wj, 2) - .5f) * .4f) * size;
                float far = MathF.Sqrt((x - sx) * (x - sx) + (y - sy) * (y - sy) * 1.5f);
                if (far < nearest) (second, nearest, stone) = (nearest, far, (wi, wj, sx, sy));
                else if (far < second) second = far;
            }
        }
        if (t.Depth(stone.X, stone.Y) < 1) return 0;
        if (second - nearest < 1.6f) return Earth[1];
        bool rim = TileNoise.Freedom(stone.X, stone.Y) < .4f;
        int tone = Hash(stone.I, stone.J, rim ? 3 : t.Variant + 9) switch { < .3f => 2, _ => 3 };
        return Stone[tone + (y < stone.Y - 1.5f && x < stone.X + 1.5f ? 1 : 0) - (y > stone.Y + 2 ? 1 : 0)];
    }
}
