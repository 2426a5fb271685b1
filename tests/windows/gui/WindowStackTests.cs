/*
 * Tests how windows share the static stack of BaseGUI: which is on top, which hears the Back key,
 * when all count as closed and when the input device is chosen. TestWindow notes its callbacks in
 * a list that all windows of a test share, so the order across windows can be compared. Make has
 * to be used for that, since it hands over the list before Init.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class WindowStackTests : GuiFixture
{
    public class TestWindow : BaseGUI
    {
        [Runtime] public List<string> Heard = [];
        [Runtime] public bool TakesBack;

        public override void OnAboveWindowClosed() => Heard.Add($"{Node.Name} uncovered");
        public override void OnHiddenByAnotherGUI() => Heard.Add($"{Node.Name} covered");

        public override bool OnPressedBack()
        {
            Heard.Add($"{Node.Name} back");
            // True means that the window keeps the key, and the rest of the game no longer sees
            // Back as pressed in that frame.
            return TakesBack;
        }
    }

    private TestWindow Make(string name)
    {
        var window = MakeWindow<TestWindow>(name);
        window.Heard = Heard;
        window.Init();
        return window;
    }

    [Fact]
    public void Windows_cover_and_uncover_each_other()
    {
        var (a, b) = (Make("a"), Make("b"));
        var closed = 0;
        BaseGUI.on_all_closed = () => closed++;
        a.SetOnHide(() => Heard.Add("a hidden"), call_only_one_time: true);
        a.Open();
        b.Open();
        Assert.Same(b, BaseGUI.active_gui);
        a.Open();                                   // comes to the top, and stands there once
        // Runs from the bottom to the top. Opening "a" again moved its entry and did not add a
        // second one.
        Assert.Equal([b, a], BaseGUI.opened_windows);
        a.Hide();
        Assert.True(b.is_shown_and_top);
        b.Hide();
        a.Open();
        a.Hide();
        // "a" is hidden twice but heard once, since its callback was set for one time. Within a
        // closing, the window below is uncovered before the callback of the closed one runs.
        Assert.Equal(["a covered", "b covered", "b uncovered", "a hidden"], Heard);
        // The stack was emptied twice: by hiding "b", and by the last hiding of "a".
        Assert.Equal(2, closed);
        Assert.Null(BaseGUI.active_gui);
    }

    [Fact]
    public void Only_the_top_window_hears_keys_and_may_keep_them()
    {
        var (a, b) = (Make("a"), Make("b"));
        a.Open();
        b.Open();
        Headless.Frames(2);
        // Opening "b" has already noted "a covered", which would spoil the comparison below.
        Heard.Clear();
        foreach (var takes in (bool[])[false, true])
        {
            b.TakesBack = takes;
            Input.Hold(Key.Escape);
            Headless.Frames(1);
            Assert.Equal(!takes, SnorvInput.GetKeyDown(GameKey.Back));
            // Released for a frame so that the next round counts as a new press.
            Input.Release(Key.Escape);
            Headless.Frames(1);
        }
        Assert.Equal(["b back", "b back"], Heard);
    }

    [Fact]
    public void The_device_is_latched_while_windows_are_open()
    {
        var (a, b) = (Make("a"), Make("b"));
        a.Open();
        UseGamepad();
        b.Open();
        // The device changed while "a" was open, so "b" keeps the old choice. It is taken anew
        // when a window opens with no other open.
        Assert.False(BaseGUI.for_gamepad);
        b.Hide();
        a.Hide();
        b.Open();
        Assert.True(BaseGUI.for_gamepad);
    }

    [Fact]
    public void What_lies_over_the_game_takes_no_part_in_the_stack()
    {
        var bar = Make("bar");
        bar.add_to_opened_stack = false;
        var opened = 0;
        // Held in a variable so that the very same delegate can be removed from the static events,
        // which would otherwise carry it into later tests.
        BaseGUI.OnAnyWindowStateChanged count = _ => opened++;
        BaseGUI.on_window_opened += count;
        BaseGUI.on_window_closed += count;
        bar.Open();
        Assert.True(bar.is_shown && bar.is_just_opened && BaseGUI.all_guis_closed);
        bar.Hide();
        BaseGUI.on_window_opened -= count;
        BaseGUI.on_window_closed -= count;
        // One counter listens to both events, so an opening and a hiding of the bar together raise
        // just one of them.
        Assert.Equal(1, opened);
        Headless.Frames(2);
        Assert.False(bar.is_just_opened);
    }
}
