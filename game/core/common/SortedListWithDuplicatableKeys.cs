namespace Hollowmere;

/// <summary>Values in the order of their keys; a key may occur many times, the newest last.</summary>
public sealed class SortedListWithDuplicatableKeys<T>
{
    public readonly List<int> keys = [];
    public readonly List<T> values = [];

    public int Count => keys.Count;

    public void Insert(int key, T value)
    {
        var index = keys.FindIndex(other => other > key);
        if (index < 0) index = keys.Count;
        keys.Insert(index, key);
        values.Insert(index, value);
    }
}
