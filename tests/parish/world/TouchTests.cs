/*
 * Spawns each kind of object that has an interaction, mobs aside, at the keeper's position and
 * checks that a collider below it, active or not, is on a layer of OBJ_MASK; the ids that fail are
 * collected, so one run names them all.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The keeper finds what he can use by its outline.</summary>
public sealed class TouchTests : NewGameFixture
{
    [Fact]
    public void Whatever_can_be_used_can_be_touched()
    {
        var untouchable = new List<string>();
        foreach (var kind in GameBalance.me.objs_data)
        {
            if (kind.type == ObjectDefinition.ObjType.Mob || kind.interaction_type == ObjectDefinition.InteractionType.None) continue;
            var thing = WorldMap.SpawnWGO(MainGame.me.world_root, kind.id, Keeper.Node.Position3);
            if (!thing.Node.GetAllBelow<Collider>(inactiveToo: true).Exists(static collider => (1 << collider.Node.Layer & SnorvConsts.OBJ_MASK) != 0)) untouchable.Add(kind.id);
            thing.DestroyMe();
        }
        Assert.Empty(untouchable);
    }
}
