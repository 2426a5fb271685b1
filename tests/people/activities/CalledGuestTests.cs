/*
 * Sends for a sixth refugee with the refugee_call craft, saves and reloads while that craft is
 * running, and checks that it goes on and the guest still arrives.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Word is sent down the road, and it takes a day.</summary>
public sealed class CalledGuestTests : NewGameFixture
{
    [Fact]
    public void Who_is_called_comes_although_the_night_is_saved_and_loaded()
    {
        for (var i = 0; i < 5; i++) RefugeesCampEngine.SpawnNextRefugeeAtTransform(Keeper.Node, "");
        Keeper.SetParam("camp_people", 5);
        var tent = WorldMap.SpawnWGO(MainGame.me.world_root, "refugee_tent_1", WorldMap.GetGDPointByGDTag("gd_refugee_camp_wp_home_4")!.Node.Position3);
        tent.RunEndScript("camp_tent");
        Headless.Seconds(1);
        Keeper.data.AddItem("bread", 2);
        Assert.True(tent.components.craft.CraftAsPlayer(GameBalance.me.GetData<CraftDefinition>("refugee_call")!));
        Headless.Seconds(5);
        SaveLeaveAndReturn();
        // The loaded world has new objects, so the tent is looked up again, by the tag that
        // camp_tent gave it.
        tent = WorldMap.GetWorldGameObjectByCustomTag("refuee_camp_tent")!;
        Assert.True(tent.components.craft.is_crafting, "the word is lost on the way");
        Headless.Seconds(460);
        Assert.Equal(6, Keeper.GetParamInt("camp_people"));
    }
}
