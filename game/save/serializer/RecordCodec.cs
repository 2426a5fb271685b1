using System.Runtime.CompilerServices;
using Hollowmere.Engine;
using FieldType = Hollowmere.SmartSerializer.FieldType;

namespace Hollowmere;

/// <summary>Any class or value type without a tag of its own: its fields, each behind the hash of its name.</summary>
internal sealed class RecordCodec<T> : ValueCodec<T>
{
    private const int NULL_RECORD = -1;

    private static readonly bool _has_hooks = typeof(ISmartCustomSerialize).IsAssignableFrom(typeof(T));

    // Made on first use, since a record may hold records of its own type.
    private RecordField<T>[]? _fields;
    private Dictionary<int, RecordField<T>>? _fields_by_hash;

    private RecordField<T>[] fields => _fields ??= RecordField<T>.MakeAll();
    private Dictionary<int, RecordField<T>> fields_by_hash => _fields_by_hash ??= fields.ToDictionary(saved => saved.hash);

    public override void Write(SaveWriter writer, in T? value)
    {
        if (value is null)
        {
            writer.WriteTag(FieldType.NullValue);
            return;
        }
        writer.WriteTag(FieldType.SmartSerialized);
        WriteBody(writer, value);
    }

    public void WriteBody(SaveWriter writer, in T? record)
    {
        if (record is null)
        {
            writer.WriteInt32(NULL_RECORD);
            return;
        }
        // Records can be large, so they are written where they are; a hook may change them there.
        ref var source = ref Unsafe.AsRef(in record);
        if (_has_hooks) CallHook(ref source, hooks => hooks.OnSmartPreSerialize());
        writer.Enter();
        writer.WriteInt32(fields.Length);
        foreach (var field in fields)
        {
            writer.WriteInt32(field.hash);
            field.Write(writer, ref source);
        }
        writer.Leave();
    }

    protected override T? Read(SaveReader reader, FieldType tag) =>
        tag == FieldType.SmartSerialized ? ReadBody(reader) : throw SaveReader.WrongTag(tag, typeof(T));

    public T? ReadBody(SaveReader reader)
    {
        reader.Allow(size);
        var record = Construct(reader);
        return ReadBodyInto(reader, ref record) ? record : default;
    }

    /// <summary>False when the stored record is null.</summary>
    public bool ReadBodyInto(SaveReader reader, ref T record)
    {
        var count = reader.ReadFieldCount();
        if (count == NULL_RECORD) return false;
        reader.Enter();
        for (var i = 0; i < count; i++)
        {
            var hash = reader.ReadInt32();
            var field = Find(hash, i);
            if (field == null) UnknownField.Skip(reader, hash, typeof(T).Name, fields.Length);
            else field.Read(reader, ref record);
        }
        reader.Leave();
        if (_has_hooks) CallHook(ref record, hooks => hooks.OnSmartPostDeserialize());
        return true;
    }

    /// <summary>Fields nearly always come in the order in which the record has them.</summary>
    private RecordField<T>? Find(int hash, int expected_index)
    {
        var fields = this.fields;
        return expected_index < fields.Length && fields[expected_index].hash == hash
            ? fields[expected_index]
            : fields_by_hash.GetValueOrDefault(hash);
    }

    private static T Construct(SaveReader reader)
    {
        try
        {
            return Activator.CreateInstance<T>();
        }
        catch (Exception)
        {
            Log.Error($"Error deserializing object: {typeof(T)}, name = {reader.field_name}");
            throw;
        }
    }

    /// <summary>A value type is boxed for the call, so what the hook changed has to be taken back.</summary>
    private static void CallHook(ref T record, Action<ISmartCustomSerialize> hook)
    {
        var boxed = (ISmartCustomSerialize)record!;
        hook(boxed);
        record = (T)boxed;
    }
}
