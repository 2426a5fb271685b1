/*
 * Steps the frame loop by tenths of a second and checks the values that tweens set and the
 * callbacks they make. Most tests move the shared node and read its rounded X, while the list
 * "said" records which callbacks came and in which order. A tween shows its starting value in its
 * first step, so an end value appears one step later than the duration alone suggests. The
 * constructor resets the loop before it makes the node.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Engine.Tests;

public class TweenTests
{
    private readonly Node node;
    private readonly List<string> said = [];

    public TweenTests()
    {
        FrameLoop.Reset();
        node = Node.Create("n");
    }

    /// <summary>
    /// Rounding the count keeps float error from costing or adding a step: 0.3f gives exactly
    /// three.
    /// </summary>
    private static void Run(float seconds) { for (int i = 0; i < MathF.Round(seconds * 10); i++) FrameLoop.Step(0.1f); }

    private float X => MathF.Round(node.Position.X, 3);

    /// <summary>
    /// The node is handed to the static lambda, which therefore captures nothing.
    /// </summary>
    private Tween Slide(float from, float to, float seconds) =>
        Tween.Value(node, from, to, seconds, static (n, x) => n.Position = new(x, 0));

    [Fact]
    public void It_begins_at_once_and_ends_exactly()
    {
        Slide(5, 10, 0.3f).OnEnd(() => said.Add("end"));
        Run(0.1f);
        Assert.Equal(5, X);
        Run(0.2f);
        // The first step showed the start, so two more make 0.2 of 0.3 seconds: 5 + 5 * 2 / 3 =
        // 8.333.
        Assert.Equal(8.333f, X);
        Assert.Empty(said);
        Run(0.3f);
        Assert.Equal(10, X);
        Assert.Equal(["end"], said);
    }

    [Fact]
    public void Killed_completed_orphaned_and_reused()
    {
        node.Position = new(1, 0);
        var killed = node.MoveTo(new(3, 0), 1).Named("a").OnEnd(() => said.Add("killed"));
        Run(0.6f);
        Tweens.Kill(node, "b");
        Assert.True(killed.Running);
        Tweens.Kill(node, "a");
        // Six steps are 0.5 seconds of movement, halfway from 1 to 3. Killing leaves the value
        // there and makes no callback.
        Assert.Equal(2, X);
        Run(0.1f);
        var next = Slide(0, 7, 1).Delay(1).OnEnd(() => said.Add("completed"));
        killed.Kill();                              // an old handle never reaches who uses its place now
        Assert.True(Tweens.IsRunning(node));
        // Completing skips the delay, sets the final value and calls OnEnd, whereas a tween whose
        // node is destroyed ends without a word.
        next.Complete();
        Assert.Equal(7, X);
        Assert.False(Tweens.IsRunning(node));
        var orphan = Slide(0, 1, 0.2f).OnEnd(() => said.Add("orphan"));
        node.Destroy();
        Run(1);
        Assert.False(orphan.Running);
        Assert.Equal(["completed"], said);
    }

    [Fact]
    public void Sequences_share_a_value_and_loop()
    {
        node.Position = new(4, 0);
        Tween.Sequence(
            node.MoveTo(new(6, 0), 0.2f),
            Tween.Call(() => said.Add("there")),
            Tween.Wait(0.1f),
            Tween.Together(node.MoveTo(new(0, 0), 0.2f), node.TurnTo(90, 0.1f))).Loop(2).OnEnd(() => said.Add("end"));
        var way = new List<float>();
        for (int i = 0; i < 12; i++) { Run(0.1f); way.Add(X); }
        // The round lasts 0.5 seconds, so the sixth step is both the end of the first and the
        // start of the second, and shows the 4 it began from. The second move starts at 6, hence
        // the 3 halfway.
        Assert.Equal([4, 5, 6, 6, 3, 4, 5, 6, 6, 3, 0, 0], way);
        Assert.Equal(90, node.Rotation);
        Assert.Equal(["there", "there", "end"], said);
    }

    [Fact]
    public void Back_and_forth_and_real_time()
    {
        Slide(0, 2, 0.2f).Loop(2, backAndForth: true).Unscaled();
        Time.Scale = 0;
        var way = new List<float>();
        for (int i = 0; i < 6; i++) { Run(0.1f); way.Add(X); }
        // Game time stands still, yet the unscaled tween moves on; its second round runs from 2
        // back to 0.
        Assert.Equal([0, 1, 2, 1, 0, 0], way);
    }

    [Fact]
    public void A_failing_tween_ends_alone()
    {
        // Both tweens sit on the same node, and the one that throws must not stop the other from
        // reaching 1.
        Tween.Value(node, 0f, 1f, 1, static (_, _) => throw new InvalidOperationException("on purpose"));
        Slide(0, 1, 0.1f);
        Run(0.3f);
        Assert.Equal(1, X);
        Assert.False(Tweens.IsRunning(node));
    }

    [Fact]
    public void Easings_and_curves_go_from_end_to_end()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal((0, 1), (ease.At(0), ease.At(1)));
            // No jump at the ends or where the halves meet.
            for (float t = 0; t < 1; t += 0.01f) Assert.True(Math.Abs(ease.At(t + 0.01f) - ease.At(t)) < 0.2f, $"{ease} jumps at {t}");
        }
        Assert.True(Ease.OutBack.At(0.6f) > 1);
        var curve = new Curve([0, 0], [1, 10], [2, 10], [3, 0]);
        // Outside its keys the curve holds the first or last value, and between two equal keys it
        // stays level.
        Assert.Equal((0, 10, 10, 0), (curve.At(-1), curve.At(1), curve.At(1.5f), curve.At(9)));
        Assert.Equal(0.25f, new Curve([0, 0], [1, 1]).At(0.25f), 5);
    }

    [Fact]
    public void Nothing_is_allocated_while_they_run()
    {
        // The first round warms things up and may allocate; the second is measured. A sequence
        // lasts one second, so it is over before the next begins 20 steps later.
        for (int round = 0; round < 2; round++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < 200; i++)
            {
                if (i % 20 == 0) Tween.Sequence(node.MoveTo(new(i, 0), 0.5f), node.MoveTo(Vector2.Zero, 0.5f).Ease(Ease.OutBounce));
                FrameLoop.Step(0.1f);
            }
            if (round == 1) Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        }
    }

    [Fact]
    public void What_begins_itself_anew_at_its_end_leaves_the_frame_an_end()
    {
        Again();
        Run(0.5f);
        // Five frames may give one or two rounds each. If a tween begun in a callback ran on in
        // the same frame without limit, the step would never return.
        Assert.InRange(said.Count, 5, 10);

        void Again() => Tween.Wait(0).OnEnd(() => { said.Add("again"); Again(); });
    }
}
