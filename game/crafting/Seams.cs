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

/// <summary>Seam: technology points on their way to the player.</summary>
public partial class TechPointsDrop : Behaviour
{
    public static void Drop(Vector3 position, int r, int g, int b)
    {
        var player = MainGame.me.player!;
        player.AddToParams("r", r);
        player.AddToParams("g", g);
        player.AddToParams("b", b);
    }

    public static void DestroyAllTechspointsBeforeGameExit()
    {
    }
}

/// <summary>Seam: a technology point on the ground.</summary>
public partial class TechPointDrop : Behaviour
{
    public static readonly List<TechPointDrop> all = [];

    /// <summary>The kind of point: "r", "g", "b" ...</summary>
    [Runtime] public string id = "";

    public static TechPointDrop? Spawn(int type) => null;

    public static void DestroyAll()
    {
    }
}
