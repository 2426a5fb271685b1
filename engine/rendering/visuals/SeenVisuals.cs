/*
 * Holds one camera's visuals for a frame: Sight clears it, fills Candidates, passes those the
 * camera shows to Add, then calls Sort, before drawing goes through them by index.
 */
namespace Hollowmere.Engine;

/// <summary>What one camera sees in this frame, in the order of drawing.</summary>
public sealed class SeenVisuals
{
    private readonly struct Entry(Visual visual)
    {
        public readonly SortKey Key = visual.Key;
        public readonly Visual Visual = visual;
    }

    private static readonly Comparison<Entry> ByKey = static (a, b) => a.Key.CompareTo(b.Key);

    private readonly List<Entry> items = [];

    internal readonly List<Visual> Candidates = [];
    internal readonly List<PointLight> Lights = [];

    public int Count => items.Count;
    public Visual this[int index] => items[index].Visual;

    internal void Clear()
    {
        items.Clear();
        Candidates.Clear();
        Lights.Clear();
    }

    internal void Add(Visual visual)
    {
        // Lights stay out of the items, so Count and the indexer leave them out and Sort does not
        // order them.
        if (visual is PointLight light) Lights.Add(light);
        else items.Add(new(visual));
    }

    internal void Sort() => items.Sort(ByKey);
}
