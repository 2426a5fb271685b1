/*
 * Loads resources by name and answers a failure with a log line and null, so callers must check
 * the result.
 */
using System.Text;
using Hollowmere.Engine;

namespace Hollowmere;

public static partial class NQCommon
{
    public static object? LoadResource(string res_name, Type? res_class = null)
    {
        var found = Resources.Load(res_name);
        // A resource of the wrong type is treated like a missing one, with the same warning.
        if (found != null && (res_class == null || res_class.IsInstanceOfType(found))) return found;
        Log.Warning($"Error loading resource \"{res_name}\" - resource not found!");
        return null;
    }

    /// <summary>The bytes of a text resource.</summary>
    public static byte[]? ReadBinaryResource(string resource_name)
    {
        if (Resources.Load(resource_name) is string text) return Encoding.UTF8.GetBytes(text);
        Log.Error($"Error ReadBinaryResource '{resource_name}' !");
        return null;
    }
}
