namespace Hollowmere;

/// <summary>Seam: wears items out.</summary>
public static partial class ItemsDurabilityManager
{
    public static void EveryFrameUpdate(float delta_time)
    {
    }
}
