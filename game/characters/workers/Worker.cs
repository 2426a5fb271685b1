using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A zombie worker, whatever form it has just now: a world object, carried overhead or lying on the ground.</summary>
public partial class Worker
{
    public string id = "";
    public long worker_unique_id;

    /// <summary>The object that it is while it walks the world.</summary>
    [Content] internal long _wgo_unique_id;

    public Worker()
    {
    }

    public Worker(WorldGameObject worker_wgo, long worker_unique_id)
    {
        this.worker_unique_id = worker_unique_id;
        _wgo_unique_id = worker_wgo.unique_id;
        worker_wgo.worker_unique_id = worker_unique_id;
    }
}
