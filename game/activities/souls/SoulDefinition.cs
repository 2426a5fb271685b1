namespace Hollowmere;

public sealed partial class SoulDefinition : BalanceBaseObject
{
    /// <summary>The sins it carries.</summary>
    public List<string> parts_ids = [];
    public int tier;
    public string linked_item_id = "";
}
