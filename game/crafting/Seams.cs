using Hollowmere.Engine;

namespace Hollowmere;

public sealed partial class CraftComponent
{
    // Seam: the worker goes back to where workers wait.
    private void SendWorkerAway() => wgo.linked_worker = null;
}
