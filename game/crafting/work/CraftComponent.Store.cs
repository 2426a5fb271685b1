namespace Hollowmere;

// Products that wait in a station which works alone, such as the ingots of a furnace.
public sealed partial class CraftComponent
{
    private bool HasProductsInside() => wgo.obj_def is { open_in_multiinventory: true } && wgo.data.inventory.Exists(IsProduct);

    private bool IsProduct(Item item) => crafts.Exists(craft => craft.is_auto && craft.output.Exists(product => product.id == item.id || product.multiquality_items.Contains(item.id)));

    private bool TryHandOver(WorldGameObject taker)
    {
        if (!HasProductsInside()) return false;
        var products = wgo.data.inventory.FindAll(IsProduct);
        wgo.data.inventory.RemoveAll(products.Contains);
        foreach (var item in products) if (!taker.AddToInventory(item)) taker.DropItem(item);
        wgo.Redraw(force_redraw: true);
        wgo.RedrawBubble();
        return true;
    }
}
