/*
 * Equipping moves an item from the pockets (data.inventory) to the belt
 * (data.secondary_inventory), and unequipping moves it back. EquipItem first clears the item's
 * place and then lets EquipItemToToolbelt do the move. Lookups go through the belt first and then
 * through pocket items that carry an equipped mark, so both ways of marking work side by side.
 * Damage and tool questions are answered through these lookups.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// The belt: one tool, weapon or piece of armour of each kind, taken out of the pockets.
public partial class WorldGameObject
{
    private const float BARE_DAMAGE = 10;
    [Names(Target.Item)] private const string HAND_TOOL = "hand_tool";

    private Item? _hand_tool;

    /// <summary>What a character holds just now.</summary>
    public ItemDefinition.ItemType current_item_type { get; private set; }

    /// <summary>Onto the belt, or with an index into a slot of the toolbar.</summary>
    public void EquipItem(Item? item, int toolbar_index = -1, Item? try_from_bag = null)
    {
        if (item is null || item.IsEmpty()) return;
        if (toolbar_index != -1)
        {
            // A toolbar slot remembers only the id; the item stays where it is.
            MainGame.me.save.SetToolbarEquipped(item.id, toolbar_index);
            return;
        }
        if (item.durability_state == Item.DurabilityState.Broken) return;
        var place = item.definition?.equipment_type ?? ItemDefinition.EquipmentType.None;
        if (place == ItemDefinition.EquipmentType.None) return;
        // Marks for this place are cleared in the pockets, or GetEquippedItem could find an old
        // one there once the belt is empty.
        foreach (var other in data.inventory)
        {
            if (other.IsNotEmpty() && other.equipped_as == place) other.equipped_as = ItemDefinition.EquipmentType.None;
        }
        // The worn item has to leave before the new one comes, since GetItemFromToolbelt returns
        // the first match and would go on finding the old one.
        if (GetItemFromToolbelt(place) is { } worn) UnequipItemFromToolbelt(worn);
        EquipItemToToolbelt(item, try_from_bag);
    }

    /// <summary>The item itself moves, not a copy.</summary>
    public bool EquipItemToToolbelt(Item item, Item? try_from_bag = null)
    {
        if (data.secondary_inventory.Contains(item))
        {
            Log.Error($"Error: Can't equip item to the toolbelt: already equipped, id = {item.id}");
            return false;
        }
        data.secondary_inventory.Add(item);
        if (!data.RemoveSpecificItem(item)) data.RemoveItem(item, 1, try_from_bag);         // this one, though its like may lie before the bag
        return true;
    }

    /// <summary>
    /// Puts the item at the end of the pockets without asking whether there is room. UnEquipItem
    /// checks that afterwards; in EquipItem the new item leaves next.
    /// </summary>
    public void UnequipItemFromToolbelt(Item item)
    {
        if (data.secondary_inventory.Remove(item)) data.inventory.Add(item);
        else Log.Error($"Error: Can't unequip item from the toolbelt: not equipped, id = {item.id}");
    }

    /// <summary>
    /// The mark is cleared on anybody's item, but only what lies on the player's belt is moved. An
    /// item that was merely marked in the pockets stays there.
    /// </summary>
    public void UnEquipItem(Item? item)
    {
        if (item is null || item.IsEmpty()) return;
        item.equipped_as = ItemDefinition.EquipmentType.None;
        if (!is_player || !data.secondary_inventory.Contains(item)) return;
        UnequipItemFromToolbelt(item);
        DropItemIfDoesntFitInventory(item);
    }

    /// <summary>
    /// Expects the item to be in the pockets already. With a size of 20, twenty entries are fine
    /// and the twenty-first is dropped.
    /// </summary>
    public void DropItemIfDoesntFitInventory(Item item)
    {
        if (data.inventory.Count <= data.inventory_size) return;
        DropItem(item);
        data.inventory.Remove(item);
        if (is_player) components.character.player?.Expect(item.id);        // or he wouldn't know where it is
    }

    /// <summary>What was just gained goes onto the belt when its place there is free.</summary>
    public void TryEquipPickupedDrop(Item item, bool check_last_item)
    {
        // The fallback to the item itself belongs only to the search by id. With check_last_item
        // the last entry alone counts, and the next line refuses it if its id differs, as when the
        // gain was added to an earlier stack.
        var gained = check_last_item ? data.inventory.LastOrDefault() : data.inventory.Find(other => other.id == item.id) ?? item;
        if (gained is null || gained.id != item.id) return;
        var place = gained.definition?.equipment_type ?? ItemDefinition.EquipmentType.None;
        // A broken item gets this far but is turned away by EquipItem.
        if (place != ItemDefinition.EquipmentType.None && GetEquippedItem(place) is null) EquipItem(gained);
    }

    /// <summary>Another whole one in the pockets, for the same place of the belt.</summary>
    public Item? FindSpare(ItemDefinition.EquipmentType place) =>
        data.Unpack().FirstOrDefault(item => item.definition?.equipment_type == place && item.durability_state != Item.DurabilityState.Broken);

    /// <summary>
    /// Goes by the place in the definition and not by equipped_as, which EquipItem doesn't set on
    /// what it puts here.
    /// </summary>
    public Item? GetItemFromToolbelt(ItemDefinition.EquipmentType equipment_type)
    {
        foreach (var item in data.secondary_inventory)
        {
            if (item.definition?.equipment_type == equipment_type) return item;
        }
        return null;
    }

    /// <summary>Old saves mark what is equipped inside the pockets.</summary>
    public Item? GetEquippedItem(ItemDefinition.EquipmentType eq_type)
    {
        // The belt wins over a mark in the pockets, in case both name something for this place.
        if (GetItemFromToolbelt(eq_type) is { } worn) return worn;
        foreach (var item in data.inventory)
        {
            if (item.equipped_as == eq_type) return item;
        }
        return null;
    }

    /// <summary>Hands are always there.</summary>
    public Item? GetEquippedTool(ItemDefinition.ItemType item_type)
    {
        // Made at the first request and kept for this object; it lies neither on the belt nor in
        // the pockets, so searching those won't find it.
        if (item_type == ItemDefinition.ItemType.Hand) return _hand_tool ??= new Item(HAND_TOOL);
        foreach (var item in data.secondary_inventory)
        {
            if (item.definition?.type == item_type) return item;
        }
        foreach (var item in data.inventory)
        {
            // In the pockets the right type is not enough, the item must count as equipped, or a
            // spare tool would be taken for the one in use.
            if (item.is_equipped && item.definition?.type == item_type) return item;
        }
        return null;
    }

    /// <summary>The tool for what is before the object now.</summary>
    public Item? GetEquippedTool() => components.interaction is { enabled: true } interaction ? interaction.GetWorkToolTypeForNearest() : null;

    /// <summary>
    /// None when there is no interaction, no fitting tool or no definition.
    /// </summary>
    public ItemDefinition.ItemType GetEquippedToolType() => GetEquippedTool()?.definition?.type ?? ItemDefinition.ItemType.None;

    public Item? GetEquippedWeapon() => GetEquippedTool(ItemDefinition.ItemType.Sword);

    /// <summary>
    /// Only a sword is looked for, so the player gets that type or None, and others get None
    /// whatever they carry.
    /// </summary>
    public ItemDefinition.ItemType GetEquippedWeaponType() =>
        is_player ? GetEquippedWeapon()?.definition?.type ?? ItemDefinition.ItemType.None : ItemDefinition.ItemType.None;

    public float GetDamage(ObjectDefinition.DamageType damage_type)
    {
        // Type 0 uses the plain name; type 2 would read the same name with "_2" behind it.
        var name = damage_type == 0 ? ObjectDefinition.DAMAGE : $"{ObjectDefinition.DAMAGE}_{(int)damage_type}";
        // Others hit with their own stored number, without totems. The player's damage is that of
        // the weapon plus "add_damage", which is read through GetParam and so includes totems.
        if (!is_player) return data.GetParam(name);
        if (GetEquippedWeapon() is { } weapon) return weapon.GetCalculatedParam(name) + GetParam("add_damage");
        Log.Error("Weapon is nul!!!");
        return BARE_DAMAGE;
    }

    /// <summary>
    /// False without a definition.
    /// </summary>
    public bool ActionCanBeDone(ItemDefinition.ItemType item_type) => obj_def?.tool_actions.HasToolK(item_type) == true;

    public bool SetCurrentItem(ItemDefinition.ItemType new_item)
    {
        Log.Info($"set {new_item}");
        current_item_type = new_item;
        return true;
    }

    public ItemDefinition.ItemType GetCurrentItemType() => current_item_type;

    /// <summary>Looks into bags as it comes to them.</summary>
    public Item? GetItemById(string item_id) => FindItem(data.inventory, item_id);

    /// <summary>
    /// Goes in depth first: a match inside a bag in the first slot is returned before a loose one
    /// in the second. Empty slots are passed over.
    /// </summary>
    private static Item? FindItem(List<Item> items, string item_id)
    {
        foreach (var item in items)
        {
            if (item is null || item.IsEmpty()) continue;
            if (item.id == item_id) return item;
            if (item.is_bag && FindItem(item.inventory, item_id) is { } inside) return inside;
        }
        return null;
    }
}
