/*
 * Chooses the window for a workstation. OpenCraftGUI turns away a busy station, then opens the
 * window its definition names; where none is named, OpenByCrafts goes by the crafts the station
 * offers. Mixing is passed on to OpenMixing, whose window sieves the items through FilterProduct.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// Which window fits a workstation.
public partial class GUIElements
{
    /// <summary>One that leaves little of the world to be seen.</summary>
    public bool IsAnyMassiveWindowOpened()
    {
        // A field that is still null fails the pattern below just as a destroyed or hidden window
        // does, so it counts as closed.
        BaseGUI?[] massive = [craft, grave, inventory, resource_based_craft, resource_picker, chest, fishing, build_mode_gui];
        return pray_craft is { IsDestroyed: false, is_shown: true } || Array.Exists(massive, static window => window is { IsDestroyed: false, is_shown: true });
    }

    public void OpenPorterStationGUI(WorldGameObject wgo) => porter_station?.Open(wgo);

    /// <summary>Nothing opens for a station that is at work, unless a worker can be put there.</summary>
    public void OpenCraftGUI(WorldGameObject craftery_wgo)
    {
        var (craft, definition) = (craftery_wgo.components.craft, craftery_wgo.obj_def);
        // A busy station without a definition is turned away too, since null also satisfies the
        // "is not" pattern.
        if (craft is { enabled: true, is_crafting: true } && definition is not { can_insert_zombie: true }) return;
        if (definition is not { window: not "" }) OpenByCrafts(craftery_wgo);
        else if (Find(definition.window) is { } window) window.Open(craftery_wgo);
        else Log.Error($"There is no window {definition.window}");
    }

    /// <summary>The first craft that needs a window of its own decides.</summary>
    private void OpenByCrafts(WorldGameObject wgo)
    {
        // Order decides, and types without a case are passed over: for an unlisted type, then
        // MixedCraft, then PrayCraft, mixing opens. If nothing matches, or there are no crafts,
        // the plain craft list opens.
        foreach (var offered in wgo.components.craft?.crafts ?? [])
        {
            switch (offered.craft_type)
            {
                case CraftDefinition.CraftType.ResourcesBasedCraft or CraftDefinition.CraftType.Survey or CraftDefinition.CraftType.AlchemyDecompose:
                    resource_based_craft?.Open(wgo, offered.craft_type);
                    return;
                case CraftDefinition.CraftType.MixedCraft:
                    OpenMixing(wgo);
                    return;
                case CraftDefinition.CraftType.PrayCraft:
                    pray_craft?.Open(wgo);
                    return;
            }
        }
        craft?.OpenCraftList(wgo);
    }

    private void OpenMixing(WorldGameObject wgo)
    {
        if (wgo.obj_def?.filter_craft_subtype == (int)CraftDefinition.CraftSubType.Alchemy) craft?.OpenAsAlchemy(wgo);
        else mixed_craft?.Open(wgo, wgo.obj_def?.craft_preset ?? "", allow_empty: false, item => FilterProduct(wgo, item));
    }

    private static InventoryWidget.ItemFilterResult FilterProduct(WorldGameObject wgo, Item item)
    {
        if (item.definition is not { } definition) return InventoryWidget.ItemFilterResult.Hide;
        var taken = wgo.obj_def?.res_product_types ?? [];
        // A station that names no product types takes everything, otherwise one shared type is
        // enough. If it takes A and B, an item of B and C is Active and one of C alone is
        // Inactive; an item without a definition was already hidden above.
        return taken.Count == 0 || definition.product_types.Exists(taken.Contains) ? InventoryWidget.ItemFilterResult.Active : InventoryWidget.ItemFilterResult.Inactive;
    }
}
