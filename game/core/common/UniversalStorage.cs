namespace Hollowmere;

/// <summary>Values of any type by name: the variables of a running script.</summary>
public sealed class UniversalStorage
{
    private readonly Dictionary<string, object?> _vals = [];

    public void Set<T>(string name, T val) => _vals[name] = val;

    /// <summary>A name never set is an error, and so is another type than the one stored.</summary>
    public T Get<T>(string name) =>
        _vals.TryGetValue(name, out var val) ? (T)val! : throw new KeyNotFoundException($"Variable not found: {name}");
}
