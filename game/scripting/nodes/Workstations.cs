/*
 * Starts and stops crafts at stations and gives back building costs. SettingNode turns an item
 * into the craft that sets it into a station, and two nodes use it, for one station or for a list.
 * Flow_StartCraftByName skips that step and hands the craft's name to the station. Missing inputs
 * are mostly logged and end the node's work without an exception.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Lets a station begin what sets a thing into it.</summary>
public abstract class SettingNode : MyFlowNode
{
    private const string SETTING = "set_";

    /// <summary>
    /// The craft's id is the prefix plus the item's id, so an item "stone" needs a craft
    /// "set_stone". An item without such a craft cannot be set this way.
    /// </summary>
    protected static void Set(WorldGameObject station, Item? item)
    {
        if (item is null || !item.IsNotEmpty()) Log.Error("Item is null!");
        else if (GameBalance.me.GetDataOrNull<CraftDefinition>(SETTING + item.id) is { } craft) station.components.craft.Craft(craft);
        else Log.Error($"craft {SETTING}{item.id} not found in the wgo's crafts inventory");
    }
}

public sealed class Flow_StartCraftWGO : SettingNode
{
    protected override void RegisterPorts()
    {
        var (target, item) = (In<WorldGameObject>("WGO"), In<Item>("Item"));
        Do(() =>
        {
            if (target.Value.Alive() is { } station) Set(station, item);
            else Log.Error("WGO is null!");
        });
    }
}

public sealed class Flow_StartCraftWGOsList : SettingNode
{
    protected override void RegisterPorts()
    {
        var (targets, item) = (In<List<WorldGameObject>>("WGOs List"), In<Item>("Item"));
        Do(() =>
        {
            // Walks over a copy, so the loop holds even if starting a craft changes the list.
            // Stations that are gone are skipped in silence, but a bad item is logged once for
            // each station left.
            if (targets.Value is not { } list) Log.Error("WGOs List is null!");
            else foreach (var station in list.ToArray()) if (station != null) Set(station, item);
        });
    }
}

public sealed class Flow_StartCraftByName : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (target, name) = (In<WorldGameObject>("WGO"), In<string>("craft name").Naming(Target.Craft));
        Do(() =>
        {
            // The station is checked before the name, so with both missing only the station is
            // reported.
            if (WGOParamOrSelf(target) is not { } station) Log.Error("Can not ctart craft: WGO is null!");
            else if (string.IsNullOrEmpty(name)) Log.Error("Can not ctart craft: craft name is empty");
            else station.TryStartCraft(name);
        });
    }
}

public sealed class Flow_StopCraft : MyFlowNode
{
    protected override void RegisterPorts() => DoWith(In<WorldGameObject>("WGO"), static station =>
    {
        // Cancels a running removal first and then switches the craft component off. It stays off
        // until something enables it again.
        station.components.craft.CancelRemovalCraft();
        station.components.craft.enabled = false;
    });
}

/// <summary>The station whose window was opened last.</summary>
public sealed class Flow_GetCrafteryWGO : MyFlowNode
{
    /// <summary>
    /// Worked out when the output is read, not stored, so it follows the window and gives null once
    /// the station is gone.
    /// </summary>
    protected override void RegisterPorts() => Out("WGO", static () => GUIElements.me.craft?.craftery_wgo.Alive());
}

/// <summary>Gives back what a building costs. What doesn't fit lies at his feet.</summary>
public sealed class Flow_AddObjCraftItemsToPlayer : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var id = In<string>("Obj Craft");
        Do(() =>
        {
            // An unknown id is logged as information, not as an error. The player gets new items,
            // never those in the definition, which would otherwise be shared with his inventory.
            // When AddToInventory refuses one, another new copy is dropped.
            if (GameBalance.me.GetDataOrNull<ObjectCraftDefinition>(id.Value ?? "") is not { } craft) Log.Info($"Trying add items to player for obj craft:[{id.Value}] but it is null");
            else foreach (var item in craft.needs) if (!MainGame.me.player.AddToInventory(new Item(item))) MainGame.me.player.DropItem(new Item(item));
        });
    }
}
