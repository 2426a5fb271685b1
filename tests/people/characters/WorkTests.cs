/*
 * Plays the keeper's work and handling of things through real key presses: felling, digging,
 * gathering, lifting, carrying, opening and laying down. Most tests place an object a step away,
 * walk or turn towards it, check which one the interaction component holds as nearest, and then
 * press F to work or E to use. The results are read from the object's hp, the keeper's energy, the
 * drops and what he holds overhead. A few frames usually pass before nearest is read, since it
 * follows his movements.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>What the keeper does with his hands, from the key to the log on the pile.</summary>
public sealed class WorkTests : KeeperFixture
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void He_fells_a_tree_for_the_documented_price_and_gathers_what_falls(bool with_gamepad)
    {
        var axe = Wear("axe_1");
        var tree = Place("tree_1_1", -1.2f, 0);
        var energy = Keeper.energy;
        var work = with_gamepad ? Key.PadY : Key.F;
        GoLeft(with_gamepad);
        Assert.Same(tree, Keeper.components.interaction.nearest);

        Input.Hold(work);
        // The key is let go as soon as the tree begins to fall, so that no later blow adds to the
        // price.
        Assert.True(Headless.Until(() => tree.playing_disappearing_anim || tree.obj_id.EndsWith("stump"), MOST_SWINGS));
        Input.Release(work);
        Assert.Equal(12, energy - Keeper.energy, 0.01f);
        Assert.Equal(0.036f, 1 - axe.durability, 0.003f);

        // The tree stays the same object and only changes its obj_id to that of the stump.
        Assert.True(Headless.Until(() => tree.obj_id.EndsWith("stump"), 3));
        Assert.Single(Drops, drop => drop.res.id == "wood");
        // One drop may hold several sticks, so their values are added up instead of counting
        // drops.
        var sticks = Drops.Where(drop => drop.res.id == "stick").Sum(drop => drop.res.value);
        Headless.Seconds(3);
        // Sticks come to him by themselves, while the log stays on the ground until he lifts it.
        Assert.Equal(sticks, Count("stick"));
        Assert.Equal("wood", Assert.Single(Drops).res.id);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("axe_1", "001_wpn_left_axe_")]
    [InlineData("axe_3", "003_wpn_left_axe_")]
    public void The_tool_in_his_hands_is_the_one_that_he_wears(string axe, string frames)
    {
        Wear(axe);
        Place("tree_1_1", -1.2f, 0);
        GoLeft(with_gamepad: false);
        // Looked at in the middle of the work, while the tool is drawn; each axe has its own
        // prefix in the names of the pictures.
        Hold(Key.F, 0.5f);
        Assert.StartsWith(frames, Keeper.Node.GetBelow<Animator>()!.Get<SpriteView>()!.Sprite!.Name);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Somebody_who_interrupts_a_swing_does_not_end_the_work()
    {
        var tree = BeginToFell();
        // Stops the character from outside while F is still held. Blows must go on without a new
        // press.
        Keeper.components.character.OnStopped();
        Assert.True(Headless.Until(() => tree.hp < 4, 5));
        Input.Release(Key.F);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Somebody_who_comes_to_watch_does_not_take_the_place_of_the_work()
    {
        var tree = BeginToFell();
        var before = tree.hp;
        // The priest stands 30 units to the left, between keeper and tree, and so nearer than the
        // tree. The work must still keep its target.
        Place("npc_priest", 0, 0).Node.Position = Keeper.pos - new Vector2(30, 4);
        Assert.True(Headless.Until(() => tree.hp < before - 2, 8));
        Input.Release(Key.F);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_is_worn_out_does_not_get_more_so_with_every_blow()
    {
        Keeper.SetParam("tiredness", 299);
        var tree = BeginToFell();
        // The chained assignment stores the shortened time both in the buff and in end, and the
        // last line compares the two after more blows.
        var end = Assert.Single(MainGame.me.save.buffs, static buff => buff.buff_id == "buff_tired").end_time -= 0.001f;         // given anew, it would be whole again
        Assert.True(Headless.Until(() => tree.hp < 4, 8));
        Input.Release(Key.F);
        Assert.Equal(end, BuffsLogics.FindBuffByID("buff_tired")!.end_time);
    }

    /// <summary>The key stays held.</summary>
    private static WorldGameObject BeginToFell()
    {
        Wear("axe_1");
        var tree = Place("tree_1_1", -1.2f, 0);
        GoLeft(with_gamepad: false);
        Input.Hold(Key.F);
        Assert.True(Headless.Until(() => tree.hp < 6, 5));
        return tree;
    }

    private static void GoLeft(bool with_gamepad)
    {
        // Only one device is used, but both are let go below, which does nothing to the one at
        // rest.
        if (!with_gamepad) Input.Hold(Key.A);
        else Input.Push(new Vector2(-1, 0));
        Headless.Seconds(0.25f);
        Input.Release(Key.A);
        Input.Push(Vector2.Zero);
        Headless.Frames(5);
    }

    [Fact]
    public void He_lifts_a_log_carries_it_to_the_pile_and_takes_it_back()
    {
        var pile = Place("mf_timber_1", 2, 0);
        DropResGameObject.Drop(Keeper.Node.Position3 + new Vector3(0, -40, 0), new Item("wood"), MainGame.me.world_root, Direction.IgnoreDirection);
        // A short step turns him towards the log, which lies 40 units below him.
        Hold(Key.S, 0.1f);
        Tap(Key.E);
        Assert.Equal("wood", Keeper.components.character.GetOverheadItem()?.id);
        Assert.Empty(Drops);

        Hold(Key.D, 0.5f);
        Headless.Frames(3);
        Assert.Same(pile, Keeper.components.interaction.nearest);
        Tap(Key.E);
        Assert.Null(Keeper.components.character.GetOverheadItem());
        Assert.Equal(1, pile.data.GetTotalCount("wood", true));
        // The same key gives and takes: with empty hands it lifts a log off the pile again.
        Tap(Key.E);
        Assert.Equal("wood", Keeper.components.character.GetOverheadItem()?.id);
        Assert.Equal(0, pile.data.GetTotalCount("wood", true));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// An empty tool means bare hands. The price is the energy spent until the first drop appears.
    /// </summary>
    [Theory]
    [InlineData("rock", "pickaxe_1", "stone", 16)]
    [InlineData("clay_pit", "shovel_1", "clay", 4.5f)]
    [InlineData("bush_berry", "", "berry", 1.25f)]
    [InlineData("twigs", "", "stick", 0.83f)]
    public void Everything_gives_what_it_has_for_its_price(string id, string tool, string gift, float price)
    {
        if (tool != "") Wear(tool);
        var thing = Place(id, -0.9f, 0);
        var energy = Keeper.energy;
        Hold(Key.A, 0.15f);
        Assert.Same(thing, Keeper.components.interaction.nearest);
        Input.Hold(Key.F);
        Assert.True(Headless.Until(() => Drops.Count > 0, MOST_SWINGS));
        Input.Release(Key.F);
        Assert.Equal(price, energy - Keeper.energy, 0.1f);
        Assert.Contains(Drops, drop => drop.res.id == gift);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Without_a_tool_or_energy_he_refuses_and_pays_nothing()
    {
        var tree = Place("tree_1_1", -1.2f, 0);
        var energy = Keeper.energy;
        Hold(Key.A, 0.2f);
        Hold(Key.F, 2);
        // Blows without the right tool may cost neither the tree nor him anything.
        Assert.Equal((6, energy), (tree.hp, Keeper.energy));
        Wear("axe_1");
        Keeper.energy = 1;
        Hold(Key.F, 2);
        // One point of energy is too little for a blow. It must remain whole, not be spent on a
        // blow that does not come.
        Assert.Equal((6, 1), (tree.hp, Keeper.energy));
        Assert.Equal(CharAnimState.Idle, Keeper.components.character.anim_state);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Nobody_picks_mushrooms_with_a_guest_in_his_arms()
    {
        var (grave, mushroom) = (Place("grave_empty", 0, 1.3f), Place("mushroom_1", 0, 0.3f));
        Hold(Key.W, 0.1f);
        Headless.Frames(3);
        Assert.Same(mushroom, Keeper.components.interaction.nearest);
        // With a body overhead the mushroom is no longer something he can use, so the grave
        // becomes nearest although it is a cell farther away.
        Keeper.components.character.SetOverheadItem(MainGame.me.save.GenerateBody(1, 1)!);
        Headless.Frames(3);
        Assert.Same(grave, Keeper.components.interaction.nearest);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_stands_before_a_chest_opens_it_though_somebody_lies_behind_him()
    {
        var chest = Place("mf_box_stuff", 0, 1);
        Hold(Key.W, 0.5f);
        Keeper.DropItem(new Item("body", 1));
        Headless.Seconds(1);
        // He looks up at the chest after walking with W, so 0.8 of a cell below is behind his
        // back. The second before lets the body come to rest.
        Drops[^1].Node.Position = Keeper.pos - new Vector2(0, 0.8f * SnorvConsts.GRID_SIZE);
        Headless.Frames(5);
        Assert.Same(chest, Keeper.components.interaction.nearest);
        Tap(Key.E);
        Assert.False(Keeper.components.character.has_overhead);
        Assert.NotEmpty(BaseGUI.opened_windows);
        BaseGUI.opened_windows[^1].Hide(false);

        chest.DestroyMe();                          // and with nothing there to use, he lifts him
        Headless.Frames(5);
        Tap(Key.E);
        Assert.True(Keeper.components.character.has_overhead);
    }

    [Fact]
    public void Who_carries_a_guest_past_another_puts_him_down_instead_of_changing_them()
    {
        Keeper.components.character.SetOverheadItem(MainGame.me.save.GenerateBody(1, 1)!);
        Keeper.DropItem(new Item("wood", 1));
        Headless.Seconds(1);
        Drops[^1].Node.Position = Keeper.pos;
        Headless.Frames(5);
        Tap(Key.E);
        // An exchange would leave the wood in his hands and has_overhead true; false shows that he
        // only put the body down.
        Assert.False(Keeper.components.character.has_overhead);
    }

    [Fact]
    public void Somebody_at_his_elbow_can_be_spoken_to_though_he_looks_away()
    {
        var widow = Place("npc_widow", 0.6f, 0);
        // He turns down while she stands 0.6 of a cell to his right, so being close has to count
        // even outside the direction of his look.
        Hold(Key.S, 0.1f);
        Headless.Frames(3);
        Assert.Same(widow, Keeper.components.interaction.nearest);
    }

    [Fact]
    public void Whoever_lifts_a_guest_before_an_open_grave_can_lay_him_in_at_once()
    {
        var grave = Place("grave_empty", 0, 1);
        Hold(Key.W, 0.1f);
        Headless.Frames(3);
        Assert.Same(grave, Keeper.components.interaction.nearest);
        Keeper.components.character.SetOverheadItem(MainGame.me.save.GenerateBody(1, 1)!);
        // No frame passes between lifting and pressing, unlike in the mushroom test. The grave was
        // chosen while his hands were empty, and E must still lay the body in.
        Tap(Key.E);
        Assert.NotNull(grave.GetBodyFromInventory());
        Assert.Empty(Errors);
    }
}
