/*
 * Checks small helpers group by group: number and time text, dates, encodings, tiling, tolerant
 * comparison, geometry, lists, typed storage, character buffers and directions. The tests call the
 * helpers directly and often compare whole result lists, so each input must keep the same position
 * as its expected value. Nothing is shared between tests: each builds the lists, storage or buffer
 * it needs, and no engine start-up comes before them.
 */
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public class CommonHelpersTests
{
    [Fact]
    public void Writes_numbers()
    {
        // Roman signs cover 1 to 10 only, so 0 and 11 stay digits, and 8 is written IIX here, not
        // VIII.
        Assert.Equal(["0", "III", "IV", "V", "VII", "IIX", "IX", "X", "11"],
            new[] { 0, 3, 4, 5, 7, 8, 9, 10, 11 }.Select(n => NQCommons.GetRomeNumber(n)));
        // The second argument replaces the sign for one and leaves V alone.
        Assert.Equal("iV", NQCommons.GetRomeNumber(4, "i"));
        // Grouping starts at 1000, and only grouped text gets apostrophes round it.
        Assert.Equal(["999", "'1 000'", "'12 345'", "'1 000 000'"], new[] { 999, 1000, 12345, 1_000_000 }.Select(NQCommons.FormatNumber));
        Assert.Equal(["1 234 567", "123", "- 123"], new[] { 1234567, 123, -123 }.Select(NQCommon.FormatInt));
        // The fraction is cut off: 1 572 864 bytes are 1.5 Mb and read "1 Mb".
        Assert.Equal(["1023 b", "1 Kb", "1 Mb"], new[] { 1023L, 1024, 1_572_864 }.Select(NQCommon.MemoryToString));
        // Halves go to the even digit: 0.25 becomes 0.2 but 0.75 becomes 0.8.
        Assert.Equal([0.2f, 0.8f, 0.3f], new[] { 0.25f, 0.75f, 0.26f }.Select(NQCommons.RoundFloatXX));
        // Digits run from 0 to Z, which is worth 61, so "10" is 1 * 62 + 0.
        Assert.Equal(("0", "Z", 62), (NQCommon.ToBase62(0), NQCommon.ToBase62(61), NQCommon.FromBase62("10")));
        Assert.Equal([3, 2, 0], new[] { "abc123", "12", "" }.Select(NQCommon.CountTrailingNumbers));
    }

    /// <summary>
    /// 90000 seconds are one day and one hour. With days shown the seconds drop out, so "1:00"
    /// there means hours and minutes, while in "01:15" it is minutes and seconds.
    /// </summary>
    [Theory]
    [InlineData(5, "00:05")]
    [InlineData(75, "01:15")]
    [InlineData(3725, "1:02:05")]
    [InlineData(90000, "1d1:00")]
    public void Writes_times(int seconds, string expected) => Assert.Equal(expected, NQCommon.FormatTime(seconds, "d", ":", ":", ""));

    [Fact]
    public void Reads_dates()
    {
        // The day comes first: 2 January is 86400 seconds after the epoch, whereas 1 February
        // would be 31 days.
        Assert.Equal(86400, NQCommon.ConvertStringDateToTimestamp("2.1.1970"));
        Assert.Equal(0, NQCommon.ConvertStringDateToTimestamp("1970"));
    }

    [Fact]
    public void Encodes_bytes()
    {
        // Lengths 0 to 4 take in every remainder of a division by three, on which Base64 padding
        // depends.
        foreach (var length in Enumerable.Range(0, 5))
        {
            // In ordinary Base64 three bytes of 0xfb give "+/v7", so both signs that must not
            // appear would turn up.
            var bytes = Enumerable.Repeat((byte)0xfb, length).ToArray();
            var text = NQCommon.Base64Encode(bytes);
            Assert.DoesNotContain(text, c => c is '=' or '+' or '/');
            Assert.Equal(bytes, NQCommon.Base64Decode(text));
        }
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", NQCommon.MD5Sum("abc"));
        Assert.Equal("a%20b%3F%25", NQCommon.URLEncode("a b?") + "%25");
    }

    /// <summary>
    /// The larger square goes first, and two small ones fill the column left over: 4 + 1 + 1 covers
    /// the area of 3 * 2.
    /// </summary>
    [Fact]
    public void Tiles_a_rectangle_with_squares() =>
        Assert.Equal([new(0, 0, 2, 2), new(2, 0, 1, 1), new Rect(2, 1, 1, 1)], NQCommon.FillRectWithSquares([1, 2], new IntVector2(3, 2)));

    [Fact]
    public void Compares_with_tolerance()
    {
        Assert.False(1f.EqualsTo(1.00001f));
        Assert.True(1f.EqualsTo(1.000001f));
        Assert.True(0.999995f.EqualsOrMore(1));
        // NotEqual allows the same tolerance, so a difference of about 0.000001 is no difference.
        Assert.False(Compare.Floats(Compare.CompareType.NotEqual, 1, 1.000001f));
        Assert.True(Compare.Integers(Compare.CompareType.MoreEqual, 2, 2));
        Assert.Contains("Unknown compare type: 9", Assert.ThrowsAny<Exception>(() => Compare.Floats((Compare.CompareType)9, 1, 1)).Message);
    }

    [Fact]
    public void Rounds_and_finds_points()
    {
        // Halves go to the even multiple, on both sides of zero.
        Assert.Equal(new Vector2(2, -2), new Vector2(2.5f, -2.5f).Round(1));
        // A step of 0 leaves the vector unrounded.
        Assert.Equal(new Vector2(2.5f, 1), new Vector2(2.5f, 1).Round(0));
        Vector2[] square = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];
        Assert.True(ExtentionTools.PolygonContainsPoint(square, new(0.5f, 0.5f)));
        Assert.False(ExtentionTools.PolygonContainsPoint(square, new(1.5f, 0.5f)));
        Assert.False(ExtentionTools.PolygonContainsPoint([], default));
    }

    [Fact]
    public void Joins_texts_and_names_colours()
    {
        // Half of 255 is 127.5 and rounds up to 128, which is 80 in hex.
        Assert.Equal("FF8000FF", new Color(1, 0.5f, 0).ToHex(alpha: true));
        Assert.Equal("[c][FFFFFF]x[-][/c]", "x".ColorizeText(Color.White));
        Assert.Equal("a,b", new List<string?> { null, "a", "b" }.JoinToString());
        Assert.Equal("b", "".ConcatWithSeparator("b"));
    }

    [Fact]
    public void Picks_from_lists()
    {
        var list = new List<int> { 7 };
        // This takes out the only element, so the next two calls meet an empty list and return the
        // default of int.
        Assert.Equal(7, list.RandomElement(remove_element: true));
        Assert.Equal(0, list.RandomElement());
        Assert.Equal(0, list.LastElement());
    }

    [Fact]
    public void Keeps_equal_keys_in_order()
    {
        var list = new SortedListWithDuplicatableKeys<char>();
        foreach (var (key, value) in new[] { (5, 'a'), (3, 'b'), (5, 'c'), (1, 'd'), (3, 'e') }) list.Insert(key, value);
        Assert.Equal([1, 3, 3, 5, 5], list.keys);
        // Equal keys keep their order of insertion: b before e under 3, a before c under 5.
        Assert.Equal("dbeac", string.Concat(list.values));
    }

    [Fact]
    public void Stores_values_of_any_type()
    {
        var storage = new UniversalStorage();
        storage.Set("graves", 3);
        storage.Set("graves", 4);
        Assert.Equal(4, storage.Get<int>("graves"));
        // The type must match the stored one: an int is not converted to float.
        Assert.Throws<InvalidCastException>(() => storage.Get<float>("graves"));
        Assert.Equal("Variable not found: Graves", Assert.ThrowsAny<Exception>(() => storage.Get<int>("Graves")).Message);
    }

    [Fact]
    public void Builds_names_in_a_buffer()
    {
        var buffer = new char[12];
        Assert.Equal(371857150, GarbagelessStrings.GetHashCode(buffer));
        Assert.Equal(371857150, GarbagelessStrings.GetHashCode([]));
        GarbagelessStrings.StringToChars("001_hed", buffer);
        // Three digits are written from index 0, so the thousands of 1234 are lost and "001"
        // becomes "234".
        GarbagelessStrings.IntToCharsWithLeadingZeros(1234, buffer, 3, 0);
        Assert.Equal("234_hed", GarbagelessStrings.CharsToString(buffer));
        // The unused zeros at the end of the buffer do not count, so it hashes like an array of
        // exactly seven characters.
        Assert.Equal(GarbagelessStrings.GetHashCode("234_hed".ToCharArray()), GarbagelessStrings.GetHashCode(buffer));
    }

    [Fact]
    public void Knows_its_directions()
    {
        // On a tie between the axes the vertical one wins, and a vector as short as 0.000001 has
        // no direction.
        Assert.Equal([Direction.Up, Direction.Down, Direction.Left, Direction.None],
            new Vector2[] { new(1, 1), new(-1, -1), new(-0.5f, 0.2f), new(0.000001f, 0) }.Select(VecTools.ToDirection));
        foreach (var direction in new[] { Direction.Right, Direction.Up, Direction.Left, Direction.Down })
        {
            Assert.Equal(direction, direction.ToVec().ToDirection());
            Assert.Equal(-direction.ToVec(), direction.Opposite().ToVec());
        }
        Assert.Equal(Direction.None, Direction.ToPlayer.Opposite());
        // Depth is ignored: 3 and 4 give 5 although z differs by 10.
        Assert.Equal(5, new Vector3(0, 0, 5).DistTo(new Vector3(3, 4, -5)));
        Assert.Equal(Vector2.Zero, ((Node?)null).DirTo(null, 96));
    }
}
