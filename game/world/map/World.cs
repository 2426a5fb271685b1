using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The root of the world scene: everything that lives hangs below it. It is a tile big, so places there are in tiles.</summary>
public sealed class World : Behaviour
{
    private static Vector3? _player_default_pos;

    /// <summary>Where the zones are.</summary>
    public Node? zones;

    /// <summary>Where a new game begins, in tiles.</summary>
    public static Vector3 player_default_pos
    {
        get
        {
            if (_player_default_pos is { } place) return place;
            Log.Error("Player default pos is not set");
            return default;
        }
    }

    public static void InitWorldOnApplicationStart()
    {
        Log.Info("InitWorldOnApplicationStart");
        var world = Scenes.Find<World>(inactiveToo: true);
        if (world == null) Log.Error("Couldn't find the world");
        MainGame.me.world = world;
        MainGame.me.world_root = world.Alive()?.Node!;
    }

    /// <summary>The world scene has a player only to say where he begins; a running game brings its own.</summary>
    public static void FindAndRemovePlayerPrefab()
    {
        foreach (var player in MainGame.me.world!.Node.GetAllBelow<PlayerComponent>(inactiveToo: true))
        {
            if (_player_default_pos is null)
            {
                _player_default_pos = player.Node.LocalPosition3;
                Log.Info($"Player default pos: {_player_default_pos}");
            }
            Log.Info("Removing player prefab");
            player.Node.Destroy();
        }
    }
}
