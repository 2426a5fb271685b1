using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>A new game, begun as a player begins it, and a keeper with tools in an empty spot of it.</summary>
public abstract class KeeperFixture : IDisposable
{
    protected const int MOST_SWINGS = 30;

    /// <summary>In tiles, away from everything that stands about.</summary>
    protected static readonly Vector2 Spot = new(-100, -100);

    /// <summary>How often a random hand presses something; HOLLOWMERE_PRESSES lets it go on for longer.</summary>
    protected static readonly int Presses = Asked.For("HOLLOWMERE_PRESSES", 10_000);

    protected readonly List<string> Errors = [];

    protected KeeperFixture()
    {
        FreshGame.Begin();
        Log.Written += Hear;
        Scenes.Load("logo_scene");
        Assert.True(Headless.Until(() => GUIElements.me != null && GameLoader.camera_initialized, 10));
        GUIElements.me.saves.OnSelectSlotPressed(null);
        WaitForGame();
        FlowScriptEngine.SetEnabled(false);         // nobody comes to visit him there
        Keeper.Node.Position = Spot * SnorvConsts.GRID_SIZE;
        CameraTools.MoveToPos(Keeper.Node.Position);
        Keeper.SetParam("in_tutorial", 0);
        Keeper.SetParam("waiting_for_first_bureal", 0);
        Keeper.data.inventory_size = 20;
        Headless.Frames(5);
    }

    /// <summary>HOLLOWMERE_SEED makes it another hand.</summary>
    protected static Random BeginToPress(int seed)
    {
        Log.ConsoleLevel = LogLevel.Warning;
        return new(seed + Asked.For("HOLLOWMERE_SEED", 0));
    }

    public virtual void Dispose()
    {
        Log.ConsoleLevel = LogLevel.Information;
        Log.Written -= Hear;
        FrameLoop.Reset();
        GC.SuppressFinalize(this);
    }

    protected static WorldGameObject Keeper => MainGame.me.player!;
    protected static List<DropResGameObject> Drops => DropsList.me.drops;

    protected static void WaitForGame()
    {
        Assert.True(Headless.Until(static () =>
        {
            Intro.need_show_first_intro = false;
            return MainGame.game_started;
        }));
        Headless.Seconds(1);
    }

    protected static void SaveLeaveAndReturn()
    {
        PlatformSpecific.SaveGame(MainGame.me.save_slot, MainGame.me.save, _ => { });
        Headless.Frames(5);                         // it is written in the next frame
        GUIElements.me.saves.StopPlayingGame();
        Assert.Empty(Drops);
        MainGame.me.save = new();
        GUIElements.me.saves.OnSelectSlotPressed(MainGame.me.save_slot);
        WaitForGame();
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

    protected static void Hold(Key key, float seconds)
    {
        Input.Hold(key);
        Headless.Seconds(seconds);
        Input.Release(key);
        Headless.Frames(3);
    }

    protected static void Tap(Key key) => Hold(key, 0.05f);

    protected static int Count(string id) => Keeper.data.GetTotalCount(id, true);

    /// <summary>In his pockets, on his belt, over his head, on the ground and in whatever stands about.</summary>
    protected static int CountEverywhere(string id) =>
        Count(id) + Keeper.data.secondary_inventory.Where(item => item.id == id).Sum(static item => item.value)
        + (Keeper.components.character.GetOverheadItem() is { } carried && carried.id == id ? carried.value : 0)
        + Drops.Where(drop => drop != null && !drop.is_collected && drop.res.id == id).Sum(static drop => drop.res.value)
        + WorldMap.objs.Where(static wgo => wgo != null && !wgo.is_player).Sum(wgo => wgo.data.GetTotalCount(id, true));

    private void Hear(string text, LogLevel level, string? stack)
    {
        // Where villagers get to is not the keeper's business.
        if (level == LogLevel.Error && !text.StartsWith("Failed pathfinding", StringComparison.Ordinal)) Errors.Add(text);
    }
}
