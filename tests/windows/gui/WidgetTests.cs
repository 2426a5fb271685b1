/*
 * Tests the building blocks of the interface on bare widgets: a stacking table, coloured words,
 * slide and fade, a panel of the HUD, a slider and a switcher. Callbacks write into the fixture's
 * Heard list, so the tests can check the order of events as well as the final state. Animations
 * are followed by running the headless clock to moments before and after the expected change.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class WidgetTests : GuiFixture
{
    /// <summary>
    /// Heights 20, 30 and 40 with two gaps of 4 make 98. From the top the middles lie at -10, -(20
    /// + 4 + 15) = -39 and -(20 + 4 + 30 + 4 + 20) = -78. Centred, half of 98 is added to each: 39,
    /// 10 and -29.
    /// </summary>
    [Theory]
    [InlineData(SimpleUITable.Alignment.Top, new float[] { -10, -39, -78 })]
    [InlineData(SimpleUITable.Alignment.Center, new float[] { 39, 10, -29 })]
    public void A_simple_table_stacks_its_children(SimpleUITable.Alignment alignment, float[] places)
    {
        var table = MakeWidget<Widget>(Root).Node.Add<SimpleUITable>();
        (table.offset, table.alignment, table.resize_widget_height) = (4, alignment, true);
        foreach (var height in (int[])[20, 30, 40]) MakeWidget<Widget>(table.Node, height: height);
        table.Reposition();
        Assert.Equal(places, table.Node.Children.Select(c => c.LocalPosition.Y));
        Assert.Equal(98, table.widget!.Height);
    }

    /// <summary>
    /// The brackets are replaced along with the colouring. A lone "&lt;" with no "&gt;" after it is
    /// left as text.
    /// </summary>
    [Theory]
    [InlineData("dig a <grave> now", LocalizedLabel.TextColor.Tutorial, "dig a [c][FFBD00]grave[-][/c] now")]
    [InlineData("a < b", LocalizedLabel.TextColor.Tutorial, "a < b")]
    public void Words_in_angle_brackets_are_coloured(string text, LocalizedLabel.TextColor color, string shown) =>
        Assert.Equal(shown, LocalizedLabel.ColorizeTags(text, color));

    [Fact]
    public void A_widget_slides_out_and_stands_again_where_it_stood()
    {
        var widget = MakeWidget<Widget>(Root, at: new(10, 20));
        WidgetExtensions.Hide(widget, 0.2f, () => Heard.Add("done"), up: true);
        Headless.Seconds(0.1f);
        // Halfway through the 0.2 seconds the widget must be well above its start at 20, which
        // shows that it slides and does not jump at the end.
        Assert.InRange(widget.Node.LocalPosition.Y, 100, 400);
        Headless.Seconds(0.2f);
        Assert.False(widget.Node.ActiveSelf);
        // The old place is put back once the node is off, so that showing it again needs no memory
        // of where it stood.
        Assert.Equal(new(10, 20), widget.Node.LocalPosition);
        WidgetExtensions.ChangeAlpha(widget, 1, 0, 0, () => Heard.Add("faded"), 0.5f);
        // The fade lasts 0 seconds after a delay of 0.5: at 0.4 the alpha is still 1, at 0.6 it is
        // 0.
        Headless.Seconds(0.4f);
        Assert.Equal(1, widget.Alpha);
        Headless.Seconds(0.2f);
        Assert.Equal(0, widget.Alpha);
        Assert.Equal(["done", "faded"], Heard);
    }

    [Fact]
    public void A_panel_of_the_hud_comes_stays_and_goes()
    {
        var panel = MakeWidget<Widget>(Root).Node.Add<AnimatedGUIPanel>();
        panel.Init(100, 60, AnimatedGUIPanel.AnimationType.AnimateY);
        panel.Show();
        Headless.Seconds(1.1f);
        Assert.Equal((AnimatedGUIPanel.State.Shown, 60), (panel.cur_state, panel.coord));
        Headless.Seconds(2);
        // Shown again 3.1 seconds after the first call. At 5.1 the panel must still stand, and at
        // 7.6, which is 4.5 seconds after this call, it must be gone.
        panel.Show();                               // its time begins again
        Headless.Seconds(2);
        Assert.Equal(AnimatedGUIPanel.State.Shown, panel.cur_state);
        Headless.Seconds(2.5f);
        Assert.False(panel.Node.ActiveSelf);
    }

    [Fact]
    public void A_number_slider_keeps_to_its_limits()
    {
        var node = MakeWidget<Widget>(Root, width: 100).Node;
        node.Add<Slider>();
        var slider = node.Add<SmartSlider>();
        slider.Init();
        slider.Open(98, 0, 100, value => Heard.Add($"{value}"), false, true, 5);
        Headless.Frames(1);
        // A step of 5 would lead from 98 to 103, so the value is held at 100. Opening has already
        // reported 98, which is why that comes first in Heard.
        Tap(Key.D);
        slider.ChangeValue(-97);
        Tap(Key.A);
        // Neither the change by -97 nor the tap of A after it may take the value below 0.
        Assert.Equal(0, slider.value);
        Assert.Equal("98", Heard[0]);
        Assert.Equal("100", Heard[1]);
    }

    [Fact]
    public void A_choice_goes_round()
    {
        var node = MakeWidget<Label>(Root).Node;
        var switcher = node.Add<SimpleOptionsSwitcher>();
        // Starts at index 2, which is also the highest, so Inc wraps to 0 and Dec wraps back to 2.
        // The given "c" stands until the first step; after that the callback writes the label.
        switcher.Init(2, 2, "c", (index, label) => label.Text = $"{index}", false);
        Assert.Equal("c", switcher.label!.Text);
        switcher.Inc();
        Assert.Equal("0", switcher.label.Text);
        switcher.Dec();
        Assert.Equal("2", switcher.label.Text);
    }
}
