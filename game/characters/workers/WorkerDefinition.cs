namespace Hollowmere;

/// <summary>The three forms of a worker.</summary>
public sealed class WorkerDefinition : BalanceBaseObject
{
    [Names(Target.Item)] public string item_overhead = "";
    [Names(Target.Item)] public string item_on_ground = "";
    [Names(Target.Object)] public string worker_wgo = "";
}
