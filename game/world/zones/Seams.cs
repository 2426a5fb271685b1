using Hollowmere.Engine;

namespace Hollowmere;

// Seam: what zones and streaming ask of a world object.
public partial class WorldGameObject
{
    /// <summary>Comes before the object is switched off far from the camera: the thoughts of a mob stop.</summary>
    public void PreDisable()
    {
    }
}

public partial class BuildModeLogics
{
    /// <summary>Seam: what the player is just placing.</summary>
    public static WorldGameObject? floating_object => null;
}
