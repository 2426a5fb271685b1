using Hollowmere.Engine;

namespace Hollowmere;

public partial class WorldGameObject
{
    /// <summary>A fresh object becomes the saved one. It stays below its parent unless it shall hang below the world.</summary>
    public void RestoreFromSerializedObject(in SerializableWGO o, bool change_hierarchy)
    {
        if (string.IsNullOrEmpty(o.obj_id))
        {
            Log.Error($"Can't deserialize WGO with an empty id: {this}");
            return;
        }
        if (change_hierarchy) Node.SetParent(MainGame.me.world_root, keepWorld: false);
        o.ToWGO(this);
        SetObject(o.obj_id);
        if (obj_def is null) return;
        o.ToWGOAfterSetID(this);
        Node.Name = $"[wgo] {obj_id}";
        chunk.OnJustSpawnedWGO();
        round_and_sort.DoUpdateStuff(false);
        SaveGameFixer.UnstuckWGO(this);
    }
}
