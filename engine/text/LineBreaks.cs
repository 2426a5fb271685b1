namespace Hollowmere.Engine;

/// <summary>Where a line may end.</summary>
public static class LineBreaks
{
    private const string NeverFirst = "、。，．・：；！？」』】〉》〕）］｝ーっゃゅょぁぃぅぇぉゎッャュョァィゥェォヮヵヶ々ゝゞヽヾ〜～";
    private const string NeverLast = "「『【〈《〔（［｛“‘第";
    private const string EndsPhrase = "、。！？」』）…を";

    /// <summary>Words end at spaces. But no line begins with a dash, or ends with a word of one letter: "в", "w", "à".</summary>
    public static bool MayBreakAt(ReadOnlySpan<char> text, int space) =>
        !(space + 1 < text.Length && text[space + 1] is '—' or '–') && !IsWordOfOneLetter(text[..space]) && !IsThereIs(text, space);

    /// <summary>Chinese and Japanese signs stand by themselves, and a number stays with what it counts; Korean words end at spaces, as ours do.</summary>
    public static bool MayBreak(char before, char next) =>
        (IsIdeograph(next) ? !char.IsAsciiDigit(before) : IsIdeograph(before) && char.IsAsciiLetterOrDigit(next)) && !NeverFirst.Contains(next) && !NeverLast.Contains(before);

    /// <summary>Japanese has such phrases: a word with the small ones that hang on it.</summary>
    public static bool HasPhrases(ReadOnlySpan<char> text) => text.ContainsAnyInRange('ぁ', 'ヺ');

    /// <summary>A word begins where hiragana end, which write all that comes behind one ("お" and "ご" come before it).</summary>
    public static bool BeginsPhrase(char before, char next) => EndsPhrase.Contains(before) || (IsHiragana(before) && !IsHiragana(next) && before is not ('お' or 'ご'));

    private static bool IsHiragana(char c) => c is >= 'ぁ' and <= 'ん';

    /// <summary>The "s" of "it's" and the "1" of "(coin)1" are no words.</summary>
    private static bool IsWordOfOneLetter(ReadOnlySpan<char> before) => before switch
    {
        [.., var left, var letter] => IsLetter(letter) && !IsLetter(left) && left is not ('\'' or ']' or ')'),
        [var letter] => IsLetter(letter),
        _ => false,
    };

    /// <summary>French "il y a" stays whole, or its "il" hangs alone at the end of a line.</summary>
    private static bool IsThereIs(ReadOnlySpan<char> text, int space) =>
        text[..space].EndsWith("il", StringComparison.OrdinalIgnoreCase) && text[space..].StartsWith(" y ");

    private static bool IsLetter(char c) => c < '\u1100' && char.IsLetterOrDigit(c);

    private static bool IsIdeograph(char c) => c is >= '\u2e80' and <= '\uff60' and not (>= '\u3130' and <= '\u318f' or >= '\uac00' and <= '\ud7ff');
}
