/*
 * Brings the menu windows, the questions and an error message up one after another and hands each
 * to the look callback of WindowFit.Everywhere, which does the judging. There is one test case per
 * language, and each goes through all windows twice, first with the keyboard and then with the
 * gamepad.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Every window, at every size of the screen and in every language: nothing sticks out, is cut off or covers another text.</summary>
public sealed class FitTests : InterfaceFixture
{
    public static TheoryData<string> Languages => [.. NQL.LANGUAGES];

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_text_has_its_room(string language)
    {
        WindowFit.Everywhere(Gui, [language], look =>
        {
            foreach (var for_gamepad in (bool[])[false, true])
            {
                // The tap comes before any window opens, so that the windows are already drawn for
                // that device.
                Tap(for_gamepad ? Key.PadX : Key.X);
                Look(Gui.main_menu, () => Gui.main_menu.Open(false));
                Look(Gui.options, Gui.options.Open);
                Look(Gui.controls, Gui.controls.Open);
                Look(Gui.ingame_menu, Gui.ingame_menu.Open);
                Look(Gui.live_streaming, Gui.live_streaming.Open);
                Look(Gui.saves, OpenSaves);
                foreach (var question in (string[])["delete_slot", "video_changed", "exit_menu_confirm_txt", "exit_menu_confirm_new"]) Look(Gui.dialog, () => Gui.dialog.OpenYesNo(question, null));
                Look(Gui.dialog, () => Gui.dialog.OpenOK("LoadErrorPrompt header", null, "LoadErrorPrompt body", true));
            }

            void Look(BaseGUI window, Action open)
            {
                while (BaseGUI.opened_windows.Count > 0) BaseGUI.opened_windows[^1].Hide(false);
                open();
                look(window);
            }
        });
    }

    private void OpenSaves()
    {
        Gui.saves.Open();
        // One slot is handed in directly, so the list has a filled row to judge without any saved
        // game.
        Gui.saves.OnSlotsLoaded([new() { real_time = "24.12.2026 18:02", game_time = 1234.5f, stats = "(wskull)163  (cross)48", place = "home" }]);
    }
}
