using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Somebody who got up to use his last day. He stands in the world, is carried, or lies on the ground; this record ties
/// the three together. What he is made of stays inside his world object, wherever he is just now.
/// </summary>
public partial class Worker
{
    public string id = "";
    public long worker_unique_id;

    /// <summary>The text with his name and trade, as it was on his tally. Some have none.</summary>
    public string name = "";

    /// <summary>The object that he is while he walks the world.</summary>
    [Content] internal long _wgo_unique_id;

    private WorkerDefinition? _definition;
    private WorldGameObject? _worker_wgo;

    public Worker()
    {
    }

    public Worker(WorldGameObject worker_wgo, long worker_unique_id)
    {
        this.worker_unique_id = worker_unique_id;
        _worker_wgo = worker_wgo;
        _wgo_unique_id = worker_wgo.unique_id;
        worker_wgo.worker_unique_id = worker_unique_id;
        Log.Info($"Created new Worker with _wgo_unique_id={_wgo_unique_id}, worker_unique_id={worker_unique_id}");
    }

    public WorkerDefinition? definition
    {
        get
        {
            if (id == "") Log.Error("Can not get WorkerDefinition: Worker with empty id!");
            else _definition ??= GameBalance.me.GetData<WorkerDefinition>(id);
            return _definition;
        }
    }

    public WorldGameObject? worker_wgo
    {
        get
        {
            if (_worker_wgo.Alive() is { } known) return known;
            if (_wgo_unique_id > 0) return _worker_wgo = WorldMap.GetWorldGameObjectByUniqueId(_wgo_unique_id);
            Log.Error($"Can not get worker_wgo: _wgo_unique_id={_wgo_unique_id}");
            return null;
        }
    }

    /// <summary>His object has been destroyed, so he will never come back.</summary>
    internal bool IsGone() => _worker_wgo.Alive() is null && (_wgo_unique_id <= 0 || WorldMap.GetWorldGameObjectByUniqueId(_wgo_unique_id, log_if_null: false) is null);
}
