namespace Hollowmere;

public static partial class SmartSerializer
{
    /// <summary>Strings of up to this many characters are stored once, in the string table.</summary>
    internal const int MAX_POOLED_LENGTH = 30;

    /// <summary>Keeps curious eyes from reading ids in a save file; below 128, so that plain text stays one byte a character.</summary>
    private const char SCRAMBLE_KEY = (char)0x2B;

    /// <summary>The string table while a save is written: each distinct string once, in order of first use.</summary>
    internal sealed class SerializerData
    {
        private readonly Dictionary<string, int> _indices = [];

        public readonly List<string> strings = [];

        public int IndexOf(string text)
        {
            if (_indices.TryGetValue(text, out var index)) return index;
            _indices.Add(text, strings.Count);
            strings.Add(text);
            return strings.Count - 1;
        }
    }

    /// <summary>Applied twice it gives the text back: no changed character turns into one that stays.</summary>
    internal static string Scramble(string text) => string.Create(text.Length, text, static (scrambled, text) =>
    {
        for (var i = 0; i < text.Length; i++)
        {
            var unit = text[i];
            scrambled[i] = unit is not '\0' and not SCRAMBLE_KEY and < (char)256 ? (char)(unit ^ SCRAMBLE_KEY) : unit;
        }
    });
}
