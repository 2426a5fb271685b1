/*
 * Holds while a living player is strictly nearer than distance tiles, comparing squares to spare
 * the root; without a player it is false.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

public sealed class SmartCondition_PlayerNear : SmartCondition
{
    /// <summary>In tiles.</summary>
    public float distance = 2;

    public override bool CheckCondition() =>
        MainGame.me?.player.Alive() is { } player
        && Vector2.DistanceSquared(player.Node.Position, Node.Position) < distance * distance * SnorvConsts.GRID_SIZE * SnorvConsts.GRID_SIZE;
}
