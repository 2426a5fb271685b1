using Hollowmere.Engine;

namespace Hollowmere;

public static partial class GS
{
    /// <summary>
    /// Makes an object at a place, or at the world's origin. Its just-spawned hook runs once more when it has its tag.
    /// </summary>
    public static WorldGameObject Spawn(string obj_id, Node? pos, string? custom_tag)
    {
        var made = WorldMap.SpawnWGO(MainGame.me.world_root, obj_id, pos.Alive()?.Position3 ?? default);
        made.custom_tag = custom_tag ?? "";
        made.OnJustSpawned();
        foreach (var owner in made.Node.GetAllBelow<GraphOwner>()) owner.StartBehaviour();
        Log.Info($"Spawned {obj_id} ({made.obj_id}) at: {made.Node.Position / SnorvConsts.GRID_SIZE}");
        return made;
    }
}
