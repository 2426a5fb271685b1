using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Small things on open ground, over which nobody stumbles. As with the trims of the walls, the place decides.</summary>
internal sealed class Litter(Node level, List<Sprite> sprites)
{
    /// <summary>One of so many cells has something.</summary>
    private const int SPARSE = 8;

    private const int RIGHT = 73;
    private const int UP = 151;
    private const int NEXT = 3;

    /// <summary>So near to something else nothing lies, in cells.</summary>
    private const float CLEAR = 1;

    private readonly List<Vector2> _taken = [.. from thing in level.GetAllBelow<Behaviour>()
        where thing is WorldGameObject { obj_def.type: not ObjectDefinition.ObjType.Mob } or WorldSimpleObject { wso_type: WorldSimpleObject.WSOType.Nothing }
        select thing.Node.LocalPosition];

    public void Strew(Dungeon.CellType[,] cells)
    {
        for (var x = 1; x < Dungeon.STRIDE - 1; x++)
            for (var y = 1; y < Dungeon.STRIDE - 1; y++)
            {
                var mixed = (x * RIGHT ^ y * UP) >> 1;
                if (mixed % SPARSE != 0 || !IsOpen(cells, x, y)) continue;
                var place = new Vector2(x + (mixed % 5 - 2) / 8f, y + (mixed % 3 - 1) / 6f);
                if (_taken.Exists(thing => Vector2.Distance(thing, place) < CLEAR)) continue;
                var view = Node.Create("litter", level).Add<SpriteView>();
                view.Node.LocalPosition = place;
                (view.Layer, view.Sprite) = (SortingLayer.Named("on_ground"), sprites[(x + y * NEXT) % sprites.Count]);
            }
    }

    private static bool IsOpen(Dungeon.CellType[,] cells, int x, int y)
    {
        for (var dx = -1; dx <= 1; dx++)
            for (var dy = -1; dy <= 1; dy++)
                if (cells[x + dx, y + dy] == Dungeon.CellType.Nothing) return false;
        return true;
    }
}
