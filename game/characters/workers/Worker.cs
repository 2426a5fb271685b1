using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A zombie worker, whatever form it has just now: a world object, carried overhead or lying on the ground.</summary>
public partial class Worker
{
    public string id = "";
    public long worker_unique_id;

    [Content] internal long _wgo_unique_id;
}
