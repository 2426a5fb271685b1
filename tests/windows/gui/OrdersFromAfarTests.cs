/*
 * Checks the list from which crafting stations are run at a distance: which zones get a tab,
 * whether each station's window leads back to the list, and which build desks offer the shrine.
 * The tests write known zones and techs straight into the save, then open the list or query the
 * balance data.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class OrdersFromAfarTests : KeeperFixture
{
    private static GlobalCraftControlGUI List => GUIElements.me.global_craft_control_gui!;

    [Fact]
    public void Only_places_with_work_have_a_tab_and_nobody_preaches_from_afar()
    {
        // All four zones are known, but only two may show up as tabs.
        MainGame.me.save.known_world_zones.AddRange(["dizezoviv", "church", "morgue", "home"]);
        List.Open("parish");
        Headless.Seconds(0.5f);
        Assert.Equal(["morgue", "home"], List.Node.GetAllBelow<CraftTabGUI>().Select(static tab => tab.tab_id));
        Tap(Key.Escape);
        Assert.False(GlobalCraftControlGUI.is_global_control_active);
    }

    [Fact]
    public void Every_station_leads_back_to_the_list()
    {
        MainGame.me.save.known_world_zones.Add("mf_wood");
        Put("shrine_willow");
        foreach (var kind in GameBalance.me.objs_data.FindAll(static kind => kind is { interaction_type: ObjectDefinition.InteractionType.Craft, global_craft_control_access: not ObjectDefinition.GlobalControlAccess.Ignore }))
        {
            var station = Put(kind.id);
            List.Open("yard");
            Fingers.Choose(List.Node.GetAllBelow<CraftControlItem>().Single(row => row.linked_wgo == station).navigation_item);
            // A station may need more than one Escape, so up to three are held, stopping as soon
            // as the list is on top again.
            for (var press = 0; press < 3 && !List.is_shown_and_top; press++) Hold(Key.Escape, 0.4f);
            Assert.True(List.is_shown_and_top, kind.id);
            List.Hide(false);
            // Removed before the next kind is placed, so that stations do not pile up in the zone.
            station.DestroyMe();
        }

        static WorldGameObject Put(string id)
        {
            var thing = WorldMap.SpawnWGO(MainGame.me.world_root, id, WorldMap.GetGDPointByGDTag("mf_wood_d")!.Node.Position, "");
            // Spawning alone is not relied on to assign the zone; the list needs it to show the
            // station.
            thing.RecalculateZoneBelonging();
            return thing;
        }
    }

    [Fact]
    public void A_shrine_is_offered_where_it_counts_and_elsewhere_once_he_is_heard_there()
    {
        MainGame.me.save.UnlockTech("tech_lights");
        Assert.Equal(["dizezoviv_builddesk", "church_builddesk", "players_tavern_builddesk"], DesksWithShrine());
        MainGame.me.save.UnlockTech("tech_all_seven");
        Assert.Contains("mf_wood_builddesk", DesksWithShrine());

        // The query runs only when an assertion reads it, so each call sees the techs unlocked by
        // then.
        static IEnumerable<string> DesksWithShrine() =>
            GameBalance.me.craft_obj_data.Where(static plan => plan.out_obj == "shrine_willow" && MainGame.me.save.IsCraftVisible(plan)).SelectMany(static plan => plan.builder_ids);
    }
}
