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
        Assert.Equal((3, "pumpkin_tart:1"), (Count("pumpkin_tart:1"), MainGame.me.save.equipped_items[1]));
        Assert.Contains("fish_pie", MainGame.me.save.unlocked_crafts);
        Assert.Equal("inn_front_2", WorldMap.objs.Single(wgo => wgo.unique_id == bench.unique_id).components.craft.current_craft?.id);
    }
}
