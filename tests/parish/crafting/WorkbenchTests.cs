/*
 * Plays crafting through to its results: at the bench, in stations that work alone, by remote
 * order and at a grave. A typical test places a station beside the keeper, hands him ingredients,
 * starts a recipe with CraftAsPlayer or queues it with EnqueueCraft, and lets simulated time pass
 * with the work key held. It then counts what lies in inventories, in the station and on the
 * ground. Keys act on the nearest object, so PlaceBeside has to come before any work by hand.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Making things as the keeper does, in the real parish.</summary>
public sealed class WorkbenchTests : KeeperFixture
{
    /// <summary>
    /// GetData returns null for an unknown id, and the ! merely quiets the compiler, so a mistyped
    /// recipe shows up where it is used.
    /// </summary>
    private static CraftDefinition Recipe(string id) => GameBalance.me.GetData<CraftDefinition>(id)!;

    /// <summary>
    /// Puts the station just above the keeper and presses W briefly, then makes sure it is what his
    /// keys will act on. Without that check, a misplaced station would look like a crafting
    /// failure.
    /// </summary>
    private static WorldGameObject PlaceBeside(string id)
    {
        var station = Place(id, 0, 0.6f);
        Hold(Key.W, 0.1f);
        Assert.Same(station, Keeper.components.interaction.nearest);
        return station;
    }

    /// <summary>
    /// Holds the work key until the condition is met, failing if the limit of 60 runs out. The
    /// three seconds after release let the results of the work settle before the caller counts
    /// them.
    /// </summary>
    private static void WorkUntil(Func<bool> is_done)
    {
        Input.Hold(Key.F);
        Assert.True(Headless.Until(is_done, 60));
        Input.Release(Key.F);
        Headless.Seconds(3);
    }

    [Fact]
    public void He_makes_a_shovel_then_three_crosses_and_learns_from_it()
    {
        var craft = PlaceBeside("working_table").components.craft;
        Keeper.AddToInventory("stick", 3);
        Keeper.AddToInventory("flint", 1);
        var energy = Keeper.energy;
        Assert.True(craft.CraftAsPlayer(Recipe("shovel_1")));
        // Ingredients are taken when the craft starts, before any work: one of three sticks is
        // left and no flint.
        Assert.Equal((1, 0), (Count("stick"), Count("flint")));
        WorkUntil(() => !craft.is_crafting);
        Assert.Equal("shovel_1", Keeper.GetEquippedTool(ItemDefinition.ItemType.Shovel)?.id);
        Assert.Equal(2, energy - Keeper.energy, 0.1f);                    // bare hands are slow, but pay what the recipe says
        Assert.Equal(1, Keeper.GetParam("tools_made"));

        Keeper.AddToInventory("wooden_plank", 7);
        craft.EnqueueCraft(Recipe("gravecross_wood"), amount: 3);
        var (r, b) = (Keeper.GetParam("r"), Keeper.GetParam("b"));
        // Between two queued orders is_crafting alone could be false, so the queue must be empty
        // as well.
        WorkUntil(() => !craft.is_crafting && craft.IsCraftQueueEmpty());
        // Finished crosses may be in his inventory or still on the ground, so both are counted.
        Assert.Equal(3, Count("gravecross_wood") + Drops.Count(drop => drop.res.id == "gravecross_wood"));
        // Seven planks less three crosses at two each leave one.
        Assert.Equal(1, Count("wooden_plank"));
        // Each cross adds 1 to both parameters. They are waited for, since they may arrive later
        // than the cross itself.
        Assert.True(Headless.Until(() => Keeper.GetParam("r") == r + 3 && Keeper.GetParam("b") == b + 3, 10));
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_planks_that_he_has_just_sawn_are_not_missing_for_the_cross()
    {
        var table = PlaceBeside("working_table");
        // There are no planks yet when the cross is ordered; they come from the order before it.
        Keeper.AddToInventory("wood", 1);
        table.components.craft.EnqueueCraft(Recipe("wooden_plank"));
        table.components.craft.EnqueueCraft(Recipe("gravecross_wood"));
        var has_complained = false;
        // The flag is read at each check and kept with |=, so a complaint that soon passes still
        // counts. It also ends the wait at once.
        WorkUntil(() => (has_complained |= Keeper.components.character.has_told_need) || table.components.craft.IsCraftQueueEmpty());
        Assert.False(has_complained);
    }

    [Fact]
    public void Who_lacks_something_for_the_next_order_says_so_and_stops()
    {
        var craft = PlaceBeside("working_table").components.craft;
        Keeper.AddToInventory("wood", 1);
        craft.EnqueueCraft(Recipe("wooden_plank"));
        craft.EnqueueCraft(Recipe("gravefence_wood"));
        // The key is held here by hand, not by WorkUntil, because he must be seen standing idle
        // while it is still down.
        Input.Hold(Key.F);
        Assert.True(Headless.Until(static () => SpeechBubbleGUI.all.ContainsKey(Keeper.unique_id), 60));
        Headless.Seconds(1);
        Assert.Equal(CharAnimState.Idle, Keeper.components.character.anim_state);
        Input.Release(Key.F);
    }

    [Fact]
    public void Who_is_done_at_the_table_fells_the_tree_beside_it_without_turning_away_first()
    {
        Wear("axe_1");
        var craft = PlaceBeside("working_table").components.craft;
        var tree = Place("tree_1_1", 1.3f, 0.1f);
        var uncut = tree.hp;
        Keeper.AddToInventory("wooden_plank", 2);
        craft.EnqueueCraft(Recipe("gravecross_wood"));
        Headless.Frames(2);
        WorkUntil(() => !craft.is_crafting);
        // The key was held for the whole job and the tree is untouched, so work on the cross
        // didn't spill over to it.
        Assert.Equal(uncut, tree.hp);
        // No movement key is pressed in between: a new press of the same key has to reach the tree
        // from where he stands.
        Hold(Key.F, 3);
        Assert.True(tree.hp < uncut);
    }

    /// <summary>Beer works by itself. The bubble counts what is being brewed and what waits, and asks nobody to help.</summary>
    [Fact]
    public void A_vat_that_waited_for_water_says_what_it_brews_as_soon_as_he_starts_it()
    {
        var vat = PlaceBeside("brew_vat");
        Keeper.AddToInventory("honey", 10);
        vat.components.craft.EnqueueCraft(Recipe("cup_mead:1"), amount: 3);
        // Honey without water queues the order but doesn't start it, and the bubble offers work.
        Assert.Equal((false, true), (vat.components.craft.is_crafting, Offers(BubbleWidgetData.WidgetID.Work)));
        Keeper.AddToInventory("water", 20);
        Hold(Key.F, 0.5f);
        // The counter of 3 is the cup in the making plus the two waiting. The offer of work has
        // gone, as the vat goes on alone.
        Assert.Equal((3, false), (vat.bubble.GetData<BubbleWidgetItemData>()?.counter, Offers(BubbleWidgetData.WidgetID.Work)));

        bool Offers(BubbleWidgetData.WidgetID role) => vat.bubble.DoesContainWidgetDataWithID(role);
    }

    [Fact]
    public void Who_packs_plain_carrots_keeps_the_best()
    {
        var craft = PlaceBeside("working_table").components.craft;
        Keeper.AddToInventory("wooden_plank", 4);
        Keeper.AddToInventory("carrot:1", 10);
        Keeper.AddToInventory("carrot:3", 10);
        // Two crates are ordered with carrot:1 chosen for the carrots. Ten of them fill one crate,
        // so the second order must wait and not take the better carrot:3.
        craft.EnqueueCraft(Recipe("crate_carrots"), ["", "carrot:1"], 2);
        WorkUntil(() => !craft.is_crafting);
        Assert.Equal((0, 10), (Count("carrot:1"), Count("carrot:3")));
        Assert.Equal(1, craft.craft_queue.Sum(static waiting => waiting.n));
    }

    /// <summary>The souls do it for him. Who has no thanks left waits, and who calls it off has back what wasn't used.</summary>
    [Fact]
    public void Work_ordered_from_afar_is_paid_with_thanks()
    {
        var hearth = Place("hearth", 0, 4).components.craft;
        Keeper.AddToInventory("wheat", 4);
        // The flag matters at the moment of ordering: it is switched off right after
        // CraftAsPlayer, yet the work goes on being paid with gratitude. Being static, it would
        // otherwise affect later orders too.
        GlobalCraftControlGUI.is_global_control_active = true;
        Assert.True(hearth.CraftAsPlayer(Recipe("flour")));
        GlobalCraftControlGUI.is_global_control_active = false;
        Headless.Seconds(2);
        // Time passes without progress until he has points to pay with.
        Assert.Equal(0, hearth.wgo.progress);
        Keeper.SetParam("gratitude_points", 5);
        Headless.Seconds(2);
        Assert.Equal(3, Keeper.gratitude_points);
        Assert.True(hearth.wgo.progress > 0);
        hearth.Cancel();
        // Starting took 2 of the 5 points; calling it off returns those 2 and all four wheat,
        // wherever they were put.
        Assert.Equal((5, 4), (Keeper.gratitude_points, CountEverywhere("wheat")));
        Assert.Empty(Errors);
    }

    /// <summary>Without more thanks it stood still before him, though his feet were only outside its zone, and couldn't be called off.</summary>
    [Fact]
    public void What_works_alone_needs_no_thanks_where_he_stands_before_it()
    {
        var heap = PlaceBeside("compost_heap").components.craft;
        foreach (var need in Recipe("compost").needs) Keeper.AddToInventory(need.id, 2 * need.value);
        // One point is too little for remote work on two orders, so they can finish just because
        // he stands at the heap.
        Keeper.SetParam("gratitude_points", 1);
        GlobalCraftControlGUI.is_global_control_active = true;
        Assert.True(heap.CraftAsPlayer(Recipe("compost"), amount: 2));
        GlobalCraftControlGUI.is_global_control_active = false;
        Assert.True(Headless.Until(() => !heap.is_crafting, 80));
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_furnace_goes_on_alone_rests_when_full_and_outlives_the_night()
    {
        var furnace = PlaceBeside("furnace");
        var craft = furnace.components.craft;
        furnace.data.AddItem("fire", 60);
        furnace.data.AddItem("ingot_metal", 17);
        for (var i = 0; i < 3; i++) Keeper.AddToInventory("ore_metal", 1);
        Assert.True(craft.CraftAsPlayer(Recipe("ingot_metal"), amount: 3));
        Headless.Seconds(10);
        // Moves him far away before saving, so the furnace isn't being attended when the game is
        // left.
        Keeper.Node.Position += new System.Numerics.Vector2(3000, 0);
        // Remembered by id and value, because loading builds new objects and the old references no
        // longer belong to the world.
        var (id, progress) = (furnace.unique_id, furnace.progress);
        Assert.InRange(progress, 0.4f, 0.6f);
        Assert.Equal("furnace_lit", furnace.Node.GetBelow<SpriteView>()!.Sprite!.Name);

        SaveLeaveAndReturn();
        furnace = WorldMap.objs.Single(wgo => wgo.unique_id == id);
        craft = furnace.components.craft;
        // Progress must carry on from where it was saved; the margin of 0.2 covers time that
        // passes while returning.
        Assert.InRange(furnace.progress, progress, progress + 0.2f);

        Keeper.Node.Position = furnace.Node.Position - new System.Numerics.Vector2(0, 60);
        Assert.True(Headless.Until(() => craft.worker_is_paused, 60));
        // The first order adds 2 ingots to the 17. The next 2 find no room, so the furnace pauses
        // and doesn't drop them.
        Assert.Equal(19, furnace.data.GetItemsCount("ingot_metal"));
        Headless.Seconds(5);
        Hold(Key.W, 0.1f);
        Tap(Key.E);
        Assert.Equal(19, Count("ingot_metal"));
        // Taking the ingots out is what lets it go on, without a new order.
        Assert.True(Headless.Until(() => !craft.is_crafting && craft.IsCraftQueueEmpty(), 60));
        // The two remaining orders give 4 ingots. Three orders burn 4 fire each, which takes 60
        // down to 48.
        Assert.Equal((4, 48), (furnace.data.GetItemsCount("ingot_metal"), furnace.data.GetItemsCount("fire")));
        Assert.Empty(Errors);
    }

    /// <summary>Nobody could open it to call its work off.</summary>
    [Theory]
    [InlineData("furnace", "ingot_metal", false)]
    [InlineData("compost_heap", "compost", true)]
    [InlineData("anvil", "nails", true)]
    public void What_works_alone_drops_what_finds_no_place(string station, string product, bool from_afar)
    {
        var craft = PlaceBeside(station).components.craft;
        // Added straight to the list, past AddItem, to get a furnace already filled with two
        // stacks of fire.
        if (!from_afar) craft.wgo.data.inventory.AddRange([new("fire", 100), new("fire", 50)]);      // stoked in an older game
        foreach (var need in Recipe(product).needs) Keeper.AddToInventory(need.id, need.value);
        Keeper.SetParam("gratitude_points", 20);
        GlobalCraftControlGUI.is_global_control_active = from_afar;
        Assert.True(craft.CraftAsPlayer(Recipe(product)));
        GlobalCraftControlGUI.is_global_control_active = false;
        Assert.True(Headless.Until(() => !craft.is_crafting, 60));
        // With no room inside, the product must lie on the ground and the craft must still end, or
        // the station would be blocked.
        Assert.Contains(Drops, drop => drop.res.id == product);
    }

    [Fact]
    public void A_grave_is_filled_marked_cleared_and_opened_again()
    {
        var grave = PlaceBeside("grave_empty");
        Wear("shovel_1");
        Tap(Key.E);
        Assert.False(grave.components.craft.CraftAsPlayer(Recipe("bury")));         // nobody lies in it
        Assert.Empty(BaseGUI.opened_windows);
        var body = MainGame.me.save.GenerateBody(1, 1)!;
        // This durability and the number of parts identify the body again when it is dug up.
        body.durability = 0.8f;
        var parts = body.inventory.Count;
        Keeper.components.character.SetOverheadItem(body);
        // What E does depends on what he carries, so the hint is refreshed after the body is put
        // on him and before the key is pressed.
        Keeper.components.interaction.UpdateNearestHint();
        Tap(Key.E);
        Assert.NotNull(grave.GetBodyFromInventory());

        Assert.Equal("bury", grave.components.craft.current_craft?.id);             // laying him in begins it
        // Finish and not Do, because the burial has already begun and must not be started twice.
        Finish("grave_ground");
        Assert.Equal((1, 1), (Count("burial_tally"), Keeper.GetParamInt("buried")));
        Burials.Note();
        Keeper.AddToInventory("gravecross_wood", 1);
        Do("set_gravecross_wood", "grave_ground");
        // The cross passes from the keeper into the grave's own inventory.
        Assert.Equal((0, 1), (Count("gravecross_wood"), grave.data.GetItemsCount("gravecross_wood")));
        Do("grave:r:gravecross_wood", "grave_ground");
        Assert.Equal(0, grave.data.GetItemsCount("gravecross_wood"));
        Keeper.AddToInventory("candle", 1);
        Assert.True(grave.AddToInventory("gravecover_white", 1));
        Do("gr_exhume", "grave_empty");
        var found = Assert.Single(Drops, drop => drop.res.id == "body").res;
        // Rounded to one decimal, so a slight loss of durability during the test, say to 0.79,
        // doesn't matter.
        Assert.Equal((parts, 0.8f), (found.inventory.Count, MathF.Round(found.durability, 1)));
        Assert.True(grave.AddToInventory(found));                                   // beside the bed that was planted there
        Do("bury", "grave_ground");
        Assert.Equal(1, Count("burial_tally"));                                     // nobody is counted twice
        Assert.Empty(Errors);

        // Starts a recipe, naming it in the failure message, and works until it is done.
        void Do(string recipe, string becomes)
        {
            Assert.True(grave.components.craft.CraftAsPlayer(Recipe(recipe)), recipe);
            Finish(becomes);
        }

        // The grave stays the same object throughout; its obj_id is what changes with each
        // finished recipe.
        void Finish(string becomes)
        {
            WorkUntil(() => !grave.components.craft.is_crafting);
            Assert.Equal(becomes, grave.obj_id);
        }
    }
}
