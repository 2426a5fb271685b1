using Hollowmere.Engine;

namespace Hollowmere;

// The object becomes another one, or goes for good.
public partial class WorldGameObject
{
    public void DestroyMe()
    {
        if (is_removed) return;
        Log.Info($"WGO:DestroyMe {Node.Name}");
        components.craft.enabled = false;           // gives back what lies ready, also into the inventory
        if (obj_def is { drop_inventory_after_remove: true }) DropContents();
        components.timer.enabled = components.hp.enabled = false;
        ChunkManager.OnDestroyObject(chunk);
        UnlinkWithSpawnerIfExists();
        is_removed = true;
        Node.Destroy();
        if (!_was_ever_active) OnRemoved();
        _zone?.Recalculate();
    }

    /// <summary>It is empty then: whoever still counts on this store must not be paid from it.</summary>
    private void DropContents()
    {
        var contents = data.inventory.FindAll(static item => item.IsNotEmpty());
        data.inventory.Clear();
        foreach (var item in contents) DropItem(item);
    }

    public void ProcessRemove()
    {
        IWindows.me?.RemoveBubble(unique_id);
        DestroyMe();
    }

    /// <summary>In place: number, contents and waiting events stay.</summary>
    public void ReplaceWithObject(string new_obj_id, bool show_puff = false, int obj_variation_index = -1)
    {
        if (is_removed || this == null) return;
        Log.Info($"ReplaceWithObject id = {obj_id}, new_id = {new_obj_id}, show_puff = {show_puff}");
        if (show_puff && MainGame.game_started) DrawPuffFX();
        OnBeganObjectModifications();
        SetParam("hp_inited", 0);
        SetObject(ReplaceStringParams(new_obj_id));
        if (is_removed) return;
        if (obj_variation_index != -1) SetVariationByIndex(obj_variation_index);
        chunk.Init(init_after_change_wgo: true);
        chunk.RescanAStar();
    }

    public void DrawPuffFX(Rect? bounds = null) => PuffFX.Create(this, bounds ?? GetTotalBounds());
}
