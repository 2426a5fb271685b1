using Hollowmere;

namespace Flowloom.Nodes;

/// <summary>From now on work can be ordered from the map.</summary>
public sealed class Flow_EnableGlobalCraftControl : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var enabled = In<bool>("Enabled");
        Do(() => MainGame.me.save.has_global_craft_control = enabled);
    }
}
