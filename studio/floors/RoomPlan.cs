using BiomType = Hollowmere.DungeonRoomInterior.BiomType;
using Kind = Hollowmere.SerializedWGO.WorldObjectType;

namespace Hollowmere.Studio.Floors;

/// <summary>A thing in a room: places are in cells from the middle of the lower left one.</summary>
public sealed record Thing(string Id, float X, float Y, Kind Kind = Kind.WSO, int Variation = 0, float Chance = 1, bool Mirrored = false, string Extra = "");

/// <summary>A square room below, without its walls and floor, which are the same for all.</summary>
public sealed record RoomPlan(BiomType Biome, string Type, string Name, int Size, params Thing[] Things)
{
    private static readonly string[] Tiles = ["vault", "pit", "cave", "acre"];

    /// <summary>Which pictures the walls and the floor have.</summary>
    public string Tile => Tiles[(int)Biome];

    /// <summary>How wide the passages of its floors are.</summary>
    public int Passage => Biome is BiomType.Simple or BiomType.Mine ? 3 : 5;

    /// <summary>Where things stand that lean on the far wall.</summary>
    public static float Wall(int size) => size - 1.06f;

    public SerializedRoom Record => new() { biom_type = Biome, room_type = Type, room_size = DungeonRoomInterior.GetRoomSize(Size, Size), preset_name = Name };

    /// <summary>The floor first, then the walls all round, then what stands in it.</summary>
    public IEnumerable<Thing> All()
    {
        yield return new($"{Tile}_floor_{Size}", 0, 0);
        int last = Size - 1;
        foreach (int x in (int[])[0, last])
        {
            yield return new($"{Tile}_outdownleft", x, 0, Mirrored: x > 0);
            yield return new($"{Tile}_outupleft", x, last, Mirrored: x > 0);
        }
        for (int i = 1; i < last; i++)
        {
            yield return new($"{Tile}_down", i, 0);
            yield return new($"{Tile}_up", i, last);
            yield return new($"{Tile}_left", 0, i);
            yield return new($"{Tile}_left", last, i, Mirrored: true);
        }
        foreach (var thing in Things) yield return thing;
    }
}
