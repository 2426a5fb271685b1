namespace Hollowmere;

// How things wear out and rot.
public partial class Item
{
    private const float WORN_OUT = 0.001f;

    private string _cached_drop_zone_id = "";
    private float _cached_zone_dur_k = 1;

    /// <summary>One step of decay. The container that it lies in may slow it down or speed it up.</summary>
    public void UpdateDurability(float delta_time, float parent_modificator = 1)
    {
        if (definition is not { } kind) return;
        if (!kind.has_durability)
        {
            // A rat itself lives on, but what it was fed wears off.
            if (kind.type == ItemDefinition.ItemType.Rat) AgeContents(delta_time, parent_modificator);
            return;
        }
        if (kind.is_update_children_durability) AgeContents(delta_time, kind.durability_modificator_for_children);
        durability -= GetZoneFactor() * GetChildrenDurabilityModificator() * kind.durability_decrease * parent_modificator * delta_time;
        if (durability < WORN_OUT && !string.IsNullOrEmpty(kind.dur_0_change)) TurnInto(kind.dur_0_change);
    }

    /// <summary>What lies inside can keep its container fresh.</summary>
    public float GetChildrenDurabilityModificator()
    {
        var modificator = 1f;
        foreach (var entry in inventory) modificator *= entry?.definition?.durability_modificator ?? 1;
        return modificator;
    }

    /// <summary>All that lies inside ages. What turns into something else joins the stacks of that, and needs no place of its own.</summary>
    public void AgeContents(float delta_time, float modificator)
    {
        for (var i = inventory.Count - 1; i >= 0; i--)
        {
            if (inventory[i] is not { } entry) continue;
            var former_id = entry.id;
            entry.UpdateDurability(delta_time, modificator);
            if (entry.id != former_id && JoinsOthers(entry)) inventory.RemoveAt(i);
        }
    }

    /// <summary>Whether the other stacks have taken all of it.</summary>
    private bool JoinsOthers(Item turned)
    {
        if (turned.definition is not { } kind) return false;
        foreach (var stack in inventory)
        {
            if (stack is not null && !ReferenceEquals(stack, turned) && stack.id == turned.id) stack.TakeUnits(turned, kind.stack_count - stack.value);
        }
        return turned.value == 0;
    }

    private void TurnInto(string new_id)
    {
        SetItemID(new_id);
        durability = 1;
    }

    /// <summary>Looked up once for each zone that the item comes to lie in.</summary>
    private float GetZoneFactor()
    {
        if (string.IsNullOrEmpty(drop_zone_id)) return 1;
        if (drop_zone_id == _cached_drop_zone_id) return _cached_zone_dur_k;
        _cached_drop_zone_id = drop_zone_id;
        _cached_zone_dur_k = GameBalance.me.GetDataOrNull<WorldZoneDefinition>(drop_zone_id)?.zone_params.Get($"dur_k_{id}", 1) ?? 1;
        return _cached_zone_dur_k;
    }
}
