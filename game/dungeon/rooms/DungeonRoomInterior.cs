/*
 * Holds one room's objects, its size in cells and the wall spots where a passage of each width may
 * enter. The methods here reach those spots through EntersFor, which turns a width into the
 * matching field; they check the width first, since EntersFor answers any unlisted one with the
 * list for 3. Interiors are loaded by the path that a SerializedRoom builds. The size does not
 * follow interior_objects by itself: RecalcHeightAndWidth has to run after the objects change.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A hand-made room: what stands in it, and where passages of each width can enter.</summary>
[Shared]
public sealed partial class DungeonRoomInterior
{
    public const int TINY_ROOM = 8;
    public const int SMALL_ROOM = 11;
    public const int MEDIUM_ROOM = 14;
    public const int BIG_ROOM = 17;
    public const int HUGE_ROOM = 20;

    public const int MIN_CORRIDOR = 3;
    public const int MAX_CORRIDOR = 7;

    public string preset_name = "RoomInterior";
    public int room_height = 5;
    public int room_width = 5;

    /// <summary>In drawing order.</summary>
    public List<SerializedWGO> interior_objects = [];

    // For each side, the first cells of the stretches of wall where a passage of that width can enter.
    public List<IntVectors> possible_enters_3 = [];
    public List<IntVectors> possible_enters_4 = [];
    public List<IntVectors> possible_enters_5 = [];
    public List<IntVectors> possible_enters_6 = [];
    public List<IntVectors> possible_enters_7 = [];

    /// <summary>
    /// The value names become folders in SerializedRoom.GetFilename, so renaming one changes the
    /// path a room is loaded from.
    /// </summary>
    public enum BiomType
    {
        Unknown = -1,
        Simple = 0,
        Mine = 1,
        Cave = 2,
        Stony = 3,
    }

    public enum RoomSize
    {
        Unknown = -1,
        Tiny = 0,
        Small = 1,
        Medium = 2,
        Big = 3,
        Huge = 4,
    }

    public string name => preset_name;

    public static DungeonRoomInterior? GetRoomInterior(SerializedRoom room)
    {
        if (Resources.Load<DungeonRoomInterior>(room.GetFilename()) is { } interior) return interior;
        Log.Error($"Failed to load room: {{biom: {room.biom_type}, type: {room.room_type}, size: {room.room_size}, name: {room.preset_name}}}");
        return null;
    }

    /// <summary>
    /// The longer side decides, and each limit belongs to the next size up: 10 by 14 gives 14,
    /// which is not below MEDIUM_ROOM, so the room is Big.
    /// </summary>
    public static RoomSize GetRoomSize(int room_width, int room_height) => Math.Max(room_width, room_height) switch
    {
        < TINY_ROOM => RoomSize.Tiny,
        < SMALL_ROOM => RoomSize.Small,
        < MEDIUM_ROOM => RoomSize.Medium,
        < BIG_ROOM => RoomSize.Big,
        _ => RoomSize.Huge,
    };

    /// <summary>
    /// The lists are indexed by the direction's number. A width out of range gives null silently; a
    /// list without an entry for that side gives null and an error.
    /// </summary>
    public IntVectors? GetPossibleEnters(DungeonWalker.Direction direction, int corridor_diameter)
    {
        if (corridor_diameter is < MIN_CORRIDOR or > MAX_CORRIDOR) return null;
        if (EntersFor(corridor_diameter) is { } enters && (int)direction < enters.Count) return enters[(int)direction];
        Log.Error("Possible enters is null!");
        return null;
    }

    public void SetPossibleEnters(List<List<IntVector2>>? possible_enters, int corridor_width)
    {
        if (corridor_width is < MIN_CORRIDOR or > MAX_CORRIDOR) return;
        // Replaces the field itself through the returned ref. Null leaves an empty list, for which
        // GetPossibleEnters then returns null.
        EntersFor(corridor_width) = [.. (possible_enters ?? []).Select(static side => new IntVectors(side))];
    }

    public bool HaveAnyPossibleEnter()
    {
        for (var width = MIN_CORRIDOR; width <= MAX_CORRIDOR; width++) if (HaveAnyPossibleEnter(width)) return true;
        return false;
    }

    public bool HaveAnyPossibleEnter(int corridor_width)
    {
        if (corridor_width is < MIN_CORRIDOR or > MAX_CORRIDOR)
        {
            Log.Error($"No passage is {corridor_width} cells wide");
            corridor_width = MIN_CORRIDOR;
        }
        return EntersFor(corridor_width).Exists(static side => side.list.Count > 0);
    }

    public void RecalcHeightAndWidth()
    {
        // Max would throw on an empty list, hence the zero. Coordinates count from the middle of
        // cell 0, so a farthest X of 6.2 rounds up to 7 and makes the room 8 wide.
        room_width = interior_objects.Count == 0 ? 0 : 1 + (int)interior_objects.Max(static thing => MathF.Ceiling(thing.coordinates.X));
        room_height = interior_objects.Count == 0 ? 0 : 1 + (int)interior_objects.Max(static thing => MathF.Ceiling(thing.coordinates.Y));
    }

    private ref List<IntVectors> EntersFor(int corridor_width)
    {
        switch (corridor_width)
        {
            case 4: return ref possible_enters_4;
            case 5: return ref possible_enters_5;
            case 6: return ref possible_enters_6;
            case 7: return ref possible_enters_7;
            default: return ref possible_enters_3;
        }
    }
}
