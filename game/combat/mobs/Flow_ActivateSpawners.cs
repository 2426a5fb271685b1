using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>The mobs of a place come anew, one spawner after the other.</summary>
public sealed class Flow_ActivateSpawners : MyFlowNode
{
    private const float ACTIVATION_PERIOD = 0.1f;

    protected override void RegisterPorts()
    {
        var custom_tag = In<string>("Custom tag");
        var next = Exit();
        Enter(() =>
        {
            var k = 0;
            foreach (var spawner in WorldMap.GetMobSpawnersByCustomTag(custom_tag))
                NQTimer.AddTimer(ACTIVATION_PERIOD * k++, () => spawner.Alive()?.Renew());
            next.Fire();
        });
    }
}
