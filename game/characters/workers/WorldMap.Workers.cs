using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Where workers wait while nobody needs them, and how they come to a post.
public static partial class WorldMap
{
    public const string STOCK = "default_destroy_point";

    /// <summary>To its corners: those who wait there stroll about, and jostle each other.</summary>
    private const float STOCK_SIZE = 4.5f * SnorvConsts.GRID_SIZE;

    /// <summary>Looked for once in each world: the errands' arrow asks in every frame.</summary>
    private static GDPoint? _stock;

    private static GDPoint? stock_point => _stock = _stock.Alive() ?? GetGDPointByGDTag(STOCK, log_if_null: false);

    /// <summary>Asleep at home, or kept until a story needs him: nobody can go there.</summary>
    public static bool IsInStock(WorldGameObject who) =>
        stock_point is { } stock && Vector2.Distance(who.pos, stock.Node.Position) < STOCK_SIZE;

    /// <summary>The answer is empty, or says what went wrong; then he stays where he was.</summary>
    public static string RemoveZombieWorkerToStock(WorldGameObject worker, string? gd_point_tag = "")
    {
        if (GetGDPointByGDTag(string.IsNullOrEmpty(gd_point_tag) ? STOCK : gd_point_tag, log_if_null: true, skip_disabled: true) is not { } point)
            return $"Can't find GD point: {gd_point_tag}";
        Log.Info($"Teleporting {worker.obj_id} to GD point: {point.Node.Name}");
        worker.components.character.StopMovement();
        Place(worker, point.Node.Position);
        worker.OnCameToGDPoint(point);
        worker.SetParam(IS_DISABLED, 1);
        if (worker.linked_workbench.Alive() is { } workbench) Unlink(worker, workbench);
        worker.components.character.SetNoWorkerTool();
        worker.chunk.active_now_because_of_movement = false;
        worker.worker?.UpdateWorkerSkin(Worker.WorkerActivity.None);
        return "";
    }

    /// <summary>The answer is empty, or says what went wrong.</summary>
    public static string SpawnZombieWorkerFromStock(WorldGameObject? workbench, Item? zombie_worker_item, out WorldGameObject? o, out bool is_success)
    {
        is_success = false;
        var text = Worker.TransformWorker(Worker.WorkerState.ItemOverhead, zombie_worker_item, null, Worker.WorkerState.WGO, out _, out o);
        if (o is null)
        {
            return text + "FATAL ERROR: not found worker_wgo!\n" + (zombie_worker_item is null ? "FATAL ERROR: worker_item is NULL!\n"
                : zombie_worker_item.worker is { } known ? $"FATAL ERROR: worker {known.worker_unique_id} has no worker_wgo!\n" : "FATAL ERROR: worker_item is NOT worker!\n");
        }
        if (o.GetParamInt(IS_DISABLED) == 0) Log.Error($"Zombie_worker \"{o.Node.Name}\" is NOT disabled!");
        if (workbench.Alive() is null) return text + "FATAL ERROR: workbench is null!";
        if (workbench!.GetAvailableDockPointForZombie() is not { } dock)
        {
            Log.Info("Can not spawn zombie_worker: not found any available dock point!");
            return text;
        }
        Log.Info($"Teleporting {o.obj_id} ({o.Node.Name}) to GD point: {workbench.Node.Name}");
        Place(o, dock.Node.Position);
        o.Node.SetActive(true);
        o.components.character.LookAt(dock.GetActionDir());
        o.SetParam(IS_DISABLED, 0);
        workbench.linked_worker = o;
        is_success = true;
        return text;
    }

    /// <summary>Somebody whom nobody sees does the work from now on. He needs no room.</summary>
    public static bool AttachInvisibleWorker(WorldGameObject? workbench, out WorldGameObject? worker_wgo)
    {
        worker_wgo = null;
        var (complaint, definition, dock) = ("", GameBalance.me.GetDataOrNull<WorkerDefinition>(Worker.INVISIBLE_WORKER_ID), (DockPoint?)null);
        if (workbench.Alive() is null) complaint = "workbench is null!";
        else if (workbench!.is_dead || workbench.is_removed || workbench.is_removing) complaint = "workbench is dead or removed!";
        else if ((dock = workbench.GetAvailableDockPointForZombie(needs_room: false)) is null) complaint = "not found any available dock point!";
        else if (definition is null) complaint = "WorkerDefinition is null!";
        if (complaint != "")
        {
            Log.Error($"AttachInvisibleWorker error: {complaint}");
            return false;
        }
        worker_wgo = SpawnWGO(MainGame.me.world_root, definition!.worker_wgo, dock!.Node.Position3);
        // Nobody's hands: all such hands do the same work, and a guest who lent his would be missing on the cart.
        MainGame.me.save.workers.CreateNewWorker(worker_wgo, definition.id, new Item()).UpdateWorkerLevel();
        workbench!.linked_worker = worker_wgo;
        return true;
    }

    /// <summary>A loaded game knows the links only by numbers.</summary>
    public static void DeserializeAllLinkedWorkers()
    {
        for (var i = 0; i < objs.Count; i++)
        {
            var workbench = objs[i];
            var id = workbench.linked_worker_unique_id;
            if (id <= 0)
            {
                if (workbench.has_linked_worker) workbench.linked_worker = null;
            }
            else if (GetWorldGameObjectByUniqueId(id) is { } worker) workbench.linked_worker = worker;
            else Log.Error($"FATAL ERROR: failed to deserialize linked worker: WGO with unique_id={id} not found!");
        }
        MainGame.me.save.workers.RemoveGone();
        RejoinCarriedWorkers();
    }

    /// <summary>Who was carried or lay about when the game was saved shares his parts with his object again.</summary>
    private static void RejoinCarriedWorkers()
    {
        Rejoin(MainGame.me.player_char?.GetOverheadItem());
        foreach (var drop in DropsList.me.drops) if (drop != null) Rejoin(drop.res);
        foreach (var wgo in objs) foreach (var item in wgo.data.inventory) Rejoin(item);

        static void Rejoin(Item? item)
        {
            if (item is { is_worker: true }) item.worker?.UpdateWorkerInventoryFromItem(item);
        }
    }

    private static void Unlink(WorldGameObject worker, WorldGameObject workbench)
    {
        if (workbench.components.craft.is_crafting) workbench.OnWorkFinished();
        if (workbench.porter_station is not null && worker.worker?.GetBackpack() is { inventory.Count: > 0 } backpack)
        {
            var load = backpack.inventory;
            backpack.inventory = [];
            MainGame.me.player.DropItems(load);
        }
        workbench.linked_worker = null;
    }

    private static void Place(WorldGameObject wgo, Vector2 place)
    {
        wgo.Node.Position = place;
        wgo.chunk.RecalculateChunk();
    }
}
