/*
 * Times saving and loading of a made-up game, then writing and reading of plain records by the
 * game's serializer and by MessagePack. MakeGame fills a real GameSave, while MakeRecords builds
 * similar content from the simple classes at the end, which both serializers can take. Each side
 * reads back the bytes that it wrote itself. Sizes are printed beside the times, as a smaller
 * format may be paid for with a slower one.
 */
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;
using MessagePack;
using MessagePack.Resolvers;

/// <summary>
/// A world of 5,000 objects must save and load in well under half a second, and take at most twice the time of a
/// well-known serializer on the same records.
/// </summary>
public static class SaveBenchmark
{
    private const int Objects = 5_000;

    private static readonly string[] Kinds = ["tree_1_1", "chest", "grave_ground", "wooden_fence", "mushroom", "working_table", "npc_sexton"];

    public static void Run()
    {
        Log.ConsoleLevel = LogLevel.Error;
        var game = MakeGame();
        // Made once, so that each timed load reads the same bytes and no saving is timed with it.
        var saved = game.ToBinary();
        Console.WriteLine($"{Objects} objects take {saved.Length / 1024} KB");
        Measure.Print("save a game", () => game.ToBinary(), runs: 40, warmUp: 20);
        Measure.Print("load a game", () => GameSave.FromBinary(saved), runs: 40, warmUp: 20);

        var records = MakeRecords();
        // The contractless resolver takes classes without attributes and writes members under
        // their names, which adds to the size on that side.
        var options = ContractlessStandardResolver.Options;
        var ours = SmartSerializer.Serialize(records);
        var theirs = MessagePackSerializer.Serialize(records, options);
        Console.WriteLine($"the same records: ours {ours.Length / 1024} KB, MessagePack {theirs.Length / 1024} KB");
        Measure.Print("write, ours", () => SmartSerializer.Serialize(records), runs: 40, warmUp: 20);
        Measure.Print("write, MessagePack", () => MessagePackSerializer.Serialize(records, options), runs: 40, warmUp: 20);
        Measure.Print("read, ours", () => SmartSerializer.Deserialize<Records>(ours), runs: 40, warmUp: 20);
        Measure.Print("read, MessagePack", () => MessagePackSerializer.Deserialize<Records>(theirs, options), runs: 40, warmUp: 20);
    }

    private static GameSave MakeGame()
    {
        var game = new GameSave();
        for (int i = 0; i < Objects; i++)
        {
            var item = new Item(Kinds[i % Kinds.Length], -1) { inventory_size = 10, hp = 100 };
            item.SetParam("hp_inited", 1);
            // Zero to three stacks of wood by turns, 7,500 in all. Object 7 is a tree_1_1 that
            // holds stacks of 5, 6 and 7.
            for (int j = 0; j < i % 4; j++) item.inventory.Add(new Item("wood", 5 + j));
            game.map.wgos.Add(new SerializableWGO
            {
                position = new(i * 96, i % 70 * 96, 0),
                obj_id = item.id,
                rotation = Quaternion.Identity,
                scale = Vector3.One,
                custom_tag = "",
                item = item,
                unique_id = i,
                linked_worker_unique_id = -1,
                worker_unique_id = -1,
                cur_zone = "workyard",
                floor_line = -12.5f,
                variation = i % 3,
            });
        }
        return game;
    }

    /// <summary>
    /// Follows MakeGame in kinds, positions and nested wood, so a change to one belongs in the
    /// other too if the two parts are to stay comparable.
    /// </summary>
    private static Records MakeRecords()
    {
        var records = new Records();
        for (int i = 0; i < Objects; i++)
        {
            // Names and Values pair up by index: inventory_size is 10, hp_inited is 1.
            var thing = new Thing { Id = Kinds[i % Kinds.Length], Value = -1, Parameters = new() { Names = ["inventory_size", "hp_inited"], Values = [10, 1], Hp = 100, Durability = 1 } };
            for (int j = 0; j < i % 4; j++) thing.Inside.Add(new Thing { Id = "wood", Value = 5 + j, Parameters = new() { Durability = 1 } });
            records.Objects.Add(new Placed { X = i * 96, Y = i % 70 * 96, Id = thing.Id, Tag = "", Thing = thing, UniqueId = i, Zone = "workyard", FloorLine = -12.5f, Variation = i % 3 });
        }
        return records;
    }

    /// <summary>
    /// The record classes, and the class around them, are public because this resolver of
    /// MessagePack handles only public types and members.
    /// </summary>
    public class Records { public List<Placed> Objects = []; }

    public class Placed
    {
        public float X, Y, Z, ScaleX = 1, ScaleY = 1, CraftTime, FloorLine;
        public string Id = "", Tag = "", Zone = "";
        /// <summary>
        /// MakeRecords leaves these null, so both serializers also have to deal with absent
        /// strings.
        /// </summary>
        public string? Skin, Events, Point, Animation, Parent, Tab;
        public Thing Thing = new();
        public int Variation, Variation2, FineTune;
        public long UniqueId, LinkedWorker = -1, Worker = -1;
        public bool AlwaysActive, Moves, HasEvents, Works, IsIdle, HasSpawner, IsGratitude;
    }

    public class Thing
    {
        public string Id = "", Zone = "", Name = "";
        /// <summary>
        /// A default of -1 stands in most records, so negative numbers are part of the load, not a
        /// rare case.
        /// </summary>
        public int Value, Linked = -1, Group = -1, EquippedAs;
        public bool IsUnique;
        public long Worker = -1;
        public Parameters Parameters = new();
        public List<string> Qualities = [];
        /// <summary>
        /// Things hold things, so the serializers must recurse. The records made here go one level
        /// deep, and Belt stays empty.
        /// </summary>
        public List<Thing> Inside = [], Belt = [];
    }

    public class Parameters
    {
        /// <summary>
        /// Both lists must have the same length, as a value belongs to the name at its index.
        /// </summary>
        public List<string> Names = [];
        public List<float> Values = [];
        public float Hp, Progress, Money, Durability;
    }
}
