using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The loaded resources of one kind. A name whose load failed stays known as missing.</summary>
public sealed class SmartResourceHelperPool
{
    public readonly Dictionary<string, object?> loaded = [];

    public object? GetObject(string name)
    {
        name = SmartResourceHelper.NormalizeResourceName(name);
        if (loaded.TryGetValue(name, out var known)) return known;
        SmartResourceHelper.me.queue.Remove(name);
        var found = Resources.Load(name);
        if (found == null) Log.Error($"Error loading resource \"{name}\"");
        return loaded[name] = found;
    }
}
