namespace Hollowmere.Engine;

/// <summary>
/// Small pictures within texts: "(hp)" shows a heart where the table names one for "hp".
/// What the table does not know stays ordinary text.
/// </summary>
[Shared]
public sealed class InlineIcons
{
    private const int LongestToken = 24;

    /// <summary>The table that all texts use; the program sets it once.</summary>
    public static InlineIcons? Current { get; set; }

    /// <summary>Token (without its brackets) to sprite name.</summary>
    public Dictionary<string, string> Icons = [];

    /// <summary>The sprite behind the key names that tips write in square brackets.</summary>
    public Sprite? KeyCap;

    /// <summary>Keys that have a picture of their own.</summary>
    public Dictionary<string, Sprite> Keys = [];

    private Dictionary<string, Sprite?>.AlternateLookup<ReadOnlySpan<char>>? found;

    /// <summary>The icon whose token begins the text, and the token's length with its brackets.</summary>
    public bool TryGet(ReadOnlySpan<char> text, out Sprite icon, out int length)
    {
        icon = null!;
        length = text[..Math.Min(text.Length, LongestToken)].IndexOf(')') + 1;
        if (length <= 2) return false;
        found ??= Icons.ToDictionary(pair => pair.Key, pair => Sprites.Get(pair.Value)).GetAlternateLookup<ReadOnlySpan<char>>();
        if (!found.Value.TryGetValue(text[1..(length - 1)], out var sprite) || sprite is null) return false;
        icon = sprite;
        return true;
    }

    /// <summary>The length of the key name between the square brackets that begin the text; 0 when there is none.</summary>
    public int KeyNameLength(ReadOnlySpan<char> text)
    {
        int end = KeyCap is null ? -1 : text[..Math.Min(text.Length, LongestToken + 8)].IndexOf(']');
        if (end < 2) return 0;
        if (end == 2) return 1;             // a key may also bear a sign
        foreach (char c in text[1..end]) if (!char.IsLetterOrDigit(c) && c != ' ') return 0;
        return end - 1;
    }

    public Sprite? KeyPicture(ReadOnlySpan<char> name) => Keys.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(name, out var picture) ? picture : null;
}
