using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Floors;

/// <summary>
/// Finds where passages can enter a room: stretches of plain wall with nothing solid behind them. Works on things that
/// stand in tiles, the middle of the room's lower left cell being the origin.
/// </summary>
public sealed class DungeonRoomInteriorEditor(int room_width, int room_height)
{
    private const float CHECK_COLLIDER_DEPTH = 0.5f, DOWN_CHECK_COLLIDER_DEPTH = 1.25f;

    /// <summary>Why enters were taken away, a line each.</summary>
    public List<string> Report { get; } = [];

    /// <summary>Nothing may stand before the room's own corner.</summary>
    public static bool IsCorrectCoords(IEnumerable<Vector2> places) => places.All(place => place is { X: >= 0, Y: >= 0 });

    /// <summary>1 where a straight wall stands.</summary>
    public int[,] GenerateInteriorMatrix(IEnumerable<(WorldSimpleObject Thing, Vector2 Place)> wsos)
    {
        var matrix = new int[room_width, room_height];
        foreach (var (thing, place) in wsos)
            if (thing.wso_type == WorldSimpleObject.WSOType.WallStraight) matrix[(int)MathF.Floor(place.X), (int)MathF.Floor(place.Y)] = 1;
        return matrix;
    }

    /// <summary>A list for each side: left, up, right, down.</summary>
    public List<List<IntVector2>>? FindPossibleEnters(int[,] matrix, int width)
    {
        if (width <= 0)
        {
            Log.Error("Corridor width can not be less than 1!");
            return null;
        }
        if (room_height < width + 2 && room_width < width + 2)
        {
            Log.Error($"Corridor width can not be more than (room_height/2 - 1)! {width}");
            return null;
        }
        List<IntVector2> left = [], up = [], right = [], down = [];
        var (last_x, last_y) = (room_width - 1, room_height - 1);
        for (int x = 1; x < room_width - width; x++)
        {
            if (IsWall(x, 0, 1, 0)) down.Add(new(x, 0));
            if (IsWall(x, last_y, 1, 0)) up.Add(new(x, last_y));
        }
        for (int y = 1; y < room_height - width; y++)
        {
            if (IsWall(0, y, 0, 1)) left.Add(new(0, y));
            if (IsWall(last_x, y, 0, 1)) right.Add(new(last_x, y));
        }
        return [left, up, right, down];

        bool IsWall(int x, int y, int dx, int dy) => Enumerable.Range(0, width).All(i => matrix[x + i * dx, y + i * dy] == 1);
    }

    /// <summary>Takes away those that something solid would bar. Walls and floors are no obstacles.</summary>
    public void CheckPossibleEntersWithColliders(List<List<IntVector2>> enters, int width, IReadOnlyCollection<(string Name, Rect Area)> solid)
    {
        for (var side = DungeonWalker.Direction.Left; side <= DungeonWalker.Direction.Down; side++)
        {
            var within = side switch
            {
                DungeonWalker.Direction.Left => new Vector2(CHECK_COLLIDER_DEPTH, width - 1),
                DungeonWalker.Direction.Up => new(width - 1, -CHECK_COLLIDER_DEPTH),
                DungeonWalker.Direction.Right => new(-CHECK_COLLIDER_DEPTH, width - 1),
                _ => new(width - 1, DOWN_CHECK_COLLIDER_DEPTH),
            };
            enters[(int)side].RemoveAll(enter =>
            {
                var from = enter.ToVector2();
                var area = Rect.Between(Vector2.Min(from, from + within), Vector2.Max(from, from + within));
                string blockers = string.Join(", ", solid.Where(thing => thing.Area.Overlaps(area)).Select(thing => thing.Name));
                if (blockers != "") Report.Add($"{side} {width} {enter}: {blockers}");
                return blockers != "";
            });
        }
    }
}
