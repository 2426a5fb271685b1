using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Strolls about, a short way at a time.</summary>
public sealed class StandartIdle : BaseCharacterIdle
{
    private const float ELBOW_ROOM = 0.8f * SnorvConsts.GRID_SIZE;

    /// <summary>Whoever can be talked to doesn't walk off while the keeper stands so near, in tiles.</summary>
    private const float WORD_ROOM = 2;

    /// <summary>Tiles a second.</summary>
    public float speed = 1;

    /// <summary>The longest single walk, in tiles.</summary>
    public float max_moving_range = 1;

    protected override void MoveToRandomPos()
    {
        if (ch is null || ch.wgo == null) return;
        if (GetNextDest() is not { } dest)
        {
            Wait(true);
            return;
        }
        var (from, farthest) = (ch.tf.Position, max_moving_range * SnorvConsts.GRID_SIZE);
        if (Vector2.Distance(from, dest) > farthest) dest = from + Vector2.Normalize(dest - from) * farthest;
        if (IsPlayerInTheWay(from, dest) || IsSpokenTo(ch.wgo))
        {
            Wait(true);
            return;
        }
        state = IdleState.Moving;
        ch.GoTo(dest, on_complete: ChangeState, on_failed: ChangeState);
        ch.SetSpeed(speed);
    }

    private static bool IsSpokenTo(WorldGameObject wgo) =>
        wgo.obj_def is { interaction_type: not ObjectDefinition.InteractionType.None } && MainGame.me.player.Alive() is { } player && wgo.IsInRange(player, WORD_ROOM);

    /// <summary>Nobody who has time bumps into the keeper.</summary>
    private static bool IsPlayerInTheWay(Vector2 from, Vector2 to)
    {
        if (MainGame.me.player.Alive() is not { } player) return false;
        var (way, there) = (to - from, player.pos - from);
        var share = Math.Clamp(Vector2.Dot(there, way) / Math.Max(way.LengthSquared(), 1), 0, 1);
        return Vector2.Distance(there, way * share) < ELBOW_ROOM;
    }
}
