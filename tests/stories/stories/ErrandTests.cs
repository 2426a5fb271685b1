/*
 * Plays the quest side of the game headless and checks that errands start on their key, show a
 * goal, accept what was asked for and end, also across a save and load. A test usually lays down
 * the past with Begin, walks the keeper to somebody with Meet, and hands the predicate built by
 * Talk to Headless.Until, which runs the game until the predicate holds or time is up. Past and
 * progress are kept as "name number" texts that Pairs reads and Set writes into the keeper's
 * params or the save's day. Those params, the save and the GameBalance definitions are shared
 * state, so what one step sets is still there for the next. FlowScriptEngine has to be enabled
 * before Meet, since the conversations run on it.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>What people ask for between the great days: it begins, it can be handed over, and it is thanked for.</summary>
public sealed partial class ErrandTests : KeeperFixture
{
    /// <summary>
    /// Fraction of the day that TimeOfDay.SetTimeK takes, so 0.5 is the middle of it.
    /// </summary>
    private const float NOON = 0.5f;

    /// <summary>
    /// Looked up anew at each use and not kept in a field, because the errand table test puts a new
    /// QuestSystem into the save for each row, and a kept reference would go on pointing at the old
    /// one.
    /// </summary>
    private static QuestSystem Quests => MainGame.me.save.quests;

    /// <summary>Each errand of the parish: what tells of it, what has happened before, and what ends it.</summary>
    private const string ERRANDS = """
        q_first_tool     | game_start                   |                                                  | shovels_made 1
        q_mark_grave     | item_shovel_1                |                                                  | graves_marked 1
        q_dig_grave      | grave_marked                 |                                                  | graves_dug 1
        q_first_burial   | item_shovel_1                |                                                  | buried 1
        q_first_cross    | craft_bury                   | buried 1                                         | crosses_made 1
        q_set_cross      | quest_finished               | buried 1, crosses_made 1                         | crosses_set 1
        q_first_night    | quest_finished               | crosses_set 1                                    | nights_slept 1
        q_sell_tally     | wake_up                      | buried 1                                         | tallies_sold 1
        q_what_is_in_them| wake_up                      | buried 1                                         | parts_taken 2
        q_bury_lighter   | quest_finished               | parts_taken 2, buried_then 0                     | buried 1
        q_first_sermon   | wake_up                      | day 6, quiet_ground 1                            | sermons_given 1
        q_rockfall       | end_of_day                   | day 5                                            | rockfall_cleared 1
        q_six_days       | wake_up                      | day 4, buried 2                                  | watch_asked 6
        q_gate_meeting   | wake_up                      | day 5, buried 3                                  | gate_voted 1
        q_west_gate      | quest_finished               | gate_voted 1                                     | camp_fed 1
        q_door_below     | wake_up                      | watch_asked 6, camp_fed 1                        | under_acre_seen 1
        q_halt_deed      | wake_up                      | day 8, tallies_sold 8                            | halt_deed 1
        q_halt_roof      | quest_finished               | halt_deed 1                                      | halt_owned 1
        q_halt_open      | quest_finished               | halt_owned 1                                     | halt_open 1
        q_souls_first    | wake_up                      | named_osier 1                                    | souls_heard 1
        q_window_magpie  | wake_up                      | souls_heard 1                                    | window_lit 1
        q_house_osier    | wake_up                      | found_osier 1                                    | named_osier 1
        q_house_pike     | wake_up                      | found_pike 1, named_osier 1                      | named_pike 1
        q_house_thorn    | wake_up                      | found_thorn 1, named_pike 1                      | named_thorn 1
        q_house_lark     | wake_up                      | found_lark 1, named_thorn 1                      | named_lark 1
        q_house_bell     | wake_up                      | found_bell 1, named_lark 1                       | named_bell 1
        q_house_wick     | wake_up                      | found_wick 1, named_bell 1                       | named_wick 1
        q_house_fenn     | wake_up                      | found_fenn 1, named_wick 1                       | named_fenn 1
        q_tobit          | wake_up                      | found_tobit 1                                    | tobit_buried 1
        q_tally          | quest_finished               | tobit_buried 1, heard_fenn 1                     | tally_matched 1
        q_table          | house_named                  | named_fenn 1                                     | table_ready 1
        q_seventh_day    | quest_finished               | tally_matched 1, table_ready 1                   | seventh_day_over 1
        q_camp_paradise  | dlc_refugees_paradise        |                                                  | camp_moved_in 1
        q_audit          | end_of_day                   | day 9                                            | audit_passed 1
        q_audit_second   | end_of_day                   | day 21, audit_passed 1                           | audit_second 1
        q_audit_third    | end_of_day                   | day 33, audit_second 1                           | audit_third 1
        q_smith_hinge    | interact_npc_smith           | _rel_npc_smith 5                                 | hinge_given 1
        q_innkeeper_barrels | interact_npc_innkeeper    | _rel_npc_innkeeper 5                             | barrels_given 1
        q_widow_cow      | interact_npc_widow           | _rel_npc_widow 5                                 | cow_found 1
        q_chapman_bell   | interact_npc_chapman         | _rel_npc_chapman 5                               | ferry_bell 1
        q_reeve_form     | interact_npc_reeve           | tallies_sold 3                                   | form_filed 1
        q_herbwife_wig   | wig_asked                    | wig_asked 1                                      | wig_given 1
        q_moonfin        | item_pike                    |                                                  | fish_moonfin 1
        q_widow_husbands | wake_up                      | day 7, cow_found 1                               | husbands_done 1
        q_widow_letter   | wake_up                      | husbands_done 1                                  | letter_read 1
        q_small_cross    | wake_up                      | day 5, beetle_buried 1                           | small_cross 1
        q_innkeeper_bread| wake_up                      | day 9, camp_fed 1                                | night_bread 1
        q_chapman_plot   | wake_up                      | day 10, ferry_bell 1                             | plot_shown 1
        q_smith_round    | wake_up                      | day 8, hinge_given 1                             | round_done 1
        q_smith_bench    | wake_up                      | round_done 1, camp_people 9                      | bench_built 1
        q_reeve_list     | wake_up                      | day 10, form_filed 1                             | own_grave 1
        q_carter_wheel   | wake_up                      | day 6, buried 4                                  | wheel_mended 1
        q_carter_gate    | wake_up                      | wheel_mended 1, camp_fed 1                       | gate_walked 1
        q_herbwife_bottles | wake_up                    | day 10, wig_given 1                              | bottles_given 1
        q_herbwife_cough | wake_up                      | day 13, bottles_given 1, camp_people 2           | cough_cured 1
        """;

    /// <summary>
    /// Runs each row of ERRANDS as a small life of its own: set what came before, raise the key,
    /// look whether the errand is current, set the ending, look whether it has succeeded. A new row
    /// is tested without further code.
    /// </summary>
    [Fact]
    public void Every_errand_begins_when_its_time_has_come_and_can_end()
    {
        // Failures are gathered and asserted at the end, so that one run names all the rows that
        // are stuck and not just the first.
        var stuck = new List<string>();
        foreach (var line in ERRANDS.Split('\n'))
        {
            // Trimming takes away the padding of the columns and also a carriage return at the end
            // of a row, should the source have been saved with one. An empty third column stays as
            // an empty part, so the ending is found at index 3 in each row.
            var parts = line.Split('|', StringSplitOptions.TrimEntries);
            var (id, key, before, ending) = (parts[0], parts[1], parts[2], parts[3]);
            MainGame.me.save.quests = new();            // nothing else to do
            Quests.InitQuestSystem();
            Begin(before);
            // The ending starts from zero, or an errand could be over before it began. Only the
            // name before the space is used: "shovels_made 1" clears shovels_made.
            Keeper.SetParam(ending.Split(' ')[0], 0);
            Quests.CheckKeyQuests(key);
            if (!Quests.IsQuestCurrent(id)) stuck.Add($"{id} does not begin");
            // Nothing calls CheckQuestsState between this and the question below, so the changed
            // number alone must be enough for the errand to count as succeeded.
            Set(ending);
            if (!Quests.IsQuestSucced(id)) stuck.Add($"{id} does not end");
            // The numbers live on the keeper and outlast the new QuestSystem, so each row has to
            // clear its own or the next would begin with them. A "day" pair goes through here as a
            // plain param, which is why the save's day is put back separately.
            foreach (var (flag, _) in Pairs(before).Concat(Pairs(ending))) Keeper.SetParam(flag, 0);
            MainGame.me.save.day = 1;
        }
        Assert.True(stuck.Count == 0, string.Join('\n', stuck));
    }

    /// <summary>Errands whose goal comes with the story, and is there when a life is played.</summary>
    private const string COMES_LATER = """
        q_first_burial_0 q_set_cross_1 q_quiet_ground_1 q_bare_graves_1 q_week_worth_1 q_week_worth_2 q_guest_waits_0 q_guest_waits_4 q_six_days_0 q_audit_0 q_audit_second_0 q_audit_third_0 q_widow_husbands_1
        q_labour_first_0 q_souls_first_1 q_souls_first_2 q_flour_0 q_fourpence_0
        q_west_gate_0 q_west_gate_1 q_camp_paradise_0 q_smith_bench_1 q_camp_pot_0 q_company_0 q_heir_0 q_heir_1 q_river_0 q_river_2 q_toll_0 q_toll_2 q_uncle_0 q_uncle_2 q_landing_0 q_landing_2
        q_house_osier_1 q_house_pike_1 q_house_pike_3 q_house_thorn_1 q_house_lark_1 q_house_lark_3 q_house_bell_1 q_house_wick_1 q_house_fenn_1
        q_road_tamsin_1 q_road_tamsin_2 q_road_hal_0 q_road_hal_1 q_road_hal_2 q_road_annis_0 q_road_annis_1 q_road_annis_2 q_house_lark_6 q_house_bell_4 q_house_wick_4 q_house_fenn_4
        q_loan_0 q_tobit_0 q_table_0 q_seventh_day_0 q_seventh_day_2 q_seventh_day_3 q_seventh_day_4 q_seventh_day_5 q_snoring_1 q_spare_day_0 q_spare_day_1 q_bucket_1 q_bucket_2 q_chair_0 q_chair_1 q_small_grave_1 q_questions_1
        """;

    /// <summary>
    /// Asks QuestGoals for the goal of each step of each visible errand in the world as the fixture
    /// leaves it, and compares the steps without a goal with COMES_LATER. Both directions fail: a
    /// step that has no goal and isn't listed, and a listed step that does have one.
    /// </summary>
    [Fact]
    public void Every_errand_and_each_of_its_steps_leads_somewhere()
    {
        // Starts as the list of expected gaps. The symmetric difference in the loop takes out a
        // name that is listed and has no goal, and puts in one that has no goal and isn't listed,
        // so only an exact match leaves the set empty.
        var lost = COMES_LATER.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries).ToHashSet();
        // The step runs up to and including steps.Count. An errand without steps is therefore
        // still asked once, as step 0, and one with four steps is asked five times, as 0 to 4.
        foreach (var errand in GameBalance.me.quests_data.Where(static quest => quest.quest_visible))
            for (var step = 0; step <= errand.steps.Count; step++)
                if (QuestGoals.Find(new QuestState { definition = errand, step = step }) is null) lost.SymmetricExceptWith([$"{errand.id}_{step}"]);
        Assert.True(lost.Count == 0, string.Join(' ', lost));
    }

    /// <summary>
    /// Goes through three situations in one life. The params are never taken back, so each case
    /// builds on the one before, and the order of the three can't be changed freely.
    /// </summary>
    [Fact]
    public void When_nobody_wants_anything_there_is_still_something_to_do()
    {
        // Empties the list that the quest system itself works with, so that no errand of the
        // fixture counts as something to do.
        Quests.GetCurrentQuests().Clear();
        Keeper.SetParam("nights_slept", 1);
        TimeOfDay.SetTimeK(0.9f);
        Assert.Equal(["q_to_bed"], ToDo());
        TimeOfDay.SetTimeK(0.2f);
        Keeper.SetParam("buried", 1);
        Assert.Equal(["q_cart_comes"], ToDo());
        TimeOfDay.SetTimeK(NOON);
        Keeper.SetParam("tallies_sold", 1);
        Keeper.AddToInventory("burial_tally", 2);
        Assert.Equal(["q_tallies"], ToDo());

        // CheckQuestsState first lets the stopgap errand of the case before come to its end under
        // the new time and numbers. Only when nothing is at hand is "nothing_to_do" raised, and
        // that must bring exactly one errand. A returned list with a single id also shows that the
        // earlier one has gone.
        static List<string> ToDo()
        {
            Quests.CheckQuestsState();
            Assert.Equal(0, QuestGoals.CountAtHand());
            Quests.CheckKeyQuests("nothing_to_do");
            Assert.Equal(1, QuestGoals.CountAtHand());
            return Quests.GetCurrentQuests().ConvertAll(static quest => quest.definition.id);
        }
    }

    /// <summary>
    /// Makes many errands possible at once and checks that the mornings ration them.
    /// </summary>
    [Fact]
    public void A_quiet_morning_brings_something_to_do_and_a_busy_one_not_everything()
    {
        // Takes the third column of the last twelve rows, from q_widow_husbands to
        // q_herbwife_cough, all of which wait for wake_up. It counts from the end, so rows added
        // or moved there change what is tested here. Numbers that come twice are overwritten by
        // the later row.
        foreach (var line in ERRANDS.Split('\n')[^12..]) Set(line.Split('|', StringSplitOptions.TrimEntries)[2]);
        // Six is the most that the table asks of these flags as an ending, namely watch_asked 6;
        // the others need one or two.
        foreach (var done in (string[])["shovels_made", "crosses_set", "nights_slept", "parts_taken", "watch_asked", "camp_fed", "sermons_given"]) Keeper.SetParam(done, 6);
        // Has to follow the rows above, which set the day themselves and leave it at 13. Day 20 is
        // later than the day that any of the twelve waits for.
        MainGame.me.save.day = 20;
        // The day stays at 20 through all three calls, so it is the repeated key and not the
        // calendar that brings more errands. The bounds below are inclusive, and eight is still
        // fewer than the twelve made possible.
        for (var morning = 0; morning < 3; morning++) Quests.CheckKeyQuests("wake_up");
        Assert.InRange(Quests.CountErrands(), 3, 8);
    }

    /// <summary>Somebody who was met before, with the goods in the keeper's pockets.</summary>
    [Theory]
    [InlineData("npc_smith", "met_smith 1, hinge_asked 1, day 4", "ingot_metal 2, coal 4", "smith_hinge_give", "hinge_given")]
    [InlineData("npc_innkeeper", "met_innkeeper 1, barrels_asked 1, day 4", "wheat 20", "innkeeper_barrels_give", "barrels_given")]
    [InlineData("npc_reeve", "met_reeve 1, form_asked 1, tallies_sold 3, day 4", "paper 1", "reeve_form_give", "form_filed")]
    [InlineData("npc_herbwife", "met_herbwife 1, wig_asked 1, day 4", "hemp 6, herb_sedge 1", "herbwife_wig_give", "wig_given")]
    [InlineData("npc_chapman", "met_chapman 1, day 4", "burial_tally 1", "chapman_bell_ask chapman_bell_buy", "ferry_bell")]
    [InlineData("npc_master_alarich", "met_crane 1, day 6", "water 10, bread 4", "camp_give_water camp_give_bread", "camp_fed")]
    [InlineData("npc_tib", "met_tib 1, asked_by_tib 1, beetle_buried 1, day 6", "stick 2", "small_cross_give small_cross_owe", "small_cross")]
    [InlineData("npc_innkeeper", "met_innkeeper 1, barrels_asked 1, letter_given 1, day 12", "letter_agnes 1", "letter_give", "letter_read")]
    [InlineData("npc_carter", "met_carter 1, buried 4, day 7", "wooden_beam 1, nails 6", "wheel_give", "wheel_mended")]
    [InlineData("npc_smith", "met_smith 1, hinge_asked 1, hinge_given 1, day 9", "", "round_on round_steady round_hush", "round_done")]
    [InlineData("npc_reeve", "met_reeve 1, form_asked 1, form_filed 1, day 12", "", "own_grave_hand", "own_grave")]
    public void What_was_asked_for_can_be_handed_over(string who, string before, string goods, string replies, string done)
    {
        Begin(before);
        FlowScriptEngine.SetEnabled(true);
        foreach (var (id, number) in Pairs(goods)) Keeper.AddToInventory(id, number);
        Meet(who);
        // Each case must name at least one reply, because splitting an empty text gives one empty
        // entry, which would then be waited for.
        var left = new Queue<string>(replies.Split(' '));
        // Both conditions are needed: the flag shows that the goods were accepted, the empty queue
        // that the replies were offered in this order. The message is put together after the wait,
        // so it names the replies that were never reached.
        Assert.True(Headless.Until(Talk(left, () => left.Count == 0 && Keeper.GetParamInt(done) == 1), 120), $"not done; still to say: {string.Join(", ", left)}");
        // The goods are given in exactly the number that is asked, so anything left means that too
        // little was taken.
        Assert.All(Pairs(goods), static good => Assert.Equal(0, Count(good.Id)));
    }

    /// <summary>
    /// Plays the whole favour in three parts: Agnes asks, the four weeds are pulled, Agnes is told.
    /// Each part needs the flag or the removal that the one before has brought about.
    /// </summary>
    [Fact]
    public void Agnes_has_her_husbands_weeded_and_knows_whose_weed_it_was()
    {
        Begin("met_widow 1, cow_asked 1, cow_found 1, cow_thanked 1, day 8");
        // Fills the list with other errands first, so that the check below also covers a keeper
        // who already has much to do.
        foreach (var other in (string[])["q_smith_hinge", "q_innkeeper_barrels", "q_quiet_ground", "q_audit"]) Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>(other)!);
        FlowScriptEngine.SetEnabled(true);
        Meet("npc_widow");
        // Waits for the end of the conversation and for the keeper to have his control back, not
        // just for the flag, because the next thing he does is to walk off and interact again.
        var free = Talk(new(["talk_widow_bye"]), static () => Keeper.GetParamInt("husbands_asked") == 1 && !Conversation.is_going_on && Keeper.components.character.control_enabled);
        Assert.True(Headless.Until(free, 60));
        Assert.True(Quests.IsQuestCurrent("q_widow_husbands"));         // however much else there is to do
        foreach (var weed in (string[])["weed_alder", "weed_ned", "weed_hal", "weed_osbert"])
        {
            Headless.Seconds(1);
            Meet(weed);
            // The world is searched anew on each poll, and the weed counts as pulled once the
            // search finds nothing under its id.
            Assert.True(Headless.Until(Talk(new(["weed_pull"]), () => WorldMap.GetWorldGameObjectByObjId(weed, true) == null), 30), $"{weed} stays");
        }
        Headless.Seconds(1);
        Meet("npc_widow");
        // Only the flag is looked at, so the farewell is there in case the talk needs it and
        // doesn't have to be reached.
        Assert.True(Headless.Until(Talk(new(["husbands_kept", "talk_widow_bye"]), static () => Keeper.GetParamInt("husbands_done") == 1), 60));
    }

    [Fact]
    public void Whoever_comes_to_the_string_by_night_finds_Tib_before_anybody_has_spoken_of_it()
    {
        Begin("met_tib 1, buried 1, day 3");
        // Has to come after Begin, which sets the clock to 0.45 and would undo the night.
        TimeOfDay.SetTimeK(0.8f);
        FlowScriptEngine.SetEnabled(true);
        Meet("bell_string");
        Assert.True(Headless.Until(Talk(new(["drowned_bell_pull"]), static () => Keeper.GetParamInt("drowned_bell") == 1), 90));
    }

    /// <summary>
    /// The errand hangs on wig_asked and not on friendship: the keeper has the relation of 5 that
    /// opens the favours of the smith and the innkeeper, and still the morning must not start it.
    /// Only the talk itself may.
    /// </summary>
    [Fact]
    public void Nobody_knows_that_Sedge_needs_a_wig_before_she_has_said_so()
    {
        Begin("met_herbwife 1, _rel_npc_herbwife 5, day 2");
        Quests.CheckKeyQuests("wake_up");
        Assert.False(Quests.IsQuestCurrent("q_herbwife_wig"));
        FlowScriptEngine.SetEnabled(true);
        Meet("npc_herbwife");
        Assert.True(Headless.Until(Talk(new(["talk_herbwife_bye"]), static () => Quests.IsQuestCurrent("q_herbwife_wig")), 60));
    }

    [Fact]
    public void Agnes_lends_a_friend_her_blanket_and_it_lies_on_his_bed()
    {
        Begin("met_widow 1, cow_asked 1, _rel_npc_widow 50");
        FlowScriptEngine.SetEnabled(true);
        Meet("npc_widow");
        // The active GUI must be gone as well, or the key that is meant for the bed would go to
        // whatever is still open.
        Assert.True(Headless.Until(Talk(new(["talk_widow_cold"]), static () => Keeper.GetParam("sleep_k_add") == 0.5f && !Conversation.is_going_on && BaseGUI.active_gui is null), 60));
        var bed = StandBefore("bed", 0.7f);
        // The blanket is looked for among the sprites below the bed's node, and polled for, since
        // it needn't be there in the very first frame.
        Assert.True(Headless.Until(() => bed.Node.GetAllBelow<SpriteView>().Exists(static seen => seen.Sprite?.Name == "bed_blanket"), 3));
        Keeper.energy = 10;
        Tap(Key.E);
        // The key press only opens the window; its keeper has to reach the "warm" state before the
        // second press, further down, is used to get out of it again.
        Assert.True(Headless.Until(static () => GUIElements.me.sleep_gui.keeper is { State: "warm" }, 5));
        Headless.Seconds(2);
        Tap(Key.E);
        Assert.True(Headless.Until(static () => BaseGUI.active_gui is null, 10));
        Meet("npc_widow");
        // Wait until some reply is on the screen. Without this the check below would pass on an
        // empty list and prove nothing.
        Assert.True(Headless.Until(static () => Scenes.FindAll<MultiAnswerOptionGUI>().Count > 0, 20));
        Assert.DoesNotContain(Scenes.FindAll<MultiAnswerOptionGUI>(), static reply => reply.id == "talk_widow_cold");
    }

    [Fact]
    public void Every_tally_sold_counts_towards_the_form()
    {
        // Trades directly, without the shop window. The tallies are put into the offer and not
        // into the keeper's pockets, and the deal is made with need_check false.
        var deal = new Trading(WorldMap.GetWorldGameObjectByObjId("npc_reeve")!);
        deal.player_offer.inventory.Add(new Item("burial_tally", 3));
        deal.DoAcceptOffer(need_check: false);
        // One deal over three pieces has to count three and not one. Three is also just what
        // q_reeve_form asks for, so the key below can start it.
        Assert.Equal(3, Keeper.GetParamInt("tallies_sold"));
        Quests.CheckKeyQuests("interact_npc_reeve");
        Assert.True(Quests.IsQuestCurrent("q_reeve_form"));
    }

    /// <summary>
    /// A sale through Trading must not close the scene in which a tally is laid beside its half,
    /// and that scene must not be offered a second time.
    /// </summary>
    [Fact]
    public void Who_sells_his_first_tally_in_the_shop_can_still_lay_one_beside_its_half()
    {
        Begin("met_reeve 1, day 2");
        FlowScriptEngine.SetEnabled(true);
        var deal = new Trading(WorldMap.GetWorldGameObjectByObjId("npc_reeve")!);
        deal.player_offer.inventory.Add(new Item("burial_tally", 1));
        deal.DoAcceptOffer(need_check: false);
        Keeper.AddToInventory("burial_tally", 2);
        Meet("npc_reeve");
        var replies = new Queue<string>(["reeve_first_sale", "reeve_another"]);
        Assert.True(Headless.Until(Talk(replies, () => replies.Count == 0 && !Conversation.is_going_on && Keeper.components.character.control_enabled), 60));
        // One tally was sold in the shop and two were then put in the pocket. The two replies
        // together take one and count one sale, which leaves 1 in the pocket and 2 sold.
        Assert.Equal((1, 2), (Count("burial_tally"), Keeper.GetParamInt("tallies_sold")));
        Meet("npc_reeve");
        Assert.True(Headless.Until(static () => Scenes.FindAll<MultiAnswerOptionGUI>().Count > 0, 20));
        Assert.DoesNotContain(Scenes.FindAll<MultiAnswerOptionGUI>(), static reply => reply.id == "reeve_first_sale");
    }

    /// <summary>
    /// Writes the state down as text before and after loading and compares the two texts, so a
    /// lost, doubled or reordered entry shows up.
    /// </summary>
    [Fact]
    public void A_loaded_game_has_the_same_quests_errands_and_phrases()
    {
        MainGame.me.save.quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_smith_hinge")!);
        MainGame.me.save.SetTaskState("npc_smith", "smith_hinge", KnownNPC.TaskState.State.Visible, static () => { });
        MainGame.me.save.UnlockPhrase("@why_six");
        MainGame.me.save.AddPhraseToBlackList("talk_leave");
        var before = Told();
        // Makes sure that the task is in the text at all; two texts that both lack it would be
        // equal as well.
        Assert.Contains("smith_hinge Visible", before);
        SaveLeaveAndReturn();
        Assert.Equal(before, Told());

        // Reads everything from MainGame.me.save at each call, so the second call sees what was
        // loaded. The "not:" line parts the unlocked phrases from the forbidden ones: a phrase
        // that slipped from one list into the other would change the text.
        static string Told() => string.Join('\n',
        [
            .. MainGame.me.save.quests.GetCurrentQuests().Select(static quest => quest.definition.id),
            .. MainGame.me.save.known_npcs.npcs.SelectMany(static npc => npc.tasks.Select(task => $"{npc.npc_id} {task.id} {task.state}")),
            .. MainGame.me.save.unlocked_phrases, "not:", .. MainGame.me.save.black_list_of_phrases,
        ]);
    }

    [Fact]
    public void Who_waits_to_say_something_waits_again_after_loading()
    {
        Begin("buried 1");
        Quests.CheckKeyQuests("wake_up");
        SaveLeaveAndReturn();
        // Exactly one is allowed: none would mean that the waiting was forgotten, two that loading
        // started it a second time beside the restored one. Inactive objects are searched too,
        // since a script that waits may sit on one.
        Assert.Single(Scenes.FindAll<CustomFlowScript>(inactiveToo: true), static script => script.script_name == "what_is_in_them");
    }

    /// <summary>He has unloaded, and keeps what he has to say to himself until the keeper comes.</summary>
    [Fact]
    public void Wat_still_has_his_news_when_the_game_was_saved_while_he_waited()
    {
        FlowScriptEngine.SetEnabled(true);
        Begin("met_priest 1, buried 1, credits_seen 1");
        Assert.True(MainGame.me.save.game_logics.ForceExecute("cart_comes"));
        Assert.True(Headless.Until(static () => Keeper.GetParam("got_on") == 1, 200), "Wat doesn't come");
        // Counted after the unloading and before the save, to show later that loading brings no
        // second load of guests.
        var guests = CountEverywhere("body");
        SaveLeaveAndReturn();
        Headless.Seconds(5);
        // After five seconds in the loaded game he must neither have spoken, which would make
        // got_on 2, nor have unloaded again, which would change the number of bodies.
        Assert.Equal((1, guests), (Keeper.GetParam("got_on"), CountEverywhere("body")));
        // One cell beside the cart is near enough for him to begin; this is the step that moves
        // got_on from 1 to 2.
        Keeper.Node.Position = WorldMap.GetGDPointByGDTag("gd_cart")!.Node.Position + new System.Numerics.Vector2(SnorvConsts.GRID_SIZE, 0);
        Assert.True(Headless.Until(static () => Keeper.GetParam("got_on") == 2, 60), "he never says it");
        Assert.Equal(0, Keeper.GetParam("cart_here"));
    }

    [Fact]
    public void What_follows_a_story_still_waits_for_its_end_after_a_save()
    {
        FlowScriptEngine.SetEnabled(true);
        var rule = GameBalance.me.GetData<LogicDefinition>("cart_comes")!;
        // The definition belongs to GameBalance and not to this test, so its own scripts are kept
        // and put back.
        var usual = rule.execute_scripts;
        rule.execute_scripts = ["what_is_in_them", ">", "carter_arrives"];
        Assert.True(MainGame.me.save.game_logics.ForceExecute("cart_comes"));
        SaveLeaveAndReturn();
        // Read before the rule is restored, because the names are compared with the altered list.
        // The comparison drops unrelated scripts that happen to run; carter_arrives would show up
        // here if it hadn't waited for the first story to end.
        var running = Scenes.FindAll<CustomFlowScript>(inactiveToo: true).Select(static script => script.script_name).Intersect(rule.execute_scripts).ToArray();
        // Put back before the assertion, so that a failing one doesn't leave the altered rule
        // behind.
        rule.execute_scripts = usual;
        Assert.Equal(["what_is_in_them"], running);
    }

    /// <summary>Who walks off in the middle of a sentence hears it the next time, and the errand that hangs on it isn't lost.</summary>
    [Theory]
    [InlineData("npc_widow", "talk_widow", "met_widow 1, cow_asked 1, cow_found 1, cow_thanked 1, day 7", "husbands_asked")]
    [InlineData("npc_herbwife", "talk_herbwife", "", "met_herbwife")]
    public void Nobody_takes_for_said_what_the_keeper_has_not_waited_for(string who, string talk, string before, string flag)
    {
        FlowScriptEngine.SetEnabled(true);
        // Begin does more than set the given numbers: it also marks the priest as met, moves the
        // clock and runs a frame. Without a past none of that is done.
        if (before != "") Begin(before);
        var speaker = WorldMap.GetWorldGameObjectByObjId(who)!;
        Keeper.Node.Position = speaker.pos + new System.Numerics.Vector2(SnorvConsts.GRID_SIZE, 0);
        Headless.Seconds(1);
        // Starts the talk directly on the speaker, so nothing presses Return and the first line
        // stays unanswered.
        speaker.AttachFlowScript(talk, Keeper);
        // The keeper may leave only once a bubble is up. Had the talk not begun, the flag would be
        // 0 in any case and the test would say nothing.
        Assert.True(Headless.Until(() => SpeechBubbleGUI.all.ContainsKey(speaker.unique_id), 10));
        Keeper.Node.Position += new System.Numerics.Vector2(20 * SnorvConsts.GRID_SIZE, 0);
        Headless.Seconds(2);
        Assert.Equal((false, 0), (Conversation.is_going_on, Keeper.GetParam(flag)));
    }

    [Fact]
    public void A_pickaxe_clears_the_short_way_north()
    {
        Begin("day 6");
        // Day 6 is past the day 5 that q_rockfall waits for, so this key starts the errand before
        // the first blow falls.
        Quests.CheckKeyQuests("end_of_day");
        Wear("pickaxe_1");
        var fall = StandBefore("steep_yellow_blockage", 0.8f);
        // The bound keeps a blockage that never gives way from holding up the run; the assertion
        // below then fails instead.
        for (var swing = 0; swing < 4 * MOST_SWINGS && fall != null; swing++) Hold(Key.F, 1);
        Assert.True(Quests.IsQuestSucced("q_rockfall"));
    }

    [Fact]
    public void A_quiet_churchyard_brings_the_pulpits_key()
    {
        Begin("buried 2");
        Quests.CheckKeyQuests("wake_up");
        FlowScriptEngine.SetEnabled(true);
        Keeper.Node.Position = WorldMap.GetGDPointByGDTag("watch_walk_1")!.Node.Position;
        CameraTools.MoveToPos(Keeper.Node.Position);
        MakeGravesWorthy();
        // The graves were changed behind the back of the quest system, so it is told to look
        // again. The assertion that follows checks the ground's worth on its own, which tells a
        // churchyard that is too poor from an errand that doesn't notice.
        Quests.CheckQuestsState();
        Assert.True(WorldZone.GetZoneByID("dizezoviv")!.GetTotalQuality() >= 4, $"worth {WorldZone.GetZoneByID("dizezoviv")!.GetTotalQuality()}");
        // There are no replies to give, so Talk merely goes on from line to line. The count must
        // be exactly one key, wherever in the world it ended up.
        Assert.True(Headless.Until(Talk(new(), static () => Quests.IsQuestSucced("q_quiet_ground") && CountEverywhere("key") == 1), 90));
    }

    /// <summary>
    /// Builds up a scene piece by piece and asks the definition of q_guest_waits after each piece
    /// which step applies. The errand is never started; FindStep and Find work from the world
    /// alone.
    /// </summary>
    [Fact]
    public void A_guest_who_was_laid_down_beside_his_grave_is_not_sent_back_to_the_table()
    {
        var errand = GameBalance.me.GetData<QuestDefinition>("q_guest_waits")!;
        // The two guests differ only in the blood inside the first one, and that decides which
        // step he calls for.
        var (fresh, ready) = (new Item("body"), new Item("body"));
        fresh.inventory.Add(new("blood:blood"));
        LayDown(fresh, 0.5f);
        Place("autopsi_table", 0, -3).data.AddItem(new Item("body_tobit"));         // who has a place of his own is no guest
        Assert.Equal(0, errand.FindStep());
        var lies = LayDown(ready, 2);
        // The ready guest now takes precedence, although the fresh one still lies nearer to the
        // keeper.
        Assert.Equal(1, errand.FindStep());
        Place("mf_crematorium", 0, -6);                  // a full churchyard finds no place for another grave
        Assert.Equal(4, errand.FindStep());
        var grave = Place("grave_empty", 0, 2);
        Assert.Equal(3, errand.FindStep());
        // In step 3 the goal is first the guest who has to be picked up. Once the keeper carries a
        // body, the same step points to the open grave.
        Assert.Same(lies, QuestGoals.Find(new() { definition = errand, step = 3 }));
        Keeper.components.character.SetOverheadItem(new Item("body"));
        Assert.Same(grave.Node, QuestGoals.Find(new() { definition = errand, step = 3 }));

        // Drops a guest x cells to the right of the keeper and lets three frames pass before it
        // takes the last entry of the list, relying on new drops being added at the end.
        static Node LayDown(Item guest, float x)
        {
            DropResGameObject.Drop(Keeper.Node.Position3 + new System.Numerics.Vector3(x * SnorvConsts.GRID_SIZE, 0, 0), guest, MainGame.me.world_root, Direction.IgnoreDirection);
            Headless.Frames(3);
            return DropsList.me.drops[^1].Node;
        }
    }

    /// <summary>
    /// Two errands could both speak of the same guests. The test checks that q_bury_lighter and
    /// q_guest_waits take turns and are not current together.
    /// </summary>
    [Fact]
    public void Whoever_has_more_guests_than_one_is_told_once_what_to_do_with_them()
    {
        Begin("buried 1, day 3");
        DropResGameObject.Drop(Keeper.Node.Position3, new Item("body") { inventory = { new("blood:blood") } }, MainGame.me.world_root, Direction.IgnoreDirection);
        Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_what_is_in_them")!);
        // This ends q_what_is_in_them, and its end is the quest_finished key on which
        // q_bury_lighter begins.
        Keeper.SetParam("parts_taken", 2);
        Quests.CheckQuestsState();
        Assert.Equal((true, false), (Quests.IsQuestCurrent("q_bury_lighter"), Quests.IsQuestCurrent("q_guest_waits")));
        // One guest was already buried at the start, so here it is the second burial that ends
        // q_bury_lighter and lets the daily errand follow.
        Keeper.SetParam("buried", 2);
        Quests.CheckQuestsState();
        Assert.Equal((false, true), (Quests.IsQuestCurrent("q_bury_lighter"), Quests.IsQuestCurrent("q_guest_waits")));
    }

    /// <summary>
    /// Follows one guest from the keeper's shoulders into the grave and under the earth, and checks
    /// at each point that task and goal stay with him, even when another guest and another open
    /// grave turn up.
    /// </summary>
    [Fact]
    public void Whoever_lies_in_his_grave_is_to_be_buried_before_the_next_one_is_spoken_of()
    {
        Begin("buried 1, buried_then 1, parts_taken 2, day 3");
        Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_bury_lighter")!);
        var state = Quests.GetCurrentQuests()[^1];
        var grave = Place("grave_empty", 0, 1);
        Keeper.components.character.SetOverheadItem(new Item("body"));
        Quests.CheckQuestsState();
        Assert.Equal("Carry the guest to the open grave and fill it in", state.GetTask());
        Assert.Same(grave.Node, QuestGoals.Find(state));
        // A short walk brings the keeper up to the grave, and the key lays the guest in. It isn't
        // filled yet, which is the state that the next checks are about.
        Hold(Key.W, 0.3f);
        Tap(Key.E);
        Assert.NotNull(grave.GetBodyFromInventory(true));
        Quests.CheckQuestsState();
        Assert.Equal(("The guest lies in the grave: fill it in", true), (state.GetTask(), QuestGoals.CanBeDoneNow(state)));
        Assert.Same(grave.Node, QuestGoals.Find(state));

        var daily = GameBalance.me.GetData<QuestDefinition>("q_guest_waits")!;
        Assert.False(daily.IsSucceed());                    // nobody else waits, and he isn't covered yet
        Place("grave_empty", 0, -1);
        var later = new Item("body");
        DropResGameObject.Drop(Keeper.Node.Position3, later, MainGame.me.world_root, Direction.IgnoreDirection);
        Headless.Frames(3);
        // A second guest and a second open grave are there by now, but the grave that already
        // holds somebody still comes first.
        Assert.Same(grave.Node, QuestGoals.Find(new() { definition = daily, step = daily.FindStep() }));

        DropsList.RemoveAllDropsFromTheScene();
        // Completes the filling at once in place of the keeper's work. With the other guest
        // removed nobody is left waiting, and the second grave, still open, must not keep the
        // errand from succeeding.
        grave.progress = 1;
        grave.components.craft.ProcessFinishedCraft();
        Headless.Frames(3);
        Assert.True(daily.IsSucceed());
    }

    /// <summary>
    /// A guest on the table with no open grave still leaves work. The errand must count as at hand,
    /// because a count of zero is what lets the stopgap errands in.
    /// </summary>
    [Fact]
    public void While_a_guest_still_needs_a_grave_the_day_s_work_is_not_done()
    {
        Begin("buried 1, buried_then 1, parts_taken 2, day 3");
        Quests.GetCurrentQuests().Clear();
        Place("dizezoviv_builddesk", 1, 0);
        Place("autopsi_table", 0, -3).data.AddItem(new Item("body"));
        Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_bury_lighter")!);
        Quests.CheckQuestsState();
        Assert.Equal("The guest needs a grave: mark one out at the sexton's desk, and dig it", Quests.GetCurrentQuests()[^1].GetTask());
        Assert.Equal(1, QuestGoals.CountAtHand());
    }

    [Fact]
    public void Tib_buries_her_beetle_in_the_village_and_not_under_the_table_of_the_inn()
    {
        Begin("met_tib 1, day 3");
        FlowScriptEngine.SetEnabled(true);
        // The inn has to come first: beetle_buried stays at 1 once it is set, so the other order
        // could not show that nothing happens there.
        foreach (var (place, is_buried) in ((string, int)[])[("bell_under", 0), ("place_tib", 1)])
        {
            WorldMap.GetWorldGameObjectByObjId("npc_tib")!.TeleportToGDPoint(place);
            Meet("npc_tib");
            // The outcome of the wait is left unasserted on purpose of the first place, where it
            // is expected to run out; the number compared below decides for both.
            Headless.Until(Talk(new(["talk_tib_bye", "tib_beetle_keep"]), static () => Keeper.GetParamInt("beetle_buried") == 1), 20);
            Assert.Equal(is_buried, Keeper.GetParamInt("beetle_buried"));
        }
    }

    /// <summary>
    /// Giving a guest away must take the errand back from the carrying step to waiting for Wat,
    /// without ending it or leaving its goal at a guest who is gone.
    /// </summary>
    [Fact]
    public void Who_gives_the_guest_to_the_river_is_told_to_bury_the_next_one()
    {
        Begin("buried 1, buried_then 1, parts_taken 2, day 3");
        var errand = GameBalance.me.GetData<QuestDefinition>("q_bury_lighter")!;
        Quests.StartQuest(errand);
        Keeper.components.character.SetOverheadItem(new Item("body"));
        Assert.Equal(1, errand.FindStep());
        FlowScriptEngine.SetEnabled(true);
        Keeper.TeleportToGDPoint("river_throw");
        Headless.Seconds(1);
        Hold(Key.W, 0.5f);
        Tap(Key.E);
        var replies = new Queue<string>(["river_give"]);
        // Waits until the body is off the keeper's shoulders and control is back, because the task
        // is worked out from what he carries.
        Assert.True(Headless.Until(Talk(replies, () => replies.Count == 0 && !Keeper.components.character.has_overhead && !Borrowed.is_control_taken), 30));
        var state = Quests.GetCurrentQuests().Find(quest => quest.definition.id == errand.id)!;
        Assert.Equal(("Bury the next guest that Wat brings", false), (state.GetTask(), QuestGoals.CanBeDoneNow(state)));
        Assert.Same(WorldMap.GetGDPointByGDTag("gd_cart")!.Node, QuestGoals.Find(state));
    }

    [Fact]
    public void A_good_churchyard_brings_more_tallies_on_Snaildays()
    {
        Begin("met_reeve 1, _rel_npc_reeve 20, day 6");
        FlowScriptEngine.SetEnabled(true);
        MakeGravesWorthy();
        var worth = WorldZone.GetZoneByID("dizezoviv")!.GetTotalQuality();
        // Keeps the number that follows meaningful: from 20 to 99 the reeve owes at least two
        // tallies and at most nine.
        Assert.InRange(worth, 20, 99);
        for (var talks = 0; talks < 2; talks++)             // the second time there is nothing left to measure
        {
            Meet("npc_reeve");
            // The predicate never holds, so the talk runs for its full time and a tally that came
            // late or twice would still be counted below.
            Headless.Until(Talk(new(["talk_reeve_bye"]), static () => false), 20);
            // The cast cuts off the fraction and the division is one of whole numbers: a worth of
            // 47.5 becomes 47 and gives 4 tallies.
            Assert.Equal((int)worth / 10, CountEverywhere("burial_tally"));
        }
    }

    /// <summary>
    /// Buries one guest on day 7 and asks on three days running. Yesterday is null on the day
    /// itself, gives the name on day 8 and is null again on day 9, although no key is raised then,
    /// so it goes by the day of the save.
    /// </summary>
    [Fact]
    public void The_dead_are_read_out_and_remembered_the_day_after()
    {
        var grave = Place("grave_ground", 0, 2);
        grave.data.inventory.Add(new Item("body") { sub_name = "guest_miller_1" });
        MainGame.me.save.day = 7;
        Quests.CheckKeyQuests("craft_bury");
        Assert.Null(Burials.Yesterday());
        MainGame.me.save.day = 8;
        Quests.CheckKeyQuests("wake_up");
        Assert.Equal("Hugh Paddock", Burials.Yesterday());
        Assert.StartsWith("Hugh Paddock, ploughman. He left", Burials.ReadRolls(), StringComparison.Ordinal);
        Assert.DoesNotContain("Gammer Toft", Burials.ReadRolls(), StringComparison.Ordinal);
        MainGame.me.save.day = 9;
        Assert.Null(Burials.Yesterday());
    }

    /// <summary>
    /// Gives up to ten existing graves one generated body and one marble stone each. The old
    /// contents go first, so that nothing left in them changes the worth. The zones are
    /// recalculated at the end because callers read the total quality straight afterwards.
    /// </summary>
    private static void MakeGravesWorthy()
    {
        foreach (var grave in WorldMap.GetWorldGameObjectsByObjId("grave_ground").Take(10))
        {
            grave.data.inventory.Clear();
            grave.data.inventory.AddRange([MainGame.me.save.GenerateBody(3, 4)!, new Item("gravestone_marble", 1)]);
        }
        WorldZone.RecalculateAllZones();
    }

    /// <summary>
    /// Sets the scene for a test. The given past comes after the fixed settings and can override
    /// them, and the frame at the end lets the world take notice. Numbers from an earlier call are
    /// not cleared, so whoever calls it repeatedly has to do that himself.
    /// </summary>
    private static void Begin(string before)
    {
        Keeper.SetParam("met_priest", 1);           // or he comes to say good evening
        EnvironmentEngine.SetTime(0.45f);           // everybody is at his place
        Set(before);
        Headless.Frames(1);
    }

    /// <summary>
    /// Assigns and doesn't add. The id "day" goes to the save and everything else to the keeper:
    /// "day 6, buried 4" makes it the sixth day and sets the param buried to 4.
    /// </summary>
    private static void Set(string numbers)
    {
        foreach (var (id, number) in Pairs(numbers))
            if (id == "day") MainGame.me.save.day = number;
            else Keeper.SetParam(id, number);
    }

    /// <summary>
    /// Reads "wheat 20, coal 4" as (wheat, 20) and (coal, 4). The entries must be parted by a comma
    /// and one space, and the name from its number by a single space; an entry without a whole
    /// number throws. An empty text gives no pairs.
    /// </summary>
    private static IEnumerable<(string Id, int Number)> Pairs(string text) =>
        text.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(static pair => pair.Split(' ')).Select(static pair => (pair[0], int.Parse(pair[1], System.Globalization.CultureInfo.InvariantCulture)));

    /// <summary>With these goods he goes to one after the other, day after day, and gives them these replies.</summary>
    private static void Accomplish(string errand, string before, string goods, string visits, params ReadOnlySpan<string> besides)
    {
        Begin(before);
        FlowScriptEngine.SetEnabled(true);
        foreach (var (id, number) in Pairs(goods)) Keeper.AddToInventory(id, number);
        // The errands in besides are started first, so the one under test joins a list that
        // already holds them.
        foreach (var id in (string[])[.. besides, errand]) Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>(id)!);
        Headless.Seconds(2);
        // Visits are written as "npc_smith: round_on round_hush, npc_reeve:", one per day. The
        // colon is required even when there is nothing to answer; the visit then only listens to
        // the end.
        foreach (var visit in visits.Split(", "))
        {
            var parts = visit.Split(':', StringSplitOptions.TrimEntries);
            TimeOfDay.SetTimeK(NOON);
            Headless.Frames(2);                     // everybody goes to his place
            Meet(parts[0]);
            Headless.Seconds(0.5f);
            var left = new Queue<string>(parts[1].Split(' ', StringSplitOptions.RemoveEmptyEntries));
            // Waits until the keeper is wholly free again, with no talk, no window and no borrowed
            // control, since the next visit moves him away.
            Assert.True(Headless.Until(Talk(left, () => left.Count == 0 && !Conversation.is_going_on && BaseGUI.all_guis_closed && !Borrowed.is_control_taken), 120), $"{parts[0]} waits for {string.Join(", ", left)}");
            Headless.Seconds(3);
            // The day is advanced and the morning raised after each visit, also after the last, so
            // errands that open on a later day get their chance.
            MainGame.me.save.day++;
            Quests.CheckKeyQuests("wake_up");
            Headless.Seconds(1);
        }
        Assert.True(Quests.IsQuestSucced(errand), $"{errand} has no end");
        Assert.All(Pairs(goods), static good => Assert.Equal(0, Count(good.Id)));
    }

    /// <summary>
    /// Puts the keeper one cell below somebody and starts the interaction directly, without a key
    /// press. Who isn't in the world yet is spawned in the village first, so a test doesn't have to
    /// wait for an arrival.
    /// </summary>
    private static void Meet(string who)
    {
        var somebody = WorldMap.GetWorldGameObjectByObjId(who, true)
            ?? WorldMap.SpawnWGO(MainGame.me.world_root, who, new System.Numerics.Vector3(WorldMap.GetGDPointByGDTag("village_idle_1")!.Node.Position, 0));
        if (who == "npc_smith") somebody.Node.Position = WorldMap.GetGDPointByGDTag("place_smith")!.Node.Position;       // she hammers nowhere else
        Keeper.Node.Position = somebody.pos - new System.Numerics.Vector2(0, SnorvConsts.GRID_SIZE);
        CameraTools.MoveToPos(Keeper.Node.Position);
        // Lets half a second pass after the jump before the interaction begins.
        Headless.Seconds(0.5f);
        somebody.Interact(Keeper, true);
    }

    /// <summary>Goes on with every line, and gives these replies when they are offered.</summary>
    private static Func<bool> Talk(Queue<string> replies, Func<bool> done)
    {
        // Remembers that the reply at the head of the queue has been chosen. It is taken off only
        // when it has vanished from the screen, so an empty queue means that the last choice
        // really went through.
        var given = false;
        return () =>
        {
            // The option is known by the end of its node's name. The ": " in front keeps a short
            // id from matching the tail of a longer one: "bell_buy" doesn't find ":
            // chapman_bell_buy".
            var offered = replies.TryPeek(out var next) ? Scenes.FindAll<MultiAnswerOptionGUI>().Find(option => option.Node.Name.EndsWith($": {next}", StringComparison.Ordinal)) : null;
            if (offered != null)
            {
                if (Time.Frame % 10 == 0) offered.OnChosen();       // it isn't taken before it can be seen
                given = true;
            }
            else if (given)
            {
                replies.Dequeue();
                given = false;
            }
            else if (Time.Frame % 30 == 0) Input.Hold(Key.Return);
            // Return is pressed on one frame in thirty and let go three frames later, so each line
            // gets a fresh press. Both go by the frame number, so the predicate has to be polled
            // every frame. The release stands outside the branches, or a key held when a reply
            // appears would stay down.
            if (Time.Frame % 30 == 3) Input.Release(Key.Return);
            return done();
        };
    }
}
