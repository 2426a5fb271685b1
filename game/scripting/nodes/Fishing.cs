/*
 * Finds the point that belongs to a fishing spot and opens the fishing window there; the two nodes
 * share no state.
 */
using Hollowmere;

namespace Flowloom.Nodes;

/// <summary>Where one stands to fish at a spot.</summary>
public sealed class Flow_GetFishingPoint : MyFlowNode
{
    protected override void RegisterPorts()
    {
        GDPoint? point = null;
        var tag = "";
        Out("GDPoint", () => point);
        Out("GDPoint tag", () => tag);
        DoWith(In<WorldGameObject>("WGO"), spot =>
        {
            // A spot with the id "lake" gets the tag "lake_point". Both outputs keep their last
            // values until the node runs again.
            tag = spot.obj_id + "_point";
            point = WorldMap.GetGDPointByGDTag(tag, log_if_null: true, skip_disabled: true);
        }, "WGO is null!");
    }
}

public sealed class Flow_StartFishing : MyFlowNode
{
    protected override void RegisterPorts() => DoWith(In<WorldGameObject>("Fishing Spot WGO"), static spot => GUIElements.me.fishing.Open(spot), "Can not start fishing: Fishing spot is null!");
}
