namespace Hollowmere.Engine;

/// <summary>Carries one value of a target from one end to the other.</summary>
internal sealed class ValueMotion<TTarget, TValue> : Motion where TTarget : class
{
    private static readonly Stack<ValueMotion<TTarget, TValue>> Free = new();

    private TTarget target = null!;
    private Action<TTarget, TValue> set = null!;
    private Func<TTarget, TValue>? get;
    private TValue from = default!;
    private TValue to = default!;
    private float seconds;

    protected override double Span => seconds;

    /// <summary>With a getter, the way begins at what the target has when its turn comes.</summary>
    public static Motion Make(TTarget target, Func<TTarget, TValue>? get, TValue from, TValue to, float seconds, Action<TTarget, TValue> set)
    {
        var motion = Free.TryPop(out var used) ? used : new();
        (motion.target, motion.get, motion.from, motion.to, motion.seconds, motion.set) = (target, get, from, to, Math.Max(seconds, 0), set);
        motion.Owner = target;
        return motion;
    }

    protected override void Show(double time)
    {
        if (get != null) (from, get) = (get(target), null);
        set(target, Mix<TValue>.Between(from, to, Eased(seconds > 0 ? time / seconds : 1)));
    }

    public override void Recycle()
    {
        Clear();
        (target, set, get) = (null!, null!, null);
        Free.Push(this);
    }
}
