namespace Hollowmere;

/// <summary>
/// Names built in a buffer that the caller keeps, for code that runs every frame. A text ends at the first zero character.
/// </summary>
public static class GarbagelessStrings
{
    /// <summary>The last digits of a number, zeros in front.</summary>
    public static void IntToCharsWithLeadingZeros(int v, char[] c, int sign_chars, int start_pos)
    {
        for (var i = start_pos + sign_chars - 1; i >= start_pos; i--, v /= 10) c[i] = (char)('0' + v % 10);
    }

    public static void StringToChars(string s, char[] c)
    {
        s.CopyTo(0, c, 0, s.Length);
        c[s.Length] = '\0';
    }

    public static string CharsToString(char[] chars) => new(Text(chars));

    /// <summary>A key for caches.</summary>
    public static int GetHashCode(char[] chars)
    {
        var text = Text(chars);
        uint even = 5381, odd = 5381;
        for (var i = 0; i < text.Length; i++)
        {
            if (i % 2 == 0) even = even * 33 ^ text[i];
            else odd = odd * 33 ^ text[i];
        }
        return unchecked((int)(even + odd * 1566083941));
    }

    private static ReadOnlySpan<char> Text(ReadOnlySpan<char> chars) =>
        chars.IndexOf('\0') is var end and >= 0 ? chars[..end] : chars;
}
