/*
 * Gives formulas their access to the world: questions about weather, bodies and workers, and
 * actions such as crafts, buffs, events and windows. CreateParser registers this table after the
 * other three, in the order written, and AddBuffLen has to stand before AddBuff, or its text would
 * be read as AddBuff with Len left over. What needs an object takes it from current, mostly
 * through FindObject, which logs an error and returns null when there is none. The trial parser
 * takes only the names from here and puts OnlyRead behind them.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// What formulas do to the world and its windows. The trial of a formula leaves these out.
internal static partial class GameFunctions
{
    /// <summary>No name may begin one that follows it: the first that fits wins.</summary>
    private static (string, ExpressionFunction)[] WorldFunctions =>
    [
        ("IsDay", static (_, _) => !TimeOfDay.is_night),
        ("IsNight", static (_, _) => TimeOfDay.is_night),
        ("IsAsleep", static (_, _) => GUIElements.me.Alive()?.sleep_gui.Alive() is { is_shown: true }),
        ("IsRaining", static (_, _) => EnvironmentEngine.me is { is_rainy: true }),
        ("GoalsNow", static (_, _) => save.quests.CountErrands()),
        ("WantsNow", static (_, _) => save.quests.CountWants()),
        ("QuietDays", static (_, _) => save.quests.CountQuietDays()),
        ("HasErrand", static (a, v) => save.quests.IsQuestCurrent(a[0].EvaluateAsString(v)) ? 1 : 0),
        ("NoteBurials", NoteBurials),
        ("Pockets", static (a, v) => player.data.GetTotalCount(a[0].EvaluateAsString(v)) > 0),
        ("HasOverheadBody", HasOverheadBody),
        ("HasBodyInWGO", HasBodyInWGO),
        ("IsNewGuest", static (_, _) => FindObject()?.GetBodyFromInventory(true) is { } guest && Burials.IsNew(guest)),
        ("CanTakeWoodFromWGO", CanTake("wood")),
        ("CanTakeStoneFromWGO", CanTake("stone", "marble")),
        ("CanTakeOreMetalFromWGO", CanTake("ore_metal")),
        ("HasItemInWGO", HasItemInWGO),
        ("TakeItemFromWGO", TakeItemFromWGO),
        ("CanPutOverheadToWGO", CanPutOverheadToWGO),
        ("CanPutOverheadToCrematorium", CanPutOverheadToCrematorium),
        ("PutPromoZombie", PutPromoZombie),
        ("CanTakePromoZombie", static (_, _) => FindObject() is { } wgo && HoldsItem(wgo, PROMO_ITEM)),
        ("TakePromoZombie", TakePromoZombie),
        ("CanLinkOverheadZombieWorker", CanLinkOverheadZombieWorker),
        ("LinkOverheadZombieWorker", LinkOverheadZombieWorker),
        ("HasLinkedZombieWorker", HasLinkedZombieWorker),
        ("TakeLinkedZombieWorker", TakeLinkedZombieWorker),
        ("CanRestOverheadWorker", CanRestOverheadWorker),
        ("RestOverheadWorker", RestOverheadWorker),
        ("LinkOverheadWorkerToMine", LinkOverheadWorkerToMine),
        ("TakeLinkedWorkerFromMine", TakeLinkedWorkerFromMine),
        ("PutOverheadToWGO", PutOverheadToWGO),
        ("StartCraft", (a, v) => FindObject() is { } wgo && wgo.components.craft.CraftAsPlayer(GameBalance.me.GetData<CraftDefinition>(a[0].EvaluateAsString(v)))),
        ("PutBarmanToWGO", PutBarmanToWGO),
        ("HasTrainedRat", static (_, _) => RatRace.FindTrainedRat() is null ? 0 : 1),
        ("OpenCraft", WithObject(static wgo => GUIElements.me.OpenCraftGUI(wgo))),
        ("GraveIsWorthy", GraveIsWorthy),
        ("IsBuried", IsBuried),
        ("PlayerIsNear", PlayerIsNear),
        ("IsTagged", static (a, v) => FindObject()?.custom_tag == a[0].EvaluateAsString(v)),
        ("PlayerHasFreeHands", static (_, _) => !carrier.has_overhead),
        ("GuestsWaiting", static (_, _) => DropsList.me.drops.Count(static drop => drop != null && !drop.is_collected && drop.res.definition is { type: ItemDefinition.ItemType.Body })),
        ("RoomForGuests", static (_, _) => Burials.CountRoom()),
        ("GetFloor", static (_, _) => MainGame.me.dungeon_root.Alive()?.cur_dungeon_preset?.dungeon_level ?? 0),
        ("GetZoneQ", (a, v) => WorldZone.GetZoneByID(a[0].EvaluateAsString(v))?.GetTotalQuality() ?? 0),
        ("AddBuffLen", AddBuffLen),
        ("AddBuff", AddBuff),
        ("RemoveBuff", RemoveBuff),
        ("BlackList", (a, v) => save.game_logics.AddToBlackList(a[0].EvaluateAsString(v))),
        ("ForceExecuteCond", (a, v) => save.game_logics.ForceExecuteCond(a[0].EvaluateAsString(v))),
        ("ForceExecute", (a, v) => save.game_logics.ForceExecute(a[0].EvaluateAsString(v))),
        ("UnlockTech", UnlockTech),
        ("IsNotCraftingNow", static (_, _) => current!._wgo?.components.craft is not { enabled: true, is_crafting: true }),
        ("OpenPorterStationGUI", WithObject(static wgo => GUIElements.me.OpenPorterStationGUI(wgo))),
        ("OpenResurrectionGUI", WithObject(static wgo => GUIElements.me.OpenResurrectionGUI(wgo))),
        ("CanTakeWaterFromPump", static (_, _) => current!._wgo is { } pump && pump.data.GetItemsCount(WATER) > 0),
        ("TakeWaterFromPump", TakeWaterFromPump),
        ("TakeWaterFromRefugeeWell", TakeWaterFromRefugeeWell),
        ("StartEvent", StartEvent),
        ("PlayerHasOverheadItem", PlayerHasOverheadItem),
        ("UnlockRandomAlchemy", UnlockRandomAlchemy),
        ("UnlockAlchemy", UnlockAlchemy),
        ("OpenSoulContainerWindow", WithObject(static wgo => GUIElements.me.soul_container_gui?.Open(wgo))),
        ("OpenSoulHealingWindow", WithObject(static wgo => GUIElements.me.soul_healer_gui?.Open(wgo))),
        ("FillCraftsList", WithObject(FillCraftsList)),
        ("OpenSoulWorkbenchWindow", WithObject(static wgo => GUIElements.me.organ_enhancer_gui?.Open(wgo))),
    ];

    /// <summary>
    /// Wraps an action on the formula's object as a function without arguments. The object is
    /// looked up when the formula runs, not when the table is built, so one delegate serves
    /// whatever object current has at that moment. True means that an object was found and the
    /// action returned, not that a window opened: with soul_container_gui null,
    /// OpenSoulContainerWindow still answers true.
    /// </summary>
    private static ExpressionFunction WithObject(Action<WorldGameObject> act) => (_, _) =>
    {
        if (FindObject() is not { } wgo) return false;
        act(wgo);
        return true;
    };

    /// <summary>
    /// Unlike OpenCraft, which only opens the window, this has the craft component fill its list
    /// first. The order matters: the window is opened on an object whose list is already filled.
    /// The inner call goes to the component's method of the same name, not back to this one.
    /// </summary>
    private static void FillCraftsList(WorldGameObject wgo)
    {
        wgo.components.craft.FillCraftsList();
        GUIElements.me.OpenCraftGUI(wgo);
    }

    /// <summary>
    /// Burials.Note gives the formula nothing to work with, so true stands in as the value that a
    /// function has to return.
    /// </summary>
    private static Value NoteBurials(IExpression[] a, IDictionary<string, Value>? v)
    {
        Burials.Note();
        return true;
    }

    private static Value StartEvent(IExpression[] a, IDictionary<string, Value>? v)
    {
        // The id is read before the object is looked for, so a mistake in the argument shows even
        // when there is no object and the event can't be fired.
        var event_id = a[0].EvaluateAsString(v);
        if (FindObject() is not { } wgo) return false;
        wgo.FireEvent(event_id, 0);
        return true;
    }

    /// <summary>
    /// Passes on the id alone and so leaves the length to this overload of BuffsLogics.AddBuff;
    /// AddBuffLen is the one that sets it.
    /// </summary>
    private static Value AddBuff(IExpression[] a, IDictionary<string, Value>? v)
    {
        BuffsLogics.AddBuff(a[0].EvaluateAsString(v));
        return true;
    }

    /// <summary>
    /// Both arguments are evaluated before the call, so a failure in either adds no buff. The
    /// game's parser doesn't count arguments, only the trial's does: with one argument, a[1] throws
    /// here.
    /// </summary>
    private static Value AddBuffLen(IExpression[] a, IDictionary<string, Value>? v)
    {
        BuffsLogics.AddBuff(a[0].EvaluateAsString(v), a[1].EvaluateAsFloat(v));
        return true;
    }

    /// <summary>
    /// The answer is true once the call returns, so a formula can't learn from it whether the
    /// player had the buff.
    /// </summary>
    private static Value RemoveBuff(IExpression[] a, IDictionary<string, Value>? v)
    {
        BuffsLogics.RemoveBuff(a[0].EvaluateAsString(v));
        return true;
    }
}
