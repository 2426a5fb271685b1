using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Who of the Watch likes the keeper best. Nobody likes him better than Hob does, until he proves it.</summary>
public sealed class BestFriend : FunctionNode<WorldGameObject>
{
    private static readonly string[] _watch = ["npc_innkeeper", "npc_widow", "npc_priest", "npc_smith", "npc_chapman", "npc_reeve"];

    protected override void RegisterPorts() =>
        Give(static () => WorldMap.GetWorldGameObjectByObjId(_watch.MaxBy(static id => MainGame.me.player.GetParam($"_rel_{id}"))!)!);
}
