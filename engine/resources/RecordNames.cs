namespace Hollowmere.Engine;

/// <summary>
/// The records that content calls by a name: each is the key of a dictionary. Whoever lies in the same record as that
/// dictionary, however deep, may write the name where a record belongs. The nearest one of a name counts.
/// </summary>
internal sealed class RecordNames(RecordNames? around)
{
    private List<(string Name, object Record)>? records;

    public void Add(string name, object record) => (records ??= []).Add((name, record));

    public object? Find(string name, Type type)
    {
        foreach (var (known, record) in records ?? []) if (known == name && type.IsInstanceOfType(record)) return record;
        return around?.Find(name, type);
    }
}
