using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Remembers where a widget stood before it began to slide.</summary>
public sealed class StartWidgetPos : Behaviour
{
    public Vector3 pos;
}
