using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: the parts of a world object that do something.</summary>
public partial class ComponentsManager
{
    public CraftComponent? craft;
    public BaseCharacterComponent character = new();
}

/// <summary>Seam: what can be pushed about.</summary>
public static partial class KickComponent
{
    public static void ResetAtGameStart()
    {
    }
}
