/*
 * Takes a snapshot of a live world object as a record that ToWGO can read back. FromWGO copies the
 * object's own fields, lets the object add more through AdditionalSerialize, and then has
 * SaveComponents fill in craft, movement, idle, animation and porter station. An exception from
 * here reaches SaveObject, which falls back on the object's last record.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

public partial struct SerializableWGO
{
    /// <summary>Item, events and lists are shared with the live object.</summary>
    public static SerializableWGO FromWGO(WorldGameObject wgo)
    {
        // Only logged: the record is still made, but RestoreObject skips it on loading.
        if (wgo.obj_id == "") Log.Error($"WGO with an empty ID found, name = {wgo.Node.Name}");
        var node = wgo.Node;
        var saved = new SerializableWGO
        {
            position = node.Position3,
            rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(node.LocalRotation)),
            scale = new(node.LocalScale, 1),
            obj_id = wgo.obj_id,
            custom_tag = wgo.custom_tag,
            item = wgo.data,
            variation = wgo.variation,
            variation_2 = wgo.variation_2,
            auto_craft_time_spent = wgo.auto_craft_time_spent,
            wop_skin_id = wgo.GetWOP()?.skin_id ?? "",
            unique_id = wgo.unique_id,
            linked_worker_unique_id = wgo.linked_worker_unique_id,
            worker_unique_id = wgo.worker_unique_id,
            chunk = wgo.chunk.SerializeChunk(),
            interaction_events = wgo.custom_interaction_events.Count == 0 ? null : string.Join(',', wgo.custom_interaction_events),
            cur_gd_point = wgo.cur_gd_point,
            cur_zone = wgo.cur_zone,
            floor_line = wgo.round_and_sort.floor_line,
            fine_tune_z = wgo.round_and_sort.fine_tune_z,
            parent_gd_point = wgo.GetParentGDPoint().Alive()?.gd_tag,
            last_opened_tab = wgo.last_opened_tab,
            is_current_craft_gratitude = wgo.is_current_craft_gratitude,
        };
        // Passed by reference because the record is a struct: additions to a copy would be lost.
        wgo.AdditionalSerialize(ref saved);
        saved.SaveComponents(wgo);
        return saved;
    }

    /// <summary>A world that has not been played yet has no components worth saving.</summary>
    private void SaveComponents(WorldGameObject wgo)
    {
        // Set before the early return, so that an object without a definition, or one that is no
        // NPC, carries an empty text, at which ToWGOAfterSetID leaves the animation alone.
        anim_state_json = "";
        if (wgo.obj_def is not { } definition) return;
        var components = wgo.components;
        craft = components.craft.SerializeCraft();
        movement_component = components.character.GetSerializedMovementComponent();
        idle = components.character.SerializeIdle();
        // Tells RestoreComponents whether there is an idle state to hand over.
        idle_serialized = idle is not null;
        if (definition.IsNPC()) anim_state_json = components.animator.stored_state.ToJSON();
        if (wgo.porter_station is { } station) porter_station = station.SerializeStation();
    }
}
