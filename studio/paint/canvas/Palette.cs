namespace Hollowmere.Studio.Paint;

/// <summary>
/// A material: six colours from outline (0) over deep shadow, shadow, middle, light to highlight (5).
/// Hue always drifts: shadows towards blue-violet, lights towards yellow.
/// </summary>
public sealed record Ramp(int Id, uint[] Colours)
{
    public uint this[int step] => Colours[Math.Clamp(step, 0, 5)];
}

/// <summary>Every colour of the game. Ramps share colours, so the whole world keeps one mood.</summary>
public static class Palette
{
    private const uint Ink = 0x1b1728, Moss = 0x15292f, Umber = 0x2a1a27;       // the three outline colours
    private const uint Solid = 0xff000000;
    public const uint Shining = 0xfe000000;                                     // alpha 254 tells the light shader to leave a pixel bright

    private static readonly List<Ramp> ramps = [];

    public static readonly Ramp
        Stone = New(Ink, 0x3d3a54, 0x5e5b73, 0x858392, 0xb0aca9, 0xe7dab6),
        Slate = New(Ink, 0x2b304e, 0x394a6f, 0x54738f, 0x87a5b3, 0xc2d9d3),
        Grass = New(Moss, 0x22483f, 0x396741, 0x4b7a42, 0x688f45, 0xaebd5c),
        Green = New(Moss, 0x22483f, 0x396741, 0x4b7a42, 0x688f45, 0xaebd5c),       // as grass, but with an outline: fruit, cloth, glass
        Leaf = New(Moss, 0x1c3c46, 0x28594c, 0x43794a, 0x688f45, 0xaebd5c),
        Wood = New(Umber, 0x4b2f38, 0x704a41, 0x9a6c4b, 0xc59763, 0xebc88c),
        Earth = New(Umber, 0x4a3539, 0x6b4e45, 0x8c6d53, 0xb3926a, 0xdabf8d),
        Red = New(Umber, 0x5d2138, 0x943443, 0xc7554a, 0xe88c62, 0xf7c18f),
        Gold = New(Umber, 0x6c4229, 0xa06c30, 0xcf9d40, 0xf6c658, 0xfde894),
        Skin = New(Umber, 0x84464a, 0xb8765b, 0xdfa47c, 0xf4cca0, 0xfde8c8),
        Plum = New(Ink, 0x41284f, 0x6d4174, 0xa3659a, 0xd69cba, 0xf2d1d4),
        Metal = New(Ink, 0x3d3a54, 0x54738f, 0x87a5b3, 0xc2d9d3, 0xfffae0),
        Bone = New(Umber, 0x6b4e45, 0xa28d7a, 0xc9b694, 0xe7dab6, 0xfffae0),
        Water = New(Ink, 0x1f3350, 0x2a5068, 0x3d7681, 0x78a9a4, 0xc2d9d3),
        Clay = New(Umber, 0x4b2f38, 0x7a3f41, 0xa05a4b, 0xc07a5e, 0xe0a07a),
        Orange = New(Umber, 0x6c4229, 0xa06c30, 0xd96b3c, 0xf0923f, 0xf6c658),
        Coal = New(0x120f1c, Ink, 0x2b2a40, 0x3d3a54, 0x5e5b73, 0x858392),
        Flame = Glow(0xa06c30, 0xd96b3c, 0xf0923f, 0xf6c658, 0xfde894, 0xfffae0),
        Wisp = Glow(0x2a5068, 0x3d7681, 0x5fb3a0, 0x9be0b8, 0xd6f7d0, 0xfffae0);     // ghosts and green fire

    /// <summary>The turf of each place: common grass, halfway to what the place is made of. Like grass, they have no outline.</summary>
    public static readonly Ramp
        Straw = Between(Grass, Gold, .34f),             // Ferring Field
        Heath = Between(Grass, Stone, .38f),            // the wind at the West Gate
        Mould = Between(Leaf, Earth, .42f),             // under the trees of North Wood
        Grit = Between(Earth, Stone, .55f),             // trodden stone dust
        Ochre = Between(Gold, Stone, .42f);             // the quarry's stone; this one has an outline

    private static Ramp Between(Ramp a, Ramp b, float part) => New([.. Enumerable.Range(0, 6).Select(i => Mix(a[i], b[i], part) & 0xffffff)]);
    public static bool IsTurf(int ramp) => ramp == Grass.Id || ramp == Straw.Id || ramp == Heath.Id || ramp == Mould.Id;

    private static Ramp New(params uint[] rgb) => Add(Solid, rgb);
    private static Ramp Glow(params uint[] rgb) => Add(Shining, rgb);

    private static Ramp Add(uint alpha, uint[] rgb)
    {
        var ramp = new Ramp(ramps.Count + 1, [.. rgb.Select(colour => alpha | colour)]);
        ramps.Add(ramp);
        return ramp;
    }

    /// <summary>A solid colour between two, for the faintest marks on large surfaces.</summary>
    public static uint Mix(uint a, uint b, float part)
    {
        uint mixed = Solid;
        for (int shift = 0; shift < 24; shift += 8)
        {
            float from = a >> shift & 255, to = b >> shift & 255;
            mixed |= (uint)(from + (to - from) * part) << shift;
        }
        return mixed;
    }

    internal static Ramp ById(int id) => ramps[id - 1];
}
