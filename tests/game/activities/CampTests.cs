/*
 * Opens the refugee camp through its own script and then follows its people, its food and its beds
 * through RefugeesCampEngine. The constructor runs the script and lets two seconds pass, after
 * which three refugees are there. Who comes next is taken from a list in the save, while happiness
 * is a parameter on the keeper.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Ferring Field as the story opens it, with the real people, tents and larder.</summary>
public sealed class CampTests : KeeperFixture
{
    /// <summary>
    /// Stays untouched by the game, so its list still holds the full order of arrival after the
    /// save's own list has run empty.
    /// </summary>
    private static readonly RefugeeCampData _fresh = new();

    private static RefugeeCampData Camp => MainGame.me.save.refugees_camp_data;
    private static WorldGameObject Larder => RefugeesCampEngine.camp_storage!;
    private static float Happiness { get => Keeper.GetParam(RefugeesCampEngine.CAMP_HAPPINESS_RES_NAME); set => Keeper.SetParam(RefugeesCampEngine.CAMP_HAPPINESS_RES_NAME, value); }

    public CampTests()
    {
        FlowScriptEngine.SetEnabled(true);
        GS.RunFlowScript("camp_first");
        Headless.Seconds(2);
    }

    /// <summary>
    /// Takes the next one from the save's list; the loops that call it end when that list is empty.
    /// </summary>
    private static void Come() => RefugeesCampEngine.SpawnNextRefugeeAtTransform(WorldMap.GetGDPointByGDTag("refugees_camp_d")!.Node, "gd_refugee_camp_wp_home_1");

    [Fact]
    public void Three_are_there_and_eleven_come_in_order_over_a_save()
    {
        Assert.Equal(3, RefugeesCampEngine.refugees_count);
        Assert.Equal("refugees_camp", Larder.GetMyWorldZone()?.id);
        SaveLeaveAndReturn();
        Assert.Equal(3, RefugeesCampEngine.refugees_count);
        while (Camp.refugee_to_spawn_ordered_list.Count > 0) Come();
        // The comparison with the fresh list covers the three from the opening too, so the save
        // must keep their order as well.
        Assert.Equal(_fresh.refugee_to_spawn_ordered_list.Select(static who => who.custom_tag), RefugeesCampEngine.GetSpawnedRefugeeList().Select(static who => who.custom_tag));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Food_makes_happy_hunger_does_not_and_the_forecast_knows()
    {
        while (Camp.refugee_to_spawn_ordered_list.Count > 0) Come();
        Headless.Frames(3);
        Assert.Equal(2, RefugeesCampEngine.camp_zone_quality);
        Larder.data.AddItem("water", 33);
        Larder.data.AddItem("camp_stew", 11);
        RefugeesCampEngine.FeedRefugeeForCycle(0);              // nobody is hungry yet
        Happiness = 0.5f;
        foreach (var well in WorldMap.objs.Where(static wgo => wgo.obj_id == "refugee_camp_well")) well.data.inventory.Clear();
        // Must be asked before the feeding, which changes the happiness and uses up the larder.
        var forecast = RefugeesCampEngine.PredictRefugeeHappinessChange(1);
        RefugeesCampEngine.FeedRefugeeForCycle(1);
        Assert.Equal(0.5f + forecast, Happiness, 0.001f);
        Assert.InRange(forecast, 0.43f, 0.5f);
        Larder.data.inventory.Clear();
        RefugeesCampEngine.FeedRefugeeForCycle(1);
        // With an empty larder the same cycle takes 0.22 away, counted from the value the first
        // feeding left.
        Assert.Equal(0.5f + forecast - 0.22f, Happiness, 0.001f);
        Happiness = 1.9f;
        Larder.data.AddItem("water", 33);
        Larder.data.AddItem("camp_stew", 14);
        RefugeesCampEngine.FeedRefugeeForCycle(1);
        // A gain like the first, at least 0.43, would carry 1.9 past the zone's quality of 2, so
        // the value stops there.
        Assert.Equal(2, Happiness);                             // the field is worth no more
        Assert.Equal(2, RefugeesCampEngine.camp_progress_object!.data.GetItemsCount("refugee_happiness_item"));
    }

    [Fact]
    public void Who_is_called_takes_the_bed_that_was_offered()
    {
        Come();
        Come();
        var tent = WorldMap.SpawnWGO(null, "refugee_tent_1", WorldMap.GetGDPointByGDTag("gd_refugee_camp_wp_home_5")!.Node.Position3);
        tent.custom_tag = "refuee_camp_tent";
        // Puts the item into the tent that marks its bed as still on offer.
        RefugeesCampEngine.AddItemsOnTentAppear(tent);
        Assert.Null(RefugeesCampEngine.SpawnNextRefugeeAtTransformFromCraft(tent.Node));        // nobody was called
        // Of eleven, three came with the opening and two by Come. The refused call must not use up
        // the next one.
        Assert.Equal(6, Camp.refugee_to_spawn_ordered_list.Count);
        // Without this item the bed counts as taken by someone who was called, and the same
        // request now brings a guest.
        tent.data.RemoveItem("refugee_tent_place_available_item", 1);
        var guest = RefugeesCampEngine.SpawnNextRefugeeAtTransformFromCraft(tent.Node)!;
        Assert.Equal("npc_refugee_4", guest.custom_tag);
        // The home is the point at which the tent was set up, and the tent now holds the busy
        // item.
        Assert.Equal("gd_refugee_camp_wp_home_5", RefugeesCampEngine.GetRefugeesHomeGDTag(guest));
        Assert.Equal(1, tent.data.GetItemsCount("refugee_tent_place_busy_item"));
    }
}
