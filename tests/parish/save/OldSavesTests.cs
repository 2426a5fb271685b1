/*
 * Puts the state of older releases into a running game and checks that it is carried over to the
 * present one. Old names are written straight into the inventory, belt, techs and crafts and are
 * looked for after SaveLeaveAndReturn. Repairs bound to a release are started by lowering
 * save.game_version and then calling LateSaveFixer, in that order, since the version decides which
 * of them run. SaveRepairs.NeededBy gives the numbers of the repairs due for a version, and one
 * test holds it against a full table.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>What older games called otherwise, or did not teach yet.</summary>
public sealed class OldSavesTests : KeeperFixture
{
    [Fact]
    public void What_was_saved_under_an_old_name_is_still_there()
    {
        Keeper.data.inventory.Add(new("pumpkin_tart", 3));
        MainGame.me.save.equipped_items[1] = "pumpkin_tart";
        MainGame.me.save.unlocked_techs.Add("tech_table");
        var bench = Place("working_table", 3, 3);
        bench.components.craft.DeserializeCraft(new() { is_crafting = true, cur_craft_id = "players_tavern_front_2", craft_amount = 1 });
        SaveLeaveAndReturn();
        // The item is renamed wherever it is kept, in the inventory as well as on the belt, and
        // the three pieces stay together.
        Assert.Equal((3, "pumpkin_tart:1"), (Count("pumpkin_tart:1"), MainGame.me.save.equipped_items[1]));
        // The tech was unlocked under a name from before; what counts is that a craft it teaches
        // is now unlocked too.
        Assert.Contains("fish_pie", MainGame.me.save.unlocked_crafts);
        Assert.Equal("inn_front_2", WorldMap.objs.Single(wgo => wgo.unique_id == bench.unique_id).components.craft.current_craft?.id);
    }

    [Fact]
    public void What_the_last_releases_left_behind_is_put_right()
    {
        WorldMap.SpawnWGO(MainGame.me.world_root, "grave_empty", Keeper.pos + new Vector2(0, 300), "first_grave");
        Keeper.data.inventory.AddRange([new("gravecross_wood", 1) { durability = 0.9f }, new("sermon_bread", 1) { durability = 0 }, new("apple", 1) { durability = 0.5f }]);
        // The cheese is nearly used up, so that its effect on the rat ends within the few seconds
        // played below.
        Place("rat_cell", 0, 3).data.AddItem(new Item("rat", 1) { inventory = [new("rat_buff_cheese", 1) { durability = 0.01f }] });
        MainGame.me.save.SetTaskState("npc_widow", "widow_cow", KnownNPC.TaskState.State.Visible, null);
        Keeper.SetParam("cow_thanked", 1);
        Keeper.SetParam("heard_lark", 1);
        Place("mf_box_stuff", 0, 5).data.AddItem("ring_wedding", 1);
        // Only the id is kept, because the larder is another object once the game has been loaded
        // again.
        var larder = WorldMap.SpawnWGO(MainGame.me.world_root, "camp_larder", Keeper.pos + new Vector2(500, 0), "refugee_camp_depot").unique_id;
        WorldMap.SpawnWGO(MainGame.me.world_root, "refugee_camp_hive", Keeper.pos + new Vector2(300, 0), "").data.inventory.Add(new("honey", 4));
        var labourer = Place("npc_worker", 5, 0);
        MainGame.me.save.workers.CreateNewWorker(labourer, "worker_zombie", new Item("body"));
        Place("autopsi_table", 0, -3).data.inventory.Add(labourer.worker!.GetOverheadItem()!);
        SaveLeaveAndReturn();
        Assert.Equal(0.9f, Keeper.GetItemById("gravecross_wood")!.durability, 0.001f);          // today's wear is meant
        // The version is lowered after the game has returned. The check above has shown that a
        // save of the present version keeps its wear of 0.9; from here on the same cross counts as
        // one from an older release.
        MainGame.me.save.game_version = 1.407f;
        MainGame.me.save.LateSaveFixer();
        Assert.Null(WorldMap.GetWorldGameObjectByCustomTag("first_grave", true));
        // Worn things are treated by kind: the cross of 0.9 gets quality 2, the bread rises from 0
        // to 1 and the apple stays at 0.5.
        Assert.Equal(2, Keeper.GetItemById("gravecross_wood")!.GetItemQuality());
        Assert.Equal((1, 0.5f), (Keeper.GetItemById("sermon_bread")!.durability, MathF.Round(Keeper.GetItemById("apple")!.durability, 1)));
        // All the honey of the hive has moved to the larder.
        Assert.Equal(4, WorldMap.GetWorldGameObjectByUniqueId(larder)!.data.GetItemsCount("honey"));
        // The worker's body, put on the table above, lies on the ground again and can be picked
        // up.
        Assert.Contains(Drops, static drop => drop.res.is_worker);
        Assert.DoesNotContain(WorldMap.objs, static wgo => wgo.data.GetTotalCount("ring_wedding", true) > 0);
        Headless.Seconds(6);
        Assert.Null(RatRace.FindTrainedRat());
        Assert.Equal(KnownNPC.TaskState.State.Complete, MainGame.me.save.known_npcs.GetNPC("npc_widow")!.GetQuestState("widow_cow"));
    }

    [Fact]
    public void An_errand_that_has_lost_steps_since_goes_on()
    {
        MainGame.me.save.quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_reeve_form")!);
        // The quest started last stands at the end of the list. Step 9 plays the part of a step
        // that its definition no longer has.
        MainGame.me.save.quests.GetCurrentQuests()[^1].step = 9;
        SaveLeaveAndReturn();
        Assert.True(MainGame.me.save.quests.IsQuestCurrent("q_reeve_form"));
        Assert.Empty(Errors);
    }

    /// <summary>Repairs that every start makes have no end; the others end with the first release that no longer needs them.</summary>
    [Fact]
    public void Each_repair_ends_with_its_release()
    {
        int[] always = [17, 19, 24, 25, 30, 33, 34, 62];
        // Entry i belongs to repair i + 1 and holds the first version that no longer needs it. A 0
        // marks a repair without end, and the places of the zeros are the numbers in always: the
        // 17th, the 19th and so on to the 62nd. The versions don't rise throughout, as the 20th is
        // 1.2 and the 21st 1.123, so a new repair must go in at its number.
        float[] ends =
        [
            1.014f, 1.021f, 1.023f, 1.026f, 1.027f, 1.028f, 1.029f, 1.031f, 1.033f, 1.035f, 1.038f, 1.1f, 1.102f, 1.104f, 1.107f, 1.112f, 0, 1.112f, 0, 1.2f, 1.123f, 1.202f, 1.205f, 0, 0,
            1.302f, 1.303f, 1.304f, 1.305f, 0, 1.306f, 1.308f, 0, 0, 1.31f, 1.311f, 1.313f, 1.315f, 1.316f, 1.317f, 1.321f, 1.324f, 1.329f, 1.331f, 1.401f, 1.403f, 1.404f, 1.405f, 1.407f,
            1.408f, 1.408f, 1.408f, 1.409f, 1.409f, 1.409f, 1.409f, 1.41f, 1.41f, 1.41f, 1.411f, 1.413f, 0,
        ];
        for (var i = 0; i < ends.Length; i++)
        {
            if (ends[i] == 0) continue;
            // The end itself is excluded: repair 1 is due at 1.013 and no longer at 1.014.
            Assert.Contains(i + 1, SaveRepairs.NeededBy(ends[i] - 0.001f));
            Assert.DoesNotContain(i + 1, SaveRepairs.NeededBy(ends[i]));
        }
        // NaN compares as false with every number, so a damaged version must lead to the endless
        // repairs alone, as a version from the future does.
        foreach (var version in (float[])[SnorvConsts.VERSION, 2, float.NaN]) Assert.Equal(always, SaveRepairs.NeededBy(version));
        Assert.Equal(Enumerable.Range(1, ends.Length).Except([13, 14]), SaveRepairs.NeededBy(-1));      // these two mend what release 1.1 broke
    }

    [Theory]
    [InlineData(1.013f)]
    [InlineData(1.101f)]
    public void An_old_world_is_brought_up_to_date_once_and_lives_on(float version)
    {
        var save = MainGame.me.save;
        save.unlocked_techs.Add("Zombie logistic");
        save.unlocked_techs.Add("The Beginning Of Alchemy");
        save.unlocked_techs.Add("Rules of burning");
        save.completed_one_time_crafts.AddRange(["mix:mf_alchemy_craft_01:ash:_:oil", "alch:mf_alchemy_mill:bone", "alch:furnace:bone"]);
        var rack = WorldMap.SpawnWGO(MainGame.me.world_root, "tavern_cellar_rack", new Vector2(16588, -9090), "");
        rack.data.AddItem("bread", 2);
        save.game_version = version;
        save.LateSaveFixer();
        // Station and empty place drop out of the old mix id, which leaves mix_ash_oil. The two
        // old entries for bone, from mill and furnace, leave one alchemy_1_bone.
        Assert.Equal(["mix_ash_oil", "alchemy_1_bone"], save.unlocked_crafts.FindAll(static craft => craft.StartsWith("mix_ash") || craft.StartsWith("alchemy_")));
        foreach (var craft in (string[])["vineyard_builddesk:p:porter_station", "mining_builddesk::lantern_network", "mining_builddesk:p:lantern_place", "vardel_room_builddesk::vardel_room_bed_black_1"])
            Assert.Contains(craft, save.unlocked_crafts);
        // The rack has become a tavern_cellar_rack_2. Others of that id may stand empty, so the
        // one with contents is looked for.
        Assert.Equal(2, WorldMap.GetWorldGameObjectsByObjId("tavern_cellar_rack_2").Find(static wgo => wgo.data.inventory.Count > 0)?.data.GetTotalCount("bread", true));
        // Counted after the repairs and compared after another load: a repair that ran again could
        // bring one more cow.
        var cow = WorldMap.GetWorldGameObjectsByObjId("cow").Count;

        Errors.Clear();
        SaveLeaveAndReturn();
        Assert.Empty(Errors);
        Assert.Equal((0, SnorvConsts.VERSION, cow), (MainGame.me.save.map.set_aside_count, MainGame.me.save.game_version, WorldMap.GetWorldGameObjectsByObjId("cow").Count));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_field_of_an_old_game_is_a_camp_only_if_that_was_founded(bool founded)
    {
        var (field, camp) = (WorldZone.GetRegisteredZoneForSetup("flat_under_waterflow_3")!, WorldZone.GetRegisteredZoneForSetup("refugees_camp")!);
        // Both zones begin in the state opposite to the expected one, so the test passes only if
        // the repair switches each of them.
        field.Node.Parent!.SetActive(founded);
        camp.Node.Parent!.SetActive(!founded);
        // This phrase is what tells the repair that the camp was founded.
        if (founded) MainGame.me.save.UnlockPhrase("@zone_refugees_camp_tp");
        MainGame.me.save.game_version = 1.309f;
        MainGame.me.save.LateSaveFixer();
        Assert.Equal((founded, !founded), (field.IsDisabled(), camp.IsDisabled()));
    }

    [Fact]
    public void However_often_a_game_is_begun_nobody_is_hired_twice_and_no_craft_is_lost()
    {
        Place("refugee_camp_garden_bed_1", 3, 3);
        // One start could pass by luck of order; a worker hired again at each load would show as a
        // second one by the next round.
        for (var start = 0; start < 3; start++)
        {
            SaveLeaveAndReturn();
            Assert.Single(WorldMap.GetWorldGameObjectsByObjId(Worker.INVISIBLE_WORKER_ID));
            Assert.True(WorldMap.GetWorldGameObjectsByObjId("refugee_camp_garden_bed_1")[0].has_linked_worker);
        }
        Assert.DoesNotContain(Keeper.data.GetParams().Types, static name => name.StartsWith("guests_"));       // no guest lends his hands
        Assert.Empty(Errors);
    }
}
