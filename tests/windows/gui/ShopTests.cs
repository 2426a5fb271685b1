/*
 * Trades with vendors through the shop window and checks goods, money, focus, scrolling and
 * layout. A test usually fills the Keeper's pockets, calls Open to place a vendor and show the
 * shop, moves goods into an offer, and confirms. Until the deal is confirmed, offered goods lie in
 * neither stock, which is why counts are read both before and after. One test presses at random
 * through Act and compares Ledger after every step, so that goods or money lost on the way are
 * caught.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Shops, through the window's own controls in a running game.</summary>
public sealed class ShopTests : CellsFixture
{
    private static VendorGUI Shop => Gui.vendor;
    /// <summary>
    /// Reads and writes the Keeper's purse directly, so a test can set it without a trade.
    /// </summary>
    private static float Money { get => Keeper.data.money; set => Keeper.data.money = value; }

    [Fact]
    public void Two_buttons_in_one_frame_do_the_first_thing_only()
    {
        Keeper.AddToInventory("burial_tally", 3);
        Tap(Key.PadX);
        Open("npc_reeve");
        Headless.Seconds(1);
        // PadB is still down while PadA is tapped, so both reach the shop in the same frame. The
        // count window must open and the shop stay: had the back button worked too, the shop would
        // be gone.
        Input.Hold(Key.PadB);
        Tap(Key.PadA);
        Input.Release(Key.PadB);
        Assert.True(Gui.item_count.is_shown_and_top && Shop.is_shown);
        Choose(Key.PadA);
        // At least one of the three tallies must have left the pockets; how many the count window
        // proposes is left open.
        Assert.InRange(Count("burial_tally"), 0, 2);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_shelf_that_loses_a_row_leaves_no_gap_at_its_top()
    {
        Tap(Key.PadX);
        Open("npc_smith");
        Headless.Seconds(1);
        var shelf = Shop.vendor_panel.widgets[0];
        var (height, top) = (shelf.Get<Widget>()!.Height, shelf.items[0].Node.Position.Y);
        // Focus is set on the first cell, and PadX then takes goods from the shelf until its
        // height changes. The limit of 200 presses only keeps a shelf that never shrinks from
        // hanging the test.
        Shop.gamepad_controller!.SetFocusedItem(shelf.items[0].gamepad_item!);
        for (var taken = 0; taken < 200 && shelf.Get<Widget>()!.Height == height; taken++) Tap(Key.PadX);
        Headless.Seconds(1);
        Assert.True(shelf.Get<Widget>()!.Height < height);
        // The first cell is looked up again, because after a row is lost another one may stand
        // there.
        Assert.Equal(top, shelf.items[0].Node.Position.Y, 0.001f);
    }

    /// <summary>
    /// Runs once with the keyboard and once with the pad, and expects the same path: down the shelf
    /// row by row, into the baskets, onto the confirm button, and back up again.
    /// </summary>
    [Theory]
    [InlineData(Key.X, Key.RightArrow, Key.DownArrow, Key.UpArrow)]
    [InlineData(Key.PadX, Key.PadRight, Key.PadDown, Key.PadUp)]
    public void A_long_shelf_comes_row_by_row_and_below_the_baskets_Agree(Key device, Key right, Key down, Key up)
    {
        Tap(device);
        Open("npc_chapman");
        Headless.Seconds(1);
        var baskets = Shop.vendor_offer_widget.items;
        var view = Shop.vendor_panel.Node.GetBelow<ScrollView>()!;
        // Cells of one row share a height, so the distinct heights are the rows. Y grows upwards,
        // hence descending order runs from the top row to the bottom one.
        var rows = Shop.vendor_panel.Node.GetAllBelow<BaseItemCellGUI>().Select(Height).Distinct().OrderDescending().ToList();
        // With fewer than four rows the shelf would hardly count as long, and the walk would prove
        // little.
        Assert.InRange(rows.Count, 4, 100);
        // The focus may start elsewhere, so it is moved right until it stands on a visible cell of
        // the shelf.
        for (var i = 0; i < 9 && RowInSight() is null; i++) Tap(right);
        Assert.Equal(rows, Go(down));
        Assert.Contains(Focus().Get<BaseItemCellGUI>(), baskets);
        Tap(down);
        Assert.Equal(Shop.btn_confirm.Node, Focus());
        Tap(up);
        Assert.Contains(Focus().Get<BaseItemCellGUI>(), baskets);
        Tap(up);
        Assert.Equal(rows.AsEnumerable().Reverse(), Go(up));

        static Node Focus() => Shop.gamepad_controller!.focused_item!.Node;

        int Height(BaseItemCellGUI cell) => (int)cell.Get<Widget>()!.AreaIn(view.Node).Center.Y;

        // Gives the height of the focused row, or null when the focus is on nothing, on something
        // outside the shelf, or on a cell whose centre is scrolled out of view. The half second
        // lets the scrolling come to rest first.
        int? RowInSight()
        {
            Headless.Seconds(0.5f);
            return Shop.gamepad_controller!.focused_item?.Get<BaseItemCellGUI>() is { } cell && cell.Node.IsBelow(view.Node) && view.Panel.Area.Contains(cell.Get<Widget>()!.AreaIn(view.Node).Center) ? Height(cell) : null;
        }

        // Collects the rows met until the focus leaves the shelf or comes to a row already seen.
        // The second condition ends the walk at an edge where the key no longer moves the focus.
        // Going down, the last tap has already carried the focus into the baskets, which the
        // caller relies on.
        List<int> Go(Key way)
        {
            var met = new List<int>();
            while (RowInSight() is { } row && !met.Contains(row))
            {
                met.Add(row);
                Tap(way);
            }
            return met;
        }
    }

    [Fact]
    public void Windows_with_nothing_to_choose_ask_for_no_focus()
    {
        var lines = new List<string>();
        void Hear(string text, LogLevel level, string? stack) => lines.Add(text);
        Log.Written += Hear;
        Keeper.AddToInventory("burial_tally", 3);
        Tap(Key.PadX);
        Open("npc_reeve");
        Headless.Seconds(1);
        Tap(Key.PadA);
        Headless.Seconds(1);
        Assert.True(Gui.item_count.is_shown_and_top);
        Tap(Key.PadA);
        CloseAll();
        // Empty pockets and a filter that hides everything leave the picker without a single cell
        // to focus.
        Keeper.data.inventory.Clear();
        Gui.resource_picker.Open(Keeper, static (_, _) => InventoryWidget.ItemFilterResult.Hide, static _ => { });
        Headless.Seconds(1);
        Tap(Key.PadA);
        Log.Written -= Hear;
        // Compares whole log lines, so the message has to match exactly to be found.
        Assert.DoesNotContain("no selectable_items", lines);
    }

    [Fact]
    public void A_tally_becomes_money_and_money_becomes_rope()
    {
        Keeper.AddToInventory("burial_tally", 3);
        Money = 0;
        Keeper.SetParam("buried", 1);
        MainGame.me.save.quests.CheckKeyQuests("wake_up");
        var pell = Open("npc_reeve");
        Click(CellOf(Shop.player_panel, "burial_tally"));
        Assert.True(Gui.item_count.is_shown_and_top);
        // One tally brings 1.50, so two bring the 3 silver shown below. The reeve holds 57 after
        // paying, which means 60 before the deal.
        Assert.Contains("(slv)1 (brz)50", Gui.item_count.price.Text);
        Gui.item_count.SetCount(2);
        Choose();
        Assert.Equal((1, "(slv)3"), (Count("burial_tally"), Shop.result_money.Text));
        Click(Shop.btn_confirm.Node);
        Assert.Equal((3f, 57f), (Money, pell.vendor!.cur_money));
        Assert.Equal(2, Keeper.GetParamInt("tallies_sold"));
        Assert.True(MainGame.me.save.quests.IsQuestSucced("q_sell_tally"));
        Tap(Key.Escape);
        Assert.False(Shop.is_shown);

        var merrin = Open("npc_chapman");
        var before = merrin.vendor!.GetItemsCount("rope");
        // The price is read before the rope is moved, because it rises as soon as the vendor has
        // one less.
        var price = Shop.trading!.GetSingleItemCostInTraderInventory("rope", 0);
        Point(CellOf(Shop.vendor_panel, "rope"));
        Tap(Key.MouseRight);
        Assert.False(BaseGUI.shows_focus);                       // the hints stay those of the mouse
        // The rope has left the vendor's stock but not reached the pockets: until the deal is
        // confirmed it lies in the offer.
        Assert.Equal((before - 1, 0), (merrin.vendor.GetItemsCount("rope"), Count("rope")));
        Click(Shop.btn_confirm.Node);
        Assert.Equal((1, Trading.ToHundredths(3 - price)), (Count("rope"), Money));
        Assert.True(Shop.trading.GetSingleItemCostInTraderInventory("rope", 0) > price);        // what gets scarce gets dear
        CloseAll();
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_basket_says_what_will_be_paid()
    {
        Money = 50;
        Open("npc_chapman");
        Click(CellOf(Shop.vendor_panel, "stick"));
        Gui.item_count.SetCount(15);
        Choose();
        var label = Shop.vendor_offer_widget.items.Single(static cell => !cell.id_empty).price!.Text;
        Click(Shop.btn_confirm.Node);
        // The money paid is worked out from the purse and rounded to hundredths, since subtracting
        // floats can leave a tiny remainder. The label was read before the confirmation, while the
        // offer still stood.
        Assert.Equal((15, Trading.FormatMoney(Trading.ToHundredths(50 - Money))), (Count("stick"), label));
    }

    [Fact]
    public void The_longest_prices_end_above_the_next_row_and_inside_the_basket()
    {
        Open("npc_chapman");
        var (shelf, basket) = (Shop.vendor_panel.widgets[0], Shop.vendor_offer_widget);
        shelf.items[0].SetItemPrice(28.46f);            // the last moonfin
        basket.items[0].SetItemPrice(114.44f);          // all the others
        // Y is the lower edge and grows upwards, so the top of a cell in the next row may reach at
        // most the lower end of the price. float.MinValue leaves the range open below.
        Assert.InRange(shelf.items[4].widget!.AreaIn(Shop.Node).Top, float.MinValue, EndOfPrice(shelf.items[0]));
        Assert.InRange(basket.Get<Widget>()!.AreaIn(Shop.Node).Y, float.MinValue, EndOfPrice(basket.items[0]));

        static float EndOfPrice(BaseItemCellGUI cell) => cell.price!.AreaIn(Shop.Node).Y;
    }

    [Fact]
    public void Keys_alone_trade()
    {
        Keeper.AddToInventory("burial_tally", 1);
        Money = 0;
        Tap(Key.DownArrow);
        Open("npc_reeve");
        Tap(Key.RightArrow);
        Tap(Key.LeftArrow);
        Choose();
        Assert.Equal(0, Count("burial_tally"));
        // The tally is already in the offer; this closes the deal without the mouse and pays its
        // 1.50.
        Shop.OnPressedOption2();
        Assert.Equal(1.5f, Money);
        CloseAll();
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_pad_also_reaches_the_buttons_under_the_baskets()
    {
        Keeper.AddToInventory("burial_tally", 1);
        Tap(Key.PadX);
        Open("npc_reeve");
        Choose(Key.PadA);
        Assert.Equal(0, Count("burial_tally"));
        // Ten presses go down past the baskets to the buttons beneath. The one reached must hand
        // the tally back, so the count returns from 0 to 1 and the offer is empty.
        for (var presses = 0; presses < 10; presses++) Tap(Key.PadDown);
        Choose(Key.PadA);
        Assert.Equal(1, Count("burial_tally"));
        Assert.True(Shop.OfferIsEmpty());
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_goes_down_the_shelves_sees_what_things_cost()
    {
        Tap(Key.DownArrow);
        Open("npc_chapman");
        foreach (var cell in Shop.vendor_panel.widgets[0].items.Where(static cell => !cell.id_empty).Take(24))
        {
            // Setting the focus makes the list scroll to the cell. After half a second the lower
            // edge of its price must not lie below the lower edge of the visible panel.
            GamepadNavigationController.current!.SetFocusedItem(cell.gamepad_item!);
            Headless.Seconds(0.5f);
            var (list, price) = (cell.Node.GetAbove<ScrollView>()!, cell.price!);
            Assert.True(price.Node.Active && price.AreaIn(list.Node).Y >= list.Panel.Area.Y, $"{cell.item_id}: the price is hidden");
        }
        CloseAll();
        Assert.Empty(Errors);
    }

    [Fact]
    public void After_a_deal_the_shelves_stay_where_they_were()
    {
        Money = 1000;
        Open("npc_chapman");
        var shelves = Shop.vendor_panel.Node.GetBelow<ScrollView>()!;
        shelves.Scroll(-3);
        Headless.Frames(3);
        var place = shelves.Node.LocalPosition;
        // Proves that the shelves really were scrolled; at the very top, staying in place would
        // show nothing.
        Assert.NotEqual(0, shelves.Position(vertical: true).At);
        Offer(Shop.vendor_panel, "rope", all: false);
        Click(Shop.btn_confirm.Node);
        Headless.Frames(5);
        Assert.Equal((1, place), (Count("rope"), shelves.Node.LocalPosition));
        CloseAll();
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_stands_in_the_way_of_a_deal_is_said_and_nothing_is_lost()
    {
        Keeper.AddToInventory("nails", 60);
        Money = 0.1f;
        var smith = Open("npc_smith");
        var nails = smith.vendor!.GetItemsCount("nails");
        Offer(Shop.vendor_panel, "coal", all: false);
        Refused("you_lack_money");
        Shop.ResetOrderAndRedraw();

        // Plenty of money removes the first obstacle, so that only the lack of a free slot can be
        // the reason now.
        Money = 1000;
        // A size equal to the number of stacks held leaves no slot free for the coal.
        Keeper.data.inventory_size = Keeper.data.inventory.Count;
        Offer(Shop.vendor_panel, "coal", all: false);
        Refused("pockets_are_full");
        Shop.ResetOrderAndRedraw();

        smith.vendor.cur_money = 0;
        Offer(Shop.player_panel, "nails", all: false);
        Refused("vendor_lacks_money");
        smith.vendor.cur_money = 30;
        // The smith can pay again but has no free slot, so offering the whole stock of nails must
        // fail for want of room.
        smith.data.inventory_size = smith.data.inventory.Count;
        Shop.ResetOrderAndRedraw();
        Offer(Shop.player_panel, "nails", all: true);
        Refused("shop_is_full");

        // With goods still on offer, Escape asks first. After the answer the shop is closed, and
        // the 60 nails and both purses are as they were.
        Tap(Key.Escape);
        Assert.True(Gui.dialog.is_shown_and_top);
        Choose();
        Assert.False(Shop.is_shown);
        Assert.Equal((60, nails, 1000f, 30f), (Count("nails"), smith.vendor.GetItemsCount("nails"), Money, smith.vendor.cur_money));
        Assert.Empty(Errors);

        static void Refused(string reason)
        {
            Assert.Equal(NQL.L(reason), Shop.obstacle.Text);
            Assert.False(Shop.btn_confirm.Usable);
        }
    }

    [Fact]
    public void Prices_fall_as_stock_grows_and_a_busy_chapman_rises_a_tier()
    {
        Keeper.AddToInventory("rope", 60);
        var merrin = Open("npc_chapman");
        var first = Shop.trading!.GetSingleItemCostInPlayerInventory("rope", 1);
        Offer(Shop.player_panel, "rope", all: true);
        Assert.True(Shop.trading.GetSingleItemCostInPlayerInventory("rope", 1) < first / 2);
        Shop.FinishOffer();
        Shop.Hide();
        var days = 0;
        // Days pass until the tier rises, 30 at most. The range below then wants it neither at
        // once nor too late, and some of the rope must have been sold on meanwhile.
        for (; merrin.vendor!.cur_tier == 1 && days < 30; days++) merrin.vendor.OnEndOfDay();
        Assert.InRange(days, 3, 20);
        Assert.True(merrin.vendor.GetItemsCount("rope") < 60);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Every_text_has_its_room()
    {
        WorldGameObject[] vendors = [.. GameBalance.me.vendors_data.Select(static (vendor, i) => Place(vendor.id, i, 1.5f))];
        foreach (var (id, count) in ((string, int)[])[("nails", 90), ("rope", 14), ("burial_tally", 8), ("bag_small", 1), ("cabbage", 12)]) Assert.True(Keeper.AddToInventory(id, count));
        WindowFit.Everywhere(Gui, look =>
        {
            foreach (var vendor in vendors)
            {
                // Set anew for each vendor, because the round before ended with an empty purse.
                Money = 98765.43f;
                Shop.Open(vendor);
                look(Shop);
                foreach (var panel in (InventoryPanelGUI[])[Shop.player_panel, Shop.vendor_panel])
                {
                    // A panel with nothing that can be offered is passed over.
                    if (panel.widgets[0].items.Find(static cell => cell is { id_empty: false, is_inactive_state: false }) is not { } cell) continue;
                    cell.OnOver(false);
                    Shop.OnPressedOption1();
                    look(Shop);                     // who gets what, and what the keys do
                }
                Money = 0;
                vendor.vendor!.cur_money = 0;
                Shop.OnAboveWindowClosed();
                look(Shop);                         // and why not
                Shop.Hide();
            }
        });
    }

    /// <summary>Goods only change hands, and so does money, to the last hundredth.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whatever_is_pressed_goods_and_money_add_up(int seed)
    {
        // The seed fixes the presses, so a failure can be repeated from the seed and step in its
        // message.
        var random = BeginToPress(seed);
        WorldGameObject[] vendors = [Place("npc_chapman", 1, 1), Place("npc_smith", 2, 1), Place("npc_innkeeper", 3, 1)];
        // Few slots and little money make refusals likely as well as deals.
        Keeper.data.inventory_size = 16;
        Money = 40;
        foreach (var (id, count) in ((string, int)[])[("nails", 80), ("rope", 14), ("axe_1", 1), ("bag_small", 2), ("egg", 30), ("cabbage", 12)]) Assert.True(Keeper.AddToInventory(id, count));
        Assert.All(vendors, static vendor => Assert.NotNull(vendor.vendor));
        var ledger = Ledger(vendors);
        var (deals, wealth) = (0, Money);
        for (var i = 0; i < Presses; i++)
        {
            if (BaseGUI.all_guis_closed) Shop.Open(vendors[random.Next(vendors.Length)]);
            var did = Act(random);
            if (i % 16 == 0) Headless.Frames(1);
            if (Ledger(vendors) is var now && now != ledger) Assert.Fail($"seed {seed}, step {i}, {did}:\n{ledger}\n{now}");
            // A change in the purse counts as a deal. At least 50 are demanded below, since a run
            // in which nothing was traded would balance too.
            if (Money != wealth) (deals, wealth) = (deals + 1, Money);
        }
        CloseAll();
        Assert.Equal(ledger, Ledger(vendors));
        Assert.InRange(deals, 50, int.MaxValue);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Hides the topmost window first and goes on until none is left, so it depends on Hide taking
    /// the window off the list.
    /// </summary>
    private static void CloseAll()
    {
        while (BaseGUI.opened_windows.Count > 0) BaseGUI.opened_windows[^1].Hide();
    }

    /// <summary>
    /// Makes one random move and returns its name for the failure message. A window lying over the
    /// shop is answered first. Otherwise, of 16 draws, one goes back, one withdraws the offer, two
    /// agree, and the remaining twelve pick a cell. At least one filled, active cell must then
    /// exist.
    /// </summary>
    private static string Act(Random random)
    {
        if (Gui.item_count.is_shown)
        {
            AnswerHowMany(random);
            return "count";
        }
        if (Gui.dialog.is_shown)
        {
            Gui.dialog.Node.GetBelow<DialogButtonsGUI>()!.InvokeOption(random.Next(2));
            return "answer";
        }
        switch (random.Next(16))
        {
            case 0:
                Shop.OnPressedBack();
                return "back";
            case 1:
                Shop.ResetOrderAndRedraw();
                return "withdraw";
            case 2 or 3:
                Shop.OnPressedOption2();
                return "agree";
        }
        var cells = Shop.Node.GetAllBelow<BaseItemCellGUI>().FindAll(static cell => cell.Node.Active && !cell.id_empty);
        var cell = cells[random.Next(cells.Count)];
        var what = cell.item_id;
        cell.OnOver(false);
        // One time in three the shop's own option acts on the hovered cell, otherwise the cell
        // itself is pressed.
        if (random.Next(3) == 0) Shop.OnPressedOption1();
        else cell.OnPressed(false);
        return what;
    }

    /// <summary>
    /// Sums up goods and money as text, so that two states can be compared and printed. Offers are
    /// counted beside the stocks, or goods would seem to vanish while they lie there. Before the
    /// first shop is opened there may be no trading, and its offer counts as empty.
    /// </summary>
    private static string Ledger(WorldGameObject[] vendors)
    {
        var money = Hundredths(Money) + vendors.Sum(static vendor => Hundredths(vendor.vendor!.cur_money));
        var theirs = vendors.SelectMany(static vendor => new[] { vendor.data.inventory, vendor.vendor!.cur_offer.inventory });
        return $"money {money}, " + CountThings([Shop.trading?.player_offer.inventory ?? [], .. theirs]);

        // Whole hundredths add up exactly where floats would drift: 1.5 becomes 150.
        static long Hundredths(float silver) => (long)Math.Round(silver * 100.0);
    }

    /// <summary>
    /// Places a new vendor at each call and opens the shop directly, without walking up and
    /// talking.
    /// </summary>
    private static WorldGameObject Open(string id)
    {
        var vendor = Place(id, 0, 1.5f);
        Shop.Open(vendor);
        Headless.Frames(10);                // the shelves find their places
        return vendor;
    }

    /// <summary>
    /// Hovering makes the cell the one that the following command acts on. The id must be on the
    /// panel's first shelf. For all, 1000 is more than the 60 pieces the tests offer, and it is
    /// left to SetCount to keep within the stock.
    /// </summary>
    private static void Offer(InventoryPanelGUI panel, string id, bool all)
    {
        panel.widgets[0].items.Find(cell => cell.item_id == id)!.OnOver(false);
        if (!all) Shop.OnPressedOption1();
        else
        {
            Shop.OnCustomMoveMultiplePressed();
            Gui.item_count.SetCount(1000);
            Gui.item_count.OnConfirm();
        }
        Headless.Frames(1);
    }
}
