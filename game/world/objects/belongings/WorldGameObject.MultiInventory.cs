/*
 * Inventories are gathered in a fixed order: the object's own, then the player's or the object's
 * bags, then those of its zone and of additional zones. The order decides where things are put and
 * taken, so a new source has to be placed with care. Workers draw on the zone of their workbench
 * instead of their own. GetMultiInventoryForInteraction chooses whose list is wanted before it
 * asks for one.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// All the places from which work at this object takes its things. The first is filled first, the last emptied first.
public partial class WorldGameObject
{
    public MultiInventory GetMultiInventory(
        List<WorldGameObject>? exceptions = null,
        string? force_world_zone = null,
        MultiInventory.PlayerMultiInventory player_mi = MultiInventory.PlayerMultiInventory.IncludePlayer,
        bool include_toolbelt = false,
        bool sort_wgos = false,
        bool include_bags = false)
    {
        var all = new MultiInventory();
        if (obj_def is { open_in_multiinventory: true } && !IsWorker()) all.AddInventory(new Inventory(this));
        // Has to run before with_player is worked out, because it may change both settings.
        if (!is_player && CraftComponent.is_ordered_from_afar) UseFromAfar(ref player_mi, ref include_bags);
        // The player's own call includes him whatever player_mi says.
        var with_player = is_player || player_mi == MultiInventory.PlayerMultiInventory.IncludePlayer;
        if (with_player) AddPlayer(all, include_toolbelt);
        else if (include_bags) AddBags(all, data);

        // Without a workbench there is no zone to search. FindWorkZone relies on this return, as
        // it would otherwise meet a null.
        if (IsWorker() && !is_player && linked_workbench == null) return all;
        var zone = string.IsNullOrEmpty(force_world_zone) ? FindWorkZone() : WorldZone.GetZoneByID(force_world_zone);
        // The player was added above, so the zone is told to leave him out.
        AddZone(zone, exceptions, with_player ? MultiInventory.PlayerMultiInventory.ExcludePlayer : player_mi, include_toolbelt);

        foreach (var id in GetAdditionalZones())
        {
            // The main zone may be listed among the additional ones; it is not gone through again.
            if (WorldZone.GetZoneByID(id) is not { } extra || extra == zone) continue;
            // The exceptions and the belt concern the main zone only.
            AddZone(extra, null, player_mi == MultiInventory.PlayerMultiInventory.IncludePlayer ? MultiInventory.PlayerMultiInventory.DontChange : player_mi, false);
        }
        return all;

        void AddZone(WorldZone? from, List<WorldGameObject>? without, MultiInventory.PlayerMultiInventory player, bool toolbelt)
        {
            // Compares the contents and not the Inventory around them, since two of these can wrap
            // the same Item. A missing zone adds nothing.
            foreach (var inventory in from?.GetMultiInventory(without, player, toolbelt, sort_wgos) ?? [])
                if (!all.all.Exists(known => ReferenceEquals(known.data, inventory.data))) all.AddInventory(inventory);             // what counts twice pays twice
        }
    }

    /// <summary>For the object that the player is about to use.</summary>
    public MultiInventory GetMultiInventoryForInteraction(List<WorldGameObject>? exceptions = null)
    {
        if (MainGame.me.game_mode == MainGame.GameMode.Building) return MainGame.me.build_mode_logics.multi_inventory;
        if (CraftComponent.is_ordered_from_afar) return GetMultiInventory(exceptions, include_toolbelt: true);
        var target = components.interaction.nearest.Alive();
        // An object outside any zone has no stores around it, so the list is then made for this
        // object, with the belt only if there is a target.
        return target?.GetMyWorldZone() is not null
            ? target.GetMultiInventory(exceptions, include_toolbelt: true)
            : GetMultiInventory(exceptions, player_mi: MultiInventory.PlayerMultiInventory.DontChange, include_toolbelt: target is not null);
    }

    public MultiInventory GetMultiInventoryOfWGOWithoutWorldZone(bool duplicate_bags = false)
    {
        var own = new MultiInventory(new Inventory(this));
        if (duplicate_bags) AddBags(own, data);
        return own;
    }

    /// <summary>Who gives orders from the map uses his own pockets only where he stands.</summary>
    private void UseFromAfar(ref MultiInventory.PlayerMultiInventory player_mi, ref bool include_bags)
    {
        // An object outside any zone never counts as afar, so the player's pockets are used then.
        var is_afar = WorldZone.GetZoneOfObject(this) is { } zone && WorldZone.GetZoneOfPoint(MainGame.me.player.pos) != zone;
        player_mi = is_afar ? MultiInventory.PlayerMultiInventory.ExcludePlayer : MultiInventory.PlayerMultiInventory.IncludePlayer;
        // Can only switch bags off, never on.
        include_bags &= !is_afar;
    }

    private WorldZone? FindWorkZone() => (IsWorker() && !is_player ? linked_workbench : this)!.GetMyWorldZone();

    /// <summary>
    /// The object's own list wins when it has entries; a worker without one uses that of his
    /// workbench. The lists aren't merged.
    /// </summary>
    private List<string> GetAdditionalZones()
    {
        if (obj_def is { additional_worldzone_inventories: { Count: > 0 } own }) return own;
        return IsWorker() && !is_player ? linked_workbench?.obj_def?.additional_worldzone_inventories ?? [] : [];
    }

    /// <summary>Bags come before the pockets, so that these are emptied first.</summary>
    private static void AddPlayer(MultiInventory all, bool include_toolbelt)
    {
        if (MainGame.me.player.Alive() is not { } player) return;
        all.AddInventory(new Inventory(player));
        if (include_toolbelt) all.AddInventory(Inventory.OfToolbelt(player.data));
        AddBags(all, player.data, 1);
    }

    /// <summary>Empty ones, too: something may go into them while a window shows the list.</summary>
    private static void AddBags(MultiInventory all, Item container, int place = -1)
    {
        // Looks at the top level only: a bag within a bag is not listed.
        foreach (var item in container.inventory)
            if (item.is_bag) all.AddInventory(new Inventory(item, item.id), place);
    }
}
