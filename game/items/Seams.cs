using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: wears items out.</summary>
public static partial class ItemsDurabilityManager
{
    public static void Stop()
    {
    }

    public static void EveryFrameUpdate(float delta_time)
    {
    }
}

/// <summary>Seam: what lies on the ground.</summary>
public static partial class DropsList
{
    public static void RemoveAllDropsFromTheScene()
    {
    }
}

/// <summary>Seam: the names of what was picked up.</summary>
public static partial class DropResHint
{
    public static void DestroyAll()
    {
    }
}

/// <summary>Seam: an item that lies on the ground.</summary>
public partial class DropResGameObject : Behaviour;
