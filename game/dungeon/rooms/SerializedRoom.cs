/*
 * Describes a room by biome, type, size and name, and turns that description into a path, a check
 * or a DungeonRoom. GetRoom lets Choose settle on one room and loads its interior; IsKnown asks
 * whether there is one, without drawing. Both read the fields from the broadest to the narrowest,
 * and the first one left open makes those after it count for nothing.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Names a room's interior, or only says what kind is wanted.</summary>
public sealed class SerializedRoom
{
    /// <summary>
    /// Shared by all instances and keyed by the field values, so changing a field leads to another
    /// entry, not to a stale path.
    /// </summary>
    private static readonly Dictionary<(string, DungeonRoomInterior.RoomSize, DungeonRoomInterior.BiomType, string), string> _names_hash = [];

    public string room_type = "";
    public DungeonRoomInterior.RoomSize room_size = DungeonRoomInterior.RoomSize.Unknown;
    public DungeonRoomInterior.BiomType biom_type = DungeonRoomInterior.BiomType.Unknown;
    public string preset_name = "";

    public string GetFilename()
    {
        var key = (room_type, room_size, biom_type, preset_name);
        if (!_names_hash.TryGetValue(key, out var path))
            _names_hash[key] = path = $"Dungeon/Rooms/{biom_type}/{room_type}/{room_size}/{preset_name}";
        return path;
    }

    /// <summary>Some room of this kind exists.</summary>
    public bool IsKnown()
    {
        if (biom_type == DungeonRoomInterior.BiomType.Unknown) return DungeonRoomsContainer.me is { rooms_list.Count: > 0 };
        if (preset_name != "" && room_type != "" && room_size != DungeonRoomInterior.RoomSize.Unknown) return DungeonRoomInterior.GetRoomInterior(this) is not null;
        return DungeonRoomsContainer.me?.GetRooms(biom_type, room_type, room_size) is { Count: > 0 };
    }

    /// <summary>Draws once if there is a choice.</summary>
    public DungeonRoom? GetRoom()
    {
        if (DungeonRoomsContainer.me is not { } container)
        {
            Log.Error("Rooms Container is null!");
            return null;
        }
        // A failed choice or load still gives a room, built around null; null itself comes back
        // only without a container. The given_ fields keep what was asked for, not what was drawn.
        return new DungeonRoom(Choose(container) is { } chosen ? DungeonRoomInterior.GetRoomInterior(chosen) : null)
        {
            given_biom_type = (int)biom_type,
            given_room_type = room_type,
            given_room_size = (int)room_size,
            given_room_interior_name = preset_name,
        };
    }

    private SerializedRoom? Choose(DungeonRoomsContainer container)
    {
        if (biom_type == DungeonRoomInterior.BiomType.Unknown) return container.GetAbsolutelyRandomRoomName();
        if (room_type == "") return container.GetRandomRoomName(biom_type);
        if (room_size == DungeonRoomInterior.RoomSize.Unknown) return container.GetRandomRoomName(biom_type, room_type);
        // A full description stands for itself and uses up no draw.
        return preset_name == "" ? container.GetRandomRoomName(biom_type, room_type, room_size) : this;
    }
}
