/*
 * Plays errands of the later game without a screen and checks that they can be finished, don't
 * block each other and come at the right pace. Most tests put the save into a state with a string
 * of parameters, start a quest or a flow script, and let Headless run the game until a condition
 * holds or a limit is reached. Accomplish plays a whole errand from such strings; Begin, Meet and
 * Talk go in single steps where a test has to look in between. Save, map and quests are reached
 * through statics, so the state has to be set before the meeting that depends on it.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

// What is asked for when the great things are told, and after the seventh day.
public sealed partial class ErrandTests
{
    /// <summary>Each errand, what happened before, what he has with him, and to whom he goes, day after day, with which replies.</summary>
    [Theory]
    [InlineData("q_porch", "met_priest 1, third_row 2, sermons_given 3, sermon_given 1", "", "npc_priest: porch_cold porch_knock talk_priest_bye")]
    [InlineData("q_heart", "met_widow 1, cow_asked 1, cow_found 1, cow_thanked 1, hearts_out 1", "", "npc_widow: heart_show talk_widow_bye")]
    [InlineData("q_toll", "met_reeve 1, met_smith 1, hinge_asked 1, hinge_given 1, round_done 1", "", "npc_refugee_moneylender: toll_where camp_bye, npc_reeve: toll_by_whom talk_reeve_bye, watch_seat: toll_take, npc_smith: toll_give toll_more talk_smith_bye")]
    [InlineData("q_uncle", "met_hermit 1", "gravestone_stone 1", "npc_refugee_1: uncle_who, npc_hermit: uncle_name, npc_refugee_1: uncle_stone_give uncle_knocked")]
    [InlineData("q_snoring", "met_priest 1, met_widow 1, cow_asked 1, cow_found 1, cow_thanked 1, third_row 2", "bread 1", "npc_widow: snoring_dead talk_widow_bye, tobits_dog: dog_bread, npc_priest: dog_waited talk_priest_bye")]
    [InlineData("q_fourpence", "labour_met 1", "candle 1", "npc_jenkin: fourpence_candle")]
    [InlineData("q_spare_day", "credits_seen 1", "candle 1", "npc_day_seller: spare_day_back spare_day_there spare_day_candle spare_day_keep")]
    [InlineData("q_hook", "met_chapman 1, met_reeve 1", "", "npc_chapman: hook_who talk_chapman_bye, npc_reeve: hook_no_purpose hook_last talk_reeve_bye, npc_chapman: hook_give hook_nothing talk_chapman_bye")]
    [InlineData("q_bucket", "met_reeve 1", "bucket 1", "npc_reeve: bucket_hang talk_reeve_bye, seventh_hook: bucket_give, seventh_bucket:")]
    [InlineData("q_heir", "", "candle 1", "npc_marquis_teodoro_jr: heir_blank heir_bed heir_order heir_candle")]
    [InlineData("q_landing", "met_crane 1, camp_fed 1, crane_on_time 1", "wooden_plank 8, nails 12", "npc_master_alarich: landing_give, npc_master_alarich: landing_one")]
    [InlineData("q_chair", "met_archdeacon 1, audit_passed 1", "nails 4", "npc_archdeacon: chair_marsh chair_nail chair_paper")]
    public void An_errand_of_the_late_weeks_comes_to_its_end(string errand, string before, string goods, string visits)
    {
        // An errand without any history, such as q_heir, passes an empty string. The comma is then
        // left out so that the list doesn't begin with an empty entry: it becomes just day 62.
        Accomplish(errand, before + (before == "" ? "" : ", ") + "day 62", goods, visits);
    }

    /// <summary>He is to come again once he has been elsewhere or has something with him, and hasn't yet.</summary>
    [Theory]
    [InlineData("q_widow_husbands", "q_snoring", "met_widow 1, cow_asked 1, cow_found 1, cow_thanked 1, snoring 1, husbands_asked 1, husbands_weeded 4", "npc_widow: husbands_threw talk_widow_bye")]
    [InlineData("q_chapman_plot", "q_hook", "met_chapman 1, ferry_bell 1, hook 1", "npc_chapman: plot_wall talk_chapman_bye")]
    [InlineData("q_chapman_plot", "q_hook", "met_chapman 1, ferry_bell 1, hook 2", "npc_chapman: plot_wall talk_chapman_bye")]
    [InlineData("q_innkeeper_bread", "q_widow_letter", "met_innkeeper 1, barrels_asked 1, camp_fed 1, letter_given 1", "npc_innkeeper: night_bread_barn talk_innkeeper_bye")]
    [InlineData("q_herbwife_cough", "q_plain_water", "met_herbwife 1, wig_asked 1, heard_of_gran 1, wig_given 1, bottles_given 1, camp_people 2", "npc_herbwife: cough_self talk_herbwife_bye")]
    [InlineData("q_small_shoe", "q_small_cross", "met_tib 1, beetle_buried 1, met_smith 1, hinge_asked 1, small_shoe 1", "npc_tib: small_shoe_two, npc_smith: small_shoe_fits talk_smith_bye")]
    [InlineData("q_flour", "q_fourpence", "labour_met 1", "npc_jenkin: fourpence_later flour_give", "flour 2")]
    [InlineData("q_smith_bench", "q_house_wick", "found_wick 1, round_done 1, bench_asked 1, camp_people 9", "npc_refugee_coffin_maker: camp_bye name_wick_3 bench_give", "nails 12")]
    [InlineData("q_loan", "q_toll", "toll 1, loan 1, loan_until 70, money 20", "npc_refugee_moneylender: loan_pay")]
    [InlineData("q_loan", "q_toll", "toll 1", "npc_refugee_moneylender: loan_ask loan_leave")]
    [InlineData("q_road_hal", "q_river", "met_crane 1, camp_fed 1, camp_people 8, river 1", "npc_master_alarich: camp_ask_tents")]
    [InlineData("q_herbwife_bottles", "q_plain_water", "met_herbwife 1, wig_asked 1, heard_of_gran 1, wig_given 1, plain_water 1", "npc_herbwife: talk_leave bottles_give talk_herbwife_bye", "potion_health 1, potion_vigour 1, goo_green 1")]
    [InlineData("q_small_shoe", "q_button", "met_smith 1, hinge_asked 1, small_shoe 2, button_round 1", "npc_smith: small_shoe_fits talk_smith_bye")]
    [InlineData("q_smith_round", "q_toll", "met_smith 1, hinge_asked 1, hinge_given 1, toll 3", "npc_smith: round_on round_steady round_hush talk_smith_bye")]
    public void What_somebody_waits_for_holds_up_no_other_errand(string errand, string waiting, string before, string visits, string goods = "") =>
        Accomplish(errand, before + ", day 62", goods, visits, waiting);

    /// <summary>Nobody's list still wants what he has; he needn't be talked to first.</summary>
    [Theory]
    [InlineData("npc_widow", "widow_cow", "met_widow 1, cow_asked 1", "rope 1", "cow: cow_rope")]
    [InlineData("npc_smith", "smith_bench", "round_done 1, bench_asked 1, camp_people 9", "nails 12", "npc_refugee_coffin_maker: bench_give")]
    public void Who_has_got_what_he_asked_for_has_it_off_his_list(string who, string task, string before, string goods, string visits)
    {
        var asks = MainGame.me.save.known_npcs.GetOrCreateNPC(who);
        // The wish is put on the list by hand, as if it had been spoken of before. The task's name
        // is also the end of the quest's, so widow_cow belongs to q_widow_cow.
        asks.SetQuestState(task, KnownNPC.TaskState.State.Visible);
        Accomplish($"q_{task}", before + ", day 62", goods, visits);
        Assert.Equal(KnownNPC.TaskState.State.Complete, asks.GetQuestState(task));
    }

    [Fact]
    public void Where_Oswin_would_like_to_sit_is_on_the_list_however_much_else_there_is()
    {
        Begin("met_priest 1, credits_seen 1, day 62");
        foreach (var other in (string[])["q_toll", "q_hook", "q_heart", "q_bucket"]) Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>(other)!);
        FlowScriptEngine.SetEnabled(true);
        Meet("npc_priest");
        // Waiting for third_row alone could stop in the middle of the talk; the quest is looked
        // for only when the conversation is over.
        Assert.True(Headless.Until(Talk(new(["third_row_you", "talk_priest_bye"]), static () => Keeper.GetParamInt("third_row") == 1 && !Conversation.is_going_on), 60));
        Assert.True(Quests.IsQuestCurrent("q_third_row"));
    }

    /// <summary>The pulpit is open once a week, a bucket fills overnight, an empty table has no heart, and Godrun asks again tomorrow.</summary>
    [Theory]
    [InlineData("q_porch", "porch 1, porch_from 4, sermons_given 4, prayed_this_week 1", "prayed_this_week 0")]
    [InlineData("q_third_row", "third_row 1, third_row_from 4, sermons_given 4, prayed_this_week 1", "prayed_this_week 0")]
    [InlineData("q_third_row", "third_row 1, third_row_from 4, sermons_given 4, prayed_this_week 1", "sermons_given 5")]
    [InlineData("q_bucket", "bucket 2, bucket_hung 62, day 62", "day 63")]
    [InlineData("q_bucket", "bucket 1", "", "bucket")]
    [InlineData("q_heart", "heart 1", "hearts_out 1")]
    [InlineData("q_smith_round", "round_again 63, day 62", "day 63")]
    public void Nobody_is_led_where_he_would_have_to_wait(string errand, string before, string then, string brings = "")
    {
        Set(before);
        // The hour is fixed, so between the two readings only what then and brings change can turn
        // the answer.
        TimeOfDay.SetTimeK(NOON);
        var ready = GameBalance.me.GetData<QuestDefinition>(errand)!.ready_when;
        // This reading guards the second: an errand that was ready from the start would prove
        // nothing. With the bucket hung on day 62, it must not be ready on 62 and must be on 63.
        Assert.False(ready.EvaluateBoolean());
        Set(then);
        if (brings != "") Keeper.AddToInventory(brings, 1);
        Assert.True(ready.EvaluateBoolean());
    }

    /// <summary>She has waited with them since he did nothing but dig up here.</summary>
    [Fact]
    public void Sedge_sees_no_lack_of_dust_on_who_has_been_below()
    {
        Begin("met_herbwife 1, wig_asked 1, heard_of_gran 1, found_osier 1, day 62");
        Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_two_bottles")!);
        FlowScriptEngine.SetEnabled(true);
        Meet("npc_herbwife");
        var is_said = false;
        var talks = Talk(new(["two_bottles_take"]), static () => Quests.IsQuestSucced("q_two_bottles"));
        // The line is looked for on every pass, since a bubble may be gone again by the end of the
        // talk; |= keeps a single sighting. talks() runs on each pass too, because it is what
        // gives the reply and tells when the quest has succeeded.
        Assert.True(Headless.Until(() => { is_said |= IsSaid("two_bottles_1"); return talks(); }, 60));
        Assert.False(is_said);
    }

    /// <summary>Not even that there are three lying about.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void Wat_says_nothing_at_his_cart_while_he_has_no_voice(int guests)
    {
        Begin("buried 4, day 62");
        for (var i = 0; i < guests; i++) Keeper.DropItem(MainGame.me.save.GenerateBody(1, 3)!);
        FlowScriptEngine.SetEnabled(true);
        Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_hoarse")!);
        var (is_over, speaks) = (false, false);
        GS.RunFlowScript("carter_arrives", _ => is_over = true);
        // Ends at the first bubble or when the script is over. Either way the wait succeeds, so a
        // spoken word fails at the next assertion, and a cart that never gets done fails here.
        Assert.True(Headless.Until(() => (speaks |= SpeechBubbleGUI.all.Count > 0) || is_over, 120));
        Assert.False(speaks);
        MainGame.me.save.day += 2;
        Assert.False(GameBalance.me.GetData<QuestDefinition>("q_three_apples")!.IsReadyToStart(Quests));        // it would be over before he can ask for them
    }

    [Fact]
    public void Wat_tells_the_keeper_what_has_become_of_a_guest_who_was_left_lying()
    {
        Begin("buried 4, day 9");
        var guest = MainGame.me.save.GenerateBody(1, 3)!;
        // With so little left, the body counts as one who was left lying, without days having to
        // pass first.
        guest.durability = 0.05f;
        Keeper.DropItem(guest);
        FlowScriptEngine.SetEnabled(true);
        var has_come = false;
        GS.RunFlowScript("carter_arrives", _ => has_come = true);
        Assert.True(Headless.Until(() => has_come, 120));
        Headless.Seconds(3);
        // The script is over and three more seconds have passed, yet nothing is told, for the
        // keeper isn't at the cart. Only after he is put one cell beside it must the parameter go
        // to 1.
        Assert.Equal(0, Keeper.GetParam("spoilt_told"));
        Keeper.Node.Position = WorldMap.GetGDPointByGDTag("gd_cart")!.Node.Position + new System.Numerics.Vector2(SnorvConsts.GRID_SIZE, 0);
        Assert.True(Headless.Until(static () => Keeper.GetParam("spoilt_told") == 1, 30));
    }

    /// <summary>Hob's slate is about whoever came on the cart, and the people from Ferring never drank there. Nobody is seen off twice.</summary>
    [Theory]
    [InlineData("", "body", 2)]
    [InlineData("row_osier", "bones_osier", 1)]
    [InlineData("", "body", 1, 19)]
    public void Only_a_guest_is_seen_off(string tag, string who, int slate, int buried_on = 0)
    {
        Begin("slate 1, day 20");
        var grave = Place("grave_empty", 0, 2);
        grave.custom_tag = tag;
        grave.data.inventory.Add(new Item(who));
        grave.data.inventory[^1].SetParam("buried_on", buried_on);
        Assert.True(grave.components.craft.CraftAsPlayer(GameBalance.me.GetData<CraftDefinition>("bury")));
        // The work is started as the player would start it and then pushed to its end, so that no
        // time has to be played. ProcessFinishedCraft comes after the start because it finishes
        // the craft that is running.
        grave.progress = 1;
        grave.components.craft.ProcessFinishedCraft();
        Assert.Equal("grave_ground", grave.obj_id);
        // The slate starts at 1. A body in an untagged grave with buried_on 0 makes it 2; the
        // bones in row_osier and the body already buried on day 19 leave it at 1.
        Assert.Equal(slate, Keeper.GetParamInt("slate"));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(19, 0)]
    public void Who_is_dug_up_and_burnt_was_seen_off_before(int buried_on, int seen_off)
    {
        Begin("seen_off 0, day 20");
        var pyre = Place("mf_crematorium", 0, 2);
        Keeper.AddToInventory("coal", 2);
        var guest = new Item("body");
        // The day is 20, so 19 means that he was buried yesterday and counted then; 0 means that
        // he hasn't been buried yet.
        guest.SetParam("buried_on", buried_on);
        pyre.data.inventory.Add(guest);
        Assert.True(pyre.components.craft.CraftAsPlayer(GameBalance.me.GetData<CraftDefinition>("burn_body")));
        pyre.progress = 1;
        pyre.components.craft.ProcessFinishedCraft();
        Assert.Null(pyre.GetBodyFromInventory());
        Assert.Equal(seen_off, Keeper.GetParamInt("seen_off"));
    }

    /// <summary>He gives these replies, one after the other.</summary>
    private static void TalkThrough(string who, params string[] replies)
    {
        Meet(who);
        // Talk takes each reply out of the queue as it is given, so an empty queue means that all
        // of them were offered in this order. The method returns with the last reply and not with
        // the end of the talk, which callers have to wait for themselves if they need it.
        var left = new Queue<string>(replies);
        Assert.True(Headless.Until(Talk(left, () => left.Count == 0), 60), $"{who} waits for {string.Join(", ", left)}");
    }

    [Fact]
    public void Perkin_no_longer_says_that_nobody_sends_him_to_bed_after_somebody_has()
    {
        Begin("heir 1, day 20");
        FlowScriptEngine.SetEnabled(true);
        Keeper.AddToInventory("candle", 1);
        Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_heir")!);
        TalkThrough("npc_marquis_teodoro_jr", "heir_candle");
        Assert.True(Headless.Until(static () => !Conversation.is_going_on && !Borrowed.is_control_taken, 120));
        Headless.Seconds(1);
        Assert.Equal(1, WorldMap.GetWorldGameObjectByObjId("npc_marquis_teodoro_jr")!.GetParamInt("met"));
    }

    [Fact]
    public void Gammer_Rudd_says_that_she_forgets_nothing_before_she_begins_to()
    {
        Begin("found_osier 1, day 12");
        FlowScriptEngine.SetEnabled(true);
        // There is no assertion besides the one inside TalkThrough: a reply that comes out of
        // order or not at all runs it into its limit.
        TalkThrough("npc_refugee_1", "camp_ask_more", "name_osier_2", "name_osier_7");
    }

    [Fact]
    public void Marjory_sells_what_the_soup_needs_that_she_waits_for()
    {
        Begin("found_thorn 1, day 20");
        FlowScriptEngine.SetEnabled(true);
        TalkThrough("npc_refugee_cook", "camp_bye", "name_thorn_4", "talk_trade");
        Assert.True(Headless.Until(static () => GUIElements.me.vendor.is_shown, 5));
    }

    /// <summary>An older game may have a grave there, and whoever lies in it goes with it.</summary>
    [Theory]
    [InlineData("small_grave_asked", "small_grave", "small_plot", Churchyard.GRAVE)]
    [InlineData("plough_stands", "plough_place", "paid_plough", "camp_bench")]
    public void What_an_older_game_has_built_makes_room_for_what_comes(string story, string place, string thing, string built)
    {
        Begin("day 62");
        GS.RunFlowScript("camp_first");
        FlowScriptEngine.SetEnabled(true);
        Headless.Seconds(2);
        var point = WorldMap.GetGDPointByGDTag(place)!.Node.Position;
        var old = WorldMap.SpawnWGO(MainGame.me.world_root, built, new System.Numerics.Vector3(point, 0));
        if (built == Churchyard.GRAVE) old.AddToInventory("body", 1);
        // Noted after the old thing stands and before the story runs. People are left out, since
        // they may walk about meanwhile, and so is the old thing, which is the one that is to
        // move.
        var others = WorldMap.objs.Where(wgo => wgo != null && wgo != old && !wgo.components.character.enabled).ToDictionary(static wgo => wgo, static wgo => wgo.pos);
        var zone = old.GetMyWorldZone();
        Meet("npc_reeve");
        Conversation.End();
        GS.RunFlowScript(story);
        // The wait ends when the new thing exists, whether or not the reply was asked for, so the
        // same list serves both rows.
        Assert.True(Headless.Until(Talk(new(["small_grave_what"]), () => WorldMap.GetWorldGameObjectByObjId(thing, true) != null), 60));
        // More than half a cell from the point means that it has made way; less than four cells
        // means that it hasn't been sent far off. Its zone must stay the same too.
        Assert.True(System.Numerics.Vector2.Distance(old.pos, point) is > SnorvConsts.GRID_SIZE / 2 and < 4 * SnorvConsts.GRID_SIZE, $"it stands at {old.grid_pos}");
        Assert.Equal(zone, old.GetMyWorldZone());
        // What has gone from the world meanwhile passes as null; whatever is left must be exactly
        // where it was.
        Assert.All(others, static known => Assert.True(known.Key == null || known.Key.pos == known.Value));
    }

    [Fact]
    public void The_archdeacon_does_his_sum_also_while_his_paper_waits_for_nails()
    {
        var pulpit = WorldMap.GetWorldGameObjectByObjId("church_pulpit")!.Node.Position3;
        for (var row = 1; row < 3; row++) WorldMap.SpawnWGO(MainGame.me.world_root, "church_font", pulpit - new System.Numerics.Vector3(0, row * SnorvConsts.GRID_SIZE, 0));
        // The last argument names q_chair as the errand that waits meanwhile. With chair at 1 and
        // no nails among the goods it can't be finished, so the audit has to come to its end
        // beside it.
        Accomplish("q_audit", "met_archdeacon 1, chair 1, day 62", "", "npc_archdeacon: chair_later", "q_chair");
        Assert.NotNull(WorldMap.GetWorldGameObjectByObjId("npc_archdeacon", true));         // or nobody would ever take the nails
        // The second audit starts at the end of a day. He is on the map already because of his
        // chair, so it must use him and not bring another, which the count of one at the end
        // checks.
        Quests.CheckKeyQuests("end_of_day");
        Headless.Seconds(3);
        Assert.True(Quests.IsQuestCurrent("q_audit_second"));
        Assert.Single(WorldMap.GetWorldGameObjectsByObjId("npc_archdeacon"));
    }

    /// <summary>Also whoever has left the first sum for so long that it lies there when he brings his paper.</summary>
    [Fact]
    public void The_archdeacon_stays_on_his_chair_until_he_has_counted()
    {
        Accomplish("q_chair", "met_archdeacon 1, day 62", "nails 4", "npc_archdeacon: chair_marsh chair_nail chair_paper", "q_audit");
        Assert.False(MainGame.me.save.game_logics.ForceExecuteCond("chair_is_left"));
        Assert.NotNull(WorldMap.GetWorldGameObjectByObjId("npc_archdeacon", true));
    }

    [Fact]
    public void The_archdeacon_leaves_his_chair_also_after_loading()
    {
        Begin("chair 2, day 62");
        FlowScriptEngine.SetEnabled(true);
        Assert.True(MainGame.me.save.game_logics.ForceExecuteCond("chair_is_visited"));
        Assert.True(Headless.Until(static () => WorldMap.GetWorldGameObjectByObjId("npc_archdeacon", true) != null, 5));
        SaveLeaveAndReturn();
        // After loading, the man on the map comes from the save and not from the script that
        // brought him, and the leaving has to find him all the same.
        Assert.True(MainGame.me.save.game_logics.ForceExecuteCond("chair_is_left"));
        Assert.True(Headless.Until(static () => WorldMap.GetWorldGameObjectByObjId("npc_archdeacon", true) == null, 5));
    }

    /// <summary>He does nothing of it, and still hears of something new, while his list stays short.</summary>
    [Theory]
    [InlineData("credits_seen 1, heard_bell 1, labour_met 1, met_archdeacon 1, camp_people 10, day 60")]
    [InlineData("day 40")]
    [InlineData("day 40, money 300")]
    public void Every_second_quiet_day_brings_one_new_errand_however_long_somebody_stays(string before)
    {
        const int most_that_can_wait = 6;
        Begin(before);
        var first = MainGame.me.save.day + 1;
        // Lets the errands that the given past has already earned start today. They carry today's
        // number, which lies before first, so they don't count as news below.
        for (var morning = 0; morning < 8; morning++) Quests.CheckKeyQuests("wake_up");
        // quiet counts the days without news and starts at 1, as if the day before had brought
        // some. News sets it to 0 and the loop makes it 1 for the next day: one empty day passes,
        // a second one makes it 2 and fails. From day 40 the loop runs from 41 to 100.
        for (var (day, quiet) = (first, 1); day < first + 60; day++, quiet++)
        {
            MainGame.me.save.day = day;
            Quests.CheckKeyQuests("wake_up");
            var news = Quests.GetCurrentQuests().Where(quest => quest.definition.quest_visible && quest.start_time == day).Select(static quest => quest.definition.id).ToList();
            Assert.True(news.Count < 2, $"day {day}: {string.Join(' ', news)}");
            if (news.Count > 0) quiet = 0;
            Assert.True(quiet < 2, $"nothing new on day {day}");
            // He finishes nothing in this loop, so wants could pile up day after day; the game
            // itself has to hold new ones back.
            Assert.InRange(Quests.CountWants(), 0, most_that_can_wait);
        }
    }

    /// <summary>The played lives know what each of them needs and to whom it goes.</summary>
    [Fact]
    public void What_comes_round_again_can_be_handed_over()
    {
        Begin(EVERYBODY_KNOWN);
        FlowScriptEngine.SetEnabled(true);
        var stuck = new List<string>();
        foreach (var (errand, deeds) in Plan.Read("anybody.yaml").Errands)
        {
            if (deeds[0].StartsWith("rich", StringComparison.Ordinal)) continue;
            // A deed is split at its spaces: have nails 12 brings twelve, and have candle brings
            // one, since a missing third word counts as 1.
            foreach (var need in deeds.Where(static deed => deed.StartsWith("have ", StringComparison.Ordinal)).Select(static deed => deed.Split(' '))) Keeper.AddToInventory(need[1], need.Length > 2 ? int.Parse(need[2]) : 1);
            Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>(errand)!);
            TimeOfDay.SetTimeK(NOON);
            Headless.Seconds(1);
            // The last deed has to be the visit: its second word is who is met, and all after it
            // are the replies in their order.
            var visit = deeds[^1].Split(' ');
            Meet(visit[1]);
            // A failure is noted and the round goes on, so that the message at the end names every
            // stuck errand and not just the first. All of them share one game, hence the wait
            // until the talk and every window are closed before the next begins.
            if (!Headless.Until(Talk(new(visit[2..]), () => Quests.IsQuestSucced(errand) && !Conversation.is_going_on && BaseGUI.all_guis_closed), 40)) stuck.Add(errand);
            Headless.Seconds(2);
        }
        Assert.True(stuck.Count == 0, string.Join(' ', stuck));
    }

    /// <summary>
    /// Another test appends its money to this list with a comma of its own, so it must not end with
    /// one.
    /// </summary>
    private const string EVERYBODY_KNOWN = "met_smith 1, hinge_asked 1, hinge_given 1, round_done 1, met_innkeeper 1, barrels_asked 1, night_bread 1, met_reeve 1, tallies_sold 1, met_widow 1, cow_asked 1, met_herbwife 1, wig_asked 1, heard_of_gran 1, third_row 2, met_chapman 1, ferry_bell 1, plot_shown 1, met_tib 1, beetle_buried 1, small_cross 1, met_hermit 1, met_crane 1, camp_fed 1, crane_on_time 1, labour_met 1, jenkin_still_here 1, met_carter 1, day 30";

    /// <summary>Each of them costs, stays where everybody sees it, and lets somebody think of the next one.</summary>
    [Fact]
    public void What_silver_is_good_for_stands_in_the_village_afterwards()
    {
        // The six works must use up exactly 349, for nothing may be left at the end; whoever
        // changes a price has to change this sum too.
        Begin(EVERYBODY_KNOWN + ", money 349");
        FlowScriptEngine.SetEnabled(true);
        // One name serves throughout: lamps gives the quest q_lamps, the reply lamps_pay and the
        // point gd_lamps.
        foreach (var (errand, who) in (ReadOnlySpan<(string, string)>)[("lamps", "npc_innkeeper"), ("tubs", "npc_reeve"), ("willows", "npc_herbwife"), ("second_angel", "npc_priest"), ("plinth", "npc_chapman"), ("marble_goose", "npc_tib")])
        {
            Assert.False(Stands(errand));
            Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_" + errand)!);
            Meet(who);
            Assert.True(Headless.Until(Talk(new([errand + "_pay"]), () => Quests.IsQuestSucced("q_" + errand)), 60), $"{errand} doesn't come");
            Headless.Seconds(3);
        }
        Assert.Equal(0, Keeper.data.money);
        SaveLeaveAndReturn();
        Assert.True(Stands("lamps") && Stands("marble_goose"));

        static bool Stands(string what) => WorldMap.GetGDPointByGDTag("gd_" + what)!.Node.Active;
    }

    [Fact]
    public void Who_goes_to_bed_with_somebody_on_his_shoulder_still_ends_the_seventh_day()
    {
        Begin("seventh_day_runs 0");
        FlowScriptEngine.SetEnabled(true);
        // Taken up before the script starts, so that his hands are already full when it wants
        // them.
        Keeper.components.character.SetOverheadItem(MainGame.me.save.GenerateBody(1, 3)!);
        GS.RunFlowScript("seventh_day");
        Headless.Seconds(12);                               // what was to happen waits for his hands
        Keeper.Node.Position = WorldMap.GetGDPointByGDTag("gd_player_respawn")!.Node.Position;
        CameraTools.MoveToPos(Keeper.Node.Position);
        Headless.Seconds(1);
        WorldMap.GetWorldGameObjectByCustomTag("hero_bed")!.Interact(Keeper, true);
        Assert.True(Headless.Until(Talk(new(["sleep_ends_day"]), static () => GUIElements.me.credits.is_shown), 120), "no credits");
        GUIElements.me.credits.OnClosePressed();
    }

    [Fact]
    public void A_churchyard_that_is_worth_less_than_nothing_can_still_become_worth_more()
    {
        var churchyard = WorldZone.GetZoneByID(Churchyard.ZONE)!;
        var guest = churchyard.GetZoneWGOs().Select(static wgo => wgo.GetBodyFromInventory()).OfType<Item>().First();
        for (var slip = 0; slip < 9; slip++) guest.inventory.Add(new("surgeon_mistake", 1));
        FlowScriptEngine.SetEnabled(true);
        // The quest measures the churchyard against its worth at the start, so the slips must be
        // in place already.
        Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_week_worth")!);
        Headless.Seconds(1);
        Quests.CheckQuestsState();
        Assert.True(Quests.IsQuestCurrent("q_week_worth"));
        // The slip added last is the last entry, so just one goes, and the worth rises a little
        // while the total stays below zero. That rise alone has to end the quest.
        guest.inventory.RemoveAt(guest.inventory.Count - 1);
        Quests.CheckQuestsState();
        Assert.True(churchyard.GetTotalQuality() < 0);
        Assert.False(Quests.IsQuestCurrent("q_week_worth"));
    }

    /// <summary>White skulls are filled by marker and fence, and then nothing adds to them.</summary>
    [Fact]
    public void What_was_made_for_a_grave_leads_to_one_that_is_worth_more_with_it()
    {
        // Both hold the same kind of guest. The grave with the stone is nearer, at 1 against 2, so
        // whenever plain is found, distance alone hasn't decided it.
        var (full, plain) = (Bury("gravestone_stone", 1), Bury("gravecross_wood", 2));
        Assert.Null(Churchyard.FindNearestBare());
        Keeper.AddToInventory("gravefence_wood", 1);
        Assert.Same(plain, Churchyard.FindNearestBare());
        plain.AddToInventory("gravefence_wood", 1);
        // The fence is still in his own inventory, but neither grave gains by another.
        Assert.Null(Churchyard.FindNearestBare());
        Keeper.AddToInventory("gravestone_stone", 1);
        // plain has a marker already, but only a wooden one, and a stone one would still add to
        // it.
        Assert.Same(plain, Churchyard.FindNearestBare());
        // Bury puts the marker last, so this takes the stone away; full can gain again and, being
        // nearer, wins over plain.
        full.data.inventory.RemoveAt(full.data.inventory.Count - 1);
        Assert.Same(full, Churchyard.FindNearestBare());

        static WorldGameObject Bury(string marker, float away)
        {
            var grave = Place(Churchyard.GRAVE, away, 0);
            var guest = new Item("body", 1) { sub_name = "guest_miller_1", inventory = [new("flesh:flesh", 1), new("skin:skin", 1), new("bone", 1), new("skull", 1)] };
            // The whole inventory is replaced, guest first and marker last; equal guests leave
            // marker and distance as the only differences between the graves.
            grave.data.inventory = [guest, new(marker, 1)];
            return grave;
        }
    }
}
