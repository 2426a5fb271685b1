/*
 * Plays mouse, touch and keyboard input against widgets and checks which handlers ran, and in what
 * order. Each test builds its widgets under Root, lets handlers add words to Heard, feeds Input by
 * Point, Click, Hold or PutTouch, and compares Heard at the end. Input is read as frames pass, so
 * a press and its release are put in separate frames.
 */
using System.Numerics;

namespace Hollowmere.Engine.Tests;

public sealed class PointerTests : InterfaceFixture
{
    private Button MakeButton(string name, Vector2 at, Node? parent = null)
    {
        var button = Make<Picture>(name, at, 40, 20, parent).Node.Add<Button>();
        button.Clicked.Add(() => Heard.Add(name));
        return button;
    }

    private Panel MakePanel(int depth)
    {
        var panel = Node.Create("panel" + depth, Root).Add<Panel>();
        panel.Depth = depth;
        return panel;
    }

    [Fact]
    public void The_foremost_panel_takes_the_click()
    {
        // Buttons are 40 wide and centred, so front and back reach from -20 to 20 and later from
        // -10 to 30. A click at 0 meets all three and goes to depth 5; one at 25 meets later
        // alone.
        MakeButton("front", default, MakePanel(5).Node);
        MakeButton("back", default, MakePanel(1).Node);
        var later = MakeButton("later", new(10, 0), MakePanel(1).Node);
        Click(0, 0);
        Click(25, 0);
        later.Usable = false;
        MakeButton("shrunk to nothing", default, MakePanel(9).Node).Node.LocalScale = default;
        Click(25, 0);
        // The right button does not click a Button, so this adds nothing to Heard.
        Click(0, 0, Key.MouseRight);
        Assert.Equal(["front", "later"], Heard);
    }

    [Fact]
    public void A_press_is_a_click_only_where_it_began()
    {
        MakeButton("a", new(-50, 0));
        MakeButton("b", new(50, 0));
        Point(-50, 0);
        Input.Hold(Key.MouseLeft);
        Point(-50, 0);
        Point(50, 0);
        Input.Release(Key.MouseLeft);
        Point(50, 0);
        Assert.Empty(Heard);
    }

    [Fact]
    public void Triggers_hear_everything_in_order_with_the_button_that_did_it()
    {
        var trigger = Make<Widget>("t").Node.Add<EventTrigger>();
        trigger.HoverOver.Add(() => Heard.Add("over"));
        // Pointer.Current is read inside the handler, where it stands for the button that caused
        // the event: -2 for the right one.
        trigger.Pressed.Add(() => Heard.Add("press " + Pointer.Current.Id));
        trigger.Released.Add(() => Heard.Add("release"));
        trigger.Clicked.Add(() => Heard.Add("click"));
        trigger.HoverOut.Add(() => Heard.Add("out"));
        Click(0, 0, Key.MouseRight);
        Point(200, 0);
        Assert.Equal(["over", "press -2", "release", "click", "out"], Heard);
    }

    [Fact]
    public void What_opens_under_a_resting_mouse_is_hovered_only_for_who_uses_the_mouse()
    {
        Point(0, 0);
        Appear("after the mouse");
        // A key press makes the keyboard the last device used, so the next trigger stays silent
        // under the resting mouse until Point(1, 0) moves it.
        Input.Hold(Key.DownArrow);
        Headless.Frames(1);
        Input.Release(Key.DownArrow);
        Appear("after a key");
        Assert.Equal(["after the mouse"], Heard);
        Point(1, 0);
        Assert.Equal(["after the mouse", "after a key"], Heard);

        void Appear(string name)
        {
            var trigger = Make<Widget>(name).Node.Add<EventTrigger>();
            trigger.HoverOver.Add(() => Heard.Add(name));
            Headless.Frames(2);
        }
    }

    [Fact]
    public void Fingers_come_from_a_source_that_can_be_replaced()
    {
        MakeButton("a", default);
        Input.PutTouch(new(7, TouchPhase.Began, Pixel(0, 0)));
        Headless.Frames(1);
        Input.PutTouch(new(7, TouchPhase.Ended, Pixel(0, 0)));
        Headless.Frames(1);
        Assert.Equal(["a"], Heard);
        var count = Pointer.TouchCount;
        // With a count of 0 finger 8 goes unseen, though Input holds it. The delegate is static,
        // so it is put back before the last assertion, which could otherwise leave it replaced for
        // other tests.
        Pointer.TouchCount = () => 0;
        Input.PutTouch(new(8, TouchPhase.Began, Pixel(0, 0)));
        Headless.Frames(1);
        Input.PutTouch(new(8, TouchPhase.Ended, Pixel(0, 0)));
        Headless.Frames(1);
        Pointer.TouchCount = count;
        Assert.Single(Heard);
    }

    [Fact]
    public void A_list_scrolls_by_drag_and_wheel_within_its_bounds()
    {
        var panel = MakePanel(0);
        (panel.Clipping, panel.ClipSize) = (Clipping.Soft, new(100, 100));
        var view = panel.Node.Add<ScrollView>();
        // ToArray is needed, as Select alone would make no buttons. The rows stand from y 40 down
        // to -140 and are 20 high, so they fill 200 units, of which the clip shows 100: hence the
        // visible part of 0.5.
        var rows = Enumerable.Range(0, 10).Select(i => MakeButton("row" + i, new(0, 40 - i * 20), panel.Node)).ToArray();
        Headless.Frames(1);
        Assert.Equal((0, 0.5f), view.Position(vertical: true));
        Click(0, -70);                              // the sixth row is there but cut off
        Point(0, 0);
        Input.Hold(Key.MouseLeft);
        Point(0, 0);
        for (int y = 5; y <= 30; y += 5) Point(0, y);
        Input.Release(Key.MouseLeft);
        Headless.Frames(1);
        // The drag covers 30 of the 100 units that are out of sight, about 0.3; the range leaves
        // room on both sides.
        Assert.InRange(view.Position(true).At, 0.2f, 0.5f);
        Assert.Empty(Heard);                        // a drag that begins on a button does not click it
        // The clip area must stay where it was, seen from Root, while the rows scroll. Rounding
        // takes off what float arithmetic leaves over.
        Assert.Equal(new(-50, -50, 100, 100), panel.AreaIn(Root) is var a ? new Rect(MathF.Round(a.X), MathF.Round(a.Y), MathF.Round(a.Width), MathF.Round(a.Height)) : default);
        // More turns than the list needs, to show that it stops at its end. Scrolled by the full
        // 100, row9 has come from -140 to -40, where the next click finds it.
        for (int i = 0; i < 20; i++) { Input.Turn(new(0, -1)); Headless.Frames(1); }
        Headless.Frames(60);
        Assert.Equal(1, view.Position(true).At, 2);
        Click(0, -40);
        Assert.Equal(["row9"], Heard);
    }

    [Fact]
    public void A_slider_snaps_to_its_steps()
    {
        var slider = Make<Widget>("s").Node.Add<Slider>();
        // Eleven steps have ten gaps, so values lie 0.1 apart. Both clicks fall on the same step,
        // and the second raises no Changed.
        slider.Steps = 11;
        slider.Changed.Add(() => Heard.Add(slider.Value.ToString("0.0", System.Globalization.CultureInfo.InvariantCulture)));
        Click(-18, 0);
        Click(-17, 0);
        Assert.Equal(["0.3"], Heard);
    }

    [Theory]
    [InlineData(Key.Return)]
    [InlineData(Key.KeypadEnter)]
    public void Typing_goes_to_the_selected_input(Key enter)
    {
        var input = Make<Widget>("i").Node.Add<TextInput>();
        input.NumbersOnly = true;
        input.Submitted.Add(() => Heard.Add(input.Value));
        // Nothing is selected yet, so this 9 is lost. After the click "1x25" becomes 125 without
        // its x, and Backspace leaves 12.
        Input.Type("9");
        Click(0, 0);
        Input.Type("1x25");
        Headless.Frames(1);
        Input.Hold(Key.Backspace);
        Headless.Frames(1);
        Input.Hold(enter);
        // Enter is held for two frames but submits once, and it ends the selection.
        Headless.Frames(2);
        Assert.Equal(["12"], Heard);
        Assert.False(input.IsSelected);
    }

    public sealed class Doer : Behaviour
    {
        [Runtime] public int Done;
        public void Do() => Done++;
    }

    [Fact]
    public void Handlers_named_in_content_or_bound_to_a_behaviour_follow_the_copy()
    {
        var doer = Node.Create("window", Root).Add<Doer>();
        var button = Make<Widget>("b", default, 40, 20, doer.Node).Node.Add<Button>();
        // One handler is found by name, the other is a delegate bound to this very doer. Both must
        // reach the copy's Doer, which makes its Done 2.
        button.Clicked = [Call.Parse("Doer.Do"), (Action)doer.Do];
        var copy = doer.Node.Copy(Root);
        // The original lies at the same place, so it is switched off to leave the click to the
        // copy.
        doer.Node.SetActive(false);
        Click(0, 0);
        Assert.Equal((0, 2), (doer.Done, copy.Get<Doer>()!.Done));
    }
}
