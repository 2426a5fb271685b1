using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Building at a desk: the player places, takes down or moves things in the desk's zone, or a story lets him choose
/// something (BuildModeLogics.Placing.cs, .Removing.cs, .Moving.cs, .Script.cs). All of it begins in the desk's
/// catalogue and comes back to it. .Zone.cs knows where and from which stores, .Input.cs what he presses.
/// </summary>
public sealed partial class BuildModeLogics
{
    public enum Mode
    {
        None = 0,
        Placing = 1,
        Removing = 2,
        PickUping = 3,
        ScriptBuilding = 4,
        Moving = 5,
    }

    /// <summary>The catalogue's entry that builds nothing; <see cref="CraftDefinition.REMOVE"/> is the other.</summary>
    public const string MOVE_STRUCTURE = "_move_structure_";

    /// <summary>The desk whose catalogue was opened last.</summary>
    public static WorldGameObject? last_build_desk;

    private Mode _mode;

    /// <summary>What is being built.</summary>
    private ObjectCraftDefinition? _cd;

    public Mode mode => _mode;

    public bool IsNowActive() => _mode != Mode.None;

    /// <summary>What is seen at the pointer.</summary>
    public static WorldGameObject? floating_object => FloatingWorldGameObject.cur_floating.Alive() is { Node.Active: true } floating ? floating.wobj : null;

    private string _cur_build_zone_id = "";
    private WorldZone? _cur_build_zone;

    public WorldZone? cur_build_zone => _cur_build_zone;
    public string cur_build_zone_id => _cur_build_zone_id;

    /// <summary>The player's pockets and the zone's stores as they are now; empty when nobody builds.</summary>
    public MultiInventory multi_inventory { get; private set; } = new();

    public bool IsBuilding() => _cur_build_zone_id != "";

    public static ObjectCraftDefinition? GetObjectRemoveCraftDefinition(string obj_id) => FindCraft(obj_id, ObjectCraftDefinition.BuildType.Remove);

    public static ObjectCraftDefinition? GetObjectPutCraftDefinition(string obj_id) => FindCraft(obj_id, ObjectCraftDefinition.BuildType.Put);

    /// <summary>One more blow at what is being taken down.</summary>
    public void ProcessRemovingCraft(WorldGameObject wgo, float delta_time)
    {
        if (GetObjectRemoveCraftDefinition(wgo.obj_id) is not { } removal)
        {
            Log.Info("no remove craft found");
            return;
        }
        var craft = wgo.components.craft;
        if (!craft.is_crafting) craft.StartRemovalCraft(removal);
        if (craft.DoAction(MainGame.me.player, delta_time, false) && !craft.is_crafting) wgo.FinishRemoval();
    }

    /// <summary>The desk that was opened last decides what is known.</summary>
    private static ObjectCraftDefinition? FindCraft(string obj_id, ObjectCraftDefinition.BuildType type)
    {
        var desk = last_build_desk.Alive()?.obj_id ?? "";
        foreach (var craft in GameBalance.me.craft_obj_data)
            if (craft.out_obj == obj_id && craft.build_type == type && !craft.locked_builders_ids.Contains(desk)) return craft;
        return null;
    }
}
