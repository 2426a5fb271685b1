namespace Hollowmere;

// What formulas do to the world and its windows. The trial of a formula leaves these out.
internal static partial class GameFunctions
{
    private static (string, ExpressionFunction)[] WorldFunctions =>
    [
        ("IsDay", static (_, _) => !TimeOfDay.is_night),
        ("IsNight", static (_, _) => TimeOfDay.is_night),
        ("HasOverheadBody", HasOverheadBody),
        ("HasBodyInWGO", HasBodyInWGO),
        ("CanTakeWoodFromWGO", CanTake("wood")),
        ("CanTakeStoneFromWGO", CanTake("stone", "marble")),
        ("CanTakeOreMetalFromWGO", CanTake("ore_metal")),
        ("HasItemInWGO", HasItemInWGO),
        ("TakeItemFromWGO", TakeItemFromWGO),
        ("CanPutOverheadToWGO", CanPutOverheadToWGO),
        ("CanPutOverheadToCrematorium", CanPutOverheadToCrematorium),
        ("PutPromoZombie", ToCome),
        ("CanTakePromoZombie", ToCome),
        ("TakePromoZombie", ToCome),
        ("CanLinkOverheadZombieWorker", ToCome),
        ("LinkOverheadZombieWorker", ToCome),
        ("HasLinkedZombieWorker", ToCome),
        ("TakeLinkedZombieWorker", ToCome),
        ("LinkOverheadWorkerToMine", ToCome),
        ("TakeLinkedWorkerFromMine", ToCome),
        ("PutOverheadToWGO", PutOverheadToWGO),
        ("PutBarmanToWGO", ToCome),
        ("OpenCraft", ToCome),
        ("GetZoneQ", (a, v) => WorldZone.GetZoneByID(a[0].EvaluateAsString(v))?.GetTotalQuality() ?? 0),
        ("AddBuffLen", ToCome),
        ("AddBuff", ToCome),
        ("RemoveBuff", ToCome),
        ("BlackList", ToCome),
        ("ForceExecuteCond", ToCome),
        ("ForceExecute", ToCome),
        ("UnlockTech", ToCome),
        ("IsNotCraftingNow", static (_, _) => current!._wgo?.components.craft is not { enabled: true, is_crafting: true }),
        ("OpenPorterStationGUI", ToCome),
        ("OpenResurrectionGUI", ToCome),
        ("CanTakeWaterFromPump", ToCome),
        ("TakeWaterFromPump", ToCome),
        ("TakeWaterFromRefugeeWell", ToCome),
        ("StartEvent", ToCome),
        ("PlayerHasOverheadItem", PlayerHasOverheadItem),
        ("UnlockRandomAlchemy", ToCome),
        ("UnlockAlchemy", ToCome),
        ("OpenSoulContainerWindow", ToCome),
        ("OpenSoulHealingWindow", ToCome),
        ("FillCraftsList", ToCome),
        ("OpenSoulWorkbenchWindow", ToCome),
    ];

    /// <summary>Stands where a part of the game is still missing; that part brings the function.</summary>
    private static Value ToCome(IExpression[] a, IDictionary<string, Value>? v) => false;
}
