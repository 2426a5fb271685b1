namespace Hollowmere.Engine;

/// <summary>Which part of a copied tree stands for which part of the original: nodes, behaviours, and the records that they hold.</summary>
internal sealed class Twins
{
    private const int MostKept = 100;
    private static readonly Stack<Twins> Free = new();

    private readonly Dictionary<EngineObject, EngineObject> things = [];
    private readonly Dictionary<object, object> records = new(ReferenceEqualityComparer.Instance);
    private Node? source, copy;

    public static Twins Rent(Node source, Node copy)
    {
        if (!Free.TryPop(out var twins)) twins = new();
        (twins.source, twins.copy) = (source, copy);
        return twins;
    }

    public void Return()
    {
        if (things.Count + records.Count > MostKept) return;        // emptying big tables would cost every small copy after it
        things.Clear();
        records.Clear();
        (source, copy) = (null, null);
        Free.Push(this);
    }

    /// <summary>What lies outside the tree stands for itself.</summary>
    public EngineObject Of(EngineObject thing)
    {
        if (things.Count == 0) Pair(source!, copy!);
        return things.GetValueOrDefault(thing, thing);
    }

    public object? Find(object record) => records.Count == 0 ? null : records.GetValueOrDefault(record);

    public object Add(object record, object twin) => records[record] = twin;

    private void Pair(Node a, Node b)
    {
        things[a] = b;
        for (int i = 0; i < a.Behaviours.Length; i++) things[a.Behaviours[i]] = b.Behaviours[i];
        for (int i = 0; i < a.ChildCount; i++) Pair(a.Child(i), b.Child(i));
    }
}
