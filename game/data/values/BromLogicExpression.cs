/*
 * Judges a condition against three bags: operands and operators lie in one flat list, and Evaluate
 * folds it into a single bool, picking the bag for each operand by its target. There is no
 * precedence: with a true and b and c false, "a | b & c" is (a | b) & c, which is false.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>An operand (a named value that must be above 0) or an operator between two.</summary>
public sealed class BromLogicExpressionPart
{
    public enum Target
    {
        None,
        Object,
        Subject,
    }

    public string expr = "";
    public Target target;
}

/// <summary>A condition of named values joined by "&amp;" and "|", read strictly from left to right.</summary>
public sealed class BromLogicExpression
{
    [Content] private List<BromLogicExpressionPart> _s = [];

    public BromLogicExpression()
    {
    }

    public BromLogicExpression(IEnumerable<BromLogicExpressionPart> parts) => _s.AddRange(parts);

    public bool Evaluate(GameRes globals, GameRes obj, GameRes subj)
    {
        // Stands when the list is empty or holds only empty parts, so no condition counts as met.
        var result = true;
        var pending = "";
        var trace = "";
        foreach (var part in _s)
        {
            if (part.expr == "") continue;
            trace += part.expr;
            if (part.expr.Contains('&') || part.expr.Contains('|'))
            {
                // Two operators with no operand between them make the whole condition false.
                if (pending != "")
                {
                    Log.Error($"Error evaluating logical expression: {trace}");
                    return false;
                }
                pending = part.expr;
                continue;
            }
            var bag = part.target switch
            {
                BromLogicExpressionPart.Target.Object => obj,
                BromLogicExpressionPart.Target.Subject => subj,
                _ => globals,
            };
            // A name that the bag lacks reads as 0 and so doesn't hold.
            var holds = bag.Get(part.expr) > 0;
            result = pending switch
            {
                "" => holds,
                "&" or "&&" => result && holds,
                "|" or "||" => result || holds,
                _ => result,
            };
            pending = "";
        }
        Log.Info($"Eval logic expr : {trace} = {result}");
        return result;
    }
}
