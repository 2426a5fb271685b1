namespace Hollowmere.Studio.Sound;

/// <summary>Plays one note: its pitch, its length in seconds, how hard it is struck (about 0..1).</summary>
public delegate Signal Player(float hertz, float seconds, float strength, Random chance);

/// <param name="Lowest">The lowest key on which the instrument places the root of a chord, middle C being 60.</param>
public sealed record Instrument(Player Play, int Lowest)
{
    public static readonly IReadOnlyDictionary<string, Instrument> All = new Dictionary<string, Instrument>
    {
        ["lute"] = new(Plucked.Lute, 45),
        ["bass"] = new(Plucked.BassLute, 33),
        ["harp"] = new(Plucked.Harp, 57),
        ["organ"] = new(Pipes.Principal, 48),
        ["stopped"] = new(Pipes.Stopped, 45),
        ["pedal"] = new(Pipes.Pedal, 33),
        ["flute"] = new(Pipes.Flute, 60),
        ["viol"] = new(Bowed.Viol, 48),
        ["drone"] = new(Bowed.Wheel, 38),
        ["choir"] = new(Sung.Choir, 50),
        ["bell"] = new(Struck.Bell, 60),
        ["tabor"] = new(Struck.Tabor, 45),
        ["drum"] = new(Struck.Drum, 33),
    };
}
