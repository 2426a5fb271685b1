using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A stack of things, the container of others and the holder of their parameters.</summary>
public partial class Item
{
    public string id;
    public int value;
    public SmartExpression? min_value;
    public SmartExpression? max_value;
    public int linked_id = -1;
    public SmartExpression self_chance = new();
    public SmartExpression common_chance = new();
    public int chance_group = -1;
    public bool is_unique;
    public List<string> multiquality_items = [];
    public List<Item> inventory = [];

    [Content] private GameRes _params = new();

    public Item() : this("empty", -1)
    {
    }

    public Item(string item_id, int item_value = 1)
    {
        id = item_id;
        value = item_value;
        _params.durability = 1;
    }

    public Item(Item item) : this(item.id, item.value)
    {
        _params = item._params.Clone();
        inventory = item.inventory.ConvertAll(inner => new Item(inner));
    }

    public ItemDefinition? definition => GameBalance.me.GetDataOrNull<ItemDefinition>(id);

    public void SetInventorySize(int size) => SetParam("inventory_size", size);

    public GameRes GetParams() => _params;

    public float GetParam(string param_name, float default_value = 0) => _params.Get(param_name, default_value);

    public void SetParam(string param_name, float value) => _params.Set(param_name, value);
}
