/*
 * Runs stories written as YAML graphs and compares what they tell with what was expected. The
 * small nodes at the top are the vocabulary: Note adds to a static list, Question waits for an
 * answer from the test, and Failure and FailingWait throw. Run writes a graph, gives it to an
 * owner on a new node and lets two frames pass; tests then move time on, answer or stop the owner,
 * and read Note.Heard. Other tests only load or check a graph and look at the complaints.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Writes down what it is told.</summary>
public sealed class Note : FlowNode
{
    public static readonly List<string> Heard = [];

    protected override void RegisterPorts()
    {
        var text = In<string>("Text");
        Do(() => Heard.Add(text));
    }
}

/// <summary>Asks, and waits to be answered from outside.</summary>
public sealed class Question : FlowNode
{
    /// <summary>
    /// Static, as the node is made from the graph and the test has no other hold on it. It belongs
    /// to the question asked last and takes the index of a way.
    /// </summary>
    public static Action<int>? Answer;

    public List<string> Ways = [];

    protected override void RegisterPorts()
    {
        var now = Exit();
        // A way can be written in the graph under its own name or as way_0, way_1 and so on.
        var ways = Ways.Select((way, k) => Exit(way, $"way_{k}")).ToArray();
        // The answer is set before Out is fired, so that it is there for whatever runs next.
        Enter(() => { Answer = k => ways[k].Fire(); now.Fire(); });
    }
}

public sealed class Sum : FunctionNode<int>
{
    protected override void RegisterPorts()
    {
        var (a, b) = (In<int>("a"), In<int>("b"));
        // Added up when somebody asks for the value, which is why one Sum can feed another.
        Give(() => a + b);
    }
}

public sealed class Failure : FlowNode
{
    protected override void RegisterPorts() => Do(() => throw new InvalidOperationException("on purpose"));
}

/// <summary>Is hindered at first, and fails when it asks again.</summary>
public sealed class FailingWait : FlowNode
{
    protected override void RegisterPorts()
    {
        var (next, asked) = (Exit(), 0);
        // The first question says "hindered", which starts the wait; the second one throws in the
        // middle of it.
        Enter(() => Unless(() => asked++ == 0 ? true : throw new InvalidOperationException("on purpose"), 0, next.Fire));
    }
}

public sealed class GraphTests : IDisposable
{
    private readonly ContentFolder content = new();

    public GraphTests()
    {
        FrameLoop.Reset();
        // Lets the graphs name the nodes defined above.
        ContentTypes.Include(typeof(GraphTests).Assembly);
        Note.Heard.Clear();
    }

    public void Dispose() => content.Dispose();

    /// <summary>
    /// A bare name jumps to that step, "=" reads a value, and an exit that isn't mentioned leads to
    /// the next step. An unanswered way isn't told, and nothing is told after a failure.
    /// </summary>
    [Theory]
    [InlineData("start: [Note: a, Note: b]", "a b")]
    [InlineData("start: [Note: a, on]\non: [Note: b]", "a b")]
    [InlineData("three: !Sum { a: 1, b: 2 }\nstart: [Note: =three, Note: !Sum { a: =three, b: =three.Value }]", "3 6")]
    [InlineData("start:\n- if: { Condition: false, Yes: [Note: yes], No: [Note: no] }\n- Note: after", "no after")]
    [InlineData("start:\n- if: { Condition: true, Yes: next, No: [Note: no] }\n- Note: after", "after")]
    [InlineData("start:\n- !Question { Ways: [x], x: [Note: side] }\n- Note: main", "main")]
    [InlineData("start: [Note: a, Failure, Note: b]\non bell: [Note: bell]", "a")]
    public void Tells_the_story_as_written(string graph, string heard)
    {
        Run(graph);
        Assert.Equal(heard, string.Join(' ', Note.Heard));
    }

    /// <summary>
    /// "together" goes on when all its branches have ended, "first" with the first that ends,
    /// dropping the rest. In the fourth case "first" ends after 0.1 s and its wait of 5 s is given
    /// up, so c follows b at 0.2 s, well within the two seconds run.
    /// </summary>
    [Theory]
    [InlineData("start:\n- together: [[Note: a, wait: 0.3, Note: c], Note: b]\n- Note: d", "a b c d")]
    [InlineData("start:\n- first: [[Note: a, wait: 0.3, Note: late], [wait: 0.1, Note: b]]\n- Note: d\n- wait: 1\n- Note: e", "a b d e")]
    [InlineData("start:\n- first: [[Note: a], [Note: never]]\n- Note: d", "a d")]
    [InlineData("start:\n- together:\n  - first: [[wait: 0.1, Note: a], wait: 5]\n  - [wait: 0.2, Note: b]\n- Note: c", "a b c")]
    [InlineData("start:\n- !Question { Ways: [x], Out: stop, x: next, within: 0.2 }\n- Note: tired of waiting", "tired of waiting")]
    public void Several_things_happen_at_once(string graph, string heard)
    {
        Run(graph);
        Headless.Seconds(2);
        // Null if no question has been asked yet, as most of these stories have none.
        Question.Answer?.Invoke(0);                 // whoever comes too late finds that the story has gone on
        Assert.Equal(heard, string.Join(' ', Note.Heard));
    }

    [Fact]
    public void A_story_is_told_what_its_gaps_stand_for()
    {
        content.Write("graphs/story.yaml", "start: [Note: \"{house}_1\"]");
        var owner = Node.Create("story").Add<GraphOwner>();
        (owner.Graph, owner.Given) = (Resources.Load<FlowGraph>("story"), new() { ["house"] = "osier" });
        Headless.Frames(2);
        Assert.Equal("osier_1", Note.Heard.Single());
    }

    [Fact]
    public void All_stories_know_the_cast()
    {
        content.Write("graphs/cast.yaml", "three: !Sum { a: 1, b: 2 }");
        // The story itself doesn't define "three"; it comes from the cast file written before.
        Run("start: [Note: =three]");
        Assert.Equal("3", Note.Heard.Single());
    }

    [Fact]
    public void A_failing_step_is_named_and_its_owner_told()
    {
        content.Write("graphs/story.yaml", "start:\n- Note: a\n- Failure\n- Note: b");
        var owner = Node.Create("story").Add<GraphOwner>();
        var failed = false;
        (owner.Graph, owner.Failed) = (Resources.Load<FlowGraph>("story"), () => failed = true);
        Headless.Frames(2);
        Assert.True(failed);
        // The complaint gives the line in the file: "start:" is the first, so Failure stands in
        // the third.
        Assert.Contains(content.Errors, e => e.Contains("story:3, Failure"));
    }

    [Fact]
    public void A_wait_whose_question_fails_ends_its_way_and_its_owner_is_told()
    {
        content.Write("graphs/story.yaml", "start: [Note: a, FailingWait, Note: b]");
        var owner = Node.Create("story").Add<GraphOwner>();
        var failures = 0;
        (owner.Graph, owner.Failed) = (Resources.Load<FlowGraph>("story"), () => failures++);
        // More frames than the failure needs, so a wait that went on asking would be counted more
        // than once.
        Headless.Frames(5);
        Assert.Equal((1, false, "a"), (failures, owner.IsWaiting, Note.Heard.Single()));
    }

    [Theory]
    [InlineData("start: [Nite: a]", "unknown step \"Nite\"")]
    [InlineData("start: [!Note { Txt: a }]", "Note has no port \"Txt\"")]
    [InlineData("start: [gone]", "there is no step \"gone\"")]
    [InlineData("start: [Note: =gone]", "nothing is called \"gone\"")]
    [InlineData("start: [!Sum { a: many }]", "is no Int32")]
    [InlineData("start: [stop, Note: a]", "nobody comes here")]
    public void Tells_the_author_what_is_wrong(string graph, string complaint)
    {
        content.Write("graphs/story.yaml", graph);
        Resources.Load<FlowGraph>("story");
        Assert.Contains(content.Errors, e => e.Contains("story.yaml:") && e.Contains(complaint));
    }

    [Theory]
    [InlineData("start: [Note: a, stop]", "")]
    [InlineData("start: [Note: a]", "the story gets stuck behind this Note")]
    [InlineData("start: [Note: a, stop]\nlost: [Note: b, stop]", "nobody reaches this Note")]
    [InlineData("lost: [Note: b, stop]", "no \"start\"")]
    [InlineData("start:\n- !Question { Ways: [x], way_0: next }\n- Note: twice\n- stop", "write \"Out: stop\"")]
    public void Finds_lost_steps(string graph, string problem)
    {
        content.Write("graphs/story.yaml", graph);
        // With mustEnd, a story has to arrive at "stop"; running out of steps is a problem. In the
        // last case both Out and way_0 lead to the next step, which would be told twice.
        var problems = string.Join('\n', GraphCheck.Problems(Resources.Load<FlowGraph>("story")!, mustEnd: true));
        if (problem == "") Assert.Equal("", problems);
        else Assert.Contains(problem, problems);
    }

    [Fact]
    public void A_wait_belongs_to_its_run()
    {
        var owner = Run("start: [Note: a, wait: 0.5, Note: b]\non bell: [Note: bell]");
        owner.SendEvent("bell");
        owner.StopBehaviour();
        // The second run begins at the start again. The first run's wait must have gone with it,
        // or b would be heard twice.
        owner.StartBehaviour();
        Headless.Frames(60);
        owner.Node.Destroy();
        Headless.Frames(1);
        // Its node is destroyed, so this bell isn't heard.
        owner.SendEvent("bell");
        Assert.Equal("a bell a b", string.Join(' ', Note.Heard));
    }

    [Fact]
    public void Whatever_answers_an_ended_story_finds_nobody()
    {
        var owner = Run("start:\n- !Question { Ways: [x, y], Out: stop, x: [Note: x], y: [Note: y] }\n- Note: both");
        // The way y is told and then goes on to the next step, which gives "y both".
        Question.Answer!(1);
        owner.StopBehaviour();
        // The answer still belongs to the run that was stopped.
        Question.Answer(0);
        // Started while no story may run, the owner must not react to an answer either.
        GraphOwner.AllRun = false;
        owner.StartBehaviour();
        Question.Answer(0);
        GraphOwner.AllRun = true;
        Assert.Equal("y both", string.Join(' ', Note.Heard));
    }

    [Fact]
    public void Held_stories_go_on_in_the_order_in_which_they_came()
    {
        Run("start:\n- !Question { Ways: [a, b, c, d], Out: stop, a: [Note: a], b: [Note: b], c: [Note: c], d: [Note: d] }");
        GraphOwner.HoldWhile = static () => true;
        for (int way = 0; way < 4; way++) Question.Answer!(way);
        Headless.Frames(2);
        Assert.Empty(Note.Heard);
        // Turns true as soon as two are heard, so it must be asked before each held way and not
        // once a frame.
        GraphOwner.HoldWhile = static () => Note.Heard.Count == 2;
        Headless.Frames(2);
        Assert.Equal("a b", string.Join(' ', Note.Heard));
        GraphOwner.HoldWhile = null;
        Headless.Frames(2);
        Assert.Equal("a b c d", string.Join(' ', Note.Heard));
    }

    [Fact]
    public void Nobody_is_late_who_cannot_move()
    {
        Run("start:\n- !Question { Ways: [x], Out: stop, x: next, within: 1 }\n- Note: tired of waiting");
        // Time in which the player stands still doesn't count towards "within": after these 5 s
        // and another 0.5 s the limit of 1 s isn't reached, and one second later it is.
        GraphOwner.StandsWhile = static () => true;
        Headless.Seconds(5);
        GraphOwner.StandsWhile = null;
        Headless.Seconds(0.5f);
        Assert.Empty(Note.Heard);
        Headless.Seconds(1);
        Assert.Single(Note.Heard);
    }

    [Fact]
    public void A_story_that_never_waits_is_stopped()
    {
        // That this call returns at all is half of the test, as the story jumps back to its start
        // without a wait.
        Run("start: [Note: a, start]");
        Assert.Contains(content.Errors, e => e.Contains("goes in a circle"));
    }

    private GraphOwner Run(string graph)
    {
        content.Write("graphs/story.yaml", graph);
        var owner = Node.Create("story").Add<GraphOwner>();
        owner.Graph = Resources.Load<FlowGraph>("story");
        // Enough for a story to start and to get as far as its first wait or question.
        Headless.Frames(2);
        return owner;
    }
}
