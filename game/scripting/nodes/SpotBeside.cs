/*
 * Finds a standing place next to somebody and gives it out as a node. Find tries four places in
 * order and takes the first that passes IsTaken and has a free way from the player. The node is
 * created once and then reused.
 */
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Where the keeper stands so that both faces are seen: beside somebody, on the nearer side. If there is no room, where he is.</summary>
public sealed class SpotBeside : FunctionNode<Node>
{
    private const float APART = 1.05f * SnorvConsts.GRID_SIZE;
    private const float LOWER = 0.45f * SnorvConsts.GRID_SIZE;

    private Node? _spot;

    protected override void RegisterPorts()
    {
        var who = In<WorldGameObject>("WGO");
        // While the node lives it is given again as it was, even if the player or who has moved
        // since.
        Give(() => _spot.Alive() ?? (_spot = Find(who.Value)));
    }

    private Node Find(WorldGameObject? who)
    {
        var player = MainGame.me.player;
        var spot = Node.Create("~ beside", Owner.Node);
        spot.Position = player.pos;
        if (who == null) return spot;
        // With the player at X 2 and somebody at 5, side is -APART: the places run left, right,
        // then left and right again with LOWER in place of 1.
        var side = player.pos.X < who.pos.X ? -APART : APART;
        foreach (var place in (ReadOnlySpan<Vector2>)[who.pos + new Vector2(side, -1), who.pos - new Vector2(side, 1), who.pos + new Vector2(side, -LOWER), who.pos - new Vector2(side, LOWER)])
        {
            if (IsTaken(place, who) || !AStarTools.IsFreeBetween(player.pos, place)) continue;
            spot.Position = place;
            break;
        }
        return spot;
    }

    private static bool IsTaken(Vector2 place, WorldGameObject partner) =>
        WorldMap.npcs.Exists(other => other != null && !ReferenceEquals(other, partner) && Vector2.Distance(other.pos, place) < APART * 0.9f);
}
