using static Hollowmere.Studio.Paint.Palette;

namespace Hollowmere.Studio.Paint;

/// <summary>Windows, lamps and fires that do not always burn: the thing itself gone dark, and its light by itself, to be laid over it.</summary>
internal static class Lit
{
    public static void AddLit(this Album album, string name, Func<Sprite> paint, Ramp? glass = null)
    {
        album.Add(name, () => Parted(paint(), is_light: false, glass ?? Slate));
        album.Add(name + "_lit", () => Parted(paint(), is_light: true, Slate));
    }

    private static Sprite Parted(Sprite whole, bool is_light, Ramp glass)
    {
        var part = new Sprite(whole.Width, whole.Height, whole.X, whole.Y);
        for (int row = 0; row < whole.Height; row++)
            for (int column = 0; column < whole.Width; column++)
            {
                uint seen = whole[column, row];
                bool shines = seen >> 24 == 0xfe;
                if (is_light) part[column, row] = shines ? seen : 0;
                else part[column, row] = shines ? Glass(glass, seen, column + row) : seen;
            }
        return part;
    }

    /// <summary>By day the sky lies in it, in slanting bands.</summary>
    private static uint Glass(Ramp glass, uint lit, int slant) => glass[(lit >> 8 & 255) < 110 ? 1 : slant % 9 < 2 ? 3 : 2];
}
