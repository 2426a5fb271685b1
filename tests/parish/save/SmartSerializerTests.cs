/*
 * Holds SmartSerializer to its binary format and to its behaviour on changed, damaged and
 * hostile-sized input. One group of tests compares exact bytes, name hashes and round trips, using
 * nested classes as records. Another reads data into types whose fields have moved, gone or been
 * added. The last group feeds it broken files and demands InvalidDataException within a limit of
 * allocated memory. Two of these tests depend on the layout spelled out in
 * The_bytes_are_the_agreed_ones: an offset, a header up to byte 80, the root record, and a table
 * at the end.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public class SmartSerializerTests
{
    public enum Mark { None, Cross, Skull }

    public class Point
    {
        public Vector2 Pos;
        public Mark Mark;
    }

    /// <summary>
    /// One field for each kind of value, with zeros, ones and other values side by side. The last
    /// fields differ in their fate: marked and content are stored although private, while hidden,
    /// Excluded and Transient keep what the initializer gives them, and Optional and Map lose their
    /// content.
    /// </summary>
    public class Everything
    {
        public string? None = null, Empty = "", Pooled = new('a', 30), Same = new('a', 30), InPlace = new('b', 31), Foreign = "Gräber \u2020 \U0001F480 + \0";
        public int Zero = 0, One = 1, Many = -7;
        public long Big = long.MinValue;
        public bool Yes = true, No = false;
        public float FZero = 0, FOne = 1, F = 0.1f, Nan = float.NaN;
        public double D = Math.PI;
        public byte B = 200;
        public char C = '†';
        public Vector2 V2 = new(1, 0), V2Zero, V2One = Vector2.One;
        public Vector3 V3 = new(1, 1, 0), V3Zero, V3One = Vector3.One;
        public Quaternion Turned = new(0, 0, 1, 0), Straight = Quaternion.Identity;
        public byte[]? Raw = [1, 2, 3];
        public string?[] Texts = [null, "", "x"];
        public List<Point> Points = [new() { Pos = new(3, 4), Mark = Mark.Skull }];
        public List<List<int>> Nested = [[1, 2], []];
        public Corner Corner = new() { X = 5 };
        public Everything? Inner;
        [SmartSerialize] private int marked = 3;
        [Content] private int content = 4;
        [SmartDontSerialize] public int Excluded = 5;
        [Runtime] public int Transient = 6;
        private int hidden = 7;
        public int? Optional = 8;
        public Dictionary<string, int>? Map = new() { ["a"] = 1 };

        public void SetPrivates(int value) => (marked, content, hidden) = (value, value, value);
        public (int, int, int) Privates => (marked, content, hidden);
    }

    public struct Corner { public int X; public string Name; }

    [Fact]
    public void The_bytes_are_the_agreed_ones()
    {
        var expected = new MemoryStream();
        var writer = new BinaryWriter(expected);
        // The offset of the closing table. Header 80, field count 4, first field 4 + 1 + 8, second
        // field 4 + 1, its nested record 4 + 4 + 1: together 111, where the last int is written.
        writer.Write(111L);
        writer.Write(0L);
        writer.Write(1);
        writer.Write(new byte[60]);
        // A record is its number of fields, then for each one the hash of its name, a tag byte and
        // whatever that tag calls for. Tag 13 is followed by two floats here, tag 17 by nothing.
        writer.Write(2);
        writer.Write(1502598840);
        writer.Write((byte)13);
        writer.Write(96f);
        writer.Write(48f);
        writer.Write(1421151742);
        writer.Write((byte)250);
        // An enum is stored as a nested record with one field; the hash that follows is that of
        // "value__", as in the test of names below.
        writer.Write(1);
        writer.Write(1826761547);
        writer.Write((byte)17);
        writer.Write(0);

        Assert.Equal(expected.ToArray(), SmartSerializer.Serialize(new SerializedTechPointDrop { pos = new(96, 48), type = TechPointsSpawner.Type.G }));
    }

    [Theory]
    [InlineData("", 371857150)]
    [InlineData("abc", 1099313834)]
    [InlineData("value__", 1826761547)]
    public void Names_hash_as_old_saves_expect(string name, int hash) => Assert.Equal(hash, SmartSerializer.GetStableHashCode(name));

    [Fact]
    public void A_null_root_is_kept()
    {
        var bytes = SmartSerializer.Serialize<Point>(null);
        // The header takes 80 bytes and the table at the end four, which leaves four for the null
        // itself.
        Assert.Equal(88, bytes.Length);
        Assert.Null(SmartSerializer.Deserialize<Point>(bytes));
    }

    [Fact]
    public void Every_kind_of_value_comes_back()
    {
        var saved = new Everything { Inner = new() { Many = 9 }, FZero = -0f };
        saved.SetPrivates(33);
        var stream = new MemoryStream();
        SmartSerializer.Serialize(saved, stream);

        var loaded = SmartSerializer.Deserialize<Everything>(stream.ToArray())!;

        Assert.Equal((33, 33, 7), loaded.Privates);
        // The initializer had set 8, so null shows that the field was overwritten on loading and
        // its value lost. Map likewise comes back as an empty dictionary.
        Assert.Null(loaded.Optional);
        Assert.Empty(loaded.Map!);
        // Negative zero equals zero, so the comparison further down would not notice the lost
        // sign.
        Assert.False(float.IsNegative(loaded.FZero));
        Assert.Equal(9, loaded.Inner!.Many);
        saved.SetPrivates(7);
        loaded.SetPrivates(7);
        // Inner was checked by its number above, and Optional and Map are known not to survive.
        // Strict comparison also refuses surplus members or elements.
        foreach (var field in typeof(Everything).GetFields().Where(f => f.Name is not ("Inner" or "Optional" or "Map")))
            Assert.Equivalent(field.GetValue(saved), field.GetValue(loaded), strict: true);
    }

    [Fact]
    public void Equal_short_strings_are_stored_once()
    {
        var text = new string('q', 30);
        var once = SmartSerializer.Serialize(new Texts { A = text });
        var twice = SmartSerializer.Serialize(new Texts { A = text, B = new string('q', 30) });
        // Filling B with equal text from another string object costs four bytes in all, where a
        // second copy would need at least 30.
        Assert.Equal(once.Length + 4, twice.Length);
    }

    public class Texts { public string? A, B; }

    /// <summary>
    /// Last stands behind a list and a large record that New does not have, so the reader must skip
    /// both by exactly their length to find the 3.
    /// </summary>
    public class Old { public int Kept = 2; public List<Point> Gone = [new()]; public Everything AlsoGone = new(); public int Last = 3; }
    public class New { public int Last; public int Added = 7; public int Kept; }

    [Fact]
    public void Fields_may_come_go_and_move()
    {
        var bytes = SmartSerializer.Serialize(new Old());
        // Fields are matched by name and not by position. Added is absent from the data and keeps
        // the 7 of its initializer.
        var loaded = SmartSerializer.Deserialize<New>(bytes)!;
        Assert.Equal((2, 3, 7), (loaded.Kept, loaded.Last, loaded.Added));

        var current = new New { Added = 70, Last = 80 };
        // Reading into an existing object leaves absent fields alone as well: Added stays 70,
        // while Last goes from 80 to 3.
        SmartSerializer.DeserializeInto(current, bytes);
        Assert.Equal((2, 3, 70), (current.Kept, current.Last, current.Added));
    }

    public class Hooked : ISmartCustomSerialize
    {
        public int Before;
        [SmartDontSerialize] public int After;
        public void OnSmartPreSerialize() => Before = 5;
        public void OnSmartPostDeserialize() => After = Before + 1;
    }

    [Fact]
    public void Hooks_run_around_a_record() =>
        Assert.Equal(6, SmartSerializer.Deserialize<Hooked>(SmartSerializer.Serialize(new Hooked()))!.After);

    public abstract class Shape { }
    public class Circle : Shape { }
    public class Drawing { public Shape Shape = new Circle(); }
    public class Numbers { public List<int> Values = [1, 2]; }
    public class Reversed { public int[] Values = []; }

    [Fact]
    public void What_cannot_be_read_is_an_error()
    {
        // Only the declared type of the field is there to create the object from, and Shape is
        // abstract.
        Assert.ThrowsAny<Exception>(() => SmartSerializer.Deserialize<Drawing>(SmartSerializer.Serialize(new Drawing())));
        // Both fields are called Values and hold ints, yet a stored list is not accepted as an
        // array.
        Assert.Throws<InvalidDataException>(() => SmartSerializer.Deserialize<Reversed>(SmartSerializer.Serialize(new Numbers())));
        var endless = new Everything();
        endless.Inner = endless;
        // An object that contains itself must be refused in time, because a stack overflow cannot
        // be caught and would end the whole test run.
        Assert.Throws<InvalidOperationException>(() => SmartSerializer.Serialize(endless));
        // Half of a surrogate pair is no valid character and has no proper encoding.
        Assert.ThrowsAny<Exception>(() => SmartSerializer.Serialize(new Texts { A = "\ud83d" }));
    }

    [Fact]
    public void Damaged_saves_end_in_an_error_and_stay_small()
    {
        const int seed = 20250611;
        var random = new Random(seed);
        var level = Log.ConsoleLevel;
        // The level is shared by the whole process, so it is put back in the finally block.
        Log.ConsoleLevel = LogLevel.Error + 1;
        var game = new GameSave { buffs = [new() { buff_id = "fed" }], drops = [new() { res = new("wood", 3) }] };
        // A nail in a bag in a chest gives the damage nested records to hit and makes
        // GetTotalCount below search more than one level.
        for (var i = 0; i < 20; i++) game.map.wgos.Add(new() { obj_id = "chest", unique_id = i, item = new("chest", -1) { inventory = [new("wood", i), new("bag") { inventory = [new("nail")] }] } });
        var whole = game.ToBinary();
        var failed = 0;
        try
        {
            for (var i = 0; i < 10_000; i++)
            {
                var damaged = Damage(whole, random);
                var before = GC.GetAllocatedBytesForCurrentThread();
                try
                {
                    var loaded = GameSave.FromBinary(damaged);
                    loaded?.PrepareAfterLoad();
                    loaded?.map.wgos.ForEach(wgo => wgo.item?.GetTotalCount("nail"));
                }
                catch (InvalidDataException)
                {
                    failed++;
                }
                // This counts all that the thread has allocated, even what was already collected,
                // so a short-lived giant array shows up too. The limit is 100 MiB.
                var taken = GC.GetAllocatedBytesForCurrentThread() - before;
                Assert.True(taken < 100 << 20, $"file {i} of seed {seed} took {taken} bytes");
            }
        }
        finally
        {
            Log.ConsoleLevel = level;
        }
        // Some damage leaves a readable file, but fewer than half refused would mean that the
        // files were hardly hurt.
        Assert.InRange(failed, 5_000, 10_000);
    }

    /// <summary>Cuts, flips, overwrites with telling numbers, or repeats a stretch.</summary>
    private static byte[] Damage(byte[] whole, Random random)
    {
        var damaged = (byte[])whole.Clone();
        for (var hits = random.Next(1, 6); hits > 0; hits--)
        {
            // Keeping 8 bytes from the end leaves room for the four bytes of a number or the seven
            // random ones at most.
            var at = random.Next(damaged.Length - 8);
            switch (random.Next(5))
            {
                case 0:
                    damaged[at] ^= (byte)(1 << random.Next(8));
                    break;
                case 1:
                    random.NextBytes(damaged.AsSpan(at, random.Next(1, 8)));
                    break;
                case 2:
                    int[] telling = [-1, -2, 0, int.MaxValue, int.MinValue, whole.Length, 1 << 20];
                    BitConverter.TryWriteBytes(damaged.AsSpan(at), telling[random.Next(telling.Length)]);
                    break;
                case 3:
                    // The target has exactly "at" bytes left, so the copied piece can never be
                    // longer. With at = 500 in 2,000 bytes, the first 300 land at 1,500.
                    damaged.AsSpan(0, Math.Min(at, 300)).CopyTo(damaged.AsSpan(damaged.Length - at));
                    break;
                default:
                    // The lower bound keeps the array long enough for the next hit, which
                    // subtracts 8 from its length.
                    if (at > 100) Array.Resize(ref damaged, at);
                    break;
            }
        }
        return damaged;
    }

    public class Worlds { public List<Cell> Cells = []; }
    /// <summary>
    /// Four matrices of 64 bytes make 256 bytes, yet one tag byte in the file is enough for an
    /// element. Four million of them would fill 1,024,000,000 bytes, about twice the limit below.
    /// </summary>
    public struct Cell { public Matrix4x4 A, B, C, D; }
    /// <summary>
    /// Creating one takes over 4,096 bytes, while an empty record in the file takes five: its tag
    /// and a field count of zero.
    /// </summary>
    public class Hungry { public readonly byte[] Room = new byte[4096]; }
    public class Hall { public List<Hungry> Guests = []; }

    [Fact]
    public void A_small_file_cannot_unfold_into_a_huge_world()
    {
        const int count = 4_000_000;
        AssertRefused<Worlds>("Cells", elementTag: 0);
        AssertRefused<Hall>("Guests", elementTag: 250);

        static void AssertRefused<T>(string field, byte elementTag)
        {
            var stream = new MemoryStream();
            var writer = new BinaryWriter(stream);
            // Room for the table's offset, which is known only after the elements are written.
            // With the 72 bytes that follow, the root starts at byte 80.
            writer.Write(0L);
            writer.Write(new byte[72]);
            writer.Write(1);
            writer.Write(SmartSerializer.GetStableHashCode(field));
            writer.Write((byte)100);
            writer.Write(count);
            for (var i = 0; i < count; i++)
            {
                writer.Write(elementTag);
                if (elementTag == 250) writer.Write(0);
            }
            var table = stream.Position;
            writer.Write(0);
            stream.Position = 0;
            writer.Write(table);
            // ToArray returns the whole stream whatever its position. It also runs before the
            // measurement starts, so the file itself does not count.
            var bytes = stream.ToArray();
            var before = GC.GetAllocatedBytesForCurrentThread();
            Assert.Throws<InvalidDataException>(() => SmartSerializer.Deserialize<T>(bytes));
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 500 << 20);
        }
    }
}
