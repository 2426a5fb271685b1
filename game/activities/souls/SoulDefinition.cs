/*
 * Balance data for one kind of soul; SoulHealerGUI looks it up by parts_ids.Count.
 */
namespace Hollowmere;

public sealed partial class SoulDefinition : BalanceBaseObject
{
    /// <summary>The sins it carries.</summary>
    [Names(Target.Item)] public List<string> parts_ids = [];
    public int tier;
    [Names(Target.Item)] public string linked_item_id = "";
}
