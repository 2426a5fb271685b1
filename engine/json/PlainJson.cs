/*
 * Turns objects into JSON text and back by walking their members as ContentMember lists them.
 * WriteValue and ReadValue are the two recursive halves: one goes by the value's runtime type, the
 * other by the declared type, as the text names no types. They have to agree on number shapes,
 * member names and forms, so a change to one half needs its match in the other. Both consult the
 * shared table of forms, which must hold a class's form before such an object is written or read.
 */
using System.Collections;
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Hollowmere.Engine;

/// <summary>
/// Records as JSON text and back: their fields under their own names in the order of declaration, enumerations as
/// numbers. Public fields take part, and private ones marked <see cref="ContentAttribute"/>; those marked
/// <see cref="RuntimeAttribute"/> do not. What a text lacks keeps the record's default.
/// </summary>
public static class PlainJson
{
    private static readonly JsonWriterOptions Compact = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    private static readonly JsonWriterOptions Indented = Compact with { Indented = true };

    /// <summary>
    /// Found by exact type, so a derived class doesn't get its base's form. Registering a class
    /// again replaces its earlier form.
    /// </summary>
    private static readonly Dictionary<Type, (Type Form, Func<object, object> To, Func<object, object> From)> Forms = [];

    /// <summary>Lets a class be written as another record in its place.</summary>
    public static void Form<T, TForm>(Func<T, TForm> to, Func<TForm, T> from) where T : class where TForm : class =>
        Forms[typeof(T)] = (typeof(TForm), record => to((T)record), form => from((TForm)form));

    public static string Write(object record, bool indented = false)
    {
        using var bytes = new MemoryStream();
        // The writer is disposed before the bytes are read, as that flushes what it still holds.
        using (var writer = new Utf8JsonWriter(bytes, indented ? Indented : Compact)) WriteValue(writer, record, record.GetType());
        // The buffer may be longer than what was written, hence the explicit length.
        return Encoding.UTF8.GetString(bytes.GetBuffer(), 0, (int)bytes.Length);
    }

    /// <summary>A new record; null when the text is empty or "null". A text that is no such record raises a <see cref="JsonException"/>.</summary>
    public static T? Read<T>(string text) where T : class, new()
    {
        if (string.IsNullOrWhiteSpace(text)) return null;
        using var document = JsonDocument.Parse(text);
        // Wrong kinds, numbers out of range and values a list refuses surface as different
        // exceptions; callers get them as one.
        try { return (T?)ReadValue(document.RootElement, typeof(T)); }
        catch (Exception error) when (error is InvalidOperationException or FormatException or OverflowException or ArgumentException) { throw new JsonException(error.Message, error); }
    }

    /// <summary>
    /// The declared type matters only for null: a null string becomes "" and reads back as "",
    /// while other nulls stay null.
    /// </summary>
    private static void WriteValue(Utf8JsonWriter writer, object? value, Type type)
    {
        switch (value)
        {
            case null when type == typeof(string): writer.WriteStringValue(""); break;
            case null: writer.WriteNullValue(); break;
            case string text: writer.WriteStringValue(text); break;
            case bool yes: writer.WriteBooleanValue(yes); break;
            case float number: WriteReal(writer, number, float.IsFinite(number)); break;
            case double number: WriteReal(writer, number, double.IsFinite(number)); break;
            // Kept apart from the other integers because Convert.ToInt64 overflows above
            // long.MaxValue.
            case ulong number: writer.WriteNumberValue(number); break;
            case Enum or byte or sbyte or short or ushort or int or uint or long: writer.WriteNumberValue(Convert.ToInt64(value)); break;
            case IList list: WriteList(writer, list, ContentReader.ElementOf(value.GetType())!); break;
            // The form goes straight to WriteFields, so it must be something with members, not a
            // list or a string.
            default: WriteFields(writer, Forms.TryGetValue(value.GetType(), out var form) ? form.To(value) : value); break;
        }
    }

    /// <summary>A whole one keeps its point, so that the text tells it from an integer.</summary>
    private static void WriteReal(Utf8JsonWriter writer, IFormattable number, bool isFinite)
    {
        // JSON has no NaN or infinity. A member stored as null keeps its default on reading.
        if (!isFinite)
        {
            writer.WriteNullValue();
            return;
        }
        string text = number.ToString(null, CultureInfo.InvariantCulture);
        // Written raw, since WriteNumberValue would drop the point: 2 becomes "2.0", while 0.5 and
        // 1E+20 stay as they are.
        writer.WriteRawValue(text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0");
    }

    private static void WriteList(Utf8JsonWriter writer, IList list, Type element)
    {
        writer.WriteStartArray();
        foreach (var item in list) WriteValue(writer, item, element);
        writer.WriteEndArray();
    }

    private static void WriteFields(Utf8JsonWriter writer, object record)
    {
        writer.WriteStartObject();
        foreach (var member in ContentMember.Of(record.GetType()))
        {
            writer.WritePropertyName(NameOf(member));
            WriteValue(writer, member.Get(record), member.Type);
        }
        writer.WriteEndObject();
    }

    /// <summary>Vectors have small letters in every text.</summary>
    private static string NameOf(ContentMember member) =>
        member.Info.DeclaringType!.Namespace == typeof(System.Numerics.Vector2).Namespace ? member.Name.ToLowerInvariant() : member.Name;

    private static object? ReadValue(JsonElement from, Type type)
    {
        if (from.ValueKind == JsonValueKind.Null) return null;
        if (type == typeof(string)) return from.GetString();
        if (type == typeof(bool)) return from.GetBoolean();
        if (type == typeof(float)) return from.GetSingle();
        if (type == typeof(double)) return from.GetDouble();
        if (type.IsEnum) return Enum.ToObject(type, from.GetInt64());
        // Decimal holds the whole long and ulong ranges exactly. ChangeType then checks the range,
        // so 300 for a byte overflows, and rounds fractions, so 2.5 for an int gives 2.
        if (type.IsPrimitive) return Convert.ChangeType(from.GetDecimal(), type);
        if (ContentReader.ElementOf(type) is { } element) return ReadList(from, type, element);
        if (Forms.TryGetValue(type, out var form)) return form.From(ReadValue(from, form.Form)!);
        object record = Activator.CreateInstance(type)!;
        // Goes by the type's members, not by the text, so unknown properties are ignored. Null
        // counts as missing.
        foreach (var member in ContentMember.Of(type))
            if (from.TryGetProperty(NameOf(member), out var stored) && ReadValue(stored, member.Type) is { } value) member.Set(record, value);
        return record;
    }

    private static object ReadList(JsonElement from, Type type, Type element)
    {
        // Gathered in a List first; an array is copied from it once the length is known. Nulls are
        // added too, which a list of plain value types refuses.
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(element))!;
        foreach (var item in from.EnumerateArray()) list.Add(ReadValue(item, element));
        if (!type.IsArray) return list;
        var array = Array.CreateInstance(element, list.Count);
        list.CopyTo(array, 0);
        return array;
    }
}
