namespace Hollowmere.Studio.Paint;

/// <summary>
/// What walls and cliffs keep from the sun, which stands at the upper left. The ends slant, so that pieces join without a
/// seam and the last one ends as a shadow does.
/// </summary>
internal static class CastShade
{
    private const uint Deep = 0x681b1728, Rim = 0x381b1728;
    private const float Slant = .8f;

    public static void List(Album album)
    {
        album.Add("wall_shade", () => BesideWall(192));
        album.Add("wall_shade_short", () => BesideWall(116));
        album.Add("gatehouse_shade", () => BesideWall(62));
        album.Add("bastion_shade", () => BesideWall(62));
        album.Add("cliff_shade", BelowCliff);
    }

    /// <summary>Falls to the right of a wall that runs away from us, with the shadows of its merlons.</summary>
    private static Sprite BesideWall(int length)
    {
        const int wide = 42, merlon = 13, gap = 11, deep = 7;
        var s = new Sprite(wide, length + (int)(wide * Slant));
        for (int x = 0; x < wide; x++)
        {
            int top = (int)(x * Slant);
            for (int y = top; y < top + length; y++)
            {
                int edge = wide - (y % (merlon + gap) < merlon ? 0 : deep);
                if (x < edge) s[x, y] = x < edge - 2 ? Deep : Rim;
            }
        }
        return s;
    }

    /// <summary>Lies at the foot of two tiles of rock. Its lower edge is as uneven as what stands above it.</summary>
    private static Sprite BelowCliff()
    {
        const int wide = 96, high = 15;
        var s = new Sprite(wide + (int)(high * Slant), high);
        for (int x = 0; x < wide; x++)
        {
            float turn = x * MathF.Tau / wide;
            int low = (int)(10.5f + MathF.Sin(turn * 3 + 1) * 1.6f + MathF.Sin(turn * 7) * 1.3f + MathF.Sin(turn * 13) * .8f);
            for (int y = 0; y < low; y++) s[x + (int)(y * Slant), y] = y < low - 2 ? Deep : Rim;
        }
        return s;
    }
}
