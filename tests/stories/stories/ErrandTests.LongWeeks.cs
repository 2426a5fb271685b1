/*
 * Plays errands through from a prepared state to their end, and checks beside them how a running
 * errand picks its next step, its goal and its place in the list. Begin and Set write the
 * parameters and the day that the quest data is judged by, and the tests then read the outcome
 * back from Quests and QuestGoals. Where talk is needed, the test switches FlowScriptEngine on
 * after its set-up and steps the game through Headless. The last two tests need no errand: they
 * look at what the keeper would interact with and at what a reply's price is measured against.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

// What the village thinks of between two households.
public sealed partial class ErrandTests
{
    /// <summary>Each errand, what happened before, what he has with him, and to whom he goes, day after day, with which replies.</summary>
    [Theory]
    [InlineData("q_button", "met_smith 1, hinge_asked 1, met_innkeeper 1, barrels_asked 1, met_widow 1, cow_asked 1, met_chapman 1, left_boot 1", "", "npc_tib: button_take, npc_smith: button_swap talk_smith_bye, npc_innkeeper: button_swap talk_innkeeper_bye, npc_widow: button_swap talk_widow_bye, npc_chapman: button_swap talk_chapman_bye, npc_tib: button_bigger")]
    [InlineData("q_questions", "button_round 1", "", "npc_tib: questions_come, npc_tib: questions_come, npc_tib: questions_come questions_find")]
    [InlineData("q_left_boot", "met_chapman 1", "boot_of_tobit 1", "npc_chapman: left_boot_give left_boot_wear")]
    [InlineData("q_saltby", "met_chapman 1", "paper 1", "npc_chapman: saltby_give saltby_half")]
    [InlineData("q_blue_cloth", "met_smith 1, hinge_asked 1, met_chapman 1", "", "npc_chapman: blue_cloth_ask talk_chapman_bye, npc_smith: blue_cloth_suits talk_smith_bye, npc_chapman: blue_cloth_her talk_chapman_bye, npc_smith: blue_cloth_mistake talk_smith_bye")]
    [InlineData("q_recipe", "met_innkeeper 1, barrels_asked 1, met_widow 1, cow_asked 1", "eel 1", "npc_innkeeper: talk_innkeeper_bye, npc_widow: recipe_take talk_widow_bye, npc_innkeeper: recipe_give")]
    [InlineData("q_clapper", "met_smith 1, hinge_asked 1, ferry_bell 1", "ingot_metal 1", "npc_smith: clapper_give")]
    [InlineData("q_ell", "met_reeve 1", "wooden_plank 1", "npc_reeve: ell_give ell_where")]
    [InlineData("q_doorstep", "met_widow 1, cow_asked 1", "gravestone_stone 1", "npc_widow: doorstep_give doorstep_hob")]
    [InlineData("q_willow_bark", "met_herbwife 1, wig_asked 1, heard_of_gran 1", "blood:blood 1", "npc_herbwife: willow_bark_give willow_bark_beer")]
    [InlineData("q_seat", "met_hermit 1", "wooden_plank 2", "npc_hermit: seat_give seat_move")]
    [InlineData("q_plain_water", "met_herbwife 1, wig_asked 1, heard_of_gran 1", "water 1", "npc_herbwife: plain_water_give plain_water_kettle talk_herbwife_bye")]
    [InlineData("q_small_shoe", "met_smith 1, hinge_asked 1", "", "npc_smith: talk_smith_bye, npc_tib: small_shoe_two, npc_smith: small_shoe_fits talk_smith_bye")]
    public void An_errand_of_the_long_weeks_comes_to_its_end(string errand, string before, string goods, string visits) =>
        Accomplish(errand, before + (before == "" ? "" : ", ") + "met_tib 1, beetle_buried 1, small_cross 1, day 13", goods, visits);

    /// <summary>
    /// One errand runs through three texts: qt_q_mill at first, qt_q_mill_1 once mill is 1, and
    /// qt_q_mill_2 once it is 2. The text has to follow the parameter without the errand being
    /// started anew.
    /// </summary>
    [Fact]
    public void An_errand_that_goes_on_tells_the_next_step_and_stands_last()
    {
        Begin("day 13, rockfall_cleared 1");
        // q_mill is started before q_ell on purpose. If the list kept plain starting order q_ell
        // would be last, so finding q_mill at the end shows that its new step moved it there.
        foreach (var id in (string[])["q_mill", "q_ell"]) Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>(id)!);
        var mill = Quests.GetCurrentQuests().Find(static quest => quest.definition.id == "q_mill")!;
        Assert.Equal(NQL.L("qt_q_mill"), mill.GetTask());
        Set("mill 1");
        Assert.Equal(NQL.L("qt_q_mill_1"), mill.GetTask());
        Assert.Same(mill, Quests.GetCurrentQuests()[^1]);
        Set("mill 2");
        // The last step is set before saving, so the step has to be found again from what was
        // saved. The errand is fetched from Quests afterwards, because mill was taken before the
        // reload.
        SaveLeaveAndReturn();
        Assert.Equal(NQL.L("qt_q_mill_2"), Quests.GetCurrentQuests()[^1].GetTask());
    }

    /// <summary>A week later the same one has the watch.</summary>
    [Fact]
    public void Tib_is_left_alone_on_days_whose_watch_she_has_asked()
    {
        Begin("met_tib 1, beetle_buried 1, small_cross 1, button_round 1, day 13");
        FlowScriptEngine.SetEnabled(true);
        Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_questions")!);
        Assert.Equal("npc_tib", Goal());
        Headless.Seconds(2);
        TimeOfDay.SetTimeK(NOON);
        Headless.Frames(2);
        Meet("npc_tib");
        var left = new Queue<string>(["questions_come"]);
        // Three things must hold before the days are changed: the one reply has been used up, the
        // conversation is over and control is back with the keeper. Otherwise the goals below
        // would be read in the middle of a talk.
        Assert.True(Headless.Until(Talk(left, () => left.Count == 0 && !Conversation.is_going_on && !Borrowed.is_control_taken), 120));
        // Having been asked on day 13, she is no goal that day, but is on day 14. Six days on the
        // pattern repeats: 13 + 6 = 19 gives no goal and 14 + 6 = 20 gives npc_tib.
        foreach (var (day, goal) in (ReadOnlySpan<(int, string)>)[(13, ""), (14, "npc_tib"), (19, ""), (20, "npc_tib")])
        {
            MainGame.me.save.day = day;
            // The day stands on both sides so that a failure names the day it happened on.
            Assert.Equal((day, goal), (day, Goal()));
        }

        static string Goal()
        {
            // The day has just been changed from outside, so the quests are brought up to date
            // before the goal is asked for. An empty string stands for a day without a goal.
            Quests.CheckQuestsState();
            return QuestGoals.KindOf(QuestGoals.Find(Quests.GetCurrentQuests().Find(static quest => quest.definition.id == "q_questions")!));
        }
    }

    /// <summary>
    /// Two things could be reached here. Measured from the keeper, the grave is 1.1 tiles up and
    /// the ghost 1.1 - 0.12 = 0.98, almost on the same spot, and the ghost has to win.
    /// </summary>
    [Fact]
    public void Whoever_stands_on_his_grave_is_spoken_to_and_not_dug_up()
    {
        Begin("day 13");
        var grave = WorldMap.GetWorldGameObjectByCustomTag("crumb_mabel")!;
        var mabel = WorldMap.SpawnWGO(MainGame.me.world_root, "ghost_mabel", new System.Numerics.Vector3(grave.pos - new System.Numerics.Vector2(0, 0.12f * SnorvConsts.GRID_SIZE), 0));
        Keeper.Node.Position = grave.pos - new System.Numerics.Vector2(0, 1.1f * SnorvConsts.GRID_SIZE);
        CameraTools.MoveToPos(Keeper.Node.Position);
        Headless.Seconds(0.5f);
        Hold(Key.W, 0.2f);
        Headless.Seconds(0.3f);
        Assert.Same(mabel, Keeper.components.interaction.nearest);
    }

    [Fact]
    public void A_reply_says_that_the_thing_lies_in_a_chest()
    {
        // The price is met in two ways that differ: IsMetWithChests turns true as soon as the boot
        // lies in the box, while IsMet stays false because the keeper carries none himself.
        var left_boot = new AnswerData { d_price = SmartRes.Parse("boot_of_tobit") };
        Assert.False(left_boot.IsMetWithChests());
        WorldMap.GetWorldGameObjectsByObjId("mf_box_stuff")[0].AddToInventory("boot_of_tobit", 1);
        Assert.True(left_boot.IsMetWithChests());
        Assert.False(left_boot.IsMet());
    }
}
