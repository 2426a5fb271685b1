using Hollowmere.Engine;

namespace Hollowmere;

// What an object lets in. Asking and putting follow the same rules.
public partial class WorldGameObject
{
    /// <summary>Whether a single thing, mostly a big one in the player's hands, may go in here.</summary>
    public bool CanInsertItem(Item? item) => item is not null && !is_removing && obj_def is not null && IsPlaceFor(item) && GetInsertionRoom(item, data) > 0;

    /// <summary>How many of a drop find a place here.</summary>
    public int CanCollectDrop(DropResGameObject drop)
    {
        if (drop.res is not { } item) return 0;
        if (item.is_tech_point || data.CanCollectItemAsDrop(item)) return item.value;
        return item.definition is { is_small: true } && data.GetTotalCount(item.id) > 0 ? data.CanAddCount(item, count_empty: true, count_bags: true) : 0;
    }

    /// <summary>How many of a stack the object takes into some contents: its own, or a copy of them to try things out.</summary>
    public int GetAcceptedCount(Item item, Item contents)
    {
        if (item.IsEmpty() || is_removing || obj_def is not { } definition) return 0;
        if (FindCustomInsertion(item) is not null) return GetInsertionRoom(item, contents) > 0 && contents.CanAddItems(GetInsertionResult(item), include_bags: true) ? 1 : 0;
        var is_free = is_player || (definition.can_insert_items.Count == 0 && item.definition is { is_small: true });
        var room = is_free ? int.MaxValue : GetInsertionRoom(item, contents);
        return Math.Clamp(Math.Min(room, contents.CanAddCount(item, count_empty: true, count_bags: true)), 0, item.value);
    }

    /// <summary>Puts in what the object accepts and takes it off the stack.</summary>
    public void PutAccepted(Item item)
    {
        while (GetAcceptedCount(item, data) is > 0 and var count && AddToInventory(new Item(item) { value = count })) item.value -= count;
    }

    /// <summary>How many the rules allow, whatever place there is.</summary>
    private int GetInsertionRoom(Item item, Item contents)
    {
        var definition = obj_def!;
        if (definition.can_insert_items.Count == 0) return GetInsertionRoomByKind(item, contents);
        var limit = definition.can_insert_items_limit;
        var left = limit == 0 ? int.MaxValue : limit - CountListed(contents.inventory);
        if (definition.can_insert_items.Contains(item.id)) return left;
        if (FindCustomInsertion(item) is null) return 0;
        var result = GetInsertionResult(item);
        if (result.Find(made => !definition.can_insert_items.Contains(made.id)) is { } refused)
        {
            Log.Error($"Can not insert item \"{refused}\" through custom insertion of item \"{item.id}\" to wgo=\"{obj_id}\"");
            return 0;
        }
        return CountListed(result) <= left ? 1 : 0;
    }

    /// <summary>One of each kind that the object's line names.</summary>
    private int GetInsertionRoomByKind(Item item, Item contents)
    {
        if (item.definition is not { } definition || !obj_def!.can_insert_types.Contains(definition.type)) return 0;
        return (obj_def.refuses_workers && item.is_worker) || contents.GetItemOfType(definition.type) is not null ? 0 : 1;
    }

    private int CountListed(List<Item> items) => items.Sum(item => obj_def!.can_insert_items.Contains(item.id) ? item.value : 0);
}
