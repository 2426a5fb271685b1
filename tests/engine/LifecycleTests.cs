using Hollowmere.Engine;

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
        Expect("wake a", "wake b", "enable a", "enable b");
        Step();
        Expect("start a", "start b", "update a", "update b");
        parent.SetActive(false);
        Step();
        Expect("disable a", "disable b");
        parent.SetActive(true);
        Step();
        Expect("enable a", "enable b", "update a", "update b");
        parent.Destroy();
        parent.Destroy();
        Assert.True(parent != null);
        Step();
        Expect("update a", "update b", "disable a", "destroy a", "disable b", "destroy b");
        Assert.True(parent == null);
        Assert.Null(parent.Alive());
    }

    private class Maker : Behaviour
    {
        protected override void OnUpdate()
        {
            if (Time.Frame == 1) Node.Create("made").Add<Speaker>();
            else throw new InvalidOperationException("on purpose");
        }
    }

    [Fact]
    public void Who_is_made_in_an_update_starts_at_once_and_updates_next_frame_and_failures_stay_alone()
    {
        Node.Create("maker").Add<Maker>();
        Step();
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

    [Fact]
    public void Routines_wait_and_end_with_their_node()
    {
        var waiter = Node.Create("w").Add<Waiter>();
        waiter.StartRoutine(waiter.Work());
        Expect("first");
        Step(); Step();
        Expect();
        Step(); Step();
        Expect("second");
        waiter.Node.SetActive(false);
        waiter.Node.SetActive(true);
        Step(); Step();
        Expect();
    }
}
