/*
 * Generates dungeon floors from presets and seeds and checks what planning promises: pattern
 * sizes, countable draws, openings in walls, the order of rooms, and plans that come out the same
 * again. The constructor begins a game, loads the balance and fills the pattern cache, which has
 * to happen before a pattern or floor is asked for. Cells and draws are read through static
 * members of Dungeon, so Describe and AreJoined see the floor generated last and must run before
 * the next GenerateDungeon.
 */
using Hollowmere.Engine;
using WallType = Hollowmere.Tileset.WallType;

namespace Hollowmere.Tests;

/// <summary>How floors are planned, and that the planned ones never change again.</summary>
public sealed class FloorPlanTests : IDisposable
{
    private const int Floors = 15;

    public FloorPlanTests()
    {
        FreshGame.Begin();
        GameBalance.LoadGameBalance();
        DungeonPattern.InitPatternsCache();
    }

    public void Dispose() => FrameLoop.Reset();

    /// <summary>
    /// The numbers count the cells that are set in the two patterns. Thickness 3 carves 25, as many
    /// as 5 by 5, and wants 49 free, as many as 7 by 7. For 4 the counts are 37 and 69, which are
    /// no squares, so they don't follow from a side length.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 9)]
    [InlineData(2, 9, 25)]
    [InlineData(3, 25, 49)]
    [InlineData(4, 37, 69)]
    [InlineData(5, 81, 121)]
    public void A_walker_wants_one_free_cell_around_him(int thickness, int carved, int free)
    {
        var pattern = DungeonPattern.GetPattern(thickness);
        Assert.Equal((carved, free), (pattern.step_pattern.Count(static cell => cell), pattern.hit_pattern.Count(static cell => cell)));
    }

    [Fact]
    public void Draws_can_be_counted_and_taken_up_again()
    {
        Dungeon.SetRandomSeed(5, 0);
        var first = Enumerable.Range(0, 8).Select(static _ => Dungeon.RandomRange(0, 100)).ToArray();
        // The second argument is the number of draws to skip: after six, the next one is first[6].
        // Skipped draws are counted too, so the counter then stands at 7 and not at 1.
        Dungeon.SetRandomSeed(5, 6);
        Assert.Equal(first[6], Dungeon.RandomRange(0, 100));
        Assert.Equal(7, Dungeon.GetRandomCallsCount());
        Assert.All(Enumerable.Range(0, 100), static _ => Assert.Equal(0, Dungeon.RandomRange(0, 1)));
    }

    [Fact]
    public void Moods_change_with_what_was_done()
    {
        Dungeon.SetRandomSeed(1, 0);
        var chances = new DungeonWalker.ActionChances(1, 0, 0, 0);
        Assert.Equal(DungeonWalker.ActionChances.ActionType.DoStep, chances.GetAction(true));
        // The step that was just taken has moved 0.05 from the first chance to the fourth; the sum
        // is still 1.
        Assert.Equal([0.95f, 0, 0, 0.05f, 0], chances.chances);
        var turns = new DungeonWalker.ActionChances();
        Assert.Equal("TurnLeft TurnRight TurnLeft", string.Join(' ', Enumerable.Range(0, 3).Select(_ => turns.GetTurn())));
    }

    /// <summary>
    /// An opening is 3 cells long and begins at its entrance: from (0, 4) it covers y 4 to 6, with
    /// a corner at either end and Unknown between them, and y 7 is plain wall. (5, 0) ends the
    /// opening that begins at (3, 0). (5, 8) has the same x but lies on the opposite wall, hence
    /// null.
    /// </summary>
    [Theory]
    [InlineData(0, 4, WallType.CornerInUpRight)]
    [InlineData(0, 5, WallType.Unknown)]
    [InlineData(0, 6, WallType.CornerInDownRight)]
    [InlineData(0, 7, null)]
    [InlineData(8, 2, WallType.CornerInUpLeft)]
    [InlineData(3, 0, WallType.CornerInUpRight)]
    [InlineData(5, 0, WallType.CornerInUpLeft)]
    [InlineData(5, 8, null)]
    public void Walls_open_where_passages_enter(int x, int y, WallType? expected)
    {
        var room = new DungeonRoomInterior { room_width = 9, room_height = 9 };
        Assert.Equal(expected, room.FindOpening(x, y, [new(0, 4), new(8, 2), new(3, 0)], 3));
    }

    [Fact]
    public void The_catalogue_answers_in_its_own_order()
    {
        var rooms = new DungeonRoomsContainer
        {
            rooms_list =
            [
                Room("a", DungeonRoomInterior.RoomSize.Small, "r1"), Room("b", DungeonRoomInterior.RoomSize.Tiny, "r2"), Room("a", DungeonRoomInterior.RoomSize.Tiny, "r3"),
            ],
        };
        // The Small r1 is among the answers although Tiny was asked for, and both rooms of type a
        // come before the b that stands between them in the list. Once type a is named, the size
        // counts and r3 is left.
        Assert.Equal("r1 r3 r2", Names("", DungeonRoomInterior.RoomSize.Tiny));
        Assert.Equal("r3", Names("a", DungeonRoomInterior.RoomSize.Tiny));
        Assert.Null(rooms.GetRooms(DungeonRoomInterior.BiomType.Cave, "", DungeonRoomInterior.RoomSize.Unknown));

        string Names(string type, DungeonRoomInterior.RoomSize size) => string.Join(' ', rooms.GetRooms(DungeonRoomInterior.BiomType.Mine, type, size)!.Select(static room => room.preset_name));
        static SerializedRoom Room(string type, DungeonRoomInterior.RoomSize size, string name) =>
            new() { biom_type = DungeonRoomInterior.BiomType.Mine, room_type = type, room_size = size, preset_name = name };
    }

    /// <summary>Whoever reaches the last room has come to the way down, and can get there.</summary>
    [Fact]
    public void Every_seed_gives_a_whole_floor()
    {
        var seeds = Asked.For("HOLLOWMERE_FLOOR_SEEDS", 20);
        for (var floor = 1; floor <= Floors; floor++)
        {
            for (var seed = 0; seed < seeds; seed++)
            {
                var record = new SavedDungeon { seed = seed * 4999 };
                var dungeon = Preset(floor).GenerateDungeon(record);
                Assert.NotNull(dungeon);
                Assert.Equal(Preset(floor).main_walker.rooms.Count + Preset(floor).sub_walkers.Count, dungeon.placed_rooms.Count);
                Assert.True(AreJoined(dungeon.placed_rooms), $"floor {floor}, seed {seed}");
                // Taken before the second generation, which overwrites the cells that Describe
                // reads. The same record serves both times, so whatever the first run writes into
                // it must not change the plan.
                var plan = Describe(dungeon);
                Assert.Equal(plan, Describe(Preset(floor).GenerateDungeon(record)!));
            }
        }
    }

    /// <summary>Saved floors are built from these plans. If this fails, a list of rooms, tiles or chances was changed: change it back.</summary>
    [Fact]
    public void Floors_that_players_know_stay_as_they_are()
    {
        // One hash for each floor from 1 to 15, in that order, taken over the seeds 0, 777, 1554,
        // 2331 and 3108. On a mismatch the hashes found are printed in the same form.
        const string golden = "2129589868 4144406324 874376647 1678157288 1647010288 3237195249 2728479444 2530526605 3997469670 964437580 1689298443 1179799972 2170056954 1754868564 3456262164";
        var hashes = Enumerable.Range(1, Floors).Select(floor =>
        {
            var hash = 17u;
            for (var seed = 0; seed < 5; seed++)
                foreach (var letter in Describe(Preset(floor).GenerateDungeon(new SavedDungeon { seed = 777 * seed })!)) hash = (hash * 31) + letter;
            return hash;
        });
        var found = string.Join(' ', hashes);
        Assert.True(golden == found, found);
    }

    private static DungeonPreset Preset(int floor) => Resources.Load<DungeonPreset>(DungeonPreset.DUNGEON_PRESET_PATH + floor)!;

    /// <summary>
    /// Sums up a plan as a hash of its cells, then the rooms with their places and entrances, then
    /// one more draw. That draw differs when a floor looks the same but used up another number of
    /// draws. It also moves the generator on, so a second call for the same floor would give
    /// another text.
    /// </summary>
    private static string Describe(Dungeon dungeon)
    {
        var cells = 17u;
        for (var y = 0; y < Dungeon.STRIDE; y++)
            for (var x = 0; x < Dungeon.STRIDE; x++) cells = (cells * 31) + (uint)Dungeon.GetCellType(x, y);
        return cells + string.Join(' ', dungeon.placed_rooms.Select(static room => $"{room.room_interior!.name}{room.coords}{string.Join("", room.enters_coords)}"))
            + Dungeon.RandomRange(0, 100000);
    }

    /// <summary>
    /// Floods from the first room through the four neighbours of a cell. A cell of type Nothing
    /// stops it, and so does one already seen, without which it would run in circles. A room counts
    /// as joined when the flood has reached the cell at its coords.
    /// </summary>
    private static bool AreJoined(List<DungeonRoom> rooms)
    {
        var seen = new HashSet<(int, int)>();
        var open = new Stack<(int X, int Y)>([(rooms[0].coords!.x, rooms[0].coords!.y)]);
        while (open.TryPop(out var at))
            if (Dungeon.GetCellType(at.X, at.Y) != Dungeon.CellType.Nothing && seen.Add(at))
                foreach (var (dx, dy) in ((int, int)[])[(1, 0), (-1, 0), (0, 1), (0, -1)]) open.Push((at.X + dx, at.Y + dy));
        return rooms.TrueForAll(room => seen.Contains((room.coords!.x, room.coords.y)));
    }
}
