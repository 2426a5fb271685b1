using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A list of craft ids, in order; one may stand there twice.</summary>
public partial class CraftsInventory
{
    [Content] private List<string> _craft_ids = [];

    /// <summary>Made by a window for itself; no balance knows them.</summary>
    [Runtime] public List<ObjectCraftDefinition>? additional_crafts;

    /// <summary>Whoever picks a craft here begins to build.</summary>
    [Runtime] public bool is_building = true;

    [Runtime] public CraftDefinition.CraftType craft_type;

    public void AddCraft(string id) => _craft_ids.Add(id);
    public void RemoveCraft(string id) => _craft_ids.Remove(id);

    public List<CraftDefinition> GetCraftsList() => Find<CraftDefinition>();
    public List<ObjectCraftDefinition> GetObjectCraftsList() => [.. Find<ObjectCraftDefinition>(), .. additional_crafts ?? []];

    private List<T> Find<T>() where T : CraftDefinition => [.. _craft_ids.Select(GameBalance.me.GetData<T>).OfType<T>()];
}
