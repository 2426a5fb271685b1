/*
 * Walks through the options menu as a phone shows it and checks its pages, the way back, stored
 * values, key assignment and focus. The constructor marks the host as a phone, prepares the menus
 * and opens the options from the main menu, so a test begins on the top page. Tests then find rows
 * by their visible English caption: Open and Choose go into a row, Value and Read tell what it
 * shows. Settings and bindings live in static state, which is why Forget drops remembered values
 * and Dispose puts the rest back.
 */
using Hollowmere.Engine;
using Kestrune.Port;
using Physical = Kestrune.Port.AndroidPhysicalControls;

namespace Hollowmere.Tests;

public sealed class OptionPagesTests : InterfaceFixture
{
    private string Title => Gui.options.Node.Find("frame/plaque/title")!.Get<Label>()!.Text;

    public OptionPagesTests()
    {
        HostProfile.IsPhone = true;
        Forget();
        PhoneMenus.Prepare(Gui);
        Gui.main_menu.Open(switch_music: true);
        // Reached through the main menu and not opened directly, so that Escape on the top page
        // has a window to return to.
        Gui.main_menu.OnPressedOptions();
        Headless.Frames(2);
    }

    public override void Dispose()
    {
        // Bindings, the phone's controls and the two flags are static; left as they are, they
        // would reach into the next test.
        Physical.ResetGamepad();
        Physical.ResetMouse();
        KeyBindings.Reset();
        SnorvInput.phone = null;
        MainGame.game_started = false;
        HostProfile.IsPhone = false;
        base.Dispose();
    }

    /// <summary>
    /// The number is how many rows the last page of the road shows.
    /// </summary>
    [Theory]
    [InlineData("Performance", 4)]
    [InlineData("Support", 2)]
    [InlineData("Controls", 3)]
    [InlineData("Controls/Keyboard and mouse", 7)]
    [InlineData("Controls/Keyboard and mouse/Movement and shortcuts", 7)]
    [InlineData("Controls/Keyboard and mouse/Mouse", 4)]
    [InlineData("Controls/Gamepad", 7)]
    [InlineData("Controls/Touch controls", 5)]
    [InlineData("Controls/Touch controls/Joystick", 3)]
    public void Each_page_leads_back_the_way_it_was_reached(string road, int rows)
    {
        var pages = road.Split('/');
        foreach (var page in pages) Open(page);
        Assert.Equal((pages[^1], rows), (Title, Rows().Count));
        // From Controls/Touch controls/Joystick, Escape must show Touch controls, then Controls;
        // the next one shows Options and the last one the main menu.
        foreach (var above in pages.SkipLast(1).Reverse())
        {
            Tap(Key.Escape);
            Assert.Equal(above, Title);
        }
        Tap(Key.Escape);
        Assert.Equal((nameof(OptionsMenuGUI), "Options"), (Top, Title));
        Tap(Key.Escape);
        Assert.Equal(nameof(MainMenuGUI), Top);
    }

    [Fact]
    public void Everything_chosen_outlives_the_run()
    {
        string[] roads = ["", "Performance", "Controls/Touch controls", "Controls/Touch controls/Joystick", "Controls/Keyboard and mouse/Mouse"];
        // Moves each choice on by one step and remembers what it then shows. The empty road is the
        // top page.
        var chosen = roads.ToDictionary(static road => road, road => Read(road, static row => row.options_switcher!.Inc()));
        Settings.Flush();
        UserData.Folder = UserData.Folder;                          // reads the settings again
        // Without dropping what is remembered, the comparison would look at memory and not at what
        // was stored. The mouse isn't covered by Forget, so Physical loads it separately.
        Forget();
        Physical.Load();
        foreach (var road in roads) Assert.Equal(chosen[road], Read(road));
        // Fixed values as well, since two equal readings alone would also come from choices that
        // never moved.
        Assert.Equal(("125%", "30 FPS", "Wheel", "Fixed"), (chosen[""][0], chosen["Performance"][0], chosen["Controls/Touch controls"][3], chosen["Controls/Touch controls/Joystick"][0]));
    }

    [Fact]
    public void Damaged_values_count_as_none()
    {
        foreach (var (key, value) in new (string, int)[] { ("ui.bubble-size.v1", 99), ("performance.fps", 77), ("controls.v1.joystick.size", -5), ("controls.v1.joystick.mode", 12), ("input.mouse.LeftClick", 99) }) Settings.Set("kestrune." + key, value);
        Settings.Set("kestrune.haptics.enabled.v1", "loud");
        Forget();
        Physical.Load();
        // Each damaged value must still give a choice that the page can show: 99 as bubble size
        // reads 200%, 77 as frame rate reads Automatic, and a word stored for the vibration reads
        // On.
        Assert.Equal("200%", Read("")[0]);
        Assert.Equal("Automatic", Read("Performance")[0]);
        Assert.Equal("On", Read("Controls/Touch controls")[2]);
        Assert.Equal(["Fixed", "65%", "100%"], Read("Controls/Touch controls/Joystick"));
        Assert.Equal("Minigame", Read("Controls/Keyboard and mouse/Mouse")[0]);
    }

    [Fact]
    public void A_key_that_somebody_has_is_refused_and_a_button_changes_places()
    {
        SnorvInput.phone = new AndroidGameplayControls();
        Open("Controls");
        Open("Keyboard and mouse");
        // F belongs to another action, so a message appears and Interact keeps E. K is free and is
        // taken at once.
        Press("Interact", Key.F);
        Assert.Equal("That key is already assigned.", Gui.dialog.label_1!.Text);
        Tap(Key.Return);
        Assert.Equal("E", Value("Interact"));
        Press("Interact", Key.K);
        Assert.Equal("K", Value("Interact"));
        Choose(Row("Reset keys"));
        Assert.Equal("E", Value("Interact"));

        Tap(Key.Escape);
        Open("Gamepad");
        Press("Interact", Key.PadY);
        // Unlike a key, a button in use is exchanged: Interact gets Y from Work, and Work gets the
        // A that Interact had.
        Assert.Equal(("North / Y", "South / A"), (Value("Interact"), Value("Work")));
    }

    [Fact]
    public void Keys_are_called_as_on_the_keyboard()
    {
        SnorvInput.phone = new AndroidGameplayControls();
        Open("Controls");
        Open("Keyboard and mouse");
        Press("Interact", Key.RightControl);
        Assert.Equal(NQL.L("keyboard_RightControl"), Value("Interact"));
    }

    [Fact]
    public void A_phone_that_cannot_vibrate_says_so()
    {
        HostProfile.Tell("vibration", 0);
        // The answer about vibration is remembered, so it must be forgotten after each change of
        // the host's word, here and at the end, where the phone can vibrate again for later tests.
        AndroidHaptics.Forget();
        Open("Controls");
        Open("Touch controls");
        Row("Vibration").options_switcher!.Inc();
        Assert.Equal("Off", Value("Vibration"));
        HostProfile.Tell("vibration", 1);
        AndroidHaptics.Forget();
    }

    [Fact]
    public void The_focus_goes_through_both_columns_and_round()
    {
        UseGamepad();
        Gui.options.Open();
        Headless.Frames(2);
        var shown = Gui.options.items.Where(static item => item.Node.Active).ToList();
        // One step down for each shown item; after the last, the focus must be on the first again.
        foreach (var item in shown)
        {
            Assert.True(item.gamepad_item.is_focused, item.Node.Name);
            Tap(Key.PadDown);
        }
        Assert.True(shown[0].gamepad_item.is_focused);
        Tap(Key.PadLeft);
        // Left changes the value of the focused row, the volume, and doesn't move the focus to the
        // other column.
        Assert.Equal((90, true), (GameSettings.me.volume_master, shown[0].gamepad_item.is_focused));
    }

    [Fact]
    public void Rows_speak_the_new_language_at_once_and_are_made_only_once()
    {
        Gui.options.language_switcher.options_switcher!.Inc();
        // Found by the name of its node, because its caption is what changes with the language.
        Assert.Equal("Leistung", Caption(Gui.options.Node.Find("rows/" + AndroidMenuExtraRows.PerformanceRowName)!.Get<MenuItemGUI>()!));
        Gui.options.language_switcher.options_switcher.Dec();
        var rows = Gui.options.items.Length;
        // Preparing a second time must add no rows to those already made.
        PhoneMenus.Prepare(Gui);
        Assert.Equal(rows, Gui.options.items.Length);
    }

    [Fact]
    public void A_double_tap_opens_one_page_only()
    {
        var road = Row("Controls");
        Choose(road);
        // Selected directly and not through Choose, which would wait until choices are accepted
        // again. The second tap comes too early and must open nothing.
        Rows()[0].OnMenuItemSelect();
        Assert.Equal("Controls", Title);
    }

    [Fact]
    public void Only_in_a_game_can_buttons_be_moved_about()
    {
        MainGame.game_started = true;
        Gui.ingame_menu.Open();
        Gui.ingame_menu.OpenControlsHelpWindow();
        Assert.Equal("Controls", Title);
        Open("Touch controls");
        Choose(Row("Placement and size"));
        Assert.True(AndroidControlLayout.Editing);
        // The first close only ends the moving of buttons and leads back to the page it was
        // started from.
        Gui.options.OnClosePressed();
        Assert.Equal((false, "Touch controls", true), (AndroidControlLayout.Editing, Title, Gui.options.Node.Active));
    }

    [Fact]
    public void Every_text_has_its_room()
    {
        HostProfile.Tell("notch", 0);
        WindowFit.Everywhere(Gui, look =>
        {
            Gui.options.Open();
            LookThrough(() => look(Gui.options));
            Gui.options.Hide(false);
        });
    }

    /// <summary>This page and all that it leads to.</summary>
    private void LookThrough(Action look)
    {
        look();
        // Rows are fetched again in each round, because the visits to other pages in between
        // change which ones are shown. Closing returns to this page, so the index still fits.
        for (var i = 0; i < Rows().Count; i++)
        {
            // A row that leads to a page is known by its value, the word for "Open" in either
            // language; a row without a switcher is passed over too.
            if (Rows()[i].options_switcher?.label!.Text != AndroidPortText.Get("Abrir", "Open")) continue;
            Choose(Rows()[i]);
            LookThrough(look);
            Gui.options.OnClosePressed();
        }
    }

    /// <summary>The next reader reads the settings again.</summary>
    private static void Forget()
    {
        AndroidBubbleSettings.Forget();
        AndroidControlLayout.Forget();
        AndroidCameraZoom.Forget();
        AndroidHaptics.Forget();
    }

    /// <summary>The values on a page after something was done to each of its choices.</summary>
    private List<string> Read(string road, Action<MenuItemGUI>? change = null)
    {
        // Starts from the top page each time, since a road is written from there.
        Gui.options.Open();
        foreach (var page in road.Split('/', StringSplitOptions.RemoveEmptyEntries)) Open(page);
        // A choice is a row whose "dec" arrow is active. The language is left out: changing it
        // would change the captions by which rows are found.
        var choices = Rows().FindAll(static row => row.options_switcher?.Node.Find("dec")?.ActiveSelf == true && row != GUIElements.me.options.language_switcher);
        if (change is not null) choices.ForEach(change);
        return choices.ConvertAll(static row => row.options_switcher!.label!.Text);
    }

    private void Press(string action, Key key)
    {
        Choose(Row(action));
        // The row gets a few frames to begin listening before the key comes, and then some to show
        // the result.
        Headless.Frames(3);
        Tap(key);
        Headless.Frames(2);
    }

    private void Open(string page) => Choose(Row(page));

    /// <summary>Not so soon that it would be a double tap.</summary>
    private static void Choose(MenuItemGUI row)
    {
        Headless.Until(static () => BaseGUI.accepts_choices);
        row.OnMenuItemSelect();
    }

    private string Value(string title) => Row(title).options_switcher!.label!.Text;

    /// <summary>
    /// A caption that no shown row bears gives null, and the test stops where the row is used.
    /// </summary>
    private MenuItemGUI Row(string title) => Rows().Find(row => Caption(row) == title)!;

    /// <summary>
    /// The items of all pages are in one array, so only active ones directly under "rows" belong to
    /// the page in view.
    /// </summary>
    private List<MenuItemGUI> Rows() => [.. Gui.options.items.Where(static item => item.Node.Active && item.Node.Parent!.Name == "rows")];

    private static string Caption(MenuItemGUI row) => row.Node.Find("caption")!.Get<Label>()!.Text;
}
