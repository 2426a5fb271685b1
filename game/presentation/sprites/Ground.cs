using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Says what a ground sprite with a collider feels like underfoot.</summary>
public sealed class Ground : Behaviour
{
    public enum GroudType
    {
        None = 0,
        Grass = 1,
        Dirt = 2,
        Sand = 3,
        Swamp = 4,
        Rocks = 5,
        Shit = 6,
        Rug = 100,
        Wood = 101,
    }

    public GroudType type;
}
