/*
 * Nodes by which a story graph puts items into the inventory held by another item, takes them out,
 * or asks whether something is there. RegisterPorts declares the ports and leaves closures behind,
 * which read the inputs when the node is entered, so a node acts on the values of that moment.
 * Outputs read captured locals that the entry closure has filled. A container that is null or
 * empty is logged, and the inventory is then left alone.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Puts a thing into another one, such as a bag or a body.</summary>
public sealed class Flow_AddItemToItemsInventory : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var added = false;
        var (container, item) = (In<Item>("Item (where to add)"), In<Item>("Item"));
        In<bool>("One Hand Slot");
        var next = Exit();
        Out("Item was added?", () => added);
        Enter(() =>
        {
            // A missing item makes the result false without a log entry; only the container is
            // complained about.
            if (container.Value is { } bag && bag.IsNotEmpty()) added = item.Value is { } thing && bag.AddItem(thing);
            else Log.Error("Item (where to add) null or empty");
            next.Fire();
        });
    }
}

public sealed class Flow_RemoveItemFromItemsInventory : ItemNode
{
    protected override void RegisterPorts()
    {
        var container = In<Item>("Item (where to remove)");
        RegisterItem();
        // Used only when the item is given by id. A stack is removed by its own value: with a
        // stack of 3 and a count of 1, 3 are passed on.
        var count = In<int>("Items Count");
        Do(() =>
        {
            if (container.Value is not { } bag || !bag.IsNotEmpty()) Log.Error("Item (where to remove) is null!");
            else if (item.Value is { } stack && stack.IsNotEmpty()) bag.RemoveItem(stack, stack.value);
            else if (GetItemId() == "") Log.Error("Item is null!");
            else if (count > 0) bag.RemoveItem(item_id, count);
        });
    }
}

public sealed class Flow_HasItemInItemsInventory : ItemNode
{
    protected override void RegisterPorts()
    {
        var container = In<Item>("Item (where to check?)");
        RegisterItem();
        var (yes, no) = (Exit("Yes"), Exit("No"));
        Enter(() =>
        {
            // The container is looked at first, so the item is asked for only if there is
            // somewhere to search. An empty complaint therefore also means that container.Value
            // can be used below; a complaint of either sort ends at No.
            var complaint = container.Value is not { } bag || !bag.IsNotEmpty() ? "Item (where to check) is null" : GetItemId() == "" ? "Item is null!" : "";
            if (complaint != "") Log.Error(complaint);
            (complaint == "" && container.Value.GetItemsCount(GetItemId(), count_secondary_inventory: false) > 0 ? yes : no).Fire();
        });
    }
}

/// <summary>Asks for the fishing rod, whatever else it is told: graphs rely on it.</summary>
public sealed class Flow_HasEquippedItem : MyFlowNode
{
    protected override void RegisterPorts()
    {
        Item? item = null;
        In<ItemDefinition.EquipmentType>("Equip type");
        Out("item", () => item);
        var (yes, no) = (Exit("Yes"), Exit("No"));
        Enter(() =>
        {
            // Stored before an exit fires, so that nodes behind Yes or No already read the new
            // item.
            item = MainGame.me.player.GetEquippedItem(ItemDefinition.EquipmentType.FishingRod);
            (item is { } rod && rod.IsNotEmpty() ? yes : no).Fire();
        });
    }
}
