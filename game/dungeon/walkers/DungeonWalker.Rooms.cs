using Hollowmere.Engine;

namespace Hollowmere;

// Placing rooms, and leaving them by another door.
public partial class DungeonWalker
{
    private const float SIDE_WAY_FROM_ROOM_CHANCE = 0.15f;
    private const int MARGIN = 2;

    /// <summary>Puts the next room before him. The last one has no way on.</summary>
    public bool TryPlaceRoom(bool last_room)
    {
        if (placed_rooms.Count == rooms.Count) return Refuse(ref Dungeon.statistics.pre_placed_all_rooms);
        if (has_one_room_left && !last_room) return Refuse(ref Dungeon.statistics.pre_placing_not_last_room);
        var room = rooms[placed_rooms.Count];
        if (FindPlace(room) is not { } place) return false;
        if (place.x < MARGIN || place.y < MARGIN || place.x + room.room_width >= dunge.dungeon_width || place.y + room.room_height >= dunge.dungeon_height)
            return Refuse(ref Dungeon.statistics.touched_borders_4);

        steps_after_placed_room = failed_steps_after_placed_room = 0;
        room.PlaceAt(place, dunge);
        if (Dungeon.RandomRange(0f, 1f) < SIDE_WAY_FROM_ROOM_CHANCE && !TryBeginSideWay(room, place)) return false;
        if (!last_room && !SetNewPositionAfterRoomPlaced(room, place)) return Refuse(ref Dungeon.statistics.not_enough_exits_from_room);
        if (!TryMarkStepPattern())
        {
            GiveUp();
            return Refuse(ref Dungeon.statistics.can_not_mark_step_pattern_after_room_placing);
        }
        placed_rooms.Add(room);
        return true;
    }

    /// <summary>There must be free cells all around it but for the passage that leads to it.</summary>
    public bool RoomCanBePlaced(DungeonRoom room, IntVector2 place, Direction direction)
    {
        var (width, height) = (room.room_width, room.room_height);
        if (width < diameter || height < diameter)
        {
            Log.Error($"Wrong thickness! room.name=\"{room.room_interior?.name}\"; [width, height]=[{width}, {height}]; thickness={diameter}");
            return false;
        }
        for (var i = 0; i < dunge.room_borders; i++)
            if (!CheckBorders(width + (2 * i), height + (2 * i), new IntVector2(place.x - i, place.y - i), direction)) return false;
        return true;
    }

    public bool CheckBorders(int room_width, int room_height, IntVector2 place, Direction direction)
    {
        var (left, bottom, right, top) = (place.x - 1, place.y - 1, place.x + room_width, place.y + room_height);
        if (left < 0 || bottom < 0 || right >= dunge.dungeon_width - 1 || top >= dunge.dungeon_height - 1)
            return Refuse(ref Dungeon.statistics.touched_borders_5);

        // Going left, the right side is looked for by the height. Saved levels are built that way; for square rooms it is the same.
        var right_side = direction == Direction.Left ? place.x + room_height : right;
        for (var y = bottom; y <= top; y++)
        {
            var is_door = Math.Abs(y - cur_position.y) < thickness;
            if (!(is_door && direction == Direction.Right) && !dunge.IsEmptyCell(left, y)) return false;
            if (!(is_door && direction == Direction.Left) && !dunge.IsEmptyCell(right_side, y)) return false;
        }
        for (var x = left; x <= right; x++)
        {
            var is_door = Math.Abs(x - cur_position.x) < thickness;
            if (!(is_door && direction == Direction.Up) && !dunge.IsEmptyCell(x, bottom)) return false;
            if (!(is_door && direction == Direction.Down) && !dunge.IsEmptyCell(x, top)) return false;
        }
        return true;
    }

    /// <summary>He goes on outside one of the free doors.</summary>
    public bool SetNewPositionAfterRoomPlaced(DungeonRoom placed_room, IntVector2 room_place)
    {
        var exits = new List<IntVector2>[SIDES];
        for (var side = 0; side < SIDES; side++) exits[side] = GetEntersWithoutIntersections(placed_room, (Direction)side);
        var count = exits.Sum(static list => list.Count);
        if (count == 0) return false;

        // Later sides get more than their share. Saved levels are built that way.
        var drawn = Dungeon.RandomRange(0, count);
        IntVector2? exit = null;
        for (var side = 0; side < SIDES; side++)
        {
            if (drawn < exits[side].Count) (exit, cur_direction) = (exits[side][drawn], (Direction)side);
            else drawn -= exits[side].Count;
        }
        var door = exit! + room_place;
        cur_position = cur_direction switch
        {
            Direction.Left => new(door.x - 1, door.y + thickness - 1),
            Direction.Up => new(door.x + thickness - 1, door.y + 1),
            Direction.Right => new(door.x + 1, door.y + thickness - 1),
            _ => new(door.x + thickness - 1, door.y - 1),
        };
        placed_room.enters_coords.Add(exit!.Copy());
        return true;
    }

    /// <summary>The possible doors of one side that keep clear of those already used.</summary>
    public List<IntVector2> GetEntersWithoutIntersections(DungeonRoom placed_room, Direction direction) =>
        placed_room.GetPossibleEnters(direction, diameter).FindAll(enter => !placed_room.enters_coords.Exists(used =>
            used.x == enter.x ? Math.Abs(enter.y - used.y) <= diameter : used.y == enter.y && Math.Abs(enter.x - used.x) <= diameter));

    /// <summary>The first place where one of the room's doors meets the passage. The main walker's first room needs no door.</summary>
    private IntVector2? FindPlace(DungeonRoom room)
    {
        var enters = room.GetPossibleEnters((Direction)(((int)cur_direction + 2) % SIDES), diameter);
        foreach (var enter in enters)
        {
            var place = PlaceBehind(enter, room);
            if (!RoomCanBePlaced(room, place, cur_direction)) continue;
            if (!is_main_walker || placed_rooms.Count > 0) room.enters_coords.Add(enter.Copy());
            return place;
        }
        if (enters.Count == 0) Dungeon.statistics.pre_no_possible_enters++;
        else Dungeon.statistics.pre_not_found_proper_enter++;
        return null;
    }

    private IntVector2 PlaceBehind(IntVector2 enter, DungeonRoom room)
    {
        var (left, bottom) = (cur_position.x - thickness + 1, cur_position.y - thickness + 1);
        return cur_direction switch
        {
            Direction.Left => new(cur_position.x - room.room_width, bottom - enter.y),
            Direction.Right => new(cur_position.x + 1, bottom - enter.y),
            Direction.Up => new(left - enter.x, cur_position.y + 1),
            _ => new(left - enter.x, cur_position.y - room.room_height),
        };
    }

    /// <summary>False when that went wrong, and the whole attempt with it; true, too, when nobody waits.</summary>
    private bool TryBeginSideWay(DungeonRoom room, IntVector2 place)
    {
        if (FindWaitingWalker() is not { } waiting || !waiting.SetNewPositionAfterRoomPlaced(room, place) || waiting.TryMarkStepPattern()) return true;
        GiveUp();
        Log.Error($"Wrong placed sub walker: sub_walker={waiting.cur_position}; place_for_room={place}");
        return Refuse(ref Dungeon.statistics.not_correctly_placed_sub_walker_after_room_placing);
    }

    private static bool Refuse(ref int counter)
    {
        counter++;
        return false;
    }
}
