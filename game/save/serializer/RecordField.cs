using System.Reflection;
using System.Reflection.Emit;

namespace Hollowmere;

/// <summary>One saved field of a record type.</summary>
internal abstract class RecordField<TRecord>(string name)
{
    public readonly string name = name;
    public readonly int hash = SmartSerializer.GetStableHashCode(name);

    public abstract void Write(SaveWriter writer, ref TRecord record);
    public abstract void Read(SaveReader reader, ref TRecord record);

    public static RecordField<TRecord>[] MakeAll() => [.. SavedFields.Of(typeof(TRecord)).Select(Make)];

    private static RecordField<TRecord> Make(FieldInfo field) =>
        (RecordField<TRecord>)Activator.CreateInstance(typeof(RecordField<,>).MakeGenericType(typeof(TRecord), field.FieldType), field)!;
}

internal sealed class RecordField<TRecord, TField>(FieldInfo field) : RecordField<TRecord>(field.Name)
{
    private delegate ref TField? Reference(ref TRecord record);

    private readonly Reference _reference = CompileReference(field);
    private readonly ValueCodec<TField> _codec = ValueCodec.For<TField>();

    /// <summary>A null in a file leaves such a field at its default, so that the game can rely on what the type says.</summary>
    private readonly bool _is_never_null = !typeof(TField).IsValueType && new NullabilityInfoContext().Create(field).WriteState == NullabilityState.NotNull;

    public override void Write(SaveWriter writer, ref TRecord record) => _codec.Write(writer, in _reference(ref record));

    public override void Read(SaveReader reader, ref TRecord record)
    {
        reader.field_name = name;
        var value = _codec.Read(reader);
        if (value is not null || !_is_never_null) _reference(ref record) = value;
    }

    /// <summary>The address of the field, private ones included: one small method serves both reading and writing.</summary>
    private static Reference CompileReference(FieldInfo field)
    {
        var method = new DynamicMethod(field.Name, typeof(TField).MakeByRefType(), [typeof(TRecord).MakeByRefType()], typeof(SmartSerializer).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        if (!typeof(TRecord).IsValueType) code.Emit(OpCodes.Ldind_Ref);
        code.Emit(OpCodes.Ldflda, field);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Reference>();
    }
}
