using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Holds the engines of which there is one for the whole run; each is made when first asked for.</summary>
public sealed class SingletonGameObjects : Behaviour
{
    private static readonly Dictionary<Type, Behaviour> _members = [];
    private static SingletonGameObjects? _me;

    public static SingletonGameObjects me
    {
        get
        {
            if (_me != null) return _me;
            var holder = Node.Create("~ Singletons");
            Scenes.Keep(holder);
            return _me = holder.Add<SingletonGameObjects>();
        }
    }

    public static T FindOrCreate<T>() where T : Behaviour, new()
    {
        if (_members.TryGetValue(typeof(T), out var member) && member != null) return (T)member;
        var made = Node.Create(NameOf(typeof(T)), me.Node).Add<T>();
        _members[typeof(T)] = made;
        return made;
    }

    private static string NameOf(Type type) => type.Namespace == nameof(Hollowmere) ? type.Name : type.FullName!;
}
