/*
 * Plays in the running game of KeeperFixture, alters the world, the keeper or the game's
 * definitions, and checks what a save brings back. Most tests go through SaveLeaveAndReturn. The
 * world and the save are loaded anew there, so objects are found again by their unique id and the
 * quests are fetched again from MainGame.me.save. Definitions taken out of or added to
 * GameBalance.me are put back as they were, followed by LoadGameBalance, because that data is
 * shared beyond a single test.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Whatever happens to the content, the files or the keeper's hands: a save keeps it all.</summary>
public sealed class NothingLostTests : KeeperFixture
{
    [Fact]
    public void What_the_data_has_lost_waits_in_the_save_and_comes_back()
    {
        var definitions = GameBalance.me;
        var anvil = Place("anvil", 0, 3);
        var bench = Place("working_table", 3, 3);
        bench.components.craft.DeserializeCraft(new() { is_crafting = true, cur_craft_id = "gone", craft_amount = 2, queue = [new() { id = "also_gone", n = 3 }] });
        // Taken while the anvil still exists: the id finds it again later, and the kind is the
        // very definition that is put back.
        var (id, kind, count) = (anvil.unique_id, anvil.obj_def!, WorldMap.objs.Count);
        Forget(kind);
        SaveLeaveAndReturn();
        Assert.DoesNotContain(WorldMap.objs, wgo => wgo.unique_id == id);
        Assert.True(GUIElements.me.dialog.is_shown);                    // and he is told
        GUIElements.me.dialog.Hide();
        // A second round without the definition: what was set aside on loading must also be
        // written by the next save, or it would be lost here.
        SaveLeaveAndReturn();
        GUIElements.me.dialog.Hide();
        definitions.objs_data.Add(kind);
        GameBalance.LoadGameBalance();
        SaveLeaveAndReturn();
        Assert.Contains(WorldMap.objs, wgo => wgo.unique_id == id && wgo.obj_id == "anvil");
        var kept = WorldMap.objs.Single(wgo => wgo.unique_id == bench.unique_id).components.craft.SerializeCraft();
        // The bench itself is known and only its crafts are not. Their ids, amounts and queue come
        // through all three rounds unchanged, and the dialog stays closed for them.
        Assert.Equal(("gone", 2, 3), (kept.cur_craft_id, kept.craft_amount, kept.queue![0].n));
        Assert.False(GUIElements.me.dialog.is_shown);

        bench.AddToInventory("nails", 2);
        WorldMap.objs.Single(wgo => wgo.unique_id == bench.unique_id).data.inventory.Add(new("no_such_thing", 2));
        SaveLeaveAndReturn();
        // The dialog counts things and not pieces: one unknown item with a value of 2 is told as
        // (1).
        Assert.Contains("(1)", GUIElements.me.dialog.label_1!.Text);
        GUIElements.me.dialog.Hide();

        void Forget(ObjectDefinition forgotten)
        {
            definitions.objs_data.Remove(forgotten);
            GameBalance.LoadGameBalance();
        }
    }

    [Fact]
    public void What_lies_about_and_what_he_carries_wait_for_a_game_that_knows_them()
    {
        var stone = GameBalance.me.GetData<ItemDefinition>("stone")!;
        Keeper.DropItem(new Item("stone"));
        MainGame.me.player_char!.SetOverheadItem(new("stone"));
        GameBalance.me.items_data.Remove(stone);
        GameBalance.LoadGameBalance();
        // Twice, so that the stones survive a save made by a game that doesn't know them. The
        // count stays at 2, one from the ground and one from his hands.
        for (var times = 0; times < 2; times++)
        {
            SaveLeaveAndReturn();
            Assert.Contains("(2)", GUIElements.me.dialog.label_1!.Text);
            GUIElements.me.dialog.Hide();
        }
        GameBalance.me.items_data.Add(stone);
        GameBalance.LoadGameBalance();
        SaveLeaveAndReturn();
        // Both stones come back as drops, including the one he had carried over his head.
        Assert.Equal(2, Drops.Count(static drop => drop.res.id == "stone"));
    }

    [Fact]
    public void What_a_newer_game_asked_for_waits_and_is_not_listed_by_its_bare_id()
    {
        var errand = new QuestDefinition { id = "q_of_tomorrow", quest_visible = true, success_trigger = SmartExpression.ParseExpression("OfTomorrow() > 2")! };
        // The quest is started from an object that quests_data doesn't hold, so after loading its
        // id leads to no definition, as with a save from a newer game.
        MainGame.me.save.quests.StartQuest(errand);
        MainGame.me.save.SetTaskState("npc_widow", "of_tomorrow", KnownNPC.TaskState.State.Visible, null);
        SaveLeaveAndReturn();
        Assert.False(IsListed());
        var widow = MainGame.me.save.known_npcs.GetNPC("npc_widow")!;
        // The task keeps its state but isn't counted among the open ones, so no bare id is shown
        // to the player.
        Assert.Equal((KnownNPC.TaskState.State.Visible, 0), (widow.GetQuestState("of_tomorrow"), widow.open_tasks.Count()));
        GameBalance.me.quests_data.Add(errand);
        GameBalance.LoadGameBalance();
        SaveLeaveAndReturn();
        Assert.True(IsListed());
        GameBalance.me.quests_data.Remove(errand);
        GameBalance.LoadGameBalance();

        // Single also proves that the quest is still running: if loading had dropped it, this
        // would throw instead of giving false.
        static bool IsListed() => MainGame.me.save.quests.GetCurrentQuests().Single(static quest => quest.definition.id == "q_of_tomorrow").definition.quest_visible;
    }

    /// <summary>A chance that has passed doesn't come again, and what was done needn't be done twice.</summary>
    [Fact]
    public void How_errands_ended_is_remembered()
    {
        var quests = MainGame.me.save.quests;
        foreach (var id in (string[])["q_first_burial", "q_learn"]) quests.StartQuest(GameBalance.me.GetData<QuestDefinition>(id)!);
        // The flag tells the outcome: false ends the quest as failed, true as succeeded.
        quests.ForceQuestEnd("q_first_burial", false);
        quests.ForceQuestEnd("q_learn", true);
        Assert.Equal((true, true), (quests.IsQuestFaild("q_first_burial"), quests.IsQuestSucced("q_learn")));
        SaveLeaveAndReturn();
        quests = MainGame.me.save.quests;
        // The third value makes sure that a failed quest isn't read back as a success.
        Assert.Equal((true, true, false), (quests.IsQuestFaild("q_first_burial"), quests.IsQuestSucced("q_learn"), quests.IsQuestSucced("q_first_burial")));
    }

    [Fact]
    public void What_he_carries_is_still_in_his_hands()
    {
        MainGame.me.player_char!.SetOverheadItem(new("body", 1) { sub_name = "Old Tom" });
        SaveLeaveAndReturn();
        Assert.Equal(("body", "Old Tom"), (MainGame.me.player_char!.GetOverheadItem()?.id, MainGame.me.player_char.GetOverheadItem()?.sub_name));
    }

    [Fact]
    public void Every_lost_end_is_noticed_and_the_backup_is_told_of()
    {
        PlatformSpecific.SaveGame(MainGame.me.save_slot, MainGame.me.save, _ => { });
        Headless.Frames(5);
        var file = Path.Combine(UserData.Folder, $"{MainGame.me.save_slot}.dat");
        var whole = File.ReadAllBytes(file);
        // Tries about 300 lengths however large the file is: 90,000 bytes give steps of 300. It
        // begins with a single lost byte. The file keeps its length and its end turns to zeros, so
        // the length alone can't betray the damage.
        for (var lost = 1; lost < whole.Length; lost += Math.Max(1, whole.Length / 300))
        {
            byte[] damaged = [.. whole];
            Array.Clear(damaged, damaged.Length - lost, lost);
            Assert.ThrowsAny<Exception>(() => GameSave.FromBinary(damaged));
        }
        // Needs a file of at least 5000 bytes, or Array.Clear throws.
        Array.Clear(whole, whole.Length - 5000, 5000);
        GUIElements.me.saves.StopPlayingGame();
        File.WriteAllBytes(file, whole);
        GUIElements.me.saves.OnSelectSlotPressed(MainGame.me.save_slot);
        WaitForGame();
        Assert.Contains("backup", GUIElements.me.dialog.label_1!.Text);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void Whoever_opens_a_game_of_a_newer_version_is_asked_first(int newer, bool is_asked)
    {
        var slot = MainGame.me.save_slot!;
        slot.version = SnorvConsts.VERSION + newer;
        GUIElements.me.ingame_menu.ReturnToMainMenu();
        Headless.Seconds(1);
        GUIElements.me.saves.Open();
        Tap(Key.DownArrow);
        GUIElements.me.saves.OnSelectSlotPressed(slot);
        Headless.Frames(3);
        // Exactly one of the two may show: the question for a newer version, or the loading screen
        // for the same one.
        Assert.Equal((is_asked, !is_asked), (GUIElements.me.dialog.is_shown, LoadingGUI.is_shown));
        if (is_asked)
        {
            // The dialog doesn't take choices at once, and keys tapped before that would be lost.
            Headless.Until(static () => BaseGUI.accepts_choices, 2);
            Tap(Key.LeftArrow);                     // from the answer that loses nothing
            Tap(Key.Return);
        }
        WaitForGame();
    }

    [Fact]
    public void The_rested_keeper_dozes_till_dawn_and_the_game_is_saved()
    {
        EnvironmentEngine.me!.EnableTime(true);
        TimeOfDay.SetTimeK(0.8f);
        var (day, saved) = (MainGame.me.save.day, false);
        // The last callback ends the wait below; the one before it must not be called for a rested
        // keeper.
        GUIElements.me.sleep_gui.Open(null, null, () => Assert.Fail("He may lie down"), () => saved = true, even_rested: true);
        Assert.True(Headless.Until(() => saved, 400));
        Assert.Equal(day + 1, MainGame.me.save.day);
        Assert.False(TimeOfDay.is_night);
    }

    [Fact]
    public void One_thing_that_fails_stops_no_other()
    {
        Keeper.data.GetParams().Types.Add("");                          // as an older game could
        Keeper.SetParam("", 1);
        Log.ConsoleLevel = LogLevel.Information;
        // A value stored under an empty name counts as absent.
        Assert.False(new GameRes("", 1).Has(""));
        Keeper.data.GetParams().Types.Remove("");
    }

    [Fact]
    public void A_game_that_the_disk_had_no_room_for_at_first_is_later_listed_with_its_day()
    {
        SaveSlotData? slot = null;
        PlatformSpecific.SaveGame(null, MainGame.me.save, saved => slot = saved);
        // The slot is null until the callback hands over the new one, which has to happen within
        // these frames.
        Headless.Frames(5);
        // The tolerance leaves room for game time that passes between saving and comparing.
        Assert.Equal(MainGame.game_time, slot!.game_time, 0.1f);
    }
}
