namespace Hollowmere.Engine;

/// <summary>Motions one after the other, or all at once, that count as one. Without any it is a pause.</summary>
internal sealed class GroupMotion : Motion
{
    private static readonly Stack<GroupMotion> Free = new();

    private readonly List<(Motion Motion, double Start)> parts = [];
    private double span;
    private double shown;

    protected override double Span => span;

    public static GroupMotion Make(double pause = 0)
    {
        var group = Free.TryPop(out var used) ? used : new();
        group.span = Math.Max(pause, 0);
        return group;
    }

    public void Add(Motion motion, bool together)
    {
        motion.Grouped = true;
        parts.Add((motion, together ? 0 : span));
        span = together ? Math.Max(span, motion.Length) : span + motion.Length;
        Owner ??= motion.Owner;
    }

    protected override void Show(double time)
    {
        // On the way back the later parts leave first, so that the earlier ones have the last word on a value they share.
        if (time >= shown) for (int i = 0; i < parts.Count; i++) ShowPart(parts[i], time);
        else for (int i = parts.Count - 1; i >= 0; i--) ShowPart(parts[i], time);
        shown = time;
    }

    private static void ShowPart((Motion Motion, double Start) part, double time) =>
        part.Motion.MoveTo(time < part.Start ? NotBegun : Math.Min(time - part.Start, part.Motion.Length));

    public override void Recycle()
    {
        Clear();
        foreach (var (motion, _) in parts) motion.Recycle();
        parts.Clear();
        shown = 0;
        Free.Push(this);
    }
}
