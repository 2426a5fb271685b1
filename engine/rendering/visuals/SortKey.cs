namespace Hollowmere.Engine;

/// <summary>
/// A place in the order of drawing, made to be compared quickly. What a sorting group holds shares the group's place
/// and is ordered within it by its own.
/// </summary>
internal readonly struct SortKey : IComparable<SortKey>
{
    private readonly ulong place, inner;
    private readonly int unit, age;

    private SortKey(ulong place, int unit, ulong inner, int age) => (this.place, this.unit, this.inner, this.age) = (place, unit, inner, age);

    public static SortKey Of(Visual visual)
    {
        ulong own = Place(visual.Layer, visual.Order, visual.Node.Depth);
        return SortingGroup.Above(visual.Node) is { } group
            ? new(Place(group.Layer, group.Order, group.Node.Depth), group.Id, own, visual.Id)
            : new(own, visual.Id, 0, visual.Id);
    }

    public int CompareTo(SortKey other)
    {
        if (place != other.place) return place < other.place ? -1 : 1;
        if (unit != other.unit) return unit < other.unit ? -1 : 1;
        if (inner != other.inner) return inner < other.inner ? -1 : 1;
        return age.CompareTo(other.age);
    }

    /// <summary>Layer, then order, then depth with the farthest first, in one number.</summary>
    private static ulong Place(SortingLayer layer, int order, float depth)
    {
        uint bits = BitConverter.SingleToUInt32Bits(depth + 0f);                 // no negative zero
        uint rising = (bits & 0x80000000) != 0 ? ~bits : bits | 0x80000000;
        uint shifted = (uint)(Math.Clamp(order, -0x800000, 0x7fffff) + 0x800000);
        return (ulong)layer.Index << 56 | (ulong)shifted << 32 | ~rising;
    }
}
