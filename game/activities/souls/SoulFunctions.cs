namespace Hollowmere;

internal sealed class SoulFunctions : FormulaFunctions
{
    public override IEnumerable<FormulaFunction> all =>
    [
        Does("OpenSoulContainerWindow", static wgo => GUIElements.me.soul_container_gui?.Open(wgo)),
        Does("OpenSoulHealingWindow", static wgo => GUIElements.me.soul_healer_gui?.Open(wgo)),
        Asks("HasSoul", static () => HasSoul()),
    ];

    /// <summary>In his pockets, on the ground, on a shelf or in the ring.</summary>
    private static bool HasSoul() =>
        IsHeldBy(player) || DropsList.me.drops.Exists(static drop => drop != null && drop.res.definition is { type: ItemDefinition.ItemType.Soul })
        || WorldMap.objs.Exists(static wgo => wgo != null && IsHeldBy(wgo));

    private static bool IsHeldBy(WorldGameObject wgo) => wgo.data.GetItemOfType(ItemDefinition.ItemType.Soul) is not null;
}
