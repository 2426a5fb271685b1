namespace Hollowmere.Engine;

/// <summary>
/// The first step that doesn't fail. The earlier ones are asked again in each frame and cut the later ones short; a
/// Patient selector lets whoever has begun finish first.
/// </summary>
public sealed class Selector : Thought
{
    public List<Thought> Steps = [];
    public bool Patient;

    private int running = -1;

    protected override Outcome Think()
    {
        for (int i = Patient ? Math.Max(running, 0) : 0; i < Steps.Count; i++)
        {
            var outcome = Steps[i].Think(Tree);
            if (outcome == Outcome.Failure) continue;
            if (running >= 0 && running != i) Steps[running].Stop();
            running = outcome == Outcome.Running ? i : -1;
            return outcome;
        }
        running = -1;
        return Outcome.Failure;
    }

    internal override void Stop()
    {
        if (running >= 0) Steps[running].Stop();
        running = -1;
    }
}

/// <summary>One step after the other, until one fails.</summary>
public sealed class Sequence : Thought
{
    public List<Thought> Steps = [];

    private int at;

    protected override Outcome Think()
    {
        for (; at < Steps.Count; at++)
        {
            var outcome = Steps[at].Think(Tree);
            if (outcome == Outcome.Success) continue;
            if (outcome == Outcome.Failure) at = 0;
            return outcome;
        }
        at = 0;
        return Outcome.Success;
    }

    internal override void Stop()
    {
        if (at < Steps.Count) Steps[at].Stop();
        at = 0;
    }
}

/// <summary>Does something as long as all conditions hold.</summary>
public sealed class While : Thought
{
    public List<ConditionTask> When = [];
    public Thought? Step;

    /// <summary>The conditions are only asked at the beginning.</summary>
    public bool Once;

    private bool running;

    protected override Outcome Think()
    {
        if (Step is null || !(running && Once) && !Holds())
        {
            Stop();
            return Outcome.Failure;
        }
        var outcome = Step.Think(Tree);
        running = outcome == Outcome.Running;
        return outcome;
    }

    internal override void Stop()
    {
        if (running) Step!.Stop();
        running = false;
    }

    private bool Holds()
    {
        foreach (var condition in When) if (condition.Think(Tree) == Outcome.Failure) return false;
        return true;
    }
}

/// <summary>Lets some seconds pass, give or take a few, and does something meanwhile if asked to. It always succeeds.</summary>
public sealed class Pause : Thought
{
    public float Seconds = 1;
    public float Range;
    public Thought? Meanwhile;

    private float left;
    private bool running;

    protected override Outcome Think()
    {
        if (!running) (running, left) = (true, Seconds + Chance.Range(-Range, Range));
        left -= Time.Delta;
        if (left > 0)
        {
            Meanwhile?.Think(Tree);
            return Outcome.Running;
        }
        Stop();
        return Outcome.Success;
    }

    internal override void Stop()
    {
        if (running) Meanwhile?.Stop();
        running = false;
    }
}
