/*
 * Holds the look and sound of one kind of level and finds the tile for a piece of wall or floor.
 * GetTilePrefab turns a WallType into one of the lists and a mirror flag, then lets that list
 * choose a tile by weight. The caller has to flip the tile itself when the flag is set.
 * LoadDefault gives the set to fall back on where a level names none.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One of the kinds of levels: its name, what is heard there, its walls and floors. Right sides can be mirrored left ones.</summary>
[Shared]
public sealed class Tileset
{
    public const string DEFAULT_TILESET_NAME = "DungeonTileset";
    public const string TILESET_PATH = "Dungeon/Tilesets/";

    /// <summary>A text.</summary>
    public string title = "";

    [Names(Target.Music)] public string music = "dungeon";

    /// <summary>A clip of the playlist "ambient".</summary>
    public string ambient = "dungeon_loop";

    public Ground.GroudType ground = Ground.GroudType.Rocks;

    /// <summary>What hangs on bare walls, in turn; an empty name leaves a gap.</summary>
    public List<string> trims = [];

    /// <summary>
    /// A list left null yields no tile, and whoever asked has to cope with the null.
    /// </summary>
    public WSOList? wall_up, wall_down, wall_left;
    /// <summary>
    /// While a mirror flag is set, the right list beside it is not looked at: the left one serves
    /// both sides.
    /// </summary>
    public bool wall_right_mirror;
    public WSOList? wall_right;
    public WSOList? wall_corner_out_up_left;
    public bool wall_corner_out_up_right_mirror;
    public WSOList? wall_corner_out_up_right;
    public WSOList? wall_corner_out_down_left;
    public bool wall_corner_out_down_right_mirror;
    public WSOList? wall_corner_out_down_right;
    public WSOList? wall_corner_in_up_left;
    public bool wall_corner_in_up_right_mirror;
    public WSOList? wall_corner_in_up_right;
    public WSOList? wall_corner_in_down_left;
    public bool wall_corner_in_down_right_mirror;
    public WSOList? wall_corner_in_down_right;
    public WSOList? floor;

    /// <summary>
    /// Unknown stands for "no tile here": GetTilePrefab answers it with null, and that is how a
    /// passage's opening into a room is kept free of wall.
    /// </summary>
    public enum WallType
    {
        Unknown = 0,
        Up = 1,
        Down = 2,
        Left = 3,
        Right = 4,
        CornerOutUpLeft = 5,
        CornerOutUpRight = 6,
        CornerOutDownLeft = 7,
        CornerOutDownRight = 8,
        CornerInUpLeft = 9,
        CornerInUpRight = 10,
        CornerInDownLeft = 11,
        CornerInDownRight = 12,
        Floor = 13,
    }

    public static Tileset? LoadDefault() => Resources.Load<Tileset>(TILESET_PATH + DEFAULT_TILESET_NAME);

    /// <summary>
    /// For Right with wall_right_mirror set, the tile comes from wall_left and need_mirror is true;
    /// with the flag off it comes from wall_right and need_mirror is false. The flag is given even
    /// when the tile turns out null. A value outside of the enum throws.
    /// </summary>
    public WorldSimpleObject? GetTilePrefab(WallType wall_type, out bool need_mirror)
    {
        (var list, need_mirror) = wall_type switch
        {
            WallType.Unknown => (null, false),
            WallType.Up => (wall_up, false),
            WallType.Down => (wall_down, false),
            WallType.Left => (wall_left, false),
            WallType.Floor => (floor, false),
            WallType.CornerOutUpLeft => (wall_corner_out_up_left, false),
            WallType.CornerOutDownLeft => (wall_corner_out_down_left, false),
            WallType.CornerInUpLeft => (wall_corner_in_up_left, false),
            WallType.CornerInDownLeft => (wall_corner_in_down_left, false),
            WallType.Right => Mirrored(wall_right_mirror, wall_left, wall_right),
            WallType.CornerOutUpRight => Mirrored(wall_corner_out_up_right_mirror, wall_corner_out_up_left, wall_corner_out_up_right),
            WallType.CornerOutDownRight => Mirrored(wall_corner_out_down_right_mirror, wall_corner_out_down_left, wall_corner_out_down_right),
            WallType.CornerInUpRight => Mirrored(wall_corner_in_up_right_mirror, wall_corner_in_up_left, wall_corner_in_up_right),
            WallType.CornerInDownRight => Mirrored(wall_corner_in_down_right_mirror, wall_corner_in_down_left, wall_corner_in_down_right),
            _ => throw new ArgumentOutOfRangeException(nameof(wall_type), wall_type, "There is no such wall"),
        };
        // A list of two or more tiles takes one draw from the level's chance, a shorter or missing
        // one takes none. Giving a second tile to a list of one therefore shifts every later draw
        // of a saved seed.
        return list?.GetRandomWSO();
    }

    private static (WSOList?, bool) Mirrored(bool mirror, WSOList? left, WSOList? right) => (mirror ? left : right, mirror);
}
