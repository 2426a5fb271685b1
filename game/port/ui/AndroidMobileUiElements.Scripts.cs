/*
 * Sets fields of behaviours by reflection, from S and F lines. ApplyScript finds or adds a
 * behaviour and passes its settings to SetField, which reads the text by its kind and stores it
 * through TrySet; Link stores a node or behaviour the same way. F lines run after the S lines, so
 * they can point to any script those added.
 */
using System.Reflection;
using Hollowmere.Engine;
using UiNode = Hollowmere.Engine.Node;

namespace Kestrune.Port;

// Lines that set the fields of behaviours.
public static partial class AndroidMobileUiElements
{
    private static void ApplyScript(UiNode uiRoot, UiNode node, string[] p, Result result)
    {
        if (FindType(p[1]) is not { } type)
        {
            Unknown?.Invoke(p[1]);
            Miss(ref result.ScriptsMissing, $"script ausente: {p[1]}");
            return;
        }
        var script = node.Behaviours.FirstOrDefault(type.IsInstanceOfType) ?? node.Add(type);
        result.Scripts++;
        // A setting is name=kind:text, cut at the first = and the first colon after it, so the
        // text may hold more of both: "speed=f:1.5" gives speed, f and 1.5.
        foreach (string setting in p.Skip(2))
            if (setting.IndexOf('=') is >= 0 and var equals && setting.IndexOf(':', equals) is >= 0 and var colon)
                SetField(uiRoot, script, setting[..equals], setting[(equals + 1)..colon], setting[(colon + 1)..], result);
    }

    private static void SetField(UiNode uiRoot, Behaviour script, string name, string kind, string text, Result result)
    {
        string field = $"{script.GetType().Name}.{name}";
        if (FindField(script.GetType(), name) is not { } found)
        {
            Unknown?.Invoke(name);
            Miss(ref result.FieldsMissing, $"campo ausente: {field}");
        }
        else if (kind == "ed")
        {
            if (found.GetValue(script) is not List<Call> list) return;
            list.Clear();
            // While S lines run, a method whose behaviour isn't there yet waits in
            // pendingDelegates until BindPending, so the list may fill later.
            AddDelegates(uiRoot, list, text, result);
        }
        else if (!TrySet(found, script, Read(uiRoot, kind, text, found.FieldType), result))
        {
            Unknown?.Invoke(text);
            Miss(ref result.FieldsMissing, $"valor inválido: {field}={text}");
        }
    }

    private static object? Read(UiNode uiRoot, string kind, string text, Type type) => kind switch
    {
        "ref" => text.Split('#') is [var path, var what] ? FindThing(uiRoot, path, what) : null,
        "v2" => V2(text),
        "f" => Float(text),
        "c" => Col(text),
        "b" => text != "0",
        "i" => type.IsEnum ? Enum.ToObject(type, Int(text)) : Int(text),
        "s" => Lines(text),
        _ => null,
    };

    /// <summary>The node itself, or a behaviour of it.</summary>
    private static object? FindThing(UiNode uiRoot, string path, string what) =>
        FindPath(uiRoot, path) is { } node ? what == nameof(Hollowmere.Engine.Node) ? node : FindComponent(node, what) : null;

    private static bool TrySet(FieldInfo field, Behaviour script, object? value, Result result)
    {
        // Nothing is converted: an int for a float field is refused, which is why Read builds enum
        // values from the field's type. Null is refused too, so a reference that isn't found
        // leaves the field as it was.
        if (!field.FieldType.IsInstanceOfType(value)) return false;
        field.SetValue(script, value);
        result.Fields++;
        return true;
    }

    private static void Link(UiNode uiRoot, string[] p, Result result)
    {
        var script = FindComponent(FindPath(uiRoot, p[1]), p[2]);
        // The value's path and class are in p[4] and p[5]; whichever step fails, the line ends in
        // the one warning below.
        if (script is not null && FindField(script.GetType(), p[3]) is { } field && TrySet(field, script, FindThing(uiRoot, p[4], p[5]), result)) return;
        Unknown?.Invoke(string.Join('\t', p));
        Miss(ref result.FieldsMissing, $"ligação ausente: {string.Join(' ', p)}");
    }
}
