/*
 * Measures what a large number of objects costs while asleep, while being switched, and while
 * being copied and destroyed. Typical builds one template, and Run fills a world with 30,000
 * copies of it. The measurements share that world and depend on their order: first all sleep, then
 * a thousand are switched on and off, then all are awake, and at last the world is switched off as
 * a whole.
 */
using Hollowmere.Engine;

/// <summary>What objects cost that rest, are switched, or are copied. A typical one has three nodes and eight behaviours.</summary>
internal static class LifeBenchmark
{
    private const int Sleeping = 30_000, Switched = 1_000, Copied = 1_000;

    private sealed class Counter : Behaviour
    {
        public int Count;
        public string Label = "";
        protected override void OnUpdate() => Count++;
    }

    /// <summary>
    /// Ordered before the behaviours of default order, so that enabling one has to place it ahead
    /// of updates already there, not just append it.
    /// </summary>
    [UpdateOrder(-1)]
    private sealed class Early : Behaviour
    {
        protected override void OnUpdate() { }
    }

    private sealed class Owner : Behaviour
    {
        public Node? View;
        public List<string> Tags = ["wood", "church"];
        protected override void OnEnable() { }
    }

    public static void Run()
    {
        FrameLoop.Reset();
        var template = Typical();
        // Switched off before it is copied, so that the copies are put down asleep and the first
        // measurement finds none awake.
        template.SetActive(false);
        var world = Node.Create("world");
        for (int i = 0; i < Sleeping; i++) PutDown(template.Copy(world), i);
        Measure.Print($"a frame with {Sleeping:N0} sleeping objects", Step);

        // An array of its own, taken once, so that the timed work does not pay for walking the
        // world's children.
        var some = world.Children.Take(Switched).ToArray();
        Measure.Print($"{Switched:N0} objects switched on, a frame, and off again", () =>
        {
            foreach (var thing in some) thing.SetActive(true);
            Step();
            foreach (var thing in some) thing.SetActive(false);
        }, 200, 200);

        foreach (var thing in world.Children) thing.SetActive(true);
        Step();
        // Four updates per object are its four Counters, two on the thing and one on each child:
        // 120,000 in all. Owner has no OnUpdate, and Early starts disabled.
        Measure.Print($"{Switched:N0} newcomers with an early order among {4 * Sleeping:N0} updates", () =>
        {
            foreach (var thing in some) thing.Get<Early>()!.Enabled = true;
            Step();
            foreach (var thing in some) thing.Get<Early>()!.Enabled = false;
        }, 50, 20);
        // The 30,000 go back to sleep, and only copying and destroying is left to measure.
        world.SetActive(false);

        Measure.Print($"{Copied:N0} copies, and their end", () =>
        {
            var parent = Node.Create("copies");
            for (int i = 0; i < Copied; i++) template.Copy(parent);
            parent.DestroyNow();
        }, 200, 200);
        FrameLoop.Reset();
    }

    private static void Step() => FrameLoop.Step(Time.DefaultFixedStep);

    /// <summary>
    /// Rows of 200, one tile apart: object 450 lies at column 50 of row 2.
    /// </summary>
    private static void PutDown(Node thing, int i) => thing.LocalPosition = new(i % 200 * Physics.Tile, i / 200 * Physics.Tile);

    private static Node Typical()
    {
        var thing = Node.Create("thing");
        var view = Node.Create("view", thing);
        var ground = Node.Create("ground", thing);
        thing.Add<Owner>().View = view;
        thing.Add<Counter>();
        thing.Add<Counter>();
        view.Add<SpriteView>();
        view.Add<Counter>();
        ground.Add<BoxCollider>().Size = new(60, 40);
        ground.Add<Counter>();
        ground.Add<Owner>();
        thing.Add<Early>().Enabled = false;
        return thing;
    }
}
