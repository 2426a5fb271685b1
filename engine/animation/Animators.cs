/*
 * Keeps the running animators in a list and steps them in the order they were added; whoever
 * leaves becomes a gap, closed after the round, so the list may change meanwhile.
 */
namespace Hollowmere.Engine;

/// <summary>Steps all running animators once a frame, between updates and late updates.</summary>
internal static class Animators
{
    private static readonly List<Animator?> Running = [];

    static Animators() => FrameLoop.On(Moment.AfterUpdate, Step);

    public static void Add(Animator animator)
    {
        animator.Place = Running.Count;
        Running.Add(animator);
    }

    /// <summary>
    /// Relies on Place being right, which Add and Close see to.
    /// </summary>
    public static void Remove(Animator animator) => Running[animator.Place] = null;

    private static void Step()
    {
        // Those added during the round wait for the next frame.
        int count = Running.Count;
        for (int i = 0; i < count; i++) if (Running[i] is { } animator) Guard.Run(animator, static a => ((Animator)a).Step(Time.Delta));
        Close();
    }

    private static void Close()
    {
        int to = 0;
        for (int i = 0; i < Running.Count; i++)
        {
            if (Running[i] is not { } animator) continue;
            animator.Place = to;
            Running[to++] = animator;
        }
        Running.RemoveRange(to, Running.Count - to);
    }
}
