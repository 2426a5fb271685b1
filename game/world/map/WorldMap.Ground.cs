using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// What one walks on.
public static partial class WorldMap
{
    private static readonly List<Collider> _underfoot = [];

    /// <summary>Of several ground sprites at a place the one on top.</summary>
    public static Ground.GroudType GetGroundType(Vector2 point)
    {
        Physics.OverlapPoint(point, _underfoot);
        var (type, highest) = (Ground.GroudType.None, -1);
        foreach (var collider in _underfoot)
        {
            if (collider.Get<Ground>() is not { } ground || collider.Get<SpriteView>() is not { } sprite || sprite.Layer.Index <= highest) continue;
            (type, highest) = (ground.type, sprite.Layer.Index);
        }
        return type;
    }
}
