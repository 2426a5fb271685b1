using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A live object of the world. Its parameters and its inventory are one item.</summary>
public partial class WorldGameObject : Behaviour
{
    public string obj_id = "";
    public string custom_tag = "";

    [Runtime] public Item data = new();
    [Runtime] public ObjectDefinition? obj_def;
    [Runtime] public bool is_player;

    /// <summary>-1 until the world map registers the object.</summary>
    [Runtime] public long unique_id = -1;

    /// <summary>The zombie worker that this object is, if any.</summary>
    [Runtime] public long worker_unique_id = -1;

    public bool is_removing => GetParam("_removing") > 0.1f;

    public bool IsEnough(GameRes? res) => res is null || res.IsEmpty() || data.GetParams().IsEnough(res);

    public bool CanSeeDarkness() => true;

    /// <summary>Until things can lie on the ground, they come into the object's own inventory.</summary>
    public void DropItems(List<Item> items, Direction direction)
    {
        foreach (var item in items)
        {
            if (!data.AddItem(item)) data.inventory.Add(new Item(item));
        }
    }
}
