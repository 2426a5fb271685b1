namespace Hollowmere;

internal sealed class SoulFunctions : FormulaFunctions
{
    public override IEnumerable<FormulaFunction> all =>
    [
        Does("OpenSoulContainerWindow", static wgo => GUIElements.me.soul_container_gui?.Open(wgo)),
        Does("OpenSoulHealingWindow", static wgo => GUIElements.me.soul_healer_gui?.Open(wgo)),
        Asks("HasSoul", static () => HasSoul()),
    ];

    /// <summary>With the player, on the ground, on a shelf or in the ring.</summary>
    private static bool HasSoul() =>
        CarryingFunctions.IsAtHand(ItemDefinition.ItemType.Soul) || WorldMap.objs.Exists(static wgo => wgo != null && wgo.data.GetItemOfType(ItemDefinition.ItemType.Soul) is not null);
}
