using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Every zombie worker that this game has ever had. Their numbers start at 1.</summary>
public partial class SavedWorkersList
{
    [Content] private List<Worker> _workers = [];
    [Content] private long last_unique_id;

    /// <summary>Those who were somebody; no beds and fires that work by themselves.</summary>
    public IEnumerable<Worker> Labourers => _workers.Where(static worker => worker.id != Worker.INVISIBLE_WORKER_ID);

    /// <summary>Makes the record of a zombie, which shares what is inside the body that it was made from.</summary>
    public Worker CreateNewWorker(WorldGameObject zombie_wgo, string worker_id, Item base_body)
    {
        last_unique_id++;
        var worker = new Worker(zombie_wgo, last_unique_id) { id = worker_id, name = base_body.sub_name };
        _workers.Add(worker);
        zombie_wgo.data.inventory = base_body.inventory;
        return worker;
    }

    /// <summary>He works no more, in no form.</summary>
    public void Remove(Worker worker)
    {
        _workers.Remove(worker);
        worker.worker_wgo?.DestroyMe();
    }

    /// <summary>A worker whose object is gone for good is nobody any more.</summary>
    public void RemoveGone() => _workers.RemoveAll(static worker => worker.IsGone());

    public Worker? GetWorker(long worker_unique_id)
    {
        foreach (var worker in _workers)
        {
            if (worker.worker_unique_id == worker_unique_id) return worker;
        }
        return null;
    }
}
