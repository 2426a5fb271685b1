using System.Text.RegularExpressions;

namespace Hollowmere;

public sealed partial class GameRes
{
    /// <summary>The energy and hp that an item's use expression gives, for its description. Nothing else of the expression runs.</summary>
    public static GameRes ParseSmartExpression(SmartExpression? smart_expr)
    {
        var effects = new GameRes();
        if (smart_expr == null) return effects;
        foreach (var name in (ReadOnlySpan<string>)[ENERGY, HP])
        {
            if (FindAddedAmount(smart_expr.GetRawExpressionString(), name) is { } amount)
                effects.Add(name, SmartExpression.Of(amount)?.EvaluateFloat(null, MainGame.me.player) ?? 0);
        }
        return effects;
    }

    private static string? FindAddedAmount(string expression, string name)
    {
        var call = Regex.Match(expression, $"""AddPpar\( *"{name}" *, *""");
        if (!call.Success) return null;
        var start = call.Index + call.Length;
        return expression[start..FindClosing(expression, start)];
    }

    /// <summary>Where the bracket that is open at a position closes; quoted texts don't count.</summary>
    private static int FindClosing(string text, int start)
    {
        var depth = 1;
        var quote = '\0';
        for (var i = start; i < text.Length; i++)
        {
            if (quote != '\0') quote = text[i] == quote ? '\0' : quote;
            else if (text[i] is '"' or '\'') quote = text[i];
            else if (text[i] == '(') depth++;
            else if (text[i] == ')' && --depth == 0) return i;
        }
        return text.Length;
    }
}
