using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A thing of the world without the life of a world object: a wall or a floor of the dungeon, a spawner.</summary>
public partial class WorldSimpleObject : Behaviour
{
    public enum WSOType
    {
        Nothing = -1,
        WallStraight = 0,
        WallCorner = 1,
        Floor = 2,
        Spawner = 3,
        InteriorFence = 4,
        InteriorColumn = 5,
    }

    public WSOType wso_type = WSOType.Nothing;

    [Runtime] public long unique_id = -1;
}
