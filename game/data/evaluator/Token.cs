namespace Hollowmere;

/// <summary>A piece of an expression text, quotes and brackets included.</summary>
/// <param name="StartIndex">Where it begins in the text; -1 for a token that the parser made up.</param>
public sealed record Token(string CurrentToken, int StartIndex)
{
    public int Length => CurrentToken.Length;
}
