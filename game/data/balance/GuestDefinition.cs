namespace Hollowmere;

/// <summary>How one guest differs from the others of his <see cref="BodyDefinition"/>. The id is that of his name.</summary>
public sealed class GuestDefinition : BalanceBaseObject
{
    [Names(Target.Item)] public List<string> lacks = [];
    [Names(Target.Item)] public List<string> has_also = [];

    /// <summary>It shows when she gets up again.</summary>
    public bool is_woman;

    /// <param name="has">What is in him all the same.</param>
    public void Shape(Item body, params string[] has)
    {
        body.inventory.RemoveAll(part => lacks.Contains(part.id) && !has.Contains(part.id));
        foreach (var part in has_also) body.inventory.Add(new Item(part, 1));
    }
}
