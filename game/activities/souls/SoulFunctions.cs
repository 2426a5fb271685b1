/*
 * Gives formulas two functions that open the soul windows for an object and two that ask about
 * souls in the world. HasSoul looks for items of type Soul, HasRestlessGuest for bodies that still
 * hold a SoulBodyPart. Both try their sources in turn and stop at the first hit.
 */
namespace Hollowmere;

internal sealed class SoulFunctions : FormulaFunctions
{
    public override IEnumerable<FormulaFunction> all =>
    [
        Does("OpenSoulContainerWindow", static wgo => GUIElements.me.soul_container_gui?.Open(wgo)),
        Does("OpenSoulHealingWindow", static wgo => GUIElements.me.soul_healer_gui?.Open(wgo)),
        Asks("HasSoul", static () => HasSoul()),
        Asks("HasRestlessGuest", static () => HasRestlessGuest()),
    ];

    /// <summary>With the player, on the ground, on a shelf or in the ring.</summary>
    private static bool HasSoul() =>
        CarryingFunctions.IsAtHand(ItemDefinition.ItemType.Soul) || WorldMap.objs.Exists(static wgo => wgo != null && wgo.data.GetItemOfType(ItemDefinition.ItemType.Soul) is not null);

    /// <summary>Somebody above the ground still has something to say.</summary>
    private static bool HasRestlessGuest() =>
        IsRestless(MainGame.me.player_char?.GetOverheadItem())
        || DropsList.me.drops.Exists(static drop => drop != null && !drop.is_collected && IsRestless(drop.res))
        || WorldMap.objs.Exists(static wgo => wgo != null && wgo.obj_id != Churchyard.GRAVE && IsRestless(wgo.GetBodyFromInventory()));

    /// <summary>
    /// Null counts as not restless, so the callers can pass on a lookup that found no body.
    /// </summary>
    private static bool IsRestless(Item? body) => body?.GetItemOfType(ItemDefinition.ItemType.SoulBodyPart) is not null;
}
