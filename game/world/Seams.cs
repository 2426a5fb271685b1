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

/// <summary>Seam: a place in the world that scripts know by its tag.</summary>
public partial class GDPoint : Behaviour
{
    public string gd_tag = "";

    public static void RestoreGDPointsState()
    {
    }

    public static void StoreGDPointsState()
    {
    }
}

/// <summary>Seam: a region of the world with a quality of its own.</summary>
public partial class WorldZone
{
    public static void InitZonesSystem()
    {
    }

    public static void RecalculateAllZones()
    {
    }

    public static WorldZone? GetZoneByID(string id, bool null_is_error = true) => null;

    public float GetTotalQuality() => 0;
}

/// <summary>Seam: switches the far parts of the world off.</summary>
public static partial class ChunkManager
{
    public static void ClearChunksList()
    {
    }

    public static void Init()
    {
    }

    public static void RecalculateResolution(int w, int h)
    {
    }

    public static void RescanAllObjects()
    {
    }
}

/// <summary>Seam: an object that the chunk manager may switch off.</summary>
public partial class ChunkedGameObject : Behaviour
{
    public bool always_active;
}

/// <summary>Seam: wakes objects that were kept in a simple form.</summary>
public static partial class GameAwakenerEngine
{
    public static bool prewarm_finished => true;
    public static int was_objects_to_prewarm => 0;
    public static int left_objects_to_prewarm => 0;

    public static void ScanMap()
    {
    }

    public static void PreWarm()
    {
    }

    public static void StartRestoringSimplifiedObjects()
    {
    }

    public static void Stop()
    {
    }

    public static void Init()
    {
    }
}

/// <summary>Seam: the remnant of the game for two.</summary>
public static partial class CustomNetworkManager
{
    public static bool is_running;
}

/// <summary>Seam: the parts of a world object that do something.</summary>
public partial class ComponentsManager
{
    public CraftComponent? craft;
    public BaseCharacterComponent character = new();
}

// Seam: what the shell asks of a world object.
public partial class WorldGameObject
{
    public bool is_body_storage => obj_id.StartsWith("corpse_bed") || obj_id.StartsWith("corpse_fridge");
    public bool is_autopsy_table => obj_id == "autopsi_table" || obj_id.Contains("mf_preparation");
    public bool is_soul_extractor_table => obj_id is "soul_extractor" or "soul_extractor_2" or "soul_extractor_3";
    public bool is_rat_cell => obj_id.StartsWith("rat_cell");

    public static void InitAllWorldWGOs()
    {
    }

    public void TeleportToGDPoint(string tag)
    {
        if (WorldMap.GetGDPointByGDTag(tag, log_if_null: true) is not { } point) return;
        Node.Position = point.Node.Position;
        CameraTools.MoveToPos(Node.Position);
    }

    [Runtime] public bool is_dead;
    [Runtime] public ComponentsManager components = new();

    /// <summary>Where texts about the object appear.</summary>
    public Vector3 bubble_pos => Node.Position3;

    public void Redraw()
    {
    }

    public void CustomUpdate()
    {
    }

    public void CustomFixedUpdate()
    {
    }

    public void CustomLateUpdate()
    {
    }

    public void RefreshPositionCache()
    {
    }

    public void UnEquipItem(Item item)
    {
    }

    public void Say(string text)
    {
    }
}

/// <summary>Seam: what can be pushed about.</summary>
public static partial class KickComponent
{
    public static void ResetAtGameStart()
    {
    }
}

/// <summary>Seam: scenes that belong to places in the world.</summary>
public static partial class SubsceneLoadManager
{
    public static void UnloadAllScenes()
    {
    }
}

/// <summary>Seam: the mark over an object.</summary>
public partial class WGOMark : Behaviour;

/// <summary>Seam: marks where a worker can stand at what is being built.</summary>
public partial class DockPointMarker : Behaviour;
