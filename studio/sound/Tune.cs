/*
 * Reads a tune's text into a flat list of notes, timed in beats from the start. The constructor
 * goes through the lines once: settings come before the first section, section lines are only
 * stored, and a play line turns the named sections into notes at once. Sections must therefore
 * stand above the play line that names them. Beats is the shared clock: it holds the start of the
 * section being played and, in the end, the length of the piece.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Hollowmere.Studio.Sound;

/// <param name="At">Beats since the start.</param>
public readonly record struct Note(string Instrument, double At, double Beats, int Key, bool Accent);

/// <summary>
/// A piece of music as its text tells it. <c>tunes/README.md</c> explains the notation.
/// </summary>
public sealed partial class Tune
{
    private readonly Dictionary<string, List<string>> sections = [];
    private Mode mode = new("d", "dorian");

    public string Name { get; }
    public double BeatSeconds { get; private set; } = 1;
    public int Meter { get; private set; } = 4;
    public Room Room { get; private set; } = Room.Hall;
    public float RoomShare { get; private set; } = 0.3f;
    public Dictionary<string, (float Gain, float Pan)> Mix { get; } = [];
    public List<Note> Notes { get; } = [];
    public double Beats { get; private set; }

    public Tune(string name, string text)
    {
        Name = name;
        List<string>? section = null;
        // Trimming and dropping empty entries together guarantee that line[0] exists, even where
        // the text has blank lines or Windows line ends.
        foreach (string line in text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (line[0] == '#') continue;
            // A section name used twice starts afresh, and later play lines get the newer one.
            if (line[0] == '[') sections[line.Trim('[', ']')] = section = [];
            else if (line.StartsWith("play ")) Play(line[5..].Split(' '));
            else if (section is null) Set(line.Split(' ', StringSplitOptions.RemoveEmptyEntries));
            else section.Add(line);
        }
    }

    private void Set(string[] words)
    {
        float Number(int at) => float.Parse(words[at], CultureInfo.InvariantCulture);
        switch (words[0])
        {
            // Beats per minute become seconds per beat: 120 gives 0.5.
            case "tempo": BeatSeconds = 60 / Number(1); break;
            case "meter": Meter = (int)Number(1); break;
            case "key": mode = new(words[1], words[2]); break;
            case "mix": Mix[words[1]] = (Number(2), Number(3)); break;
            case "room":
                Room = words[1] switch
                {
                    "chamber" => Room.Chamber,
                    "hall" => Room.Hall,
                    "church" => Room.Church,
                    "crypt" => Room.Crypt,
                    _ => throw Fault($"no room is called '{words[1]}'"),
                };
                RoomShare = Number(2);
                break;
            default: throw Fault($"'{words[0]}' means nothing before the first section");
        }
    }

    private void Play(string[] order)
    {
        foreach (string name in order)
        {
            var lines = sections[name];
            // The chords line decides how many bars the section lasts, wherever it stands among
            // the section's lines; a section without one makes First throw.
            var chords = Bars(lines.First(line => line.StartsWith("chords "))[7..]);
            foreach (var line in lines.Where(line => !line.StartsWith("chords ")))
            {
                int gap = line.IndexOf(' ');
                string instrument = line[..gap], music = line[gap..].Trim();
                // A pattern repeats to fill the chords, but a melody must bring exactly as many
                // bars as they have.
                if (music.StartsWith("over ")) PlayPattern(instrument, Bars(music[5..]), chords);
                else PlayMelody(instrument, Bars(music), chords.Length);
            }
            // Moved on only after all the lines, so that the instruments of a section start
            // together.
            Beats += chords.Length * Meter;
        }
    }

    private static string[][] Bars(string music) =>
        [.. music.Split('|').Select(bar => bar.Split(' ', StringSplitOptions.RemoveEmptyEntries))];

    private void PlayPattern(string instrument, string[][] pattern, string[][] chords)
    {
        int lowest = Instrument.All[instrument].Lowest;
        for (int bar = 0; bar < chords.Length; bar++)
        {
            // A pattern of 2 bars over 4 chord bars is played 1, 2, 1, 2.
            var steps = pattern[bar % pattern.Length];
            // Steps share the bar evenly: 8 steps in a meter of 4 last half a beat each.
            double length = Meter / (double)steps.Length;
            for (int i = 0; i < steps.Length; i++)
            {
                if (steps[i] is "." or "-") continue;
                // Counts the step and the dashes right after it, up to the bar's end: in "1 - - 3"
                // the first note is held for 3 steps.
                int held = steps.Skip(i + 1).TakeWhile(step => step == "-").Count() + 1;
                // Whole-number division spreads the chords over the steps: with 8 steps and 2
                // chords, steps 0 to 3 take the first and 4 to 7 the second.
                string chord = chords[bar][i * chords[bar].Length / steps.Length];
                foreach (string step in steps[i].Split('+'))
                    Notes.Add(new(instrument, Beats + bar * Meter + i * length, held * length,
                        mode.ChordKey(chord, int.Parse(step), lowest), i == 0));
            }
        }
    }

    private void PlayMelody(string instrument, string[][] bars, int expected)
    {
        if (bars.Length != expected) throw Fault($"{instrument} has {bars.Length} bars, the chords {expected}");
        for (int bar = 0; bar < bars.Length; bar++)
        {
            double start = Beats + bar * Meter, at = start;
            foreach (string word in bars[bar]) at += PlayWord(instrument, word, at, at == start);
            // The tolerance absorbs rounding, as when thirds of a beat are added up.
            if (Math.Abs(at - start - Meter) > 0.001)
                throw Fault($"bar {bar + 1} of {instrument} lasts {at - start} beats: {string.Join(' ', bars[bar])}");
        }
    }

    /// <summary>
    /// Adds the word's notes and returns its length in beats, by which the caller moves on. Rests
    /// add nothing but still take their time.
    /// </summary>
    private double PlayWord(string instrument, string word, double at, bool accent)
    {
        var match = Word().Match(word);
        if (!match.Success) throw Fault($"'{word}' is no note");
        double beats = match.Groups["times"] is { Length: > 0 } times ? double.Parse(times.Value) : 1;
        // A bare slash halves and a number after it divides: "c3/2" lasts 1.5 beats, "c/" 0.5 and
        // "c/4" 0.25.
        if (match.Groups["part"] is { Length: > 0 } part) beats /= part.Length == 1 ? 2 : double.Parse(part.Value[1..]);

        if (word[0] == '-') HoldOn(at, beats);
        else if (word[0] != 'z')
            foreach (Match pitch in Pitch().Matches(match.Groups["notes"].Value))
                Notes.Add(new(instrument, at, beats, MelodyKey(pitch.Value), accent));
        return beats;
    }

    /// <summary>Lengthens the notes that have just ended.</summary>
    private void HoldOn(double at, double beats)
    {
        // Walks back from the newest note while notes end at this moment, so a whole chord is
        // lengthened, also across a bar line. After a rest nothing ends here and the dash is only
        // silence.
        for (int i = Notes.Count - 1; i >= 0 && Math.Abs(Notes[i].At + Notes[i].Beats - at) < 0.001; i--)
            Notes[i] = Notes[i] with { Beats = Notes[i].Beats + beats };
    }

    private int MelodyKey(string pitch)
    {
        // The first character may be an accidental, so the letter is searched for. Lower case lies
        // an octave above upper case, and each mark moves one more: "^c'" ends up 24 above what
        // mode.Key returns.
        char letter = pitch.First(char.IsLetter);
        return mode.Key(letter, pitch[0]) + (char.IsLower(letter) ? 12 : 0)
            + pitch.Sum(mark => mark switch { '\'' => 12, ',' => -12, _ => 0 });
    }

    private FormatException Fault(string what) => new($"{Name}.tune: {what}");

    /// <summary>
    /// Accepts a hold, a rest, one pitch or a bracketed chord, then an optional length. The anchors
    /// make the whole word fit, so stray characters are reported instead of skipped.
    /// </summary>
    [GeneratedRegex(@"^(?<notes>-|z|[\^_=]?[a-gA-G][',]*|\[([\^_=]?[a-gA-G][',]*)+\])(?<times>\d*)(?<part>(/\d*)?)$")]
    private static partial Regex Word();

    [GeneratedRegex(@"[\^_=]?[a-gA-G][',]*")]
    private static partial Regex Pitch();
}
