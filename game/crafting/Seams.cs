using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: placing, moving and removing structures.</summary>
public partial class BuildModeLogics
{
    public static WorldGameObject? last_build_desk;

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

/// <summary>Seam: the work at one workstation.</summary>
public partial class CraftComponent
{
    public bool enabled = true;
    public bool is_crafting;

    /// <summary>What the station offers.</summary>
    public List<CraftDefinition> crafts = [];

    public void FillCraftsList()
    {
    }

    public static void ClearCraftsListOnGameStart()
    {
    }

    public static void UpdateAllCrafts(float delta_time)
    {
    }
}

public sealed partial class TechDefinition
{
    // Seam: ties the technologies to each other.
    public static void LinkTechs()
    {
    }

    // Seam: forgets the names of what it unlocks.
    public void ResetLanguageCache()
    {
    }
}

/// <summary>Seam: technology points on their way to the player.</summary>
public partial class TechPointsDrop : Behaviour
{
    public static void DestroyAllTechspointsBeforeGameExit()
    {
    }
}

/// <summary>Seam: a technology point on the ground.</summary>
public static partial class TechPointDrop
{
    public static void DestroyAll()
    {
    }
}
