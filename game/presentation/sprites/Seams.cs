using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: lamps and fires.</summary>
public static partial class DynamicLights
{
    public static void SearchForLightsInDestroyedObject(Node go)
    {
    }

    public static void Init()
    {
    }
}

/// <summary>Seam: the shadows at hand.</summary>
public static partial class ShadowsPool
{
    public static void Init()
    {
    }
}

/// <summary>Seam: the shadows that follow the sun.</summary>
public static partial class ObjectDynamicShadow
{
    public static void InitOnGameStart()
    {
    }
}
