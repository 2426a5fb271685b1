/*
 * Provides the text functions. Length and the padding functions take the text form of their first
 * value and pass null on, whereas Regex and Substring require real texts and don't convert other
 * kinds.
 */
using System.Text.RegularExpressions;

namespace Hollowmere;

public sealed class LengthFunction() : FunctionBase("Length", 1)
{
    protected override Value Evaluate(Arguments arguments)
    {
        var value = arguments[0];
        // Numbers are measured by their text form: 12.5 has length 4.
        return value.IsNull ? value : value.ToString().Length;
    }
}

public abstract class PadFunction(string name, Func<string, int, char, string> pad) : FunctionBase(name, 3)
{
    protected override Value Evaluate(Arguments arguments)
    {
        var value = arguments[0];
        var width = arguments[1];
        if (value.IsNull || width.IsNull)
            return default;
        var totalWidth = width.ToInt();
        var filler = arguments[2];
        // Only the first character of the filler is used, and a filler of another kind means a
        // space. The number 0 thus pads with spaces, the text "0" with zeros.
        return pad(value.ToString(), totalWidth, filler.Kind is ValueKind.Text or ValueKind.Char ? filler.ToString()[0] : ' ');
    }
}

public sealed class PadLeftFunction() : PadFunction("PadLeft", (text, width, filler) => text.PadLeft(width, filler));

public sealed class PadRightFunction() : PadFunction("PadRight", (text, width, filler) => text.PadRight(width, filler));

public sealed class RegexFunction() : FunctionBase("Regex", 2)
{
    protected override Value Evaluate(Arguments arguments)
    {
        // A value that isn't a text becomes null here, and IsMatch then throws
        // ArgumentNullException. The pattern may match anywhere in the input unless it has
        // anchors.
        var pattern = arguments[1].ToObject() as string;
        var input = arguments[0].ToObject() as string;
        return Regex.IsMatch(input!, pattern!);
    }
}

public sealed class SubstringFunction() : FunctionBase("Substring", 3)
{
    protected override Value Evaluate(Arguments arguments)
    {
        var text = arguments[0].ToObject();
        var start = arguments[1].ToObject();
        var length = arguments[2].ToObject();
        // Plain casts: a position that isn't exactly an int is an error, not something to round.
        return ((string)text!).Substring((int)start!, (int)length!);
    }
}
