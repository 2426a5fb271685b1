namespace Hollowmere;

/// <summary>A name that counts while a condition holds.</summary>
public sealed class ExpressionRes
{
    public string name = "";
    public SmartExpression expression = new();

    public override string ToString() => $"[ExpressionGameRes: {name} {expression}]";
}
