/*
 * Covers things that lie on the ground, and sprites that fade when they would hide something. Lay
 * puts a pile at a place counted in cells from the fixture's Spot, and the tests then let the
 * world run and read Drops, the pocket or a sprite's alpha. The fading tests first check full
 * alpha or a second position as well, so that a sprite which is pale all the time would not pass.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class DropTests : KeeperFixture
{
    private static Vector3 At(float x, float y) => new((Spot + new Vector2(x, y)) * SnorvConsts.GRID_SIZE, 0);

    private static void Lay(string id, int count, float x, float y) =>
        DropResGameObject.Drop(At(x, y), new Item(id, count), MainGame.me.world_root, Direction.IgnoreDirection, force_stacked_drop: true);

    /// <summary>
    /// Sorted, because the drops may come back from a save in another order.
    /// </summary>
    private static string Describe() => string.Join("; ", Drops.Select(drop => $"{drop.res} {drop.Node.Position} {drop.res.durability:0.00}").Order());

    [Fact]
    public void What_lies_about_is_there_once_after_a_night()
    {
        Lay("stick", 7, 4, 0);
        Lay("wood", 1, 5, 1);
        Lay("flint", 50, 4, 3);                     // more than a stack
        Lay("berry", 2, 0.1f, 0);                   // is on its way into the pocket
        // One pile gets a durability of its own, so that a save which drops the value is noticed.
        Drops[0].res.durability = 0.5f;
        // The berries must have reached the pocket before the picture is taken; otherwise they
        // could be on the ground before the save and in the pocket after it.
        Assert.True(Headless.Until(() => Count("berry") > 0, 5));
        Headless.Seconds(0.5f);
        var before = Describe();
        var (sticks, flints, berries) = (Drops.Sum(drop => drop.res.id == "stick" ? drop.res.value : 0), Drops.Sum(drop => drop.res.id == "flint" ? drop.res.value : 0), Count("berry"));
        SaveLeaveAndReturn();
        Assert.Equal(before, Describe());
        Assert.Equal((7, 50, 2), (sticks, flints, berries));
        Assert.Equal(2, Count("berry"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Like_comes_to_like_and_a_full_pocket_takes_what_fits()
    {
        for (var i = 0; i < 4; i++) Lay("stick", 12, 5 + i * 0.1f, 0);
        Headless.Seconds(5);
        // Four piles of 12 make 48, which settle as a full stack of 40 and a rest of 8.
        Assert.Equal([8, 40], Drops.Select(drop => drop.res.value).Order());

        // With one slot and 30 sticks in it there is room for 10 more, so 48 - 10 = 38 stay on the
        // ground.
        Keeper.data.inventory_size = 1;
        Keeper.AddToInventory("stick", 30);
        Keeper.Node.Position = Drops[0].Node.Position + new Vector2(60, 0);
        Headless.Seconds(4);
        Assert.Equal(40, Count("stick"));
        Assert.Equal(38, Drops.Sum(drop => drop.res.value));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Nothing_slides_through_a_fence()
    {
        var fence = Node.Create("fence", MainGame.me.world_root);
        fence.Position3 = At(4, 0.18f);
        fence.Add<BoxCollider>().Size = new(6, 0.16f);
        Headless.Frames(5);
        Lay("wood", 1, 4, 0);
        Headless.Frames(5);
        // The kick goes up, straight at the fence. The wood may end anywhere between where it lay
        // and the middle of the fence, but not beyond.
        Drops[0].kick_component.Kick(Vector2.UnitY, 2);
        Headless.Seconds(1);
        Assert.InRange(Drops[0].Node.Position.Y, At(0, 0).Y, fence.Position.Y);
    }

    [Fact]
    public void A_tree_pales_while_a_guest_lies_behind_it()
    {
        // The tallest sprite of the tree is taken as its crown; a view without a sprite counts as
        // height 0.
        var crown = Place("tree_1_1", 4, 0).Node.GetAllBelow<SpriteView>().MaxBy(static view => view.Sprite?.Area.Height ?? 0)!;
        Lay("body", 1, 4, -0.5f);
        Headless.Seconds(1);
        Assert.Equal(1, crown.Alpha);
        // The first body lies below the foot of the tree and so in front of it, this one above it
        // and so behind the crown.
        Lay("body", 1, 4.8f, 1.2f);
        Headless.Seconds(1);
        Assert.Equal(0.5f, crown.Alpha);
        DropsList.RemoveAllDropsFromTheScene();
        Headless.Seconds(1);
        Assert.Equal(1, crown.Alpha);
    }

    [Fact]
    public void A_tree_pales_while_somebody_to_talk_with_stands_behind_it()
    {
        var crown = Place("tree_1_1", 2, -1.2f).Node.GetAllBelow<SpriteView>().MaxBy(static view => view.Sprite?.Area.Height ?? 0)!;
        Headless.Seconds(1);
        Assert.Equal(1, crown.Alpha);
        Place("npc_carter", 1, 0);
        Headless.Seconds(1);
        Assert.Equal(0.5f, crown.Alpha);
        // The carter stays where he is; the crown recovers because the keeper has gone five cells
        // away.
        Keeper.Node.Position += new Vector2(-5, 0) * SnorvConsts.GRID_SIZE;
        Headless.Seconds(1.5f);
        Assert.Equal(1, crown.Alpha);
    }

    /// <summary>The outer one is Godrun's, and hangs the other way round.</summary>
    [Theory]
    [InlineData(-13)]
    [InlineData(-16.9f)]
    public void Each_wing_of_the_west_gate_pales_while_it_hides_the_keeper(float x)
    {
        Keeper.SetParam("new_gate", 1);
        foreach (var (y, alpha) in ((float, float)[])[(11, 0.5f), (9.5f, 1)])
        {
            Keeper.Node.Position = new Vector2(x, y) * SnorvConsts.GRID_SIZE;
            CameraTools.MoveToPos(Keeper.pos);
            Headless.Seconds(2);
            // Both wings bear the same sprite name, so the one meant is the one whose centre is
            // nearest to the keeper.
            var wing = MainGame.me.world_root.GetAllBelow<SpriteView>().FindAll(static view => view.Sprite?.Name == "gate_wing").MinBy(static view => Vector2.Distance(view.Bounds.Center, Keeper.pos))!;
            Assert.Equal(alpha, wing.Alpha);
        }
    }
}
