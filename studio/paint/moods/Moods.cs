namespace Hollowmere.Studio.Paint;

/// <summary>
/// Colour tables that give the finished picture a mood. Each says where a colour goes; the file holds 16 squares side by
/// side, one for each step of blue, with red to the right and green downwards.
/// </summary>
public static class Moods
{
    private const int Steps = 16;

    public static int PaintAll(string folder)
    {
        Directory.CreateDirectory(folder);
        var moods = new (string Name, Func<Tone, Tone> Change)[]
        {
            ("day", c => c.Saturate(1.04f).Contrast(1.02f)),
            ("morning", c => c.Saturate(.92f).Tint(1.04f, 1, .98f).Lift(.03f, .025f, .05f)),
            ("evening", c => c.Saturate(1.02f).Tint(1.04f, .98f, .96f).Contrast(1.03f).Lift(.012f, 0, .02f)),
            ("night", c => c.WhereDark(dark => dark.Saturate(.72f).Tint(.86f, .93f, 1.04f).Lift(0, .005f, .02f))),
            ("rain", c => c.Saturate(.62f).Tint(.92f, .97f, 1.02f).Contrast(.93f)),
            ("fog", c => c.Saturate(.7f).Contrast(.86f).Lift(.05f, .055f, .06f)),
            ("inside", c => c.Saturate(1.05f).Tint(1.05f, .98f, .9f).Contrast(1.06f)),
            ("crypt", c => c.Saturate(.78f).Tint(.9f, 1.02f, 1.03f).Contrast(1.1f)),
            ("vault", c => c.Tint(1.04f, .99f, .94f).Contrast(1.05f)),
            ("pit", c => c.Saturate(1.02f).Tint(1.05f, .97f, .93f).Contrast(1.06f)),
            ("cave", c => c.Tint(.95f, 1.02f, 1).Contrast(1.06f)),
            ("cave_silver", c => c.WhereCold(.75f, .82f, 1, 1.22f).Contrast(1.06f)),
            ("cave_amber", c => c.WhereCold(.75f, 1.34f, .92f, .5f).Contrast(1.06f)),
            ("cave_violet", c => c.WhereCold(.75f, .95f, .62f, 1.2f).Contrast(1.06f)),
            ("acre", c => c.Saturate(.95f).Tint(1, .99f, 1.04f).Contrast(1.06f)),
            ("memory", c => c.Saturate(.12f).Tint(1.1f, 1, .82f)),
        };
        foreach (var (name, change) in moods) Paint(change).Save(Path.Combine(folder, name + ".png"));
        return moods.Length;
    }

    private static Sprite Paint(Func<Tone, Tone> change)
    {
        var table = new Sprite(Steps * Steps, Steps);
        for (int blue = 0; blue < Steps; blue++)
            for (int green = 0; green < Steps; green++)
                for (int red = 0; red < Steps; red++)
                    table[blue * Steps + red, green] = change(new Tone(red, green, blue) * (1f / (Steps - 1))).Packed;
        return table;
    }

    /// <summary>A colour from 0 to 1 with the few things a mood does to it.</summary>
    private readonly record struct Tone(float R, float G, float B)
    {
        public static Tone operator *(Tone c, float by) => new(c.R * by, c.G * by, c.B * by);

        public static Tone operator +(Tone a, Tone b) => new(a.R + b.R, a.G + b.G, a.B + b.B);

        public Tone Saturate(float by)
        {
            float grey = R * .3f + G * .59f + B * .11f;
            return new(grey + (R - grey) * by, grey + (G - grey) * by, grey + (B - grey) * by);
        }

        public Tone Tint(float r, float g, float b) => new(R * r, G * g, B * b);
        public Tone Lift(float r, float g, float b) => new(R + r * (1 - R), G + g * (1 - G), B + b * (1 - B));
        public Tone Contrast(float by) => new((R - .4f) * by + .4f, (G - .4f) * by + .4f, (B - .4f) * by + .4f);

        /// <summary>Leaves bright warm colours alone: lamplight stays gold at night.</summary>
        public Tone WhereDark(Func<Tone, Tone> change)
        {
            float lit = Math.Clamp((R * .75f + G * .35f - B * .55f) * 2.4f - .35f, 0, 1);
            return change(this) * (1 - lit) + this * lit;
        }

        /// <summary>Dips what is blue or green into another colour, and leaves whoever goes there as he is.</summary>
        public Tone WhereCold(float by, float r, float g, float b)
        {
            float cold = Math.Clamp(((G + B) / 2 - R) / (MathF.Max(G, B) + .02f) * 4, 0, 1) * by;
            return this * (1 - cold) + new Tone(r, g, b) * ((G + B) / 2 * cold);
        }

        public uint Packed => 0xff000000 | Byte(R) << 16 | Byte(G) << 8 | Byte(B);
        private static uint Byte(float v) => (uint)(Math.Clamp(v, 0, 1) * 255 + .5f);
    }
}
