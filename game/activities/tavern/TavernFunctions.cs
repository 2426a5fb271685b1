/*
 * Gives formulas their named questions and actions about the inn, each paired in the list with a
 * delegate that answers it. The questions only read the save, the carried item or the world; the
 * Put and Take actions change the world and answer whether they did. PutPromoZombie and
 * TakePromoZombie are a pair: one stores the item and sets up a figure, the other undoes both.
 */
namespace Hollowmere;

/// <summary>Who stands before the inn to draw guests, who serves in it, and what runs there.</summary>
internal sealed class TavernFunctions : FormulaFunctions
{
    [Names(Target.Item)] private const string PROMO_ITEM = "working_zombie_pseudoitem_1", DOLL = "bartender_doll";
    [Names(Target.Object)] private const string PROMO = "zombie_promo", BARMAN = "npc_tavern_barman";

    public override IEnumerable<FormulaFunction> all =>
    [
        Asks("HasInnDrinks", static () => save.players_tavern_engine.HasDrinks()),
        Asks("CarriesInnDrinks", static () => save.players_tavern_engine.CarriesDrinks()),
        Asks("HasOverheadBarman", static () => carrier.GetOverheadItem() is { id: DOLL }),
        Asks("HasEveningFood", static () => WorldMap.GetWorldGameObjectByObjId(BARMAN)?.data.inventory.Exists(TavernEventReportGUI.IsServed) ?? false),
        Asks("HasTrainedRat", static () => RatRace.FindTrainedRat() is null ? 0 : 1),
        Asks("CanTakePromoZombie", static wgo => CarryingFunctions.Holds(wgo, PROMO_ITEM)),
        Asks("PutPromoZombie", PutPromoZombie),
        Asks("TakePromoZombie", TakePromoZombie),
        Asks("PutBarmanToWGO", PutBarman),
    ];

    private static Value PutPromoZombie(WorldGameObject wgo)
    {
        // The checks run left to right and the insertion comes last. The hands are emptied only
        // after it succeeds, so a refused item stays with its carrier.
        if (carrier.GetOverheadItem() is not { id: PROMO_ITEM } carried || !wgo.CanInsertItem(carried) || !wgo.AddToInventory(carried)) return false;
        carrier.SetOverheadItem(null);
        // Without a point below the object the item is stored but no figure appears. The tag set
        // here is how TakePromoZombie finds the figure.
        if (wgo.Node.GetBelow<GDPoint>(inactiveToo: true) is { } point) WorldMap.SpawnWGO(MainGame.me.world_root, PROMO, point.Node.Position3).custom_tag = PROMO;
        return true;
    }

    private static Value TakePromoZombie(WorldGameObject wgo)
    {
        // An entry whose value has fallen to 0 does not count.
        if (wgo.data.inventory.Find(static item => item is { id: PROMO_ITEM, value: > 0 }) is not { } greeter) return false;
        wgo.data.inventory.Remove(greeter);
        CarryingFunctions.GiveToPlayer(greeter);
        WorldMap.GetWorldGameObjectByCustomTag(PROMO)?.DestroyMe();
        return true;
    }

    private static Value PutBarman(WorldGameObject wgo)
    {
        if (!CarryingFunctions.Put(wgo)) return false;
        GS.RunFlowScript("on_barman_placed");
        return true;
    }
}
