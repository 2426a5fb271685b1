/*
 * Turns an order into CraftReserve records, one for each repetition, which remember whether things
 * came from the stores, the station or its contents. TryReserve asks CanBegin, calls Reserve for
 * each repetition and leaves the list in _reserves, from which BeginRepetition reads the first.
 * PutInside moves the ingredients of a repetition that begins into the station. GiveBackAll goes
 * the other way: UndoBeginning for what has begun, then GiveBack. It needs current_craft still
 * set, which tells what the start added and where a cut out part belongs.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Taking what a craft needs, and giving it back. All is there before the first thing is taken, so a refusal costs nothing.
public sealed partial class CraftComponent
{
    private bool TryReserve(in Order order, MultiInventory stores)
    {
        // Reserve reports no failure, so the whole amount must pass here first. With Amount 3,
        // three reserves follow, each with the things for one repetition.
        if (!CanBegin(order, stores)) return false;
        var reserves = new List<CraftReserve>();
        for (var i = 0; i < order.Amount; i++) reserves.Add(Reserve(order, stores));
        _reserves = reserves;
        return true;
    }

    /// <summary>
    /// Only looks and takes nothing, because CanStart also asks it about waiting entries that may
    /// not begin. Those come with Amount 1, so an entry with n = 5 is tested again for each
    /// repetition.
    /// </summary>
    private bool CanBegin(in Order order, MultiInventory stores)
    {
        var craft = order.Craft;
        if (!craft.condition.EvaluateBoolean(wgo, MainGame.me.player)) return false;
        if (order.Needs.Count > 0 && !stores.IsEnoughItems(order.Needs, MultiInventory.DestinationType.AllFromFirst, order.Qualities, order.Amount)) return false;
        if (craft.takes_item_durability && FindWorn(order, stores) is null) return false;
        // What the finish will take by output_to_wgo is tested now as well, before anything is
        // paid, although Reserve takes only what output_to_wgo_on_start names.
        if (!wgo.data.IsEnoughItems(craft.needs_from_wgo, order.Amount) || !HoldsWhatIsTaken(craft.output_to_wgo_on_start, order.Amount) || !HoldsWhatIsTaken(craft.output_to_wgo, order.Amount))
        {
            Log.Info("Not enough needs_from_wgo to craft");
            return false;
        }
        // Room for one set of needs is enough, since BeginRepetition puts in a single reserve at a
        // time.
        if (craft.transfer_needs_to_wgo && !wgo.data.CanAddItems(order.Needs.ConvertAll(ToRealKind), include_bags: false))
        {
            Log.Error($"Can not start craft {craft.id}: {wgo.obj_id} has no room for what it needs");
            return false;
        }
        return craft.item_needs.Count == 0 || HasContents(craft, order.Amount);
    }

    /// <summary>What a craft takes out of the station must be there, such as the cross that is to be taken down.</summary>
    private bool HoldsWhatIsTaken(List<Item> changes, int amount)
    {
        // A negative value means taking: -2 with amount 3 asks for 6 in the station. Positive
        // values are added and need no test.
        foreach (var item in changes) if (item.value < 0 && wgo.data.GetItemsCount(item.id) < -item.value * amount) return false;
        return true;
    }

    /// <summary>One of the qualities stands for all of them.</summary>
    private static Item ToRealKind(Item need) => need.is_multiquality ? new Item(need.multiquality_items[0], need.value) : need;

    private bool HasContents(CraftDefinition craft, int amount)
    {
        if (wgo.data.inventory is not [{ } contents, ..])
        {
            Log.Error($"Can not start craft {craft.id}: not found any item in workbench inventory.");
            return false;
        }
        // Contents that stay (item_needs_leave) serve all repetitions, so one set is enough;
        // otherwise there must be as many sets as repetitions.
        if (craft.item_needs.Find(need => !contents.IsEnoughItems(need, "", 0, craft.item_needs_leave ? 1 : amount)) is not { } missing) return true;
        Log.Error($"Can not start craft {craft.id}: not found item {missing.id} in first item inventory.");
        return false;
    }

    private Item? FindWorn(in Order order, MultiInventory stores)
    {
        var (craft, place) = (order.Craft, order.Craft.dur_needs_item_index);
        if (place >= order.Needs.Count)
        {
            Log.Error($"Can't take durability of 'needs' because it is empty, dur_needs_item_index = {place}, needs.Count = {order.Needs.Count}");
            return null;
        }
        // A quality chosen for this place goes before the need's own id. With place 1, the choice
        // ["", "b"] gives "b", while ["a", ""] falls back on Needs[1].id.
        var id = order.Qualities is { } chosen && place < chosen.Count && chosen[place] != "" ? chosen[place] : order.Needs[place].id;
        // An id without a definition passes this test and is refused only if the stores hold no
        // such item.
        if (GameBalance.me.GetDataOrNull<ItemDefinition>(id) is { stack_count: not 1 })
        {
            Log.Error($"Balance error: takes_1st_item_durability can be used only with stack_count = 1, item_id = {id}");
            return null;
        }
        var worn = stores.GetItem(id, Item.ItemFindLogics.WithLowestDurability);
        if (worn is null) Log.Error($"Can't find item in multi-inventory, id = {id}, craft = {craft.id}");
        return worn;
    }

    private CraftReserve Reserve(in Order order, MultiInventory stores)
    {
        // The needs are copied because places are blanked below, and order.Needs may be the very
        // list of the craft definition.
        var (craft, reserve, needs) = (order.Craft, new CraftReserve(), new List<Item>(order.Needs));
        if (craft.takes_item_durability && FindWorn(order, stores) is { } worn && TakeVery(worn, stores))
        {
            reserve.worn = worn;
            // Blanked, not removed: order.Qualities goes by place, and a shorter list would shift
            // the qualities of the needs behind it.
            needs[craft.dur_needs_item_index] = Item.empty;
        }
        if (order.Particular is { } particular) ReserveParticular(craft, particular, needs, stores, reserve);
        // Comes after the worn and the particular item, whose places are blank by now, so they are
        // not paid twice.
        if (needs.Count > 0) stores.RemoveItems(needs, MultiInventory.DestinationType.AllFromFirst, order.Qualities, reserve.ingredients);
        foreach (var fuel in craft.needs_from_wgo) wgo.data.RemoveItemNoCheck(fuel, fuel.value, "", reserve.from_station);
        foreach (var item in craft.output_to_wgo_on_start) if (item.value < 0) wgo.data.RemoveItemNoCheck(item, -item.value, "", reserve.from_station);
        if (!craft.item_needs_leave)
            foreach (var need in craft.item_needs) wgo.data.inventory[0].RemoveItemNoCheck(need, need.value, "", reserve.from_contents);
        reserve.ingredients.RemoveAll(static item => item.IsEmpty());
        foreach (var item in reserve.ingredients) item.equipped_as = ItemDefinition.EquipmentType.None;
        return reserve;
    }

    /// <summary>A part that is cut out is in the surgeon's hands already; all else is taken from where it lies.</summary>
    private void ReserveParticular(CraftDefinition craft, Item particular, List<Item> needs, MultiInventory stores, CraftReserve reserve)
    {
        if (craft.IsBodyPartExtractionCraft())
        {
            // Only noted, so that GiveBack can return the part to the body; the needs stay whole
            // and are paid from the stores.
            reserve.subject = particular;
            return;
        }
        var place = needs.FindIndex(need => need.id == particular.id || need.multiquality_items.Contains(particular.id));
        // TakeVery stands last because it is the test that removes something. If any of them
        // fails, the need stays in the list and is paid with any item of its kind.
        if (place < 0 || needs[place].value != 1 || particular.definition is not { stack_count: 1 } || !TakeVery(particular, stores)) return;
        reserve.subject = particular;
        needs[place] = Item.empty;
    }

    private static bool TakeVery(Item item, MultiInventory stores)
    {
        var player = MainGame.me.player.data;
        // Counted before the removal, which does not tell where the item came from. If the
        // player's count goes from 3 to 2, it was his and the mark is 1; if it stays at 3, the
        // mark is 0.
        var before = player.GetItemsCount(item.id, count_secondary_inventory: true);
        if (!stores.TryRemoveSpecificItemNoCheck(item, MultiInventory.DestinationType.AllFromLast)) return false;
        item.equipped_as = ItemDefinition.EquipmentType.None;
        item.SetParam(Item.TAKEN_FROM_PLAYER_INV, player.GetItemsCount(item.id, count_secondary_inventory: true) < before ? 1 : 0);
        return true;
    }

    /// <summary>What has not been used up lies beside the station, and what came from inside goes in again.</summary>
    private void GiveBackAll()
    {
        // The list is detached before the first thing moves, so a second call finds nothing to
        // give back.
        var reserves = _reserves;
        _reserves = [];
        for (var i = 0; i < reserves.Count; i++)
        {
            // Must come before GiveBack, because it returns what was put inside to
            // reserve.ingredients, which GiveBack then drops.
            if (reserves[i].is_begun) UndoBeginning(reserves[i]);
            GiveBack(reserves[i]);
        }
    }

    private void UndoBeginning(CraftReserve reserve)
    {
        if (current_craft is not { } craft) return;
        foreach (var item in craft.output_to_wgo_on_start) if (item.value > 0) wgo.data.RemoveItemNoCheck(item, item.value);
        foreach (var item in reserve.put_inside) wgo.data.RemoveItemNoCheck(item, item.value, "", reserve.ingredients);
    }

    /// <summary>Such as the cross that already stands while it is made fast.</summary>
    private void PutInside(CraftReserve reserve)
    {
        // From here on the subject counts as an ingredient. It is cleared below so that GiveBack
        // does not return it a second time.
        if (reserve.subject is { } subject) reserve.ingredients.Add(subject);
        reserve.subject = null;
        // The search itself does the moving: each item is offered to the station, and those it
        // accepts form put_inside. Refused ones stay among the ingredients.
        reserve.put_inside = reserve.ingredients.FindAll(item => wgo.data.AddItem(item));
        reserve.ingredients.RemoveAll(reserve.put_inside.Contains);
    }

    private void GiveBack(CraftReserve reserve)
    {
        // Null when the station is empty; PutBack then drops the parts beside it.
        var contents = wgo.data.inventory is [{ } first, ..] ? first : null;
        foreach (var part in reserve.from_contents) PutBack(part, contents);
        foreach (var item in reserve.from_station) PutBack(item, wgo.data);
        if (reserve.subject is { } subject)
        {
            if (current_craft is { } craft && craft.IsBodyPartExtractionCraft()) PutBack(subject, contents);
            else reserve.ingredients.Add(subject);
        }
        if (reserve.worn is { } worn) reserve.ingredients.Add(worn);
        wgo.DropItems(reserve.ingredients);
    }

    private void PutBack(Item item, Item? container)
    {
        if (container is null || !container.AddItem(item)) wgo.DropItem(item);
    }
}
