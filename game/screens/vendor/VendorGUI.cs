/*
 * Opens and closes the shop window and keeps its four item areas in step with one Trading object.
 * Open stops the clock, creates the deal, fills both panels and both offers, and then calls Redraw
 * and PrepareFocus. Each later change comes back through Redraw, which renews cells, filters,
 * prices and money together. Hide withdraws the deal and gives the clock back the state it had.
 * The selection and the vendor are remembered between visits, so that the focus can return to its
 * place.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A shop: the player's goods and the vendor's, and between them what each would give. VendorGUI.Moving.cs puts things into
/// the offers, VendorGUI.Dealing.cs ends the deal one way or the other, VendorGUI.Hints.cs has buttons and keys. The day
/// stands still meanwhile.
/// </summary>
public sealed partial class VendorGUI : BaseGUI, IAtHand
{
    /// <summary>
    /// Slots in each of the two offers, set anew whenever the window opens.
    /// </summary>
    public const int OFFER_SIZE = 6;

    private const int PLAYER_GROUP = 1;
    private const int VENDOR_GROUP = 2;
    private const int OFFER_GROUP = 3;

    public InventoryPanelGUI player_panel = null!;
    public InventoryPanelGUI vendor_panel = null!;
    public InventoryWidget player_offer_widget = null!;
    public InventoryWidget vendor_offer_widget = null!;

    private WorldGameObject? _vendor_obj;
    /// <summary>
    /// Whether the clock was running before the shop stopped it. Hide passes this on, so a clock
    /// that stood still before stays so.
    /// </summary>
    private bool _enable_time_after_close = true;

    /// <summary>
    /// Null while no deal is open. Redraw, Reopen, Ways and Price use it without a test, so whoever
    /// calls them must have checked it.
    /// </summary>
    public Trading? trading { get; private set; }

    public override void Init()
    {
        Prepare(player_panel, Side.Pockets);
        Prepare(vendor_panel, Side.Shelves);
        Prepare(player_offer_widget, Side.PlayerOffer);
        Prepare(vendor_offer_widget, Side.VendorOffer);
        GamepadSelectableButton.Bind(btn_confirm, FinishOffer, OnButtonOver);
        GamepadSelectableButton.Bind(btn_cancel, ResetOrderAndRedraw, OnButtonOver);
        base.Init();
    }

    public void Open(WorldGameObject vendor_obj, Action? on_hide = null)
    {
        SetOnHide(on_hide, call_only_one_time: true);
        Open();
        HideTradeButtons();
        StopTheDay();
        trading = new Trading(vendor_obj);
        if (trading.trader is null)
        {
            Log.Error($"Can not open VendorGUI: vendor of {vendor_obj.obj_id} is null!");
            trading = null;
            return;
        }
        // The old selection is kept only for the same vendor; with another one it would point at a
        // cell that belongs to different goods.
        if (_vendor_obj != vendor_obj) _selected = null;
        _vendor_obj = vendor_obj;
        if (vendor_obj.obj_def is { } definition) SmartAudioEngine.me?.OnStartNPCInteraction(definition);
        OpenOffer(player_offer_widget, trading.player_offer, ">>> Your offer >>>");
        OpenOffer(vendor_offer_widget, trading.trader.cur_offer, "<<< Vendor's offer <<<");
        Introduce(player_panel, NQL.L("player_inventory"), Sprites.Get("000_hed_down"));
        // When FaceOf finds no picture, the head sprite of the object itself is used.
        Introduce(vendor_panel, NQL.L(vendor_obj.obj_id), WorldGameObject.FaceOf(vendor_obj.obj_id) ?? vendor_obj.GetHeadSprite());
        player_panel.Open(trading.player_inventory, PLAYER_GROUP);
        vendor_panel.Open(trading.trader.drawing_inventory, VENDOR_GROUP, clear_name: true);
        player_panel.SetGrayToNotMainWidgets(do_not_gray_bags: true);
        // Comes after the panels and offers are open, since it filters and prices their cells. The
        // focus follows last, when the cells are in place.
        Redraw();
        PrepareFocus();
    }

    public override void Hide(bool play_hide_sound = true)
    {
        // Remembered because base.Hide ends the shown state. The clean-up runs in either case, but
        // the audio and the clock are touched only if the shop was really open.
        var was_open = is_shown;
        HideTradeButtons();
        // Withdraw has to come before the reference is dropped. After an accepted deal the same
        // call is made.
        trading?.Withdraw();
        trading = null;
        player_panel.Hide();
        vendor_panel.Hide();
        player_offer_widget.Hide();
        vendor_offer_widget.Hide();
        base.Hide(play_hide_sound);
        if (!was_open) return;
        // While a conversation with this vendor goes on, the interaction is not over, so the audio
        // is not told that it has ended.
        if (_vendor_obj.Alive() is { } vendor && !Conversation.IsWith(vendor)) SmartAudioEngine.me?.OnEndNPCInteraction(vendor.obj_def);
        EnvironmentEngine.me?.EnableTime(_enable_time_after_close);
    }

    public override void OnAboveWindowClosed()
    {
        // Runs even without a deal; the redraw below needs one.
        InitPlatformDependentStuff();
        if (trading is null) return;
        Redraw();
        PrepareFocus();
        TooltipsManager.Redraw();
    }

    protected override void OnUpdate()
    {
        // Tab works as the back key, but only while no other window lies above the shop.
        if (is_shown_and_top && Input.WasPressed(Key.Tab)) OnPressedBack();
        base.OnUpdate();
    }

    private void Prepare(InventoryPanelGUI panel, Side side)
    {
        panel.hideMainInventoryHeader = true;
        panel.Init();
        // Each callback carries its side along, so that one pair of handlers can serve all four
        // areas. The last one reports no cell, which clears the selection.
        panel.SetCallbacks(() => OnItemOver(panel.selected_item_gui, side), null, () => OnItemSelect(panel.selected_item_gui, side), () => OnItemOver(null, side));
    }

    private void Prepare(InventoryWidget offer, Side side)
    {
        offer.Init();
        offer.SetCallbacks(cell => OnItemOver(cell, side), null, cell => OnItemSelect(cell, side));
    }

    private static void OpenOffer(InventoryWidget widget, Item offer, string name)
    {
        offer.SetInventorySize(OFFER_SIZE);
        widget.Open(new Inventory(offer, name), for_gamepad, OFFER_GROUP, 0, hide_empty_rows: false, custom_line_length: 0);
    }

    private static void Introduce(InventoryPanelGUI panel, string name, Sprite? face)
    {
        if (panel.panel_title is { } title) title.Text = name;
        if (panel.spr_head is { } head) head.Sprite = face;
    }

    private void StopTheDay()
    {
        if (EnvironmentEngine.me is not { } environment) return;
        // The state is saved before the clock is stopped; read afterwards, it would no longer tell
        // whether the clock had been running.
        _enable_time_after_close = environment.auto_adjust_time;
        if (_enable_time_after_close) environment.EnableTime(false);
    }

    /// <summary>All that a move can change.</summary>
    private void Redraw()
    {
        var deal = trading!;
        player_panel.Redraw();
        vendor_panel.Redraw();
        player_offer_widget.Redraw();
        vendor_offer_widget.Redraw();
        player_panel.FilterItems(deal.BuyableItemsFilter);
        vendor_panel.FilterItems(deal.SellableItemsFilter);
        // The last argument is the step of the first unit, the same as in Price: 1 for goods the
        // player would give, 0 for goods from the shelves. The offers ignore it, because
        // GetCostInOffer prices the whole stack.
        player_panel.UpdatePrices(deal.GetSingleItemCostInPlayerInventory, 1);
        player_offer_widget.UpdatePrices((stack, _) => deal.GetCostInOffer(stack, is_bought: false), 0);
        vendor_panel.UpdatePrices(deal.GetSingleItemCostInTraderInventory, 0);
        vendor_offer_widget.UpdatePrices((stack, _) => deal.GetCostInOffer(stack, is_bought: true), 0);
        Trading.DrawMoneyOnLabel(player_panel.money_label!, deal.player_money, true);
        Trading.DrawMoneyOnLabel(vendor_panel.money_label!, deal.trader!.cur_money, true);
        // Writes the message label anew, so a text that MoveItem has put there lasts only until
        // the next redraw.
        RedrawBalance();
        UpdateButtonTips();
    }

    /// <summary>The focus begins where it was last; the mouse needs none.</summary>
    private void PrepareFocus(int index = -1)
    {
        if (gamepad_controller is not { } controller) return;
        // The focusable items are collected even when no focus is shown; only placing the focus is
        // left out then.
        CollectFocusable();
        if (!shows_focus) return;
        // An index comes from Reopen, where the cells may have been replaced. Without one, the
        // last selected cell is tried if it still exists and is active, and after that the first
        // item found.
        if (index != -1) controller.SetFocusedItem(index);
        else if (_selected is { } selected && selected.Cell.Alive() is { Node.Active: true, gamepad_item: { } focus }) controller.SetFocusedItem(focus);
        else controller.FocusOnFirstIfAny();
    }
}
