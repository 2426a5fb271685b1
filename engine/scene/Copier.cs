/*
 * Copies a behaviour in two passes. While a node tree is being copied, Copy makes each new
 * behaviour and assigns its plain members, by reflection at first and later through a compiled
 * delegate. Behaviours with deep members are queued as pairs of source and copy. Relink runs once
 * the whole tree of copies stands, because a reference into the tree can only be turned to its
 * counterpart when that exists.
 */
using System.Collections;
using System.Linq.Expressions;
using System.Reflection;

namespace Hollowmere.Engine;

/// <summary>
/// Copies behaviours of one class. Plain values and shared resources are assigned by compiled code;
/// members that lead into the scene, and records and lists of the behaviour's own, are copied one by one.
/// </summary>
internal sealed class Copier
{
    private static readonly Dictionary<Type, bool> Plain = [];

    /// <summary>Compiled code pays from so many copies on; most windows have only one. Nobody waits for it.</summary>
    private const int WorthCompiling = 50;

    private readonly Type type;
    /// <summary>
    /// Deep members hold what the constructor gave them until Relink; plain ones are complete after
    /// Copy.
    /// </summary>
    private readonly ContentMember[] plain, deep;
    private Func<Behaviour, Behaviour>? copyPlain;
    private int copies;

    public Copier(Type type)
    {
        // Members that HoldsContent turns down, such as delegates, land in neither array, so the
        // copy keeps its constructor's value for them.
        var members = ContentMember.Of(type).Where(m => HoldsContent(m.Type)).ToArray();
        this.type = type;
        plain = [.. members.Where(m => IsPlain(m.Type))];
        deep = [.. members.Where(m => !IsPlain(m.Type))];
    }

    public Behaviour Copy(Behaviour source, List<(Behaviour, Behaviour)> references)
    {
        // Testing for equality starts the compilation just once, at the 50th copy; reflection
        // serves until the delegate has arrived.
        if (++copies == WorthCompiling) Task.Run(() => copyPlain = Compile(type, plain));
        var copy = copyPlain != null ? copyPlain(source) : CopyPlain(source);
        // AttachAll sets only the node, so the kind has to come from here.
        copy.Kind = source.Kind;
        if (deep.Length > 0) references.Add((source, copy));
        return copy;
    }

    private Behaviour CopyPlain(Behaviour source)
    {
        var copy = (Behaviour)Activator.CreateInstance(type)!;
        foreach (var member in plain) member.Set(copy, member.Get(source));
        return copy;
    }

    /// <summary>Second pass, when the whole copy stands: fills the deep members.</summary>
    public static void Relink(Node source, Node copy, List<(Behaviour From, Behaviour To)> references)
    {
        var twins = Twins.Rent(source, copy);
        foreach (var (from, to) in references)
            foreach (var member in from.Kind.Copier.deep)
            {
                // Caught per member: one that fails is logged and the rest are still filled. A
                // null in the source also overwrites a default from the constructor.
                try { member.Set(to, member.Get(from) is { } value ? CopyValue(value, twins) : null); }
                catch (Exception error) { Log.Exception(error, $"{from}: copying {member.Name}"); }
            }
        twins.Return();
    }

    /// <summary>A record that several fields hold, or that leads back to itself, stays one.</summary>
    private static object CopyValue(object value, Twins twins)
    {
        if (value is EngineObject thing) return twins.Of(thing);
        var type = value.GetType();
        if (IsPlain(type)) return value;
        if (twins.Find(value) is { } known) return known;
        if (value is Array array) return CopyArray(array, twins);
        // Registered before it is filled: if a record's field leads back to the record, the inner
        // call finds this copy and stops instead of recursing forever.
        object made = twins.Add(value, Activator.CreateInstance(type)!);
        // Keys are taken over as they are; only the values are copied.
        if (value is IDictionary map) foreach (DictionaryEntry entry in map) ((IDictionary)made).Add(entry.Key, entry.Value is null ? null : CopyValue(entry.Value, twins));
        else if (value is IList list) foreach (var item in list) ((IList)made).Add(item is null ? null : CopyValue(item, twins));
        else foreach (var member in ContentMember.Of(type)) member.Set(made, member.Get(value) is { } inner ? CopyValue(inner, twins) : null);
        return made;
    }

    private static Array CopyArray(Array array, Twins twins)
    {
        // The clone already holds every element, so plain arrays are done here and nulls need no
        // step below.
        var copy = (Array)twins.Add(array, array.Clone());
        if (IsPlain(array.GetType().GetElementType()!)) return copy;
        for (int i = 0; i < copy.Length; i++) if (array.GetValue(i) is { } item) copy.SetValue(CopyValue(item, twins), i);
        return copy;
    }

    /// <summary>A running routine, say, or a list of who listens belongs to the original alone.</summary>
    private static bool HoldsContent(Type type) =>
        !typeof(Delegate).IsAssignableFrom(type)
        && (type.IsAbstract || IsPlain(type) || typeof(ICollection).IsAssignableFrom(type) || typeof(EngineObject).IsAssignableFrom(type) || ContentMember.Of(type).Length > 0);

    private static bool IsPlain(Type type)
    {
        if (!Plain.TryGetValue(type, out bool plain)) Plain[type] = plain = FindPlain(type);
        return plain;
    }

    /// <summary>
    /// A struct is judged by its instance fields, recursively: one of an int and a string is plain,
    /// one with an int[] is deep.
    /// </summary>
    private static bool FindPlain(Type type) =>
        type.IsPrimitive || type.IsEnum || type == typeof(string) || type.IsDefined(typeof(SharedAttribute), true)
        || type.IsValueType && type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).All(f => IsPlain(f.FieldType));

    /// <summary>
    /// Builds the equivalent of CopyPlain: cast the source, construct the copy, assign member by
    /// member; the block's last expression is its result.
    /// </summary>
    private static Func<Behaviour, Behaviour> Compile(Type type, IEnumerable<ContentMember> members)
    {
        var source = Expression.Parameter(typeof(Behaviour));
        var from = Expression.Variable(type);
        var to = Expression.Variable(type);
        var body = new List<Expression> { Expression.Assign(from, Expression.Convert(source, type)), Expression.Assign(to, Expression.New(type)) };
        foreach (var member in members)
            body.Add(Expression.Assign(Expression.MakeMemberAccess(to, member.Info), Expression.MakeMemberAccess(from, member.Info)));
        body.Add(Expression.Convert(to, typeof(Behaviour)));
        return Expression.Lambda<Func<Behaviour, Behaviour>>(Expression.Block([from, to], body), source).Compile();
    }
}
