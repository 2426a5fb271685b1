using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What a body that arrives is made of.</summary>
public sealed class BodyDefinition : BalanceBaseObject
{
    public const int BODY_SIZE = 99;

    [Names(Target.Item)] public List<string> parts_ids = [];
    public int tier;

    /// <summary>Names of those who come so, with their trades; what is said of each ends in "_d". They come in turn.</summary>
    public List<string> guests = [];
    [Names(Target.Item)] public string linked_item_id = "";

    public Item GenerateBodyItem()
    {
        if (linked_item_id == "") Log.Error($"linked_item_id is empty for body definition: {id}");
        var body = new Item(linked_item_id, 1);
        body.SetInventorySize(BODY_SIZE);
        foreach (var part in parts_ids) body.inventory.Add(new Item(part, 1));
        Log.Info($"Created body {id}");
        return body;
    }
}
