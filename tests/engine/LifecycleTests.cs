/*
 * Pins down the order of callbacks, when destruction takes effect, how routines wait and end, and
 * what a failing callback may disturb. Small behaviours write a line into the shared list Said
 * when they are called, the tests drive frames with Step, and Expect compares the list with the
 * wanted lines and empties it. Because list and frame loop are static, the constructor resets both
 * before each test.
 */
namespace Hollowmere.Engine.Tests;

/// <summary>The rules that everything in the game leans on: who is called when, and what a destroyed object is.</summary>
public class LifecycleTests
{
    private static readonly List<string> Said = [];

    public LifecycleTests()
    {
        FrameLoop.Reset();
        Said.Clear();
    }

    private class Speaker : Behaviour
    {
        protected override void OnWake() => Said.Add("wake " + Node.Name);
        protected override void OnEnable() => Said.Add("enable " + Node.Name);
        protected override void OnStart() => Said.Add("start " + Node.Name);
        protected override void OnUpdate() => Said.Add("update " + Node.Name);
        protected override void OnDisable() => Said.Add("disable " + Node.Name);
        protected override void OnDestroy() => Said.Add("destroy " + Node.Name);
    }

    private static void Step() => FrameLoop.Step(Time.DefaultFixedStep);

    /// <summary>
    /// The whole list must match in order, so a call without arguments demands silence since the
    /// last check.
    /// </summary>
    private static void Expect(params string[] lines)
    {
        Assert.Equal(lines, Said);
        Said.Clear();
    }

    [Fact]
    public void A_life_runs_in_order()
    {
        var parent = Node.Create("a");
        parent.SetActive(false);
        Node.Create("b", parent).Add<Speaker>();
        parent.Add<Speaker>();
        Step();
        Expect();
        parent.SetActive(true);
        // Activation goes through the tree in two passes: both wake before either is enabled. The
        // parent comes first, although the child's behaviour was added earlier.
        Expect("wake a", "wake b", "enable a", "enable b");
        Step();
        Expect("start a", "start b", "update a", "update b");
        parent.SetActive(false);
        Step();
        Expect("disable a", "disable b");
        parent.SetActive(true);
        Step();
        // OnStart belongs to the first activation only; switching off and on again brings just
        // OnEnable and then the updates.
        Expect("enable a", "enable b", "update a", "update b");
        parent.Destroy();
        // A second Destroy changes nothing: the callbacks below come once.
        parent.Destroy();
        // Destroy waits for the end of the frame, so the node still compares as living here and
        // gets one more update.
        Assert.True(parent != null);
        Step();
        Expect("update a", "update b", "disable a", "destroy a", "disable b", "destroy b");
        // The variable still holds a reference; the comparison itself treats a destroyed node as
        // null. Alive turns it into a real null.
        Assert.True(parent == null);
        Assert.Null(parent.Alive());
    }

    private class Maker : Behaviour
    {
        protected override void OnUpdate()
        {
            // In the first frame it makes a speaker; from the second on it throws, to show that
            // the speaker is updated nonetheless.
            if (Time.Frame == 1) Node.Create("made").Add<Speaker>();
            else throw new InvalidOperationException("on purpose");
        }
    }

    [Fact]
    public void Who_is_made_in_an_update_starts_at_once_and_updates_next_frame_and_failures_stay_alone()
    {
        Node.Create("maker").Add<Maker>();
        Step();
        // Wake and enable happen during Add, and start follows in the same frame, but the first
        // update waits for the next one.
        Expect("wake made", "enable made", "start made");
        Step();
        Expect("update made");
    }

    private class Waiter : Behaviour
    {
        public IEnumerator<Wait> Work()
        {
            Said.Add("first");
            yield return Wait.Seconds(0.06f);
            Said.Add("second");
            yield return Wait.NextFrame;
            Said.Add("third");
        }
    }

    private sealed class Tidy : Behaviour
    {
        public int Tidied;
        public IEnumerator<Wait> Work()
        {
            try { while (true) yield return Wait.NextFrame; }
            finally { Tidied++; }
        }
    }

    [Fact]
    public void A_routine_that_is_stopped_half_way_still_tidies_up()
    {
        var tidy = Node.Create("maid").Add<Tidy>();
        // StartRoutine runs the routine up to its first yield, which lies inside the try block;
        // that is why stopping it reaches the finally part. An iterator that had not begun would
        // skip it.
        tidy.StartRoutine(tidy.Work()).Stop();
        tidy.StartRoutine(tidy.Work());
        FrameLoop.Step(0.1f);
        // The second routine is still waiting, so only the stopped one has tidied up.
        Assert.Equal(1, tidy.Tidied);
        tidy.Node.Destroy();
        FrameLoop.Step(0.1f);
        Assert.Equal(2, tidy.Tidied);
    }

    [Fact]
    public void Routines_wait_and_end_with_their_node()
    {
        var waiter = Node.Create("w").Add<Waiter>();
        waiter.StartRoutine(waiter.Work());
        // No frame has run yet: the part before the first yield is executed by StartRoutine
        // itself.
        Expect("first");
        Step(); Step();
        Expect();
        // Steps last a sixtieth of a second, so three make 0.05 and four 0.067; the wait of 0.06
        // ends in the fourth.
        Step(); Step();
        Expect("second");
        // Switching the node off ends the routine for good. Otherwise "third" would be said in the
        // next step.
        waiter.Node.SetActive(false);
        waiter.Node.SetActive(true);
        Step(); Step();
        Expect();
    }

    [Fact]
    public void A_routine_takes_one_step_a_frame_and_ends_with_a_node_whose_behaviour_is_disabled()
    {
        var starter = Node.Create("s").Add<Starter>();
        Step();
        Expect("begun in 1");
        // Disabling the behaviour stops OnUpdate, so no new routine begins, yet the one already
        // running goes on. Only switching off the node ends it.
        starter.Enabled = false;
        Step();
        Expect("still there in 2");
        starter.Node.SetActive(false);
        starter.Node.SetActive(true);
        Step();
        Expect();
    }

    private class Starter : Behaviour
    {
        protected override void OnUpdate() => StartRoutine(Count());

        private static IEnumerator<Wait> Count()
        {
            Said.Add($"begun in {Time.Frame}");
            while (true)
            {
                yield return Wait.NextFrame;
                Said.Add($"still there in {Time.Frame}");
            }
        }
    }

    private class Failing : Behaviour
    {
        /// <summary>
        /// The compiler fills in the name of the calling method, so each logged message tells which
        /// callback failed.
        /// </summary>
        private static void Fail([System.Runtime.CompilerServices.CallerMemberName] string callback = "") => throw new InvalidOperationException(callback);

        protected override void OnWake() => Fail();
        /// <summary>
        /// The routine has to be started before the throw, or its failing condition would never be
        /// tried.
        /// </summary>
        protected override void OnEnable() { StartRoutine(WaitBadly()); Fail(); }
        protected override void OnStart() => Fail();
        protected override void OnFixedUpdate() => Fail();
        protected override void OnUpdate() => Fail();
        protected override void OnLateUpdate() => Fail();
        protected override void OnMoved() => Fail();
        protected override void OnDisable() => Fail();
        protected override void OnDestroy() => Fail();

        private static IEnumerator<Wait> WaitBadly()
        {
            yield return Wait.Until(() => throw new InvalidOperationException("condition"));
        }
    }

    [Fact]
    public void Failures_in_any_callback_are_logged_with_their_object_and_stop_nobody()
    {
        var errors = new List<string>();
        Action<string, LogLevel, string?> bad = (_, _, _) => throw new InvalidOperationException("a bad listener"), good = (text, _, _) => errors.Add(text);
        // The throwing listener is added first, so that the good one hears anything only if a
        // failure doesn't cut off those behind it.
        Log.Written += bad;
        Log.Written += good;
        Scenes.SceneLoaded += _ => throw new InvalidOperationException("loaded");
        Scenes.SceneLoaded += _ => Said.Add("heard");
        try
        {
            var failing = Node.Create("f").Add<Failing>();
            Scenes.LoadAdditive("none");
            Step();
            _ = failing.Node.Position;
            failing.Node.Position = new(1, 1);
            failing.Node.Destroy();
            Step();
            Assert.True(failing == null);
        }
        finally
        {
            Log.Written -= bad;
            Log.Written -= good;
        }
        Expect("heard");
        foreach (string callback in (string[])["OnWake", "OnEnable", "OnStart", "OnFixedUpdate", "OnUpdate", "OnLateUpdate", "OnMoved", "OnDisable", "OnDestroy", "condition"])
            Assert.Contains($"Failing of f: InvalidOperationException: {callback}", errors);
        Assert.Contains("none: InvalidOperationException: loaded", errors);
    }

    private class Heir : Speaker
    {
        public Node? Other;

        /// <summary>
        /// Changes the tree while it is being destroyed: adds a behaviour to its own dying node,
        /// ends a sibling at once and tries to leave the parent.
        /// </summary>
        protected override void OnDestroy()
        {
            base.OnDestroy();
            Node.Add<Speaker>();
            Other?.DestroyNow();
            Node.SetParent(null);
        }
    }

    [Fact]
    public void Nobody_outlives_a_tree_that_changes_while_it_ends()
    {
        var top = Node.Create("top");
        var heir = Node.Create("heir", top).Add<Heir>();
        heir.Other = Node.Create("brother", top);
        heir.Other.Add<Speaker>();
        var last = Node.Create("last", top).Add<Speaker>();
        Step();
        top.Destroy();
        Step();
        Assert.True(heir == null && last == null);
        Assert.Empty(Scenes.FindAll<Speaker>(inactiveToo: true));
        Assert.Empty(Scenes.Active.RootNodes);
        // What was said during the destruction doesn't matter here; only the silence of the
        // following frame does.
        Said.Clear();
        Step();
        Expect();
    }

    private class Leaver : Speaker
    {
        protected override void OnUpdate()
        {
            Scenes.Unload(Node.Scene!);
            // Comparing this with null tells whether the object has been ended. Both speakers must
            // find themselves whole, even the second, which runs after the scene was first
            // unloaded.
            Said.Add(this == null ? "gone" : "whole");
        }
    }

    [Fact]
    public void A_scene_unloaded_in_a_callback_is_whole_until_the_frame_ends()
    {
        Scenes.LoadAdditive("cellar");
        Step();
        Node.Create("a").Add<Leaver>();
        Node.Create("b").Add<Leaver>();
        Said.Clear();
        Step();
        Expect("start a", "start b", "whole", "whole", "disable a", "destroy a", "disable b", "destroy b");
        Assert.Empty(Scenes.Loaded);
        // With no loaded scene left, the lasting one becomes the active scene.
        Assert.Same(Scenes.Lasting, Scenes.Active);
    }

    [UpdateOrder(5)]
    private class Last : Speaker;

    [UpdateOrder(-5)]
    private class First : Speaker;

    [Fact]
    public void Update_order_holds_for_those_who_come_and_go()
    {
        var last = Node.Create("last").Add<Last>();
        var middle = Node.Create("middle").Add<Speaker>();
        Node.Create("later").Add<Speaker>();
        Step();
        Node.Create("first").Add<First>();
        middle.Node.SetActive(false);
        middle.Node.SetActive(true);
        last.Node.SetActive(false);
        last.Node.SetActive(true);
        Said.Clear();
        Step();
        // Lower order goes first, whenever the node was made. Among equals, being switched off and
        // on sends "middle" behind "later", while "last" keeps its place through its order of 5.
        Expect("start first", "update first", "update later", "update middle", "update last");
    }

    [Fact]
    public void Nodes_are_found_by_paths_that_begin_anywhere_if_they_are_on()
    {
        var windows = Node.Create("windows", Node.Create("top"));
        // This earlier node has the same path but is switched off, so the search has to pass it
        // over.
        Node.Create("close", Node.Create("chest", windows)).SetActive(false);
        var close = Node.Create("close", Node.Create("chest", windows));
        Assert.Same(close, Scenes.FindNode("chest/close"));
        Assert.Same(close, Scenes.FindNode("close"));
        windows.SetActive(false);
        Assert.Null(Scenes.FindNode("chest/close"));
    }
}
