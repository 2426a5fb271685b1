using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Several inventories used as one store, such as those that pay for a craft. It holds nothing itself. Additions go to
/// the first inventory; counts and removals walk all of them, removals from the last by default.
/// </summary>
public partial class MultiInventory
{
    private List<Inventory> _inventories;

    public MultiInventory(Inventory? inventory1 = null, Inventory? inventory2 = null, Inventory? inventory3 = null)
    {
        _inventories = [];
        AddInventory(inventory1);
        AddInventory(inventory2);
        AddInventory(inventory3);
    }

    /// <summary>Keeps the list itself: later changes to it are seen.</summary>
    public MultiInventory(List<Inventory> inventories) => _inventories = inventories;

    public enum DestinationType
    {
        OnlyFirst = 0,
        AllFromFirst = 1,
        AllFromLast = 2,
    }

    /// <summary>Whether a world object's multi-inventory takes in the player's own.</summary>
    public enum PlayerMultiInventory
    {
        DontChange = 0,
        IncludePlayer = 1,
        ExcludePlayer = 2,
    }

    public List<Inventory> all => _inventories;

    public float money
    {
        get
        {
            var sum = 0f;
            foreach (var inventory in _inventories) sum += inventory.data.money;
            return sum;
        }
    }

    private Item first => _inventories[0].data;

    public void SetInventories(List<Inventory> inventories) => _inventories = inventories;

    /// <summary>Goes to the end unless the place lies before the last inventory.</summary>
    public void AddInventory(Inventory? inventory, int specific_position_num = -1)
    {
        if (inventory is null) return;
        if (specific_position_num >= 0 && specific_position_num < _inventories.Count - 1) _inventories.Insert(specific_position_num, inventory);
        else _inventories.Add(inventory);
    }

    public bool IsEmpty(bool print_log = true)
    {
        if (_inventories.Count > 0) return false;
        if (print_log) Log.Error("empty MultiInventories");
        return true;
    }

    /// <summary>The indexes to visit: from first by step, up to last excluded when upwards and included when downwards.</summary>
    public void GetInteractionIndexes(DestinationType destination, out int first, out int last, out int step)
    {
        var is_downwards = destination == DestinationType.AllFromLast;
        first = is_downwards ? _inventories.Count - 1 : 0;
        step = is_downwards ? -1 : 1;
        last = is_downwards ? 0 : destination == DestinationType.OnlyFirst ? Math.Min(_inventories.Count, 1) : _inventories.Count;
    }

    private bool IsOnlyFirst(DestinationType destination) => destination == DestinationType.OnlyFirst || _inventories.Count == 1;
}
