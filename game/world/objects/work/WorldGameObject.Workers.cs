/*
 * Links a workbench object with the worker object that serves it. Setting linked_worker on the
 * bench updates both sides, the stored id and the flag, then tells a porter station and picks the
 * worker's skin, so links should be changed through it.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// The dead who work: a workbench knows its worker, and the worker its workbench.
public partial class WorldGameObject
{
    private const long NOBODY = -1;

    /// <summary>The record of the worker that this object is.</summary>
    [Runtime] public long worker_unique_id = NOBODY;

    /// <summary>
    /// Holds the unique_id of the worker's object, whereas worker_unique_id is the key of its
    /// record in the save.
    /// </summary>
    [Runtime] public long linked_worker_unique_id;
    [Runtime] public WorldGameObject? linked_workbench;

    private WorldGameObject? _linked_worker;
    private PorterStation? _porter_station;

    public bool has_linked_worker { get; private set; }

    public Worker? worker
    {
        get => IsWorker() ? MainGame.me.save.workers.GetWorker(worker_unique_id) : null;
        set => worker_unique_id = value?.worker_unique_id ?? NOBODY;
    }

    public WorldGameObject? linked_worker
    {
        get => _linked_worker;
        set
        {
            // The former worker is released before the new value is checked, so a null or an
            // object that is no worker leaves the bench empty.
            if (_linked_worker.Alive() is { } former) former.linked_workbench = null;
            _linked_worker = value.Alive();
            if (_linked_worker?.IsWorker() == false)
            {
                Log.Error("Tried to set non-worker wgo as worker!");
                _linked_worker = null;
            }
            has_linked_worker = _linked_worker is not null;
            linked_worker_unique_id = _linked_worker?.unique_id ?? NOBODY;
            if (_linked_worker is not null) _linked_worker.linked_workbench = this;
            // Comes after the flag is set, because the station is handed its new value.
            porter_station?.OnWorkerLinked(has_linked_worker, GetAvailableDockPointForZombie());
            _linked_worker?.worker?.UpdateWorkerSkin(porter_station is null ? Worker.WorkerActivity.Worker : Worker.WorkerActivity.Porter);
        }
    }

    /// <summary>Made when a porter's station is first asked for it. It works on while nobody looks.</summary>
    public PorterStation? porter_station
    {
        get
        {
            if (obj_def?.IsPorterStation() != true) return null;
            if (_porter_station != null) return _porter_station;
            _porter_station = Node.GetBelow<PorterStation>() ?? Node.Add<PorterStation>();
            _porter_station.Init(this);
            chunk.active_now_because_of_work = true;
            return _porter_station;
        }
    }

    /// <summary>
    /// Both 0 and NOBODY mean that there is no record.
    /// </summary>
    public bool IsWorker() => worker_unique_id > 0;

    public bool IsInvisibleWorker() => obj_id == "worker_invisible";
}
