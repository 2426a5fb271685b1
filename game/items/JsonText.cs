/*
 * Turns parts of an item's state into JSON text and back. Write hands a writer to its caller, who
 * calls the other Write helpers for each property; Parse gives the element on which the Read
 * overloads are called. These take their target by ref and leave it alone when the property is
 * missing or of another kind, so values set beforehand serve as defaults. Property names must
 * match on both sides, since a differing one is simply treated as missing.
 */
using System.Buffers;
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Hollowmere;

/// <summary>The pieces of the items' text form: bags of numbers, expressions, and whole numbers with their ".0".</summary>
internal static class JsonText
{
    private static readonly JsonWriterOptions _options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string Write(Action<Utf8JsonWriter> write)
    {
        var buffer = new ArrayBufferWriter<byte>();
        // The writer must be disposed before the buffer is read, since it flushes its last bytes
        // only then.
        using (var json = new Utf8JsonWriter(buffer, _options)) write(json);
        return Encoding.UTF8.GetString(buffer.WrittenSpan);
    }

    /// <summary>Nothing for a text that is no JSON.</summary>
    public static JsonElement? Parse(string? text)
    {
        if (string.IsNullOrEmpty(text)) return null;
        try
        {
            // Any JSON value passes, an array or a number too, while the Read overloads need an
            // object: TryGetProperty throws on other kinds.
            return JsonElement.Parse(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public static void WriteStrings(this Utf8JsonWriter json, string name, List<string> values)
    {
        json.WriteStartArray(name);
        foreach (var value in values) json.WriteStringValue(value);
        json.WriteEndArray();
    }

    public static void WriteExpression(this Utf8JsonWriter json, string name, SmartExpression? expression)
    {
        // No expression is written as an empty text, which Read turns back into null. A text such
        // as 0.5 gives true and 0.5 in the next two properties, a formula gives false and 0; Read
        // uses neither of them.
        var text = expression?.GetRawExpressionString() ?? "";
        var is_number = float.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out var number);
        json.WriteStartObject(name);
        json.WriteString("_expression", text);
        json.WriteBoolean("_simplified", is_number);
        json.WriteFloat("_simpified_float", number);
        json.WriteFloat("default_value", expression?.default_value ?? 0);
        json.WriteEndObject();
    }

    public static void WriteParameters(this Utf8JsonWriter json, string name, GameRes res)
    {
        json.WriteStartObject(name);
        json.WriteStrings("_res_type", res.Types);
        json.WriteStartArray("_res_v");
        // The values follow the order of the names above, as Read pairs the two arrays by
        // position.
        foreach (var type in res.Types) json.WriteFloatValue(res.Get(type));
        json.WriteEndArray();
        json.WriteFloat("_hp", res.hp);
        json.WriteFloat("_progress", res.progress);
        json.WriteFloat("_money", res.money);
        json.WriteFloat("_durability", res.durability);
        json.WriteEndObject();
    }

    public static void Read(this JsonElement json, string name, ref string value)
    {
        if (json.TryGetProperty(name, out var stored) && stored.ValueKind == JsonValueKind.String) value = stored.GetString()!;
    }

    public static void Read(this JsonElement json, string name, ref bool value)
    {
        if (json.TryGetProperty(name, out var stored) && stored.ValueKind is JsonValueKind.True or JsonValueKind.False) value = stored.GetBoolean();
    }

    public static void Read(this JsonElement json, string name, ref int value)
    {
        // A number written with a fraction, even 5.0, or one beyond the range of int fails here
        // and leaves the value unchanged.
        if (json.TryGetProperty(name, out var stored) && stored.ValueKind == JsonValueKind.Number && stored.TryGetInt32(out var number)) value = number;
    }

    public static void Read(this JsonElement json, string name, ref long value)
    {
        if (json.TryGetProperty(name, out var stored) && stored.ValueKind == JsonValueKind.Number && stored.TryGetInt64(out var number)) value = number;
    }

    public static void Read(this JsonElement json, string name, ref ItemDefinition.EquipmentType value)
    {
        var number = (int)value;
        json.Read(name, ref number);
        value = (ItemDefinition.EquipmentType)number;
    }

    public static void Read(this JsonElement json, string name, ref List<string> value)
    {
        // Replaces the list instead of adding to it, and drops entries that are no strings.
        if (json.TryGetProperty(name, out var stored) && stored.ValueKind == JsonValueKind.Array)
            value = [.. stored.EnumerateArray().Where(text => text.ValueKind == JsonValueKind.String).Select(text => text.GetString()!)];
    }

    /// <summary>An expression without a text is none.</summary>
    public static void Read(this JsonElement json, string name, ref SmartExpression? value)
    {
        if (!json.TryGetProperty(name, out var stored) || stored.ValueKind != JsonValueKind.Object) return;
        var text = "";
        stored.Read("_expression", ref text);
        // From here the stored object decides: an empty text clears an expression set before,
        // whereas a missing property left it alone.
        value = null;
        if (text == "") return;
        value = new SmartExpression { default_value = stored.ReadFloat("default_value") };
        value.FromString(text);
    }

    public static void Read(this JsonElement json, string name, ref GameRes value)
    {
        if (!json.TryGetProperty(name, out var stored) || stored.ValueKind != JsonValueKind.Object) return;
        // Starts from a fresh object, so parameters set before are gone and missing numbers become
        // 0.
        value = new GameRes
        {
            hp = stored.ReadFloat("_hp"),
            progress = stored.ReadFloat("_progress"),
            money = stored.ReadFloat("_money"),
            durability = stored.ReadFloat("_durability"),
        };
        List<string> names = [];
        stored.Read("_res_type", ref names);
        if (!stored.TryGetProperty("_res_v", out var values) || values.ValueKind != JsonValueKind.Array) return;
        // Zip ends with the shorter array, so three names and two numbers set two parameters.
        foreach (var (type, number) in names.Zip(values.EnumerateArray())) value.Set(type, ToFloat(number));
    }

    private static float ReadFloat(this JsonElement json, string name) => json.TryGetProperty(name, out var stored) ? ToFloat(stored) : 0;

    private static float ToFloat(JsonElement number) => number.ValueKind == JsonValueKind.Number && number.TryGetSingle(out var value) ? value : 0;

    private static void WriteFloat(this Utf8JsonWriter json, string name, float value)
    {
        json.WritePropertyName(name);
        json.WriteFloatValue(value);
    }

    private static void WriteFloatValue(this Utf8JsonWriter json, float value)
    {
        // JSON has no form for NaN or infinity, so these become 0.
        if (!float.IsFinite(value)) value = 0;
        var text = value.ToString(CultureInfo.InvariantCulture);
        // 3 becomes 3.0, while 0.5 and 1E+20 stay as they are.
        json.WriteRawValue(text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0");
    }
}
