/*
 * Provides a conditional and a membership test, both of which rely on Arguments evaluating a
 * parameter only when it is read: In stops at the first match and leaves later candidates
 * unevaluated.
 */
namespace Hollowmere;

/// <summary>The language's only conditional: the branch not chosen never runs.</summary>
public sealed class IfFunction() : FunctionBase("If3", 3)
{
    protected override Value Evaluate(Arguments arguments) => arguments[0].ToBoolean() ? arguments[1] : arguments[2];
}

public sealed class InFunction() : FunctionBase("In", AnyCount, 2)
{
    protected override Value Evaluate(Arguments arguments)
    {
        var value = arguments[0];
        for (var i = 1; i < arguments.Count; i++)
        {
            if (Comparison.CompareUsingMostPreciseType(value, arguments[i]) == 0)
                return true;
        }
        return false;
    }
}
