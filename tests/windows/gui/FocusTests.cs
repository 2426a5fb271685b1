/*
 * Drives windows with gamepad, keyboard and mouse and checks where the focus is and what is
 * written beside it. A test opens a window, lets time pass with Headless, taps keys and then reads
 * the focused item, its frame, its tooltip or a counter. The pause after opening belongs to the
 * test, as windows need some frames before their focus can be relied on.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Whoever has no mouse sees where he is, and what is true there now.</summary>
public sealed class FocusTests : WindowSamples
{
    [Fact]
    public void No_window_lets_the_focus_vanish_on_a_cell()
    {
        var samples = Samples().ToList();
        // Two of the first craft are queued at every working table before the first window opens,
        // so that windows showing orders have something to show.
        foreach (var bench in WorldMap.objs.FindAll(static wgo => wgo.obj_id == "working_table")) bench.components.craft.EnqueueCraft(GameBalance.me.GetCraftsForObject(bench.obj_id)[0], null, 2, true);
        // Paths are gathered over all windows and reported together. The set drops repeats and
        // keeps the message in a steady order.
        var unseen = new SortedSet<string>();
        foreach (var (_, open) in samples)
        {
            Tap(Key.PadX);
            open();
            Headless.Seconds(0.5f);
            foreach (var cell in BaseGUI.active_gui?.Node.GetAllBelow<BaseItemCellGUI>() ?? [])
            {
                // Cells without a navigation item, with one that is unavailable, or whose
                // controller is switched off can't get the focus and are passed over.
                if (cell.gamepad_item is not { available: true, controller: { is_enabled: true } controller } item) continue;
                controller.SetFocusedItem(item);
                if (cell.container.gamepad_frame is not { Active: true }) unseen.Add(cell.Node.Path);
            }
            while (BaseGUI.opened_windows is [.., var top]) top.Hide(false);
            Headless.Seconds(1);
        }
        Assert.True(unseen.Count == 0, string.Join('\n', unseen));
    }

    [Fact]
    public void The_list_of_orders_keeps_its_focus_on_the_rows_and_its_thanks_true()
    {
        var zone = WorldZone.GetZoneByID("mf_wood")!;
        MainGame.me.save.known_world_zones.Add(zone.id);
        WorldMap.SpawnWGO(MainGame.me.world_root, "camp_shrine", zone.GetZoneWGOs()[0].Node.Position3);
        var bench = WorldMap.SpawnWGO(MainGame.me.world_root, "working_table", zone.GetZoneWGOs()[0].Node.Position3);
        Headless.Frames(5);
        Keeper.SetParam("gratitude_points", 30);
        Assert.True(bench.components.craft.Craft(GameBalance.me.GetCraftsForObject(bench.obj_id)[0], override_needs: []));
        Tap(Key.PadX);
        var list = Gui.global_craft_control_gui!;
        list.Open("yard");
        foreach (var key in (Key[])[Key.PadRight, Key.PadDown, Key.PadRight, Key.PadDown, Key.PadRight, Key.PadUp])
        {
            Tap(key);
            // The focus must be on a row after each single step, not only at the end of the way.
            Assert.NotNull(list.gamepad_controller!.focused_item!.Get<CraftControlItem>());
        }
        // The window stays open while the amount falls from 30 to 17, so the counter has to follow
        // by itself.
        Keeper.SetParam("gratitude_points", 17);
        Headless.Frames(3);
        Assert.Equal("17", list.object_info!.Node.GetBelow<BaseItemCellGUI>()!.container.counter!.Text);
    }

    [Fact]
    public void Whoever_opens_a_window_by_key_has_its_focus_also_after_a_click()
    {
        var desk = Place("working_table", 0, 0.6f);
        Hold(Key.W, 0.1f);
        Assert.Same(desk, Keeper.components.interaction.nearest);
        // The click of the first round comes after its check; the second round shows that it
        // doesn't cost the next opening by key its focus.
        for (var times = 0; times < 2; times++)
        {
            Tap(Key.E);
            Headless.Seconds(0.5f);
            Assert.True(BaseGUI.shows_focus);
            Tap(Key.MouseLeft);
            BaseGUI.active_gui!.Hide();
            Headless.Seconds(0.5f);
        }
    }

    [Fact]
    public void The_first_arrow_passes_what_cannot_be_chosen()
    {
        Gui.time_machine_gui!.Open();
        Headless.Seconds(1);
        var doors = Gui.time_machine_gui.items;
        // Without a focused item the next arrow key has to choose a first one, and door 0 is then
        // made inactive so that door 1 must get it.
        Gui.time_machine_gui.gamepad_controller!.focused_item?.UnFocus();
        doors[0].gamepad_navigation_item.active = false;
        Tap(Key.DownArrow);
        Assert.True(doors[1].gamepad_navigation_item.is_focused);
    }

    [Fact]
    public void The_doors_of_the_clock_go_round_and_come_into_sight()
    {
        var scenes = GameBalance.me.cutscenes_data;
        var (clock, real) = (Gui.time_machine_gui!, scenes.Count);
        Tap(Key.PadX);
        scenes.AddRange([.. scenes]);
        clock.Open();
        // The scenes are doubled only while the window is built, which gives it more doors to
        // scroll through. RemoveRange takes the copies off again: with 5 scenes, entries 5 to 9
        // go.
        scenes.RemoveRange(real, real);
        // Up leads round to the last door, and down from there leads round to door 0.
        foreach (var (key, door) in ((Key, Index)[])[(Key.PadUp, ^1), (Key.PadDown, 0)])
        {
            Headless.Seconds(0.5f);
            Tap(key);
            Headless.Seconds(0.5f);
            var item = clock.items[door].gamepad_navigation_item;
            var view = item.Node.GetAbove<ScrollView>()!;
            // Having the focus isn't enough: the centre of the door, measured in the scroll view's
            // own coordinates, must lie within the visible panel.
            Assert.True(item.is_focused && view.Panel.Area.Contains(item.Get<Widget>()!.AreaIn(view.Node).Center));
        }
    }

    [Fact]
    public void Another_quality_is_explained_anew_and_above_the_chances()
    {
        MainGame.me.save.unlocked_crafts.Add("pumpkin_tart");
        Tap(Key.PadX);
        Gui.OpenCraftGUI(Place("hearth", 0, 2));
        var row = Gui.craft!.list_items.Find(static one => one.craft_definition.id == "pumpkin_tart")!;
        Headless.Seconds(1);
        Gui.craft.gamepad_controller!.SetFocusedItem(row.navigation_item);
        Tap(Key.PadA);
        Tap(Key.PadRight);
        Headless.Seconds(1);
        var before = Said();
        Tap(Key.PadUp);
        Assert.NotEqual(before, Said());
        // Y grows upwards, so each line of the tooltip has to stand higher than the second
        // ingredient.
        Assert.True(Bubble().Node.GetAllBelow<Label>().TrueForAll(line => line.Node.Position.Y > row.ingredients[1].Node.Position.Y));

        static TooltipBubbleGUI Bubble() => TooltipsManager.me!.current_tooltip!.linked_tooltip!;
        static string Said() => string.Join('|', Bubble().Node.GetAllBelow<Label>().Select(static line => line.Text));
    }
}
