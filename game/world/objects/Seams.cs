using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

public partial class WorldGameObject
{
    // Seam: an eye for what is wrong with a body.
    public bool CanSeeDarkness() => true;
}
