using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: the relation to whom the player stands before.</summary>
public static partial class RelationGUI
{
    public static void Open(WorldGameObject wgo)
    {
    }

    public static void Hide()
    {
    }
}
