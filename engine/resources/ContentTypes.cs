using System.Reflection;

namespace Hollowmere.Engine;

/// <summary>Finds the classes that content files name.</summary>
public static class ContentTypes
{
    private static readonly Dictionary<string, Type> ByName = [];
    private static readonly HashSet<Assembly> Read = [];

    static ContentTypes() => Include(typeof(ContentTypes).Assembly);

    /// <summary>Makes an assembly's classes known by their simple names, and by their full ones.</summary>
    public static void Include(Assembly assembly)
    {
        if (!Read.Add(assembly)) return;
        foreach (var type in assembly.GetTypes())
        {
            if (type.IsAbstract || type.IsGenericTypeDefinition || type.IsNested && !type.IsNestedPublic) continue;
            if (!type.IsNested) ByName[type.Name] = type; else ByName.TryAdd(type.Name, type);
            if (type.FullName is { } full) ByName[full] = type;
        }
    }

    public static Type? Find(string name) => ByName.GetValueOrDefault(name);

    public static IEnumerable<Type> Of<T>() => ByName.Values.Distinct().Where(t => typeof(T).IsAssignableFrom(t));
}
