using System.Text.Json;
using System.Text.Json.Nodes;

namespace Hollowmere.Engine;

/// <summary>
/// What the program remembers of its user between runs: numbers and texts by key. Changes are written a moment after
/// the last one, at the end of the program, and whenever somebody asks for it.
/// </summary>
public static class Settings
{
    private const double QuietTime = 1;

    private static readonly JsonSerializerOptions Indented = new() { WriteIndented = true, Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private static SortedDictionary<string, JsonValue>? values;
    private static double changed = double.MaxValue;

    public static string FilePath => Path.Combine(UserData.Folder, "settings.json");

    public static bool Has(string key) => Values.ContainsKey(key);

    /// <summary>The value of a key, or the default when there is none or one of another kind.</summary>
    public static string Get(string key, string otherwise) => Find<string>(key) ?? otherwise;
    public static int Get(string key, int otherwise) => FindNumber(key) is { } number && number == (int)number ? (int)number : otherwise;
    public static float Get(string key, float otherwise) => (float?)FindNumber(key) ?? otherwise;

    public static void Set(string key, string value) => Put(key, JsonValue.Create(value));
    public static void Set(string key, int value) => Put(key, JsonValue.Create(value));
    public static void Set(string key, float value) => Put(key, JsonValue.Create(float.IsFinite(value) ? value : 0));

    /// <summary>Keeps a switch as 1 or 0, and writes it at once.</summary>
    public static void Switch(string key, bool on)
    {
        Set(key, on ? 1 : 0);
        Flush();
    }

    public static void Delete(string key)
    {
        if (Values.Remove(key)) changed = Time.Real;
    }

    /// <summary>Writes the changes now. A disk that refuses is reported, and the next change tries again.</summary>
    public static bool Flush()
    {
        if (changed == double.MaxValue) return true;
        changed = double.MaxValue;
        try
        {
            SafeFile.Write(FilePath, JsonSerializer.SerializeToUtf8Bytes(Values, Indented));
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The settings cannot be written: {error.Message}");
            return false;
        }
    }

    internal static void FlushWhenQuiet()
    {
        if (Time.Real - changed > QuietTime) Flush();
    }

    /// <summary>Lets the next reader read the file again.</summary>
    internal static void Forget()
    {
        values = null;
        changed = double.MaxValue;
        HostProfile.Forget();
    }

    private static SortedDictionary<string, JsonValue> Values => values ??= Read();

    private static T? Find<T>(string key) => Values.TryGetValue(key, out var value) && value.TryGetValue(out T? found) ? found : default;

    /// <summary>Values know their kind until they are written; a file knows only numbers.</summary>
    private static double? FindNumber(string key) => Find<int?>(key) ?? Find<float?>(key);

    private static void Put(string key, JsonValue value)
    {
        if (Values.TryGetValue(key, out var old) && JsonNode.DeepEquals(old, value)) return;
        Values[key] = value;
        changed = Time.Real;
    }

    private static SortedDictionary<string, JsonValue> Read()
    {
        var read = new SortedDictionary<string, JsonValue>(StringComparer.Ordinal);
        if (!File.Exists(FilePath)) return read;
        try
        {
            // A dictionary, unlike a JsonObject, takes a key that somebody has written twice.
            foreach (var (key, value) in JsonSerializer.Deserialize<Dictionary<string, JsonNode?>>(SafeFile.Read(FilePath))!)
                if (value is JsonValue known) read[key] = known;
        }
        catch (Exception error) when (error is JsonException or NullReferenceException or IOException or UnauthorizedAccessException)
        {
            PutAside(error);
        }
        return read;
    }

    private static void PutAside(Exception reason)
    {
        string aside = Path.ChangeExtension(FilePath, ".damaged.json");
        Log.Warning($"The settings cannot be read ({reason.Message}). They are put aside as {aside}, and the defaults are used.");
        try { File.Move(FilePath, aside, overwrite: true); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Warning(error.Message); }
    }
}
