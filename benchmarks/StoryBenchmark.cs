/*
 * Measures flow graphs at rest and at their start, and checks that ended ones can be collected.
 * Run reads one small graph, which all stories share, and compares frames without and with a
 * thousand waiting owners. Then it starts and ends stories, keeping only weak references to count
 * the survivors.
 */
using Hollowmere.Engine;

/// <summary>A thousand stories that wait must not be felt, and starting one more must be cheap and leave nothing behind.</summary>
internal static class StoryBenchmark
{
    private const int Stories = 1000;

    private static FlowGraph graph = null!;

    public static void Run()
    {
        FrameLoop.Reset();
        // The start branch waits first, so a story just started stays alive and idle. Both answers
        // of the condition stop it.
        graph = Read("start: [wait: 60, if: { Condition: true, Yes: stop, No: stop }]\non bell: [wait: 1, stop]");
        Measure.Print("a frame without stories", Step);
        var waiting = Enumerable.Range(0, Stories).Select(_ => Start()).ToArray();
        Measure.Print($"a frame with {Stories:N0} waiting stories", Step);
        foreach (var story in waiting) story.Node.Destroy();
        Measure.Print("starting a story and ending it", () => Start().Node.DestroyNow());

        var ended = Enumerable.Range(0, Stories).Select(_ => StartAndEnd()).ToArray();
        for (int i = 0; i < 10; i++) Step();
        // The second collection takes what the first had to keep for finalizers.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Console.WriteLine($"still in memory after their end: {ended.Count(story => story.IsAlive)} of {Stories:N0}");
        FrameLoop.Reset();
    }

    private static GraphOwner Start()
    {
        var owner = Node.Create("story").Add<GraphOwner>();
        owner.Graph = graph;
        owner.StartBehaviour();
        return owner;
    }

    /// <summary>
    /// A method of its own, so that no local variable in Run keeps the story alive.
    /// </summary>
    private static WeakReference StartAndEnd()
    {
        var story = Start();
        story.Node.DestroyNow();
        return new WeakReference(story);
    }

    private static FlowGraph Read(string text)
    {
        // FlowGraph.Read takes a path, so the text goes through a file.
        string file = Path.GetTempFileName();
        File.WriteAllText(file, text);
        return FlowGraph.Read(file);
    }

    private static void Step() => FrameLoop.Step(Time.DefaultFixedStep);
}
