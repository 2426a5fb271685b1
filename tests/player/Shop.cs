/*
 * Trades by pressing keys in the vendor's window, in the order Open, Move, Deal. Buy picks a
 * seller who has the thing and can be reached, and Sell offers the whole stock of one thing to a
 * named vendor. What is out of reach today is noted in Memory.Own.BuysTomorrow, which
 * BuyWhatWasMissing works through later.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Buys and sells in the window of a vendor.</summary>
internal static class Shop
{
    private const float SPARES = 0.4f;

    private static VendorGUI Window => GUIElements.me.vendor;

    public static void Buy(string id, int count, Func<string, int> has)
    {
        var kind = GameBalance.me.GetData<ItemDefinition>(id)!;
        var sellers = Senses.Find(wgo => wgo.vendor is { } vendor && vendor.CanSellItem(kind, true) && vendor.GetItemsCount(id) > 0);
        // Noted for tomorrow only when somebody sells it but none of them can be reached. If
        // nobody has it at all, nothing is noted.
        if (sellers.RemoveAll(static seller => !Feet.CanReach(seller.pos)) > 0 && sellers.Count == 0) Memory.Own.BuysTomorrow[id] = count;
        if (sellers.Count == 0) throw new Cannot($"nobody sells {id} now");
        var (seller, missing) = (sellers[0], count - has(id));
        var price = seller.vendor!.GetSingleItemPrice(kind, 0);
        if (price > Senses.Keeper.data.money) throw new Cannot($"{id} costs {price}, and he has {Senses.Keeper.data.money}");
        Open(seller);
        // Never more than is missing, and otherwise a little less than the money would buy at the
        // first price: with 30 coins at a price of 1, 30 / 1.1 gives 27, and one more makes 28.
        Move(Window.vendor_panel.Node, id, Math.Min(missing, (int)(Senses.Keeper.data.money / price / 1.1f) + 1));
        Deal($"buying {id}");
    }

    /// <summary>What he couldn't have because the shops were shut, with what he can spare.</summary>
    public static void BuyWhatWasMissing()
    {
        var list = Memory.Own.BuysTomorrow.ToList();
        // Emptied before buying, because Buy may write the same thing down again for the next day.
        Memory.Own.BuysTomorrow.Clear();
        if (list.Count == 0) throw new Cannot("");
        foreach (var (id, count) in list)
        {
            // With 100 coins he spares 40. Five missing at a base price of 10 cost 50 and are
            // passed over; three cost 30 and are bought. His money is read anew for each entry.
            if (GameBalance.me.GetData<ItemDefinition>(id)!.base_price * (count - Senses.Has(id)) > Senses.Keeper.data.money * SPARES) continue;
            try { Buy(id, count, Senses.Has); }
            catch (Cannot why) { Log.Info(why.Message); }
        }
    }

    public static void Sell(string id, string to)
    {
        if (Senses.Has(id) == 0) throw new Cannot($"he has no {id}");
        Open(Senses.FindOne(to));
        Move(Window.player_panel.Node, id, Senses.Has(id));
        Deal($"selling {id}");
    }

    private static void Open(WorldGameObject vendor)
    {
        Company.Talk(vendor, "talk_trade");
        if (!Window.is_shown) throw new Cannot($"{vendor.obj_id} doesn't trade");
        Headless.Seconds(0.4f);
    }

    private static void Move(Node side, string id, int count)
    {
        // One press for each piece, and the cell is looked up again every time. A piece that isn't
        // found is logged and the rest goes on.
        for (var i = 0; i < count; i++)
            if (side.GetAllBelow<BaseItemCellGUI>().Find(cell => cell.item_id == id && cell.Node.Active) is { gamepad_item: { } item }) Fingers.Choose(item, Key.X);
            else Log.Info($"{id} isn't among {string.Join(' ', side.GetAllBelow<BaseItemCellGUI>().Where(static cell => cell.Node.Active).Select(static cell => cell.item_id))}");
    }

    private static void Deal(string what)
    {
        // Both are read while the offer still lies in the window, but thrown only after the
        // windows are closed, so that a failed deal doesn't leave him standing in the shop.
        var obstacle = Window.trading!.FindObstacle();
        var is_empty = Window.OfferIsEmpty();
        Fingers.Tap(Key.C);
        for (var i = 0; i < 6 && !BaseGUI.all_guis_closed; i++) Fingers.Tap(BaseGUI.active_gui is DialogGUI ? Key.Return : Key.Escape);
        Attention.GetFree();
        if (obstacle != "" || is_empty) throw new Cannot($"{what}: {(is_empty ? "nothing to offer" : obstacle)}");
    }
}
