namespace Hollowmere;

// What formulas do to the world and its windows. The trial of a formula leaves these out.
internal static partial class GameFunctions
{
    private static (string, ExpressionFunction)[] WorldFunctions =>
    [
        ("IsDay", ToCome),
        ("IsNight", ToCome),
        ("HasOverheadBody", ToCome),
        ("HasBodyInWGO", ToCome),
        ("CanTakeWoodFromWGO", ToCome),
        ("CanTakeStoneFromWGO", ToCome),
        ("CanTakeOreMetalFromWGO", ToCome),
        ("HasItemInWGO", ToCome),
        ("TakeItemFromWGO", ToCome),
        ("CanPutOverheadToWGO", ToCome),
        ("CanPutOverheadToCrematorium", ToCome),
        ("PutPromoZombie", ToCome),
        ("CanTakePromoZombie", ToCome),
        ("TakePromoZombie", ToCome),
        ("CanLinkOverheadZombieWorker", ToCome),
        ("LinkOverheadZombieWorker", ToCome),
        ("HasLinkedZombieWorker", ToCome),
        ("TakeLinkedZombieWorker", ToCome),
        ("LinkOverheadWorkerToMine", ToCome),
        ("TakeLinkedWorkerFromMine", ToCome),
        ("PutOverheadToWGO", ToCome),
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
        ("IsNotCraftingNow", ToCome),
        ("OpenPorterStationGUI", ToCome),
        ("OpenResurrectionGUI", ToCome),
        ("CanTakeWaterFromPump", ToCome),
        ("TakeWaterFromPump", ToCome),
        ("TakeWaterFromRefugeeWell", ToCome),
        ("StartEvent", ToCome),
        ("PlayerHasOverheadItem", ToCome),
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
