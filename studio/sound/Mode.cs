namespace Hollowmere.Studio.Sound;

/// <summary>A tonic and the old mode built on it: says which key each letter means and what stands above a chord's root.</summary>
public sealed class Mode
{
    private const string Letters = "cdefgab";
    private static readonly int[] Naturals = [0, 2, 4, 5, 7, 9, 11];

    private static readonly Dictionary<string, int[]> Scales = new()
    {
        ["ionian"] = [0, 2, 4, 5, 7, 9, 11],
        ["dorian"] = [0, 2, 3, 5, 7, 9, 10],
        ["phrygian"] = [0, 1, 3, 5, 7, 8, 10],
        ["mixolydian"] = [0, 2, 4, 5, 7, 9, 10],
        ["aeolian"] = [0, 2, 3, 5, 7, 8, 10],
    };

    /// <summary>Semitones above C for each letter; may lie outside one octave.</summary>
    private readonly int[] letters = new int[7];

    public Mode(string tonic, string name)
    {
        int first = Letters.IndexOf(tonic[0]);
        for (int step = 0; step < 7; step++)
        {
            int letter = (first + step) % 7;
            letters[letter] = Naturals[first] + Scales[name][step] - (first + step >= 7 ? 12 : 0);
        }
    }

    /// <summary>
    /// The key of a letter in the octave of middle C (60): as the mode has it, or sharp, flat or natural where a sign
    /// (^ _ =) says so.
    /// </summary>
    public int Key(char letter, char sign = ' ') => 60 + sign switch
    {
        '^' => Naturals[Place(letter)] + 1,
        '_' => Naturals[Place(letter)] - 1,
        '=' => Naturals[Place(letter)],
        _ => letters[Place(letter)],
    };

    /// <summary>
    /// The key of a chord's step (1 is the root, 5 the fifth, 8 the octave), the root standing at or right above the
    /// lowest key. The third follows the chord's name, all but the fifth else the mode.
    /// </summary>
    public int ChordKey(string chord, int step, int lowest)
    {
        int root = Key(chord[0], chord.Contains('#') ? '^' : chord.Contains('b') ? '_' : '=');
        int above = ((step - 1) % 7) switch
        {
            0 => 0,
            2 => chord.EndsWith('m') ? 3 : 4,
            4 => 7,
            var place => (Key(Letters[(Place(chord[0]) + place) % 7]) - root + 24) % 12,
        };
        return lowest + (root - lowest + 120) % 12 + above + 12 * ((step - 1) / 7);
    }

    /// <summary>The pitch of a key.</summary>
    public static float Hertz(int key) => 440 * MathF.Pow(2, (key - 69) / 12f);

    private static int Place(char letter) => Letters.IndexOf(char.ToLowerInvariant(letter));
}
