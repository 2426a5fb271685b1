using System.Numerics;
using Hollowmere.Engine;
using WallType = Hollowmere.Tileset.WallType;

namespace Hollowmere;

/// <summary>
/// Hangs something on the far walls that the plans leave bare, in passages too. The place decides what, so no chance is
/// drawn and nothing of it needs to be saved.
/// </summary>
internal sealed class WallTrims(Node level, List<string> trims)
{
    /// <summary>Cells from one to the next.</summary>
    private const float APART = 1.5f;

    private const float FOOT = -0.06f;
    private const float GAP = 0.15f;
    private const float LAMP = 0.3f;

    /// <summary>The pixels of a sprite that make a cell.</summary>
    private const float CELL = 48;

    /// <summary>How far before a wall things still hide it, in cells.</summary>
    private const float BEFORE = 1.3f;

    private readonly List<(Vector2 Place, float Half)> _taken = [.. from thing in level.GetAllBelow<Behaviour>()
        where thing is WorldGameObject { obj_def.type: not ObjectDefinition.ObjType.Mob } or WorldSimpleObject { wso_type: WorldSimpleObject.WSOType.Nothing }
        select (thing.Node.LocalPosition, HalfOf(thing.Node))];

    public void Hang(Dungeon.CellType[,] cells)
    {
        if (trims.Count == 0) return;
        for (var y = 1; y < Dungeon.STRIDE - 1; y++)
            for (var x = 1; x < Dungeon.STRIDE - 1; x++)
            {
                var begin = x;
                while (x < Dungeon.STRIDE - 1 && cells[x, y] != Dungeon.CellType.Nothing && TextureDrawer.FindWall(cells, x, y) == WallType.Up) x++;
                if (x > begin) Fill(begin - 0.5f, x - 0.5f, y);
            }
    }

    private void Fill(float from, float to, int y)
    {
        for (var slot = (int)MathF.Ceiling(from / APART); slot * APART < to; slot++)
        {
            var (x, name) = (slot * APART, trims[(slot + y) % trims.Count]);
            if (name == "" || Resources.Load<WorldSimpleObject>($"objects/WorldSimpleObjects/{name}") is not { } trim) continue;
            var half = HalfOf(trim.Node);
            if (x - half < from || x + half > to || IsTaken(x, y, half)) continue;
            trim.Node.Copy(level, active: true).LocalPosition = new Vector2(x, y + FOOT);
        }
    }

    private bool IsTaken(float x, int y, float half)
    {
        foreach (var (place, width) in _taken)
            if (place.Y > y - BEFORE && place.Y < y + 1 && MathF.Abs(place.X - x) < half + width + GAP) return true;
        return false;
    }

    /// <summary>Lamps want the wall for themselves: a row of them would leave no dark.</summary>
    private static float HalfOf(Node thing) =>
        Math.Max(thing.GetBelow<BoxCollider>()?.Size.X ?? 1, (thing.GetBelow<SpriteView>()?.Sprite?.Width ?? 0) / CELL) / 2 + (thing.GetBelow<PointLight>() is null ? 0 : LAMP);
}
