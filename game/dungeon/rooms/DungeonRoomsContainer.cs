/*
 * Indexes the catalogue of rooms by biome, type and size, and draws random rooms from it.
 * rooms_list is the source; FillRoomsDictionary builds the nested dictionary from it, and GetRooms
 * has that done on first use. GetRandomRoomName draws from what GetRooms returns, so the order of
 * the entries decides which room a drawn number means. The static methods work on the container
 * that me loads, and log an error when there is none.
 */
using Hollowmere.Engine;
using BiomType = Hollowmere.DungeonRoomInterior.BiomType;
using RoomSize = Hollowmere.DungeonRoomInterior.RoomSize;

namespace Hollowmere;

/// <summary>The catalogue of all room interiors. Its order is part of what rebuilds a saved level.</summary>
[Shared]
public sealed class DungeonRoomsContainer
{
    public const string ASSET_NAME = "Dungeon/Rooms/DungeonRoomsContainer";

    private const string MISSING = "Can not fill rooms dictionary: Container is null!!!";

    public List<SerializedRoom> rooms_list = [];

    /// <summary>
    /// Biome, then type, then size, then names. Ordered, because a draw picks by position: types A,
    /// B, A within one biome of rooms_list come out of GetRooms as A, A, B.
    /// </summary>
    private OrderedDictionary<BiomType, OrderedDictionary<string, OrderedDictionary<RoomSize, List<string>>>>? _rooms_dictionary;

    public static DungeonRoomsContainer? me => Resources.Load<DungeonRoomsContainer>(ASSET_NAME);

    public static void FillRoomsDict()
    {
        if (me is { } container) container.FillRoomsDictionary();
        else Log.Error(MISSING);
    }

    public static bool NeedFillDictionary()
    {
        if (me is { } container) return container.NeedFillDict();
        Log.Error(MISSING);
        return true;
    }

    /// <summary>
    /// Looks only for a missing dictionary: rooms added to rooms_list after a fill stay unseen
    /// until FillRoomsDictionary runs again.
    /// </summary>
    public bool NeedFillDict() => _rooms_dictionary is null;

    public void FillRoomsDictionary()
    {
        _rooms_dictionary = [];
        foreach (var room in rooms_list)
        {
            var names = GetOrAdd(GetOrAdd(GetOrAdd(_rooms_dictionary, room.biom_type), room.room_type), room.room_size);
            // A name must be unique within its biome, type and size. A second one is logged and
            // left out, so it gets no extra weight when GetRooms supplies the choice.
            if (names.Contains(room.preset_name)) Log.Error($"Found dublicate room name: {room.preset_name}");
            else names.Add(room.preset_name);
        }
        Log.Info("Filled Rooms Dictionary.");
    }

    /// <summary>Without a type, all rooms of the biome, whatever size is wanted. Null when the catalogue knows no such kind.</summary>
    public List<SerializedRoom>? GetRooms(BiomType biom_type, string room_type, RoomSize room_size)
    {
        if (NeedFillDict()) FillRoomsDictionary();
        if (biom_type == BiomType.Unknown || !_rooms_dictionary!.TryGetValue(biom_type, out var types)) return null;
        if (string.IsNullOrEmpty(room_type)) return [.. types.SelectMany(type => RoomsOf(biom_type, type.Key, type.Value))];
        if (!types.TryGetValue(room_type, out var sizes)) return null;
        if (room_size == RoomSize.Unknown) return [.. RoomsOf(biom_type, room_type, sizes)];
        return sizes.TryGetValue(room_size, out var names) ? [.. RoomsOf(biom_type, room_type, room_size, names)] : null;
    }

    /// <summary>Draws only if there is something to choose from.</summary>
    public SerializedRoom? GetRandomRoomName(BiomType biom_type, string room_type = "", RoomSize room_size = RoomSize.Unknown)
    {
        if (biom_type == BiomType.Unknown) return GetAbsolutelyRandomRoomName();
        return GetRooms(biom_type, room_type, room_size) is { Count: > 0 } rooms ? rooms[Dungeon.RandomRange(0, rooms.Count)] : null;
    }

    /// <summary>
    /// Takes the entry straight from rooms_list, which must not be empty.
    /// </summary>
    public SerializedRoom GetAbsolutelyRandomRoomName() => rooms_list[Dungeon.RandomRange(0, rooms_list.Count)];

    private static IEnumerable<SerializedRoom> RoomsOf(BiomType biom_type, string room_type, OrderedDictionary<RoomSize, List<string>> sizes) =>
        sizes.SelectMany(size => RoomsOf(biom_type, room_type, size.Key, size.Value));

    /// <summary>
    /// Makes new objects from the keys, so changing a result does not touch the entries of
    /// rooms_list.
    /// </summary>
    private static IEnumerable<SerializedRoom> RoomsOf(BiomType biom_type, string room_type, RoomSize room_size, List<string> names) =>
        names.Select(name => new SerializedRoom { biom_type = biom_type, room_type = room_type, room_size = room_size, preset_name = name });

    private static TValue GetOrAdd<TKey, TValue>(OrderedDictionary<TKey, TValue> all, TKey key) where TKey : notnull where TValue : new()
    {
        if (!all.TryGetValue(key, out var found)) all[key] = found = new TValue();
        return found;
    }
}
