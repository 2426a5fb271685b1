/*
 * Holds a literal as a finished value that Evaluate hands back without looking at the variables;
 * ExpressionType merely labels it and does not affect the result.
 */
namespace Hollowmere;

public enum ConstantValueExpressionType
{
    Unknown,
    Integer,
    String,
    DateTime,
    Float,
    Boolean,
    Null,
    Double,
    Decimal,
    Long,
}

public sealed class ConstantValueExpression(ConstantValueExpressionType expressionType, Value value) : IExpression
{
    public ConstantValueExpressionType ExpressionType { get; } = expressionType;

    public Value Evaluate(IDictionary<string, Value>? variables) => value;
}
