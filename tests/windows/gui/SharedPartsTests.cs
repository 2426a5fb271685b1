/*
 * Checks behaviour that belongs to no single window: keys, lamps, hover sounds, bar fillings, item
 * rows, prices in questions and the speaker in the corner. The tests start from the running game
 * and the helpers of the base class, open what they need through Gui, and then read what is shown,
 * heard or still open. They do not build on one another.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>What the parts that all windows share let one see and hear, and when a window must stay shut.</summary>
public sealed class SharedPartsTests : CellsFixture
{
    [Theory]
    [InlineData(Key.Tab)]
    [InlineData(Key.M)]
    [InlineData(Key.Escape)]
    public void No_key_opens_a_window_while_the_game_is_being_left(Key key)
    {
        Tap(Key.Escape);
        Headless.Seconds(0.5f);
        Gui.ingame_menu.OnPressedSaveAndExit();
        Gui.dialog.FocusOn(0);
        Choose();
        // The key comes right after the yes, while the game is on its way out. Two seconds later
        // the main menu must be the only open window, so anything the key had opened would show up
        // in the list.
        Tap(key);
        Headless.Seconds(2);
        Assert.Equal([Gui.main_menu], BaseGUI.opened_windows);
    }

    [Fact]
    public void The_lanterns_of_the_title_burn_for_him_who_leaves_at_noon()
    {
        TimeOfDay.SetTimeK(0.5f);
        Headless.Frames(3);
        // Makes sure the lamps are low at noon; otherwise the 1 at the end would prove nothing
        // about the return to the menu.
        Assert.True(Daylight.Lamps < 0.5f);
        Gui.ingame_menu.ReturnToMainMenu();
        Headless.Seconds(2);
        Assert.Equal(1, Daylight.Lamps);
    }

    [Theory]
    [InlineData(Key.X, Key.Return, "controls_pc", "[F] ")]
    [InlineData(Key.PadX, Key.PadA, "controls", "(Y) ")]
    public void The_lessons_begin_with_the_keys_of_the_device_in_hand(Key device, Key select, string page, string work)
    {
        // This first press tells the game which device is in use, so it must come before the
        // window opens and picks its page.
        Tap(device);
        Gui.tutorial_windows_gui.Open();
        Choose(select);
        Assert.Equal(page, Gui.tutorial.pages.Single(static one => one.Active).Name);
        Assert.Equal(work, Gui.tutorial.Node.GetBelow<ControlsGUI>()!.control_work!.Text);
    }

    [Fact]
    public void Planks_and_crosses_sound_under_the_mouse()
    {
        Gui.OpenCraftGUI(Place("rat_cell", 0, 2));
        var cage = (RatCellGUI)BaseGUI.active_gui!;
        foreach (var (part, sound) in ((Node, string)[])[(cage.insert_button.Node, "gui_hover"), (cage.Node.Find("frame/close")!, "gui_hover_light")])
        {
            // The second of waiting lets the hover sound of the part before die away. Only if the
            // sound is silent first does hearing it afterwards prove that the pointer set it off.
            Headless.Seconds(1);
            Assert.False(Audio.IsPlaying(sound));
            Input.MovePointer(part.GetAbove<InterfaceRoot>()!.ToScreen(part.Position));
            Assert.True(Headless.Until(() => Audio.IsPlaying(sound), 0.5f), part.Name);
        }
    }

    /// <summary>
    /// A bar without a Filling passes; only a Filling that lacks its sprite is listed. Selecting
    /// the paths makes a failure name the bars at fault.
    /// </summary>
    [Fact]
    public void Every_bar_has_a_filling_to_show() =>
        Assert.Empty(Gui.Node.GetAllBelow<ProgressBar>(true).Where(static bar => bar.Filling is { Sprite: null }).Select(static bar => bar.Node.Path));

    [Fact]
    public void A_cage_tells_what_the_cheese_does()
    {
        // The cheese lies inside the rat, not beside it in the cage. Its id ends in ":eaten", yet
        // the row must show the texts of plain "rat_buff_cheese".
        var (cage, cheese) = (Place("rat_cell", 0, 2), new Item("rat_buff_cheese:eaten", 1));
        cage.data.AddItem(new Item("rat", 1) { inventory = [cheese] });
        Gui.OpenCraftGUI(cage);
        var row = BaseGUI.active_gui!.Node.GetBelow<RatBuffItemGUI>()!;
        Assert.Equal(NQL.L("rat_buff_cheese"), row.txt_header.Text);
        Assert.Contains(NQL.L("rat_buff_cheese_d"), row.txt_descr.Text);
    }

    [Fact]
    public void A_question_shows_a_price_in_one_cell_and_a_recipe_in_a_row()
    {
        Keeper.AddToInventory("nails", 3);
        // The counters read owned/needed: with 3 nails and no rope, a price of 5 nails and 1 rope
        // gives "3/5 0/1". An item without an id stands for the list in its inventory, one with an
        // id for itself.
        Assert.Equal("3/5 0/1", Shown(new Item { inventory = [new("nails", 5), new("rope", 1)] }));
        Assert.Equal("3/2", Shown(new Item("nails", 2)));

        static string Shown(Item price)
        {
            Gui.dialog.Open("ok", "ok", null, item: price);
            // Sorting by X makes the text follow the cells from left to right, whatever order the
            // tree holds them in.
            var counts = string.Join(' ', Gui.dialog.Node.GetAllBelow<BaseItemCellGUI>().OrderBy(static cell => cell.Node.Position.X).Select(static cell => cell.container.counter!.Text));
            Choose();
            return counts;
        }
    }

    [Fact]
    public void Who_speaks_from_the_corner_without_a_picture_gets_one()
    {
        Gui.corner_talk.Say("ok", null, "", default);
        Assert.NotNull(Gui.corner_talk.speaker_gfx.Sprite);
    }
}
