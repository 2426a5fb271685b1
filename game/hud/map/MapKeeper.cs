using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Where the keeper is on the map. In a house he is at its door, below at the hatch, and an hour down the road at his inn.</summary>
public sealed class MapKeeper : Behaviour
{
    [Names(Target.Object)] private const string HATCH = "under_hatch";

    /// <summary>Units of the map to a tile.</summary>
    public float scale = 5;

    /// <summary>The tile in the middle of the paper, and the last one in the east.</summary>
    public Vector2 middle;
    public float east;

    /// <summary>Stands for all that lies farther off.</summary>
    public Node inn = null!;

    public void Draw()
    {
        var place = Doorway.PlaceOutside(Where()) / SnorvConsts.GRID_SIZE;
        Node.LocalPosition = place.X > east ? inn.LocalPosition : ((place - middle) * scale).Round(1);
    }

    private static Vector2 Where()
    {
        var is_below = MainGame.me.dungeon_root.Alive() is { dungeon_is_loaded_now: true };
        return is_below && WorldMap.GetWorldGameObjectByObjId(HATCH, true).Alive() is { } hatch ? hatch.pos : MainGame.me.player.pos;
    }
}
