/*
 * Keeps a list of dropped items, changed one by one as drops come and go, or rebuilt by a rescan
 * below the world root.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// The items on the ground that age like all others.
public static partial class WorldMap
{
    private static readonly List<Item> _drop_items = [];

    public static void OnNewDropItem(Item drop_item)
    {
        // Tech points stay out, and an item reported twice is listed once.
        if (!drop_item.is_tech_point && !_drop_items.Contains(drop_item)) _drop_items.Add(drop_item);
    }

    public static void OnDropItemRemoved(Item drop_item) => _drop_items.Remove(drop_item);

    public static void RescanDropItemsList()
    {
        _drop_items.Clear();
        foreach (var drop in MainGame.me.world_root.GetAllBelow<DropResGameObject>(inactiveToo: true))
        {
            if (drop.res?.definition is { } definition)
            {
                if (definition.has_durability) _drop_items.Add(drop.res);
                continue;
            }
            Log.Error($"Found a wrong item in drops list. Removing. {drop.Node.Name}");
            // Marked as collected only; nothing is destroyed in this loop.
            drop.is_collected = true;
        }
    }
}
