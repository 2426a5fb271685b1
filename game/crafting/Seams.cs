using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: placing, moving and removing structures.</summary>
public partial class BuildModeLogics
{
    public bool IsBuilding() => false;

    /// <summary>Work at something that is being taken down.</summary>
    public void ProcessRemovingCraft(WorldGameObject wgo, float delta_time)
    {
    }

    public static WorldGameObject? last_build_desk;

    /// <summary>What building takes its things from.</summary>
    public MultiInventory multi_inventory = new();

    /// <summary>How an object is taken down.</summary>
    public static CraftDefinition? GetObjectRemoveCraftDefinition(string obj_id) => null;

    public void Update()
    {
    }

    public void EnterBuildMode()
    {
    }

    public void EnterRemoveMode()
    {
    }

    public void EnterMoveMode()
    {
    }

    public void EnterScriptBuilding()
    {
    }

    public void SetCurrentBuildZone(string zone_id, string custom_sub_zone)
    {
    }
}

/// <summary>Seam: the grid under what is being built.</summary>
public partial class BuildGrid : Behaviour;

/// <summary>Seam: shows a placeable item in hand beside the player.</summary>
public partial class EngineCallbacks : SnorvEngineCallbacks;

public sealed partial class CraftComponent
{
    // Seam: the worker goes back to where workers wait.
    private void SendWorkerAway() => wgo.linked_worker = null;
}

public partial class GUIElements
{
    // Seam: the window that shows what was learnt.
    public void ShowLearntRecipe(CraftDefinition craft)
    {
    }
}
