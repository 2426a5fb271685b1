/*
 * Rests a finger on item cells and technology icons and checks the tooltip bubble that opens and
 * the buttons in it. OpenPockets opens the inventory, Cell finds the middle of an item's cell on
 * the screen, and Touch rests or slides the finger there. Buttons is looked up anew at each use,
 * so it belongs to the bubble shown at that moment and is null when there is none.
 */
using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere.Tests;

/// <summary>A finger that rests on a thing has it explained, with buttons for that very thing.</summary>
public sealed class TooltipButtonsTests : PhoneFixture
{
    private static BubbleWidgetTouchActions? Buttons => Gui.Node.GetBelow<TooltipBubbleGUI>()?.GetWidget<BubbleWidgetTouchActions>();

    public TooltipButtonsTests()
    {
        Touch(new(5, 5));
        Keeper.AddToInventory("bread", 3);
        Keeper.AddToInventory("potion_health", 3);
    }

    [Fact]
    public void What_a_finger_has_slid_to_is_what_is_used()
    {
        Keeper.hp = 10;
        OpenPockets();
        // The finger goes down on the bread and slides on to the potion. Of three each, one potion
        // is used and all the bread stays.
        Touch(Cell("bread"), 1, Cell("potion_health") - Cell("bread"));
        Touch(Middle(Buttons!._button_use.Node));
        Assert.Equal((3, 2), (Keeper.data.GetTotalCount("bread"), Keeper.data.GetTotalCount("potion_health")));
    }

    [Fact]
    public void Who_pushes_the_tree_along_asks_for_no_explanation()
    {
        Gui.game_gui!.OpenAtTab(GameGUI.TabType.Techs);
        Headless.Seconds(1);
        var tree = Gui.tech_tree.Node.GetBelow<ScrollView>()!;
        // The icon has to be inside the safe area and not clipped by the scroll view, or the
        // finger would land on something else.
        var icon = tree.Node.GetAllBelow<Tooltip>().Find(static icon => icon is { available: true, has_info: true, Node.Parent.Name: not "content" } && Screen.SafeArea.Contains(Middle(icon.Node)) && !icon.IsClippedByScrollView())!;
        var before = tree.Node.LocalPosition;
        Touch(Middle(icon.Node), 0.5f, new(-60, 0));
        Assert.NotEqual(before, tree.Node.LocalPosition);
        // Waits well beyond the touch, so that a tooltip that comes late would be noticed too.
        Headless.Seconds(2);
        Assert.Null(TooltipsManager.me!.current_tooltip);
    }

    [Fact]
    public void What_hangs_on_the_belt_is_taken_off_and_never_thrown_away()
    {
        Wear("sword_1");
        OpenPockets();
        Touch(Cell("bread"), 1);
        Touch(new(5, 5));
        Touch(Cell("sword_1"), 1);
        Assert.Equal((false, false), (Buttons!._button_use.Usable, Buttons._button_destroy.Usable));
        Touch(Middle(Buttons._button_unequip.Node));
        Assert.NotEqual(ItemDefinition.ItemType.Sword, Keeper.GetEquippedWeaponType());
        // The sword is still counted once, and the inventory is still the active window.
        Assert.Equal((Gui.inventory, 1), (BaseGUI.active_gui, Keeper.data.GetTotalCount("sword_1")));
    }

    [Fact]
    public void The_largest_tooltip_stays_beside_the_notch()
    {
        Wear("sword_1");
        AndroidBubbleSettings.Set(AndroidBubbleSettings.Count - 1);
        foreach (var (width, height, notch) in Phones)
            foreach (var thing in (string[])["potion_health", "sword_1"])
            {
                TakePhone(width, height, notch);
                OpenPockets();
                Touch(Cell(thing), 1);
                var frame = Gui.Node.GetBelow<TooltipBubbleGUI>()!.Node.Find("back")!.Get<Widget>()!.PlaceOnScreen();
                // A frame cut to the safe area stays equal to itself only if it lies wholly
                // inside.
                Assert.True(frame.Intersect(Screen.SafeArea) == frame, $"{thing} at {width} x {height}: {frame}");
                // Closed again, so that the next round opens the inventory anew on its own screen
                // size.
                Gui.game_gui!.Hide(false);
            }
    }

    private static void OpenPockets()
    {
        Gui.game_gui!.OpenAtTab(GameGUI.TabType.Inventory);
        Headless.Seconds(1);
    }

    private static System.Numerics.Vector2 Cell(string thing) => Middle(Gui.inventory.Node.GetAllBelow<BaseItemCellGUI>().Find(cell => cell.item_id == thing)!.Node);
}
