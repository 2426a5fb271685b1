using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: the root of the world scene.</summary>
public partial class World : Behaviour
{
    [Runtime] public Vector3 player_default_pos;

    public static void InitWorldOnApplicationStart()
    {
        Log.Info("InitWorldOnApplicationStart");
        var world = Scenes.Find<World>(inactiveToo: true);
        if (world == null) Log.Error("Couldn't find the world");
        MainGame.me.world = world;
        MainGame.me.world_root = world.Alive()?.Node;
    }

    public static void FindAndRemovePlayerPrefab()
    {
        foreach (var player in Scenes.FindAll<PlayerComponent>(inactiveToo: true)) player.Node.Destroy();
    }
}

/// <summary>Seam: the registry of everything that lives in the world.</summary>
public static partial class WorldMap
{
    public static readonly List<GDPoint> gd_points = [];

    public static void RescanGDPoints()
    {
    }

    public static void ToGameSave(GameSave save)
    {
    }

    public static void RescanWGOsList()
    {
    }

    public static void RescanSpawnersList()
    {
    }

    public static void RescanDropItemsList()
    {
    }

    public static void RestoreBubbles()
    {
    }

    public static void DeserializeAllLinkedWorkers()
    {
    }

    public static void FromGameSave(GameSave save)
    {
    }

    public static GDPoint? GetGDPointByGDTag(string tag, bool log_if_null = false, bool skip_disabled = false)
    {
        var found = Scenes.FindAll<GDPoint>(inactiveToo: !skip_disabled).Find(point => point.gd_tag == tag);
        if (found == null && log_if_null) Log.Error($"GD point not found, object tag = {tag}");
        return found;
    }
}

/// <summary>Seam: the remnant of the game for two.</summary>
public static partial class CustomNetworkManager
{
    public static bool is_running;
}
