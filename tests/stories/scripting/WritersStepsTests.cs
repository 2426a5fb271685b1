/*
 * Plays tiny story graphs, written as text inside each test, and checks what they leave behind in
 * the running game. Run turns the text into a started script and lets five frames pass; whatever
 * takes longer is waited for by the test itself. Came.By and Thrown.Times are static and outlive a
 * test, so the constructor, which xUnit calls anew for each test, empties them first.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Steps that the parish's own stories seldom use do what a new story would expect of them.</summary>
public sealed class WritersStepsTests : KeeperFixture
{
    private const string HIM = "WGO: !Flow_FindWGO { custom_tag: him }";

    private readonly WorldGameObject him;

    public WritersStepsTests()
    {
        // Graphs can name the step classes of the tests only when their assembly is among the
        // content types, so this comes before any Run.
        ContentTypes.Include(typeof(Came).Assembly);
        Came.By.Clear();
        Thrown.Times = 0;
        FlowScriptEngine.SetEnabled(true);
        Keeper.SetParam("met_priest", 1);
        him = Place("npc_tavern_visitor_1", 2, 0);
        him.custom_tag = "him";
    }

    private Animator Figure => him.Node.GetBelow<Animator>()!;

    [Fact]
    public void A_step_throws_the_dice_once_each_time_that_it_is_entered()
    {
        Run("start: [each: !Flow_CustomForIterator { Loops: 3, Do: [!LooksTwice { number: !Thrown {} }, each.Iterate], Done: stop }]");
        // Thrown counts up whenever it is evaluated and LooksTwice reads its input twice, so equal
        // pairs mean one evaluation for each entry. Evaluating at each read would give 1 2, 3 4, 5
        // 6; keeping the first value for good would give 1 1 three times.
        Assert.Equal(["1 1", "2 2", "3 3"], Came.By);
    }

    [Fact]
    public void What_a_story_sets_off_with_its_last_step_still_happens()
    {
        Run($"start: [!Flow_FireEvent {{ {HIM}, event: ring, delay (s): 60 }}, end]");
        Run("start: [!Flow_SpawnNPC { Point: !Flow_FindGDPoint { GD tag: gd_cart }, Object id: npc_tavern_visitor_2, Custom tag: her, Direction Enum: Left }, end]");
        Run("start: [!Flow_ShowSubtitle { Subtitle text: names_you, autoclose: true }, end]");
        // Fifteen seconds are enough for the subtitle to close by itself but less than the delay
        // of 60, so the event must still be pending.
        Headless.Seconds(15);
        Assert.True(him.ContainsSerializedEvent("ring"));
        Assert.Equal(Direction.Left, WorldMap.GetWorldGameObjectByCustomTag("her")!.components.character.anim_direction);
        Assert.False(GUIElements.me.illustrations_gui.is_open);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_number_of_an_animation_stays_while_a_pose_ends_with_its_story()
    {
        Run($"start: [!Flow_SetAnimatorParam {{ {HIM}, Parameter name: holds, Param type: INT, Value: 2.9 }}, pose: {{ self: sit }}, end]", him);
        // 2.9 is cut to 2, not rounded to 3, and the pose is back at 0 because its story has
        // ended.
        Assert.Equal((2, 0), (Figure.GetInt("holds"), Figure.GetInt("pose")));
    }

    [Fact]
    public void A_reset_ends_the_gesture_that_he_makes_and_not_the_next()
    {
        Run($"start: [!Flow_ResetAnimator {{ {HIM} }}, end]");
        // Triggered after the reset's story is over: a reset that went on working would swallow
        // it.
        Figure.SetTrigger("look");
        Headless.Frames(5);
        Assert.Equal("look", Figure.State);
        Run($"start: [!Flow_ResetAnimator {{ {HIM} }}, end]");
        Assert.Equal("idle", Figure.State);
    }

    [Fact]
    public void The_marks_that_steps_ask_for_are_there()
    {
        Run($"start: [!Flow_GoTo {{ {HIM}, target: !Flow_GetGarryWashTalkPos {{}}, method: Direct }}, stop]");
        Assert.True(Headless.Until(() => him.IsInRange(Keeper, 1.2f), 5));
        him.TeleportToGDPoint("tavern_custom_variation_4");
        Run($"start: [!Flow_SetCustomVariation {{ {HIM}, Type: PlayersTavern }}, end]");
        Assert.Equal(8, him.variation);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_loaded_place_is_shown_until_it_is_taken_away()
    {
        var camera = MainGame.me.world_cam!;
        Run("start: [!Flow_LoadSubscene { Scene name: sealed_room, On loaded: stop, On unfaded: [Came: there, wait: 2, !Flow_UnloadLastSubscene { Camera to player: true }, end] }]");
        Assert.True(Headless.Until(static () => Came.By.Count > 0, 20));
        // One second falls inside the graph's wait of 2, so the camera is still at the loaded
        // place; the six after it reach well past the unloading.
        Headless.Seconds(1);
        Assert.True(camera.Sight.Contains(WorldMap.GetGDPointByGDTag("count_view")!.Node.Position));
        Headless.Seconds(6);
        Assert.True(camera.Sight.Contains(Keeper.pos));
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_intro_is_shown_once_and_leaves_no_darkness_behind()
    {
        Intro.need_show_first_intro = true;
        Run("start: [!Flow_ShowIntro { Out: stop, On finished: [Came: first, !Flow_ShowIntro { Out: stop, On finished: [Came: second, end] }] }]");
        Assert.True(Headless.Until(static () => Came.By.Count > 0, 120));
        // There is no second wait: the inner intro has to finish at once, because it isn't shown
        // again.
        Assert.Equal(["first", "second"], Came.By);
        Headless.Seconds(2);
        Assert.False(GUIElements.me.black_background!.Node.Active);
    }

    [Fact]
    public void The_old_tale_is_read_at_the_notches_and_can_be_left()
    {
        var tale = GUIElements.me.Find<PerspectiveTextGUI>()!;
        Place("notches_tobit", 0, -0.6f);
        Headless.Seconds(0.5f);
        foreach (var key in (Key[])[Key.E, Key.Return, Key.Return])
        {
            Tap(key);
            Headless.Seconds(1.5f);
        }
        Assert.Equal((true, tale.music_id), (tale.is_shown, Audio.Playlist("ovr_music").Current));
        Tap(Key.Escape);
        Assert.True(Headless.Until(static () => Senses.IsFree, 8));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Day_and_night_are_numbers()
    {
        TimeOfDay.SetTimeK(0.5f);
        Run("start: [do: \"$light = 5 * IsDay() + IsNight()\", end]");
        // 5 * 1 + 0 at midday; at night the same sum would be 1.
        Assert.Equal(5, Keeper.GetParam("light"));
    }

    private static void Run(string graph, WorldGameObject? owner = null)
    {
        // A graph is read from a file, so the text goes through a temporary one, which is deleted
        // once the graph has been read.
        var file = Path.GetTempFileName();
        File.WriteAllText(file, graph);
        CustomFlowScript.Create((owner ?? Keeper).Node, FlowGraph.Read(file), owner is null, null, "trial");
        File.Delete(file);
        Headless.Frames(5);
    }
}

/// <summary>Another number whenever it is asked.</summary>
public sealed class Thrown : FunctionNode<int>
{
    public static int Times { get; set; }

    protected override void RegisterPorts() => Give(static () => ++Times);
}

public sealed class LooksTwice : FlowNode
{
    protected override void RegisterPorts()
    {
        var number = In<int>("number");
        Do(() => Came.By.Add($"{number.Value} {number.Value}"));
    }
}
