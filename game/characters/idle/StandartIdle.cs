using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Strolls about, a short way at a time.</summary>
public sealed class StandartIdle : BaseCharacterIdle
{
    private const float ELBOW_ROOM = 0.8f * SnorvConsts.GRID_SIZE;

    /// <summary>Whoever can be talked to doesn't walk off while the keeper stands so near, in tiles.</summary>
    private const float WORD_ROOM = 2;

    /// <summary>Who stands in somebody's way for so many seconds makes room, this far.</summary>
    private const float PATIENCE = 0.5f;
    private const float FORGIVING = 0.3f;
    private const float ASIDE = 0.7f * SnorvConsts.GRID_SIZE;
    private const float TOUCH = 0.45f * SnorvConsts.GRID_SIZE;
    private const float NO_STEP = 0.002f;

    /// <summary>The radius that a creature needs.</summary>
    private const float BODY = 0.28f * SnorvConsts.GRID_SIZE;

    private static readonly List<CastHit> _in_the_way = [];

    private Action? _stands;
    private float _pushed;

    /// <summary>Tiles a second.</summary>
    public float speed = 1;

    /// <summary>The longest single walk, in tiles.</summary>
    public float max_moving_range = 1;

    public override void UpdateIdle(float delta_time)
    {
        _pushed = state == IdleState.Waiting && IsPushed() ? _pushed + delta_time : Math.Max(0, _pushed - delta_time * FORGIVING);
        if (_pushed > PATIENCE) StepAside();
        if (state == IdleState.Moving && ch is { is_held_up: true }) Wait(true);          // by one of his kind; here is as good as there
        base.UpdateIdle(delta_time);
    }

    /// <summary>The keeper wants to walk and can't, and it may be because of this one.</summary>
    private bool IsPushed() =>
        ch is { movement_state: MovementComponent.MovementState.None } && MainGame.me.player_char is { anim_state: CharAnimState.Walking } keeper
        && keeper.calcultated_average_step < NO_STEP && Vector2.Distance(keeper.tf.Position, ch.tf.Position) < TOUCH;

    private void StepAside()
    {
        _pushed = 0;
        var away = Vector2.Normalize(ch!.tf.Position - MainGame.me.player.pos + new Vector2(0.01f, 0));
        foreach (var way in (ReadOnlySpan<Vector2>)[away, new(-away.Y, away.X), new(away.Y, -away.X)])
        {
            var place = ch.tf.Position + way * ASIDE;
            if (!AStarTools.IsFreeBetween(ch.tf.Position, place)) continue;
            Walk(place);
            return;
        }
        // Between two graves there is no room to make, so he leaves the gap.
        if (AStarTools.NearestFree(ch.tf.Position + away * ASIDE, for_player: false) is { } outside) Walk(outside);
    }

    /// <summary>Nobody strolls out of a scene.</summary>
    private static bool IsInScene(WorldGameObject somebody) => Borrowed.is_control_taken && somebody.obj_def?.IsNPC() == true;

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
        if (!HasRoom(ch.wgo, from, dest) || IsPlayerInTheWay(from, dest) || IsSpokenTo(ch.wgo) || IsInScene(ch.wgo))
        {
            Wait(true);
            return;
        }
        Walk(dest);
    }

    private void Walk(Vector2 dest)
    {
        state = IdleState.Moving;
        var is_straight = Bumps(ch!.wgo) || AStarTools.IsFreeBetween(ch.tf.Position, dest);
        _stands ??= ChangeState;
        ch.GoTo(dest, on_complete: _stands, on_failed: _stands, goto_method: is_straight ? MovementComponent.GoToMethod.Direct : MovementComponent.GoToMethod.AStar);
        ch.SetSpeed(speed);
    }

    /// <summary>People find their way round things. A creature's body bumps into them, so it only goes straight, where that is free.</summary>
    private static bool Bumps(WorldGameObject wgo) => wgo.obj_def is { dynamic_mob: true };

    private static bool HasRoom(WorldGameObject wgo, Vector2 from, Vector2 to)
    {
        if (!Bumps(wgo) || from == to) return true;
        var clear_of_start = from + Vector2.Normalize(to - from) * BODY / 2;          // what he leans on mustn't hold him
        return Physics.CircleCast(clear_of_start, to, BODY, _in_the_way, SnorvConsts.WALLS_MASK, triggers: false) == 0;
    }

    private static bool IsSpokenTo(WorldGameObject wgo) =>
        wgo.obj_def is { interaction_type: not ObjectDefinition.InteractionType.None } && MainGame.me.player.Alive() is { } player && wgo.IsInRange(player, WORD_ROOM);

    /// <summary>Nobody who has time bumps into the keeper.</summary>
    private static bool IsPlayerInTheWay(Vector2 from, Vector2 to) => MainGame.me.player.Alive() is { } player && player.pos.DistToWay(from, to) < ELBOW_ROOM;
}
