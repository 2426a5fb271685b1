/*
 * Plays visits to the dungeon in a running game and checks what stays on a floor, what comes up
 * with the keeper and what is gone after leaving. Enter teleports to a level and Leave climbs out
 * by the script climb_out, waiting until the floor is unloaded; a test that goes down twice needs
 * Leave in between, unless it means to change floors directly. Living, Things and Tiles read the
 * floor under Below, so they speak of the floor that is loaded at that moment. Much of the game
 * happens over several frames, so most checks come after some simulated time.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Going down, what one leaves there, and what one finds again.</summary>
public sealed class FloorVisitTests : KeeperFixture
{
    public FloorVisitTests() => FlowScriptEngine.SetEnabled(true);

    /// <summary>
    /// Looked up anew at each use, so it still gives the present root after a test has left the
    /// game and loaded it again.
    /// </summary>
    private static TextureDrawer Below => MainGame.me.dungeon_root!;

    [Fact]
    public void A_floor_stays_as_it_was_left()
    {
        Enter(2);
        var mobs = Living();
        Assert.InRange(mobs.Count, 5, 30);
        foreach (var mob in mobs.Take(3)) mob.DestroyMe();
        // A list of its own, made before the urn breaks. Its count therefore still includes the
        // broken one, which is why one less is expected after the return.
        var urns = Things("urn");
        urns[0].ReplaceWithObject("urn_broken");
        Headless.Frames(2);
        var left = Living().ConvertAll(static mob => mob.obj_id);
        var ground = Tiles();
        Leave();
        Assert.Null(WorldMap.objs.Find(static wgo => wgo != null && wgo.obj_id == "urn"));

        SaveLeaveAndReturn();
        Enter(2);
        // Sorted on both sides: the same kinds in the same numbers must come back, but not in the
        // same order.
        Assert.Equal(left.Order(), Living().ConvertAll(static mob => mob.obj_id).Order());
        Assert.Equal(urns.Count - 1, Things("urn").Count);
        Assert.Equal(ground, Tiles());
        Assert.False(MainGame.me.save.dungeons.GetSavedDungeon(2).is_completed);

        FlowScriptEngine.SetEnabled(true);
        // Spares one mob, so that the floor can be seen to be unfinished at a count of 1 and
        // finished when the last one falls. With a count of 8, seven are destroyed here.
        foreach (var mob in Living().Take(Below.CountUntilDone() - 1)) mob.DestroyMe();
        Headless.Frames(3);
        Assert.Equal(1, Below.CountUntilDone());
        Assert.False(MainGame.me.save.dungeons.GetSavedDungeon(2).is_completed);
        Living()[0].DestroyMe();
        Headless.Frames(3);
        Assert.True(MainGame.me.save.dungeons.GetSavedDungeon(2).is_completed);
        Assert.Contains(SpeechBubbleGUI.all[Keeper.unique_id].label.Text, Enumerable.Range(1, 3).Select(static line => NQL.L($"floor_quiet_{line}")));         // he notices
        Leave();
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_has_beaten_a_louse_knows_its_back()
    {
        Place("mob_stone_louse", 0.7f, 0).components.combat.TakeBlow(100, Keeper.pos);
        Assert.True(Headless.Until(static () => SpeechBubbleGUI.all.Values.Any(static bubble => bubble.label.Text == NQL.L("louse_back")), 5));
        Assert.Empty(Errors);
    }

    [Fact]
    public void His_first_sword_comes_with_a_lesson_and_the_next_one_without()
    {
        Wear("sword_1");
        Assert.True(Headless.Until(static () => BaseGUI.active_gui is TutorialGUI, 3));
        Headless.Seconds(1);                            // nobody reads that fast
        Tap(Key.Return);
        Headless.Seconds(1);
        Wear("sword_2");
        // That no window is open means something only after a wait: these two seconds give a
        // second lesson the time to appear.
        Headless.Seconds(2);
        Assert.Null(BaseGUI.active_gui);
        Assert.Empty(Errors);
    }

    [Fact]
    public void An_emptied_chest_is_not_full_again()
    {
        Enter(1);
        foreach (var mob in Living()) mob.DestroyMe();
        var chests = Things("chest_crypt").Count;
        Hands.Work(Things("chest_crypt")[0]);
        var found = CountEverywhere("potion_health");
        Assert.Equal((1, 1f), (found, Keeper.GetParam("money")));
        Leave();
        Enter(1);
        // An emptied chest is no longer found under chest_crypt, so the count of that id drops by
        // one. It has to stay down after a plain return as well as after saving and loading, and
        // the potion must not be there twice.
        Assert.Equal(chests - 1, Things("chest_crypt").Count);
        Leave();
        SaveLeaveAndReturn();
        Enter(1);
        Assert.Equal((chests - 1, found), (Things("chest_crypt").Count, CountEverywhere("potion_health")));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_leaves_the_game_on_a_floor_comes_back_above()
    {
        Enter(2);
        GUIElements.me.saves.StopPlayingGame();
        OpenLastGame();
        Assert.False(Below.dungeon_is_loaded_now);
        Assert.Empty(Living());
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_begins_below_is_told_there_and_nothing_else()
    {
        Enter(2);
        Headless.Seconds(8);                // the first look below begins an errand
        var list = GUIElements.me.quest_list;
        Assert.False(list.table.Node.Active);
        Keeper.components.character.SetOverheadItem(new Item("bones_osier", 1));
        Assert.True(Headless.Until(() => list.table.Node.Active, 3));
        // The errand begun at the first look is still running, yet a single line is shown: the
        // list below tells what has just begun and hides itself again. Only after the climb does
        // it stay open.
        Assert.Single(list.Node.GetAllBelow<QuestListItemGUI>(), static line => line.Node.Active);
        Headless.Seconds(8);
        Assert.False(list.table.Node.Active);
        Leave();
        Assert.True(list.table.Node.Active);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_strikes_without_a_sword_again_and_again_still_reads_what_he_lacks()
    {
        Enter(2);
        Headless.Seconds(12);               // what he says on the way down
        Tap(Key.Space);
        var remark = SpeechBubbleGUI.all[Keeper.unique_id];
        for (var press = 0; press < 4; press++)
        {
            Headless.Seconds(0.2f);
            Tap(Key.Space);
        }
        // Compares the object and not its text. A new bubble with the same words for each press
        // would fail here, and would begin its time on the screen afresh.
        Assert.Same(remark, SpeechBubbleGUI.all[Keeper.unique_id]);
        Assert.True(Headless.Until(static () => SpeechBubbleGUI.all.Count == 0, 12));
    }

    [Fact]
    public void Bones_laid_down_below_lie_at_the_hatch_and_hide_nothing()
    {
        Enter(2);
        Keeper.data.inventory_size = 0;
        Keeper.DropItem(new Item("bones_osier", 1));
        Keeper.DropItem(new Item("sword_3", 1));
        Headless.Seconds(1);
        Leave();
        var hatch = WorldMap.GetGDPointByGDTag("under_hatch_finds")!.Node.Position;
        // Single demands one such drop, neither lost nor doubled on the way up. Collected drops
        // may still be in the list and are passed over.
        var bones = Assert.Single(Drops, static drop => drop != null && !drop.is_collected && drop.res.id == "bones_osier");
        Assert.True(Vector2.Distance(hatch, bones.Node.Position) < 2 * SnorvConsts.GRID_SIZE);
        Assert.Equal(1, CountEverywhere("bones_osier"));
        var sword = Assert.Single(Drops, static drop => drop != null && !drop.is_collected && drop.res.id == "sword_3");
        // Both things come up to the same hatch, so they have to be spread: more than 20 units
        // apart, or one would cover the other.
        Assert.True(Vector2.Distance(sword.Node.Position, bones.Node.Position) > 20);

        Enter(2);
        Keeper.DropItem(new Item("bones_thorn", 1));
        Headless.Seconds(1);
        Leave();
        var later = Assert.Single(Drops, static drop => drop != null && !drop.is_collected && drop.res.id == "bones_thorn").Node;
        // What comes up on a later visit must also keep its distance from what was already lying
        // there, not just from things of the same climb.
        Assert.All([bones.Node, sword.Node], former => Assert.True(Vector2.Distance(former.Position, later.Position) > 20));
    }

    /// <summary>Tobit's key, the first floor, the hooks: that is how it begins.</summary>
    [Fact]
    public void The_door_below_is_asked_for_opened_and_found()
    {
        var quests = MainGame.me.save.quests;
        Keeper.SetParam("watch_asked", 6);
        quests.CheckKeyQuests("wake_up");
        Headless.Seconds(0.5f);
        // The first parameter alone is not enough. The same key, wake_up, starts the quest once
        // camp_fed is set too, so the conditions are looked at again each time the key is sent.
        Assert.False(quests.IsQuestCurrent("q_door_below"));
        Keeper.SetParam("camp_fed", 1);
        quests.CheckKeyQuests("wake_up");
        Assert.True(Headless.Until(() => quests.IsQuestCurrent("q_door_below"), 3));
        Enter(1);
        Leave();
        Assert.True(Headless.Until(() => quests.IsQuestSucced("q_door_below"), 3));
    }

    [Fact]
    public void Below_the_tenth_floor_one_has_to_be_let_in()
    {
        Enter(10);
        foreach (var mob in Living()) mob.DestroyMe();
        Headless.Frames(3);
        GS.RunFlowScript("climb_down");
        Headless.Seconds(3);
        // Beating everybody on the tenth floor doesn't open the eleventh: the script has run for
        // three seconds and he is still on 10. It is the parameter dungeon_unlocked_11 that lets
        // him through.
        Assert.Equal(10, Below.cur_dungeon_preset!.dungeon_level);
        Keeper.SetParam("dungeon_unlocked_11", 1);
        GS.RunFlowScript("climb_down");
        // The preset may be missing while one floor gives way to the next, hence the question
        // mark; such a moment counts as not yet there.
        Assert.True(Headless.Until(static () => Below.cur_dungeon_preset?.dungeon_level == 11, 5));
        Headless.Seconds(2);
        Assert.Empty(Errors);
    }

    /// <summary>He lies down, is carried up like everybody else, and isn't there a second time.</summary>
    [Fact]
    public void Tobit_is_told_and_carried_up()
    {
        Enter(15);
        Assert.Empty(Living());
        var tobit = Things("npc_tobit")[0];
        Keeper.Node.Position = tobit.pos - new Vector2(0, SnorvConsts.GRID_SIZE);
        // Sets what earlier talks would have left behind, so that this talk can go on to its end.
        foreach (var told in (string[])["heard_fenn", "met_tobit", "tobit_dead", "tobit_found", "tobit_boots"]) Keeper.SetParam(told, 1);
        tobit.Interact(Keeper, true);
        // The condition also plays the keeper's part: it holds Return at frames 0, 60, 120 and so
        // on and lets go three frames later. This needs Until to ask it in each frame; if frames
        // 3, 63 and the like were passed over, the key would stay down and no further press would
        // come.
        Assert.True(Headless.Until(() =>
        {
            if (Time.Frame % 60 == 0) Input.Hold(Key.Return);             // a hurried press chooses no reply
            else if (Time.Frame % 60 == 3) Input.Release(Key.Return);
            return MainGame.me.save.quests.IsQuestCurrent("q_tobit");
        }, 120), "nobody asks for his grave");
        // The quest can begin while the key is held, say at frame 61, and then the loop ends
        // before its own release.
        Input.Release(Key.Return);
        Assert.True(Headless.Until(static () => Keeper.components.character.control_enabled && !Below.dungeon_is_loaded_now, 30), "he is still below");
        Assert.Equal("body_tobit", Keeper.components.character.GetOverheadItem()?.id);
        Assert.Equal(1, CountEverywhere("body_tobit"));
        Enter(15);
        Assert.Empty(Things("npc_tobit"));
        // There was never anybody to fight on this floor, as the empty list above shows, and it
        // still counts as completed.
        Assert.True(MainGame.me.save.dungeons.GetSavedDungeon(15).is_completed);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_dies_below_keeps_what_he_carries_and_wakes_at_home()
    {
        Enter(14);
        Keeper.components.character.SetOverheadItem(new Item("bones_fenn", 1));
        Keeper.hp = 0;
        Headless.Seconds(1);
        GUIElements.me.dialog.OnClosePressed();
        Headless.Until(static () => GS.IsPlayerEnable() && !Keeper.is_dead, 10);
        Assert.False(Below.dungeon_is_loaded_now);
        // Counted wherever it may be after his death, so the bones may have left his shoulder but
        // must be neither lost nor doubled.
        Assert.Equal(1, CountEverywhere("bones_fenn"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Nobody_bites_who_is_on_the_ladder()
    {
        Enter(8);
        Keeper.hp = 5;
        GS.RunFlowScript("climb_out");
        Assert.True(Headless.Until(static () => Keeper.dont_update, 1));
        // Ten times the strength he has left, struck while dont_update is set for the climb. He
        // lives only if the blow is ignored; the second after his arrival would show a death that
        // comes late.
        Keeper.components.combat.TakeBlow(50, Keeper.pos);
        Assert.True(Headless.Until(static () => !Below.dungeon_is_loaded_now && !Keeper.dont_update, 5));
        Headless.Seconds(1);
        Assert.False(Keeper.is_dead);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Tobit_lies_where_he_is_buried()
    {
        Keeper.SetParam("found_tobit", 1);
        MainGame.me.save.quests.CheckKeyQuests("tobit_lies_down");
        Wear("shovel_1");
        var grave = Place("grave_empty", 0, 1.2f);
        Keeper.components.character.SetOverheadItem(new Item("body_tobit", 1));
        Hands.PutInto(grave);
        Hands.Work(grave, () => grave.obj_id == "grave_ground");
        Headless.Seconds(1);
        Assert.Equal(1, Keeper.GetParam("tobit_buried"));
        // The body in the grave is counted as well, so 1 means that it moved from his shoulder
        // into the ground and no copy stayed behind.
        Assert.Equal(1, CountEverywhere("body_tobit"));
        Assert.False(MainGame.me.save.quests.IsQuestCurrent("q_tobit"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Coming_and_going_leaves_nothing_behind()
    {
        // The first visit may create things that are kept for good. Counting starts after it, so
        // that ten more visits have to leave the numbers exactly where they are.
        Visit();
        var before = (WorldMap.objs.Count, WorldMap.gd_points.Count, ChunkManager.count);
        var first = LookAtFloor();
        var sounds = Sounding();
        for (var i = 0; i < 10; i++) Visit();
        Assert.Equal(sounds, Sounding());
        GC.Collect();
        Assert.False(first.IsAlive, "the first floor is still in memory");
        Assert.Equal(before, (WorldMap.objs.Count, WorldMap.gd_points.Count, ChunkManager.count));

        // Must not be inlined: otherwise a reference to the floor could live on in the caller's
        // frame and keep it in memory through the collection. Just the weak reference is handed
        // out, and that doesn't hold the floor.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference LookAtFloor()
        {
            Enter(1);
            var floor = new WeakReference(Below.Node.GetBelow<MobSpawner>()!.Node.Parent);
            Leave();
            return floor;
        }

        static void Visit()
        {
            Enter(1);
            Leave();
        }

        static IEnumerable<string> Sounding()
        {
            Headless.Seconds(4);
            return Audio.Book.Groups.Keys.SelectMany(static group => Enumerable.Repeat(group, Audio.CountPlaying(group))).Order();
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    [InlineData(16)]
    public void There_are_fifteen_floors(int level)
    {
        var place = Keeper.pos;
        // A level outside 1 to 15 is answered with null, before anything has happened: the keeper
        // stands where he stood and no floor is loaded.
        Assert.Null(MainGame.me.TeleportToDungeonLevel(level));
        Assert.Equal(place, Keeper.pos);
        Assert.False(Below.dungeon_is_loaded_now);
    }

    [Fact]
    public void The_window_offers_what_was_earned()
    {
        MainGame.me.save.dungeons.GetSavedDungeon(1).is_completed = MainGame.me.save.dungeons.GetSavedDungeon(10).is_completed = true;
        Tap(Key.PadX);
        // 1 and 10 are completed and can be visited again, and 2 is open because 1 is done. 11
        // doesn't follow from 10 in the same way; it needs its parameter. While he is on floor 1,
        // that one is not offered.
        Assert.Equal([1, 2, 10], Offered());
        Keeper.SetParam("dungeon_unlocked_11", 1);
        Assert.Equal([1, 2, 10, 11], Offered());
        Enter(1);
        Assert.Equal([2, 10, 11], Offered());

        static int[] Offered()
        {
            GUIElements.me.dungeon_window.Open();
            Headless.Frames(3);
            var items = GUIElements.me.dungeon_window.Node.GetAllBelow<DungeonLevelGUIItem>();
            // All fifteen levels have an item in the window, whatever may be chosen; the state of
            // an item tells whether it is offered.
            Assert.Equal(15, items.Count);
            foreach (var item in items)
            {
                GUIElements.me.dungeon_window.gamepad_controller!.SetFocusedItem(item.gamepad_navigation, false);
                // The tip has to follow the focus: its text begins with the pale colour just when
                // the focused level can't be chosen.
                Assert.Equal(item.state != DungeonLevelGUIItem.ButtonState.Active, GUIElements.me.dungeon_window.button_tips!.label!.Text.StartsWith("[ffffff55]", StringComparison.Ordinal));
            }
            int[] offered = [.. items.Where(static item => item.state == DungeonLevelGUIItem.ButtonState.Active).Select(static item => item.dungeon_level)];
            GUIElements.me.dungeon_window.OnClosePressed();
            Headless.Frames(3);
            return offered;
        }
    }

    /// <summary>
    /// Fails at once for a level that is refused, since the teleport then returns null. Half a
    /// second later the keeper must be within one grid square of the entrance.
    /// </summary>
    private static void Enter(int level)
    {
        Assert.NotNull(MainGame.me.TeleportToDungeonLevel(level));
        Headless.Seconds(0.5f);
        Assert.True(Vector2.Distance(Keeper.pos, Below.enter_to_dunge.Position) < SnorvConsts.GRID_SIZE);
    }

    private static void Leave()
    {
        GS.RunFlowScript("climb_out");
        // Both have to be over, the floor unloaded and the keeper moving again, because
        // dont_update is set during the climb. Going on earlier would let the next step run into
        // the end of the script.
        Assert.True(Headless.Until(static () => !Below.dungeon_is_loaded_now && !Keeper.dont_update, 5));
        Headless.Seconds(1);
    }

    /// <summary>
    /// Returns a new list, so a test can destroy mobs while it walks through it, even if
    /// spawned_mobs changes meanwhile.
    /// </summary>
    private static List<WorldGameObject> Living() => Below.spawned_mobs!.FindAll(static mob => mob != null && !mob.is_removed);

    /// <summary>
    /// Inactive things are included, because what is switched off at the moment still belongs to
    /// the floor and has to be counted.
    /// </summary>
    private static List<WorldGameObject> Things(string id) => Below.Node.GetAllBelow<WorldGameObject>(inactiveToo: true).FindAll(wgo => wgo.obj_id == id && !wgo.is_removed);

    /// <summary>
    /// Puts down kind, place and horizontal scale of the tiles in the order of the tree, so two
    /// texts are equal only if that order is the same too. Places are local and don't depend on
    /// where the root stands.
    /// </summary>
    private static string Tiles() =>
        string.Join(' ', Below.Node.GetAllBelow<WorldSimpleObject>(inactiveToo: true).Select(static tile => $"{tile.wso_type}{tile.Node.LocalPosition}{tile.Node.LocalScale.X}"));
}
