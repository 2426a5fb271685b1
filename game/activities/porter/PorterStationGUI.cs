/*
 * Edits a station's blacklist through a throwaway copy. DrawOrders builds an Item holding one
 * entry for each thing on the route, marked as carried or left; a click flips the mark in the copy
 * and redraws the cell. OnClosePressed writes the marks back to the blacklist and then hides the
 * page, while Hide alone drops them. Opening pauses the world and hiding resumes it. TakeWorker
 * puts the porter into the player's hands and closes by the same way, so the orders are kept.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A porter's orders: a cell for everything that his way allows, ticked while he takes it along. They hold from the moment
/// in which the page is closed. The world waits meanwhile.
/// </summary>
public sealed class PorterStationGUI : BaseGameGUI, IStationWindow
{
    /// <summary>
    /// Kept in Item.value of the copied entries, where they are marks and not amounts.
    /// </summary>
    private const int CARRIED = 1, LEFT_THERE = 2;
    private const float FAINT = 0.3f;

    public BodyPanelGUI body_panel = null!;
    public InventoryWidget inventory_widget = null!;
    public UniversalObjectInfoGUI? universal_info;
    public ScrollView? scroll_view;
    public GamepadSelectableButton? take_button;

    /// <summary>Where he carries things.</summary>
    public Label? way;

    private PorterStation? _station;
    private WorldGameObject? _wgo;
    private Item? _orders;

    public override void Init()
    {
        take_button?.Init();
        take_button?.SetCallbacks(TakeWorker, PrintTips);
        base.Init();
        if (body_panel.skull_bar is { } skulls) skulls.on_enable_skulls_frame += OnSkullsOver;
    }

    public void Open(WorldGameObject porter_station_wgo)
    {
        Open();
        (_wgo, _station) = (porter_station_wgo, porter_station_wgo.porter_station);
        universal_info?.Draw(porter_station_wgo.GetUniversalObjectInfo());
        DrawOrders();
        DrawWorker();
        CollectFocusable();
        if (shows_focus) gamepad_controller?.FocusOnFirstIfAny();
        PrintTips();
        MainGame.SetPausedMode(true);
    }

    /// <summary>Whatever closes the page, the world goes on.</summary>
    public override void Hide(bool play_hide_sound = true)
    {
        // Asked before the base closes the page, since the answer is needed afterwards. Hiding a
        // page that wasn't open must not end a pause that something else has set.
        var was_open = is_shown;
        if (was_open) inventory_widget.Clear();
        base.Hide(play_hide_sound);
        if (was_open) MainGame.SetPausedMode(false);
    }

    public override void OnClosePressed()
    {
        // Without a station or orders there is nothing to write back; the error is logged and the
        // page still closes.
        if (_station == null) Log.Error("PorterStationGUI.OnClosePressed error: _station is null!");
        else if (_orders is null) Log.Error("PorterStationGUI.OnClosePressed error: inventory is null!");
        else
        {
            foreach (var item in _orders.inventory)
            {
                if (item.IsEmpty()) continue;
                // Removed first in either case: a carried item thereby leaves the blacklist, and
                // one left there is not added a second time when the page is closed again.
                _station.blacklist.Remove(item.id);
                if (item.value != CARRIED) _station.blacklist.Add(item.id);
            }
        }
        Hide();
    }

    public void TakeWorker()
    {
        if (_wgo is not { has_linked_worker: true } station)
        {
            Log.Error("TakeWorker error: WGO has not linked worker!");
            return;
        }
        // The worker is taken out of his object here, before that object goes to the stock,
        // because his overhead item is still needed below.
        if (station.linked_worker.Alive() is not { worker: { } worker } worker_wgo)
        {
            Log.Error("TakeWorker error: worker_wgo is null!");
            return;
        }
        // An answer other than the empty string is a complaint; it is logged, and the taking goes
        // on.
        if (WorldMap.RemoveZombieWorkerToStock(worker_wgo) is not "" and var complaint) Log.Error(complaint);
        var hands = MainGame.me.player_char;
        // Whatever he carries is dropped first, so the worker doesn't replace it.
        hands.TryDropOverheadItem();
        hands.SetOverheadItem(worker.GetOverheadItem());
        OnClosePressed();
    }

    public void OnSkullsOver()
    {
        if (for_gamepad) button_tips?.Print(GameKeyTip.RightStick(text: "move_tip"), GameKeyTip.Close());
    }

    private void DrawOrders()
    {
        _orders = new Item("inventory_copy", 1);
        // The blacklist decides the first mark: an id found in it starts as 2, left there, and any
        // other as 1, carried.
        foreach (var id in _station!.RouteItems()) _orders.inventory.Add(new Item(id, _station.blacklist.Contains(id) ? LEFT_THERE : CARRIED));
        // As many places as there are things on the route, so the widget has no empty cells to
        // offer.
        _orders.SetInventorySize(_orders.inventory.Count);
        inventory_widget.Open(new Inventory(_orders, "transfer_items"), for_gamepad, 1, 0, false, 0);
        foreach (var cell in inventory_widget.items)
        {
            cell.SetCallbacks(PrintTips, null, () => OnItemClicked(cell));
            RedrawItemSelectionState(cell);
        }
        scroll_view?.ResetPosition();
        // Written only when both ends of the way are known.
        if (way != null && _station is { source: { } from, destination: { } to }) way.Text = $"{NQL.L("zone_" + from.id)} > {NQL.L("zone_" + to.id)}";
    }

    private void DrawWorker()
    {
        var worker = _wgo!.linked_worker.Alive();
        body_panel.DrawWorker(worker, "txt_no_linked_worker");
        // The button needs a living worker who is Waiting; one on his way can't be taken from
        // here.
        take_button?.Node.SetActive(worker is not null && _station!.state == PorterStation.PorterState.Waiting);
    }

    private void OnItemClicked(BaseItemCellGUI cell)
    {
        if (cell.item is not { } item || item.IsEmpty()) return;
        // Changes only the copy; the station learns of it in OnClosePressed.
        item.value = item.value == CARRIED ? LEFT_THERE : CARRIED;
        Sounds.PlaySound("item_put");
        RedrawItemSelectionState(cell);
    }

    private static void RedrawItemSelectionState(BaseItemCellGUI cell)
    {
        // A cell without an item counts as not carried and is drawn faint.
        var is_carried = cell.item is { value: CARRIED };
        if (cell.container.icon is { } icon) icon.Alpha = is_carried ? 1 : FAINT;       // the cell itself stays awake: he may change his mind
        if (cell.container.counter is not { } counter) return;
        // The counter serves as the tick. It is switched on each time, and an unticked cell merely
        // gets an empty text.
        counter.Node.SetActive(true);
        counter.Text = is_carried ? "(check)" : "";
    }

    private void PrintTips() => button_tips?.Print(GameKeyTip.Select(gamepad_only: !shows_focus), GameKeyTip.Close(gamepad_only: false));
}
