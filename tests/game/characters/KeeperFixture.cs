using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>A new game, begun as a player begins it, and a keeper with tools in an empty spot of it.</summary>
public abstract class KeeperFixture : NewGameFixture
{
    protected const int MOST_SWINGS = 30;

    /// <summary>In tiles, away from everything that stands about.</summary>
    protected static readonly Vector2 Spot = new(-100, -100);

    /// <summary>How often a random hand presses something; HOLLOWMERE_PRESSES lets it go on for longer.</summary>
    protected static readonly int Presses = Asked.For("HOLLOWMERE_PRESSES", 10_000);

    protected KeeperFixture()
    {
        FlowScriptEngine.SetEnabled(false);         // nobody comes to visit him there
        Keeper.Node.Position = Spot * SnorvConsts.GRID_SIZE;
        CameraTools.MoveToPos(Keeper.Node.Position);
        Keeper.SetParam("in_tutorial", 0);
        Keeper.SetParam("waiting_for_first_bureal", 0);
        Keeper.data.inventory_size = 20;
        DropsList.RemoveAllDropsFromTheScene();
        Headless.Frames(5);
    }

    /// <summary>HOLLOWMERE_SEED makes it another hand.</summary>
    protected static Random BeginToPress(int seed)
    {
        Log.ConsoleLevel = LogLevel.Warning;
        return new(seed + Asked.For("HOLLOWMERE_SEED", 0));
    }

    /// <summary>Places are in tiles from the keeper's spot.</summary>
    protected static WorldGameObject Place(string id, float x, float y)
    {
        var wgo = WorldMap.SpawnWGO(MainGame.me.world_root, id, new Vector3((Spot + new Vector2(x, y)) * SnorvConsts.GRID_SIZE, 0));
        Assert.True(Headless.Until(() => wgo.Node.Active, 5));
        Headless.Frames(3);
        return wgo;
    }

    protected static Item Wear(string tool)
    {
        Keeper.AddToInventory(tool, 1);
        Keeper.EquipItem(Keeper.GetItemById(tool));
        return Keeper.data.secondary_inventory.Find(item => item.id == tool)!;
    }

    /// <summary>In his pockets, on his belt, over his head, on the ground and in whatever stands about.</summary>
    protected static int CountEverywhere(string id) =>
        Count(id) + Keeper.data.secondary_inventory.Where(item => item.id == id).Sum(static item => item.value)
        + (Keeper.components.character.GetOverheadItem() is { } carried && carried.id == id ? carried.value : 0)
        + Drops.Where(drop => drop != null && !drop.is_collected && drop.res.id == id).Sum(static drop => drop.res.value)
        + WorldMap.objs.Where(static wgo => wgo != null && !wgo.is_player).Sum(wgo => wgo.data.GetTotalCount(id, true));
}
