/*
 * Ties a body item to the id of a definition. The definition is looked up by that id at each use,
 * and the part queries read the item's inventory afresh, so a swapped item takes effect at once.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A generated body with its definition.</summary>
public sealed class BodyData
{
    public string name = "";
    public long linked_obj_id;
    public string grave_req_id = "";

    [Content] private Item _data = new();
    [Content] private int _id;
    [Content] private string _definition_id = "";

    public BodyData()
    {
    }

    public BodyData(string definition_id)
    {
        _id = ProjectTools.GenerateIntId();
        SetItemByDefinition(definition_id);
    }

    public BodyDefinition? definition => GameBalance.me.GetData<BodyDefinition>(_definition_id);

    public int id => _id;

    public Item data => _data;

    /// <summary>An unknown definition leaves the item as it is.</summary>
    public void SetItemByDefinition(string definition_id)
    {
        // Stored first, because definition reads it; an unknown id stays stored beside the old
        // item.
        _definition_id = definition_id;
        if (definition is { } known) _data = known.GenerateBodyItem();
    }

    public void SetItem(Item item) => _data = item;

    /// <summary>
    /// Parts without a known definition are skipped, and two parts of one type give two entries.
    /// </summary>
    public List<ItemDefinition.ItemType> GetExistingBodyParts() =>
        [.. _data.inventory.Where(part => part.definition != null).Select(part => part.definition!.type)];

    public bool HasBodyPart(ItemDefinition.ItemType type) => GetPartItem(type) != null;

    public Item? GetPartItem(ItemDefinition.ItemType type) => _data.inventory.Find(part => part.definition?.type == type);
}
