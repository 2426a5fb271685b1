/*
 * Opens the craft window for the marker or fence of one grave and offers up to two works, mending
 * and taking away. OpenAsGrave builds them as temporary definitions from the part's repair price
 * and the balance data. It names the grave's window as the craft interface, which then judges and
 * starts them, and Describe supplies the heading.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public sealed partial class CraftGUI
{
    private const string PART_COLOR = "739ECCFF";

    /// <summary>Mends or takes away what stands on a grave; the grave's window does it.</summary>
    public void OpenAsGrave(WorldGameObject grave_wgo, Item? grave_part, ItemDefinition.ItemType grave_part_type)
    {
        var kind = grave_part_type switch { ItemDefinition.ItemType.GraveStone => "cross", ItemDefinition.ItemType.GraveFence => "fence", _ => "" };
        if (kind == "")
        {
            Log.Error($"Unsupported grave part type: {grave_part_type}");
            return;
        }
        // An empty item stands for a missing part, so the lookups below need no null checks and
        // Describe falls back to its "no_grave_" header.
        var part = grave_part ?? Item.empty;
        var works = new List<ObjectCraftDefinition>();
        var repair = part.GetFixCraftAndPrice(out var price);
        // Today's markers and fences don't wear, so mostly there is nothing to mend.
        if (price.inventory.Count > 0) works.Add(new() { id = "fix_grave_craft_" + kind, custom_name = "fix_grave_part", icon = "i_b_hammer", needs = price.inventory, energy = repair?.energy ?? new() });
        // The temporary work keeps the id of the real removal craft, because GraveGUI.OnCraft
        // finds the craft to run by that id.
        if (GameBalance.me.GetRemoveCraftForItem(grave_wgo.obj_id, part.id) is { } removal)
            works.Add(new() { id = removal.id, needs = removal.needs, craft_time = removal.craft_time, energy = removal.energy, icon = "i_b_remove", custom_name = CraftDefinition.REMOVE });
        (custom_craft_interface, has_amount_buttons) = (GUIElements.me.grave, false);
        Open(grave_wgo, new CraftsInventory { additional_crafts = works });
        if (object_info != null) object_info.Draw(Describe(part, kind));
    }

    private static UniversalObjectInfo Describe(Item part, string kind) => part.IsEmpty()
        ? new() { header = NQL.L("no_grave_" + kind) }
        : new()
        {
            header = NQL.L(part.id),
            descr = NQL.List([$"+(wr){part.definition?.GetQualityString(part)}", part.GetDurabilityHint()]),
            icon = part.GetIcon(),
            icon_color = PART_COLOR,
        };
}
