namespace Hollowmere.Engine;

/// <summary>
/// Which part of a copied tree stands for which part of the original. Nodes and behaviours know their own twin while
/// a copy is made; the records that they hold are listed here.
/// </summary>
internal sealed class Twins
{
    private const int MostKept = 100;
    private static readonly Stack<Twins> Free = new();

    private readonly Dictionary<object, object> records = new(ReferenceEqualityComparer.Instance);
    private Node source = null!, copy = null!;
    private bool paired;

    public static Twins Rent(Node source, Node copy)
    {
        if (!Free.TryPop(out var twins)) twins = new();
        (twins.source, twins.copy, twins.paired) = (source, copy, false);
        return twins;
    }

    public void Return()
    {
        if (paired) Pair(source, null);
        (source, copy) = (null!, null!);
        if (records.Count > MostKept) return;        // emptying a big table would cost every small copy after it
        records.Clear();
        Free.Push(this);
    }

    /// <summary>What lies outside the tree stands for itself.</summary>
    public EngineObject Of(EngineObject thing)
    {
        if (!paired) Pair(source, copy);
        paired = true;
        return thing.Twin ?? thing;
    }

    public object? Find(object record) => records.Count == 0 ? null : records.GetValueOrDefault(record);

    public object Add(object record, object twin) => records[record] = twin;

    private static void Pair(Node a, Node? b)
    {
        a.Twin = b;
        for (int i = 0; i < a.Behaviours.Length; i++) a.Behaviours[i].Twin = b?.Behaviours[i];
        for (int i = 0; i < a.ChildCount; i++) Pair(a.Child(i), b?.Child(i));
    }
}
