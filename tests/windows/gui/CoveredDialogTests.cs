/*
 * Checks that windows which ask for an answer keep it when another comes on top or after them.
 * Each dialog is given an action that counts or records its answer, and Press then closes one
 * window at a time. Both the moment of an answer and its owner are thus known after every press.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>A talk that goes on can lay a page over whatever window is open.</summary>
public sealed class CoveredDialogTests : KeeperFixture
{
    [Theory]
    [InlineData(Key.Return)]
    [InlineData(Key.PadA)]
    public void What_a_page_lay_over_can_still_be_answered(Key key)
    {
        var (answers, gui) = (0, GUIElements.me);
        // A harmless key of the same device comes first, so that the windows open for the pad or
        // the keyboard.
        Press(key == Key.PadA ? Key.PadX : Key.X);
        Action[] dialogs =
        [
            () => gui.tech_dialog.OpenAsItemsList("", [new Item("wood", 1)], () => answers++),
            () => gui.dialog.OpenOK("ok", () => answers++),
            () => gui.dialog.OpenYesNo("yes", () => answers++, () => answers++),
        ];
        for (var i = 0; i < dialogs.Length; i++)
        {
            dialogs[i]();
            gui.tutorial.Open("tut_1");
            Press(key);
            Assert.False(gui.tutorial.is_shown);
            // The first press may reach only the page on top. For the second dialog, i is 1: the
            // count stays 1 here and becomes 2 with the next press.
            Assert.Equal(i, answers);
            Press(key);
            Assert.True(BaseGUI.all_guis_closed, $"{BaseGUI.active_gui?.window_type_name} stays open");
            Assert.Equal(i + 1, answers);
        }
    }

    /// <summary>The world goes on behind them: a study can end while a dead keeper reads what became of him.</summary>
    [Fact]
    public void What_comes_while_another_is_read_waits_and_each_hears_its_answer()
    {
        var (answers, gui) = (new List<string>(), GUIElements.me);
        Action<string>[] windows =
        [
            name => gui.dialog.OpenYesNo(name, () => answers.Add(name)),
            name => gui.tech_dialog.OpenAsItemsList(name, [new Item("wood", 1)], () => answers.Add(name)),
            name => gui.tutorial.Open("tut_1", () => answers.Add(name)),
        ];
        foreach (var open in windows)
        {
            answers.Clear();
            // Both are opened without a press between them, so the second must wait and keep its
            // own action.
            foreach (var name in (string[])["yes", "ok"]) open(name);
            Press(Key.Return);
            Assert.Equal(["yes"], answers);
            Press(Key.Return);
            Assert.Equal(["yes", "ok"], answers);
            Assert.True(BaseGUI.all_guis_closed);
        }
    }

    private static void Press(Key key)
    {
        // Gives an opening or closing window half a second to settle before the key comes.
        Headless.Seconds(0.5f);
        Tap(key);
    }
}
