/*
 * Gets work going again at posts that have stopped, and puts the workers behind it in order.
 * RestartProduction and RestartWater find the posts, by place, tag or id, and pass each to
 * Restart, which starts a craft only where nothing runs or waits. Other methods take labourers off
 * the mortuary tables, wake the camp's kitchen, remove invisible workers without a workbench and
 * attach new ones to garden beds. Restart depends on those links, because a post that only a
 * labourer can work is left alone without one.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Posts whose work goes on by itself, and the hands that nobody sees.
public static partial class SaveRepairs
{
    /// <summary>
    /// This is compared with a squared distance, so a post may stand about 3.16 units off. Two
    /// units off on both axes gives 8 and passes; three and one give exactly 10 and fail.
    /// </summary>
    private const float NEARLY_THERE = 10;

    /// <summary>Where a post stood, and what it makes there.</summary>
    private static readonly (string post, Vector2 place, string craft)[] _production =
    [
        ("mine_zombie_bench", new(-2560, 6914), "mine_zombie_bench_iron_production"),
        ("mine_zombie_bench", new(-2254, 6872), "mine_zombie_bench_iron_production"),
        ("zombie_mine_fence_left_front", new(-4128, 6524), "zombie_mine_stone_production"),
        ("zombie_mine_fence_front", new(-3932, 6622), "zombie_mine_stone_production"),
        ("zombie_mine_fence_front", new(-3732, 6616), "zombie_mine_marble_production"),
        ("zombie_mine_fence_front", new(-3382, 6622), "zombie_mine_marble_production"),
    ];

    /// <summary>One could be laid on the mortuary table, but was neither seen there nor taken off again.</summary>
    private static void GetLabourersUp()
    {
        foreach (var table in WorldMap.GetWorldGameObjectsByObjId("autopsi_table"))
        {
            // The labourers are gathered in a list of their own first, so that the same ones can
            // be taken out of the table and then dropped beside it.
            var labourers = table.data.inventory.FindAll(static lying => lying.definition?.type == ItemDefinition.ItemType.ZombieWorker);
            table.data.inventory.RemoveAll(labourers.Contains);
            table.DropItems(labourers);
        }
    }

    private static void RestartProduction()
    {
        const string sawmill_id = "zombie_sawmill_completed";
        // Only the first sawmill near the place is restarted, while for the posts in the table
        // each match is.
        if (PostsAt(sawmill_id, new(1920, 3744)).FirstOrDefault() is { } sawmill) Restart(sawmill, "zombie_sawmill_wood_production", $"FATAL ERROR: {sawmill_id} has no craft! Fixing in GameSave");
        foreach (var (post, place, craft) in _production)
            foreach (var wgo in PostsAt(post, place)) Restart(wgo, craft, $"FATAL ERROR: {post} has no craft! Fixing in GameSave");
    }

    private static IEnumerable<WorldGameObject> PostsAt(string id, Vector2 place) =>
        WorldMap.GetWorldGameObjectsByObjId(id).Where(wgo => Vector2.DistanceSquared(wgo.pos, place) < NEARLY_THERE);

    /// <summary>
    /// A well or pump that was never built is looked up silently and reaches Restart as null, which
    /// returns at once.
    /// </summary>
    private static void RestartWater()
    {
        Restart(FindTagged("well_pump", silent: true), "water_pumping", "FATAL ERROR: well_pump has no craft");
        Restart(Find("refugee_camp_well", silent: true), "refugee_well", "FATAL ERROR: refugee_camp_well has no craft");
        Restart(Find("refugee_camp_well_2", silent: true), "refugee_well_2", "FATAL ERROR: refugee_camp_well_2 has no craft");
        foreach (var hive in WorldMap.GetWorldGameObjectsByObjId("refugee_camp_hive")) Restart(hive, "refugee_honey_production", "FATAL ERROR: one of refugee_camp_hive has no craft");
    }

    private static void Restart(WorldGameObject? post, string craft, string complaint)
    {
        if (post is null) return;
        try
        {
            // A post that is crafting, has a craft queued, is disabled or lacks its labourer has
            // nothing to repair. The check comes before the log entry, so the error is written
            // only where a craft is really started.
            if (post.components.craft.is_crafting || post.has_craft_to_come || post.IsDisabled() || LacksHands(post)) return;
            Log.Error(complaint);
            post.TryStartCraft(craft);
        }
        catch (Exception error)
        {
            // One broken post is logged and left, so the posts after it still get their turn.
            Log.Exception(error, post.obj_id);
        }
    }

    /// <summary>Nothing was lost where only a labourer can work and there is none.</summary>
    private static bool LacksHands(WorldGameObject post) => post.obj_def is { can_insert_zombie: true, player_cant_work: true } && !post.has_linked_worker;

    private static void WakeCampKitchen()
    {
        if (FindTagged("refugee_camp_cooking_table", silent: true) is not { } kitchen) return;
        kitchen.chunk.always_active = true;
        kitchen.Node.SetActive(true);
    }

    private static void DismissIdleHands()
    {
        foreach (var worker in WorldMap.GetWorldGameObjectsByObjId(Worker.INVISIBLE_WORKER_ID))
        {
            // A worker whose workbench is still alive keeps his job.
            if (worker.linked_workbench.Alive() is not null) continue;
            Log.Info($"Destroyed invisible worker without workbench: {worker}");
            worker.DestroyMe();
        }
    }

    private static void SendHandsToBeds()
    {
        foreach (var bed in WorldMap.GetWorldGameObjectsByObjId("refugee_camp_garden_bed_1", "refugee_camp_garden_bed_2", "refugee_camp_garden_bed_3"))
        {
            // A bed with a worker is skipped, so none gets a second one.
            if (bed.has_linked_worker) continue;
            // The flag is raised only around the attaching and lowered straight after, or the
            // bed's chunk would stay active because of it.
            bed.chunk.active_now_because_of_events = true;           // whoever sleeps has no place to stand at
            var is_success = WorldMap.AttachInvisibleWorker(bed, out _);
            bed.chunk.active_now_because_of_events = false;
            Log.Info($"Reattached Invisible worker for: {bed}, is success: {is_success}");
        }
    }
}
