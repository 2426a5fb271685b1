/*
 * Touches the game's windows with made-up fingers and checks what counts as a tap, what a covered
 * button does, and whether a window can be left by touch alone. The constructor gives Pointer the
 * reach of a finger and starts KeyButtons before a test begins; Dispose takes the static hooks
 * back. A test opens a window, lets headless time pass until it stands, touches the middle of a
 * node and then reads the inventory, the queue or what is shown. The last test walks through
 * sample windows and asks WayOut where to touch each of them.
 */
using System.Numerics;
using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere.Tests;

/// <summary>Windows under a finger: a tap acts, a finger that scrolls or rests doesn't, and everything can be left.</summary>
public sealed class FingerTests : PhoneFixture
{
    /// <summary>Nobody leaves them: stories close what they open, the main menu is the first window, and building and fishing have controls of their own.</summary>
    private static readonly Type[] stay = [typeof(MainMenuGUI), typeof(BuildModeGUI), typeof(CornerTalkGUI), typeof(IllustrationsGUI), typeof(FishingGUI)];

    /// <summary>Half a fingertip beside its middle.</summary>
    private static readonly Vector2 missed = new(-19 * AndroidResponsiveMenus.PixelsPerDp(new(0, 0, 1280, 720)), 0);

    /// <summary>
    /// xUnit makes a new object for each test and each row of data, so this runs before every one
    /// of them.
    /// </summary>
    public FingerTests()
    {
        Pointer.FingerReach = Fingertip.Reach;
        KeyButtons.Begin();
        Touch(new(5, 5));
    }

    public override void Dispose()
    {
        // The reach and the tip hook are static and would outlive this object, so a later test of
        // another class would still be played with a finger's reach.
        Pointer.FingerReach = static () => 0;
        ButtonTipsStr.show_buttons = null;
        base.Dispose();
    }

    /// <summary>
    /// A touch of 0.1 seconds that stays in place moves all 3 loaves. Held for a second, or slid by
    /// 60, it leaves the 3 in his pockets.
    /// </summary>
    [Theory]
    [InlineData(0.1, 0, 0, 3)]
    [InlineData(1, 0, 3, 0)]
    [InlineData(0.1, 60, 3, 0)]
    public void Only_a_tap_moves_a_thing_into_a_chest(double seconds, float scrolled, int pockets, int moved)
    {
        Keeper.AddToInventory("sword_1", 1);
        Keeper.AddToInventory("bread", 3);
        var chest = Place("mf_box_stuff", 0, -3);
        Gui.chest!.Open(chest);
        Headless.Seconds(1);
        var cell = Gui.chest.player_panel.GetItemCellGuiForItem(Keeper.GetItemById("bread"))!;
        Touch(Middle(cell.Node), seconds, new(0, scrolled));
        Headless.Seconds(0.5f);
        // If the game asks how many, the first button answers with the number as it was offered.
        // The tap row expects all 3 to move, so that number has to be the whole stack.
        if (Gui.item_count.is_shown) Touch(Middle(Gui.item_count.Node.GetBelow<DialogButtonGUI>()!.Node));
        Assert.Equal((pockets, moved), (Keeper.data.GetTotalCount("bread"), chest.data.GetTotalCount("bread")));
    }

    [Fact]
    public void The_buttons_for_a_thing_go_with_it()
    {
        var chest = Place("mf_box_stuff", 0, -3);
        chest.AddToInventory("bread", 3);
        Gui.chest!.Open(chest);
        Headless.Seconds(1);
        // Held for a second instead of tapped, so the loaves stay where they are and the button
        // for taking several appears.
        Touch(Middle(Gui.chest.chest_panel.GetItemCellGuiForItem(chest.data.inventory[0])!.Node), 1);
        var take = Gui.chest._btn_to_inventory_multiple!.Node;
        Assert.True(take.Active);
        Touch(Middle(take));
        // The button must vanish with the last loaf, or it would stand for a thing that is no
        // longer in the chest.
        Assert.Equal((0, false), (chest.data.GetTotalCount("bread"), take.Active));
    }

    [Fact]
    public void Why_a_thing_stays_in_his_pockets_can_be_read()
    {
        Keeper.AddToInventory("candle", 1);
        Gui.chest!.Open(Place("npc_tavern_barman", 0, -3));
        Headless.Seconds(1);
        Touch(Middle(Gui.chest.player_panel.GetItemCellGuiForItem(Keeper.GetItemById("candle"))!.Node));
        var line = Gui.chest.button_tips!.label!;
        Assert.Contains(NQL.L("nobody_eats_that"), line.Text);
        // The union with the safe area equals the safe area only if the line sticks out on no
        // side.
        Assert.Equal(Screen.SafeArea, Screen.SafeArea.Union(line.PlaceOnScreen()));
    }

    /// <summary>One rests on a tab while the other one asks to throw something away.</summary>
    [Fact]
    public void A_second_finger_presses_nothing_that_a_question_has_covered()
    {
        Gui.game_gui!.OpenAtTab(GameGUI.TabType.Inventory);
        Headless.Seconds(1);
        // The place is worked out before the question opens, and the same point serves for the
        // covered touch and for the free one at the end.
        var tab = Middle(Gui.game_gui.Node.GetAllBelow<GameTabItemGUI>().Find(static one => one.tab_type == GameGUI.TabType.NPCs)!.Node);
        Input.PutTouch(new(100, TouchPhase.Began, tab));
        Headless.Frames(1);
        Gui.dialog.OpenYesNo("destroy_question", null);
        // The finger went down before the question came and is lifted after it, so the tab gets a
        // whole press unless the question on top stops it.
        Input.PutTouch(new(100, TouchPhase.Ended, tab));
        Headless.Seconds(1);
        Assert.True(Gui.dialog.is_shown_and_top);
        Touch(Middle(Gui.dialog.Node.GetAllBelow<DialogButtonGUI>(true)[^1].Node));
        // With the question answered, the same spot opens the list. This shows that the earlier
        // touch failed because of the question and not because it missed the tab.
        Touch(tab);
        Assert.IsType<NPCsListGUI>(BaseGUI.active_gui);
    }

    /// <summary>The other thumb holds the phone, beside the window.</summary>
    [Fact]
    public void The_menu_of_a_thing_opens_beside_it_and_a_tap_beside_the_window_closes_only_the_menu()
    {
        // The two Pointer hooks are static, so they are kept here and put back in the last line.
        // In between, touches pass through the gameplay controls, which share the screen with the
        // window.
        var (controls, usual) = (new AndroidGameplayControls(), (Pointer.TouchCount, Pointer.GetTouch));
        SnorvInput.phone = controls;
        (Pointer.TouchCount, Pointer.GetTouch) = (controls.GetGameTouchCount, controls.GetGameTouch);
        TakePhone(2400, 1080, 0);
        Keeper.AddToInventory("flint", 2);
        Gui.game_gui!.OpenAtTab(GameGUI.TabType.Inventory);
        Headless.Seconds(1);
        // Looked up only after the phone's size is taken and the window is open, because both
        // decide where the cell stands.
        var (edge, thing) = (new Vector2(10, 300), Middle(Scenes.FindAll<BaseItemCellGUI>().Find(static cell => cell.interaction_enabled && cell.item_id == "flint")!.Node));
        Input.MovePointer(edge);
        // Finger 100 goes down in frame 0 and rests until the loop is over. Finger 101 goes down
        // on the flint in frame 3, rests through 4 to 6 and is lifted in 7, so its whole tap
        // happens while the other one is held.
        for (var frame = 0; frame < 12; frame++)
        {
            Input.PutTouch(new(100, frame == 0 ? TouchPhase.Began : TouchPhase.Stationary, edge));
            if (frame is > 2 and < 8) Input.PutTouch(new(101, frame == 3 ? TouchPhase.Began : frame == 7 ? TouchPhase.Ended : TouchPhase.Stationary, thing));
            Headless.Frames(1);
        }
        Input.PutTouch(new(100, TouchPhase.Ended, edge));
        Headless.Seconds(0.5f);
        var menu = Gui.context_menu_bubble;
        Assert.True(menu.is_shown);
        Assert.InRange(Vector2.Distance(thing, menu.Bounds.Center), 0, 400);
        // The same point is touched twice: the first touch closes the menu and leaves the window,
        // the second closes the window.
        Touch(edge);
        Assert.Equal((false, true), (menu.is_shown, Gui.game_gui.is_shown));
        Touch(edge);
        Assert.False(Gui.game_gui.is_shown);
        (SnorvInput.phone, (Pointer.TouchCount, Pointer.GetTouch)) = (null, usual);
    }

    [Fact]
    public void A_tap_takes_a_recipe_in_hand_and_the_next_one_orders_it()
    {
        var window = Gui.craft!;
        window.OpenCraftList(Place("working_table", 0, -3));
        Headless.Seconds(1);
        // A row that is already in hand would be ordered by the first tap, so another one is
        // taken.
        var row = window.list_items.Find(static one => one.Node.Active && one != CraftItemGUI.current_overed)!;
        Touch(Middle(row.Node.Find("words")!));
        Assert.Equal((row, true), (CraftItemGUI.current_overed, window.queue!.IsEmpty()));
        Headless.Seconds(1);
        Touch(Middle(row.Node.Find("words")!));

        Touch(Middle(Waiting().Node));
        var more = Waiting().amount_buttons.Find("more")!;
        Assert.True(more.Active);
        Touch(Middle(more));
        Assert.Equal(("x2", true), (Waiting().counter.Text, Waiting().amount_buttons.Active));
        window.Hide(false);

        // Looked up again at each use, so no item is kept that the queue may have replaced after a
        // tap.
        CraftQueueItemGUI Waiting() => window.queue.Node.GetBelow<CraftQueueItemGUI>()!;
    }

    [Fact]
    public void Every_window_can_be_left_by_a_finger()
    {
        var closed = new List<string>();
        // The list is finished before the first window opens, so opening and closing can't disturb
        // the walk.
        foreach (var (type, open) in Samples().Where(static sample => !stay.Contains(sample.Window)).ToList())
        {
            open();
            Headless.Seconds(2);
            var window = Gui.Node.GetAllBelow<BaseGUI>().Find(one => one.GetType() == type)!;
            // The touch lands beside the middle on purpose: a small cross is hit only if the
            // finger's reach is counted. A window without a way out isn't touched and has to close
            // by itself.
            if (WayOut(window) is { } way) Touch(Middle(way) + missed);
            // Names are gathered instead of failing at once, so one run tells all the windows that
            // stay open. Whatever is left is then hidden from the top down, and the next sample
            // starts with none.
            if (!Headless.Until(() => !window.is_shown, 4)) closed.Add(type.Name);
            while (BaseGUI.opened_windows is [.., var top]) top.Hide(false);
            Headless.Seconds(1);
        }
        Assert.Equal("", string.Join(", ", closed));
    }

    /// <summary>Its cross, a button that stands for a key, the cross of the window around a page, the last answer, a menu's own line, or the page itself.</summary>
    private static Node? WayOut(BaseGUI window) => Fingertip.FindCross(window.Node)
        ?? window.Node.GetBelow<KeyButtons>()?.Node.GetBelow<Button>()?.Node
        ?? BaseGUI.opened_windows.Select(static around => Fingertip.FindCross(around.Node)).FirstOrDefault(static cross => cross is not null)
        ?? window.Node.GetAllBelow<DialogButtonGUI>().LastOrDefault()?.Node
        ?? window.Node.Find("buttons/back") ?? window.Node.Find("buttons/continue")
        ?? window.Node.GetBelow<Button>()?.Node;
}
