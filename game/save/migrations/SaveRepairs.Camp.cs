using Hollowmere.Engine;

namespace Hollowmere;

// The field before the West Gate, which is either a field or a camp.
public static partial class SaveRepairs
{
    private static readonly Rect _quarry = Rect.Between(new(-5096, 6680), new(-3075, 19476));

    private static void ClearCampGarden()
    {
        if (WorldMap.GetGDPointByGDTag("gd_refugees_camp_garden", false) is { } garden && !garden.IsDisabled() && FindNear("bush_6", 3744, 4428) is [var bush, ..]) bush.DestroyMe();
    }

    /// <summary>The hive once kept it for the keeper.</summary>
    private static void BringHoney()
    {
        if (FindTagged(RefugeesCampEngine.CAMP_STORAGE_CUSTOM_TAG, silent: true) is not { } larder) return;
        foreach (var hive in WorldMap.GetWorldGameObjectsByObjId("refugee_camp_hive"))
        {
            // AddToInventory serves as the test: what the larder accepts leaves the hive, and what
            // it refuses stays for DropItems.
            hive.data.inventory.RemoveAll(larder.AddToInventory);
            hive.DropItems(hive.data.inventory);
            // The rest lies on the ground now, so the hive must not keep it as well.
            hive.data.inventory = [];
        }
    }

    private static void PartNeighbours() => RefugeesCampEngine.PartNeighbours();

    private static void RecallWord() => RefugeesCampEngine.RecallWord();

    private static void SwitchCampField()
    {
        SwitchCampField(WorldMap.GetGDPointByGDTag("gd_flat_under_waterflow_3_before_refugee")?.Node, WorldMap.GetGDPointByGDTag("gd_refugee_buildzone")?.Node,
            WorldZone.GetRegisteredZoneForSetup("flat_under_waterflow_3"), WorldZone.GetRegisteredZoneForSetup("refugees_camp"));
        save.black_list_of_phrases.Remove("mailbox_aristocrat_paper");
        // ToArray takes a copy, because the loop removes from the same list.
        foreach (var drop in DropsList.me.drops.Where(static drop => drop != null && drop.res.id is "stone" or "marble" && _quarry.Covers(drop.Node.Position)).ToArray())
        {
            Log.Info($"Destroy drop: {drop.res.id}, with position: {drop.Node.Position}");
            DropsList.me.drops.Remove(drop);
            drop.Node.Destroy();
        }
    }

    private static void SwitchCampField(Node? field, Node? camp, WorldZone? field_zone, WorldZone? camp_zone)
    {
        // Unless all four are found nothing is switched, so neither place goes off without the
        // other to replace it.
        if (field is null || camp is null || field_zone is null || camp_zone is null) return;
        var (on, on_zone, off, off_zone) = CanSay("@zone_refugees_camp_tp") ? (camp, camp_zone, field, field_zone) : (field, field_zone, camp, camp_zone);
        // The old zone is disabled while its node is still active, and before the other pair comes
        // on.
        if (off.ActiveSelf)
        {
            off_zone.DisableWorldZone();
            off.SetActive(false);
        }
        on.SetActive(true);
        on_zone.EnableWorldZone();
    }
}
