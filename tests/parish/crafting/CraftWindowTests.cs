/*
 * Plays the keeper at a workstation, by key and gamepad or by calling the window's own handlers,
 * and compares what he holds, what lies on the ground and what the window shows. Each test starts
 * from the constructor's table and its twenty sticks and twenty flint, on which the expected
 * counts rest. GoUp brings him within reach, Focus picks a recipe in the open tab, and the
 * fixture's Tap and Hold press the keys. The window is one shared object, so its tab and mode
 * carry over from one opening to the next within a test.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>What the keeper orders in the window of a workstation, and what becomes of his things.</summary>
public sealed class CraftWindowTests : KeeperFixture
{
    private readonly WorldGameObject table;

    public CraftWindowTests()
    {
        Wear("hammer_1");
        // Placed straight ahead in the direction GoUp walks.
        table = Place("working_table", 0, 1);
        Keeper.AddToInventory("stick", 20);
        Keeper.AddToInventory("flint", 20);
    }

    private static CraftGUI Window => GUIElements.me.craft!;

    /// <summary>With the mouse, too: only the recipe in hand shows its button.</summary>
    [Fact]
    public void Each_tab_has_a_recipe_in_hand_also_when_one_comes_back_to_it()
    {
        Window.OpenCraftList(Place("working_table", 3, 0));
        // The first tab is visited again at the end: tabs A, B and C give A, B, C, A. The ids are
        // copied into an array before any switching begins.
        foreach (var tab in (string[])[.. Window.tabs_ids, Window.tabs_ids[0]])
        {
            Window.SwitchTab(tab);
            Assert.Equal(tab, CraftItemGUI.current_overed?.craft_definition.tab_id);
            Assert.True(CraftItemGUI.current_overed!.selection_frame.Active);
        }
    }

    /// <summary>
    /// The sticks stay with him, so a bubble that lists every ingredient instead of the missing
    /// ones fails here.
    /// </summary>
    [Fact]
    public void Whoever_works_without_the_things_hears_which_are_missing()
    {
        Keeper.data.RemoveItem("flint", 20);
        Assert.Contains(TryToMake("axe_1"), static text => text.Contains(NQL.L("flint")) && !text.Contains(NQL.L("stick")));
    }

    /// <summary>A cross takes two planks.</summary>
    [Fact]
    public void Whoever_has_one_of_two_planks_hears_that_one_is_missing()
    {
        // Clears out any planks he may have, so that he holds exactly one. Two needed less one
        // held leaves one, and a lack of one is written without a count in "(x".
        Keeper.data.RemoveItem("wooden_plank", 20);
        Keeper.AddToInventory("wooden_plank", 1);
        Assert.Contains(TryToMake("gravecross_wood"), static text => text.Contains(NQL.L("wooden_plank")) && !text.Contains("(x"));
    }

    /// <summary>What he says to it.</summary>
    private List<string> TryToMake(string craft_id)
    {
        // Only queued, not begun: the lack comes to light when he holds the work key beside the
        // table. The words are then read from the bubble kept under his id, so he must have said
        // something.
        table.components.craft.EnqueueCraft(GameBalance.me.GetData<CraftDefinition>(craft_id));
        GoUp(false);
        Hold(Key.F, 0.5f);
        return SpeechBubbleGUI.all[Keeper.unique_id].Node.GetAllBelow<Label>().ConvertAll(static label => label.Text);
    }

    /// <summary>A cross needs planks first.</summary>
    [Fact]
    public void Whoever_is_sent_to_make_something_finds_its_tab()
    {
        var errands = MainGame.me.save.quests.GetCurrentQuests();
        errands.Clear();
        Assert.Equal("timber", OpenTab());
        errands.Add(new() { definition = GameBalance.me.GetData<QuestDefinition>("q_first_tool")! });
        Assert.Equal("tools", OpenTab());
        // Takes the place of the first errand, so that only one is ever open. Without planks the
        // window must go back to timber although the table last showed tools; with two planks in
        // hand it goes on to graves.
        errands[0] = new() { definition = GameBalance.me.GetData<QuestDefinition>("q_first_cross")! };
        Assert.Equal("timber", OpenTab());
        Keeper.AddToInventory("wooden_plank", 2);
        Assert.Equal("graves", OpenTab());

        string OpenTab()
        {
            Window.OpenCraftList(table);
            Window.Hide(false);
            return table.last_opened_tab;
        }
    }

    /// <summary>
    /// Runs once by keyboard and once by gamepad. A shovel costs two sticks and a flint: from 20
    /// and 20 the first leaves 18 and 19, and the second, paid when the first is done, leaves 16
    /// and 18. Deleting the entry gives back the second one's price, so only the finished shovel
    /// stays paid for.
    /// </summary>
    [Theory]
    [InlineData(Key.E, Key.D, Key.Return, Key.F)]
    [InlineData(Key.PadA, Key.PadRight, Key.PadA, Key.PadY)]
    public void Products_are_made_by_working_and_what_was_only_ordered_costs_nothing(Key use, Key more, Key select, Key work)
    {
        GoUp(use == Key.PadA);
        Tap(use);
        Assert.True(Window.is_shown);
        Window.SwitchTab("tools");
        Focus("shovel_1");
        Tap(more);
        Tap(more);
        Headless.Seconds(0.4f);
        Tap(select);
        Assert.False(Window.is_shown);
        Assert.Equal((18, 19), (Count("stick"), Count("flint")));          // one is under way, two wait unpaid

        int Made() => Keeper.data.GetItemsCount("shovel_1", count_secondary_inventory: true);
        // Works in turns of half a second until the shovel is there, at most twelve of them, so a
        // craft that never ends fails the next check instead of hanging.
        for (var tries = 0; tries < 12 && Made() == 0; tries++) Hold(work, 0.5f);
        Headless.Seconds(1);
        Assert.Equal(1, Made());
        Assert.Equal((16, 18), (Count("stick"), Count("flint")));

        table.components.craft.Interact(Keeper, 0);
        var entry = Assert.Single(Window.Node.GetAllBelow<CraftQueueItemGUI>());
        // The one now under way and the one still waiting.
        Assert.Equal("x2", entry.counter.Text);
        entry.OnDeletePressed();
        Headless.Frames(2);
        Assert.False(table.components.craft.is_crafting);
        Assert.Empty(Window.Node.GetAllBelow<CraftQueueItemGUI>());
        Headless.Seconds(3);
        // The refund may be in his hands or on the ground, so both are counted.
        Assert.Equal((18, 19), (Count("stick") + Dropped("stick"), Count("flint") + Dropped("flint")));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(Key.E, Key.X, Key.S, Key.V)]
    [InlineData(Key.PadA, Key.PadX, Key.PadDown, Key.PadRT)]
    public void Without_a_mouse_every_waiting_craft_and_every_kind_of_carrot_can_be_reached(Key use, Key queue, Key down, Key exchange)
    {
        var shovel = GameBalance.me.GetData<CraftDefinition>("shovel_1")!;
        Assert.True(table.components.craft.CraftAsPlayer(shovel));
        // Put straight into the queue, past any payment or check, just to have several entries to
        // move between.
        foreach (var id in (string[])["axe_1", "hammer_1"]) table.components.craft.craft_queue.Add(new() { id = id, n = 1 });
        Tap(use);                                            // takes up the device
        Window.OpenCraftList(table);
        Headless.Seconds(0.4f);
        Tap(queue);
        var first = CraftQueueItemGUI.current_over;
        Tap(down);
        Assert.True(first != null && CraftQueueItemGUI.current_over != null && first != CraftQueueItemGUI.current_over);
        Window.Hide();

        MainGame.me.save.UnlockCraft("soup");
        // Three of each: six carrots match while any will do, but only three once a single star is
        // asked for, so the counter has to change.
        foreach (var carrots in (string[])["carrot:1", "carrot:2"]) Keeper.AddToInventory(carrots, 3);
        Window.OpenCraftList(Place("hearth", -3, 1));
        Focus("soup");
        Headless.Seconds(0.4f);
        var carrot = CraftItemGUI.current_overed!.ingredients[1];
        var before = carrot.container.counter!.Text;
        Tap(exchange);
        Assert.NotEqual(before, carrot.container.counter!.Text);        // first any of them, then those with one star
        Keeper.SetParam("garden_eye", 1);
        Assert.Contains(carrot.container.tooltip!.data.data_list.OfType<BubbleWidgetTextData>(), static line => line.text.StartsWith(NQL.L("hint_quality", "1") + '\n', StringComparison.Ordinal));
        // One star is chosen at this point. Three more taps go through two and three stars and
        // back to any, which closes the round of four.
        for (var stars = 1; stars <= 3; stars++) Tap(exchange);
        Assert.Equal(before, carrot.container.counter!.Text);
        Assert.Empty(Errors);
    }

    /// <summary>He packs his good ones and wants one more of these; the plain ones are for the soup.</summary>
    [Fact]
    public void More_of_a_crate_takes_the_carrots_that_were_chosen_for_it()
    {
        MainGame.me.save.UnlockCraft("crate_carrots");
        // A crate takes ten carrots. There are enough plain ones for one crate, so a wrong choice
        // would show in the final count.
        Keeper.AddToInventory([new Item("wooden_plank", 4), new Item("carrot:1", 10), new Item("carrot:3", 20)]);
        GoUp(false);
        Tap(Key.E);
        Window.SwitchTab("timber");
        Focus("crate_carrots");
        Headless.Seconds(0.4f);
        // From any kind through one and two stars to three.
        for (var stars = 0; stars < 3; stars++) Tap(Key.V);
        Tap(Key.Return);
        // The choice has to survive the save. Afterwards the test goes by keys and Window alone
        // and leaves the table field aside.
        SaveLeaveAndReturn();
        Keeper.Node.Position = Spot * SnorvConsts.GRID_SIZE;
        Headless.Seconds(1);
        GoUp(false);
        Tap(Key.E);
        Headless.Seconds(0.4f);
        foreach (var key in (Key[])[Key.X, Key.D]) Tap(key);
        // The crate under way and the one just added, which must carry the same three stars.
        Assert.Equal("x2", CraftQueueItemGUI.current_over!.counter.Text);
        Assert.Equal(GameBalance.me.GetData<ItemDefinition>("carrot:3")!.TryGetQualitySprite(), CraftQueueItemGUI.current_over.icon.quality_icon!.Sprite);
        foreach (var key in (Key[])[Key.Escape, Key.Escape]) Tap(key);
        for (var tries = 0; tries < 30 && Dropped("crate_carrots") < 2; tries++) Hold(Key.F, 0.5f);
        // Two crates have used up all twenty good carrots, and the ten plain ones are untouched.
        Assert.Equal((2, 10, 0), (Dropped("crate_carrots"), Count("carrot:1"), Count("carrot:3")));
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_window_stays_while_somebody_jostles_the_keeper_and_goes_with_its_station()
    {
        GoUp(false);
        Tap(Key.E);
        Headless.Seconds(0.5f);
        Place("npc_carter", 0, 0.3f);
        // Shoves him one and a half cells aside without any key being pressed. Distance alone must
        // not close the window, but the loss of its station must.
        Keeper.Node.Position += new System.Numerics.Vector2(-1.5f * SnorvConsts.GRID_SIZE, 0);
        Headless.Seconds(0.5f);
        Assert.True(Window.is_shown);
        table.DestroyMe();
        Headless.Seconds(0.5f);
        Assert.False(Window.is_shown);
    }

    [Fact]
    public void A_station_without_tabs_shows_its_list_after_a_mixing_bench()
    {
        var (bench, hearth) = (Place("mf_alchemy_craft_01", 3, 1), Place("hearth", -3, 1));
        // Opening the mixing bench first puts the shared window into its other mode, which the
        // hearth's list must not inherit.
        Window.OpenAsAlchemy(bench);
        Window.Hide();
        Window.OpenCraftList(hearth);
        Assert.Empty(Window.tabs_ids);
        Assert.Contains(Window.list_items, static row => row.Node.Active);
    }

    [Fact]
    public void A_worn_cross_is_mended_and_taken_off_from_the_window_of_its_grave()
    {
        Wear("shovel_1");
        // The grave is to stand almost where the table was, so the table goes first.
        table.DestroyMe();
        var grave = Place("grave_ground", 0, 0.6f);
        Hold(Key.W, 0.1f);
        grave.AddToInventory(new Item("gravecross_wood") { durability = 0.4f });
        // Taken from the grave's own inventory, because the mending is read from this very item:
        // 0.4 must become 1 for one plank.
        var cross = grave.data.inventory.Single(static item => item.id == "gravecross_wood");
        Keeper.AddToInventory("wooden_plank", 1);

        Order("fix_grave_craft_cross");
        Assert.Equal((1, 0), (cross.durability, Count("wooden_plank")));
        Order("grave:r:gravecross_wood");
        Assert.Equal((0, 1), (grave.data.GetItemsCount("gravecross_wood"), Count("gravecross_wood") + Dropped("gravecross_wood")));
        Assert.Empty(Errors);

        // Goes the player's way: grave window, cell of the cross, craft window, button of the
        // recipe. Each opened window must have closed again before the work key can have any
        // effect, hence the check ahead of the long hold.
        void Order(string work)
        {
            GUIElements.me.grave.Open(grave);
            Headless.Seconds(0.4f);
            GUIElements.me.grave.grave_inventory_table.Node.GetAllBelow<BaseItemCellGUI>().Single(static cell => cell.item?.id == "gravecross_wood").OnPressed(by_gamepad: false);
            Assert.True(Window.is_shown);
            Window.list_items.Single(row => row.craft_definition.id == work).OnCraftPressed();
            Assert.True(BaseGUI.all_guis_closed);
            Hold(Key.F, 8);
            Headless.Seconds(1);
        }
    }

    [Fact]
    public void The_running_craft_counts_with_those_of_its_kind_that_wait()
    {
        var craft = table.components.craft;
        var shovel = GameBalance.me.GetData<CraftDefinition>("shovel_1")!;
        Assert.True(craft.CraftAsPlayer(shovel));
        Window.OpenCraftList(table);
        Assert.Equal("x1", Entry().counter.Text);
        Entry().OnIncreasePressed();
        Entry().OnIncreasePressed();
        Headless.Frames(2);
        Assert.Equal("x3", Entry().counter.Text);
        // The counter is the running craft plus the queue: 1 + 2 gives x3. Two decreases empty the
        // queue but must leave the running one alone; only deleting the entry stops it.
        Assert.Equal(2, Assert.Single(craft.craft_queue).n);
        for (var i = 0; i < 2; i++)
        {
            Entry().OnDecreasePressed();
            Headless.Frames(2);
        }
        Assert.True(craft.is_crafting);
        Entry().OnInfinityButtonPressed();
        Headless.Frames(2);
        Assert.Equal("∞", Entry().counter.Text);
        Entry().OnDeletePressed();
        Assert.False(craft.is_crafting);

        // Looked up anew at each call, so no row from before a redraw is kept, and it fails if the
        // kind is split over two rows.
        static CraftQueueItemGUI Entry() => Assert.Single(Window.Node.GetAllBelow<CraftQueueItemGUI>());
    }

    [Fact]
    public void Learning_joinery_costs_its_points_and_brings_new_recipes()
    {
        // Ten points, of which the technology takes eight, so two remain.
        Keeper.SetParam("r", 10);
        Window.OpenCraftList(table);
        Assert.DoesNotContain(Window.crafts, craft => craft.id == "wooden_beam");
        Window.Hide();

        Tap(Key.T);
        Headless.Frames(3);
        var tree = GUIElements.me.tech_tree;
        Assert.True(tree.is_shown);
        tree.OnClickTech(tree.GetTechByID("tech_joinery")!.tech);
        Headless.Seconds(0.4f);
        Tap(Key.Return);
        Assert.Equal(TechDefinition.TechState.Purchased, tree.GetTechByID("tech_joinery")!.tech.GetState());
        Assert.Equal(2, Keeper.GetParam("r"));
        Tap(Key.Escape);
        Assert.True(BaseGUI.all_guis_closed);

        // The recipes are read after opening the window again, as the list seen before was made
        // without the technology.
        Window.OpenCraftList(table);
        Assert.Contains(Window.crafts, craft => craft.id == "wooden_beam");
    }

    /// <summary>
    /// The recipe must be in the list now shown, so its tab has to be open; otherwise Find gives
    /// null and this throws.
    /// </summary>
    private static void Focus(string craft) =>
        Window.gamepad_controller!.SetFocusedItem(Window.list_items.Find(row => row.craft_definition.id == craft)!.navigation_item);

    /// <summary>
    /// Both kinds of input are let go whichever was used, since a key still held would keep him
    /// walking through the rest of the test.
    /// </summary>
    private static void GoUp(bool with_gamepad)
    {
        if (with_gamepad) Input.Push(new(0, 1));
        else Input.Hold(Key.W);
        Headless.Seconds(0.4f);
        Input.Push(default);
        Input.Release(Key.W);
        Headless.Frames(5);
    }

    /// <summary>
    /// Adds up the sizes of the stacks, not the number of drops: one drop of two sticks counts 2.
    /// </summary>
    private static int Dropped(string id) => Drops.Where(drop => drop.res.id == id).Sum(drop => drop.res.value);
}
