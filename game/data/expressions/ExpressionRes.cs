namespace Hollowmere;

/// <summary>A name that counts while a condition holds.</summary>
public sealed class ExpressionRes
{
    [Names(Target.ProductType)] public string name = "";
    public SmartExpression expression = new();

    public override string ToString() => $"[ExpressionGameRes: {name} {expression}]";
}
