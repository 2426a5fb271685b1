using System.Numerics;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>Seam: fits a window to the phone's screen. So far none is fitted, so no tap lies beside one.</summary>
public sealed partial class AndroidResponsiveMenus : Behaviour
{
    public bool IsOutside(Vector2 screenPoint) => false;
}
