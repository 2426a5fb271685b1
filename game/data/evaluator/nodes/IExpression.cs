/*
 * Sets the contract by which expression nodes nest, and adds helpers that evaluate a node and
 * convert the result to a fixed kind. Nothing is cached by the helpers, so reading the same
 * parameter twice evaluates it twice, with any effects it has.
 */
namespace Hollowmere;

/// <summary>A node of a compiled expression.</summary>
public interface IExpression
{
    Value Evaluate(IDictionary<string, Value>? variables);
}

/// <summary>How functions read a parameter in a fixed kind.</summary>
public static class ExpressionEvaluation
{
    public static string EvaluateAsString(this IExpression node, IDictionary<string, Value>? variables) =>
        node.Evaluate(variables).ToString();

    public static int EvaluateAsInt(this IExpression node, IDictionary<string, Value>? variables) =>
        node.Evaluate(variables).ToInt();

    public static bool EvaluateAsBoolean(this IExpression node, IDictionary<string, Value>? variables) =>
        node.Evaluate(variables).ToBoolean();

    public static float EvaluateAsFloat(this IExpression node, IDictionary<string, Value>? variables) =>
        node.Evaluate(variables).ToFloat();
}
