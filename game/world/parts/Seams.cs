using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: the mark over an object.</summary>
public partial class WGOMark : Behaviour;

/// <summary>Seam: marks where a worker can stand at what is being built.</summary>
public partial class DockPointMarker : Behaviour;
