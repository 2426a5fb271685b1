namespace Hollowmere;

// The occasions on which the window opens, each with its own list.
public sealed partial class CraftGUI
{
    private const string ALCHEMY_TAB = "alch";

    public void OpenCraftList(WorldGameObject wgo)
    {
        (custom_craft_interface, has_amount_buttons) = (null, true);
        Open(wgo);
    }

    /// <summary>What this rat can still be given, and has the need for.</summary>
    public void OpenAsRatCell(WorldGameObject rat_cell_wgo, Item rat_item)
    {
        custom_craft_interface = null;
        var offered = new CraftsInventory { is_building = false, craft_type = CraftDefinition.CraftType.RatBuff };
        foreach (var craft in GameBalance.me.craft_data)
        {
            if (craft.craft_type != CraftDefinition.CraftType.RatBuff) continue;
            if (craft.item_needs.Count > 0 && !(rat_item.IsEnoughItems(craft.item_needs, 1) && craft.item_needs.TrueForAll(need => rat_item.HasItemInInventory(need.id)))) continue;
            if (!craft.item_output.Exists(given => rat_item.HasItemInInventory(given.id))) offered.AddCraft(craft.id);
        }
        Open(rat_cell_wgo, offered);
    }

    /// <summary>What has been mixed here once can be made again from the list.</summary>
    public void OpenAsAlchemy(WorldGameObject wgo)
    {
        (custom_craft_interface, has_amount_buttons) = (null, true);
        var known = new CraftsInventory { is_building = false, craft_type = CraftDefinition.CraftType.MixedCraft };
        foreach (var id in MainGame.me.save.completed_one_time_crafts)
            if (GameBalance.me.GetDataOrNull<CraftDefinition>(id) is { needs.Count: > 0 } mixture && mixture.craft_in.Contains(wgo.obj_id)) known.AddCraft(id);
        Open(wgo, known, ALCHEMY_TAB);
    }
}
