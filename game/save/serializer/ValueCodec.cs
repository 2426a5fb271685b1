using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using FieldType = Hollowmere.SmartSerializer.FieldType;

namespace Hollowmere;

/// <summary>
/// Finds the codec of a type. It is made on first use and kept, so that reflection is paid once a type and reading
/// and writing run as compiled code, without boxing.
/// </summary>
internal abstract class ValueCodec
{
    private static readonly ConcurrentDictionary<Type, ValueCodec> _codecs = new();

    public static ValueCodec<T> For<T>() => (ValueCodec<T>)_codecs.GetOrAdd(typeof(T), Make);

    /// <summary>The root of a save is always written as a record.</summary>
    public static RecordCodec<T> ForRecord<T>() =>
        For<T>() as RecordCodec<T> ?? throw new ArgumentException($"{typeof(T)} is no record");

    public static void ClearCache() => _codecs.Clear();

    /// <summary>The tests compare the declared type itself: a derived class or an enumeration is a record.</summary>
    private static ValueCodec Make(Type type)
    {
        if (type == typeof(string)) return new StringCodec();
        if (NumberCodecs.all.TryGetValue(type, out var codec)) return codec;
        if (type == typeof(bool)) return new BooleanCodec();
        if (type == typeof(byte[])) return new ByteArrayCodec();
        if (type.IsSZArray) return Make(typeof(ArrayCodec<>), type.GetElementType()!);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)) return Make(typeof(ListCodec<>), type.GetGenericArguments()[0]);
        return Make(type.IsPrimitive ? typeof(UnsupportedCodec<>) : typeof(RecordCodec<>), type);
    }

    private static ValueCodec Make(Type codec, Type argument) => (ValueCodec)Activator.CreateInstance(codec.MakeGenericType(argument))!;
}

/// <summary>Writes and reads values of one declared type, each with its tag.</summary>
internal abstract class ValueCodec<T> : ValueCodec
{
    /// <summary>Bytes that a value takes in a list or an array.</summary>
    protected static int size => Unsafe.SizeOf<T>();

    public abstract void Write(SaveWriter writer, in T? value);

    public T? Read(SaveReader reader)
    {
        var tag = reader.ReadTag();
        return tag == FieldType.NullValue ? default : Read(reader, tag);
    }

    protected abstract T? Read(SaveReader reader, FieldType tag);
}
