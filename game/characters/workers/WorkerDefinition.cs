namespace Hollowmere;

/// <summary>The three forms of a worker.</summary>
public sealed class WorkerDefinition : BalanceBaseObject
{
    public string item_overhead = "";
    public string item_on_ground = "";
    public string worker_wgo = "";
}
