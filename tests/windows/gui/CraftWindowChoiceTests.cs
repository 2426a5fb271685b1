/*
 * Checks which craft window a station opens, when a busy station opens one, and that the focus
 * stays on the recipes. The constructor runs before every test and adds the windows that the
 * shared GUIElements lacks. The tests then change the station or its definition, call OpenCraftGUI
 * and look at the active window.
 */
using Hollowmere.Engine;
using static Hollowmere.CraftDefinition.CraftType;

namespace Hollowmere.Tests;

public sealed class CraftWindowChoiceTests : KeeperFixture
{
    private readonly GUIElements gui;

    public CraftWindowChoiceTests()
    {
        gui = GUIElements.me;
        // GUIElements outlives a single test, so a window made for an earlier one is used again.
        gui.resource_based_craft ??= Make<ResourceBasedCraftGUI>();
        gui.mixed_craft ??= Make<MixedCraftGUI>();
        gui.body_storage ??= Make<BodyStorageGUI>();
        gui.autopsy ??= Make<AutopsyGUI>();
    }

    private T Make<T>() where T : BaseGUI, new()
    {
        var window = Node.Create(typeof(T).Name, gui.Node).Add<T>();
        // The node is made by hand, so Init has to be called here before the window can be opened.
        window.Init();
        return window;
    }

    /// <summary>
    /// The station's own window name comes first. With an empty one the craft types decide, and no
    /// crafts at all lead to the ordinary CraftGUI.
    /// </summary>
    [Theory]
    [InlineData(nameof(BodyStorageGUI), nameof(BodyStorageGUI))]
    [InlineData(nameof(AutopsyGUI), nameof(AutopsyGUI))]
    [InlineData("", nameof(CraftGUI), None, Fixing)]
    [InlineData("", nameof(CraftGUI))]
    [InlineData("", nameof(MixedCraftGUI), Fixing, MixedCraft, PrayCraft)]
    [InlineData("", nameof(ResourceBasedCraftGUI), Survey)]
    public void A_station_opens_the_window_that_fits_it(string kind, string window, params CraftDefinition.CraftType[] crafts)
    {
        var wgo = Place("working_table", 0, 3);
        (wgo.obj_def!.window, wgo.obj_def.craft_preset) = (kind, "alchemy_3");
        // The definitions carry nothing but their type, which is all that this choice is meant to
        // depend on.
        wgo.components.craft.crafts = [.. crafts.Select(type => new CraftDefinition { craft_type = type })];
        gui.OpenCraftGUI(wgo);
        (wgo.obj_def.window, wgo.obj_def.craft_preset) = ("", "");        // the next test finds the table as it was
        Assert.Equal(window, BaseGUI.active_gui!.window_type_name);
    }

    [Fact]
    public void A_busy_station_opens_only_for_a_worker()
    {
        var wgo = Place("working_table", 0, 3);
        wgo.components.craft.is_crafting = true;
        wgo.obj_def!.can_insert_zombie = false;
        gui.OpenCraftGUI(wgo);
        Assert.True(BaseGUI.all_guis_closed);
        // The station is still crafting; only the permission to insert a zombie has changed, and
        // that alone must open the window.
        wgo.obj_def.can_insert_zombie = true;
        gui.OpenCraftGUI(wgo);
        Assert.True(gui.IsAnyMassiveWindowOpened());
    }

    [Fact]
    public void The_focus_stays_on_the_recipes_whatever_way_it_is_pushed()
    {
        Tap(Key.DownArrow);
        gui.craft!.Open(Place("water_well", 0, 3));
        Tap(Key.DownArrow);                                     // one that cannot be ordered twice
        foreach (var key in (Key[])[Key.LeftArrow, Key.RightArrow, Key.LeftArrow, Key.UpArrow])
        {
            Tap(key);
            Assert.Contains(gui.craft.list_items, static row => row.navigation_item.is_focused);
        }
        Assert.Empty(Errors);
    }
}
