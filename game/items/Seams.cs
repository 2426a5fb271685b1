using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: wears items out.</summary>
public static partial class ItemsDurabilityManager
{
    /// <summary>It reads the two lists from now on.</summary>
    public static void Init(List<WorldGameObject> wgos, List<Item> drop_items)
    {
    }

    public static void Stop()
    {
    }

    public static void EveryFrameUpdate(float delta_time)
    {
    }
}

/// <summary>Seam: what lies on the ground.</summary>
public static partial class DropsList
{
    public static void ToGameSave(GameSave save)
    {
    }

    public static void FromGameSave(GameSave save)
    {
    }

    public static void RemoveAllDropsFromTheScene()
    {
    }
}

/// <summary>Seam: the names of what was picked up.</summary>
public static partial class DropResHint
{
    public static void DestroyAll()
    {
    }
}

/// <summary>Seam: an item that lies on the ground.</summary>
public partial class DropResGameObject : Behaviour
{
    [Runtime] public Item? res;
    [Runtime] public bool is_collected;

    /// <summary>Until things can lie on the ground, they come to the player.</summary>
    public static void Drop(Vector3 pos, Item item, Node? parent, Direction direction = Direction.None, float force_factor = 1, int selected_curve = -1, bool check_walls = true, bool force_stacked_drop = false)
    {
        if (MainGame.me.player is not { } player || player.data.AddItem(item)) return;
        player.data.inventory.Add(new Item(item));
    }

    public static void DropAndFly(Vector3 pos, Item item, Node? parent, Vector2 dest_global_pos, bool fly_without_collider = false) => Drop(pos, item, parent);
}

/// <summary>Seam: who buys and sells.</summary>
public partial class Vendor(MultiInventory inventory, VendorDefinition definition, Item data)
{
    public readonly MultiInventory inventory = inventory;
    public readonly VendorDefinition definition = definition;
    public readonly Item data = data;

    public void OnEndOfDay()
    {
    }
}
