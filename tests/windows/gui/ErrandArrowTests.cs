/*
 * Checks which errand the arrow points to and which lines stay when the quest list folds. Has
 * replaces the current quests and redraws the list, StandAt moves the keeper, and Arrow is then
 * read: goal is a world object, target also covers things that lie on the ground. Folded walks him
 * about until the list has folded and returns its lines. The order of errands depends on the day,
 * the hour, what he carries and where he has been, so each test sets these before it looks.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Which of many errands the arrow follows and the folded list names.</summary>
public sealed class ErrandArrowTests : KeeperFixture
{
    private static QuestSystem Quests => MainGame.me.save.quests;
    private static TutorialArrowGUI Arrow => GUIElements.me.tutorial_arrow;

    [Fact]
    public void Who_has_been_where_he_can_do_something_is_not_sent_on_to_where_he_cannot()
    {
        StandAt("gd_cart");
        // He has no planks yet, so the bed is the one goal of these three where he can do
        // something.
        Has("q_planks", "q_first_night", "q_smith_hinge");
        Assert.Equal("bed", Arrow.goal?.obj_id);
        StandAt("gd_player_respawn");
        // Being close to the goal for a while is what counts as having been there, so he is set
        // just beside it and time runs on.
        Keeper.Node.Position = Arrow.goal!.pos - new Vector2(0, 60);
        Headless.Seconds(0.5f);
        StandAt("gd_cart");
        Assert.Equal("bed", Arrow.goal?.obj_id);
        Keeper.AddToInventory("wooden_plank", 12);
        // With twelve planks in his pockets the first errand can be done, and the arrow goes to
        // the chapman.
        Has("q_planks", "q_smith_hinge");
        Assert.Equal("npc_chapman", Arrow.goal?.obj_id);
    }

    [Fact]
    public void Who_has_lost_the_first_soul_is_led_to_the_glass_again()
    {
        // Both stations stand close by, so only the soul he has or lacks decides between them.
        var (glass, ring) = (Place("soul_extractor", 0, 2), Place("soul_healer", 3, 2));
        Has("q_souls_first");
        Assert.Same(glass, Arrow.goal);
        Keeper.AddToInventory("soul_1", 1);
        Headless.Seconds(0.5f);
        Assert.Same(ring, Arrow.goal);
        Keeper.data.RemoveItem("soul_1", 1);
        Headless.Seconds(0.5f);
        Assert.Same(glass, Arrow.goal);
        // A soul inside a bag must count as one he carries, just like one lying loose in his
        // pockets.
        Keeper.data.AddItem(new Item("bag_small", 1) { inventory = [new("soul_1", 1)] });
        Headless.Seconds(0.5f);
        Assert.Same(ring, Arrow.goal);
    }

    /// <summary>
    /// One errand gives different goals: without a sword the arrow leads to the smith, with one to
    /// the hatch.
    /// </summary>
    [Theory]
    [InlineData("q_seek_osier", "", "npc_smith")]
    [InlineData("q_seek_osier", "sword_1", "under_hatch")]
    [InlineData("q_widow_cow", "pickaxe_1", "steep_yellow_blockage")]
    public void It_leads_first_to_what_stands_in_the_way(string errand, string tool, string goal)
    {
        Keeper.AddToInventory("rope", 1);
        if (tool != "") Wear(tool);
        Has(errand);
        Assert.Equal(goal, Arrow.goal?.obj_id);
    }

    [Fact]
    public void A_guest_who_waits_goes_before_the_story_and_is_never_folded_away()
    {
        StandAt("gd_cart");
        Keeper.DropItem(MainGame.me.save.GenerateBody(1, 1)!);
        Has("q_guest_waits", "q_seek_pike", "q_quiet_ground", "q_rockfall", "q_first_sermon", "q_first_night");
        // The guest is a body on the ground and no world object, so it shows in target and is
        // known by its drop component.
        Assert.NotNull(Arrow.target?.Get<DropResGameObject>());
        MainGame.me.save.day = 12;
        // On day 12 the reeve's errand can be done and goes before the guest, whose line must
        // nevertheless stay on the folded list.
        Has("q_guest_waits", "q_reeve_list", "q_seek_pike", "q_quiet_ground", "q_rockfall", "q_first_sermon", "q_first_night");
        Assert.Equal("npc_reeve", Arrow.goal?.obj_id);                  // only today
        Assert.Contains(Folded(), static line => line.StartsWith(NQL.L("qt_q_guest_waits"), StringComparison.Ordinal));
    }

    [Fact]
    public void A_guest_in_the_shut_inn_does_not_keep_the_arrow_from_the_one_at_the_cart()
    {
        TimeOfDay.SetTimeK(0.36f);
        Place("grave_empty", 0, 2);
        // A second body lies in the inn, which is shut at this hour, while the other is dropped
        // beside the keeper at the cart.
        DropResGameObject.Drop(WorldMap.GetGDPointByGDTag("bell_seat_6")!.Node.Position3, new Item("body"), MainGame.me.world_root, Direction.IgnoreDirection);
        StandAt("gd_cart");
        Keeper.DropItem(MainGame.me.save.GenerateBody(1, 1)!);
        Has("q_guest_waits");
        // Both are bodies, so they are told apart by distance: the right one lies within three
        // grid cells of him.
        Assert.InRange(Vector2.Distance(Arrow.target!.Position, Keeper.pos), 0, 3 * SnorvConsts.GRID_SIZE);
    }

    [Fact]
    public void Whoever_answers_only_today_is_led_to_before_the_guests_and_stays_on_the_folded_list()
    {
        StandAt("gd_cart");
        Keeper.DropItem(MainGame.me.save.GenerateBody(1, 1)!);
        MainGame.me.save.day = 5;
        Has("q_six_days", "q_guest_waits", "q_quiet_ground", "q_rockfall", "q_first_sermon", "q_first_night");
        Assert.Equal("npc_smith", Arrow.goal?.obj_id);
        // Visiting the smith without asking takes away his precedence over the guest, but not his
        // line in the list.
        Keeper.Node.Position = Arrow.goal!.pos - new Vector2(0, 60);
        Headless.Seconds(0.5f);
        StandAt("gd_cart");
        Assert.NotNull(Arrow.target?.Get<DropResGameObject>());         // he has been there, and hasn't asked
        Assert.Contains(Folded(), static line => line.StartsWith(NQL.L("qt_q_six_days_5"), StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(0.3f, false)]
    [InlineData(0.7f, true)]
    public void Who_is_nearly_there_is_not_called_back_to_a_guest_who_has_just_come(float way, bool goes_on)
    {
        StandAt("gd_cart");
        Keeper.DropItem(MainGame.me.save.GenerateBody(1, 1)!);
        Keeper.AddToInventory("burial_tally", 1);
        Has("q_sell_tally");
        Assert.Equal("npc_reeve", Arrow.goal?.obj_id);
        // Puts him at 30 or 70 percent of the way from the cart to the reeve. Only in the second
        // case is the new guest left waiting.
        Keeper.Node.Position = Vector2.Lerp(Keeper.pos, Arrow.goal!.pos, way);
        Headless.Seconds(0.5f);
        // Started directly and not through Has, which would clear the errand he is already on.
        Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_guest_waits")!);
        GUIElements.me.quest_list.Redraw();
        Assert.Equal(goes_on, Arrow.goal?.obj_id == "npc_reeve");
    }

    [Fact]
    public void What_he_has_got_hold_of_leads_on_at_once()
    {
        Has("q_rockfall");
        Assert.Equal("working_table", Arrow.goal?.obj_id);
        Keeper.DropItem(new Item("pickaxe_1", 1));
        // Leaves time for the dropped pickaxe to come into his possession; the arrow then skips
        // the table where he would have made one.
        Headless.Seconds(4);
        Assert.Equal("steep_yellow_blockage", Arrow.goal?.obj_id);
    }

    [Theory]
    [InlineData(true, "cow")]
    [InlineData(false, "under_hatch")]
    public void At_the_cow_her_errand_is_shown_and_with_a_rope_it_is_led_to(bool has_rope, string goal)
    {
        Keeper.SetParam("rockfall_cleared", 1);
        if (has_rope) Keeper.AddToInventory("rope", 1);
        StandAt("gd_cart");
        Has("q_widow_cow", "q_seek_pike", "q_quiet_ground", "q_first_sermon", "q_first_night");
        // From the cart both cases lead to the hatch. Only nearness to the cow, together with the
        // rope, changes the goal.
        Assert.Equal("under_hatch", Arrow.goal?.obj_id);
        Keeper.Node.Position = WorldMap.GetWorldGameObjectByObjId("cow")!.pos - new Vector2(3 * SnorvConsts.GRID_SIZE, 0);
        // Folded walks him to and fro for some ten seconds, so he is still near the cow when the
        // goal is read below.
        Assert.Contains(Folded(), static line => line.StartsWith(NQL.L("qt_q_widow_cow"), StringComparison.Ordinal));
        Assert.Equal(goal, Arrow.goal?.obj_id);
    }

    [Fact]
    public void A_folded_list_keeps_no_more_errands_than_there_is_room_for()
    {
        Keeper.SetParam("rockfall_cleared", 1);
        StandAt("gd_cart");
        Keeper.DropItem(MainGame.me.save.GenerateBody(1, 1)!);
        MainGame.me.save.day = 12;
        // Leaves room for two errands, so five of them give two lines and a third for the rest.
        GUIElements.me.quest_list.FitInto(200, 2);
        Has("q_guest_waits", "q_reeve_list", "q_widow_cow", "q_seek_pike", "q_first_night");
        Keeper.Node.Position = WorldMap.GetWorldGameObjectByObjId("cow")!.pos - new Vector2(3 * SnorvConsts.GRID_SIZE, 0);
        Assert.Equal(3, Folded().Count);            // the last line counts the others
    }

    [Fact]
    public void A_folded_list_opens_for_news_but_not_for_what_comes_with_every_cart()
    {
        StandAt("gd_cart");
        Has("q_seek_pike", "q_quiet_ground", "q_rockfall", "q_first_sermon");
        var folded = Folded().Count;
        Assert.Equal(folded, CountAfter("q_guest_waits"));
        Assert.True(CountAfter("q_first_night") > folded);

        // Walks for only a quarter of a second, too short for an opened list to fold again, so the
        // count shows whether the news opened it.
        static int CountAfter(string errand)
        {
            Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>(errand)!);
            GUIElements.me.quest_list.Redraw();
            Hold(Key.A, 0.25f);
            return GUIElements.me.quest_list.table.Node.GetAllBelow<QuestListItemGUI>().Count;
        }
    }

    [Fact]
    public void Who_has_marked_out_a_grave_is_led_from_the_desk_to_it()
    {
        Keeper.DropItem(MainGame.me.save.GenerateBody(1, 1)!);
        Has("q_bury_lighter");
        Quests.CheckQuestsState();
        GUIElements.me.quest_list.Redraw();
        Assert.Equal("dizezoviv_builddesk", Arrow.goal?.obj_id);
        // The plot is placed while build mode is on, as when the keeper marks it out himself, and
        // the arrow is read after leaving it.
        MainGame.me.EnterBuildMode(removing_mode: false);
        var plot = Place("grave_place", 0, 3);
        MainGame.me.ExitBuildMode();
        Assert.Same(plot, Arrow.goal);
    }

    [Fact]
    public void Bones_that_were_put_down_are_led_to_wherever_they_lie()
    {
        var hands = Keeper.components.character;
        hands.SetOverheadItem(new Item("bones_lark", 1));
        Has("q_house_lark");
        Headless.Frames(3);
        Assert.Equal("row_lark", Arrow.goal?.custom_tag);
        // Puts the bones down. The errand must then follow them on the ground, and later on the
        // table, before it leads to the house.
        Tap(Key.E);
        Headless.Seconds(1);
        Assert.Equal("bones_lark", Arrow.target?.Get<DropResGameObject>()?.res.id);
        // The bones on the ground are removed first, so that those on the table are the only ones
        // to be found.
        DropsList.RemoveAllDropsFromTheScene();
        var table = WorldMap.GetWorldGameObjectByObjId("autopsi_table")!;
        table.AddToInventory("bones_lark", 1);
        Headless.Frames(3);
        Assert.Same(table, Arrow.goal);
    }

    [Fact]
    public void Who_stands_still_is_soon_led_to_an_errand_whose_hour_has_come()
    {
        StandAt("gd_cart");
        MainGame.me.save.day = 10;
        EnvironmentEngine.me!.EnableTime(true);
        // The clock runs and stands just before the hour of Pike's errand. Nothing redraws the
        // list by hand afterwards, so the arrow has to notice the change by itself.
        TimeOfDay.SetTimeK(0.248f);
        Has("q_hear_pike", "q_first_night");
        Assert.Equal("bed", Arrow.goal?.obj_id);
        Headless.Seconds(15);
        Assert.Equal("row_pike", Arrow.goal?.custom_tag);
    }

    [Theory]
    [InlineData(0.4f, "bed")]
    [InlineData(0.8f, "bones_lark")]
    public void Nobody_is_led_to_what_he_has_left_in_the_inn_before_it_opens(float hour, string goal)
    {
        TimeOfDay.SetTimeK(hour);
        StandAt("gd_cart");
        DropResGameObject.Restore(new Item("bones_lark", 1), new(WorldMap.GetGDPointByGDTag("bell_stand")!.Node.Position, 0), "");
        Has("q_house_lark", "q_first_night");
        // The bed is a world object and the bones are a drop, so whichever the arrow has is
        // reduced to one id.
        Assert.Equal(goal, Arrow.goal?.obj_id ?? Arrow.target?.Get<DropResGameObject>()?.res.id);
    }

    [Fact]
    public void Who_takes_down_the_first_grave_or_loses_its_cross_is_told_at_once_how_to_begin_again()
    {
        Keeper.SetParam("graves_dug", 1);
        Keeper.DropItem(MainGame.me.save.GenerateBody(1, 1)!);
        var grave = Place("grave_empty", 0, 1);
        Has("q_first_burial");
        grave.MarkForRemoval();
        Hold(Key.W, 0.1f);
        Input.Hold(Key.F);
        // The variable is never set again, so this holds through the type's own equality once the
        // grave has been destroyed. The wait ends after 20 seconds at the latest.
        Assert.True(Headless.Until(() => grave == null, 20));
        Headless.Seconds(0.5f);
        Input.Release(Key.F);
        Assert.Equal("dizezoviv_builddesk", Arrow.goal?.obj_id);

        var own = Place("grave_ground", 0, 1);
        own.data.AddItem(new Item("body", 1) { sub_name = "Ned" });
        Keeper.AddToInventory("gravecross_wood", 1);
        Has("q_set_cross");
        Assert.Same(own, Arrow.goal);
        Headless.Frames(2);
        // Without the cross the grave is no use as a goal, and he is sent to the table where a new
        // one is made.
        Keeper.data.RemoveItem("gravecross_wood", 1);
        Headless.Seconds(0.5f);
        Assert.Equal("working_table", Arrow.goal?.obj_id);
    }

    [Fact]
    public void A_crate_is_made_first_and_then_carried_to_Merrins_pallet_and_that_is_all()
    {
        Keeper.SetParam("crates_from", 1);
        Has("q_week_crate");
        Assert.Equal("working_table", Arrow.goal?.obj_id);
        Keeper.components.character.SetOverheadItem(new Item("crate_carrots", 1));
        // The second errand must not draw the arrow away while the crate is in his hands.
        Has("q_week_crate", "q_first_night");
        var pallet = Arrow.goal!;
        Assert.Equal("merrin_pallet", pallet.obj_id);
        Keeper.Node.Position = pallet.pos - new Vector2(0, 70);
        CameraTools.MoveToPos(Keeper.Node.Position);
        Headless.Frames(20);
        Hold(Key.W, 0.1f);
        Tap(Key.E);
        Assert.True(Quests.IsQuestSucced("q_week_crate"));
    }

    [Fact]
    public void A_task_that_ends_away_from_its_giver_flies_to_his_panel_and_leaves_it()
    {
        var (save, panel) = (MainGame.me.save, GUIElements.me.relation_additional);
        save.SetTaskState("npc_widow", "never_given", KnownNPC.TaskState.State.Complete, null);
        // A task that was never visible to him is completed without any panel; one that he knew of
        // brings it out.
        Assert.False(panel.Node.Active);
        save.known_npcs.GetOrCreateNPC("npc_widow").SetQuestState("widow_letter", KnownNPC.TaskState.State.Visible);
        save.SetTaskState("npc_widow", "widow_letter", KnownNPC.TaskState.State.Complete, null);
        Headless.Frames(3);
        // The mark of the finished task stays on the panel as long as something is still flying to
        // it, and is gone after it has arrived. The panel itself leaves last.
        Assert.NotNull(panel.npc_tasks.GetMarkerPointOfTask("npc_widow", "widow_letter"));
        Assert.NotNull(Scenes.Find<FlyingObject>());
        Headless.Seconds(2.5f);
        Assert.True(panel.Node.Active);
        Assert.Null(panel.npc_tasks.GetMarkerPointOfTask("npc_widow", "widow_letter"));
        Headless.Seconds(3);
        Assert.False(panel.Node.Active);
    }

    /// <summary>
    /// Clears what is under way before it starts the new errands, so a call must name all that are
    /// to run together. The list is redrawn at once, so the arrow can be read without running a
    /// frame.
    /// </summary>
    private static void Has(params string[] errands)
    {
        Quests.GetCurrentQuests().Clear();
        foreach (var id in errands) Quests.StartQuest(GameBalance.me.GetData<QuestDefinition>(id)!);
        GUIElements.me.quest_list.Redraw();
    }

    private static void StandAt(string place)
    {
        Keeper.TeleportToGDPoint(place);
        Headless.Seconds(0.5f);
    }

    /// <summary>The lines that are left when he has been on his feet for a while.</summary>
    private static List<string> Folded()
    {
        // Forty walks of a quarter second make ten seconds on his feet. Left and right alternate,
        // so he ends about where he began and the nearest goals stay the same.
        for (var turn = 0; turn < 40; turn++) Hold(turn % 2 == 0 ? Key.A : Key.D, 0.25f);
        var lines = GUIElements.me.quest_list.table.Node.GetAllBelow<QuestListItemGUI>().ConvertAll(static line => line.txt.Text);
        // Holds for every caller: a folded list has two to four lines, the one that counts the
        // others included.
        Assert.InRange(lines.Count, 2, 4);
        return lines;
    }
}
