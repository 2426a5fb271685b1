/*
 * Turns the weighted targets into one aim each late update, glides towards it with SoftFollowing,
 * has CameraLimits keep the result and adds the shake on top. The unshaken place and the shift are
 * held apart, so that shaking does not feed into the following. Adding, removing and blending
 * targets only changes the list and the influences that the next late update reads.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Moves the world's camera: it glides after its targets, stays inside the bounds of a place, and shakes. All that hangs
/// over the world follows it in the same frame.
/// </summary>
[UpdateOrder(-400)]
public sealed class CameraController : Behaviour
{
    private const float SHAKES_PER_SECOND = 18;

    [Runtime] public List<CameraTarget> targets = [];

    private readonly CameraLimits _limits = new();
    private Vector2 _place;
    private Vector2 _shift;
    private SoftFollowing _following;
    private float _shake_strength;
    private float _shake_time;
    private float _shake_left;

    /// <summary>Where it looks without the shaking.</summary>
    public Vector2 place
    {
        // A node moved from outside no longer stands at _place + _shift, and then its own position
        // counts. With _place (10, 0) and _shift (1, 0), a node at (11, 0) gives (10, 0), and one
        // moved to (50, 0) gives (50, 0).
        get => Node.Position == _place + _shift ? _place : Node.Position;
        set
        {
            _place = value;
            _shift = Vector2.Zero;
            _following = default;       // a jump is no way that it has to make up for
            Node.Position = value;
        }
    }

    public void AddCameraTarget(CameraTarget target, float duration = 0)
    {
        targets.Add(target);
        if (duration <= 0) return;
        var (h, v) = (target.influence_h, target.influence_v);
        target.influence_h = target.influence_v = 0;
        ChangeInfluence(target, h, v, duration);
    }

    public void RemoveCameraTarget(Node transform, float duration = 0)
    {
        if (targets.Find(target => ReferenceEquals(target.transform, transform)) is not { } found) return;
        if (duration > 0) ChangeInfluence(found, 0, 0, duration, remove_if_zero: true);
        else targets.Remove(found);
    }

    public void ChangeInfluence(CameraTarget target, float h, float v, float duration, bool remove_if_zero = false)
    {
        Tween.Value(target, new Vector2(target.influence_h, target.influence_v), new Vector2(h, v), duration, static (t, now) => (t.influence_h, t.influence_v) = (now.X, now.Y))
            .OnEnd(() =>
            {
                // A target blended out stays in the list with falling weight and leaves it only
                // here.
                if (remove_if_zero && h == 0 && v == 0) targets.Remove(target);
            });
    }

    /// <summary>A blow or a fall that is felt: some units to and fro, dying away.</summary>
    public void Shake(float strength, float seconds)
    {
        // A shake of 8 over 2 seconds is down to 4 after 1 second: a new one of 3 is dropped, one
        // of 5 takes over.
        if (_shake_left > 0 && strength < _shake_strength * _shake_left / _shake_time) return;
        (_shake_strength, _shake_time, _shake_left) = (strength, seconds, seconds);
    }

    protected override void OnLateUpdate()
    {
        var camera = Get<Camera>()!;
        // Must come before FindAim, which reads the position of each target's node.
        targets.RemoveAll(static target => target.transform == null);
        var at = place;
        var aim = FindAim(at);
        camera.Steady = targets.Count == 1 && _shake_left <= 0 ? targets[0].transform : null;
        _place = _limits.Keep(_following.Next(at, aim, Time.Delta), aim, camera);
        _shift = NextShift();
        Node.Position = _place + _shift;
    }

    private Vector2 FindAim(Vector2 otherwise)
    {
        var sum = Vector2.Zero;
        var weight = Vector2.Zero;
        foreach (var target in targets)
        {
            var influence = new Vector2(target.influence_h, target.influence_v);
            sum += (target.transform.Position + target.offset) * influence;
            weight += influence;
        }
        // Targets at x 0 with weight 1 and at x 30 with weight 0.5 give 15 / 1.5 = 10. An axis
        // without weight keeps the camera where it is.
        return new(weight.X > 0 ? sum.X / weight.X : otherwise.X, weight.Y > 0 ? sum.Y / weight.Y : otherwise.Y);
    }

    private Vector2 NextShift()
    {
        if (_shake_left <= 0) return Vector2.Zero;
        _shake_left -= Time.Delta;
        // The last step can take _shake_left below 0; the Max lets the strength end at 0 instead
        // of turning negative.
        var strength = _shake_strength * Math.Max(0, _shake_left) / _shake_time;
        var phase = _shake_left * SHAKES_PER_SECOND * MathF.Tau;
        return new Vector2(MathF.Sin(phase * 0.7f), MathF.Sin(phase)) * strength;
    }
}
