/*
 * Drives the chest, the inventory page, the toolbar and their dialogs by keys, pad and mouse, and
 * checks both what is shown and what is owned. Most tests fill the keeper or a chest directly,
 * open a window and then act through its controls. The random test goes further: Open and Act
 * choose the moves, and Ledger compares the sum of chest and keeper after each one. Chest, Page
 * and Pockets look the windows up afresh on every use.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The keeper's pockets, belt and chest, through the windows' own controls in a running game.</summary>
public sealed class BelongingsTests : CellsFixture
{
    private static ChestGUI Chest => Gui.chest!;
    private static InventoryGUI Page => Gui.inventory;

    [Fact]
    public void What_full_pockets_pass_on_to_an_empty_bag_is_seen_there()
    {
        var chest = Place("mf_box_stuff", 0, 1.3f);
        chest.AddToInventory("nails", 1);
        Keeper.AddToInventory("bag_small", 1);
        // With as many places as things he has no free one, so the nails can only go into the bag.
        Keeper.data.inventory_size = Keeper.data.inventory.Count;
        Chest.Open(chest);
        Headless.Seconds(0.5f);
        Click(CellOf(Chest.chest_panel, "nails"));
        Assert.Contains(Chest.player_panel.Node.GetAllBelow<BaseItemCellGUI>(), static cell => cell.item_id == "nails");
    }

    [Theory]
    [InlineData(Key.PadRight, Key.PadA)]
    [InlineData(Key.RightArrow, Key.Return)]
    public void The_focus_is_seen_on_the_cell_that_he_has_emptied(Key right, Key take)
    {
        var chest = Place("mf_box_stuff", 0, 1.3f);
        chest.AddToInventory("nails", 1);
        // Tapped once before the chest opens, so that the device of this case is the last one used
        // when the window appears.
        Tap(right);
        Chest.Open(chest);
        Headless.Seconds(0.5f);
        var cell = Chest.chest_panel.widgets[0].items[0];
        // Moves to the chest's first cell however many columns lie between, and gives up after ten
        // presses so that a lost focus fails the test and does not hang it.
        for (var press = 0; press < 10 && !cell.gamepad_item!.is_focused; press++) Tap(right);
        Choose(take);
        // The nails have changed hands, yet the frame must still be shown around the grid of the
        // emptied cell.
        Assert.Equal((1, true), (Count("nails"), cell.container.gamepad_frame!.Active));
    }

    [Fact]
    public void What_a_meal_gives_is_seen_over_the_pockets_and_goes_with_them()
    {
        // With the bread as his only belonging, the pad's button needs no search for the right
        // cell.
        Keeper.data.inventory.Clear();
        Keeper.AddToInventory("bread", 1);
        Tap(Key.PadBack);
        Choose(Key.PadA);
        Assert.True(IsGainSeen());
        Tap(Key.PadB);
        Assert.True(BaseGUI.all_guis_closed);
        Assert.False(IsGainSeen());

        // Looks at the final alpha, because a bubble may still exist while nothing of it can be
        // seen.
        static bool IsGainSeen() => Gui.effect_bubbles.Node.GetAllBelow<EffectBubbleGUI>().Exists(static gain => gain.label.FinalAlpha > 0);
    }

    [Theory]
    [InlineData("nails", true)]
    [InlineData("key", false)]
    public void A_bag_is_thrown_away_with_its_grid_and_with_what_the_question_names(string content, bool goes)
    {
        Keeper.data.inventory.Clear();
        Keeper.AddToInventory("bag_small", 1);
        // Put straight into the bag, past the rules for adding things, so that even the key gets
        // in.
        Keeper.GetItemById("bag_small")!.inventory.Add(new Item(content, 1));
        Tap(Key.PadBack);
        Choose(Key.PadY);
        Assert.Equal(goes, Gui.dialog.is_shown);
        // The bag with the key raises no question, so there is nothing to answer in that case.
        if (!goes) return;
        Assert.Contains(NQL.L(content), Gui.dialog.label_1!.Text);
        Tap(Key.PadLeft);
        Choose(Key.PadA);
        // No nails are left anywhere he is counted for, and one grid remains: that of the pockets,
        // without the bag's.
        Assert.Equal((0, 1), (Count(content), Pockets.widgets.Count));
        // The focus must have moved to a cell that still exists, with a visible frame, after the
        // bag's grid has gone.
        Assert.True(Page.gamepad_controller!.focused_item!.Get<BaseItemCellGUI>()!.container.gamepad_frame!.Active);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_walks_on_other_keys_turns_the_tabs_with_one_that_he_left()
    {
        // Walking moves from W, A, S and D to E, S, D and F. That takes E from its former use and
        // leaves W free to turn the tabs.
        foreach (var (way, key) in ((GameKey, Key)[])[(GameKey.Up, Key.E), (GameKey.Left, Key.S), (GameKey.Down, Key.D), (GameKey.Right, Key.F)]) KeyBindings.RedefineKey(way, key);
        Tap(Key.I);
        // All four walking keys are tried on the open page, and none of them may close it or turn
        // the tab.
        foreach (var key in (Key[])[Key.D, Key.F, Key.E, Key.S]) Tap(key);
        Assert.True(Page.is_shown_and_top);
        Assert.Equal("[W] ", Gui.game_gui!.next_tab_key!.Text);
        Tap(Key.W);
        Assert.IsType<TechTreeGUI>(BaseGUI.active_gui);
    }

    [Theory]
    [InlineData(Key.I)]
    [InlineData(Key.PadBack)]
    public void A_long_list_of_skills_scrolls_without_a_mouse(Key opens)
    {
        // Every perk is unlocked so that the list is longer than its view and has somewhere to
        // scroll.
        MainGame.me.save.unlocked_perks.AddRange(GameBalance.me.perks_data.Select(static perk => perk.id));
        Tap(opens);
        Headless.Seconds(0.5f);
        var list = Page.table_perks_buffs.Node;
        var before = list.Position.Y;
        if (opens == Key.I) Hold(Key.S, 0.5f);
        else Input.Push(default, new(0, -1));
        Headless.Seconds(0.5f);
        Assert.True(list.Position.Y > before);
        // Brings the stick to rest before the page is opened again; otherwise it would go on
        // scrolling and the list could not be found at its start.
        Input.Push(default, default);
        Tap(Key.Escape);
        Tap(opens);
        Headless.Seconds(0.5f);
        // A page opened anew begins at the top again, within one unit.
        Assert.Equal(before, list.Position.Y, 1f);
    }

    [Fact]
    public void Part_of_a_stack_an_axe_and_a_loaf_find_their_places_and_keep_them()
    {
        var chest = Place("mf_box_stuff", 0, 1.3f);
        chest.AddToInventory("nails", 50);
        Keeper.AddToInventory("axe_1", 1);
        Keeper.AddToInventory("bread", 3);

        Hold(Key.W, 0.25f);
        Tap(Key.E);
        Assert.True(Chest.is_shown_and_top && MainGame.paused);
        Click(CellOf(Chest.chest_panel, "nails"));
        Assert.True(Gui.item_count.is_shown_and_top);
        // The digits go in with a frame between them, so that they are read one after the other as
        // 20. Of the 50 nails, 20 then go to the keeper and 30 stay.
        Input.Type("2");
        Headless.Frames(1);
        Input.Type("0");
        Headless.Frames(1);
        Choose();
        Assert.Equal((20, 30), (Count("nails"), chest.data.GetTotalCount("nails", true)));
        Tap(Key.Escape);
        Assert.False(MainGame.paused);

        Tap(Key.I);
        Click(CellOf(Pockets, "axe_1"));
        Assert.Equal("axe_1", Keeper.GetItemFromToolbelt(ItemDefinition.EquipmentType.Axe)?.id);
        Point(CellOf(Pockets, "bread"));
        // The drag needs frames while the button is down and again after it is let go, so that the
        // game sees the press, the move and the release as separate states.
        Input.Hold(Key.MouseLeft);
        Headless.Frames(3);
        // Cells count from zero: this is the second one, read back as equipped item 1 and used
        // below with the key for 2.
        Point(Gui.equip_to_toolbar.keyboard_cells[1].Node);
        Input.Release(Key.MouseLeft);
        Headless.Frames(3);
        Assert.Equal("bread", MainGame.me.save.GetEquippedItem(1));
        Tap(Key.Escape);

        Keeper.energy = 50;
        Tap(Key.Alpha2);
        // One of three loaves is eaten, which raises his energy from 50 to about 65.
        Assert.Equal(2, Count("bread"));
        Assert.Equal(65, Keeper.energy, 0.5f);

        // Counts, the axe in the belt and the loaf on the toolbar must all come back from the
        // save.
        SaveLeaveAndReturn();
        Assert.Equal((20, 2), (Count("nails"), Count("bread")));
        Assert.Equal("axe_1", Keeper.GetItemFromToolbelt(ItemDefinition.EquipmentType.Axe)?.id);
        Assert.Equal("bread", MainGame.me.save.GetEquippedItem(1));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(Key.M)]
    [InlineData(Key.I)]
    public void Who_turns_the_page_puts_back_what_he_was_about_to_keep_at_hand(Key key)
    {
        Keeper.AddToInventory("bread", 1);
        Tap(Key.I);
        Click(CellOf(Pockets, "bread"));
        Assert.True(Gui.equip_to_toolbar.is_shown);
        Tap(key);
        Headless.Frames(3);
        Assert.False(Gui.equip_to_toolbar.is_shown);
        Assert.Equal(key == Key.M, Gui.map!.is_shown);
        Assert.Equal(key == Key.I, OpenWindows.none);
        Assert.Empty(Errors);
    }

    /// <summary>The page lies over his pockets, which wait until he has read it.</summary>
    [Theory]
    [InlineData(Key.E)]
    [InlineData(Key.T)]
    [InlineData(Key.Tab)]
    public void Whatever_he_presses_over_a_note_the_world_goes_on_when_he_has_put_it_away(Key key)
    {
        FlowScriptEngine.SetEnabled(true);
        Keeper.data.inventory.Clear();
        Keeper.data.AddItem(new Item("note"));
        Tap(Key.I);
        Choose(Key.Return);
        Assert.True(Headless.Until(static () => BaseGUI.active_gui is PageGUI, 2));
        Headless.Seconds(0.5f);
        Tap(key);
        // The key under test may have closed one window, several or none, so Escape is pressed
        // until all are closed, at most five times.
        for (var press = 0; press < 5 && !BaseGUI.all_guis_closed; press++) Choose(Key.Escape);
        Assert.Equal((true, false), (BaseGUI.all_guis_closed, MainGame.paused));
    }

    [Fact]
    public void Full_pockets_lose_nothing_and_say_why()
    {
        var chest = Place("mf_box_stuff", 0, 1.3f);
        chest.AddToInventory("stick", 15);
        chest.AddToInventory("flint", 5);
        // Both places are taken, by 30 sticks and one lump of clay. Sticks can still join their
        // stack, but flint has no place to go.
        Keeper.data.inventory_size = 2;
        Keeper.AddToInventory("stick", 30);
        Keeper.AddToInventory("clay", 1);
        Chest.Open(chest);
        Headless.Frames(3);

        Click(Chest.Node.Find("take all")!);
        // Of 45 sticks the stack holds 40, and the five that do not fit stay in the chest.
        Assert.Equal((40, 5), (Count("stick"), chest.data.GetTotalCount("stick", true)));
        Assert.Contains(NQL.L("pockets_are_full"), Chest.button_tips!.label!.Text);
        Click(CellOf(Chest.chest_panel, "flint"));
        // Where not one piece would fit, he is not even asked how many he wants.
        Assert.False(Gui.item_count.is_shown);
        Assert.Equal((0, 5), (Count("flint"), chest.data.GetTotalCount("flint", true)));
        Assert.Contains(NQL.L("pockets_are_full"), Chest.button_tips.label.Text);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Old_Sheafs_larder_takes_what_guests_eat()
    {
        var sheaf = Place("npc_tavern_barman", 0, 1.3f);
        Keeper.AddToInventory("soup", 1);
        Keeper.AddToInventory("nails", 1);
        // The barman himself is opened as a chest; his inventory is the larder.
        Chest.Open(sheaf);
        Headless.Frames(3);
        Click(CellOf(Chest.player_panel, "nails"));
        Assert.Contains(NQL.L("nobody_eats_that"), Chest.button_tips!.label!.Text);
        Click(CellOf(Chest.player_panel, "soup"));
        // The nails were refused and stay with the keeper, and the soup is the only thing in the
        // larder.
        Assert.Equal((1, 0, "soup"), (Count("nails"), Count("soup"), string.Join(' ', sheaf.data.inventory.Select(static item => item.id))));
    }

    /// <summary>Presses, counts, whole hands full, bags and the belt, in any order and with any device's way to press.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whatever_is_pressed_nothing_is_lost_or_doubled(int seed)
    {
        var random = BeginToPress(seed);
        var chest = Place("mf_box_stuff", 0, 1.3f);
        Keeper.data.inventory_size = 14;
        foreach (var (id, count) in ((string, int)[])[("nails", 90), ("stick", 50), ("bread", 12), ("cup_beer:1", 4), ("flint", 45), ("axe_1", 1), ("sword_1", 1), ("bag_small", 1)])
        {
            Assert.True(chest.AddToInventory(id, count));
            // The keeper gets a third, but at least one: 30 nails, four loaves, one beer. The
            // single bag gives max(1, 0) = 1, while axe and sword are only in the chest.
            if (count > 3 || id == "bag_small") Assert.True(Keeper.AddToInventory(id, Math.Max(1, count / 3)));
        }
        var ledger = Ledger(chest);
        // Every different spread of stacks is remembered. Presses that did nothing would also
        // leave the ledger unchanged, so the number of spreads shows that the run tested
        // something.
        var arrangements = new HashSet<string>();
        for (var i = 0; i < Presses; i++)
        {
            if (BaseGUI.all_guis_closed) Open(random, chest);
            var did = Act(random);
            // Frames run only after every eighth press, so that several presses also meet within
            // one frame.
            if (i % 8 == 0) Headless.Frames(1);
            if (Ledger(chest) is var now && now != ledger) Assert.Fail($"seed {seed}, step {i}, {did}:\n{ledger}\n{now}");
            arrangements.Add(string.Join(' ', chest.data.inventory.Concat(Keeper.data.secondary_inventory).Select(static item => $"{item.id}{item.value}")));
        }
        Assert.InRange(arrangements.Count, 500, int.MaxValue);         // things did move
        Assert.Empty(Errors);
    }

    [Fact]
    public void Every_text_has_its_room()
    {
        var chest = Place("mf_box_stuff", 0, 1.3f);
        foreach (var id in (string[])["nails", "bread", "axe_1", "bag_small", "cup_beer:1"]) Keeper.AddToInventory(id, 1);
        Keeper.AddToInventory("nails", 40);
        foreach (var buff in (string[])["buff_fed", "buff_tipsy", "buff_vigour"]) BuffsLogics.AddBuff(buff);
        MainGame.me.save.unlocked_perks.AddRange(GameBalance.me.perks_data.Select(static perk => perk.id));
        // The action is run by WindowFit, so it must open and close everything itself and leave no
        // window behind for the next run.
        WindowFit.Everywhere(Gui, look =>
        {
            Chest.Open(chest);
            look(Chest);
            Hover(Chest.player_panel, "nails");
            look(Chest);
            // The price function gives long numbers with decimals, up to 60 * 12.34 = 740.4, to
            // test the room for the price.
            Gui.item_count.Open("nails", 1, 60, null, 1, static count => count * 12.34f);
            look(Gui.item_count);
            Gui.item_count.Hide();
            Chest.Hide();
            Gui.game_gui!.OpenAtTab(GameGUI.TabType.Inventory);
            look(Page);
            look(Gui.game_gui);
            Hover(Pockets, "bread");
            look(Page);
            Page.OpenBag(Keeper.GetItemById("bag_small"));
            look(Page);
            Gui.game_gui.Hide();
        });

        static void Hover(InventoryPanelGUI panel, string id) => CellOf(panel, id).GetAbove<BaseItemCellGUI>()!.OnOver(false);
    }

    [Fact]
    public void Short_presses_only_move_the_focus_and_the_tabs_name_the_keys_in_hand()
    {
        MainGame.me.save.unlocked_perks.AddRange(GameBalance.me.perks_data.Select(static perk => perk.id));
        Tap(Key.I);
        Headless.Seconds(0.5f);
        var before = Page.table_perks_buffs.Node.Position.Y;
        // Three presses of a tenth of a second must not scroll the list at all, unlike the half
        // second for which the scrolling test holds its key.
        for (var row = 0; row < 3; row++) Hold(Key.DownArrow, 0.1f);
        Assert.Equal(before, Page.table_perks_buffs.Node.Position.Y);
        Tap(Key.PadUp);
        Assert.Contains("LB", Gui.game_gui!.prev_tab_key!.Text);
    }

    private static void Open(Random random, WorldGameObject chest)
    {
        if (random.Next(2) == 0) Chest.Open(chest);
        else Gui.game_gui!.OpenAtTab(GameGUI.TabType.Inventory);
    }

    /// <summary>
    /// The windows that ask something are answered before anything beneath them is pressed. The
    /// text returned names the move in the message of a failed run.
    /// </summary>
    private static string Act(Random random)
    {
        if (Gui.item_count.is_shown)
        {
            AnswerHowMany(random);
            return "count";
        }
        if (Gui.equip_to_toolbar.is_shown)
        {
            if (random.Next(3) == 0) Page.OnEquipmentBackClicked();
            else Page.OnToolbarClicked(random.Next(4));
            return "toolbar";
        }
        var window = BaseGUI.active_gui!;
        var cells = window.Node.GetAllBelow<BaseItemCellGUI>().FindAll(static cell => cell.Node.Active && cell.interaction_enabled);
        var cell = cells[random.Next(cells.Count)];
        // The option handlers below are given no cell, so the pointer is laid on one first.
        cell.OnOver(false);
        var what = $"{window.window_type_name} {cell.item_id}";
        // Cases 1 and 4 need the chest and otherwise fall to the default. A plain press thus comes
        // in 7 of 12 draws at the chest and in 9 of 12 on the inventory page.
        switch (random.Next(12))
        {
            case 0:
                window.OnPressedBack();
                return what + " back";
            case 1 when window is ChestGUI:
                window.OnPressedOption2();
                return what + " many";
            case 2 or 3:
                window.OnPressedOption1();
                return what + " one";
            case 4 when window is ChestGUI chest:
                chest.OnCustomMultiplePressed();
                return what + " stack";
            default:
                cell.OnPressed(false);
                return what + " press";
        }
    }

    private static string Ledger(WorldGameObject chest) => CountThings(chest.data.inventory);

    private static InventoryPanelGUI Pockets => Page.Node.GetBelow<InventoryPanelGUI>()!;
}
