using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Putting things into the object and using them there.
public partial class WorldGameObject
{
    public bool AddToInventory(string id, int value) => AddToInventory(new Item(id, value));

    /// <summary>Stops at the first that doesn't fit.</summary>
    public bool AddToInventory(List<Item> items) => items.TrueForAll(AddToInventory);

    /// <summary>Some things are not kept as they come: a bucket leaves its water.</summary>
    public bool AddToInventory(Item item)
    {
        OnBeganObjectModifications();
        if (!is_player && obj_def is not null && data.inventory_size < obj_def.inventory_size) data.inventory_size = obj_def.inventory_size;
        if (FindCustomInsertion(item) is not null) return GetInsertionResult(item).TrueForAll(result => data.AddItem(result));
        if (!data.AddItem(item)) return false;
        if (is_player)
        {
            MainGame.me.save.quests.CheckKeyQuests("inventory_change");
            MainGame.me.save.quests.CheckKeyQuests($"item_{item.id}");
        }
        CheckItemAutouse(item);
        return true;
    }

    public bool CheckItemAutouse(Item? item)
    {
        if (item?.definition is not { can_be_used: true, autouse: true }) return false;
        UseItemFromInventory(item);
        return true;
    }

    /// <summary>What the use does; nothing when the item cannot be used yet or isn't there. Only what works is used up.</summary>
    public GameRes UseItemFromInventory(Item? item, Vector3? effect_bubble_pos = null, Item? use_from_bag = null)
    {
        if (item is null) Log.Error("Use item is null");
        else if (item.definition is not { can_be_used: true } definition) Log.Error($"This item can't be used: {item}");
        else if (definition.cooldown.has_expression && item.GetGrayedCooldownPercent() != 0) return new GameRes();
        else if (definition.stay_on_use || data.RemoveItem(item, 1, use_from_bag)) return item.UseItem(this, effect_bubble_pos);
        else Log.Error($"Trying to use absent item: {item}, {this}");
        return new GameRes();
    }

    public Item? GetItemOfType(ItemDefinition.ItemType item_type) => data.GetItemOfType(item_type);

    public Item? GetBodyFromInventory(bool first = true) => data.GetItemOfType(ItemDefinition.ItemType.Body, first);

    /// <summary>Whether it can tell that something is wrong with a body.</summary>
    public bool CanSeeDarkness() => true;

    /// <summary>Things go where their like lie already.</summary>
    public int GetItemInsertionCoeff(Item item) => data.GetItemsCount(item.id);

    private CustomItemInsertion? FindCustomInsertion(Item item) => obj_def?.custom_insertions.Find(insertion => insertion.item_id == item.id);

    /// <summary>What a custom insertion really puts in. The definition's own items stay out of it.</summary>
    private List<Item> GetInsertionResult(Item item) =>
        FindCustomInsertion(item)!.insertion_type == CustomItemInsertion.InsertionType.OnUse
            ? [.. item.definition!.drop_on_use.Where(result => !result.is_tech_point).Select(result => new Item(result))]
            : throw new InvalidDataException($"{obj_id}: {item.id} has no way in");
}
