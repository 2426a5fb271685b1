/*
 * Turns a planned level into tiles, furnished rooms and mobs. DrawTexture sets tileset and _level
 * first, then calls ArrangeTiles, PlaceRooms and ActivateMobSpawners in that order, since the
 * spawners collected from the rooms are what the last one wakes. Passage cells pick their wall
 * through FindWall, which looks only at the neighbouring cells.
 */
using System.Numerics;
using Hollowmere.Engine;
using CellType = Hollowmere.Dungeon.CellType;
using WallType = Hollowmere.Tileset.WallType;

namespace Hollowmere;

// Passages, rooms and those who live there. All draws follow those of the level's plan.
public partial class TextureDrawer
{
    public void ArrangeTiles(CellType[,] dunge_matrix)
    {
        if (tileset is null) return;
        Log.Info("#dgen# Started arranging tiles.");
        // The outermost cells are skipped because FindWall reads all eight neighbours and would
        // run off the matrix there.
        for (var x = 1; x < Dungeon.STRIDE - 1; x++)
            for (var y = 1; y < Dungeon.STRIDE - 1; y++)
                if (dunge_matrix[x, y] == CellType.Corridor && TryPutTile(FindWall(dunge_matrix, x, y), x, y)) TryPutTile(WallType.Floor, x, y);
    }

    public void PlaceRooms(Dungeon generated_dungeon, out List<MobSpawner> mob_spawners, List<SavedDungeonObject> saved_objs)
    {
        mob_spawners = [];
        if (tileset is null) return;
        foreach (var walker in generated_dungeon.sub_walkers.Prepend(generated_dungeon.main_walker))
        {
            foreach (var room in walker.placed_rooms)
            {
                // The first room of each walker counts as a first room, not just that of the main
                // one.
                room.room_interior!.DrawRoom(_level!, room.coords!.ToVector2(), room.enters_coords, walker.real_thickness, tileset,
                    out var spawners, saved_objs, is_first_room: ReferenceEquals(room, walker.placed_rooms[0]));
                mob_spawners.AddRange(spawners);
            }
        }
    }

    public static List<WorldGameObject> ActivateMobSpawners(List<MobSpawner> mob_spawners, int dungeon_level, List<SavedDungeonObject>? saved_objs)
    {
        var mobs = new List<WorldGameObject>();
        foreach (var spawner in mob_spawners)
        {
            spawner.ActivateSpawner(dungeon_level, saved_objs ?? []);
            mobs.AddRange(spawner.spawned_mobs);
        }
        return mobs;
    }

    /// <summary>Which wall a cell of a passage needs, by what lies around it.</summary>
    public static WallType FindWall(CellType[,] cells, int x, int y)
    {
        bool IsOpen(int dx, int dy) => cells[x + dx, y + dy] != CellType.Nothing;
        var (left, right, down, up) = (IsOpen(-1, 0), IsOpen(1, 0), IsOpen(0, -1), IsOpen(0, 1));
        // Closed on both sides, a cell has no single wall that fits, even if the way goes on up or
        // down.
        if (!left && !right) return WallType.Unknown;
        if (!left) return (down, up) switch { (true, true) => WallType.Left, (true, _) => WallType.CornerOutUpLeft, (_, true) => WallType.CornerOutDownLeft, _ => WallType.Unknown };
        if (!right) return (down, up) switch { (true, true) => WallType.Right, (true, _) => WallType.CornerOutUpRight, (_, true) => WallType.CornerOutDownRight, _ => WallType.Unknown };
        // Here left and right are open: with down open and up closed the wall is Up, with both
        // closed Unknown.
        if (!down || !up) return down ? WallType.Up : up ? WallType.Down : WallType.Unknown;
        // All four sides are open from here on, so only a closed diagonal matters. The corner is
        // named after the opposite side: closed at up-right (1, 1) gives CornerInDownLeft. The
        // first closed diagonal found wins.
        if (!IsOpen(1, 1)) return WallType.CornerInDownLeft;
        if (!IsOpen(1, -1)) return WallType.CornerInUpLeft;
        if (!IsOpen(-1, 1)) return WallType.CornerInDownRight;
        return IsOpen(-1, -1) ? WallType.Unknown : WallType.CornerInUpRight;
    }

    private bool TryPutTile(WallType type, int x, int y)
    {
        // A missing wall prefab still counts as success, so that ArrangeTiles goes on to lay the
        // floor.
        if (tileset!.GetTilePrefab(type, out var mirror) is not { } tile) return type != WallType.Floor;
        var made = tile.Node.Copy(_level, active: true);
        made.LocalPosition = new Vector2(x, y);
        // Multiplying flips X but keeps whatever scale the prefab has.
        if (mirror) made.LocalScale *= new Vector2(-1, 1);
        return true;
    }
}
