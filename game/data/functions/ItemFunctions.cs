/*
 * Reads and changes the items in formula._items, which the formula's evaluation on a list sets
 * beforehand. FunctionBook finds this class by reflection and creates it without arguments, so it
 * needs a parameterless constructor.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The items that an action on items was given.</summary>
internal sealed class ItemFunctions : FormulaFunctions
{
    /// <summary>
    /// Yields answers 0 quietly when there is no list, whereas the skull functions log an error
    /// through HasItems first.
    /// </summary>
    public override IEnumerable<FormulaFunction> all =>
    [
        Asks("GetItemPar", Id(Target.Item), text, GetItemParameter),
        Asks("SetItemPar", Id(Target.Item), text, number, SetItemParameter),
        Asks("Yields", Id(Target.Item), static id => formula._items?.Exists(item => item.id == id) == true ? 1 : 0),
        Asks("GetItemRS", Id(Target.Item), static id => HasItems() ? FindItem(id)?.GetRedSkullsValue() ?? 0 : 0),
        Asks("GetItemWS", Id(Target.Item), static id => HasItems() ? FindItem(id)?.GetWhiteSkullsValue() ?? 0 : 0),
    ];

    private static Value GetItemParameter(string id, string name)
    {
        if (formula._items is { Count: > 0 }) return FindItem(id)?.GetParam(name) ?? 0f;
        Log.Error($"Item is null while evaluation expression: {formula}");
        return 0;
    }

    /// <summary>
    /// The value is checked before any item is touched, so a bad number changes none. With two
    /// items of the same id both are set, while FindItem reads only the first.
    /// </summary>
    private static Value SetItemParameter(string id, string name, float value)
    {
        value = Storable(value);
        if (!HasItems()) return 0;
        foreach (var item in formula._items!)
        {
            if (item.id == id) item.SetParam(name, value);
        }
        return true;
    }

    private static bool HasItems()
    {
        if (formula._items is { Count: > 0 }) return true;
        Log.Error($"Item is null or empty while evaluation expression: {formula}");
        return false;
    }

    /// <summary>
    /// Callers make sure that the list isn't null; a missing id is logged and they turn the null
    /// into 0.
    /// </summary>
    private static Item? FindItem(string id)
    {
        var found = formula._items!.Find(item => item.id == id);
        if (found == null) Log.Error($"Item with id {id} not found in expression: {formula}");
        return found;
    }
}
