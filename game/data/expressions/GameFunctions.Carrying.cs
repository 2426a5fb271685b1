/*
 * Tests and moves items between the player's hands, the pockets and the inventory of a world
 * object. The held item comes from carrier and the object from FindObject; functions that need an
 * object give false when there is none. Moves change the inventory and the hands first and call
 * Refresh last, so that the picture and the hint show the new contents.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// What goes from the player's hands into an object, and back.
internal static partial class GameFunctions
{
    private const int BIG = 2;

    private static BaseCharacterComponent carrier => player.components.character;

    private static Value HasOverheadBody(IExpression[] a, IDictionary<string, Value>? v) =>
        carrier.GetOverheadItem() is { definition.type: ItemDefinition.ItemType.Body };

    /// <summary>
    /// The checks run left to right, so the parameter is evaluated only when something is carried
    /// and an object is found. An empty id matches nothing.
    /// </summary>
    private static Value PlayerHasOverheadItem(IExpression[] a, IDictionary<string, Value>? v) =>
        carrier.GetOverheadItem() is { } carried && FindObject() is not null && a[0].EvaluateAsString(v) is not "" and var id && carried.id == id;

    private static Value HasBodyInWGO(IExpression[] a, IDictionary<string, Value>? v) => FindObject()?.GetBodyFromInventory(true) is not null;

    /// <summary>
    /// Builds a function for a fixed set of ids, which ignores the parameters of the expression.
    /// One id present is enough, but the hands must be free.
    /// </summary>
    private static ExpressionFunction CanTake(params string[] ids) => (_, _) =>
        !carrier.has_overhead && FindObject() is { } wgo && Array.Exists(ids, id => HoldsItem(wgo, id));

    private static Value HasItemInWGO(IExpression[] a, IDictionary<string, Value>? v)
    {
        if (FindObject() is not { } wgo) return false;
        if (a.Length == 0) Log.Error("Function \"HasItemInWGO\" need parameters!");
        // Parameters are alternatives, evaluated in order until one is found in the object, so
        // later ones may never run. An empty id ends the search with false, even if a later one
        // would match.
        foreach (var argument in a)
        {
            var id = argument.EvaluateAsString(v);
            if (string.IsNullOrEmpty(id))
            {
                Log.Error("Function \"HasItemInWGO\" parameter is null!");
                return false;
            }
            if (HoldsItem(wgo, id)) return true;
        }
        return false;
    }

    private static Value TakeItemFromWGO(IExpression[] a, IDictionary<string, Value>? v)
    {
        if (FindObject() is not { } wgo) return false;
        if (wgo.data.inventory.Count == 0)
        {
            Log.Error("Can not take smth from WGO: WGO inventory is empty!");
            return false;
        }
        var taken = new List<Item>();
        // Asks for one unit of the last inventory entry. Only what the call puts into taken is
        // handed over.
        wgo.data.RemoveItemNoCheck(wgo.data.inventory[^1], 1, out_really_removed_items: taken);
        foreach (var item in taken) GiveToPlayer(item);
        Refresh(wgo);
        return true;
    }

    /// <summary>Big things come into the hands, and what those held falls down. All others go into the pockets, or beside them.</summary>
    private static void GiveToPlayer(Item item)
    {
        // An item without a definition does not match and is treated as a small one.
        if (item.definition is { item_size: BIG })
        {
            // The old load has to leave the hands before the new one is set, or this call would
            // drop the new item.
            if (carrier.has_overhead) carrier.DropOverheadItem(true);
            carrier.SetOverheadItem(item);
        }
        else if (!player.AddToInventory(item)) player.DropItem(item);
    }

    private static Value CanPutOverheadToWGO(IExpression[] a, IDictionary<string, Value>? v) =>
        carrier.GetOverheadItem() is { } carried && FindObject() is { } wgo && wgo.CanInsertItem(carried);

    /// <summary>
    /// Besides the usual check, the object's is_body_inserted parameter must be zero.
    /// </summary>
    private static Value CanPutOverheadToCrematorium(IExpression[] a, IDictionary<string, Value>? v) =>
        carrier.GetOverheadItem() is { } carried && FindObject() is { } wgo && wgo.GetParamInt("is_body_inserted") == 0 && wgo.CanInsertItem(carried);

    private static Value PutOverheadToWGO(IExpression[] a, IDictionary<string, Value>? v)
    {
        if (carrier.GetOverheadItem() is not { } carried || FindObject() is not { } wgo) return false;
        if (!wgo.CanInsertItem(carried))
        {
            Log.Error($"Coudln't insert overhead item into WGO: {wgo}");
            return false;
        }
        // The hands are emptied only once the object has accepted the item, so a refused one stays
        // with the player.
        if (wgo.AddToInventory(carried)) carrier.SetOverheadItem(null);
        Refresh(wgo);
        return true;
    }

    private static bool HoldsItem(WorldGameObject wgo, string id) => wgo.data.GetTotalCount(id, true) > 0;

    private static void Refresh(WorldGameObject wgo)
    {
        wgo.Redraw();
        player.components.interaction.UpdateNearestHint();
    }
}
