/*
 * Walks by reflection through the types reachable from a save's root and names each field that the
 * save format would lose or could not read back. FindFaults takes the fields from SavedFields,
 * strips arrays and lists with ElementOf, and calls itself for every nested record. The set of
 * seen types is shared by the whole walk. The small nested classes prove that the walk finds
 * faults and accepts sound types.
 */
using System.Reflection;

namespace Hollowmere.Tests;

/// <summary>
/// The format knows no maps, optional values or small integers, and a record must have a constructor without arguments.
/// A field that breaks this would vanish from every save, or make it unreadable.
/// </summary>
public class SavedTypesTests
{
    private static readonly Type[] Plain = [typeof(string), typeof(int), typeof(long), typeof(bool), typeof(float), typeof(double), typeof(byte), typeof(char)];

    [Theory]
    [InlineData(typeof(GameSave))]
    [InlineData(typeof(SerializableGameMap))]
    public void Every_field_of_a_save_can_be_stored(Type root)
    {
        var seen = new HashSet<Type>();
        Assert.Empty(FindFaults(root, root.Name, seen));
        // An empty list of faults would also come from a walk that stopped too early; reaching
        // Item shows that it went deep enough.
        Assert.Contains(typeof(Item), seen);
    }

    public class Faulty { public int? Optional; public Dictionary<string, int> Map = []; public uint Unsigned; public Action? Callback; public List<NoDefault> List = []; }
    public class NoDefault(int x) { public int X = x; }
    public class Fine { public Fine? Inner; public List<DayOfWeek[]> Days = []; }

    [Fact]
    public void Faulty_fields_are_found()
    {
        // The path starts empty, so a fault reads ".Optional of type ..." and the piece after the
        // first dot is the field's name.
        Assert.Equal(["Optional", "Map", "Unsigned", "Callback", "List"], FindFaults(typeof(Faulty), "", []).Select(fault => fault.Split('.', ' ')[1]));
        Assert.Empty(FindFaults(typeof(Fine), "", []));
    }

    private static IEnumerable<string> FindFaults(Type record, string path, HashSet<Type> seen)
    {
        // Marking the type before going into its fields ends the walk for types that contain
        // themselves, like Fine. A type reached twice is reported only under the first path.
        if (!seen.Add(record)) yield break;
        var fields = SavedFields.Of(record).ToList();
        if (!record.IsEnum && !IsConstructible(record)) yield return $"{path} has no constructor without arguments";
        else if (fields.Count == 0) yield return $"{path} of type {record} would be stored empty";
        foreach (var field in LostFields(record, fields)) yield return $"{path}.{field.Name} is private in a base class and would be lost";
        foreach (var field in fields)
        {
            var type = ElementOf(field.FieldType);
            // This has to come before the test for primitives, since int and bool are primitives
            // too.
            if (Plain.Contains(type) || type.Namespace == "System.Numerics") continue;
            if (type.IsPrimitive) yield return $"{path}.{field.Name} is of type {type}, which has no form in a save";
            else foreach (var fault in FindFaults(type, $"{path}.{field.Name}", seen)) yield return fault;
        }
    }

    private static bool IsConstructible(Type type) => type.IsValueType || (!type.IsAbstract && type.GetConstructor([]) is not null);

    private static IEnumerable<FieldInfo> LostFields(Type record, List<FieldInfo> fields)
    {
        // Reflection on a derived type leaves out the private fields of its bases, so each base is
        // asked for its own.
        for (var type = record.BaseType; type is not null && type != typeof(object) && type != typeof(ValueType) && type != typeof(Enum); type = type.BaseType)
        {
            foreach (var field in SavedFields.Of(type))
                if (field.IsPrivate && !fields.Contains(field)) yield return field;
        }
    }

    /// <summary>
    /// Peels off containers until neither an array nor a list is left: List&lt;DayOfWeek[]&gt;
    /// becomes DayOfWeek[], then DayOfWeek.
    /// </summary>
    private static Type ElementOf(Type type)
    {
        while (true)
        {
            if (type.IsArray) type = type.GetElementType()!;
            else if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)) type = type.GenericTypeArguments[0];
            else return type;
        }
    }
}
