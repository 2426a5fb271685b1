using System.Text.RegularExpressions;

namespace Hollowmere;

// What authors may write: $name for a parameter of the player, @name for one of the object,
// and an assignment such as "$energy -= 5", whose right side is the rest of the line.
public sealed partial class SmartExpression
{
    private static readonly (Regex Pattern, string Function)[] equatings =
    [
        (new(@"\$(\w*) *\+= *(.*)"), "AddPpar"),
        (new(@"\$(\w*) *\-= *(.*)"), "DecPpar"),
        (new(@"\$(\w*) *\*= *(.*)"), "MultiplyPpar"),
        (new(@"\$(\w*) *\/= *(.*)"), "DividePpar"),
        (new(@"\$(\w*) *\= *([^=].*)"), "SetPpar"),
    ];

    [GeneratedRegex(@"\$(\w*)")]
    private static partial Regex PlayerParameter { get; }

    [GeneratedRegex(@"@(\w*)")]
    private static partial Regex ObjectParameter { get; }

    /// <summary>Turns the shorthand into function calls.</summary>
    public static string ParseRegex(string text)
    {
        if (!text.Contains('$') && !text.Contains('@')) return text;
        foreach (var (pattern, function) in equatings) text = pattern.Replace(text, function + "(\"$1\", $2)");
        text = PlayerParameter.Replace(text, "Ppar(\"$1\")");
        return ObjectParameter.Replace(text, "WGOpar(\"$1\")");
    }
}
