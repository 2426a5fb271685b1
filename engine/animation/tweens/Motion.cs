namespace Hollowmere.Engine;

/// <summary>
/// What a tween does, as a function of the time since its start. That makes delays, loops and groups simple: whoever
/// runs a motion moves it to a time, forwards or backwards, and it shows what belongs there.
/// Motions are used again when they have ended; <see cref="Version"/> tells old handles so.
/// </summary>
internal abstract class Motion
{
    /// <summary>The time of a motion that waits in a group for its turn.</summary>
    public const double NotBegun = -1;

    public int Version;
    public object? Owner;
    public string? Id;
    public float Delay;
    public int Passes = 1;
    public bool BackAndForth;
    public bool Unscaled;
    public Ease Ease;
    public Curve? Curve;
    public Action? Ended;

    /// <summary>Finished, killed or left by its owner.</summary>
    public bool Over;

    /// <summary>Run by a group, not by the frame.</summary>
    public bool Grouped;

    private double now = NotBegun;
    private int pass;

    /// <summary>The time of one pass.</summary>
    protected abstract double Span { get; }

    protected abstract void Show(double time);

    /// <summary>Makes the motion ready for its next use.</summary>
    public abstract void Recycle();

    public double Length => Delay + Span * Passes;

    public bool OwnerIsGone => Owner is EngineObject { IsDestroyed: true };

    /// <summary>Runs on by some seconds; the first call only shows the beginning.</summary>
    public void Advance(double seconds) => MoveTo(now < 0 ? 0 : Math.Min(now + seconds, Length));

    public void MoveTo(double time)
    {
        if (time == now || Over || OwnerIsGone) return;
        bool begun = now >= Delay;
        now = time;
        if (time < Delay)
        {
            if (begun) Show(0);
            pass = 0;
            return;
        }
        double inside = time - Delay;
        bool done = time >= Length;
        int current = done ? Passes - 1 : (int)(inside / Span);
        if (current > pass)
        {
            Show(Place(pass, Span));
            Show(Place(current, 0));
        }
        pass = current;
        Show(Place(current, done ? Span : inside - current * Span));
        if (!done) return;
        Over = !Grouped;
        Ended?.Invoke();
    }

    protected float Eased(double share) => Curve?.At((float)share) ?? Ease.At((float)share);

    protected void Clear()
    {
        Version++;
        (Owner, Id, Ended, Curve) = (null, null, null, null);
        (Delay, Passes, BackAndForth, Unscaled, Ease, Over, Grouped, now, pass) = (0, 1, false, false, Ease.Linear, false, false, NotBegun, 0);
    }

    private double Place(int inPass, double time) => BackAndForth && inPass % 2 == 1 ? Span - time : time;
}
