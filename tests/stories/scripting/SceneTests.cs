/*
 * Plays stories from YAML files against a player, a person called hob and sometimes a bench, and
 * checks that control, places and camera are given back. Write puts a story into the graphs
 * folder, then GS.RunFlowScript starts it on its own or AttachFlowScript starts it as a talk with
 * the player. Headless moves the game time on, so the waits in the stories and the seconds in the
 * tests have to fit together. Came.By keeps the order in which things happened.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Scenes take the player's hands off the game. However they end, he gets it back.</summary>
public sealed class SceneTests : WorldFixture
{
    private readonly WorldGameObject hob;

    public SceneTests() : base("objs_data: { player: {}, hob: { type: NPC }, bench: {} }")
    {
        ContentTypes.Include(typeof(Came).Assembly);
        GraphOwner.AllRun = true;
        Came.By.Clear();
        hob = Make("hob", 3, 3);
        // Control has to be on beforehand, as the tests ask whether it is on again at the end.
        MainGame.me.player!.components.character.control_enabled = true;
        // These names can be used by every story here without defining them, which is why the
        // graphs below say hob and player just so.
        Write("graphs/cast.yaml", "player: !Flow_GetPlayer {}\nhob: !Flow_FindWGO { obj_id: hob, ignore_error: true }");
    }

    /// <summary>
    /// The ways out of a scene are its normal end, an end inside it, a node that throws, people who
    /// don't exist, and a called story with a scene of its own. In the last row an attached talk
    /// wants a scene while the outer one runs, and its word must not come.
    /// </summary>
    [Theory]
    [InlineData("start: [scene: [Came: a], Came: b, end]", "a b")]
    [InlineData("start: [scene: [Came: a, end]]", "a")]
    [InlineData("start: [scene: [Came: a, Breaks, Came: never], end]", "a")]
    [InlineData("start: [scene: [walk: { nobody: gone }, look: { hob: player }, Came: on], end]\nnobody: !Flow_FindWGO { obj_id: ghost, ignore_error: true }", "on")]
    [InlineData("start: [scene: [call: { script: inner, where: there }, Came: b], end]", "in_there b")]
    [InlineData("start: [scene: [!Flow_AddScriptToWGO { WGO: =hob, Script: talk_waits }, wait: 0.3, call: { script: inner, where: there }], end]", "in_there")]
    public void The_player_is_free_again(string graph, string ways)
    {
        // The text isn't interpolated, so {where} reaches the file with its braces and is filled
        // in by the call: where: there becomes in_there.
        Write("graphs/Flowloom/inner.yaml", "start: [scene: ['Came': '{where}'], end]".Replace("'{where}'", "'in_{where}'"));
        Write("graphs/Flowloom/talk_waits.yaml", "start: [scene: [Came: never], end]");
        Write("graphs/Flowloom/story.yaml", graph);
        var over = false;
        GS.RunFlowScript("story", _ => over = true);
        Headless.Seconds(1);
        Assert.Equal(ways, string.Join(' ', Came.By));
        // The callback must come even after the node that throws, or whoever waits for the story
        // would wait forever.
        Assert.True(over);
        Assert.False(Borrowed.is_control_taken);
        Assert.True(Player.components.character.control_enabled);
    }

    [Fact]
    public void A_talk_ends_when_the_player_walks_away_and_can_begin_again()
    {
        Write("graphs/Flowloom/talk.yaml", "start: [Came: hello, wait: 100, end]");
        Write("graphs/Flowloom/silent.yaml", "start: [Came: hm, stop]");
        hob.AttachFlowScript("talk", Player);
        Headless.Seconds(0.5f);
        // The player still stands beside hob at this first check. Only after he is moved 2000
        // units away must the second one end the talk, long before its wait of 100 is over.
        Conversation.EndIfLeft();
        Player.Node.Position += new System.Numerics.Vector2(2000, 0);
        Conversation.EndIfLeft();
        Headless.Frames(3);
        Assert.Empty(Scenes.FindAll<CustomFlowScript>(true));
        for (var i = 0; i < 2; i++)
        {
            // This talk stops without an end and is still expected to make room for the next,
            // hence two times hm.
            hob.AttachFlowScript("silent", Player);
            Headless.Frames(3);
        }
        Assert.Equal("hello hm hm", string.Join(' ', Came.By));
    }

    [Fact]
    public void A_press_in_a_pause_begins_no_talk_anew_also_when_a_called_story_pauses()
    {
        Write("graphs/Flowloom/pause.yaml", "start: [wait: 1, Came: after_the_pause, end]");
        Write("graphs/Flowloom/talk.yaml", "start: [Came: hello, call: pause, end]");
        // The presses come at 0, 0.3 and 0.6 seconds, all before the called story's pause of one
        // second is over. A talk begun anew would add a second hello.
        for (var press = 0; press < 3; press++)
        {
            hob.AttachFlowScript("talk", Player);
            Headless.Seconds(0.3f);
        }
        Headless.Seconds(1);
        Assert.Equal("hello after_the_pause", string.Join(' ', Came.By));
    }

    [Fact]
    public void Who_talks_with_the_player_says_afterwards_what_another_story_wants()
    {
        Write("graphs/Flowloom/talk.yaml", "start: [wait: 1, Came: last_word, stop]");
        Write("graphs/Flowloom/advice.yaml", "start: [hob: advice, end]");
        // The line races against a wait of 0.3 seconds. Hob is busy until his talk ends after one
        // second, so the wait wins and the line must be dropped, not kept for later. The wait of 9
        // keeps the story itself alive until after the check.
        Write("graphs/Flowloom/late.yaml", "start: [first: [[hob: advice_too_late], [wait: 0.3]], wait: 9, end]");
        Log.Written += Listen;
        hob.AttachFlowScript("talk", Player);
        Headless.Seconds(0.2f);
        GS.RunFlowScript("late");
        GS.RunFlowScript("advice");
        Headless.Seconds(2);
        // The event is static and would go on filling the list in later tests.
        Log.Written -= Listen;
        Assert.Equal("last_word advice", string.Join(' ', Came.By));

        // The prefix also fits advice_too_late, so that line would show up as a second advice and
        // fail the test.
        static void Listen(string text, LogLevel level, string? stack) { if (text.StartsWith("Say \"advice", StringComparison.Ordinal)) Came.By.Add("advice"); }
    }

    [Fact]
    public void Who_is_gone_before_the_player_lets_him_speak_holds_no_story_up()
    {
        Write("graphs/Flowloom/talk.yaml", "start: [wait: 1, stop]");
        Write("graphs/Flowloom/advice.yaml", "start: [hob: advice, Came: on, end]");
        hob.AttachFlowScript("talk", Player);
        Headless.Seconds(0.2f);
        GS.RunFlowScript("advice");
        Headless.Seconds(0.2f);
        // At 0.4 seconds the talk still runs and the advice still waits for its speaker. His
        // removal has to release the waiting story, which then reaches Came: on.
        hob.DestroyMe();
        Headless.Seconds(2);
        Assert.Equal("on", string.Join(' ', Came.By));
    }

    [Fact]
    public void A_scene_waits_until_the_player_has_ended_his_talk()
    {
        Write("graphs/Flowloom/talk.yaml", "start: [wait: 1, Came: last_word, stop]");
        Write("graphs/Flowloom/scene.yaml", "start: [scene: [Came: scene], end]");
        hob.AttachFlowScript("talk", Player);
        Headless.Seconds(0.2f);
        // The scene is asked for 0.2 seconds into a talk of one second. It may begin only after
        // last_word, though the talk finishes with stop and not with end.
        GS.RunFlowScript("scene");
        Headless.Seconds(2);
        Assert.Equal("last_word scene", string.Join(' ', Came.By));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_player_steps_back_from_a_face_but_not_from_his_work(bool is_person)
    {
        Write("graphs/Flowloom/talk.yaml", "start: [wait: 100, end]");
        var before = is_person ? hob : Make("bench", 6, 6);
        AStarTools.Rescan();
        before.Node.Position = new(700, 650);
        // The player starts 40 units below the other one. After 60 frames the gap must have grown
        // beyond 70 for a person, but not for a bench.
        Player.Node.Position = before.pos - new System.Numerics.Vector2(0, 40);
        before.AttachFlowScript("talk", Player);
        for (var i = 0; i < 60; i++)
        {
            Headless.Frames(1);
            Conversation.EndIfLeft();
        }
        Assert.Equal(is_person, before.pos.Y - Player.pos.Y > 70);
    }

    [Fact]
    public void Whoever_is_needed_far_away_comes_out_of_the_nearest_door()
    {
        Write("graphs/Flowloom/story.yaml", "start: [scene: [follow: { hob: player }, Came: here], end]");
        var door = Node.Create("door", World);
        door.Add<Doorway>();
        door.Position = Player.pos + new System.Numerics.Vector2(300, 0);
        // Hob is much too far away to walk here in 0.2 seconds, so he can only be near if he came
        // through the door. The limit of 600 leaves room for the door's own distance of 300.
        hob.Node.Position = new(-9000, -9000);
        GS.RunFlowScript("story");
        Headless.Seconds(0.2f);
        Assert.True(System.Numerics.Vector2.Distance(hob.pos, Player.pos) < 600);
    }

    [Fact]
    public void Whoever_is_placed_for_a_scene_is_taken_back()
    {
        Make("bench", 9, 9);
        Write("graphs/Flowloom/story.yaml", "there: !Flow_FindWGO { obj_id: bench }\nstart: [scene: [place: { hob: =there }, wait: 0.2], end]");
        var home = hob.pos;
        GS.RunFlowScript("story");
        // The scene lasts 0.2 seconds: at 0.1 hob must be away from home, and at 0.6 back on
        // exactly the same spot.
        Headless.Seconds(0.1f);
        Assert.NotEqual(home, hob.pos);
        Headless.Seconds(0.5f);
        Assert.Equal(home, hob.pos);
    }

    [Fact]
    public void Whoever_is_away_is_not_placed_and_nobody_goes_for_him()
    {
        Make("bench", 9, 9);
        Write("graphs/Flowloom/story.yaml", "there: !Flow_FindWGO { obj_id: bench }\nghost: !Flow_FindWGO { obj_id: ghost, ignore_error: true }\nstart: [scene: [place: { ghost: =there }, Came: on, wait: 1], end]");
        var home = hob.pos;
        // Hob owns the story, so he is the one who could be moved by mistake in place of the
        // missing ghost. The scene's wait of one second keeps it open during the check; otherwise
        // he might have been moved and already taken back.
        hob.AttachFlowScript("story", Player);
        Headless.Seconds(0.5f);
        Assert.Equal("on", string.Join(' ', Came.By));
        Assert.Equal(home, hob.pos);
    }

    [Fact]
    public void The_camera_comes_close_and_goes_back_however_the_scene_ends()
    {
        var camera = MainGame.me.world_cam = Node.Create("camera").Add<Camera>();
        camera.ArtPixel = 2;
        // Read after ArtPixel is set, so that it is the height the camera has to return to.
        var usual = camera.HalfHeight;
        Write("graphs/Flowloom/story.yaml", "start: [scene: [close_up: [hob, player], wait: 2, Breaks], end]");
        GS.RunFlowScript("story");
        // The scene still runs at 1.8 seconds and breaks at 2. The further three seconds give the
        // camera time to go back, and it must end on the exact height.
        Headless.Seconds(1.8f);
        Assert.True(camera.HalfHeight < usual);
        Headless.Seconds(3);
        Assert.Equal(usual, camera.HalfHeight);
    }

    [Fact]
    public void A_scene_waits_for_the_one_before_and_keeps_its_people()
    {
        var stage = Make("bench", 9, 9);
        Write("graphs/Flowloom/first.yaml", "there: !Flow_FindWGO { obj_id: bench }\nstart: [scene: [place: { hob: =there }, Came: first, wait: 1, Came: end_of_first], end]");
        Write("graphs/Flowloom/second.yaml", "start: [scene: [Came: second], end]");
        Write("graphs/Flowloom/day.yaml", "start: [!Flow_GoTo { WGO: =hob, target: !Flow_GetPlayer {} }, end]");
        GS.RunFlowScript("first");
        GS.RunFlowScript("second");
        // This story has no scene and sends hob to the player while the first scene holds him. At
        // 0.7 seconds he must still stand at the bench.
        GS.RunFlowScript("day");
        Headless.Seconds(0.7f);
        Assert.Equal(stage.pos, hob.pos);
        Headless.Seconds(1);
        // Both scenes were started together, so second at the end of the list proves that it
        // waited for the whole first one.
        Assert.Equal("first end_of_first second", string.Join(' ', Came.By));
    }
}

/// <summary>
/// Throws when the flow reaches it and not while the ports are set up, so the graph loads and its
/// scene is already running when it fails.
/// </summary>
public sealed class Breaks : FlowNode
{
    protected override void RegisterPorts() => Do(static () => throw new InvalidOperationException("on purpose"));
}
