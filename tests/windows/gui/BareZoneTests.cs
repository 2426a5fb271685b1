/*
 * Opens a station through the global craft control in a zone that has been stripped of its stores.
 * The zone is prepared first, then the hearth's row is clicked, and its craft window must appear
 * with no inventory to draw from and without errors.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class BareZoneTests : CellsFixture
{
    [Fact]
    public void A_station_with_no_chest_near_it_is_looked_at_from_afar_without_complaint()
    {
        var zone = WorldZone.GetZoneByID("player_tavern_cellar")!;
        foreach (var store in zone.GetZoneWGOs().FindAll(static wgo => wgo.obj_def!.open_in_multiinventory)) store.DestroyMe();
        // The new objects must be counted to the zone before the control lists its stations.
        foreach (var id in (string[])["hearth", "shrine_willow"]) WorldMap.SpawnWGO(MainGame.me.world_root, id, new Vector3(zone.GetBounds().Center, 0)).RecalculateZoneBelonging();
        MainGame.me.save.has_global_craft_control = true;
        MainGame.me.save.known_world_zones = [zone.id];
        Headless.Frames(3);
        Gui.global_craft_control_gui!.Open("tavern");
        Headless.Seconds(0.5f);
        Click(Scenes.FindAll<CraftControlItem>().Single(static row => row.linked_wgo?.obj_id == "hearth").Node);
        Assert.True(Gui.craft!.is_shown);
        Assert.Empty(Gui.craft.multi_inventory.all);
        Headless.Seconds(0.5f);
        Choose();
        Assert.Empty(Errors);
    }
}
