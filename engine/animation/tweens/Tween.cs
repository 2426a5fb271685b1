namespace Hollowmere.Engine;

/// <summary>
/// A handle on a value that changes by itself: <c>Tween.Value(label, 0f, 1f, 0.3f, static (l, a) => l.Alpha = a).Ease(Ease.OutCubic)</c>.
/// It shows its beginning in the frame of its making and ends with its owner, which is the target unless told otherwise.
/// After the end the handle does nothing, so it can be kept.
/// </summary>
public readonly struct Tween
{
    private readonly Motion? motion;
    private readonly int version;

    private Tween(Motion motion) => (this.motion, version) = (motion, motion.Version);

    /// <summary>From one value to another. A static lambda keeps it free of garbage.</summary>
    public static Tween Value<TTarget, TValue>(TTarget target, TValue from, TValue to, float seconds, Action<TTarget, TValue> set) where TTarget : class =>
        Run(ValueMotion<TTarget, TValue>.Make(target, null, from, to, seconds, set));

    /// <summary>From what the target has when the tween begins, also later in a sequence.</summary>
    public static Tween To<TTarget, TValue>(TTarget target, Func<TTarget, TValue> get, TValue to, float seconds, Action<TTarget, TValue> set) where TTarget : class =>
        Run(ValueMotion<TTarget, TValue>.Make(target, get, default!, to, seconds, set));

    /// <summary>A pause, or a delayed call with <see cref="OnEnd"/>.</summary>
    public static Tween Wait(float seconds) => Run(GroupMotion.Make(seconds));

    /// <summary>A call as a part of a sequence.</summary>
    public static Tween Call(Action action) => Wait(0).OnEnd(action);

    /// <summary>One after the other. The whole can be delayed, looped, killed and completed like any tween.</summary>
    public static Tween Sequence(params ReadOnlySpan<Tween> parts) => Group(parts, together: false);

    public static Tween Together(params ReadOnlySpan<Tween> parts) => Group(parts, together: true);

    public bool Running => Live is not null;

    public Tween Ease(Ease ease) { if (Live is { } m) m.Ease = ease; return this; }

    /// <summary>A curve whose time and value run from 0 to 1.</summary>
    public Tween Ease(Curve curve) { if (Live is { } m) m.Curve = curve; return this; }

    /// <summary>Waits first, and leaves the value alone meanwhile.</summary>
    public Tween Delay(float seconds) { if (Live is { } m) m.Delay = Math.Max(seconds, 0); return this; }

    /// <summary>Runs some times in all, or without end.</summary>
    public Tween Loop(int times = int.MaxValue, bool backAndForth = false)
    {
        if (Live is { } m) (m.Passes, m.BackAndForth) = (Math.Max(times, 1), backAndForth);
        return this;
    }

    /// <summary>Goes by real time, also while the game's time stands still.</summary>
    public Tween Unscaled() { if (Live is { } m) m.Unscaled = true; return this; }

    /// <summary>A name by which <see cref="Tweens"/> finds it among its owner's.</summary>
    public Tween Named(string id) { if (Live is { } m) m.Id = id; return this; }

    public Tween OwnedBy(object owner) { if (Live is { } m) m.Owner = owner; return this; }

    /// <summary>Adds a call for when the last value stands; a killed tween never makes it.</summary>
    public Tween OnEnd(Action? action) { if (Live is { } m) m.Ended += action; return this; }

    /// <summary>Stops where it is.</summary>
    public void Kill() { if (Live is { } m) m.Over = true; }

    /// <summary>Jumps to the end, with all calls that belong to it.</summary>
    public void Complete() { if (Live is { } m) Tweens.Complete(m); }

    private Motion? Live => motion is { } m && m.Version == version && !m.Over ? m : null;

    private static Tween Run(Motion motion)
    {
        Tweens.Add(motion);
        return new(motion);
    }

    private static Tween Group(ReadOnlySpan<Tween> parts, bool together)
    {
        var group = GroupMotion.Make();
        foreach (var part in parts) if (part.Live is { Grouped: false } motion) group.Add(motion, together);
        return Run(group);
    }
}
