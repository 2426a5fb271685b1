/*
 * Reads and changes the items held by the current expression. The functions need current to be
 * set, and they evaluate their parameters before looking at the list, so effects of those
 * parameters happen even when there are no items. An empty or missing list is logged and gives 0.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// The items that an action on items was given.
internal static partial class GameFunctions
{
    private static (string, ExpressionFunction)[] ItemFunctions =>
    [
        ("GetItemPar", GetItemParameter),
        ("SetItemPar", SetItemParameter),
        ("GetItemRS", (a, v) => CountSkulls(a, v, item => item.GetRedSkullsValue())),
        ("GetItemWS", (a, v) => CountSkulls(a, v, item => item.GetWhiteSkullsValue())),
    ];

    private static Value GetItemParameter(IExpression[] a, IDictionary<string, Value>? v)
    {
        var id = a[0].EvaluateAsString(v);
        var name = a[1].EvaluateAsString(v);
        if (current!._items is not { Count: > 0 })
        {
            Log.Error($"Item is null while evaluation expression: {current}");
            return 0;
        }
        // An id that is not in the list reads as 0, after FindItem has logged it.
        return FindItem(id)?.GetParam(name) ?? 0f;
    }

    private static Value SetItemParameter(IExpression[] a, IDictionary<string, Value>? v)
    {
        var id = a[0].EvaluateAsString(v);
        var name = a[1].EvaluateAsString(v);
        var value = Storable(a[2].EvaluateAsFloat(v));
        if (!HasItems()) return 0;
        // Writes to every item with this id, whereas the reading functions use only the first
        // match.
        foreach (var item in current!._items!)
        {
            if (item.id == id) item.SetParam(name, value);
        }
        return true;
    }

    /// <summary>
    /// The caller supplies which skulls to count; the lookup and the fallback to 0 are shared.
    /// </summary>
    private static Value CountSkulls(IExpression[] a, IDictionary<string, Value>? v, Func<Item, int> count)
    {
        var id = a[0].EvaluateAsString(v);
        return HasItems() && FindItem(id) is { } item ? count(item) : 0;
    }

    private static bool HasItems()
    {
        if (current!._items is { Count: > 0 }) return true;
        Log.Error($"Item is null or empty while evaluation expression: {current}");
        return false;
    }

    /// <summary>
    /// Callers must have checked that the list exists, as it is searched without a test here.
    /// </summary>
    private static Item? FindItem(string id)
    {
        var found = current!._items!.Find(item => item.id == id);
        if (found == null) Log.Error($"Item with id {id} not found in expression: {current}");
        return found;
    }
}
