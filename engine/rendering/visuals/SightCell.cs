namespace Hollowmere.Engine;

/// <summary>A square of the world with the visuals whose middle lies in it.</summary>
internal sealed class SightCell(SightCell.Address address)
{
    /// <summary>Level 0 has the smallest squares; each next level has squares twice as wide, for larger things.</summary>
    public readonly record struct Address(int Level, int X, int Y);

    public Address At = address;
    public Visual[] Items = new Visual[4];
    public int Count;

    public void Add(Visual visual)
    {
        if (Count == Items.Length) Array.Resize(ref Items, Count * 2);
        Items[Count] = visual;
        (visual.Cell, visual.CellSlot) = (this, Count++);
    }

    public void Remove(Visual visual)
    {
        var last = Items[--Count];
        Items[visual.CellSlot] = last;
        last.CellSlot = visual.CellSlot;
        Items[Count] = null!;
        visual.Cell = null;
    }
}
