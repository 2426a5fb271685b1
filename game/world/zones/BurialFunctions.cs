/*
 * Offers formulas a set of named functions about guests and graves. Most pass the question on to
 * Unburied, Churchyard or Burials; HoldsNewGuest and IsWorthy look into a grave themselves. Order
 * matters: NoteBurials stamps a day on guests in filled graves, after which IsOfAGuest and
 * IsNewGuest answer no for them, so these two have to be asked first.
 */
namespace Hollowmere;

/// <summary>Guests that come, and what the graves of the Seventh Row ask for.</summary>
internal sealed class BurialFunctions : FormulaFunctions
{
    /// <summary>
    /// The kinds after a name follow the order of the delegate's parameters. IsBuried looks only
    /// through filled graves, so a guest in an open one doesn't count.
    /// </summary>
    public override IEnumerable<FormulaFunction> all =>
    [
        Asks("GuestsWaiting", static () => Unburied.CountWaiting()),
        Asks("GuestsSpoilt", static () => Unburied.CountSpoilt()),
        Asks("GuestsTreated", static () => Unburied.CountTreated()),
        Asks("GuestsReady", static () => Unburied.CountReady()),
        Asks("GuestsUnburied", static () => Unburied.CountAll()),
        Asks("HasOverheadGuest", static () => Unburied.IsGuest(carrier.GetOverheadItem())),
        Asks("RoomForGuests", static () => Churchyard.CountRoom()),
        Asks("OpenGraves", static () => Churchyard.CountOpenGraves()),
        Asks("BareGraves", static () => Churchyard.CountBare()),
        Asks("CanAdornGrave", static () => Churchyard.FindNearestBare() is not null),
        Asks("IsOfAGuest", static grave => !grave.is_kept_for_somebody && HoldsNewGuest(grave) ? 1 : 0),         // whoever was dug up again has been counted
        Asks("IsNewGuest", static wgo => HoldsNewGuest(wgo)),
        Does("NoteBurials", Burials.Note),
        Asks("IsBuried", Id(Target.Item), static id => WorldMap.GetWorldGameObjectsByObjId(Churchyard.GRAVE).Exists(grave => CarryingFunctions.Holds(grave, id))),
        Asks("GraveIsWorthy", text, Id(Target.Item), number, number, IsWorthy),
    ];

    /// <summary>
    /// An empty grave gives false, as does a body that already has its burial day.
    /// </summary>
    private static bool HoldsNewGuest(WorldGameObject wgo) => wgo.GetBodyFromInventory(true) is { } guest && Burials.IsNew(guest);

    /// <summary>GraveIsWorthy("row_osier", "bones_osier", 1, 1): they lie there, under a marker and within a fence that are good enough.</summary>
    private static Value IsWorthy(string tag, string who, float marker, float fence)
    {
        var grave = WorldMap.GetWorldGameObjectByCustomTag(tag, true);
        if (grave == null || !CarryingFunctions.Holds(grave, who)) return false;
        // Both demands must be met: a marker of 2 without a fence fails against 1 and 1, but
        // passes against 1 and 0.
        return BestOf(grave, ItemDefinition.ItemType.GraveStone) >= marker && BestOf(grave, ItemDefinition.ItemType.GraveFence) >= fence;
    }

    private static float BestOf(WorldGameObject grave, ItemDefinition.ItemType type)
    {
        // A missing part counts as 0; of two markers with quality 1 and 2, the 2 is taken.
        var best = 0f;
        foreach (var item in grave.data.inventory)
            if (item.definition is { } kind && kind.type == type) best = MathF.Max(best, kind.quality);
        return best;
    }
}
