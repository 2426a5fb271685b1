using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Goes where the player went some seconds ago, at his pace. Whoever keeps walking has it always behind him; whoever
/// stands still is reached. Fails when something stands between it and his steps.
/// </summary>
public sealed class Action_RetraceSteps : WGOBehaviourAction
{
    private const float BETWEEN_STEPS = 0.1f;
    private const float THERE = 0.12f;
    private const float PATIENCE = 0.7f;
    private const float NO_STEP = 0.004f;

    public float delay = 3;

    /// <summary>In tiles: near enough to strike.</summary>
    public float min_dist = 1;

    private Vector2[] _steps = [];
    private int _count;
    private float _time_to_step;
    private float _held_up;

    protected override void OnExecute()
    {
        if (_steps.Length == 0) _steps = new Vector2[(int)(delay / BETWEEN_STEPS)];
        (_count, _time_to_step, _held_up) = (0, 0, 0);
    }

    protected override void OnUpdate()
    {
        Remember();
        var to_step = (_steps[_count > _steps.Length ? _count % _steps.Length : 0] - self_wgo.pos) / SnorvConsts.GRID_SIZE;
        var is_there = to_step.Length() < THERE;
        _held_up = is_there || self_ch.calcultated_average_step > NO_STEP ? 0 : _held_up + Time.Delta;
        if (self_wgo.IsInRange(player_wgo, min_dist)) EndAction(true);
        else if (_held_up > PATIENCE) EndAction(false);
        else self_ch.SetMovementDir(is_there ? Vector2.Zero : Vector2.Normalize(to_step with { Y = to_step.Y / MovementComponent.VERTICAL_K }));
    }

    protected override void OnStop() => self_ch.SetMovementDir(Vector2.Zero);

    private void Remember()
    {
        if ((_time_to_step -= Time.Delta) > 0) return;
        _time_to_step += BETWEEN_STEPS;
        _steps[_count++ % _steps.Length] = player_wgo.pos;
    }
}
