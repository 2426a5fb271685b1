using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes
{
    /// <summary>A puff of smoke over an object.</summary>
    public sealed class Flow_DrawPuffFx : MyFlowNode
    {
        protected override void RegisterPorts() => DoWith(In<WorldGameObject>("WGO"), static target => target.DrawPuffFX());
    }

    /// <summary>Whether the player leaves footprints.</summary>
    public sealed class Flow_DisableUpdateTrails : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var enable = In<bool>("enable?");
            Do(() =>
            {
                if (MainGame.me.player_component?.trail is { } trail) trail.UpdateTrails = enable;
            });
        }
    }

    /// <summary>Keeps an object awake wherever the player is, or lets it sleep again.</summary>
    public sealed class Flow_AlwaysEnableChunk : MyFlowNode
    {
        protected override void RegisterPorts()
        {
            var (target, enable) = (In<WorldGameObject>("WGO"), In<bool>("Enable?"));
            Do(() =>
            {
                if (WGOParamOrSelf(target)?.Get<ChunkedGameObject>() is { } chunk) chunk.always_active = enable;
                else Log.Error("Error in Flow_AlwayEnableChunk");
            });
        }
    }
}

/// <summary>Graphs know this one without a namespace: whether an object fidgets by itself.</summary>
public sealed class Flow_NQAnimRandomTriggerEnable : Flowloom.Nodes.MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (target, active) = (In<Node>("Game Object"), In<bool>("Is Active"));
        Do(() =>
        {
            if (target.Value.Alive() is not { } node) Log.Error("GameObject is null");
            else if (node.GetBelow<NQAnimRandomTrigger>(true) is { } fidget) fidget.is_roll_enable = active;
            else Log.Error($"NQAnimRandomTrigger component not found on object{node}");
        });
    }
}
