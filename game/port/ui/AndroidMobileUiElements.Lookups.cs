using System.Reflection;
using Hollowmere.Engine;
using UiNode = Hollowmere.Engine.Node;

namespace Kestrune.Port;

// How the text's names find nodes, behaviours, pictures and methods.
public static partial class AndroidMobileUiElements
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>While behaviours are still being added, what names them waits here.</summary>
    private static List<(List<Call> List, string Entry)>? pendingDelegates;

    /// <summary>Hears each name that leads nowhere, also those that a game passes over.</summary>
    public static Action<string>? Unknown { get; set; }

    public static UiNode? FindChild(UiNode parent, string name)
    {
        foreach (var child in parent.Children) if (child.Name == name) return child;
        return null;
    }

    public static UiNode? FindPath(UiNode? root, string path)
    {
        if (path.Length == 0) return root;
        var node = root;
        foreach (string step in path.Split(Separator)) node = node is null ? null : FindChild(node, step);
        if (node is null) Unknown?.Invoke(path);
        return node;
    }

    /// <summary>The first behaviour of a class; only when there is none, the first of a derived one.</summary>
    public static Behaviour? FindComponent(UiNode? t, string typeName)
    {
        if (t is null) return null;
        foreach (var behaviour in t.Behaviours) if (behaviour.GetType().Name == typeName) return behaviour;
        foreach (var behaviour in t.Behaviours)
            if (Classes(behaviour.GetType()).Any(type => type.Name == typeName)) return behaviour;
        return null;
    }

    public static Type? FindType(string name) =>
        new[] { ContentTypes.Find(name), ContentTypes.Find("Kestrune.Port." + name) }.FirstOrDefault(typeof(Behaviour).IsAssignableFrom);

    public static Sprite? FindSprite(string name)
    {
        var sprite = Sprites.Get(SpriteFolder + name) ?? Sprites.Get(name);
        if (sprite is null) Unknown?.Invoke(name);
        return sprite;
    }

    public static BitmapFont? FindFont(string name)
    {
        var font = Resources.Load<BitmapFont>(name);
        if (font is null) Unknown?.Invoke(name);
        return font;
    }

    /// <summary>Adds the methods that a text such as "path#Class#Method|..." names.</summary>
    public static void AddDelegates(UiNode uiRoot, List<Call> list, string v, Result result)
    {
        foreach (string entry in v.Split('|'))
        {
            if (entry.Split('#') is not [var path, var type, var method]) continue;
            if (FindComponent(FindPath(uiRoot, path), type) is { } target && Classes(target.GetType()).Any(one => one.GetMethod(method, Own, []) is not null))
            {
                list.Add(new Call { Target = target, Method = method });
                result.Delegates++;
            }
            else if (pendingDelegates is { } pending) pending.Add((list, entry));
            else
            {
                Unknown?.Invoke(entry);
                Miss(ref result.DelegatesMissing, $"método ausente: {entry}");
            }
        }
    }

    private static void BindPending(UiNode uiRoot, Result result)
    {
        var pending = pendingDelegates!;
        pendingDelegates = null;
        foreach (var (list, entry) in pending) AddDelegates(uiRoot, list, entry, result);
    }

    /// <summary>A behaviour's class and those that it derives from, without the root of them all.</summary>
    private static IEnumerable<Type> Classes(Type type)
    {
        for (var one = type; one != typeof(Behaviour) && one is not null; one = one.BaseType) yield return one;
    }

    private static FieldInfo? FindField(Type type, string name) => Classes(type).Select(one => one.GetField(name, Own)).FirstOrDefault(static field => field is not null);
}
