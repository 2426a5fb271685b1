using System.Globalization;
using System.Numerics;
using Hollowmere.Engine;

namespace Kestrune.Port;

// How values are written in the text.
public static partial class AndroidMobileUiElements
{
    /// <summary>The "key=value" fields of a line, from a position on.</summary>
    public static Dictionary<string, string> Fields(string[] p, int start)
    {
        var fields = new Dictionary<string, string>();
        foreach (string field in p.Skip(start)) if (field.IndexOf('=') is > 0 and var at) fields[field[..at]] = field[(at + 1)..];
        return fields;
    }

    public static int Int(string v) => int.Parse(v, NumberStyles.Integer, CultureInfo.InvariantCulture);
    public static float Float(string v) => float.Parse(v, NumberStyles.Float, CultureInfo.InvariantCulture);
    public static float[] Floats(string v) => [.. v.Split(',').Select(Float)];
    public static Vector2 V2(string v) => new(Floats(v));
    public static Vector3 V3(string v) => new(Floats(v));
    public static Quaternion Q(string v) => Floats(v) is [var x, var y, var z, var w, ..] ? new(x, y, z, w) : Quaternion.Identity;

    public static Color Col(string v)
    {
        float[] parts = Floats(v);
        return new(parts[0], parts[1], parts[2], parts.Length > 3 ? parts[3] : 1);
    }

    private static string Lines(string v) => v.Replace("\\n", "\n");

    /// <summary>The interface is flat: a node turns in its plane.</summary>
    private static float Degrees(Quaternion turn) => 2 * MathF.Atan2(turn.Z, turn.W) * 180 / MathF.PI;

    /// <summary>Lets somebody take what he knows of a line's keys, and tells of the others.</summary>
    private static void ReadKeys(string[] p, int start, Action<Dictionary<string, string>> take)
    {
        var fields = Fields(p, start);
        take(fields);
        foreach (var (key, value) in fields) Refuse(key, value);
    }

    private static void Refuse(string key, string value)
    {
        Unknown?.Invoke($"{key}={value}");
        Log.Warning($"{Tag}chave sem efeito: {key}={value}");
    }

    /// <summary>Takes a key's value out and does something with it, if there is one.</summary>
    private static void With(this Dictionary<string, string> fields, string key, Action<string> apply)
    {
        if (fields.Remove(key, out string? value)) apply(value);
    }
}
