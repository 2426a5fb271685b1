using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: shows a placeable item in hand beside the player.</summary>
public partial class EngineCallbacks : SnorvEngineCallbacks;

public sealed partial class CraftComponent
{
    // Seam: the worker goes back to where workers wait.
    private void SendWorkerAway() => wgo.linked_worker = null;
}
