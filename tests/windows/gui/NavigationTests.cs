/*
 * Checks how GamepadNavigationController picks the next item, using bare widgets at known
 * positions under one window node. Add places an item, and Go sets the focus on one by name,
 * navigates and returns the name of the item reached. The later tests put the items into a clipped
 * scroll view and check that the focused one is brought into sight, which takes frames to happen.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class NavigationTests : GuiFixture
{
    private readonly GamepadNavigationController controller;

    public NavigationTests() => controller = Node.Create("window", Root).Add<GamepadNavigationController>();

    private GamepadNavigationItem Add(string name, float x, float y, int group = 0)
    {
        var item = MakeWidget<Widget>(controller.Node, name, new(x, y)).Node.Add<GamepadNavigationItem>();
        item.group = group;
        return item;
    }

    /// <summary>
    /// The items are gathered anew on each call, before the start is looked up among them. So items
    /// added or hidden since the last call are taken into account.
    /// </summary>
    private string Go(string from, params Direction[] ways)
    {
        controller.Enable();
        controller.ReinitItems(false);
        controller.SetFocusedItem(controller.selectable_items.Find(i => i.Node.Name == from)!);
        foreach (var way in ways) controller.Navigate(way);
        return controller.focused_item!.Node.Name;
    }

    [Fact]
    public void In_a_grid_the_focus_goes_to_the_neighbour_and_stops_at_the_edge()
    {
        // Three columns and three rows, 30 apart, with y falling downwards: item 5 stands at (60,
        // -30).
        for (var i = 0; i < 9; i++) Add($"{i}", i % 3 * 30, i / 3 * -30);
        Assert.Equal("4", Go("3", Direction.Right));
        Assert.Equal("0", Go("3", Direction.Up));
        Assert.Equal("3", Go("3", Direction.Left));
        Assert.Equal("8", Go("0", Direction.Right, Direction.Right, Direction.Down, Direction.Down));
    }

    /// <summary>
    /// "straight" is nearer but in another group, "diagonal" is farther but in the group of "from".
    /// Either setting alone is enough to make the own group win.
    /// </summary>
    [Theory]
    [InlineData(true, false, "diagonal")]
    [InlineData(false, false, "straight")]
    [InlineData(false, true, "diagonal")]
    public void Groups_hold_the_focus_as_far_as_they_may(bool try_stay, bool stay, string to)
    {
        Add("from", 0, 0);
        Add("straight", 30, 0, group: 1);
        Add("diagonal", 30, 30);
        controller.horizontal_settings = new() { try_stay_in_sub_group = try_stay, stay_in_group = stay };
        Assert.Equal(to, Go("from", Direction.Right));
    }

    [Fact]
    public void A_fixed_neighbour_wins_unless_it_is_hidden()
    {
        var from = Add("from", 0, 0);
        Add("near", 0, -30);
        var far = Add("far", 200, 200);
        // "far" lies up and to the right, so only the fixed link can make it the answer to Down.
        from.SetCustomDirectionItem(far, Direction.Down);
        Assert.Equal("far", Go("from", Direction.Down));
        far.Node.SetActive(false);
        Assert.Equal("near", Go("from", Direction.Down));
    }

    [Fact]
    public void A_group_remembers_its_focus()
    {
        controller.restore_last_in_group = true;
        Add("a", 0, 0);
        Add("near", 30, 0, group: 1);
        Add("last", 60, 0, group: 1);
        // Gives group 1 a focus to remember. Without it, "near" would be the closer choice from
        // "a".
        Go("last");
        Assert.Equal("last", Go("a", Direction.Right));
    }

    private Panel AddLongList()
    {
        var panel = controller.Node.Add<Panel>();
        (panel.Clipping, panel.ClipSize) = (Clipping.Soft, new(100, 100));
        controller.Node.Add<ScrollView>();
        // The items run from y = 40 down to -140 in steps of 20, while the clip is only 100 high,
        // so about half of them are out of sight at first.
        for (var i = 0; i < 10; i++) Add($"{i}", 0, 40 - (i * 20));
        Headless.Frames(2);
        return panel;
    }

    [Fact]
    public void Also_a_focus_that_runs_down_the_list_can_be_seen()
    {
        var panel = AddLongList();
        Go("4");
        controller.Navigate(Direction.Down);
        Headless.Seconds(0.3f);                 // a held key waits, and then goes on faster
        // The focus is on "5" by now, so each round moves it on to item i and then checks every
        // one of seven frames, not just where the scrolling comes to rest.
        for (var i = 6; i < 10; i++)
        {
            controller.Navigate(Direction.Down);
            for (var frame = 0; frame < 7; frame++)
            {
                Headless.Frames(1);
                var item = controller.focused_item!.Get<Widget>()!.AreaIn(Root);
                // It is enough that the item's upper edge is above the panel's lower one; while
                // scrolling, a part of it may still be cut off.
                Assert.True(item.Top > panel.AreaIn(Root).Y, $"{i} is out of sight in frame {frame}");
            }
        }
    }

    [Fact]
    public void A_focused_item_is_scrolled_into_sight()
    {
        var panel = AddLongList();
        Go("9");
        Headless.Seconds(0.5f);
        var seen = panel.AreaIn(Root);
        Assert.True(controller.focused_item!.Get<Widget>()!.AreaIn(Root).Y >= seen.Y - 0.01f);
        // The view itself must stay where it was, with its lower edge at -50. Otherwise the item
        // could be "in sight" because the panel had moved to it.
        Assert.Equal(-50, seen.Y, 2);
    }
}
