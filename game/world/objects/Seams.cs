using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

public partial class WorldGameObject
{
    // Seam: an eye for what is wrong with a body.
    public bool CanSeeDarkness() => true;
}

/// <summary>Seam: special looks of graves, gardens and stores, which show what is in them.</summary>
public partial class CustomDrawers(WorldGameObject wgo)
{
    private readonly WorldGameObject _wgo = wgo;

    public void OnObjectRedraw(bool force_redraw)
    {
    }
}
