using System.Globalization;
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Whoever was buried before he had said everything stands on his grave at night.</summary>
public abstract class GhostNode : MyFlowNode
{
    protected const string CHURCHYARD = "dizezoviv";
    protected const string GHOST = "ghost";

    /// <summary>Ends the tag that a grave has for the night.</summary>
    protected const string HAUNTED = " + grave";
}

public sealed class Flow_TrySpawnGhosts : GhostNode
{
    protected override void RegisterPorts()
    {
        var (correct, wrong) = (Exit("Correct"), Exit("Wrong"));
        Enter(() =>
        {
            if (WorldZone.GetZoneByID(CHURCHYARD) is not { definition: not null } churchyard)
            {
                wrong.Fire();
                return;
            }
            var haunted = WorldMap.GetWorldGameObjectsByObjId(GHOST).ConvertAll(static ghost => ghost.components.character.anchor_obj_wgo_custom_tag);
            foreach (var grave in churchyard.GetDarkGraves()) if (grave.custom_tag == "" || !haunted.Contains(grave.custom_tag)) Haunt(grave);
            correct.Fire();
        });
    }

    /// <summary>A ghost knows its grave by the tag, also after loading. Stories have given some graves one already.</summary>
    private static void Haunt(WorldGameObject grave)
    {
        if (grave.custom_tag == "") grave.custom_tag = string.Create(CultureInfo.InvariantCulture, $"{{{grave.pos.X};{grave.pos.Y}}}{HAUNTED}");
        var ghost = WorldMap.SpawnWGO(grave.Node.Parent, GHOST, grave.Node.Position3);
        ghost.components.character.SetAnchor(grave);
        Log.Info($"Spawned ghost with anchor {grave.Node.Name}");
    }
}

public sealed class Flow_RemoveGhosts : GhostNode
{
    protected override void RegisterPorts() => Do(static () =>
    {
        // What has a tag can't be moved, and the grave may be opened again.
        foreach (var wgo in WorldMap.objs) if (wgo != null && wgo.custom_tag.EndsWith(HAUNTED, StringComparison.Ordinal)) wgo.custom_tag = "";
        var ghosts = WorldMap.GetWorldGameObjectsByObjId(GHOST);
        if (ghosts.Count == 0) return;
        if (WorldZone.GetZoneByID(CHURCHYARD) is not { } churchyard) Log.Error("Zone graveyard not found");
        else foreach (var wgo in churchyard.GetZoneWGOs()) if (wgo != null && wgo.obj_id == "grave_ground") wgo.data.AddToParams("decay", ghosts.Count);
        foreach (var ghost in ghosts) ghost.DestroyMe();
    });
}
