/*
 * Makes workers, moves them between their forms and finds them for story graphs. The real work is
 * done by WorldMap, Worker and the save; the nodes check inputs, log what comes back and keep the
 * resulting object or item in a variable that the output ports read. Several of the calls answer
 * with a complaint, where an empty string means that there is nothing to log. Nodes with two exits
 * tell the graph how it went, while Flow_SpawnNewWorker has one exit for both cases.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Somebody gets up to use his last day.</summary>
public sealed class Flow_SpawnNewWorker : MyFlowNode
{
    private const int TIER_MIN = 1, TIER_MAX = 3;

    protected override void RegisterPorts()
    {
        // Holds the last worker that was made. A run that fails does not clear it.
        WorldGameObject? made = null;
        var worker_id = In<string>("worker_id");
        var spawn_point = In<GDPoint>("spawn_point");
        var base_body = In<Item>("base_body");
        var next = Exit();
        Out("worker_wgo", () => made);
        Enter(() =>
        {
            // The balance is asked only for an id that isn't empty; the checks below then tell an
            // empty id from an unknown one.
            var definition = string.IsNullOrEmpty(worker_id.Value) ? null : GameBalance.me.GetDataOrNull<WorkerDefinition>(worker_id);
            // The first failing check is the one reported. The body comes last because FindBody
            // may generate a new one, which would be pointless without a definition and a place.
            // It logs its own errors, so the chain needs no final else.
            if (string.IsNullOrEmpty(worker_id.Value)) Complain("worker_id is null!");
            else if (definition is null) Complain("worker_definition is null!");
            else if (spawn_point.Value.Alive() is not { } point) Complain("spawn_point is null!");
            else if (FindBody(base_body) is { } body)
            {
                // The object has to exist first, because CreateNewWorker ties it to the definition
                // and the body. The level is updated on the worker that this returns.
                made = WorldMap.SpawnWGO(MainGame.me.world_root, definition.worker_wgo, point.Node.Position3);
                MainGame.me.save.workers.CreateNewWorker(made, definition.id, body).UpdateWorkerLevel();
            }
            // Fires after a failure too, so the graph goes on whether or not a worker was made.
            next.Fire();
        });
    }

    /// <summary>
    /// Returns a body fit for a worker, or null once the reason is logged. A missing or empty body
    /// is replaced by a generated one, and that is logged as an error as well.
    /// </summary>
    private static Item? FindBody(Item? body)
    {
        if (body is null || body.IsEmpty())
        {
            body = MainGame.me.save.GenerateBody(TIER_MIN, TIER_MAX);
            Log.Error("While spawning new zombie worker created new body: base_body was null or empty!");
        }
        // Looks at the body again because the generated one has to pass the same tests. An item
        // that is not empty but of another type is refused, not replaced.
        if (body is null || body.IsEmpty()) Complain("base_body is null or empty!");
        else if (body.definition is not { type: ItemDefinition.ItemType.Body }) Complain("base_body is NOT a body!");
        else return body;
        return null;
    }

    private static void Complain(string what) => Log.Error($"Flow_SpawnNewWorker error: {what}");
}

/// <summary>The worker becomes a thing to carry or to lay down, or gets up again.</summary>
public sealed class Flow_TransformedGetWorker : MyFlowNode
{
    protected override void RegisterPorts()
    {
        Item? out_item = null;
        WorldGameObject? out_wgo = null;
        var transform_type = In<Worker.WorkerTransformationType>("transform_type");
        var worker_wgo = In<WorldGameObject>("worker_wgo");
        var (overhead_item, on_ground_item) = (In<Item>("overhead_item"), In<Item>("on_ground_item"));
        var (success, fail) = (Exit("Success"), Exit("Fail"));
        Out("worker_item", () => out_item);
        Out("worker_wgo", () => out_wgo);
        Enter(() =>
        {
            (out_item, out_wgo) = (null, null);
            // One choice in the graph stands for a pair: the form the worker has now and the form
            // it is to get.
            var (from, to) = Worker.Split(transform_type);
            // Picks the item that matches the present form: a worker carried overhead is read from
            // overhead_item, and on_ground_item is then ignored. For other forms there is no item,
            // and the worker_wgo port, which is passed in any case, has to supply the worker.
            var source = from switch
            {
                Worker.WorkerState.ItemOverhead => overhead_item.Value,
                Worker.WorkerState.ItemOnGround => on_ground_item.Value,
                _ => null,
            };
            // Fills both outputs and returns an empty string on success; that string alone decides
            // which exit fires.
            var complaint = Worker.TransformWorker(from, source, worker_wgo, to, out out_item, out out_wgo);
            if (complaint != "") Log.Error(complaint);
            (complaint == "" ? success : fail).Fire();
        });
    }
}

public sealed class Flow_SpawnZombieWorkerFromStock : MyFlowNode
{
    protected override void RegisterPorts()
    {
        WorldGameObject? out_o = null;
        var (workbench, worker_item) = (In<WorldGameObject>("Workbench"), In<Item>("worker item"));
        var (succeed, failed) = (Exit("Succeed"), Exit("Failed"));
        Out("WGO", () => out_o);
        Enter(() =>
        {
            // The complaint and the success flag are separate answers. The text is just logged,
            // and the exit follows is_success.
            var complaint = WorldMap.SpawnZombieWorkerFromStock(workbench, worker_item, out out_o, out var is_success);
            if (complaint != "") Log.Error(complaint);
            (is_success ? succeed : failed).Fire();
        });
    }
}

public sealed class Flow_RemoveZombieWorkerToStock : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (target, gd_tag) = (In<WorldGameObject>("WGO"), In<string>("GD Point Tag").Naming(Target.Place));
        DoWith(target, worker =>
        {
            // An empty answer is not logged. The graph is not told of a failure, as there is no
            // exit for it.
            if (WorldMap.RemoveZombieWorkerToStock(worker, gd_tag) is not "" and var complaint) Log.Error(complaint);
        }, "WGO is null!");
    }
}

public sealed class Flow_AttachInvisibleWorker : MyFlowNode
{
    protected override void RegisterPorts()
    {
        WorldGameObject? o_wgo = null;
        var workbench = In<WorldGameObject>("Workbench");
        var (succeed, failed) = (Exit("Succeed"), Exit("Failed"));
        Out("WGO", () => o_wgo);
        Enter(() =>
        {
            var is_attached = WorldMap.AttachInvisibleWorker(WGOParamOrSelf(workbench), out var worker);
            // The output changes only on success; after a failed attempt it still gives the worker
            // of an earlier run.
            if (is_attached) o_wgo = worker;
            (is_attached ? succeed : failed).Fire();
        });
    }
}

public sealed class Flow_GetLinkedWorker : MyFlowNode
{
    protected override void RegisterPorts()
    {
        WorldGameObject? found = null;
        var target = In<WorldGameObject>("WGO");
        Out("WGO", () => found);
        // Looks once per run and keeps the answer. A missing station and a station without a
        // worker both give null, without an error.
        Do(() => found = target.Value.Alive()?.linked_worker);
    }
}
