/*
 * Connects one field of a record type with the codec for the field's type. MakeAll turns the
 * fields that SavedFields picks into RecordField objects, each built by reflection for its exact
 * field type. RecordCodec stores their hashes and calls Write and Read, which reach the field
 * through a small compiled method and leave the bytes to the codec.
 */
using System.Collections;
using System.Reflection;
using System.Reflection.Emit;

namespace Hollowmere;

/// <summary>One saved field of a record type.</summary>
internal abstract class RecordField<TRecord>(string name)
{
    public readonly string name = name;
    /// <summary>
    /// Identifies the field in the save. A renamed field gets another hash, and values stored under
    /// the old one then go to UnknownField.Skip.
    /// </summary>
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

    // The game relies on what a type says, whatever a damaged file holds: a null leaves such a field at its default, and
    // is left out of such a list.
    private readonly bool _is_never_null = IsNeverNull(new NullabilityInfoContext().Create(field));
    /// <summary>
    /// True for a list of string, false for a list of string? or int. An array has no generic
    /// arguments and so gives false too, which matters because RemoveAt doesn't work on arrays.
    /// </summary>
    private readonly bool _is_list_without_nulls = typeof(IList).IsAssignableFrom(typeof(TField))
        && new NullabilityInfoContext().Create(field).GenericTypeArguments is [var element] && IsNeverNull(element);

    public override void Write(SaveWriter writer, ref TRecord record) => _codec.Write(writer, in _reference(ref record));

    public override void Read(SaveReader reader, ref TRecord record)
    {
        // Set before the codec runs, because RecordCodec names it in the log when it can't
        // construct the value.
        reader.field_name = name;
        var value = _codec.Read(reader);
        if (_is_list_without_nulls && value is IList list) RemoveNulls(list);
        if (value is not null || !_is_never_null) _reference(ref record) = value;
    }

    /// <summary>
    /// A type compiled without nullable annotations reports an unknown state and so counts as one
    /// that may be null.
    /// </summary>
    private static bool IsNeverNull(NullabilityInfo declared) => !declared.Type.IsValueType && declared.WriteState == NullabilityState.NotNull;

    private static void RemoveNulls(IList list)
    {
        // From the end, so that a removal doesn't shift the items still to be looked at.
        for (var i = list.Count - 1; i >= 0; i--)
        {
            if (list[i] is null) list.RemoveAt(i);
        }
    }

    /// <summary>The address of the field, private ones included: one small method serves both reading and writing.</summary>
    private static Reference CompileReference(FieldInfo field)
    {
        var method = new DynamicMethod(field.Name, typeof(TField).MakeByRefType(), [typeof(TRecord).MakeByRefType()], typeof(SmartSerializer).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        // The argument is the address of a record variable. For a class that variable holds a
        // reference, which has to be loaded first; for a struct the address already leads to the
        // fields.
        if (!typeof(TRecord).IsValueType) code.Emit(OpCodes.Ldind_Ref);
        code.Emit(OpCodes.Ldflda, field);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Reference>();
    }
}
