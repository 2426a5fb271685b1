/*
 * Makes items and moves, counts, compares and changes them in the inventories of objects. The
 * nodes work on the holder's data directly, and several call Redraw afterwards so that the object
 * shows what it holds. ItemNode lets its nodes take either a stack or an id, and ZoneStoreNode
 * spreads items over the stores of a zone. A missing object is generally logged, and nodes with a
 * single exit still fire it. The last two classes stand outside the namespace and register their
 * entry before their other ports.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes
{
    public sealed class Flow_CreateItem : FunctionNode<Item>
    {
        protected override void RegisterPorts()
        {
            var (item_id, value) = (In<string>("item_id").Naming(Target.Item), In<int>("value"));
            // The delegate builds a new stack each time it is called and does not keep one to hand
            // out again.
            Give(() => new Item(item_id, value));
        }
    }

    public sealed class Flow_AddItemToWGO : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            // Changes only when there is an object; after "WGO is null" it still tells how the run
            // before ended.
            var added = false;
            var (target, item) = (In<WorldGameObject>("WGO"), In<Item>("Item"));
            In<bool>("One Hand Slot");
            var next = Exit();
            Out("Item was added?", () => added);
            Enter(() =>
            {
                if (target.Value.Alive() is { } found)
                {
                    added = found.AddToInventory(item);
                    found.Redraw();
                }
                else Log.Error("WGO is null");
                next.Fire();
            });
        }
    }

    /// <summary>A node about some of an item: a stack from elsewhere, or an id.</summary>
    public abstract class ItemNode : MyFlowNode
    {
        /// <summary>
        /// Both stay null until RegisterItem has run, so a subclass must call it in RegisterPorts
        /// before GetItemId or Count can be used.
        /// </summary>
        protected ValueInput<Item> item = null!;
        protected ValueInput<string> item_id = null!;

        protected void RegisterItem() => (item, item_id) = (In<Item>("Item"), In<string>("Item ID").Naming(Target.Item));

        /// <summary>
        /// A stack that is not empty wins over the id. With neither, the answer is "" and not null,
        /// and callers test for that.
        /// </summary>
        protected string GetItemId() => item.Value is { } stack && stack.IsNotEmpty() ? stack.id : item_id.Value ?? "";

        /// <summary>How many of it the object holds, in bags too; -1, with a complaint, when that makes no sense.</summary>
        protected int Count(WorldGameObject? holder)
        {
            // The object is checked first. An empty complaint proves that there are both a holder
            // and an id, which is what allows holder! below.
            var complaint = holder == null ? "WGO is null!" : GetItemId() == "" ? "Item id not set!" : "";
            if (complaint == "") return holder!.data.GetItemsCount(GetItemId(), count_secondary_inventory: false);
            Log.Error(complaint);
            // Lets callers tell a wrong call from 0, which means that the object holds none.
            return -1;
        }
    }

    public sealed class Flow_RemoveItemFromInventory : ItemNode
    {
        protected override void RegisterPorts()
        {
            var target = In<WorldGameObject>("WGO");
            RegisterItem();
            var count = In<int>("Items Count");
            DoWith(target, holder =>
            {
                // A stack goes by its own size and Items Count is ignored: a stack of 5 with a
                // count of 2 removes 5. With an id alone the count decides, and 0 or less removes
                // nothing.
                if (item.Value is { } stack && stack.IsNotEmpty()) holder.data.RemoveItem(stack, stack.value);
                else if (GetItemId() == "") Log.Error("Item is null!");
                else if (count > 0) holder.data.RemoveItem(item_id, count);
                if (!holder.is_player) holder.Redraw();             // who lay there lies there no longer
            }, "WGO is null!");
        }
    }

    public sealed class Flow_ClearWGOInventory : MyFlowNode
    {
        protected override void RegisterPorts() => DoWith(In<WorldGameObject>("WGO"), static holder =>
        {
            holder.data.inventory.Clear();
            holder.Redraw();
        }, "WGO is null");
    }

    public sealed class Flow_HasItemInInventory : ItemNode
    {
        protected override void RegisterPorts()
        {
            var target = In<WorldGameObject>("WGO");
            RegisterItem();
            var (yes, no) = (Exit("Yes"), Exit("No"));
            // The -1 for a missing object or id is not above 0 either, so it leaves by No once
            // Count has logged it.
            Enter(() => (Count(WGOParamOrSelf(target)) > 0 ? yes : no).Fire());
        }
    }

    public sealed class Flow_HasItemCountInInventory : ItemNode
    {
        protected override void RegisterPorts()
        {
            var count = 0;
            var target = In<WorldGameObject>("WGO");
            RegisterItem();
            var next = Exit();
            Out("Item count", () => count);
            Enter(() =>
            {
                // 0 is a real answer and is stored; -1 is not, and the output then keeps the count
                // from before. The exit fires either way.
                if (Count(WGOParamOrSelf(target)) is >= 0 and var found) count = found;
                next.Fire();
            });
        }
    }

    /// <summary>Everybody on the list gets the whole stack.</summary>
    public sealed class Flow_AddItemToWGOsList : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var (targets, item) = (In<List<WorldGameObject>>("WGOs List"), In<Item>("Item"));
            In<bool>("One Hand Slot");
            var next = Exit();
            Enter(() =>
            {
                if (targets.Value is null) Log.Error("WGO is null");
                // The loop walks a copy, so the list may change while items are handed out. A null
                // list has been logged above and gives no turns.
                foreach (var holder in targets.Value?.ToArray() ?? [])
                {
                    // Each holder gets an Item of his own. One shared by several inventories would
                    // change in all of them at once.
                    holder.Alive()?.AddToInventory(new Item(item.Value));
                    holder.Alive()?.Redraw();
                }
                next.Fire();
            });
        }
    }

    public sealed class Flow_ClearWGOsListInventory : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var targets = In<List<WorldGameObject>>("WGOs List");
            var next = Exit();
            Enter(() =>
            {
                if (targets.Value is null) Log.Error("WGO is null");
                // A copy again, so that redrawing may change the list without breaking the loop.
                foreach (var holder in targets.Value?.ToArray() ?? [])
                {
                    holder.Alive()?.data.inventory.Clear();
                    holder.Alive()?.Redraw();
                }
                next.Fire();
            });
        }
    }

    public sealed class Flow_CanInsertItemIntoWGO : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var item = In<Item>("Item");
            var (yes, no) = (Exit("Yes"), Exit("No"));
            // Asks about the node's own wgo, for which there is no port. Without one the
            // comparison gives false, and the node leaves by No.
            Enter(() => (wgo?.CanInsertItem(item) == true ? yes : no).Fire());
        }
    }

    public sealed class Flow_ItemNameCompare : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var (item, param) = (In<Item>("Item"), In<string>("param"));
            var (same, other) = (Exit("=="), Exit("!="));
            // Without an item, "==" means that param has no value either. With one, the ids must
            // match exactly, upper and lower case included.
            Enter(() => ((item.Value is { } stack ? stack.id == param.Value : !param.HasValue()) ? same : other).Fire());
        }
    }

    public sealed class Flow_IsItemWorkerZombie : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var is_worker = false;
            Out("Is worker", () => is_worker);
            var item = In<Item>("Item");
            var (yes, no) = (Exit("True"), Exit("False"));
            Enter(() =>
            {
                // An empty stack is treated like none: it is logged and leaves by False, without a
                // look at is_worker.
                if (item.Value is not { } stack || !stack.IsNotEmpty())
                {
                    Log.Error("The item is null or empty!(Flow_IsItemWorkerZombie)");
                    no.Fire();
                    return;
                }
                // Stored before the exit fires, so that the graph can read it on the way out.
                is_worker = stack.is_worker;
                (is_worker ? yes : no).Fire();
            });
        }
    }

    /// <summary>Spreads things over the stores of the object's zone. What finds no room may fall to the ground.</summary>
    public abstract class ZoneStoreNode : MyFlowNode
    {
        /// <summary>What is left is neither in a store nor on the ground.</summary>
        protected static List<Item> Store(WorldGameObject from, List<Item> items, bool drop_tail)
        {
            // Without a zone nothing is moved and the caller gets the whole list back, even when
            // drop_tail is set.
            if (from.GetMyWorldZone() is not { } zone) return items;
            zone.PutToAllPossibleInventoriesSmart(items, out var left);
            // When 2 of 5 items find no room, the caller gets those 2 back, or has them dropped if
            // drop_tail is set.
            if (!drop_tail || left.Count == 0) return left;
            from.DropItems(left);
            // What was dropped must not be returned as well: a caller that puts the rest back
            // would then have it twice.
            return [];
        }
    }

    public sealed class Flow_PutInventoryToZoneWGOs : ZoneStoreNode
    {
        protected override void RegisterPorts()
        {
            var target = In<WorldGameObject>("WGO");
            var drop_tail = In<bool>("drop tail");
            In<bool>("clear inventory");
            Do(() =>
            {
                if (target.Value.Alive() is not { } holder)
                {
                    Log.Error("WGO is null");
                    return;
                }
                if (holder.data.inventory.Count == 0 || holder.GetMyWorldZone() is null) return;
                var moved = holder.data.inventory;
                // It must be a new list and not Clear, because moved is the old list itself and
                // would be emptied with it.
                holder.data.inventory = [];                 // what is moved is here no longer, and what finds no room comes back
                // The rest is added and not assigned, so that anything Store may have put into
                // this same object stays there.
                holder.data.inventory.AddRange(Store(holder, moved, drop_tail));
            });
        }
    }

    public sealed class Flow_PutItemToZoneWGOs : ZoneStoreNode
    {
        protected override void RegisterPorts()
        {
            var (target, item, drop_tail) = (In<WorldGameObject>("WGO"), In<Item>("item"), In<bool>("drop tail"));
            Do(() =>
            {
                // Without an item the list is empty, and Store has nothing to place.
                if (target.Value.Alive() is { } holder) Store(holder, item.Value is { } one ? [one] : [], drop_tail);
                else Log.Error("WGO is null");
            });
        }
    }

    /// <summary>Makes the stone and the fence of a grave as good as new, or as bad as told.</summary>
    public sealed class Flow_SetDurabilityFoItems : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var (grave, durability) = (In<WorldGameObject>("Grave WGO"), In<float>("durability"));
            Do(() =>
            {
                if (WGOParamOrSelf(grave) is not { } found)
                {
                    Log.Error("Can not set items durability: WGO is null!");
                    return;
                }
                // Other things in the grave, and items without a definition, keep their
                // durability. The number is written as given, without limits.
                foreach (var item in found.data.inventory)
                    if (item.definition?.type is ItemDefinition.ItemType.GraveStone or ItemDefinition.ItemType.GraveFence) item.durability = durability;
                found.Redraw();
            });
        }
    }

    /// <summary>The list is a copy: whoever walks it may change the inventory meanwhile.</summary>
    public sealed class Flow_GetWGOItemList : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var target = In<WorldGameObject>("WGO");
            // Only the list is copied. The items in it are the holder's own, so a change to one
            // shows in his inventory. Without an object the output is null and not an empty list.
            Out<List<Item>?>("List<Item>", () => WGOParamOrSelf(target) is { } holder ? [.. holder.data.inventory] : null);
        }
    }

    public sealed class Flow_GetItemParam : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            // Read from the item when the node runs; a later change to the item shows only after
            // another run.
            var value = 0f;
            var (item, name) = (In<Item>("Item"), In<string>("Param name"));
            Out("Param Value", () => value);
            Do(() =>
            {
                if (item.Value is { } stack && stack.IsNotEmpty()) value = stack.GetParam(name);
                else Log.Error("Item null or empty");
            });
        }
    }

    public sealed class Flow_SetCarryingItem : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var (target, id) = (In<WorldGameObject>("WGO"), In<string>("Item ID").Naming(Target.Item));
            Do(() =>
            {
                // A character component that is switched off counts as missing and gives the same
                // error. What he carries is a new stack of one.
                if (target.Value.Alive()?.components.character is { enabled: true } character) character.SetCarryingItem(new Item(id, 1));
                else Log.Error("Flow_SetCarryingItem error: character is null!");
            });
        }
    }

    public sealed class Flow_ResetItemCooldown : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var id = In<string>("item id").Naming(Target.Item);
            // The id "bread" sets the player's param "_cooldown_bread" to 0. Whoever starts a
            // cooldown has to build the name in the same way.
            Do(() => MainGame.me.player.SetParam($"_cooldown_{id.Value}", 0));
        }
    }
}

/// <summary>Graphs know this one without a namespace.</summary>
public sealed class Flow_SetInventorySize : Flowloom.Nodes.MyFlowNode
{
    protected override void RegisterPorts()
    {
        // Enter is registered first, so its lambda captures variables that get their ports only
        // further down. They must be set before RegisterPorts ends, or the first run would meet
        // null.
        FlowOutput next = null!;
        ValueInput<WorldGameObject> target = null!;
        ValueInput<int> size = null!;
        Enter(() =>
        {
            if (WGOParamOrSelf(target) is { } holder) holder.data.SetInventorySize(size);
            else Log.Error("Flow_SetInventorySize error: WGO is null");
            next.Fire();
        });
        next = Exit();
        (target, size) = (In<WorldGameObject>("WGO"), In<int>("Size"));
    }
}

/// <summary>The player eats, drinks or opens something of their own.</summary>
public sealed class Flow_UseItemFromInventory : Flowloom.Nodes.MyFlowNode
{
    protected override void RegisterPorts()
    {
        // Filled after Enter, as in Flow_SetInventorySize: the lambda reads them when it runs and
        // not when it is registered.
        FlowOutput next = null!;
        ValueInput<string> id = null!;
        Enter(() =>
        {
            var player = MainGame.me.player;
            // Only what the player holds can be used. An id that is not found is logged, and the
            // graph goes on.
            if (player.data.GetItemWithID(id) is { } item) player.UseItemFromInventory(item);
            else Log.Error($"Found not found by ID: {id.Value}");
            next.Fire();
        });
        next = Exit();
        id = In<string>("Item ID").Naming(Target.Item);
    }
}
