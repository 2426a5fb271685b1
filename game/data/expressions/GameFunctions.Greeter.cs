/*
 * Places and removes a greeter, who exists twice: as an item in an object's inventory and as a
 * figure in the world. The two are linked only by the custom tag PROMO, which is set on spawning
 * and searched for on removal. Placing a barman reuses the general overhead move and starts its
 * script only if that succeeded.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Who stands before the inn to draw guests, and who serves in it.
internal static partial class GameFunctions
{
    private const string PROMO_ITEM = "working_zombie_pseudoitem_1";
    private const string PROMO = "zombie_promo";

    private static Value PutPromoZombie(IExpression[] a, IDictionary<string, Value>? v)
    {
        // AddToInventory comes last because it changes the object; the tests before it must all
        // have passed.
        if (carrier.GetOverheadItem() is not { id: PROMO_ITEM } carried || FindObject() is not { } wgo || !wgo.CanInsertItem(carried) || !wgo.AddToInventory(carried)) return false;
        carrier.SetOverheadItem(null);
        if (wgo.Node.GetBelow<GDPoint>(inactiveToo: true) is { } point) WorldMap.SpawnWGO(MainGame.me.world_root, PROMO, point.Node.Position3).custom_tag = PROMO;
        return true;
    }

    private static Value TakePromoZombie(IExpression[] a, IDictionary<string, Value>? v)
    {
        if (FindObject() is not { } wgo || wgo.data.inventory.Find(static item => item is { id: PROMO_ITEM, value: > 0 }) is not { } greeter) return false;
        wgo.data.inventory.Remove(greeter);
        GiveToPlayer(greeter);
        // With no tagged figure in the world, the item is still returned.
        WorldMap.GetWorldGameObjectByCustomTag(PROMO)?.DestroyMe();
        return true;
    }

    private static Value PutBarmanToWGO(IExpression[] a, IDictionary<string, Value>? v)
    {
        if (!PutOverheadToWGO(a, v).ToBoolean()) return false;
        GS.RunFlowScript("on_barman_placed");
        return true;
    }
}
