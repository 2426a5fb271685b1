/*
 * Drives the animator through small YAML machines and checks its state, the picture it shows and
 * what it calls on the way. The constructor resets the engine, empties the shared list and writes
 * sprites and the figure machine into a content folder of the test's own. Make then loads a
 * machine onto a new node beside a Screen, and Run moves time in steps of 0.1 s, one picture at
 * the 10 fps used here. Screen and Teller add to the static list Said what the animator tells
 * them, so a test can compare the order of calls.
 */
namespace Hollowmere.Engine.Tests;

public sealed class AnimatorTests : IDisposable
{
    private readonly ContentFolder content = new();
    /// <summary>
    /// Static because a Teller is made from the YAML and can't be handed a list; the constructor
    /// empties it before the next test.
    /// </summary>
    private static readonly List<string> Said = [];

    /// <summary>
    /// At 10 fps the walk has two pictures and lasts 0.2 s, the wave has four (2, 1, 0, 2) and
    /// lasts 0.4 s. Many expected values below follow from these lengths, so a change of frames or
    /// fps here shifts them.
    /// </summary>
    private const string Figure = """
        ints: { mood: 0 }
        floats: { angle: -90 }
        bools: { walking: false }
        triggers: [wave, die]
        choices:
          side: { by: angle, angle: true, values: { right: 0, up: 90, left: 180, down: -90 } }
        states:
          idle:
            frames: "{side}_idle"
            ways: [{ to: walk, when: walking }, { to: wave, when: "wave, mood > 1" }]
          walk:
            frames: "{side}_walk_0..1"
            fps: 10
            events: [{ frame: 1, call: PlayStep, with: 3 }]
            ways: [{ to: idle, when: not walking }]
          wave:
            frames: wave_2..0, wave_2
            fps: 10
            loop: false
            curves: { y: { keys: [[0, 0], [1, 8]] }, alpha: { keys: [[0, 1], [1, 0]] } }
            behaviours: [!Teller { Word: wave }]
            ways: [{ to: idle }]
          hop: { loop: false, curves: { y: { keys: [[0, 0], [0.5, 8], [0.9, 0]] } } }
          dead: { length: 4, loop: false }
        any:
          - { to: dead, when: die }
        """;

    public AnimatorTests()
    {
        FrameLoop.Reset();
        // Makes the types of this assembly known to the content reader, as the machine names
        // Teller by its tag.
        ContentTypes.Include(typeof(AnimatorTests).Assembly);
        Said.Clear();
        string[] sprites = [.. new[] { "right", "up", "left", "down" }.SelectMany(s => new[] { s + "_idle", s + "_walk_0", s + "_walk_1" }), "wave_0", "wave_1", "wave_2"];
        content.Write("sprites/all.yaml", "atlas: all\nsprites:\n" + string.Concat(sprites.Select(s => $"  {s}: [0, 0, 1, 1, 0, 0]\n")));
        // The picture is only the beginning of a PNG, without pixel data: these tests compare the
        // names of sprites, not what they look like.
        content.Write("sprites/all.png", (byte[])[137, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10, 0, 0, 0, 13, (byte)'I', (byte)'H', (byte)'D', (byte)'R', 0, 0, 0, 8, 0, 0, 0, 8]);
        content.Write("animations/figure.yaml", Figure);
    }

    public void Dispose()
    {
        content.Dispose();
    }

    private sealed class Screen : Behaviour, IShowSprite, IStateListener
    {
        public Sprite? Sprite { get; set; }
        public float Alpha { get; set; } = 1;
        /// <summary>
        /// The machine calls this by name from its event and hands over the 3 written under "with";
        /// another number would show up in Said as a wrong step.
        /// </summary>
        public void PlayStep(int loudness) => Said.Add(loudness == 3 ? "step 3" : "wrong step");
        public void OnStateExit(Animator animator) => Said.Add("left " + animator.State);
    }

    public sealed class Teller : StateBehaviour
    {
        public string Word = "";
        private int updates;
        /// <summary>
        /// Counting starts anew on entering, so that the number told on leaving is that of this
        /// stay only.
        /// </summary>
        public override void OnEnter(Animator animator) => updates = 0;
        public override void OnUpdate(Animator animator) => updates++;
        public override void OnExit(Animator animator) => Said.Add($"{Word} took {updates} frames, {animator.Progress:0.#} of {animator.StateLength:0.#} s");
    }

    private static (Animator, Screen) Make(string machine = "figure")
    {
        var node = Node.Create("figure");
        var screen = node.Add<Screen>();
        var animator = node.Add<Animator>();
        animator.Machine = Resources.Load<StateMachine>(machine);
        return (animator, screen);
    }

    private static void Run(int frames = 1) { for (int i = 0; i < frames; i++) FrameLoop.Step(0.1f); }

    [Fact]
    public void Parameters_choose_state_and_direction()
    {
        var (animator, screen) = Make();
        Assert.Equal("down_idle", screen.Sprite!.Name);
        Assert.Equal(["mood", "angle", "walking", "wave", "die"], animator.Parameters.Select(p => p.Name));
        // Directions go round the circle: 350 is 10 degrees from right (0), and 200 further down
        // is nearer to left (180) than to down (-90, the same as 270).
        animator.SetFloat("angle", 350);
        animator.SetBool("walking", true);
        Run();
        Assert.Equal("right_walk_0", screen.Sprite.Name);
        // The frame that changed state showed picture 0, so three more show 1, 0, 1. The event
        // sits on picture 1 and is therefore called twice.
        Run(3);
        Assert.Equal("right_walk_1", screen.Sprite.Name);
        animator.SetFloat("angle", 200);
        Run();
        Assert.Equal("left_walk_0", screen.Sprite.Name);
        Assert.Equal(["left idle", "step 3", "step 3"], Said);
        Said.Clear();
        // 0.1 s at speed 4 is 0.4 s, twice the walk's 0.2 s, so events in rounds that are skipped
        // over within one frame must still be called.
        animator.Speed = 4;                         // two rounds a frame
        Run();
        Assert.Equal(["step 3", "step 3"], Said);
        Assert.Empty(content.Errors);
    }

    [Fact]
    public void Pictures_that_stay_are_written_once()
    {
        // A repeat after a range repeats the whole range: this gives 0 0 0 2 1 2 1, seven
        // pictures.
        content.Write("animations/blink.yaml", "states: { blink: { frames: 'wave_0 x3, wave_2..1 x2', fps: 10 } }");
        var (_, screen) = Make("blink");
        // The first step still shows the first picture, so the eight that are gathered are one
        // full round and the start of the next.
        Run();
        var seen = new List<string>();
        for (; seen.Count < 8; Run()) seen.Add(screen.Sprite!.Name[^1..]);
        Assert.Equal("00021210", string.Concat(seen));
    }

    [Fact]
    public void Triggers_wait_curves_move_and_states_tell_of_themselves()
    {
        var (animator, screen) = Make();
        animator.Node.Position = new(100, 0);
        animator.Node.SetActive(false);             // where it stands when it first wakes is where it rests
        animator.Node.SetActive(true);
        animator.SetTrigger("wave");
        // The way to "wave" needs mood above 1 as well, so the trigger stays set while mood is 0.
        Run(2);
        Assert.Equal("idle", animator.State);
        animator.SetInt("mood", 2);
        // The first frame enters the state, the next two bring it to 0.2 of 0.4 s. Halfway, y has
        // risen from 0 to 4 of 8 and alpha has sunk from 1 to 0.5.
        Run(3);
        Assert.Equal(("wave", "wave_0"), (animator.State, screen.Sprite!.Name));
        Assert.Equal((4, 0.5f), (animator.Node.LocalPosition.Y, screen.Alpha));
        // The way back has no condition and is taken once the state, which doesn't loop, has
        // ended. What the curves moved returns to rest, and the state's own behaviour speaks
        // before the listener on the node.
        Run(2);
        Assert.Equal(("idle", 0, 1), (animator.State, animator.Node.LocalPosition.Y, screen.Alpha));
        Assert.Equal(["left idle", "wave took 4 frames, 1 of 0.4 s", "left wave"], Said);
        Run(3);
        Assert.Equal("idle", animator.State);       // the trigger was used up
    }

    [Fact]
    public void A_hop_ends_on_the_ground()
    {
        var (animator, _) = Make();
        animator.Play("hop", 0.4f);
        Assert.NotEqual(0, animator.Node.LocalPosition.Y);
        // Starting behind the last key at 0.9 must hold that key's value, and so must running past
        // it from 0.4 below.
        animator.Play("hop", 0.95f);
        Assert.Equal(0, animator.Node.LocalPosition.Y);
        animator.Play("hop", 0.4f);
        Run(3);
        Assert.Equal(0, animator.Node.LocalPosition.Y);
    }

    [Fact]
    public void Switched_on_again_it_follows_its_parameters()
    {
        var (animator, screen) = Make();
        animator.SetBool("walking", true);
        Run(2);
        animator.Node.SetActive(false);
        // Set while the node is off: on waking, the animator must take up the new angle and begin
        // the walk at its first picture.
        animator.SetFloat("angle", 90);
        Run();
        animator.Node.SetActive(true);
        Run();
        Assert.Equal("up_walk_0", screen.Sprite!.Name);
        // The copy shares the machine but not the parameters, so its trigger leaves the first
        // figure walking.
        var copy = animator.Node.Copy().Get<Animator>()!;
        copy.SetTrigger("die");
        Run();
        Assert.Equal(("dead", "walk"), (copy.State, animator.State));
    }

    [Theory]
    [InlineData("states: { a: { ways: [{ to: b }] } }", "\"a\" leads to a state \"b\"")]
    [InlineData("states: { a: { ways: [{ to: a, when: hungry }] } }", "condition \"hungry\"")]
    [InlineData("states: {}", "no states")]
    [InlineData("states: { a: { length: 0, events: [{ call: Ring }] } }", "\"a\" needs more than 0 frames")]
    [InlineData("ints: { x: 1 }\ntriggers: [x]\nstates: { a: {} }", "two parameters \"x\"")]
    public void Mistakes_in_a_machine_are_named(string text, string expected)
    {
        // A mistake doesn't throw: the load gives null, and the error must name both the file and
        // the faulty part.
        content.Write("animations/broken.yaml", text);
        Resources.Forget();
        Assert.Null(Resources.Load("broken"));
        Assert.Contains(content.Errors, e => e.Contains("broken.yaml") && e.Contains(expected));
    }

    [Fact]
    public void A_walk_allocates_nothing()
    {
        var (animator, _) = Make();
        animator.Get<Screen>()!.Enabled = false;    // its own words are the test's garbage
        // Room made beforehand, so that growing the list isn't counted as the animator's garbage.
        Said.EnsureCapacity(1000);
        animator.SetBool("walking", true);
        // A warm-up, so that what is allocated only on first use is left out of the measurement.
        Run(20);
        long before = GC.GetAllocatedBytesForCurrentThread();
        // Ten frames walking and ten standing in turn, so that changes of state are measured along
        // with the pictures.
        for (int i = 0; i < 100; i++) { animator.SetBool("walking", i / 10 % 2 == 0); Run(); }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
