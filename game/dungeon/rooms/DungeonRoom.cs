/*
 * Ties a room's interior to its place in one attempt at a level. Until it is placed,
 * TryChangeRoomInterior may swap the interior for another that fits the same wishes; PlaceAt then
 * fixes the coordinates and marks its cells in the shared grid. Width and height are taken over
 * from the interior.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A room of one attempt at a level.</summary>
public sealed class DungeonRoom
{
    private const int SMALLEST = 3;
    private const int CHANGING_TRIES = 25;

    /// <summary>What the level's design asks for; -1 and empty texts leave a choice.</summary>
    public int given_biom_type = -1;
    public string given_room_type = "";
    public int given_room_size = -1;
    public string given_room_interior_name = "";

    public int room_width, room_height;
    public DungeonRoomInterior? room_interior;
    public List<DungeonRoomInterior> wrong_room_interiors = [];
    public bool is_placed;

    /// <summary>Its lower left cell.</summary>
    public IntVector2? coords;

    /// <summary>The doors that are used, counted from its lower left cell.</summary>
    public List<IntVector2> enters_coords = [];

    public DungeonRoom(DungeonRoomInterior? room_interior)
    {
        if (room_interior is null) Log.Error("Can not create DungeonRoom: Room interor is null!");
        else Furnish(room_interior);
    }

    /// <summary>
    /// Only the interior goes along: the copy is not placed, has no doors in use and carries none
    /// of the design's wishes.
    /// </summary>
    public DungeonRoom Copy() => new(room_interior);

    public bool IsCorrectRoom() => room_width >= SMALLEST && room_height >= SMALLEST && room_interior is not null;

    public List<IntVector2> GetPossibleEnters(DungeonWalker.Direction side, int corridor_diameter) =>
        room_interior?.GetPossibleEnters(side, corridor_diameter)?.list ?? [];

    public void PlaceAt(IntVector2 place, Dungeon dunge)
    {
        (coords, is_placed) = (place, true);
        // Cells that fall outside of the level are skipped and only counted in the statistics.
        for (var x = 0; x < room_width; x++)
            for (var y = 0; y < room_height; y++) dunge.TrySetCellType(place.x + x, place.y + y, Dungeon.CellType.Room);
    }

    /// <summary>Becomes another room of the wanted kind that has a door on one side, unless it is placed already.</summary>
    public bool TryChangeRoomInterior(DungeonWalker.Direction dir, int cor_diam, List<DungeonRoom> blacklist)
    {
        if (is_placed || coords is not null || enters_coords.Count > 0) return false;
        // Noted before the search, so the present interior stays ruled out for later calls even if
        // this one finds nothing.
        if (room_interior is not null) wrong_room_interiors.Add(room_interior);
        if (DungeonRoomsContainer.me is not { } container)
        {
            Log.Error("Rooms Container is null!");
            return false;
        }
        // A room that was asked for by name can't become another.
        if (given_room_interior_name != "") return false;
        var candidates = container.GetRooms((DungeonRoomInterior.BiomType)given_biom_type, given_room_type, (DungeonRoomInterior.RoomSize)given_room_size);
        if (candidates is not { Count: > 0 }) return false;
        // Each try takes a draw and may hit the same candidate again, so false means that 25 tries
        // found none, not that none exists. The number of tries and the order of the candidates
        // both shape what a saved seed leads to.
        for (var i = 0; i < CHANGING_TRIES; i++)
        {
            if (DungeonRoomInterior.GetRoomInterior(candidates[Dungeon.RandomRange(0, candidates.Count)]) is not { } other) return false;
            if (other.GetPossibleEnters(dir, cor_diam) is not { list.Count: > 0 }) continue;
            // The blacklist compares interiors, not rooms: two rooms with the same interior count
            // as one.
            if (wrong_room_interiors.Contains(other) || blacklist.Exists(room => ReferenceEquals(room.room_interior, other))) continue;
            Furnish(other);
            return true;
        }
        return false;
    }

    /// <summary>
    /// Sets all three together, so the measures can't fall out of step with the interior.
    /// </summary>
    private void Furnish(DungeonRoomInterior interior) => (room_interior, room_width, room_height) = (interior, interior.room_width, interior.room_height);
}
