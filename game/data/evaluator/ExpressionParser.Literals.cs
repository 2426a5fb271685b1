/*
 * Decides what one token means and turns literals into leaves of the tree. Once a token has proved
 * to be no operator, the compile loop asks ShapeOf for its shape and passes all but functions and
 * separators to CompileLiteral, which picks the parsing method or throws. Numbers and dates are
 * read in the invariant culture, so the machine's regional settings don't matter.
 */
using System.Globalization;
using System.Text;

namespace Hollowmere;

// What a single token means.
public sealed partial class ExpressionParser
{
    private static readonly CultureInfo culture = CultureInfo.InvariantCulture;

    /// <summary>All before the separator are operands.</summary>
    private enum TokenShape
    {
        Function,
        Number,
        Variable,
        Word,
        Date,
        Text,
        Separator,
        Unknown,
    }

    internal static bool IsArithmeticOperator(string source) =>
        source is "+" or "-" or "\u2212" or "/" or "\u00f7" or "*" or "\u00d7";

    private static bool IsNumeric(string source) => double.TryParse(source, NumberStyles.Any, culture, out _);

    /// <summary>
    /// The first arm that fits wins, so a registered function name is a function even if it would
    /// also read as a number or a word.
    /// </summary>
    private TokenShape ShapeOf(string token) => token switch
    {
        _ when _registeredFunctions.ContainsKey(token) => TokenShape.Function,
        _ when IsNumeric(token) => TokenShape.Number,
        ['[', .., ']'] => TokenShape.Variable,
        _ when words.Contains(token, StringComparer.OrdinalIgnoreCase) => TokenShape.Word,
        [DateSeparator, .., DateSeparator] => TokenShape.Date,
        ['\'', .., '\''] or ['"', .., '"'] => TokenShape.Text,
        ParameterSeparator => TokenShape.Separator,
        _ => TokenShape.Unknown,
    };

    private IExpression CompileLiteral(string token, TokenShape shape, List<string> variables) => shape switch
    {
        TokenShape.Number => CompileNumber(token),
        TokenShape.Variable => CompileVariable(token, variables),
        TokenShape.Word => CompileWord(token),
        TokenShape.Date => new ConstantValueExpression(ConstantValueExpressionType.DateTime, ParseDate(token)),
        TokenShape.Text => new ConstantValueExpression(ConstantValueExpressionType.String, CleanString(token[1..^1])),
        _ => throw new UnrecognisedTokenException(token),
    };

    private static ConstantValueExpression CompileNumber(string token)
    {
        // NumberStyles.Any lets an int have a fraction of zeros, so 2.0 becomes Integer 2, while
        // 2.5 and 3000000000 fail here and become Decimal.
        if (int.TryParse(token, NumberStyles.Any, culture, out var whole))
            return new(ConstantValueExpressionType.Integer, whole);
        if (decimal.TryParse(token, NumberStyles.Any, culture, out var exact))
            return new(ConstantValueExpressionType.Decimal, exact);
        // Reached by what is too large for decimal, such as 1 followed by 29 zeros, and by NaN.
        return new(ConstantValueExpressionType.Double, double.Parse(token, NumberStyles.Any, culture));
    }

    private VariableExpression CompileVariable(string token, List<string> variables)
    {
        var name = token.Replace("[", "").Replace("]", "");
        // Compared as the parser compares names: with IgnoreCase, [Gold] and [gold] are listed
        // once, under the first spelling.
        if (!variables.Contains(name, _stringComparer))
            variables.Add(name);
        return new VariableExpression(name);
    }

    /// <summary>
    /// ShapeOf lets only true, false and null through, in any case, so what is neither null nor
    /// true here is false.
    /// </summary>
    private static ConstantValueExpression CompileWord(string token) => token.ToLowerInvariant() switch
    {
        "null" => new(ConstantValueExpressionType.Null, default),
        var word => new(ConstantValueExpressionType.Boolean, word == "true"),
    };

    private static DateTime ParseDate(string token)
    {
        var text = token.Replace("#", "");
        if (DateTime.TryParse(text, culture, out var date))
            return date;
        // The clock is read while compiling and the value becomes a constant, so a cached tree
        // keeps giving the same moment.
        return text.ToUpperInvariant() switch
        {
            "TODAY" => DateTime.Today,
            "NOW" => DateTime.Now,
            _ => throw new UnrecognisedTokenException(text),
        };
    }

    /// <summary>Resolves \n, \r, \t and \'; any other backslash stays as it is.</summary>
    private static string CleanString(string input)
    {
        if (!input.Contains('\\'))
            return input;
        var result = new StringBuilder(input.Length);
        for (var i = 0; i < input.Length; i++)
        {
            // Zero stands for no escape: an ordinary character, or a backslash that ends the text.
            var escaped = input[i] == '\\' && i + 1 < input.Length ? input[i + 1] : '\0';
            var character = escaped switch
            {
                'n' => '\n',
                'r' => '\r',
                't' => '\t',
                '\'' => '\'',
                _ => input[i],
            };
            result.Append(character);
            // Steps over the letter already resolved; otherwise a\nb would keep its n after the
            // line break.
            if (escaped is 'n' or 'r' or 't' or '\'')
                i++;
        }
        return result.ToString();
    }
}
