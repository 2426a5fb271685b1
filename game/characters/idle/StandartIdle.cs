using System.Numerics;

namespace Hollowmere;

/// <summary>Strolls about, a short way at a time.</summary>
public sealed class StandartIdle : BaseCharacterIdle
{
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
        state = IdleState.Moving;
        ch.GoTo(dest, on_complete: ChangeState, on_failed: ChangeState);
        ch.SetSpeed(speed);
    }
}
