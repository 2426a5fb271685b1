using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Holds what is moved with something else, as stools are with their table.</summary>
public interface IBelongings
{
    WorldGameObject? FindOwner(Node thing);
}
