using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>
/// A child with the keyboard: it walks, works, lifts, throws and takes at random for many minutes, while a ledger is kept
/// of everything that there is.
/// </summary>
public sealed class SoakTests : KeeperFixture
{
    private static readonly string[] counted = ["wood", "stone", "coal", "ingot_metal"];
    private static readonly Key[] ways = [Key.W, Key.A, Key.S, Key.D];
    private static readonly Key[] deeds = [Key.F, Key.F, Key.F, Key.E, Key.E, Key.Space];

    /// <summary>HOLLOWMERE_SOAK lengthens it for a long night.</summary>
    private static readonly int minutes = Asked.For("HOLLOWMERE_SOAK", 6);

    [Fact]
    public void Random_play_breaks_nothing()
    {
        foreach (var tool in new[] { "axe_3", "pickaxe_3", "shovel_3" }) Wear(tool);
        Keeper.data.inventory_size = 8;
        for (var i = 0; i < 6; i++) Place(i % 2 == 0 ? "mf_timber_1" : "mf_stones_1", -4 + i * 1.6f, 3.4f);
        foreach (var (id, count) in new[] { ("wood", 5), ("stone", 4), ("coal", 60), ("ingot_metal", 35) })
            for (var i = 0; i < count; i++) DropResGameObject.Drop(Keeper.pos3 + new Vector3(i * 3, 90, 0), new Item(id), MainGame.me.world_root);
        for (var i = 0; i < 5; i++) Place("bush_berry", -3 + i * 1.5f, -2.4f);
        var there = counted.ToDictionary(id => id, CountEverywhere);
        // The first way that anybody looks for takes room for the whole world once, and nobody may have looked for one yet.
        var gate = WorldMap.GetGDPointByGDTag("gd_cart")!.Node.Position;
        Assert.NotNull(PathSearch.Find(new PathGround(AStarTools.world_ground), gate, gate, AStarTools.REACH));
        var random = new Random(11);
        var (rested, memory) = (Keeper.pos, 0L);
        for (var second = 0; second < minutes * 60; second++)
        {
            Act(random);
            Keeper.energy = 100;
            foreach (var id in counted) Assert.True(there[id] == CountEverywhere(id), $"second {second}: {there[id]} of {id} became {CountEverywhere(id)}");
            if (second == 60) memory = GC.GetTotalMemory(true);
            if (second % 30 == 29) CheckThatHeCanLeave(ref rested);
        }
        Assert.Empty(Errors);
        var grown = GC.GetTotalMemory(true) - memory;
        Assert.True(grown < 8_000_000, $"{grown} bytes more than after the first minute");
    }

    private static void Act(Random random)
    {
        Keeper.components.character.control_enabled = true;         // a story may want to begin meanwhile
        var way = ways[random.Next(4)];
        var deed = deeds[random.Next(deeds.Length)];
        if (random.Next(3) > 0) Input.Hold(way);
        if (random.Next(2) > 0) Input.Hold(deed);
        Headless.Seconds(random.Next(1, 6) / 5f);
        Input.Release(way);
        Input.Release(deed);
        Headless.Frames(random.Next(1, 20));
        if (random.Next(12) == 0 && Keeper.data.inventory.Count > 0) ThrowAway(Keeper.data.inventory[random.Next(Keeper.data.inventory.Count)]);
        if (!BaseGUI.all_guis_closed) Hold(Key.Escape, 0.1f);
    }

    private static void ThrowAway(Item item)
    {
        var taken = new List<Item>();
        Keeper.data.RemoveItemNoCheck(item, item.value, out_really_removed_items: taken);
        foreach (var gone in taken) Keeper.DropItem(gone, Keeper.components.character.anim_direction, Keeper.pos3);
    }

    /// <summary>Walks off in whatever direction is free, and back into the middle.</summary>
    private static void CheckThatHeCanLeave(ref Vector2 rested)
    {
        Headless.Seconds(1.5f);
        Keeper.components.character.control_enabled = true;
        rested = Keeper.pos;
        foreach (var way in ways) Hold(way, 0.4f);
        var farthest = 0f;
        foreach (var way in ways)
        {
            var from = Keeper.pos;
            Hold(way, 0.5f);
            farthest = Math.Max(farthest, Vector2.Distance(from, Keeper.pos));
        }
        Assert.True(farthest > SnorvConsts.GRID_SIZE / 2, $"stuck at {Keeper.grid_pos}, {Keeper.components.character.anim_state}");
        Keeper.Node.Position = Spot * SnorvConsts.GRID_SIZE;
    }
}
