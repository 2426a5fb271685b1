namespace Hollowmere;

/// <summary>A kind of goods that vendors deal in.</summary>
public sealed class ProductTypeDefinition : BalanceBaseObject
{
    /// <summary>The greater, the earlier in a list.</summary>
    public int sort_weight;
}
