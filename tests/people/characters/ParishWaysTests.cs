/*
 * Sends one villager, npc_priest, between 25 random pairs of the map's marked points and checks
 * that each walk ends near its goal, once with the AStar method and once with GDGraph.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The real map, crossed from one marked place to another.</summary>
public sealed class ParishWaysTests : KeeperFixture
{
    private const float OUTDOORS = -30 * SnorvConsts.GRID_SIZE, PARISH = 150 * SnorvConsts.GRID_SIZE;

    /// <summary>Who is sent into a wall stops beside it.</summary>
    private const float NEAR = 70;

    [Theory]
    [InlineData(MovementComponent.GoToMethod.AStar)]
    [InlineData(MovementComponent.GoToMethod.GDGraph)]
    public void A_villager_gets_from_any_place_to_any_other(MovementComponent.GoToMethod method)
    {
        foreach (var idle in Scenes.FindAll<BaseCharacterIdle>()) idle.StopIdle();
        var who = WorldMap.GetWorldGameObjectByObjId("npc_priest")!.components.character;
        who.SetSpeed(9);
        // Only marked ways lead through doors, and an hour down the road.
        var places = WorldMap.gd_points.FindAll(point => method == MovementComponent.GoToMethod.GDGraph || (point.Node.Position.Y > OUTDOORS && point.Node.Position.X < PARISH));
        // The fixed seed draws the same pairs in each run, so a pair that fails can be met again.
        var random = new Random(7);
        for (var i = 0; i < 25; i++)
        {
            var (from, to) = (places[random.Next(places.Count)], places[random.Next(places.Count)]);
            // He is set down at the start instead of walking there, so no crossing depends on
            // where the last one ended.
            who.tf.Position = from.Node.Position;
            Headless.Frames(2);
            // Fresh for each pair. If neither callback comes before the limit, both stay false and
            // the assertion below fails too.
            var (arrived, failed) = (false, false);
            who.GoTo(to.Node, on_complete: () => arrived = true, on_failed: () => failed = true, goto_method: method, target_gd_point: to);
            Headless.Until(() => arrived || failed, 60);
            Assert.True(arrived && Vector2.Distance(who.tf.Position, to.Node.Position) < NEAR, $"{from.gd_tag} to {to.gd_tag}: stands at {who.tf.LocalPosition}");
        }
    }
}
