/*
 * Writes small YAML files into a ContentFolder, loads them through Resources or Scenes, and checks
 * the nodes, the field values and the list of errors that come out. The behaviours and records
 * declared here are what the files fill in, and the constructor registers this assembly so that
 * the files can name them. The folder lives as long as one test and goes in Dispose. Mistakes in a
 * file are expected in content.Errors with file and line, while loading still returns what could
 * be read.
 */
using System.Numerics;

namespace Hollowmere.Engine.Tests;

public sealed class TemplateTests : IDisposable
{
    private readonly ContentFolder content = new();

    public TemplateTests()
    {
        FrameLoop.Reset();
        // Must come before the first load, or names such as TestChest in the files would mean
        // nothing to the reader.
        ContentTypes.Include(typeof(TemplateTests).Assembly);
    }

    public void Dispose()
    {
        content.Dispose();
    }

    public class Lock { public int Strength = 1; public List<string> Keys = []; }

    /// <summary>
    /// Gathers the kinds of field a file or a copy has to handle: a plain number, links to a node
    /// and to a behaviour, a nested record, a private field and a running routine.
    /// </summary>
    public class TestChest : Behaviour
    {
        public int Size;
        public Node? Lid;
        public TestChest? Twin;
        /// <summary>
        /// Starts out filled, so a copy that merely skipped null would wrongly end up with a new
        /// Lock.
        /// </summary>
        public Lock? Lock = new();
        /// <summary>
        /// Private, yet the attribute opens it to files: "offset: [1, 2]" arrives here.
        /// </summary>
        [Content] private Vector2 offset;
        [Runtime] public int Opened;
        /// <summary>
        /// Belongs to one running behaviour, so a copy starts with null here even while the routine
        /// of its model is under way.
        /// </summary>
        public Routine? Opening;
        public Vector2 Offset => offset;
    }

    [Fact]
    public void A_template_is_read_once_and_its_copies_are_their_own()
    {
        // Paths start at the node that holds the behaviour: "lid/handle" leads to a grandchild,
        // and "." is the node itself, whose own TestChest becomes the Twin.
        content.Write("templates/objects/chest.yaml", """
            layer: 16
            behaviours:
              TestChest: { Size: 12, Lid: lid/handle, Twin: ., offset: [1, 2], Lock: { Strength: 3, Keys: [iron] } }
            children:
              lid: { position: [0, 20], children: { handle: { position: [5, 0] } } }
            """);
        var template = Resources.Load<Node>("objects/chest")!;
        Assert.Same(template, Resources.Load("objects/chest"));
        var parent = Node.Create("world");
        parent.LocalPosition = new(100, 0);
        var copy = template.Copy(parent).Get<TestChest>()!;
        Assert.Empty(content.Errors);
        Assert.True(copy.Running);
        // The template holds behaviours but does not run them; a copy placed in the world does.
        Assert.False(template.Get<TestChest>()!.Running);
        Assert.Equal((12, new Vector2(1, 2), 3), (copy.Size, copy.Offset, copy.Lock!.Strength));
        // Links inside the template must lead to the copy's own parts and not back into the
        // template.
        Assert.Same(copy, copy.Twin);
        Assert.Same(copy.Node.Find("lid/handle"), copy.Lid);
        // Positions add up through the parents: 100 + 0 + 5 across and 0 + 20 + 0 up.
        Assert.Equal(new Vector2(105, 20), copy.Lid!.Position);
        // Nine waits keep the routine unfinished while the node is copied.
        copy.Opening = copy.StartRoutine(Enumerable.Repeat(Wait.NextFrame, 9).GetEnumerator());
        Assert.Null(copy.Node.Copy().Get<TestChest>()!.Opening);
        var open = copy.Node.Copy().Get<TestChest>()!;
        open.Lock = null;
        Assert.Null(open.Node.Copy().Get<TestChest>()!.Lock);
        // The list must have been copied too: "gold" goes into one copy, and the template still
        // holds "iron" alone.
        copy.Lock.Keys.Add("gold");
        Assert.Single(template.Get<TestChest>()!.Lock!.Keys);
    }

    [Fact]
    public void A_scene_uses_templates_and_changes_them()
    {
        content.Write("templates/chest.yaml", "behaviours: { TestChest: { Size: 12 } }\nchildren: { lid: { position: [0, 20] } }");
        // The children are written as a list because two of them share the name "left", which a
        // map would refuse as a double key.
        content.Write("scenes/yard.yaml", """
            world:
              scale: 96
              children:
                - left: { use: chest, position: [1, 0] }
                - left: { use: chest, position: [2, 0], behaviours: { TestChest: { Size: 20 } }, children: { lid: { position: [0, 30] } } }
            """);
        var load = Scenes.Load("yard");
        // Loading moves on with the frames, and even a step of zero seconds counts as one.
        FrameLoop.Step(0);
        Assert.True(load.Done);
        Assert.Empty(content.Errors);
        var chests = Scenes.FindAll<TestChest>();
        Assert.Equal([12, 20], chests.Select(c => c.Size));
        // The parent's scale applies to the position: 2 * 96 = 192.
        Assert.Equal(new Vector2(192, 0), chests[1].Node.Position);
        // The scene's "lid" changes the lid that came with the template instead of adding a second
        // one.
        Assert.Equal(1, chests[1].Node.ChildCount);
    }

    [Fact]
    public void A_big_scene_comes_in_portions_while_the_old_one_runs_on()
    {
        content.Write("scenes/old.yaml", "host: {}");
        // Each Lid points to the mirrored thing, so thing0 needs the lid of thing2999, which
        // stands last in the file. Such links can be settled only once the later nodes exist.
        content.Write("scenes/big.yaml", "world:\n  children:\n" + string.Concat(Enumerable.Range(0, 3000).Select(i =>
            $"    thing{i}: {{ position: [{i}, 0], behaviours: {{ TestChest: {{ Lid: world/thing{2999 - i}/lid }} }}, children: {{ lid: {{}} }} }}\n")));
        Scenes.Load("old");
        FrameLoop.Step(0);
        var load = Scenes.Load("big");
        var seen = new List<float>();
        // A tiny allowance for each frame forces the load to spread over several. It is static, so
        // the finally block has to lift it again for the tests that follow.
        Scenes.LoadingTime = 0.002;
        try
        {
            // The bound on the count ends the loop even if the load never finishes.
            for (; !load.Done && seen.Count < 10_000; Thread.Sleep(1))
            {
                Assert.NotNull(Scenes.FindNode("host"));
                FrameLoop.Step(0);
                seen.Add(load.Progress);
            }
        }
        finally { Scenes.LoadingTime = double.PositiveInfinity; }
        Assert.Empty(content.Errors);
        Assert.Null(Scenes.FindNode("host"));
        // Progress never falls, and the next check wants a value well between the ends, which a
        // load done in one go would not give.
        Assert.Equal(seen.Order(), seen);
        Assert.Contains(seen, p => p is > 0.1f and < 0.9f);
        var things = load.Scene!.RootNodes[0].Children;
        Assert.Equal(Enumerable.Range(0, 3000).Select(i => $"thing{i}"), things.Select(t => t.Name));
        Assert.Same(things[2999].Find("lid"), things[0].Get<TestChest>()!.Lid);
    }

    [Fact]
    public void Mistakes_name_their_place_and_cost_only_themselves()
    {
        content.Write("templates/bad.yaml", """
            behaviours:
              TestChest:
                Size: many
                Colour: red
                Lid: nowhere
                Lock: { Strength: 7 }
              Ghost: {}
            """);
        // Three fields and one behaviour are wrong, and each costs one error. The Lock beside them
        // is still read, so its strength is 7.
        var chest = Resources.Load<TestChest>("bad")!;
        Assert.Equal(7, chest.Lock!.Strength);
        Assert.Equal(4, content.Errors.Count);
        Assert.Contains(content.Errors, e => e.Contains("bad.yaml:3:") && e.Contains("\"many\" is no Int32"));
        Assert.Contains(content.Errors, e => e.Contains("bad.yaml:4:") && e.Contains("no field \"Colour\""));
        Assert.Contains(content.Errors, e => e.Contains("bad.yaml:7:") && e.Contains("Ghost"));
        Assert.Contains(content.Errors, e => e.Contains("bad.yaml:5:") && e.Contains("nowhere"));
        Assert.Null(Resources.Load("missing"));
    }

    [Theory]
    [InlineData("behaviours: { TestChest: { Size: 1 }\ntag: chest\n", "2: a bracket is not closed")]
    [InlineData("tag: chest\n[behaviours]: 3", "2: a name belongs before the colon")]
    [InlineData("tag: chest\ntag: box", "2: ")]
    public void A_broken_file_is_reported_with_the_line(string text, string expected)
    {
        content.Write("templates/broken.yaml", text);
        Resources.Load("broken");
        // Single also demands that one mistake does not bring further errors after it.
        Assert.Contains("broken.yaml:" + expected, Assert.Single(content.Errors));
    }

    [Fact]
    public void Templates_may_name_each_other_but_not_consist_of_themselves()
    {
        content.Write("templates/shut.yaml", "behaviours: { TestChest: { Size: 1, Twin: open } }");
        content.Write("templates/open.yaml", "behaviours: { TestChest: { Size: 2, Twin: shut } }");
        var shut = Resources.Load<TestChest>("shut")!;
        // Loading "shut" needs "open", which needs "shut" again. The circle closes because the
        // second request gets the very object that is still being filled.
        Assert.Same(shut, shut.Twin!.Twin);
        Assert.Empty(content.Errors);
        content.Write("templates/snake.yaml", "children: { tail: { use: snake } }");
        Resources.Forget();
        // A template that contains itself could never be finished. The load reports that and still
        // returns a node.
        Assert.NotNull(Resources.Load("snake"));
        Assert.Contains(content.Errors, e => e.Contains("snake.yaml: is needed to make itself"));
    }

    [Fact]
    public void What_a_template_has_twice_is_changed_one_by_one()
    {
        content.Write("templates/pair.yaml", "behaviours: [{ TestChest: { Size: 1 } }, { TestChest: { Size: 2 } }]");
        content.Write("templates/three.yaml", "use: pair\nbehaviours: [{ TestChest: { Size: 5 } }, TestChest, { TestChest: { Size: 7 } }]");
        // Entries are matched by their place in the list: the first changes 1 to 5, the bare name
        // leaves the 2 alone, and the third has no partner and is added.
        Assert.Equal([5, 2, 7], Resources.Load<Node>("three")!.GetAllBelow<TestChest>().Select(c => c.Size));
    }

    [Fact]
    public void A_missing_sprite_is_reported_once_and_leaves_a_mark()
    {
        content.Write("templates/odd.yaml", "behaviours: { SpriteView: { sprite: nowhere, layer: cellar, order: 3 } }");
        var view = Resources.Load<SpriteView>("odd")!;
        // The wrong sprite and the wrong layer leave the other fields alone, so the order of 3
        // still arrives.
        Assert.Equal((Sprite.Missing, 3), (view.Sprite, view.Order));
        Assert.Equal(2, content.Errors.Count);
        Assert.Contains(content.Errors, e => e.Contains("odd.yaml:1:") && e.Contains("\"nowhere\""));
        Assert.Contains(content.Errors, e => e.Contains("odd.yaml:1:") && e.Contains("\"cellar\""));
    }

    /// <summary>
    /// Where a Step is expected, a plain word names one from the owner's Steps, and a map in braces
    /// makes a new one on the spot.
    /// </summary>
    public class Step { public string Says = ""; public Step? Next; public List<Step> Answers = []; public Dictionary<string, Step> Ways = []; }

    /// <summary>
    /// Last is filled from the start, so that an empty entry in the file can be seen to leave it as
    /// it was.
    /// </summary>
    public class TestTalk : Behaviour { public Step? Start; public Dictionary<string, Step> Steps = []; public Step? Last = new(); public Step?[] Heard = []; }

    [Fact]
    public void Records_lead_to_each_other_by_name_in_circles_and_stay_so_in_copies()
    {
        // Start and Heard name steps that are listed further down, so names must be looked up
        // after the whole table is known.
        content.Write("templates/talk.yaml", """
            behaviours:
              TestTalk:
                Start: hello
                Last:
                Heard: [bye, { Says: Hm, Next: hello }]
                Steps:
                  hello: { Says: Good day, Answers: [bye, again, { Says: So?, Next: hello }], Ways: { out: bye } }
                  again: { Next: hello, Answers: [nobody] }
                  bye: { Says: Farewell }
            """);
        var template = Resources.Load<TestTalk>("talk")!;
        Assert.Equal(2, content.Errors.Count);
        Assert.Contains(content.Errors, e => e.Contains("talk.yaml:8:") && e.Contains("no Step is called \"nobody\""));
        Assert.Contains(content.Errors, e => e.Contains("talk.yaml:4:") && e.Contains("\"Last\" is empty"));
        Check(template);
        var copy = template.Node.Copy().Get<TestTalk>()!;
        Check(copy);
        // Check proves that the links agree within one talk; this proves that the copy's steps are
        // not the template's.
        Assert.NotSame(template.Start, copy.Start);

        static void Check(TestTalk talk)
        {
            var (hello, bye) = (talk.Steps["hello"], talk.Steps["bye"]);
            Assert.Same(hello, talk.Start);
            // The third answer was written in place and has no name to fetch it by, so it stands
            // for itself here.
            Assert.Equal([bye, talk.Steps["again"], hello.Answers[2]], hello.Answers);
            Assert.Same(bye, hello.Ways["out"]);
            Assert.Same(hello, talk.Steps["again"].Next);
            Assert.Same(hello, hello.Answers[2].Next);
            Assert.Same(bye, talk.Heard[0]);
            Assert.Same(hello, talk.Heard[1]!.Next);
            Assert.NotNull(talk.Last);
        }
    }
}
