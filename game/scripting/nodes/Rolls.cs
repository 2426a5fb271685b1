using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>What stands in the reeve's rolls about those whom the keeper has buried.</summary>
public sealed class Flow_ReadRolls : FunctionNode<string>
{
    protected override void RegisterPorts() => Give(Burials.ReadRolls);
}
