/*
 * Plays talks through the real speech bubbles and answer list, with key presses as the only input.
 * Begin starts a story on the priest, Hurry brings his current line to its end, and Line reads the
 * one bubble that is shown. Several stories may run on the same speaker at once, and the tests
 * settle who waits, who is cut short and when the player has control again.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Talks in the real interface: somebody speaks, the player hurries, chooses, pays and is free again.</summary>
public sealed class TalkTests : InterfaceFixture
{
    /// <summary>
    /// With 5 money the candle can be paid and the pulpit can't. The choice bye has no steps of its
    /// own and goes straight on to the next line.
    /// </summary>
    private const string Talk = """
        oswin: !Flow_GetCurWGO {}
        start:
          - oswin: Good evening to you
          - ask:
              "@secret": [end]
              candle: { price: money 2, reward: _rel 3, then: [oswin: Burn it for somebody] }
              pulpit: { lock: money 50, then: [end] }
              bye: ~
          - oswin: Mind the step
          - end
        """;

    private readonly WorldGameObject player;
    private readonly WorldGameObject oswin;
    /// <summary>
    /// Set by the end of any story started through Begin, not by one in particular.
    /// </summary>
    private bool ended;

    public TalkTests()
    {
        (player, oswin) = (MakePerson("player"), MakePerson("npc_priest"));
        var stage = Node.Create("stage");
        stage.SetActive(false);
        MainGame.me = stage.Add<MainGame>();
        MainGame.me.player = player;
        MainGame.me.world_cam = Node.Create("camera").Add<Camera>();
        player.is_player = true;
        player.components.character.control_enabled = true;
        player.unique_id = 1;
        oswin.unique_id = 2;
        player.data.SetParam("money", 5);
        GameBalance.LoadGameBalance();
        Input.MovePointer(Vector2.One);                 // a pointer that rests on a reply would choose it
    }

    public override void Dispose()
    {
        // What follows is static and would otherwise reach into the next test.
        base.Dispose();
        MainGame.me = null!;
        GameBalance.Unload();
    }

    [Theory]
    [InlineData(2, "Burn it for somebody", 3)]
    [InlineData(0, "Mind the step", 5)]
    public void Keys_alone_lead_through_a_talk_and_buy_nothing_by_accident(int up, string answer, float money)
    {
        Begin();
        Assert.Equal("Good evening to you", Line);
        Hurry();
        Assert.False(player.components.character.control_enabled);
        for (var presses = 0; presses < 6; presses++)   // were meant for the line before
        {
            Tap(Key.E);
            Headless.Seconds(0.6f);
        }
        // With the 0.6 seconds after the last press this makes 1.1 seconds of rest, after which
        // the keys must choose again.
        Headless.Seconds(0.5f);
        // The choice starts at bye, the last one. Two steps up lead past the pulpit to the candle,
        // which takes the money from 5 to 3; no step leaves it at 5.
        for (var i = 0; i < up; i++) Tap(Key.UpArrow);
        Tap(Key.Return);
        Headless.Frames(20);
        Assert.Equal(answer, Line);
        Assert.Equal((money, true), (player.GetParam("money"), player.components.character.control_enabled));
        Hurry();
        // After the candle's line comes one more, while the way through bye is over after a single
        // one.
        if (!ended) Hurry();
        Assert.True(ended);
    }

    [Fact]
    public void What_the_player_lacks_cannot_be_chosen()
    {
        Begin();
        Hurry();
        // This press follows the line too closely and must not take bye. One step up is the
        // pulpit, which needs 50 money, so the choices have to stay open.
        Tap(Key.Return);
        Tap(Key.UpArrow);
        Tap(Key.Return);
        Headless.Frames(20);
        Assert.True(MultiAnswerGUI.HasVisibleChoices);
    }

    [Fact]
    public void Whoever_asks_last_is_answered_and_the_player_is_free_again()
    {
        Begin();
        Hurry();
        Begin();
        Headless.Seconds(4);                            // the second one has spoken, and asks in the first one's place
        Assert.True(MultiAnswerGUI.HasVisibleChoices);
        // The second talk replaces the first, so only one script may be left, and answering it
        // must be enough to free the player.
        Assert.Single(Scenes.FindAll<CustomFlowScript>(true));
        Headless.Seconds(1);
        Tap(Key.Return);
        Headless.Frames(20);
        Assert.True(player.components.character.control_enabled);
    }

    [Fact]
    public void What_others_want_to_hear_from_the_partner_comes_after_the_talk_one_by_one()
    {
        // Makes the first story the player's talk with this partner for one second. The other two
        // lines are asked for meanwhile and must not show yet.
        Conversation.Begin(Begin("start: [wait: 1, end]"), oswin);
        Begin("start: [self: The roof leaks, end]");
        Begin("start: [self: The bell is cracked, end]");
        Assert.Empty(SpeechBubbleGUI.all);
        Headless.Seconds(1.5f);
        var first = Line;
        Hurry();
        Headless.Seconds(0.5f);
        // Sorted, because either line may come first; what counts is that both come and neither
        // covers the other.
        Assert.Equal(["The bell is cracked", "The roof leaks"], new[] { first, Line }.Order());
    }

    [Fact]
    public void Nobody_is_cut_short_by_what_another_story_wants_to_hear_from_him()
    {
        Begin("start: [self: The roof leaks, end]");
        Begin("start: [self: The bell is cracked, end]");
        // Here no talk holds the lines back, so the first one shows at once and the second waits
        // until it is over.
        Assert.Equal("The roof leaks", Line);
        Hurry();
        Headless.Seconds(0.5f);
        Assert.Equal("The bell is cracked", Line);
    }

    [Fact]
    public void What_a_scene_says_is_heard_to_its_end_also_where_it_has_cut_another_line_short()
    {
        Begin("start: [self: The roof leaks, end]");
        // Marks the story as one that has taken control, as a scene does. After 0.2 seconds it may
        // cut the first line short, but the later story must not do the same to it.
        Begin("start: [wait: 0.2, self: The roof falls, end]").borrowed.RememberControl();
        Headless.Seconds(1);
        Begin("start: [self: The bell is cracked, end]");
        Assert.Equal("The roof falls", Line);
    }

    [Fact]
    public void A_stopped_game_leaves_no_story_behind()
    {
        Begin();
        Hurry();
        GUIElements.me.saves.StopPlayingGame();
        Headless.Frames(30);
        // The stories are broken off, not finished, so their callback must not be called.
        Assert.Equal((false, false), (ended, MultiAnswerGUI.HasVisibleChoices));
        Assert.Empty(Scenes.FindAll<CustomFlowScript>(true));
        Assert.Empty(SpeechBubbleGUI.all);
    }

    [Fact]
    public void Nobody_goes_on_with_his_line_in_the_next_game()
    {
        Begin();
        Assert.NotEmpty(SpeechBubbleGUI.all);
        FreshGame.Begin();
        Assert.Empty(SpeechBubbleGUI.all);
        // Two more frames have to pass without an error from what was cleared away.
        Headless.Frames(2);
    }

    /// <summary>
    /// Throws unless exactly one bubble is there, so each use also checks that nobody speaks at the
    /// same time.
    /// </summary>
    private static string Line => SpeechBubbleGUI.all.Values.Single().label.Text;

    private static WorldGameObject MakePerson(string id)
    {
        var made = Node.Create(id).Add<WorldGameObject>();
        made.obj_id = id;
        return made;
    }

    private CustomFlowScript Begin(string story = Talk)
    {
        FlowScriptEngine.SetEnabled(true);
        var file = Path.Combine(Directory.CreateTempSubdirectory().FullName, "talk.yaml");
        File.WriteAllText(file, story);
        var script = CustomFlowScript.Create(oswin.Node, FlowGraph.Read(file), false, _ => ended = true, "talk");
        // Five frames bring the first line or wait of the story under way before the test goes on.
        Headless.Frames(5);
        return script;
    }

    /// <summary>One press shows the whole line, the next one ends it.</summary>
    private static void Hurry()
    {
        Tap(Key.Return);
        Tap(Key.Return);
        Headless.Frames(20);
    }
}
