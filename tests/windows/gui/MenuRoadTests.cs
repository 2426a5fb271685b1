/*
 * Walks through the menus with simulated mouse, keyboard and gamepad input and checks which window
 * ends up on top and what the settings then hold. A test opens a window, lets Headless run some
 * frames, sends presses through the inherited helpers Click, Tap and Choose, and compares Top with
 * the name of the expected window. Answers from dialogs are gathered in Heard, in the order in
 * which they come. GameSettings.me, KeyBindings and MainGame are shared state that outlives a
 * window, so tests that change the screen mode, the keys or the running game put them back.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class MenuRoadTests : InterfaceFixture
{
    /// <summary>
    /// Two frames run after opening, so that the first press of a test meets a window that has
    /// already been updated.
    /// </summary>
    private void OpenMainMenu()
    {
        Gui.main_menu.Open(switch_music: true);
        Headless.Frames(2);
    }

    [Fact]
    public void The_mouse_alone_is_enough()
    {
        OpenMainMenu();
        Click(Entry(Gui.main_menu, "options"));
        Assert.Equal(nameof(OptionsMenuGUI), Top);
        var music = Gui.options.slider_music;
        Click(music.Node.Find("slider/track")!);
        // One click on the track is enough, without dragging. Half the volume is what the point it
        // hits must yield.
        Assert.Equal(50, GameSettings.me.volume_music);
        // One step forward gives "de". The step back follows at once, so that the rest of the walk
        // does not go on in another language.
        Click(Gui.options.language_switcher.Node.Find("choice/inc")!);
        Assert.Equal("de", GameSettings.me.language);
        Click(Gui.options.language_switcher.Node.Find("choice/dec")!);
        Click(Entry(Gui.options, "controls"));
        Assert.Equal(nameof(ControlsWindowGUI), Top);
        Click(Gui.controls.Node.Find("frame/close")!);
        Click(Entry(Gui.options, "back"));
        Click(Entry(Gui.main_menu, "credits"));
        Assert.Equal(nameof(CreditsGUI), Top);
        Click(Gui.credits.Node.Find("close")!);
        Click(Entry(Gui.main_menu, "play"));
        Assert.Equal(nameof(SaveSlotsMenuGUI), Top);
        Click(Gui.saves.Node.Find("frame/close")!);
        Assert.Equal(nameof(MainMenuGUI), Top);
    }

    [Theory]
    [InlineData(Key.DownArrow, Key.RightArrow, Key.Return, Key.Escape)]
    [InlineData(Key.PadDown, Key.PadRight, Key.PadA, Key.PadB)]
    public void Keyboard_or_gamepad_alone_are_enough(Key down, Key right, Key select, Key back)
    {
        // No menu is open yet, so this press can choose nothing. It settles which device is in use
        // before the main menu comes up.
        Tap(select);
        OpenMainMenu();
        Choose("options", down, select);
        Assert.Equal(nameof(OptionsMenuGUI), Top);
        GameSettings.me.volume_sfx = 50;
        // Opened again so that the slider takes over the 50 written just before. The loop below
        // then walks down until the slider has the focus, and would never end if the focus could
        // not get there.
        Gui.options.Open();
        while (!Gui.options.slider_sfx.gamepad_item.is_focused) Tap(down);
        Tap(right);
        // One press to the right is a step of ten: 50 becomes 60.
        Assert.Equal(60, GameSettings.me.volume_sfx);
        Choose("controls", down, select);
        Assert.Equal(nameof(ControlsWindowGUI), Top);
        // The first press leaves the controls and the second the options, as "credits" is looked
        // for in the main menu.
        Tap(back);
        Tap(back);
        Choose("credits", down, select);
        Tap(back);
        Choose("play", down, select);
        Assert.Equal(nameof(SaveSlotsMenuGUI), Top);
        Tap(back);
        Assert.Equal(nameof(MainMenuGUI), Top);
    }

    /// <summary>
    /// Unlike in the theory above, no pad key is pressed before the menu opens. The first PadA has
    /// to bring the gamepad into use and choose "play" in one go, and must not be spent on the
    /// change of device.
    /// </summary>
    [Fact]
    public void Whoever_takes_up_the_gamepad_plays_with_the_first_press()
    {
        OpenMainMenu();
        Headless.Seconds(1);
        Tap(Key.PadA);
        Assert.Equal(nameof(SaveSlotsMenuGUI), Top);
    }

    [Fact]
    public void The_gamepads_focus_can_be_seen_in_every_menu()
    {
        UseGamepad();
        OpenMainMenu();
        AssertFocusIsSeen(Gui.main_menu);
        // Called directly, and no frame is run before the check: the frame round the focused entry
        // must be there as soon as the options open.
        Gui.main_menu.OnPressedOptions();
        AssertFocusIsSeen(Gui.options);
        Tap(Key.PadB);
        // The save slots are opened only to be left again. The main menu has to show its focus
        // once more when it comes back to the top.
        Gui.main_menu.OnPressedPlay();
        Headless.Frames(2);
        Tap(Key.PadB);
        AssertFocusIsSeen(Gui.main_menu);
        Tap(Key.X);                                 // the main menu alone follows the device
        AssertFocusIsSeen(Gui.main_menu);
    }

    [Fact]
    public void Keyboard_and_mouse_find_the_focus_in_every_next_window()
    {
        OpenMainMenu();
        Choose("options", Key.DownArrow, Key.Return);
        Assert.NotNull(Gui.options.gamepad_controller!.focused_item);
        Tap(Key.Escape);
        Assert.NotNull(Gui.main_menu.gamepad_controller!.focused_item);
        Choose("play", Key.DownArrow, Key.Return);
        Assert.NotNull(Gui.saves.gamepad_controller!.focused_item);
        Tap(Key.Escape);
        Click(Entry(Gui.main_menu, "options"));
        // This window was opened by a click. It must keep a focused item even after another mouse
        // press and with the pointer moved away to the zero point, or the arrow keys would have
        // nothing to start from.
        Tap(Key.MouseLeft);
        Input.MovePointer(default);
        Headless.Frames(2);
        Assert.NotNull(Gui.options.gamepad_controller!.focused_item);
    }

    /// <summary>
    /// Needs a menu whose controller already has a focused item with a MenuItemGUI on it; otherwise
    /// it ends in a null reference and not in a failed assertion. Alpha must be exactly 1, so a
    /// frame that is still fading in does not count as seen.
    /// </summary>
    private static void AssertFocusIsSeen(BaseMenuGUI menu)
    {
        var entry = menu.gamepad_controller!.focused_item!.Get<MenuItemGUI>()!;
        Assert.True(entry.gamepad_frame is { Node.Active: true, Alpha: 1 }, $"{menu.Node.Name}: {entry.Node.Name}");
    }

    [Fact]
    public void The_focus_goes_round_a_menu()
    {
        OpenMainMenu();
        // The focus starts on the first entry, "play". Up from there must wrap to the last one,
        // "exit", and down from the last must wrap back.
        Tap(Key.UpArrow);
        Assert.Equal(Entry(Gui.main_menu, "exit"), Gui.main_menu.gamepad_controller!.focused_item!.Node);
        Tap(Key.DownArrow);
        Assert.Equal(Entry(Gui.main_menu, "play"), Gui.main_menu.gamepad_controller.focused_item!.Node);
    }

    [Fact]
    public void A_key_is_bound_anew_and_only_escape_leaves_it()
    {
        Gui.controls.Open();
        Headless.Frames(1);
        var line = Gui.controls.Node.GetAllBelow<ControlKeyLineGUI>().Find(l => l.key == GameKey.Work)!;
        Click(line.Node);
        Assert.Equal(NQL.L("press_a_key"), line.key_value.Text);
        // While a line waits for a key, Escape ends only the waiting: the old key "F" is shown
        // again, the window stays open and the focus stays on the line.
        Tap(Key.Escape);
        Assert.Equal("F", line.key_value.Text);
        Assert.Equal(nameof(ControlsWindowGUI), Top);
        Assert.True(line.Get<GamepadNavigationItem>()!.is_focused);
        Tap(Key.Return);                            // the keyboard goes on from where the mouse is
        Tap(Key.G);
        Assert.Equal([Key.G], KeyBindings.keyboard_bindings[GameKey.Work]);
        Click(line.Node);
        var attack = Gui.controls.Node.GetAllBelow<ControlKeyLineGUI>().Find(l => l.key == GameKey.Attack)!;
        Click(attack.Node);                         // now this line waits, and the first does no more
        Assert.Equal(("G", NQL.L("press_a_key")), (line.key_value.Text, attack.key_value.Text));
        Tap(Key.G);                                 // both change keys
        // Work held G and Attack held Space. Giving G to Attack hands Space to Work, so that
        // neither action is left without a key and the two do not share one.
        Assert.Equal(("Space", "G"), (line.key_value.Text, attack.key_value.Text));
        Click(line.Node);
        Tap(Key.UpArrow);                           // neither this press nor any later one goes astray in the window
        Assert.True(line.Get<GamepadNavigationItem>()!.is_focused);
        // The waiting line took the first arrow for itself. It waits no longer, so the second
        // arrow moves the focus to the line above.
        Tap(Key.UpArrow);
        Assert.Equal("Interaction", Gui.controls.gamepad_controller!.focused_item!.Node.Name);
        // Besides checking the button, this gives the static key bindings back to whatever runs
        // later.
        Gui.controls.OnPressedReset();
        Assert.Equal("F", line.key_value.Text);
    }

    [Fact]
    public void A_dialog_tells_of_every_end()
    {
        Gui.dialog.OpenOK("text", () => Heard.Add("read"));
        Headless.Frames(2);
        // A dialog with only an OK cannot be escaped: it is still on top after this press, and
        // "read" is heard only on Return.
        Tap(Key.Escape);
        Assert.Equal(nameof(DialogGUI), Top);
        Tap(Key.Return);
        Gui.dialog.OpenYesNo("question", () => Heard.Add("yes"), () => Heard.Add("no"), () => Heard.Add("closed"));
        Headless.Frames(2);
        Tap(Key.Escape);
        // This question has no callback for closing. The dismissal from outside must still be
        // answered, so "no" is the last thing heard.
        Gui.dialog.OpenYesNo("question", () => Heard.Add("yes"), () => Heard.Add("no"));
        Headless.Frames(2);
        Gui.dialog.DismissFromOutsideTouch();
        Assert.Equal(["read", "closed", "no", "no"], Heard);
    }

    [Theory]
    [InlineData(Key.LeftArrow, Key.Return)]
    [InlineData(Key.PadLeft, Key.PadA)]
    public void A_question_begins_on_the_harmless_answer(Key left, Key select)
    {
        Tap(select);
        // The first round presses select at once and must give "no". The second goes left first
        // and must give "yes", which shows that the other answer can still be reached.
        for (var i = 0; i < 2; i++)
        {
            Gui.dialog.OpenYesNo("delete_slot", () => Heard.Add("yes"), () => Heard.Add("no"), loses: true);
            Headless.Frames(2);
            Assert.True(Gui.dialog.gamepad_controller!.focused_item!.focus_frame!.Active);
            if (i == 1) Tap(left);
            Tap(select);
        }
        Assert.Equal(["no", "yes"], Heard);
    }

    [Fact]
    public void A_double_press_chooses_nothing_in_the_next_window()
    {
        OpenMainMenu();
        Click(Entry(Gui.main_menu, "play"));
        // The pointer is put over the first save slot, with its interface position turned into
        // screen coordinates, so that the second mouse press would choose the slot if the new
        // window took it so soon. Return then tries the same from the keyboard.
        Input.MovePointer(Gui.saves.slots[0].Node.GetAbove<InterfaceRoot>()!.ToScreen(Gui.saves.slots[0].Node.Position));
        TapAtOnce(Key.MouseLeft);
        TapAtOnce(Key.Return);
        Assert.Equal(nameof(SaveSlotsMenuGUI), Top);
    }

    [Fact]
    public void An_open_window_at_rest_makes_no_garbage()
    {
        Gui.options.Open();
        // Opening a window may allocate. These frames let it settle before the count is taken.
        Headless.Frames(20);
        // This counter covers the current thread alone and grows with each allocation, even if the
        // memory is collected meanwhile. A single small object in the hundred frames is enough to
        // fail.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Headless.Frames(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void A_new_picture_that_nobody_can_see_goes_away_by_itself()
    {
        var mode = GameSettings.me.screen_mode;
        ChangeScreenMode();
        Assert.Equal(nameof(DialogGUI), Top);
        Headless.Seconds(4.5f);
        // The numbers fit a countdown of ten seconds: after 4.5 there are 5.5 left, shown as 6.
        // Six seconds later, at 10.5, the time is up and the old mode is back.
        Assert.Contains("6", Gui.dialog.label_1!.Text);
        Headless.Seconds(6);
        Assert.Equal(nameof(OptionsMenuGUI), Top);
        Assert.Equal(mode, GameSettings.me.screen_mode);

        ChangeScreenMode();
        Headless.Frames(2);
        Tap(Key.LeftArrow);                         // the focus begins on the old picture
        Tap(Key.Return);
        Assert.NotEqual(mode, GameSettings.me.screen_mode);
        // Once the new picture is confirmed, the options close as well and lead to the main menu,
        // although this test never opened it.
        Assert.Equal(nameof(MainMenuGUI), Top);
        GameSettings.me.screen_mode = mode;
    }

    [Fact]
    public void The_old_picture_comes_back_with_the_pause_menu_below()
    {
        // With a game started, the options lie over the pause menu and not over the main menu. The
        // flag is static, so the finally block clears it even when an assertion fails.
        MainGame.game_started = true;
        try
        {
            Gui.ingame_menu.Open();
            Gui.ingame_menu.OnPressedOptions();
            Gui.options.screen_mode_switcher.options_switcher!.Inc();
            Gui.options.OnClosePressed();
            Headless.Frames(2);
            Assert.True(MainGame.paused);           // the question is no moment to play on
            // Escape refuses the new picture and leads back to the options. Only the next one
            // closes them.
            Tap(Key.Escape);
            Assert.Equal(nameof(OptionsMenuGUI), Top);
            Tap(Key.Escape);
            Assert.Equal(nameof(InGameMenuGUI), Top);
            Assert.True(MainGame.paused);
        }
        finally
        {
            Gui.ingame_menu.OnClosePressed();
            MainGame.game_started = false;
        }
    }

    [Fact]
    public void Another_language_leaves_the_chosen_picture()
    {
        Gui.options.Open();
        var modes = Gui.options.screen_mode_switcher.options_switcher!;
        modes.Inc();
        // The stepped mode is only chosen here, not yet confirmed. Text and index are both kept,
        // as a redraw in another language could restore one and lose the other.
        var (chosen, index) = (modes.label!.Text, modes.current_option_index);
        Gui.options.language_switcher.options_switcher!.Inc();
        // Back to the first language, since the text could not be compared in another one.
        Gui.options.language_switcher.options_switcher.Dec();
        Assert.Equal((chosen, index), (modes.label.Text, modes.current_option_index));
        // The question comes up only if the options still know of a changed mode, so this proves
        // that the choice itself survived and not just its label.
        Gui.options.OnClosePressed();
        Assert.Equal(nameof(DialogGUI), Top);
    }

    /// <summary>
    /// Leaves the caller with the question about the new picture open, because closing the options
    /// with a changed mode raises it. No frame is run here, so callers that press keys let some
    /// pass first.
    /// </summary>
    private void ChangeScreenMode()
    {
        Gui.options.Open();
        Gui.options.screen_mode_switcher.options_switcher!.Inc();
        Gui.options.OnClosePressed();
    }
}
