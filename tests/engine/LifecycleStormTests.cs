/*
 * Lets behaviours switch, copy, move, unload and destroy one another at random from inside their
 * own callbacks, and checks that the order of callbacks still holds. Each Rascal keeps its own
 * state and throws when a callback comes out of turn; the engine logs such an exception, Listen
 * collects it, and the test fails with seed and frame. The static random source and the count of
 * deeds are shared by the rascals and set anew by the test.
 */
namespace Hollowmere.Engine.Tests;

/// <summary>Objects that do anything to each other in any callback, and the rules that must hold all the same.</summary>
public sealed class LifecycleStormTests : IDisposable
{
    private static Random random = new();
    private static int deeds;
    private readonly List<string> errors = [];

    public LifecycleStormTests()
    {
        FrameLoop.Reset();
        Log.Written += Listen;
    }

    public void Dispose()
    {
        Log.Written -= Listen;
        FrameLoop.Reset();
    }

    private void Listen(string text, LogLevel level, string? stack) { if (level == LogLevel.Error) errors.Add(text + stack); }

    private sealed class Rascal : Behaviour
    {
        private string state = "new";

        protected override void OnWake() => Become("awake", "new");
        protected override void OnEnable() => Become("on", "awake", "off");
        protected override void OnDisable() => Become("off", "on");
        /// <summary>
        /// Being destroyed straight from "on" is an error, for OnDisable has to come first; so is
        /// OnDestroy for one that never woke.
        /// </summary>
        protected override void OnDestroy() => Become("ended", "awake", "off");
        protected override void OnStart() => Become("on", "on");
        protected override void OnFixedUpdate() => Become("on", "on");
        protected override void OnUpdate() => Become("on", "on");
        protected override void OnLateUpdate() => Become("on", "on");

        public void Check() => Assert.Equal(Running, state == "on");

        private void Become(string next, params string[] allowed)
        {
            if (!allowed.Contains(state)) throw new InvalidOperationException($"{state} -> {next}");
            if (state == "on" && next == "on" && !Node.Active) throw new InvalidOperationException("called while inactive");
            // The state has to change before any mischief, since a deed can call back into this
            // same object before it returns.
            state = next;
            if (deeds > 0 && random.Next(3) == 0) Misbehave();
        }

        private void Misbehave()
        {
            // Deeds set off callbacks that may do further deeds, so this budget of 30 a frame is
            // what ends the chain.
            deeds--;
            var all = Scenes.FindAll<Rascal>(inactiveToo: true);
            if (all.Count == 0) return;
            var (one, other) = (all[random.Next(all.Count)], all[random.Next(all.Count)]);
            if (one.Node == null || other.Node == null) return;         // whoever is in its last callback may have ended its node
            switch (random.Next(11))
            {
                case 0 or 1: one.Node.SetActive(false); break;
                case 2 or 3: one.Node.SetActive(true); break;
                case 4: one.Enabled = !one.Enabled; break;
                case 5: one.Node.Destroy(); break;
                case 6: if (all.Count > 3) one.Node.DestroyNow(); break;
                case 7: if (all.Count < 200) one.Node.Copy(other.Node); break;
                // A node must not be hung below itself or below one of its own descendants, as
                // that would close a loop in the tree.
                case 8: if (!ReferenceEquals(one.Node, other.Node) && !other.Node.IsBelow(one.Node)) one.Node.SetParent(other.Node); break;
                case 9: one.Node.Add<Rascal>(); break;
                case 10: if (random.Next(20) == 0) Scenes.Unload(one.Node.Scene!); else one.Destroy(); break;
            }
        }
    }

    [Fact]
    public void Every_life_stays_in_order_whatever_callbacks_do()
    {
        for (int seed = 0; seed < 400; seed++)
        {
            // The seed fixes the whole run of choices, so a failure can be repeated from the
            // number in its message.
            random = new(seed);
            FrameLoop.Reset();
            Scenes.LoadAdditive("nowhere");
            FrameLoop.Step(Time.DefaultFixedStep);
            errors.Clear();
            for (int frame = 0; frame < 15; frame++)
            {
                deeds = 30;
                for (int i = 0; i < 8; i++) Node.Create($"n{i}").Add<Rascal>();
                FrameLoop.Step(Time.DefaultFixedStep);
                Assert.True(errors.Count == 0, $"seed {seed}, frame {frame}: {errors.FirstOrDefault()}");
                // Called from the test and not from a callback, so a mismatch fails the test
                // directly without passing through the log.
                foreach (var rascal in Scenes.FindAll<Rascal>(inactiveToo: true)) rascal.Check();
            }
        }
    }
}
