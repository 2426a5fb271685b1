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

/// <summary>Seam: scenes that belong to places in the world.</summary>
public static partial class SubsceneLoadManager
{
    public static void UnloadAllScenes()
    {
    }
}
