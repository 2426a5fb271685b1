namespace Hollowmere;

// Splitting a text into tokens. Names and operators match wherever their characters stand,
// with no regard to word boundaries: the first registered function that fits wins, then the longest operator.
public sealed partial class ExpressionParser
{
    private const char DateSeparator = '#';
    private const string ParameterSeparator = ",";
    private const char DecimalSeparator = '.';

    // Far beyond any honest formula. Keeps the tree, and the stack that walks it, small.
    private const int MaxTokens = 2000;

    private static readonly string[] words = ["true", "false", "null"];

    /// <summary>The tokens in order, or null for a blank text.</summary>
    public List<Token>? Tokenise(string? expression)
    {
        if (string.IsNullOrWhiteSpace(expression))
            return null;

        var tokens = new List<Token>();
        var operatorTags = _registeredOperators.Keys.OrderByDescending(tag => tag.Length).ToArray();
        var unrecognisedStart = -1;
        for (var index = 0; index < expression.Length;)
        {
            var length = char.IsWhiteSpace(expression[index]) ? 0 : TokenLength(expression, index, operatorTags);
            if (length < 0)
            {
                if (unrecognisedStart < 0)
                    unrecognisedStart = index;
                index++;
                continue;
            }
            FlushUnrecognised(index);
            if (length > 0)
                AddToken(index, length);
            index += Math.Max(length, 1);
        }
        FlushUnrecognised(expression.Length);
        return tokens;

        // Characters that nothing recognised stay together: they may still read as a number.
        void FlushUnrecognised(int end)
        {
            if (unrecognisedStart >= 0)
                AddToken(unrecognisedStart, end - unrecognisedStart);
            unrecognisedStart = -1;
        }

        void AddToken(int start, int length)
        {
            if (tokens.Count == MaxTokens)
                throw new CalcwrightException($"An Expression cannot have more than {MaxTokens} tokens.");
            tokens.Add(new Token(expression.Substring(start, length), start));
        }
    }

    /// <summary>The length of the token at a position, or -1 when nothing known stands there.</summary>
    private int TokenLength(string expression, int index, string[] operatorTags)
    {
        var rest = expression.AsSpan(index);
        foreach (var name in _registeredFunctions.Keys)
        {
            if (rest.StartsWith(name, _comparison))
                return name.Length;
        }
        foreach (var tag in operatorTags)
        {
            if (rest.StartsWith(tag, _comparison))
                return tag.Length;
        }
        return rest[0] switch
        {
            '[' => EnclosedLength(rest, ']', closesAtFirst: true),
            DateSeparator => EnclosedLength(rest, DateSeparator, closesAtFirst: true),
            '\'' or '"' => EnclosedLength(rest, rest[0], closesAtFirst: false),
            ',' => 1,
            't' or 'T' => WordLength(rest, "true"),
            'f' or 'F' => WordLength(rest, "false"),
            'n' => WordLength(rest, "null"),
            var digit when char.IsDigit(digit) => NumberLength(rest),
            _ => -1,
        };
    }

    /// <summary>
    /// A closing character behind a backslash doesn't close. Variables and dates only need one that does:
    /// their token still ends at the first closing character of any sort.
    /// </summary>
    private static int EnclosedLength(ReadOnlySpan<char> text, char closing, bool closesAtFirst)
    {
        for (var i = 1; i < text.Length; i++)
        {
            if (text[i] == closing && text[i - 1] != '\\')
                return closesAtFirst ? text[1..].IndexOf(closing) + 2 : i + 1;
        }
        throw MissingTokenException.Closing(closing);
    }

    private static int NumberLength(ReadOnlySpan<char> text)
    {
        var length = 0;
        for (var hasSeparator = false; length < text.Length; length++)
        {
            if (char.IsDigit(text[length]))
                continue;
            if (text[length] != DecimalSeparator || hasSeparator)
                break;
            hasSeparator = true;
        }
        return length;
    }

    private static int WordLength(ReadOnlySpan<char> text, string word)
    {
        var isWord = text.StartsWith(word, StringComparison.OrdinalIgnoreCase)
            && (text.Length == word.Length || !char.IsLetterOrDigit(text[word.Length]));
        return isWord ? word.Length : -1;
    }
}
