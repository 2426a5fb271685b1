/*
 * Answers the calls of the streaming system mostly without doing anything. The ChunkManager
 * methods below are empty, GameAwakenerEngine reports itself finished from the start, and
 * SubsceneLoadManager has no points to give. Real work is done only in ChunkedGameObject, which
 * carries four activity flags to and from a save record and switches a freshly spawned node on.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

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

    public static void OnAddNewObject(ChunkedGameObject go)
    {
    }

    public static void OnDestroyObject(ChunkedGameObject go)
    {
    }
}

/// <summary>Seam: an object that the chunk manager may switch off.</summary>
public partial class ChunkedGameObject : Behaviour
{
    public bool always_active;
    [Runtime] public bool active_now_because_of_movement;
    [Runtime] public bool active_now_because_of_events;
    [Runtime] public bool active_now_because_of_work;

    public void Init(bool init_after_change_wgo)
    {
    }

    public void RecalculateChunk()
    {
    }

    public void RescanAStar()
    {
    }

    /// <summary>
    /// Nothing else here switches the node on, so without this an object spawned inactive would
    /// stay so.
    /// </summary>
    public void OnJustSpawnedWGO() => Node.SetActive(true);

    public void ResetAtTheBeginning()
    {
    }

    /// <summary>
    /// DeserializeChunk reads the same four flags back. A new one needs a line in both methods and
    /// a field in SerializableChunk, or it is lost with the save.
    /// </summary>
    public SerializableWGO.SerializableChunk SerializeChunk() => new()
    {
        always_active = always_active,
        active_now_because_of_movement = active_now_because_of_movement,
        active_now_because_of_events = active_now_because_of_events,
        active_now_because_of_work = active_now_because_of_work,
    };

    public void DeserializeChunk(in SerializableWGO data)
    {
        // Overwrites rather than merges: a false in the record clears a flag that is already set.
        always_active = data.chunk.always_active;
        active_now_because_of_movement = data.chunk.active_now_because_of_movement;
        active_now_because_of_events = data.chunk.active_now_because_of_events;
        active_now_because_of_work = data.chunk.active_now_because_of_work;
    }
}

/// <summary>Seam: wakes objects that were kept in a simple form.</summary>
public static partial class GameAwakenerEngine
{
    /// <summary>
    /// True from the start, so a caller that waits for the end goes on at once. Both counts are 0,
    /// so a share must not be taken by dividing by them.
    /// </summary>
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

/// <summary>Seam: scenes that belong to places in the world.</summary>
public static partial class SubsceneLoadManager
{
    public static List<GDPoint> GetGDPoints() => [];

    public static void UnloadAllScenes()
    {
    }
}
