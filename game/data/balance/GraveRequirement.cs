using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The items that a grave needs.</summary>
public sealed class GraveRequirement : BalanceBaseObject
{
    [Content] private List<Item> _grave_req = [];

    /// <summary>Copies, so that the counts may be changed.</summary>
    public List<Item> GetRequiredItems() => _grave_req.ConvertAll(item => new Item(item));
}
