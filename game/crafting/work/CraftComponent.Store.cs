/*
 * Finds finished products in a station's own inventory and hands them to a taker. TryHandOver
 * first asks HasProductsInside, which refuses stations that do not open in the multi-inventory;
 * both judge items by IsProduct, against the outputs of the automatic crafts.
 */
namespace Hollowmere;

// Products that wait in a station which works alone, such as the ingots of a furnace.
public sealed partial class CraftComponent
{
    private bool HasProductsInside()
    {
        if (wgo.obj_def is not { open_in_multiinventory: true }) return false;
        foreach (var item in wgo.data.inventory) if (IsProduct(item)) return true;
        return false;
    }

    private bool IsProduct(Item item)
    {
        foreach (var craft in crafts)
        {
            if (!craft.is_auto) continue;
            foreach (var product in craft.output) if (product.id == item.id || product.multiquality_items.Contains(item.id)) return true;
        }
        return false;
    }

    private bool TryHandOver(WorldGameObject taker)
    {
        if (!HasProductsInside()) return false;
        var products = wgo.data.inventory.FindAll(IsProduct);
        wgo.data.inventory.RemoveAll(products.Contains);
        // The products have already left the station, so what the taker cannot hold is dropped by
        // him.
        foreach (var item in products) if (!taker.AddToInventory(item)) taker.DropItem(item);
        wgo.Redraw(force_redraw: true);
        wgo.RedrawBubble();
        return true;
    }
}
