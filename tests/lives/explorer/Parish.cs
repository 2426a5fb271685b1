/*
 * Prepares a world in which everything can be tried. Furnish first sets the marks of the early
 * story, then unlocks techs and zones, because a plan is built only if the save shows it. After
 * that it puts up each plan at the desks that IsOpen lets through. Only then does it empty his
 * pockets, hand him tools and sweep up what lies about.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests.Exploration;

/// <summary>Everything is learnt in it, and of everything that can be built one stands somewhere.</summary>
internal static class Parish
{
    /// <summary>
    /// Places in his pockets: the first while everything is built, the second the least he keeps
    /// afterwards.
    /// </summary>
    private const int ROOM_FOR_ALL = 400, GOOD_POCKETS = 40;

    private static readonly string[] tools = ["axe_3", "pickaxe_3", "shovel_3", "hammer_3", "sword_2"];

    public static void Furnish()
    {
        var (keeper, save) = (Senses.Keeper, MainGame.me.save);
        foreach (var deed in (string[])["graves_dug", "buried"]) keeper.SetParam(deed, 1);
        GS.RunFlowScript("first_burial_done");
        Headless.Seconds(1);
        keeper.SetParam("tut_build_wndw_not_shown", 0);
        save.UnlockAllTechsForTest();
        foreach (var zone in GameBalance.me.world_zones_data) if (!save.IsWorldZoneKnown(zone.id)) save.known_world_zones.Add(zone.id);
        // The size is remembered because it is raised for the building. Afterwards the larger one
        // counts: 20 becomes 40, while 60 would stay 60.
        var pockets = keeper.data.inventory_size;
        keeper.data.inventory_size = ROOM_FOR_ALL;
        foreach (var desk in Senses.Find(IsOpen))
            foreach (var plan in GameBalance.me.craft_obj_data.FindAll(plan => plan.builder_ids.Contains(desk.obj_id) && plan is { build_type: ObjectCraftDefinition.BuildType.Put, wait_script_callback: false }))
                if (save.IsCraftVisible(plan)) Building.Put(desk, plan);
        // Emptied before the size shrinks, so that nothing lies beyond the last place.
        keeper.data.inventory.Clear();
        keeper.data.inventory_size = Math.Max(pockets, GOOD_POCKETS);
        foreach (var tool in tools)
        {
            keeper.AddToInventory(tool, 1);
            // The tool is looked up again in his pockets, so he wears the one that was just put
            // there.
            keeper.EquipItem(keeper.GetItemById(tool));
        }
        DropsList.RemoveAllDropsFromTheScene();
    }

    /// <summary>He owns the place already.</summary>
    public static bool IsOpen(WorldGameObject desk) =>
        desk.obj_def is { interaction_type: ObjectDefinition.InteractionType.Builder } kind && WorldZone.GetZoneByID(kind.zone_id, false)?.definition is { } zone
        && GameBalance.me.world_zones_data.TrueForAll(other => other.zone_group != zone.zone_group || !other.built.has_expression || other.built.EvaluateBoolean());
}
