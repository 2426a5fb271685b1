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
