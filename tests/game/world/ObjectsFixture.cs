/*
 * Prepares a world in which objects can be spawned by id. The records go to the base constructor,
 * then the templates that give the ids their looks are written, and the pool for spawned objects
 * is made. The started flag and the map's list are static, so Dispose resets them for the next
 * test.
 */
using System.Numerics;
using Hollowmere.Engine;
using SmartPools;

namespace Hollowmere.Tests;

/// <summary>A running game with a few kinds of objects and a look for each.</summary>
public abstract class ObjectsFixture : WorldFixture
{
    /// <summary>
    /// Names can mislead here: bats_1 brings a rat, and only bats_2 a bat.
    /// </summary>
    private const string Kinds = """
        objs_data:
          player: {}
          tree: { drop_items: [wood 2], after_hp_0: stump, save_variation: true, set_param_after_hp_0_end: { stage: 3 } }
          stump: { drop_items: [wood] }
          chest: { inventory_size: 3, open_in_multiinventory: true, drop_inventory_after_remove: true }
          trough: { inventory_size: 9, can_insert_items: [water], can_insert_items_limit: 10, custom_insertions: [{ item_id: bucket, insertion_type: OnUse }] }
          villager: { type: NPC, mass: 60, drag: 40 }
          bat: { type: Mob }
          rat: { type: Mob }
        items_data:
          wood: { stack_count: 20 }
          water: { stack_count: 20 }
          bag_a: { type: Bag }
          bag_b: { type: Bag }
          bucket: { drop_on_use: [water 4] }
        spawners_data:
          bats_1: { mobs: [{ mob_name: rat, weight: 1, mobs_count: 1 }] }
          bats_2: { mobs: [{ mob_name: bat, weight: 1, mobs_count: 1 }] }
        auras_data: { calm: { radius: 2.5 } }
        """;

    protected ObjectsFixture() : base(Kinds)
    {
        Write("templates/wgo prefab.yaml", "behaviours: { WorldGameObject: {}, RoundAndSortComponent: {}, ChunkedGameObject: {} }");
        Write("templates/objects/tree.yaml", "{ behaviours: { WorldObjectPart: { variations: [a, b, c] } }, children: { a: {}, b: {}, c: {} } }");
        // Villager, bat and rat, which have a type NPC or Mob, have their looks under "mobs", the
        // others under "objects". A new kind to be spawned needs its entry here as well.
        foreach (var look in new[] { "objects/stump", "objects/chest", "objects/trough", "mobs/villager", "mobs/bat", "mobs/rat" })
            Write($"templates/{look}.yaml", "behaviours: { WorldObjectPart: {} }");
        WorldMap.ClearWGOsList();
        SmartPooler.CreatePool(Prefabs.wgo_prefab!, 0)?.ConfigurePool(0, false);
        MainGame.game_started = true;
        // Comes last, so that a test sees no complaints from the preparation.
        Messages.Clear();
    }

    public override void Dispose()
    {
        MainGame.game_started = false;
        WorldMap.ClearWGOsList();
        base.Dispose();
    }

    /// <summary>
    /// The position is passed on as it is, whereas Make places its node in tiles, inside the scaled
    /// world.
    /// </summary>
    protected static WorldGameObject Spawn(string id, float x = 0, float y = 0) => WorldMap.SpawnWGO(null, id, new Vector3(x, y, 0));
}
