/*
 * Drives the quest system with five small quests instead of the game's own. CheckKeyQuests offers
 * a key and tells whether a quest began, and CheckQuestsState then ends the running ones whose
 * triggers hold. The triggers read parameters of the player, so a test sets those between the two
 * calls.
 */
namespace Hollowmere.Tests;

public sealed class QuestTests : WorldFixture
{
    /// <summary>
    /// The quest named stubborn has no start trigger, and the tests expect that its key alone
    /// doesn't begin it.
    /// </summary>
    private const string Quests = """
        quests_data:
          dig: { start_key: [morning], start_trigger: 1, success_trigger: "$dug > 0", one_time_quest: true, rew_on_success_params: { money: 2 }, success_expressions: ["$proud += 1"] }
          rest: { start_key: [quest_finished], start_trigger: "$dug > 0", success_trigger: "$slept > 0" }
          both: { start_key: [noon], start_trigger: 1, success_trigger: "$bell > 0", fail_trigger: "$bell > 0", rew_on_fail_params: { money: -1 } }
          again: { start_key: [noon], start_trigger: 1, success_trigger: "$bell > 0" }
          stubborn: { start_key: [noon] }
        """;

    private QuestSystem Quest => MainGame.me.save.quests;

    public QuestTests() : base(Quests) => Quest.InitQuestSystem();

    [Fact]
    public void A_quest_runs_from_its_key_to_its_reward_and_lets_the_next_one_begin()
    {
        Assert.True(Quest.CheckKeyQuests("morning"));
        Assert.False(Quest.CheckKeyQuests("morning"));
        Player.data.SetParam("dug", 1);
        Quest.CheckQuestsState();
        // The reward gives 2 money and the expression adds 1 to proud. The end of dig also offers
        // the key quest_finished, which begins rest.
        Assert.Equal((2, 1), (Player.GetParam("money"), Player.GetParam("proud")));
        Assert.Equal(["rest"], Quest.GetCurrentQuests().Select(q => q.definition.id));
        Assert.False(Quest.CheckKeyQuests("morning"));
    }

    [Fact]
    public void Who_both_fails_and_succeeds_has_failed()
    {
        Quest.CheckKeyQuests("noon");
        Assert.Equal(["both", "again"], Quest.GetCurrentQuests().Select(q => q.definition.id));
        Player.data.SetParam("bell", 1);
        Quest.CheckQuestsState();
        // The same bell fulfils both triggers of one quest; failure wins and costs 1 money.
        Assert.Equal((true, true, -1), (Quest.IsQuestFaild("both"), Quest.IsQuestSucced("again"), Player.GetParam("money")));
    }

    [Fact]
    public void In_a_loaded_game_quests_begin_and_a_repeatable_one_that_runs_can_come_again()
    {
        Quest.CheckKeyQuests("noon");
        Quest.starting_quests_in_progress = Quest.ending_quests_in_progress = true;      // saved in the middle of something
        // Must clear the two flags, or the next key would begin nothing.
        Quest.InitQuestSystem();
        Quest.CheckKeyQuests("morning");
        Assert.True(Quest.IsQuestCurrent("dig"));
        Quest.ForceQuestEnd("again", true);
        Assert.True(Quest.CheckKeyQuests("noon"));
        Assert.True(Quest.IsQuestCurrent("again"));
    }
}
