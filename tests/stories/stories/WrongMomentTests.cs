/*
 * Breaks in on the game at bad moments, with a death between two floors, a speaker destroyed in
 * mid-sentence or a return to the menu during a scene, and checks that control comes back and
 * nothing is lost. The constructor only switches scripts on; a test sets its own scene, causes the
 * interruption, lets simulated time pass and looks at the state left behind. IsFree is the shared
 * measure of whether the player has been let go. Many tests also want Errors to be empty, so an
 * interruption that is outlived but leaves an error behind still fails.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Somebody dies, leaves, is gone or full at the worst moment. Nobody may be locked in, and nothing lost.</summary>
public sealed class WrongMomentTests : KeeperFixture
{
    private static readonly string[] _scenes = ["gate_meeting", "that_night", "seventh_night", "inn_event", "cow_found", "house_named", "audit", "halt_opens"];

    public WrongMomentTests() => FlowScriptEngine.SetEnabled(true);

    /// <summary>
    /// The four are asked together because each can hold the player without the others. The time
    /// scale must be exactly 1, so a slowed or hurried clock counts as not free.
    /// </summary>
    private static bool IsFree => !Borrowed.is_control_taken && MainGame.me.player_char!.control_enabled && !MainGame.paused && Time.Scale == 1;

    [Theory]
    [InlineData(0, 2)]                              // at once, on the way to the next floor
    [InlineData(1, 2)]
    [InlineData(0.3f, 0)]                           // while he climbs out
    public void Who_dies_between_two_floors_wakes_at_home(float after, int next)
    {
        MainGame.me.TeleportToDungeonLevel(1);
        Headless.Seconds(0.5f);
        // A next of 0 stands for no further floor: he leaves by the climbing script instead.
        if (next > 0) MainGame.me.TeleportToDungeonLevel(next);
        else GS.RunFlowScript("climb_out");
        // With 0 no time passes at all, and he dies before the second teleport has had a single
        // frame.
        if (after > 0) Headless.Seconds(after);
        Keeper.hp = 0;
        Assert.True(Headless.Until(static () => GUIElements.me.dialog.is_shown, 5));
        // The dead get null for an answer, so no third floor may begin to load behind the dialog.
        Assert.Null(MainGame.me.TeleportToDungeonLevel(3));
        Headless.Seconds(1);
        GUIElements.me.dialog.OnClosePressed();
        Assert.True(Headless.Until(static () => IsFree && !Keeper.is_dead, 10));
        Headless.Seconds(3);
        // A veil above 0 would mean that the fade which his death broke into was never brought to
        // its end, and he would wake in the dark.
        Assert.Equal((false, 0), (MainGame.me.dungeon_root!.dungeon_is_loaded_now, MainGame.me.world_cam!.Veil.A));
        Assert.True(Vector2.Distance(Keeper.pos, WorldMap.GetGDPointByGDTag("gd_player_respawn")!.Node.Position) < SnorvConsts.GRID_SIZE);
        Assert.Empty(Errors);
    }

    /// <summary>He would have gone on with it from his bed, or got up before he has come to.</summary>
    [Theory]
    [InlineData("anvil")]
    [InlineData("pond_mill")]
    [InlineData("npc_smith")]
    public void Who_dies_before_something_has_it_no_longer_open(string what)
    {
        Wear("fishing_rod_1");
        var thing = Place(what, 1, 0);
        if (what == "npc_smith") GUIElements.me.vendor.Open(thing);
        else if (what == "pond_mill") GUIElements.me.Find<FishingGUI>()!.Open(thing);
        else GUIElements.me.OpenCraftGUI(thing);
        Headless.Seconds(0.5f);
        // Without this the single dialog below would prove nothing, for there might have been no
        // window to close.
        Assert.False(BaseGUI.all_guis_closed);
        Keeper.hp = 0;
        Assert.True(Headless.Until(static () => GUIElements.me.dialog.is_shown, 5));
        Assert.Same(GUIElements.me.dialog, Assert.Single(BaseGUI.opened_windows));
        Assert.False(MainGame.me.player_char!.control_enabled);
        GUIElements.me.dialog.OnClosePressed();
        Assert.True(Headless.Until(static () => IsFree && !Keeper.is_dead, 10));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_floor_that_was_designed_anew_opens_and_a_broken_one_stays_shut()
    {
        // The first visit is made with the old design, so that the second meets a floor already
        // known under another one.
        Visit(1);
        // The game reads these same preset objects, so walkers swapped here take effect there, and
        // the finally block has to put them back for the tests that follow.
        var design = Resources.Load<DungeonPreset>(DungeonPreset.DUNGEON_PRESET_PATH + "1")!;
        var other = Resources.Load<DungeonPreset>(DungeonPreset.DUNGEON_PRESET_PATH + "9")!;
        var (walker, sides, rooms) = (design.main_walker, design.sub_walkers, design.main_walker.rooms);
        try
        {
            (design.main_walker, design.sub_walkers) = (other.main_walker, other.sub_walkers);
            Visit(1);
            Assert.Empty(Errors);
            // A walker without rooms cannot make a floor. The teleport must then answer null
            // before it has moved the keeper or taken his control.
            design.main_walker = new() { rooms = [] };
            var place = Keeper.pos;
            Assert.Null(MainGame.me.TeleportToDungeonLevel(1));
            Assert.Equal((place, true), (Keeper.pos, IsFree));
        }
        finally
        {
            (design.main_walker, design.sub_walkers) = (walker, sides);
        }

        static void Visit(int level)
        {
            Assert.NotNull(MainGame.me.TeleportToDungeonLevel(level));
            Headless.Seconds(1);
            GS.RunFlowScript("climb_out");
            // The floor has to be gone and the keeper moving again before the next visit, or that
            // teleport would begin during this one.
            Assert.True(Headless.Until(static () => !MainGame.me.dungeon_root!.dungeon_is_loaded_now && !Keeper.dont_update, 5));
        }
    }

    /// <summary>He leaves for the menu while somebody speaks, walks, waits or fades.</summary>
    [Fact]
    public void Whoever_leaves_in_the_middle_of_a_scene_begins_a_clean_game()
    {
        // A fixed seed gives the same moments on each run, from 0 to just under 6 seconds into a
        // scene, so a failure can be repeated.
        var random = new Random(5);
        // A round is played in the game that the round before has begun, so what one scene leaves
        // behind can also trip the next.
        foreach (var scene in _scenes)
        {
            GS.RunFlowScript(scene);
            Headless.Seconds(random.NextSingle() * 6);
            // Opened by hand, so that there is surely a window for the return to the menu to put
            // away; it is looked at below.
            GUIElements.me.relation.Open(WorldMap.GetWorldGameObjectByObjId("npc_innkeeper")!);
            GUIElements.me.ingame_menu.ReturnToMainMenu();
            Headless.Seconds(1.5f);
            Assert.True(GUIElements.me.main_menu.is_shown_and_top, $"no menu after {scene}");
            Assert.Equal((1, 0, false), (Time.Scale, SpeechBubbleGUI.all.Count, GUIElements.me.relation.Node.Active));
            GUIElements.me.saves.OnSelectSlotPressed(null);
            WaitForGame();
            Assert.True(IsFree, $"not free after {scene}");
        }
    }

    [Fact]
    public void Who_is_gone_while_he_speaks_holds_nobody_up()
    {
        var (over, hob) = (0, WorldMap.GetWorldGameObjectByObjId("npc_innkeeper")!);
        Keeper.Node.Position = hob.pos + new Vector2(90, 0);
        Headless.Seconds(1);
        hob.Say("talk_tib_1", () => over++);
        Headless.Seconds(0.5f);
        // Noted before he is destroyed, since his bubble is looked up by this id afterwards.
        var name = hob.unique_id;
        hob.DestroyMe();
        Headless.Seconds(1);
        // The callback must come exactly once: at 0 whoever waits for the line would wait for
        // ever, and at 2 he would go on twice.
        Assert.Equal((1, false), (over, SpeechBubbleGUI.all.ContainsKey(name)));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(0, 0.9f)]
    [InlineData(0.9f, 0)]
    public void Who_waits_for_his_answer_stays_the_one_he_talks_with(float x, float y)
    {
        Hold(Key.W, 0.03f);
        var hob = Place("npc_innkeeper", x, y);
        hob.Interact(Keeper, true);
        Assert.True(Headless.Until(static () => MultiAnswerGUI.offered.Count > 0, 30));
        // She comes halfway between the two: with the innkeeper at (0, 0.9) she stands at (0,
        // 0.45). The distance check below makes sure that she really is the nearer one, or keeping
        // him would be no feat.
        var passer_by = Place("npc_widow", x / 2, y / 2);
        Headless.Seconds(0.5f);
        Assert.True(Vector2.Distance(passer_by.pos, Keeper.pos) < Vector2.Distance(hob.pos, Keeper.pos));
        Assert.Same(hob, Keeper.components.interaction.nearest);
        Keeper.components.interaction.nearest = passer_by;          // he had come between them just before the question
        Headless.Seconds(0.5f);
        Assert.Same(hob, Keeper.components.interaction.nearest);
    }

    [Fact]
    public void Who_has_been_spoken_to_from_afar_is_left_when_the_talk_is_over()
    {
        Place("working_table", 0, 0.9f);
        Hold(Key.W, 0.03f);
        var hob = Place("npc_innkeeper", 1.9f, 0);
        hob.Interact(Keeper, true);
        // The bench stands nearer than the innkeeper, so he can be the nearest here only because
        // of the talk. When it ends the bench must take over again.
        Assert.True(Headless.Until(() => Keeper.components.interaction.nearest == hob && GUIElements.me.relation.Node.ActiveSelf, 30));
        Conversation.End();
        MultiAnswerGUI.HideAnyctive();
        Headless.Seconds(1);
        Assert.Equal(("working_table", false), (Keeper.components.interaction.nearest?.obj_id, GUIElements.me.relation.Node.ActiveSelf));
    }

    /// <summary>
    /// At 1.5 tiles he still belongs to the talk, so there is no hint and the key opens nothing. At
    /// 3 tiles he has left it, and the bench answers although the line still stands.
    /// </summary>
    [Theory]
    [InlineData(1.5f, false), InlineData(3, true)]
    public void Who_has_walked_on_from_a_talk_to_his_table_works_there_while_the_last_words_still_stand(float tiles, bool opens)
    {
        Place("working_table", 0, 0.6f);
        var oswin = Place("npc_priest", -tiles, 0);
        Hold(Key.W, 0.03f);
        oswin.Interact(Keeper, true);
        Assert.True(Headless.Until(static () => Conversation.has_a_line, 30));
        Headless.Seconds(0.5f);
        Assert.Equal(opens, InteractionBubbleGUI.FindHint() is not null);
        Tap(Key.E);
        Assert.Equal(opens, GUIElements.me.craft!.is_shown);
    }

    [Fact]
    public void Whoever_bites_and_is_gone_bites_no_more()
    {
        var slug = Place("mob_barrow_slug", 0.8f, 0);
        // An active collider means that the bite is under way, which is the moment to take the
        // slug away.
        Assert.True(Headless.Until(() => slug.components.combat.active_combat_colliders.Count > 0, 10));
        slug.DestroyMe();
        Headless.Frames(2);
        // Read after the slug has gone, so that a bite which landed before does not count against
        // the later comparison.
        var hp = Keeper.hp;
        Headless.Seconds(3);
        Assert.Equal(hp, Keeper.hp);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_station_that_is_taken_down_gives_back_its_labourer_and_all_that_lay_in_it()
    {
        var labourer = Place("npc_worker", 2, 0);
        MainGame.me.save.workers.CreateNewWorker(labourer, "worker_zombie", new Item("body"));
        WorldMap.RemoveZombieWorkerToStock(labourer);
        var bench = Place("working_table", 4, 0);
        WorldMap.SpawnZombieWorkerFromStock(bench, labourer.worker!.GetOverheadItem(), out _, out var done);
        Assert.True(done);
        bench.data.inventory.Add(new("nails", 3));
        // Counted with the three in the bench, before it is taken down; the same sum afterwards
        // rules out both loss and doubling.
        var nails = CountEverywhere("nails");
        bench.components.craft.StartRemovalCraft(GameBalance.me.GetData<ObjectCraftDefinition>("r:working_table")!);
        bench.FinishRemoval();
        Headless.Seconds(2);
        Assert.Equal(nails, CountEverywhere("nails"));
        // The labourer must lie there as exactly one drop, known by his worker id.
        Assert.Single(Drops, drop => drop.res.worker_unique_id == labourer.worker_unique_id);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Refugees_who_are_gone_are_no_longer_counted()
    {
        GS.RunFlowScript("camp_first");
        Headless.Seconds(2);
        RefugeesCampEngine.GetSpawnedRefugeeList()[1].DestroyMe();
        Headless.Frames(3);
        SaveLeaveAndReturn();
        Errors.Clear();                             // it was told, once
        // The first round may still report the missing refugee; this one must be silent, so the
        // loss has to be settled in the save itself.
        SaveLeaveAndReturn();
        Assert.Equal(2, RefugeesCampEngine.refugees_count);
        RefugeesCampEngine.FeedRefugeeForCycle(1);
        Assert.Empty(Errors);
    }
}
