using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.TileNoise;

namespace Hollowmere.Studio.Paint;

/// <summary>
/// The market square: round stones, set one by one, among them some that a mason had left over. Where people walk they are
/// pale and close, where nobody does grass has found the joints.
/// </summary>
internal static class Paving
{
    private const int Size = 8, Columns = Expanse.Width / Size, Rows = Expanse.Height / Size;
    private const float WellWorn = .56f, Forgotten = .37f;

    private readonly record struct Cobble(int Column, int Row, float X, float Y, float Reach);

    public static uint At(int x, int y)
    {
        var (stone, joint) = Find(x, y);
        float worn = Expanse.Patches((stone.X + Expanse.Width) % Expanse.Width, (stone.Y + Expanse.Height) % Expanse.Height), own = Hash(stone.Column, stone.Row, 4);
        if (joint < (worn > WellWorn ? 1.2f : 1.7f)) return worn < Forgotten && own < .7f ? Grass[own < .25f ? 3 : 2] : worn > WellWorn && own > .4f ? Earth[2] : Earth[1];
        int tone = own < (worn > WellWorn ? .12f : worn < Forgotten ? .7f : .4f) ? 2 : 3;
        if (y < stone.Y - 2 - stone.Reach && x < stone.X + 1 && own > .3f) tone++;
        else if (y > stone.Y + 2 + stone.Reach) tone--;
        return (own is > .5f and < .52f ? Earth : Stone)[tone];
    }

    /// <summary>The stone at a place, and how far its neighbour is.</summary>
    private static (Cobble Stone, float Joint) Find(int x, int y)
    {
        float nearest = 99, second = 99;
        Cobble stone = default;
        for (int row = y / Size - 2; row <= y / Size + 2; row++)
        {
            for (int column = x / Size - 2; column <= x / Size + 2; column++)
            {
                var other = Lay(column, row);
                float far = MathF.Sqrt((x - other.X) * (x - other.X) + (y - other.Y) * (y - other.Y) * 1.5f) - other.Reach;
                if (far < nearest) (second, nearest, stone) = (nearest, far, other);
                else if (far < second) second = far;
            }
        }
        return (stone, second - nearest);
    }

    private static Cobble Lay(int column, int row)
    {
        int i = (column + Columns) % Columns, j = (row + Rows) % Rows;
        return new(i, j, (column + .5f + (Hash(i, j, 1) - .5f) * .6f + j % 2 * .4f) * Size, (row + .5f + (Hash(i, j, 2) - .5f) * .45f) * Size, Hash(i, j, 3) < .07f ? 3.4f : 0);
    }
}
