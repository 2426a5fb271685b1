/*
 * Tests the parts of the interface that are built for phones alone: the rail of tabs in the game
 * window, the list of collected items, the frame of a question and the link in the title. The
 * theories tell the notch before they resize the screen, then let some frames pass so that the
 * layout settles before it is measured. Edge measures in the units of the interface's screen node,
 * while PlaceOnScreen gives pixels; the two must not be mixed in one comparison.
 */
using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere.Tests;

/// <summary>What only a phone's windows have: tabs under the thumb, a large frame for the dead, a way to where players meet.</summary>
public sealed class PhonePagesTests : PhoneFixture
{
    private static GameGUI window => Gui.game_gui!;

    [Theory]
    [InlineData(1280, 720, 0, 640, 6)]
    [InlineData(2400, 1080, 90, 648, 7)]
    [InlineData(1024, 768, 90, 466, 4)]
    public void A_page_takes_the_room_that_the_tabs_leave(int width, int height, float notch, int widest, int cells)
    {
        HostProfile.Tell("notch", notch);
        // The window is opened at two other sizes before the one under test, so a width or cell
        // count left over from an earlier layout would show. The notch stays the same throughout.
        foreach (var (w, h) in ((int, int)[])[(2400, 1080), (1024, 768), (width, height)])       // from whatever it was before
        {
            Screen.Resize(w, h);
            Headless.Frames(1);
            window.OpenAtTab(GameGUI.TabType.Inventory);
            Headless.Frames(3);
            // At the width under test the window stays open, because everything below measures it.
            // For 1024 x 768 the last two rounds are therefore the same size, and the window is
            // opened again while it is still shown.
            if (w != width) window.Hide(false);
        }
        Assert.Equal(widest, window.Node.Find("frame")!.Get<Picture>()!.Width);
        Assert.Equal(cells, Gui.inventory.Node.Find("pockets/list/column/pockets/cells")!.Get<Grid>()!.Limit);
        var (pockets, rail) = (Edge(Gui.inventory.Node.Find("effects/bar")!), Edge(window.Node.Find("frame/rail")!));
        // One unit of overlap is allowed for rounding.
        Assert.True(pockets.Right <= rail.X + 1, $"{pockets} lies under {rail}");

        foreach (var (tab, page) in ((string, BaseGUI)[])[("Map", Gui.map!), ("NPCs", Gui.npcs_list!), ("Techs", Gui.tech_tree), ("Inventory", Gui.inventory)])
        {
            var button = window.Node.Find($"frame/{tab}")!;
            // Runs the button's own handler without a touch, so this checks what the tab does and
            // not whether a finger can reach it.
            button.Get<Button>()!.Clicked.Run(button);
            Headless.Frames(1);
            Assert.Equal((true, true), (page.is_shown, button.Find("selected")!.ActiveSelf));
        }
        window.Hide(false);
    }

    [Theory]
    [InlineData(1280, 720, 0)]
    [InlineData(2400, 1080, 90)]
    [InlineData(1024, 768, 90)]
    public void What_was_found_lies_beside_the_buttons_and_below_the_name_of_the_place(int width, int height, float notch)
    {
        HostProfile.Tell("notch", notch);
        Screen.Resize(width, height);
        Headless.Frames(3);
        Gui.hud.Open();
        Gui.hud.UpdateZoneInfo("Churchyard", "5");
        Headless.Frames(3);
        foreach (var id in (string[])["flint", "stick", "bread", "wood", "nails", "clay"])
        {
            DropCollectGUI.OnDropCollected(new Item(id, 1));
            Headless.Frames(2);
        }
        var (list, safe) = (Gui.drop_collect!, Screen.SafeArea);
        // The column reaches from the first row to the last. Six items were collected but at most
        // five rows may remain, so an older one must have gone, and the newest, clay, stands last.
        var column = Pixels(list.items[0].Node).Union(Pixels(list.items[^1].Node));
        Assert.InRange(list.items.Count, 3, 5);
        Assert.Equal("clay", list.items[^1].item_id);
        // Y grows upwards: the column's upper edge must not be higher than the lower edge of the
        // zone's name.
        Assert.True(column.Top <= Pixels(Gui.hud.zone.Node).Y, $"{column}");
        foreach (var control in (AndroidControlLayout.Control[])[AndroidControlLayout.Control.Interact, AndroidControlLayout.Control.Work, AndroidControlLayout.Control.Attack, AndroidControlLayout.Control.Inventory])
        {
            var button = Rect.Around(AndroidControlLayout.Resolve(control, safe), new(AndroidControlLayout.HandleSize(safe)));
            Assert.False(column.Overlaps(button), $"{control}: {column}");
        }

        static Rect Pixels(Node node) => node.Get<Widget>()!.PlaceOnScreen();
    }

    /// <summary>Without a page for a tab the desktop's tabs stay.</summary>
    [Fact]
    public void Nothing_changes_when_something_is_missing()
    {
        var tabs = new List<GameTabItemGUI>();
        int before = window.Node.GetAllBelow<Behaviour>(true).Count;
        // Only the map has a page here. The refusal must come before anything is built: no tab is
        // added to the list, and the window has as many behaviours as before.
        Assert.False(NativeMobileGameTabs.TryCreate(window, new Dictionary<GameGUI.TabType, BaseGameGUI> { [GameGUI.TabType.Map] = Gui.map! }, tabs));
        Assert.Equal((0, before), (tabs.Count, window.Node.GetAllBelow<Behaviour>(true).Count));
    }

    [Fact]
    public void Only_who_disturbs_the_dead_is_asked_on_parchment()
    {
        string[] questions = ["delete_slot", "exhume_confirmation", "delete_slot"];
        // The ordinary question is asked again after the one about the dead, which shows that the
        // parchment is taken off again. Select is lazy, so each dialog opens and closes only while
        // Assert.Equal walks the sequence, one after the other.
        Assert.Equal(["ui_frame_dark", "Kestrune/NativeMobileUI/NavBar_FrameBg", "ui_frame_dark"], questions.Select(static question =>
        {
            Gui.dialog.OpenYesNo(question, null);
            Headless.Frames(1);
            var frame = Gui.dialog.Node.Find("window/header and back/frame")!.Get<Picture>()!.Sprite!.Name;
            Gui.dialog.Hide(false);
            return frame;
        }));
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("file:///usr/bin/true", false)]
    [InlineData("https://example.org", true)]
    public void The_title_leads_only_to_the_web(string address, bool leads)
    {
        // The address must be stored before the menu is opened. Handler and setting are removed
        // before the assertion, so that a failure leaves neither to later tests. Of the addresses,
        // the https one makes the node "channel" and the file one does not.
        Settings.Set("kestrune.channel.address", address);
        AndroidMainMenuLayout.Begin();
        Gui.main_menu.Open(false);
        Headless.Frames(4);
        BaseGUI.on_window_opened -= AndroidMainMenuLayout.OnWindowOpened;
        Settings.Delete("kestrune.channel.address");
        Assert.Equal(leads, Gui.main_menu.Node.Find("channel") is not null);
    }

    private static Rect Edge(Node node) => node.Get<Widget>()!.AreaIn(Gui.Node.Find("screen")!);
}
