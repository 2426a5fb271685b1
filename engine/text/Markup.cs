namespace Hollowmere.Engine;

/// <summary>
/// The colours that a text sets for itself: "[RRGGBB]" or "[RRGGBBAA]" until "[-]". Between "[c]" and "[/c]" they are
/// taken as they are; elsewhere they tint the label's own colour.
/// </summary>
internal struct Markup
{
    private const int Deepest = 8;

    private Colors colors;
    private int depth;
    private bool pure;

    [System.Runtime.CompilerServices.InlineArray(Deepest)]
    private struct Colors { private Color first; }

    /// <summary>What the text says about the colour here; null where it says nothing.</summary>
    public readonly (Color Color, bool Pure)? Current => depth == 0 ? null : (colors[depth - 1], pure);

    /// <summary>Takes the mark that begins the text and tells its length; 0 when there is none.</summary>
    public int Take(ReadOnlySpan<char> text)
    {
        if (text.StartsWith("[c]")) { pure = true; return 3; }
        if (text.StartsWith("[/c]")) { pure = false; return 4; }
        if (text.StartsWith("[-]")) { depth = Math.Max(0, depth - 1); return 3; }
        int length = text.Length > 7 && text[7] == ']' ? 8 : text.Length > 9 && text[9] == ']' ? 10 : 0;
        if (length == 0 || !Color.TryParse(text[1..(length - 1)], out var color)) return 0;
        if (depth < Deepest) colors[depth++] = color;
        return length;
    }
}
