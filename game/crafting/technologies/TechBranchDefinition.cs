namespace Hollowmere;

/// <summary>A tab of the technology window; the id is its number.</summary>
public sealed class TechBranchDefinition : BalanceBaseObject
{
    public bool is_locked;
}
