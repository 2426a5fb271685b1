using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Time nearly stands still for a few frames, so that one feels the blow.</summary>
public sealed class HitStop : Behaviour
{
    private const float SLOW = 0.04f;
    private const float LENGTH = 0.05f;

    private static HitStop? _me;

    private float _left;

    /// <summary>Only while time runs as always: who sleeps or has paused the game isn't disturbed.</summary>
    public static void Begin()
    {
        if (Time.Scale != 1) return;
        if (_me == null)
        {
            var holder = Node.Create("Hit stop");
            Scenes.Keep(holder);
            _me = holder.Add<HitStop>();
        }
        _me._left = LENGTH;
        _me.Enabled = true;
        Time.Scale = SLOW;
    }

    protected override void OnUpdate()
    {
        _left -= Time.UnscaledDelta;
        if (_left > 0 && Time.Scale == SLOW) return;
        Enabled = false;
    }

    protected override void OnDisable()
    {
        if (Time.Scale == SLOW) Time.Scale = 1;
    }
}
