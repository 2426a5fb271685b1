using System.Reflection;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Which fields of a record are saved: the public ones and the marked ones, never a property.</summary>
public static class SavedFields
{
    public static IEnumerable<FieldInfo> Of(Type record)
    {
        if (typeof(Behaviour).IsAssignableFrom(record)) return [];
        return record.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).Where(IsSaved);
    }

    private static bool IsSaved(FieldInfo field)
    {
        if (field.IsDefined(typeof(SmartDontSerialize))) return false;
        return (field.IsPublic && !field.IsDefined(typeof(RuntimeAttribute))) || field.IsDefined(typeof(SmartSerialize)) || field.IsDefined(typeof(ContentAttribute));
    }
}
