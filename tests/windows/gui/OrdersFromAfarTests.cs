using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class OrdersFromAfarTests : KeeperFixture
{
    private static GlobalCraftControlGUI List => GUIElements.me.global_craft_control_gui!;

    [Fact]
    public void Only_places_with_work_have_a_tab_and_nobody_preaches_from_afar()
    {
        MainGame.me.save.known_world_zones.AddRange(["dizezoviv", "church", "morgue", "home"]);
        List.Open("parish");
        Headless.Seconds(0.5f);
        Assert.Equal(["morgue", "home"], List.Node.GetAllBelow<CraftTabGUI>().Select(static tab => tab.tab_id));
        Tap(Key.Escape);
        Assert.False(GlobalCraftControlGUI.is_global_control_active);
    }

    [Fact]
    public void A_shrine_is_offered_where_it_counts_and_elsewhere_once_he_is_heard_there()
    {
        MainGame.me.save.UnlockTech("tech_lights");
        Assert.Equal(["dizezoviv_builddesk", "church_builddesk", "players_tavern_builddesk"], DesksWithShrine());
        MainGame.me.save.UnlockTech("tech_all_seven");
        Assert.Contains("mf_wood_builddesk", DesksWithShrine());

        static IEnumerable<string> DesksWithShrine() =>
            GameBalance.me.craft_obj_data.Where(static plan => plan.out_obj == "shrine_willow" && MainGame.me.save.IsCraftVisible(plan)).SelectMany(static plan => plan.builder_ids);
    }
}
