using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>An empty world in tiles with a balance of its own, a camera and a player, and no menus.</summary>
public abstract class WorldFixture : IDisposable
{
    private readonly Balance balance;

    protected readonly Node World;

    protected WorldFixture(string records = "")
    {
        FreshGame.Begin();
        balance = new(records);
        var stage = Node.Create("stage");
        stage.SetActive(false);                     // the game must not begin to load
        MainGame.me = stage.Add<MainGame>();
        World = Node.Create("world");
        World.LocalScale = new(SnorvConsts.GRID_SIZE);
        MainGame.me.world = World.Add<World>();
        MainGame.me.world_root = World;
        Camera = stage;
        Player = Make("player");
        Player.is_player = true;
        MainGame.me.player = Player;
    }

    protected Node Camera { get; }
    protected WorldGameObject Player { get; }
    protected List<string> Messages => balance.Messages;

    protected void Write(string name, string text) => Write(name, System.Text.Encoding.UTF8.GetBytes(text));

    protected void Write(string name, byte[] bytes)
    {
        balance.Files.Write(name, bytes);
        Resources.Forget();
    }

    public virtual void Dispose()
    {
        FrameLoop.Reset();
        balance.Dispose();
        MainGame.me = null!;
        GC.SuppressFinalize(this);
    }

    /// <summary>An object at a place in tiles, with a solid square tile around it.</summary>
    protected WorldGameObject Make(string id, float x = 0, float y = 0)
    {
        var node = Node.Create(id, World);
        node.LocalPosition = new Vector2(x, y);
        node.Add<BoxCollider>();
        var wgo = node.Add<WorldGameObject>();
        wgo.obj_id = id;
        wgo.obj_def = GameBalance.me.GetDataOrNull<ObjectDefinition>(id);
        wgo.data.inventory_size = wgo.obj_def?.inventory_size ?? 0;
        return wgo;
    }
}
