using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Flies an object to a target that may move meanwhile, and arrives when the time is over.</summary>
public sealed class TweenToAMovingTarget : Behaviour
{
    public delegate Node? GetTransformDelegate();

    private GetTransformDelegate _get_target_dlg = null!;
    private float _target_check_period;
    private float _duration;
    private Action? _on_complete;
    private float _t;
    private float _check_t;
    private Node? _target;
    private Vector3 _real_target_pos;
    private Vector3 _cur_target_pos;
    private Vector3 _origin_pos;

    public static void DoTweenToAMovingTarget(Node obj, GetTransformDelegate get_target, float target_check_period, float duration, Action? on_complete)
    {
        var tween = obj.Add<TweenToAMovingTarget>();
        tween._get_target_dlg = get_target;
        tween._target_check_period = target_check_period;
        tween._duration = duration;
        tween._on_complete = on_complete;
        tween._origin_pos = obj.Position3;
        tween.FindTarget();
        tween._cur_target_pos = tween._real_target_pos;
    }

    protected override void OnUpdate()
    {
        _t += Time.Delta;
        _check_t += Time.Delta;
        if (_check_t > _target_check_period)
        {
            _check_t = 0;
            FindTarget();
        }
        // The aim lags behind the target, which makes the way a soft curve.
        _cur_target_pos += (_real_target_pos - _cur_target_pos) * Time.Delta;
        if (_t > _duration) Arrive();
        else Node.Position3 = Vector3.Lerp(_origin_pos, _cur_target_pos, Ease.InOutCubic.At(_t / _duration));
    }

    private void Arrive()
    {
        Node.Position3 = _real_target_pos;
        Destroy();
        _on_complete.TryInvoke();
    }

    /// <summary>Without a target the last known place remains the aim.</summary>
    private void FindTarget()
    {
        if (_get_target_dlg() is { } target) _target = target;
        if (_target != null) _real_target_pos = _target.Position3;
    }
}
