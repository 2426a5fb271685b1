/*
 * Lists which fields and properties of a class content may set, and reads and writes them on any
 * object of that class. Of gathers the list once per type and keeps it; Find picks a member from
 * it by name. Get and Set begin with reflection and count their calls, and a member in heavy use
 * gets a compiled accessor, which takes over as soon as it is ready.
 */
using System.Linq.Expressions;
using System.Reflection;

namespace Hollowmere.Engine;

/// <summary>A field or property that content sets and copies take over.</summary>
internal sealed class ContentMember
{
    /// <summary>
    /// Hidden members are looked at too, since the attribute can mark them; inherited ones are left
    /// out here because Find goes through the base classes itself.
    /// </summary>
    private const BindingFlags All = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Compiling an accessor costs as much as this many plain calls; most members are used less often. Another thread does it.</summary>
    private const int WorthCompiling = 500;

    private static readonly Dictionary<Type, ContentMember[]> Known = [];

    public readonly string Name;
    public readonly Type Type;
    public readonly MemberInfo Info;

    private int reads, writes;
    private Action<object, object?>? set;
    private Func<object, object?>? get;

    private ContentMember(MemberInfo info)
    {
        Info = info;
        Name = info.Name;
        Type = info is FieldInfo field ? field.FieldType : ((PropertyInfo)info).PropertyType;
    }

    public object? Get(object owner)
    {
        // Testing for equality starts a compilation at the 500th call and not again at later ones;
        // until the result arrives, reflection goes on serving.
        if (++reads == WorthCompiling) Task.Run(() => get = Getter());
        return get != null ? get(owner) : Info is FieldInfo field ? field.GetValue(owner) : ((PropertyInfo)Info).GetValue(owner);
    }

    public void Set(object owner, object? value)
    {
        if (++writes == WorthCompiling) Task.Run(() => set = Setter());
        if (set != null) set(owner, value);
        else if (Info is FieldInfo field) field.SetValue(owner, value);
        else ((PropertyInfo)Info).SetValue(owner, value);
    }

    /// <summary>Declared with a question mark.</summary>
    public bool MayBeNull => (Info is FieldInfo f ? new NullabilityInfoContext().Create(f) : new NullabilityInfoContext().Create((PropertyInfo)Info)).WriteState == NullabilityState.Nullable;

    /// <summary>A class's members, those of its base classes first.</summary>
    public static ContentMember[] Of(Type type)
    {
        lock (Known)
        {
            if (!Known.TryGetValue(type, out var members)) Known[type] = members = [.. Find(type)];
            return members;
        }
    }

    /// <summary>By the exact name; content may also write an engine name with a small first letter.</summary>
    public static ContentMember? Find(Type type, string name)
    {
        var all = Of(type);
        // So "speed" finds Speed, unless another member is called exactly "speed".
        return Array.Find(all, m => m.Name == name) ?? Array.Find(all, m => m.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
    }

    private static IEnumerable<ContentMember> Find(Type type)
    {
        var found = type.BaseType is { } parent && parent != typeof(object) ? Find(parent) : [];
        // ContentReader.ReadInOrder fills members by position, so their order must be fixed.
        // Sorting by token puts a class's fields before its properties.
        return found.Concat(type.GetMembers(All).Where(IsContent).OrderBy(m => m.MetadataToken).Select(m => new ContentMember(m)));
    }

    /// <summary>
    /// A public field counts unless it is marked Runtime; a hidden field or a property must be
    /// marked Content, and the property needs both getter and setter.
    /// </summary>
    private static bool IsContent(MemberInfo member) => member switch
    {
        FieldInfo { IsInitOnly: true } => false,
        FieldInfo field => field.IsDefined(typeof(ContentAttribute)) || field.IsPublic && !field.IsDefined(typeof(RuntimeAttribute)),
        PropertyInfo { CanRead: true, CanWrite: true } property => property.IsDefined(typeof(ContentAttribute)),
        _ => false,
    };

    private Action<object, object?> Setter()
    {
        // Compiled code would assign to an unboxed copy of a struct and leave the boxed one as it
        // was; reflection writes into the box.
        if (Info.DeclaringType!.IsValueType) return Info is FieldInfo field ? field.SetValue : ((PropertyInfo)Info).SetValue;
        var owner = Expression.Parameter(typeof(object));
        var value = Expression.Parameter(typeof(object));
        var assign = Expression.Assign(Access(owner), Expression.Convert(value, Type));
        return Expression.Lambda<Action<object, object?>>(assign, owner, value).Compile();
    }

    private Func<object, object?> Getter()
    {
        var owner = Expression.Parameter(typeof(object));
        return Expression.Lambda<Func<object, object?>>(Expression.Convert(Access(owner), typeof(object)), owner).Compile();
    }

    private MemberExpression Access(Expression owner) => Expression.MakeMemberAccess(Expression.Convert(owner, Info.DeclaringType!), Info);
}
