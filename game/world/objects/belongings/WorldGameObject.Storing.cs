/*
 * Puts lists of items into this object, into the one store its definition names, or hands them to
 * its zone, and can test on copies whether they would fit. TryPutToInventory shrinks the caller's
 * own list and returns that same list as cant_insert, while the test leaves the given items alone.
 * One more method moves a single item from here to the player.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Finding a place for many things: here, or in the stores of the zone.
public partial class WorldGameObject
{
    /// <summary>What a tavern's kitchen makes goes to the barman.</summary>
    private bool has_receiver => obj_def is { products_go_to: not "" };

    /// <summary>The list keeps what did not go in.</summary>
    public void TryPutToInventory(List<Item> items_to_insert, out List<Item> cant_insert)
    {
        foreach (var item in items_to_insert) PutAccepted(item);
        items_to_insert.RemoveAll(item => item.IsEmpty());
        cant_insert = items_to_insert;
    }

    public void PutToAllPossibleInventories(List<Item> drop_list, out List<Item> cant_insert)
    {
        cant_insert = drop_list;
        if (!has_receiver)
        {
            GetMyWorldZone()?.PutToAllPossibleInventoriesSmart(drop_list, out cant_insert);
            return;
        }
        if (FindReceiver() is not { } receiver) return;
        // Taken before the insertion, which shortens drop_list itself. With 3 entries before and 2
        // left over the flag is set; with 3 left over it is not.
        var count = drop_list.Count;
        receiver.TryPutToInventory(drop_list, out cant_insert);
        if (cant_insert.Count < count) SetParam("do_roll_anim", 1);
    }

    /// <summary>Tries it out on copies. What finds no place comes back as new items.</summary>
    public bool CanPutToAllPossibleInventories(List<Item>? items_to_put, out List<Item> can_not_put)
    {
        can_not_put = (items_to_put ?? []).ConvertAll(item => new Item(item));
        foreach (var store in GetStores())
        {
            if (can_not_put.Count == 0) break;
            var contents = store.data.MakeInventoryCopy();
            foreach (var item in can_not_put) store.TryOut(item, contents);
            can_not_put.RemoveAll(item => item.IsEmpty());
        }
        // Without stores the loop removes nothing, so empty entries are passed over here. A null
        // or empty list gives true.
        return can_not_put.TrueForAll(item => item.IsEmpty());
    }

    /// <summary>Out of the object and over the player's head.</summary>
    public void GiveItemToPlayersHands(Item item)
    {
        if (!data.RemoveSpecificItem(item)) return;
        MainGame.me.player_char.TryDropOverheadItem();
        MainGame.me.player_char.SetOverheadItem(item);
        Redraw(force_redraw: true);
        if (item.is_worker) item.worker?.UpdateWorkerInventoryFromItem(item);
        Sounds.PlaySound("item_2h_drop");
    }

    /// <summary>
    /// Each round books the accepted count in contents, so later items find less room, and takes it
    /// off item.value. Of 5 with room for 3, 2 remain for the next store. If an addition fails,
    /// that round's count is not taken off.
    /// </summary>
    private void TryOut(Item item, Item contents)
    {
        while (GetAcceptedCount(item, contents) is > 0 and var count)
        {
            var added = FindCustomInsertion(item) is null ? [new Item(item) { value = count }] : GetInsertionResult(item);
            if (!added.TrueForAll(one => contents.AddItem(one))) return;
            item.value -= count;
        }
    }

    private IEnumerable<WorldGameObject> GetStores()
    {
        if (has_receiver && FindReceiver() is { } receiver) return [receiver];
        return GetMyWorldZone()?.GetZoneWGOs().Where(wgo => wgo != null && wgo.obj_def is { open_in_multiinventory: true }) ?? [];
    }

    /// <summary>
    /// Needs has_receiver to be true, since obj_def is taken as present.
    /// </summary>
    private WorldGameObject? FindReceiver()
    {
        var receiver = WorldMap.GetWorldGameObjectByObjId(obj_def!.products_go_to, ignore_not_found_error: true);
        if (receiver is null) Log.Error($"The output of {obj_id} has nowhere to go: there is no {obj_def.products_go_to}");
        return receiver;
    }
}
