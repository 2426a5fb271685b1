/*
 * Ends a deal or takes it back, and tells the player how it stands. FinishOffer asks the trading
 * object for an obstacle and accepts only without one; ResetOrderAndRedraw withdraws the offers.
 * Both then go through Reopen, which rebuilds the panels from the changed inventories.
 * RedrawBalance runs with every Redraw and keeps the money, the message and the two buttons in
 * step with the offers.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public sealed partial class VendorGUI
{
    public Label result_money = null!;

    /// <summary>Says who pays, or why there can be no deal.</summary>
    public Label obstacle = null!;
    public Button btn_confirm = null!;
    public Button btn_cancel = null!;

    /// <summary>
    /// Also true when no deal is open, so callers may use trading after a false answer. Goods on
    /// one side alone are enough to make the offer count.
    /// </summary>
    public bool OfferIsEmpty() => trading is not { trader: { } trader } deal || (deal.player_offer.inventory.Count == 0 && trader.cur_offer.inventory.Count == 0);

    public void FinishOffer()
    {
        if (OfferIsEmpty()) return;
        if (trading!.FindObstacle() is { Length: > 0 } reason)
        {
            Log.Info("Can not accept offer!");
            GUIElements.me.dialog.OpenOK("cant_accept_offer", text2: reason);
            return;
        }
        trading.DoAcceptOffer(false);
        Reopen();
        Sounds.PlaySound("coins_sound");
    }

    public void ResetOrderAndRedraw()
    {
        Sounds.OnGUIClick();
        if (trading is not { trader: { } trader } deal) return;
        deal.Withdraw();
        trader.FillDrawingMultiInventory();
        Reopen();
    }

    public override void OnClosePressed()
    {
        // With goods on the table the player is asked first, and only a yes hides the window.
        if (OfferIsEmpty()) base.OnClosePressed();
        else GUIElements.me.dialog.OpenYesNo("cancel_offer", () => Hide(true));
    }

    private void RedrawBalance()
    {
        var balance = trading!.GetTotalBalance();
        Trading.DrawMoneyOnLabel(result_money, balance, print_zero: false);
        var (is_empty, reason) = (OfferIsEmpty(), trading.FindObstacle());
        // An obstacle outranks the balance. Without one, a balance of 5 says "for_you", -5 says
        // "for_vendor" and 0 says nothing. An obstacle blocks confirming but leaves cancelling
        // possible.
        Tell(is_empty ? "" : reason != "" ? reason : balance > 0 ? "for_you" : balance < 0 ? "for_vendor" : "");
        btn_confirm.Usable = !is_empty && reason == "";
        btn_cancel.Usable = !is_empty;
    }

    private void Tell(string text) => obstacle.Text = text == "" ? "" : NQL.L(text);

    /// <summary>Other goods, or another number of bags, need other cells. The focus stays at its place.</summary>
    private void Reopen()
    {
        // The index is taken before the panels are rebuilt, as the cell itself may not outlast
        // that. With no live cell it is -1, and PrepareFocus looks for a place itself.
        var focus = _selected?.Cell.Alive()?.gamepad_item is { } cell ? gamepad_controller!.GetFocusedItemIndex(cell) : -1;
        var deal = trading!;
        deal.CollectPlayerInventories();
        player_panel.FullRedraw(deal.player_inventory, PLAYER_GROUP);
        player_panel.SetGrayToNotMainWidgets(do_not_gray_bags: true);
        vendor_panel.FullRedraw(deal.trader!.drawing_inventory, VENDOR_GROUP, clear_name: true);
        Redraw();
        HideTradeButtons();
        PrepareFocus(focus);
        TooltipsManager.Redraw();
    }
}
